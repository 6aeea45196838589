/*
 * Sends real requests over loopback connections to check how the handler copes with slow, broken
 * and endless answers, with uploads that end early, and with names that have several addresses.
 * One HTTPS server and one `send` are set up in `beforeAll` and shared, so open connections and
 * what is remembered about a name can outlast a test. The server picks its answer by path and
 * gives 413 for a path it does not know, which the later tests take as the sign that it was
 * reached. Those tests find names through a spy on `dns.lookup`, and busy peers run in a worker
 * thread.
 */
import { X509Certificate } from 'node:crypto';
import dns from 'node:dns';
import { once } from 'node:events';
import { createServer as createPlainServer } from 'node:http';
import { createServer, type Server } from 'node:https';
import { connect, type LookupFunction } from 'node:net';
import { Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { setTimeout as pause } from 'node:timers/promises';
import { promisify } from 'node:util';
import { Worker } from 'node:worker_threads';
import { generate } from 'selfsigned';
import { afterAll, afterEach, beforeAll, expect, type Mock, test, vi } from 'vitest';
import { bodyOf, open } from '../../test/service.ts';
import { addressing } from './addresses.ts';
import { hasNotArrived } from './errors.ts';
import { createHttpHandler, type HttpHandler, type HttpRequest, readBytes, type SendOptions, timed } from './http.ts';
import { sendOverHttp2 } from './http2.ts';

const short = Buffer.from('short');
const long = Buffer.alloc(5_000_000, 'long');
const answers: { readonly [path: string]: Buffer } = { '/short': short, '/long': long };

/**
 * Passes on the same 5,000,000 bytes again and again: 20 rounds make exactly the 100,000,000 bytes
 * that `readBytes` still accepts, and the next byte is too many.
 */
function* endless() {
  while (true) yield long;
}

let certified: { key: string; cert: string };
let server: Server;
let url: URL;
let send: HttpHandler;
beforeAll(async () => {
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }], { keyType: 'ec' });
  certified = { key, cert };
  server = createServer(certified, ({ url = '' }, response) => {
    if (url in answers) response.end(answers[url]);
    else if (url === '/half') response.writeHead(200, { 'content-length': 10 }).write(short);
    else if (url === '/endless') Readable.from(endless()).pipe(response);
    else if (url === '/trickle') {
      // A byte every 50 ms keeps the 200 ms of allowed silence from running out, so only a limit
      // on the whole time can end this answer. The timer must stop with the response, or it would
      // go on for the rest of the run.
      const trickling = setInterval(() => response.write(' '), 50);
      response.on('close', () => clearInterval(trickling));
    } else response.writeHead(413).end();
  });
  url = new URL(`https://${await open(server)}`);
  // The certificate is signed by no authority, so the handler accepts it by its fingerprint alone.
  // The host name is not compared, which lets the tests below reach this server under made-up
  // names.
  send = createHttpHandler({ fingerprint: new X509Certificate(cert).fingerprint256 });
});
afterAll(() => server.close());

/**
 * The 200 ms hold for connecting too, since `connectTimeout` falls back to `timeout`.
 */
const ask = (path: string, body?: HttpRequest['body'], signal?: AbortSignal) =>
  send({ url: new URL(path, url), method: 'POST', headers: {}, body }, { timeout: 200, signal });

test.each(Object.entries(answers))('the answer %s is whole though its reader takes its time', async (path, expected) => {
  const { body } = await ask(path);
  // Longer than the timeout of 200 ms, which therefore runs out while nobody reads. The answer
  // survives because bytes are waiting or it is already complete, so `isSilent` is false.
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
  // The server stated 10 bytes and sent 5. While those 5 wait unread, each timeout is merely set
  // anew; once the reader has taken them, the next one finds nothing waiting and fails the answer.
  await pause(500);
  await expect(buffer(body)).rejects.toThrow('silent');
});

test('an answer that comes little by little is called off in the end', async () => {
  const hangUp = vi.fn();
  // Runs beside the server's own handler and for the next request only, so it has to be registered
  // before that request is sent.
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
  // Giving up in `readBytes` leaves its loop, which closes the body's generators and with them the
  // response. The server sees that as a closed connection.
  await expect(readBytes(answer)).rejects.toThrow('more than 100000000 bytes');
  await vi.waitFor(() => expect(hangUp).toHaveBeenCalled());
});

