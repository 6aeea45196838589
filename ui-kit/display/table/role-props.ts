interface RoleInput {
  tableRole: string;
  ariaLabel?: string;
  ariaLabelledby?: string;
  totalItemsCount?: number;
  totalColumnsCount?: number;
}

/** What a table tells assistive technology about itself. `grid-default` is a grid without keys of its own. */
export function getTableRoleProps({ tableRole, ariaLabel, ariaLabelledby, totalItemsCount = 0, totalColumnsCount }: RoleInput) {
  const hasGridKeys = tableRole === 'grid' || tableRole === 'treegrid';
  return {
    role: tableRole === 'grid-default' ? 'grid' : tableRole,
    'aria-label': ariaLabel,
    'aria-labelledby': ariaLabelledby,
    // The header is a row too.
    ...(totalItemsCount > 0 && { 'aria-rowcount': totalItemsCount + 1 }),
    ...(hasGridKeys && { 'aria-colcount': totalColumnsCount, tabIndex: -1 }),
  };
}
