import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Drawer } from './drawer.tsx';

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
