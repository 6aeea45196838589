import { defaultRangeExtractor, useVirtualizer } from '@tanstack/react-virtual';
import { type RefObject, useCallback, useState } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';

/** More rows than these are only in the page while they can be seen. */
export const mostRows = 100;

const usualHeight = 39;

/**
 * Gives the rows that are in the page, whatever their table scrolls in, and how much room those take that are left out before each. Besides the
 * rows in sight, the keyboard must reach the first, the last and those around the focus.
 */
export function useRowsInSight(body: RefObject<HTMLElement | null>, rows: readonly { key: string }[]) {
  const [focusedKey, setFocusedKey] = useState<string>();
  const count = rows.length;
  const isLong = count > mostRows;
  // It may have moved since.
  const focused = isLong ? rows.findIndex(({ key }) => key === focusedKey) : -1;
  const virtualizer = useVirtualizer<HTMLElement, HTMLTableRowElement>({
    count,
    enabled: isLong,
    overscan: 10,
    estimateSize: () => usualHeight,
    // A row that comes is not asked for its height at once: that would lay out the whole page in the middle of the change.
    measureElement: (_, entry) => entry?.borderBoxSize[0]?.blockSize ?? usualHeight,
    getItemKey: (index) => rows[index]?.key ?? index,
    getScrollElement: () => body.current,
    // Until it is known.
    initialRect: { width: 0, height: 800 },
    observeElementRect: (_, report) => follow(window, 'resize', () => report({ width: innerWidth, height: innerHeight })),
    observeElementOffset: (_, report) =>
      follow(document, 'scroll', () => report(Math.max(0, -(body.current?.getBoundingClientRect().top ?? 0)), false)),
    scrollToFn: () => {},
    rangeExtractor: (range) => {
      const reachable = [0, focused - 1, focused, focused + 1, count - 1];
      const indexes = new Set([...reachable, ...defaultRangeExtractor(range)]);
      return [...indexes].filter((index) => index >= 0 && index < count).sort((a, b) => a - b);
    },
  });
  // The browser itself keeps in its place what is in sight.
  virtualizer.shouldAdjustScrollPositionOnItemSizeChange = () => false;
  const { measureElement } = virtualizer;
  const ref = useCallback(
    (row: HTMLTableRowElement | null) => {
      measureElement(row);
      const passOn = passFocusOn(row);
      return () => {
        measureElement(null);
        passOn();
      };
    },
    [measureElement],
  );
  // Also while there are few: more may come.
  const onFocusOf = (index: number) => () => setFocusedKey(rows[index]?.key);
  if (!isLong) return rows.map((_, index) => ({ index, room: 0, ref: passFocusOn, onFocus: onFocusOf(index) }));

  const items = virtualizer.getVirtualItems();
  return items.map(({ index, start }, at) => ({
    index,
    room: start - (items[at - 1]?.end ?? 0),
    /** For the element of the row. */
    ref,
    onFocus: onFocusOf(index),
  }));
}

function follow(target: Window | Document, event: string, listener: () => void) {
  listener();
  target.addEventListener(event, listener, { capture: true, passive: true });
  return () => target.removeEventListener(event, listener, { capture: true });
}
