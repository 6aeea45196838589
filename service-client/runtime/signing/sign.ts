import { createHash, createHmac, hash } from 'node:crypto';
import type { Credentials } from '../credentials/credentials.ts';
import type { HttpRequest } from '../http.ts';
import { computePayloadDigest, digestHeader } from '../payload-digest.ts';
import { hmacUnder } from './hmac.ts';

export interface SigningSettings {
  readonly credentials: Credentials;
  readonly region: string;
  /** The service's name in signatures. */
  readonly name: string;
  readonly time: Date;
  /** Whether the signature vouches for the body too. */
  readonly coversBody?: boolean;
}

const algorithm = 'BRENN4-HMAC-SHA256';

/** Signs a request in the form that README.md describes. */
export async function sign(request: HttpRequest, settings: SigningSettings): Promise<HttpRequest> {
  const { credentials, region, name, time, coversBody = true } = settings;
  const { method, url } = request;
  const date = stampOf(time);
  const scope = `${date.slice(0, 8)}/${region}/${name}/brenn4_request`;
  const digest = request.headers[digestHeader] ?? (coversBody ? await digestOf(request) : 'UNSIGNED-PAYLOAD');
  const headers: Record<string, string> = { [digestHeader]: digest, 'x-brenn-date': date, ...request.headers };
  if (credentials.sessionToken) headers['x-brenn-security-token'] = credentials.sessionToken;

  const names = [...Object.keys(headers), 'host'].sort();
  const query = url.search.slice(1).split('&').sort().join('&');
  let text = `${algorithm}\n${date}\n${scope}\n${method}\n${url.pathname}\n${query}\n`;
  for (const header of names) text += `${header}:${header === 'host' ? url.host : headers[header]?.trim()}\n`;
  text += digest;

  const signature = signerOf(credentials, scope)(text);
  headers.authorization = `${algorithm} Credential=${credentials.accessKeyId}/${scope}, SignedHeaders=${names.join(';')}, Signature=${signature}`;
  return { ...request, headers };
}

/** Nearly every body is a short text, and its hash in one go takes a quarter of the time. */
const digestOf = (request: HttpRequest) =>
  typeof request.body === 'string' ? hash('sha256', request.body) : computePayloadDigest(request, Sha256);

let stamp = { second: Number.NaN, text: '' };

/** A time as in "20261222T093000Z". Many calls fall into one second. */
function stampOf(time: Date): string {
  const second = Math.floor(time.getTime() / 1000);
  if (second !== stamp.second) stamp = { second, text: time.toISOString().replace(/[-:]|\.\d+/g, '') };
  return stamp.text;
}

/** A key serves all calls of a day to a service. */
const signers = new WeakMap<Credentials, Map<string, (text: string) => string>>();

function signerOf(credentials: Credentials, scope: string) {
  const known = signers.get(credentials) ?? new Map();
  signers.set(credentials, known);
  const signer = known.get(scope) ?? hmacUnder(signingKey(credentials.secretAccessKey, scope));
  known.set(scope, signer);
  return signer;
}

const signingKey = (secret: string, scope: string) =>
  scope.split('/').reduce((before, part) => createHmac('sha256', before).update(part).digest(), Buffer.from(`BRENN4${secret}`));

/** The hash that the payload digest is made with. */
class Sha256 {
  private readonly hash = createHash('sha256');

  update(bytes: Uint8Array) {
    this.hash.update(bytes);
  }

  async digest(): Promise<Uint8Array> {
    return this.hash.digest();
  }
}
