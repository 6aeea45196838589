/*
 * Runs the date picker in a browser and checks what typing, the keyboard and the calendar hand out
 * and show. `Picker` holds the value as an owner would, so each change comes back to the field,
 * and it reports each one to the shared mock `change`. Typing reports many texts on the way, so
 * the tests look at the last one.
 */
import { useState } from 'react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { cdp, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { DatePicker, type DatePickerProps } from './date-picker.tsx';

// New York is behind UTC, so a date that is read as midnight in UTC would fall on the day before.
// Its clocks also go forward on 8 March 2026, the day that most tests use.
beforeAll(() => cdp().send('Emulation.setTimezoneOverride', { timezoneId: 'America/New_York' }));
afterAll(() => cdp().send('Emulation.setTimezoneOverride', { timezoneId: '' }));

const change = vi.fn();

function Picker({ given = '', ...rest }: { given?: string } & Pick<DatePickerProps, 'isDateEnabled'>) {
  const [value, setValue] = useState(given);
  return (
    <DatePicker
      {...rest}
      aria-label="Update on"
      today="2026-05-20"
      value={value}
      onChange={(date) => {
        change(date);
        setValue(date);
      }}
    />
  );
}

// The owner gets dashes for a date, and the field shows slashes. `2026/3/8` is completed when Tab
// takes the focus away. 31 February is no date and stays as it was typed.
test.each([
  ['2026/03/08', '2026-03-08', '2026/03/08'],
  ['2026-03-08', '2026-03-08', '2026/03/08'],
  ['2026/3/8', '2026-03-08', '2026/03/08'],
  ['2026/02/31', '2026/02/31', '2026/02/31'],
  ['soon', 'soon', 'soon'],
])('typed %s is %s', async (typed, value, shown) => {
  const { getByRole } = await render(<Picker />);
  await userEvent.type(getByRole('textbox'), typed);
  await userEvent.keyboard('{Tab}');
  expect(change).toHaveBeenLastCalledWith(value);
  await expect.element(getByRole('textbox')).toHaveValue(shown);
});

test.each([
  ['without an error of the page', undefined, 'This is no date that can be chosen.'],
  ['with one', 'Choose a day from 9 March on.', 'Choose a day from 9 March on.'],
])('a typed date that is excluded is no date for the page, and the field says so: %s', async (_when, error, description) => {
  const { getByRole } = await render(
    <FieldWrapper error={error}>
      <Picker isDateEnabled={(date) => date > '2026-03-08'} />
    </FieldWrapper>,
  );
  await userEvent.type(getByRole('textbox'), '2026-3-8');
  await userEvent.keyboard('{Tab}');
  // Leaving the field completes the text to `2026-03-08`. Only later days are enabled, so it goes
  // out with slashes.
  expect(change).toHaveBeenLastCalledWith('2026/03/08');
  await expect.element(getByRole('textbox')).toBeInvalid();
  await expect.element(getByRole('textbox')).toHaveAccessibleDescription(description);
  await userEvent.fill(getByRole('textbox'), '2026/03/09');
  expect(change).toHaveBeenLastCalledWith('2026-03-09');
});

test('Enter sends a form with the whole date', async () => {
  // Sending the form for real would load a page and end the test.
  const send = vi.fn((event: Event) => event.preventDefault());
  const { getByRole, container } = await render(
    <form>
      <Picker />
      <button type="submit">Send</button>
    </form>,
  );
  container.addEventListener('submit', send);
  // The focus is still in the field after Enter, so the whole date cannot come from leaving it.
  await userEvent.type(getByRole('textbox'), '2026/3/8{Enter}');
  expect(send).toHaveBeenCalledOnce();
  expect(change).toHaveBeenLastCalledWith('2026-03-08');
});

// `2026/03` is no whole date, so the calendar gets no value and starts at the `today` of `Picker`.
test.each([
  ['the typed date', '2026/03/08', 'Sunday, March 8, 2026'],
  ['today', '2026/03', 'Wednesday, May 20, 2026'],
])('the calendar opens at %s, keeps the focus, and gives it back with the choice', async (_what, typed, date) => {
  const { getByRole } = await render(<Picker />);
  await userEvent.type(getByRole('textbox'), typed);
  // Tab moves from the text to the button of the calendar, and Enter presses it.
  await userEvent.keyboard('{Tab}{Enter}');
  const focused = () => document.activeElement?.getAttribute('aria-label');
  await expect.poll(focused).toBe(date);
  // The focus goes round inside the dialog, and three steps lead back to the same day.
  await userEvent.keyboard('{Tab}{Tab}{Tab}');
  expect(focused()).toBe(date);

  await userEvent.keyboard('{ArrowRight}{Enter}');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await expect.poll(focused).toBe('Choose a date');
  // One step to the right of 8 March is 9 March, and of 20 May it is 21 May.
  await expect.element(getByRole('textbox')).toHaveValue(date.includes('March') ? '2026/03/09' : '2026/05/21');
});

test('a press on the field closes the calendar and lets the operator type', async () => {
  const { getByRole } = await render(<Picker given="2026-03-08" />);
  await userEvent.click(getByRole('button'));
  await expect.element(page.getByRole('dialog')).toBeVisible();
  // The field has to be found even while the open dialog hides the rest of the page from assistive
  // technology.
  await userEvent.click(getByRole('textbox', { includeHidden: true }));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(document.activeElement).toBe(getByRole('textbox').element());
});
