import type { RemoteAnswer } from '../../../bridge/contract.ts';
import { distinctNames } from '../../parts/names.ts';
import { problemOf, useProblemText } from '../../parts/problem.tsx';
import { useRemoteData } from '../../vendor/data.ts';

export type RemoteDevice = NonNullable<RemoteAnswer<'ListDevices'>['devices']>[number];

/** A device is called by its tag "Name", else by its id. */
export const nameOf = ({ tags, managedDeviceId = '' }: RemoteDevice) => tags?.Name || managedDeviceId;

/** What texts say of one or several devices. */
export const valuesOf = (devices: readonly RemoteDevice[], called = nameOf) => ({
  count: devices.length,
  device: devices[0] && called(devices[0]),
  devices: devices.map(called).join(', '),
});

/** Gives what texts say of one or several devices where it matters which ones are meant. */
export function useDistinctValues() {
  const { data } = useRemoteData('ListDevices', {});
  const distinctName = distinctNames(data?.devices, (device) => ({
    name: nameOf(device),
    id: device.managedDeviceId ?? '',
    mark: device.associatedWithJob,
  }));
  return (devices: readonly RemoteDevice[]) => valuesOf(devices, distinctName);
}

/** Gives the name of a device by its id. */
export function useDeviceNames() {
  const { data: { devices = [] } = {} } = useRemoteData('ListDevices', {});
  const names = new Map(devices.map((device) => [device.managedDeviceId, nameOf(device)]));
  return (id = '') => names.get(id) ?? id;
}

/** Why the devices can be told nothing now, if that is so. A vendor that is busy takes a call all the same, a moment later. */
export function useDisabledReason() {
  const problemText = useProblemText();
  const { error } = useRemoteData('ListDevices', {});
  return error && problemOf(error).kind !== 'busy' ? problemText(problemOf(error), 'Brenn').title : undefined;
}
