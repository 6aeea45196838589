import { AnswerError } from '../errors.ts';
import type { HttpHandler, HttpRequest } from '../http.ts';
import { readBodyText } from '../protocols/body.ts';

/** Where a machine of the vendor answers what runs on it. The address leads to no other machine. */
export const machineHost = '169.254.169.254';

/** `variable` is the environment variable that the address comes from. */
export function readUrl(address: string, variable: string): URL {
  if (!URL.canParse(address)) throw new Error(`${variable} holds no address.`);
  return new URL(address);
}

/** Milliseconds. Such an endpoint is near, or there is none. */
const timeout = 1000;

/** `endpoint` begins the sentence of an error. */
export async function askEndpoint(send: HttpHandler, request: HttpRequest, endpoint: string): Promise<string> {
  try {
    const answer = await send(request, { timeout });
    const text = (await readBodyText(answer)).trim();
    if (answer.status !== 200) throw new AnswerError(`The answer has the status ${answer.status}.`);
    return text;
  } catch (cause) {
    throw new Error(`${endpoint} gives no credentials: ${(cause as Error).message}`, { cause });
  }
}
