/*
 * Drives `AppLayout` in a real browser, mostly through the roles and names that an operator meets.
 * One group of tests runs for each of the three frames; the others cover dark headers, nested
 * frames and drawers that fill the page. `show` mounts a frame with default parts, and the
 * locators look their elements up anew at each use, so they stay valid while panels open and
 * close. The window's width decides much: at 600 panels cover the page, at 1200 they stand beside
 * it.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Kit } from '../../kit.tsx';
import { Container } from '../container/container.tsx';
import { Drawer } from '../drawer/drawer.tsx';
import { Header } from '../header/header.tsx';
import { Link } from '../link/link.tsx';
import { AppLayout } from './app-layout.tsx';
import type { AppLayoutProps } from './app-layout-props.ts';

/**
 * `props` comes after the defaults, so a test can also remove a part by passing `undefined` for
 * it. The default content is 3000 high, so that there is something to scroll in a window of 800.
 */
const show = (props: Partial<AppLayoutProps>) =>
  render(
    <Kit visualRefresh motionOff>
      <AppLayout
        navigation={<a href="#devices">Devices</a>}
        breadcrumbs={<a href="#harbour-3">Harbour 3</a>}
        tools={<p>Help for this page</p>}
        {...props}
      >
        {props.children ?? <div style={{ blockSize: 3000 }}>Content</div>}
      </AppLayout>
    </Kit>,
  );
/**
 * Throws while it renders, which is what an error boundary can catch.
 */
