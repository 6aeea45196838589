/*
 * Checks Slider in a real browser: where the knob, the marks and the labels stand, what is shown
 * and announced while the value changes, and how disabled and read-only sliders behave. The first
 * test measures real layout; the others go by keys, attributes and the visible value.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Slider } from './slider.tsx';

const inGigabytes = (value: number) => `${value} GB`;

const middle = (element: Element) => {
  const { left, right } = element.getBoundingClientRect();
  return (left + right) / 2;
};

// The start is the end from which the knob sets out, measured from the left: 0 for left-to-right
// and 1 for right-to-left, where step 2 lies at 1 - 2/7 of the way.
test.each([
  ['ltr', 0],
  ['rtl', 1],
])('at every step the knob stands at its mark, over its label (%s)', async (dir, start) => {
  await page.viewport(900, 600);
  const { container, getByText, getByRole } = await render(
    <div dir={dir} style={{ inlineSize: 500 }}>
      <Slider aria-label="Size" max={7} ticks references={[1, 2, 5, 6]} format={inGigabytes} />
    </div>,
  );
  const marks = [...container.querySelectorAll('[class*="brennui_tick_"]')].map(middle);
  // Seven steps have eight marks, as both ends count.
  expect(marks).toHaveLength(8);
  const input = getByRole('slider').element().getBoundingClientRect();
  // A browser moves the knob from one edge of the input to the other; it grows when it has the focus.
  for (const knob of [16, 20]) {
    // The knob's middle begins half a knob inside the edge and travels the width less one knob. On
    // an input 500px wide, a knob of 16px goes from 8 to 492.
    const places = marks.map((_, step) => input.left + knob / 2 + Math.abs(start - step / 7) * (input.width - knob));
    expect(Math.max(...marks.map((mark, step) => Math.abs(mark - (places[step] as number))))).toBeLessThanOrEqual(2);
  }
  // A value serves as the index of its mark, because the scale starts at 0 and goes by 1.
  const labels = [1, 2, 5, 6].map((value) => middle(getByText(inGigabytes(value), { exact: true }).element()) - (marks[value] as number));
  expect(Math.max(...labels.map(Math.abs))).toBeLessThanOrEqual(2);
});

test('the operator sees and hears the value while moving the knob', async () => {
  const change = vi.fn();
  const { getByRole } = await render(
    <Slider
      aria-label="Size"
      max={800}
      step={100}
      defaultValue={300}
      format={inGigabytes}
      onChange={({ target }) => change(target.value)}
    />,
  );
  const slider = getByRole('slider', { name: 'Size' });
  await userEvent.keyboard('{Tab}{ArrowRight}');
  expect(change.mock.calls).toEqual([['400']]);
  await expect.element(slider).toHaveAttribute('aria-valuetext', '400 GB');
  await expect.element(page.getByText('400 GB', { exact: true })).toBeVisible();
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByText('400 GB', { exact: true })).not.toBeInTheDocument();
});

// Values off the steps are rounded: 250 becomes 300, 100 by steps of 30 becomes 90, and 12 from 5
// by 10 becomes 15. The row with 0.3 guards against 0.30000000000000004 being read out.
test.each([
  [0, 800, 100, 250],
  [0, 100, 30, 100],
  [0, 0.3, 0.1, 0.3],
  [5, 50, 10, 12],
])('from %d to %d by %d, what is said of %d is what a form sends', async (min, max, step, value) => {
  const { getByRole } = await render(<Slider aria-label="Size" {...{ min, max, step, value }} />);
  const slider = getByRole('slider').element() as HTMLInputElement;
  expect(slider.getAttribute('aria-valuetext')).toBe(slider.value);
});

test('a slider that is disabled meanwhile no longer shows its value afterwards', async () => {
  const slider = (disabled: boolean) => <Slider aria-label="Size" defaultValue={40} disabled={disabled} />;
  const { rerender } = await render(slider(false));
  await userEvent.keyboard('{Tab}');
  const value = page.getByText('40', { exact: true });
  await expect.element(value).toBeVisible();
  // Disabled while it has the focus, the slider must also forget that it was active, or the value
  // would return when it is enabled again.
  await rerender(slider(true));
  await expect.element(value).not.toBeInTheDocument();
  await rerender(slider(false));
  await expect.element(value).not.toBeInTheDocument();
});

// HTML has no read-only mode for range inputs, so the component itself has to refuse the keys and
// the press near the left edge.
test('a read-only slider has the focus and keeps its value', async () => {
  const change = vi.fn();
  const { getByRole } = await render(<Slider aria-label="Size" defaultValue={40} readOnly onChange={change} />);
  const slider = getByRole('slider');
  await userEvent.keyboard('{Tab}{ArrowRight}{End} ');
  await expect.element(slider).toHaveFocus();
  await userEvent.click(slider, { force: true, position: { x: 5, y: 0 } });
  await expect.element(slider).toHaveValue('40');
  expect(change).not.toHaveBeenCalled();
});
