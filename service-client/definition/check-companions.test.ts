import { expect, test } from 'vitest';
import { checkCompanions } from './check-companions.ts';
import { boolean, integer, map, operation, paging, service, string, success, waiter } from './notation.ts';
import { writeModel } from './write-model.ts';

const model = writeModel(
  service(
    { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' },
    {
      List: operation(
        { Token: string, Size: integer },
        {
          Token: string,
          More: boolean,
          Crates: [{ Key: string, States: [{ Name: string }], Wanted: integer, Running: integer }],
          Marks: map({ Status: string }),
        },
      ),
    },
  ),
);

const check = (pages: object, waiters: object) => checkCompanions(model, { paginators: pages as never }, { waiters: waiters as never });
const wait = (acceptor: unknown) => check({}, { Done: waiter('List', { delay: 1, maxAttempts: 5 }, acceptor as never) });

test.each([
  success.path('Token', 'x'),
  success.path('length(Crates[]) > `0`', true),
  success.path('length(Crates[?!(length(States) == `1` && Running == Wanted)]) == `0`', true),
  success.all('Crates[].States[].Name', 'x'),
  success.any('Marks.*.Status', 'x'),
])('$argument fits the answer', (acceptor) => {
  expect(wait(acceptor)).toEqual([]);
});

test.each([
  [success.path('Crates[].Key', 'x'), 'Crates[].Key never equals "x"'],
  [success.any('Crates[].Kye', 'x'), 'Crates[].Kye leads nowhere'],
  [success.path('length(Crates[?Runing == Wanted]) == `0`', true), 'length(Crates[?Runing == Wanted]) == `0` leads nowhere'],
])('a path that never matches is found: $0.argument', (acceptor, problem) => {
  expect(wait(acceptor)).toEqual([`waiter Done: ${problem}`]);
});

test('pages name members that exist and fit', () => {
  expect(check(paging({ token: 'Token', limit: 'Size' }, { List: 'Crates' }), {})).toEqual([]);
  expect(check(paging({ token: 'Token', output: 'Token || Crates[-1].Key' }, { List: null }), {})).toEqual([]);
  expect(check(paging({ token: 'Size', limit: 'Limit' }, { List: 'Crate', Lst: null }), {})).toEqual([
    'pages of List: Size has the type integer',
    'pages of List: Size leads nowhere',
    'pages of List: Limit leads nowhere',
    'pages of List: Crate leads nowhere',
    'pages of Lst: there is no such operation',
  ]);
});
