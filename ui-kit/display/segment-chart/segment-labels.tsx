import { clsx } from 'clsx';
import { useLocale } from 'react-aria';
import { spread } from '../chart-frame/spread.ts';
import { middleOf, pointAt } from './arcs.ts';
import styles from './segment-chart.module.css';
import type { Segment } from './segments-with-details.tsx';

/** How far from the circle the texts stand, and how high one is: two lines. */
export const textPlace = 28;
export const textHeight = 44;
/** How far over the end of its line a text starts. */
const textStart = 10.5;

interface SegmentLabelsProps {
  segments: readonly Segment[];
  width: number;
  height: number;
  radius: number;
}

/** Names the segments beside the circle. Where there are too many the largest have a label; the legend and the details tell of the others. */
export function SegmentLabels({ segments, width, height, radius }: SegmentLabelsProps) {
  const { direction } = useLocale();
  const most = Math.floor(height / textHeight);
  const room = width / 2 - radius - textPlace;
  return (['left', 'right'] as const).map((side) => {
    const largest = segments
      .filter((segment) => side === (middleOf(segment) < 0.5 ? 'right' : 'left'))
      .sort((a, b) => b.value - a.value)
      .slice(0, most);
    const bends = largest.map((segment) => pointAt(middleOf(segment), radius + 12));
    const places = spread(
      bends.map(({ y }) => y),
      textHeight,
      height / 2 - textHeight + textStart,
    );
    const outwards = side === 'right' ? 1 : -1;
    return largest.map((segment, index) => {
      const { title, amount, share, isDimmed } = segment;
      const [start, bend, y = 0] = [pointAt(middleOf(segment), radius), bends[index], places[index]];
      return (
        <g key={title} className={clsx(styles.label, isDimmed && styles['label--dimmed'])}>
          <path d={`M${start.x},${start.y}L${bend?.x},${bend?.y}L${outwards * (radius + textPlace - 6)},${y}`} />
          <foreignObject x={side === 'right' ? radius + textPlace : -width / 2} y={y - textStart} width={room} height={textHeight}>
            <div aria-hidden="true" className={clsx((side === 'left') === (direction === 'ltr') && styles['label--align-right'])}>
              <div className={styles['label-text']}>{title}</div>
              <div className={styles.label__description}>
                <bdi>{amount}</bdi>, <bdi>{share}</bdi>
              </div>
            </div>
          </foreignObject>
        </g>
      );
    });
  });
}
