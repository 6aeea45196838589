/*
 * Sets up the four services of a device and the endpoints at which they are reached. Whether a
 * service starts out active follows from whether it is given endpoints, and `endpointsOf` later
 * hides them by state without removing them.
 */
import { atCaller, inHarbour } from './network.ts';

interface Status {
  State: string;
  Details?: string;
}

interface Endpoint {
  Protocol: string;
  Port: number;
  Host: string;
  CertificateAssociation?: { CertificateTyx: string };
}

export interface Service {
  ServiceId: string;
  Autostart: boolean;
  Status: Status;
  /** Kept while the service is stopped, for its next automatic start. */
  Endpoints: Endpoint[];
  ServiceConfiguration: { AllowedHosts?: string[] | undefined };
  notifications: { Enabled: boolean; BrokerEndPoint?: string; Recipients?: string[]; Type?: string; Username?: string; Sender?: string };
}

export const createServices = (number: number, computePort: number): Service[] => [
  service('nfs', []),
  service('lodix', [endpoint('lodix', inHarbour(100 + number).IpAddress)]),
  service('ruxel', [endpoint('ruxel', atCaller.IpAddress, computePort)]),
  service('vantro', []),
];

const service = (id: string, endpoints: Endpoint[]): Service => ({
  ServiceId: id,
  Autostart: endpoints.length > 0,
  Status: { State: endpoints.length > 0 ? 'ACTIVE' : 'INACTIVE' },
  Endpoints: endpoints,
  ServiceConfiguration: {},
  notifications: { Enabled: false },
});

/**
 * Only these two states hide the endpoints; a service in ACTIVATING or ERROR still shows them.
 */
export const endpointsOf = ({ Status, Endpoints }: Service) => (['INACTIVE', 'DEACTIVATING'].includes(Status.State) ? [] : Endpoints);

/**
 * ruxel is not here because `createServices` passes its port. A service without either gets 443.
 */
const usualPorts: Record<string, number> = { nfs: 2049, lodix: 8443, vantro: 8643 };

/**
 * For nfs the spread value is false, which adds no member.
 */
export const endpoint = (service: string, host: string, port = usualPorts[service] ?? 443): Endpoint => ({
  Protocol: service === 'nfs' ? 'nfs' : 'https',
  Port: port,
  Host: host,
  ...(service !== 'nfs' && { CertificateAssociation: { CertificateTyx: `certificate-${service === 'ruxel' ? 'ruxel' : 'lodix'}` } }),
});
