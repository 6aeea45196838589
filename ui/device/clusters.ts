import type { DeviceStatus } from '../../bridge/contract.ts';
import { asShown, distinctNames } from '../parts/names.ts';

/** A cluster with those of its members that are in the operator's list. */
export interface Cluster<Member> {
  readonly id: string;
  readonly name: string;
  readonly members: readonly Member[];
}

/** The cluster that a device belongs to. */
export function clusterIdOf({ description }: DeviceStatus) {
  const { ClusterId = '', State } = description?.ClusterAssociation ?? {};
  const id = asShown(ClusterId);
  return State && State !== 'NOT_ASSOCIATED' && !/^(none)?$/i.test(id) ? id : undefined;
}

/** Finds the clusters among devices. `idOf` gives that of a device. */
export function clustersOf<Member extends { readonly name: string }>(
  devices: readonly Member[],
  idOf: (device: Member) => string | undefined,
): Cluster<Member>[] {
  const ids = new Set(devices.map(idOf).filter((id) => id !== undefined));
  const clusters = [...ids].map((id) => {
    const members = devices.filter((device) => idOf(device) === id);
    return { id, name: commonName(members.map(({ name }) => name)) ?? id, members };
  });
  const nameOf = distinctNames(clusters, (cluster) => cluster);
  return clusters.map((cluster) => ({ ...cluster, name: nameOf(cluster) }));
}

/** The words with which most names begin: "Archive" for "Archive A", "Archive B" and "Quarry north". */
function commonName(names: readonly string[]) {
  const beginnings = new Set(names.flatMap(beginningsOf));
  const counted = [...beginnings].map((words) => ({ words, count: names.filter((name) => beginningsOf(name).includes(words)).length }));
  const [first] = counted.sort((one, other) => other.count - one.count || other.words.length - one.words.length);
  return first && first.count > names.length / 2 ? first.words : undefined;
}

/** "Pier9-B" begins with "Pier", "Pier9" and "Pier9-B". */
const beginningsOf = (name: string) =>
  [...name.matchAll(/[\p{L}\p{M}]+|\p{N}+/gu)].map(({ 0: word, index }) => name.slice(0, index + word.length));
