import { type QueryClient, QueryObserver } from '@tanstack/react-query';
import { problemOf } from '../../parts/problem.tsx';
import { isLocked, lockStateOf, reachable } from './lock-state.ts';
import { clusterQuery, type ListedCluster } from './use-cluster.ts';

/** Right after they have accepted, devices may still call themselves locked. In milliseconds. */
const firstMoments = 10_000;

/** Waits until no member of a cluster that has taken its unlock material is on its way any more. It goes on when the page is left. */
export const endOfUnlocking = (queries: QueryClient, cluster: ListedCluster) =>
  new Promise<'unlocked' | 'lockedAgain' | 'partlyLocked'>((resolve) => {
    const begin = Date.now();
    const observer = new QueryObserver(queries, clusterQuery(cluster));
    const begun = new Set(reachable(observer.getCurrentResult().data?.members ?? []).map(({ DeviceId }) => DeviceId));
    observer.subscribe(({ data, error }) => {
      // The device that it is asked through was forgotten meanwhile.
      if (error && problemOf(error).kind === 'unexpected') return observer.destroy();
      const state = data && lockStateOf(data);
      if (!data || state === 'UNLOCKING' || Date.now() < begin + firstMoments) return;
      observer.destroy();
      const hasFallenBack = reachable(data.members).some((member) => isLocked(member) && begun.has(member.DeviceId));
      // Else one that was switched on later than the others is still locked.
      resolve(state === 'UNLOCKED' ? 'unlocked' : hasFallenBack ? 'lockedAgain' : 'partlyLocked');
    });
  });
