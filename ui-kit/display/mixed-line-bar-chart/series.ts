import type { ReactNode } from 'react';
import { colorOf, type SeriesColor } from '../chart-frame/series-colors.ts';

/** A place along the chart: a number, a time, or a category. */
export type X = number | string | Date;

export interface Datum<Place extends X = X> {
  x: Place;
  y: number;
}

interface Named {
  /** Its name, which no other series of the chart has. */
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

/** With their colours, and without those that have nothing to show. Equal times become the same object, so that they are the same place. */
export function internalSeriesOf(all: readonly Series[]): InternalSeries[] {
  const times = new Map<number, Date>();
  const share = (x: X) => {
    if (!(x instanceof Date)) return x;
    const time = times.get(x.getTime()) ?? x;
    times.set(x.getTime(), time);
    return time;
  };
  const data = all.filter(isData);
  return all
    .filter((series) => !isData(series) || series.data.length > 0)
    .map((series) => {
      if (isXThreshold(series)) return { series: { ...series, x: share(series.x) }, color: colorOf(series.color ?? 'neutral') };
      if (!isData(series)) return { series, color: colorOf(series.color ?? 'neutral') };
      const points = series.data[0]?.x instanceof Date ? series.data.map(({ x, y }) => ({ x: share(x), y })) : series.data;
      return { series: { ...series, data: points }, color: colorOf(series.color, data.indexOf(series)) };
    });
}
