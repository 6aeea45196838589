import { useQuery } from '@tanstack/react-query';

/** A visible page asks its device every 5 seconds, a hidden one every 30. */
export const devicePolling = { refetchInterval: () => (document.hidden ? 30_000 : 5000), refetchIntervalInBackground: true } as const;

/** What Tessary knows of a device, also while it is locked or does not answer. */
export const statusQuery = (id: string) =>
  ({ queryKey: ['status', id], queryFn: () => bridge.describeDevice({ id }), ...devicePolling }) as const;

export const useStatus = (id: string) => useQuery(statusQuery(id));
