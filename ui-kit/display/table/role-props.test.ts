/*
 * Checks which ARIA attributes a table gets for its role and its number of rows, by calling
 * getTableRoleProps without rendering anything.
 */
import { expect, test } from 'vitest';
import { getTableRoleProps } from './role-props.ts';

test.each([
  ['grid', { role: 'grid', 'aria-rowcount': 26, 'aria-colcount': 4, tabIndex: -1 }],
  ['treegrid', { role: 'treegrid', 'aria-rowcount': 26, 'aria-colcount': 4, tabIndex: -1 }],
  ['grid-default', { role: 'grid', 'aria-rowcount': 26 }],
  ['table', { role: 'table', 'aria-rowcount': 26 }],
])('a %s says what it is', (tableRole, expected) => {
  // `toEqual` passes over keys that are undefined, so the labels need no mention.
  expect(getTableRoleProps({ tableRole, totalItemsCount: 25, totalColumnsCount: 4 })).toEqual(expected);
});

test.each([0, -1, undefined])('with %s rows no number of rows is said', (totalItemsCount) => {
  expect(getTableRoleProps({ tableRole: 'table', totalItemsCount })).not.toHaveProperty('aria-rowcount');
});
