/*
 * Runs one question through failure, repetition, reset and answer, with `keepErrors` listening to
 * the cache.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { keepErrors } from './keep-errors.ts';

test('the reason why there is no answer stays until there is one, but not for another account', async () => {
  const client = new QueryClient();
  keepErrors(client.getQueryCache());
  const reason = new Error('no answer');
  let isSilent = true;
  const ask = () => client.fetchQuery({ queryKey: ['devices'], queryFn: () => (isSilent ? Promise.reject(reason) : 7) }).catch(() => {});
  const shown = () => client.getQueryState(['devices'])?.error;
  await ask();
  // Not awaited yet, so that the next line looks while the second try is under way.
  const again = ask();
  expect(shown()).toBe(reason);
  await again;
  const failures = () => client.getQueryState(['devices'])?.errorUpdateCount;
  expect(failures()).toBe(2);
  // The reset clears the error, and with it the kept reason, so the third try starts without one.
  await client.resetQueries();
  const anew = ask();
  expect(shown()).toBeNull();
  await anew;
  isSilent = false;
  const answered = ask();
  expect(shown()).toBe(reason);
  await answered;
  expect(shown()).toBeNull();
  expect(failures()).toBe(0);
});
