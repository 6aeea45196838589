import { type CalendarDate, endOfMonth, endOfYear, getWeeksInMonth, startOfMonth, startOfWeek, startOfYear } from '@internationalized/date';
import { type KeyboardEvent, useId, useRef, useState } from 'react';
import { useDateFormatter, useLocale } from 'react-aria';
import { flushSync } from 'react-dom';
import { type DateUnit, dateOf, textOf } from './dates.ts';

/** Days stand in the weeks of a month, months in the rows of a year. */
const grids = {
  day: {
    step: 'days',
    row: 7,
    page: 'months',
    startOfPage: startOfMonth,
    endOfPage: endOfMonth,
    title: { year: 'numeric', month: 'long' },
    name: { dateStyle: 'full' },
  },
  month: {
    step: 'months',
    row: 3,
    page: 'years',
    startOfPage: startOfYear,
    endOfPage: endOfYear,
    title: { year: 'numeric' },
    name: { year: 'numeric', month: 'long' },
  },
} as const;

interface DateGridOptions {
  unit?: DateUnit;
  /** How many months, or years, are shown side by side. */
  pageCount?: number;
  /** What it opens at, and goes to when this changes. All dates are texts like `2026-03-08`, or `2026-03` for a month. */
  at: string;
  today: string;
  isDateEnabled?: (date: string) => boolean;
  onChoose: (date: string) => void;
}

/** Moves through grids of dates by keyboard. One date can be reached by Tab, the others from there. */
export function useDateGrid({ unit = 'day', pageCount = 1, at, today, isDateEnabled = () => true, onChoose }: DateGridOptions) {
  const { step, row, page, startOfPage, endOfPage, title, name } = grids[unit];
  const { direction } = useLocale();
  const formatTitle = useDateText(title);
  const formatName = useDateText(name);
  const id = useId();
  const frame = useRef<HTMLDivElement>(null);

  const [shownAt, setShownAt] = useState(at);
  const [current, setCurrent] = useState(() => dateOf(at, unit));
  const [first, setFirst] = useState(() => startOfPage(current));
  const pages = Array.from({ length: pageCount }, (_, index) => first.add({ [page]: index }));

  const goTo = (date: CalendarDate) => {
    setCurrent(date);
    if (date.compare(first) < 0) setFirst(startOfPage(date));
    if (date.compare(endOfPage(first.add({ [page]: pageCount - 1 }))) > 0) setFirst(startOfPage(date).subtract({ [page]: pageCount - 1 }));
  };
  if (at !== shownAt) {
    setShownAt(at);
    goTo(dateOf(at, unit));
  }

  const turnPage = (by: 1 | -1) => {
    const next = first.add({ [page]: by });
    // The days before and after a month stand beside it, and may have the focus too.
    const isOnPage = pages.some((shown) => shown.compare(startOfPage(current)) === 0);
    setFirst(next);
    setCurrent(isOnPage ? current.add({ [page]: by }) : next);
  };

  // The date may stand on another page after the change.
  const keepFocus = (change: () => void) => {
    flushSync(change);
    focusDate(frame.current);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    const forwards = direction === 'rtl' ? -1 : 1;
    const wide = event.shiftKey ? 'years' : page;
    const targets: Partial<Record<string, CalendarDate>> = {
      ArrowLeft: current.subtract({ [step]: forwards }),
      ArrowRight: current.add({ [step]: forwards }),
      ArrowUp: current.subtract({ [step]: row }),
      ArrowDown: current.add({ [step]: row }),
      Home: startOfPage(current),
      End: endOfPage(current),
      PageUp: current.subtract({ [wide]: 1 }),
      PageDown: current.add({ [wide]: 1 }),
    };
    const target = targets[event.key];
    if (target) keepFocus(() => goTo(target));
    else if (event.key === 'Enter' || event.key === ' ') choose(current);
    else return;
    event.preventDefault();
  };

  const choose = (date: CalendarDate) => {
    const text = textOf(date, unit);
    if (isDateEnabled(text)) keepFocus(() => onChoose(text));
  };

  const titleProps = (page: CalendarDate) => ({ id: `${id}-${page}`, 'aria-live': 'polite' as const, children: formatTitle(page) });
  const gridProps = (page: CalendarDate) => ({ role: 'grid', 'aria-labelledby': `${id}-${page}` });
  const cellProps = (date: CalendarDate, isSelected: boolean) => {
    const text = textOf(date, unit);
    return {
      role: 'gridcell',
      tabIndex: text === textOf(current, unit) ? 0 : -1,
      'aria-label': formatName(date),
      'aria-selected': isSelected,
      'aria-current': text === today ? ('date' as const) : undefined,
      'aria-disabled': !isDateEnabled(text) || undefined,
      onFocus: () => setCurrent(date),
      onKeyDown,
      onClick: () => choose(date),
    };
  };

  return { frame, first, pages, turnPage, titleProps, gridProps, cellProps };
}

/** Puts the focus on the date that Tab reaches. */
export const focusDate = (frame: HTMLElement | null) => frame?.querySelector<HTMLElement>('td[tabindex="0"]')?.focus();

/** Writes a date out in the language of the page. */
export function useDateText(options: Intl.DateTimeFormatOptions) {
  // A date has no time that another zone could shift to the next day.
  const formatter = useDateFormatter({ ...options, calendar: 'gregory', timeZone: 'UTC' });
  return (date: CalendarDate) => formatter.format(date.toDate('UTC'));
}

/** Writes out which day of the week a date is, in the width of its column: Arabic has no short names but single letters. */
export function useWeekdayText() {
  const formatShort = useDateText({ weekday: 'short' });
  const formatLetter = useDateText({ weekday: 'narrow' });
  return (date: CalendarDate) => (formatShort(date).length > 4 ? formatLetter(date) : formatShort(date));
}

/** The weeks of a month, filled up with the days before and after it. */
export function useWeeks(month: CalendarDate) {
  const { locale } = useLocale();
  const start = startOfWeek(month, locale);
  return Array.from({ length: getWeeksInMonth(month, locale) }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => start.add({ days: 7 * week + day })),
  );
}
