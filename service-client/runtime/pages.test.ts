/*
 * Drives `pages` and `items` with a client whose answers are scripted, and checks both what comes
 * out and which inputs were sent for it. `start` returns the client with the list that its `send`
 * fills, so a test reads that list after the listing has ended. The pagers differ in how they go
 * on: `tokens` knows a token and nothing else, `pager` falls back to the last file and also heeds
 * a flag.
 */
import { expect, test } from 'vitest';
import { bodyOf, documentsOf } from '../../test/service.ts';
import { boolean, operation, service, string } from '../definition/notation.ts';
import type { Client } from './client.ts';
import type { Pager } from './documents.ts';
import { items, pages } from './pages.ts';

const output = { Files: [string], Folders: [string], Note: string, Next: string, HasMore: boolean };
const model = service(
  { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' },
  { List: operation({ From: string }, output) },
);

/** A client that gets the answers one after the other, and the inputs that it sent for them. */
function start(pager: Pager, ...answers: readonly object[]) {
  const left = [...answers];
  const inputs: unknown[] = [];
  const client: Client<typeof model> = {
    documents: documentsOf({ model, pages: { List: pager } }),
    endpoint: new URL('https://crate.example'),
    send: async ({ body }: { body?: unknown }) => {
      inputs.push(JSON.parse(String(body)));
      // When the script has run out the answer is an empty object. It holds no token, so a listing
      // that asks once too often ends, and the surplus request shows in `inputs`.
      return { status: 200, headers: {}, body: bodyOf(JSON.stringify(left.shift() ?? {})) };
    },
  };
  return { client, inputs };
}

const all = async <Item>(found: AsyncIterable<Item>) => {
  const list: Item[] = [];
  for await (const item of found) list.push(item);
  return list;
};

const tokens = { input_token: 'From', output_token: 'Next' };
const pager: Pager = {
  input_token: 'From',
  output_token: 'Next || Files[-1]',
  more_results: 'HasMore',
  result_key: ['Files', 'Folders', 'Note'],
};
/**
 * The first page has no `Next`, so "b", its last file, becomes the token. The second has the token
 * "d", but `HasMore` is false and no third request follows.
 */
const answers = [
  { Files: ['a', 'b'], Note: 'one', HasMore: true },
  { Files: ['c'], Folders: ['x'], Note: 'two', Next: 'd', HasMore: false },
];

test.each([
  [undefined, ['a', 'b', 'c']],
  ['Folders', ['x']],
  ['Note', ['one', 'two']],
])('the items of the result %s come from all pages', async (list, expected) => {
  const { client, inputs } = start(pager, ...answers);
  expect(await all(items(client, 'List', {}, { list }))).toEqual(expected);
  expect(inputs).toEqual([{}, { From: 'b' }]);
});

// Both throw before a request is made, so neither client needs an answer.
test('a result that the listing does not have is an error', async () => {
  await expect(all(items(start(pager).client, 'List', {}, { list: 'Boxes' }))).rejects.toThrow('List lists no Boxes.');
  await expect(all(items(start(tokens).client, 'List', {}))).rejects.toThrow('List lists no results.');
});

test('a token that is an empty map ends the listing', async () => {
  const { client, inputs } = start(tokens, { Next: {} });
  await all(pages(client, 'List', {}));
  expect(inputs).toEqual([{}]);
});

test('what a caller does with a page does not change the next', async () => {
  const { client, inputs } = start(pager, ...answers);
  // The token "b" has to be read before the page is given out: read afterwards, `Files[-1]` would
  // find an emptied list and the listing would end after one request.
  for await (const page of pages(client, 'List', {})) page.Files = [];
  expect(inputs).toEqual([{}, { From: 'b' }]);
});

test.each([['aaa'], ['abab']])('a service whose pages go round, as in %s, is stopped', async (round) => {
  const { client, inputs } = start(tokens, ...[...round].map((Next) => ({ Next })));
  await expect(all(pages(client, 'List', {}))).rejects.toThrow('the same pages');
  // The page that repeats a token is still fetched, but none after it: "aaa" stops at its second
  // answer, "abab" at its third.
  expect(inputs).toHaveLength(round.length - 1);
});
