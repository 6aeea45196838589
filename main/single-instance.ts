import { mkdirSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join } from 'node:path';

/**
 * Gives true to the first application that works with a data folder. Any other gives way: it gets false, and the first is
 * told through `onOther`.
 */
export async function isFirstInstance(data: string, onOther: () => void): Promise<boolean> {
  const door = doorOf(data);
  if (await knock(door)) return false;
  if (process.platform !== 'win32') {
    mkdirSync(data, { recursive: true });
    rmSync(door, { force: true });
  }
  const server = createServer((other) => {
    other.on('error', () => {}).end();
    onOther();
  });
  await new Promise<void>((resolve, reject) => server.on('error', reject).listen(door, resolve));
  server.unref();
  return true;
}

const doorOf = (data: string) =>
  process.platform === 'win32' ? `\\\\.\\pipe\\tessary-${data.replace(/[\\:]/g, '-')}` : join(data, 'running');

const knock = (door: string) =>
  new Promise<boolean>((resolve) => {
    const socket = connect(door);
    socket.on('connect', () => resolve(true)).on('error', () => resolve(false));
    socket.resume();
  });
