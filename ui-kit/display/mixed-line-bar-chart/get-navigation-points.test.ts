/*
 * Pins down the order and the pixels of the points that arrow keys lead to. A helper runs
 * getNavigationPoints with simple scales, ten pixels for each unit of x and 100 - y for the
 * height, and prints each point as text.
 */
import { expect, test } from 'vitest';
import { getNavigationPoints } from './get-navigation-points.ts';
import type { Series, X } from './series.ts';

const line: Series = {
  type: 'line',
  title: 'Line',
  data: [
    { x: 3, y: 30 },
    { x: 1, y: 10 },
  ],
};
const bar: Series = { type: 'bar', title: 'Bar', data: [{ x: 4, y: 5 }] };
const upright: Series = { type: 'threshold', title: 'Upright', x: 2 };
const level: Series = { type: 'threshold', title: 'Level', y: 50 };

/**
 * A colour is printed only where it is not the series' own, as at a crossing.
 */
const walk = (all: Series[]) =>
  getNavigationPoints(
    all.map((series) => ({ series, color: `color of ${series.title}` })),
    { isCategorical: false, bandWidth: 0, place: (x: X) => 10 * Number(x) },
    { place: (y) => 100 - y },
  ).map(({ x, y, series, color }) => `${x} ${y} ${series.title}${color.endsWith(series.title) ? '' : `, ${color}`}`);

// The line crosses x = 2 between 10 and 30, so the mean, 20, lands at 100 - 20 = 80. The bar adds
// no point of its own, but its x = 4 gives Level one.
test('keys lead through lines and thresholds, and to where they cross, but not to bars', () => {
  expect(walk([line, bar, upright, level])).toEqual([
    '10 90 Line',
    '10 50 Level',
    '20 80 Line, color of Upright',
    '20 NaN Upright',
    '20 50 Level',
    '30 70 Line',
    '30 50 Level',
    '40 50 Level',
  ]);
});

test('a level threshold alone can be reached', () => {
  expect(walk([level])).toEqual(['NaN 50 Level']);
});

test('points stand in the middle of their band', () => {
  // Half of 21 - 1 is added to each place, and an unknown category counts as 0: hence 110 and 10.
  const places = { isCategorical: true, bandWidth: 21, place: (x: X) => (x === 'known' ? 100 : undefined) };
  const data = ['known', 'unknown'].map((x) => ({ x, y: 1 }));
  const points = getNavigationPoints([{ series: { type: 'line', title: 'Line', data }, color: '' }], places, { place: () => Number.NaN });
  expect(points.map(({ x, y }) => [x, y])).toEqual([
    [10, 0],
    [110, 0],
  ]);
});
