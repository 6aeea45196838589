/** What a device has and is when it is switched on. Most of it is kept as the answers tell it. */
export type LockState = 'LOCKED' | 'UNLOCKING' | 'UNLOCKED';
export type State = ReturnType<typeof createState>;

export interface StateOptions {
  lockState?: LockState;
  /** Milliseconds from "UNLOCKING" to "UNLOCKED". */
  unlockTime?: number;
  /** Bytes of each log. */
  logSize?: number;
}

export function createState({ lockState = 'LOCKED', unlockTime = 1500, logSize = 1_000_000 }: StateOptions, isStuck: () => boolean) {
  let changedAt = Date.now();
  return {
    /** "UNLOCKING" becomes "UNLOCKED" by itself. */
    get lockState() {
      if (lockState === 'UNLOCKING' && Date.now() - changedAt >= unlockTime && !isStuck()) lockState = 'UNLOCKED';
      return lockState;
    },
    set lockState(next) {
      lockState = next;
      changedAt = Date.now();
    },
    /** The device still answers the call that shuts it down, and no more. */
    isShutDown: false,
    features: { RemoteManagementState: 'DISABLED', RemoteMonitoringState: 'ENABLED' },
    software: { InstalledVersion: '3.2.1', InstallState: 'INSTALLED', CertificateExpiry: '2031-05-01T00:00:00Z' },
    capacities: [
      capacity('Storage', 'Byte', 42_000_000_000_000, 1_500_000_000_000),
      capacity('Memory', 'Byte', 208_000_000_000, 16_000_000_000),
      capacity('Processor', 'Core', 52, 4),
    ],
    physicalInterfaces: [port(1, 'RJ45'), port(2, 'SFP28'), port(3, 'QSFP28')],
    virtualInterfaces: [] as VirtualInterface[],
    services: [service('nfs', 2049, 'INACTIVE'), service('objects', 9443, 'ACTIVE'), service('compute', 9444, 'ACTIVE')],
    tags: [{ Key: 'Site', Value: 'Demo' }],
    alerts: [
      alert('hardware', 'FanSpeed', 'OK', 'WARNING'),
      alert('hardware', 'Temperature', 'ALERTING', 'CRITICAL'),
      alert('storage', 'FreeSpace', 'OK', 'WARNING'),
    ],
    logs: ['system', 'network', 'nfs'].map((name) => ({ LogTyx: `log-${name}`, LogType: name, EstimatedSizeBytes: logSize })),
  };
}

export interface Addressing {
  IpAddressAssignment: string;
  IpAddress: string;
  Netmask: string;
  DefaultGateway?: string | undefined;
}

interface VirtualInterface extends Addressing {
  VirtualNetworkInterfaceTyx: string;
  PhysicalNetworkInterfaceId: string;
  MacAddress: string;
  MtuSize: number;
}

export const addressFromNetwork = (host: number): Addressing => ({
  IpAddressAssignment: 'DHCP',
  IpAddress: `192.0.2.${host}`,
  Netmask: '255.255.255.0',
  DefaultGateway: '192.0.2.1',
});

const port = (number: number, connector: string) => ({
  PhysicalNetworkInterfaceId: `port-${number}`,
  PhysicalConnectorType: connector,
  MacAddress: `02:00:5e:00:00:0${number}`,
  MtuSize: 1500,
  ...addressFromNetwork(10 + number),
});

const capacity = (name: string, unit: string, total: number, used: number) => ({
  Name: name,
  Unit: unit,
  Total: total,
  Used: used,
  Available: total - used,
});

const service = (id: string, port: number, state: string) => ({
  ServiceId: id,
  Autostart: state === 'ACTIVE',
  Status: { State: state },
  Storage: { TotalSpaceBytes: 42_000_000_000_000, FreeSpaceBytes: 40_500_000_000_000 },
  Endpoints: [{ Protocol: id === 'nfs' ? 'nfs' : 'https', Port: port, Host: '192.0.2.11' }],
  ServiceConfiguration: { AllowedHosts: [] as string[] },
});

const alert = (namespace: string, name: string, state: string, level: string) => ({
  Tyx: `alert-${namespace}-${name}`,
  Namespace: namespace,
  Name: name,
  DisplayName: name,
  State: state,
  Level: level,
  Subscription: { State: 'SUBSCRIBED', Channels: ['email'] },
  LastUpdatedTimestamp: 1_767_225_600.25,
});
