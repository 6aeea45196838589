import { queryOptions, useQuery } from '@tanstack/react-query';
import type { RemoteAnswer } from '../../../bridge/contract.ts';
import { useText } from '../../messages/text.tsx';
import { distinctNames } from '../../parts/names.ts';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { remoteQuery, useRemoteData, vendorPolling } from '../../vendor/data.ts';

export type RemoteDevice = NonNullable<RemoteAnswer<'ListDevices'>['devices']>[number];

/** A device is called by its tag "Name", else by its id. */
export const nameOf = ({ tags, managedDeviceId = '' }: RemoteDevice) => tags?.Name?.trim() || managedDeviceId;

const minute = 60_000;

/** What a device last told the vendor. It does so every few minutes only, and there may be hundreds. */
export const remoteDeviceQuery = (managedDeviceId: string) =>
  queryOptions({
    ...remoteQuery('DescribeDevice', { managedDeviceId }),
    staleTime: minute,
    refetchInterval: ({ state }) => (state.status === 'error' ? 1 : 4) * vendorPolling.refetchInterval(),
  });

export const useRemoteDevice = (managedDeviceId: string) => useQuery(remoteDeviceQuery(managedDeviceId));

/** What texts say of one or several devices. */
export const valuesOf = (devices: readonly RemoteDevice[], called = nameOf) => ({
  count: devices.length,
  device: devices[0] && called(devices[0]),
});

/** Gives up to three names as they are, else how many devices there are. */
export function useBriefNames() {
  const text = useText();
  return (names: readonly string[]) => (names.length > 3 ? text('RemoteDevices.count', { count: names.length }) : names.join(', '));
}

/** Gives the name of a device by its id, so that it is told from all others. */
export function useDeviceNames() {
  const { data } = useRemoteData('ListDevices', {});
  const distinctName = distinctNames(data?.devices, (device) => ({
    name: nameOf(device),
    id: device.managedDeviceId ?? '',
    mark: device.associatedWithJob,
  }));
  const names = new Map(data?.devices?.map((device) => [device.managedDeviceId, distinctName(device)]));
  return (id = '') => names.get(id) ?? id;
}

/** Why the devices can be told nothing now, if that is so. A vendor that is busy takes a call all the same, a moment later. */
export function useDisabledReason() {
  const problemText = useProblemText();
  const { error } = useRemoteData('ListDevices', {});
  return error && problemOf(error).kind !== 'busy' ? problemText(problemOf(error), 'Brenn').title : undefined;
}
