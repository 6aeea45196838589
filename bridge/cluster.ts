/** Through whom a cluster is told secrets. Any device can call itself a member, so it takes the others to confirm it. */
import type { Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import type { DeviceEntry } from './device-book.ts';
import type { DeviceLink } from './device-link.ts';

/** Milliseconds in which a device has to say who belongs to its cluster. */
const patience = 15_000;

interface Candidate extends Pick<DeviceEntry, 'deviceId'> {
  readonly link: DeviceLink;
}

/** Gives a device that all others that answer confirm as a member. */
export async function findSpeaker(candidates: readonly Candidate[]): Promise<DeviceLink | undefined> {
  const awake = candidates.filter(({ link: { status } }) => !status.problem && belongs(status.description ?? {}));
  const asked = awake.map(async (candidate) => ({ candidate, members: await membersBy(candidate.link) }));
  const answers = (await Promise.all(asked)).filter(({ members }) => members !== undefined);
  // Where most are silent, a few that pretend could confirm each other.
  if (answers.length < 2 || answers.length <= candidates.length / 2) return undefined;
  const isConfirmed = ({ candidate }: (typeof answers)[number]) =>
    answers.every((other) => other.candidate === candidate || other.members?.some((member) => isMeant(candidate, member)));
  return answers.find(isConfirmed)?.candidate.link;
}

type Member = NonNullable<Output<typeof model, 'DescribeCluster'>['Devices']>[number];

async function membersBy(link: DeviceLink): Promise<readonly Member[] | undefined> {
  try {
    const answer = await link.callWhole('DescribeCluster', {}, { signal: AbortSignal.timeout(patience) });
    return (answer as Output<typeof model, 'DescribeCluster'>).Devices ?? [];
  } catch {
    // It counts as silent.
    return undefined;
  }
}

/** Who comes or goes just now may not know the others, and is not known to be trusted. */
const belongs = ({ ClusterAssociation }: Pick<Member, 'ClusterAssociation'>) =>
  ClusterAssociation === undefined || ClusterAssociation.State === 'ASSOCIATED';

/** A device may have told the id of another when it was added, but then it does not answer at the address of that one. */
function isMeant({ deviceId, link }: Candidate, member: Member): boolean {
  const { DeviceId, ActiveNetworkInterface, PhysicalNetworkInterfaces = [], NetworkReachability } = member;
  const isThere = [ActiveNetworkInterface, ...PhysicalNetworkInterfaces].some((port) => port?.IpAddress && port.IpAddress === link.peer);
  return deviceId !== undefined && DeviceId === deviceId && isThere && belongs(member) && NetworkReachability?.State !== 'UNREACHABLE';
}
