/*
 * Submits a dialog whose content is 2000 pixels high and whose action always fails, then looks
 * where the reason stands.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../ui-kit/kit.tsx';
import { Dialog } from './dialog.tsx';

test('why a long form failed is seen without scrolling', async () => {
  const onSubmit = () => Promise.reject(new Error());
  await render(
    <Dialog title="Unlock" problem={() => 'Not taken'} onSubmit={onSubmit} onClose={() => {}}>
      <div style={{ height: 2000 }} />
    </Dialog>,
    { wrapper: Kit },
  );
  const save = page.getByRole('button', { name: 'Save' });
  await save.click();
  const reason = page.getByText('Not taken');
  await expect.element(reason).toBeInViewport({ ratio: 1 });
  // Being in the viewport is not enough: the reason must also end above the button, not level with
  // it or behind it.
  expect(reason.element().getBoundingClientRect().bottom).toBeLessThan(save.element().getBoundingClientRect().top);
});
