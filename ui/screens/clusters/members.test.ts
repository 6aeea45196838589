/*
 * Checks whose word counts when `membersOf` merges the operator's list with what the cluster
 * tells. `find` builds the cluster from the devices that name it, runs the merge and reduces each
 * member to its name and one word for its condition.
 */
import { expect, test } from 'vitest';
import type { DeviceStatus } from '../../../bridge/contract.ts';
import { clusterIdOf } from '../../device/clusters.ts';
import { membersOf } from './members.ts';

const associated = { ClusterAssociation: { ClusterId: 'c-62f1', State: 'ASSOCIATED' } };
/**
 * Name and device ID differ, so a result shows its source: "A" comes from the list, "d-1" from the
 * cluster.
 */
const device = (name: string, deviceId: string, status: DeviceStatus) => ({
  id: name,
  name,
  address: `${deviceId}.example`,
  deviceId,
  status,
});
const told = (DeviceId: string, State: string, reachability = 'REACHABLE') => ({
  DeviceId,
  UnlockStatus: { State },
  NetworkReachability: { State: reachability },
});
const find = (listed: ReturnType<typeof device>[], members: Parameters<typeof membersOf>[2]) => {
  const cluster = { id: 'c-62f1', name: 'Mill', members: listed.filter(({ status }) => clusterIdOf(status) === 'c-62f1') };
  const found = membersOf(cluster, listed, members);
  // A problem hides the lock state, as with B, which is `UNLOCKED` but comes out as "silent".
  return found.map(({ name, condition: { lockState, problem, away } }) => [name, problem ? (away ?? problem.kind) : lockState]);
};

test('a device in the list speaks for itself, whatever another one says of it or leaves out', () => {
  const listed = [
    device('A', 'd-1', { lockState: 'LOCKED', description: associated }),
    device('B', 'd-2', { lockState: 'UNLOCKED', problem: { kind: 'silent' }, description: associated }),
    // It does not tell that it belongs to the cluster.
    device('C', 'd-3', { lockState: 'LOCKED' }),
    device('Harbour', 'd-4', { lockState: 'LOCKED' }),
  ];
  const locked = [
    ['A', 'LOCKED'],
    ['B', 'silent'],
  ];
  // Nobody tells of C here, and it names no cluster itself, so it is left out like Harbour.
  expect(find(listed, undefined)).toEqual(locked);
  // The cluster names only a stranger, none of the list, so the silent B keeps its place.
  expect(find(listed, [told('d-7', 'UNLOCKED')])).toEqual([...locked, ['d-7', 'UNLOCKED']]);
  const members = ['d-1', 'd-2', 'd-3'].map((id) => told(id, 'UNLOCKED'));
  // Being told of brings C in, yet its own `LOCKED` wins over the `UNLOCKED` that is told. Once
  // d-2 is dropped while others of the list are named, B's own word no longer counts.
  expect(find(listed, members)).toEqual([...locked, ['C', 'LOCKED']]);
  // A silent one that was removed can't say so itself.
  expect(find(listed, members.toSpliced(1, 1))).toEqual([
    ['A', 'LOCKED'],
    ['C', 'LOCKED'],
  ]);
});

// A names another cluster, so its entry is treated like a stranger's: told name, told state, and
// placed after the listed ones. B names none and still speaks for itself.
test('a device in the list that tells of another cluster is shown as this one tells of it', () => {
  const elsewhere = { ClusterAssociation: { ClusterId: 'c-9', State: 'ASSOCIATED' } };
  const moved = device('A', 'd-1', { lockState: 'UNLOCKED', description: elsewhere });
  const reset = device('B', 'd-2', { lockState: 'LOCKED', description: { ClusterAssociation: { State: 'NOT_ASSOCIATED' } } });
  expect(find([moved, reset], [told('d-1', 'LOCKED'), told('d-2', 'UNLOCKED')])).toEqual([
    ['B', 'LOCKED'],
    ['d-1', 'LOCKED'],
  ]);
});

test('what the cluster tells counts for those that are not in the list', () => {
  // Being unreachable outweighs the `UNLOCKED` told of d-8, and d-9 comes without any state.
  const members = [told('d-7', 'LOCKED'), told('d-8', 'UNLOCKED', 'UNREACHABLE'), { DeviceId: 'd-9' }];
  expect(find([], members)).toEqual([
    ['d-7', 'LOCKED'],
    ['d-8', 'unreachable'],
    ['d-9', 'UNKNOWN'],
  ]);
});
