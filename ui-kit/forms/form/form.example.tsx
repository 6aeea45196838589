/*
 * Shows a form in the gallery that checks its fields when it is sent. The inputs keep their own
 * values, and only the errors are state: they mark the fields and bring up the message of the
 * form.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { SpacingStack } from '../../layout/spacing-stack/spacing-stack.tsx';
import { Button } from '../button/button.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Input } from '../input/input.tsx';
import { Form } from './form.tsx';

export default function Forms() {
  return (
    <Row name="Send it empty">
      <AddDevice />
    </Row>
  );
}

function AddDevice() {
  const [errors, setErrors] = useState<{ name?: string; address?: string }>({});
  return (
    <Form
      style={{ inlineSize: 480 }}
      header={<h3>Add device</h3>}
      actions={
        <Button type="submit" variant="primary">
          Add device
        </Button>
      }
      secondaryActions={<Button variant="link">Cancel</Button>}
      error={Object.keys(errors).length > 0 && 'The device was not added. Mend what is marked.'}
      onSubmit={({ currentTarget }) => {
        // Reads the inputs by their `name`, so one without a name would be missing here. An input
        // left empty gives an empty string.
        const { name, address } = Object.fromEntries(new FormData(currentTarget));
        // Replaces all earlier errors. A filled field adds no key, so with both filled the object
        // is empty and the message of the form goes too.
        setErrors({
          ...(!name && { name: 'Give the device a name.' }),
          ...(!address && { address: 'The device shows it on its screen.' }),
        });
      }}
    >
      <SpacingStack size="l">
        <FieldWrapper label="Name" error={errors.name}>
          <Input name="name" />
        </FieldWrapper>
        <FieldWrapper label="Address" error={errors.address}>
          <Input name="address" />
        </FieldWrapper>
      </SpacingStack>
    </Form>
  );
}
