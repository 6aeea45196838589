import { clsx } from 'clsx';
import styles from './series-marker.module.css';

export interface SeriesMarkerProps {
  type: 'line' | 'rectangle' | 'hollow-rectangle' | 'dashed';
  color: string;
}

/** The sign of a series before its name. */
export const SeriesMarker = ({ type, color }: SeriesMarkerProps) => (
  <span aria-hidden="true" className={clsx(styles.marker, styles[`marker--${type}`])} style={{ backgroundColor: color }} />
);
