/*
 * Renders the app layout in a real browser and checks what state and stylesheet make of it
 * together: measured sizes, scroll places, focus and the contents of menus. The tests go through
 * `show`, which wraps the layout in a `Kit`, and find most of their targets by role and name, so a
 * changed label breaks them as a changed layout does. A window of 1200 by 800 pixels is set before
 * each test, and several expected numbers follow from it. Tests that need another size set it
 * themselves.
 */
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Flashbar } from '../../../display/flashbar/flashbar.tsx';
import { Kit } from '../../../kit.tsx';
import { ContentLayout } from '../../content-layout/content-layout.tsx';
import { SplitPanel } from '../../split-panel/split-panel.tsx';
import { AppLayout } from '../app-layout.tsx';
import type { AppLayoutProps } from '../app-layout-props.ts';

/**
 * The props come after `frame`, so a test could replace it too. Without children the text
 * `Content` stands in the page.
 */
const show = (props: Partial<AppLayoutProps>, modes = {}) =>
  render(
    <Kit {...modes}>
      <AppLayout frame="visual-refresh" {...props}>
        {props.children ?? 'Content'}
      </AppLayout>
    </Kit>,
  );
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * The frame is found as the parent of `main`. One more element around `main` would make the tests
 * of grid rows and of scrolling look at the wrong box.
 */
const frame = () => page.getByRole('main').element().parentElement as Element;
/**
 * The label serves as the id too, so the labels within one layout have to differ.
 */
const drawer = (label: string) => ({ id: label, label, trigger: 'file', content: `${label} of today` }) as const;
const splitPanel = (
  <SplitPanel header="File share">
    <input aria-label="Name" />
  </SplitPanel>
);

beforeEach(() => page.viewport(1200, 800));

const messages = (count: number) => (
  <Flashbar items={Array.from({ length: count }, (_, id) => ({ id: `${id}`, type: 'success', content: 'Saved' }))} />
);
const parts = {
  notifications: { notifications: messages(1) },
  empty: { notifications: messages(0) },
  crumbs: { breadcrumbs: <a href="#harbour-3">Harbour 3</a> },
  header: { contentHeader: <h1>Harbour 3</h1> },
  'no paddings': { disableContentPaddings: true },
};

// Each pair is the room above the header and above the content, in pixels: notifications and
// breadcrumbs without a header give 0 and 4 in both windows. `empty` has to equal the row without
// parts, as a flashbar without messages takes no room.
test.each<[(keyof typeof parts)[], desktop: [number, number], mobile: [number, number]]>([
  [['header'], [8, 16], [12, 16]],
  [
    ['crumbs', 'header'],
    [8, 16],
    [8, 16],
  ],
  [['notifications'], [0, 8], [0, 12]],
  [
    ['notifications', 'header'],
    [8, 16],
    [12, 16],
  ],
  [
    ['notifications', 'crumbs'],
    [0, 4],
    [0, 4],
  ],
  [
    ['notifications', 'crumbs', 'header'],
    [8, 16],
    [8, 16],
  ],
  [[], [0, 12], [0, 12]],
  [['empty'], [0, 12], [0, 12]],
  [['crumbs'], [0, 12], [0, 12]],
  [['no paddings'], [0, 0], [0, 0]],
  [
    ['crumbs', 'no paddings'],
    [0, 0],
    [0, 0],
  ],
])('with %j there is room above the header and above the content', async (present, desktop, mobile) => {
  await show(Object.assign({}, ...present.map((part) => parts[part])));
  const gaps = () => {
    // For a grid on the page the computed value lists the used row heights in pixels, not the
    // template of the stylesheet. The indexes 4 and 6 shift if a row is added before them.
    const rows = getComputedStyle(frame()).gridTemplateRows.split(' ').map(Number.parseFloat);
    return [rows[4], rows[6]];
  };
  expect(gaps()).toEqual(desktop);
  await page.viewport(688, 800);
  // The new window width reaches the layout through a later render, so the rows are read until
  // they match.
  await expect.poll(gaps).toEqual(mobile);
});

test.each([false, true])('nothing waits for a motion that has ended, or that never began (motion off: %s)', async (motionOff) => {
  await show({ navigation: <a href="#devices">Devices</a> }, { visualRefresh: true, motionOff });
  // CSS modules can lengthen a class name, so a part of it is matched.
  const moving = () => document.querySelectorAll('[class*="animating"]').length;
  // The navigation starts open. Four clicks in a row turn it round, perhaps while the motion
  // before still runs, and leave it open again.
  for (const name of ['Close Navigation', 'Navigation', 'Close Navigation', 'Navigation']) await userEvent.click(button(name));
  await expect.poll(moving, { timeout: 500 }).toBe(0);
});

test.each([700, 993, 1200, 1500])('all that is open has its place in a window %i pixels wide', async (width) => {
  await page.viewport(width, 800);
  const drawers = [{ ...drawer('Logs'), resizable: true }, drawer('Notes')];
  await show({ navigation: <a href="#devices">Devices</a>, drawers, splitPanel, splitPanelPosition: 'side' });
  await userEvent.click(button('Details'));
  await userEvent.click(button('Logs'));
  // This counts on the focus being just after the resize handle once the drawer is open, so that
  // End goes to the handle.
  await userEvent.tab({ shift: true });
  await userEvent.keyboard('{End}');
  expect(document.documentElement.scrollWidth).toBe(width);
  // The 60 pixels equal `buttonColumn` in the layout. In a window of 1200 the close button has to
  // end before 1140, which leaves the column at the edge its place.
  expect(button('Close Logs').element().getBoundingClientRect().right).toBeLessThan(width - 60);
  expect(button('Notes').element().getBoundingClientRect().right).toBeLessThan(width);
});

