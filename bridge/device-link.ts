import { setTimeout as pause } from 'node:timers/promises';
import type { Input, OperationName, Output } from '../service-client/definition/values.ts';
import type { model } from '../service-client/models/device.ts';
import { nameTimeout } from '../service-client/runtime/addresses.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { ConnectionError, hasNotArrived, ServiceError, SilenceError, statusOf } from '../service-client/runtime/errors.ts';
import { createHttpHandler, filled, type HttpHandler, limited, type SendOptions, timed } from '../service-client/runtime/http.ts';
import { type Waited, waitFor } from '../service-client/runtime/wait.ts';
import { absences } from './absence.ts';
import { wholeCapacity } from './capacity.ts';
import type { DeviceStatus, Problem } from './contract.ts';
import { type Known, learn, type News } from './device-status.ts';
import { openFailureLog } from './failure-log.ts';
import type { Log } from './log.ts';
import { ProblemError, problemOf, WebPageError } from './problem.ts';
import { shown } from './shown.ts';
import { wholeList } from './whole-list.ts';
import { createVocabulary } from './words.ts';

type DeviceModel = typeof model;

/** Milliseconds after which a device that says nothing counts as silent, unless it is known to take longer. */
const usualTimeout = 4000;
const longestTimeout = 30_000;

/** Milliseconds for which a device that has accepted its unlock material may still call itself locked. */
const firstMoments = 10_000;

/** Bytes of an answer to what is asked of all devices all the time. One that sends more would slow down the work with the others. */
const longestLook = 200_000;

/** Whether there is no connection any more. A device that only takes long for an answer may be well. */
const isCutOff = (error: unknown) => error instanceof ConnectionError && (!(error instanceof SilenceError) || hasNotArrived(error));

/** Whether the device has accepted what it was told, though the rest of its answer is damaged. */
const saysYes = (error: unknown) => !(error instanceof ServiceError) && Number(statusOf(error)) < 300;

/**
 * Refuses what something else answers in the place of a device: devices lead nowhere else, and send no web pages but with those statuses that
 * `mayBeOwn`.
 */
function withoutWebPages(send: HttpHandler, mayBeOwn: (status: number) => boolean): HttpHandler {
  return async (request, options) => {
    const answer = await send(request, options);
    const { status, headers, body } = answer;
    const leadsElsewhere = status >= 300 && status < 400;
    const isPage = !mayBeOwn(status) && /^text\/html/i.test(String(headers['content-type']));
    if (!leadsElsewhere && !isPage) return answer;
    const error = new WebPageError(`At ${request.url.host}, a web page came in place of an answer.`);
    // What is begun to be read ends with the loop. An answer without content is no page, whatever it is declared as.
    for await (const _ of body) throw error;
    if (leadsElsewhere) throw error;
    return answer;
  };
}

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

interface Answer {
  readonly output?: Output<DeviceModel, 'DescribeDevice'> | undefined;
  readonly error?: unknown;
  readonly answerTime?: number | undefined;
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
  /** The watching of an unlocking. While its waiter asks the device, nobody else needs to. */
  let watch: AbortController | undefined;
  /** The last order after which the device goes away: it may follow it before it has answered. */
  let leaving: Promise<unknown> | undefined;
  const failures = openFailureLog(log, { device: endpoint.host });
  const vocabulary = createVocabulary();

  const send = createHttpHandler({ fingerprint });
  let peer: string | undefined;
  const client: Client<DeviceModel> = {
    documents,
    endpoint,
    async send(request, options) {
      const { problem } = known.status;
      if (problem?.kind === 'otherDevice') throw new ProblemError(problem);
      // A call that it does not know, a device may refuse with a page of its web server.
      const answer = await withoutWebPages(send, (status) => status >= 400)(request, options);
      peer = answer.peer;
      return answer;
    },
    isStrict: true,
    logger: { warn: (message) => log(message, { device: endpoint.host }) },
    onEnd: onCallEnd,
    onFailure: failures.note,
  };

  /** For what the device is asked all the time. */
  const looking: Client<DeviceModel> = {
    ...client,
    send(...call) {
      // Each device knows its state. Only that it is out of order or busy may be said by a page.
      const sendLook = withoutWebPages(send, (status) => status >= 500 || status === 429);
      return timed(limited(filled(sendLook), longestLook), longestTimeout)(...call);
    },
  };

  /** How long it is waited for, its name included. Nobody knows yet how much a new device needs. */
  const currentTimeout = () => {
    const { answeredAt, answerTime = 0 } = known.status;
    const usual = Math.max(2 * answerTime, usualTimeout) + nameTimeout(endpoint.hostname);
    return answeredAt ? Math.min(usual, longestTimeout) : longestTimeout;
  };
  const within = (timeout: number) => ({ timeout, connectTimeout: usualTimeout });

