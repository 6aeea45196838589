import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { isLocked, isSilent, isUnlocked } from '../../device/condition.ts';
import { devicesQuery, isForgotten } from '../../device/data.ts';
import { follow } from '../../device/follow.ts';
import { statusQuery } from '../../device/status.ts';
import { lockStateOf } from './lock-state.ts';
import { type ListedCluster, type Member, membersOf } from './members.ts';
import { clusterQuery } from './use-cluster.ts';

/** Right after they have accepted, devices may still call themselves locked. In milliseconds. */
const firstMoments = 10_000;
/** One that was silent for no longer may yet go on. */
const shortSilence = 30_000;

interface Look {
  readonly members: readonly Member[];
  readonly bootstrap: string | undefined;
}

/** Asks the cluster and its members how they are, also when no page shows them. */
const lookAt = (cluster: ListedCluster) =>
  queryOptions<Look>({
    queryKey: [...clusterQuery(cluster).queryKey, 'look'],
    queryFn: async ({ client }) => {
      // Where nobody tells who else belongs to it, those in the operator's list count.
      const answer = await client.fetchQuery({ ...clusterQuery(cluster), staleTime: 0 }).catch(() => undefined);
      const members = () => membersOf(cluster, listedDevices(client), answer?.members);
      const listed = members().filter(({ isListed }) => isListed);
      await Promise.all(listed.map(({ id }) => client.fetchQuery({ ...statusQuery(id), staleTime: 0 })));
      return { members: members(), bootstrap: answer?.bootstrap };
    },
  });

const listedDevices = (queries: QueryClient) =>
  (queries.getQueryData(devicesQuery.queryKey)?.devices ?? []).map((device) => ({
    ...device,
    status: queries.getQueryData(statusQuery(device.id).queryKey) ?? {},
  }));

const isJustSilent = ({ condition: { silentSince } }: Member) => silentSince !== undefined && silentSince > Date.now() - shortSilence;

/**
 * Waits until no member of a cluster that has taken its unlock material is on its way any more. `devices`: what those are called that are not
 * unlocked; `ids`: those of them that are in the operator's list.
 */
export async function endOfUnlocking(queries: QueryClient, cluster: ListedCluster) {
  const begin = Date.now();
  const told = queries.getQueryData(clusterQuery(cluster).queryKey)?.members;
  const late = new Set(
    membersOf(cluster, listedDevices(queries), told)
      .filter(isSilent)
      .map(({ id }) => id),
  );
  const isOver = ({ members, bootstrap }: Look) =>
    Date.now() >= begin + firstMoments &&
    lockStateOf(members, bootstrap) !== 'UNLOCKING' &&
    !members.some(isJustSilent) &&
    // Else it may be this computer that is cut off.
    !members.every(isSilent);
  const isGone = () => cluster.members.every(({ id }) => isForgotten(queries, id));
  // Without a timeout there always is an end.
  const { members, bootstrap } = (await follow(queries, lookAt(cluster), isOver, { isGone })) as Look;
  const end = <Kind extends string>(kind: Kind, those: readonly Member[]) => {
    const isAll = those.length === 0 || those.length === members.length;
    const ids = those.filter(({ isListed }) => isListed).map(({ id }) => id);
    return { kind, devices: isAll ? [cluster.name] : those.map(({ name }) => name), ids };
  };
  const locked = members.filter(isLocked);
  const fallenBack = locked.filter(({ id }) => !late.has(id));
  if (fallenBack.length > 0) return end('lockedAgain', fallenBack);
  // They were switched on later than the others.
  if (locked.length > 0 || bootstrap === 'LOCKED') return end('partlyLocked', locked);
  // Of some it is not told how they are. A cluster that is ready has unlocked them.
  const unclear = members.filter((member) => isSilent(member) || (bootstrap !== 'BOOTSTRAPPED' && !isUnlocked(member)));
  const isInTrouble = unclear.some(({ condition }) => condition.problem?.kind !== 'silent');
  return end(unclear.length === 0 ? 'unlocked' : isInTrouble ? 'inTrouble' : 'noAnswer', unclear);
}
