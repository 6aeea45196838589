/*
 * Drives the menu button in a real browser, by keys and by pointer, and checks where the focus
 * ends up, what was chosen and how many menus are open. Most tests render through `show` and read
 * the outcome with `focused` and `menus`. Where the focus or the place of the menu may settle
 * after the key, they poll or wait a moment.
 */
import { useRef, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Layer } from '../../behaviour/layer.tsx';
import { Kit } from '../../kit.tsx';
import { ButtonDropdown, type ButtonDropdownProps } from './button-dropdown.tsx';
import type { MenuEntry } from './menu-entries.tsx';

/**
 * While Cluster is closed, the rows that can be reached are Restart display, Save logs, Reboot,
 * Shut down and Cluster. Power is only a heading, so the arrows pass over it.
 */
const items: MenuEntry[] = [
  { label: 'Restart display' },
  { label: 'Save logs', disabledReason: 'There are none yet.' },
  { label: 'Power', items: [{ label: 'Reboot' }, { label: 'Shut down' }] },
  { label: 'Cluster', expandable: true, items: [{ label: 'Add member' }] },
];

/**
 * With a main action the menu's button gets no words, so its name has to come from the
 * `aria-label` it is given. The input after it gives the Tab key somewhere to go.
 */
const show = (props: Partial<ButtonDropdownProps> = {}) =>
  render(
    <Kit>
      <ButtonDropdown items={items} {...props}>
        {!props.mainAction && 'Actions'}
      </ButtonDropdown>
      <input aria-label="Next" />
    </Kit>,
  );
/**
 * The text of an input is empty rather than null, so `||` is needed to fall back to the label.
 */
const focused = () => document.activeElement?.textContent || document.activeElement?.getAttribute('aria-label');
const menus = () => page.getByRole('menu').elements().length;

// Two cases tell typing apart: `ss` goes on from Save logs to Shut down, while `sh` is read as the
// start of one name. In the longest arrow case, ArrowLeft closes Cluster and puts the focus on its
// header, which is the last row, so ArrowDown wraps round to Restart display.
test.each([
  ['{Enter}', 'Restart display'],
  [' ', 'Restart display'],
  ['{ArrowDown}', 'Restart display'],
  ['{ArrowUp}', 'Cluster'],
  ['{Enter}{ArrowDown}', 'Save logs'],
  ['{Enter}{ArrowDown}{ArrowDown}', 'Reboot'],
  ['{Enter}{ArrowUp}', 'Cluster'],
  ['{Enter}{End}{ArrowDown}', 'Restart display'],
  ['{Enter}{End}{Home}', 'Restart display'],
  ['{Enter}s', 'Save logs'],
  ['{Enter}ss', 'Shut down'],
  ['{Enter}sh', 'Shut down'],
  ['{Enter}shut d', 'Shut down'],
  ['{ArrowUp}{ArrowRight}{ArrowDown}', 'Add member'],
  ['{ArrowUp}{Enter}{ArrowDown}', 'Add member'],
  ['{ArrowUp}{ArrowRight}{ArrowDown}{ArrowLeft}{ArrowDown}', 'Restart display'],
  ['{Enter}{Escape}', 'Actions'],
  ['{Enter}{Tab}', 'Next'],
])('the keys %s lead to %s', async (keys, expected) => {
  await show();
  await userEvent.keyboard('{Tab}');
  await userEvent.keyboard(keys);
  // The menu moves the focus in an effect after it has rendered, so a single look might come too
  // early.
  await expect.poll(focused).toBe(expected);
});

test('in right-to-left text the arrows that open and close a category change places', async () => {
  const { container } = await show();
  // The category reads the computed direction at each key press, so setting it after the render is
  // early enough.
  container.dir = 'rtl';
  await userEvent.keyboard('{Tab}{ArrowUp}{ArrowLeft}');
  const category = page.getByRole('menuitem', { name: 'Cluster' });
  await expect.element(category).toHaveAttribute('aria-expanded', 'true');
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(category).toHaveAttribute('aria-expanded', 'false');
});

test('a choice is made once, closes the menu and gives the focus back', async () => {
  const reboot = vi.fn();
  const { getByRole } = await show({ items: [{ label: 'Reboot', onClick: reboot }] });
  // The first Enter opens the menu with the focus on Reboot, and the second one chooses it.
  await userEvent.keyboard('{Tab}{Enter}{Enter}');
  expect([reboot.mock.calls.length, menus(), focused()]).toEqual([1, 0, 'Actions']);
  await userEvent.click(getByRole('button'));
  await userEvent.click(page.getByRole('menuitem'));
  // The mock is not reset in between, so the choice by pointer brings the count from 1 to 2.
  expect([reboot.mock.calls.length, menus(), focused()]).toEqual([2, 0, 'Actions']);
});

test('a key that is still held down from opening the menu chooses nothing', async () => {
  const reboot = vi.fn();
  await show({ items: [{ label: 'Reboot', onClick: reboot }] });
  // This holds Enter down for five keydown events before letting go. One opens the menu, and those
  // that then reach it are marked as repeats, which its `press` ignores.
  await userEvent.keyboard('{Tab}{Enter>5/}');
  expect([reboot.mock.calls.length, menus()]).toEqual([0, 1]);
});

