/*
 * Draws series as SVG paths, one group for each. Values go through the scales to pixels, and from
 * there to a line, bars or a straight threshold. `DrawnSeries` goes through all series, hidden
 * ones too, so that each `SeriesGroup` stays mounted and can let its drawing leave with a motion.
 */
import { clsx } from 'clsx';
import { memo, type ReactNode, useRef } from 'react';
import { usePresence } from '../../behaviour/use-presence.ts';
import type { Choice } from '../chart-frame/chart-frame.tsx';
import { placeOn } from './get-navigation-points.ts';
import { linePath } from './line-path.ts';
import { roundedBarPath } from './rounded-bar-path.ts';
import type { XScale, YScale } from './scales.ts';
import styles from './series.module.css';
import { type DataSeries, type InternalSeries, isXThreshold, isYThreshold } from './series.ts';

/**
 * `memo` compares each of these by identity, so a new function or scale with the same content
 * still draws everything anew.
 */
interface DrawnSeriesProps extends Choice {
  all: readonly InternalSeries[];
  xScale: XScale;
  yScale: YScale;
  width: number;
  height: number;
}

/**
 * In pixels. It keeps a few bars on a wide plot from turning into slabs.
 */
const mostBarWidth = 48;

/** Drawn anew only when something about it changes: there may be many points. */
export const DrawnSeries = memo(({ all, isShown, isDimmed, xScale, yScale, width, height }: DrawnSeriesProps) => {
  const placeY = (y: number) => yScale.place(y) ?? 0;
  const pointsOf = ({ data }: DataSeries) => data.map(({ x, y }) => ({ x: placeOn(xScale, x), y: placeY(y) }));

  const shown = all.filter(({ series }) => isShown(series.title));
  const bars = shown.filter(({ series }) => series.type === 'bar');
  // The bars at one place share its band: two in a band of 100 would get 50 each and are held to
  // 48. Hidden series don't count, so the others widen when one goes.
  const barWidth = Math.min(xScale.bandWidth / bars.length, mostBarWidth);
  const drawBars = (series: DataSeries, color: string) => {
    // Sets the bars side by side with their middle at the place: two of 48 start at -48 and 0. The
    // series has to be among the shown bars, or the index would be -1.
    const start = (bars.findIndex((bar) => bar.series === series) - bars.length / 2) * barWidth;
    const ground = placeY(0);
    const paths = pointsOf(series).map(({ x, y }) => {
      // Pixels grow downwards. With the ground at 100, a value at 30 gives a bar from 30 with
      // height 70, and a negative one at 130 a bar from 100 with height 30. One pixel is left as a
      // gap, but a bar keeps at least 1.
      const bar = { x: x + start, y: Math.min(y, ground), width: Math.max(1, barWidth - 1), height: Math.abs(ground - y) };
      // The rounded end is the one away from the ground.
      return roundedBarPath(bar, 4, y > ground ? 'bottom' : 'top');
    });
    // All bars of a series are one path, which keeps the number of elements low.
    return <path className={styles.series__rect} d={paths.join('')} fill={color} />;
  };
  // Thresholds come first because they have no points: each is one line across the whole plot.
  const draw = ({ series, color }: InternalSeries) => {
    if (isXThreshold(series)) return <path d={`M${placeOn(xScale, series.x)},0v${height}`} />;
    if (isYThreshold(series)) return <path d={`M0,${placeY(series.y)}h${width}`} />;
    return series.type === 'bar' ? drawBars(series, color) : <path d={linePath(pointsOf(series))} />;
  };

  const isBar = ({ series }: InternalSeries) => series.type === 'bar';
  // SVG paints later elements over earlier ones, so bars go first and lines and thresholds stay
  // visible on top.
  const inOrder = [...all.filter(isBar), ...all.filter((each) => !isBar(each))];
  return (
    <>
      {inOrder.map((each) => (
        <SeriesGroup
          key={each.series.title}
          isShown={isShown(each.series.title)}
          className={clsx(
            isDimmed(each.series.title) && styles['series--dimmed'],
            each.series.type === 'threshold' && styles['series--threshold'],
          )}
          color={each.color}
        >
          {isShown(each.series.title) && draw(each)}
        </SeriesGroup>
      ))}
    </>
  );
});

/** What is no longer shown fades out as it was. */
function SeriesGroup({ isShown, color, className, children }: { isShown: boolean; color: string; className: string; children: ReactNode }) {
  // Gives `usePresence` the element that is leaving.
  const ref = useRef<SVGGElement>(null);
  const { isPresent, isLeaving } = usePresence(isShown, ref);
  // A hidden series gets `false` as its children. The last drawing is kept here, so that there is
  // still something to fade, and it does not follow the scales while it leaves.
  const drawn = useRef(children);
  if (isShown) drawn.current = children;
  return (
    isPresent && (
      <g ref={ref} stroke={color} className={clsx(styles.series, isLeaving && styles.exiting, className)}>
        {drawn.current}
      </g>
    )
  );
}
