/*
 * Checks when distinctNames leaves a name alone, adds the mark or falls back to the id.
 */
import { expect, test } from 'vitest';
import { distinctNames } from './names.ts';

test.each([
  ['one name each', [{ name: 'tide-model', mark: '10.20.4.60' }, { name: 'web-cache' }], ['tide-model', 'web-cache']],
  [
    'an address each',
    [
      { name: 'camera-feed', mark: '10.20.4.60' },
      { name: 'camera-feed', mark: '10.20.4.61' },
    ],
    ['camera-feed (10.20.4.60)', 'camera-feed (10.20.4.61)'],
  ],
  [
    'an address for one only',
    [{ name: 'camera-feed', mark: '10.20.4.60' }, { name: 'camera-feed' }],
    ['camera-feed (1)', 'camera-feed (2)'],
  ],
  [
    'one address for both',
    [
      { name: 'camera-feed', mark: '10.20.4.60' },
      { name: 'camera-feed', mark: '10.20.4.60' },
    ],
    ['camera-feed (1)', 'camera-feed (2)'],
  ],
  ['names that look the same', [{ name: 'web cache' }, { name: 'web\u00a0 cache\u200b' }], ['web cache (1)', 'web\u00a0 cache\u200b (2)']],
])('%s', (_, things, names) => {
  // Ids count from 1, so "(1)" and "(2)" in the expected names are ids. Two equal marks make a set
  // of one, which is not more than the one other namesake, so the id is used.
  const all = things.map((thing, index) => ({ ...thing, id: String(index + 1) }));
  expect(all.map(distinctNames(all, (thing) => thing))).toEqual(names);
});
