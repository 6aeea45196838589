import { useQuery } from '@tanstack/react-query';
import { useDevice } from './device.tsx';
import { isNewer } from './is-newer.ts';

/** The latest software that there is for the current device. The device looks it up on the internet, so it is asked once an hour at most. */
export function useLatestVersion() {
  const { id, isReachable, status } = useDevice();
  const query = useQuery({
    // Not with the rest of the device's data, which are renewed after each act.
    queryKey: ['latest version', id],
    queryFn: () => bridge.callDevice({ id, operation: 'CheckForUpdates', input: {} }),
    enabled: isReachable,
    staleTime: 3_600_000,
  });
  const latest = query.data?.LatestVersion;
  return { ...query, latest, isNewer: isNewer(latest, status.software?.InstalledVersion) };
}
