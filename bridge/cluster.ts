/**
 * Who belongs to a cluster. Any device can call itself a member or tell the id of another, so it counts as one only if all others name it. The last
 * word of a silent one counts too: else two that only pretend could confirm each other.
 */
import type { Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import type { DeviceEntry } from './device-book.ts';
import type { DeviceLink } from './device-link.ts';
import type { LastAnswers, Word } from './last-answers.ts';
import { ProblemError } from './problem.ts';

/** Milliseconds in which a device has to say who belongs to its cluster. */
const patience = 15_000;
/** Milliseconds after which it is asked again, so that its last word is fresh when it goes silent. */
const wordInterval = 60_000;

export interface ListedDevice extends DeviceEntry {
  readonly link: DeviceLink;
}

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

  const names = (id: string, device: ListedDevice) => lastAnswers.wordOf(id)[device.deviceId ?? ''] === proofOf(device);

  return {
    /** Has a member say from time to time whom it knows. */
    async listen(id: string, link: DeviceLink) {
      const { problem, description } = link.status;
      const { State = 'NOT_ASSOCIATED' } = description?.ClusterAssociation ?? {};
      const isDue = Date.now() - (askedAt.get(id) ?? 0) >= wordInterval;
      if (!problem && State !== 'NOT_ASSOCIATED' && isDue) await ask(id, link);
    },

    /** Gives a member that can be told what concerns its cluster. `ids`: of those that call themselves members. */
    async findSpeaker(ids: readonly string[]): Promise<string | undefined> {
      // One of which nothing is known may be a member as well.
      const members = listed().filter(({ id, link }) => ids.includes(id) || !link.status.description);
      const awake = members.filter(({ link }) => !link.status.problem);
      const answers = await Promise.all(awake.map(async (device) => ({ device, told: await ask(device.id, device.link) })));
      const told = answers.flatMap((answer) => answer.told);
      const isMember = (device: ListedDevice) => {
        const others = members.filter((other) => other !== device);
        return others.length > 0 && others.every(({ id }) => names(id, device));
      };
      return answers.find((answer) => answer.told.length > 0 && isMember(answer.device) && isSettled(answer.device, told))?.device.id;
    },

    /** Makes sure that the speaker removes the device that the operator means. `address`: where that one is, if only the cluster tells of it. */
    async checkRemoved(speaker: string, deviceId: unknown, address: string | undefined) {
      const devices = listed();
      const told = await Promise.all(devices.filter(({ id }) => id === speaker).map(({ id, link }) => ask(id, link)));
      const member = told.flat().find(({ DeviceId }) => DeviceId && DeviceId === deviceId);
      const device = devices.find((each) => each.deviceId === deviceId);
      const isMeant = device && !address ? names(speaker, device) : member?.ActiveNetworkInterface?.IpAddress === address;
      if (!member || !isMeant) throw new ProblemError({ kind: 'notMember' });
    },
  };
}

/** What a device is known by: its certificate or, where an authority signed that, the address for which it did. */
const proofOf = ({ fingerprint, address }: DeviceEntry) => fingerprint ?? address;

/**
 * Which listed devices are named. A device may have told the id of another when it was added, but then it does not answer at the address of that one.
 * One that does not answer is known from before: its address may have changed.
 */
function wordFrom(told: readonly Member[], listed: readonly ListedDevice[], before: Word): Word {
  const word: Record<string, string> = {};
  for (const device of listed) {
    const { deviceId, link } = device;
    const member = told.find(({ DeviceId }) => DeviceId === deviceId);
    if (!deviceId || !member) continue;
    const known = before[deviceId];
    if (isAt(link, member)) word[deviceId] = proofOf(device);
    else if (known && (link.status.problem || !link.peer)) word[deviceId] = known;
  }
  return word;
}

function isAt({ status: { problem }, peer, endpoint }: DeviceLink, { ActiveNetworkInterface, PhysicalNetworkInterfaces = [] }: Member) {
  const isOther = problem && problem.kind !== 'silent';
  const address = peer ?? endpoint.hostname;
  return !isOther && [ActiveNetworkInterface, ...PhysicalNetworkInterfaces].some((port) => port?.IpAddress === address);
}

/** Who comes or goes just now, or is not reached by the others, may not pass on what it is told. */
function isSettled({ deviceId, link }: ListedDevice, told: readonly Member[]) {
  const views: Partial<Member>[] = [link.status.description ?? {}, ...told.filter(({ DeviceId }) => DeviceId === deviceId)];
  return views.every(
    ({ ClusterAssociation, NetworkReachability }) =>
      (ClusterAssociation?.State ?? 'ASSOCIATED') === 'ASSOCIATED' && NetworkReachability?.State !== 'UNREACHABLE',
  );
}
