import { setTimeout as pause } from 'node:timers/promises';
import type { Input, OperationName, Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { SilenceError } from '../service-client/runtime/errors.ts';
import { createHttpHandler, limited, type SendOptions } from '../service-client/runtime/http.ts';
import { waitFor } from '../service-client/runtime/wait.ts';
import type { DeviceStatus } from './contract.ts';
import type { Log } from './log.ts';
import { ProblemError, problemOf } from './problem.ts';
import { wholeList } from './whole-list.ts';

type DeviceModel = typeof model;

/** Milliseconds after which a device that says nothing counts as silent, unless it is known to take longer. */
const usualPatience = 4000;
const longestPatience = 30_000;

/** Bytes of an answer to what is asked of all devices all the time. One that sends more would slow down the work with the others. */
const longestLook = 200_000;

/** The calls after which a device goes away. */
const absences: { readonly [operation: string]: NonNullable<DeviceStatus['away']>['reason'] } = {
  RebootDevice: 'restart',
  ShutdownDevice: 'shutDown',
};

/** For how many milliseconds a device may be away that was told to go. */
const longestAbsences = { restart: 15 * 60_000, update: 60 * 60_000, shutDown: Number.POSITIVE_INFINITY };

/** Milliseconds in which a failure that comes again is not logged again. */
const quietTime = 600_000;

/** The connection to one device, and what is known of its state. */
export interface DeviceLink {
  readonly endpoint: URL;
  readonly status: DeviceStatus;
  /** Asks the device how it is. */
  describe(): Promise<DeviceStatus>;
  /** Ends when the device has accepted the unlock material; the rest of its way shows in `describe`. */
  unlock(material: Input<DeviceModel, 'UnlockDevice'>): Promise<void>;
  call<Name extends OperationName<DeviceModel>>(
    operation: Name,
    input: Input<DeviceModel, Name>,
    options?: SendOptions,
  ): Promise<Output<DeviceModel, Name>>;
  /** Calls a listing operation for all its pages. */
  callWhole(operation: OperationName<DeviceModel>, input: object): Promise<object>;
}

export interface LinkOptions {
  readonly endpoint: URL;
  readonly fingerprint?: string | undefined;
  /** The device's own id: whoever tells another one is another device. */
  readonly deviceId?: string | undefined;
  readonly documents: ServiceDocuments;
  readonly log: Log;
  readonly logFault: Log;
  readonly onCallEnd: (status: number | undefined) => void;
  /** What an earlier link knew. */
  readonly known?: DeviceStatus | undefined;
}

export function openDeviceLink({
  endpoint,
  fingerprint,
  deviceId,
  documents,
  log,
  logFault,
  onCallEnd,
  known = {},
}: LinkOptions): DeviceLink {
  let status = known;
  /** While a waiter asks the device, nobody else needs to. */
  let isWatched = false;
  /** When each failure was logged: a device that stays away, or does not know a call, fails in the same ways every few seconds. */
  const told = new Map<string, number>();

  const send = createHttpHandler({ fingerprint });
  const client: Client<DeviceModel> = {
    documents,
    endpoint,
    async send(request, options) {
      if (status.problem?.kind === 'otherDevice') throw new ProblemError(status.problem);
      return send(request, options);
    },
    logger: { warn: (message) => log(message, { device: endpoint.host }) },
    onEnd: onCallEnd,
    onFailure: (operation, input, error) => {
      const failure = `${operation} ${error}`;
      if (Date.now() - (told.get(failure) ?? 0) < quietTime) return;
      told.set(failure, Date.now());
      log(`${operation} failed`, { device: endpoint.host, input, error });
    },
  };

  /** For what the device is asked all the time. */
  const looking: Client<DeviceModel> = { ...client, send: (request, options) => limited(send, longestLook)(request, options) };

  /** Nobody knows yet how long a new device takes. */
  let patience = known.answeredAt ? usualPatience : longestPatience;
  const look = (timeout: number) => ({ timeout, connectTimeout: usualPatience });

  /** The look that is under way. */
  let asking: Promise<void> | undefined;
  async function ask() {
    const begin = performance.now();
    try {
      const output = await call(looking, 'DescribeDevice', {}, look(longestPatience));
      patience = Math.min(Math.max(2 * (performance.now() - begin), usualPatience), longestPatience);
      // It is from before an unlocking that began meanwhile.
      if (!isWatched) note({ output });
    } catch (error) {
      if (!isWatched) note({ error });
    } finally {
      asking = undefined;
    }
  }

  function note({ output, error }: { output?: Output<DeviceModel, 'DescribeDevice'>; error?: unknown }) {
    if (!output) {
      const problem = problemOf(error);
      // A fault of Tessary itself says nothing of the device.
      if (problem.kind === 'unexpected') throw error;
      // While it starts, it may also answer with faults. A certificate that is not the trusted one is another matter.
      const mayBeAway = ['silent', 'unreadable', 'failed'].includes(problem.kind);
      status = { ...status, problem, away: mayBeAway ? awayNow() : undefined };
      return;
    }
    if (deviceId && output.DeviceId && output.DeviceId !== deviceId) {
      if (status.problem?.kind !== 'otherDevice') log('Another device answers', { device: endpoint.host });
      status = { ...status, problem: { kind: 'otherDevice' }, away: undefined };
      return;
    }
    if (status.problem) {
      log('The device answers again', { device: endpoint.host, lastAnswer: status.answeredAt });
      told.clear();
    }
    const lockState = output.UnlockStatus?.State;
    const isUnlocked = lockState === 'UNLOCKED';
    // A device that is to restart may answer for a moment longer.
    const isBack = status.problem !== undefined || lockState !== status.lockState;
    status = {
      lockState,
      answeredAt: new Date(),
      description: output,
      unlocking: isUnlocked ? undefined : status.unlocking,
      unlockingSince: lockState === 'UNLOCKING' ? status.unlockingSince : undefined,
      away: isBack ? undefined : status.away,
      alerts: isUnlocked ? status.alerts : undefined,
      software: isUnlocked ? status.software : undefined,
    };
  }

  /** Why a device that does not answer is away, if it was told to go. */
  function awayNow(): DeviceStatus['away'] {
    const installs = ['INSTALLING', 'RESTARTING'].includes(status.software?.InstallState ?? '');
    const away = status.away ?? (installs && status.answeredAt ? ({ reason: 'update', since: status.answeredAt } as const) : undefined);
    return away && Date.now() - away.since.getTime() < longestAbsences[away.reason] ? away : undefined;
  }

  /** What a device tells of itself only while it is unlocked. It may lock itself in between, and older ones don't know each call. */
  async function askMore() {
    const [alerts, software] = await Promise.allSettled([
      call(looking, 'ListAlerts', {}, look(patience)),
      call(looking, 'DescribeDeviceSoftware', {}, look(patience)),
    ]);
    status = {
      ...status,
      alerts: alerts.status === 'fulfilled' ? alerts.value.Alerts : status.alerts,
      software: software.status === 'fulfilled' ? software.value : status.software,
    };
    // It went silent since it told its state. The next look would notice that only seconds later.
    const isSilent = [alerts, software].every((answer) => answer.status === 'rejected' && problemOf(answer.reason).kind === 'silent');
    if (isSilent) note({ error: new SilenceError(endpoint.host, patience) });
  }

  async function watchUnlocking() {
    if (isWatched) return;
    isWatched = true;
    try {
      // Right after it has accepted, a device may still call itself locked, which would pass for a failure.
      await pause(usualPatience / 2);
      const { outcome } = await waitFor(looking, 'Unlocked', {}, { ...look(patience), onAttempt: note });
      if (outcome !== 'reached') status = { ...status, unlocking: outcome };
      log(`Unlocking ended: ${outcome}`, { device: endpoint.host });
    } catch (error) {
      note({ error });
    } finally {
      isWatched = false;
    }
  }

  return {
    endpoint,
    get status() {
      return status;
    },
    async describe() {
      if (isWatched) return status;
      asking ??= ask();
      const isLate = await Promise.race([asking, pause(patience, true)]);
      if (isWatched) return status;
      // It may yet answer, and is known to be slow then.
      if (isLate) {
        const silence = new SilenceError(endpoint.host, patience);
        client.onFailure?.('DescribeDevice', {}, silence);
        note({ error: silence });
      }
      if (status.lockState === 'UNLOCKED' && !status.problem) await askMore();
      return status;
    },
    async unlock(material) {
      await call(client, 'UnlockDevice', material);
      const now = new Date();
      status = { ...status, lockState: 'UNLOCKING', problem: undefined, unlocking: undefined, answeredAt: now, unlockingSince: now };
      watchUnlocking().catch((error) => logFault('The unlocking cannot be watched', { device: endpoint.host, error }));
    },
    call: (operation, input, options) => call(client, operation, input, options),
    async callWhole(operation, input) {
      const output = await wholeList(client, operation, input);
      const reason = absences[operation];
      if (reason) status = { ...status, away: { reason, since: new Date() } };
      // It may go away before it says so itself.
      if (operation === 'InstallUpdates') status = { ...status, software: { ...status.software, InstallState: 'INSTALLING' } };
      return output;
    },
  };
}
