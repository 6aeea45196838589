import { X509Certificate } from 'node:crypto';
import { createServer, type Server } from 'node:https';
import { Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { setTimeout as pause } from 'node:timers/promises';
import { generate } from 'selfsigned';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { bodyOf, open } from '../../test/service.ts';
import { createHttpHandler, type HttpHandler, type HttpRequest, readBytes, timed } from './http.ts';

const short = Buffer.from('short');
const long = Buffer.alloc(5_000_000, 'long');
const answers: { readonly [path: string]: Buffer } = { '/short': short, '/long': long };

function* endless() {
  while (true) yield long;
}

let server: Server;
let url: URL;
let send: HttpHandler;
beforeAll(async () => {
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }], { keyType: 'ec' });
  server = createServer({ key, cert }, ({ url = '' }, response) => {
    if (url in answers) response.end(answers[url]);
    else if (url === '/half') response.writeHead(200, { 'content-length': 10 }).write(short);
    else if (url === '/endless') Readable.from(endless()).pipe(response);
    else if (url === '/trickle') {
      const trickling = setInterval(() => response.write(' '), 50);
      response.on('close', () => clearInterval(trickling));
    } else response.writeHead(413).end();
  });
  url = new URL(`https://${await open(server)}`);
  send = createHttpHandler({ fingerprint: new X509Certificate(cert).fingerprint256 });
});
afterAll(() => server.close());

const ask = (path: string, body?: HttpRequest['body'], signal?: AbortSignal) =>
  send({ url: new URL(path, url), method: 'POST', headers: {}, body }, { timeout: 200, signal });

test.each(Object.entries(answers))('the answer %s is whole though its reader takes its time', async (path, expected) => {
  const { body } = await ask(path);
  await pause(500);
  const chunks: Uint8Array[] = [];
  for await (const chunk of body) {
    if (chunks.length === 5) await pause(500);
    chunks.push(chunk);
  }
  expect(Buffer.concat(chunks).equals(expected)).toBe(true);
});

test('a peer that falls silent while its reader takes its time is not waited for', async () => {
  const { body } = await ask('/half');
  await pause(500);
  await expect(buffer(body)).rejects.toThrow('silent');
});

test('an answer that comes little by little is called off in the end', async () => {
  const hangUp = vi.fn();
  server.once('request', (_request, response) => response.on('close', hangUp));
  const answer = await timed(send, 500)({ url: new URL('/trickle', url), method: 'GET', headers: {} }, { timeout: 200 });
  await expect(readBytes(answer)).rejects.toThrow('did not end its answer in 500 ms');
  await vi.waitFor(() => expect(hangUp).toHaveBeenCalled());
});

test('an answer without an end is not read whole, and its connection ends', async () => {
  const hangUp = vi.fn();
  server.once('request', (_request, response) => response.on('close', hangUp));
  // Here peer and client share one thread, so neither is quick.
  const answer = await send({ url: new URL('/endless', url), method: 'GET', headers: {} });
  await expect(readBytes(answer)).rejects.toThrow('more than 100000000 bytes');
  await vi.waitFor(() => expect(hangUp).toHaveBeenCalled());
});

test('an answer that was given up before it was read is no empty one', async () => {
  const cancelling = new AbortController();
  const { body } = await ask('/short', undefined, cancelling.signal);
  cancelling.abort();
  await expect(buffer(body)).rejects.toMatchObject({ name: 'AbortError' });
});

test('an upload that is refused halfway lets go of its source and its connection', async () => {
  const onEnd = vi.fn();
  async function* endless() {
    try {
      while (true) yield await pause(1, short);
    } finally {
      onEnd();
    }
  }
  const { status, body } = await ask('/closed', endless());
  expect(status).toBe(413);
  await buffer(body);
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalled());
  await vi.waitFor(async () => expect(await new Promise((resolve) => server.getConnections((_, count) => resolve(count)))).toBe(0), 3000);
});

test.each([
  ['all', { 'content-length': '5' }, 'short'],
  ['a part', {}, 'ConnectionError'],
])('an upload that is accepted after %s of it was read, stated as %j, ends with %s', async (_, headers, expected) => {
  async function* slow() {
    yield short;
    await pause(500);
  }
  const { body } = await send({ url: new URL('/short', url), method: 'POST', headers, body: slow() });
  expect(await buffer(body).then(String, ({ name }) => name)).toBe(expected);
});

test.each([
  ['6', 'has 5 bytes, not the 6 that were stated'],
  ['4', 'has more than the 4 bytes that were stated'],
])('a stream of 5 bytes that is stated to have %s is an error of the caller at once', async (length, message) => {
  const headers = { 'content-length': length };
  await expect(send({ url, method: 'POST', headers, body: bodyOf('short') })).rejects.toMatchObject({
    name: 'InputError',
    message: expect.stringContaining(message),
  });
});
