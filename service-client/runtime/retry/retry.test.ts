/*
 * Checks retries at three levels: the classification alone, whole exchanges against a local HTTP
 * server, and the plugin with a hand-made last handler. The server plays a list of answers and
 * records the headers of each request, so the number of recorded headers is the number of attempts
 * that arrived. Most delays are real, which is why some tests take a noticeable time. The server
 * is shared through a variable that `start` sets and the hook after each test closes.
 */
import { createServer, type IncomingHttpHeaders, type Server } from 'node:http';
import { createServer as createTcpServer } from 'node:net';
import { types } from 'node:util';
import { runInNewContext } from 'node:vm';
import { afterEach, expect, test, vi } from 'vitest';
import { bodyOf, documentsOf, open } from '../../../test/service.ts';
import { operation, service, stream, string, token } from '../../definition/notation.ts';
import { type Client, exchange } from '../client.ts';
import { ConnectionError, type ErrorRecord, ServiceError } from '../errors.ts';
import { createHttpHandler } from '../http.ts';
import { type Answer, type CallContext, MiddlewareStack } from '../middleware/stack.ts';
import { classifyRetryFailure } from './classify.ts';
import { type OlderRetryStrategy, retryPlugin } from './retry-plugin.ts';
import { createRetryStrategy, type RetryStrategy } from './retry-strategy.ts';

/**
 * Builds a failure that is no ServiceError or ConnectionError, to show that members alone decide.
 */
const error = (members: object) => Object.assign(new Error(), members) as ErrorRecord;

// The rows with status 400 show that a known name outweighs the status. 501 is no transient
// status, and a delay without a throttling hint leaves the failure a client error.
test.each([
  ['THROTTLING', new ServiceError('Busy', '', 429)],
  ['THROTTLING', new ServiceError('SlowDown', '', 400)],
  ['THROTTLING', error({ $retryable: { throttling: 1 } })],
  ['TRANSIENT', new ServiceError('Gone', '', 503)],
  ['TRANSIENT', new ServiceError('RequestTimeout', '', 400)],
  ['TRANSIENT', new ConnectionError()],
  ['TRANSIENT', error({ code: 'ECONNRESET' })],
  ['SERVER_ERROR', new ServiceError('Unknown', '', 501)],
  ['CLIENT_ERROR', new ServiceError('Wrong', '', 400)],
  ['CLIENT_ERROR', error({ $retryable: { delay: 5 } })],
  ['CLIENT_ERROR', error({ $retryable: { throttling: 'false' } })],
])('%s: %o', (kind, failure) => {
  expect(classifyRetryFailure(failure)).toBe(kind);
});

let server: Server | undefined;
// Tests that need no server leave the variable as it was, hence the optional call.
afterEach(() => server?.close());

