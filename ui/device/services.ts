import { useQueries } from '@tanstack/react-query';
import type { DeviceAnswer } from '../../bridge/contract.ts';
import { type MessageId, useText } from '../messages/text.tsx';
import { sentenceCase } from '../parts/state-label.tsx';
import { deviceQuery, useDeviceData } from './data.ts';
import { useDevice } from './device.tsx';

export type Service = DeviceAnswer<'DescribeService'>;

export interface ListedService extends Service {
  /** Whether it says where it is reached. One that has stopped is reached nowhere. */
  readonly isKnown: boolean;
  /** Why it does not describe itself any more, as the bridge threw it. */
  readonly problem?: unknown;
}

/** Whether a service runs, or will in a moment. */
export const isOn = (service: Service | undefined) => ['ACTIVE', 'ACTIVATING'].includes(service?.Status?.State ?? '');

/** The services that Tessary knows by name. */
export const fileShare = 'nfs';
export const compute = 'ruxel';
const names = new Map<string, MessageId>([
  [fileShare, 'Service.fileShare'],
  ['lodix', 'Service.objectStorage'],
  [compute, 'Service.compute'],
  ['vantro', 'Service.systemsManagement'],
]);

export function useServiceName() {
  const text = useText();
  return (id = '') => {
    const name = names.get(id);
    return name ? text(name) : sentenceCase(id);
  };
}

/** Milliseconds for which the last answer still holds: a single one that was lost is no news. */
const holds = 10_000;

/** The services of the current device, each as it describes itself. One that has not done so yet has its id only, and one that refuses a `problem`. */
export function useServices() {
  const { id, isReachable } = useDevice();
  const list = useDeviceData('ListServices', {});
  const { ServiceIds = [] } = list.data ?? {};
  const services = useQueries({
    queries: ServiceIds.map((ServiceId) => ({ ...deviceQuery(id, 'DescribeService', { ServiceId }), enabled: isReachable })),
    combine: (answers) =>
      answers.map(({ data, error, dataUpdatedAt, errorUpdatedAt }, index): ListedService => {
        const isOld = errorUpdatedAt - dataUpdatedAt > holds;
        const isKnown = !isOld && (data?.Endpoints !== undefined || data?.Status?.State === 'INACTIVE');
        return { ...data, ServiceId: ServiceIds[index], isKnown, problem: isOld ? error : undefined };
      }),
  });
  return { ...list, data: list.data && services };
}
