import { queryOptions, useQuery } from '@tanstack/react-query';
import { unfinished } from '../parts/use-act.ts';

export const transfersQuery = (id: string) => queryOptions({ queryKey: ['transfers', id], queryFn: () => bridge.listTransfers({ id }) });

/** The files on their way from and to a device, and those that have arrived. While one is on its way, or may be, it is asked often: only this computer is. */
export function useTransfers(id: string) {
  const mayBegin = unfinished.use().length > 0;
  return useQuery({
    ...transfersQuery(id),
    refetchInterval: ({ state: { data } }) => (mayBegin || data?.some(({ state }) => state === 'running') ? 500 : false),
  });
}
