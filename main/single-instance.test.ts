import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { claim } from './single-instance.ts';

const folder = () => mkdtempSync(join(tmpdir(), 'tessary-instance-'));

test.each([
  ['short', folder()],
  ['long', join(folder(), 'a'.repeat(100))],
])('of two starts at once on a %s path one is the first, and it is told of the other', async (_length, data) => {
  const onOther = vi.fn();
  const claims = await Promise.all([claim(data, onOther), claim(data, onOther)]);
  expect(claims.filter(Boolean)).toHaveLength(1);
  await vi.waitFor(() => expect(onOther).toHaveBeenCalledTimes(1));
});

test('an application that was killed is in nobody’s way, and still only one takes its place', async () => {
  const data = folder();
  const script = "require('net').createServer().listen(process.argv[1], () => console.log('open'))";
  const killed = spawn(process.execPath, ['-e', script, join(data, 'running')]);
  await once(killed.stdout, 'data');
  killed.kill('SIGKILL');
  await once(killed, 'exit');
  const claims = await Promise.all([claim(data, () => {}), claim(data, () => {})]);
  expect(claims.filter(Boolean)).toHaveLength(1);
});

test('who has ended its claim makes way at once', async () => {
  const data = folder();
  const end = await claim(data, () => {});
  end?.();
  expect(await claim(data, () => {})).toBeDefined();
});
