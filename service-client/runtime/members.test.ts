import { expect, test, vi } from 'vitest';
import { assignMembers, pickMembers } from './members.ts';

const isPresent = (value: unknown) => value !== undefined;

test('members are assigned as they are, or under a filter', () => {
  const make = vi.fn(() => 'made');
  const assigned = assignMembers({
    plain: null,
    absent: [undefined, null],
    zero: [undefined, 0],
    made: [undefined, make],
    madeOfNothing: [undefined, () => undefined],
    refused: [false, 1],
    refusedUnmade: [isPresent, make],
    passed: [(value: number) => value > 1, 2],
    passedMade: [true, make],
  });
  expect(Object.entries(assigned)).toEqual([
    ['plain', null],
    ['zero', 0],
    ['made', 'made'],
    ['passed', 2],
    ['passedMade', 'made'],
  ]);
  expect(make).toHaveBeenCalledTimes(2);
});

test('a target is filled from values that stand under one filter', () => {
  const headers = { host: 'x' };
  const values = {
    'content-type': 'application/json',
    signature: undefined,
    made: () => 'yes',
    unmade: () => undefined,
    own: [true, 'own'],
  };
  expect(assignMembers(headers, isPresent, values)).toBe(headers);
  expect(headers).toEqual({ host: 'x', 'content-type': 'application/json', made: 'yes', own: 'own' });
  expect(assignMembers(headers, { host: 'y' })).toMatchObject({ host: 'y', made: 'yes' });
});

test('members are picked in the order of the instructions', () => {
  const source = { b: 2, a: null, c: 3, more: 4 };
  const double = (value: number) => value * 2;
  const picked = pickMembers(source, {
    c: [],
    a: [],
    b: double,
    renamed: [(value) => value > 3, double, 'more'],
    forced: [true, String, 'a'],
  });
  expect(JSON.stringify(picked)).toBe('{"c":3,"b":4,"renamed":8,"forced":"null"}');
});

test('no member changes a prototype', () => {
  const hostile = JSON.parse('{ "__proto__": { "isAdmin": true } }');
  const instructions = JSON.parse('{ "__proto__": [] }');
  for (const record of [assignMembers(hostile), assignMembers({}, true, hostile), pickMembers(hostile, instructions)]) {
    expect(Object.getPrototypeOf(record)).toBe(Object.prototype);
    expect(Object.keys(record)).toEqual(['__proto__']);
  }
});
