import { readlinkSync, rmSync } from 'node:fs';
import { hostname } from 'node:os';
import { join } from 'node:path';

/**
 * Removes the lock that a browser has left in its folder when it was cut off, if the computer has another name since: the next one would
 * take it for the lock of another computer, and wait. It finds out by itself about any other that is left.
 */
export function removeStaleLock(profile: string) {
  const lock = join(profile, 'SingletonLock');
  try {
    const [, host] = /^(.*)-\d+$/.exec(readlinkSync(lock)) ?? [];
    if (host !== hostname()) rmSync(lock);
  } catch {
    // There is none, or the browser will say why it stays.
  }
}
