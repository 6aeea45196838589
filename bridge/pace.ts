import { setTimeout as pause } from 'node:timers/promises';

/** Milliseconds from one question to the next: usually, and at most. */
const usualInterval = 200;
const longestInterval = 2000;

/** Milliseconds for which all questions rest at most when a service asks for it. */
const longestRest = 30_000;

const passed = (milliseconds: number) => pause(milliseconds, undefined, { ref: false });

/** Spreads questions over time. Whoever is asked too much turns some away, also those of colleagues with the same account. */
export function openPace() {
  let interval = usualInterval;
  let next: Promise<unknown> = Promise.resolve();
  return {
    /** Ends when the next question may be asked. */
    async turn() {
      const mine = next;
      next = mine.then(() => passed(interval));
      await mine;
      interval = Math.max(usualInterval, 0.9 * interval);
    },
    /** A service asks to wait, and may say for how many milliseconds. */
    slowDown(rest = 0) {
      interval = Math.min(longestInterval, 2 * interval);
      next = Promise.all([next, passed(Math.min(rest, longestRest))]);
    },
  };
}
