/*
 * Checks how a path of links shrinks with its box: which steps remain, what the menu in place of
 * the others holds, and what is reported when a step is followed. `renderIn` sets the width of the
 * box, not of the window, and most tests share the six `items`. The expected paths depend on the
 * measured width of the text, so another font or another label can move the widths at which steps
 * disappear.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { BreadcrumbGroup, type BreadcrumbGroupProps } from './breadcrumb-group.tsx';

const items = ['Devices', 'Harbour 3', 'Network', 'Physical interfaces', 'RJ45 1', 'Virtual interfaces'].map((text) => ({
  text,
  href: `#${text}`,
}));

/**
 * `minmax(0, 1fr)` lets the column become narrower than its content. With a plain `1fr` a long
 * path would widen it, and nothing would have to be hidden.
 */
const renderIn = (width: number, props?: Partial<BreadcrumbGroupProps>) =>
  render(
    <div style={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr) auto', inlineSize: width }}>
      <BreadcrumbGroup items={items} {...props} />
    </div>,
  );

test('a path in a narrow box of a wide window is one line high, and Tab stops only at what shows', async () => {
  await page.viewport(1400, 800);
  const { getByRole } = await renderIn(300);
  const list = getByRole('list').element();
  // The list is as high as its first step, so nothing has wrapped onto a second line.
  expect(list.clientHeight).toBe(list.firstElementChild?.clientHeight);
  expect(list.scrollWidth).toBeLessThanOrEqual(300);
  const stops: (string | null)[] = [];
  // Goes on until the focus leaves the list, so a hidden step that still took the focus would turn
  // up in `stops`.
  for (;;) {
    await userEvent.keyboard('{Tab}');
    if (!list.contains(document.activeElement)) break;
    stops.push(document.activeElement?.textContent ?? null);
  }
  // The last step is visible at this width but is no stop.
  expect(stops).toEqual(['Devices', '…']);
});

test('the path hides steps from the second on, and shows them again, in the frame in which its width changes', async () => {
  // Browsers report a resize observer that keeps triggering itself as an `error` event on the
  // window, and no assertion would notice that otherwise.
  const fault = vi.fn();
  window.addEventListener('error', fault);
  const { container } = await renderIn(0);
  const box = container.firstElementChild as HTMLElement;
  const shownAt = async (width: number) => {
    box.style.inlineSize = `${width}px`;
    // The end of the frame, when it is about to be painted.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    // Steps that are inert or not visible can still be in the document, so they are filtered out
    // before the texts are joined.
    const steps = [...container.querySelectorAll('a, button')].filter((step) => !step.closest('[inert]') && step.checkVisibility());
    return steps.map(({ textContent }) => textContent).join(' > ');
  };
  const shown = [
    [800, 'Devices > Harbour 3 > Network > Physical interfaces > RJ45 1 > Virtual interfaces'],
    [500, 'Devices > … > Physical interfaces > RJ45 1 > Virtual interfaces'],
    [300, 'Devices > … > Virtual interfaces'],
    [150, 'Virtual interfaces'],
    [0, 'Virtual interfaces'],
  ] as const;
  // The widths run down to 0 and back up, so a step that hides but does not return, or returns at
  // another width, is found.
  for (const [width, path] of [...shown, ...shown.toReversed()]) expect(await shownAt(width), `${width}px`).toBe(path);
  expect(fault).not.toHaveBeenCalled();
  window.removeEventListener('error', fault);
});

test.each([
  ['the hidden steps', 300, 'Pages between', ['Harbour 3', 'Network', 'Physical interfaces', 'RJ45 1']],
  ['the whole path', 150, 'Virtual interfaces', items.map(({ text }) => text)],
])('a menu holds %s, and tells what is followed', async (_what, width, button, entries) => {
  // Preventing the default keeps the browser from going to the address of the step.
  const onFollow = vi.fn<NonNullable<BreadcrumbGroupProps['onFollow']>>((event) => event.preventDefault());
  const { getByRole } = await renderIn(width, { onFollow });
  await userEvent.click(getByRole('button', { name: button }));
  expect(
    page
      .getByRole('menuitem')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(entries);
  // Typing `n` moves to the entry that begins with it, `Network`, which is `items[2]` in both
  // menus although its place in them differs.
  await userEvent.keyboard('{ArrowDown}n{Enter}');
  expect(onFollow).toHaveBeenCalledExactlyOnceWith(expect.anything(), items[2]);
  await expect.element(getByRole('button', { name: button })).toHaveFocus();
});

test('a click that opens another tab is left alone', async () => {
  const onFollow = vi.fn();
  const { getByRole } = await renderIn(800, { onFollow });
  const link = getByRole('link', { name: 'Harbour 3' });
  // Keeps the browser from really opening a tab. The component still gets the click.
  link.element().addEventListener('click', (event) => event.preventDefault());
  await userEvent.click(link, { modifiers: ['ControlOrMeta'] });
  expect(onFollow).not.toHaveBeenCalled();
  await userEvent.click(link);
  expect(onFollow).toHaveBeenCalledOnce();
});

test.each([0, 1, 2])('a title that is too long after %i others is cut off on its line, and can be read whole', async (count) => {
  const title = 'share-192-0-2-10-harbour-warehouse-4-second-floor';
  const { getByRole } = await renderIn(300, { items: [...items.slice(0, count), { text: title, href: '#share' }] });
  const { clientHeight, scrollWidth } = getByRole('list').element();
  // A height of 22 is one line, and a scroll width of 300 equals the box, so the title is cut off
  // within the list and does not push it wider.
  expect([clientHeight, scrollWidth]).toEqual([22, 300]);
  await userEvent.hover(getByRole('listitem').last().getByText(title));
  await expect.element(page.getByRole('tooltip')).toHaveTextContent(title);
});

test('a path whose steps lead to the same page changes as a whole', async () => {
  // The steps share one address, so the address alone cannot tell them apart when React matches
  // old steps with new ones.
  const path = (...steps: string[]) => <BreadcrumbGroup items={steps.map((text) => ({ text, href: '#devices' }))} />;
  const { getByRole, rerender } = await render(path('Devices', 'Harbour', 'Pier 9'));
  await rerender(path('Devices', 'Quarry'));
  // The pattern is anchored at both ends, so a step left over from the longer path, such as `Pier
  // 9`, makes it fail.
  await expect.element(getByRole('list')).toHaveTextContent(/^DevicesQuarry$/);
});
