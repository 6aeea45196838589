import { setTimeout as pause } from 'node:timers/promises';
import { ConnectionError } from '../service-client/runtime/errors.ts';
import { writeAddress } from './address.ts';
import type { DeviceLink } from './device-link.ts';

interface Change {
  readonly port: string;
  readonly assignment: string;
  readonly fixed?: { readonly IpAddress: string; readonly Netmask: string; readonly DefaultGateway?: string | undefined } | undefined;
}

/** Milliseconds after which a silent device is looked for at its new address, and for how long. */
const answerTimeout = 10_000;
const lookingTime = 20_000;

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
  const addressAt = (ip: string) => writeAddress(Object.assign(new URL(device.endpoint), { hostname: ip }));
  const input = { PhysicalNetworkInterfaceId: port, IpAddressAssignment: assignment, StaticIpAddressConfiguration: fixed };
  try {
    const options = { timeout: isOurs ? answerTimeout : undefined };
    const { PhysicalNetworkInterface } = await device.call('UpdatePhysicalNetworkConfiguration', input, options);
    const after = PhysicalNetworkInterface?.IpAddress;
    if (isOurs && after && after !== before) move(addressAt(after));
  } catch (error) {
    if (!isOurs || !fixed || !(error instanceof ConnectionError)) throw error;
    const address = addressAt(fixed.IpAddress);
    const there = openAt(address);
    const end = Date.now() + lookingTime;
    while ((await there.describe()).problem) {
      if (Date.now() > end) throw error;
      await pause(500);
    }
    move(address);
  }
}
