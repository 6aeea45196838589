/**
 * Who belongs to a cluster. Any device can call itself a member, tell the id of another, or make up a cluster around others. So whoever is named has
 * a say, and one counts as a member only if all others name it. The last word of a silent one counts too: else two that only pretend could confirm
 * each other.
 */
import type { Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import { ServiceError } from '../service-client/runtime/errors.ts';
import type { Bridge } from './contract.ts';
import type { DeviceEntry } from './device-book.ts';
import type { DeviceLink } from './device-link.ts';
import type { ListedDevice } from './devices.ts';
import type { LastAnswers, Word } from './last-answers.ts';
import { ProblemError } from './problem.ts';

/** Milliseconds in which a device has to say who belongs to its cluster. */
const patience = 15_000;
/** Milliseconds after which it is asked again, so that its last word is fresh when it goes silent. */
const wordInterval = 60_000;

type Member = NonNullable<Output<typeof model, 'DescribeCluster'>['Devices']>[number];

/** `listed`: gives all devices in the operator's list. */
export function openClusters(listed: () => readonly ListedDevice[], lastAnswers: Pick<LastAnswers, 'wordOf' | 'noteWord'>) {
  const askedAt = new Map<string, number>();

  /** Gives the members that a device tells of. Where it tells none, its last word stays: one that is leaving may know nobody any more. */
  async function ask(id: string, link: DeviceLink): Promise<readonly Member[]> {
    askedAt.set(id, Date.now());
    const answer = await link.callWhole('DescribeCluster', {}, { signal: AbortSignal.timeout(patience) }).catch(() => ({}));
    const { Devices = [] } = answer as Output<typeof model, 'DescribeCluster'>;
    if (Devices.length > 0) lastAnswers.noteWord(id, wordFrom(Devices, listed(), lastAnswers.wordOf(id)));
    return Devices;
  }

  /** One that was forgotten has none. */
  const findLink = (id: string) => listed().find((device) => device.id === id)?.link;
  const askListed = async (id: string) => {
    const link = findLink(id);
    return link ? ask(id, link) : [];
  };

  /** Not each device knows this call. */
  async function isClusterLocked(speaker: string) {
    const link = findLink(speaker);
    const signal = AbortSignal.timeout(patience);
    const answer = await link?.call('DescribeClusterBootstrap', {}, { signal }).catch(() => undefined);
    return answer?.ClusterBootstrapState === 'LOCKED';
  }

  const names = (id: string, device: ListedDevice) => lastAnswers.wordOf(id)[device.deviceId ?? ''] === proofOf(device);
  /** One that joins may know nobody but itself yet. */
  const isNew = ({ id, deviceId, link }: ListedDevice) =>
    link.status.description?.ClusterAssociation?.State === 'ASSOCIATING' &&
    Object.keys(lastAnswers.wordOf(id)).every((named) => named === deviceId);
  const doubtersOf = (device: ListedDevice, all: readonly ListedDevice[]) =>
    all.filter((other) => other !== device && !isNew(other) && !names(other.id, device));
  /** One that took the address of a silent member is named by all others, but may know none of them. */
  const knowsOneOf = (peers: readonly ListedDevice[], device: ListedDevice) =>
    peers.some((other) => other !== device && names(device.id, other));
  /** Puts those first that know one of their peers, and of these the ones that most others name. */
  const rank = (devices: readonly ListedDevice[], all: readonly ListedDevice[], peers = all) =>
    devices.toSorted(
      (one, other) =>
        Number(knowsOneOf(peers, other)) - Number(knowsOneOf(peers, one)) || doubtersOf(one, all).length - doubtersOf(other, all).length,
    );

  const hear = (devices: readonly ListedDevice[]) => {
    const awake = devices.filter(({ link }) => !link.status.problem);
    return Promise.all(awake.map(async (device) => ({ device, told: await ask(device.id, device.link) })));
  };

  return {
    /** For when the operator's list has changed: each member says soon whom it knows there, in case that it goes silent. */
    listenAgain: () => askedAt.clear(),

    /** Has a member say from time to time whom it knows. */
    async listen(id: string) {
      const link = findLink(id);
      const isDue = Date.now() - (askedAt.get(id) ?? 0) >= wordInterval;
      if (link && !link.status.problem && isAssociated(link) && isDue) await ask(id, link);
    },

    /** Gives those that call themselves members in the order in which they are believed. */
    listMembersByTrust(ids: readonly string[]): string[] {
      const members = listed().filter(({ id }) => ids.includes(id));
      return rank(members, members).map(({ id }) => id);
    },

    /** Has a member do something for its cluster, unless a colleague was quicker. */
    async call({ members, shown, speaker, address, operation, input }: Parameters<Bridge['callCluster']>[0]): Promise<object> {
      const told = speaker ?? (await this.findSpeaker(members, shown));
      if (operation === 'DisassociateDevice' && !(await this.checkRemoved(told, input.DeviceId, address))) return {};
      const link = findLink(told);
      if (!link) throw new Error(`No device has the id ${told}.`);
      const answer = await link.callWhole(operation, input).catch(async (error) => {
        if (operation === 'UnlockCluster' && error instanceof ServiceError && (await this.areOpening(told, members))) return {};
        throw error;
      });
      if (operation === 'AssociateDevice') this.noteAdded(told, input.DeviceIpAddress);
      return answer;
    },

    /**
     * Gives a member that can be told what concerns its cluster. `ids`: of those that call themselves members; `shown`: the devices' own ids of those
     * that the operator saw as members, since the page may have been told another story.
     */
    async findSpeaker(ids: readonly string[], shown: readonly string[]): Promise<string> {
      const devices = listed();
      const members = devices.filter(({ id }) => ids.includes(id));
      const answers = await hear(members);
      const told = answers.flatMap((answer) => answer.told);
      const named = new Set([...shown, ...told.flatMap(({ DeviceId }) => DeviceId || [])]);
      const others = devices.filter((device) => !members.includes(device) && named.has(idOf(device)));
      // One that has just joined may not have been asked yet.
      await hear(others);
      const all = [...members, ...others];
      // Whoever only pretends to be a member could say of all others that they are leaving.
      const confirmed = answers.filter(({ device }) => doubtersOf(device, all).length === 0).flatMap((answer) => answer.told);
      const able = answers.filter((answer) => answer.told.length > 0 && isSettled(answer.device, confirmed)).map(({ device }) => device);
      const staying = answers.map(({ device }) => device).filter((device) => isSettled(device, []));
      const peers = staying.length > 1 ? staying : all;
      const [speaker] = rank(able, all, peers);
      const doubters = speaker ? doubtersOf(speaker, all) : [];
      if (speaker && knowsOneOf(peers, speaker) && doubters.length === 0) return speaker.id;
      const peer = peers.find((other) => other !== speaker);
      // Where nobody doubts the speaker, it is the one that does not know the others.
      const [doubted, doubting] = speaker && peer && doubters.length === 0 ? [peer, [speaker]] : [speaker, doubters];
      throw new ProblemError({
        kind: 'noSpeaker',
        speaker: doubted ? labelOf(doubted) : '',
        doubters: doubting.map(labelOf).join(', '),
        count: doubting.length,
      });
    },

    /**
     * Whether all members that answer have their unlock material: they have no use for it when a colleague was quicker. `ids`: as above. The speaker
     * tells of those that are not in the list. Where all are unlocked, the cluster itself may still be locked.
     */
    async areOpening(speaker: string, ids: readonly string[]) {
      const told = await askListed(speaker);
      const isLocked = ({ UnlockStatus, NetworkReachability }: Member) =>
        UnlockStatus?.State === 'LOCKED' && NetworkReachability?.State !== 'UNREACHABLE';
      if (told.some(isLocked)) return false;
      const statuses = await Promise.all(listed().flatMap(({ id, link }) => (ids.includes(id) ? link.describe() : [])));
      const answering = statuses.filter(({ problem }) => !problem);
      const areOpening = answering.every(({ lockState = '' }) => ['UNLOCKING', 'UNLOCKED'].includes(lockState));
      if (answering.length === 0 || !areOpening) return false;
      // Some leave out how the others are.
      const areOthersUnlocked = told.every(({ UnlockStatus }) => (UnlockStatus?.State ?? 'UNLOCKED') === 'UNLOCKED');
      const areUnlocked = areOthersUnlocked && statuses.every(({ lockState, problem }) => lockState === 'UNLOCKED' && !problem);
      return !areUnlocked || !(await isClusterLocked(speaker));
    },

    /** One that was just added may restart before it says whom it knows. Until then it is taken to know those that the speaker does. */
    noteAdded(speaker: string, address: unknown) {
      const isAdded = ({ link }: ListedDevice) => addressOf(link) === address && !isAssociated(link);
      for (const { id } of listed().filter(isAdded)) lastAnswers.noteWord(id, lastAnswers.wordOf(speaker));
    },

    /**
     * Makes sure that the speaker removes the device that the operator means. `address`: where that one is, if only the cluster tells of it. Gives
     * whether it is still there: a colleague may have been quicker.
     */
    async checkRemoved(speaker: string, deviceId: unknown, address: string | undefined): Promise<boolean> {
      const devices = listed();
      const members = await askListed(speaker);
      const member = members.find(({ DeviceId }) => DeviceId && DeviceId === deviceId);
      const device = devices.find((each) => each.deviceId === deviceId);
      // One may have told its id only after it was added, and still call itself a member.
      const asked = devices.find((each) => idOf(each) === deviceId);
      if (deviceId && !member && members.length > 0 && (!asked || (await isFree(asked)))) return false;
      const isMeant = device && !address ? names(speaker, device) : member?.ActiveNetworkInterface?.IpAddress === address;
      if (!member || !isMeant) throw new ProblemError({ kind: 'notMember' });
      return true;
    },
  };
}

/** By which other devices name it. */
const idOf = ({ deviceId, link }: ListedDevice) => deviceId ?? link.status.description?.DeviceId ?? '';

const labelOf = ({ name, address }: DeviceEntry) => `${name} (${address})`;

/** What a device is known by: its certificate or, where an authority signed that, the address for which it did. */
const proofOf = ({ fingerprint, address }: DeviceEntry) => fingerprint ?? address;

/**
 * Which listed devices are named. A device may have told the id of another when it was added, but then it does not answer at the address of that one.
 * One that does not answer, or shows the same certificate, is known from before: its address may have changed.
 */
function wordFrom(told: readonly Member[], listed: readonly ListedDevice[], before: Word): Word {
  const word: Record<string, string> = {};
  for (const device of listed) {
    const { deviceId, link } = device;
    const member = told.find(({ DeviceId }) => DeviceId === deviceId);
    if (!deviceId || !member) continue;
    const known = before[deviceId];
    if (isAt(link, member)) word[deviceId] = proofOf(device);
    else if (known && (known === device.fingerprint || link.status.problem || !link.peer)) word[deviceId] = known;
  }
  return word;
}

const addressOf = ({ peer, endpoint }: DeviceLink) => peer ?? endpoint.hostname;

function isAt(link: DeviceLink, { ActiveNetworkInterface, PhysicalNetworkInterfaces = [] }: Member) {
  const { problem } = link.status;
  const isOther = problem && problem.kind !== 'silent';
  return !isOther && [ActiveNetworkInterface, ...PhysicalNetworkInterfaces].some((port) => port?.IpAddress === addressOf(link));
}

const isAssociated = ({ status: { description } }: DeviceLink) =>
  (description?.ClusterAssociation?.State ?? 'NOT_ASSOCIATED') !== 'NOT_ASSOCIATED';

/** Whether a device says now that it belongs to no cluster. */
async function isFree({ link }: ListedDevice) {
  const { problem } = await link.describe();
  return !problem && !isAssociated(link);
}

/** Who comes or goes just now, or is not reached by the others, may not pass on what it is told. */
function isSettled({ deviceId, link }: ListedDevice, told: readonly Member[]) {
  const views: Partial<Member>[] = [link.status.description ?? {}, ...told.filter(({ DeviceId }) => DeviceId === deviceId)];
  return views.every(
    ({ ClusterAssociation, NetworkReachability }) =>
      (ClusterAssociation?.State ?? 'ASSOCIATED') === 'ASSOCIATED' && NetworkReachability?.State !== 'UNREACHABLE',
  );
}
