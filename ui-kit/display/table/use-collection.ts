import { useMemo, useState } from 'react';
import { useCollator } from 'react-aria';
import type { Column, Sort } from './column.ts';

interface CollectionOptions<Row> {
  /** The same ones each time: rows are sorted and searched again when they change. */
  columns: readonly Column<Row>[];
  /** More rows than these are shown in pages. */
  pageSize?: number;
  /** How the rows are sorted at first. */
  sort?: Sort;
  /** What is searched for at first, and which page is shown. */
  start?: { text: string; page: number } | undefined;
}

/** Finds, sorts and pages the rows of a table. Gives what the table, its filter and its pagination take. */
export function useCollection<Row>(
  rows: readonly Row[],
  { columns, pageSize = Infinity, sort: firstSort, start = { text: '', page: 1 } }: CollectionOptions<Row>,
) {
  const collator = useCollator({ numeric: true });
  const [sort, setSort] = useState(firstSort);
  const [text, setText] = useState(start.text);
  const [chosenPage, setPage] = useState(start.page);

  const searched = useMemo(() => rows.map((row) => ({ row, text: textOf(row, columns) })), [rows, columns]);
  const found = useMemo(() => {
    const wanted = text.trim().toLowerCase();
    return wanted ? searched.filter((entry) => entry.text.includes(wanted)).map(({ row }) => row) : rows;
  }, [rows, searched, text]);
  const sorted = useMemo(() => sortRows(found, columns, sort, collator), [found, columns, sort, collator]);

  const pageCount = Math.max(1, Math.ceil(found.length / pageSize));
  // Rows may have gone meanwhile.
  const page = Math.min(chosenPage, pageCount);
  return {
    table: {
      rows: pageCount > 1 ? sorted.slice((page - 1) * pageSize, page * pageSize) : sorted,
      sort,
      onSort: setSort,
      records: {
        count: { totalCount: rows.length },
        filtering: { filtered: text !== '', filteredBy: text ? columns.map(({ id }) => id) : [], filterCount: found.length },
        pagination: { currentPageIndex: page, totalPageCount: pageCount },
        preferences: { visibleColumns: columns.map(({ id }) => id), pageSize },
      },
    },
    filter: {
      value: text,
      onChange: (value: string) => {
        setText(value);
        setPage(1);
      },
      matches: found.length,
    },
    pagination: { page, pageCount, onChange: setPage },
  };
}

function sortRows<Row>(rows: readonly Row[], columns: readonly Column<Row>[], sort: Sort | undefined, { compare }: Intl.Collator) {
  const read = columns.find(({ id }) => id === sort?.column)?.value;
  if (!read) return rows;
  const direction = sort?.descending ? -1 : 1;
  return rows
    .map((row) => ({ row, value: read(row) }))
    .sort(({ value: a }, { value: b }) => {
      // Rows without a value come last in both directions.
      if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined);
      return direction * (typeof a === 'number' && typeof b === 'number' ? a - b : compare(String(a), String(b)));
    })
    .map(({ row }) => row);
}

const textOf = <Row>(row: Row, columns: readonly Column<Row>[]) =>
  columns
    .map(({ value }) => value?.(row) ?? '')
    .join('\n')
    .toLowerCase();
