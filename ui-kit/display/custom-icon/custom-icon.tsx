import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import styles from './custom-icon.module.css';

/** Holds a picture of your own, of any size, at the top of a row whose text may be longer. */
export function CustomIcon({ className, ...rest }: ComponentProps<'span'>) {
  return <span {...rest} className={clsx(styles.root, styles['custom-icon-wrapper'], className)} />;
}
