import { type CalendarDate, parseDate } from '@internationalized/date';

/** Components hand out a day as a text like `2026-03-08`, a month like `2026-03`. Texts of one unit compare as their dates do. */
export type DateUnit = 'day' | 'month';

export const textOf = (date: CalendarDate, unit: DateUnit) => (unit === 'day' ? date.toString() : date.toString().slice(0, 7));

export const dateOf = (text: string, unit: DateUnit) => parseDate(unit === 'day' ? text : `${text}-01`);

export function isDate(text: string, unit: DateUnit = 'day') {
  try {
    return Boolean(dateOf(text, unit));
  } catch {
    return false;
  }
}
