import type { DeviceStatus } from '../../bridge/contract.ts';

/** A cluster with those of its members that are in the operator's list. */
export interface Cluster<Member> {
  readonly id: string;
  readonly name: string;
  readonly members: readonly Member[];
}

/** The cluster that a device belongs to. */
export function clusterIdOf({ description }: DeviceStatus) {
  const { ClusterId, State } = description?.ClusterAssociation ?? {};
  return State && State !== 'NOT_ASSOCIATED' ? ClusterId : undefined;
}

/** Finds the clusters among devices. `idOf` gives that of a device. */
export function clustersOf<Member extends { readonly name: string }>(
  devices: readonly Member[],
  idOf: (device: Member) => string | undefined,
): Cluster<Member>[] {
  const ids = new Set(devices.map(idOf).filter((id) => id !== undefined));
  return [...ids].map((id) => {
    const members = devices.filter((device) => idOf(device) === id);
    return { id, name: commonName(members.map(({ name }) => name)) || id, members };
  });
}

/** The words with which all names begin: "Archive" for "Archive A" and "Archive B". */
export function commonName([first = '', ...others]: readonly string[]) {
  const words = wordsOf(first);
  const end = words.findIndex((word, index) => others.some((other) => wordsOf(other)[index] !== word));
  const common = end < 0 ? words : words.slice(0, end);
  return common.join('').replace(/[^\p{L}\p{M}\p{N}]+$/u, '');
}

/** "Pier9-B" has the parts "Pier", "9", "-" and "B". */
const wordsOf = (name: string) => name.match(/[\p{L}\p{M}]+|\p{N}+|[^\p{L}\p{M}\p{N}]+/gu) ?? [];
