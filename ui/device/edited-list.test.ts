import { expect, test } from 'vitest';
import { mergeInto } from './edited-list.ts';

test.each([
  ['nobody else changes it', ['a', 'b'], ['c', 'b', 'd']],
  ['a colleague adds one on top', ['e', 'a', 'b'], ['e', 'b', 'c', 'd']],
  ['a colleague adds the same one', ['a', 'b', 'd'], ['b', 'd', 'c']],
  ['a colleague changes their order', ['b', 'a'], ['b', 'c', 'd']],
  ['a colleague removes one', ['a'], ['c', 'd']],
])('only what the operator changed is changed, while %s', (_, now, sent) => {
  expect(mergeInto(now, { known: ['a', 'b'], wanted: ['c', 'b', 'd'] })).toEqual(sent);
});
