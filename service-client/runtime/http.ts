import { Agent as PlainAgent, request as plainRequest } from 'node:http';
import { Agent, type AgentOptions, type RequestOptions, request as secureRequest } from 'node:https';
import { type Duplex, Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { type ConnectionOptions, connect, type TLSSocket } from 'node:tls';
import { CertificateError, ConnectionError } from './errors.ts';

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
  const secureAgent = new CheckingAgent({ keepAlive: true }, fingerprint);
  const plainAgent = new PlainAgent({ keepAlive: true });
  return (request, { signal, timeout = defaultTimeout } = {}) =>
    new Promise((resolve, reject) => {
      const { url, method, headers, body } = request;
      const isPlain = url.protocol === 'http:';
      const options = { method, headers, timeout, agent: isPlain ? plainAgent : secureAgent, ...(signal && { signal }) };
      const outgoing = isPlain ? plainRequest(url, options) : secureRequest(url, options);
      // While it still connects, a destroyed request would keep its caller waiting.
      const cancel = () => reject(signal?.reason);
      signal?.addEventListener('abort', cancel);
      outgoing.on('close', () => signal?.removeEventListener('abort', cancel));
      outgoing.on('timeout', () => outgoing.destroy(silence(url.host, timeout)));
      outgoing.on('error', (error) => reject(signal?.aborted ? signal.reason : asConnectionError(error, url)));
      outgoing.on('response', (response) =>
        resolve({ status: response.statusCode ?? 0, headers: response.headers, body: readBody(response, url, signal) }),
      );
      if (typeof body === 'object') pipeline(Readable.from(body), outgoing).catch((error) => outgoing.destroy(error));
      else outgoing.end(body);
    });
}

const silence = (host: string, timeout: number) => new ConnectionError(`${host} was silent for ${timeout} ms.`);

function asConnectionError(error: Error, { host }: URL): Error {
  const isOurs = error instanceof ConnectionError || error instanceof CertificateError;
  return isOurs ? error : new ConnectionError(`The connection to ${host} failed.`, { cause: error });
}

async function* readBody(body: AsyncIterable<Uint8Array>, url: URL, signal?: AbortSignal) {
  try {
    yield* body;
  } catch (error) {
    throw signal?.aborted ? signal.reason : asConnectionError(error as Error, url);
  }
}

/** Hands out a connection only once the peer's certificate is found good, so that nobody else is sent a byte of a request. */
class CheckingAgent extends Agent {
  constructor(
    options: AgentOptions,
    private readonly fingerprint?: string,
  ) {
    super(options);
  }

  override createConnection(options: RequestOptions, handOut: (error: Error | null, socket: Duplex) => void): undefined {
    const socket = connect({ ...(options as ConnectionOptions), rejectUnauthorized: false });
    const giveUp = () => socket.destroy(silence(String(options.host), Number(options.timeout)));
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
