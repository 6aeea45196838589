/*
 * Checks the geometry and pointer behaviour of the classic frame, between a sticky header of 50
 * and a sticky footer of 30. In a window of 1200 by 800 that leaves the panels the space from 50
 * to 770, and the expected numbers follow from this. `Page` supplies the surroundings, and each
 * test adds its own drawers or open panels.
 */
import { useRef } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../kit.tsx';
import { SplitPanel } from '../../split-panel/split-panel.tsx';
import { AppLayout } from '../app-layout.tsx';
import type { AppLayoutProps } from '../app-layout-props.ts';

const logs = { id: 'logs', label: 'Logs', trigger: 'file', resizable: true, content: 'Saved' } as const;

function Page({ visualRefresh, ...props }: Partial<AppLayoutProps> & { visualRefresh?: boolean }) {
  const header = useRef<HTMLElement>(null);
  const footer = useRef<HTMLElement>(null);
  return (
    <Kit visualRefresh={visualRefresh}>
      <header ref={header} style={{ position: 'sticky', insetBlockStart: 0, blockSize: 50 }} />
      <AppLayout
        frame="classic"
        pageHeader={header}
        pageFooter={footer}
        navigation={<a href="#devices">Devices</a>}
        splitPanel={<SplitPanel header="File share">Started</SplitPanel>}
        {...props}
      >
        <div style={{ blockSize: 3000 }}>
          <iframe title="Map" />
        </div>
        <p style={{ margin: 0 }}>The end</p>
      </AppLayout>
      <footer ref={footer} style={{ position: 'sticky', insetBlockEnd: 0, blockSize: 30 }} />
    </Kit>
  );
}

const button = (name: string) => page.getByRole('button', { name, exact: true });
const region = (name: string) => page.getByRole('region', { name });
/**
 * A plain object with just the four edges, which `toEqual` can compare as a whole.
 */
const boxOf = (element: Element) => {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return { left, right, top, bottom };
};

// One test ends at a width of 600, so each starts by setting the size again.
beforeEach(() => page.viewport(1200, 800));

test.each([false, true])('panels leave room to each other and to the whole content (the frame scrolls by itself: %s)', async (itself) => {
  await render(<Page drawers={[logs, { ...logs, id: 'notes', label: 'Notes' }]} disableBodyScroll={itself} splitPanelOpen />);
  await userEvent.click(button('Logs'));
  page.getByText('The end').element().scrollIntoView({ block: 'end' });
  // Either the window or `main` is what scrolls. Both are sent to their end, and the window stays
  // at 0 where the frame scrolls by itself.
  window.scrollTo(0, itself ? 0 : 5000);
  page.getByRole('main').element().scrollTo(0, 5000);
  const details = boxOf(region('File share').element());
  // From the right: 40 for the strip of buttons and 320 for the drawer, so the split panel ends at
  // 1200 - 40 - 320 = 840, where the drawer begins.
  expect(details).toMatchObject({ left: 240, right: 1200 - 40 - 320, bottom: 770 });
  expect(boxOf(region('Logs').element())).toEqual({ left: details.right, right: 1160, top: 50, bottom: 770 });
  // The last line of the content must be able to scroll clear of the split panel.
  expect(boxOf(page.getByText('The end').element()).bottom).toBeLessThanOrEqual(details.top);
});

test('a closed drawer is a strip, all of which opens it, and on mobile nothing', async () => {
  await render(<Page drawers={[logs]} />);
  const strip = button('Logs').element().parentElement?.parentElement as Element;
  expect(boxOf(strip)).toEqual({ left: 1160, right: 1200, top: 50, bottom: 770 });
  // Far below the button, so the click is handled by the strip itself.
  await userEvent.click(strip, { position: { x: 20, y: 500 } });
  await expect.element(button('Close Logs')).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(button('Logs')).toHaveFocus();
  await page.viewport(600, 800);
  // Without a strip, `main` gets the full 600.
  await expect.poll(() => boxOf(page.getByRole('main').element())).toMatchObject({ left: 0, right: 600 });
});

test('while the pointer resizes a drawer, nothing else takes it', async () => {
  await render(<Page drawers={[logs]} activeDrawerId="logs" />);
  const slider = page.getByRole('separator').element();
  const pointer = (type: string, clientX: number) =>
    slider.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId: 1, clientX, clientY: 400 }));
  const look = () => [page.getByTitle('Map'), button('Close Logs')].map((part) => getComputedStyle(part.element()));
  // The browser knows no active pointer 1 for these made-up events, and the real method would
  // throw.
  slider.setPointerCapture = () => {};
  pointer('pointerdown', 880);
  await expect.poll(() => look().map(({ cursor }) => cursor)).toEqual(['ew-resize', 'ew-resize']);
  // An iframe would swallow the moves of the pointer, and the drag would stall over it.
  expect(look()[0]?.pointerEvents).toBe('none');
  // 80 to the left of where the drag began at 880, so the drawer's edge follows from 880 to 800.
  pointer('pointermove', 800);
  await expect.poll(() => boxOf(region('Logs').element()).left).toBe(800);
  // Losing the capture ends the drag, and the iframe can be used again.
  pointer('lostpointercapture', 800);
  await expect.poll(() => look()[0]?.pointerEvents).toBe('auto');
});

test('the split panel moves as it opens and closes', async () => {
  // No `motionOff` here, as the test waits for a real transition.
  await render(<Page visualRefresh />);
  for (const name of ['Open panel', 'Close panel']) {
    // Listens before the click, so that the end of the transition cannot be missed. If nothing
    // moves, the promise stays open and the test times out.
    const moved = new Promise((resolve) => region('File share').element().addEventListener('transitionend', resolve, { once: true }));
    await userEvent.click(button(name));
    await moved;
  }
});
