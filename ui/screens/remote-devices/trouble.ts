import { useQueries } from '@tanstack/react-query';
import { remoteQuery } from '../../vendor/data.ts';
import type { RemoteDevice } from './devices.ts';

/** Devices get in touch with the vendor every few minutes. One that has not done so for this long, in milliseconds, is silent. */
const longestPause = 15 * 60_000;

export const isSilent = (contact: Date, now: Date) => now.getTime() - contact.getTime() > longestPause;

/** Tells of each device whether it needs the operator. The list of all devices has no more than their names. */
export function useTrouble(devices: readonly RemoteDevice[]) {
  return useQueries({
    queries: devices.map(({ managedDeviceId = '' }) => remoteQuery('DescribeDevice', { managedDeviceId })),
    combine: (results) =>
      results.map(({ data, isError }) => {
        if (!data) return isError;
        const { deviceState, lastReachedOutAt: contact } = data;
        return deviceState === 'LOCKED' || (contact !== undefined && isSilent(contact, new Date()));
      }),
  });
}
