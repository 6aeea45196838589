import type { ReactNode } from 'react';
import { colorOf, type SeriesColor } from '../chart-frame/series-colors.ts';

/** A place along the chart: a number, a time, or a category. */
export type X = number | string | Date;

export interface Datum<Place extends X = X> {
  x: Place;
  y: number;
}

interface Named {
  /** Its name. If several have the same one, they are numbered. */
  title: string;
  /** Without one it gets a colour that its neighbours don't have. */
  color?: SeriesColor;
}

export interface DataSeries<Place extends X = X> extends Named {
  type: 'line' | 'bar';
  data: readonly Datum<Place>[];
  valueFormatter?(y: number, x: Place): ReactNode;
}

/** A vertical line. */
export interface XThreshold<Place extends X = X> extends Named {
  type: 'threshold';
  x: Place;
}

/** A horizontal line. */
export interface YThreshold extends Named {
  type: 'threshold';
  y: number;
  valueFormatter?(y: number): ReactNode;
}

export type Series<Place extends X = X> = DataSeries<Place> | XThreshold<Place> | YThreshold;

export interface InternalSeries<Each extends Series = Series> {
  series: Each;
  color: string;
}

export const isData = (series: Series): series is DataSeries => series.type !== 'threshold';
export const isXThreshold = (series: Series): series is XThreshold => series.type === 'threshold' && 'x' in series;
export const isYThreshold = (series: Series): series is YThreshold => series.type === 'threshold' && 'y' in series;

/**
 * With their colours, and without what has nothing to show: a value that is no number, a series without values. Equal times become the same
 * object, so that they are the same place.
 */
export function internalSeriesOf(all: readonly Series[]): InternalSeries[] {
  const times = new Map<number, Date>();
  const share = (x: X) => {
    if (!(x instanceof Date)) return x;
    const time = times.get(x.getTime()) ?? x;
    times.set(x.getTime(), time);
    return time;
  };
  const titles = new Map<string, number>();
  const numbered = (title: string) => {
    const count = (titles.get(title) ?? 0) + 1;
    titles.set(title, count);
    return count > 1 ? `${title} (${count})` : title;
  };
  const data = all.filter(isData);
  const internal = all.map((series): InternalSeries => {
    const title = numbered(series.title);
    if (isData(series)) {
      const points = series.data.filter(({ y }) => Number.isFinite(y)).map(({ x, y }) => ({ x: share(x), y }));
      return { series: { ...series, title, data: points }, color: colorOf(series.color, data.indexOf(series)) };
    }
    const color = colorOf(series.color ?? 'neutral');
    return { series: isXThreshold(series) ? { ...series, title, x: share(series.x) } : { ...series, title }, color };
  });
  return internal.filter(({ series }) => !isData(series) || series.data.length > 0);
}
