import { useQuery } from '@tanstack/react-query';

/** The files on their way from and to a device, and those that have arrived. Only this computer is asked, so it is asked often. */
export const useTransfers = (id: string) =>
  useQuery({ queryKey: ['transfers', id], queryFn: () => bridge.listTransfers({ id }), refetchInterval: 500 });
