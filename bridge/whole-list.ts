import type { Service } from '../service-client/definition/notation.ts';
import { type Client, exchange } from '../service-client/runtime/client.ts';
import { filled, limited, type SendOptions, timed } from '../service-client/runtime/http.ts';
import { ProblemError } from './problem.ts';
import { shown } from './shown.ts';

type Answer = Record<string, unknown>;

const tokenOf = (answer: Answer) => Object.entries(answer).find(([name, value]) => name.toLowerCase() === 'nexttoken' && value);

/** No real list has more. */
const mostPages = 1000;
const mostBytes = 3_000_000;
/** Milliseconds that a page may take. */
const longestPage = 60_000;

/** Calls an operation, and gives all pages of a list as one answer. Who asks for `MaxResults` wants pages, and gets one. */
export async function wholeList<Of extends Service>(
  client: Client<Of>,
  operation: string,
  input: object,
  options?: SendOptions,
): Promise<object> {
  const send = /^(List|Describe)/.test(operation) ? filled(client.send) : client.send;
  const within: Client = { ...client, send: timed(limited(send, mostBytes), longestPage) };
  const ask = async (given: object) => (await exchange(within, operation, given, options)).output as Answer;
  let whole = await ask(input);
  const seen = new Set<unknown>();
  while (!('MaxResults' in input)) {
    const [name, token] = tokenOf(whole) ?? [];
    if (!name) break;
    if (seen.has(token) || seen.size === mostPages) throw new ProblemError({ kind: 'endlessList' });
    seen.add(token);
    const next = await ask({ ...input, [name]: token });
    // The last page may come without its list.
    const lists = Object.keys({ ...whole, ...next }).filter((member) => Array.isArray(whole[member] ?? next[member]));
    whole = { ...next, ...Object.fromEntries(lists.map((list) => [list, [whole[list] ?? [], next[list] ?? []].flat()])) };
  }
  return shown(whole);
}
