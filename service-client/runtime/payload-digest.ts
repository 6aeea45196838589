import { isAbsent } from './record.ts';

/** The header that says which body a signature vouches for. */
export const digestHeader = 'x-brenn-content-sha256';

const emptyDigest = 'e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855';

export interface Hash {
  update(bytes: Uint8Array): void;
  digest(): Promise<Uint8Array>;
}

/** The digest in hexadecimal. A stream has none, as it can be read only once. */
export async function computePayloadDigest(
  { headers, body }: { readonly headers: { readonly [name: string]: string }; readonly body?: unknown },
  Hash: new () => Hash,
): Promise<string> {
  const given = Object.keys(headers).find((name) => name.toLowerCase() === digestHeader);
  if (given !== undefined) return headers[given] as string;
  if (isAbsent(body)) return emptyDigest;
  const bytes = bytesOf(body);
  if (!bytes) return 'UNSIGNED-PAYLOAD';
  const hash = new Hash();
  hash.update(bytes);
  return Buffer.from(await hash.digest()).toString('hex');
}

function bytesOf(body: unknown): Uint8Array | undefined {
  if (typeof body === 'string') return Buffer.from(body);
  if (ArrayBuffer.isView(body)) return new Uint8Array(body.buffer, body.byteOffset, body.byteLength);
  return isArrayBuffer(body) ? new Uint8Array(body) : undefined;
}

/** Also knows a buffer that was made in another context of this process. */
export const isArrayBuffer = (value: unknown): value is ArrayBuffer =>
  value instanceof ArrayBuffer || Object.prototype.toString.call(value) === '[object ArrayBuffer]';
