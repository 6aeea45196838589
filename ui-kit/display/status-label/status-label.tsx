import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { warn } from '../../behaviour/warn.ts';
import { Icon } from '../icon/icon.tsx';
import { Spinner } from '../spinner/spinner.tsx';
import styles from './status-label.module.css';

export const statusIcons = {
  error: 'status-negative',
  warning: 'status-warning',
  success: 'status-positive',
  info: 'status-info',
  stopped: 'status-stopped',
  pending: 'status-pending',
  'in-progress': 'status-in-progress',
  'not-started': 'status-not-started',
} as const;

export interface StatusLabelProps extends ComponentProps<'span'> {
  type: keyof typeof statusIcons | 'loading';
  /** Replaces the colour of the type. */
  color?: 'red' | 'grey' | 'blue' | 'green' | 'yellow';
  /** What the icon says to those who don't see it, where the text does not say how things stand. */
  iconLabel?: string;
  /** Where a text breaks that is longer than its place: between words, anywhere (for ids), or nowhere: then it is cut. */
  wrap?: 'words' | 'anywhere' | 'never';
  /** Draws the eye to a label that is news: it fades in, and the icon of an error shakes. */
  animate?: boolean;
}

/** How something stands, in a word or two. */
export function StatusLabel({ type, color, iconLabel, wrap = 'words', animate, className, children, ...rest }: StatusLabelProps) {
  if (!children && !iconLabel) warn('StatusLabel', 'A label without text needs an iconLabel.');
  return (
    <span {...rest} className={clsx(styles.root, styles[`status-${type}`], color && styles[`color-override-${color}`], className)}>
      <span
        className={clsx(
          styles[wrap === 'words' ? 'display-inline' : 'display-inline-block'],
          wrap === 'never' && styles['overflow-ellipsis'],
          animate && styles['container-fade-in'],
        )}
      >
        <span
          {...(iconLabel && { role: 'img', 'aria-label': iconLabel })}
          className={clsx(children && styles.icon, animate && type === 'error' && styles['icon-shake'])}
        >
          {type === 'loading' ? <Spinner /> : <Icon name={statusIcons[type]} height="line" />}
        </span>
        {children}
      </span>
    </span>
  );
}
