import { clsx } from 'clsx';
import { type ComponentProps, isValidElement, type ReactNode } from 'react';
import { mergeProps, useObjectRef, useToolbar } from 'react-aria';
import { wrapChildren } from '../../behaviour/wrap-children.tsx';
import styles from './button-bar.module.css';

export interface ButtonBarProps extends ComponentProps<'div'> {
  /** The Tab key stops once at a `toolbar`, and arrow keys move inside it. It needs an `aria-label`. */
  role?: 'toolbar' | 'group';
}

/** Buttons in a row, which wraps where it is full. */
export function ButtonBar({ role, className, children, ref, ...rest }: ButtonBarProps) {
  const bar = useObjectRef(ref);
  const { toolbarProps } = useToolbar(rest, bar);
  return (
    <div {...mergeProps(rest, role === 'toolbar' ? toolbarProps : { role })} ref={bar} className={clsx(styles.root, className)}>
      {wrapChildren(children, item)}
    </div>
  );
}

/** Buttons of a bar that belong together. A line divides them from what stands before them. */
export function ButtonGroup({ role = 'group', className, children, ...rest }: ComponentProps<'div'>) {
  return (
    <div {...rest} role={role} className={clsx(styles.group, className)}>
      <span aria-hidden="true" className={styles.divider} />
      {wrapChildren(children, item)}
    </div>
  );
}

const item = (child: ReactNode) =>
  isValidElement(child) && child.type === ButtonGroup ? child : <div className={styles['item-wrapper']}>{child}</div>;
