import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { useLocale } from 'react-aria';
import styles from './chart.module.css';
import { textWidth } from './text-width.ts';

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
        {ticks.map(({ label }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rounded values may read the same.
          <div key={index} className={clsx(styles['labels-inline-start__label'], styles.ticks__text)}>
            {label}
          </div>
        ))}
      </div>
      {ticks.map(({ label, place }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rounded values may read the same.
        <svg key={index} className={styles['labels-inline-start__label']} style={{ insetBlockStart: place }} aria-hidden="true">
          <text className={styles.ticks__text} x={direction === 'rtl' ? 0 : '100%'}>
            {label}
          </text>
        </svg>
      ))}
    </div>
  );
}

export function BlockEndLabels({ ticks, width, title }: { ticks: readonly Tick[]; width: number; title?: ReactNode }) {
  return (
    <div>
      <svg className={styles['labels-block-end']} height={24} aria-hidden="true">
        <g className={styles['ticks--bottom']}>
          {ticks.map(({ label, place }) => (
            <g key={place}>
              <path className={styles.ticks__line} d={`M${place},0v4`} />
              <text className={styles.ticks__text} x={middleOf({ place, label }, width)} y={8}>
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

/** Where the label of a tick stands. The outermost labels don't reach out of the chart. */
function middleOf({ place, label }: Tick, width: number) {
  const half = textWidth(label) / 2;
  return Math.max(half, Math.min(place, width - half));
}

/** The most ticks whose labels leave each other room. */
export function fitTicks(ticksOf: (count: number) => readonly Tick[], width: number) {
  for (let count = Math.ceil(width / 50); count > 1; count--) {
    const ticks = ticksOf(count);
    const leavesRoom = (tick: Tick, index: number) => {
      const before = ticks[index - 1];
      if (!before) return true;
      const distance = Math.abs(middleOf(tick, width) - middleOf(before, width));
      return distance >= (textWidth(before.label) + textWidth(tick.label)) / 2 + 8;
    };
    if (ticks.every(leavesRoom)) return ticks;
  }
  return ticksOf(1).slice(0, 1);
}
