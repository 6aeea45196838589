import { Agent as PlainAgent, request as plainRequest } from 'node:http';
import { Agent, type RequestOptions, request as secureRequest } from 'node:https';
import type { Duplex } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { type ConnectionOptions, connect, type TLSSocket } from 'node:tls';
import { AnswerError, CertificateError, ConnectionError } from './errors.ts';

export interface HttpRequest {
  readonly url: URL;
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | AsyncIterable<Uint8Array> | undefined;
}

export interface HttpAnswer {
  readonly status: number;
  readonly headers: Readonly<Record<string, string | string[] | undefined>>;
  readonly body: AsyncIterable<Uint8Array>;
}

export interface SendOptions {
  readonly signal?: AbortSignal | undefined;
  /** Milliseconds without a sign of life from the peer after which it counts as silent. */
  readonly timeout?: number | undefined;
}

export type HttpHandler = (request: HttpRequest, options?: SendOptions) => Promise<HttpAnswer>;

const defaultTimeout = 30_000;

/** With a `fingerprint` exactly that certificate is trusted, whoever signed it; without one, what authorities signed. */
export function createHttpHandler({ fingerprint }: { fingerprint?: string | undefined } = {}): HttpHandler {
  const secureAgent = new CheckingAgent(fingerprint);
  const plainAgent = new PlainAgent();
  return (request, { signal, timeout = defaultTimeout } = {}) =>
    new Promise((resolve, reject) => {
      signal?.throwIfAborted();
      const { url, method, headers, body } = request;
      const isPlain = url.protocol === 'http:';
      const options = { method, headers, timeout, agent: isPlain ? plainAgent : secureAgent };
      const outgoing = isPlain ? plainRequest(url, options) : secureRequest(url, options);

      // A request that is destroyed while it still connects says nothing for long, so its caller is told from here.
      const fail = (error: Error) => {
        reject(signal?.aborted ? signal.reason : meaningOf(error, url));
        outgoing.destroy();
      };
      const cancel = () => fail(signal?.reason);
      signal?.addEventListener('abort', cancel);
      outgoing.on('close', () => {
        signal?.removeEventListener('abort', cancel);
        reject(new ConnectionError(`${url.host} ended the connection without an answer.`));
      });
      outgoing.on('timeout', () => fail(silence(url.host, timeout)));
      outgoing.on('error', fail);
      outgoing.on('response', (response) =>
        resolve({ status: response.statusCode ?? 0, headers: response.headers, body: readBody(response, url, signal) }),
      );
      if (typeof body === 'object') pipeline(readSource(body, reject), outgoing).catch(fail);
      else outgoing.end(body);
    });
}

/** An error of the caller's own stream is told as it is, not as one of the connection. */
async function* readSource(source: AsyncIterable<Uint8Array>, onError: (error: unknown) => void) {
  try {
    yield* source;
  } catch (error) {
    onError(error);
    throw error;
  }
}

const silence = (host: string, timeout: number) => new ConnectionError(`${host} was silent for ${timeout} ms.`);

function meaningOf(error: NodeJS.ErrnoException, { host }: URL): Error {
  if (error instanceof ConnectionError || error instanceof CertificateError) return error;
  const speaksOtherwise = /^(EPROTO|ERR_SSL_|HPE_)/.test(error.code ?? '');
  return speaksOtherwise
    ? new AnswerError(`What answers at ${host} speaks another protocol.`, { cause: error })
    : new ConnectionError(`The connection to ${host} failed.`, { cause: error });
}

async function* readBody(body: AsyncIterable<Uint8Array>, url: URL, signal?: AbortSignal) {
  try {
    yield* body;
  } catch (error) {
    throw signal?.aborted ? signal.reason : meaningOf(error as Error, url);
  }
}

/** Hands out a connection only once the peer's certificate is found good, so that nobody else is sent a byte of a request. */
class CheckingAgent extends Agent {
  constructor(private readonly fingerprint?: string) {
    super({ keepAlive: true });
  }

  /** The peer may end an idle connection just when it is used again, so one is kept for bursts of calls only. */
  override keepSocketAlive(socket: Duplex) {
    const isKept = super.keepSocketAlive(socket);
    (socket as TLSSocket).setTimeout(1000);
    return isKept;
  }

  override createConnection(options: RequestOptions, handOut: (error: Error | null, socket: Duplex) => void): undefined {
    const socket = connect({ ...(options as ConnectionOptions), rejectUnauthorized: false });
    const giveUp = () => socket.destroy(silence(`${options.host}:${options.port}`, Number(options.timeout)));
    const fail = (error: Error) => handOut(error, socket);
    socket.once('timeout', giveUp);
    socket.once('error', fail);
    socket.once('secureConnect', () => {
      const objection = this.objectionTo(socket);
      if (objection) {
        socket.destroy(objection);
        return;
      }
      socket.off('timeout', giveUp);
      handOut(null, socket);
    });
  }

  private objectionTo(socket: TLSSocket): Error | undefined {
    const { fingerprint256 } = socket.getPeerCertificate();
    if (this.fingerprint === undefined) {
      return socket.authorized ? undefined : new CertificateError(fingerprint256, String(socket.authorizationError));
    }
    return this.fingerprint === fingerprint256 ? undefined : new CertificateError(fingerprint256, 'another one was trusted before');
  }
}
