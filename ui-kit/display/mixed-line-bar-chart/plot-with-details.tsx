/*
 * Ties pointer and keyboard to one marker and one popover. The pointer gives a distance from the
 * left edge, arrow keys give a stop; either leads to an x, and from it come the vertical line, the
 * circles and the details. useChartDetails holds what is hovered and reached, while the stops are
 * computed from series and scales when first needed. The helpers find the nearest place, word the
 * label and size the outline.
 */
import { clsx } from 'clsx';
import { type MouseEvent, type ReactNode, useMemo, useRef } from 'react';
import { ChartDetailPopover } from '../chart-frame/chart-detail-popover.tsx';
import { ChartPlot } from '../chart-frame/chart-plot.tsx';
import type { Detail } from '../chart-frame/series-detail-list.tsx';
import { useChartDetails } from '../chart-frame/use-chart-details.ts';
import styles from './chart.module.css';
import { placeOn } from './get-navigation-points.ts';
import { getPopoverDetails } from './get-popover-details.ts';
import type { XScale, YScale } from './scales.ts';
import { type InternalSeries, isData, type X } from './series.ts';
import { nextStop, type Stop, sameStop, stopsOf } from './stops.ts';

interface PlotWithDetailsProps {
  'aria-label': string;
  /** What is shown. */
  all: readonly InternalSeries[];
  xScale: XScale;
  yScale: YScale;
  height: number;
  describe: (x: X, series: readonly InternalSeries[]) => { position: string; details: Detail[] };
  footer?: ReactNode;
  children: ReactNode;
}

/** Shows what the series have where the pointer or the keyboard is. A click or Enter lets the details stay. */
export function PlotWithDetails({ all, xScale, yScale, height, describe, footer, children, ...rest }: PlotWithDetailsProps) {
  // One group serves as the item of the plot and as the opener of the popover, so it must be drawn
  // whenever either has something to show.
  const marker = useRef<SVGGElement>(null);
  // There may be many, and few who use the keyboard.
  const stops = useMemo(() => once(() => stopsOf(all, xScale, yScale)), [all, xScale, yScale]);
  const { hovered, current, shown, reach, hover, pin, plotProps, onClose } = useChartDetails<number, Stop>((reached) =>
    sameStop(stops(), reached),
  );

  // The pointer goes before the keyboard. The comparison is with undefined because 0, the left
  // edge, is a valid distance. A horizontal threshold that stands alone has no datum, so x can be
  // undefined though a stop is shown.
  const x = hovered === undefined ? shown?.datum?.x : nearestTo(hovered, xScale);
  const place = x === undefined ? 0 : placeOn(xScale, x);
  const { position, details } = x === undefined ? { position: '', details: [] } : describe(x, all);
  return (
    <>
      <ChartPlot
        {...rest}
        height={height}
        {...plotProps}
        item={marker}
        outline={current && outlineOf(current, all, xScale, height)}
        onWalk={(arrow) => reach(current && arrow ? nextStop(stops(), current, arrow) : stops()[0])}
        onPress={() => pin(current)}
        onPointerMove={(event) => hover(pointerIn(event))}
        onPointerLeave={() => hover(undefined)}
        onClick={(event) => {
          // Taken from the click itself: after a tap the pointer has already left and nothing is
          // hovered.
          const pressed = nearestTo(pointerIn(event), xScale);
          pin(stops().find(({ datum }) => datum?.x === pressed));
        }}
      >
        {children}
        {(x !== undefined || shown) && (
          <g ref={marker} {...readAs(shown && labelOf(shown, all, describe))}>
            {x !== undefined && <path className={styles['vertical-marker']} d={`M${place},0v${height}`} />}
            {circlesAt(x, all, yScale, shown).map(({ title, y, color, isActive }) => (
              <circle
                key={title}
                className={clsx(styles['vertical-marker-circle'], isActive && styles['vertical-marker-circle-active'])}
                cx={place}
                cy={y}
                r={isActive ? 5 : 4}
                stroke={color}
              />
            ))}
          </g>
        )}
      </ChartPlot>
      {x !== undefined && <ChartDetailPopover opener={marker} header={position} details={details} {...{ footer, onClose }} />}
    </>
  );
}

