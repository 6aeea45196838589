/*
 * Checks in a real browser how a radio group answers to keys, presses and a form sent without a
 * choice. Most tests go through Address, which holds the chosen value in state as an application
 * would. The read-only test instead passes a fixed value.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { Button } from '../button/button.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Form } from '../form/form.tsx';
import { RadioGroup, type RadioGroupProps } from './radio-group.tsx';

/**
 * The disabled second entry makes the arrow keys prove that they skip it.
 */
const options = [{ value: 'Automatic' }, { value: 'Of the cluster', disabled: true }, { value: 'Static' }, { value: 'None' }];

/**
 * Starts without a choice. The state comes after the spread, so given props can replace the
 * options but not the value.
 */
function Address(props: Partial<RadioGroupProps>) {
  const [value, setValue] = useState<string>();
  return <RadioGroup options={options} {...props} value={value} onChange={setValue} />;
}

// Tab reaches Automatic and the space chooses it. ArrowDown then skips the disabled entry and
// lands on Static, and ArrowLeft wraps round to None. From right to left the horizontal keys swap,
// so ArrowLeft leads to Static, while the vertical ones stay the same.
test.each([
  ['en', '{Tab} {ArrowDown}', 'Static'],
  ['en', '{Tab} {ArrowRight}{ArrowRight}', 'None'],
  ['en', '{Tab} {ArrowLeft}', 'None'],
  ['ar', '{Tab} {ArrowLeft}', 'Static'],
  ['ar', '{Tab} {ArrowRight}', 'None'],
  ['ar', '{Tab} {ArrowDown}{ArrowUp}', 'Automatic'],
])('in the language %s the keys %s choose %s, and Tab leads on', async (locale, keys, chosen) => {
  const { getByRole } = await render(
    <Kit locale={locale}>
      <div dir={locale === 'ar' ? 'rtl' : 'ltr'}>
        <Address aria-label="Address" />
        <input aria-label="Next" />
      </div>
    </Kit>,
  );
  await userEvent.keyboard(keys);
  await expect.element(getByRole('radio', { name: chosen })).toHaveFocus();
  await expect.element(getByRole('radio', { name: chosen })).toBeChecked();
  // The group is a single tab stop: Tab leaves it for the text field instead of going to the next
  // radio.
  await userEvent.keyboard('{Tab}');
  await expect.element(getByRole('textbox')).toHaveFocus();
});

test('no key changes a read-only group', async () => {
  const { getByRole } = await render(<RadioGroup aria-label="Address" options={options} value="Static" readOnly onChange={() => {}} />);
  // Tries both the space and the arrows, as either could change the choice.
  await userEvent.keyboard('{Tab}{ArrowDown} {ArrowUp}{ArrowUp}');
  await expect.element(getByRole('radio', { name: 'Static' })).toBeChecked();
});

test('a form that was sent without a choice leads back to it', async () => {
  const { getByRole } = await render(
    <Form actions={<Button type="submit">Save</Button>}>
      <FieldWrapper label="Address" error="Choose one.">
        <Address />
      </FieldWrapper>
    </Form>,
  );
  await userEvent.click(getByRole('button'));
  // With nothing chosen, the focus goes to the first radio of the group.
  await expect.element(getByRole('radio', { name: 'Automatic' })).toHaveFocus();
});

test('a press on a text chooses its radio, also while the chosen one is out of sight', async () => {
  await page.viewport(600, 300);
  // The numbers run from 0 to 29, so Device 29 is the last entry, far down the list in a low
  // window.
  const devices = Array.from({ length: 30 }, (_, number) => ({ value: `Device ${number}` }));
  const { getByRole, getByText } = await render(<Address aria-label="Device" options={devices} />);
  await userEvent.click(getByText('Device 29'));
  await expect.element(getByRole('radio', { name: 'Device 29' })).toBeChecked();
});
