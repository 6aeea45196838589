import { type QueryClient, QueryObserver } from '@tanstack/react-query';
import { statusQuery } from '../../device/data.ts';
import type { CurrentDevice } from '../../device/device.tsx';

/** Calls `tell` once a device that restarts answers again, whatever page is open then. */
export function onceBack(queries: QueryClient, { id, status: before }: CurrentDevice, tell: (lockState?: string) => void) {
  let wasAway = false;
  const observer = new QueryObserver(queries, statusQuery(id));
  const stop = observer.subscribe(({ data: status, isError }) => {
    // It was forgotten meanwhile.
    if (isError) return stop();
    if (!status || status === before) return;
    if (status.problem) wasAway = true;
    // A short absence may fall between two looks, but it leaves the device locked.
    else if (wasAway || status.lockState !== before.lockState) {
      stop();
      tell(status.lockState);
    }
  });
  queries.invalidateQueries({ queryKey: ['status', id] });
}
