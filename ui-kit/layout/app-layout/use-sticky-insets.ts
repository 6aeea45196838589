import { type RefObject, useLayoutEffect } from 'react';
import { propertyStyle } from '../../tokens/properties.ts';

export const pageScroller = { current: document.scrollingElement };

/**
 * Keeps clear of what the frame holds in view above and below the content: gives the style for what sticks in it, and tells the scrolling box
 * for all that is scrolled into view, like what gets the focus.
 */
export function useStickyInsets(scroller: RefObject<Element | null>, start: number, end: number) {
  useLayoutEffect(() => {
    const { style } = scroller.current as HTMLElement;
    style.scrollPaddingBlock = `${start}px ${end}px`;
    return () => {
      style.scrollPaddingBlock = '';
    };
  }, [scroller, start, end]);
  return propertyStyle('sticky-inset', { '': `${start}px`, '-end': `${end}px` });
}
