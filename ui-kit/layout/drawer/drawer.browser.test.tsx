/*
 * Checks in a real browser where the drawer puts its footer, since the answers come from measured
 * boxes. Both tests put the drawer into a scrolling box 300px high and compare edges on the
 * screen.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Drawer } from './drawer.tsx';

// 20px of content leave the box mostly empty, so the footer has to be pushed down to its end.
// 900px overflow it, and there the sticky footer has to hold the same edge.
test.each([
  ['short', 20, false],
  ['long', 900, true],
])('the footer of a %s content stands at the end of the drawer', async (_length, blockSize, stickyFooter) => {
  const { getByText, container } = await render(
    <div style={{ blockSize: 300, overflow: 'auto' }}>
      <Drawer header="Log" footer="All logs" stickyFooter={stickyFooter}>
        <div style={{ blockSize }} />
      </Drawer>
    </div>,
  );
  const bottomOf = (element: Element) => element.getBoundingClientRect().bottom;
  expect(bottomOf(getByText('All logs').element())).toBe(bottomOf(container.firstElementChild as Element));
});

test('what gets the focus does not stay under the sticky footer', async () => {
  const { getByText } = await render(
    <div style={{ blockSize: 300, overflow: 'auto' }}>
      <Drawer footer="All logs" stickyFooter>
        {Array.from({ length: 20 }, (_, index) => (
          <button key={String(index)} type="button" style={{ display: 'block', blockSize: 30 }} />
        ))}
      </Drawer>
    </div>,
  );
  const footer = getByText('All logs').element();
  // Twenty buttons of 30px make 600px, twice the box, so the later tabs have to scroll. Each
  // focused button must end above the footer's top edge.
  for (let index = 0; index < 20; index++) {
    await userEvent.keyboard('{Tab}');
    expect(document.activeElement?.getBoundingClientRect().bottom).toBeLessThanOrEqual(footer.getBoundingClientRect().top);
  }
});
