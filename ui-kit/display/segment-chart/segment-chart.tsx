/*
 * Turns values into the segments of a circle inside a frame with a legend. `SegmentChart` prepares
 * texts and colours and drops what cannot be drawn; the frame then says which segments are shown
 * or dimmed. `Circle` measures its place, works out the radius, and hands the divided circle on to
 * be drawn and labelled.
 */
import { clsx } from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useNumberFormatter } from 'react-aria';
import { useHeight } from '../../layout/app-layout/use-height.ts';
import { useWidth } from '../../tokens/use-width.ts';
import { ChartFrame, type ChartProps } from '../chart-frame/chart-frame.tsx';
import { colorOf, type SeriesColor } from '../chart-frame/series-colors.ts';
import { divideCircle, sum } from './arcs.ts';
import styles from './segment-chart.module.css';
import { SegmentLabels, textHeight, textPlace } from './segment-labels.tsx';
import { highlightDepth, SegmentsWithDetails } from './segments-with-details.tsx';

export interface SegmentChartProps extends ChartProps {
  /** What the whole consists of. Their titles tell them apart. What is not more than nothing is left out. */
  segments: readonly { title: string; value: number; color?: SeriesColor }[];
  /**
   * Writes the amounts in the legend and labels. Without it they are plain numbers in the style of
   * the locale.
   */
  valueFormatter?(value: number): string;
  /**
   * Sets the largest radius; with `fitHeight` the radius has no such limit.
   */
  size?: 'small' | 'medium' | 'large';
  hideLabels?: boolean;
  /** Stands in the middle. */
  children?: ReactNode;
}

/** A circle that shows how a whole divides. */
export function SegmentChart({ segments, valueFormatter, size = 'medium', hideLabels = false, children, ...rest }: SegmentChartProps) {
  // The label names the circle and is kept from the frame.
  const { 'aria-label': label, fitHeight, ...frame } = rest;
  const numbers = useNumberFormatter();
  // Colours are given out before the filter, so a value that falls to 0 does not change the
  // colours after it. NaN and Infinity are dropped too, as one of them would spoil the sum and
  // with it every share.
  const parts = segments
    .map(({ title, value, color }, index) => ({
      title,
      value,
      color: colorOf(color, index),
      amount: valueFormatter?.(value) ?? numbers.format(value),
    }))
    .filter(({ value }) => value > 0 && Number.isFinite(value));
  return (
    <ChartFrame
      {...frame}
      fitHeight={fitHeight}
      contentClassName={clsx(
        styles[`content--${size}`],
        hideLabels && styles['content--without-labels'],
        fitHeight && styles['content--fit-height'],
      )}
      entries={parts.map(({ title, color, amount }) => ({ title, color, amount, markerType: 'rectangle' }))}
    >
      {({ isShown, isDimmed }) => (
        <Circle
          aria-label={label}
          parts={parts.filter(({ title }) => isShown(title)).map((part) => ({ ...part, isDimmed: isDimmed(part.title) }))}
          radius={fitHeight ? Infinity : radii[size]}
          {...{ hideLabels, children }}
        />
      )}
    </ChartFrame>
  );
}

/** In pixels, like all lengths here. */
const radii = { small: 50, medium: 100, large: 140 };
/**
 * At this width the radius is at most 360 / 2 - 28 - 100 = 52.
 */
const leastWidthForLabels = 360;
const leastTextWidth = 100;
/**
 * At radius 100 this is 6 / 628, about 0.0095 of a turn. The sizes are then scaled to fill one
 * turn, so an arc can end up slightly shorter.
 */
const leastArcLength = 6;
/** Small shares keep their first digits: 0.02%. */
const shareFormat = { style: 'percent', maximumSignificantDigits: 2 } as const;

interface CircleProps extends Pick<SegmentChartProps, 'aria-label' | 'hideLabels' | 'children'> {
  parts: readonly { title: string; value: number; color: string; amount: string; isDimmed: boolean }[];
  /** The circle is smaller where there is less room. */
  radius: number;
}

/**
 * `parts` holds only what is shown, so shares are of the visible whole: with 3 and 1, hiding the 1
 * makes the other 100%.
 */
function Circle({ parts, radius: wanted, hideLabels, children, ...rest }: CircleProps) {
  const container = useRef<HTMLDivElement>(null);
  const width = useWidth(container, Math.floor);
  const height = useHeight(container);
  const shares = useNumberFormatter(shareFormat);

  const hasLabels = !hideLabels && width >= leastWidthForLabels;
  // Without labels only the room for the highlight is kept free around the circle.
  const [beside, above] = hasLabels ? [textPlace + leastTextWidth, textHeight] : [highlightDepth, highlightDepth];
  // The tightest of the three wins. With labels, radius 100 needs a width of 2 * (100 + 128) =
  // 456. In too small a place the result is 0 or less, and no circle is drawn.
  const radius = Math.min(wanted, width / 2 - beside, height / 2 - above);

  const whole = sum(parts.map(({ value }) => value));
  // The share comes from the value and not from the arc, so a widened segment still tells its true
  // percentage.
  const segments = divideCircle(parts, leastArcLength / (2 * Math.PI * radius)).map((part) => ({
    ...part,
    share: shares.format(part.value / whole),
  }));
  // The container is there even without a circle, because its measured size decides whether one
  // fits. With children the circle becomes a ring: radius 100 leaves a hole of radius 70.
  return (
    <div ref={container} className={styles['chart-container']}>
      {radius > 0 && (
        <SegmentsWithDetails {...rest} {...{ segments, width, height, radius }} innerRadius={children ? radius * 0.7 : 0}>
          {hasLabels && <SegmentLabels {...{ segments, width, height, radius }} />}
        </SegmentsWithDetails>
      )}
      {children && <div className={styles['inner-content']}>{children}</div>}
    </div>
  );
}
