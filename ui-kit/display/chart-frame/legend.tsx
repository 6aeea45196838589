import { clsx } from 'clsx';
import { useRef } from 'react';
import { useToolbar } from 'react-aria';
import { useTexts } from '../../texts.ts';
import styles from './legend.module.css';
import { SeriesMarker, type SeriesMarkerProps } from './series-marker.tsx';

export interface LegendEntry {
  title: string;
  color: string;
  markerType: SeriesMarkerProps['type'];
  /** How much it is, for charts that don't tell by an axis. */
  amount?: string;
}

interface LegendProps {
  entries: readonly LegendEntry[];
  /** The title of the series that stands out. */
  highlighted: string | undefined;
  onHighlight: (title: string | undefined) => void;
}

/** Names the series. A press on one lets it stand out until the next press. */
export function Legend({ entries, highlighted, onHighlight }: LegendProps) {
  const root = useRef<HTMLDivElement>(null);
  const { toolbarProps } = useToolbar({ 'aria-label': useTexts().chart.legend }, root);
  return (
    <div {...toolbarProps} ref={root} className={styles.root}>
      <div className={styles.list}>
        {entries.map(({ title, color, markerType, amount }) => {
          const isHighlighted = title === highlighted;
          return (
            <button
              key={title}
              type="button"
              aria-pressed={isHighlighted}
              className={clsx(styles.marker, highlighted !== undefined && !isHighlighted && styles['marker--dimmed'])}
              onClick={() => onHighlight(isHighlighted ? undefined : title)}
            >
              <SeriesMarker type={markerType} color={color} />
              {title} {/* The gap is not at the "bdi", whose start may be at the other side. */}
              {amount && (
                <span className={styles.amount}>
                  <bdi>{amount}</bdi>
                </span>
              )}
            </button>
          );
        })}
      </div>
    </div>
  );
}
