import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { SuggestionInput, type SuggestionInputProps } from './suggestion-input.tsx';

const images = ['Ubuntu 24.04', 'Ubuntu 22.04', 'Camera gateway 3.1', 'Camera gateway 3.0'].map((value, index) => ({
  value,
  description: `Imported ${index + 2} days ago`,
}));

function Example(props: Partial<SuggestionInputProps>) {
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
        <Example aria-label="Disabled" value="Ubuntu 24.04" disabled />
        <Example aria-label="Read-only" value="Ubuntu 24.04" readOnly />
        <Example aria-label="Invalid" value="Ubuntu 2" status="invalid" />
      </Row>
      <Row name="Suggestions that still load">
        <Example aria-label="Loading" options={[]} footer="Loading images" />
      </Row>
    </>
  );
}
