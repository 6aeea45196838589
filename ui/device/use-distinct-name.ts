import type { Device } from '../../bridge/contract.ts';
import { distinctNames } from '../parts/names.ts';
import { useDevices } from './data.ts';

/** Gives what a device or a cluster is called where another one of the same name in the operator's list could be meant. */
export function useDistinctName({ id, name, address: mark }: Pick<Device, 'id' | 'name'> & Partial<Device>) {
  const { data: { devices = [] } = {} } = useDevices();
  return distinctNames(devices.map((device) => ({ ...device, mark: device.address })))({ id, name, mark });
}
