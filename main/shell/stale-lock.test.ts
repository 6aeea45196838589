/*
 * Puts a link named as the browser's lock into a fresh folder and looks at what `removeStaleLock`
 * leaves there.
 */
import { mkdtempSync, readdirSync, symlinkSync } from 'node:fs';
import { hostname, tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { removeStaleLock } from './stale-lock.ts';

// The pattern takes all before the last hyphen as the host: the second lock belongs to a host
// called `<name>-2`.
test.each([
  [`${hostname()}-4711`, ['SingletonLock']],
  [`${hostname()}-2-4711`, []],
])('the lock of a former host name goes, and one of this computer stays: %s', (lock, left) => {
  const profile = mkdtempSync(join(tmpdir(), 'tessary-lock-'));
  symlinkSync(lock, join(profile, 'SingletonLock'));
  removeStaleLock(profile);
  expect(readdirSync(profile)).toEqual(left);
});
