/*
 * Renders a caret button whose icon gets a further class while aria-expanded is true; the caller
 * holds that state.
 */
import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { Icon } from '../icon/icon.tsx';
import styles from './expand-toggle.module.css';

interface ExpandToggleProps extends ComponentProps<'button'> {
  'aria-expanded': boolean;
}

/** Shows and hides the rows under a row. */
export function ExpandToggle(props: ExpandToggleProps) {
  // The class comes after the props, so a className from the caller has no effect.
  return (
    <button type="button" {...props} className={styles['expand-toggle']}>
      <span className={clsx(styles['expand-toggle-icon'], props['aria-expanded'] && styles['expand-toggle-icon-expanded'])}>
        <Icon name="caret-down-filled" />
      </span>
    </button>
  );
}
