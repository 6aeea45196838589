import { createHash } from 'node:crypto';
import { mkdirSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * Lets one application at a time work with a data folder. It gets what ends its claim. Any other gets nothing and gives way,
 * and the first is told through `onOther`.
 */
export async function claim(data: string, onOther: () => void): Promise<(() => void) | undefined> {
  const server = createServer((other) => {
    other.on('error', () => {}).end();
    onOther();
  }).unref();
  const end = () => void server.close();
  try {
    return (await isFirst(server, doorOf(data))) ? end : undefined;
  } catch {
    // Into a folder that cannot be written no other application writes either.
    return end;
  }
}

async function isFirst(server: Server, door: string): Promise<boolean> {
  if (await canOpen(server, door)) return true;
  if (await knock(door)) return false;
  // The first one was killed and has left its door behind. It is taken away before it is removed: in its place, another start
  // may have opened its own by now.
  const left = `${door}.${process.pid}`;
  if (!takeAway(door, left)) return canOpen(server, door);
  if (await knock(left)) {
    renameSync(left, door);
    return false;
  }
  rmSync(left);
  return canOpen(server, door);
}

/** Gives false where another start was quicker. */
function takeAway(door: string, left: string): boolean {
  try {
    renameSync(door, left);
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return false;
    throw error;
  }
}

function doorOf(data: string): string {
  if (process.platform === 'win32') return `\\\\.\\pipe\\tessary-${data.replace(/[\\:]/g, '-')}`;
  mkdirSync(data, { recursive: true });
  const door = join(data, 'running');
  // The system cuts a longer path off.
  return door.length < 100 ? door : join(tmpdir(), `tessary-${createHash('sha256').update(data).digest('hex').slice(0, 16)}`);
}

const canOpen = (server: Server, door: string) =>
  new Promise<boolean>((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => (error.code === 'EADDRINUSE' ? resolve(false) : reject(error)));
    server.listen(door, () => resolve(true));
  });

const knock = (door: string) =>
  new Promise<boolean>((resolve) => {
    const socket = connect(door);
    socket.on('connect', () => resolve(true)).on('error', () => resolve(false));
    socket.resume();
  });
