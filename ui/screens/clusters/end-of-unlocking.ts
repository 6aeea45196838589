import type { QueryClient } from '@tanstack/react-query';
import { isForgotten } from '../../device/data.ts';
import { follow } from '../../device/follow.ts';
import { isLocked, lockStateOf, reachable } from './lock-state.ts';
import { type ClusterAnswer, clusterQuery, type ListedCluster } from './use-cluster.ts';

/** Right after they have accepted, devices may still call themselves locked. In milliseconds. */
const firstMoments = 10_000;

/** Waits until no member of a cluster that has taken its unlock material is on its way any more. */
export async function endOfUnlocking(queries: QueryClient, cluster: ListedCluster) {
  const begin = Date.now();
  const query = clusterQuery(cluster);
  const begun = new Set(reachable(queries.getQueryData(query.queryKey)?.members ?? []).map(({ DeviceId }) => DeviceId));
  const isOver = (answer: ClusterAnswer) => lockStateOf(answer) !== 'UNLOCKING' && Date.now() >= begin + firstMoments;
  const isGone = () => cluster.members.every(({ id }) => isForgotten(queries, id));
  // Without a timeout there always is an end.
  const end = (await follow(queries, query, isOver, { isGone })) as ClusterAnswer;
  if (lockStateOf(end) === 'UNLOCKED') return 'unlocked';
  const hasFallenBack = reachable(end.members).some((member) => isLocked(member) && begun.has(member.DeviceId));
  // Else one that was switched on later than the others is still locked.
  return hasFallenBack ? 'lockedAgain' : 'partlyLocked';
}
