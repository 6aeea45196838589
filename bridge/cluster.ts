/** Through whom a cluster is told secrets. Any device can call itself a member, so it takes the others to confirm it. */
import { lookup } from 'node:dns/promises';
import type { Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import type { DeviceEntry } from './device-book.ts';
import type { DeviceLink } from './device-link.ts';

/** Milliseconds in which a device has to say who belongs to its cluster. */
const patience = 15_000;

interface Candidate extends Pick<DeviceEntry, 'deviceId'> {
  readonly link: DeviceLink;
}

/** Gives a device that all others name as a member, by its id and its address. Nobody is confirmed while only one answers. */
export async function findSpeaker(candidates: readonly Candidate[]): Promise<DeviceLink | undefined> {
  const awake = candidates.filter(({ link: { status } }) => !status.problem && isMember(status.description ?? {}));
  const asked = awake.map(async ({ deviceId, link }) => {
    const [addresses, members] = await Promise.all([addressesOf(link), membersBy(link)]);
    const isNamedBy = (member: Member) => deviceId !== undefined && member.DeviceId === deviceId && isAt(member, addresses);
    return members && { link, members, isNamedBy };
  });
  const answers = (await Promise.all(asked)).filter((answer) => answer !== undefined);
  if (answers.length < 2) return undefined;
  return answers.find((one) => answers.every((other) => other === one || other.members.some(one.isNamedBy)))?.link;
}

type Member = NonNullable<Output<typeof model, 'DescribeCluster'>['Devices']>[number];

/** Who comes or goes just now may not know the others. */
const isMember = ({ ClusterAssociation }: Pick<Member, 'ClusterAssociation'>) => ClusterAssociation?.State === 'ASSOCIATED';

async function membersBy(link: DeviceLink): Promise<readonly Member[] | undefined> {
  try {
    const answer = await link.callWhole('DescribeCluster', {}, { signal: AbortSignal.timeout(patience) });
    return (answer as Output<typeof model, 'DescribeCluster'>).Devices ?? [];
  } catch {
    // It counts as silent.
    return undefined;
  }
}

/** A device may have told the id of another when it was added, but it does not answer at the address of that one. */
const isAt = ({ ActiveNetworkInterface, PhysicalNetworkInterfaces = [] }: Member, addresses: readonly string[]) =>
  [ActiveNetworkInterface, ...PhysicalNetworkInterfaces].some((port) => addresses.includes(port?.IpAddress ?? ''));

async function addressesOf({ endpoint }: DeviceLink): Promise<readonly string[]> {
  const host = endpoint.hostname.replace(/^\[(.*)\]$/, '$1');
  const found = await lookup(host, { all: true }).catch(() => []);
  return found.map(({ address }) => address);
}
