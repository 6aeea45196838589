/*
 * Runs `sendOverHttp2` against local peers that answer, fall silent, hang up or speak something
 * else, and checks what the caller is told. `start` opens a peer of any kind and records its
 * sockets, and `startHttp2` builds on it for peers that need only a stream handler. After each
 * test the clean-up waits until all recorded sockets are gone, so a test also fails when the
 * client leaves a connection open.
 */
import { EventEmitter } from 'node:events';
import { createServer as createHttp1Server } from 'node:http';
import { createSecureServer, createServer, type IncomingHttpHeaders, type ServerHttp2Stream } from 'node:http2';
import { createServer as createSocketServer, type Server, type Socket } from 'node:net';
import { generate } from 'selfsigned';
import { afterEach, expect, test, vi } from 'vitest';
import { open } from '../../test/service.ts';
import type { HttpRequest, SendOptions } from './http.ts';
import { sendOverHttp2 } from './http2.ts';

const peers: Server[] = [];
const connections = new Set<Socket>();

async function start(peer: EventEmitter, protocol = 'http'): Promise<URL> {
  const server = peer as Server;
  peers.push(server);
  server.on('connection', (socket) => {
    // The `connection` event brings the raw socket, whether the peer is a plain socket server or
    // speaks HTTP/1, HTTP/2 or TLS, so one set serves them all. The empty error listener is needed
    // because a reset by the client would otherwise be an uncaught error.
    connections.add(socket);
    socket.on('close', () => connections.delete(socket)).on('error', () => {});
  });
  return new URL(`${protocol}://${await open(server)}/events?from=1`);
}

afterEach(async () => {
  // Whatever became of the exchange, the client has ended its connection.
  await vi.waitFor(() => expect(connections.size).toBe(0));
  // `splice(0)` empties the list as it hands it over, so no peer is closed again after the next
  // test.
  for (const peer of peers.splice(0)) peer.close();
});

type Serve = (stream: ServerHttp2Stream, headers: IncomingHttpHeaders) => void;
const startHttp2 = (serve: Serve) => {
  const server = createServer();
  server.on('stream', (stream, headers) => {
    // Calling off a request can raise an error on the server's stream, which would end the run if
    // nobody listened.
    stream.on('error', () => {});
    serve(stream, headers);
  });
  return start(server);
};

/**
 * The 300 ms are short enough for the silent peers, yet leave room for the delays of 50 ms used
 * below. `options` comes last, so a test can set its own time.
 */
const send = (url: URL, request: Partial<HttpRequest> = {}, options: SendOptions = {}) =>
  sendOverHttp2({ url, method: 'POST', headers: {}, ...request }, { timeout: 300, ...options });

async function readText(body: AsyncIterable<Uint8Array>) {
  const chunks: Uint8Array[] = [];
  for await (const chunk of body) chunks.push(chunk);
  return Buffer.concat(chunks).toString();
}

async function* pieces() {
  yield Buffer.from('a ');
  yield Buffer.from('text');
}

test.each<[string, HttpRequest['body']]>([
  ['a text', 'a text'],
  ['bytes', Buffer.from('a text')],
  ['a stream', pieces()],
])('%s is sent and answered', async (_, body) => {
  const url = await startHttp2(async (stream, headers) => {
    stream.respond({ ':status': 201, 'x-path': `${headers[':method']} ${headers[':path']}`, 'x-given': headers['x-given'] });
    // Waits for the end of the request, so the answer proves that the body came whole and was
    // closed.
    stream.end(`got ${await readText(stream)}`);
  });
  const answer = await send(url, { headers: { 'x-given': 'yes' }, body });
  expect(answer).toMatchObject({ status: 201, headers: { 'x-path': 'POST /events?from=1', 'x-given': 'yes' } });
  // Names with a colon, such as `:status`, belong to the protocol and must not appear among the
  // headers.
  expect(Object.keys(answer.headers).filter((name) => name.startsWith(':'))).toEqual([]);
  expect(await readText(answer.body)).toBe('got a text');
});

/**
 * Leaves the stream open on purpose: by itself this is an answer that falls silent halfway.
 */
const begin = (stream: ServerHttp2Stream) => {
  stream.respond({ ':status': 200 });
  stream.write('half');
};
const beginAndThen =
  (fail: Serve): Serve =>
  (stream, headers) => {
    begin(stream);
    // Gives the first half time to arrive, so that the failure strikes the body and not the wait
    // for an answer.
    setTimeout(() => fail(stream, headers), 50);
  };
