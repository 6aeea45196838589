import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { useLocale } from 'react-aria';
import styles from './chart.module.css';
import { widest } from './widest.ts';

export interface Tick {
  /** In pixels along its axis. */
  place: number;
  label: string;
}

/** The labels beside the plot. What shows takes no room; the same labels that don't show make the column as wide as it has to be. */
export function InlineStartLabels({ ticks }: { ticks: readonly Tick[] }) {
  const { direction } = useLocale();
  return (
    <div className={styles['labels-inline-start']} aria-hidden="true">
      <div className={styles['labels-inline-start--hidden']}>
        {ticks.map(({ label }) => (
          <div key={label} className={clsx(styles['labels-inline-start__label'], styles.ticks__text)}>
            {label}
          </div>
        ))}
      </div>
      {ticks.map(({ label, place }) => (
        <svg key={label} className={styles['labels-inline-start__label']} style={{ insetBlockStart: place }} aria-hidden="true">
          <text className={styles.ticks__text} x={direction === 'rtl' ? 0 : '100%'}>
            {label}
          </text>
        </svg>
      ))}
    </div>
  );
}

export function BlockEndLabels({ ticks, width, title }: { ticks: readonly Tick[]; width: number; title?: ReactNode }) {
  // The outermost labels don't reach out of the chart.
  const inside = ({ place, label }: Tick) => Math.max(widest([label]) / 2, Math.min(place, width - widest([label]) / 2));
  return (
    <div>
      <svg className={styles['labels-block-end']} height={24} aria-hidden="true">
        <g className={styles['ticks--bottom']}>
          {ticks.map(({ label, place }) => (
            <g key={place}>
              <path className={styles.ticks__line} d={`M${place},0v4`} />
              <text className={styles.ticks__text} x={inside({ place, label })} y={8}>
                {label}
              </text>
            </g>
          ))}
        </g>
      </svg>
      {title && <div className={clsx(styles['axis-label'], styles['axis-label--bottom'])}>{title}</div>}
    </div>
  );
}

/** The most ticks whose labels leave each other room. */
export function fitTicks(ticksOf: (count: number) => readonly Tick[], width: number) {
  for (let count = Math.ceil(width / 50); count > 1; count--) {
    const ticks = ticksOf(count);
    if ((widest(ticks.map(({ label }) => label)) + 16) * ticks.length <= width) return ticks;
  }
  return ticksOf(1);
}
