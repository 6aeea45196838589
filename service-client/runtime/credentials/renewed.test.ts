import { beforeEach, expect, test, vi } from 'vitest';
import type { Credentials } from './credentials.ts';
import { renewed } from './renewed.ts';

const minute = 60_000;
let time = 0;
const now = () => time;
const load = vi.fn(
  async (): Promise<Credentials> => ({ accessKeyId: 'K', secretAccessKey: 'S', expiration: new Date(time + 10 * minute) }),
);
const away = () => {
  throw new Error('away');
};

beforeEach(() => {
  load.mockClear();
});

test('credentials are kept until five minutes before they expire, then renewed once while the old ones are given out', async () => {
  const credentials = renewed(load, now);
  const [first, second] = await Promise.all([credentials(), credentials()]);
  expect(second).toBe(first);
  time += 5 * minute;
  expect(await credentials()).toBe(first);
  expect(load).toHaveBeenCalledTimes(1);

  time += 1;
  let answer = (_: Credentials) => {};
  load.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  expect(await Promise.all([credentials(), credentials()])).toEqual([first, first]);
  expect(load).toHaveBeenCalledTimes(2);

  time += 4.6 * minute;
  const waiting = [credentials(), credentials()];
  const next = { ...first, expiration: new Date(time + 10 * minute) };
  answer(next);
  for (const given of await Promise.all(waiting)) expect(given).toBe(next);
  expect(load).toHaveBeenCalledTimes(2);
});

test('a renewal that fails is tried again, and matters only once the old credentials are over', async () => {
  const credentials = renewed(load, now);
  load.mockImplementationOnce(away);
  await expect(credentials()).rejects.toThrow('away');
  const first = await credentials();

  time += 6 * minute;
  load.mockImplementationOnce(away);
  expect(await credentials()).toBe(first);
  await new Promise(setImmediate);
  time += 4 * minute;
  load.mockImplementationOnce(away);
  await expect(credentials()).rejects.toThrow('away');
  expect(await credentials()).not.toBe(first);
});

test('of refused credentials, those are dropped that never expire', async () => {
  const credentials = renewed(load, now);
  load.mockResolvedValueOnce({ accessKeyId: 'refused', secretAccessKey: 'S' });
  expect((await credentials()).accessKeyId).toBe('refused');
  credentials.forget?.(403);
  load.mockResolvedValueOnce({ accessKeyId: 'refused too', secretAccessKey: 'S' });
  expect((await credentials()).accessKeyId).toBe('refused too');
  credentials.forget?.(403);
  const corrected = await credentials();
  expect(corrected.accessKeyId).toBe('K');
  credentials.forget?.(403);
  expect(await credentials()).toBe(corrected);
});

test('a process that may ask the user is not started again for each refusal', async () => {
  const credentials = renewed(load, now);
  load.mockResolvedValue({ accessKeyId: 'K', secretAccessKey: 'S', place: 'process' });
  for (let call = 0; call < 5; call++) {
    await credentials();
    credentials.forget?.(403);
  }
  expect(load).toHaveBeenCalledTimes(2);
  time += 10 * minute;
  credentials.forget?.(400);
  await credentials();
  expect(load).toHaveBeenCalledTimes(2);
});
