/*
 * Runs `endOfBrowser` on real Node processes that never answer on their pipe, and checks the error
 * it gives or the signal that ended them.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { afterEach, expect, test, vi } from 'vitest';
import { endOfBrowser } from './end-of-browser.ts';

afterEach(() => {
  vi.useRealTimers();
});

/** Stands in for a browser: says something and goes on. */
async function start(said: string) {
  const code = `console.error(${JSON.stringify(said)}); setInterval(() => {}, 1000)`;
  // The fifth stream is where `endOfBrowser` awaits an answer. Being detached gives the child its
  // own process group, which the kill by negative process number needs.
  const child = spawn(process.execPath, ['-e', code], { stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'], detached: true });
  const ended = endOfBrowser('/usr/bin/browser', child);
  // `endOfBrowser` listened first, so it has already stored the text when this wait ends.
  await once(child.stderr as NonNullable<typeof child.stderr>, 'data');
  return { child, ended };
}

test('a browser that does not answer within half a minute is ended', async () => {
  // Must come before `start`, where the timer for the answer is set.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { child, ended } = await start('The profile is locked.');
  vi.advanceTimersByTime(30_000);
  expect(await ended).toMatchObject({ isRefusal: true, message: expect.stringMatching(/is locked.*does not answer.*TESSARY_BROWSER/) });
  expect(child.signalCode).toBe('SIGKILL');
});

test('a browser that may not be controlled is ended at once', async () => {
  const { ended } = await start('DevTools remote debugging is disallowed by the system admin.');
  expect(await ended).toMatchObject({ isRefusal: true, message: expect.stringContaining('RemoteDebuggingAllowed forbids') });
});

test('a browser that has not answered yet ends together with Tessary', async () => {
  const { child, ended } = await start('');
  // Calls the newest exit listener, the one `endOfBrowser` added, without ending the test run.
  process.listeners('exit').at(-1)?.(0);
  await ended;
  expect(child.signalCode).toBe('SIGKILL');
});
