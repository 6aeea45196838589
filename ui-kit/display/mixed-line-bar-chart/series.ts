import type { ReactNode } from 'react';
import type { SeriesColor } from '../chart-frame/series-colors.ts';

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
