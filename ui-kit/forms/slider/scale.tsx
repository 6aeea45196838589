import { clsx } from 'clsx';
import { propertyName, propertyStyle } from '../../tokens/properties.ts';
import styles from './slider.module.css';

interface TicksProps {
  /** How many steps there are, and how many the slider has taken. */
  steps: number;
  taken: number;
  state?: string;
  isFixed: boolean;
}

/** A mark at each step, the ends included. The last stands in a column of its own. */
export function Ticks({ steps, taken, state, isFixed }: TicksProps) {
  return (
    <div className={styles['ticks-wrapper']} aria-hidden>
      <div className={styles.ticks} style={{ [propertyName('slider-tick-count')]: steps }}>
        {Array.from({ length: steps + 1 }, (_, step) => {
          const isFilled = step <= taken;
          // biome-ignore lint/suspicious/noArrayIndexKey: a mark is nothing but its place.
          return <div key={step} className={clsx(styles.tick, isFilled && styles.filled, (isFilled || isFixed) && state)} />;
        })}
      </div>
    </div>
  );
}

interface LabelsProps {
  min: number;
  max: number;
  steps: number;
  references: number[];
  format: (value: number) => string;
}

export function Labels({ min, max, steps, references, format }: LabelsProps) {
  // More parts than this move no label by as much as 2px.
  const parts = Math.min(steps, 200);
  const marks = references
    .map((value) => ({ value, part: Math.round(((value - min) / (max - min)) * parts) }))
    .filter(({ part }) => part > 0 && part < parts);
  const placed = marks.map(({ part }) => part);
  const [first, last] = [Math.min(...placed), Math.max(...placed)];
  const columns = marks.length ? 4 * parts : 2;
  return (
    <div
      aria-hidden
      className={clsx(styles.labels, !marks.length && styles['labels-noref'])}
      style={propertyStyle('', {
        'slider-label-count': columns,
        // The ends have more room than the first and the last mark: their labels lie on one side of them only.
        'slider-min-end': marks.length ? 3 * first : 2,
        'slider-max-start': marks.length ? columns + 1 - 3 * (parts - last) : 2,
      })}
    >
      <div className={styles['labels-min']}>{format(min)}</div>
      {marks.map(({ value, part }) => {
        // As wide as it can be with the mark in its middle.
        const reach = Math.min(4 * part - 2, columns - 2 - 4 * part);
        const style = propertyStyle('', {
          'slider-reference-column': 4 * part - reach,
          'slider-next-reference-column': 4 * part + 1 + reach,
        });
        return (
          <div key={value} className={styles['labels-reference']} style={style}>
            {format(value)}
          </div>
        );
      })}
      <div className={styles['labels-max']}>{format(max)}</div>
    </div>
  );
}
