/*
 * Shows radio groups in the gallery in their various states. Each `Example` holds its own choice,
 * so one group can be operated without changing the others. The two radios at the end stand
 * without a group: what is checked is fixed, and their handlers do nothing.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { RadioControl } from './radio-control.tsx';
import { RadioGroup, type RadioGroupProps } from './radio-group.tsx';

const addresses = [
  { value: 'automatic', label: 'Automatic', description: 'The network gives the device its address.' },
  { value: 'static', label: 'Static', description: 'The address never changes.' },
  { value: 'none', label: 'None' },
  { value: 'virtual', label: 'Of the cluster', disabled: true },
];

/**
 * The props come after `options`, so an example could bring its own, but before `value` and
 * `onChange`, so that the state wins. A given value like "static" is therefore only the start.
 * Without one the state is undefined, which equals no option's value, and no radio is checked.
 */
function Example(props: Partial<RadioGroupProps>) {
  const [value, setValue] = useState(props.value);
  return <RadioGroup options={addresses} {...props} value={value} onChange={setValue} />;
}

export default function RadioGroups() {
  return (
    <>
      <Row name="States">
        <Example aria-label="Nothing chosen" />
        <Example aria-label="Chosen" value="static" />
        <Example aria-label="Disabled" value="static" disabled />
        <Example aria-label="Read-only" value="static" readOnly />
      </Row>
      <Row name="Horizontal, in a form field">
        <FieldWrapper label="Address" error="Choose where the address comes from." constraint="You can change it later.">
          <Example horizontal />
        </FieldWrapper>
      </Row>
      <Row name="Radios alone, as in the rows of a table">
        <RadioControl name="device" aria-label="Harbour 3" checked onChange={() => {}} />
        <RadioControl name="device" aria-label="Pier 9" checked={false} onChange={() => {}} showOutline />
      </Row>
    </>
  );
}
