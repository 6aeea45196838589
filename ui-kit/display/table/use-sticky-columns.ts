import { clsx } from 'clsx';
import { type RefObject, useLayoutEffect, useState } from 'react';
import styles from './cell.module.css';

export interface StickyColumns {
  first?: number;
  last?: number;
}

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
  const [hidden, setHidden] = useState({ atStart: false, atEnd: false });
  const isNeeded = first + last > 0;
  const firstCount = first && first + Number(hasSelection);
  const total = sum(widths);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is hidden changes with the width too.
  useLayoutEffect(() => {
    const element = wrapper.current;
    if (!isNeeded || !element) return;
    const look = () => {
      const offset = Math.abs(element.scrollLeft);
      const atStart = offset > 0;
      const atEnd = offset < element.scrollWidth - element.clientWidth - 1;
      setHidden((now) => (now.atStart === atStart && now.atEnd === atEnd ? now : { atStart, atEnd }));
    };
    look();
    element.addEventListener('scroll', look);
    return () => element.removeEventListener('scroll', look);
  }, [isNeeded, wrapper, total]);

  const cell = (index: number) => {
    const fromEnd = widths.length - 1 - index;
    if (index < firstCount) {
      const isLast = index === firstCount - 1;
      return {
        className: clsx(
          styles['sticky-cell'],
          hidden.atStart && [index === 0 && styles['sticky-cell-pad-inline-start'], isLast && styles['sticky-cell-last-inline-start']],
        ),
        style: { insetInlineStart: sum(widths.slice(0, index)) },
      };
    }
    if (fromEnd >= 0 && fromEnd < last)
      return {
        className: clsx(styles['sticky-cell'], hidden.atEnd && fromEnd === last - 1 && styles['sticky-cell-last-inline-end']),
        style: { insetInlineEnd: sum(widths.slice(index + 1)) },
      };
    return undefined;
  };
  return { cell, covered: { start: sum(widths.slice(0, firstCount)), end: last ? sum(widths.slice(-last)) : 0 } };
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
