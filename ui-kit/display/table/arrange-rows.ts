export interface Arrangement<Row> {
  keyOf: (row: Row) => string;
  /** The titles that rows stand under, in their order. */
  groups?: readonly string[];
  /** The title of a row. */
  groupOf?: (row: Row) => string;
  /** The rows that a row can be expanded to; none where it cannot. */
  childrenOf?: (row: Row) => readonly Row[] | undefined;
  /** The keys of the rows that are expanded. */
  expanded?: ReadonlySet<string>;
}

/** A line of the body: a row, or the title of a group. */
export type Line<Row> = { key: string; group: string } | RowLine<Row>;

export interface RowLine<Row> {
  key: string;
  group?: string;
  row: Row;
  /** How deep it stands under others, from 1 on. */
  level: number;
  /** Unless it cannot be expanded. */
  isExpanded?: boolean;
}

/** Puts rows, the rows under them and the titles of groups into the order in which they are shown. */
export function arrangeRows<Row>(rows: readonly Row[], { keyOf, groups, groupOf, childrenOf, expanded }: Arrangement<Row>): Line<Row>[] {
  const lineUp = (row: Row, level: number, group?: string): Line<Row>[] => {
    const key = keyOf(row);
    const children = childrenOf?.(row);
    const isExpanded = children && (expanded?.has(key) ?? false);
    const below = isExpanded ? children.flatMap((child) => lineUp(child, level + 1, group)) : [];
    return [{ key, group, row, level, isExpanded }, ...below];
  };
  if (!groups || !groupOf) return rows.flatMap((row) => lineUp(row, 1));
  return groups.flatMap((group) => {
    const members = rows.filter((row) => groupOf(row) === group).flatMap((row) => lineUp(row, 1, group));
    return members.length > 0 ? [{ key: `group ${group}`, group }, ...members] : [];
  });
}
