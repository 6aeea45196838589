/*
 * Drives the suggestion input by keyboard inside a form, with the text held in state as a real
 * page would. Checked are the text that results, the suggestions on show, what is announced, and
 * whether Enter reaches the form.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SuggestionInput } from './suggestion-input.tsx';

const options = ['Harbour gate 1', 'Harbour gate 4', 'Warehouse'].map((value) => ({ value }));

function Device({ onSubmit }: { onSubmit?: () => void }) {
  const [value, setValue] = useState('');
  return (
    <form
      onSubmit={(event) => {
        // Otherwise the browser would load the page anew and end the test.
        event.preventDefault();
        onSubmit?.();
      }}
    >
      <SuggestionInput aria-label="Device" type="search" options={options} value={value} onChange={setValue} />
    </form>
  );
}

const field = () => page.getByRole('combobox', { name: 'Device' });
const suggestions = () =>
  page
    .getByRole('option')
    .elements()
    .map((option) => option.textContent);

// Nothing is highlighted at first. In an empty field the first ArrowDown only opens the list and
// the second highlights `Harbour gate 1`. Typing opens it already, so after `gate` two presses
// reach the second match. Typing on drops the highlight, and the text stays as typed.
test.each([
  ['{ArrowDown}{ArrowDown}{Enter}', 'Harbour gate 1'],
  ['gate{ArrowDown}{ArrowDown}{Enter}', 'Harbour gate 4'],
  ['ware{Escape}', 'ware'],
  ['gate{ArrowDown} 4', 'gate 4'],
])('the keys %s lead to "%s"', async (keys, expected) => {
  await render(<Device />);
  await userEvent.keyboard(`{Tab}${keys}`);
  await expect.element(field()).toHaveValue(expected);
  await expect.element(field()).toHaveFocus();
});

test('the number of matches is announced, and Tab closes the list', async () => {
  await render(<Device />);
  await userEvent.keyboard('{Tab}gate');
  expect(suggestions()).toEqual(['Harbour gate 1', 'Harbour gate 4']);
  await expect.element(page.getByRole('log').filter({ hasText: '2 matches' })).toBeInTheDocument();
  await expect.element(field()).toHaveAttribute('aria-expanded', 'true');
  await userEvent.keyboard('{Tab}');
  await expect.poll(suggestions).toEqual([]);
});

// The first Enter takes the highlighted suggestion, which closes the list. The second finds no
// list and sends the form.
test('Enter sends the form only when it takes no suggestion', async () => {
  const submit = vi.fn();
  await render(<Device onSubmit={submit} />);
  await userEvent.keyboard('{Tab}gate{ArrowDown}{Enter}');
  expect(submit).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  expect(submit).toHaveBeenCalledOnce();
});
