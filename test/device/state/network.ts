/**
 * Builds the sample network of a device: four ports and three virtual interfaces, with addresses
 * that are derived from the device's number. An address block from `inHarbour` or `atCaller` is
 * spread into a port or an interface, so assignment, address, netmask and gateway stay together.
 * `macAddress` takes an index beside the number, and the two kinds use separate ranges of it.
 */
export interface Addressing {
  IpAddressAssignment: string;
  IpAddress?: string | undefined;
  Netmask?: string | undefined;
  DefaultGateway?: string | undefined;
}

export interface Port extends Addressing {
  PhysicalNetworkInterfaceId: string;
  PhysicalConnectorType: string;
  MacAddress: string;
  MtuSize: number;
}

export interface VirtualInterface extends Addressing {
  VirtualNetworkInterfaceTyx: string;
  PhysicalNetworkInterfaceId: string;
  MacAddress: string;
  MtuSize: number;
}

export interface DirectInterface {
  DirectNetworkInterfaceTyx: string;
  PhysicalNetworkInterfaceId: string;
  InstanceId?: string | undefined;
  Driver: string;
  MacAddress: string;
  VlanId?: number | undefined;
  MtuSize: number;
}

/** An address in the network that the device's cables lead to. */
export const inHarbour = (host: number, assignment = 'DHCP') => ({
  IpAddressAssignment: assignment,
  IpAddress: `10.20.4.${host}`,
  Netmask: '255.255.255.0',
  DefaultGateway: '10.20.4.1',
});

/** The caller's cable is in the first port. */
export const atCaller = { IpAddressAssignment: 'DHCP', IpAddress: '127.0.0.1', Netmask: '255.0.0.0', DefaultGateway: undefined };

export const createPorts = (number: number): Port[] => [
  port(number, 1, 'RJ45', atCaller),
  port(number, 2, 'RJ45', inHarbour(10 + number)),
  port(number, 3, 'SFP+', { IpAddressAssignment: 'STATIC', IpAddress: `172.16.0.${10 + number}`, Netmask: '255.255.0.0' }, 9000),
  // No cable is in it.
  port(number, 4, 'QSFP', { IpAddressAssignment: 'DHCP' }),
];

const port = (device: number, index: number, connector: string, addressing: Addressing, mtu = 1500): Port => ({
  PhysicalNetworkInterfaceId: `port-${index}`,
  PhysicalConnectorType: connector,
  MacAddress: macAddress(device, index),
  MtuSize: mtu,
  ...addressing,
});

/**
 * Device 3 with index 16 gives 02:5e:10:00:03:10. The leading 02 marks a locally administered
 * address. Numbers wrap at 256, so device 259 would share the addresses of device 3.
 */
export const macAddress = (device: number, index: number) =>
  `02:5e:10:00:${[device, index].map((part) => (part % 256).toString(16).padStart(2, '0')).join(':')}`;

/** The first is the object storage's, the second an instance's, the third is free. */
export const createVirtualInterfaces = (number: number): VirtualInterface[] =>
  [inHarbour(100 + number, 'STATIC'), inHarbour(150 + number), inHarbour(200 + number, 'STATIC')].map((addressing, index) => ({
    VirtualNetworkInterfaceTyx: `virtual-${index + 1}`,
    PhysicalNetworkInterfaceId: 'port-2',
    MacAddress: macAddress(number, 16 + index),
    MtuSize: 1500,
    ...addressing,
  }));
