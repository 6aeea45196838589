import { randomUUID } from 'node:crypto';
import { existsSync, linkSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { basename, dirname, join, resolve } from 'node:path';
import { moveFile } from '../bridge/write-file.ts';

/**
 * Lets one application at a time work with a data folder. It gets what releases its lock. Any other gets nothing and gives way,
 * and the first is told through `onOther`.
 */
export async function lockFolder(data: string, onOther: () => void): Promise<(() => void) | undefined> {
  const server = createServer((other) => {
    other.on('error', () => {}).end();
    onOther();
  }).unref();
  const release = () => void server.close();
  try {
    if (await isFirst(server, join(data, 'running'))) return release;
    release();
    return undefined;
  } catch {
    // Into a folder that cannot be written no other application writes either.
    return release;
  }
}

/** `lock` is a socket in the data folder, where nobody but this user can put one. On Windows it is a file that names a pipe. */
async function isFirst(server: Server, lock: string): Promise<boolean> {
  if (await take(server, lock)) return true;
  if (await isAnswered(lock)) return false;
  // The first one was killed and has left its lock behind. It is taken away before it is removed: in its place, another start
  // may have put its own by now.
  const left = `${lock}.${process.pid}`;
  if (!takeAway(lock, left)) return take(server, lock);
  if (await isAnswered(left)) {
    moveFile(left, lock);
    return false;
  }
  rmSync(left);
  return take(server, lock);
}

/** Gives false where another start was quicker. */
const takeAway = (lock: string, left: string) => succeeds(() => moveFile(lock, left), 'ENOENT');

/** Gives false where there is a lock already. */
async function take(server: Server, lock: string): Promise<boolean> {
  if (process.platform !== 'win32') return withShortPath(lock, (path) => listen(server, path));
  // Anybody can listen at a name that they can guess.
  if (!server.listening) await listen(server, `\\\\.\\pipe\\tessary-${randomUUID()}`);
  const written = `${lock}.${randomUUID()}`;
  writeFileSync(written, String(server.address()));
  try {
    return succeeds(() => linkSync(written, lock), 'EEXIST');
  } finally {
    rmSync(written);
  }
}

async function isAnswered(lock: string): Promise<boolean> {
  if (process.platform !== 'win32') return withShortPath(lock, canConnect);
  // Another start may just have taken it away.
  const pipe = existsSync(lock) && readFileSync(lock, 'utf8');
  return pipe !== false && canConnect(pipe);
}

/** The system cuts the path of a socket off after about a hundred bytes, so a longer one is reached through a link. */
async function withShortPath<Result>(path: string, use: (path: string) => Promise<Result>): Promise<Result> {
  if (Buffer.byteLength(path) < 100) return use(path);
  const folder = mkdtempSync(join(tmpdir(), 'tessary-'));
  try {
    symlinkSync(resolve(dirname(path)), join(folder, 'data'));
    return await use(join(folder, 'data', basename(path)));
  } finally {
    rmSync(folder, { recursive: true });
  }
}

const listen = (server: Server, path: string) =>
  new Promise<boolean>((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => (error.code === 'EADDRINUSE' ? resolve(false) : reject(error)));
    server.listen(path, () => resolve(true));
  });

const canConnect = (path: string) =>
  new Promise<boolean>((resolve) => {
    const socket = connect(path);
    socket.on('connect', () => resolve(true)).on('error', () => resolve(false));
    socket.resume();
  });

/** Gives false where the work fails with this code. */
function succeeds(work: () => void, code: string): boolean {
  try {
    work();
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === code) return false;
    throw error;
  }
}
