import { createHash } from 'node:crypto';
import { mkdirSync, rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * Gives true to the first application that works with a data folder. Any other gives way: it gets false, and the first is
 * told through `onOther`.
 */
export async function isFirstInstance(data: string, onOther: () => void): Promise<boolean> {
  try {
    return await takeDoor(data, onOther);
  } catch {
    // Into a folder that cannot be written no other application writes either.
    return true;
  }
}

async function takeDoor(data: string, onOther: () => void): Promise<boolean> {
  const door = doorOf(data);
  const server = createServer((other) => {
    other.on('error', () => {}).end();
    onOther();
  }).unref();
  if (await canOpen(server, door)) return true;
  if (await knock(door)) return false;
  // The first one was killed and has left its door behind.
  rmSync(door);
  return canOpen(server, door);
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
