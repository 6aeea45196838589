import { clsx } from 'clsx';
import { type KeyboardEvent, type PointerEvent, type ReactNode, useMemo, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { ChartDetailPopover } from '../chart-frame/chart-detail-popover.tsx';
import { type Arrow, ChartPlot } from '../chart-frame/chart-plot.tsx';
import type { Detail } from '../chart-frame/series-detail-list.tsx';
import styles from './chart.module.css';
import { placeOn } from './get-navigation-points.ts';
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
  const marker = useRef<SVGGElement>(null);
  const [hovered, setHovered] = useState<X>();
  const [reached, setReached] = useState<Stop>();
  const [details, setDetails] = useState<'hidden' | 'shown' | 'pinned'>('hidden');

  const hasFocus = reached !== undefined;
  const stops = useMemo(() => (hasFocus ? stopsOf(all, xScale, yScale) : []), [hasFocus, all, xScale, yScale]);
  // The data may have changed since.
  const stop = reached && sameStop(stops, reached);

  const reach = (next?: Stop) => {
    if (!next) return;
    setHovered(undefined);
    setReached(next);
    setDetails('shown');
  };
  const walk = (arrow?: Arrow) => reach(stop && arrow ? nextStop(stops, stop, arrow) : stopsOf(all, xScale, yScale)[0]);
  const follow = ({ clientX, currentTarget }: PointerEvent) => {
    if (details === 'pinned') return;
    const pointer = clientX - currentTarget.getBoundingClientRect().left;
    let nearest = { value: hovered, distance: Infinity };
    for (const value of xScale.values) {
      const distance = Math.abs(placeOn(xScale, value) - pointer);
      if (distance < nearest.distance) nearest = { value, distance };
    }
    setHovered(nearest.value);
  };
  const pinHovered = () => {
    if (hovered === undefined) return;
    // The focus is to come back here when the details are closed, so it has to be here before they open.
    flushSync(() => reach(stopsOf(all, xScale, yScale).find(({ datum }) => datum?.x === hovered)));
    setDetails('pinned');
  };
  const hide = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || details !== 'shown') return;
    event.preventDefault();
    setDetails('hidden');
  };

  const shownStop = details === 'hidden' ? undefined : stop;
  const x = hovered ?? shownStop?.datum?.x;
  const place = x === undefined ? 0 : placeOn(xScale, x);
  const { position, details: entries } = x === undefined ? { position: '', details: [] } : describe(x, all);
  return (
    <>
      <ChartPlot
        {...rest}
        height={height}
        current={reached && nameOf(reached)}
        item={marker}
        outline={stop && outlineOf(stop, xScale, height)}
        onWalk={walk}
        onPress={() => setDetails('pinned')}
        onLeave={() => details !== 'pinned' && setReached(undefined)}
        onKeyDown={hide}
        onPointerMove={follow}
        onPointerLeave={() => setHovered(undefined)}
        onClick={pinHovered}
      >
        {children}
        {(x !== undefined || shownStop) && (
          <g ref={marker} {...readAs(shownStop && labelOf(shownStop, all, describe))}>
            {x !== undefined && <path className={styles['vertical-marker']} d={`M${place},0v${height}`} />}
            {circlesAt(x, all, yScale, shownStop).map(({ y, color, isActive }) => (
              <circle
                key={`${y} ${color}`}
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
      {x !== undefined && (
        <ChartDetailPopover
          key={details === 'pinned' ? 'pinned' : 'shown'}
          opener={marker}
          header={position}
          details={entries}
          footer={footer}
          onClose={details === 'pinned' ? () => setDetails('hidden') : undefined}
        />
      )}
    </>
  );
}

/** For what has the focus in its place. */
const readAs = (label: string | undefined) =>
  ({ role: 'button', 'aria-haspopup': 'dialog', 'aria-hidden': true, 'aria-label': label }) as const;

type Describe = PlotWithDetailsProps['describe'];

const nameOf = ({ series, datum }: Stop) => `${series?.title} ${datum?.x.valueOf()}`;

function labelOf({ series, datum }: Stop, all: readonly InternalSeries[], describe: Describe) {
  if (!datum) return series?.title;
  const { position, details } = describe(datum.x, series ? all.filter((each) => each.series === series) : all);
  const isText = (part: unknown) => (typeof part === 'string' && part !== '') || typeof part === 'number';
  const entries = details.map(({ key, value }) => [key, value].filter(isText).join(' '));
  return [position, ...(details.length > 0 ? entries : [series?.title])].join(', ');
}

function outlineOf({ x, y }: Stop, { bandWidth }: XScale, height: number) {
  const width = Number.isNaN(y) ? Math.max(bandWidth, 12) : 18;
  return Number.isNaN(y) ? { x: x - width / 2, y: 0, width, height } : { x: x - width / 2, y: y - width / 2, width, height: width };
}

/** Where the lines are at a place, and the point that the keyboard has reached. */
function circlesAt(x: X | undefined, all: readonly InternalSeries[], { place }: YScale, stop?: Stop) {
  const circles = all.flatMap(({ series, color }) => {
    const datum = isData(series) && series.type === 'line' && series.data.find((each) => each.x === x);
    return datum ? { y: place(datum.y), color, isActive: series === stop?.series } : [];
  });
  const isBetween = stop && !Number.isNaN(stop.y) && !circles.some(({ isActive }) => isActive);
  return isBetween ? [...circles, { y: stop.y, color: stop.color, isActive: true }] : circles;
}
