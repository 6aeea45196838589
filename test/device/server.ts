/*
 * Opens an HTTPS server and returns the means to cut its connections, change its certificate, move
 * it to another address or close it. The set of open sockets is shared by these: each of them
 * hangs up on the callers, since a connection that is kept alive would otherwise outlast the
 * change. While `isAway` says so, new connections and requests on old ones are cut without an
 * answer.
 */
import { X509Certificate } from 'node:crypto';
import { once } from 'node:events';
import type { RequestListener } from 'node:http';
import { createServer } from 'node:https';
import type { AddressInfo, Socket } from 'node:net';
import { generate } from 'selfsigned';

type Certificate = Awaited<ReturnType<typeof createCertificate>>;

interface ServerOptions {
  readonly host: string;
  readonly port?: number;
  readonly certificate: Certificate;
  /** Whether callers find nobody at the moment. */
  readonly isAway: () => boolean;
  readonly serve: RequestListener;
}

/** An HTTPS server that can be away for a while, or move to another address. */
export async function openServer({ host, port = 0, certificate, isAway, serve }: ServerOptions) {
  const connections = new Set<Socket>();
  const server = createServer(certificate, (request, response) => {
    // A connection may have been opened before the device went away, so the check when connecting
    // is not enough.
    if (isAway()) request.socket.destroy();
    else serve(request, response);
  });
  server.on('connection', (socket: Socket) => {
    connections.add(socket);
    socket.on('close', () => connections.delete(socket));
    if (isAway()) socket.destroy();
  });
  const hangUp = () => {
    for (const socket of connections) socket.destroy();
  };
  const close = async () => {
    // `close` first stops new connections, then waits for the open ones, which `hangUp` ends. On a
    // server that is not listening, the callback gets an error, but that merely resolves the
    // promise.
    const closed = new Promise((resolve) => server.close(resolve));
    hangUp();
    await closed;
  };
  // Port 0 lets the system choose a free one. If listening fails, `once` rejects with the error,
  // and the caller gets to see its code.
  await once(server.listen(port, host), 'listening');
  const { port: ownPort } = server.address() as AddressInfo;
  return {
    port: ownPort,
    // A getter, since the value changes after a move that failed or a close.
    get isOpen() {
      return server.listening;
    },
    /** Where this machine has no such address, nobody reaches the server any more. */
    async move(to: string) {
      await close();
      await once(server.listen(ownPort, to), 'listening').catch(() => {});
    },
    show(certificate: Certificate) {
      // The new certificate applies to new handshakes only, so callers are cut off and have to
      // connect again to see it.
      server.setSecureContext(certificate);
      hangUp();
    },
    hangUp,
    close,
  };
}

export async function createCertificate(addresses: string[] = [], daysValid = 365) {
  // In the alternative names, type 2 is a DNS name and type 7 an IP address. The end of validity
  // is counted in days of 86,400,000 ms from now, so a negative `daysValid` gives a certificate
  // that has already expired.
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }], {
    keyType: 'ec',
    algorithm: 'sha256',
    notAfterDate: new Date(Date.now() + daysValid * 86_400_000),
    extensions: [
      { name: 'subjectAltName', altNames: [{ type: 2, value: 'localhost' }, ...addresses.map((ip) => ({ type: 7 as const, ip }))] },
    ],
  });
  return { key, cert, fingerprint: new X509Certificate(cert).fingerprint256 };
}
