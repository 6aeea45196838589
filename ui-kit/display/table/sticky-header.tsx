import { clsx } from 'clsx';
import { type RefObject, useEffect } from 'react';
import { linkScrolling } from '../../behaviour/link-scrolling.ts';
import { type HeaderProps, HeaderRow, type HeaderRowProps } from './header-row.tsx';
import styles from './table.module.css';

interface StickyHeaderProps<Row> extends HeaderProps<Row>, Pick<HeaderRowProps<Row>, 'focus'> {
  /** In which the table scrolls. */
  wrapper: RefObject<HTMLElement | null>;
  /** Those of the cells that it stands over. */
  widths: readonly number[];
  hasControls: boolean;
  ref: RefObject<HTMLDivElement | null>;
}

/** Shows the titles of the columns in the header of the table's frame, which can stick. */
export function StickyHeader<Row>({ wrapper, widths, hasControls, ref, ...header }: StickyHeaderProps<Row>) {
  useEffect(() => {
    if (wrapper.current && ref.current) return linkScrolling(wrapper.current, ref.current);
  }, [wrapper, ref]);
  return (
    <div
      ref={ref}
      aria-hidden
      // What scrolls would be a Tab stop.
      tabIndex={-1}
      // A press leaves the focus where it is.
      onMouseDown={(event) => event.preventDefault()}
      className={clsx(styles['header-secondary'], styles[`variant-${header.variant}`], hasControls && styles['table-has-header'])}
    >
      <table className={clsx(styles.table, styles.copy)}>
        <colgroup>
          {widths.map((width, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a column has nothing but its place.
            <col key={index} style={{ inlineSize: width }} />
          ))}
        </colgroup>
        <thead>
          <HeaderRow {...header} isCopy />
        </thead>
      </table>
    </div>
  );
}
