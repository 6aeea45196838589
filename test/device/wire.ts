/** How calls come in and answers go out. */
import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';
import { withoutEmptyLists } from '../service.ts';
import type { Fault } from './faults.ts';

export interface Call {
  readonly operation: string;
  /** The parsed members. A streamed member is there as its `size` and `sha256`, and the `version` that it names. */
  readonly input: object;
}

export interface Answer {
  readonly status: number;
  readonly headers: Record<string, string>;
  readonly size: number;
  /** At least `size` bytes. */
  readonly body: Iterable<Buffer>;
}

/** What the device will not do. The fault is the caller's unless the status says otherwise. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    message: string,
    readonly status = 400,
  ) {
    super(message);
  }
}

const target = /^KorrinDevice_20171127\.([A-Z]\w+)$/;

export async function readCall(request: IncomingMessage): Promise<Call> {
  const { method, url, headers } = request;
  if (method !== 'POST' || url !== '/') throw badRequest(`Calls are sent as POST /, not as ${method} ${url}.`);
  const operation = target.exec(String(headers['x-brenn-target']))?.[1];
  if (!operation) throw badRequest(`The header x-brenn-target names no operation of this interface: ${headers['x-brenn-target']}`);

  const isStreamed = operation === 'StageOfflineUpdates';
  const type = isStreamed ? 'application/octet-stream' : 'application/x-brenn-json-1.1';
  if (headers['content-type'] !== type) throw badRequest(`${operation} takes the content type ${type}, not ${headers['content-type']}.`);
  return { operation, input: isStreamed ? { LocalUpdates: await digest(request) } : parseObject(await text(request)) };
}

const badRequest = (message: string) => new Refusal('BadRequestException', message);

/** An update package may name its version in its first line. */
async function digest(bytes: AsyncIterable<Buffer>) {
  const hash = createHash('sha256');
  let size = 0;
  let start = '';
  for await (const chunk of bytes) {
    hash.update(chunk);
    size += chunk.length;
    if (start.length < 100) start += chunk.toString('latin1', 0, 100);
  }
  const version = /^version (\d+\.\d+\.\d+)\s/.exec(start)?.[1];
  return { size, sha256: hash.digest('hex'), ...(version && { version }) };
}

function parseObject(json: string): object {
  let value: unknown;
  try {
    value = JSON.parse(json);
  } catch (error) {
    throw badRequest(`The body is no JSON: ${error}`);
  }
  if (typeof value !== 'object' || value === null || Array.isArray(value)) throw badRequest('The body is JSON, but no object.');
  return value;
}

export function jsonAnswer(status: number, output: object): Answer {
  const body = Buffer.from(JSON.stringify(output, withoutEmptyLists));
  return { status, headers: { 'content-type': 'application/x-brenn-json-1.1' }, size: body.length, body: [body] };
}

export function errorAnswer(error: unknown): Answer {
  const { code, message, status } = error instanceof Refusal ? error : new Refusal('InternalException', String(error), 500);
  return jsonAnswer(status, { code: `com.brenn.korrindevice#${code}`, message });
}

const webPage = (status: number, text: string): Answer => {
  const page = Buffer.from(`<html><body><h1>${text}</h1><hr></body></html>`);
  return { status, headers: { 'content-type': 'text/html' }, size: page.length, body: [page] };
};
export const outage = webPage(503, '503 Service Temporarily Unavailable');
export const signInPage = webPage(200, 'Sign in to the network');

/** Some faults are only a matter of how many bytes are announced and how many are sent. */
export async function send(response: ServerResponse, { status, headers, size, body }: Answer, fault?: Fault) {
  const { socket } = response;
  const half = Math.floor(size / 2);
  const whole = fault === 'empty' ? 0 : size;
  const announced = fault === 'half-json' ? half : fault === 'wrong-length' ? size * 2 : whole;
  const sent = fault === 'half-json' || fault === 'cut' ? half : whole;
  response.writeHead(status, { ...headers, 'content-length': announced });
  // A caller who hangs up early misses the rest; that is not the device's concern.
  await pipeline(Readable.from(firstBytes(body, sent)), response).catch(() => {});
  if (sent < announced) socket?.destroy();
}

function* firstBytes(chunks: Iterable<Buffer>, count: number) {
  let left = count;
  for (const chunk of chunks) {
    yield chunk.subarray(0, left);
    left -= chunk.length;
    if (left <= 0) return;
  }
}
