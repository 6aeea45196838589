/*
 * Checks the panel in the browser inside the Frame of the examples, which plays the part of the
 * page frame and holds its position, size and open state. The tests cover what survives a change
 * of position, the ways a closed panel can be opened, the paddings, and scrolling under the sticky
 * header. They look the panel up by its role and name, so a panel that is hidden is not found at
 * all.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import type { SplitPanelFrame } from '../app-layout/frame.ts';
import { Frame } from './split-panel.example.tsx';
import styles from './split-panel.module.css';
import { SplitPanel } from './split-panel.tsx';

// Both the names and their order count here, so a class that is added, renamed or moved in the
// style sheet has to be changed in this list as well.
test('its class map has these names, in this order', () => {
  expect(Object.keys(styles).join(' ')).toBe(
    [
      'drawer drawer-closed refresh drawer-content-side drawer-content-bottom position-bottom hidden drawer-clickable position-side with-toolbar',
      'slider-wrapper-bottom slider-wrapper-side open-button-side pane-header-wrapper-bottom drawer-mobile drawer-disable-content-paddings',
      'content-bottom pane-bottom-center-align pane-bottom-content-nav-padding pane-bottom-content-tools-padding content-bottom-max-width',
      'content-side pane-header-wrapper-side pane-content-wrapper-side header header-main-row header-main-content header-tag-and-info',
      'with-description header-tag with-info header-text header-before-slot with-header-text header-actions-slot header-description',
      'header-buttons divider',
    ].join(' '),
  );
});

const panel = () => page.getByRole('region', { name: 'Services' });

test('what was entered in it, and the focus, stay when it changes its position', async () => {
  await render(
    <Kit>
      <Frame>
        <SplitPanel header="Services">
          <input aria-label="Find" />
        </SplitPanel>
      </Frame>
    </Kit>,
  );
  // Measured anew at each call, as width and height, because the panel changes between the checks.
  const sizes = () => {
    const { offsetWidth, offsetHeight } = panel().element() as HTMLElement;
    return [offsetWidth, offsetHeight];
  };
  await userEvent.fill(page.getByLabelText('Find'), 'mail');
  expect(sizes()[1]).toBe(240);
  await userEvent.click(page.getByRole('button', { name: 'Position of the panel' }));
  await userEvent.click(page.getByRole('radio', { name: 'Side' }));
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button', { name: 'Position of the panel' })).toHaveFocus();
  await expect.element(page.getByLabelText('Find')).toHaveValue('mail');
  // The 240 that was the height is now the width, as the frame keeps one size for both positions.
  // The height is the 400 of the frame.
  expect(sizes()).toEqual([240, 400]);
  page.getByRole('separator').element().focus();
  // At the side the slider stands on the left edge of the panel, so the left arrow makes it larger
  // by one step: 240 + 20 = 260.
  await userEvent.keyboard('{ArrowLeft}');
  expect(sizes()[0]).toBe(260);
});

/**
 * Renders a closed panel and lists the buttons that can be reached. The mock replaces the setter
 * of the frame, so the panel stays closed after a press and each call can be counted. The Start
 * button in the content must not turn up in the list.
 */
async function showClosed(frame: Partial<SplitPanelFrame>) {
  const onToggle = vi.fn();
  await render(
    <Frame {...frame} isOpen={false} onToggle={onToggle}>
      <SplitPanel header="Services">
        <button type="button">Start</button>
      </SplitPanel>
    </Frame>,
  );
  const buttons = page.getByRole('button').elements();
  return { onToggle, buttons: buttons.map((button) => button.ariaLabel) };
}

test.each(['bottom', 'side'] as const)('closed at the %s only the button that opens it is in reach', async (position) => {
  const { onToggle, buttons } = await showClosed({ position, isFloating: true });
  expect(buttons).toEqual(['Open panel']);
  await userEvent.click(page.getByRole('button'));
  // Exactly one call: the press on the button also bubbles to the panel, which has to leave
  // presses on controls alone.
  expect(onToggle.mock.calls).toEqual([[true]]);
});

test('closed at the bottom its header opens it', async () => {
  // No position is given, so the frame takes the bottom. With an opener elsewhere the panel shows
  // no button, and the header is what remains to press.
  const { onToggle, buttons } = await showClosed({ hasOwnOpener: true });
  expect(buttons).toEqual([]);
  await userEvent.click(page.getByText('Services'));
  expect(onToggle.mock.calls).toEqual([[true]]);
});

test('closed at the side it is not to be seen where the frame has a button that opens it', async () => {
  await showClosed({ position: 'side', hasOwnOpener: true });
  expect(panel().elements()).toEqual([]);
});

test.each([
  [{}, 40, 40],
  [{ isMobile: true }, 20, 20],
  [{ disableContentPaddings: true }, 20, 0],
  [{ isMobile: true, disableContentPaddings: true }, 20, 0],
])('with %o its header stands %ipx from the edge, its content %ipx', async (frame, header, content) => {
  const { getByText } = await render(
    <Frame {...frame}>
      <SplitPanel header="Services">
        <div>File share</div>
      </SplitPanel>
    </Frame>,
  );
  // Distances count from the edge of the panel, so the border and place of the frame do not
  // matter.
  const start = panel().element().getBoundingClientRect().left;
  const distance = (text: string) => getByText(text).element().getBoundingClientRect().left - start;
  expect([distance('Services'), distance('File share')]).toEqual([header, content]);
});

// Twenty buttons of 30 pixels need 600, far more than the 240 of the panel, so it has to scroll.
// Going backwards brings each button in from above, where the sticky header could cover it.
test('what gets the focus does not stay under the sticky header', async () => {
  const services = Array.from({ length: 20 }, (_, index) => `Service ${index}`);
  await render(
    <Kit>
      <Frame>
        <SplitPanel header="Services" description="10.20.4.31">
          {services.map((name) => (
            <button key={name} type="button" style={{ display: 'block', blockSize: 30 }}>
              {name}
            </button>
          ))}
        </SplitPanel>
      </Frame>
    </Kit>,
  );
  page.getByRole('button', { name: 'Service 19' }).element().focus();
  for (const name of services.slice(0, -1).reverse()) {
    await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
    // The name has to match exactly, or Service 1 would also find Service 10 to Service 19.
    const button = page.getByRole('button', { name, exact: true }).element();
    const { x, y } = button.getBoundingClientRect();
    // The point lies just inside the upper left corner. If the header covered it, the header would
    // be found in place of the button.
    expect(document.elementFromPoint(x + 9, y + 2)).toBe(button);
  }
});
