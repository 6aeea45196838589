import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import styles from './dropdown-footer.module.css';

export interface DropdownFooterProps extends ComponentProps<'div'> {
  /** Whether the list above it has items. */
  hasItems: boolean;
}

/** Says at the end of a dropdown how its list stands, like "Loading services". */
export function DropdownFooter({ hasItems, className, ...rest }: DropdownFooterProps) {
  return <div {...rest} role="status" className={clsx(styles['dropdown-footer'], !hasItems && styles['no-items'], className)} />;
}