function once<Result>(make: () => Result) {
  let made: { result: Result } | undefined;
  return () => {
    // The wrapper marks the result as made even if it is undefined or null.
    made ??= { result: make() };
    return made.result;
  };
}

/** How far from the left edge the pointer is. */
const pointerIn = ({ clientX, currentTarget }: MouseEvent) => clientX - currentTarget.getBoundingClientRect().left;

function nearestTo(pointer: number, scale: XScale) {
  // Any finite distance beats Infinity, so the first value is taken at once; a scale without
  // values gives undefined.
  let nearest: { value?: X; distance: number } = { distance: Infinity };
  for (const value of scale.values) {
    const distance = Math.abs(placeOn(scale, value) - pointer);
    // With < the earlier value wins a tie: between 100 and 200 a pointer at 150 leads to 100.
    if (distance < nearest.distance) nearest = { value, distance };
  }
  return nearest.value;
}

/** For what has the focus in its place. */
const readAs = (label: string | undefined) =>
  ({ role: 'button', 'aria-haspopup': 'dialog', 'aria-hidden': true, 'aria-label': label }) as const;

type Describe = PlotWithDetailsProps['describe'];

function labelOf({ series, datum }: Stop, all: readonly InternalSeries[], describe: Describe) {
  // A stop without a series stands for the whole place, so all series are read out.
  const told = series ? all.filter((each) => each.series === series) : all;
  // Without a datum there is no place to name, but a horizontal threshold has its details at any
  // position.
  const { position, details } = datum ? describe(datum.x, told) : getPopoverDetails({ position: '', series: told });
  // Rendered nodes cannot be put into a label and are dropped; the number 0 stays, as in "Sent 0".
  const isText = (part: unknown) => (typeof part === 'string' && part !== '') || typeof part === 'number';
  const entries = details.map(({ key, value }) => [key, value].filter(isText).join(' '));
  // Where a line crosses a vertical threshold it has no datum, so the details are empty and its
  // title takes their place.
  return [position, ...(details.length > 0 ? entries : [series?.title])].filter(isText).join(', ');
}

function outlineOf({ x, y, datum }: Stop, all: readonly InternalSeries[], { isCategorical, bandWidth }: XScale, height: number) {
  // Where a place has no room of its own, that room is its neighbour's unless a bar stands there.
  const isBand = isCategorical || all.some(({ series }) => series.type === 'bar' && series.data.some((each) => each.x === datum?.x));
  // NaN for y means the full height of the plot, where a band of 8 pixels still gets an outline of
  // 12.
  const width = Number.isNaN(y) ? Math.max(isBand ? bandWidth : 0, 12) : 18;
  // A horizontal threshold has no x where nothing else has one.
  const start = (x || 0) - width / 2;
  // A point gets a square around it: x = 30 and y = 50 give a corner at 21 and 41 and sides of 18.
  return Number.isNaN(y) ? { x: start, y: 0, width, height } : { x: start, y: y - width / 2, width, height: width };
}

/** Where the lines are at a place, and the point that the keyboard has reached. */
function circlesAt(x: X | undefined, all: readonly InternalSeries[], { place }: YScale, stop?: Stop) {
  const circles = all.flatMap(({ series, color }) => {
    const datum = isData(series) && series.type === 'line' && series.data.find((each) => each.x === x);
    return datum ? { title: series.title, y: place(datum.y), color, isActive: series === stop?.series } : [];
  });
  // A stop on a horizontal threshold or a crossing matches no line's datum, so it gets a circle of
  // its own. A stop without a height gets none.
  if (!stop?.series || Number.isNaN(stop.y) || circles.some(({ isActive }) => isActive)) return circles;
  return [...circles, { title: stop.series.title, y: stop.y, color: stop.color, isActive: true }];
}
