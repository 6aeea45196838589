import { expect, test } from 'vitest';
import { clusterIdOf, clustersOf } from './clusters.ts';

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

test.each([
  ['ASSOCIATED', 'c-62f1', 'c-62f1'],
  ['NOT_ASSOCIATED', 'c-62f1', undefined],
  ['HUMMING', 'c-62f1', 'c-62f1'],
  ['HUMMING', 'None', undefined],
])('a device that says %s of the cluster %s belongs to %s', (State, ClusterId, expected) => {
  expect(clusterIdOf({ description: { ClusterAssociation: { ClusterId, State } } })).toBe(expected);
});
