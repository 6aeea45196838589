/*
 * Runs `follow` on a fake clock against scripted answers, to check when it gives the end, when it
 * gives up and when it stays silent. Each test starts it, moves the clock and then looks at the
 * calls of `ask` and `told`.
 */
import { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { follow } from './follow.ts';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/** Follows something that answers `answers`, one after the other, and then always the last. An error is thrown. */
function start({ answers, ...options }: { answers: unknown[]; isGone?: () => boolean; timeout?: number }) {
  const ask = vi.fn(async () => {
    // The last answer is never shifted out, so asking too often repeats it instead of giving
    // `undefined`.
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const told = vi.fn();
  const isEnd = (answer: unknown) => answer === 'running';
  // Not awaited: the promise can settle only once the test moves the clock, and for something gone
  // it never does.
  void follow(new QueryClient(), { queryKey: ['it'], queryFn: ask }, isEnd, { isGone: () => false, ...options }).then(told);
  return { ask, told };
}

test('the end is given, also where some answers fail before it', async () => {
  const { ask, told } = start({ answers: ['starting', new Error('silent'), 'starting', 'running'] });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(told).toHaveBeenCalledExactlyOnceWith('running');
  expect(ask).toHaveBeenCalledTimes(4);
});

test('nothing is given when it takes too long', async () => {
  const { told } = start({ answers: ['starting'], timeout: 10_000 });
  await vi.advanceTimersByTimeAsync(9000);
  expect(told).not.toHaveBeenCalled();
  // Each round lasts the pause of 2 seconds, so the 10 seconds are used up after five rounds,
  // between the two checks at 9 and 12.
  await vi.advanceTimersByTimeAsync(3000);
  expect(told).toHaveBeenCalledExactlyOnceWith(undefined);
});

test('what is gone is asked no more, and its end is not told', async () => {
  let isGone = false;
  const { ask, told } = start({ answers: ['starting', 'starting', 'running'], isGone: () => isGone, timeout: 10_000 });
  await vi.advanceTimersByTimeAsync(3000);
  // The asks came at 0 and 2 seconds. The loop wakes at 4, sees that it is gone and skips the
  // third ask, which would have given `running`.
  isGone = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(2);
  expect(told).not.toHaveBeenCalled();
});
