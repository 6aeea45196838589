import { AnswerError } from '../errors.ts';
import { type HttpHandler, type HttpRequest, limited, readBodyText } from '../http.ts';

/** Where a machine of the vendor answers what runs on it. No router passes on what is sent to this address. */
export const machineHost = '169.254.169.254';

/** Reads an address that may be asked for credentials. `variable` is the environment variable that it comes from. */
export function readUrl(address: string, variable: string): URL {
  if (!URL.canParse(address)) throw new Error(`${variable} holds no address.`);
  const url = new URL(address);
  const isNear = /^(localhost|127\.[\d.]+|\[::1\])$/.test(url.hostname) || url.hostname === machineHost;
  if (url.protocol === 'https:' || (url.protocol === 'http:' && isNear)) return url;
  throw new Error(`${variable} leads to ${url.host}, which may be asked for credentials over HTTPS only.`);
}

/** Milliseconds until the next byte, and until the last. Such an endpoint is near, or there is none. */
const timeout = 1000;
const longestAnswer = 10_000;

/** Credentials are short, and whoever answers is known by nothing but the address. */
const mostBytes = 100_000;

/** `endpoint` begins the sentence of an error. */
export async function askEndpoint(send: HttpHandler, request: HttpRequest, endpoint: string): Promise<string> {
  try {
    const answer = await limited(send, mostBytes)(request, { timeout, signal: AbortSignal.timeout(longestAnswer) });
    const text = (await readBodyText(answer)).trim();
    if (answer.status !== 200) throw new AnswerError(`The answer has the status ${answer.status}.`);
    return text;
  } catch (cause) {
    throw new Error(`${endpoint} gives no credentials: ${(cause as Error).message}`, { cause });
  }
}
