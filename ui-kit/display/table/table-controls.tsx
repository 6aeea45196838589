/*
 * Renders the title and then the tools: the filter first, the pages and preferences together in a
 * group of their own. The bar's ref goes to `useWidthClass`, whose answer decides whether the
 * tools get the class for small places.
 */
import { clsx } from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useWidthClass } from '../../tokens/use-width.ts';
import type { HeaderProps } from './header-row.tsx';
import styles from './table.module.css';

interface TableControlsProps {
  /**
   * Only the variant's type is wanted, so `never` fills the place of the row type.
   */
  variant: HeaderProps<never>['variant'];
  header?: ReactNode;
  /**
   * A falsy node, here as below, counts as absent and gets no wrapper.
   */
  filter?: ReactNode;
  pagination?: ReactNode;
  preferences?: ReactNode;
}

/** What stands over the columns: the table's title, and the tools with which its rows are found. */
export function TableControls({ variant, header, filter, pagination, preferences }: TableControlsProps) {
  const controls = useRef<HTMLDivElement>(null);
  const isSmall = useWidthClass(controls) === 'default';
  return (
    <div ref={controls} className={clsx(styles['header-controls'], styles[`variant-${variant}`])}>
      {header}
      {(filter || pagination || preferences) && (
        <div className={clsx(styles.tools, isSmall && styles['tools-small'])}>
          {filter && <div className={styles['tools-filtering']}>{filter}</div>}
          {(pagination || preferences) && (
            <div className={styles['tools-align-right']}>
              {pagination && <div className={styles['tools-pagination']}>{pagination}</div>}
              {preferences && <div className={styles['tools-preferences']}>{preferences}</div>}
            </div>
          )}
        </div>
      )}
    </div>
  );
}
