import type { DeviceAnswer } from '../../bridge/contract.ts';
import { useFormats } from '../messages/formats.ts';
import { useText } from '../messages/text.tsx';
import { useDeviceData } from './data.ts';

export type Port = NonNullable<DeviceAnswer<'DescribePhysicalNetworkInterfaces'>['PhysicalNetworkInterfaces']>[number];

/** What the operator reads beside the socket: the number at the end of the port's id, else the id. */
export const portNumber = (id = '') => /\d+$/.exec(id)?.[0] ?? id;

/** Gives what makes a port a choice: "Port 2, RJ45, 10.20.4.32", "Port 4, QSFP, no cable". */
export function usePortOption() {
  const text = useText();
  const { inSentence } = useFormats();
  return ({ PhysicalNetworkInterfaceId = '', PhysicalConnectorType, IpAddress }: Port) => {
    const name = text('Address.port', { number: portNumber(PhysicalNetworkInterfaceId) });
    const address = IpAddress ?? inSentence(text('Network.noCable'));
    return { value: PhysicalNetworkInterfaceId, label: [name, PhysicalConnectorType, address].filter(Boolean).join(', ') };
  };
}

/** The physical interfaces of the current device, also as choices. */
export function usePorts() {
  const optionOf = usePortOption();
  const { data } = useDeviceData('DescribePhysicalNetworkInterfaces', {});
  const ports = data?.PhysicalNetworkInterfaces ?? [];
  return { ports, options: ports.map(optionOf) };
}
