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

test('a peer that gives the same page for ever is told from one with a long list', async () => {
  await expect(wholeList(async () => ({ nextToken: 'again' }), {})).rejects.toThrow('again and again');
});
