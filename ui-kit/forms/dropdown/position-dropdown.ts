export interface DropdownPosition {
  /** Whether it opens upwards, and whether its end stands at the trigger's end. */
  position: { dropBlockStart: boolean; dropInlineStart: boolean };
  dropdownElement: HTMLElement;
  /** The distances of the trigger's edges from the window's block start and inline start. */
  triggerRect: { insetBlockStart: number; insetBlockEnd: number; insetInlineStart: number; insetInlineEnd: number };
  /** Places it in the page, not in the window. */
  isMobile: boolean;
}

/** Writes where the panel stands. A block inset of an earlier call stays, unless the caller clears it. */
export function positionDropdown({ position, dropdownElement, triggerRect, isMobile }: DropdownPosition) {
  const { scrollTop, scrollLeft } = document.documentElement;
  const block = isMobile ? scrollTop : 0;
  // In right-to-left pages it counts down from 0.
  const inline = isMobile ? Math.abs(scrollLeft) : 0;
  const { style } = dropdownElement;

  style.position = isMobile ? 'absolute' : 'fixed';
  if (position.dropBlockStart) style.insetBlockEnd = `calc(100% - ${block + triggerRect.insetBlockStart}px)`;
  else style.insetBlockStart = `${block + triggerRect.insetBlockEnd}px`;
  style.insetInlineStart = position.dropInlineStart
    ? `calc(${inline + triggerRect.insetInlineEnd}px - ${dropdownElement.getBoundingClientRect().width}px)`
    : `${inline + triggerRect.insetInlineStart}px`;
}
