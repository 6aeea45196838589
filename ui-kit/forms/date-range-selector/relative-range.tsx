/*
 * Offers the durations as radio buttons, with one more that opens a form for any other. It keeps
 * no state: each choice and each edit goes to `onChange` as a whole duration, and the selection is
 * worked out from the props.
 */
import { useTexts } from '../../texts.ts';
import { RadioGroup } from '../radio-group/radio-group.tsx';
import { CustomRange, type CustomRangeProps } from './custom-range.tsx';
import { type Duration, useRangeTexts } from './date-range.ts';

export interface RelativeRangeProps extends Omit<CustomRangeProps, 'noPadding' | 'onChange'> {
  /** The durations that are offered. */
  ranges: readonly Duration[];
  /** Whether the operator makes up another. */
  isCustom: boolean;
  onChange: (duration: { amount: string; unit: Duration['unit']; isCustom: boolean }) => void;
}

/** A range that ends now, chosen from a list or made up. */
export function RelativeRange({ ranges, isCustom, onChange, ...form }: RelativeRangeProps) {
  const texts = useTexts();
  const { last } = useRangeTexts();
  // An edit stays custom even if it happens to equal an offered duration; otherwise the form would
  // vanish while the operator types.
  const customForm = (
    <CustomRange {...form} noPadding={ranges.length === 0} onChange={(duration) => onChange({ ...duration, isCustom: true })} />
  );
  if (ranges.length === 0) return customForm;

  // Compared as texts, since the amount is kept as it was typed.
  const chosen = ranges.findIndex(({ amount, unit }) => String(amount) === form.amount && unit === form.unit);
  // The value is an index into `ranges`, or `custom`. The latter is no number and finds no range,
  // so the form opens with the amount and unit chosen last.
  const choose = (value: string) => {
    const { amount, unit } = ranges[Number(value)] ?? form;
    onChange({ amount: String(amount), unit, isCustom: value === 'custom' });
  };
  return (
    <>
      <RadioGroup
        aria-label={texts.dateRange.relative}
        value={isCustom ? 'custom' : String(chosen)}
        onChange={choose}
        options={[
          ...ranges.map((range, index) => ({ value: String(index), label: last(range) })),
          { value: 'custom', label: texts.dateRange.custom },
        ]}
      />
      {isCustom && customForm}
    </>
  );
}
