import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { wrapChildren } from '../../behaviour/wrap-children.tsx';
import styles from './spacing-stack.module.css';

export interface SpacingStackProps extends ComponentProps<'div'> {
  direction?: 'vertical' | 'horizontal';
  /** The gap between the children. */
  size?: 'xxxs' | 'xxs' | 'xs' | 's' | 'm' | 'l' | 'xl' | 'xxl';
  /** Where the children stand across the direction. They fill the stack without it. */
  align?: 'center' | 'start' | 'end';
}

/** Lays its children out under or beside each other, always equally far apart. */
export function SpacingStack({ direction = 'vertical', size = 'm', align, className, children, ...rest }: SpacingStackProps) {
  return (
    <div
      {...rest}
      className={clsx(styles.root, styles[direction], styles[`${direction}-${size}`], align && styles[`align-${align}`], className)}
    >
      {wrapChildren(children, (child) => (
        <div className={styles.child}>{child}</div>
      ))}
    </div>
  );
}
