/*
 * Lets the operator set both ends of a range, in a calendar of one or two pages or by typing. It
 * keeps no range of its own: each choice and each keystroke hands both ends to `onChange`, and the
 * owner gives the new ones back. `useDateGrid` turns the pages and reports the chosen dates to
 * `choose`, and `RangeGrid` draws a page. Faults are found elsewhere and only shown here, at the
 * end they belong to.
 */
import { clsx } from 'clsx';
import { FieldContext } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import { type DateUnit, isDate } from '../calendar/dates.ts';
import { useDateGrid } from '../calendar/use-date-grid.ts';
import { DateInput } from '../date-picker/date-input.tsx';
import { pickDateConstraintText } from '../date-picker/pick-date-constraint-text.ts';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Input } from '../input/input.tsx';
import type { End, Fault } from './date-range.ts';
import styles from './date-range-selector.module.css';
import { RangeGrid } from './range-grid.tsx';

export interface AbsoluteRangeProps {
  unit: DateUnit;
  start: End;
  end: End;
  /**
   * Gets both ends each time, even if only one has changed.
   */
  onChange: (ends: { start: End; end: End }) => void;
  /**
   * An end without an entry has no fault.
   */
  faults: { start?: Fault; end?: Fault };
  today: string;
  isDateEnabled?: (date: string) => boolean;
  /** One month, or year, in place of two. */
  oneGrid: boolean;
}

/** A range from one date to another, chosen in a calendar or typed. */
export function AbsoluteRange({ unit, start, end, onChange, faults, today, isDateEnabled, oneGrid }: AbsoluteRangeProps) {
  const texts = useTexts();
  // Text that is not yet a date, like `2026-0`, counts as no date for the calendar, while the
  // field goes on showing it.
  const startDate = isDate(start.date, unit) ? start.date : '';
  const endDate = isDate(end.date, unit) ? end.date : '';
  // With one end set, a choice completes the range. With none or both set, it starts a new range
  // and empties the end.
  const choose = (date: string) => {
    // The operator may have typed the end before.
    const other = startDate && endDate ? '' : startDate || endDate;
    // Sorted as text, the earlier date comes first: if `2026-03-10` is set and `2026-03-08` is
    // chosen, the range goes from the 8th to the 10th. The same date chosen twice is both start
    // and end.
    const [first = '', second = ''] = other ? [other, date].sort() : [date];
    // The times stay with their ends and do not follow the dates when these change places.
    onChange({ start: { ...start, date: first }, end: { ...end, date: second } });
  };
  // If only the end is set, the calendar is still placed at today and not at that end.
  const grid = useDateGrid({ unit, pageCount: oneGrid ? 1 : 2, at: startDate || today, today, isDateEnabled, onChoose: choose });
  // With days as the unit a page is a month, and with months it is a year, so the names of the
  // buttons differ.
  const [previous, next] = unit === 'day' ? [texts.previousMonth, texts.nextMonth] : [texts.previousYear, texts.nextYear];
  const ends = { start, end };
  return (
    <div ref={grid.frame} className={styles.calendar}>
      <div className={styles['calendar-header']}>
        <Button variant="icon" icon="angle-left" aria-label={previous} onClick={() => grid.turnPage(-1)} />
        <div className={styles['calendar-header-pages-wrapper']}>
          {grid.pages.map((page) => (
            <div key={page.toString()} {...grid.titleProps(page)} className={styles['calendar-header-page']} />
          ))}
        </div>
        <Button variant="icon" icon="angle-right" aria-label={next} onClick={() => grid.turnPage(1)} />
      </div>
      <div className={clsx(styles['calendar-container'], oneGrid && styles['one-grid'])}>
        {grid.pages.map((page) => (
          <RangeGrid key={page.toString()} unit={unit} grid={grid} page={page} start={startDate} end={endDate} />
        ))}
      </div>
      <div className={styles['date-and-time-container']}>
        {(['start', 'end'] as const).map((name) => {
          // Replaces one part of one end and keeps the rest: a new time for the end leaves its
          // date and the whole start as they are.
          const change = (part: Partial<End>) => onChange({ ...ends, [name]: { ...ends[name], ...part } });
          const fault = faults[name];
          // Decides which of the two fields is marked: the time for this fault, and the date for
          // each other one. The message stands at the group in both cases.
          const isTimeWrong = fault === 'wrongTime';
          return (
            <FieldWrapper
              key={name}
              group
              label={texts.dateRange[name]}
              error={fault && texts.dateRange[fault]}
              constraint={pickDateConstraintText(texts.dateFormats, unit === 'month', false, false)}
            >
              <FieldContext value={{}}>
                <div className={styles['date-and-time-wrapper']}>
                  <DateInput
                    unit={unit}
                    status={fault && !isTimeWrong ? 'invalid' : undefined}
                    aria-label={texts.dateRange[`${name}Date`]}
                    value={ends[name].date}
                    onChange={(date) => change({ date })}
                  />
                  {unit === 'day' && (
                    <Input
                      status={isTimeWrong ? 'invalid' : undefined}
                      aria-label={texts.dateRange[`${name}Time`]}
                      value={ends[name].time}
                      onChange={({ target }) => change({ time: target.value })}
                    />
                  )}
                </div>
              </FieldContext>
            </FieldWrapper>
          );
        })}
      </div>
    </div>
  );
}
