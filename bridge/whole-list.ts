import type { Service } from '../service-client/definition/notation.ts';
import { type Client, exchange } from '../service-client/runtime/client.ts';
import { type ModelDocument, resolve } from '../service-client/runtime/documents.ts';
import { filled, limited, type SendOptions, timed } from '../service-client/runtime/http.ts';
import { isRecord } from '../service-client/runtime/record.ts';
import { ProblemError } from './problem.ts';
import { shown } from './shown.ts';

type Answer = Record<string, unknown>;

const isToken = (name: string) => name.toLowerCase() === 'nexttoken';
const tokenOf = (answer: Answer) => Object.entries(answer).find(([name, value]) => isToken(name) && value);

/** Gives the list that an operation is for: the one whose answer has nothing else in it. */
function listOf(model: ModelDocument, operation: string) {
  const { members = {} } = resolve(model, model.operations[operation]?.output);
  const [list, ...others] = Object.entries(members).filter(([name]) => !isToken(name));
  return list && others.length === 0 && resolve(model, list[1]).type === 'list' ? list[0] : undefined;
}

/** No real list has more. */
const mostPages = 1000;
/** A page would take minutes to show more. */
const mostEntries = 10_000;
const isTooLong = (value: unknown): boolean =>
  Array.isArray(value) ? value.length > mostEntries || value.some(isTooLong) : isRecord(value) && Object.values(value).some(isTooLong);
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
  const isQuestion = /^(List|Describe)/.test(operation);
  const send = isQuestion ? filled(client.send) : client.send;
  const within: Client = { ...client, send: timed(limited(send, mostBytes), longestPage) };
  const ask = async (given: object) => (await exchange(within, operation, given, options)).output as Answer;
  let whole = await ask(input);
  const seen = new Set<unknown>();
  while (!('MaxResults' in input) && !isTooLong(whole)) {
    const [name, token] = tokenOf(whole) ?? [];
    if (!name) break;
    if (seen.has(token) || seen.size === mostPages) throw new ProblemError({ kind: 'endlessList' });
    seen.add(token);
    const next = await ask({ ...input, [name]: token });
    // The last page may come without its list.
    const lists = Object.keys({ ...whole, ...next }).filter((member) => Array.isArray(whole[member] ?? next[member]));
    whole = { ...next, ...Object.fromEntries(lists.map((list) => [list, [whole[list] ?? [], next[list] ?? []].flat()])) };
  }
  if (isTooLong(whole)) throw new ProblemError({ kind: 'endlessList' });
  const list = isQuestion && listOf(await client.documents.model(), operation);
  // Devices leave out a list that is empty.
  return shown(list ? { ...whole, [list]: whole[list] ?? [] } : whole);
}
