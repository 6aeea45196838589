/*
 * Checks which columns are visible, and in what order, for several stored preferences.
 */
import { expect, test } from 'vitest';
import { visibleColumns } from './arrange-columns.ts';

const columns = [{ id: 'name', header: 'Name', alwaysVisible: true }, ...['state', 'address'].map((id) => ({ id, header: id }))];
const hidden = (id: string) => ({ id, visible: false });
const shown = (id: string) => ({ id, visible: true });

// In the last case `software` has no column and is dropped, while `state` is unknown to the
// preferences and gets place 3, after address (1) and name (2). The hidden name stays, as it is
// always visible.
test.each([
  ['none', [], 'name state address'],
  ['an order of their own', [shown('address'), shown('state'), shown('name')], 'address state name'],
  ['hidden columns', [hidden('state'), hidden('name'), shown('address')], 'name address'],
  ['columns of an older version', [shown('software'), shown('address'), shown('name')], 'address name state'],
])('preferences with %s show the right columns', (_what, chosen, result) => {
  const visible = visibleColumns(columns, { columns: chosen });
  expect(visible.map(({ id }) => id).join(' ')).toBe(result);
});
