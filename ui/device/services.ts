import { queryOptions, useQuery } from '@tanstack/react-query';
import type { DeviceAnswer } from '../../bridge/contract.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { sentenceCase } from '../parts/state-label.tsx';
import { pace } from './data.ts';
import { useDevice } from './device.tsx';

export type Service = DeviceAnswer<'DescribeService'>;

/** Whether a service runs, or will in a moment. */
export const isOn = (service: Service | undefined) => ['ACTIVE', 'ACTIVATING'].includes(service?.Status?.State ?? '');

/** The services that Tessary knows by name. */
export const fileShare = 'nfs';
export const compute = 'ruxel';
const names: { readonly [id: string]: MessageId } = {
  [fileShare]: 'Service.fileShare',
  lodix: 'Service.objectStorage',
  [compute]: 'Service.compute',
  vantro: 'Service.systemsManagement',
};

export function useServiceName() {
  const text = useText();
  return (id = '') => (names[id] ? text(names[id]) : sentenceCase(id));
}

/** All services of a device, as it describes them. */
export const servicesQuery = (id: string) =>
  queryOptions({
    queryKey: ['device', id, 'services'],
    queryFn: async (): Promise<Service[]> => {
      const { ServiceIds = [] } = await bridge.callDevice({ id, operation: 'ListServices', input: {} });
      return Promise.all(ServiceIds.map((ServiceId) => bridge.callDevice({ id, operation: 'DescribeService', input: { ServiceId } })));
    },
    ...pace,
  });

export function useServices() {
  const { id, isReachable } = useDevice();
  return useQuery({ ...servicesQuery(id), enabled: isReachable });
}
