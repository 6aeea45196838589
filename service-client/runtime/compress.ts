import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { OperationNode } from './documents.ts';
import type { HttpRequest } from './http.ts';

/** Characters from which on compressing pays. */
const threshold = 10_240;

/** Compresses a large body where the operation takes it so. */
export async function compress({ requestcompression }: OperationNode, request: HttpRequest): Promise<HttpRequest> {
  const { body, headers } = request;
  if (!requestcompression?.encodings.includes('gzip') || typeof body !== 'string' || body.length < threshold) return request;
  return { ...request, headers: { ...headers, 'content-encoding': 'gzip' }, body: await promisify(gzip)(body) };
}