test('an answer that was given up before it was read is no empty one', async () => {
  const cancelling = new AbortController();
  const { body } = await ask('/short', undefined, cancelling.signal);
  // By now the promise of `send` is fulfilled, so the abort can reach the caller only through the
  // body. `watch` destroys the answer with the reason, and the reader gets that instead of an
  // early end.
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
  // The upload is called off when the answer emits `end`, and that takes a reader. Without this
  // line the source would go on.
  await buffer(body);
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalled());
  // Counts the connections of earlier tests as well. An idle one is kept for 1000 ms, so the wait
  // of 3000 ms leaves room for it to go.
  await vi.waitFor(async () => expect(await new Promise((resolve) => server.getConnections((_, count) => resolve(count)))).toBe(0), 3000);
});

test.each([
  ['all', [short], 'short'],
  ['a part', [short, short], 'ConnectionError'],
])('an upload that is accepted when %s of it was sent ends with its answer or an error', async (_, chunks, expected) => {
  // The pause comes before the source ends. With one chunk, `tellingEnd` holds it back until then,
  // so the server is sent nothing before the upload is known to be whole. With two, the first goes
  // out at once and is answered while the source still waits, which makes a status of 200 an
  // error.
  async function* slow() {
    yield* chunks;
    await pause(500);
  }
  const { body } = await send({ url: new URL('/short', url), method: 'POST', headers: {}, body: slow() });
  expect(await buffer(body).then(String, ({ name }) => name)).toBe(expected);
});

test.each([
  ['6', 'has 5 bytes, not the 6 that were stated'],
  ['4', 'has more than the 4 bytes that were stated'],
])('a stream of 5 bytes that is stated to have %s is an error of the caller at once', async (length, message) => {
  // With 6 stated, one byte is left over when the source ends, and the message says 6 - 1 = 5.
  // With 4 stated, the first chunk already brings the rest to -1.
  const headers = { 'content-length': length };
  await expect(send({ url, method: 'POST', headers, body: bodyOf('short') })).rejects.toMatchObject({
    name: 'InputError',
    message: expect.stringContaining(message),
  });
});

/**
 * Replaced as soon as the module loads, so the spy and the clean-up below also cover the tests
 * above.
 */
const lookup = vi.spyOn(dns, 'lookup') as unknown as Mock<LookupFunction>;
afterEach(() => {
  lookup.mockReset();
  vi.useRealTimers();
});

/** Has each name lead to these addresses. */
const leadTo = (...addresses: dns.LookupAddress[]) =>
  lookup.mockImplementation((_name, _options, callback) => setImmediate(callback, null, addresses));

/** A service that is busy when it is called: the system takes two connections for it, and the next one only seconds later. */
async function startBusy(protocol: string, busy: number) {
  // The worker tells its port and then blocks its whole thread for `busy` ms, as nobody wakes the
  // `Atomics.wait`. It needs a thread of its own because the client would otherwise stand still
  // too.
  const code = `
    const server = require('${protocol}').createServer(require('worker_threads').workerData, (request, response) => response.end());
    server.listen({ port: 0, host: '127.0.0.1', backlog: 1 }, () => {
      require('worker_threads').parentPort.postMessage(server.address().port);
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, ${busy});
    });`;
  const service = new Worker(code, { eval: true, workerData: certified });
  const [port] = await once(service, 'message');
  // These two fill the queue of the blocked server, so the connection under test has to wait.
  const others = [connect(port, '127.0.0.1'), connect(port, '127.0.0.1')];
  await Promise.all(others.map((other) => once(other, 'connect')));
  const close = async () => {
    for (const other of others) other.destroy();
    await service.terminate();
  };
  // `http2` is the name of a module, not of a URL scheme, so that row gets `http:`.
  return { url: new URL(`${protocol.replace('2', '')}://device.test:${port}`), close };
}

/**
 * The table below is built while the module loads, before `beforeAll` has set `send`; this wrapper
 * looks it up at the time of the call.
 */
const secure: HttpHandler = (...call) => send(...call);

test.each([
  ['http', createHttpHandler(), 500, { address: '::1', family: 6 }],
  ['http2', sendOverHttp2, 500, { address: '::1', family: 6 }],
  // The first attempt fails, and the second needs more than what is left of the time.
  ['https', secure, 2500, { address: '::ffff:127.0.0.1', family: 6 }],
])('over %s, a name with several addresses is reached though the service is busy', async (protocol, sendOver, busy, second) => {
  leadTo({ address: '127.0.0.1', family: 4 }, second);
  const service = await startBusy(protocol, busy);
  const answer = await sendOver({ url: service.url, method: 'GET', headers: {} }, { connectTimeout: 2500 });
  expect(answer.status).toBe(200);
  await service.close();
});

