/*
 * Runs the lock against real sockets in temporary folders, with two starts in one process racing
 * for the same folder. The Windows way is reached by changing only what `process.platform` reads,
 * so the network below stays that of the real system. A killed child process provides the
 * abandoned lock.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { lockFolder } from './single-instance.ts';

const folder = () => mkdtempSync(join(tmpdir(), 'tessary-instance-'));

/**
 * Sixty times `ä` is 120 bytes in UTF-8, more than the 100 from which the socket is reached
 * through a link.
 */
const longFolder = () => {
  const data = join(folder(), 'ä'.repeat(60));
  mkdirSync(data);
  return data;
};

/** Gives the locks of those that go on. */
async function startTwice(data: string, system: string, onOther = () => {}) {
  vi.spyOn(process, 'platform', 'get').mockReturnValue(system as NodeJS.Platform);
  const locks = await Promise.all([lockFolder(data, onOther), lockFolder(data, onOther)]);
  // The locks are held until the test is over, as the first must still be listening when the other
  // one knocks.
  onTestFinished(() => {
    for (const release of locks) release?.();
    vi.restoreAllMocks();
  });
  return locks.filter(Boolean);
}

test.each([
  ['linux', 'short', folder],
  ['linux', 'long', longFolder],
  ['win32', 'short', folder],
])(
  'of two starts at once on %s, in a folder with a %s path, one is the first, and it is told of the other',
  async (system, _length, open) => {
    const data = open();
    const onOther = vi.fn();
    expect(await startTwice(data, system, onOther)).toHaveLength(1);
    // The other start knocks by connecting, and the first may hear of it only after both calls
    // have settled.
    await vi.waitFor(() => expect(onOther).toHaveBeenCalledTimes(1));
  },
);

test.each(['linux', 'win32'])(
  'on %s an application that was killed is in nobody’s way, and still only one takes its place',
  async (system) => {
    const data = folder();
    // The child prints only once it listens, so the kill cannot come before there is a socket.
    // SIGKILL leaves it no chance to remove the socket file.
    const script = "require('net').createServer().listen(process.argv[1], () => console.log('open'))";
    const socket = join(data, system === 'win32' ? 'pipe' : 'running');
    if (system === 'win32') writeFileSync(join(data, 'running'), socket);
    const killed = spawn(process.execPath, ['-e', script, socket]);
    await once(killed.stdout, 'data');
    killed.kill('SIGKILL');
    await once(killed, 'exit');
    expect(await startTwice(data, system)).toHaveLength(1);
  },
);

test('who has released its lock makes way at once', async () => {
  const data = folder();
  const release = await lockFolder(data, () => {});
  release?.();
  expect(await lockFolder(data, () => {})).toBeDefined();
});
