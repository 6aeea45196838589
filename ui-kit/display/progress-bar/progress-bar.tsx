import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useEffect, useEffectEvent, useId, useRef } from 'react';
import { useNumberFormatter, useObjectRef } from 'react-aria';
import { warn } from '../../behaviour/warn.ts';
import { type PropertyValues, propertyStyle } from '../../tokens/properties.ts';
import styles from './progress-bar.module.css';

export interface ProgressBarProps extends ComponentProps<'progress'> {
  /** How much there is of `max`, or else of 1. */
  value: number;
  max?: number;
  /** A bar without one needs an `aria-label`. */
  label?: ReactNode;
  /** Stands beside the label, like "36.1 of 38.4 TB". */
  detail?: ReactNode;
  /** Stands under the bar, like "about 25 s left". */
  info?: ReactNode;
  /** A status label that says how the task has ended. It takes the place of the bar. */
  result?: ReactNode;
  /** Stands beside the result. */
  resultButton?: ReactNode;
  /** The bar shows a share, like used storage, and no task that comes to its end. Its changes are not announced. */
  share?: boolean;
  /** In a flash message the texts have its colour; as a value of key-value pairs the label looks like a key. */
  variant?: 'flash' | 'key-value';
  /** Red for what runs out, grey for what was true some time ago. */
  color?: 'red' | 'grey';
  look?: PropertyValues<'progress-'>;
}

export function ProgressBar({
  value,
  max = 1,
  label,
  detail,
  info,
  result,
  resultButton,
  share,
  variant,
  color,
  look,
  className,
  style,
  ref,
  ...rest
}: ProgressBarProps) {
  const bar = useObjectRef(ref);
  const ownId = useId();
  const id = rest.id ?? ownId;
  const percentage = useNumberFormatter({ style: 'percent' });
  if (!label && !rest['aria-label'] && !rest['aria-labelledby']) warn('ProgressBar', 'A bar without a label needs an aria-label.');

  // A device without any has 0 of 0.
  const part = max > 0 ? Math.min(Math.max(value / max, 0), 1) : 0;
  useQuarters(part, (quarter) => {
    if (share || result) return;
    const name = rest['aria-label'] ?? bar.current?.labels[0]?.textContent;
    announce(clsx(name, percentage.format(quarter)), 'polite');
  });

  return (
    <div className={clsx(styles.root, variant === 'flash' && styles.flash, className)} style={style} hidden={rest.hidden}>
      {(label || detail) && (
        <div className={styles.heading}>
          <label htmlFor={id} className={clsx(styles['word-wrap'], variant && styles[`label-${variant}`])}>
            {label}
          </label>
          <span className={clsx(styles['word-wrap'], styles.text)}>{detail}</span>
        </div>
      )}
      {!result && (
        <div className={styles['progress-container']}>
          <progress
            {...rest}
            ref={bar}
            id={id}
            value={part}
            className={clsx(styles.progress, part === 1 && styles.complete, color && styles[`value-${color}`])}
            style={propertyStyle('progress-', look ?? {})}
          />
          <span aria-hidden="true" className={styles['percentage-container']}>
            {percentage.format(part)}
          </span>
        </div>
      )}
      <span aria-live="polite">
        {result && <span className={clsx(styles['result-state'], resultButton && styles['with-result-button'])}>{result}</span>}
      </span>
      {result && resultButton && <span className={styles['result-button']}>{resultButton}</span>}
      {info && <div className={clsx(styles['word-wrap'], styles.text)}>{info}</div>}
    </div>
  );
}

/** Calls `onQuarter` when a further quarter is reached, so that nobody hears of every percent. */
function useQuarters(part: number, onQuarter: (quarter: number) => void) {
  const quarter = Math.floor(part * 4) / 4;
  const last = useRef(quarter);
  const tell = useEffectEvent(onQuarter);
  useEffect(() => {
    if (quarter > last.current) tell(quarter);
    last.current = quarter;
  }, [quarter]);
}
