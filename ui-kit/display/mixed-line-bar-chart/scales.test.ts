/*
 * Checks that neither thresholds nor the denser points of a line narrow the bars of a numeric
 * scale.
 */
import { expect, test } from 'vitest';
import { xScaleOf } from './scales.ts';
import type { InternalSeries, Series } from './series.ts';

const dataAt = (...places: number[]) => places.map((x) => ({ x, y: 1 }));
const bars: Series = { type: 'bar', title: 'Jobs', data: dataAt(0, 10, 20, 30) };

test.each<[string, Series[]]>([
  ['nothing else', []],
  ['a threshold beside one of them', [{ type: 'threshold', title: 'Update installed', x: 19.5 }]],
  ['a line that has more points', [{ type: 'line', title: 'Load', data: dataAt(0, 1, 2, 3) }]],
])('bars with %s have all the room between them', (_with, others) => {
  const all = [bars, ...others].map((series): InternalSeries => ({ series, color: '' }));
  // The bars lie 10 apart over 0 to 30, so each has 400 / (30 / 10 + 1) = 100px, of which 0.8 is
  // 80.
  expect(xScaleOf(all, [0, 400]).bandWidth).toBe(80);
});
