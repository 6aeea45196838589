/*
 * Runs `wholeList` against a scripted peer: `list` builds a client whose `send` hands the token of
 * each request to the test's `answer` function and returns the result as the next page. The tests
 * look at the promised listing and, for lists without an end, also at how often `send` was called.
 */
import { randomUUID } from 'node:crypto';
import { expect, test, vi } from 'vitest';
import { integer, operation, service, string } from '../service-client/definition/notation.ts';
import { bodyOf, documentsOf } from '../test/service.ts';
import { wholeList } from './whole-list.ts';

/**
 * ListNames has one list beside its token, so a missing list is filled in as empty; DescribeName
 * has two members, so nothing is.
 */
const definition = service(
  { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Names', endpointPrefix: 'names' },
  {
    ListNames: operation({ NextToken: string, MaxResults: integer }, { Names: [string], NextToken: string }),
    DescribeName: operation({}, { Name: string, Holders: [string] }),
  },
);

/** Asks a peer that answers each page as `answer` says. */
function list(answer: (token: string) => object | undefined, input = {}, operation = 'ListNames') {
  const send = vi.fn(async ({ body }) => {
    // A first request has no token and counts as '0', so `threePages` is asked for '0', '1' and
    // '2'.
    const { NextToken = '0' } = JSON.parse(String(body));
    // `JSON.stringify(undefined)` gives undefined, which becomes an empty body here.
    return { status: 200, headers: {}, body: bodyOf(JSON.stringify(answer(NextToken)) ?? '') };
  });
  const client = { documents: documentsOf({ model: definition }), endpoint: new URL('https://names.example'), send };
  return { listing: wholeList(client, operation, input), send };
}

const threePages = (token: string) => ({ Names: [`name ${token}`], NextToken: token === '2' ? undefined : String(Number(token) + 1) });

test('a list comes whole, and in pages for those who ask for pages', async () => {
  expect(await list(threePages).listing).toEqual({ Names: ['name 0', 'name 1', 'name 2'] });
  expect(await list(threePages, { MaxResults: 1 }).listing).toEqual({ Names: ['name 0'], NextToken: '1' });
});

test.each([[undefined], [null]])('a last page whose list is %s ends the list', async (Names) => {
  // JSON drops an undefined `Names`, while null is sent as null.
  const answer = (token: string) => (token === '2' ? { Names } : threePages(token));
  expect(await list(answer).listing).toEqual({ Names: ['name 0', 'name 1'] });
});

test('a list that is left out is empty, but not one that is only a part of what is told, nor that of an answer without content', async () => {
  expect(await list(() => ({})).listing).toEqual({ Names: [] });
  expect(await list(() => ({}), {}, 'DescribeName').listing).toEqual({});
  await expect(list(() => undefined).listing).rejects.toMatchObject({ name: 'AnswerError' });
});

test.each<[string, () => object, object]>([
  ['the same page again', () => ({ NextToken: 'again' }), { problem: { kind: 'endlessList' } }],
  ['always another page', () => ({ NextToken: randomUUID() }), { problem: { kind: 'endlessList' } }],
  ['more than can be shown', () => ({ Names: Array(6000).fill(''), NextToken: randomUUID() }), { problem: { kind: 'endlessList' } }],
  ['more than fits', () => ({ Names: ['name'.repeat(100_000)], NextToken: randomUUID() }), { name: 'AnswerError' }],
])('a peer that gives %s is not asked for ever', async (_case, answer, error) => {
  const { listing, send } = list(answer);
  await expect(listing).rejects.toMatchObject(error);
  // With a new token each time, `wholeList` asks 1001 times: once at first, then for 1000 tokens.
  expect(send.mock.calls.length).toBeLessThan(1100);
});
