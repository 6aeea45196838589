import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import styles from './marker-placement.module.css';

export interface MarkerPlacementProps extends ComponentProps<'div'> {
  /** What stands beside the children, like a `Hotspot`. */
  marker: ReactNode;
  /** `right` and `left` are outside the children's box, and change places in right-to-left text. `inline` follows the children like a word. */
  placement?: 'right' | 'left' | 'inline';
}

/** Puts a marker beside a part of the page. */
export function MarkerPlacement({ marker, placement = 'right', className, children, ...rest }: MarkerPlacementProps) {
  if (placement === 'inline') {
    return (
      <span {...rest} className={clsx(styles.wrapper, className)}>
        {children}
        <span className={styles.inlineWrapper}>{marker}</span>
      </span>
    );
  }
  return (
    <div {...rest} className={clsx(styles.wrapper, className)}>
      <div className={styles.elementWrapper}>{children}</div>
      <div className={clsx(styles.markerWrapper, styles[`placement-${placement}`])}>{marker}</div>
    </div>
  );
}
