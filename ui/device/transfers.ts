import { useQuery } from '@tanstack/react-query';
import type { Transfer } from '../../bridge/contract.ts';

/** The files on their way from and to a device, and those that have arrived. Only this computer is asked, so it is asked often. */
export const useTransfers = (id: string) =>
  useQuery({ queryKey: ['transfers', id], queryFn: () => bridge.listTransfers({ id }), refetchInterval: 500 });

/** How fast a transfer has been so far, in bytes per second, and in how many milliseconds it will end at that. */
export function paceOf({ moved, size = 0, startedAt }: Transfer, now: number) {
  const rate = moved / Math.max(now - startedAt.getTime(), 1);
  return { rate: rate * 1000, left: (size - moved) / rate };
}
