import { Variant } from '../../gallery/variant.tsx';
import { Spinner } from './spinner.tsx';

export default function Spinners() {
  return (
    <Variant name="Sizes and variants">
      <Spinner />
      <Spinner size="big" />
      <Spinner size="large" />
      <Spinner variant="disabled" />
    </Variant>
  );
}
