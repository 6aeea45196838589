/*
 * Shows toggles that can be switched, one row for each entry of `states`, and a last one that gets
 * its label from the `FieldWrapper` around it. `Example` holds the on or off state that `Toggle`
 * itself leaves to its caller.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import type { ChoiceProps } from '../choice-frame/choice-frame.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Toggle } from './toggle.tsx';

/**
 * `checked` is only the value to start with; after that the state follows `target.checked`.
 * Without it the toggle starts off.
 */
function Example({ checked, ...rest }: Partial<ChoiceProps>) {
  const [isOn, setOn] = useState(Boolean(checked));
  return <Toggle {...rest} checked={isOn} onChange={({ target }) => setOn(target.checked)} />;
}

/**
 * The keys become the names of the rows, the values are spread as props on all three toggles of a
 * row.
 */
const states = {
  Enabled: {},
  Disabled: { disabled: true },
  'Read-only': { readOnly: true },
  'With the ring of the focus': { showOutline: true },
};

export default function Toggles() {
  return (
    <>
      {Object.entries(states).map(([name, state]) => (
        <Row key={name} name={name}>
          <Example {...state} label="Off" />
          <Example {...state} label="On" checked />
          <Example {...state} label="Support channel" description="Lets the support service reach this device." checked />
        </Row>
      ))}
      <Row name="With the label of its form field">
        <FieldWrapper label="Remote access" constraint="It ends by itself after a day.">
          <Example />
        </FieldWrapper>
      </Row>
    </>
  );
}
