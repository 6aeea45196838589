/*
 * Checks what has the focus when an alert comes and when it goes. An owner's `ref` can focus it as
 * it mounts; when it goes by one of its own buttons, a field near it gets the focus.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Alert } from './alert.tsx';

test('its owner can give it the focus, so that its type and message are read out', async () => {
  const { getByRole } = await render(
    <Alert type="error" header="File share not started" ref={(message) => message?.focus()}>
      Choose another address.
    </Alert>,
  );
  await expect.element(getByRole('group', { name: 'Error File share not started Choose another address.', exact: true })).toHaveFocus();
});

/**
 * Both buttons take the alert away while the focus is in it. The disabled field after it cannot
 * take the focus, so it has to be passed over: to `After` if that is there, else back to `Before`.
 */
function Form({ fieldAfter }: { fieldAfter: boolean }) {
  const [isShown, setShown] = useState(true);
  return (
    <>
      <input aria-label="Before" />
      {isShown && (
        <Alert action={<Button onClick={() => setShown(false)}>Update</Button>} onDismiss={() => setShown(false)}>
          Version 4.3.0 is ready.
        </Alert>
      )}
      <input aria-label="Disabled" disabled />
      {fieldAfter && <input aria-label="After" />}
    </>
  );
}

test.each([
  ['Dismiss', true, 'After'],
  ['Dismiss', false, 'Before'],
  ['Update', true, 'After'],
])('an alert that goes by its button "%s" passes the focus on (a control follows: %s)', async (button, fieldAfter, name) => {
  const { getByRole } = await render(<Form fieldAfter={fieldAfter} />);
  await userEvent.click(getByRole('button', { name: button }));
  await expect.element(getByRole('group')).not.toBeInTheDocument();
  await expect.element(getByRole('textbox', { name })).toHaveFocus();
});
