import { clsx } from 'clsx';
import { type RefObject, useLayoutEffect, useState } from 'react';
import styles from './cell.module.css';

export interface StickyColumns {
  first?: number;
  last?: number;
}

/** Where no more than this would be left between them, in pixels, columns scroll with the others. */
const leastRoom = 120;

/**
 * Gives what keeps a cell in view while the others scroll by under it, and how much of the table such cells cover at either edge. `widths` are
 * those of all cells of a row.
 */
export function useStickyColumns(
  { first = 0, last = 0 }: StickyColumns,
  hasSelection: boolean,
  widths: readonly number[],
  wrapper: RefObject<HTMLElement | null>,
) {
  const firstCount = first && first + Number(hasSelection);
  const start = sum(widths.slice(0, firstCount));
  const end = last ? sum(widths.slice(-last)) : 0;
  const [isSticky, setSticky] = useState(false);
  const [isStartHidden, setStartHidden] = useState(false);
  const [isEndHidden, setEndHidden] = useState(false);

  useLayoutEffect(() => {
    const element = wrapper.current;
    if (start + end === 0 || !element) return;
    const look = () => {
      const { clientWidth, scrollWidth, scrollLeft } = element;
      // While they stick they may be a little wider, which must not end it.
      setSticky((now) => clientWidth - start - end >= leastRoom + (now ? 0 : 30));
      setStartHidden(scrollLeft !== 0);
      setEndHidden(Math.abs(scrollLeft) < scrollWidth - clientWidth - 1);
    };
    look();
    const observer = new ResizeObserver(look);
    observer.observe(element);
    element.addEventListener('scroll', look);
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', look);
    };
  }, [start, end, wrapper]);

  if (!isSticky) return { cell: () => undefined, covered: { start: 0, end: 0 } };

  const cell = (index: number) => {
    const fromEnd = widths.length - 1 - index;
    if (index < firstCount) {
      const isLast = index === firstCount - 1;
      return {
        className: clsx(
          styles['sticky-cell'],
          isStartHidden && [index === 0 && styles['sticky-cell-pad-inline-start'], isLast && styles['sticky-cell-last-inline-start']],
        ),
        style: { insetInlineStart: sum(widths.slice(0, index)) },
      };
    }
    if (fromEnd < last)
      return {
        className: clsx(styles['sticky-cell'], isEndHidden && fromEnd === last - 1 && styles['sticky-cell-last-inline-end']),
        style: { insetInlineEnd: sum(widths.slice(index + 1)) },
      };
    return undefined;
  };
  return { cell, covered: { start, end } };
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
