import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { isDate } from '../calendar/dates.ts';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { DatePicker, type DatePickerProps } from './date-picker.tsx';

function Example(props: Partial<DatePickerProps>) {
  const [value, setValue] = useState(props.value ?? '');
  return (
    <FieldWrapper label="Update on" error={value && !isDate(value) && 'There is no such date.'}>
      <DatePicker {...props} value={value} onChange={setValue} />
    </FieldWrapper>
  );
}

export default function DatePickers() {
  return (
    <Row name="States">
      <Example />
      <Example value="2026-03-08" />
      <Example value="2026/02/31" />
      <Example value="2026-03-08" readOnly />
      <Example value="2026-03-08" disabled />
    </Row>
  );
}
