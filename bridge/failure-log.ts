import type { Log } from './log.ts';

/** Milliseconds in which a failure that comes again is not logged again. */
const quietTime = 600_000;

/** More than that are no failures that come again, but ones that name a time or a number. */
const mostKept = 100;

/** Logs calls that failed. A page asks every few seconds, and whoever stays away fails it in the same ways each time. */
export function openFailureLog(log: Log, about: object = {}) {
  const told = new Map<string, number>();
  return {
    note(operation: string, input: unknown, error: unknown) {
      const failure = `${operation} ${error}`;
      if (Date.now() - (told.get(failure) ?? 0) < quietTime) return;
      if (told.size === mostKept) told.clear();
      told.set(failure, Date.now());
      log(`${operation} failed`, { ...about, input, error });
    },
    /** From now on each failure is news again. */
    clear: () => told.clear(),
  };
}
