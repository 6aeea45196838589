import { type ClientHttp2Stream, connect } from 'node:http2';
import { isIP, connect as plainConnect, type Socket } from 'node:net';
import { connect as secureConnect, type TLSSocket } from 'node:tls';
import { urlToHttpOptions } from 'node:url';
import { addressing } from './addresses.ts';
import { ConnectionError, SilenceError } from './errors.ts';
import { defaultTimeout, type HttpHandler, isSilent, objectionTo, sendBody, watch, withMeaning } from './http.ts';

/** Sends a request over a connection of its own, which ends with the answer. An address with "http:" has to speak HTTP/2 too. */
export const sendOverHttp2: HttpHandler = ({ url, method, headers, body }, { signal, timeout = defaultTimeout } = {}) =>
  new Promise((resolve, reject) => {
    signal?.throwIfAborted();
    const socket = openSocket(url, () => {
      try {
        const objection = url.protocol === 'https:' && objectionTo(socket as TLSSocket);
        if (objection) throw objection;
        const session = connect(url, { createConnection: () => socket });
        session.on('error', fail);
        // From now on the session reads what comes, so only it knows of signs of life.
        socket.setTimeout(0);
        const onSilence = () => {
          if (isSilent(stream)) fail(new SilenceError(url.host, timeout));
          else session.setTimeout(timeout, onSilence);
        };
        session.setTimeout(timeout, onSilence);

        // A signature covers the host as the URL has it, not as the session would write it.
        const target = { ':method': method, ':authority': url.host, ':path': url.pathname + url.search };
        const stream = session.request({ ...headers, ...target }, { endStream: body === undefined });
        stream.on('error', fail);
        stream.on('close', () => socket.destroy());
        stream.on('response', ({ ':status': status = 0, ...answered }) =>
          resolve({ status, headers: answered, body: withMeaning(readWhole(stream), url, signal) }),
        );
        sendBody({ body, headers }, stream, reject, fail);
      } catch (error) {
        // Told as it is: a certificate that is not trusted, or a header that no request can have.
        reject(error);
        socket.destroy();
      }
    });
    const fail = watch(socket, (error) => socket.destroy(error), url, signal, reject);
    socket.setTimeout(timeout, () => fail(new SilenceError(url.host, timeout)));
  });

function openSocket(url: URL, onConnect: () => void): Socket {
  const { hostname, port } = urlToHttpOptions(url);
  const host = String(hostname);
  if (url.protocol === 'http:') return plainConnect({ ...addressing, host, port: Number(port ?? 80) }, onConnect);
  const target = { ...addressing, host, port: Number(port ?? 443), servername: isIP(host) ? '' : host };
  return secureConnect({ ...target, ALPNProtocols: ['h2'], rejectUnauthorized: false }, onConnect);
}

async function* readWhole(stream: ClientHttp2Stream) {
  try {
    yield* stream;
    // One that was cut off ends like one that is whole.
    if (stream.rstCode) throw new ConnectionError('The answer was cut off.');
  } finally {
    stream.destroy();
  }
}
