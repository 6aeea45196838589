/*
 * Shows fields in the gallery in two rows: first with each kind of text around a control, then
 * with a hidden label and with two controls under one label. The values suit their messages: 600
 * is more than 255, and the range runs from 90 back to 60.
 */
import { Row } from '../../gallery/row.tsx';
import { ColumnLayout } from '../../layout/column-layout/column-layout.tsx';
import { Link } from '../../layout/link/link.tsx';
import { Input } from '../input/input.tsx';
import { Select } from '../select/select.tsx';
import { FieldWrapper } from './field-wrapper.tsx';

/**
 * "Info" alone does not tell where the link leads, so it has a longer name. The field puts it
 * beside the label and not into it, so a press on it does not run the label's handler.
 */
const info = (
  <Link variant="info" href="#help" aria-label="Info about addresses">
    Info
  </Link>
);

/**
 * With `group` the wrapper names the whole group and hands no label or texts to the controls, so
 * both address inputs need an `aria-label`.
 */
export default function FieldWrappers() {
  return (
    <>
      <Row name="Texts">
        <FieldWrapper label="Address" info={info} description="The device shows it on its screen." constraint="For example 10.20.4.60">
          <Input />
        </FieldWrapper>
        <FieldWrapper
          label="Address"
          description="The device shows it on its screen."
          error="This is no address. It has four numbers of up to 255."
          constraint="For example 10.20.4.60"
        >
          <Input defaultValue="10.20.4.600" />
        </FieldWrapper>
        <FieldWrapper label="Service" warning="Three computers use it.">
          <Select options={[{ value: 'File share' }]} value="File share" onChange={() => {}} />
        </FieldWrapper>
      </Row>
      <Row name="Without a label that is seen, and with two controls">
        <FieldWrapper label="Name" hideLabel>
          <Input defaultValue="Harbour gate 4" />
        </FieldWrapper>
        <FieldWrapper label="Range of addresses" group error="The first address comes after the last.">
          <ColumnLayout columns={2}>
            <Input aria-label="First address" defaultValue="10.20.4.90" />
            <Input aria-label="Last address" defaultValue="10.20.4.60" />
          </ColumnLayout>
        </FieldWrapper>
      </Row>
    </>
  );
}
