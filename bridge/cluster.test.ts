import { expect, test } from 'vitest';
import { findSpeaker } from './cluster.ts';
import type { DeviceLink } from './device-link.ts';

const numbers = [1, 2, 3, 4];
const member = (number: number, more: object = {}) => ({
  DeviceId: `d-${number}`,
  ActiveNetworkInterface: { IpAddress: `10.20.4.${number}` },
  ...more,
});

/** A device that names all others. `ofFirst`: what it says of the first one. */
const candidate = (number: number, ofFirst?: object) => {
  const Devices = numbers.map((each) => member(each, each === 1 ? ofFirst : undefined));
  const status = { description: { ClusterAssociation: { ClusterId: 'c-1', State: 'ASSOCIATED' } } };
  return {
    deviceId: `d-${number}`,
    link: { status, peer: `10.20.4.${number}`, callWhole: async () => ({ Devices }) } as unknown as DeviceLink,
  };
};
const silent = (number: number) => ({ ...candidate(number), link: { status: { problem: { kind: 'silent' } } } as unknown as DeviceLink });

test.each<[string, number, object]>([
  ['that the others confirm', 1, {}],
  ['that has another id for them', 2, { DeviceId: 'd-9' }],
  ['that answers at another address than its namesake', 2, { ActiveNetworkInterface: { IpAddress: '10.20.4.9' } }],
  ['that is leaving', 2, { ClusterAssociation: { ClusterId: 'c-1', State: 'DISASSOCIATING' } }],
  ['that they do not reach', 2, { NetworkReachability: { State: 'UNREACHABLE' } }],
])('with a first device %s, device %i speaks for the cluster', async (_, speaker, ofFirst) => {
  const candidates = numbers.map((number) => candidate(number, ofFirst));
  expect(await findSpeaker(candidates)).toBe(candidates[speaker - 1]?.link);
});

test('one silent member does not keep the others from speaking', async () => {
  const candidates = [silent(1), candidate(2), candidate(3)];
  expect(await findSpeaker(candidates)).toBe(candidates[1]?.link);
});

test('nobody speaks for a cluster of which one device answers, or no more than half', async () => {
  expect(await findSpeaker([candidate(1)])).toBeUndefined();
  expect(await findSpeaker([candidate(1), candidate(2), silent(3), silent(4)])).toBeUndefined();
});
