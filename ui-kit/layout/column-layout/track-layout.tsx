import { clsx } from 'clsx';
import { Children, type ComponentProps, useCallback } from 'react';
import { useObjectRef } from 'react-aria';
import { useWidth } from '../../tokens/use-width.ts';
import type { ColumnLayoutProps } from './column-layout.tsx';
import styles from './track-layout.module.css';

export interface TrackLayoutProps extends ComponentProps<'div'>, Pick<ColumnLayoutProps, 'columns' | 'variant' | 'noGutters'> {
  /** In a `dl` each child is one group of `dt` and `dd`. */
  element?: 'div' | 'dl';
}

/** A fact needs this much, in pixels. */
const narrowest = 120;

/** A column layout whose items stand in the element itself, as those of a description list must. */
export function TrackLayout({ columns, variant, noGutters, element = 'div', className, style, children, ref, ...rest }: TrackLayoutProps) {
  const root = useObjectRef(ref);
  const fitting = useCallback((width: number) => Math.max(1, Math.min(columns, Math.floor(width / narrowest))), [columns]);
  const perRow = useWidth(root, fitting);
  const Element = element as 'div';
  return (
    <Element
      {...rest}
      ref={root}
      className={clsx(styles.tracks, variant && styles[`grid-variant-${variant}`], noGutters && styles['grid-no-gutters'], className)}
      style={{ gridTemplateColumns: `repeat(${perRow}, minmax(0, 1fr))`, ...style }}
    >
      {Children.map(Children.toArray(children), (child, index) => (
        <div className={clsx(styles.item, index % perRow === 0 && styles['first-column'])}>{child}</div>
      ))}
    </Element>
  );
}
