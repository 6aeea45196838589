/*
 * Hands the state of the split panel from the page frame to whatever stands in the slot, through
 * `SplitPanelContext`, and moves the focus when the panel opens or closes.
 */
import { type ComponentProps, useRef } from 'react';
import { mergeRefs } from 'react-aria';
import { usePanelFocus } from './focus-control.ts';
import { SplitPanelContext, type SplitPanelFrame } from './frame.ts';
import type { LayoutState } from './use-layout-state.ts';

interface SplitPanelSlotProps extends ComponentProps<'div'> {
  layout: LayoutState;
  /** What this kind of page frame has to say besides. */
  frame: Pick<
    SplitPanelFrame,
    'hasOwnOpener' | 'onDragChange' | 'isFloating' | 'motionClass' | 'hasButtonsAtStart' | 'hasButtonsAtEnd' | 'disableContentPaddings'
  >;
}

/** The place of the split panel, which tells it all that the page frame knows of it. */
export function SplitPanelSlot({ layout, frame, ref, children, ...rest }: SplitPanelSlotProps) {
  // The focus needs a ref of its own, as the caller's is used for measuring. Both get the same
  // element.
  const slot = useRef<HTMLDivElement>(null);
  const { splitPanelControlId: id, splitPanelPosition: position, splitPanelOpen: isOpen, splitPanelFocusControl: control } = layout;
  // Not wanted means that the focus moves in only when it was on the button that opens the panel,
  // or on the body if there is none.
  usePanelFocus({ panel: slot, id, isOpen, control, isWanted: false });
  // What the context calls 'bottom' is 'foot' for `sizing`.
  const { size, min, max, onResize } = layout.sizing(id, position === 'side' ? 'side' : 'foot');
  return (
    <SplitPanelContext
      value={{
        id,
        position,
        onPositionChange: layout.onSplitPanelPositionChange,
        isOpen,
        onToggle: layout.onSplitPanelToggle,
        size,
        minSize: min,
        maxSize: max,
        onResize,
        openButton: control.refs.toggle,
        ...frame,
      }}
    >
      <div {...rest} ref={mergeRefs(ref, slot)}>
        {children}
      </div>
    </SplitPanelContext>
  );
}
