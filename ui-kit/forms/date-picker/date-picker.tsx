/*
 * A field for one date that can be typed or chosen in a calendar, which a button opens. The owner
 * holds the value, and only whether the calendar is open is kept here. Typed text passes through
 * `give`, which writes an excluded date with slashes, so that the owner does not take it for a
 * date. The picker itself still reads such a text as a date, to show its error and to hand it to
 * the calendar.
 */
import { clsx } from 'clsx';
import { useEffect, useId, useRef, useState } from 'react';
import { FocusScope } from 'react-aria';
import { useField } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import { Calendar, type CalendarProps } from '../calendar/calendar.tsx';
import { isDate } from '../calendar/dates.ts';
import { focusDate } from '../calendar/use-date-grid.ts';
import { Dropdown } from '../dropdown/dropdown.tsx';
import { Validation } from '../field-wrapper/validation.tsx';
import { DateInput, type DateInputProps } from './date-input.tsx';
import styles from './date-picker.module.css';
import { pickDateConstraintText } from './pick-date-constraint-text.ts';

export interface DatePickerProps extends Omit<DateInputProps, 'unit'>, Pick<CalendarProps, 'isDateEnabled' | 'today'> {}

/**
 * Lets the operator type a date, or choose it in a calendar. A typed one that `isDateEnabled` excludes is handed out as a text like
 * `2026/03/08`, as what is no date at all. The field says so itself, unless its caller has an error to show.
 */
export function DatePicker({ value, onChange, isDateEnabled = () => true, today, className, style, ...rest }: DatePickerProps) {
  const texts = useTexts();
  const row = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  // Takes back what `give` does to an excluded date: `2026/03/08` is `2026-03-08` again. Without
  // this, the field could not tell an excluded date from any other text.
  const typed = value.replaceAll('/', '-');
  const date = isDate(typed) ? typed : undefined;
  // A field that cannot be changed locks the button too, and shows no error that the operator
  // could not mend.
  const canChange = !rest.disabled && !rest.readOnly;
  // An error that the caller already shows takes the place of the one from here, so that there are
  // not two.
  const isKnownInvalid = useField(rest).status === 'invalid';
  // Text that is no date at all, like `soon`, gets no message here: that is left to the caller.
  const showsError = date !== undefined && !isDateEnabled(date) && canChange && !isKnownInvalid;
  const errorId = useId();
  // When the field with an excluded `2026/03/08` loses the focus, `DateInput` hands in
  // `2026-03-08`. That gets its slashes back, equals the value again, and the owner is not called.
  const give = (text: string) => {
    const given = isDate(text) && !isDateEnabled(text) ? text.replaceAll('-', '/') : text;
    // The field reads its text again when it loses the focus.
    if (given !== value) onChange(given);
  };
  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <div className={styles['date-picker-container']}>
        <div ref={row} className={styles['date-picker-trigger']}>
          <DateInput
            placeholder={pickDateConstraintText(texts.dateFormats, false, true, false)}
            {...rest}
            {...(showsError && { status: 'invalid', 'aria-describedby': clsx(rest['aria-describedby'], errorId) })}
            value={value}
            onChange={give}
            className={styles['date-picker-input']}
          />
          <Button
            ref={button}
            icon="calendar"
            aria-label={texts.chooseDate}
            aria-haspopup="dialog"
            aria-expanded={isOpen}
            disabled={!canChange}
            onClick={() => setOpen(!isOpen)}
          />
        </div>
      </div>
      {showsError && (
        <div className={styles.error}>
          <Validation id={errorId} kind="error">
            {texts.dateRange.wrongDate}
          </Validation>
        </div>
      )}
      {isOpen && (
        <Dropdown opener={button} anchor={row} onClose={close} fitContent>
          <FocusScope contain>
            <CalendarFrame
              value={date}
              isDateEnabled={isDateEnabled}
              today={today}
              onChange={(date) => {
                // This does not go through `give`, so a choice of the date that is already set is
                // passed on as well.
                onChange(date);
                close();
              }}
            />
          </FocusScope>
        </Dropdown>
      )}
    </div>
  );
}

/**
 * Stands in the page only while the calendar is open, so its effect runs anew at each opening.
 */
function CalendarFrame(props: CalendarProps) {
  const texts = useTexts();
  const frame = useRef<HTMLDivElement>(null);
  // The focus can move only once the days are in the page, which is why this is an effect.
  useEffect(() => focusDate(frame.current), []);
  return (
    <div ref={frame} role="dialog" aria-modal aria-label={texts.chooseDate} tabIndex={-1} className={styles.calendar}>
      <Calendar {...props} />
    </div>
  );
}
