import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { Device, DeviceAnswer, DeviceInput, DeviceOperation, DeviceStatus } from '../../../bridge/contract.ts';
import type { Cluster } from '../../device/clusters.ts';
import { pace } from '../../device/data.ts';

export type ListedMember = Device & { readonly status: DeviceStatus };
export type ListedCluster = Cluster<ListedMember>;
export type Member = NonNullable<DeviceAnswer<'DescribeCluster'>['Devices']>[number];

/** Whom the cluster is asked through: any member that answers. */
const speakerOf = ({ members }: ListedCluster) => members.find(({ status }) => !status.problem) ?? members[0];

export function useClusterData<Name extends DeviceOperation>(
  cluster: ListedCluster,
  operation: Name,
  input: DeviceInput<Name>,
  { enabled = true } = {},
) {
  const id = speakerOf(cluster)?.id ?? '';
  return useQuery<DeviceAnswer<Name>>({
    queryKey: ['cluster', cluster.id, operation],
    queryFn: () => bridge.callDevice({ id, operation, input }),
    enabled,
    ...pace,
  });
}

/** Has the cluster do something, and renews what is known of it and of its members. */
export function useClusterAct<Name extends DeviceOperation>(cluster: ListedCluster, operation: Name) {
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (input: DeviceInput<Name>) => bridge.callDevice({ id: speakerOf(cluster)?.id ?? '', operation, input }),
    onSettled: () =>
      Promise.all([queries.invalidateQueries({ queryKey: ['cluster', cluster.id] }), queries.invalidateQueries({ queryKey: ['status'] })]),
  });
}
