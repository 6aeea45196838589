/*
 * Follows the tooltip of the trigger from the action to its outcome and back, by keyboard alone.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TextWithTrigger } from './text-with-trigger.tsx';

test('the trigger shows and announces what it did, until it is reached anew', async () => {
  const { getByRole } = await render(
    <>
      <TextWithTrigger icon="copy" action="Copy address" onTrigger={async () => 'Address copied'}>
        10.20.4.60
      </TextWithTrigger>
      <input />
    </>,
  );
  // A locator looks anew at each check, so it may be made before there is a tooltip.
  const tooltip = page.getByRole('tooltip');
  await userEvent.keyboard('{Tab}');
  await expect.element(tooltip).toHaveTextContent('Copy address');
  await userEvent.keyboard('{Enter}');
  await expect.element(tooltip).toHaveTextContent('Address copied');
  await expect.element(page.getByRole('log').filter({ hasText: 'Address copied' })).toBeInTheDocument();
  await expect.element(getByRole('button')).toHaveAccessibleName('Copy address');

  // The extra input gives the focus somewhere to go. Coming back focuses the trigger again, and
  // that is what clears the outcome.
  await userEvent.keyboard('{Tab}{Shift>}{Tab}{/Shift}');
  await expect.element(tooltip).toHaveTextContent('Copy address');
});
