/*
 * Shows the spinner in its sizes and variants, the inverted one on a background filled with the
 * text colour.
 */
import { Row } from '../../gallery/row.tsx';
import { Spinner } from './spinner.tsx';

export default function Spinners() {
  return (
    <Row name="Sizes and variants">
      <Spinner />
      <Spinner size="big" />
      <Spinner size="large" />
      <Spinner variant="disabled" />
      <div style={{ background: 'currentColor', padding: 8 }}>
        <Spinner variant="inverted" />
      </div>
    </Row>
  );
}
