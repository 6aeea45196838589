import { type QueryClient, QueryObserver } from '@tanstack/react-query';
import { statusQuery } from '../../device/data.ts';

/** Calls `tell` once a device that was told to restart answers again, whatever page is open then. */
export function onceBack(queries: QueryClient, id: string, tell: () => void) {
  const start = Date.now();
  const observer = new QueryObserver(queries, statusQuery(id));
  const stop = observer.subscribe(({ data: status, dataUpdatedAt, isError }) => {
    // It was forgotten meanwhile.
    if (isError) return stop();
    if (!status || dataUpdatedAt < start || status.away || status.problem) return;
    stop();
    tell();
  });
  queries.invalidateQueries({ queryKey: ['status', id] });
}
