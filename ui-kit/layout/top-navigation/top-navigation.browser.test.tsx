/*
 * Mounts the bar at chosen widths in a browser and checks what it shows, where the focus goes and
 * which links reach the host. At 1100 pixels all the sample utilities fit; at 400 they are reached
 * through the More button and its dialog. Width changes are noticed by a resize observer, so tests
 * that resize a mounted bar wait for frames or poll before they look.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Input } from '../../forms/input/input.tsx';
import { Kit } from '../../kit.tsx';
import { TopNavigation, type TopNavigationProps } from './top-navigation.tsx';
import type { OnFollow, Utility } from './utilities.ts';

/**
 * The order counts: the bar gives away from the end, so Operator goes first and Devices last.
 * Power is a category inside a menu, which gives the dialog something to fold.
 */
const utilities: Utility[] = [
  { type: 'link', text: 'Devices', href: '#devices' },
  { type: 'link', text: 'Manual', href: '#manual', external: true },
  { type: 'primary-button', text: 'Add device' },
  {
    type: 'menu',
    text: 'Operator',
    items: [
      { label: 'Profiles', href: '#profiles' },
      { label: 'Power', items: [{ label: 'Reboot' }] },
    ],
  },
];

/**
 * The width is set on the bar and not on the window. Later props replace the ones here, so a test
 * that passes its own `style` would lose the width.
 */
const show = (width: number, props: Partial<TopNavigationProps> = {}) =>
  render(
    <Kit visualRefresh>
      <TopNavigation
        identity={{ href: '#start', title: 'Tessary' }}
        search={<Input type="search" aria-label="Find devices" />}
        utilities={utilities}
        style={{ inlineSize: width }}
        {...props}
      />
    </Kit>,
  );
/**
 * The label comes first because a button with only an icon, such as More, has no text to tell it
 * by.
 */
const focused = () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent;
/**
 * Observers report after the layout of a frame, which is later than its animation callbacks. The
 * second frame therefore starts once the observers of the first have run.
 */
const nextFrames = async () => {
  await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
};

test('whatever its own width, the bar holds what it shows, and gives away from the end', async () => {
  // Wider than the widest bar below, so the window does not limit it.
  await page.viewport(1400, 600);
  await show(1100);
  const bar = page.getByRole('banner').element() as HTMLElement;
  const title = page.getByText('Tessary').first().element();
  // A set keeps the order in which values first came, so the last check sees the bar pass through
  // each count from 4 down to 0.
  const counts = new Set<number>();
  // Steps of 13 pixels end exactly on 320: 60 steps take off 780.
  for (let width = 1100; width >= 320; width -= 13) {
    bar.style.inlineSize = `${width}px`;
    await nextFrames();
    const where = `${width}px`;
    const names = page
      .getByRole('banner')
      .getByRole('link')
      .or(page.getByRole('button'))
      .elements()
      .map((element) => element.textContent);
    // The first name is the link to the start page. The More button has no text and falls out with
    // the empty names, which leaves the utilities.
    const shown = names.slice(1).filter(Boolean);
    // Compares with the same number from the front, so a gap or a change of order fails as well.
    expect(shown, where).toEqual(utilities.slice(0, shown.length).map(({ text }) => text));
    const row = bar.firstElementChild as HTMLElement;
    // A larger scroll width would mean that something sticks out of the row.
    expect(row.scrollWidth, where).toBe(width);
    expect(title.scrollWidth, where).toBe(title.clientWidth);
    // With these steps the row is 56 high down to 697 pixels, 48 from 684 to 489, and 40 from 476
    // on.
    expect(row.offsetHeight, where).toBe(width >= 689 ? 56 : width >= 483 ? 48 : 40);
    counts.add(shown.length);
  }
  expect([...counts]).toEqual([4, 3, 2, 1, 0]);
});

test('Tab stops at what is seen, and nowhere else', async () => {
  await show(700);
  const stops = [];
  for (let stop = 0; stop < 5; stop += 1) {
    await userEvent.keyboard('{Tab}');
    stops.push(focused());
  }
  // Add device and Operator have moved into the menu at this width. The hidden copy of the bar
  // holds the same links, but it is inert and adds no stops.
  expect(stops).toEqual(['Tessary', 'Find devices', 'Devices', 'Manual', 'More']);
  // The copy has the box of the search without the field, so there is no second input.
  expect(document.querySelectorAll('input')).toHaveLength(1);
});

