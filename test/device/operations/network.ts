/*
 * Manages the ports of the device, the virtual interfaces that add addresses to them, the direct
 * interfaces handed to instances, and the time sources. A new address is first compared with those
 * of the ports and virtual interfaces. When an address changes, the services and instances reached
 * there are moved along before the interface is overwritten. An address still used by a service or
 * an instance keeps its virtual interface from being deleted.
 */
import { randomInt } from 'node:crypto';
import { z } from 'zod';
import { newId } from '../state/compute.ts';
import { type Addressing, atCaller, inHarbour, macAddress } from '../state/network.ts';
import { endpointsOf } from '../state/services.ts';
import type { State } from '../state.ts';
import { Refusal } from '../wire.ts';
import { find, type Operations, operation, optionalFlag, optionalText, optionalTexts, page, paging, text } from './operation.ts';

export const fixedAddress = z.strictObject({ IpAddress: z.ipv4(), Netmask: z.ipv4(), DefaultGateway: z.ipv4().optional() }).optional();
const addressing = { IpAddressAssignment: z.enum(['DHCP', 'STATIC']), StaticIpAddressConfiguration: fixedAddress };
const mac = z.mac().optional();
/**
 * VLAN ids have 12 bits, and 0 and 4095 are reserved, which leaves 1 to 4094.
 */
const vlan = z.int().min(1).max(4094).optional();

/** Ports, further addresses on them, ports handed to instances, and time servers. */
export const networkOperations: Operations = {
  DescribePhysicalNetworkInterfaces: operation(paging, (input, { state }) =>
    page('PhysicalNetworkInterfaces', state.physicalInterfaces, input),
  ),
  UpdatePhysicalNetworkConfiguration: operation({ PhysicalNetworkInterfaceId: text, ...addressing }, (input, { state }) => {
    const port = findPort(state, input.PhysicalNetworkInterfaceId);
    // The first port is the caller's: there the network gives the address at which the device was started.
    const isCallers = port === state.physicalInterfaces[0] && input.IpAddressAssignment === 'DHCP';
    const next = isCallers ? atCaller : addressFrom(input, state, port);
    // This has to come before the assignment below: afterwards port.IpAddress would already be the
    // new address, and nobody at the old one would be found.
    takeAlong(state, port.IpAddress, next.IpAddress);
    return { PhysicalNetworkInterface: Object.assign(port, next) };
  }),
  UpdateMtuSize: operation({ PhysicalNetworkInterfaceId: text, MtuSize: z.int().min(576).max(9216) }, (input, { state }) => ({
    PhysicalNetworkInterface: Object.assign(findPort(state, input.PhysicalNetworkInterfaceId), input),
  })),

  CreateVirtualNetworkInterface: operation({ PhysicalNetworkInterfaceId: text, ...addressing }, (input, { state }) => {
    // The virtual interface takes over the MtuSize its port has now; a later change of the port
    // does not reach it.
    const { PhysicalNetworkInterfaceId, MtuSize } = findPort(state, input.PhysicalNetworkInterfaceId);
    const created = {
      VirtualNetworkInterfaceTyx: newId('virtual'),
      PhysicalNetworkInterfaceId,
      MacAddress: newMacAddress(),
      MtuSize,
      IpAddressAssignment: input.IpAddressAssignment,
    };
    // Worked out before the push, so a refused address leaves no interface behind.
    const addressing = addressFrom(input, state);
    state.virtualInterfaces.push(created);
    // It waits for the network's answer.
    if (input.IpAddressAssignment === 'DHCP') state.after(state.addressTime, () => Object.assign(created, addressing));
    else Object.assign(created, addressing);
    // With DHCP the address is assigned only by the callback, so an interface that still waits is
    // listed without one.
    return { VirtualNetworkInterface: created };
  }),
  DescribeVirtualNetworkInterfaces: operation(paging, (input, { state }) =>
    page('VirtualNetworkInterfaces', state.virtualInterfaces, input),
  ),
  UpdateVirtualNetworkInterface: operation({ VirtualNetworkInterfaceTyx: text, ...addressing }, (input, { state }) => {
    const changed = find(state.virtualInterfaces, 'VirtualNetworkInterfaceTyx', input.VirtualNetworkInterfaceTyx);
    // Passing the interface itself lets a static address be set to its present value, for example
    // to change only the netmask.
    const next = addressFrom(input, state, changed);
    takeAlong(state, changed.IpAddress, next.IpAddress);
    Object.assign(changed, next);
  }),
  DeleteVirtualNetworkInterface: operation({ VirtualNetworkInterfaceTyx: text }, (input, { state }) => {
    const deleted = find(state.virtualInterfaces, 'VirtualNetworkInterfaceTyx', input.VirtualNetworkInterfaceTyx);
    // Deleting is refused while somebody is reached here, as their address would then belong to no
    // interface.
    checkIsFree(state, deleted.IpAddress);
    state.virtualInterfaces = state.virtualInterfaces.filter((other) => other !== deleted);
  }),

  CreateDirectNetworkInterface: operation(
    { PhysicalNetworkInterfaceId: text, InstanceId: optionalText, MacAddress: mac, VlanId: vlan },
    ({ MacAddress = newMacAddress(), ...input }, { state }) => {
      const { MtuSize } = findPort(state, input.PhysicalNetworkInterfaceId);
      if (input.InstanceId) find(state.instances, 'InstanceId', input.InstanceId);
      // The input is spread last and holds the port, and the instance and VLAN if given.
      // MacAddress was split off above so that a generated one can take its place.
      const created = { DirectNetworkInterfaceTyx: newId('direct'), Driver: 'virtio', MacAddress, MtuSize, ...input };
      state.directInterfaces.push(created);
      return { DirectNetworkInterface: created };
    },
  ),
  DescribeDirectNetworkInterfaces: operation(paging, (input, { state }) => page('DirectNetworkInterfaces', state.directInterfaces, input)),
  UpdateDirectNetworkInterface: operation(
    { DirectNetworkInterfaceTyx: text, InstanceId: optionalText, Detach: optionalFlag, MacAddress: mac, VlanId: vlan },
    ({ Detach, ...input }, { state }) => {
      if (input.InstanceId) find(state.instances, 'InstanceId', input.InstanceId);
      const changed = find(state.directInterfaces, 'DirectNetworkInterfaceTyx', input.DirectNetworkInterfaceTyx);
      // Detach comes last and so wins over an InstanceId in the same call. Without it,
      // Object.assign ignores the undefined or false source.
      return { DirectNetworkInterface: Object.assign(changed, input, Detach && { InstanceId: undefined }) };
    },
  ),
  DeleteDirectNetworkInterface: operation({ DirectNetworkInterfaceTyx: text }, (input, { state }) => {
    const deleted = find(state.directInterfaces, 'DirectNetworkInterfaceTyx', input.DirectNetworkInterfaceTyx);
    state.directInterfaces = state.directInterfaces.filter((other) => other !== deleted);
  }),

  DescribeTimeSources: operation(paging, (input, { state }) => page('Sources', state.timeSources, input)),
  UpdateTimeServers: operation({ Servers: optionalTexts }, ({ Servers = [] }, { state }) => {
    // The given list replaces the old one, and no Servers at all empties it. Order decides the
    // role: of three servers the first is IN_USE with stratum 2, the others STANDBY with 3 and 4.
    state.timeSources = Servers.map((server, index) => ({
      Address: server,
      State: index === 0 ? 'IN_USE' : 'STANDBY',
      Type: 'SERVER',
      Stratum: 2 + index,
    }));
  }),
};

