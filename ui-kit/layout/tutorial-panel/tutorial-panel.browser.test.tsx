/*
 * Drives the example in a real browser and checks where the focus goes and which hint is open,
 * once by keyboard and once with clicks beside the hint. Elements are found by role and accessible
 * name, so these tests also hold the labels in place.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import TutorialPanels from './tutorial-panel.example.tsx';

const hint = (name: string) => page.getByRole('dialog', { name, exact: true });
/**
 * Without `exact`, "Open it" would also match the marker "Hint: Open it", and a click needs a
 * single match.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });

test('the keyboard leads through a tutorial, from hint to hint', async () => {
  await render(
    <Kit>
      <TutorialPanels />
    </Kit>,
  );
  await expect.element(page.getByRole('button', { name: /^Hint/ })).not.toBeInTheDocument();
  await userEvent.click(button('Start tutorial Unlock a device'));
  await expect.element(page.getByRole('heading', { name: 'Unlock a device' })).toHaveFocus();

  await userEvent.click(button('Add it to the list'));
  await expect.element(hint('Add it to the list, Step 1 of 3')).toHaveAccessibleDescription(/address/);
  await expect.element(button('Next')).toHaveFocus();
  // The first task has only one step, so pressing Next completes it: the count becomes 1 of 2
  // while the next hint opens.
  await userEvent.keyboard('{Enter}');
  await expect.element(hint('Hand over the manifest, Step 2 of 3')).toBeVisible();
  await expect.element(page.getByText('1 of 2 tasks completed')).toBeVisible();
  expect(page.getByRole('dialog').elements()).toHaveLength(1);

  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(button('Hint: Hand over the manifest')).toHaveFocus();

  // The first Enter opens the hint again from its marker, which has had the focus since Escape;
  // the second presses Next.
  await userEvent.keyboard('{Enter}{Enter}');
  await expect.element(hint('Open it, Step 3 of 3')).toBeVisible();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('You have completed this tutorial.').first()).toBeVisible();
  await expect.element(button('Hint: Open it')).toHaveFocus();

  await userEvent.click(button('Back to tutorials'));
  await expect.element(page.getByRole('heading', { name: 'Tutorials', exact: true })).toHaveFocus();
});

test('a hint stays while the operator does what it says', async () => {
  await render(<TutorialPanels />);
  await userEvent.click(button('Start tutorial Unlock a device'));
  await userEvent.click(button('Hint: Open it'));
  // This click lands outside the hint. It must neither close the hint nor lose the focus to it,
  // and the Escape below has to work from there too.
  await userEvent.click(button('Unlock'));
  await expect.element(button('Unlock')).toHaveFocus();
  await expect.element(hint('Open it, Step 3 of 3')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await expect.element(button('Unlock')).toHaveFocus();
});
