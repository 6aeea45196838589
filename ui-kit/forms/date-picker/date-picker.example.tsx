/*
 * Shows date pickers for the gallery: the states of the field, and a choice that is limited to
 * some dates. `Example` holds the value itself and starts with the given one.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { isDate } from '../calendar/dates.ts';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { DatePicker, type DatePickerProps } from './date-picker.tsx';

/**
 * Both ends are included. Dates can be compared as text because the year comes first and each part
 * has a fixed length.
 */
const isInSpring = (date: string) => date >= '2026-03-20' && date <= '2026-06-20';

function Example({ error = 'There is no such date.', ...props }: Partial<DatePickerProps> & { error?: string }) {
  const [value, setValue] = useState(props.value ?? '');
  // An empty field is no error. An excluded date is one, as the picker hands it out with slashes.
  return (
    <FieldWrapper label="Update on" error={value && !isDate(value) && error}>
      <DatePicker {...props} value={value} onChange={setValue} />
    </FieldWrapper>
  );
}

export default function DatePickers() {
  return (
    <>
      <Row name="States">
        <Example />
        <Example value="2026-03-08" />
        <Example value="2026/02/31" />
        <Example value="2026-03-08" readOnly />
        <Example value="2026-03-08" disabled />
      </Row>
      <Row name="Only some dates, with the error of the kit and of the page">
        <Example value="2026/03/08" isDateEnabled={isInSpring} error="" />
        <Example value="2026/03/08" isDateEnabled={isInSpring} error="Choose a day in spring, from 20 March to 20 June." />
      </Row>
    </>
  );
}
