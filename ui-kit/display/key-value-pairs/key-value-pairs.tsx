import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import { TrackLayout } from '../../layout/column-layout/track-layout.tsx';
import styles from './key-value-pairs.module.css';

export interface KeyValuePairsProps extends ComponentProps<'div'> {
  /** The title of the group. */
  header?: ReactNode;
  /** How many pairs stand beside each other where there is room for them. */
  columns?: 1 | 2 | 3 | 4;
  /** Each is a `Pair`. */
  children: ReactNode;
}

/** A group of facts. */
export function KeyValuePairs({ header, columns = 1, className, style, children, ...rest }: KeyValuePairsProps) {
  return (
    <div className={clsx(styles['key-value-pairs'], className)} style={style} hidden={rest.hidden}>
      {header && <div className={styles['group-title']}>{header}</div>}
      <TrackLayout {...rest} element="dl" columns={columns} className={styles['group-list']}>
        {children}
      </TrackLayout>
    </div>
  );
}

export interface PairProps {
  label: ReactNode;
  /** A link of the variant `info`. */
  info?: ReactNode;
  /** The value. */
  children: ReactNode;
}

export function Pair({ label, info, children }: PairProps) {
  return (
    <>
      <dt className={styles.term}>
        <span className={styles['key-label']}>{label}</span>
        {info && <span className={styles.info}>{info}</span>}
      </dt>
      <dd className={styles.detail}>{children}</dd>
    </>
  );
}
