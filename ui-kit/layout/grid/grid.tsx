import { clsx } from 'clsx';
import { type ComponentProps, createContext, use } from 'react';
import { useObjectRef } from 'react-aria';
import { useWidthClass, type WidthClass } from '../../tokens/use-width.ts';
import styles from './grid.module.css';

const GridWidth = createContext<WidthClass>('default');

export interface GridProps extends ComponentProps<'div'> {
  noGutters?: boolean;
}

/** Lays its `GridColumn`s out in rows of twelve parts. */
export function Grid({ noGutters, className, ref, ...rest }: GridProps) {
  const root = useObjectRef(ref);
  const widthClass = useWidthClass(root);
  return (
    <GridWidth value={widthClass}>
      <div {...rest} ref={root} className={clsx(styles.grid, noGutters && styles['no-gutters'], className)} />
    </GridWidth>
  );
}

type Part = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11;

/** The same in a grid of any width, or as in `{ default: 12, xs: 8 }`: 8 where the grid has room, else 12. */
type ByWidth<Parts> = Parts | { default: Parts; xxs?: Parts; xs?: Parts };

export interface GridColumnProps extends ComponentProps<'div'> {
  span?: ByWidth<Part | 12>;
  /** Moves the column towards the end of the row. Its neighbours stay. */
  push?: ByWidth<0 | Part | 12>;
  /** Moves the column towards the start of the row. Its neighbours stay. */
  pull?: ByWidth<0 | Part | 12>;
  /** What stays empty before the column. */
  offset?: ByWidth<0 | Part>;
}

export function GridColumn({ span = 12, push = 0, pull = 0, offset = 0, className, children, ...rest }: GridColumnProps) {
  const width = use(GridWidth);
  const offsetHere = at(width, offset);
  return (
    <div
      {...rest}
      className={clsx(
        styles['grid-column'],
        styles[`colspan-${at(width, span)}`],
        styles[`push-${at(width, push)}`],
        styles[`pull-${at(width, pull)}`],
        offsetHere && styles[`offset-${offsetHere}`],
        className,
      )}
    >
      <div className={styles['restore-pointer-events']}>{children}</div>
    </div>
  );
}

function at<Parts extends number>(width: WidthClass, parts: ByWidth<Parts>) {
  if (typeof parts === 'number') return parts;
  const { default: narrow, xxs = narrow, xs = xxs } = parts;
  return { default: narrow, xxs, xs }[width];
}
