/*
 * Drives the preferences dialog by pointer and keyboard in a real browser and checks what reaches
 * its owner. Example keeps the value in state and prints it into an output element, with hidden
 * columns in brackets, so that a test reads the saved result as one string. The last test renders
 * the component without Example, because it only measures where the toggles stand.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import type { Preferences } from './arrange-columns.ts';
import { TablePreferences } from './table-preferences.tsx';

const columns = ['Name', 'State', 'Address'].map((name) => ({ id: name, header: name }));

function Example({ sortable }: { sortable?: boolean }) {
  // With no columns listed, the output reads just "50" until something is saved.
  const [value, setValue] = useState<Preferences>({ pageSize: 50, columns: [] });
  return (
    <Kit motionOff>
      <TablePreferences value={value} onChange={setValue} columns={columns} pageSizes={[20, 50]} sortable={sortable} />
      <output>{[value.pageSize, ...value.columns.map(({ id, visible }) => (visible ? id : `(${id})`))].join(' ')}</output>
    </Kit>
  );
}

const trigger = () => page.getByRole('button', { name: 'Preferences' });
const chosen = () => page.getByRole('status').element().textContent;

test('what is chosen holds once it is saved, not when the dialog is left in another way', async () => {
  await render(<Example />);
  const choose = async () => {
    await userEvent.click(trigger());
    await userEvent.click(page.getByRole('radio', { name: '20 rows' }));
    await userEvent.click(page.getByText('State'));
  };
  await choose();
  await userEvent.click(page.getByRole('button', { name: 'Cancel' }));
  await choose();
  await userEvent.keyboard('{Escape}');
  // This check is repeated until it holds, so the output is read only after the focus has come
  // back from the dialog.
  await expect.element(trigger()).toHaveFocus();
  expect(chosen()).toBe('50');
  await choose();
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  // Saving writes all the columns, untouched ones too, so "50" grows into the full list.
  expect(chosen()).toBe('20 Name (State) Address');
});

test('the keyboard puts columns in order, and Escape puts back the one that is held', async () => {
  await render(<Example sortable />);
  await userEvent.keyboard('{Tab}{Enter}');
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toBeVisible();
  // Space takes hold of the first column and the arrows move it down twice. Escape must then end
  // the move only, which is why the dialog is expected to be still open.
  await userEvent.keyboard('{Tab} {ArrowDown}{ArrowDown}{Escape}');
  await expect.element(dialog).toBeVisible();
  // The second space drops the column where it is: Name passes State and Address and ends up last.
  await userEvent.keyboard(' {ArrowDown}{ArrowDown} ');
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  expect(chosen()).toBe('50 State Address Name');
});

test('a long name is cut or broken, and its toggle stands under the others', async () => {
  const long = [...columns, { id: 'long', header: 'Time-of-the-last-contact-'.repeat(5) }];
  for (const sortable of [false, true]) {
    const { unmount } = await render(
      <Kit motionOff>
        <TablePreferences value={{ columns: [] }} onChange={() => {}} columns={long} sortable={sortable} pageSizes={[20]} />
      </Kit>,
    );
    await userEvent.click(trigger());
    const edges = page
      .getByRole('switch')
      .elements()
      .map((toggle) => toggle.getBoundingClientRect().right);
    // Equal right edges collapse into one entry. A toggle pushed aside by the name of 125
    // characters would add a second.
    expect(new Set(edges).size).toBe(1);
    // Otherwise the next round would find two triggers.
    await unmount();
  }
});
