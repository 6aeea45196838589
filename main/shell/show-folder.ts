/*
 * Starts the desktop's file manager on a folder and settles once that process runs, without
 * waiting for it to end.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';

const openers: { readonly [platform: string]: string } = { darwin: 'open', win32: 'explorer' };

/** Opens a folder as the operator's desktop does. */
export async function showFolder(folder: string) {
  const opener = spawn(openers[process.platform] ?? 'xdg-open', [folder], { stdio: 'ignore', detached: true });
  // An opener that cannot be started emits `error` instead, and `once` then rejects.
  await once(opener, 'spawn');
  opener.unref();
}
