import { type ReactNode, type RefObject, useRef } from 'react';
import { Overlay, useOverlay, usePreventScroll } from 'react-aria';

export interface LayerProps {
  /** What opened it. Text runs as it does there, and the focus goes back there. */
  opener: RefObject<HTMLElement | null>;
  /** Called on Escape, when no other layer lies above, and on a press outside. A layer without it takes no part in this, nor in the focus. */
  onClose?: () => void;
  /** Keeps the focus inside, and the page from scrolling. */
  modal?: boolean;
  children: ReactNode;
}

/** Shows something over the page. */
export function Layer({ opener, onClose, modal = false, children }: LayerProps) {
  const ref = useRef<HTMLDivElement>(null);
  const isOutside = (element: Element) => !opener.current?.contains(element);
  const { overlayProps } = useOverlay(
    { isOpen: Boolean(onClose), onClose, isDismissable: true, shouldCloseOnInteractOutside: isOutside },
    ref,
  );
  usePreventScroll({ isDisabled: !modal });
  return (
    <Overlay disableFocusManagement={!onClose} shouldContainFocus={modal}>
      <div ref={ref} {...overlayProps} {...surroundingsOf(opener.current)}>
        {children}
      </div>
    </Overlay>
  );
}

/** The layer stands at the end of the page, where nothing tells it the direction of text and the colours of its opener's place. */
function surroundingsOf(opener: HTMLElement | null) {
  if (!opener) return {};
  const context = opener.closest('[class*="brennui-context-"]');
  return {
    dir: getComputedStyle(opener).direction,
    className: [...(context?.classList ?? [])].find((name) => name.startsWith('brennui-context-')),
  };
}

/**
 * Puts a fixed box at a place in the window. An ancestor with a transform becomes the frame of the fixed boxes in it, so that the place has to
 * be counted from there.
 */
export function placeInWindow(box: HTMLElement, place: { x: number; y: number }) {
  Object.assign(box.style, { position: 'fixed', left: '0px', top: '0px' });
  const frame = box.getBoundingClientRect();
  Object.assign(box.style, { left: `${place.x - frame.x}px`, top: `${place.y - frame.y}px` });
}
