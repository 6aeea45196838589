/*
 * Walks backwards through a scrolling help panel by keyboard, in a real browser, and checks that
 * the focused link is below the header each time.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { HelpPanel } from './help-panel.tsx';

test('what gets the focus by going back does not stay under the header', async () => {
  // The same 20 links fill the content and the footer, 40 in all. At 30px each they are far higher
  // than the box of 300px, so it has to scroll.
  const links = Array.from({ length: 20 }, (_, index) => (
    <a key={String(index)} href="#capacity" style={{ display: 'block', blockSize: 30 }}>
      Capacity
    </a>
  ));
  const { getByRole } = await render(
    <div style={{ blockSize: 300, overflow: 'auto' }}>
      <HelpPanel header="Help" footer={links}>
        {links}
      </HelpPanel>
    </div>,
  );
  const header = getByRole('heading').element().parentElement as HTMLElement;
  (getByRole('link').last().element() as HTMLElement).focus();
  // The focus starts on the last of the 40 links, so 39 steps back end on the first.
  for (let index = 1; index < 40; index++) {
    await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
    expect(document.activeElement?.getBoundingClientRect().top).toBeGreaterThanOrEqual(header.getBoundingClientRect().bottom);
  }
});
