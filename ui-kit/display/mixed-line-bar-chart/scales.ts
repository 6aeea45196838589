import { scaleBand, scaleLinear, scaleTime } from 'd3-scale';
import { type InternalSeries, isData, isXThreshold, isYThreshold, type X } from './series.ts';

export interface XScale {
  /** What it has places for. */
  values: readonly X[];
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
export function placesOf(all: readonly InternalSeries[]) {
  const places = new Set<X>();
  for (const { series } of all) {
    if (isData(series)) for (const { x } of series.data) places.add(x);
    if (isXThreshold(series)) places.add(series.x);
  }
  return [...places];
}

const isBar = ({ series }: InternalSeries) => series.type === 'bar';

export const hasBars = (all: readonly InternalSeries[]) => all.some(isBar);

/** Texts are categories; numbers and times stand as far from each other as they are. It goes from `start` to `end`, in pixels. */
export function xScaleOf(all: readonly InternalSeries[], [start, end]: readonly [number, number]): XScale {
  const values = placesOf(all);
  if (values.some((value) => typeof value === 'string')) {
    const band = scaleBand(values, [start, end])
      .paddingInner(1 - share)
      .paddingOuter((1 - share) / 2);
    const ticks = (count: number) => values.filter((_, index) => index % Math.ceil(values.length / count) === 0);
    return { values, isCategorical: true, place: band, bandWidth: band.bandwidth(), ticks };
  }
  const numbers = values.map(Number);
  const domain = extentOf(numbers);
  // A threshold or a point of a line beside a bar makes it no narrower.
  const barPlaces = placesOf(all.filter(isBar)).map(Number);
  const gap = leastGap(barPlaces.length > 1 ? barPlaces : numbers);
  const room = barPlaces.length > 0 ? Math.abs(end - start) / ((domain[1] - domain[0]) / gap + 1) : 0;
  const half = (Math.sign(end - start) * room) / 2;
  const range = [start + half, end - half];
  const scale = values.some((value) => value instanceof Date) ? scaleTime(domain, range) : scaleLinear(domain, range);
  return { values, isCategorical: false, place: (x) => scale(Number(x)), bandWidth: room * share, ticks: (count) => scale.ticks(count) };
}

/** Bars begin at 0, so that is on the scale with them. */
export function yScaleOf(all: readonly InternalSeries[], height: number): YScale {
  const tickCount = Math.max(2, height / 50);
  const values = all.flatMap(({ series }) => (isData(series) ? series.data.map(({ y }) => y) : isYThreshold(series) ? series.y : []));
  if (hasBars(all)) values.push(0);
  const scale = scaleLinear(extentOf(values), [height, 0]).nice(tickCount);
  return { place: scale, ticks: scale.ticks(tickCount) };
}

/** The least and the greatest, without what is no number. */
function extentOf(values: readonly number[]): [number, number] {
  let [least, most] = [Infinity, -Infinity];
  for (const value of values) {
    if (value < least) least = value;
    if (value > most) most = value;
  }
  return [least, most];
}

const leastGap = (values: readonly number[]) =>
  values
    .toSorted((a, b) => a - b)
    .reduce((least, value, index, sorted) => (index ? Math.min(least, value - (sorted[index - 1] ?? 0)) : least), Infinity);
