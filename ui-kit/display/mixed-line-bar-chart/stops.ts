import type { Arrow } from '../chart-frame/chart-plot.tsx';
import { getNavigationPoints, type NavigationPoint, placeOn } from './get-navigation-points.ts';
import { hasBars, type XScale, type YScale } from './scales.ts';
import type { InternalSeries } from './series.ts';

/** Where arrow keys lead: a point of a line or threshold, or, without a series, all bars at one place. */
export type Stop = Omit<NavigationPoint, 'series' | 'color'> & Partial<NavigationPoint>;

export function stopsOf(all: readonly InternalSeries[], xScale: XScale, yScale: YScale): Stop[] {
  const points = getNavigationPoints(all, xScale, yScale);
  if (!hasBars(all)) return points;
  const groups = xScale.values.map((x) => ({ x: placeOn(xScale, x), y: Number.NaN, datum: { x, y: Number.NaN } }));
  return [...groups, ...points].sort((a, b) => a.x - b.x);
}

/** Left and right lead along a series, up and down to what the series before and after it have nearest. */
export function nextStop(stops: readonly Stop[], from: Stop, arrow: Arrow) {
  const step = arrow === 'ArrowRight' || arrow === 'ArrowDown' ? 1 : -1;
  const stopsOn = (series: Stop['series']) => stops.filter((stop) => stop.series === series);
  if (arrow === 'ArrowLeft' || arrow === 'ArrowRight') {
    const along = stopsOn(from.series);
    return along[along.indexOf(from) + step];
  }
  const all = [...new Set(stops.map(({ series }) => series))];
  const place = all.indexOf(from.series) + step;
  if (!(place in all)) return;
  const distance = ({ x }: Stop) => Math.abs(x - from.x);
  return stopsOn(all[place]).reduce((nearest, stop) => (distance(stop) < distance(nearest) ? stop : nearest));
}

/** Finds a stop again after the data have changed. */
export const sameStop = (stops: readonly Stop[], wanted: Stop) =>
  stops.find(({ series, datum }) => series?.title === wanted.series?.title && datum?.x.valueOf() === wanted.datum?.x.valueOf());