const hangUp = () => {
  for (const socket of connections) socket.destroy();
};

test.each<[string, EventEmitter | Serve, object]>([
  ['is silent', () => {}, { name: 'ConnectionError', message: expect.stringContaining('silent') }],
  [
    'does not even greet',
    createSocketServer((socket) => socket.resume()),
    { name: 'ConnectionError', message: expect.stringContaining('silent') },
  ],
  ['hangs up', hangUp, { name: 'ConnectionError' }],
  ['refuses the request', (stream) => stream.close(7), { name: 'ConnectionError' }],
  ['falls silent within the answer', begin, { name: 'ConnectionError', message: expect.stringContaining('silent') }],
  ['hangs up within the answer', beginAndThen(hangUp), { name: 'ConnectionError' }],
  ['breaks the answer off', beginAndThen((stream) => stream.destroy(new Error('broken'))), { name: 'ConnectionError' }],
  ['speaks HTTP/1', createHttp1Server((_request, response) => response.end()), { name: 'AnswerError' }],
])('a peer that %s makes an error', async (_, peer, error) => {
  const url = await (peer instanceof EventEmitter ? start(peer) : startHttp2(peer));
  // Some of these peers fail before there is an answer and others within it. Chaining the reading
  // to `send` catches both in the same place.
  await expect(send(url).then(({ body }) => readText(body))).rejects.toMatchObject(error);
});

test('a peer without a trusted certificate is sent no request', async () => {
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }]);
  const onRequest = vi.fn();
  const url = await start(createSecureServer({ key, cert }).on('stream', onRequest), 'https');
  // Nobody signed this certificate but itself, and no fingerprint is given here that would vouch
  // for it.
  await expect(send(url, { body: 'secret' })).rejects.toMatchObject({ name: 'CertificateError' });
  expect(onRequest).not.toHaveBeenCalled();
});

test('a caller can give up before, during and after the answer begins', async () => {
  const url = await startHttp2(begin);
  const silent = await startHttp2(() => {});
  const reason = new Error('Enough.');
  const abortIn = (time: number) => {
    const cancelling = new AbortController();
    setTimeout(() => cancelling.abort(reason), time);
    return cancelling.signal;
  };
  // The four calls cover a signal that is aborted beforehand, one aborted right after the start,
  // one during the wait for an answer and one while the body is read. `toBe` demands the very
  // object that the caller gave as its reason, not an error around it.
  await expect(send(url, {}, { signal: AbortSignal.abort(reason) })).rejects.toBe(reason);
  await expect(send(url, {}, { signal: abortIn(0) })).rejects.toBe(reason);
  await expect(send(silent, {}, { signal: abortIn(50) })).rejects.toBe(reason);
  const { body } = await send(url, {}, { signal: abortIn(50) });
  await expect(readText(body)).rejects.toBe(reason);
});

test('what is still being sent ends with the answer, whether that is read whole or in part', async () => {
  const onEnd = vi.fn();
  async function* endless() {
    try {
      // The loop has no end of its own, so `onEnd` is called only when the client closes the
      // generator.
      for (;;) yield Buffer.alloc(1000);
    } finally {
      onEnd();
    }
  }
  const refusing = await startHttp2((stream) => {
    stream.respond({ ':status': 413 });
    stream.end('too much');
  });
  const refusal = await send(refusing, { body: endless() });
  expect(await readText(refusal.body)).toBe('too much');
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));

  // With 10,000 ms a timeout cannot be what stops the upload within the wait below; leaving the
  // loop after the first chunk has to do it.
  const { body } = await send(await startHttp2(begin), { body: endless() }, { timeout: 10_000 });
  for await (const _ of body) break;
  // The count goes on from the refused upload above, hence 2.
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledTimes(2));
});

test('a header that cannot be sent is an error of its sender', async () => {
  // The peer stays silent, so a header error that went unnoticed would show up as silence instead.
  await expect(send(await startHttp2(() => {}), { headers: { 'two words': '' } })).rejects.toThrow('two words');
});

test('an error of the stream that is sent is told as it is', async () => {
  async function* broken() {
    // One chunk goes out first, so the source breaks when the upload is already under way.
    yield Buffer.alloc(1000);
    throw new Error('The disk is gone.');
  }
  await expect(send(await startHttp2(() => {}), { body: broken() })).rejects.toThrow('The disk is gone.');
});
