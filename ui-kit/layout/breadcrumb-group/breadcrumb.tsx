import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import styles from './breadcrumb.module.css';

interface BreadcrumbProps extends ComponentProps<'a'> {
  text: string;
  /** Whether it stands for the page that is shown. */
  isLast?: boolean;
  /** Whether it is there to be measured only. */
  isGhost?: boolean;
}

/** One step of a path, with what points to the next. */
export function Breadcrumb({ text, isLast, isGhost, ...rest }: BreadcrumbProps) {
  return (
    <div className={clsx(isGhost ? styles['ghost-breadcrumb'] : styles.breadcrumb, isLast && styles.last)}>
      <a {...rest} className={styles.anchor}>
        <span className={styles.text}>{text}</span>
      </a>
      <Icon name="angle-right" height="line" className={styles.icon} />
    </div>
  );
}
