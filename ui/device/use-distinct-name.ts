import type { Device } from '../../bridge/contract.ts';
import { distinctNames } from '../parts/names.ts';
import { useDevices } from './data.ts';

/** A cluster has no address. */
type Called = Pick<Device, 'id' | 'name'> & Partial<Device>;

/** Gives what a device or a cluster is called where another one of the same name in the operator's list could be meant. */
export function useDistinctName(device: Called) {
  return distinctNames<Called>(useDevices().data?.devices, ({ address, ...rest }) => ({ ...rest, mark: address }))(device);
}
