/*
 * Checks where the focus goes as rows come and go, and that the remove buttons line up with the
 * inputs. Both tests use a window 1000 pixels wide and look at the first editor of the example,
 * which starts with two rows.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import RowEditors from './row-editor.example.tsx';

test('the focus follows what is added and removed', async () => {
  await page.viewport(1000, 800);
  await render(<RowEditors />);
  // The remove buttons are known by their label; the button that adds rows has only its text.
  const focused = () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent;
  const press = (name: string) => userEvent.click(page.getByRole('button', { name }).first());

  await press('Add address');
  await expect.element(page.getByRole('group', { name: 'address 3' }).getByRole('textbox', { name: 'Address' })).toHaveFocus();
  // The rows behind move up, so the next one is now called "address 1" and its button has the
  // focus.
  await press('Remove address 1');
  expect(focused()).toBe('Remove address 1');
  // This was the last of two rows, so the focus goes to the one before it.
  await press('Remove address 2');
  expect(focused()).toBe('Remove address 1');
  // No row is left to take the focus, so it falls to the button that adds one.
  await press('Remove address 1');
  expect(focused()).toBe('Add address');
});

test('the buttons of wide rows are level with their controls, though only the first row shows labels', async () => {
  await page.viewport(1000, 800);
  await render(<RowEditors />);
  const tops = (role: 'button' | 'textbox', name: string | RegExp) =>
    page
      .getByRole(role, { name })
      .elements()
      .slice(0, 2)
      .map((element) => element.getBoundingClientRect().top);
  expect(tops('button', /^Remove address/)).toEqual(tops('textbox', 'Address'));
});