  /** Looks are counted: the answer to an older one does not undo that to a newer. */
  let looks = 0;
  let newest = 0;
  async function ask() {
    const number = ++looks;
    const begin = performance.now();
    const answer = await call(looking, 'DescribeDevice', {}, within(longestTimeout)).then(
      (output): Answer => ({ output, answerTime: Math.round(performance.now() - begin) }),
      (error): Answer => ({ error }),
    );
    // It may also be from before an unlocking that began meanwhile.
    if (number < newest || watch) return;
    newest = number;
    noteAnswer(answer);
  }

  /** Asks the device how it is. One that takes longer than it used to counts as silent until its answer comes. */
  async function look() {
    const asking = ask();
    const isLate = await Promise.race([asking, pause(currentTimeout(), true)]);
    if (!isLate) return;
    asking.catch((error) => logFault('A late answer cannot be read', { device: endpoint.host, error }));
    // The answer to an earlier question may have come meanwhile.
    if (watch || known.status.answeredAt !== toldAt) return;
    const error = new SilenceError(endpoint.host, currentTimeout());
    failures.note('DescribeDevice', {}, error);
    noteAnswer({ error });
  }

  function noteAnswer({ output, error, answerTime }: Answer) {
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
      tell(looking, 'ListAlerts', {}, within(longestTimeout)).then(
        // Without any, devices leave out the list.
        ({ Alerts = [] }) => note({ details: { alerts: Alerts, missedAlerts: 0 } }),
        (error) => {
          note({ details: { missedAlerts: (known.status.missedAlerts ?? 0) + 1 } });
          throw error;
        },
      ),
      tell(looking, 'DescribeDeviceSoftware', {}, within(longestTimeout)).then((software) => note({ details: { software } })),
    ]);
    // It went away since it told its state. The next look would notice that only seconds later.
    const [error] = answers.flatMap((answer) => (answer.status === 'rejected' && isCutOff(answer.reason) ? answer.reason : []));
    if (error && answers.every(({ status }) => status === 'rejected')) noteAnswer({ error });
  }
  let askingMore: Promise<void> | undefined;

  function endWatch() {
    watch?.abort(new Error('The unlocking is over.'));
    watch = undefined;
    toldAt = known.status.answeredAt;
    // Answers to what was asked before are old.
    newest = ++looks;
  }

  async function watchUnlocking() {
    if (watch) return;
    const own = new AbortController();
    const { signal } = own;
    watch = own;
    const acceptedAt = performance.now();
    let askedAt = acceptedAt;
    const watching: Client<DeviceModel> = {
      ...looking,
      send(request, options) {
        askedAt = performance.now();
        return looking.send(request, options);
      },
    };
    let isYetToBegin = true;
    const onAttempt = (answer: Answer) => {
      const now = performance.now();
      // An answer that was lost says nothing yet.
      const isBeforeUnlocking = !answer.output || answer.output.UnlockStatus?.State === 'LOCKED';
      isYetToBegin &&= isBeforeUnlocking && now < acceptedAt + firstMoments;
      if (!isYetToBegin) noteAnswer({ ...answer, answerTime: Math.round(now - askedAt) });
    };
    try {
      let outcome: Waited['outcome'];
      // To the waiter, a device that calls itself locked has failed. While it unlocks, one may take longer for its answers than ever before.
      do {
        await pause(usualTimeout / 2, undefined, { signal });
        ({ outcome } = await waitFor(watching, 'Unlocked', {}, { ...within(longestTimeout), onAttempt, signal }));
      } while (isYetToBegin);
      await leaving;
      signal.throwIfAborted();
      if (outcome !== 'reached') note({ unlocking: outcome });
      log(`Unlocking ended: ${outcome}`, { device: endpoint.host });
    } catch (error) {
      if (!signal.aborted) noteAnswer({ error });
    } finally {
      if (watch === own) endWatch();
    }
  }

  return {
    endpoint,
    get status() {
      return known.status;
    },
    get peer() {
      return peer;
    },
    async describe() {
      // An answer that came when nobody waited for it any more is told first.
      if (!watch && (known.status.problem || known.status.answeredAt === toldAt)) await look();
      toldAt = known.status.answeredAt;
      if (!watch && known.status.lockState === 'UNLOCKED' && !known.status.problem) {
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
      watchUnlocking().catch((error) => logFault('The unlocking cannot be watched', { device: endpoint.host, error }));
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
      if (reason) leaving = telling.catch(() => {});
      const output = await telling;
      if (reason) note({ order: { reason, isAccepted, stateBefore } });
      if (reason && isAccepted && watch) endWatch();
      return vocabulary.understand(operation, output);
    },
  };
}
