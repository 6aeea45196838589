import { useText } from '../messages/text.tsx';
import { problemOf } from '../parts/problem.tsx';
import { useDeviceData } from './data.ts';
import { useDevice } from './device.tsx';
import { usePorts } from './ports.ts';

/** Gives what is to be said where the device of this page refuses a static address because it is in use; for other errors nothing. */
export function useTakenAddress() {
  const text = useText();
  const { name: device } = useDevice();
  const { ports } = usePorts();
  const { VirtualNetworkInterfaces: virtual = [] } = useDeviceData('DescribeVirtualNetworkInterfaces', {}).data ?? {};
  return (error: unknown, address: string | undefined) => {
    const problem = problemOf(error);
    if (!address || !('code' in problem) || problem.code !== 'AddressInUseException') return undefined;
    const isOwn = [...ports, ...virtual].some(({ IpAddress }) => IpAddress === address);
    return text(isOwn ? 'Address.isOwn' : 'Address.isTaken', { device, address });
  };
}