const head = { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' } as const;
/**
 * The operations differ in what makes a repetition harmless: ListCrates by its name, PutCrate by
 * its token, LockCrate and CountCrates by their traits. MoveCrate has none of these and so counts
 * as having an effect.
 */
const operations = {
  ListCrates: operation({}),
  MoveCrate: operation({ File: stream }),
  PutCrate: operation({ Token: token(string) }),
  LockCrate: operation({}, {}, { idempotent: true }),
  CountCrates: operation({}, {}, { readonly: true }),
};

/** Starts a service that gives these answers in turn, and then succeeds; 0 cuts the connection. */
async function start(...answers: readonly (number | { readonly status: number; readonly after: string })[]) {
  // A copy that `shift` may empty; once it is empty, further requests get 200.
  const left = [...answers];
  const headers: IncomingHttpHeaders[] = [];
  server = createServer((request, response) => {
    // Recorded before the answer is chosen, so attempts whose connection is cut are counted too.
    headers.push(request.headers);
    const answer = left.shift() ?? 200;
    const { status, after } = typeof answer === 'number' ? { status: answer } : answer;
    if (after !== undefined) response.setHeader('retry-after', after);
    // The request is read to its end first, so a cut connection means that the call did arrive.
    request.resume().on('end', () => {
      if (status === 0) response.destroy();
      else response.writeHead(status).end(status === 200 ? '{}' : '');
    });
  });
  const warn = vi.fn();
  const client: Client = {
    documents: documentsOf({ model: service(head, operations) }),
    endpoint: new URL(`http://${await open(server)}`),
    send: createHttpHandler(),
    logger: { warn },
  };
  return { client, headers, warn };
}

// Covers a transient status and a cut connection in one call; both count against the same limit of
// three attempts.
test('a call that fails twice succeeds, and the service knows its attempts for one call', async () => {
  const { client, headers } = await start(503, 0);
  const started = Date.now();
  const { $metadata } = await exchange(client, 'ListCrates', {});
  expect(headers.map((sent) => sent['x-brenn-attempt'])).toEqual(['attempt=1; max=3', 'attempt=2; max=3', 'attempt=3; max=3']);
  expect(new Set(headers.map((sent) => sent['x-brenn-invocation-id'])).size).toBe(1);
  expect($metadata).toMatchObject({ httpStatusCode: 200, attempts: 3 });
  // The transient delays are at least half of 100 and half of 200 milliseconds, so 50 + 100 = 150.
  expect($metadata.totalRetryDelay).toBeGreaterThanOrEqual(150);
  // The 5 milliseconds allow for timers and clock readings that do not agree exactly.
  expect(Date.now() - started).toBeGreaterThanOrEqual(Number($metadata.totalRetryDelay) - 5);
});

// MoveCrate is not repeated after 500 or a cut connection, since its work may be done, but is
// after 429, which says that it was turned away. The wait of 3600 seconds is longer than the usual
// timeout, so that call fails at once.
test.each([
  ['ListCrates', [500, 500, 500], 3],
  ['PutCrate', [0], 2],
  ['LockCrate', [0], 2],
  ['CountCrates', [0], 2],
  ['MoveCrate', [500], 1],
  ['MoveCrate', [0], 1],
  ['MoveCrate', [429], 2],
  ['ListCrates', [400], 1],
  ['ListCrates', [{ status: 503, after: '3600' }], 1],
])('%s with the answers %j is called %i times', async (name, answers, times) => {
  const { client, headers } = await start(...answers);
  // A failure is turned into a value, since success and failure both carry the attempts in their
  // metadata.
  const { $metadata } = await exchange(client, name, {}).catch((reason: ErrorRecord) => reason);
  expect(headers).toHaveLength(times);
  expect($metadata?.attempts).toBe(times);
});

test('a call that changes something is made again when it surely did not arrive', async () => {
  const { client } = await start();
  // Nothing listens any more, so each connection is refused before a request leaves. That makes
  // even MoveCrate repeatable, up to the limit of three.
  server?.close();
  await expect(exchange(client, 'MoveCrate', {})).rejects.toMatchObject({ $metadata: { attempts: 3 } });
});

test('who has waited in vain is told at once', async () => {
  const { client, headers } = await start();
  // The new listener records the request but never answers, so only the timeout of 100
  // milliseconds ends the call.
  server?.removeAllListeners('request').on('request', (request) => headers.push(request.headers));
  const failure = await exchange(client, 'ListCrates', {}, { timeout: 100 }).catch((reason: ErrorRecord) => reason);
  expect(failure).toMatchObject({ $metadata: { attempts: 1 } });
  expect(headers).toHaveLength(1);
  // Closing the server alone would wait for the connection that is still unanswered.
  server?.closeAllConnections();
});

test('a handshake that breaks off has brought nothing to the service', async () => {
  const { client } = await start();
  // The first data on the socket is the start of the TLS handshake. Cutting there means that no
  // HTTP request was sent, so a call with an effect may be repeated.
  const deaf = createTcpServer((socket) => socket.once('data', () => socket.destroy()));
  const endpoint = new URL(`https://${await open(deaf)}`);
  await expect(exchange({ ...client, endpoint }, 'MoveCrate', {})).rejects.toMatchObject({ $metadata: { attempts: 3 } });
  deaf.close();
});

test('the service says when to come again', async () => {
  const { client } = await start({ status: 503, after: '1' });
  const onAskedToWait = vi.fn();
  const { $metadata } = await exchange({ ...client, onAskedToWait }, 'ListCrates', {});
  // The service's 1 second exceeds the strategy's own delay of 50 to 100 milliseconds, and the
  // larger of the two is used without random spread: exactly 1000.
  expect($metadata).toMatchObject({ attempts: 2, totalRetryDelay: 1000 });
  expect(onAskedToWait).toHaveBeenCalledExactlyOnceWith(1000);
});

test('a stream is sent once, with a warning', async () => {
  const { client, headers, warn } = await start(429);
  const failure = await exchange(client, 'MoveCrate', { File: bodyOf('text') }).catch((reason: ErrorRecord) => reason);
  expect(failure.$metadata).toMatchObject({ httpStatusCode: 429 });
  // The plugin throws before it asks the strategy, and the attempts are added only after a
  // refusal. A 429 would otherwise be repeated, as the table above shows.
  expect(failure.$metadata).not.toHaveProperty('attempts');
  expect(headers).toHaveLength(1);
  expect(warn).toHaveBeenCalledExactlyOnceWith('An error was encountered in a non-retryable streaming request.');
});

test('a call can be cancelled while it waits', async () => {
  const { client, headers } = await start({ status: 503, after: '10' });
  const reason = new Error('The operator left.');
  const cancelling = new AbortController();
  // Fires after the first answer and well within the 10 seconds of waiting, so the pause is what
  // gets cancelled.
  setTimeout(() => cancelling.abort(reason), 100);
  await expect(exchange(client, 'ListCrates', {}, { signal: cancelling.signal })).rejects.toBe(reason);
  expect(headers).toHaveLength(1);
});

test('a service that is down is spared, until it answers again', async () => {
  const strategy = createRetryStrategy(async () => 3);
  const failure = { kind: 'TRANSIENT', isRepeatable: true } as const;
  // Each round takes a fresh token, whose first retry stays below the limit of three. Thus only
  // the shared budget can refuse, and the count shows how much of it was left.
  const retries = async (partition: string) => {
    let count = 0;
    for (let round = 0; round < 100; round++) {
      const first = await strategy.acquireInitialRetryToken(partition);
      await strategy.refreshRetryTokenForRetry(first, failure).then(
        () => count++,
        () => {},
      );
    }
    return count;
  };
  expect(await retries('one')).toBe(20);
  // The first partition is used up by now, which does not touch the second.
  expect(await retries('other')).toBe(20);
  // One success lowers the used budget from 20 to 19, so exactly one more retry is granted.
  strategy.recordSuccess(await strategy.acquireInitialRetryToken('one'));
  expect(await retries('one')).toBe(1);
});

/**
 * The metadata object has to exist, because the plugin writes the attempts into it.
 */
const succeeded = { response: {}, output: { $metadata: {} } } as Answer;

/** Calls `next` as often as the strategy lets it. */
function run(strategy: RetryStrategy | OlderRetryStrategy, next: () => Promise<Answer>, context: CallContext = {}) {
  // The 9 only appears as the limit in the attempt header; a strategy made here keeps to its own
  // limit.
  const stack = new MiddlewareStack().with(retryPlugin({ retryStrategy: async () => strategy, maxAttempts: async () => 9 }));
  stack.add(() => next, { name: 'last', step: 'send' });
  // A request that is no HTTP request is passed on as it is, without the retry headers.
  return stack.resolve(createHttpHandler(), context)({ input: {}, request: 'no HTTP request' });
}

// The third row comes from another JavaScript context, where `instanceof Error` is false. None of
// the values has a status or a known name or code, so each is a client error and is tried once.
test.each([
  ['gone', 'gone'],
  [{ message: 'gone', code: 7 }, 'gone'],
  [runInNewContext("new Error('gone')"), 'gone'],
  [7, 'BRENN SDK error wrapper for 7'],
])('what was thrown as %o becomes an error', async (thrown, message) => {
  const failure = await run(
    createRetryStrategy(async () => 3),
    () => Promise.reject(thrown),
  ).catch((reason) => reason);
  expect(types.isNativeError(failure)).toBe(true);
  expect(failure).toMatchObject({ message, $metadata: { attempts: 1, totalRetryDelay: 0 } });
});

test('a strategy of the older kind makes the call itself, and the user agent names it', async () => {
  const context: CallContext = {};
  const strategy: OlderRetryStrategy = { mode: 'patient', retry: (next, call) => next(call).catch(() => next(call)) };
  // Fails once and then succeeds, so the result can only come from the strategy's own second call.
  const next = vi.fn().mockRejectedValueOnce(new Error()).mockResolvedValueOnce(succeeded);
  expect(await run(strategy, next, context)).toBe(succeeded);
  expect(context.userAgent).toEqual([['cfg/retry-mode', 'patient']]);
});
