/** A device without hardware: an HTTPS server that answers the management interface, keeps state and has faults to switch on. */
import { randomUUID, X509Certificate } from 'node:crypto';
import { once } from 'node:events';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { createServer } from 'node:https';
import type { AddressInfo, Socket } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { generate } from 'selfsigned';
import { perform } from './operations.ts';
import { createState, type State, type StateOptions } from './state.ts';
import { type Answer, type Call, errorAnswer, Refusal, readCall, send } from './wire.ts';

export const faults = {
  slow: 'answers late',
  cut: 'ends the connection in the middle of an answer',
  'half-json': 'answers with half a JSON text',
  'wrong-length': 'announces a longer answer than it sends, then ends the connection',
  'unknown-error': 'answers with an error that nobody knows',
  stuck: 'never gets from "UNLOCKING" to "UNLOCKED"',
};

export type Fault = keyof typeof faults;

export interface Device {
  /** host:port */
  readonly address: string;
  /** SHA-256 of the certificate. */
  readonly fingerprint: string;
  readonly unlockMaterial: { readonly ManifestSecret: string; readonly AuthenticationChallenge: Readonly<Record<string, string>> };
  readonly state: State;
  /** By operation; `all` counts for those that have none of their own. */
  faults: { [operation: string]: Fault | undefined };
  /** In the order in which they came. */
  readonly requests: Call[];
  /** Shows a new certificate from now on. Open connections end. */
  renewCertificate(): Promise<void>;
  close(): Promise<void>;
}

interface DeviceOptions extends StateOptions {
  port?: number;
  /** Milliseconds by which the fault "slow" delays an answer. */
  slowTime?: number;
}

export async function startDevice({ port = 0, slowTime = 10_000, ...options }: DeviceOptions = {}): Promise<Device> {
  let certificate = await createCertificate();
  const server = createServer(certificate, serve);
  const connections = new Set<Socket>();
  server.on('connection', (socket: Socket) => {
    connections.add(socket);
    socket.on('close', () => connections.delete(socket));
  });
  const hangUp = () => {
    for (const socket of connections) socket.destroy();
  };

  server.listen(port, '127.0.0.1');
  await once(server, 'listening');

  const device: Device = {
    address: `127.0.0.1:${(server.address() as AddressInfo).port}`,
    get fingerprint() {
      return new X509Certificate(certificate.cert).fingerprint256;
    },
    unlockMaterial: { ManifestSecret: randomUUID(), AuthenticationChallenge: { Serial: randomUUID(), Code: randomUUID() } },
    state: createState(options, () => Object.values(device.faults).includes('stuck')),
    faults: {},
    requests: [],
    async renewCertificate() {
      certificate = await createCertificate();
      server.setSecureContext(certificate);
      hangUp();
      // Until callers have noticed, they would send their next call into a dead connection.
      await pause(20);
    },
    async close() {
      const closed = new Promise((resolve) => server.close(resolve));
      hangUp();
      await closed;
    },
  };

  async function serve(request: IncomingMessage, response: ServerResponse) {
    let fault: Fault | undefined;
    let answer: Answer;
    try {
      const call = await readCall(request);
      device.requests.push(call);
      fault = device.faults[call.operation] ?? device.faults.all;
      if (fault === 'slow') await pause(slowTime);
      if (fault === 'unknown-error') throw new Refusal('GremlinException', 'There is a gremlin in the device.', 500);
      answer = perform(call, device);
    } catch (error) {
      answer = errorAnswer(error);
    }
    await send(response, answer, fault);
    if (device.state.isShutDown) await device.close();
  }

  return device;
}

async function createCertificate() {
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }], { keyType: 'ec', algorithm: 'sha256' });
  return { key, cert };
}
