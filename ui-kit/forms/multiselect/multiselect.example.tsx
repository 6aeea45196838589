/*
 * Shows the multiselect in the gallery with its tokens under the control, inside it, and with a
 * label on the frame. All examples share one set of options, and each keeps its own choice.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { Multiselect, type MultiselectProps } from './multiselect.tsx';

/**
 * Makes two groups of three, such as Fibre 1 with the description 10.20.4.10. Copper 3 is
 * disabled.
 */
const interfaces = ['Fibre', 'Copper'].map((label) => ({
  label,
  options: [1, 2, 3].map((number) => ({
    value: `${label} ${number}`,
    description: `10.20.4.${number}0`,
    disabled: label === 'Copper' && number === 3,
  })),
}));

function Example(props: Partial<MultiselectProps>) {
  // A `value` from outside is only the start; after that the state counts, which is why it is
  // passed after the other props. An empty list stays empty, as only a missing one gets the
  // default.
  const [value, setValue] = useState(props.value ?? ['Fibre 1', 'Copper 2']);
  return (
    <div style={{ inlineSize: 300 }}>
      <Multiselect options={interfaces} placeholder="Choose interfaces" {...props} value={value} onChange={setValue} />
    </div>
  );
}

export default function Multiselects() {
  return (
    <>
      <Row name="Tokens under the control">
        <Example aria-label="Interfaces" filterPlaceholder="Find interfaces" />
        <Example aria-label="Disabled" disabled />
        <Example aria-label="Read-only" readOnly />
      </Row>
      <Row name="Tokens in the control">
        <Example aria-label="Interfaces in a row" inlineTokens />
        <Example aria-label="More than there is room for" inlineTokens value={['Fibre 1', 'Fibre 2', 'Fibre 3', 'Copper 1', 'Copper 2']} />
        <Example aria-label="None" inlineTokens value={[]} />
      </Row>
      <Row name="The label on the frame">
        <Example inlineLabel="Ports" />
        <Example inlineLabel="Ports" inlineTokens />
      </Row>
    </>
  );
}
