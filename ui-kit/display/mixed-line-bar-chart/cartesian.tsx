/*
 * Lays out a chart: it measures the room, makes the scales and ticks from it, and draws grid,
 * series, names and axis into one plot. Data runs one way, from the shown series and the measured
 * size to the scales, and from these to all that is drawn. The order of the steps matters, as the
 * names at the end of the lines take their room first and the scales get what is left. Until both
 * width and height are above 0, only the frame and its labels stand there, which is what gets
 * measured.
 */
import { clsx } from 'clsx';
import { type ReactNode, useMemo, useRef } from 'react';
import { useLocale, useNumberFormatter } from 'react-aria';
import { useHeight } from '../../layout/app-layout/use-height.ts';
import { useWidth } from '../../tokens/use-width.ts';
import type { ChartProps, Choice } from '../chart-frame/chart-frame.tsx';
import { BlockEndLabels, fitTicks, InlineStartLabels } from './axes.tsx';
import styles from './chart.module.css';
import { DrawnSeries } from './drawn-series.tsx';
import { placeOn } from './get-navigation-points.ts';
import { getPopoverDetails, type SeriesContent } from './get-popover-details.ts';
import { LineNames, nameRoomOf } from './line-names.tsx';
import { PlotWithDetails } from './plot-with-details.tsx';
import { hasBars, xScaleOf, yScaleOf } from './scales.ts';
import type { DataSeries, InternalSeries, X } from './series.ts';
import { writeTime } from './write-time.ts';

/** How the values of a chart are shown. */
export interface Presentation<Place extends X = X> {
  /** Names what the places are, like "Time". */
  xTitle?: ReactNode;
  /**
   * Stands above the plot, outside the box whose width is measured.
   */
  yTitle?: ReactNode;
  /**
   * Serves the ticks and the details alike, so it gets no hint which of the two it writes for.
   */
  xTickFormatter?(x: Place): string;
  yTickFormatter?(y: number): string;
  /** What the details say of a series, in place of its title and value. */
  detailPopoverSeriesContent?(point: { series: DataSeries<Place>; x: Place; y: number }): SeriesContent;
  /** Stands under the details of a place. */
  detailPopoverFooter?: ReactNode;
}

/**
 * `height` counts only without `fitHeight`. With it the plot is as high as its wrapper turns out
 * to be.
 */
interface CartesianProps extends Presentation, Choice, Pick<ChartProps, 'aria-label' | 'fitHeight' | 'filter'> {
  all: readonly InternalSeries[];
  height: number;
}

/** The plot with its axes, as wide as its place. */
export function Cartesian({ all, isShown, isDimmed, height: wanted, fitHeight, filter, ...props }: CartesianProps) {
  const { locale, direction } = useLocale();
  const container = useRef<HTMLDivElement>(null);
  const wrapper = useRef<HTMLDivElement>(null);
  // Whole pixels, rounded down so that the plot is not wider than its place.
  const fullWidth = useWidth(container, Math.floor);
  // A hook can't be called on a condition, so it is called without an element where the height is
  // given.
  const ownHeight = useHeight(fitHeight ? wrapper : undefined);
  const height = fitHeight ? ownHeight : wanted;

  // By default a formatter keeps three decimals, and a tick at 0.0004 would read 0.
  const numbers = useNumberFormatter({ maximumFractionDigits: 20 });
  // A formatter of the caller comes before all else. Without one, only times differ between
  // `short`, for the ticks, and `full`, for the details. Names of categories stay as they are.
  const writeX = (x: X, length: 'short' | 'full') => {
    if (props.xTickFormatter) return props.xTickFormatter(x);
    if (x instanceof Date) return writeTime(x, locale, length);
    return typeof x === 'number' ? numbers.format(x) : x;
  };

  // Memoized because both scales depend on this array: a new one at each render would make new
  // scales and have `DrawnSeries` draw all points again. `isShown` has to stay the same function
  // for this to work.
  const shown = useMemo(() => all.filter(({ series }) => isShown(series.title)), [all, isShown]);
  const nameRoom = nameRoomOf(shown, fullWidth, height);
  // With 600 pixels and 80 for the names, 520 are left. The same 80 go in as padding at the end of
  // the line, so that plot and labels keep clear of the names.
  const width = fullWidth - nameRoom;
  // At first the width is not known.
  const xScale = useMemo(() => xScaleOf(width > 0 ? shown : [], direction === 'rtl' ? [width, 0] : [0, width]), [shown, width, direction]);
  const yScale = useMemo(() => yScaleOf(shown, height), [shown, height]);
  // Fewer ticks are tried until the labels fit. At 520 pixels it starts with 11, one for each 50
  // pixels, rounded up.
  const xTicks = fitTicks((count) => xScale.ticks(count).map((x) => ({ place: placeOn(xScale, x), label: writeX(x, 'short') })), width);
  // The grid lines use these same places, so lines and labels can't drift apart.
  const yTicks = yScale.ticks.map((y) => ({ place: yScale.place(y) ?? 0, label: props.yTickFormatter?.(y) ?? numbers.format(y) }));

  // Says what stands at a place, with times in full. Whether a series is dimmed is added here,
  // since `getPopoverDetails` isn't told of it.
  const describe = (position: X, series: readonly InternalSeries[]) => {
    const { detailPopoverSeriesContent } = props;
    const said = getPopoverDetails({ position, series, xTickFormatter: (x) => writeX(x, 'full'), detailPopoverSeriesContent });
    return { ...said, details: said.details.map((detail) => ({ ...detail, dimmed: isDimmed(detail.title ?? '') })) };
  };
  const fit = fitHeight && styles['fit-height'];
  return (
    <div className={clsx(styles['chart-container'], fit)}>
      {props.yTitle && <div className={styles['axis-label']}>{props.yTitle}</div>}
      <div className={clsx(styles['chart-container-outer'], fit, filter && styles['has-filters'])}>
        <InlineStartLabels ticks={yTicks} />
        <div ref={container} className={styles['chart-container-inner']} style={{ paddingInlineEnd: nameRoom }}>
          <div ref={wrapper} className={clsx(styles['chart-container-plot-wrapper'], fit)}>
            <div className={clsx(styles['chart-container-plot'], fit)}>
              {width > 0 && height > 0 && (
                <PlotWithDetails
                  aria-label={props['aria-label']}
                  all={shown}
                  {...{ xScale, yScale, height, describe }}
                  footer={props.detailPopoverFooter}
                >
                  {yTicks.map(({ place }) => (
                    <path key={place} className={styles.grid} d={`M0,${place}h${width}`} />
                  ))}
                  <DrawnSeries {...{ all, isShown, isDimmed, xScale, yScale, width, height }} />
                  {nameRoom > 0 && <LineNames {...{ shown, xScale, yScale, width, height }} />}
                  <path
                    className={clsx(styles.axis, hasBars(shown) && styles['axis--emphasized'])}
                    d={`M0,${hasBars(shown) ? yScale.place(0) : height}h${width}`}
                  />
                </PlotWithDetails>
              )}
            </div>
          </div>
          <BlockEndLabels ticks={xTicks} width={width} title={props.xTitle} />
        </div>
      </div>
    </div>
  );
}
