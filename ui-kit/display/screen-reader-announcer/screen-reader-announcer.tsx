import type { ComponentProps } from 'react';
import styles from './screen-reader-announcer.module.css';

/**
 * Reads out each change of its text, and shows nothing. It stands in the page from the start: what it says at first is not read out.
 * It is for what follows from the state of a page, like a count. What happens once is told by `announce`.
 */
export function ScreenReaderAnnouncer({ hidden, ...rest }: Omit<ComponentProps<'span'>, 'className' | 'style'>) {
  return (
    <span hidden={hidden} className={styles.root}>
      <span aria-live="polite" aria-atomic="true" {...rest} className={styles.announcer} />
    </span>
  );
}
