import { ConnectionError } from '../service-client/runtime/errors.ts';
import { readAddress, writeAddress } from './address.ts';
import type { DeviceLink } from './device-link.ts';

interface Change {
  readonly port: string;
  readonly assignment: string;
  readonly fixed?: { readonly IpAddress: string; readonly Netmask: string; readonly DefaultGateway?: string | undefined } | undefined;
}

/**
 * Gives a port of a device another address. Where Tessary reaches the device through this port, `move` is told the new address.
 * The device may take it before it has answered.
 */
export async function changePort(
  device: DeviceLink,
  { port, assignment, fixed }: Change,
  openAt: (address: string) => DeviceLink,
  move: (address: string) => void,
) {
  const { PhysicalNetworkInterfaces = [] } = await device.call('DescribePhysicalNetworkInterfaces', {});
  const before = PhysicalNetworkInterfaces.find(({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId === port)?.IpAddress;
  const isOurs = before === device.endpoint.hostname;
  const moveTo = (ip: string | undefined) => {
    const next = ip && ip !== before && readAddress(device.endpoint.origin.replace(device.endpoint.hostname, ip));
    if (isOurs && next) move(writeAddress(next));
  };
  const input = { PhysicalNetworkInterfaceId: port, IpAddressAssignment: assignment, StaticIpAddressConfiguration: fixed };
  try {
    const { PhysicalNetworkInterface } = await device.call('UpdatePhysicalNetworkConfiguration', input);
    moveTo(PhysicalNetworkInterface?.IpAddress);
  } catch (error) {
    if (!isOurs || !fixed || !(error instanceof ConnectionError)) throw error;
    const { problem } = await openAt(device.endpoint.host.replace(device.endpoint.hostname, fixed.IpAddress)).describe();
    if (problem) throw error;
    moveTo(fixed.IpAddress);
  }
}
