import { type RefObject, useLayoutEffect } from 'react';
import { propertyStyle } from '../../tokens/properties.ts';

export const pageScroller = { current: document.scrollingElement };

/**
 * Keeps clear of what the frame holds in view above and below the content: gives the style for what sticks in it, and tells the scrolling box
 * for all that is scrolled into view. Not so for the end: what gets the focus in a panel at the foot would scroll the page behind it.
 */
export function useStickyInsets(scroller: RefObject<Element | null>, isCovered: boolean, start: number, end: number) {
  useLayoutEffect(() => {
    const { style } = scroller.current as HTMLElement;
    // A panel that covers the page reaches to its top.
    style.scrollPaddingBlockStart = isCovered ? '' : `${start}px`;
    return () => {
      style.scrollPaddingBlockStart = '';
    };
  }, [scroller, isCovered, start]);
  return propertyStyle('sticky-inset', { '': `${start}px`, '-end': `${end}px` });
}
