/*
 * Shows FilterInput in four states, each with its own text and a count taken from the same eight
 * devices.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FilterInput } from './filter-input.tsx';

const devices = ['Harbour 3', 'Harbour 4', 'Ferry Alma', 'Ferry Iduna', 'Quarry north', 'Quarry south', 'Pier 9', 'Weather mast'];

function Example({ text = '', disabled }: { text?: string; disabled?: boolean }) {
  const [value, setValue] = useState(text);
  // Both sides are in lower case, so "harbour" finds Harbour 3 and Harbour 4, and "harbor" finds
  // none and shows a count of 0.
  const found = devices.filter((name) => name.toLowerCase().includes(value.toLowerCase()));
  return (
    <FilterInput
      aria-label="Find devices"
      placeholder="Find by name, address or tag"
      value={value}
      onChange={setValue}
      matches={found.length}
      disabled={disabled}
      style={{ inlineSize: 420 }}
    />
  );
}

export default function FilterInputs() {
  return (
    <Row name="Empty, with matches, without one, disabled">
      <Example />
      <Example text="harbour" />
      <Example text="harbor" />
      <Example text="ferry" disabled />
    </Row>
  );
}
