import { expect, test } from 'vitest';
import type { DeviceStatus } from '../../../bridge/contract.ts';
import { membersOf } from './members.ts';

const associated = { ClusterAssociation: { ClusterId: 'c-62f1', State: 'ASSOCIATED' } };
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
  const cluster = { id: 'c-62f1', name: 'Mill', members: listed.filter(({ status }) => status.description?.ClusterAssociation) };
  const found = membersOf(cluster, listed, members);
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
  expect(find(listed, undefined)).toEqual(locked);
  expect(find(listed, [told('d-1', 'UNLOCKED'), told('d-3', 'UNLOCKED')])).toEqual([...locked, ['C', 'LOCKED']]);
});

test('what the cluster tells counts for those that are not in the list', () => {
  const members = [told('d-7', 'LOCKED'), told('d-8', 'UNLOCKED', 'UNREACHABLE'), { DeviceId: 'd-9' }];
  expect(find([], members)).toEqual([
    ['d-7', 'LOCKED'],
    ['d-8', 'unreachable'],
    ['d-9', 'UNKNOWN'],
  ]);
});
