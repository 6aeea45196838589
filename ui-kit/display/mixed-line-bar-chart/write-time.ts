const clock = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const;
const date = { day: 'numeric', month: 'short', year: 'numeric' } as const;

/** Beside other times, as on an axis, and by itself. */
const options = {
  second: { short: { ...clock, second: '2-digit' }, full: { ...date, ...clock, second: '2-digit' } },
  minute: { short: clock, full: { ...date, ...clock } },
  day: { short: { day: 'numeric', month: 'short' }, full: date },
  month: { short: { month: 'short' }, full: date },
  year: { short: { year: 'numeric' }, full: date },
} as const;

/** Says no more than the time has: that of a midnight is left out. */
export const writeTime = (time: Date, locale: string, length: 'short' | 'full') =>
  time.toLocaleString(locale, options[precisionOf(time)][length]);

function precisionOf(time: Date) {
  if (time.getSeconds()) return 'second';
  if (time.getHours() || time.getMinutes()) return 'minute';
  if (time.getDate() > 1) return 'day';
  return time.getMonth() ? 'month' : 'year';
}
