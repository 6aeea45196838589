/*
 * Checks how an operator's edit of a list is merged with what the device holds by now: first for
 * one send, then for a dialog that sends again after an earlier try.
 */
import { expect, test } from 'vitest';
import { mergeAfterTries, mergeInto } from './edited-list.ts';

test.each([
  ['nobody else changes it', ['a', 'b'], ['c', 'b', 'd']],
  ['a colleague adds one on top', ['e', 'a', 'b'], ['e', 'b', 'c', 'd']],
  ['a colleague adds the same one', ['a', 'b', 'd'], ['b', 'd', 'c']],
  ['a colleague changes their order', ['b', 'a'], ['b', 'c', 'd']],
  ['a colleague removes one', ['a'], ['c', 'd']],
])('only what the operator changed is changed, while %s', (_, now, sent) => {
  // Only entries on which `known` and `wanted` differ are touched: with `now` at `['a']`, `a`
  // goes, `c` and `d` are appended, and `b`, removed by a colleague, stays away.
  expect(mergeInto(now, { known: ['a', 'b'], wanted: ['c', 'b', 'd'] })).toEqual(sent);
});

test.each([
  ['did nothing', ['a', 'b'], ['a', 'b'], ['a', 'right', 'b']],
  ['did all', ['a', 'b'], ['a', 'typo', 'b'], ['a', 'right', 'b']],
  ['did a part', ['a', 'b'], ['a'], ['a', 'right', 'b']],
  ['did all, and a colleague adds one', ['a', 'b'], ['a', 'typo', 'b', 'c'], ['a', 'b', 'c', 'right']],
  ['was told of what a colleague had added', ['a', 'b', 'typo'], ['a', 'b', 'typo'], ['a', 'b', 'typo', 'right']],
])('a correction is sent as if there had been no first try, where the device %s', (_, before, now, sent) => {
  // One merge function serves both calls because it remembers its tries. After "did a part",
  // `['a']` is first filled up to `['a', 'typo', 'b']`, then taken back to `['a', 'b']`, and only
  // then corrected.
  const merge = mergeAfterTries<string>();
  merge(before, { known: ['a', 'b'], wanted: ['a', 'typo', 'b'] });
  expect(merge(now, { known: ['a', 'b'], wanted: ['a', 'right', 'b'] })).toEqual(sent);
});

test('what an earlier try has removed or replaced comes back when it is wanted again, also what was a colleague’s', () => {
  const merge = mergeAfterTries<{ key: string; value?: string }>(({ key }) => key);
  const known = [{ key: 'site', value: 'Harbour' }, { key: 'crew' }];
  const colleagues = { key: 'dock', value: 'theirs' };
  const typed = [{ key: 'site', value: 'Harbuor' }, { key: 'dock' }];
  merge([...known, colleagues], { known, wanted: typed });
  // Compared as sets, so the order of the entries does not matter here.
  expect(new Set(merge(typed, { known, wanted: known }))).toEqual(new Set([...known, colleagues]));
});