test.each(['http', 'https'])('over %s, a peer that takes no connection is given up after the time for a connection', async (protocol) => {
  leadTo({ address: '127.0.0.1', family: 4 });
  const service = await startBusy(protocol, 10_000);
  const sending = send({ url: service.url, method: 'GET', headers: {} }, { connectTimeout: 200 });
  const error = await sending.catch((reason) => reason);
  expect([error.message, hasNotArrived(error)]).toEqual([`${service.url.host} was silent for 200 ms.`, true]);
  await service.close();
});

test.each(['http', 'https'])('over %s, the address at which a name was reached is tried first from then on', async (protocol) => {
  const plain = createPlainServer((_request, response) => response.end());
  // `new URL(url)` makes a copy, so that the new host name does not change the shared `url`.
  const named = new URL(protocol === 'http' ? `http://${await open(plain)}` : url);
  named.hostname = `${protocol}.harbour.test`;
  leadTo({ address: '::1', family: 6 }, { address: '127.0.0.1', family: 4 });
  await send({ url: named, method: 'GET', headers: {} });
  plain.close();
  const addresses = await promisify(addressing.lookup)(named.hostname, { all: true });
  expect(addresses).toMatchObject([{ address: '127.0.0.1' }, { address: '::1' }]);
});

const look = (hostname: string, options?: SendOptions) =>
  send({ url: Object.assign(new URL(url), { hostname }), method: 'GET', headers: {} }, options);

test('the time for a connection begins when the name is found', async () => {
  // Finding the name takes 500 ms, more than the 300 ms for the connection, so this fails if both
  // share one clock.
  lookup.mockImplementation((_name, _options, callback) => setTimeout(callback, 500, null, [{ address: '127.0.0.1', family: 4 }]));
  expect(await look('slow.test', { connectTimeout: 300 })).toMatchObject({ status: 413 });
});

test('a name is looked up once at a time, and anew after that failed', async () => {
  lookup.mockImplementation(() => {});
  const failures = Promise.allSettled([look('device.test'), look('device.test')]);
  // `look` gets as far as the lookup before it returns, so the count can be checked without
  // waiting.
  expect(lookup).toHaveBeenCalledOnce();
  lookup.mock.lastCall?.[2](Object.assign(new Error(), { code: 'ENOTFOUND' }), []);
  expect(await failures).toMatchObject([1, 2].map(() => ({ reason: { cause: { code: 'ENOTFOUND' } } })));
  leadTo({ address: '127.0.0.1', family: 4 });
  expect(await look('device.test')).toMatchObject({ status: 413 });
});

test('a new name does not wait behind all that were asked before, nor a found one behind those that lead nowhere', async () => {
  const listed = ['one.test', 'two.test', 'three.test', 'off.test'];
  lookup.mockImplementation((name, _options, callback) => {
    const isOff = name === 'off.test';
    // Answering later keeps lookups under way while more names are asked for; otherwise none would
    // have to queue.
    setImmediate(callback, isOff ? new Error() : null, isOff ? [] : [{ address: '127.0.0.1', family: 4 }]);
  });
  await Promise.allSettled(listed.map((name) => look(name)));
  // Forgets the calls but keeps the implementation, so the second round is counted alone.
  lookup.mockClear();
  await Promise.allSettled([...listed, 'late.test'].map((name) => look(name)));
  // The first two start at once. Of those that wait, the new name goes first, then the one found
  // before, and last the one that failed.
  expect(lookup.mock.calls.map(([name]) => name)).toEqual(['one.test', 'two.test', 'late.test', 'three.test', 'off.test']);
});

test('while the name servers are silent, a name leads where it led last, and a new one is given up', async () => {
  leadTo({ address: '127.0.0.1', family: 4 });
  await look('known.test');
  // Only these two are faked, so that the connection itself still runs in real time. It must come
  // after `known.test` was reached once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  lookup.mockImplementation(() => {});
  const looks = Promise.allSettled([look('known.test'), look('new.test')]);
  vi.advanceTimersByTime(15_000);
  expect(await looks).toMatchObject([{ value: { status: 413 } }, { reason: { message: 'new.test was not found in 15000 ms.' } }]);
});
