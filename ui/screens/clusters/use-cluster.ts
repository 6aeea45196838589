import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import { isForgotten } from '../../device/data.ts';
import { devicePolling, statusQuery } from '../../device/status.ts';
import { PageProblem } from '../../parts/problem.tsx';
import type { ListedCluster, ToldMember } from './members.ts';

interface ClusterAnswer {
  readonly members: readonly ToldMember[];
  /** How far it is on its way from locked to ready. */
  readonly bootstrap?: string | undefined;
}

/** Those that the operator has not forgotten meanwhile. */
export const listedMembers = (cluster: ListedCluster, queries: QueryClient) =>
  cluster.members.filter(({ id }) => !isForgotten(queries, id));

/**
 * Asks devices that call themselves members, one after the other until one does not fail; first the one that most others name. Whoever is silent or
 * leaves just now is left out. They are told no secret.
 */
async function askMembers<Answer>(cluster: ListedCluster, queries: QueryClient, ask: (id: string) => Promise<Answer>): Promise<Answer> {
  const speaks = (id: string) => {
    const { problem, description } = queries.getQueryData(statusQuery(id).queryKey) ?? {};
    return !problem && description?.ClusterAssociation?.State !== 'DISASSOCIATING';
  };
  let failure: unknown = new PageProblem({ kind: 'silent' });
  const members = await bridge.listMembersByTrust({ members: listedMembers(cluster, queries).map(({ id }) => id) });
  for (const id of members.filter(speaks)) {
    try {
      return await ask(id);
    } catch (error) {
      failure = error;
    }
  }
  throw failure;
}

/** What a cluster says of itself. */
export const clusterQuery = (cluster: ListedCluster) =>
  queryOptions<ClusterAnswer>({
    queryKey: ['cluster', cluster.id],
    queryFn: ({ client }) =>
      askMembers(cluster, client, async (id) => {
        const [{ Devices: members = [] }, bootstrap] = await Promise.all([
          bridge.callDevice({ id, operation: 'DescribeCluster', input: {} }),
          // Without it the members alone tell how the cluster stands.
          bridge.callDevice({ id, operation: 'DescribeClusterBootstrap', input: {} }).catch(() => undefined),
        ]);
        return { members, bootstrap: bootstrap?.ClusterBootstrapState };
      }),
    ...devicePolling,
  });

/** Whether object storage runs on all members together. */
export function useHasStorageJoined(cluster: ListedCluster, { enabled }: { enabled: boolean }) {
  const input = { ClusteredServiceName: 'lodix' };
  return useQuery({
    queryKey: [...clusterQuery(cluster).queryKey, 'storage'],
    queryFn: ({ client }) => askMembers(cluster, client, (id) => bridge.callDevice({ id, operation: 'DescribeClusteredService', input })),
    enabled,
    ...devicePolling,
  }).data?.ServiceClusterFormed;
}
