import type { Fault } from './faults.ts';
import type { State } from './state.ts';
import type { Call } from './wire.ts';

export interface Device {
  /** host:port */
  readonly address: string;
  /** SHA-256 of the certificate. */
  readonly fingerprint: string;
  readonly unlockMaterial: { readonly ManifestSecret: string; readonly AuthenticationChallenge: Readonly<Record<string, string>> };
  readonly state: State;
  /** The one that it belongs to. */
  cluster?: Cluster | undefined;
  /** By operation, also with what it is about ("DescribeService lodix"); `all` counts for those that have none of their own. */
  faults: { [operation: string]: Fault | undefined };
  /** Those to the management interface, in the order in which they came. */
  readonly requests: Call[];
  /** It is switched on and does not restart just now. */
  readonly isReachable: boolean;
  /** Shows a new certificate from now on. Open connections end. */
  renewCertificate(): Promise<void>;
  /** Gets another address from the network. Its old one is free for another device then. */
  move(to: string): Promise<void>;
  close(): Promise<void>;
}

/** Devices that are started with the same object are members of one cluster, and have the same unlock material. */
export interface Cluster {
  readonly id: string;
  /** Also those that have left it. */
  readonly members: Device[];
}
