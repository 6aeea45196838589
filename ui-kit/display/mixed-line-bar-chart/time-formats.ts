/**
 * Writes times for a locale, leaving out the parts that are zero or first of their kind. The
 * formatters are built once per call of `timeFormats`; after that each time only picks one by its
 * precision.
 */
const clock = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const;

/** How times are written: `short` beside others on an axis, `full` by themselves. Neither says more than the time has. */
export function timeFormats(locale: string) {
  const write = (options: Intl.DateTimeFormatOptions) => {
    const { format } = new Intl.DateTimeFormat(locale, options);
    return (time: Date) => format(time);
  };
  const date = { day: 'numeric', month: 'short', year: 'numeric' } as const;
  const short = {
    second: write({ ...clock, second: '2-digit' }),
    minute: write(clock),
    day: write({ day: 'numeric', month: 'short' }),
    month: write({ month: 'short' }),
    year: write({ year: 'numeric' }),
  };
  const full = { second: write({ ...date, ...clock, second: '2-digit' }), minute: write({ ...date, ...clock }), day: write(date) };
  return {
    short: (time: Date) => short[precisionOf(time)](time),
    // Months and years have no full form of their own: they are written as a whole date.
    full: (time: Date) => {
      const precision = precisionOf(time);
      return full[precision === 'second' || precision === 'minute' ? precision : 'day'](time);
    },
  };
}

/**
 * Goes by local time, finest part first: 1 March, 00:00 is a "month", 1 January, 00:00 a "year".
 */
function precisionOf(time: Date) {
  if (time.getSeconds()) return 'second';
  if (time.getHours() || time.getMinutes()) return 'minute';
  if (time.getDate() > 1) return 'day';
  return time.getMonth() ? 'month' : 'year';
}
