/*
 * Renders the tabs in a real browser, works them with keys, clicks and a wheel, and checks where
 * the focus lands, what is in view and which content shows. Most cases go through one component
 * that keeps the open names and the chosen value in state, as an owner of tabs would, and lets a
 * case add fields to a tab by its name. The cases about links and about changing widths render the
 * tabs directly with their own props. Positions are measured after a few frames, once scrolling
 * and rendering have settled.
 */
import { type MouseEvent, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { type Tab, Tabs } from './tabs.tsx';

const names = ['Overview', 'Services', 'Network', 'Compute', 'Updates', 'Security', 'Alerts', 'Logs', 'Jobs', 'Images', 'Hardware', 'Tags'];

interface ExampleProps {
  width?: number;
  direction?: 'ltr' | 'rtl';
  shown?: string;
  /**
   * What it returns is spread over the default fields, so it can also replace the content.
   */
  tab?: (name: string, close: () => void) => Partial<Tab>;
}

/**
 * At the default width of 400 pixels the twelve tabs do not fit, which the scrolling cases depend
 * on.
 */
function Example({ width = 400, direction = 'ltr', shown = names[0] ?? '', tab }: ExampleProps) {
  const [open, setOpen] = useState(names);
  // Dismissing a tab does not change this value. If it names a tab that is gone, Tabs falls back
  // to the first one.
  const [value, setValue] = useState(shown);
  return (
    <Kit visualRefresh locale={direction === 'rtl' ? 'ar' : 'en'}>
      <div dir={direction} style={{ inlineSize: width }}>
        <Tabs
          aria-label="Device"
          tabs={open.map((name) => ({
            value: name,
            label: name,
            content: `About ${name}`,
            ...tab?.(name, () => setOpen(open.filter((other) => other !== name))),
          }))}
          value={value}
          onChange={setValue}
        />
      </div>
    </Kit>
  );
}

const withControls: ExampleProps['tab'] = (_name, close) => ({ menu: [{ label: 'Save' }], onDismiss: close });
const focused = () => document.activeElement as HTMLElement;
const tab = (name: string) => page.getByRole('tab', { name }).element();
/**
 * Scroll events and resize observers run while a frame is made, and the state they set may render
 * again, so one frame might be too few.
 */
const nextFrames = async () => {
  for (let frame = 0; frame < 3; frame += 1) await new Promise(requestAnimationFrame);
};

/** Whether the tab and its controls lie wholly in the list's box. */
function isInView(element: Element) {
  // The parent of a tab also holds its menu and dismiss button, so a tab whose buttons are cut off
  // does not count as in view.
  const entry = (element.parentElement as Element).getBoundingClientRect();
  const list = element.closest('[class*="tabs-header-list"]')?.getBoundingClientRect() as DOMRect;
  // One pixel of tolerance, as in the scrolling code, since positions can be fractions.
  return entry.left >= list.left - 1 && entry.right <= list.right + 1;
}

test.each([
  ['ltr', 'ArrowRight', 'ArrowLeft'],
  ['rtl', 'ArrowLeft', 'ArrowRight'],
] as const)('in %s text, keys lead through the tabs, and each comes wholly into view', async (direction, forward, back) => {
  await render(<Example direction={direction} tab={withControls} />);
  await userEvent.keyboard('{Tab}');
  // The text is the label alone, because the menu and the dismiss button stand beside the tab and
  // not in it.
  const press = async (key: string) => {
    await userEvent.keyboard(`{${key}}`);
    await nextFrames();
    expect(isInView(focused()), `${focused().textContent} after ${key}`).toBe(true);
    return focused().textContent;
  };
  expect(await press('End')).toBe('Tags');
  expect(await press('Home')).toBe('Overview');
  // Eleven steps lead from Overview to Tags. The twelfth asks for place 12, and 12 % 12 is 0, so
  // the focus wraps to Overview.
  for (const name of [...names.slice(1), 'Overview']) expect(await press(forward)).toBe(name);
  // The first step back from place 0 asks for -1, which is the last tab, so the names come in
  // reverse from Tags to Overview.
  for (const name of names.toReversed()) expect(await press(back)).toBe(name);
  // Only what is chosen is shown.
  await expect.element(page.getByRole('tabpanel')).toHaveTextContent('About Overview');
});

test('the Tab key stops at one tab and its own controls', async () => {
  await render(<Example tab={withControls} />);
  const stops = [];
  // The arrow moves the focus to Services without choosing it, so the next stops are the controls
  // of Services and then the panel of Overview. Leaving the list forgets the focused tab, which is
  // why Shift+Tab comes back to the controls of the active one.
  for (const key of ['{Tab}', '{ArrowRight}', '{Tab}', '{Tab}', '{Tab}', '{Shift>}{Tab}{/Shift}']) {
    await userEvent.keyboard(key);
    stops.push(focused().getAttribute('aria-label') ?? focused().textContent);
  }
  expect(stops).toEqual(['Overview', 'Services', 'More actions', 'Dismiss', 'About Overview', 'Dismiss']);
  // The label alone would not tell whose button this is. The accessible name joins it with the
  // name of the tab.
  await expect.element(page.getByRole('button', { name: 'Dismiss Overview' })).toHaveFocus();
});

// Compute takes the place of Network. Nothing follows Tags, so the focus goes back to Hardware.
test.each([
  ['Network', 'Compute'],
  ['Tags', 'Hardware'],
])('when %s is dismissed, %s gets the focus', async (dismissed, next) => {
  await render(<Example tab={withControls} shown={dismissed} />);
  // The stops are the tab, its menu and its dismiss button, which Enter then presses.
  await userEvent.keyboard('{Tab}{Tab}{Tab}{Enter}');
  await expect.element(page.getByRole('tab', { name: dismissed })).not.toBeInTheDocument();
  await expect.element(page.getByRole('tab', { name: next })).toHaveFocus();
  // The value still names the dismissed tab, so the first tab becomes active and is revealed too.
  // In the end the focused tab must be the one in view.
  await nextFrames();
  expect(isInView(focused())).toBe(true);
});

test('keys in the menu of a tab stay there', async () => {
  await render(<Example tab={() => ({ menu: [{ label: 'Save' }, { label: 'Clear' }] })} />);
  await userEvent.keyboard('{Tab}{Tab}{Enter}{End}');
  await expect.element(page.getByRole('menuitem', { name: 'Clear' })).toHaveFocus();
  // React passes events from the open menu up to the list of tabs although the menu stands
  // elsewhere in the page, so the list must ignore this key.
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(page.getByRole('menuitem', { name: 'Clear' })).toHaveFocus();
});

test.each(['ltr', 'rtl'] as const)('in %s text, the scroll buttons bring all tabs wholly into view', async (direction) => {
  await render(<Example direction={direction} />);
  const seen = new Set<string>();
  const note = async () => {
    await nextFrames();
    for (const name of names) if (isInView(tab(name))) seen.add(name);
  };
  // The way back starts where the way forward ended. Clearing the names in between makes each
  // direction show all twelve tabs by itself.
  for (const button of ['Next tabs', 'Previous tabs']) {
    seen.clear();
    await note();
    const control = page.getByRole('button', { name: button });
    // The button is disabled once its end is reached, which ends the loop.
    while ((control.element() as HTMLButtonElement).matches(':enabled')) {
      await userEvent.click(control);
      await note();
    }
    expect(seen.size, button).toBe(names.length);
  }
});

test('a touchpad moves the tabs on, little by little', async () => {
  await render(<Example />);
  const list = tab('Overview').closest('[class*="tabs-header-list"]') as HTMLElement;
  // Twenty steps of 20 pixels ask for 400 in all. If measuring during the scroll let the list snap
  // back, it would not get past 100.
  await userEvent.wheel(list, { delta: { x: 20 }, times: 20 });
  await expect.poll(() => list.scrollLeft).toBeGreaterThan(100);
});

test('scroll buttons are there only where the tabs have no room, whichever width came before', async () => {
  const long = 'share-192-0-2-10-harbour-warehouse-4-north-side-and-its-copy';
  const show = (width: number) => (
    <div style={{ inlineSize: width }}>
      <Tabs
        aria-label="Shares"
        value="long"
        tabs={[
          { value: 'long', label: long },
          { value: 'short', label: 'base 12' },
        ]}
      />
    </div>
  );
  const { getByRole, rerender, container } = await render(show(300));
  const changes: unknown[] = [];
  // It starts after the first rendering and watches added and removed nodes, not attributes, so
  // the style that is set briefly for measuring does not count.
  new MutationObserver((records) => changes.push(...records)).observe(container, { childList: true, subtree: true });
  const hasButtons = async (width: number) => {
    await rerender(show(width));
    await nextFrames();
    return getByRole('button', { name: 'Next tabs' }).elements().length === 1;
  };
  // From 300 to 680 pixels in steps of 20.
  const widths = Array.from({ length: 20 }, (_, index) => 300 + index * 20);
  const growing = [];
  for (const width of widths) growing.push(await hasButtons(width));
  const shrinking = [];
  // Adding at the front puts the results in the order of the widths again, so that both lists can
  // be compared.
  for (const width of widths.toReversed()) shrinking.unshift(await hasButtons(width));
  expect(growing).toEqual(shrinking);
  // With true sorted before false, this holds only if the buttons go once and do not come back as
  // the width grows.
  expect(growing).toEqual(growing.toSorted((a, b) => Number(b) - Number(a)));
  expect([growing.at(0), growing.at(-1)]).toEqual([true, false]);
  // Two buttons went, and came back.
  expect(changes).toHaveLength(4);
});

test('a tab with an address is a link: its owner may follow it, and other clicks are left alone', async () => {
  // Preventing the default keeps the test page at its own address.
  const onFollow = vi.fn((event: MouseEvent, _tab: Tab) => event.preventDefault());
  const onChange = vi.fn();
  const tabs = [
    { value: 'overview', label: 'Overview', href: '#overview' },
    { value: 'services', label: 'Services', href: '#services' },
  ];
  await render(<Tabs aria-label="Device" value="overview" {...{ tabs, onFollow, onChange }} />);
  const link = page.getByRole('tab', { name: 'Services' });
  await expect.element(link).toHaveAttribute('href', '#services');
  await userEvent.click(link);
  // Enter clicks a link by itself, while the space bar works through the tab's own key handler.
  // With the click before, that makes three calls.
  await userEvent.keyboard(' {Enter}');
  expect(onFollow.mock.calls.map(([, { value }]) => value)).toEqual(['services', 'services', 'services']);
  // The Control click is left to the browser, which would otherwise open the address.
  link.element().addEventListener('click', (event) => event.preventDefault());
  await userEvent.click(link, { modifiers: ['Control'] });
  expect(onFollow).toHaveBeenCalledTimes(3);
  expect(onChange).not.toHaveBeenCalled();
});

test('a disabled tab can be reached, says why, and cannot be chosen', async () => {
  await render(<Example tab={(name) => (name === 'Services' ? { disabledReason: 'The device is locked.' } : {})} />);
  await userEvent.keyboard('{Tab}{ArrowRight}');
  const services = page.getByRole('tab', { name: 'Services' });
  await expect.element(services).toHaveFocus();
  await expect.element(services).toHaveAccessibleDescription('The device is locked.');
  await expect.element(page.getByRole('tooltip')).toHaveTextContent('The device is locked.');
  await userEvent.keyboard('{Enter} ');
  // The tab is marked with aria-disabled, and an ordinary click may wait for it to become enabled.
  // Forcing it skips that wait.
  await userEvent.click(services, { force: true });
  await expect.element(page.getByRole('tabpanel')).toHaveTextContent('About Overview');
});

test('what was typed stays where a tab keeps its content, and all else goes', async () => {
  await render(<Example tab={(name) => ({ content: <input aria-label={`About ${name}`} />, keepContent: name === 'Overview' })} />);
  // While Services is shown, the input of Overview is still in the page, so the search for a text
  // box relies on hidden panels being left out.
  const typeAndComeBack = async (name: string, other: string) => {
    await userEvent.click(page.getByRole('tab', { name }));
    await userEvent.fill(page.getByRole('textbox'), 'Harbour');
    await userEvent.click(page.getByRole('tab', { name: other }));
    await userEvent.click(page.getByRole('tab', { name }));
    return (page.getByRole('textbox').element() as HTMLInputElement).value;
  };
  expect(await typeAndComeBack('Overview', 'Services')).toBe('Harbour');
  // The input of Services was removed with its panel, and a new one starts empty.
  expect(await typeAndComeBack('Services', 'Overview')).toBe('');
});
