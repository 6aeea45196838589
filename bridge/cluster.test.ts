import { expect, test } from 'vitest';
import { openClusters } from './cluster.ts';
import type { DeviceStatus } from './contract.ts';
import type { DeviceLink } from './device-link.ts';
import type { ListedDevice } from './devices.ts';
import type { Word } from './last-answers.ts';

const numbers = [1, 2, 3, 4];

/** A device that names all others, or those with the numbers `named`. `ofFirst`: what it says of the first one. */
function device(number: number, ofFirst?: object, named: readonly number[] = numbers): ListedDevice {
  // The same list answers whatever operation is asked. By default it names 1 to 4 even where fewer
  // are listed, so several cases below also contain a d-4 that is not in the list.
  const Devices = named.map((each) => ({
    DeviceId: `d-${each}`,
    ActiveNetworkInterface: { IpAddress: `10.20.4.${each}` },
    ...(each === 1 && ofFirst),
  }));
  const endpoint = new URL(`https://10.20.4.${number}`);
  const status = { description: { ClusterAssociation: { ClusterId: 'c-1', State: 'ASSOCIATED' } } };
  const link = { status, endpoint, callWhole: async () => ({ Devices }) } as unknown as DeviceLink;
  return {
    id: `${number}`,
    name: `${number}`,
    address: endpoint.host,
    deviceId: `d-${number}`,
    fingerprint: `certificate-${number}`,
    link,
  };
}
/**
 * Copies the entry and replaces the status alone. A device made silent this way would still answer
 * `callWhole`, so its silence shows in nothing but the status.
 */
const withStatus = ({ link, ...entry }: ListedDevice, status: DeviceStatus): ListedDevice => ({ ...entry, link: { ...link, status } });
const silent = (number: number) => withStatus(device(number), { problem: { kind: 'silent' } });

/** `words`: what is kept of the devices, by their numbers. */
function open(listed: readonly ListedDevice[], words: { [id: string]: Word } = {}) {
  // Number keys like 1 in the cases become strings here, as the ids are. `noteWord` writes to the
  // same map, so what one call notes is there for the next call on the same object.
  const kept = new Map(Object.entries(words));
  return openClusters(() => listed, { wordOf: (id) => kept.get(id) ?? {}, noteWord: (id, word) => kept.set(id, word) });
}
/** Gives the speaker, else those that do not confirm one. */
const findSpeaker = (
  listed: readonly ListedDevice[],
  words?: { [id: string]: Word },
  members = listed.map(({ id }) => id),
  shown: string[] = [],
) =>
  open(listed, words)
    .findSpeaker(members, shown)
    .catch(({ problem }) => problem.doubters);

// All four devices, the first included, say `ofFirst` of device 1. With nothing odd in it device 1
// speaks; each of the flaws passes the part on to device 2, the next in the list.
test.each<[string, string, object]>([
  ['that the others confirm', '1', {}],
  ['that has another id for them', '2', { DeviceId: 'd-9' }],
  ['that answers at another address than its namesake', '2', { ActiveNetworkInterface: { IpAddress: '10.20.4.9' } }],
  ['that is leaving', '2', { ClusterAssociation: { ClusterId: 'c-1', State: 'DISASSOCIATING' } }],
  ['that they do not reach', '2', { NetworkReachability: { State: 'UNREACHABLE' } }],
])('with a first device %s, device %s speaks for the cluster', async (_, speaker, ofFirst) => {
  expect(await findSpeaker(numbers.map((number) => device(number, ofFirst)))).toBe(speaker);
});

