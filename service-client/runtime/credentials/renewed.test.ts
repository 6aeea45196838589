import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renewed } from './renewed.ts';

const minute = 60_000;
const source = vi.fn(async () => ({ accessKeyId: 'K', secretAccessKey: 'S', expiration: new Date(Date.now() + 10 * minute) }));

beforeEach(() => {
  vi.useFakeTimers();
  source.mockClear();
});
afterEach(() => {
  vi.useRealTimers();
});

test('credentials are kept until five minutes before they expire, then renewed once for all who wait', async () => {
  const credentials = renewed(source);
  const [first, second] = await Promise.all([credentials(), credentials()]);
  expect(second).toBe(first);
  vi.advanceTimersByTime(5 * minute);
  expect(await credentials()).toBe(first);
  expect(source).toHaveBeenCalledTimes(1);

  vi.advanceTimersByTime(1);
  const [third, fourth] = await Promise.all([credentials(), credentials()]);
  expect(third).not.toBe(first);
  expect(fourth).toBe(third);
  expect(source).toHaveBeenCalledTimes(2);
});

test('a renewal that fails is tried again, and matters only once the old credentials have expired', async () => {
  const credentials = renewed(source);
  source.mockRejectedValueOnce(new Error('away'));
  await expect(credentials()).rejects.toThrow('away');
  const first = await credentials();

  vi.advanceTimersByTime(6 * minute);
  source.mockRejectedValueOnce(new Error('away'));
  expect(await credentials()).toBe(first);
  vi.advanceTimersByTime(5 * minute);
  source.mockRejectedValueOnce(new Error('away'));
  await expect(credentials()).rejects.toThrow('away');
  expect(await credentials()).not.toBe(first);
});
