import { Row } from '../../gallery/row.tsx';
import { Spinner } from './spinner.tsx';

export default function Spinners() {
  return (
    <Row name="Sizes and variants">
      <Spinner />
      <Spinner size="big" />
      <Spinner size="large" />
      <Spinner variant="disabled" />
    </Row>
  );
}
