import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import styles from './item-with-actions.module.css';

export interface ItemWithActionsProps extends ComponentProps<'div'> {
  /** Stands before the content, like an icon. */
  marker?: ReactNode;
  actions: ReactNode;
  /** Whether actions that have no room beside the content go under it. */
  wrapActions?: boolean;
  noGaps?: boolean;
}

/** Something with its buttons at the end of the line. */
export function ItemWithActions({ marker, actions, wrapActions, noGaps, className, children, ...rest }: ItemWithActionsProps) {
  return (
    <div {...rest} className={clsx(styles.root, noGaps && styles['disable-paddings'], className)}>
      {/* An icon has a baseline only in a line of text. */}
      {marker && <span>{marker}</span>}
      <div className={styles.main}>
        <div className={clsx(styles['content-wrap'], wrapActions && styles['wrap-actions'])}>
          <div className={styles.content}>{children}</div>
          <div className={styles.actions}>{actions}</div>
        </div>
      </div>
    </div>
  );
}
