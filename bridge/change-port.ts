import { setTimeout as pause } from 'node:timers/promises';
import { hasNotArrived } from '../service-client/runtime/errors.ts';
import { writeAddress } from './address.ts';
import type { DeviceLink } from './device-link.ts';
import { ProblemError, problemOf } from './problem.ts';

interface Change {
  readonly port: string;
  readonly assignment: string;
  readonly fixed?: { readonly IpAddress: string; readonly Netmask: string; readonly DefaultGateway?: string | undefined } | undefined;
}

/** Milliseconds after which a silent device is looked for at its new address, and for how long. */
const answerTimeout = 10_000;
const lookingTime = 20_000;

async function addressingOf(device: DeviceLink, port: string) {
  const { PhysicalNetworkInterfaces = [] } = await device.call('DescribePhysicalNetworkInterfaces', {});
  const found = PhysicalNetworkInterfaces.find(({ PhysicalNetworkInterfaceId }) => PhysicalNetworkInterfaceId === port);
  return [found?.IpAddress, found?.Netmask, found?.DefaultGateway, found?.IpAddressAssignment] as const;
}

/** Whether something is where a link leads, though it may need longer for its answer. */
const leadsSomewhere = (link: DeviceLink) =>
  link.call('DescribeDevice', {}, { timeout: 1000, connectTimeout: 4000 }).then(
    () => true,
    (error) => !hasNotArrived(error),
  );

/**
 * Gives a port of a device another address. Where Tessary reaches the device through this port, `move` is told the new address.
 * The device may take it before it has answered, and may be out of reach there.
 */
export async function changePort(
  device: DeviceLink,
  { port, assignment, fixed }: Change,
  openAt: (address: string) => DeviceLink,
  move: (address: string) => void,
) {
  const addressing = await addressingOf(device, port);
  const [before] = addressing;
  const { hostname } = device.endpoint;
  const isOurs = before !== undefined && [hostname, device.peer].includes(before);
  const addressAt = (host: string) => writeAddress(Object.assign(new URL(device.endpoint), { hostname: host }));
  const follow = async (ip: string) => {
    // It is in the list by a name, like harbour3.local, which may lead there already.
    const named = before === hostname ? undefined : openAt(addressAt(hostname));
    await named?.call('DescribeDevice', {}, { timeout: answerTimeout }).catch(() => {});
    if (named?.peer !== ip) move(addressAt(ip));
  };
  /** For an address that the device has accepted: it may lead nowhere from here. */
  const followUntil = async (end: number, ip: string) => {
    await follow(ip);
    const there = openAt(addressAt(ip));
    while (!(await leadsSomewhere(there))) {
      if (Date.now() > end) throw new ProblemError({ kind: 'outOfReach', address: ip });
      await pause(500);
    }
  };
  const input = { PhysicalNetworkInterfaceId: port, IpAddressAssignment: assignment, StaticIpAddressConfiguration: fixed };
  let failure: unknown;
  try {
    const options = { timeout: isOurs ? answerTimeout : undefined };
    const { PhysicalNetworkInterface } = await device.call('UpdatePhysicalNetworkConfiguration', input, options);
    const after = PhysicalNetworkInterface?.IpAddress;
    if (isOurs && after && after !== before) return await followUntil(Date.now() + lookingTime, after);
    // It may answer before it takes the new address, or not tell it.
    if (!isOurs || !fixed || fixed.IpAddress === before) return;
  } catch (error) {
    // Only the answer may be missing.
    const isLost = ['silent', 'unreadable'].includes(problemOf(error).kind);
    if (!isOurs || !fixed || !isLost) throw error;
    failure = error;
  }
  const there = openAt(addressAt(fixed.IpAddress));
  // At the address that it had, a device answers also when it has changed nothing.
  const hasChanged = async () => fixed.IpAddress !== before || String(await addressingOf(there, port)) !== String(addressing);
  const end = Date.now() + lookingTime;
  while ((await there.describe()).problem || !(await hasChanged().catch(() => false))) {
    if (Date.now() > end) {
      if (failure) throw failure;
      // It may take the new address much later.
      if (!(await leadsSomewhere(device))) await followUntil(end, fixed.IpAddress);
      return;
    }
    await pause(500);
  }
  if (fixed.IpAddress !== before) await follow(fixed.IpAddress);
}
