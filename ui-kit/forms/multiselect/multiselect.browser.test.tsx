/*
 * Drives the gallery's examples by keyboard and pointer and reads the tokens under the first
 * control, which starts with Fibre 1 and Copper 2.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Multiselects from './multiselect.example.tsx';

/**
 * Several examples have a list of this name, so only the first counts.
 */
const tokens = () =>
  page
    .getByRole('list', { name: 'Chosen' })
    .first()
    .getByRole('listitem')
    .elements()
    .map((item) => item.querySelector('[class*="label"]')?.textContent);

test('the list stays open while options and whole groups are chosen and given up', async () => {
  await render(<Multiselects />);
  // The first Enter opens the list, the second takes back Fibre 1.
  await userEvent.keyboard('{Tab}{Enter}{Enter}');
  expect(tokens()).toEqual(['Copper 2']);
  await userEvent.keyboard('{ArrowDown}{Enter}');
  // Tokens stand in the order of the options: Fibre 2 comes first though it was chosen last.
  expect(tokens()).toEqual(['Fibre 2', 'Copper 2']);
  // With only Fibre 2 chosen, pressing the group adds the rest; with all three chosen, it takes
  // them back.
  const group = page.getByRole('option', { name: 'Fibre', exact: true });
  await userEvent.click(group);
  expect(tokens()).toEqual(['Fibre 1', 'Fibre 2', 'Fibre 3', 'Copper 2']);
  await userEvent.click(group);
  expect(tokens()).toEqual(['Copper 2']);
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button', { name: 'Interfaces Choose interfaces' })).toHaveFocus();
});

test('after the last token was removed the focus is on the control', async () => {
  await render(<Multiselects />);
  for (const name of ['Fibre 1', 'Copper 2']) await userEvent.click(page.getByRole('button', { name: `Remove ${name}` }).first());
  await expect.element(page.getByRole('button', { name: 'Interfaces Choose interfaces' })).toHaveFocus();
});
