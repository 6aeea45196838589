interface Row {
  start: number;
  end: number;
}

/** How the rows of a list stand while one of them is moved. */
export interface Arrangement {
  /** The place where it would be dropped now. */
  to: number;
  /** How far each row is shifted from where it stands by itself. */
  shifts: number[];
}

/** Makes room at another place for the row that stands at `from`. */
export function moveRow(list: HTMLElement, from: number, to: number): Arrangement {
  const rows = rowsOf(list);
  const moved = rows[from] as Row;
  const target = rows[to] as Row;
  const size = moved.end - moved.start;
  const shifts = rows.map((_, index) => {
    if (index === from) return to > from ? target.end - moved.end : target.start - moved.start;
    if (index > from && index <= to) return -size;
    return index < from && index >= to ? size : 0;
  });
  return { to, shifts };
}

/** Lets the row that stands at `from` follow the pointer within the list. It changes places with another once it covers half of it. */
export function pullRow(list: HTMLElement, from: number, offset: number): Arrangement & { pull: number } {
  const rows = rowsOf(list);
  const moved = rows[from] as Row;
  const first = rows[0] as Row;
  const last = rows.at(-1) as Row;
  const pull = Math.min(Math.max(offset, first.start - moved.start), last.end - moved.end);
  const isBefore = (row: Row, index: number) => (row.start + row.end) / 2 < pull + (index < from ? moved.start : moved.end);
  const to = rows.filter((row, index) => index !== from && isBefore(row, index)).length;
  return { ...moveRow(list, from, to), pull };
}

/** Not the boxes that are seen: those are shifted. */
const rowsOf = (list: HTMLElement): Row[] =>
  ([...list.children] as HTMLElement[]).map(({ offsetTop, offsetHeight }) => ({ start: offsetTop, end: offsetTop + offsetHeight }));