test('the focus stays in the bar when what has it moves into the menu, and when the menu goes', async () => {
  await show(1100);
  const bar = page.getByRole('banner').element() as HTMLElement;
  (page.getByRole('button', { name: 'Operator' }).element() as HTMLElement).focus();
  bar.style.inlineSize = '400px';
  // The focused button has left the bar, and More stands for it now. The move follows a resize,
  // hence the poll.
  await expect.poll(focused).toBe('More');
  bar.style.inlineSize = '1100px';
  await expect.poll(focused).toBe('Devices');
});

test('what has no room is in a dialog, whose menus lead back to where the operator was', async () => {
  await show(400);
  await userEvent.click(page.getByRole('button', { name: 'More' }));
  await expect.element(page.getByRole('dialog', { name: 'More' })).toBeVisible();
  expect(focused()).toBe('Devices');

  await userEvent.click(page.getByRole('button', { name: 'Operator' }));
  await expect.element(page.getByRole('dialog', { name: 'Operator' })).toBeVisible();
  expect(focused()).toBe('Profiles');
  await userEvent.click(page.getByRole('button', { name: 'Power' }));
  // Power is not expandable, so it starts open and this press closes it.
  expect(page.getByText('Reboot').elements()).toEqual([]);

  await userEvent.click(page.getByRole('button', { name: 'Back' }));
  await expect.poll(focused).toBe('Operator');
  await userEvent.keyboard('{Tab}');
  // Operator is the last control of the dialog. Tab goes round to the first, which is Close, since
  // the back button is gone.
  expect(focused()).toBe('Close');
  await userEvent.keyboard('{Escape}');
  expect(page.getByRole('dialog').elements()).toEqual([]);
  await expect.poll(focused).toBe('More');
});

// Without a label the items join the list of the menu; with one they stand below a category. The
// item says `disabled: false` itself, and the category must win in both cases.
test.each([undefined, 'Power'])('in the dialog, a disabled category called %s disables its items', async (label) => {
  const items = [{ label, disabled: true, items: [{ label: 'Reboot', disabled: false }] }];
  await show(400, { utilities: [...utilities.slice(0, 3), { type: 'menu', text: 'Device', items }] });
  await userEvent.click(page.getByRole('button', { name: 'More' }));
  // Exact, because the name would otherwise match Add device too.
  await userEvent.click(page.getByRole('button', { name: 'Device', exact: true }));
  await expect.element(page.getByRole('button', { name: 'Reboot' })).toBeDisabled();
});

test('the button of a menu opens it downwards, and shows that it is open', async () => {
  await show(1100);
  const trigger = page.getByRole('button', { name: 'Operator' });
  (trigger.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(page.getByRole('menuitem', { name: 'Profiles' })).toHaveFocus();
  await expect.element(trigger).toHaveAttribute('aria-expanded', 'true');
  await userEvent.keyboard('{Escape}');
  await expect.element(trigger).toHaveFocus();
  await expect.element(trigger).toHaveAttribute('aria-expanded', 'false');
});

test.each([
  ['in the bar', 1100],
  ['in the dialog', 400],
])('the host leads where links %s point, but for those that open elsewhere', async (_where, width) => {
  const onFollow = vi.fn<OnFollow>((event) => event.preventDefault());
  await show(width, { onFollow });
  // Whatever is left to the browser opens nothing here.
  const stay = (event: Event) => event.preventDefault();
  // The document hears a click after React has handled it, so this does not change what the
  // handlers of the bar see.
  document.addEventListener('click', stay);
  // Needed before each step, since following a link closes the dialog. At 1100 pixels it does
  // nothing.
  const open = async () => width === 400 && (await userEvent.click(page.getByRole('button', { name: 'More' })));

  await userEvent.click(page.getByRole('link', { name: 'Tessary' }));
  await open();
  await userEvent.click(page.getByRole('link', { name: 'Devices' }), { modifiers: ['Control'] });
  await open();
  await userEvent.click(page.getByRole('link', { name: 'Manual' }));
  await open();
  await userEvent.click(page.getByRole('link', { name: 'Devices' }));
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Operator' }));
  await userEvent.click(page.getByText('Profiles'));
  document.removeEventListener('click', stay);
  // Five links are followed and three are told. The press with Control and the external Manual are
  // left to the browser.
  expect(onFollow.mock.calls.map(([, { href }]) => href)).toEqual(['#start', '#devices', '#profiles']);
  expect(page.getByRole('dialog').elements()).toEqual([]);
});
