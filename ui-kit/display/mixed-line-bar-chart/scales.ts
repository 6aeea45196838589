import { scaleBand, scaleLinear, scaleTime } from 'd3-scale';
import { type InternalSeries, isData, isXThreshold, isYThreshold, type X } from './series.ts';

export interface XScale {
  isCategorical: boolean;
  /** Gives nothing for a value that is not on the scale. */
  place: (x: X) => number | undefined;
  /** The room for all bars at one place. */
  bandWidth: number;
  /** About as many values as are wanted, spread over the scale. */
  ticks: (count: number) => X[];
}

export interface YScale {
  place: (y: number) => number | undefined;
  ticks: readonly number[];
}

/** How much of a place its bars take; the rest divides them from their neighbours. */
const share = 0.8;

/** All places that a chart has something at, each once. */
export const placesOf = (all: readonly InternalSeries[]) => [
  ...new Set(all.flatMap(({ series }) => (isData(series) ? series.data.map(({ x }) => x) : isXThreshold(series) ? series.x : []))),
];

export const hasBars = (all: readonly InternalSeries[]) => all.some(({ series }) => series.type === 'bar');

/** Texts are categories; numbers and times stand as far from each other as they are. It goes from `start` to `end`, in pixels. */
export function xScaleOf(all: readonly InternalSeries[], [start, end]: readonly [number, number]): XScale {
  const values = placesOf(all);
  if (values.some((value) => typeof value === 'string')) {
    const band = scaleBand(values, [start, end])
      .paddingInner(1 - share)
      .paddingOuter((1 - share) / 2);
    const ticks = (count: number) => values.filter((_, index) => index % Math.ceil(values.length / count) === 0);
    return { isCategorical: true, place: band, bandWidth: band.bandwidth(), ticks };
  }
  const numbers = Float64Array.from(values, Number).sort();
  const [first = 0, last = 0] = [numbers[0], numbers.at(-1)];
  const nearest = numbers.reduce((least, number, index) => (index ? Math.min(least, number - (numbers[index - 1] ?? 0)) : least), Infinity);
  const room = hasBars(all) ? Math.abs(end - start) / ((last - first) / nearest + 1) : 0;
  const half = (Math.sign(end - start) * room) / 2;
  const range = [start + half, end - half];
  const scale = values.some((value) => value instanceof Date) ? scaleTime([first, last], range) : scaleLinear([first, last], range);
  return { isCategorical: false, place: (x) => scale(Number(x)), bandWidth: room * share, ticks: (count) => scale.ticks(count) };
}

/** Bars begin at 0, so that is on the scale with them. */
export function yScaleOf(all: readonly InternalSeries[], height: number): YScale {
  const tickCount = Math.max(2, height / 50);
  const values = all.flatMap(({ series }) => (isData(series) ? series.data.map(({ y }) => y) : isYThreshold(series) ? series.y : []));
  if (hasBars(all)) values.push(0);
  const finite = values.filter(Number.isFinite);
  const [least, most] = [finite.reduce((a, b) => Math.min(a, b), Infinity), finite.reduce((a, b) => Math.max(a, b), -Infinity)];
  const scale = scaleLinear([least, most], [height, 0]).nice(tickCount);
  return { place: scale, ticks: scale.ticks(tickCount) };
}
