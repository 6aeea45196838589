import { useFormatter, useText } from './text.tsx';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

const byteUnits = ['B', 'kB', 'MB', 'GB', 'TB', 'PB'];

/** Writes times, durations and amounts as the page shows them, in its language. */
export function useFormats() {
  const { locale } = useFormatter();
  const text = useText();
  const formats = formatsOf(locale);

  const clock = (at: Date) => formats.clock.format(at);
  /** "3 s ago", "12 min ago", "14:32", "Yesterday, 18:05", "12 May, 09:31", "4 Nov 2025". */
  const moment = (at: Date, now = new Date()) => {
    const age = now.getTime() - at.getTime();
    // Clocks differ a little. One that is far ahead must not make its news look new for hours.
    if (Math.abs(age) < minute) return text('Time.secondsAgo', { count: Math.max(0, Math.floor(age / second)) });
    if (age > 0 && age < hour) return text('Time.minutesAgo', { count: Math.floor(age / minute) });
    if (isSameDay(at, now)) return clock(at);
    if (isSameDay(at, new Date(now.getTime() - day))) return text('Time.yesterday', { time: clock(at) });
    if (at.getFullYear() === now.getFullYear()) return `${formats.dayOfYear.format(at)}, ${clock(at)}`;
    return formats.day.format(at);
  };
  /** "14:32", "yesterday", "12 May": when something began that lasts. */
  const since = (at: Date) => {
    const now = new Date();
    if (isSameDay(at, now)) return clock(at);
    if (isSameDay(at, new Date(now.getTime() - day))) return text('Time.sinceYesterday');
    return (at.getFullYear() === now.getFullYear() ? formats.dayOfYear : formats.day).format(at);
  };
  /** "2 Nov 2026"; within a month also how near it is: "28 May 2026, in 2 weeks". */
  const date = (at: Date) => {
    const days = Math.ceil((at.getTime() - Date.now()) / day);
    if (days <= 0 || days > 31) return formats.day.format(at);
    const isNear = days < 14;
    return `${formats.day.format(at)}, ${formats.relative.format(isNear ? days : Math.round(days / 7), isNear ? 'day' : 'week')}`;
  };
  /** "1 min 12 s", "2 h 5 min". */
  const duration = (milliseconds: number) => {
    const hours = Math.floor(milliseconds / hour);
    const minutes = Math.floor((milliseconds % hour) / minute);
    const seconds = Math.floor((milliseconds % minute) / second);
    const parts = [
      hours > 0 && text('Time.hours', { count: hours }),
      minutes > 0 && text('Time.minutes', { count: minutes }),
      hours === 0 && (seconds > 0 || minutes === 0) && text('Time.seconds', { count: seconds }),
    ];
    return parts.filter(Boolean).join(' ');
  };

  /** One decimal at most, none from 100 on. */
  const number = (value: number) => (value < 99.95 ? formats.decimal : formats.whole).format(value);
  const scaled = (bytes: number, like = bytes) => {
    const step = like < 1 ? 0 : Math.min(Math.floor(Math.log10(like) / 3), byteUnits.length - 1);
    return { value: number(bytes / 1000 ** step), unit: byteUnits[step] ?? '' };
  };
  const bytes = (count: number) => {
    const { value, unit } = scaled(count);
    return `${value} ${unit}`;
  };
  /** "36.1 of 38.4 TB", "28 of 52". */
  const share = (used: number, total: number, unit?: string) => {
    if (unit !== 'Byte') return text('Amount.of', { used: number(used), total: number(total) });
    const whole = scaled(total);
    return text('Amount.of', { used: scaled(used, total).value, total: `${whole.value} ${whole.unit}` });
  };
  /** A name as it stands within a sentence: "file share". German keeps its capitals. */
  const inSentence = (name: string) => (locale.startsWith('de') ? name : name.charAt(0).toLowerCase() + name.slice(1));

  return { clock, moment, since, date, duration, bytes, share, inSentence, full: (at: Date) => formats.full.format(at) };
}

/** For what stands at the start of a sentence. */
export const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const isSameDay = (one: Date, other: Date) => one.toDateString() === other.toDateString();

const known = new Map<string, ReturnType<typeof makeFormats>>();

/** One set a language serves all components. */
function formatsOf(locale: string) {
  const formats = known.get(locale) ?? makeFormats(locale);
  known.set(locale, formats);
  return formats;
}

const makeFormats = (locale: string) => ({
  clock: new Intl.DateTimeFormat(locale, { hour: '2-digit', minute: '2-digit' }),
  dayOfYear: new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'short' }),
  day: new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'short', year: 'numeric' }),
  full: new Intl.DateTimeFormat(locale, { dateStyle: 'full', timeStyle: 'long' }),
  relative: new Intl.RelativeTimeFormat(locale),
  decimal: new Intl.NumberFormat(locale, { maximumFractionDigits: 1 }),
  whole: new Intl.NumberFormat(locale, { maximumFractionDigits: 0 }),
});
