import { expect, test } from 'vitest';
import { type ListedDevice, openClusters } from './cluster.ts';
import type { DeviceLink } from './device-link.ts';
import type { Word } from './last-answers.ts';

const numbers = [1, 2, 3, 4];

/** A device that names all others. `ofFirst`: what it says of the first one. */
function device(number: number, ofFirst?: object): ListedDevice {
  const Devices = numbers.map((each) => ({
    DeviceId: `d-${each}`,
    ActiveNetworkInterface: { IpAddress: `10.20.4.${each}` },
    ...(each === 1 && ofFirst),
  }));
  const endpoint = new URL(`https://10.20.4.${number}`);
  const status = { description: { ClusterAssociation: { ClusterId: 'c-1', State: 'ASSOCIATED' } } };
  const link = { status, endpoint, callWhole: async () => ({ Devices }) } as unknown as DeviceLink;
  return { id: `${number}`, name: '', address: endpoint.host, deviceId: `d-${number}`, fingerprint: `certificate-${number}`, link };
}
const silent = (number: number): ListedDevice => {
  const { link, ...entry } = device(number);
  return { ...entry, link: { ...link, status: { problem: { kind: 'silent' } } } };
};

/** `words`: what is kept of the devices, by their numbers. */
function open(listed: readonly ListedDevice[], words: { [id: string]: Word } = {}) {
  const kept = new Map(Object.entries(words));
  return openClusters(() => listed, { wordOf: (id) => kept.get(id) ?? {}, noteWord: (id, word) => kept.set(id, word) });
}
const findSpeaker = (listed: readonly ListedDevice[], words?: { [id: string]: Word }) =>
  open(listed, words).findSpeaker(listed.map(({ id }) => id));

test.each<[string, string, object]>([
  ['that the others confirm', '1', {}],
  ['that has another id for them', '2', { DeviceId: 'd-9' }],
  ['that answers at another address than its namesake', '2', { ActiveNetworkInterface: { IpAddress: '10.20.4.9' } }],
  ['that is leaving', '2', { ClusterAssociation: { ClusterId: 'c-1', State: 'DISASSOCIATING' } }],
  ['that they do not reach', '2', { NetworkReachability: { State: 'UNREACHABLE' } }],
])('with a first device %s, device %s speaks for the cluster', async (_, speaker, ofFirst) => {
  expect(await findSpeaker(numbers.map((number) => device(number, ofFirst)))).toBe(speaker);
});

test.each<[string, Word | undefined, string | undefined]>([
  ['one that it named speaks', { 'd-3': 'certificate-3' }, '3'],
  ['none speaks that it did not name, though they confirm each other', { 'd-4': 'certificate-4' }, undefined],
  ['none speaks that has the id of one that it named', { 'd-2': 'certificate-8', 'd-3': 'certificate-9' }, undefined],
  ['none speaks if it never named any', undefined, undefined],
])('beside a silent member, %s', async (_, word = {}, speaker) => {
  expect(await findSpeaker([silent(1), device(2), device(3)], { 1: word })).toBe(speaker);
});

test('nobody speaks for a cluster of which one device is known', async () => {
  expect(await findSpeaker([device(1)])).toBeUndefined();
});

test.each<[string, readonly ListedDevice[], string | undefined, boolean]>([
  ['that is silent', [silent(3)], undefined, true],
  ['that only has the id of a member', [{ ...device(9), deviceId: 'd-3' }], undefined, false],
  ['that tells of another cluster, and that the operator was shown where it is', [{ ...device(9), deviceId: 'd-3' }], '10.20.4.3', true],
  ['that is not in the list', [], '10.20.4.3', true],
  ['that is not in the list, and not where the operator was told', [], '10.20.4.9', false],
])('of a device %s, the cluster is asked whether it is the one to remove', async (_, listed, address, isMember) => {
  const checking = open([device(1), ...listed]).checkRemoved('1', 'd-3', address);
  await (isMember ? checking : expect(checking).rejects.toMatchObject({ problem: { kind: 'notMember' } }));
});
