import { clsx } from 'clsx';
import { useTexts } from '../../texts.ts';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Input } from '../input/input.tsx';
import { Select } from '../select/select.tsx';
import styles from './custom-range.module.css';
import { type Duration, useRangeTexts } from './date-range.ts';

export interface CustomRangeProps {
  /** As it was typed. */
  amount: string;
  unit: Duration['unit'];
  units: readonly Duration['unit'][];
  onChange: (duration: { amount: string; unit: Duration['unit'] }) => void;
  error?: string;
  /** Lets it begin at the edge, where it does not belong to a radio button above it. */
  noPadding: boolean;
  /** Puts the fields below each other. */
  vertical: boolean;
}

/** A duration that the operator makes up. */
export function CustomRange({ amount, unit, units, onChange, error, noPadding, vertical }: CustomRangeProps) {
  const texts = useTexts();
  const rangeTexts = useRangeTexts();
  return (
    <div className={clsx(styles['custom-range'], noPadding && styles['custom-range--no-padding'])}>
      <div className={clsx(styles['custom-range-form-controls'], vertical && styles.vertical)}>
        <FieldWrapper label={texts.dateRange.duration} error={error} className={styles['custom-range-duration']}>
          <Input type="number" min={1} value={amount} onChange={({ target }) => onChange({ amount: target.value, unit })} />
        </FieldWrapper>
        <FieldWrapper label={texts.dateRange.unit} className={styles['custom-range-unit']}>
          <Select
            options={units.map((value) => ({ value, label: rangeTexts.unit({ amount: Number(amount), unit: value }) }))}
            value={unit}
            onChange={(value) => onChange({ amount, unit: value as Duration['unit'] })}
          />
        </FieldWrapper>
      </div>
    </div>
  );
}