test('drawers open equally wide, and one that was resized as it was left', async () => {
  await show({ drawers: [{ ...drawer('Logs'), resizable: true }, drawer('Notes')] });
  const openWidth = async (name: string) => {
    await userEvent.click(button(name));
    return page.getByRole('region', { name }).element().getBoundingClientRect().width;
  };
  const width = await openWidth('Notes');
  // `Logs` is opened while `Notes` is still open, so this also covers the change from one drawer
  // to the other.
  expect(await openWidth('Logs')).toBe(width);
  await userEvent.tab({ shift: true });
  await userEvent.keyboard('{ArrowLeft}');
  await userEvent.click(button('Close Logs'));
  // One press of the left arrow makes the drawer 20 pixels wider, and closing it must not lose
  // that.
  expect(await openWidth('Logs')).toBe(width + 20);
  await expect.element(page.getByRole('separator')).toHaveAttribute('aria-valuenow', `${width + 20}`);
});

test('what is typed into the split panel stays when the panel moves to the side', async () => {
  await show({ splitPanel, splitPanelOpen: true });
  const name = page.getByRole('textbox', { name: 'Name' });
  await userEvent.fill(name, 'Pier 9');
  await userEvent.click(button('Position of the panel'));
  await userEvent.click(page.getByText('Side'));
  // React does not control this input, so its text would be gone if the move mounted a new one.
  await expect.element(name).toHaveValue('Pier 9');
  // The panel is as high as the window, which shows that it did move to the side.
  expect(page.getByRole('region', { name: 'File share' }).element().getBoundingClientRect().height).toBe(800);
});

test('a split panel that has moved to the side and its button there give the focus to each other', async () => {
  await show({ splitPanel });
  await userEvent.click(button('Open panel'));
  await userEvent.click(button('Position of the panel'));
  await userEvent.click(page.getByText('Side'));
  await userEvent.keyboard('{Escape}');
  await userEvent.click(button('Close panel'));
  // The panel was opened with `Open panel`, but at the side its button is `Details`. The focus has
  // to go to a button that did not open it.
  await expect.element(button('Details')).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(button('Close panel')).toHaveFocus();
});

test.each([
  ['one above the other', 1200, 300],
  ['in the bar of a narrow window', 320, 800],
])('buttons that have no place %s are in a menu', async (_where, width, height) => {
  await page.viewport(width, height);
  // Eight panels are more than the narrow bar has places for: at 320 pixels it has floor(320 / 2 /
  // 40) - 1 = 3.
  await show({ drawers: ['Logs', 'Notes', 'News', 'Jobs', 'Alerts', 'Keys', 'Hosts'].map(drawer), splitPanel });
  await userEvent.click(button('More panels'));
  await userEvent.click(page.getByRole('menuitemcheckbox', { name: 'Hosts' }));
  await expect.element(page.getByText('Hosts of today')).toBeVisible();
  await userEvent.click(button('Close Hosts'));
  // `Hosts` was chosen from the menu, so the focus returns to the button of the menu.
  await expect.element(button('More panels')).toHaveFocus();
});

test('the only button at the end goes while its drawer is open, and the page keeps its place', async () => {
  await show({ drawers: [drawer('Logs')], children: <div style={{ blockSize: 3000 }} /> });
  window.scrollTo(0, 700);
  await userEvent.click(button('Logs'));
  await userEvent.keyboard('{Tab}');
  // `aria-expanded` tells the trigger from other elements with the same label. The check also
  // holds when the trigger has left the document and the query gives null.
  expect(document.activeElement).not.toBe(document.querySelector('[aria-label="Logs"][aria-expanded]'));
  await userEvent.click(button('Close Logs'));
  await expect.element(button('Logs')).toHaveFocus();
  expect(window.scrollY).toBe(700);
});

test('content that reaches to the edges leaves room for the buttons over it', async () => {
  await show({
    navigation: <a href="#devices">Devices</a>,
    navigationOpen: false,
    tools: <p>Help for this page</p>,
    disableContentPaddings: true,
    children: (
      <ContentLayout defaultPadding header={<h1>Harbour 3</h1>}>
        Content
      </ContentLayout>
    ),
  });
  const { left, right } = page.getByRole('heading').element().getBoundingClientRect();
  // The heading reaches from 88 to 1112, with equal room on both sides: the closed navigation has
  // its button at the left, the tools at the right.
  expect([left, right]).toEqual([48 + 40, 1200 - 48 - 40]);
});

test.each([0, 3000])('in a frame that scrolls by itself the split panel stands at the foot (content %i pixels high)', async (blockSize) => {
  await show({ disableBodyScroll: true, splitPanel, splitPanelOpen: true, ...parts.header, children: <div style={{ blockSize }} /> });
  const boxOf = (part: Element) => part.getBoundingClientRect();
  expect(boxOf(page.getByRole('heading', { name: 'Harbour 3' }).element()).top).toBeLessThan(80);
  // The frame scrolls here, not the window. 5000 is past the end, so the browser stops at the last
  // place it can reach. With content of height 0 the panel has to stand at the foot all the same.
  frame().scrollTo(0, 5000);
  expect(Math.round(boxOf(page.getByRole('region', { name: 'File share' }).element()).bottom)).toBe(800);
});
