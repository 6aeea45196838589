/*
 * Draws one month as a table and hands a chosen day to the caller as text. The grid hook holds the
 * page shown and the date that has the tab stop, and supplies the attributes and handlers of the
 * title, the table and each cell. This component adds the layout and classes and keeps no state
 * itself, so a choice shows as selected only once the caller passes it back as `value`.
 */
import { getLocalTimeZone, isSameMonth, today as todayIn } from '@internationalized/date';
import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import styles from './calendar.module.css';
import { useDateGrid, useWeekdayText, useWeeks } from './use-date-grid.ts';

/**
 * The `onChange` of a `div` takes an event, so it is left out to make room for one that takes a
 * date.
 */
export interface CalendarProps extends Omit<ComponentProps<'div'>, 'onChange'> {
  /** The chosen date, like `2026-03-08`. */
  value?: string;
  /**
   * Is called only for dates that can be chosen, and also when the date chosen is already the
   * value.
   */
  onChange: (date: string) => void;
  /** Which dates can be chosen. Without it all can. */
  isDateEnabled?: (date: string) => boolean;
  /** The date where the device is, if that is not the date here. */
  today?: string;
  dense?: boolean;
}

/** Shows a month, of which the operator chooses a day. */
export function Calendar({
  value,
  onChange,
  isDateEnabled,
  today = todayIn(getLocalTimeZone()).toString(),
  dense,
  className,
  ...rest
}: CalendarProps) {
  const texts = useTexts();
  // Without a value, or with an empty one, it opens at the month of `today`. When the value
  // changes later, the grid goes to its page.
  const grid = useDateGrid({ at: value || today, today, isDateEnabled, onChoose: onChange });
  // The first day of the month on show, which need not be the month of `value` once a page has
  // been turned.
  const month = grid.first;
  // Each week has seven days, with neighbouring months filling the gaps. Where weeks begin on
  // Sunday, March 2026 has five rows and ends with 4 April.
  const weeks = useWeeks(month);
  const formatWeekday = useWeekdayText();
  return (
    <div {...rest} className={clsx(styles.calendar, className)}>
      <div ref={grid.frame} className={styles['calendar-inner']}>
        <div className={styles['calendar-header']}>
          <Button variant="icon" icon="angle-left" aria-label={texts.previousMonth} onClick={() => grid.turnPage(-1)} />
          <div {...grid.titleProps(month)} className={styles['calendar-header-title']} />
          <Button variant="icon" icon="angle-right" aria-label={texts.nextMonth} onClick={() => grid.turnPage(1)} />
        </div>
        <table {...grid.gridProps(month)} className={clsx(styles['calendar-grid'], dense && styles['calendar-grid-dense'])}>
          {/* The name of each date has its weekday. */}
          <thead aria-hidden>
            <tr>
              {weeks[0]?.map((date) => (
                <th key={date.toString()} className={clsx(styles['calendar-grid-cell'], styles['calendar-date-header'])}>
                  {formatWeekday(date)}
                </th>
              ))}
            </tr>
          </thead>
          <tbody>
            {weeks.map((week) => (
              <tr key={String(week[0])} className={styles['calendar-row']}>
                {week.map((date) => {
                  // Compares texts, so `value` must be written exactly like `2026-03-08`; without
                  // a value no date is selected.
                  const isSelected = date.toString() === value;
                  // Carries the tab stop, the handlers and the ARIA states. The classes below read
                  // the states from here, so that what is seen and what is read aloud agree.
                  const cell = grid.cellProps(date, isSelected);
                  return (
                    <td
                      key={date.toString()}
                      {...cell}
                      className={clsx(
                        styles['calendar-grid-cell'],
                        styles['calendar-date'],
                        !cell['aria-disabled'] && styles['calendar-date-enabled'],
                        isSameMonth(date, month) && styles['calendar-date-current-page'],
                        cell['aria-current'] && styles['calendar-date-current'],
                        isSelected && styles['calendar-date-selected'],
                        dense && styles['calendar-date-dense'],
                      )}
                    >
                      <span className={styles['date-inner']}>{date.day}</span>
                    </td>
                  );
                })}
              </tr>
            ))}
          </tbody>
        </table>
      </div>
    </div>
  );
}
