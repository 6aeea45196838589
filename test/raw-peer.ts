import { createServer } from 'node:net';
import { open } from './service.ts';

/**
 * A peer on a TCP port that answers with the given bytes, one text for each request, and keeps what it was sent. Lines end with
 * a line feed on both sides here; on the wire those of the head end as HTTP has it.
 */
export async function startRawPeer(...answers: readonly (string | Uint8Array)[]) {
  const requests: string[] = [];
  const left = [...answers];
  const server = createServer((socket) => {
    let received = Buffer.alloc(0);
    socket.on('error', () => {});
    socket.on('data', (chunk) => {
      received = Buffer.concat([received, chunk]);
      if (!isWhole(received.toString('latin1'))) return;
      requests.push(received.toString('utf8').replaceAll('\r\n', '\n'));
      received = Buffer.alloc(0);
      const answer = left.shift() ?? 'HTTP/1.1 500 No more answers\n\n';
      socket.end(typeof answer === 'string' ? onWire(answer) : answer);
    });
  });
  return { url: new URL(`http://${await open(server)}`), requests, close: () => server.close() };
}

function isWhole(request: string): boolean {
  const [head = '', body] = request.split(/\r\n\r\n(.*)/s);
  if (body === undefined) return false;
  if (/transfer-encoding: chunked/i.test(head)) return body.endsWith('0\r\n\r\n');
  return body.length >= Number(/content-length: (\d+)/i.exec(head)?.[1] ?? 0);
}

function onWire(answer: string) {
  const [head = '', ...body] = answer.split('\n\n');
  return `${head.replaceAll('\n', '\r\n')}\r\n\r\n${body.join('\n\n')}`;
}
