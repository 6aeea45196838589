/*
 * Shows the checkbox in its states, as rows of a gallery page. The checkbox is controlled, so
 * small owners around it hold what is chosen: one for a single box, one for a group under a common
 * box. The page itself only combines each set of state props with the same four kinds of label.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Checkbox, type CheckboxProps } from './checkbox.tsx';

/**
 * Uses `checked` only as the first value. `indeterminate` stays in `rest` and never changes, so
 * that box keeps its flat stroke after a press.
 */
function Example({ checked, ...rest }: Partial<CheckboxProps>) {
  const [isChecked, setChecked] = useState(Boolean(checked));
  return <Checkbox {...rest} checked={isChecked} onChange={({ target }) => setChecked(target.checked)} />;
}

function Ports() {
  const [chosen, setChosen] = useState(['Port 1']);
  const all = ['Port 1', 'Port 2'];
  // Takes the port out if it is there, else appends it, always as a new array, so that React
  // renders again. From the start, a press on Port 2 gives both ports and the common box turns
  // from partly chosen to checked.
  const change = (port: string) => setChosen(chosen.includes(port) ? chosen.filter((other) => other !== port) : [...chosen, port]);
  return (
    <div>
      <Checkbox
        label="All ports"
        checked={chosen.length === all.length}
        indeterminate={chosen.length === 1}
        onChange={({ target }) => setChosen(target.checked ? all : [])}
      />
      {all.map((port) => (
        <Checkbox key={port} label={port} checked={chosen.includes(port)} onChange={() => change(port)} />
      ))}
    </div>
  );
}

/**
 * The keys become the names of the rows, the values props of each box in them.
 */
const states = {
  Enabled: {},
  Disabled: { disabled: true },
  'Read-only': { readOnly: true },
  'With the ring of the focus': { showOutline: true },
};

export default function Checkboxes() {
  return (
    <>
      {Object.entries(states).map(([name, state]) => (
        <Row key={name} name={name}>
          <Example {...state} label="Off" />
          <Example {...state} label="On" checked />
          <Example {...state} label="In part" indeterminate />
          <Example {...state} label="Time server" description="Other devices take their time from this one." checked />
        </Row>
      ))}
      <Row name="One for all, one without a label, and one with a ring of its own">
        <Ports />
        <Example aria-label="Choose Harbour 3" />
        <Example label="Harbour 3" showOutline look={{ 'focus-ring-border-color': '#5b2a86', 'focus-ring-border-width': '3px' }} />
      </Row>
      <Row name="In a form field">
        <FieldWrapper label="Certificate" error="Compare the fingerprint, then confirm it here.">
          <Example label="The device shows the same fingerprint" />
        </FieldWrapper>
      </Row>
      <Row name="Narrow">
        <div style={{ inlineSize: 160 }}>
          <Example label="Keep share-192-0-2-10-harbourwarehouse4 after a restart" description="Its files stay in any case." />
        </div>
      </Row>
    </>
  );
}
