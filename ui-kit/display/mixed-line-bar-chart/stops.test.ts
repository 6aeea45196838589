/*
 * Walks through bars and two lines with one run of arrow keys and checks each stop on the way.
 */
import { expect, test } from 'vitest';
import { xScaleOf, yScaleOf } from './scales.ts';
import type { InternalSeries, Series } from './series.ts';
import { nextStop, type Stop, stopsOf } from './stops.ts';

const at = (...places: number[]) => places.map((x) => ({ x, y: 1 }));
const internal = (...all: Series[]): InternalSeries[] => all.map((series) => ({ series, color: '' }));
/**
 * A stop for all bars at one place has no series, so it is written as "bars".
 */
const name = (stop?: Stop) => stop && `${stop.series?.title ?? 'bars'} ${stop.datum?.x}`;

test('arrow keys reach everything, also series that have no place in common, and stop at the ends', () => {
  const all = internal(
    { type: 'bar', title: 'Files', data: at(1, 9) },
    { type: 'line', title: 'Sent', data: at(1, 6) },
    { type: 'line', title: 'Received', data: at(2, 8) },
  );
  const stops = stopsOf(all, xScaleOf(all, [0, 100]), yScaleOf(all, 100));
  const keys = [
    'ArrowRight',
    'ArrowDown',
    'ArrowRight',
    'ArrowRight',
    'ArrowDown',
    'ArrowDown',
    'ArrowLeft',
    'ArrowUp',
    'ArrowUp',
  ] as const;
  let stop = stops[0];
  const way = keys.map((key) => {
    // A key that leads nowhere gives undefined and the stop stays, hence "Sent 6" twice.
    stop = (stop && nextStop(stops, stop, key)) ?? stop;
    return name(stop);
  });
  // Down from Sent 6 leads to Received 8, which is 2 away, not to Received 2, which is 4 away.
  expect(way).toEqual(['bars 2', 'Sent 1', 'Sent 6', 'Sent 6', 'Received 8', 'Received 8', 'Received 2', 'Sent 1', 'bars 1']);
});
