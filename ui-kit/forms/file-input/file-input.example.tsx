/*
 * Shows the file input in the gallery with a text and with an icon only, each enabled and
 * disabled, and then in a field. Without a text an `aria-label` has to name it.
 */
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { FileInput } from './file-input.tsx';

export default function FileInputs() {
  return (
    <>
      <Row name="States">
        <FileInput>Choose file</FileInput>
        <FileInput disabled>Choose file</FileInput>
        <FileInput aria-label="Choose file" />
        <FileInput aria-label="Choose file" disabled />
      </Row>
      <Row name="In a form field">
        <FieldWrapper label="Update package" error="This is no update package." constraint="A .zip file">
          <FileInput accept=".zip">Choose file</FileInput>
        </FieldWrapper>
      </Row>
    </>
  );
}
