import { randomUUID } from 'node:crypto';
import { expect, test, vi } from 'vitest';
import { wholeList } from './whole-list.ts';

const ask = vi.fn(async ({ NextToken = '0' }: { NextToken?: string }) => ({
  Names: [`name ${NextToken}`],
  NextToken: NextToken === '2' ? undefined : String(Number(NextToken) + 1),
}));

test('a list comes whole, and in pages for those who ask for pages', async () => {
  expect(await wholeList(ask, {})).toEqual({ Names: ['name 0', 'name 1', 'name 2'] });
  expect(await wholeList(ask, { MaxResults: 1 })).toEqual({ Names: ['name 0'], NextToken: '1' });
});

test.each([
  ['the same page again', () => 'again'],
  ['always another page', randomUUID],
])('a peer that gives %s is not asked for ever', async (_case, nextToken) => {
  const asked = vi.fn(async () => ({ nextToken: nextToken() }));
  await expect(wholeList(asked, {})).rejects.toMatchObject({ problem: { kind: 'endlessList' } });
  expect(asked.mock.calls.length).toBeLessThan(1100);
});
