/** A device without hardware: HTTPS servers that answer its interfaces, with a state that they share and faults to switch on. */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';
import { serveCompute } from './compute.ts';
import type { Fault } from './faults.ts';
import { runningDevices } from './operations/clusters.ts';
import { takeAlong } from './operations/network.ts';
import { perform } from './operations.ts';
import { createCertificate, openServer } from './server.ts';
import { atCaller, inHarbour } from './state/network.ts';
import { createState, type State, type StateOptions } from './state.ts';
import type { Cluster, Device } from './types.ts';
import { type Answer, errorAnswer, outage, Refusal, readCall, send, signInPage } from './wire.ts';

interface DeviceOptions extends StateOptions {
  /**
   * With 0 the system picks a free port, and `address` tells which one it was.
   */
  port?: number;
  cluster?: Cluster;
  /** Milliseconds by which the fault "slow" delays an answer. */
  slowTime?: number;
}

let count = 0;

export async function startDevice({ port = 0, slowTime = 10_000, cluster, ...options }: DeviceOptions = {}): Promise<Device> {
  // Numbers run from 1 to 40 and then start again, so the storage addresses are made from 101 to
  // 140. The 41st device in a process shares its number with the first.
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
  // `device` is assigned further down, so this function, like `serve` and `hasFault`, can run only
  // after that.
  const isAway = () => !device.isReachable;
  const server = await openServer({ host, port, certificate, isAway, serve });
  // This server is opened before the state is made, because the state needs its port.
  const compute = await openServer({
    host,
    certificate: computeCertificate,
    // The compute service can be reached while the device itself can, is unlocked, and has its
    // `ruxel` service active.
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
    // The faults are read anew at each question, so a test can switch them at any time; the key
    // under which one stands does not matter here.
    hasFault: (fault) => Object.values(device.faults).includes(fault),
  });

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
    // Reading the state through `device` settles it first. The local `state` skips that step, so
    // code that needs the current state has to go through the getter.
    get state() {
      state.settle();
      return state;
    },
    cluster,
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
      // This needs the old address, which the next line overwrites.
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

  // A call is read, recorded, then answered or spoiled by a fault. If reading it fails, `fault` is
  // still undefined and the error goes out as it is.
  async function serve(request: IncomingMessage, response: ServerResponse) {
    let fault: Fault | undefined;
    let answer: Answer;
    const before = device.address;
    try {
      const call = await readCall(request);
      device.requests.push(call);
      const [about] = Object.values(call.input);
      // The narrowest key wins: with `{ ServiceId: 'nfs' }` as input, `StartService nfs` comes
      // before `StartService`, and that before `all`. The first member of the input decides.
      fault = device.faults[`${call.operation} ${about}`] ?? device.faults[call.operation] ?? device.faults.all;
      if (fault === 'out-of-reach') {
        state.awayUntil = Date.now() + state.restartTime;
        return server.hangUp();
      }
      if (fault === 'slow') await pause(slowTime);
      if (fault === 'unknown-error') throw new Refusal('GremlinException', 'There is a gremlin in the device.', 500);
      if (fault === 'out-of-order') answer = outage;
      else answer = fault === 'sign-in-page' ? signInPage : perform(call, device);
    } catch (error) {
      answer = errorAnswer(error);
    }
    // Consequences for the connection wait until the answer is sent; otherwise a caller who
    // reboots or moves the device would not get one.
    await send(response, answer, fault);
    // The shutdown is asked about first, since it closes the device for good, while an absent one
    // merely hangs up and comes back.
    if (device.state.isShutDown) await device.close();
    else if (!device.isReachable) server.hangUp();
    else if (device.address !== before) await moveServers();
  }

  async function moveServers() {
    // The address is split at its colon, which works for IPv4 addresses and names.
    const [to = ''] = device.address.split(':');
    await Promise.all([server.move(to), compute.move(to)]);
  }

  return device;
}

const isStoppedCompute = ({ ServiceId, Status }: State['services'][number]) => ServiceId === 'ruxel' && Status.State !== 'ACTIVE';
