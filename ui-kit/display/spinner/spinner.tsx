import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import styles from './spinner.module.css';

export interface SpinnerProps extends ComponentProps<'span'> {
  size?: 'normal' | 'big' | 'large';
  variant?: 'normal' | 'disabled' | 'inverted';
}

/** Says that something goes on. It is silent for assistive technology: what shows it says in words what goes on. */
export function Spinner({ size = 'normal', variant = 'normal', className, ...rest }: SpinnerProps) {
  return (
    <span aria-hidden="true" {...rest} className={clsx(styles.root, styles[`size-${size}`], styles[`variant-${variant}`], className)}>
      <span className={clsx(styles.circle, styles['circle-left'])} />
      <span className={clsx(styles.circle, styles['circle-right'])} />
    </span>
  );
}
