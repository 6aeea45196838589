/*
 * Checks in a real browser where a dropdown's panel stands, then that the controls built with
 * panels close them when they are disabled. The first tests open the panel of `Opener` and compare
 * its edges with those of the button, while the window's size, the scroll position and the text
 * direction vary. Most checks poll, because the panel may be placed a little after the change that
 * calls for it.
 */
import { type ReactNode, useRef, useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ButtonDropdown } from '../button-dropdown/button-dropdown.tsx';
import { DatePicker } from '../date-picker/date-picker.tsx';
import { DateRangeSelector } from '../date-range-selector/date-range-selector.tsx';
import { InlineDropdownMenu } from '../inline-dropdown-menu/inline-dropdown-menu.tsx';
import { Dropdown } from './dropdown.tsx';

/**
 * Without `fitContent` the panel is to be as wide as the button, 150 pixels. With it, the content
 * asks for 300, twice as much. The content scrolls by itself, so it can shrink below its 200
 * pixels where room is short.
 */
function Opener({ fitContent = false }) {
  const opener = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button type="button" ref={opener} style={{ inlineSize: 150 }} onClick={() => setOpen(!isOpen)}>
        Open
      </button>
      {isOpen && (
        <Dropdown opener={opener} onClose={() => setOpen(false)} fitContent={fitContent} data-testid="panel">
          <div style={{ inlineSize: fitContent ? 300 : 'auto', blockSize: 200, overflow: 'auto' }}>File share</div>
        </Dropdown>
      )}
    </>
  );
}

/**
 * Rounded, so that fractions of a pixel do not make edges differ that meet on the screen.
 */
const edgesOf = (element: Element) => {
  const { top, bottom, left, right } = element.getBoundingClientRect();
  return { top: Math.round(top), bottom: Math.round(bottom), left: Math.round(left), right: Math.round(right) };
};

test.each(['ltr', 'rtl'])(
  'a panel stays at its opener in a place that scrolls, and turns over where there is no room (%s)',
  async (dir) => {
    await page.viewport(800, 600);
    // A transform makes a box the frame of reference for fixed elements inside it. A panel placed
    // relative to this box would be 20 pixels off at the side, which the comparison of left and
    // right edges would show.
    const { getByRole, container } = await render(
      <div style={{ blockSize: 400, overflow: 'auto', transform: 'translateX(20px)' }}>
        <div dir={dir} style={{ blockSize: 1000, paddingBlockStart: 250 }}>
          <Opener />
        </div>
      </div>,
    );
    const opener = getByRole('button').element();
    await userEvent.click(opener);
    const panel = page.getByTestId('panel').element();
    container.firstElementChild?.scrollBy(0, 100);
    await expect.poll(() => edgesOf(panel).top).toBe(edgesOf(opener).bottom);
    expect(edgesOf(panel)).toMatchObject({ left: edgesOf(opener).left, right: edgesOf(opener).right });

    // After the scroll the opener stands about 150 pixels down. In a window 300 high, the panel's
    // 200 pixels fit neither below nor above, but above has slightly more room. So it turns over
    // and shrinks, and its top must stay within the window.
    await page.viewport(800, 300);
    await expect.poll(() => edgesOf(panel).bottom).toBe(edgesOf(opener).top);
    expect(edgesOf(panel).top).toBeGreaterThanOrEqual(0);
  },
);

// The button stands at the right edge, so 300 pixels from its start would run out of the window.
// The panel has to align its end with the button's end instead.
test('a panel wider than its opener ends with it where the window ends', async () => {
  await page.viewport(800, 600);
  const { getByRole } = await render(
    <div style={{ textAlign: 'end' }}>
      <Opener fitContent />
    </div>,
  );
  await userEvent.click(getByRole('button'));
  const panel = page.getByTestId('panel').element();
  await expect.poll(() => edgesOf(panel).right).toBe(edgesOf(getByRole('button').element()).right);
});

test('a panel of a narrow window scrolls with the page', async () => {
  await page.viewport(500, 600);
  const { getByRole } = await render(
    <div style={{ blockSize: 2000, paddingBlockStart: 400 }}>
      <Opener />
    </div>,
  );
  // Opens it in a page that is already scrolled, so that a position which left out the scroll
  // distance would be 200 pixels off.
  scrollTo(0, 200);
  await userEvent.click(getByRole('button'));
  const panel = page.getByTestId('panel').element();
  scrollTo(0, 300);
  // Read at once, without polling: the panel must move along with the page itself, not be placed
  // anew after a scroll event.
  expect(edgesOf(panel).top).toBe(edgesOf(getByRole('button').element()).bottom);
});

const items = [{ label: 'Reboot' }];
// Each row builds its control from the same flag, so one test can open it enabled and then disable
// it by rendering again.
test.each<[string, (disabled: boolean) => ReactNode]>([
  ['menu', (disabled) => <ButtonDropdown items={items} aria-label="Actions" disabledReason={disabled && 'No answer'} />],
  ['menu in the page', (disabled) => <InlineDropdownMenu items={items} aria-label="Actions" disabled={disabled} />],
  ['calendar', (disabled) => <DatePicker aria-label="Update on" value="" onChange={() => {}} disabled={disabled} />],
  ['range of dates', (disabled) => <DateRangeSelector aria-label="Alerts of" onChange={() => {}} disabled={disabled} />],
])('a %s closes when its control is disabled, and the focus stays in the page', async (_what, control) => {
  const example = (disabled: boolean) => (
    <>
      {control(disabled)}
      <input aria-label="Next" />
    </>
  );
  const { getByRole, rerender } = await render(example(false));
  await userEvent.click(getByRole('button'));
  // The menus and the calendars have different roles. One locator for either serves all rows.
  const panel = page.getByRole('menu').or(page.getByRole('dialog'));
  await expect.element(panel).toBeVisible();
  await rerender(example(true));
  await expect.element(panel).not.toBeInTheDocument();
  // The browser reports the body as active when the element that had the focus is gone, and
  // keyboard users would then lose their place.
  await expect.poll(() => document.activeElement).not.toBe(document.body);
});
