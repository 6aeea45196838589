import type { EventEmitter } from 'node:events';
import { type IncomingMessage, Agent as PlainAgent, request as plainRequest } from 'node:http';
import { Agent, type RequestOptions, request as secureRequest } from 'node:https';
import { connect as plainConnect, type Socket, type TcpNetConnectOpts } from 'node:net';
import type { Duplex, Readable, Writable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { type ConnectionOptions, connect as secureConnect, type TLSSocket } from 'node:tls';
import { addressing, reachedAt } from './addresses.ts';
import { AnswerError, CertificateError, ConnectionError, InputError, SilenceError } from './errors.ts';

export interface HttpRequest {
  readonly url: URL;
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | Uint8Array | AsyncIterable<Uint8Array> | undefined;
  /** The service answers this request over HTTP/2 only. */
  readonly needsHttp2?: boolean;
}

export const isHttpRequest = (request: unknown): request is HttpRequest => Object(request).url instanceof URL;

export const withHeaders = (request: HttpRequest, headers: HttpRequest['headers']): HttpRequest => ({
  ...request,
  headers: { ...request.headers, ...headers },
});

/** Whether a body can be read only once. */
export const isStream = (body: HttpRequest['body']): body is AsyncIterable<Uint8Array> =>
  typeof body === 'object' && Symbol.asyncIterator in body;

export interface HttpAnswer {
  readonly status: number;
  readonly headers: Readonly<Record<string, string | string[] | undefined>>;
  readonly body: AsyncIterable<Uint8Array>;
  /** The address of who answered. */
  readonly peer?: string | undefined;
}

export interface SendOptions {
  readonly signal?: AbortSignal | undefined;
  /** Milliseconds without a sign of life from the peer after which it counts as silent. */
  readonly timeout?: number | undefined;
  /** The same until there is a connection. Each address of a name gets as long, and finding them has a time of its own. */
  readonly connectTimeout?: number | undefined;
}

export type HttpHandler = (request: HttpRequest, options?: SendOptions) => Promise<HttpAnswer>;

export const defaultTimeout = 30_000;

/** With a `fingerprint` exactly that certificate is trusted, whoever signed it; without one, what authorities signed. */
export function createHttpHandler({ fingerprint }: { fingerprint?: string | undefined } = {}): HttpHandler {
  const secureAgent = new CheckingAgent(fingerprint);
  const plainAgent = new OpeningAgent(addressing);
  return (request, { signal, timeout = defaultTimeout, connectTimeout = timeout } = {}) =>
    new Promise((resolve, reject) => {
      signal?.throwIfAborted();
      const { url, method, body } = request;
      const isPlain = url.protocol === 'http:';
      // Node.js would send the body of a GET without a word of its length.
      const length = typeof body === 'string' || body instanceof Uint8Array ? { 'content-length': Buffer.byteLength(body) } : {};
      const headers = { ...request.headers, ...length };
      const options = { method, headers, timeout, connectTimeout, agent: isPlain ? plainAgent : secureAgent };
      const outgoing = isPlain ? plainRequest(url, options) : secureRequest(url, options);

      let answer: IncomingMessage | undefined;
      const end = (error: Error) => {
        // Left to the request, what is not read yet of an answer would be dropped without a word.
        answer?.destroy(error);
        outgoing.destroy(error);
      };
      const fail = watch(outgoing, end, url, signal, reject);
      outgoing.on('timeout', () => {
        if (!answer || isSilent(answer)) fail(new SilenceError(url.host, timeout));
        // Node.js tells of the first silence only, and counts on only when something comes.
        else outgoing.socket?.setTimeout(timeout, () => outgoing.emit('timeout'));
      });
      outgoing.on('response', (response) => {
        answer = response;
        // Its reader is told of an error; who does not read does not care.
        response.on('error', () => {});
        // A peer may answer before all is sent, and then takes no more.
        response.on('end', () => outgoing.writableFinished || outgoing.destroy());
        const { statusCode: status = 0, headers, socket } = response;
        async function* content() {
          yield* withMeaning(response, url, signal);
          if (status < 300 && !isRead) throw new ConnectionError(`${url.host} accepted an upload before it had all of it.`);
        }
        resolve({ status, headers, body: content(), peer: socket.remoteAddress });
      });
      let isRead = !isStream(body);
      const onEnd = () => {
        isRead = true;
      };
      sendBody({ headers: request.headers, body: isStream(body) ? tellingEnd(body, onEnd) : body }, outgoing, reject, fail);
    });
}

/** Says when a source has ended, before it passes on the last chunk: as soon as a peer has that, it may answer. */
async function* tellingEnd(source: AsyncIterable<Uint8Array>, onEnd: () => void) {
  let held: Uint8Array | undefined;
  for await (const chunk of source) {
    if (held) yield held;
    held = chunk;
  }
  onEnd();
  if (held) yield held;
}

/** Whether it is the peer who is silent: what has come already waits for its reader. */
export const isSilent = (answer: Readable) => answer.readableLength === 0 && !(answer as IncomingMessage).complete;

/** Ends an exchange that fails or is given up, and tells the caller why. Gives the function that does so. */
export function watch(
  exchange: EventEmitter,
  end: (error: Error) => void,
  url: URL,
  signal: AbortSignal | undefined,
  reject: (error: unknown) => void,
) {
  // An exchange that is destroyed while it still connects says nothing for long, so its caller is told from here.
  const fail = (error: Error) => {
    reject(signal?.aborted ? signal.reason : meaningOf(error, url));
    end(error);
  };
  const cancel = () => fail(signal?.reason);
  signal?.addEventListener('abort', cancel);
  exchange.on('close', () => {
    signal?.removeEventListener('abort', cancel);
    reject(new ConnectionError(`${url.host} ended the connection without an answer.`));
  });
  exchange.on('error', fail);
  return fail;
}

export function sendBody(
  { body, headers }: Pick<HttpRequest, 'body' | 'headers'>,
  to: Writable,
  reject: (error: unknown) => void,
  fail: (error: Error) => void,
) {
  if (isStream(body)) pipeline(readSource(body, Number(headers['content-length']), to, reject), to).catch(fail);
  else to.end(body);
}

/** An error of the caller's own stream is told as it is, not as one of the connection. `length` may be unknown: not a number. */
async function* readSource(source: AsyncIterable<Uint8Array>, length: number, to: Writable, onError: (error: unknown) => void) {
  let left = length;
  try {
    for await (const chunk of source) {
      // A peer may answer before all is sent, and then takes no more.
      if (to.writableEnded) return;
      left -= chunk.length;
      if (left < 0) throw new InputError(`Input: the stream has more than the ${length} bytes that were stated.`);
      yield chunk;
    }
    if (left > 0) throw new InputError(`Input: the stream has ${length - left} bytes, not the ${length} that were stated.`);
  } catch (error) {
    onError(error);
    throw error;
  }
}

function meaningOf(error: NodeJS.ErrnoException, { host }: URL): Error {
  if (error instanceof ConnectionError || error instanceof CertificateError) return error;
  // The whole answer, secrets and all, would go along as the cause.
  delete (error as { rawPacket?: unknown }).rawPacket;
  const speaksOtherwise = /^(EPROTO|ERR_SSL_|HPE_|ERR_HTTP2_ERROR)/.test(error.code ?? '');
  return speaksOtherwise
    ? new AnswerError(`What answers at ${host} speaks another protocol.`, { cause: error })
    : new ConnectionError(`The connection to ${host} failed.`, { cause: error });
}

/** Gives the bytes of an answer, and an error of the connection as what it means. */
export async function* withMeaning(body: AsyncIterable<Uint8Array>, url: URL, signal?: AbortSignal) {
  try {
    yield* body;
  } catch (error) {
    throw signal?.aborted ? signal.reason : meaningOf(error as Error, url);
  }
}

/** Lets the answers that come this way have so many bytes together. */
export function limited(send: HttpHandler, most: number): HttpHandler {
  let left = most;
  async function* upToLimit(body: AsyncIterable<Uint8Array>) {
    for await (const chunk of body) {
      left -= chunk.length;
      if (left < 0) throw new AnswerError(`What was answered has more than ${most} bytes.`);
      yield chunk;
    }
  }
  return async (request, options) => {
    const answer = await send(request, options);
    return { ...answer, body: upToLimit(answer.body) };
  };
}

/** For callers who are always told something: no content at all means that it got lost on the way. */
export function filled(send: HttpHandler): HttpHandler {
  async function* notNothing(body: AsyncIterable<Uint8Array>) {
    let length = 0;
    for await (const chunk of body) {
      length += chunk.length;
      yield chunk;
    }
    if (length === 0) throw new AnswerError('What was answered has no content.');
  }
  return async (request, options) => {
    const answer = await send(request, options);
    return answer.status < 300 ? { ...answer, body: notNothing(answer.body) } : answer;
  };
}

/** Calls off what is not answered whole after so many milliseconds: a peer that says a little now and then never counts as silent. */
export function timed(send: HttpHandler, longest: number): HttpHandler {
  return (request, { signal, ...options } = {}) => {
    const end = new AbortController();
    setTimeout(() => end.abort(new SilenceError(request.url.host, longest, 'did not end its answer in')), longest).unref();
    return send(request, { ...options, signal: signal ? AbortSignal.any([signal, end.signal]) : end.signal });
  };
}

/** The most bytes of an answer that is read whole. */
const longestAnswer = 100_000_000;

export async function readBytes({ body }: HttpAnswer): Promise<Buffer> {
  const chunks: Uint8Array[] = [];
  let length = 0;
  for await (const chunk of body) {
    length += chunk.length;
    if (length > longestAnswer) throw new AnswerError(`The answer has more than ${longestAnswer} bytes.`);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

export const readBodyText = async (answer: HttpAnswer) => (await readBytes(answer)).toString('utf8');

interface Target extends RequestOptions {
  readonly connectTimeout?: number;
}
type HandOut = (error: Error | null, socket: Duplex) => void;

/** Hands out a connection once `opening` tells that it is there, unless there is an objection to it. */
function handOutOpen(
  socket: Socket,
  opening: 'connect' | 'secureConnect',
  { host, port, connectTimeout }: Target,
  handOut: HandOut,
  findObjection?: () => Error | undefined,
) {
  const giveUp = () => socket.destroy(new SilenceError(`${host}:${port}`, Number(connectTimeout)));
  let isOpen = false;
  socket.once('timeout', giveUp);
  // Each address of a name gets its time, or one that is well would not be reached behind several that are not.
  socket.on('connectionAttempt', () => socket.setTimeout(Number(connectTimeout)));
  // A handshake that breaks off fails with the error of a read, though nothing was sent.
  socket.once('error', (error) => isOpen || handOut(Object.assign(error, { syscall: 'connect' }), socket));
  socket.once(opening, () => {
    const objection = findObjection?.();
    if (objection) {
      socket.destroy(objection);
      return;
    }
    socket.off('timeout', giveUp);
    reachedAt.set(String(host), socket.remoteAddress);
    isOpen = true;
    handOut(null, socket);
  });
}

/** For peers without encryption. */
class OpeningAgent extends PlainAgent {
  override createConnection(target: Target, handOut: HandOut): undefined {
    const socket = plainConnect({ ...(target as TcpNetConnectOpts), timeout: undefined });
    handOutOpen(socket, 'connect', target, handOut);
  }
}

/** Hands out a connection only once the peer's certificate is found good, so that nobody else is sent a byte of a request. */
class CheckingAgent extends Agent {
  constructor(private readonly fingerprint?: string) {
    super({ ...addressing, keepAlive: true });
  }

  /** The peer may end an idle connection just when it is used again, so one is kept for bursts of calls only. */
  override keepSocketAlive(socket: Duplex) {
    const isKept = super.keepSocketAlive(socket);
    (socket as TLSSocket).setTimeout(1000);
    return isKept;
  }

  override createConnection(target: Target, handOut: HandOut): undefined {
    const socket = secureConnect({ ...(target as ConnectionOptions), timeout: undefined, rejectUnauthorized: false });
    handOutOpen(socket, 'secureConnect', target, handOut, () => objectionTo(socket, this.fingerprint));
  }
}

export function objectionTo(socket: TLSSocket, trusted?: string): Error | undefined {
  const { fingerprint256 } = socket.getPeerCertificate();
  if (trusted === undefined) {
    return socket.authorized ? undefined : new CertificateError(fingerprint256, String(socket.authorizationError));
  }
  return trusted === fingerprint256 ? undefined : new CertificateError(fingerprint256, 'another one was trusted before');
}
