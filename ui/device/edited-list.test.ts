import { expect, test } from 'vitest';
import { mergeInto } from './edited-list.ts';

test.each([
  ['nobody else changes it', ['a', 'b'], ['c', 'b', 'd']],
  ['a colleague adds one', ['a', 'b', 'e'], ['c', 'b', 'd', 'e']],
  ['a colleague adds the same one', ['a', 'b', 'd'], ['c', 'b', 'd']],
  ['a colleague removes one', ['a'], ['c', 'd']],
])('only what the operator changed is changed, while %s', (_, now, sent) => {
  expect(mergeInto(now, { known: ['a', 'b'], wanted: ['c', 'b', 'd'] })).toEqual(sent);
});