// In the first row device 2 comes earlier in the list, yet 3 speaks, because the kept word of the
// silent one holds certificate-3 for d-3. In the others no listed device matches that word by both
// id and fingerprint: d-4 is not listed, and certificate-8 is not that of device 2.
test.each<[string, Word, string]>([
  ['one that it named speaks', { 'd-3': 'certificate-3' }, '3'],
  ['none speaks that it did not name, though they confirm each other', { 'd-4': 'certificate-4' }, '1 (10.20.4.1)'],
  ['none speaks that has the id of one that it named', { 'd-2': 'certificate-8', 'd-3': 'certificate-9' }, '1 (10.20.4.1)'],
  ['none speaks if it never named any', {}, '1 (10.20.4.1)'],
])('beside a silent member, %s', async (_, word, speaker) => {
  expect(await findSpeaker([silent(1), device(2), device(3)], { 1: word })).toBe(speaker);
});

// Devices 8 and 9 name each other, which is not enough: 1 answers without naming them, and 2 is
// silent with no word kept. Device 3 is not among the doubters, since neither the pair nor `shown`
// mentions it.
test.each<[string, readonly number[], string[]]>([
  ['name', [1, 2, 8, 9], []],
  ['have named to the page alone', [8, 9], ['d-1', 'd-2']],
])('two that make up a cluster are told nothing if those do not confirm them that they %s', async (_, named, shown) => {
  const listed = [device(8, {}, named), device(9, {}, named), device(1), silent(2), device(3)];
  expect(await findSpeaker(listed, {}, ['8', '9'], shown)).toBe('1 (10.20.4.1), 2 (10.20.4.2)');
});

// The first row leaves 3 out of the members although 1 and 2 name it. The second has it among
// them, but it names itself alone and is still associating.
test.each<[string, ListedDevice, string[]]>([
  ['does not call itself one yet', device(3), ['1', '2']],
  [
    'does not know the others yet',
    withStatus(device(3, {}, [3]), { description: { ClusterAssociation: { State: 'ASSOCIATING' } } }),
    ['1', '2', '3'],
  ],
])('the others go on while a new member %s', async (_, joining, members) => {
  expect(await findSpeaker([device(1), device(2), joining], {}, members)).toBe('1');
});

test('one that restarts while it is added confirms the members through which it was, and no others', async () => {
  // Both clusters name d-3, and its last known state is that it belongs to none. It therefore
  // blocks both until `noteAdded` ties its address to member 1, which frees the cluster of 1 and 2
  // but not that of 8 and 9.
  const added = withStatus(device(3), { problem: { kind: 'silent' }, description: { ClusterAssociation: { State: 'NOT_ASSOCIATED' } } });
  const clusters = open([device(1), device(2), added, device(8, {}, [3, 8, 9]), device(9, {}, [3, 8, 9])]);
  const [members, others] = [clusters.findSpeaker(['1', '2'], []), clusters.findSpeaker(['8', '9'], [])];
  await expect(members).rejects.toMatchObject({ problem: { doubters: '3 (10.20.4.3)' } });
  await expect(others).rejects.toMatchObject({ problem: { doubters: '3 (10.20.4.3)' } });
  clusters.noteAdded('1', '10.20.4.3');
  expect(await clusters.findSpeaker(['1', '2'], [])).toBe('1');
  await expect(clusters.findSpeaker(['8', '9'], [])).rejects.toMatchObject({ problem: { doubters: '3 (10.20.4.3)' } });
});

// Devices 1 and 2 do not name d-9, so its claim about device 1 carries no weight.
test('one that only pretends to be a member cannot say of another that it is leaving', async () => {
  const leaving = { ClusterAssociation: { ClusterId: 'c-1', State: 'DISASSOCIATING' } };
  expect(await findSpeaker([device(1), device(2), device(9, leaving)])).toBe('1');
});

