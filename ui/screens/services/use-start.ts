import { type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import type { DeviceInput } from '../../../bridge/contract.ts';
import { useDeviceAct } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { isOn, type Service, servicesQuery } from '../../device/services.ts';
import { problemOf } from '../../parts/problem.tsx';

/** Milliseconds after which Tessary no longer waits for a service. */
const patience = 600_000;

/**
 * Gives what starts a service, waits until it runs or has failed, and gives it as it is then; nothing if neither happens for long. It goes on
 * when the page is left.
 */
export function useStart() {
  const { id } = useDevice();
  const queries = useQueryClient();
  const start = useDeviceAct('StartService');
  return async (input: DeviceInput<'StartService'> & { ServiceId: string }) => {
    await start.mutateAsync(input).catch((error) => {
      // Where only the answer was lost, the service starts all the same.
      const services = queries.getQueryData(servicesQuery(id).queryKey);
      if (!isOn(services?.find(({ ServiceId }) => ServiceId === input.ServiceId))) throw error;
    });
    return serviceAfterStart(queries, id, input.ServiceId);
  };
}

const serviceAfterStart = (queries: QueryClient, device: string, serviceId: string) =>
  new Promise<Service | undefined>((resolve) => {
    const begin = Date.now();
    let hasBegun = false;
    const observer = new QueryObserver(queries, { ...servicesQuery(device), refetchInterval: 2000 });
    observer.subscribe(({ data, dataUpdatedAt, error }) => {
      // The device was forgotten meanwhile.
      if (error && problemOf(error).kind === 'unexpected') return observer.destroy();
      // What it said before the start does not count.
      const service = dataUpdatedAt >= begin ? data?.find(({ ServiceId }) => ServiceId === serviceId) : undefined;
      const state = service?.Status?.State;
      if (state === 'ACTIVATING') hasBegun = true;
      const isOver = state === 'ACTIVE' || state === 'ERROR' || (hasBegun && state !== undefined && state !== 'ACTIVATING');
      if (!isOver && Date.now() < begin + patience) return;
      observer.destroy();
      resolve(isOver ? service : undefined);
    });
  });
