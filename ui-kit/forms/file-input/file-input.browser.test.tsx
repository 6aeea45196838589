/*
 * Checks the file input in a real browser: that choosing the same file again is reported, and that
 * the hidden-away button and the input act as one control for keyboard and screen reader. The
 * first test answers the file chooser through the browser's debugging protocol, as a page cannot
 * fill it in.
 */
import { expect, test, vi } from 'vitest';
import { cdp, page, server, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { FileInput } from './file-input.tsx';

test('the same file can be chosen twice running', async () => {
  const choose = vi.fn();
  const { getByText } = await render(<FileInput onChange={({ target }) => choose(target.files?.[0]?.name)}>Choose file</FileInput>);
  const session = cdp();
  await session.send('Page.enable');
  // From here on the browser reports the chooser as an event instead of opening it.
  await session.send('Page.setInterceptFileChooserDialog', { enabled: true });
  session.on('Page.fileChooserOpened', ({ backendNodeId }) =>
    session.send('DOM.setFileInputFiles', { backendNodeId, files: [`${server.config.root}/package.json`] }),
  );
  // An input reports no change for a file that it already has, so the second round passes only
  // because each click empties it first. Waiting for the count keeps the rounds apart.
  for (const times of [1, 2]) {
    await userEvent.click(getByText('Choose file'));
    await expect.poll(() => choose.mock.calls).toHaveLength(times);
  }
  // The setting belongs to the page and would outlast this test.
  await session.send('Page.setInterceptFileChooserDialog', { enabled: false });
  expect(choose).toHaveBeenLastCalledWith('package.json');
});

test.each([
  ['a text', 'Choose file', 'Package Choose file'],
  ['a picture only', undefined, 'Package'],
])('with %s it is one stop of the Tab key, and its button shows where the focus is', async (_what, text, name) => {
  const { container } = await render(
    <Kit>
      <FieldWrapper label="Package">
        <FileInput>{text}</FileInput>
      </FieldWrapper>
      <button type="button">Next</button>
    </Kit>,
  );
  const input = page.elementLocator(container.querySelector('input') as Element);
  // The input has the focus, but the ring is drawn around the button next to it.
  const ring = () => getComputedStyle(container.querySelector('input + button') as Element, '::before').boxShadow;
  await expect.element(input).toHaveAccessibleName(name);
  await userEvent.keyboard('{Tab}');
  await expect.element(input).toHaveFocus();
  expect(ring()).not.toBe('none');
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('button', { name: 'Next' })).toHaveFocus();
  expect(ring()).toBe('none');
});
