/*
 * Checks how a query and its properties are turned into the internal model, along with two helpers
 * that group options and name operators. The cases are edge cases: missing or empty groups, nested
 * tokens, repeated keys, number-like group names and a word found on the prototype of objects.
 */
import { expect, test } from 'vitest';
import { buildFilterModel, type InternalToken, type InternalTokenGroup } from './build-filter-model.ts';
import { groupFilteringOptions } from './group-filtering-options.ts';
import { operatorI18nText } from './operator-i18n-text.ts';
import type { Query } from './query.ts';

const token = { propertyKey: 'name', operator: '=', value: 'web' };
const group = { operation: 'or' as const, tokens: [token, token] };

test.each<[string, boolean, Partial<Query>, number]>([
  ['the groups where tokens can be grouped, also when there are none', true, { tokenGroups: [] }, 0],
  ['the tokens where there are no groups yet', true, {}, 1],
  ['the tokens where they cannot be grouped', false, { tokenGroups: [] }, 1],
])('a query has %s', (_what, enableTokenGroups, given, count) => {
  // Without tokenGroups in the given part the key is absent, which differs from an empty list: the
  // one falls back to the tokens, the other counts as a query with no entries.
  const query = { operation: 'and' as const, tokens: [token], ...given };
  expect(buildFilterModel({ filteringProperties: [], query, enableTokenGroups }).internalQuery.tokens).toHaveLength(count);
});

test('only tokens that stand alone know their place', () => {
  const query = { operation: 'and' as const, tokens: [], tokenGroups: [token, group, token] };
  const { tokens } = buildFilterModel({ filteringProperties: [], query, enableTokenGroups: true }).internalQuery;
  const [, inner, last] = tokens as [InternalToken, InternalTokenGroup, InternalToken];
  // The place counts all entries, the group included, so the last token has 2 and not 1.
  expect(last.standaloneIndex).toBe(2);
  // expect.anything() does not match undefined, so a nested token may have the key as long as it
  // holds no place.
  expect(inner.tokens).toEqual([expect.not.objectContaining({ standaloneIndex: expect.anything() }), expect.anything()]);
});

test('of two properties with one key the later one counts, in the place of the earlier', () => {
  const format = () => '4 TB';
  const { internalProperties } = buildFilterModel({
    filteringProperties: [
      { key: 'size' },
      { key: 'name' },
      { key: 'size', operators: ['<', { operator: '=', tokenType: 'enum', format }] },
    ],
    query: { operation: 'and', tokens: [] },
  });
  const [size] = internalProperties;
  expect(internalProperties.map(({ propertyKey }) => propertyKey)).toEqual(['size', 'name']);
  expect(size?.operators).toEqual(['<', '=']);
  // The plain '<' has no settings of its own, and neither has a missing operator, so both fall
  // back to 'value'.
  expect(['<', '=', undefined].map((operator) => size?.getTokenType(operator))).toEqual(['value', 'enum', 'value']);
  expect(['<', '='].map((operator) => size?.getValueFormatter(operator))).toEqual([null, format]);
});

test('groups of properties come in their order, those named by a number first', () => {
  const items = ['b', '10', undefined, '2', 'a', '10'].map((propertyGroup, index) => ({ propertyGroup, index }));
  const texts = ['Old', 'Ten'].map((properties) => ({ group: '10', properties }));
  // Index 2 has no group and comes first. Then 2 stands before 10 by number, while b stays before
  // a as they were met. Of the two texts for group 10 the later one is used.
  expect(groupFilteringOptions(items, texts, { groupPropertiesText: 'Properties' }, ({ index }) => index)).toEqual([
    { label: 'Properties', options: [2] },
    { label: '', options: [3] },
    { label: 'Ten', options: [1, 5] },
    { label: '', options: [0] },
    { label: '', options: [4] },
  ]);
});

test('a word that every object knows is no operator', () => {
  // A plain lookup by this word would find the function that objects inherit.
  expect(operatorI18nText('constructor', {})).toBe('');
});
