import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import type { Device, DeviceAnswer, DeviceStatus } from '../../../bridge/contract.ts';
import type { Cluster } from '../../device/clusters.ts';
import { isForgotten } from '../../device/data.ts';
import { devicePolling } from '../../device/status.ts';

export type ListedDevice = Device & { readonly status: DeviceStatus };
export type ListedCluster = Cluster<ListedDevice>;
export type Member = NonNullable<DeviceAnswer<'DescribeCluster'>['Devices']>[number];

export interface ClusterAnswer {
  readonly members: readonly Member[];
  /** How far it is on its way from locked to ready. */
  readonly bootstrap?: string | undefined;
}

/** Those that the operator has not forgotten meanwhile. */
export const membersOf = (cluster: ListedCluster, queries: QueryClient) => cluster.members.filter(({ id }) => !isForgotten(queries, id));

/** Whom the cluster is asked through: any device that calls itself a member, answers and does not leave just now. It is told no secret. */
function speakerOf(cluster: ListedCluster, queries: QueryClient) {
  const members = membersOf(cluster, queries);
  const speaks = ({ id }: Device) => {
    const { problem, description } = queries.getQueryData<DeviceStatus>(['status', id]) ?? {};
    return !problem && description?.ClusterAssociation?.State === 'ASSOCIATED';
  };
  return (members.find(speaks) ?? members[0])?.id ?? '';
}

/** What a cluster says of itself. */
export const clusterQuery = (cluster: ListedCluster) =>
  queryOptions<ClusterAnswer>({
    queryKey: ['cluster', cluster.id],
    queryFn: async ({ client }) => {
      const id = speakerOf(cluster, client);
      const [{ Devices: members = [] }, bootstrap] = await Promise.all([
        bridge.callDevice({ id, operation: 'DescribeCluster', input: {} }),
        // Without it the members alone tell how the cluster stands.
        bridge.callDevice({ id, operation: 'DescribeClusterBootstrap', input: {} }).catch(() => undefined),
      ]);
      return { members, bootstrap: bootstrap?.ClusterBootstrapState };
    },
    ...devicePolling,
  });

/** Whether object storage runs on all members together. */
export function useHasStorageJoined(cluster: ListedCluster, { enabled }: { enabled: boolean }) {
  const input = { ClusteredServiceName: 'lodix' };
  return useQuery({
    queryKey: ['cluster', cluster.id, 'storage'],
    queryFn: ({ client }) => bridge.callDevice({ id: speakerOf(cluster, client), operation: 'DescribeClusteredService', input }),
    enabled,
    ...devicePolling,
  }).data?.ServiceClusterFormed;
}
