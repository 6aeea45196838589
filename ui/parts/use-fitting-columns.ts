import { type ReactNode, type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { Column } from '../../ui-kit/display/table/column.ts';
import { useWidth } from '../../ui-kit/tokens/use-width.ts';

export interface ListColumn<Row> extends Omit<Column<Row>, 'cell'> {
  /** What the cell shows. `isShown` says of another column, by its id, whether the list has room for it. */
  cell?: (row: Row, isShown: (column: string) => boolean) => ReactNode;
  /** In pixels: a list that is narrower does without the column. Where the rows still don't fit, what has the highest goes first. */
  from?: number;
}

/** In steps, so that a window that is resized does not draw the list anew with each pixel. */
const roomIn = (width: number) => Math.floor(width / 20) * 20;

/** Leaves out columns until the table need not scroll sideways. It is crowded where those that always stay are too wide. */
export function useFittingColumns<Row>(frame: RefObject<HTMLElement | null>, columns: readonly ListColumn<Row>[]) {
  const room = useWidth(frame, roomIn);
  // How wide the list must be for a column, by its id, or for whole words: that depends on what stands in it.
  const [needs, setNeeds] = useState<Readonly<Record<string, number>>>({});
  const fitting = columns.filter(({ id, from = 0 }) => room >= Math.max(from, needs[id] ?? 0));
  const isCrowded = room < (needs.words ?? 0);

  const fitIn = useEffectEvent((list: HTMLElement, { scrollWidth, clientWidth }: HTMLElement) => {
    if (scrollWidth <= clientWidth || isCrowded) return;
    const [next] = fitting.filter(({ from }) => from).sort((one, other) => (other.from ?? 0) - (one.from ?? 0));
    setNeeds({ ...needs, [next?.id ?? 'words']: list.offsetWidth + scrollWidth - clientWidth });
  });
  useEffect(() => {
    const list = frame.current;
    const table = list?.querySelector('table');
    const wrapper = table?.parentElement;
    if (!list || !table || !wrapper) return;
    const observer = new ResizeObserver(() => fitIn(list, wrapper));
    observer.observe(wrapper);
    observer.observe(table);
    return () => observer.disconnect();
  }, [frame]);
  const isShown = (column: string) => fitting.some(({ id }) => id === column);
  const shown = fitting.map(({ cell, ...column }): Column<Row> => ({ ...column, ...(cell && { cell: (row) => cell(row, isShown) }) }));
  return { fitting: shown, isCrowded };
}
