import { once } from 'node:events';
import { chmodSync, mkdtempSync, writeFileSync } from 'node:fs';
import { type AddressInfo, createServer, type Server, type Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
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
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  server.close();
});

/** Has a process start another one in the background and then run `code`. */
function start(code: string) {
  const background = `require(\`node:net\`).connect(${(server.address() as AddressInfo).port}).resume()`;
  const first = `require("node:child_process").spawn(process.execPath, ["-e", "${background}"], { stdio: "inherit" })`;
  return load(`"${process.execPath}" -e '${first}${code}'`);
}

function load(command: string) {
  const unused = vi.fn();
  const surroundings = { environment: process.env, region: '', now: Date.now, send: unused, callService: unused };
  return loadByProcess('a', { credential_process: command }, surroundings);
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

test('on Windows a script is run by the shell, which gets the command as it stands in the profile', async () => {
  const shell = join(mkdtempSync(join(tmpdir(), 'tessary-shell-')), 'shell');
  writeFileSync(shell, `#!${process.execPath}\nconsole.log(JSON.stringify({ AccessKeyId: process.argv.at(-1), SecretAccessKey: 'S' }))`);
  chmodSync(shell, 0o755);
  vi.stubEnv('comspec', shell);
  vi.spyOn(process, 'platform', 'get').mockReturnValue('win32');
  const command = '"C:\\My tools\\keys.cmd" --for "two words"';
  expect(await load(command)).toMatchObject({ accessKeyId: command });
});
