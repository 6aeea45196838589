import { queryOptions, useQuery } from '@tanstack/react-query';
import type { DeviceStatus } from '../../bridge/contract.ts';

/** A visible page asks its device every 5 seconds, a hidden one every 30. */
export const devicePolling = { refetchInterval: () => (document.hidden ? 30_000 : 5000), refetchIntervalInBackground: true } as const;

/** What a device told: all of it is asked for again after each act. */
export const deviceKey = 'device';

/** What Tessary knows of a device, also while it is locked or does not answer. */
export const statusQuery = (id: string) =>
  queryOptions<DeviceStatus>({ queryKey: [deviceKey, id, 'status'], queryFn: () => bridge.describeDevice({ id }), ...devicePolling });

export const useStatus = (id: string) => useQuery(statusQuery(id));
