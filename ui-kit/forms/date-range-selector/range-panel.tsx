/*
 * Holds a draft of the range while the operator edits it, and checks it on Apply. The absolute and
 * the relative draft are kept side by side, so switching between the two kinds loses neither.
 * Apply writes the draft of the kind that is showing into a `DateRange` and hands it to
 * `onChange`, or shows what is wrong and moves the focus there. All drafts are read from `value`
 * once, on mounting; a later `value` does not change them.
 */
import { getLocalTimeZone, today as todayIn } from '@internationalized/date';
import { clsx } from 'clsx';
import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useTexts } from '../../texts.ts';
import { useMobile } from '../../tokens/use-mobile.ts';
import { Button } from '../button/button.tsx';
import { type DateUnit, isDate, textOf } from '../calendar/dates.ts';
import { SegmentedControl } from '../segmented-control/segmented-control.tsx';
import { AbsoluteRange } from './absolute-range.tsx';
import { type DateRange, type Duration, type End, type Fault, isTime, timeUnits } from './date-range.ts';
import styles from './date-range-selector.module.css';
import { RelativeRange } from './relative-range.tsx';

export interface RangePanelProps {
  value?: DateRange;
  onChange: (range?: DateRange) => void;
  /**
   * Called by Cancel alone. After Apply and Clear, closing is up to whoever gets `onChange`.
   */
  onClose: () => void;
  /** What a range is made of: days, with a time at each end, or whole months. */
  unit?: DateUnit;
  /** The durations that are offered. The operator can make up others. */
  relativeRanges?: readonly Duration[];
  /**
   * Is asked again on Apply, because a date can also be typed.
   */
  isDateEnabled?: (date: string) => boolean;
  /** The date where the device is, if that is not the date here. */
  today?: string;
  clearable?: boolean;
}

/** What the selector shows while it is open. Nothing counts until the operator applies it. */
export function RangePanel({
  value,
  onChange,
  onClose,
  unit = 'day',
  relativeRanges = [],
  isDateEnabled = () => true,
  today = textOf(todayIn(getLocalTimeZone()), unit),
  clearable,
}: RangePanelProps) {
  const texts = useTexts();
  const panel = useRef<HTMLDivElement>(null);
  // Also part of the key of `AbsoluteRange`, which is mounted anew when the layout changes. What
  // was typed survives that, as it is kept here.
  const oneGrid = useMobile();
  // A range of whole months cannot be measured in days or less, so just the two larger units are
  // offered.
  const units = unit === 'day' ? timeUnits : (['month', 'year'] as const);

  // Without a value, it opens on the relative ranges if there are any to offer.
  const [type, setType] = useState(value?.type ?? (relativeRanges.length > 0 ? 'relative' : 'absolute'));
  const [ends, setEnds] = useState(() => endsOf(value));
  // The amount stays a text, so that the field can be empty or half typed. A value of 3 days where
  // 5 minutes, 1 hour and 1 week are offered starts as a custom one. With neither a value nor
  // offers, it starts at 1 of the smallest unit, also custom.
  const [duration, setDuration] = useState(() => {
    const { amount, unit } = value?.type === 'relative' ? value : (relativeRanges[0] ?? { amount: 1, unit: units[0] });
    const isOffered = relativeRanges.some((offered) => offered.amount === amount && offered.unit === unit);
    return { amount: String(amount), unit, isCustom: !isOffered };
  });
  const [faults, setFaults] = useState<{ start?: Fault; end?: Fault; duration?: Fault }>({});

  // Gives one fault for each end, the date before the time. Months have no time to check.
  const faultOf = ({ date, time }: End): Fault | undefined => {
    if (!isDate(date, unit) || !isDateEnabled(date)) return 'wrongDate';
    return unit === 'day' && !isTime(time) ? 'wrongTime' : undefined;
  };
  const applyAbsolute = () => {
    const write = ({ date, time }: End) => (unit === 'day' ? `${date}T${time}` : date);
    const [start, end] = [write(ends.start), write(ends.end)];
    const [startFault, endFault] = [faultOf(ends.start), faultOf(ends.end)];
    // Both ends are checked before they are compared, so that both faults show at once and the
    // comparison below sees well-formed texts, which sort in the order of time.
    if (startFault || endFault) return refuse({ start: startFault, end: endFault });
    // Equal ends pass, as both are included: from `2026-03` to `2026-03` is one whole month.
    if (end < start) return refuse({ end: 'endBeforeStart' });
    onChange({ type: 'absolute', start, end });
  };
  const applyRelative = () => {
    // An empty field gives 0 and is refused, like 1.5 or -2.
    const amount = Number(duration.amount);
    if (!Number.isSafeInteger(amount) || amount < 1) return refuse({ duration: 'noDuration' });
    onChange({ type: 'relative', amount, unit: duration.unit });
  };
  // The faults have to be rendered at once, or the search would not yet find the field that they
  // mark as invalid. It takes the first in the document, so with two faults the focus goes to the
  // earlier field.
  const refuse = (found: typeof faults) => {
    flushSync(() => setFaults(found));
    panel.current?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
  };

  return (
    <div ref={panel} role="dialog" aria-modal aria-label={texts.dateRange.choose} tabIndex={-1} className={styles.dropdown}>
      <div className={clsx(styles['dropdown-content'], oneGrid && styles['one-grid'])}>
        <div className={styles.ranges}>
          <SegmentedControl
            aria-label={texts.dateRange.kind}
            value={type}
            onChange={(chosen) => setType(chosen as DateRange['type'])}
            segments={[
              { value: 'relative', label: texts.dateRange.relative },
              { value: 'absolute', label: texts.dateRange.absolute },
            ]}
          />
          {type === 'relative' ? (
            <RelativeRange
              {...duration}
              units={units}
              ranges={relativeRanges}
              onChange={(typed) => {
                // Any edit takes the faults away; they are worked out again on the next Apply.
                setDuration(typed);
                setFaults({});
              }}
              error={faults.duration && texts.dateRange[faults.duration]}
              vertical={oneGrid}
            />
          ) : (
            <AbsoluteRange
              key={String(oneGrid)}
              {...ends}
              {...{ unit, faults, today, isDateEnabled, oneGrid }}
              onChange={(typed) => {
                setEnds(typed);
                setFaults({});
              }}
            />
          )}
        </div>
        <div className={clsx(styles.footer, oneGrid && styles['one-grid'], clearable && styles['has-clear-button'])}>
          {clearable && (
            <div className={styles['footer-button-wrapper']}>
              <Button variant="link" disabled={!value} onClick={() => onChange()}>
                {texts.clear}
              </Button>
            </div>
          )}
          <div className={styles['footer-button-wrapper']}>
            <Button variant="link" onClick={onClose}>
              {texts.dateRange.cancel}
            </Button>
            <Button onClick={type === 'absolute' ? applyAbsolute : applyRelative}>{texts.dateRange.apply}</Button>
          </div>
        </div>
      </div>
    </div>
  );
}

/** What stands in the fields. A day counts from its first second to its last, unless the operator says otherwise. */
function endsOf(value?: DateRange) {
  // Without an absolute value the dates are empty but the times are filled in: `T23:59:59` splits
  // into an empty date and `23:59:59`. A month has no `T`, so its time stays empty.
  const { start, end } = value?.type === 'absolute' ? value : { start: 'T00:00:00', end: 'T23:59:59' };
  const read = (text: string): End => {
    const [date = '', time = ''] = text.split('T');
    return { date, time };
  };
  return { start: read(start), end: read(end) };
}
