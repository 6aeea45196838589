/*
 * Tests the chart in a real browser, since keys, focus, hit areas and label places depend on
 * layout. `show` renders it without a legend, and the helpers then look up the plot, its segments
 * and the focused element afresh at each call.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { SegmentChart, type SegmentChartProps } from './segment-chart.tsx';

/**
 * `rest` comes last, so a test can replace the label or bring back the legend.
 */
const show = (segments: SegmentChartProps['segments'], rest?: Partial<SegmentChartProps>) =>
  render(
    <Kit>
      <SegmentChart aria-label="Storage" hideLegend segments={segments} {...rest} />
    </Kit>,
  );
const focused = () => document.activeElement?.getAttribute('aria-label');
const plot = () => page.getByRole('application').element();
const segments = () => [...plot().querySelectorAll<SVGGElement>('[role=button][fill]')];

// Only Photos and Charts are drawn, so the shares are 3 / 4 and 1 / 4; with the -4 counted the sum
// would be 0. ArrowLeft from the first segment wraps round to the last. After Escape the focus
// must be on the segment whose details were open.
test('arrow keys lead round the circle, and Enter lets the details stay until Escape', async () => {
  await show([
    { title: 'Photos', value: 3 },
    { title: 'Charts', value: 1 },
    { title: 'Nothing', value: 0 },
    { title: 'Less than nothing', value: -4 },
  ]);
  await userEvent.tab();
  expect(focused()).toBe('Photos, 3, 75%');
  await userEvent.keyboard('{ArrowLeft}');
  expect(focused()).toBe('Charts, 1, 25%');
  await userEvent.keyboard('{ArrowRight}{ArrowDown}{Enter}');
  const details = page.getByRole('dialog', { name: 'Charts' });
  await expect.element(details).toHaveTextContent('Value1Share25%');
  await userEvent.keyboard('{Escape}');
  await expect.element(details).not.toBeInTheDocument();
  expect(focused()).toBe('Charts, 1, 25%');
});

test('there is nothing to draw when nothing has a value', async () => {
  await show([{ title: 'Photos', value: 0 }], { empty: 'No files' });
  // It is also read out.
  await expect.element(page.getByText('No files').first()).toBeVisible();
});

// A single segment is a full circle, whose arc would draw nothing if it ended where it started.
// With 1e9 to 1 the small one would vanish without a least arc length: 6 pixels at radius 50 is
// nearly 7 degrees, which several of the points below hit.
test.each([
  ['one', [3]],
  ['two halves', [3, 3]],
  ['one that is much smaller', [1e9, 1]],
])('%s: the segments fill the circle, and each is wide enough to be pressed', async (_, values) => {
  await show(
    values.map((value, index) => ({ title: `Folder ${index}`, value })),
    { size: 'small' },
  );
  const paths = segments().map((segment) => segment.querySelector('path') as SVGPathElement);
  const { x, y, width, height } = plot().getBoundingClientRect();
  // A point near the rim, every 2 degrees.
  const covering = Array.from({ length: 180 }, (_, index) => {
    // The angles are 1, 3, 5 degrees and so on, so no point falls on the seam between two halves
    // at 0 or 180. A radius of 48 is just inside the rim of 50.
    const angle = ((index + 0.5) * Math.PI) / 90;
    return document.elementFromPoint(x + width / 2 + 48 * Math.sin(angle), y + height / 2 - 48 * Math.cos(angle));
  });
  // A gap would add some other element to the set, and a segment that cannot be hit would be
  // missing from it.
  expect(new Set(covering)).toEqual(new Set(paths));
});

test('labels stay in the chart and apart from each other, however many segments there are', async () => {
  const folders = Array.from({ length: 40 }, (_, index) => ({ title: `Survey ${index}`, value: index < 2 ? 90 : 1 + (index % 5) }));
  await show(folders);
  const chart = plot().getBoundingClientRect();
  const labels = [...plot().querySelectorAll('foreignObject')].map((label) => label.getBoundingClientRect());
  // Without this the loop would also pass when there are no labels at all.
  expect(labels.length).toBeGreaterThan(5);
  for (const label of labels) {
    expect(label.top).toBeGreaterThanOrEqual(chart.top);
    expect(label.bottom).toBeLessThanOrEqual(chart.bottom);
    expect(label.left).toBeGreaterThanOrEqual(chart.left);
    expect(label.right).toBeLessThanOrEqual(chart.right);
    // Labels with the same left edge are on the same side. Each finds itself, so the list must
    // hold just that one; half a pixel is allowed for rounding.
    const overlapping = labels.filter(({ top, left }) => left === label.left && Math.abs(top - label.top) < label.height - 0.5);
    expect(overlapping).toEqual([label]);
  }
});
