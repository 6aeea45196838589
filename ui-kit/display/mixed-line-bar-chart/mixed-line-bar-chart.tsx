import { clsx } from 'clsx';
import { type ReactNode, useMemo, useRef } from 'react';
import { useLocale, useNumberFormatter } from 'react-aria';
import { useHeight } from '../../layout/app-layout/use-height.ts';
import { useWidth } from '../../tokens/use-width.ts';
import { ChartFrame, type ChartProps, type Choice } from '../chart-frame/chart-frame.tsx';
import { colorOf } from '../chart-frame/series-colors.ts';
import { BlockEndLabels, fitTicks, InlineStartLabels } from './axes.tsx';
import styles from './chart.module.css';
import { DrawnSeries } from './drawn-series.tsx';
import { placeOn } from './get-navigation-points.ts';
import { getPopoverDetails, type SeriesContent } from './get-popover-details.ts';
import { LineNames, nameRoomOf } from './line-names.tsx';
import { PlotWithDetails } from './plot-with-details.tsx';
import { hasBars, xScaleOf, yScaleOf } from './scales.ts';
import { type DataSeries, type InternalSeries, isData, type Series, type X } from './series.ts';
import { timeFormats } from './time-formats.ts';

interface Plot<Place extends X> {
  /** Names what the places are, like "Time". */
  xTitle?: ReactNode;
  yTitle?: ReactNode;
  xTickFormatter?(x: Place): string;
  yTickFormatter?(y: number): string;
  /** What the details say of a series, in place of its title and value. */
  detailPopoverSeriesContent?(point: { series: DataSeries<Place>; x: Place; y: number }): SeriesContent;
  /** Stands under the details of a place. */
  detailPopoverFooter?: ReactNode;
  /** How high the plot is, in pixels. */
  height?: number;
}

export interface MixedLineBarChartProps<Place extends X> extends Plot<Place>, ChartProps {
  series: readonly Series<Place>[];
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
  const all = useMemo(() => internalSeriesOf(series), [series]);
  const plot = { xTitle, yTitle, xTickFormatter, yTickFormatter, detailPopoverSeriesContent, detailPopoverFooter, height };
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

/** With their colours, and without those that have nothing to show. Equal times become the same object, so that they are the same place. */
function internalSeriesOf(all: readonly Series[]): InternalSeries[] {
  const times = new Map<number, Date>();
  const share = <Place extends X>(x: Place) => {
    if (!(x instanceof Date)) return x;
    const time = times.get(x.getTime()) ?? x;
    times.set(x.getTime(), time);
    return time as Place;
  };
  const data = all.filter(isData);
  return all
    .map((series) => {
      const color = colorOf(series.color ?? (isData(series) ? undefined : 'neutral'), data.indexOf(series as DataSeries));
      if (isData(series)) return { series: { ...series, data: series.data.map(({ x, y }) => ({ x: share(x), y })) }, color };
      return { series: 'x' in series ? { ...series, x: share(series.x) } : series, color };
    })
    .filter(({ series }) => !isData(series) || series.data.length > 0);
}

interface CartesianProps extends Plot<X>, Choice, Pick<ChartProps, 'aria-label' | 'fitHeight' | 'filter'> {
  all: readonly InternalSeries[];
  height: number;
}

/** The plot with its axes, as wide as its place. */
function Cartesian({ all, isShown, isDimmed, height: wanted, fitHeight, filter, ...props }: CartesianProps) {
  const { locale, direction } = useLocale();
  const container = useRef<HTMLDivElement>(null);
  const wrapper = useRef<HTMLDivElement>(null);
  const fullWidth = useWidth(container, Math.floor);
  const ownHeight = useHeight(wrapper);
  const height = fitHeight ? ownHeight : wanted;

  const numbers = useNumberFormatter({ maximumFractionDigits: 20 });
  const times = useMemo(() => timeFormats(locale), [locale]);
  const writeX = (x: X, precision: 'short' | 'full') => {
    if (props.xTickFormatter) return props.xTickFormatter(x);
    if (x instanceof Date) return times[precision](x);
    return typeof x === 'number' ? numbers.format(x) : x;
  };

  const shown = useMemo(() => all.filter(({ series }) => isShown(series.title)), [all, isShown]);
  const nameRoom = nameRoomOf(shown, fullWidth);
  const width = fullWidth - nameRoom;
  const xScale = useMemo(() => xScaleOf(shown, direction === 'rtl' ? [width, 0] : [0, width]), [shown, width, direction]);
  const yScale = useMemo(() => yScaleOf(shown, height), [shown, height]);
  const xTicks = fitTicks((count) => xScale.ticks(count).map((x) => ({ place: placeOn(xScale, x), label: writeX(x, 'short') })), width);
  const yTicks = yScale.ticks.map((y) => ({ place: yScale.place(y) ?? 0, label: props.yTickFormatter?.(y) ?? numbers.format(y) }));

  const describe = (position: X, series: readonly InternalSeries[]) => {
    const { detailPopoverSeriesContent } = props;
    const options = { position, xTickFormatter: (x: X) => writeX(x, 'full'), detailPopoverSeriesContent };
    const details = series.flatMap((each) =>
      getPopoverDetails({ ...options, series: [each] }).details.map((detail) => ({ ...detail, dimmed: isDimmed(each.series.title) })),
    );
    return { position: writeX(position, 'full'), details };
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
