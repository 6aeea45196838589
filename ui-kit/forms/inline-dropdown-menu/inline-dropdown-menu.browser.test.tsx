/*
 * Runs the inline menu in a real browser. The first test measures where the text after the menu
 * stands, before, during and after it is open; the second watches from the document whether an
 * Escape that closed the menu is still free for others to act on.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { InlineDropdownMenu } from './inline-dropdown-menu.tsx';

test('the page makes room for the menu while it is open', async () => {
  await render(
    <>
      <InlineDropdownMenu items={[{ label: 'Overview' }, { label: 'Services' }]}>Harbour 3</InlineDropdownMenu>
      <p>Below</p>
    </>,
  );
  const below = () => page.getByText('Below').element().getBoundingClientRect().top;
  const closed = below();
  // ArrowUp on the closed button opens the menu at its last item, hence the focus on Services and
  // not on Overview.
  await userEvent.keyboard('{Tab}{ArrowUp}');
  await expect.element(page.getByRole('menuitem', { name: 'Services' })).toHaveFocus();
  expect(below()).toBeGreaterThan(closed + 40);
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button')).toHaveFocus();
  expect([page.getByRole('menu').elements(), below()]).toEqual([[], closed]);
});

test('Escape closes the menu from its button, too, and nothing around it', async () => {
  const outer = vi.fn();
  // Stands for whatever lies around the menu: it counts a key only if nobody has prevented its
  // default by the time it reaches the document.
  const onKeyDown = (event: KeyboardEvent) => !event.defaultPrevented && outer();
  document.addEventListener('keydown', onKeyDown);
  const { getByRole } = await render(<InlineDropdownMenu items={[{ label: 'Overview' }]}>Harbour 3</InlineDropdownMenu>);
  await userEvent.click(getByRole('button'));
  // The key has to be pressed on the button while the menu is open, not in an item.
  (getByRole('button').element() as HTMLElement).focus();
  await userEvent.keyboard('{Escape}');
  document.removeEventListener('keydown', onKeyDown);
  expect([getByRole('menu').elements().length, outer.mock.calls]).toEqual([0, []]);
});
