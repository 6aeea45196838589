/*
 * Checks that replacing an entry of a query neither loses nor doubles the other tokens when the
 * editor has taken some over or given some up. Entries are edited in the internal form and
 * compared in the public one.
 */
import { expect, test } from 'vitest';
import { buildFilterModel, type InternalToken } from './build-filter-model.ts';
import { replaceEntry } from './edit-query.ts';
import type { Entry, Operation } from './query.ts';

const token = (value: string) => ({ propertyKey: 'name', operator: '=', value });
const group = (operation: Operation, ...names: string[]) => ({ operation, tokens: names.map(token) });
const [a, b, c] = ['A', 'B', 'C'].map(token) as [Entry, Entry, Entry];

/** As the editor of an entry has it: with the place in the query for what was taken over from there. */
const edited = (value: string, standaloneIndex?: number): InternalToken => ({
  standaloneIndex,
  property: null,
  unknownKey: 'name',
  operator: '=',
  value,
});

// In the first case C comes with place 2, so the old entry there is dropped. A and C become a
// group in place 0, and B stays behind it.
test.each([
  ['takes over C', [a, b, c], { operation: 'or' as const, tokens: [edited('A'), edited('C', 2)] }, [], [group('or', 'A', 'C'), b]],
  ['gives up B', [group('or', 'A', 'B'), c], edited('A'), [edited('B')], [a, b, c]],
  ['takes over C and gives up A', [a, b, c], edited('C', 2), [edited('A')], [c, a, b]],
  ['takes over C and gives it up again', [a, b, c], edited('A'), [], [a, b, c]],
  ['loses B', [group('or', 'A', 'B'), c], edited('A'), [], [a, c]],
])('when the first entry %s, no other token is lost or doubled', (_what, tokenGroups, entry, released, expected) => {
  const query = { operation: 'and' as const, tokens: [], tokenGroups };
  // The strict comparison also fails on keys that are undefined, so a leftover standaloneIndex or
  // unknownKey would show up.
  expect(replaceEntry(query, true, 0, entry, released)).toStrictEqual({ operation: 'and', tokens: [], tokenGroups: expected });
});

test('an edit keeps the keys of properties that are not known yet', () => {
  const query = { operation: 'and' as const, tokens: [token('A'), token('B')] };
  // With no properties given, the name is kept as unknownKey and has to return as propertyKey.
  const { tokens } = buildFilterModel({ filteringProperties: [], query }).internalQuery;
  expect(replaceEntry(query, false, 0, { ...(tokens[0] as InternalToken), value: 'C' }, [])).toStrictEqual({
    operation: 'and',
    tokens: [token('C'), token('B')],
  });
});
