/*
 * Shows the suggestion input in the gallery in its various states, and with a footer while there
 * is nothing to suggest yet. The list opens on a click, on typing or on an arrow key, so the rows
 * look like plain fields until then.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { SuggestionInput, type SuggestionInputProps } from './suggestion-input.tsx';

const images = ['Web cache 2.1', 'Web cache 2.0', 'Camera gateway 3.1', 'Camera gateway 3.0'].map((value, index) => ({
  value,
  description: `Imported ${index + 2} days ago`,
}));

function Example(props: Partial<SuggestionInputProps>) {
  // The given value is only the start. State comes after the spread props below, so that the field
  // can be edited.
  const [value, setValue] = useState(props.value ?? '');
  return (
    <div style={{ inlineSize: 260 }}>
      <SuggestionInput options={images} placeholder="Name of an image" {...props} value={value} onChange={setValue} />
    </div>
  );
}

export default function SuggestionInputs() {
  return (
    <>
      <Row name="States">
        <Example aria-label="Image" />
        <Example aria-label="Search" type="search" value="gateway" />
        <Example aria-label="Disabled" value="Web cache 2.1" disabled />
        <Example aria-label="Read-only" value="Web cache 2.1" readOnly />
        <Example aria-label="Invalid" value="Web cache 3" status="invalid" />
      </Row>
      <Row name="Suggestions that still load">
        <Example aria-label="Loading" options={[]} footer="Loading images" />
      </Row>
    </>
  );
}
