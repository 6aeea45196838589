/*
 * Checks the strip against real scrolling: that it and the table follow each other, where it
 * stands, and when it shows. Each test renders the same small page, finds the parts through the
 * helpers, and polls where a change arrives only after a scroll or resize event.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StickyScrollbar } from './sticky-scrollbar.tsx';

/**
 * A view 200 high holds a table 600 high and another 600 below it, so the view can scroll past the
 * end of the table.
 */
function Table({ width = 1000, dir }: { width?: number; dir?: string }) {
  const wrapper = useRef<HTMLDivElement>(null);
  return (
    <div data-testid="view" style={{ blockSize: 200, overflow: 'auto' }}>
      <div dir={dir} style={{ inlineSize: 300 }}>
        <div ref={wrapper} data-testid="wrapper" style={{ overflowX: 'auto', scrollbarWidth: 'none' }}>
          <div style={{ inlineSize: width, blockSize: 600 }} />
        </div>
        <StickyScrollbar wrapper={wrapper} />
      </div>
      <div style={{ blockSize: 600 }} />
    </div>
  );
}

const element = (name: string) => page.getByTestId(name).element() as HTMLElement;
/**
 * The strip has no test id, so it has to stand right after the wrapper.
 */
const strip = () => element('wrapper').nextElementSibling as HTMLElement;

// The content is 1000 wide and the wrapper 300, which leaves 700 to scroll. In rtl text scrollLeft
// counts down from 0.
test.each([
  ['ltr', 120, 700],
  ['rtl', -120, -700],
])('in %s text strip and table scroll each other', async (dir, some, all) => {
  await render(<Table dir={dir} />);
  await expect.poll(() => strip().scrollWidth).toBe(1000);
  element('wrapper').scrollLeft = some;
  await expect.poll(() => strip().scrollLeft).toBe(some);
  strip().scrollLeft = all;
  await expect.poll(() => element('wrapper').scrollLeft).toBe(all);
});

test('a table that goes on scrolling is not held up by the strip that follows it', async () => {
  await render(<Table />);
  const wrapper = element('wrapper');
  wrapper.scrollTo({ left: 700, behavior: 'smooth' });
  // Both have to arrive: if the strip wrote its place back on the way, the smooth scroll could end
  // before 700.
  await expect.poll(() => [wrapper.scrollLeft, strip().scrollLeft], { timeout: 3000 }).toEqual([700, 700]);
});

test('the strip stays at the bottom of the view while the table goes on below', async () => {
  await render(<Table />);
  const view = element('view');
  const bottomOf = (part: HTMLElement) => part.getBoundingClientRect().bottom;
  // The table ends 600 and then 300 below the top of the view, both times out of sight. Scrolled
  // by 500 it ends at 100, and the strip goes with it.
  for (const top of [0, 300]) {
    view.scrollTop = top;
    expect(bottomOf(strip())).toBe(bottomOf(view));
    await expect.poll(() => strip().dataset.stuck).toBe('true');
  }
  view.scrollTop = 500;
  expect(bottomOf(strip())).toBe(bottomOf(element('wrapper')));
  await expect.poll(() => strip().dataset.stuck).toBe('false');
});

test('the strip is there only while the table is too wide, and then where the table is', async () => {
  const { rerender } = await render(<Table width={300} />);
  expect(strip()).not.toBeVisible();
  await rerender(<Table width={800} />);
  // The furthest place for 800 in 300.
  element('wrapper').scrollLeft = 500;
  await expect.poll(() => strip().scrollLeft).toBe(500);
  await rerender(<Table width={300} />);
  await expect.element(strip()).not.toBeVisible();
});
