import { type QueryClient, queryOptions, type UseQueryResult, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { ComputeAnswer, ComputeInput, ComputeOperation, DeviceAnswer, DeviceInput, DeviceOperation } from '../../bridge/contract.ts';
import { useDevice } from './device.tsx';
import { deviceKey, devicePolling, statusQuery } from './status.ts';

export const devicesQuery = queryOptions({ queryKey: ['devices'], queryFn: listDevices, throwOnError: true });
export const useDevices = () => useQuery(devicesQuery);

/** Whether a device has left the operator's list. */
export const isForgotten = (queries: QueryClient, id: string) =>
  queries.getQueryData(devicesQuery.queryKey)?.devices.every((device) => device.id !== id) ?? false;

/** What Tessary knows of the devices stands there at once, until they answer. */
async function listDevices({ client }: { client: QueryClient }) {
  const { known, ...list } = await bridge.listDevices();
  for (const [id, status] of Object.entries(known)) {
    const { queryKey } = statusQuery(id);
    if (!client.getQueryData(queryKey)) client.setQueryData(queryKey, status);
  }
  return list;
}

export const deviceQuery = <Name extends DeviceOperation>(id: string, operation: Name, input: DeviceInput<Name>) =>
  queryOptions<DeviceAnswer<Name>>({
    queryKey: [deviceKey, id, operation, input],
    queryFn: () => bridge.callDevice({ id, operation, input }),
    ...devicePolling,
  });

/** What the device of this page answers, renewed as long as the page shows it. While the device is locked or silent, the last answer stays. */
export function useDeviceData<Name extends DeviceOperation>(operation: Name, input: DeviceInput<Name>) {
  const { id, isReachable } = useDevice();
  return useQuery({ ...deviceQuery(id, operation, input), enabled: isReachable });
}

/** Has the device of this page do something. Afterwards all that the page shows of the device is renewed. */
export function useDeviceAct<Name extends DeviceOperation>(operation: Name) {
  const { id } = useDevice();
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (input: DeviceInput<Name>) => bridge.callDevice({ id, operation, input }),
    // Also when it failed: the device may have done it all the same.
    onSettled: () => renewDevice(queries, id),
  });
}

type Answered = Pick<UseQueryResult, 'dataUpdatedAt' | 'errorUpdatedAt' | 'errorUpdateCount'>;

/**
 * Whether questions have failed for so long that the last answer no longer holds. A single one that was lost is no news, also where each takes its
 * time.
 */
export const isOutdated = ({ dataUpdatedAt, errorUpdatedAt, errorUpdateCount }: Answered) =>
  errorUpdatedAt - dataUpdatedAt > (errorUpdateCount > 1 ? 10_000 : 30_000);

export const computeQuery = <Name extends ComputeOperation>(id: string, operation: Name, input: ComputeInput<Name>) =>
  queryOptions<ComputeAnswer<Name>>({
    queryKey: [deviceKey, id, 'compute', operation, input],
    queryFn: () => bridge.callCompute({ id, operation, input }),
    ...devicePolling,
  });

/** What the compute service of this page's device answers. */
export function useComputeData<Name extends ComputeOperation>(operation: Name, input: ComputeInput<Name>) {
  const { id, isReachable } = useDevice();
  return useQuery({ ...computeQuery(id, operation, input), enabled: isReachable });
}

export function useComputeAct<Name extends ComputeOperation>(operation: Name) {
  const { id } = useDevice();
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (input: ComputeInput<Name>) => bridge.callCompute({ id, operation, input }),
    onSuccess: (answer) => noteInstances(queries, id, answer),
    onSettled: () => renewDevice(queries, id),
  });
}

/** Shows at once what compute says of the instances that it was told of: it may be slow to list them again. */
function noteInstances(queries: QueryClient, id: string, answer: ComputeAnswer<'StartInstances'>) {
  const { queryKey } = computeQuery(id, 'DescribeInstances', {});
  queries.setQueryData<ComputeAnswer<'DescribeInstances'>>(queryKey, (list) => {
    if (!list || !answer.Instances) return list;
    const told = new Map(answer.Instances.map((instance) => [instance.InstanceId, instance]));
    const known = list.Reservations?.map(({ Instances = [], ...rest }) => ({
      ...rest,
      Instances: Instances.map((instance) => {
        const now = told.get(instance.InstanceId);
        told.delete(instance.InstanceId);
        return { ...instance, ...now };
      }),
    }));
    return { ...list, Reservations: [...(known ?? []), { Instances: [...told.values()] }] };
  });
}

/** Asks a device again for all that is shown of it, and waits for the answers: three seconds at most, as one may be slow. */
export const renewDevice = (queries: QueryClient, id: string) =>
  Promise.race([queries.invalidateQueries({ queryKey: [deviceKey, id] }), new Promise((resolve) => setTimeout(resolve, 3000))]);
