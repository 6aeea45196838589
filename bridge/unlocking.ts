import { setTimeout as pause } from 'node:timers/promises';
import type { Output } from '../service-client/definition/values.ts';
import type { Client } from '../service-client/runtime/client.ts';
import { type Waited, waitFor } from '../service-client/runtime/wait.ts';
import type { DeviceModel } from './device-client.ts';

/** Milliseconds for which a device that has accepted its unlock material may still call itself locked. */
const firstMoments = 10_000;

/** Milliseconds before it is asked the first time, and between the tries until it has begun. */
const firstPause = 2000;

/** What came of asking a device how it is. */
export interface Look {
  readonly output?: Output<DeviceModel, 'DescribeDevice'> | undefined;
  readonly error?: unknown;
  readonly answerTime?: number | undefined;
}

/**
 * Watches how a device unlocks. `onLook`: told of its answers, from when it has begun. `onEnd`: told when the watching ends, with how the unlocking
 * has ended, unless it was broken off.
 */
export function openUnlocking(looking: Client<DeviceModel>, onLook: (look: Look) => void, onEnd: (outcome?: Waited['outcome']) => void) {
  let watch: AbortController | undefined;
  /** The last order after which the device goes away: it may follow it before it has answered. */
  let leaving: Promise<unknown> | undefined;

  function end(outcome?: Waited['outcome']) {
    if (!watch) return;
    watch.abort(new Error('The unlocking is over.'));
    watch = undefined;
    onEnd(outcome);
  }

  /** Waits until the device is unlocked or will not be. */
  async function follow(signal: AbortSignal) {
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
    const onAttempt = (look: Look) => {
      const now = performance.now();
      // An answer that was lost says nothing yet.
      const isBeforeUnlocking = !look.output || look.output.UnlockStatus?.State === 'LOCKED';
      isYetToBegin &&= isBeforeUnlocking && now < acceptedAt + firstMoments;
      if (!isYetToBegin) onLook({ ...look, answerTime: Math.round(now - askedAt) });
    };
    let outcome: Waited['outcome'];
    // To the waiter, a device that calls itself locked has failed.
    do {
      await pause(firstPause, undefined, { signal });
      ({ outcome } = await waitFor(watching, 'Unlocked', {}, { onAttempt, signal }));
    } while (isYetToBegin);
    return outcome;
  }

  return {
    /** Meanwhile its waiter asks the device, and nobody else needs to. */
    get isWatched() {
      return watch !== undefined;
    },
    async watch() {
      if (watch) return;
      const own = new AbortController();
      watch = own;
      let outcome: Waited['outcome'] | undefined;
      try {
        outcome = await follow(own.signal);
        await leaving;
      } catch (error) {
        if (!own.signal.aborted) onLook({ error });
      } finally {
        if (watch === own) end(outcome);
      }
    },
    end: () => end(),
    noteLeaving(order: Promise<unknown>) {
      leaving = order.catch(() => {});
    },
  };
}
