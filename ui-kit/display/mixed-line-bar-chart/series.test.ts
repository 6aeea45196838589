/*
 * Checks how repeated titles are numbered while series without finite values drop out.
 */
import { expect, test } from 'vitest';
import { internalSeriesOf } from './series.ts';

test('series of the same name can be told apart, and what has no value is left out', () => {
  // Here `y / 0` gives NaN and Infinity. Numbers are given before empty series go, hence "Photos
  // (3)".
  const all = internalSeriesOf([
    { type: 'bar', title: 'Photos', data: [{ x: 'Monday', y: Number.NaN }] },
    { type: 'bar', title: 'Photos', data: ['Monday', 'Tuesday'].map((x, y) => ({ x, y: y / 0 })) },
    {
      type: 'line',
      title: 'Photos',
      data: [
        { x: 'Monday', y: 0 },
        { x: 'Tuesday', y: Number.NaN },
      ],
    },
  ]);
  expect(all.map(({ series }) => series)).toEqual([{ type: 'line', title: 'Photos (3)', data: [{ x: 'Monday', y: 0 }] }]);
});
