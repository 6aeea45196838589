import { type RefObject, useLayoutEffect, useState } from 'react';

/** Gives how wide the cells of a row are. `cells` names them, so that others are measured when they change; empty, nothing is. */
export function useCellWidths(row: RefObject<HTMLTableRowElement | null>, cells: string) {
  const [widths, setWidths] = useState<readonly number[]>([]);
  useLayoutEffect(() => {
    if (!cells) return;
    const found = [...(row.current?.cells ?? [])];
    const measure = () => setWidths(found.map((cell) => Number.parseFloat(getComputedStyle(cell).inlineSize)));
    measure();
    const observer = new ResizeObserver(measure);
    for (const cell of found) observer.observe(cell);
    return () => observer.disconnect();
  }, [row, cells]);
  return widths;
}
