import { useEffect, useState } from 'react';
import type { Column, Sort } from '../../ui-kit/display/table/column.ts';
import { useCollection } from '../../ui-kit/display/table/use-collection.ts';
import { findAgain, keepForBack } from '../way-back.ts';

interface FoundRowsOptions<Row> {
  /** Names the list. */
  of: string;
  /** What rows are found and sorted by. The same ones each time. */
  columns: readonly Column<Row>[];
  sort?: Sort;
}

/** Rows on a page of a long list. */
export const pageSize = 50;

/** Finds and pages the rows of a long list. Whoever comes back to it by "Back" finds the same ones. */
export function useFoundRows<Row>(rows: readonly Row[], { of, ...options }: FoundRowsOptions<Row>) {
  const [start] = useState(() => findAgain<{ text: string; page: number }>(of));
  const found = useCollection(rows, { ...options, pageSize, start });
  const text = found.filter.value;
  const { page } = found.pagination;
  useEffect(() => keepForBack(of, { text, page }));
  return found;
}
