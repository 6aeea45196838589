import { createContext, type ReactNode, useContext } from 'react';
import type { Device, DeviceStatus } from '../../bridge/contract.ts';
import { useStatus } from './status.ts';

/** The device that a page is about. */
export interface CurrentDevice extends Device {
  readonly status: DeviceStatus;
  /** It answers and is unlocked: it can be asked and told everything. */
  readonly isReachable: boolean;
}

const DeviceContext = createContext<CurrentDevice | undefined>(undefined);

export function useDevice() {
  const device = useContext(DeviceContext);
  if (!device) throw new Error('Only the pages of a device have one.');
  return device;
}

/** Stands around the pages of a device, and asks it how it is as long as one of them is shown. */
export function CurrentDeviceProvider({ device, children }: { device: Device; children: ReactNode }) {
  const { data: status = {} } = useStatus(device.id);
  const isReachable = status.lockState === 'UNLOCKED' && !status.problem;
  return <DeviceContext value={{ ...device, status, isReachable }}>{children}</DeviceContext>;
}