const findPort = (state: State, id: string) => find(state.physicalInterfaces, 'PhysicalNetworkInterfaceId', id);
/**
 * The upper bound of randomInt is exclusive, so both numbers lie between 0 and 255 and fit into a
 * byte.
 */
const newMacAddress = () => macAddress(randomInt(256), randomInt(256));

/** `changed` may keep the address that it has. */
function addressFrom(
  { IpAddressAssignment, StaticIpAddressConfiguration: fixed }: z.infer<z.ZodObject<typeof addressing>>,
  { physicalInterfaces, virtualInterfaces }: State,
  changed?: Addressing,
): Addressing {
  // Compared by identity, so changed must be the very object from the state; a copy would find its
  // own address taken.
  const others = [...physicalInterfaces, ...virtualInterfaces].filter((other) => other !== changed);
  const taken = ['10.20.4.1', '10.20.4.2', ...others.map(({ IpAddress }) => IpAddress)];
  if (IpAddressAssignment === 'DHCP') {
    // Takes the first free host from 100 upwards: if 100 and 101 are taken, the result is 102. An
    // address that was given back is used again.
    let host = 100;
    while (taken.includes(inHarbour(host).IpAddress)) host++;
    return inHarbour(host);
  }
  if (!fixed) throw new Refusal('BadRequestException', 'A static address needs a StaticIpAddressConfiguration.');
  if (taken.includes(fixed.IpAddress)) throw new Refusal('AddressInUseException', `The address ${fixed.IpAddress} is in use.`);
  // DefaultGateway is named before the spread so that a configuration without a gateway clears the
  // old one when the result is assigned to an existing interface.
  return { IpAddressAssignment, DefaultGateway: undefined, ...fixed };
}

/** Refuses an address that a service or an instance is reached at. */
export function checkIsFree({ services, instances }: State, address: string | undefined, userId?: string) {
  const service = services.find((other) => other.ServiceId !== userId && endpointsOf(other).some(({ Host }) => Host === address));
  // The test of address itself matters: without it an undefined address would match the instances
  // that have no public address.
  const instance = instances.find(({ InstanceId, PublicIpAddress }) => InstanceId !== userId && address && PublicIpAddress === address);
  const user = service ? `the service ${service.ServiceId}` : instance && `the instance ${instance.InstanceId}`;
  if (user) throw new Refusal('AddressInUseException', `The address ${address} is in use by ${user}.`);
}

/** Whoever was reached at an address is reached at the next one. */
export function takeAlong({ services, instances }: State, address: string | undefined, next: string | undefined) {
  // When either address is missing there is nothing to move, so users keep the address they have.
  if (!address || !next) return;
  // Endpoints and instances are changed in place, and only on an exact match of the address.
  for (const endpoint of services.flatMap(({ Endpoints }) => Endpoints)) if (endpoint.Host === address) endpoint.Host = next;
  for (const instance of instances) if (instance.PublicIpAddress === address) instance.PublicIpAddress = next;
}
