import { useState } from 'react';
import type { Column } from './column.ts';

export type ColumnResize = ReturnType<typeof useColumnResize>;

type Widths = Readonly<Record<string, number>>;

const defaultMinWidth = 120;

/** Keeps how wide the operator made the columns. `shown` is how wide they are now. */
export function useColumnResize(columns: readonly Pick<Column<never>, 'id' | 'header' | 'width' | 'minWidth'>[], shown: readonly number[]) {
  const [widths, setWidths] = useState<Widths>({});
  const [held, setHeld] = useState<{ column: string; byKey: boolean; before: Widths }>();
  const minWidthOf = (id: string) => columns.find((column) => column.id === id)?.minWidth ?? defaultMinWidth;
  return {
    held,
    of: (id: string) => {
      const index = columns.findIndex((column) => column.id === id);
      // Meanwhile it is measured only after each step.
      const width = (held && widths[id]) ?? shown[index] ?? 0;
      return { header: columns[index]?.header ?? '', width, minWidth: minWidthOf(id) };
    },
    /** The width that a column has been given; the others share what is left. */
    widthOf: ({ id, width }: Pick<Column<never>, 'id' | 'width'>) => widths[id] ?? width,
    /** What the columns need at least. */
    total: columns.reduce((sum, { id, width }) => sum + (widths[id] ?? width ?? minWidthOf(id)), 0),
    start: (column: string, byKey: boolean) => {
      setHeld({ column, byKey, before: widths });
      // From now on each keeps its width, whatever the others do.
      setWidths(Object.fromEntries(columns.map(({ id }, index) => [id, shown[index] ?? 0])));
    },
    to: (column: string, width: number) => setWidths((now) => ({ ...now, [column]: Math.max(minWidthOf(column), width) })),
    end: (isKept: boolean) => {
      if (!isKept && held) setWidths(held.before);
      setHeld(undefined);
    },
  };
}
