/*
 * Shows the selector in the gallery, in a row of kinds of ranges and a row of states. Each example
 * keeps its own value, so it can be tried out without affecting the others.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { DateRangeSelector, type DateRangeSelectorProps } from './date-range-selector.tsx';

/**
 * `as const` keeps each unit a literal; as a plain `string` it would not fit `Duration`.
 */
const relativeRanges = [
  { amount: 5, unit: 'minute' },
  { amount: 1, unit: 'hour' },
  { amount: 1, unit: 'week' },
] as const;

const march = { type: 'absolute', start: '2026-03-10T00:00:00', end: '2026-03-18T23:59:59' } as const;

/**
 * The spread comes after `today`, so that the example with months can pass `2026-03` instead of a
 * day. `value` is just the start; the state takes over from there.
 */
function Example({ label, ...props }: Partial<DateRangeSelectorProps> & { label: string }) {
  const [value, setValue] = useState(props.value);
  return (
    <FieldWrapper label={label} style={{ inlineSize: 420 }}>
      <DateRangeSelector placeholder="Choose a range" today="2026-03-12" {...props} value={value} onChange={setValue} />
    </FieldWrapper>
  );
}

export default function DateRangeSelectors() {
  return (
    <>
      <Row name="Ranges">
        <Example label="Alerts of" relativeRanges={relativeRanges} />
        <Example label="Alerts from" value={march} clearable wide />
        <Example label="Log of" value={{ type: 'relative', amount: 3, unit: 'day' }} relativeRanges={relativeRanges} clearable />
        <Example label="Storage used in" unit="month" today="2026-03" value={{ type: 'absolute', start: '2025-11', end: '2026-02' }} />
      </Row>
      <Row name="States">
        <Example label="Disabled" value={march} disabled />
        <Example label="Read-only" value={march} readOnly />
        <Example label="Invalid" value={march} status="invalid" />
      </Row>
    </>
  );
}
