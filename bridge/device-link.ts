import { setTimeout as pause } from 'node:timers/promises';
import type { Input, OperationName, Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { ConnectionError, hasNotArrived, ServiceError, SilenceError, statusOf } from '../service-client/runtime/errors.ts';
import { createHttpHandler, filled, limited, type SendOptions, timed } from '../service-client/runtime/http.ts';
import { waitFor } from '../service-client/runtime/wait.ts';
import { absences, isUpdating, openAbsence } from './absence.ts';
import type { DeviceStatus } from './contract.ts';
import { openFailureLog } from './failure-log.ts';
import type { Log } from './log.ts';
import { ProblemError, problemOf } from './problem.ts';
import { shown } from './shown.ts';
import { wholeList } from './whole-list.ts';

type DeviceModel = typeof model;

/** Milliseconds after which a device that says nothing counts as silent, unless it is known to take longer. */
const usualTimeout = 4000;
const longestTimeout = 30_000;

/** Bytes of an answer to what is asked of all devices all the time. One that sends more would slow down the work with the others. */
const longestLook = 200_000;

/** Whether there is no connection any more. A device that only takes long for an answer may be well. */
const isCutOff = (error: unknown) => error instanceof ConnectionError && (!(error instanceof SilenceError) || hasNotArrived(error));

/** Whether the device has accepted what it was told, though the rest of its answer is damaged. */
const saysYes = (error: unknown) => !(error instanceof ServiceError) && Number(statusOf(error)) < 300;

/** The connection to one device, and what is known of its state. */
export interface DeviceLink {
  readonly endpoint: URL;
  readonly status: DeviceStatus;
  /** The address from which the last call was answered. */
  readonly peer: string | undefined;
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
  callWhole(operation: OperationName<DeviceModel>, input: object, options?: SendOptions): Promise<object>;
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
  const failures = openFailureLog(log, { device: endpoint.host });

  const send = createHttpHandler({ fingerprint });
  let peer: string | undefined;
  const client: Client<DeviceModel> = {
    documents,
    endpoint,
    async send(request, options) {
      if (status.problem?.kind === 'otherDevice') throw new ProblemError(status.problem);
      const answer = await send(request, options);
      peer = answer.peer;
      const isWebPage = answer.status === 200 && String(answer.headers['content-type']).startsWith('text/html');
      // Devices send none: something answers in their place. What is begun to be read ends with the loop.
      if (isWebPage) for await (const _ of answer.body) throw new ProblemError({ kind: 'webPage' });
      return answer;
    },
    logger: { warn: (message) => log(message, { device: endpoint.host }) },
    onEnd: onCallEnd,
    onFailure: failures.note,
  };

  /** For what the device is asked all the time. */
  const looking: Client<DeviceModel> = { ...client, send: (...call) => timed(limited(filled(send), longestLook), longestTimeout)(...call) };

  /** How long it is waited for. Nobody knows yet how much a new device needs. */
  const currentTimeout = () =>
    status.answeredAt ? Math.min(Math.max(2 * (status.answerTime ?? 0), usualTimeout), longestTimeout) : longestTimeout;
  const look = (timeout: number) => ({ timeout, connectTimeout: usualTimeout });

  /** Looks are counted: the answer to an older one does not undo that to a newer. */
  let looks = 0;
  let newest = 0;
  async function ask() {
    const number = ++looks;
    const begin = performance.now();
    const answer = await call(looking, 'DescribeDevice', {}, look(longestTimeout)).then(
      (output) => ({ output }),
      (error) => ({ error }),
    );
    // It may also be from before an unlocking that began meanwhile.
    if (number < newest || isWatched) return;
    newest = number;
    if ('output' in answer) status = { ...status, answerTime: Math.round(performance.now() - begin) };
    note(answer);
  }
  /** Whether an answer came that nobody waited for any more. */
  let hasNews = false;
  const absence = openAbsence();

  function note({ output, error }: { output?: Output<DeviceModel, 'DescribeDevice'>; error?: unknown }) {
    if (!output) {
      const problem = problemOf(error);
      // A fault of Tessary itself says nothing of the device.
      if (problem.kind === 'unexpected') throw error;
      status = { ...status, problem, away: absence.whileItFails(problem.kind, isUpdating(status) ? status.answeredAt : undefined) };
      return;
    }
    if (deviceId && output.DeviceId && output.DeviceId !== deviceId) {
      if (status.problem?.kind !== 'otherDevice') log('Another device answers', { device: endpoint.host });
      status = { ...status, problem: { kind: 'otherDevice' }, away: undefined };
      return;
    }
    if (status.problem) {
      log('The device answers again', { device: endpoint.host, lastAnswer: status.answeredAt });
      failures.clear();
    }
    const lockState = output.UnlockStatus?.State;
    const isUnlocked = lockState === 'UNLOCKED';
    status = {
      lockState,
      answeredAt: new Date(),
      answerTime: status.answerTime,
      description: shown(output),
      unlocking: isUnlocked ? undefined : status.unlocking,
      unlockingSince: lockState === 'UNLOCKING' ? status.unlockingSince : undefined,
      ...absence.whenItAnswers(lockState),
      alerts: isUnlocked ? status.alerts : undefined,
      software: isUnlocked ? status.software : undefined,
    };
  }

  /** What a device tells of itself only while it is unlocked. It may lock itself in between, and older ones don't know each call. */
  async function askMore() {
    const keep = (more: Partial<DeviceStatus>) => {
      if (status.lockState === 'UNLOCKED') status = { ...status, ...more };
    };
    const answers = await Promise.allSettled([
      call(looking, 'ListAlerts', {}, look(longestTimeout)).then(({ Alerts }) => keep({ alerts: Alerts })),
      call(looking, 'DescribeDeviceSoftware', {}, look(longestTimeout)).then((software) => keep({ software })),
    ]);
    // It went away since it told its state. The next look would notice that only seconds later.
    const [error] = answers.flatMap((answer) => (answer.status === 'rejected' && isCutOff(answer.reason) ? answer.reason : []));
    if (error && answers.every(({ status: outcome }) => outcome === 'rejected')) note({ error });
  }
  let askingMore: Promise<void> | undefined;

  async function watchUnlocking() {
    if (isWatched) return;
    isWatched = true;
    try {
      // Right after it has accepted, a device may still call itself locked, which would pass for a failure.
      await pause(usualTimeout / 2);
      const { outcome } = await waitFor(looking, 'Unlocked', {}, { ...look(currentTimeout()), onAttempt: note });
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
    get peer() {
      return peer;
    },
    async describe() {
      if (isWatched) return status;
      if (!hasNews) {
        const asking = ask();
        const isLate = await Promise.race([asking, pause(currentTimeout(), true)]);
        if (isWatched) return status;
        if (isLate) {
          void asking.then(() => {
            hasNews = !status.problem;
          });
          // The answer to an earlier question may have come meanwhile.
          if (!hasNews) {
            const silence = new SilenceError(endpoint.host, currentTimeout());
            failures.note('DescribeDevice', {}, silence);
            note({ error: silence });
          }
        }
      }
      hasNews = false;
      if (status.lockState === 'UNLOCKED' && !status.problem) {
        askingMore ??= askMore().finally(() => {
          askingMore = undefined;
        });
        // What it says of itself is told at once, though it may take long for the rest.
        await Promise.race([askingMore, pause(1000)]);
      }
      return status;
    },
    async unlock(material) {
      await call(client, 'UnlockDevice', material);
      const now = new Date();
      status = { ...status, lockState: 'UNLOCKING', problem: undefined, unlocking: undefined, answeredAt: now, unlockingSince: now };
      watchUnlocking().catch((error) => logFault('The unlocking cannot be watched', { device: endpoint.host, error }));
    },
    call: (operation, input, options) => call(client, operation, input, options),
    async callWhole(operation, input, options) {
      const reason = absences[operation];
      const wasUnlocked = status.lockState === 'UNLOCKED' && !status.problem;
      let isAccepted = true;
      const output = await wholeList(client, operation, input, options).catch(async (error) => {
        if (reason && saysYes(error)) return {};
        // Some are gone before they have answered. One that still answers has not done it.
        const isGone = reason && isCutOff(error) && !hasNotArrived(error) && (await this.describe()).problem?.kind === 'silent';
        if (!isGone) throw error;
        isAccepted = false;
        return {};
      });
      // An update takes its time before the device restarts, and may fail.
      if (reason === 'update' && !status.problem) status = { ...status, software: { ...status.software, InstallState: 'INSTALLING' } };
      else if (reason) status = { ...status, ...absence.begin({ reason, isAccepted, wasUnlocked }) };
      return output;
    },
  };
}
