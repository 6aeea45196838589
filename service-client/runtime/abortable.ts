import { setTimeout as pause } from 'node:timers/promises';

/** Ends a caller's waiting when it gives up. The work itself goes on, since others may wait for it too. */
export async function abortable<T>(work: Promise<T>, signal: AbortSignal | undefined): Promise<T> {
  if (!signal) return work;
  let stop = () => {};
  const stopped = new Promise<never>((_, reject) => {
    stop = () => reject(signal.reason);
    signal.addEventListener('abort', stop);
    if (signal.aborted) stop();
  });
  try {
    return await Promise.race([work, stopped]);
  } finally {
    signal.removeEventListener('abort', stop);
  }
}

/** Who gives a call only so much time does not wait longer for what it takes to make it. That work goes on too. */
export const inTime = <T>(work: Promise<T>, timeout: number | undefined, complaint: string): Promise<T> =>
  timeout === undefined ? work : Promise.race([work, endAfter(timeout, complaint)]);

async function endAfter(timeout: number, complaint: string): Promise<never> {
  await pause(timeout, undefined, { ref: false });
  throw new Error(`${complaint} within ${timeout} ms.`);
}
