/*
 * Checks in a real browser how the label is laid out in a box of 120 pixels, as both tests measure
 * rendered boxes.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { StatusLabel } from './status-label.tsx';

test.each([false, true])('the first word stays beside the icon, however long it is (animate: %s)', async (animate) => {
  const { container, getByText } = await render(
    <div style={{ inlineSize: 120 }}>
      <StatusLabel type="error" animate={animate}>
        d3f9c21a7e4b05d8812aa6c0f7e19
      </StatusLabel>
    </div>,
  );
  const icon = container.querySelector('svg')?.getBoundingClientRect();
  // The range measures the text node alone, while the box of its element holds the icon too.
  const text = document.createRange();
  text.selectNodeContents(getByText(/d3f9/).element().lastChild as Node);
  // Without an icon the limit is Infinity, so the test fails.
  expect(text.getClientRects()[0]?.left).toBeGreaterThan(icon?.right ?? Infinity);
});

test('a label that is cut stands on the line of the text beside it', async () => {
  const { container } = await render(
    <div style={{ inlineSize: 120, font: '14px/22px Arial' }}>
      <StatusLabel type="error" wrap="never">
        Failed to start file share
      </StatusLabel>
    </div>,
  );
  // The line height set above: exactly one line.
  expect(container.firstElementChild?.clientHeight).toBe(22);
});
