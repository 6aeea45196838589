import type { Service } from '../definition/notation.ts';
import type { Input, OperationName, Output } from '../definition/values.ts';
import { type Client, exchange } from './client.ts';
import { AnswerError } from './errors.ts';
import type { SendOptions } from './http.ts';
import { readPath } from './read-path.ts';
import { isObject } from './record.ts';

/** Gives the answers of a listing operation, page by page, as far as the caller reads on. */
export async function* pages<Of extends Service, Name extends OperationName<Of>>(
  client: Client<Of>,
  operation: Name,
  input: Input<Of, Name>,
  options?: SendOptions,
): AsyncGenerator<Output<Of, Name>, void, void> {
  const pager = await pagerOf(client, operation);
  const inputTokens = [pager.input_token ?? []].flat();
  const outputTokens = [pager.output_token ?? []].flat();

  let tokens: object = {};
  const seen = new Set<string>();
  while (true) {
    const { output } = await exchange(client, operation, { ...input, ...tokens }, options);
    // The page belongs to the caller once it is given out.
    const values = outputTokens.map((path) => readPath(output, path) ?? undefined);
    const hasMore = !pager.more_results || readPath(output, pager.more_results) !== false;
    yield output as Output<Of, Name>;
    if (!hasMore || values.every(isEnd)) return;
    const place = JSON.stringify(values, (_, value) => (typeof value === 'bigint' ? String(value) : value));
    if (seen.has(place)) throw new AnswerError(`${operation} gives the same pages again and again.`);
    seen.add(place);
    tokens = Object.fromEntries(inputTokens.map((member, index) => [member, values[index]]));
  }
}

/**
 * Gives what a listing operation lists, one by one over all pages. `list` names one of its results where it has several;
 * without it that is the first.
 */
export async function* items<Item = unknown, Of extends Service = Service, Name extends OperationName<Of> = OperationName<Of>>(
  client: Client<Of>,
  operation: Name,
  input: Input<Of, Name>,
  { list, ...options }: SendOptions & { readonly list?: string } = {},
): AsyncGenerator<Item, void, void> {
  const results = [(await pagerOf(client, operation)).result_key ?? []].flat();
  const path = list ?? results[0];
  if (path === undefined || !results.includes(path)) throw new Error(`${operation} lists no ${path ?? 'results'}.`);
  for await (const page of pages(client, operation, input, options)) {
    const found = readPath(page, path);
    // A result that is no list counts as one item.
    yield* ([found ?? []] as Item[]).flat() as Item[];
  }
}

/** Whether a token leads to no further page. */
const isEnd = (token: unknown) => token === undefined || token === '' || (isObject(token) && Object.keys(token).length === 0);

async function pagerOf({ documents }: Client, operation: string) {
  const { paginators } = await documents.paginators();
  const pager = paginators[operation];
  if (!pager) throw new Error(`${operation} has no pages.`);
  return pager;
}
