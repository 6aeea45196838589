/*
 * Goes through the dialog by keyboard and pointer, from the button that opens it to the field that
 * takes the result. The example shows two selectors, hence `first()` for what each of them has.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import ResourceUriSelectors from './resource-uri-selector.example.tsx';

test('what is chosen in the dialog is written into the field, without the version of another resource', async () => {
  await render(<ResourceUriSelectors />);
  await userEvent.click(page.getByRole('button', { name: 'Browse' }).first());
  // The dialog starts on the resource that the field names, so one arrow down leads to the web
  // cache.
  await expect.element(page.getByRole('radio', { name: 'Gate camera' })).toHaveFocus();
  await userEvent.keyboard('{ArrowDown}');
  await userEvent.click(page.getByRole('button', { name: 'Choose', exact: true }));
  await expect.element(page.getByRole('button', { name: 'Browse' }).first()).toHaveFocus();
  await expect.element(page.getByRole('textbox', { name: 'URI' }).first()).toHaveValue('image:web-cache');
  // The field started with version 3 of the gate camera, which must not stay beside another URI.
  await expect.element(page.getByRole('button', { name: 'Version' }).first()).toHaveTextContent('');
});
