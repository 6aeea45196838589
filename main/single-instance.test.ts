import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { isFirstInstance } from './single-instance.ts';

const folder = () => mkdtempSync(join(tmpdir(), 'tessary-instance-'));

test.each([
  ['short', folder()],
  ['long', join(folder(), 'a'.repeat(100))],
])('of two starts at once on a %s path one is the first, and it is told of the other', async (_length, data) => {
  const onOther = vi.fn();
  const starts = await Promise.all([isFirstInstance(data, onOther), isFirstInstance(data, onOther)]);
  expect(starts.sort()).toEqual([false, true]);
  await vi.waitFor(() => expect(onOther).toHaveBeenCalledTimes(1));
});

test('an application that was killed is in nobody’s way', async () => {
  const data = folder();
  const script = "require('net').createServer().listen(process.argv[1], () => console.log('open'))";
  const killed = spawn(process.execPath, ['-e', script, join(data, 'running')]);
  await once(killed.stdout, 'data');
  killed.kill('SIGKILL');
  await once(killed, 'exit');
  expect(await isFirstInstance(data, () => {})).toBe(true);
});
