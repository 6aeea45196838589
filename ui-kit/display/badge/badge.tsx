/*
 * Draws a span whose look follows from its color, and hands other span props on.
 */
import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import styles from './badge.module.css';

export interface BadgeProps extends ComponentProps<'span'> {
  /**
   * Each value becomes part of a class name: severity-low needs badge-color-severity-low in the
   * stylesheet.
   */
  color?: 'grey' | 'green' | 'blue' | 'red' | `severity-${'critical' | 'high' | 'medium' | 'low' | 'neutral'}`;
}

/** A count, or how severe something is. */
export function Badge({ color = 'grey', className, ...rest }: BadgeProps) {
  return <span {...rest} className={clsx(styles.badge, styles[`badge-color-${color}`], className)} />;
}
