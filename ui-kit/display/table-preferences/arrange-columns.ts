/** A column as a table has it. */
export interface ColumnOption {
  id: string;
  header: string;
  /** Under this title it stands among the columns to choose from. */
  group?: string;
  /** It can't be hidden. */
  alwaysVisible?: boolean;
}

/** What the operator has chosen. */
export interface Preferences {
  pageSize?: number;
  /** In the order in which the table shows them. */
  columns: readonly { id: string; visible: boolean }[];
}

/** Puts the columns in the operator's order. Those that the preferences don't know yet come last, and are visible. */
export function arrangeColumns<Column extends ColumnOption>(columns: readonly Column[], { columns: chosen }: Preferences) {
  const placeOf = ({ id }: Column) => {
    const place = chosen.findIndex((choice) => choice.id === id);
    return place < 0 ? chosen.length : place;
  };
  return columns
    .toSorted((one, other) => placeOf(one) - placeOf(other))
    .map((column) => ({ ...column, visible: column.alwaysVisible || (chosen[placeOf(column)]?.visible ?? true) }));
}

/** The columns that the table shows, in the operator's order. */
export const visibleColumns = <Column extends ColumnOption>(columns: readonly Column[], preferences: Preferences) =>
  arrangeColumns(columns, preferences).filter(({ visible }) => visible);
