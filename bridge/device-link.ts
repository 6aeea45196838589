import { setTimeout as pause } from 'node:timers/promises';
import type { Input } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { createHttpHandler } from '../service-client/runtime/http.ts';
import { waitFor } from '../service-client/runtime/wait.ts';
import type { DeviceStatus } from './contract.ts';
import type { Log } from './log.ts';
import { problemOf } from './problem.ts';

/** Milliseconds after which a device that says nothing counts as silent. */
const patience = 4000;

/** The connection to one device, and what is known of its state. */
export interface DeviceLink {
  describe(): Promise<DeviceStatus>;
  /** Ends when the device has accepted the unlock material; the rest of its way shows in `describe`. */
  unlock(material: Input<typeof model, 'UnlockDevice'>): Promise<void>;
}

export interface LinkOptions {
  readonly endpoint: URL;
  readonly fingerprint?: string | undefined;
  readonly documents: ServiceDocuments;
  readonly log: Log;
  readonly logFault: Log;
  readonly onCallEnd: (status: number | undefined) => void;
}

export function openDeviceLink({ endpoint, fingerprint, documents, log, logFault, onCallEnd }: LinkOptions): DeviceLink {
  let status: DeviceStatus = {};
  /** While a waiter asks the device, nobody else needs to. */
  let isWatched = false;
  /** What was logged since the device last answered: while it stays away, it fails in the same ways every few seconds. */
  const told = new Set<string>();

  const client: Client<typeof model> = {
    documents,
    endpoint,
    send: createHttpHandler({ fingerprint }),
    logger: { warn: (message) => log(message, { device: endpoint.host }) },
    onEnd: onCallEnd,
    onFailure: (operation, input, error) => {
      const failure = `${operation} ${error}`;
      if (!told.has(failure)) log(`${operation} failed`, { device: endpoint.host, input, error });
      told.add(failure);
    },
  };

  const askState = () => call(client, 'DescribeDevice', {}, { timeout: patience });

  function note({ output, error }: { output?: Awaited<ReturnType<typeof askState>>; error?: unknown }) {
    if (!output) {
      const problem = problemOf(error);
      // A fault of Tessary itself says nothing of the device.
      if (problem.kind === 'unexpected') throw error;
      status = { ...status, problem };
      return;
    }
    if (status.problem) log('The device answers again', { device: endpoint.host, lastAnswer: status.answeredAt });
    told.clear();
    const lockState = output.UnlockStatus?.State;
    status = { lockState, answeredAt: new Date(), unlocking: lockState === 'UNLOCKED' ? undefined : status.unlocking };
  }

  async function watchUnlocking() {
    if (isWatched) return;
    isWatched = true;
    try {
      const { outcome } = await waitFor(client, 'Unlocked', {}, { timeout: patience, onAttempt: note });
      if (outcome !== 'reached') status = { ...status, unlocking: outcome };
      log(`Unlocking ended: ${outcome}`, { device: endpoint.host });
    } catch (error) {
      note({ error });
    } finally {
      isWatched = false;
    }
  }

  return {
    async describe() {
      if (!isWatched) {
        await askState().then(
          (output) => note({ output }),
          (error) => note({ error }),
        );
      }
      return status;
    },
    async unlock(material) {
      await call(client, 'UnlockDevice', material);
      status = { ...status, unlocking: undefined };
      // Right after it has accepted, a device may still call itself locked, which would pass for a failure.
      pause(patience / 2)
        .then(watchUnlocking)
        .catch((error) => logFault('The unlocking cannot be watched', { device: endpoint.host, error }));
    },
  };
}
