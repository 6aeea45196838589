/*
 * Draws one month of days, or one year of months, as a table with the range marked on it.
 * `RangeGrid` picks the layout by unit, `Days` and `Months` work out the rows of dates, and
 * `Cells` draws both kinds alike. What a cell does comes from the `grid` that is passed in; the
 * code here adds the looks. Dates are compared as texts, in the same form as `start` and `end`.
 */
import type { CalendarDate } from '@internationalized/date';
import { clsx } from 'clsx';
import { type DateUnit, textOf } from '../calendar/dates.ts';
import { type useDateGrid, useDateText, useWeekdayText, useWeeks } from '../calendar/use-date-grid.ts';
import styles from './range-grid.module.css';

export interface RangeGridProps {
  unit: DateUnit;
  /**
   * Supplies the attributes of the table and of each date, among them the disabled and the current
   * state that the classes are read from.
   */
  grid: ReturnType<typeof useDateGrid>;
  /** The month, or the year, that it shows. */
  page: CalendarDate;
  /** Both ends are included. Until the operator has chosen or typed both, one is empty, and there is no range. */
  start: string;
  end: string;
}

/** One page of dates with the range drawn on it. */
export function RangeGrid({ unit, page, ...rest }: RangeGridProps) {
  return unit === 'day' ? <Days page={page} {...rest} /> : <Months page={page} {...rest} />;
}

function Days({ page, grid, ...range }: Omit<RangeGridProps, 'unit'>) {
  const weeks = useWeeks(page);
  const formatWeekday = useWeekdayText();
  return (
    <table {...grid.gridProps(page)} className={styles.grid}>
      {/* The name of each date has its weekday. */}
      <thead aria-hidden>
        <tr>
          {weeks[0]?.map((date) => (
            <th key={date.toString()} className={clsx(styles['grid-cell'], styles['day-header'])}>
              {formatWeekday(date)}
            </th>
          ))}
        </tr>
      </thead>
      <Cells {...range} unit="day" rows={weeks} page={page} grid={grid} />
    </table>
  );
}

function Months({ page, grid, ...range }: Omit<RangeGridProps, 'unit'>) {
  // Four rows of three months, counted from `page`, which has to lie in January: in the third row
  // 6 + 2 gives September. From a later month, the last ones would fall into the next year and
  // stay empty.
  const rows = [0, 3, 6, 9].map((first) => [0, 1, 2].map((month) => page.add({ months: first + month })));
  return (
    <table {...grid.gridProps(page)} className={styles.grid}>
      <Cells {...range} unit="month" rows={rows} page={page} grid={grid} />
    </table>
  );
}

const classes = {
  day: { cell: styles.day, inner: styles['day-inner'], current: styles['in-current-month'], now: styles.today },
  month: { cell: styles.month, inner: styles['month-inner'], current: styles['in-current-year'], now: styles['this-month'] },
};

function Cells({ unit, rows, page, grid, start, end }: RangeGridProps & { rows: CalendarDate[][] }) {
  const formatMonth = useDateText({ month: 'long' });
  const names = classes[unit];
  // A page of months covers its whole year, so there the month does not matter.
  const isOnPage = (date: CalendarDate) => date.year === page.year && (unit === 'month' || date.month === page.month);
  // Takes `undefined` for a neighbour beyond the edge of the table. Dates of another page count as
  // outside too, so the outline closes at the end of the month even where the range goes on.
  const isInRange = (date?: CalendarDate) => {
    const text = date && isOnPage(date) && textOf(date, unit);
    // Texts with the year first and padded numbers sort like the dates they stand for:
    // `2026-03-09` comes before `2026-03-10`. With an end missing, or before the start, no date is
    // in range.
    return Boolean(text && start && end && text >= start && text <= end);
  };
  return (
    <tbody>
      {rows.map((row, rowIndex) => (
        <tr key={String(row[0])}>
          {row.map((date, column) => {
            const text = textOf(date, unit);
            const position = clsx(
              styles['grid-cell'],
              names.cell,
              rowIndex === 0 && styles['in-first-row'],
              column === 0 && styles['in-first-column'],
            );
            // Each date stands on one page only: what fills up the weeks is empty.
            if (!isOnPage(date)) {
              // `page` has to be the first day of its month for this to find the day just before
              // it: on the page of March 2026 that is 28 February.
              const isBefore = date.compare(page) < 0;
              const isLast = date.add({ days: 1 }).compare(page) === 0;
              return (
                <td
                  key={text}
                  className={clsx(
                    position,
                    isBefore ? styles['in-previous-month'] : styles['in-next-month'],
                    isLast && styles['last-day-of-month'],
                  )}
                />
              );
            }
            // An end is marked as soon as it is known, even without a range. With just an end of
            // 20 March, that one date is selected and gets `no-range`.
            const isEnd = text === start || text === end;
            const cell = grid.cellProps(date, isEnd || isInRange(date));
            // A side needs a line where the neighbour on that side is not in range. Beyond the
            // first or last row or column there is no neighbour, which counts the same, so a range
            // that runs over several weeks is closed at the end of each row.
            const isOutside = {
              'block-start': !isInRange(rows[rowIndex - 1]?.[column]),
              'inline-end': !isInRange(row[column + 1]),
              'block-end': !isInRange(rows[rowIndex + 1]?.[column]),
              'inline-start': !isInRange(row[column - 1]),
            };
            const outline = isInRange(date) && sides.map((side) => isOutside[side] && styles[`in-range-border-${side}`]);
            return (
              <td
                key={text}
                {...cell}
                className={clsx(
                  position,
                  styles['in-visible-calendar'],
                  names.current,
                  !cell['aria-disabled'] && styles.enabled,
                  cell['aria-current'] && names.now,
                  isInRange(date) && styles['in-range'],
                  outline,
                  isEnd && styles.selected,
                  text === start && styles['start-date'],
                  text === end && styles['end-date'],
                  isEnd && !isInRange(date) && styles['no-range'],
                )}
              >
                <span className={names.inner}>{unit === 'day' ? date.day : formatMonth(date)}</span>
              </td>
            );
          })}
        </tr>
      ))}
    </tbody>
  );
}

/**
 * Each name is a key of `isOutside` and also the end of a class name in the stylesheet, so all
 * three have to change together.
 */
const sides = ['block-start', 'inline-end', 'block-end', 'inline-start'] as const;
