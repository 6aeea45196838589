/*
 * Checks in a real browser how a field ties its texts to the control inside it: the accessible
 * name and description, the focus after a press on the label, the announcement of an error, and
 * the layout without a label. `Name` keeps what is typed in state, so that its error can appear
 * and then change its words during one test.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Input } from '../input/input.tsx';
import { Select } from '../select/select.tsx';
import { FieldWrapper } from './field-wrapper.tsx';

const texts = { label: 'Address', description: 'On its screen.', constraint: 'Four numbers.' };

test('a control has the name of its field, and its description, error and constraint in this order', async () => {
  const { getByRole } = await render(
    <FieldWrapper {...texts} error="Incomplete.">
      <Input />
    </FieldWrapper>,
  );
  const input = getByRole('textbox', { name: 'Address' });
  // The order is that of the ids in `aria-describedby`, not of the props.
  await expect.element(input).toHaveAccessibleDescription('On its screen. Incomplete. Four numbers.');
  await expect.element(input).toBeInvalid();
});

test('a press on the label puts the focus on the control, but does not press it', async () => {
  const { getByRole, getByText } = await render(
    <FieldWrapper {...texts}>
      <Select options={[]} onChange={() => {}} />
    </FieldWrapper>,
  );
  await userEvent.click(getByText('Address'));
  await expect.element(getByRole('button')).toHaveFocus();
  // By default a label passes its click on to its button, which would open the list. The field
  // prevents that and moves the focus itself.
  await expect.element(getByRole('button')).toHaveAttribute('aria-expanded', 'false');
});

function Name() {
  // The empty name gives an empty `error`, which counts as none. The error appears at "g" and has
  // changed three times by "gate".
  const [name, setName] = useState('');
  return (
    <FieldWrapper label="Name" error={name && `${name.length} letters are too few.`}>
      <Input onChange={({ target }) => setName(target.value)} />
    </FieldWrapper>
  );
}

test('an error is announced when it appears, and not again at each key', async () => {
  const { getByRole } = await render(<Name />);
  await userEvent.type(getByRole('textbox'), 'gate');
  await expect.element(page.getByText('4 letters are too few.')).toBeInTheDocument();
  const said = page
    .getByRole('log')
    .elements()
    .map(({ textContent }) => textContent);
  // The announcer writes into elements with the role `log`. One match for four letters shows that
  // only the first appearance was announced.
  expect(said.join().match(/letters are too few/g)).toHaveLength(1);
});

test('without a label the control stands at the top of its field', async () => {
  const { getByTestId, getByRole } = await render(
    <FieldWrapper data-testid="field">
      <Input aria-label="Name" />
    </FieldWrapper>,
  );
  const top = (element: Element) => element.getBoundingClientRect().top;
  expect(top(getByRole('textbox').element())).toBe(top(getByTestId('field').element()));
});
