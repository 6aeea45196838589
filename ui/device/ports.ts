import type { DeviceAnswer } from '../../bridge/contract.ts';
import { useText } from '../messages/text.tsx';
import { useDeviceData } from './data.ts';

export type Port = NonNullable<DeviceAnswer<'DescribePhysicalNetworkInterfaces'>['PhysicalNetworkInterfaces']>[number];

/** What the operator reads beside the socket: the number at the end of the port's id, else the id. */
export const portNumber = (id = '') => /\d+$/.exec(id)?.[0] ?? id;

/** The physical interfaces of the current device, with what makes them choices: "Port 2, RJ45, 10.20.4.32". */
export function usePorts() {
  const text = useText();
  const { data } = useDeviceData('DescribePhysicalNetworkInterfaces', {});
  const ports = data?.PhysicalNetworkInterfaces ?? [];
  const nameOf = ({ PhysicalNetworkInterfaceId }: Port) => text('Address.port', { number: portNumber(PhysicalNetworkInterfaceId) });
  const options = ports.map((port) => ({
    value: port.PhysicalNetworkInterfaceId ?? '',
    label: [nameOf(port), port.PhysicalConnectorType, port.IpAddress].filter(Boolean).join(', '),
  }));
  return { ports, options };
}
