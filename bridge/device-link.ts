import { setTimeout as pause } from 'node:timers/promises';
import type { Input, OperationName, Output } from '../service-client/definition/values.ts';
import { nameTimeout } from '../service-client/runtime/addresses.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { ConnectionError, hasNotArrived, ServiceError, SilenceError, statusOf } from '../service-client/runtime/errors.ts';
import type { SendOptions } from '../service-client/runtime/http.ts';
import { absences } from './absence.ts';
import { wholeCapacity } from './capacity.ts';
import type { DeviceStatus, Problem } from './contract.ts';
import { type DeviceModel, longestTimeout, openDeviceClient, usualTimeout } from './device-client.ts';
import { type Known, learn, type News } from './device-status.ts';
import { openFailureLog } from './failure-log.ts';
import type { Log } from './log.ts';
import { problemOf } from './problem.ts';
import { shown } from './shown.ts';
import { type Look, openUnlocking } from './unlocking.ts';
import { wholeList } from './whole-list.ts';
import { createVocabulary } from './words.ts';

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
  /** Calls an operation as the page does: a list comes with all its pages, and after some orders, like a restart, the device goes away. */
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
  known: before = {},
}: LinkOptions): DeviceLink {
  // What an earlier link has told the device counts until it is back.
  const order = before.away && { ...before.away, isAccepted: true, hasBeenSilent: true };
  let known: Known = { status: before, order };
  const note = (news: News) => {
    known = learn(known, news);
  };
  /** When the device gave the answer that was told last. */
  let toldAt = before.answeredAt;
  const failures = openFailureLog(log, { device: endpoint.host });
  const vocabulary = createVocabulary();

  const connection = openDeviceClient({
    documents,
    endpoint,
    fingerprint,
    isOther: () => known.status.problem?.kind === 'otherDevice',
    logger: { warn: (message) => log(message, { device: endpoint.host }) },
    onEnd: onCallEnd,
    onFailure: failures.note,
  });
  const { client, looking } = connection;

  /** Looks are counted: the answer to an older one does not undo that to a newer. */
  let looks = 0;
  let newest = 0;
  const unlocking = openUnlocking(looking, noteLook, (outcome) => {
    if (outcome) log(`Unlocking ended: ${outcome}`, { device: endpoint.host });
    if (outcome && outcome !== 'reached') note({ unlocking: outcome });
    toldAt = known.status.answeredAt;
    // Answers to what was asked before are old.
    newest = ++looks;
  });

  /** How long it is waited for, its name included. Nobody knows yet how much a new device needs. */
  const currentTimeout = () => {
    const { answeredAt, answerTime = 0 } = known.status;
    const usual = Math.max(2 * answerTime, usualTimeout) + nameTimeout(endpoint.hostname);
    return answeredAt ? Math.min(usual, longestTimeout) : longestTimeout;
  };

  async function ask() {
    const number = ++looks;
    const begin = performance.now();
    const answer = await call(looking, 'DescribeDevice', {}).then(
      (output): Look => ({ output, answerTime: Math.round(performance.now() - begin) }),
      (error): Look => ({ error }),
    );
    // It may also be from before an unlocking that began meanwhile.
    if (number < newest || unlocking.isWatched) return;
    newest = number;
    noteLook(answer);
  }

  /** Asks the device how it is. One that takes longer than it used to counts as silent until its answer comes. */
  async function look() {
    const asking = ask();
    const isLate = await Promise.race([asking, pause(currentTimeout(), true)]);
    if (!isLate) return;
    asking.catch((error) => logFault('A late answer cannot be read', { device: endpoint.host, error }));
    // The answer to an earlier question may have come meanwhile.
    if (unlocking.isWatched || known.status.answeredAt !== toldAt) return;
    const error = new SilenceError(endpoint.host, currentTimeout());
    failures.note('DescribeDevice', {}, error);
    noteLook({ error });
  }

  function noteLook({ output, error, answerTime }: Look) {
    const { status } = known;
    const isOther = deviceId && output?.DeviceId && output.DeviceId !== deviceId;
    if (output && !isOther) {
      if (status.problem) {
        log('The device answers again', { device: endpoint.host, lastAnswer: status.answeredAt });
        failures.clear();
      }
      const whole = { ...output, DeviceCapacities: output.DeviceCapacities?.map(wholeCapacity) };
      return note({ description: vocabulary.understand('DescribeDevice', shown(whole)), answerTime });
    }
    const problem: Problem = isOther ? { kind: 'otherDevice' } : problemOf(error);
    // A fault of Tessary itself says nothing of the device.
    if (problem.kind === 'unexpected') throw error;
    if (isOther && status.problem?.kind !== 'otherDevice') log('Another device answers', { device: endpoint.host });
    note({ problem });
  }

  /** Calls the device in its words, and gives the answer in Tessary's. */
  async function tell<Name extends OperationName<DeviceModel>>(
    through: Client<DeviceModel>,
    operation: Name,
    input: Input<DeviceModel, Name>,
    options?: SendOptions,
  ) {
    return vocabulary.understand(operation, await call(through, operation, vocabulary.say(operation, input), options));
  }

  /** What a device tells of itself only while it is unlocked. Older ones don't know each call. */
  async function askMore() {
    const answers = await Promise.allSettled([
      tell(looking, 'ListAlerts', {}).then(
        // Without any, devices leave out the list.
        ({ Alerts = [] }) => note({ details: { alerts: Alerts, missedAlerts: 0 } }),
        (error) => {
          note({ details: { missedAlerts: (known.status.missedAlerts ?? 0) + 1 } });
          throw error;
        },
      ),
      tell(looking, 'DescribeDeviceSoftware', {}).then((software) => note({ details: { software } })),
    ]);
    // It went away since it told its state. The next look would notice that only seconds later.
    const [error] = answers.flatMap((answer) => (answer.status === 'rejected' && isCutOff(answer.reason) ? answer.reason : []));
    if (error && answers.every(({ status }) => status === 'rejected')) noteLook({ error });
  }
  let askingMore: Promise<void> | undefined;

  return {
    endpoint,
    get status() {
      return known.status;
    },
    get peer() {
      return connection.peer;
    },
    async describe() {
      // An answer that came when nobody waited for it any more is told first.
      if (!unlocking.isWatched && (known.status.problem || known.status.answeredAt === toldAt)) await look();
      toldAt = known.status.answeredAt;
      if (!unlocking.isWatched && known.status.lockState === 'UNLOCKED' && !known.status.problem) {
        askingMore ??= askMore().finally(() => {
          askingMore = undefined;
        });
        // What it says of itself is told at once, though it may take long for the rest.
        await Promise.race([askingMore, pause(1000)]);
      }
      return known.status;
    },
    async unlock(material) {
      await call(client, 'UnlockDevice', material).catch(async (error) => {
        const { lockState = '', problem } = error instanceof ServiceError ? await this.describe() : {};
        // It has no use for the material when a colleague was quicker.
        if (problem || !['UNLOCKING', 'UNLOCKED'].includes(lockState)) throw error;
      });
      // A colleague may have been so quick that it is over.
      if (known.status.lockState === 'UNLOCKED' && !known.status.problem) return;
      note({ unlocking: 'begun' });
      unlocking.watch().catch((error) => logFault('The unlocking cannot be watched', { device: endpoint.host, error }));
    },
    call: (operation, input, options) => tell(client, operation, input, options),
    async callWhole(operation, input, options) {
      const reason = absences[operation];
      const stateBefore = known.status.problem ? undefined : known.status.lockState;
      let isAccepted = true;
      const telling = wholeList(client, operation, vocabulary.say(operation, input), options).catch(async (error) => {
        if (reason && saysYes(error)) return {};
        // Some are gone before they have answered. One that still answers has not done it.
        const isGone = reason && isCutOff(error) && !hasNotArrived(error) && (await this.describe()).problem?.kind === 'silent';
        if (!isGone) throw error;
        isAccepted = false;
        return {};
      });
      if (reason) unlocking.noteLeaving(telling);
      const output = await telling;
      if (reason) note({ order: { reason, isAccepted, stateBefore } });
      if (reason && isAccepted) unlocking.end();
      return vocabulary.understand(operation, output);
    },
  };
}
