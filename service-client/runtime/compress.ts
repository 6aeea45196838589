import { pipeline } from 'node:stream';
import { promisify } from 'node:util';
import { createUnzip, gzip } from 'node:zlib';
import { type ModelDocument, type OperationNode, resolve } from './documents.ts';
import { AnswerError } from './errors.ts';
import type { HttpAnswer, HttpRequest } from './http.ts';

/** Characters from which on compressing pays. */
const threshold = 10_240;

/** Compresses a large body where the operation takes it so. */
export async function compress({ requestcompression }: OperationNode, request: HttpRequest): Promise<HttpRequest> {
  const { body, headers } = request;
  if (!requestcompression?.encodings.includes('gzip') || typeof body !== 'string' || body.length < threshold) return request;
  return { ...request, headers: { ...headers, 'content-encoding': 'gzip' }, body: await promisify(gzip)(body) };
}

/** The answer as it was before the service compressed it. That is expected only of operations whose callers can ask for it. */
export function decompress(model: ModelDocument, { input }: OperationNode, answer: HttpAnswer): HttpAnswer {
  const isCompressed = ['gzip', 'deflate'].includes(String(answer.headers['content-encoding']));
  const inputs = Object.values(resolve(model, input).members ?? {});
  const mayAsk = isCompressed && inputs.some((member) => resolve(model, member).locationName === 'Accept-Encoding');
  return mayAsk ? { ...answer, body: unzipped(answer.body) } : answer;
}

async function* unzipped(body: HttpAnswer['body']) {
  try {
    yield* pipeline(body, createUnzip(), () => {}) as AsyncIterable<Uint8Array>;
  } catch (error) {
    const isDamaged = String((error as NodeJS.ErrnoException).code).startsWith('Z_');
    throw isDamaged ? new AnswerError('The answer is damaged: it cannot be decompressed.') : error;
  }
}
