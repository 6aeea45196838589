import { clsx } from 'clsx';
import { type RefObject, useEffect, useRef } from 'react';
import { linkScrolling } from '../../behaviour/link-scrolling.ts';
import { type HeaderProps, HeaderRow, type HeaderRowProps } from './header-row.tsx';
import styles from './table.module.css';

interface StickyHeaderProps<Row> extends HeaderProps<Row>, Pick<HeaderRowProps<Row>, 'focus'> {
  /** In which the table scrolls. */
  wrapper: RefObject<HTMLElement | null>;
  /** Those of the cells that it stands over. */
  widths: readonly number[];
  hasControls: boolean;
}

/** Shows the titles of the columns in the header of the table's frame, which can stick. */
export function StickyHeader<Row>({ wrapper, widths, hasControls, ...header }: StickyHeaderProps<Row>) {
  const strip = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (wrapper.current && strip.current) return linkScrolling(wrapper.current, strip.current);
  }, [wrapper]);
  return (
    <div
      ref={strip}
      aria-hidden
      // What scrolls would be a Tab stop.
      tabIndex={-1}
      // A press leaves the focus where it is.
      onMouseDown={(event) => event.preventDefault()}
      className={clsx(
        styles['header-secondary'],
        styles[`variant-${header.variant}`],
        hasControls && styles['table-has-header'],
        header.stickyCell(0) && styles['start-sticks'],
      )}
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
