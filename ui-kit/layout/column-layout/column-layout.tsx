import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { useObjectRef } from 'react-aria';
import { wrapChildren } from '../../behaviour/wrap-children.tsx';
import { useWidthClass } from '../../tokens/use-width.ts';
import { Grid, GridColumn } from '../grid/grid.tsx';
import styles from './column-layout.module.css';

export interface ColumnLayoutProps extends ComponentProps<'div'> {
  /** How many columns there are where there is room for them. */
  columns: 1 | 2 | 3 | 4;
  /** `text-grid` has wider gaps, with a line in each. */
  variant?: 'text-grid';
  noGutters?: boolean;
  /** A line after each column. */
  verticalBorders?: boolean;
  /** A line under each row. */
  horizontalBorders?: boolean;
}

/** What a column takes of the twelve parts of a row. */
const spans = {
  1: { default: 12, xxs: 12, xs: 12 },
  2: { default: 12, xxs: 6, xs: 6 },
  3: { default: 12, xxs: 6, xs: 4 },
  4: { default: 12, xxs: 6, xs: 3 },
} as const;

/** Lays its children out in columns of equal width, fewer where there is less room. */
export function ColumnLayout({
  columns,
  variant,
  noGutters,
  verticalBorders,
  horizontalBorders,
  className,
  children,
  ref,
  ...rest
}: ColumnLayoutProps) {
  const root = useObjectRef(ref);
  const widthClass = useWidthClass(root);
  return (
    <div {...rest} ref={root} className={clsx(styles['column-layout'], className)}>
      <Grid
        noGutters={noGutters}
        className={clsx(
          styles.grid,
          styles[`grid-columns-${columns}`],
          styles[`grid-breakpoint-${widthClass}`],
          variant && styles[`grid-variant-${variant}`],
          noGutters && styles['grid-no-gutters'],
          verticalBorders && styles['grid-vertical-borders'],
          horizontalBorders && styles['grid-horizontal-borders'],
        )}
      >
        {wrapChildren(children, (child) => (
          <GridColumn span={spans[columns][widthClass]}>{child}</GridColumn>
        ))}
      </Grid>
    </div>
  );
}
