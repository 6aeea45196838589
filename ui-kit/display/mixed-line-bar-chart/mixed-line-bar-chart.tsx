/*
 * Joins the frame of a chart with its plot. The given series are turned into internal ones with a
 * colour, and the frame gets an entry for each. Through a render function the frame hands back its
 * choice, which goes to Cartesian together with all series and the options of the plot.
 */
import { useMemo } from 'react';
import { ChartFrame, type ChartProps } from '../chart-frame/chart-frame.tsx';
import { Cartesian, type Presentation } from './cartesian.tsx';
import { internalSeriesOf, type Series, type X } from './series.ts';

export interface MixedLineBarChartProps<Place extends X> extends Presentation<Place>, ChartProps {
  series: readonly Series<Place>[];
  /** How high the plot is, in pixels. */
  height?: number;
}

/** Lines, bars and thresholds over the same places: numbers, times or categories. */
export function MixedLineBarChart<Place extends X>({
  series,
  xTitle,
  yTitle,
  xTickFormatter,
  yTickFormatter,
  detailPopoverSeriesContent,
  detailPopoverFooter,
  height = 300,
  ...rest
}: MixedLineBarChartProps<Place>) {
  // Kept as long as the caller passes the same array; an array written inline is converted again
  // at each render.
  const all = useMemo(() => internalSeriesOf(series), [series]);
  const plot = { xTitle, yTitle, xTickFormatter, yTickFormatter, detailPopoverSeriesContent, detailPopoverFooter, height };
  // The label names the plot, so it is kept out of what the frame gets.
  const { 'aria-label': label, filter, fitHeight, ...frame } = rest;
  return (
    <ChartFrame
      {...frame}
      {...{ filter, fitHeight, height }}
      entries={all.map(({ series: { title, type }, color }) => ({ title, color, markerType: markerTypes[type] }))}
    >
      {(choice) => <Cartesian {...plot} {...choice} {...{ all, fitHeight, filter }} aria-label={label} />}
    </ChartFrame>
  );
}

const markerTypes = { line: 'line', bar: 'rectangle', threshold: 'dashed' } as const;
