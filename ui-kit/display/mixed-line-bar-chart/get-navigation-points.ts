/*
 * Turns series into the points that arrow keys can stop at, sorted by x in pixels. Each datum of a
 * line gives a point, a vertical threshold gives one without a height, and a horizontal threshold
 * gives one at each place that placesOf finds. Lines also get a point where they cross a vertical
 * threshold; that search needs the line's own points sorted first, and the final sort then mixes
 * in the rest.
 */
import { placesOf, type XScale, type YScale } from './scales.ts';
import { type Datum, type InternalSeries, isXThreshold, isYThreshold, type Series, type X } from './series.ts';

export interface NavigationPoint {
  x: number;
  y: number;
  datum?: Datum;
  series: Series;
  color: string;
}

type Places = Pick<XScale, 'isCategorical' | 'place' | 'bandWidth'>;

/** Where a value lies in pixels: in the middle of its band, if it has one. */
export const placeOn = ({ isCategorical, place, bandWidth }: Places, x: X) =>
  (place(x) || 0) + (isCategorical ? Math.max(0, bandWidth - 1) / 2 : 0);

/** The points of lines and thresholds that arrow keys lead to, from left to right. */
export function getNavigationPoints(all: readonly InternalSeries[], xScale: Places, yScale: Pick<YScale, 'place'>): NavigationPoint[] {
  const placeX = (x: X) => placeOn(xScale, x);
  const placeY = (y: number) => yScale.place(y) || 0;
  const values = placesOf(all);

  /** Where a line crosses vertical thresholds. */
  const crossingsOf = (line: NavigationPoint[]) =>
    all.flatMap(({ series, color }) => {
      if (!isXThreshold(series)) return [];
      const x = placeX(series.x);
      // The first point has no predecessor, so x stands in for it and x < x fails. A threshold
      // exactly on a point is no crossing either, as both comparisons are strict.
      const index = line.findIndex((after, place) => (line[place - 1]?.x ?? x) < x && x < after.x);
      const [before, after] = [line[index - 1], line[index]];
      if (!before || !after) return [];
      const middle = ((before.datum?.y || 0) + (after.datum?.y || 0)) / 2;
      // The point keeps the line's series but takes the threshold's colour and x. NaN says that
      // the line has no datum of its own here.
      return [{ ...before, x, y: placeY(middle), datum: { x: series.x, y: Number.NaN }, color }];
    });

  const pointsOf = ({ series, color }: InternalSeries): NavigationPoint[] => {
    if (isXThreshold(series)) return [{ x: placeX(series.x), y: Number.NaN, datum: { x: series.x, y: Number.NaN }, series, color }];
    if (isYThreshold(series)) {
      const y = placeY(series.y);
      // Without places there is no x, but the threshold must stay reachable.
      if (values.length === 0) return [{ x: Number.NaN, y, series, color }];
      return values.map((x) => ({ x: placeX(x), y, datum: { x, y: series.y }, series, color }));
    }
    if (series.type !== 'line') return [];
    const line = series.data.map((datum) => ({ x: placeX(datum.x), y: placeY(datum.y), datum, series, color })).sort(byPlace);
    return [...line, ...crossingsOf(line)];
  };
  return all.flatMap(pointsOf).sort(byPlace);
}

const byPlace = (a: { x: number }, b: { x: number }) => a.x - b.x;
