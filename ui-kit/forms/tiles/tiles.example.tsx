/*
 * Shows the tiles in the gallery with images, with metadata, disabled, read-only, and in a narrow
 * form field with an error. Each example keeps its own choice in state, so the tiles can be tried
 * out.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Tiles, type TilesProps } from './tiles.tsx';

/**
 * The rectangle is centred at 60, half the width of the drawing: size 50 reaches from 10 to 110,
 * size 20 from 40 to 80. It is hidden from screen readers, as the label names the model.
 */
const drawing = (size: number) => (
  <svg viewBox="0 0 120 60" width="120" height="60" aria-hidden="true">
    <rect x={60 - size} y="10" width={size * 2} height="40" rx="4" fill="#8d99a5" />
  </svg>
);

const models = [
  { value: 'korrin', label: 'Korrin', description: 'Stands in a rack, with room for a cluster.', image: drawing(50) },
  { value: 'pelliq', label: 'Pelliq', description: 'Goes into a bag.', image: drawing(20) },
];

/**
 * For the disabled size, the metadata says why it cannot be chosen.
 */
const sizes = [
  { value: 'small', label: 'Small', description: '2 cores, 4 GB memory', metadata: '12 GB are free.' },
  { value: 'medium', label: 'Medium', description: '4 cores, 8 GB memory', metadata: '12 GB are free.' },
  { value: 'large', label: 'Large', description: '8 cores, 16 GB memory', metadata: 'Not enough memory', disabled: true },
];

function Example(props: Pick<TilesProps, 'options' | 'columns'> & Partial<TilesProps>) {
  // The given value is only the first choice. Without one, as in the form field, no tile is chosen
  // at first.
  const [value, setValue] = useState(props.value);
  return <Tiles style={{ inlineSize: '100%' }} {...props} value={value} onChange={setValue} />;
}

export default function TilesExample() {
  return (
    <>
      <Row name="With images">
        <Example aria-label="Model" options={models} columns={2} value="korrin" />
      </Row>
      <Row name="With metadata, and one that cannot be chosen">
        <Example aria-label="Size" options={sizes} columns={3} value="medium" />
      </Row>
      <Row name="Disabled">
        <Example aria-label="Model" options={models} columns={2} value="korrin" disabled />
      </Row>
      <Row name="Read-only">
        <Example aria-label="Model" options={models} columns={2} value="korrin" readOnly />
      </Row>
      <Row name="In a form field, narrow">
        <FieldWrapper label="Size" error="Choose a size." style={{ inlineSize: 500 }}>
          <Example options={sizes} columns={3} />
        </FieldWrapper>
      </Row>
    </>
  );
}
