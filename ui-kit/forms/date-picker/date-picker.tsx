import { clsx } from 'clsx';
import { useEffect, useRef, useState } from 'react';
import { FocusScope, mergeProps } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import { Calendar, type CalendarProps } from '../calendar/calendar.tsx';
import { isDate } from '../calendar/dates.ts';
import { focusDate } from '../calendar/use-date-grid.ts';
import { Dropdown } from '../dropdown/dropdown.tsx';
import { DateInput, type DateInputProps } from './date-input.tsx';
import styles from './date-picker.module.css';
import { pickDateConstraintText } from './pick-date-constraint-text.ts';

export interface DatePickerProps extends Omit<DateInputProps, 'unit'>, Pick<CalendarProps, 'isDateEnabled' | 'today'> {}

/** Lets the operator type a date, or choose it in a calendar. */
export function DatePicker({ value, onChange, isDateEnabled, today, className, style, ...rest }: DatePickerProps) {
  const texts = useTexts();
  const row = useRef<HTMLDivElement>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <div className={clsx(styles.root, className)} style={style}>
      <div className={styles['date-picker-container']}>
        <div ref={row} className={styles['date-picker-trigger']}>
          <DateInput
            placeholder={pickDateConstraintText(texts.dateFormats, false, true, false)}
            {...mergeProps(rest, { onPointerDown: close })}
            value={value}
            onChange={onChange}
            className={styles['date-picker-input']}
          />
          <Button
            icon="calendar"
            aria-label={texts.chooseDate}
            aria-haspopup="dialog"
            aria-expanded={isOpen}
            disabled={rest.disabled || rest.readOnly}
            onClick={() => setOpen(!isOpen)}
          />
        </div>
      </div>
      {isOpen && (
        <Dropdown opener={row} onClose={close} fitContent>
          <FocusScope contain>
            <CalendarFrame
              value={isDate(value) ? value : undefined}
              isDateEnabled={isDateEnabled}
              today={today}
              onChange={(date) => {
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

function CalendarFrame(props: CalendarProps) {
  const texts = useTexts();
  const frame = useRef<HTMLDivElement>(null);
  useEffect(() => focusDate(frame.current), []);
  return (
    <div ref={frame} role="dialog" aria-modal aria-label={texts.chooseDate} tabIndex={-1} className={styles.calendar}>
      <Calendar {...props} />
    </div>
  );
}
