import type { ReactNode } from 'react';

export interface Column<Row> {
  id: string;
  header: string;
  /** Says the header to assistive technology only, as over buttons. */
  hideHeader?: boolean;
  /** What the column holds of a row. Rows are sorted and found by it. */
  value?: (row: Row) => string | number | undefined;
  /** What the cell shows; without it, the value. */
  cell?: (row: Row) => ReactNode;
  /** Numbers stand at the end. */
  align?: 'start' | 'end';
  /** In pixels. */
  width?: number;
  /** The operator makes it no narrower. */
  minWidth?: number;
  /** Breaks long texts into lines where columns have fixed widths, and lets all cells of a row begin at its top. */
  wrap?: boolean;
  /** Marks its header, because its cells can be edited. */
  editable?: boolean;
}

export interface Sort {
  /** The id of the column. */
  column: string;
  descending?: boolean;
}
