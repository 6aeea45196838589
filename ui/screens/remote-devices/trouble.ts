import { useQueries } from '@tanstack/react-query';
import type { RemoteAnswer } from '../../../bridge/contract.ts';
import { problemOf } from '../../parts/problem.tsx';
import { type RemoteDevice, remoteDeviceQuery } from './devices.ts';

/** Devices get in touch with the vendor every few minutes. One that has not done so for this long, in milliseconds, is silent. */
const longestPause = 15 * 60_000;

/** Since when a device was silent when the vendor answered, if it was. */
export const silenceOf = ({ lastReachedOutAt: contact }: RemoteAnswer<'DescribeDevice'>, answeredAt: Date) =>
  contact && answeredAt.getTime() - contact.getTime() > longestPause ? contact : undefined;

/** Whether the vendor does answer, only not about this device. Any other trouble is the vendor's own. */
export const isOfDevice = (error: unknown) => ['refused', 'failed'].includes(problemOf(error).kind);

/** Tells of each device whether it needs the operator. The list of all devices has no more than their names. */
export function useTrouble(devices: readonly RemoteDevice[]) {
  return useQueries({
    queries: devices.map(({ managedDeviceId = '' }) => remoteDeviceQuery(managedDeviceId)),
    combine: (results) =>
      results.map(({ data, error, dataUpdatedAt }) =>
        data
          ? data.deviceState === 'LOCKED' || silenceOf(data, new Date(dataUpdatedAt)) !== undefined
          : error !== null && isOfDevice(error),
      ),
  });
}