test('a disabled item can be reached and tells its reason, and neither a key nor a press chooses it', async () => {
  const save = vi.fn();
  await show({ items: [{ label: 'Save logs', href: '#logs', disabledReason: 'There are none yet.', onClick: save }] });
  // The blank is first tried as typed text. No row matches it, so it counts as a press, just like
  // Enter, and the disabled row answers with its reason.
  await userEvent.keyboard('{Tab}{ArrowDown}{Enter} ');
  const item = page.getByRole('menuitem', { name: 'Save logs' });
  await expect.element(item).toHaveFocus();
  await expect.element(item).toHaveAccessibleDescription('There are none yet.');
  await expect.element(page.getByRole('tooltip')).toBeVisible();
  // A row with `aria-disabled` does not count as enabled, so the press has to be forced.
  await userEvent.click(item, { force: true });
  expect([save.mock.calls.length, menus(), location.hash]).toEqual([0, 1, '']);
});

test.each(['{Enter}', ' '])('an item with an address leads there by %s', async (key) => {
  await show({ items: [{ label: 'Services', href: '#services' }] });
  await userEvent.keyboard(`{Tab}{Enter}${key}`);
  await expect.poll(() => location.hash).toBe('#services');
  // Both cases share one address. If the fragment stayed, the second case would pass without
  // following the link.
  history.replaceState(null, '', ' ');
});

test('one row is highlighted at a time, and shows the focus only when the keyboard brought it there', async () => {
  await show();
  // Gives the text of each highlighted row, and whether it shows the focus ring. The class names
  // are matched by a part, since CSS modules may add to them.
  const highlighted = () =>
    [...document.querySelectorAll('[class*="highlighted"]')].map((row) => [row.textContent, /is-focused/.test(row.className)]);
  await userEvent.click(page.getByRole('button'));
  await expect.element(page.getByRole('menu', { name: 'Actions' })).toHaveFocus();
  // A press of the pointer opens the menu with the focus on the menu itself, so no row is
  // highlighted yet.
  expect(highlighted()).toEqual([]);
  await userEvent.hover(page.getByRole('menuitem', { name: 'Reboot' }));
  await expect.poll(highlighted).toEqual([['Reboot', false]]);
  // Hovering moves the real focus, so the arrow goes on from Reboot, where the pointer was.
  await userEvent.keyboard('{ArrowDown}');
  await expect.poll(highlighted).toEqual([['Shut down', true]]);
});

test('a main action is a stop of the Tab key of its own, and a press on it closes the menu', async () => {
  const start = vi.fn();
  const { getByRole } = await show({ mainAction: { children: 'Start service', onClick: start } });
  const stops = [];
  for (let stop = 0; stop < 3; stop += 1) {
    await userEvent.keyboard('{Tab}');
    stops.push(focused());
  }
  expect(stops).toEqual(['Start service', 'More actions', 'Next']);
  await userEvent.click(getByRole('button', { name: 'More actions' }));
  // The menu hangs on the whole control, so it lines up with the main action and not with the
  // button that opened it.
  const left = (element: Element) => element.getBoundingClientRect().left;
  await expect.poll(() => left(page.getByRole('menu').element())).toBe(left(getByRole('button', { name: 'Start service' }).element()));
  await userEvent.click(getByRole('button', { name: 'Start service' }));
  expect([start.mock.calls.length, menus()]).toEqual([1, 0]);
});

/**
 * The opener of the layer is the wrapper, not the button. An item calls `onLeave` before its
 * `onClick`, so the menu's button already has the focus when the dialog opens.
 */
function Reboot() {
  const [isAsking, setAsking] = useState(false);
  const opener = useRef(null);
  return (
    <div ref={opener}>
      <ButtonDropdown items={[{ label: 'Reboot', onClick: () => setAsking(true) }]}>Actions</ButtonDropdown>
      {isAsking && (
        <Layer opener={opener} modal onClose={() => setAsking(false)}>
          <button type="button">Cancel</button>
        </Layer>
      )}
    </div>
  );
}

test('a dialog that an item opened gives the focus back to the button of the menu', async () => {
  await render(<Reboot />);
  await userEvent.keyboard('{Tab}{Enter}{Enter}');
  await expect.poll(focused).toBe('Cancel');
  // Whoever gave the focus back by then would do it in the next frame.
  await new Promise(requestAnimationFrame);
  expect(focused()).toBe('Cancel');
  await userEvent.keyboard('{Escape}');
  await expect.poll(focused).toBe('Actions');
});

test('the row with the focus stays in sight when a long menu opens, grows, and moves with the page', async () => {
  // The menu has 21 rows before Cluster opens. In 300 pixels that leaves less than 15 for each, so
  // it has to scroll.
  await page.viewport(600, 300);
  const rows = Array.from({ length: 20 }, (_, number) => ({ label: `Device ${number}` }));
  await show({
    items: [...rows, { label: 'Cluster', expandable: true, items: [{ label: 'Add member' }] }],
    style: { marginBlockEnd: 900 },
  });
  // Compares the row with the box of the menu, and allows one pixel for rounding.
  const isInSight = () => {
    const [row, menu] = [document.activeElement, page.getByRole('menu').element()].map((element) => element?.getBoundingClientRect());
    return row && menu && row.top >= menu.top - 1 && row.bottom <= menu.bottom + 1;
  };
  // The panel is put in its place again a frame later.
  const afterwards = () => new Promise((resolve) => setTimeout(resolve, 100));
  // ArrowUp opens the menu at its last row, Cluster. ArrowRight then adds a row below it while the
  // focus stays, which is how the menu grows here.
  await userEvent.keyboard('{Tab}{ArrowUp}');
  await afterwards();
  expect(isInSight()).toBe(true);
  await userEvent.keyboard('{ArrowRight}');
  await afterwards();
  expect(isInSight()).toBe(true);
  // The margin of 900 given to the control makes the page long enough to scroll.
  window.scrollBy(0, 10);
  await afterwards();
  expect(isInSight()).toBe(true);
});
