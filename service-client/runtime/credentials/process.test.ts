import { once } from 'node:events';
import { type AddressInfo, createServer, type Server, type Socket } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loadByProcess } from './process.ts';

/** A process in the background stays connected to this server for as long as it runs. */
let server: Server;
beforeEach(async () => {
  server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
});
afterEach(() => {
  vi.useRealTimers();
  server.close();
});

/** Has a process start another one in the background and then run `code`. */
function start(code: string) {
  const background = `require(\`node:net\`).connect(${(server.address() as AddressInfo).port}).resume()`;
  const first = `require("node:child_process").spawn(process.execPath, ["-e", "${background}"], { stdio: "inherit" })`;
  const profile = { credential_process: `"${process.execPath}" -e '${first}${code}'` };
  const unused = vi.fn();
  return loadByProcess('a', profile, { environment: process.env, region: '', now: Date.now, send: unused, callService: unused });
}

test('a process may read its input to the end and leave another one running', async () => {
  const connected = once(server, 'connection');
  const answer = JSON.stringify({ AccessKeyId: 'K', SecretAccessKey: 'S' });
  const found = start(`.unref(); process.stdin.on("end", () => console.log(JSON.stringify(${answer}))).resume()`);
  expect(await found).toMatchObject({ accessKeyId: 'K' });
  const [background]: Socket[] = await connected;
  background?.destroy();
});

test('a process that takes too long is ended', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const connected = once(server, 'connection');
  const found = start('');
  const [background]: Socket[] = await connected;
  vi.advanceTimersByTime(60_000);
  await expect(found).rejects.toThrow('more than a minute');
  background?.destroy();
});
