/*
 * Pins down how clusters get their names from their members, and when a device counts as a member
 * at all.
 */
import { expect, test } from 'vitest';
import { clusterIdOf, clustersOf } from './clusters.ts';

// "Archive" begins two of three names, which is more than half. "Mill" and "Mill hall" both begin
// two names, so the longer wins. "North 1" and "Nordic 2" share letters but no whole word, so the
// id serves as the name.
test.each([
  [['Archive A', 'Archive B'], 'Archive'],
  [['Mill hall-1', 'Mill hall-12'], 'Mill hall'],
  [['Pier9', 'Pier10'], 'Pier'],
  [['Archive A', 'Quarry north', 'Archive B'], 'Archive'],
  [['North 1', 'Nordic 2'], 'c-62f1'],
  [['Alma', 'Iduna'], 'c-62f1'],
])('a cluster of %j is called %s', (names, name) => {
  const devices = names.map((each) => ({ name: each }));
  expect(clustersOf(devices, () => 'c-62f1')).toEqual([{ id: 'c-62f1', name, members: devices }]);
});

test('clusters of the same name are told apart by their ids', () => {
  const devices = ['c-1', 'c-1', 'c-2', 'c-2'].map((cluster, index) => ({ name: `Archive ${index}`, cluster }));
  expect(clustersOf(devices, ({ cluster }) => cluster).map(({ name }) => name)).toEqual(['Archive (c-1)', 'Archive (c-2)']);
});

// An unknown state counts as membership as long as there is a real id. The last id ends in an
// invisible character, which must not make it a different cluster.
test.each([
  ['ASSOCIATED', 'c-62f1', 'c-62f1'],
  ['NOT_ASSOCIATED', 'c-62f1', undefined],
  ['HUMMING', 'c-62f1', 'c-62f1'],
  ['HUMMING', 'None', undefined],
  ['ASSOCIATED', 'c-62f1\u200b', 'c-62f1'],
])('a device that says %s of the cluster %s belongs to %s', (State, ClusterId, expected) => {
  expect(clusterIdOf({ description: { ClusterAssociation: { ClusterId, State } } })).toBe(expected);
});
