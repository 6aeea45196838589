/*
 * Draws the segments of a round chart as buttons in a plot, and opens a popover with the amount
 * and share of the one in question. The chart details hook holds the state: segments report to it
 * through hover and pin, the keyboard through walk and pin. What comes back decides which segment
 * is shown, and that one gets the `item` ref, which ties the plot and the popover to its drawn
 * group.
 */
import { clsx } from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useTexts } from '../../texts.ts';
import { ChartDetailPopover } from '../chart-frame/chart-detail-popover.tsx';
import { type Arrow, ChartPlot } from '../chart-frame/chart-plot.tsx';
import { SeriesMarker } from '../chart-frame/series-marker.tsx';
import { useChartDetails } from '../chart-frame/use-chart-details.ts';
import { type Arc, arcPath, boxAround, middleOf } from './arcs.ts';
import styles from './segment-chart.module.css';

/**
 * The title is also the identity of a segment: it is the React key and what a lookup compares, so
 * it has to be unique within a chart.
 */
export interface Segment extends Arc {
  title: string;
  color: string;
  value: number;
  /** The value and its share of the whole, as they are shown. */
  amount: string;
  share: string;
  isDimmed: boolean;
}

interface SegmentsWithDetailsProps {
  'aria-label': string;
  segments: readonly Segment[];
  /**
   * The view box runs from minus half to plus half, so 0,0 is the centre of the circle: a width of
   * 200 goes from -100 to 100.
   */
  width: number;
  height: number;
  /**
   * The highlight lies outside of it, from radius + 3 to radius + 7, so width and height have to
   * leave that room.
   */
  radius: number;
  /** 0 for a full circle, else for a ring. */
  innerRadius: number;
  /** Drawn behind the segments. */
  children: ReactNode;
}

/** How far the highlight reaches out of the circle. */
export const highlightDepth = 8;

/**
 * Right and down go forward in the array, left and up go back, wherever the segment lies in the
 * circle.
 */
const steps: Record<Arrow, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** Tells more of the segment that the pointer or the keyboard is on. A click or Enter lets the details stay. */
export function SegmentsWithDetails({ segments, width, height, radius, innerRadius, children, ...rest }: SegmentsWithDetailsProps) {
  const texts = useTexts().chart;
  const item = useRef<SVGGElement>(null);
  // Compares titles and not objects, so a segment from an earlier render finds its counterpart in
  // the present array. Gives undefined if nothing is wanted or the title is gone.
  const find = (wanted: Segment | undefined) => segments.find(({ title }) => title === wanted?.title);
  const details = useChartDetails<Segment, Segment>(find);
  const { current, reach, hover, pin, plotProps, onClose } = details;
  // A hovered segment goes before the one that the hook shows, as long as it is still in the data.
  const shown = find(details.hovered) ?? details.shown;

  // Adding the length keeps the index from going below zero: with 4 segments, ArrowLeft on the
  // first gives (0 - 1 + 4) % 4 = 3, and ArrowRight on the last gives 0. Without a current segment
  // or an arrow the walk starts at the first.
  const walk = (arrow?: Arrow) =>
    reach(current && arrow ? segments[(segments.indexOf(current) + steps[arrow] + segments.length) % segments.length] : segments[0]);

  // As soon as one segment is dimmed, the highlight marks those that are not, and no longer the
  // shown one.
  const standsOut = segments.some(({ isDimmed }) => isDimmed);
  return (
    <>
      <ChartPlot
        {...rest}
        className={styles['chart-container-chart-plot']}
        viewBox={[-width / 2, -height / 2, width, height].join(' ')}
        {...plotProps}
        item={item}
        outline={current && boxAround(current, innerRadius, radius)}
        onWalk={walk}
        onPress={() => pin(current)}
      >
        {children}
        {segments.map((segment) => {
          const { title, color, amount, share, isDimmed } = segment;
          return (
            // biome-ignore lint/a11y/useSemanticElements: a drawing has no native button.
            <g
              key={title}
              ref={segment === shown ? item : undefined}
              role="button"
              aria-haspopup="dialog"
              aria-label={[title, amount, share].join(', ')}
              className={clsx(
                styles.segment,
                isDimmed && styles['segment--dimmed'],
                (standsOut ? !isDimmed : segment === shown) && styles['segment--highlighted'],
              )}
              fill={color}
              onPointerEnter={() => hover(segment)}
              onPointerLeave={() => hover(undefined)}
              onClick={() => pin(segment)}
            >
              <path d={arcPath(segment, innerRadius, radius)} />
              <path className={styles.segment__highlight} d={arcPath(segment, radius + 3, radius + highlightDepth - 1)} />
            </g>
          );
        })}
      </ChartPlot>
      {shown && (
        <ChartDetailPopover
          opener={item}
          side={middleOf(shown) < 0.5 ? 'right' : 'left'}
          header={
            <span className={styles['popover-header']}>
              <SeriesMarker type="rectangle" color={shown.color} />
              {shown.title}
            </span>
          }
          details={[
            { key: texts.value, value: shown.amount },
            { key: texts.share, value: shown.share },
          ]}
          onClose={onClose}
        />
      )}
    </>
  );
}