test('members that tell the old addresses of each other go on confirming each other by their certificates', async () => {
  // The links now lead to 10.20.5.x while the devices still tell 10.20.4.x of each other, so
  // addresses no longer match and the kept fingerprints have to decide.
  const moved = [device(1), device(2)].map(({ link, ...entry }) => ({ ...entry, link: { ...link, peer: `10.20.5.${entry.id}` } }));
  expect(await findSpeaker(moved, { 1: { 'd-2': 'certificate-2' }, 2: { 'd-1': 'certificate-1' } })).toBe('1');
  // Device 2 remembers certificate-9 for d-1, but device 1 has certificate-1, so 2 becomes the
  // doubter.
  expect(await findSpeaker(moved, { 1: { 'd-2': 'certificate-2' }, 2: { 'd-1': 'certificate-9' } })).toBe('2 (10.20.4.2)');
});

test.each<[string, ListedDevice, number[]]>([
  ['nobody but itself', device(1), [4]],
  ['only a silent one beside itself', silent(1), [1, 4]],
])('one that all others name does not speak for them if it names %s', async (_, first, named) => {
  // Devices 1, 2 and 3 have d-4 in their answers or kept words, but 4 names none of the others
  // that answer. It is reported as the doubter, and nobody else speaks either.
  const words = { 1: { 'd-2': 'certificate-2', 'd-3': 'certificate-3', 'd-4': 'certificate-4' } };
  expect(await findSpeaker([first, device(2), device(3), device(4, {}, named)], words)).toBe('4 (10.20.4.4)');
});

// Device 2 confirms the speaker through its kept word, and 3 is not needed because it is
// disassociating.
test('the last member that answers speaks though it no longer names one that is leaving', async () => {
  const leaving = withStatus(device(3), { description: { ClusterAssociation: { State: 'DISASSOCIATING' } } });
  expect(await findSpeaker([device(1, {}, [1, 2]), silent(2), leaving], { 2: { 'd-1': 'certificate-1' } })).toBe('1');
});

// The silent device has a word for d-1, but device 1 does not name d-2, so the missing
// confirmation is that of 1.
test('the only one that answers is told as the one that does not confirm a silent device', async () => {
  expect(await findSpeaker([device(1, {}, [1]), silent(2)], { 2: { 'd-1': 'certificate-1' } })).toBe('1 (10.20.4.1)');
});

test('the member that most others name is asked first about its cluster', () => {
  // Going by these words, d-1 is named twice, d-2 once and d-9 not at all, which gives the order
  // 1, 2, 9. The result comes back without a promise, so no answer of a device can play a part in
  // it.
  const words = { 1: { 'd-2': 'certificate-2' }, 2: { 'd-1': 'certificate-1' }, 9: { 'd-1': 'certificate-1' } };
  expect(open([device(9), device(1), device(2)], words).listMembersByTrust(['9', '1', '2'])).toEqual(['1', '2', '9']);
  // All name the first one, but it names none of them.
  const namesNobody = { 1: { 'd-2': 'certificate-2', 'd-9': 'certificate-9' }, 2: { 'd-1': 'certificate-1', 'd-9': 'certificate-9' } };
  // Device 9 is named twice here and the others once, yet it comes last: being named does not help
  // one that has no word for the others.
  expect(open([device(9), device(1), device(2)], namesNobody).listMembersByTrust(['9', '1', '2'])).toEqual(['1', '2', '9']);
});

test('nobody speaks for a cluster of which one device is known', async () => {
  expect(await findSpeaker([device(1)])).toBe('');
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

test('a device that nobody names, and that still calls itself a member, does not count as removed', async () => {
  const status: DeviceStatus = { description: { DeviceId: 'd-7', ClusterAssociation: { ClusterId: 'c-1', State: 'ASSOCIATED' } } };
  const { link, ...entry } = device(7);
  // The list has no id for this device, so d-7 is found in its description alone. `describe`
  // repeats the associated state, so asking it again gives no sign that it has left.
  const pretending = { ...entry, deviceId: undefined, link: { ...link, status, describe: async () => status } };
  await expect(open([device(1), pretending]).checkRemoved('1', 'd-7', undefined)).rejects.toMatchObject({ problem: { kind: 'notMember' } });
});
