import type { DeviceAnswer } from '../../bridge/contract.ts';
import { useFormats } from '../messages/formats.ts';
import { useText } from '../messages/text.tsx';
import { useDeviceData } from './data.ts';

export type Port = NonNullable<DeviceAnswer<'DescribePhysicalNetworkInterfaces'>['PhysicalNetworkInterfaces']>[number];

/** What the operator reads beside the socket: the number of "port-2", "eth0" and "RJ45_1". Other ids, which may be random, say no number. */
export const portNumber = (id = '') => /^(?:[a-z]+(?:\d\d)?[-_. ])*(?:[a-z]*(?:port|eth|ethernet|lan|nic))?(\d{1,2})$/i.exec(id)?.[1] ?? id;

/** Gives what makes a port a choice: "Port 2, RJ45, 10.20.4.32", "Port 4, QSFP, no address". */
export function usePortOption() {
  const text = useText();
  const { inSentence } = useFormats();
  return ({ PhysicalNetworkInterfaceId = '', PhysicalConnectorType, IpAddress }: Port) => {
    const name = text('Address.port', { number: portNumber(PhysicalNetworkInterfaceId) });
    const address = IpAddress ?? inSentence(text('Network.noAddress'));
    return { value: PhysicalNetworkInterfaceId, label: [name, PhysicalConnectorType, address].filter(Boolean).join(', ') };
  };
}

/** The physical interfaces of the current device, also as choices. */
export function usePorts() {
  const optionOf = usePortOption();
  const { data } = useDeviceData('DescribePhysicalNetworkInterfaces', {});
  const ports = data?.PhysicalNetworkInterfaces;
  return { ports: ports ?? [], options: ports?.map(optionOf) };
}
