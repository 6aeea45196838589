/** A device without hardware: HTTPS servers that answer its interfaces, with a state that they share and faults to switch on. */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';
import { serveCompute } from './compute.ts';
import { runningDevices } from './operations/clusters.ts';
import { takeAlong } from './operations/network.ts';
import { perform } from './operations.ts';
import { createCertificate, openServer } from './server.ts';
import { atCaller, inHarbour } from './state/network.ts';
import { createState, type State, type StateOptions } from './state.ts';
import { type Answer, type Call, errorAnswer, outage, Refusal, readCall, send } from './wire.ts';

export const faults = {
  slow: 'answers late',
  cut: 'ends the connection in the middle of an answer',
  'half-json': 'answers with half a JSON text',
  'wrong-length': 'announces a longer answer than it sends, then ends the connection',
  'unknown-error': 'answers with an error that nobody knows',
  'out-of-order': 'lets a proxy before it answer that nothing works now',
  stuck: 'never gets from "UNLOCKING" to "UNLOCKED"',
  'broken-update': 'fails to install any update',
};

export type Fault = keyof typeof faults;

export interface Device {
  /** host:port */
  readonly address: string;
  /** SHA-256 of the certificate. */
  readonly fingerprint: string;
  readonly unlockMaterial: { readonly ManifestSecret: string; readonly AuthenticationChallenge: Readonly<Record<string, string>> };
  readonly state: State;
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

interface DeviceOptions extends StateOptions {
  port?: number;
  cluster?: Cluster;
  /** Milliseconds by which the fault "slow" delays an answer. */
  slowTime?: number;
}

let count = 0;

export async function startDevice({ port = 0, slowTime = 10_000, cluster, ...options }: DeviceOptions = {}): Promise<Device> {
  const number = (count++ % 40) + 1;
  const { IpAddress: host } = atCaller;
  const storageAddress = inHarbour(100 + number).IpAddress;
  const [firstCertificate, computeCertificate, storageCertificate, oldCertificate] = await Promise.all([
    createCertificate(),
    createCertificate([host]),
    createCertificate([storageAddress]),
    createCertificate(['10.20.9.20'], 15),
  ]);
  let certificate = firstCertificate;
  const isAway = () => !device.isReachable;
  const server = await openServer({ host, port, certificate, isAway, serve });
  const compute = await openServer({
    host,
    certificate: computeCertificate,
    isAway: () => isAway() || device.state.lockState !== 'UNLOCKED' || device.state.services.some(isStoppedCompute),
    serve: (request, response) => serveCompute(request, response, device.state),
  });
  const listed = (name: string, addresses: string[], { cert }: typeof certificate) => ({
    CertificateTyx: `certificate-${name}`,
    SubjectAlternativeNames: addresses,
    Certificate: cert,
  });
  const state = createState(options, {
    number,
    computePort: compute.port,
    certificates: [
      listed('ruxel', [host], computeCertificate),
      listed('lodix', [storageAddress], storageCertificate),
      listed('old', ['10.20.9.20'], oldCertificate),
    ],
    hasFault: (fault) => Object.values(device.faults).includes(fault),
  });
  state.cluster = cluster;

  const device: Device = {
    get address() {
      return `${state.physicalInterfaces[0]?.IpAddress}:${server.port}`;
    },
    get fingerprint() {
      return certificate.fingerprint;
    },
    unlockMaterial: cluster?.members[0]?.unlockMaterial ?? {
      ManifestSecret: randomUUID(),
      AuthenticationChallenge: { Serial: randomUUID(), Code: randomUUID() },
    },
    get state() {
      state.settle();
      return state;
    },
    faults: {},
    requests: [],
    get isReachable() {
      return server.isOpen && Date.now() >= device.state.awayUntil;
    },
    async renewCertificate() {
      certificate = await createCertificate();
      server.show(certificate);
      // Until callers have noticed, they would send their next call into a dead connection.
      await pause(20);
    },
    async move(to) {
      takeAlong(state, state.physicalInterfaces[0]?.IpAddress, to);
      Object.assign(state.physicalInterfaces[0] ?? {}, { IpAddress: to });
      await moveServers();
    },
    async close() {
      runningDevices.delete(device);
      await Promise.all([server.close(), compute.close()]);
    },
  };
  runningDevices.add(device);
  cluster?.members.push(device);

  async function serve(request: IncomingMessage, response: ServerResponse) {
    let fault: Fault | undefined;
    let answer: Answer;
    const before = device.address;
    try {
      const call = await readCall(request);
      device.requests.push(call);
      const [about] = Object.values(call.input);
      fault = device.faults[`${call.operation} ${about}`] ?? device.faults[call.operation] ?? device.faults.all;
      if (fault === 'slow') await pause(slowTime);
      if (fault === 'unknown-error') throw new Refusal('GremlinException', 'There is a gremlin in the device.', 500);
      answer = fault === 'out-of-order' ? outage : perform(call, device);
    } catch (error) {
      answer = errorAnswer(error);
    }
    await send(response, answer, fault);
    if (device.state.isShutDown) await device.close();
    else if (!device.isReachable) server.hangUp();
    else if (device.address !== before) await moveServers();
  }

  async function moveServers() {
    const [to = ''] = device.address.split(':');
    await Promise.all([server.move(to), compute.move(to)]);
  }

  return device;
}

const isStoppedCompute = ({ ServiceId, Status }: State['services'][number]) => ServiceId === 'ruxel' && Status.State !== 'ACTIVE';
