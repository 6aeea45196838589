import { type DateUnit, isDate } from '../calendar/dates.ts';
import { Input, type InputProps } from '../input/input.tsx';

export interface DateInputProps extends Omit<InputProps, 'value' | 'onChange'> {
  /** A date like `2026-03-08`, or a month like `2026-03`. What is none is the text as it was typed: `isDate` tells. */
  value: string;
  onChange: (value: string) => void;
  unit?: DateUnit;
}

/** Takes a date as text, written `2026/03/08`. */
export function DateInput({ value, onChange, unit = 'day', onBlur, onKeyDown, ...rest }: DateInputProps) {
  const read = (text: string) => {
    const date = text.trim().replaceAll('/', '-');
    return isDate(date, unit) ? date : text;
  };
  // A date like 2026/3/8 is complete only when nothing more is typed.
  const complete = () => {
    const date = read(value.replace(/\b\d\b/g, '0$&'));
    if (date !== value && isDate(date, unit)) onChange(date);
  };
  return (
    <Input
      {...rest}
      value={isDate(value, unit) ? value.replaceAll('-', '/') : value}
      onChange={({ target }) => onChange(read(target.value))}
      onKeyDown={(event) => {
        // A form is sent before the field loses the focus.
        if (event.key === 'Enter') complete();
        onKeyDown?.(event);
      }}
      onBlur={(event) => {
        complete();
        onBlur?.(event);
      }}
    />
  );
}
