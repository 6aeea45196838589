import { useLocale } from 'react-aria';
import { useTexts } from '../../texts.ts';

export const timeUnits = ['second', 'minute', 'hour', 'day', 'week', 'month', 'year'] as const;

export interface Duration {
  amount: number;
  unit: (typeof timeUnits)[number];
}

/**
 * A range of time, a plain record that can be stored. Both ends of an absolute one are included; they are local times without a zone, like
 * `2026-03-08T14:30:00`, or months like `2026-03`. A relative one ends now, whenever that is.
 */
export type DateRange = { type: 'absolute'; start: string; end: string } | ({ type: 'relative' } & Duration);

/** Writes ranges and durations out, like "Last 5 minutes". */
export function useRangeTexts() {
  const { locale } = useLocale();
  const texts = useTexts();
  const format = ({ unit }: Duration) => new Intl.NumberFormat(locale, { style: 'unit', unit, unitDisplay: 'long' });
  return {
    last: (duration: Duration) => texts.dateRange.last(format(duration).format(duration.amount)),
    unit: (duration: Duration) =>
      format(duration)
        .formatToParts(duration.amount)
        .find(({ type }) => type === 'unit')?.value,
  };
}

/** What stands in the fields for one end of a range. */
export interface End {
  date: string;
  time: string;
}

/** Why a range cannot be applied: `texts.dateRange` has the words. */
export type Fault = 'endBeforeStart' | 'noDuration' | 'wrongDate' | 'wrongTime';

export const isTime = (text: string) => /^([01]\d|2[0-3])(:[0-5]\d){2}$/.test(text);