const Failing = () => {
  throw new Error('No path');
};
/**
 * Without `exact`, "Help" would also match "Close Help".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const boxOf = (name: string) => button(name).element().getBoundingClientRect();

// Tests change the size of the window, and it would last into the next one.
beforeEach(() => page.viewport(1200, 800));

describe.each(['toolbar', 'visual-refresh', 'classic'] as const)('the %s frame', (frame) => {
  test('lets nobody reach the page behind a panel that covers it, until Escape', async () => {
    await page.viewport(600, 800);
    await show({ frame });
    await userEvent.click(button('Navigation'));
    // Eight presses are more than the panel has stops, so the focus has to pass its end. It may
    // leave for the browser, which shows as `body`; otherwise it must be on the link or on
    // something without text.
    for (let presses = 0; presses < 8; presses++) {
      await userEvent.keyboard('{Tab}');
      const focused = document.activeElement?.textContent;
      if (document.activeElement !== document.body) expect(['Devices', '']).toContain(focused);
    }
    await userEvent.keyboard('{Escape}');
    await expect.element(button('Navigation')).toHaveFocus();
    await expect.element(page.getByText('Devices')).not.toBeVisible();
  });

  test('shows the page that a link in a panel over it leads to', async () => {
    await page.viewport(600, 800);
    await show({ frame });
    await userEvent.click(button('Navigation'));
    await userEvent.click(page.getByText('Devices'));
    await expect.element(page.getByText('Devices')).not.toBeVisible();
    await expect.element(page.getByText('Content')).toBeVisible();
  });

  test('leaves the focus to the page that such a link leads to, and when the window gets narrow', async () => {
    const title = page.getByRole('heading');
    // With `tabIndex={-1}` a script can focus the heading, as a router would after a change of
    // page.
    await show({
      frame,
      contentHeader: <h1 tabIndex={-1}>Harbour 3</h1>,
      navigation: (
        <Link href="#devices" onClick={() => (title.element() as HTMLElement).focus()}>
          Devices
        </Link>
      ),
    });
    await page.viewport(600, 800);
    await expect.element(page.getByText('Devices')).not.toBeVisible();
    // The panel closed because of the width, not by the operator, so its button must not get the
    // focus.
    await expect.element(document.body).toHaveFocus();
    await userEvent.click(button('Navigation'));
    await userEvent.click(page.getByText('Devices'));
    // The link's own handler moves the focus first. A panel that gave it back to its button on
    // closing would undo that.
    await expect.element(title).toHaveFocus();
  });

  test('leaves the page where it is when a button in the bar gets the focus', async () => {
    await page.viewport(600, 800);
    await show({ frame });
    window.scrollTo(0, 1000);
    await userEvent.click(button('Navigation'));
    // Closing hands the focus to the button in the bar. A browser scrolls to what gets the focus,
    // which would show here as another `scrollY`.
    await userEvent.keyboard('{Escape}');
    expect(window.scrollY).toBe(1000);
  });

  test('leaves the page where it is when a message that stays in view gets the focus', async () => {
    await show({ frame, stickyNotifications: true, notifications: <Button>Dismiss</Button> });
    window.scrollTo(0, 1000);
    await expect.poll(() => boxOf('Dismiss').top).toBeGreaterThanOrEqual(0);
    // Plain `focus()`, without `preventScroll`, so the browser is free to scroll if it finds the
    // button out of place.
    (button('Dismiss').element() as HTMLElement).focus();
    expect(window.scrollY).toBe(1000);
  });

  test('keeps an open panel in view while the page scrolls, and gives the focus to it and back', async () => {
    await show({ frame });
    await userEvent.click(button('Help'));
    await expect.element(button('Close Help')).toHaveFocus();
    window.scrollTo(0, 1000);
    await expect.poll(() => boxOf('Close Help').top).toBeLessThan(80);
    expect(boxOf('Close Help').top).toBeGreaterThanOrEqual(0);
    // The focus is still on the close button, so Enter presses it.
    await userEvent.keyboard('{Enter}');
    await expect.element(button('Help')).toHaveFocus();
    await expect.element(page.getByText('Help for this page')).not.toBeVisible();
  });

  test('lets headers of the content stick where nothing covers them', async () => {
    const header = <Header actions={<Button>Clear history</Button>}>Alerts</Header>;
    await show({
      frame,
      children: (
        <Container headerVariant="full-page" stickyHeader header={header}>
          <div style={{ blockSize: 3000 }} />
        </Container>
      ),
    });
    window.scrollTo(0, 500);
    await expect.poll(() => boxOf('Clear history').top).toBeLessThan(100);
    const { x, y, width, height } = boxOf('Clear history');
    // Being in the window is not enough, as a bar could lie over the header. So this asks what is
    // on top at the middle of the button; `closest` allows for a hit on an element inside it.
    expect(document.elementFromPoint(x + width / 2, y + height / 2)?.closest('button')).toBe(button('Clear history').element());
  });

  test('closes panels rather than squeeze the content, and brings them back', async () => {
    await page.viewport(750, 800);
    await show({ frame, contentHeader: <h1>Harbour 3</h1> });
    // In 750 the navigation, the help and the content do not fit together, so opening the help
    // closes the navigation. The operator never closed that, which is why it returns once the help
    // is gone.
    await userEvent.click(button('Help'));
    await expect.element(page.getByText('Devices')).not.toBeVisible();
    expect(page.getByRole('heading').element().clientWidth).toBeGreaterThan(230);
    await userEvent.click(button('Close Help'));
    await expect.element(page.getByText('Devices')).toBeVisible();
  });

  test('goes on when a part fails', async () => {
    // React reports an error to the console even if a boundary catches it; this keeps the test
    // output readable.
    vi.spyOn(console, 'error').mockImplementation(() => {});
    await show({ frame, breadcrumbs: <Failing /> });
    await expect.element(page.getByText('Content')).toBeVisible();
    await expect.element(button('Try again')).toBeVisible();
  });
});

test.each(['visual-refresh', 'classic'] as const)(
  'a dark header of the %s frame reaches from the top to under the content',
  async (frame) => {
    await show({ frame, darkHeader: true, stickyNotifications: true, notifications: <p>Saved</p>, contentHeader: <h1>Harbour 3</h1> });
    // Several elements make up the dark ground. The highest must start at the top of the window,
    // and the lowest must end 36 below the top of the content, which therefore stands partly on
    // it.
    const grounds = [...document.querySelectorAll('.brennui-context-content-header')].map((part) => part.getBoundingClientRect());
    expect(Math.min(...grounds.map(({ top }) => top))).toBe(0);
    expect(Math.max(...grounds.map(({ bottom }) => bottom)) - page.getByText('Content').element().getBoundingClientRect().top).toBe(36);
  },
);

test('several frames on a page share one toolbar', async () => {
  // The outer frame gives up its path and help, so what the toolbar shows of them can come only
  // from the inner frame. The inner one closes its navigation, leaving that to the outer.
  await show({
    breadcrumbs: undefined,
    children: (
      <AppLayout
        navigationOpen={false}
        breadcrumbs={<a href="#inner">Inner path</a>}
        drawers={[{ id: 'logs', label: 'Logs', trigger: 'file', content: 'Saved' }]}
        aiDrawer={{ id: 'assistant', label: 'Assistant', trigger: 'gen-ai', content: 'Ask me' }}
      >
        Content
      </AppLayout>
    ),
    tools: undefined,
  });
  const toolbars = page.getByRole('navigation', { name: 'Toolbar' });
  expect(toolbars.elements()).toHaveLength(1);
  await expect.element(toolbars.getByText('Inner path')).toBeVisible();
  await userEvent.click(toolbars.getByRole('button', { name: 'Logs' }));
  await expect.element(page.getByText('Saved')).toBeVisible();
  await userEvent.click(toolbars.getByRole('button', { name: 'Assistant' }));
  await expect.element(page.getByText('Ask me')).toBeVisible();
  // The inner frame must not add a second `main` landmark.
  expect(page.getByRole('main').elements()).toHaveLength(1);
});

test('a panel that is back because there is room again does not take the focus', async () => {
  await page.viewport(900, 800);
  await show({ globalDrawers: [{ id: 'notes', label: 'Notes', trigger: 'edit', content: 'All quiet' }] });
  // In 900 there is no room for the help next to the notes, so it gives way and returns when they
  // close. The focus belongs to the button of the panel that was closed, not to the one that came
  // back.
  await userEvent.click(button('Help'));
  await userEvent.click(button('Notes'));
  await expect.element(page.getByText('Help for this page')).not.toBeVisible();
  await userEvent.click(button('Close Notes'));
  await expect.element(page.getByText('Help for this page')).toBeVisible();
  await expect.element(button('Notes')).toHaveFocus();
});

// `place` is the name of the prop that gets the drawers, so both kinds go through the same steps.
test.each(['drawers', 'globalDrawers'] as const)('one of the %s fills the page, which is where it was afterwards', async (place) => {
  const content = (
    <Drawer header="Notes" headerActions={<Button>Add note</Button>}>
      All quiet
    </Drawer>
  );
  const drawer = { id: 'notes', label: 'Notes', trigger: 'edit', expandable: true, content } as const;
  await show({ [place]: [drawer, { ...drawer, id: 'logs', label: 'Logs' }] });
  await userEvent.click(button('Notes'));
  // The frame's buttons do not lie over it.
  await userEvent.click(button('Add note'));
  window.scrollTo(0, 700);
  // The button keeps its name while the drawer fills the page, so one locator serves both ways.
  const expand = button('Let Notes fill the page');
  await userEvent.click(expand);
  await expect.element(page.getByText('Content')).not.toBeVisible();
  expect(page.getByRole('region', { name: 'Notes' }).element().clientWidth).toBeGreaterThan(1100);
  await userEvent.click(expand);
  // The content was hidden in between, which could have lost the 700 that the page had scrolled.
  expect(window.scrollY).toBe(700);
});

// 20 is far less than the window's 800 and 2000 far more: the footer must reach the foot in the
// first case and not be pushed out in the second.
test.each([
  ['short', 20],
  ['long', 2000],
])('a %s content fills the AI drawer, and its own header and footer stay in view', async (_length, blockSize) => {
  const content = (
    <Drawer header="Storage" footer="Ask more" stickyFooter>
      <div style={{ blockSize }} />
      <button type="button">Last answer</button>
    </Drawer>
  );
  await show({ aiDrawer: { id: 'assistant', label: 'Assistant', trigger: 'gen-ai', content } });
  await userEvent.click(button('Assistant'));
  // Brings the end of the content into view, which for the long one scrolls the header and footer
  // away unless they stick.
  button('Last answer').element().scrollIntoView();
  const boxOfText = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect();
  expect(boxOfText('Storage').top).toBeGreaterThan(42);
  expect(boxOfText('Storage').bottom).toBeLessThan(100);
  expect(boxOfText('Ask more').bottom).toBe(innerHeight);
});

test('a drawer no longer fills the page when another panel is wanted, or the window gets narrow', async () => {
  await show({ globalDrawers: [{ id: 'notes', label: 'Notes', trigger: 'edit', expandable: true, content: 'All quiet' }] });
  await userEvent.click(button('Notes'));
  await userEvent.click(button('Let Notes fill the page'));
  await userEvent.click(button('Navigation'));
  await expect.element(page.getByText('Devices')).toBeVisible();
  // Opening the navigation has ended the full size, so this click fills the page again, ready for
  // the narrow window.
  await userEvent.click(button('Let Notes fill the page'));
  await page.viewport(600, 800);
  await expect.element(page.getByText('Content')).toBeVisible();
});

test('the toolbar has room for buttons that come later', async () => {
  // Starts without a single drawer, so any width measured at first knows nothing of the two
  // buttons that follow.
  const { rerender } = await render(<AppLayout>Content</AppLayout>);
  const logs = { id: 'logs', label: 'Logs', trigger: 'file', content: 'Saved' } as const;
  await rerender(<AppLayout drawers={[logs, { ...logs, id: 'notes', label: 'Notes' }]}>Content</AppLayout>);
  await expect.element(button('Notes')).toBeVisible();
});
