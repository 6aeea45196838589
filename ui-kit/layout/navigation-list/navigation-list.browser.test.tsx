/*
 * Checks the navigation list as its owner and its user meet it: which link counts as that of the
 * current page, when the sections and groups around it open or stay closed, which clicks reach
 * `onFollow`, and that entries with equal names are kept apart. Several tests render the list
 * again with other props, because the rules are about what changes and what the user has done in
 * between.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { type NavigationItem, NavigationList, type NavigationListProps } from './navigation-list.tsx';

/**
 * `#devices` occurs twice on purpose, at the top and inside the closed section "Support", so that
 * the tests can tell which of the two is taken as current.
 */
const items: NavigationItem[] = [
  { text: 'Devices', href: '#devices' },
  { type: 'link-group', text: 'Services', href: '#services', items: [{ text: 'File share', href: '#file-share' }] },
  {
    type: 'section',
    text: 'Support',
    defaultExpanded: false,
    items: [
      { text: 'Logs', href: '#logs' },
      { text: 'Devices that came back', href: '#devices' },
    ],
  },
  { text: 'Manual', href: '#manual', external: true },
];

test('one link is that of the current page, and what holds it opens', async () => {
  const list = (activeHref: string) => (
    <NavigationList header={{ text: 'Tessary', href: '#devices' }} items={items} activeHref={activeHref} />
  );
  const { container, getByRole, rerender } = await render(list('#file-share'));
  // It reads the page anew at each call, so it can be used after each render.
  const current = () => [...container.querySelectorAll('[aria-current="page"]')].map(({ textContent }) => textContent);
  const services = getByRole('button', { name: 'Services' });
  const support = getByRole('button', { name: 'Support' });
  expect(current()).toEqual(['File share']);
  await expect.element(services).toHaveAttribute('aria-expanded', 'true');
  await expect.element(support).toHaveAttribute('aria-expanded', 'false');

  await rerender(list('#logs'));
  expect(current()).toEqual(['Logs']);
  await expect.element(support).toHaveAttribute('aria-expanded', 'true');

  // The user closes the section that holds the current link. Another render with the same address
  // must not open it again.
  await userEvent.click(support);
  await rerender(list('#logs'));
  await expect.element(support).toHaveAttribute('aria-expanded', 'false');

  // Three links now have the current address: the header, the item at the top and the one in
  // "Support". Only the item at the top is marked, and "Support" stays closed although it holds a
  // match.
  await rerender(list('#devices'));
  expect(current()).toEqual(['Devices']);
  await expect.element(support).toHaveAttribute('aria-expanded', 'false');
});

test('a group opens for the link of the current page that comes later than the page', async () => {
  const list = (devices: NavigationItem[]) => (
    <NavigationList activeHref="#2" items={[{ type: 'link-group', text: 'Devices', href: '#devices', items: devices }]} />
  );
  // No link matches `#2` yet, so the group starts closed. It has to open when the items arrive,
  // although `activeHref` stays the same.
  const { getByRole, rerender } = await render(list([]));
  await expect.element(getByRole('button')).toHaveAttribute('aria-expanded', 'false');
  await rerender(
    list([
      { text: 'Harbour', href: '#1' },
      { text: 'Harbour', href: '#2' },
    ]),
  );
  await expect.element(getByRole('button')).toHaveAttribute('aria-expanded', 'true');
  // Both links have the same text and differ only in their address. Neither may replace the other.
  expect(getByRole('link', { name: 'Harbour' }).elements()).toHaveLength(2);
});

// The columns are what is done, the name of the link, the keys held meanwhile, and whether
// `onFollow` is called.
test.each<[string, string, 'ControlOrMeta'[], boolean]>([
  ['a click', 'Devices', [], true],
  ['a click on the header', 'Tessary', [], true],
  ['a click that opens another tab', 'Devices', ['ControlOrMeta'], false],
  ['a click on an external link', 'Manual', [], false],
])('the owner of the list hears of %s: %s', async (_what, name, modifiers, isHeard) => {
  const follow = vi.fn<NonNullable<NavigationListProps['onFollow']>>();
  const { getByRole } = await render(<NavigationList header={{ text: 'Tessary', href: '#start' }} items={items} onFollow={follow} />);
  const link = getByRole('link', { name });
  // This keeps the browser from following the address or opening a tab during the test.
  link.element().addEventListener('click', (event) => event.preventDefault());
  await userEvent.click(link, { modifiers });
  // The item is the second argument of `onFollow`. Comparing the whole list of calls also shows
  // that a click is reported once and not twice.
  expect(follow.mock.calls.map(([, item]) => item.text)).toEqual(isHeard ? [name] : []);
});

// The sections differ only in the link they hold. React can leave behind or double children whose
// keys are equal, so after going from three sections to one, just the link "Logs" may remain.
test('of two sections with the same name one can go', async () => {
  const list = (...pages: string[]) => (
    <NavigationList items={pages.map((text) => ({ type: 'section', text: 'Harbour', items: [{ text, href: `#${text}` }] }))} />
  );
  const { getByRole, rerender } = await render(list('Network', 'Alerts', 'Logs'));
  await rerender(list('Logs'));
  expect(
    getByRole('link')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(['Logs']);
});
