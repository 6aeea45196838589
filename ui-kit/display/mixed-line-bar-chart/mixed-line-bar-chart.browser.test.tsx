/*
 * Drives the whole chart in a browser by keyboard, pointer and legend, and reads the outcome from
 * accessible names, the popover's text and the drawn shapes. The keyboard tests follow the focused
 * element from stop to stop. The pointer test sends its events by hand, and two tests render again
 * with fresh Date objects to see that place and focus survive new data.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { MixedLineBarChart } from './mixed-line-bar-chart.tsx';
import type { Series } from './series.ts';

const focused = () => document.activeElement?.getAttribute('aria-label');
const plot = () => page.getByRole('application').element();
/**
 * Drawn data are paths whose parent carries a stroke; this leaves out the vertical marker.
 */
const lines = () => [...plot().querySelectorAll('path')].filter(({ parentElement }) => parentElement?.hasAttribute('stroke'));
const noon = () => new Date(2026, 11, 23, 12);
const one = () => new Date(2026, 11, 23, 13);

/**
 * Each call makes new Date objects, so equal times are not identical between renders, nor between
 * the series of one call.
 */
const traffic = (): Series<Date>[] => [
  {
    type: 'line',
    title: 'Sent',
    data: [
      { x: noon(), y: 0 },
      { x: one(), y: 7 },
    ],
  },
  { type: 'line', title: 'Received', data: [{ x: noon(), y: 5 }] },
  { type: 'threshold', title: 'Update installed', x: noon() },
];

test('the Tab key stops at it once, arrow keys lead to each point, and Enter lets the details stay until Escape', async () => {
  await render(
    <Kit>
      <MixedLineBarChart aria-label="Traffic" hideLegend series={traffic()} />
      <button type="button">After</button>
    </Kit>,
  );
  await userEvent.tab();
  expect(focused()).toBe('Dec 23, 2026, 12:00, Sent 0');
  // Equal times are one place, whatever objects they are.
  await expect.element(page.getByRole('list')).toHaveTextContent(/^Sent0Received5Update installed$/);
  await userEvent.keyboard('{ArrowDown}');
  expect(focused()).toBe('Dec 23, 2026, 12:00, Received 5');
  // Only Sent has a datum at 13:00, so ArrowRight from noon must end on it.
  await userEvent.keyboard('{ArrowDown}{ArrowUp}{ArrowUp}{ArrowRight}');
  expect(focused()).toBe('Dec 23, 2026, 13:00, Sent 7');

  await userEvent.keyboard('{Enter}');
  const details = page.getByRole('dialog', { name: 'Dec 23, 2026, 13:00' });
  await expect.element(details).toHaveTextContent('Sent7');
  await userEvent.keyboard('{Escape}');
  await expect.element(details).not.toBeInTheDocument();
  expect(focused()).toBe('Dec 23, 2026, 13:00, Sent 7');
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'After' })).toHaveFocus();
});

test('while the keyboard is in it, new data leave the focus where it is', async () => {
  const chart = (series: Series<Date>[]) => (
    <Kit>
      <MixedLineBarChart aria-label="Traffic" series={series} />
    </Kit>
  );
  const { rerender } = await render(chart(traffic()));
  await userEvent.keyboard('{Tab}{ArrowRight}');
  // The reached stop holds an old Date from here on; ArrowLeft finds its neighbour only if that
  // stop is matched with the new ones.
  await rerender(chart(traffic()));
  await userEvent.keyboard('{ArrowLeft}');
  expect(focused()).toBe('Dec 23, 2026, 12:00, Sent 0');
});

test('the keyboard outline frames a bar where one stands, and no bar from the places beside it', async () => {
  const line = Array.from({ length: 11 }, (_, x) => ({ x, y: x }));
  // The line has a datum at each x from 0 to 10, the bars only at 0 and 10.
  const series: Series<number>[] = [
    { type: 'bar', title: 'Sent', data: [line[0], line[10]].filter((datum) => datum !== undefined) },
    { type: 'line', title: 'Received', data: line },
  ];
  await render(
    <Kit>
      <MixedLineBarChart aria-label="Traffic" series={series} />
    </Kit>,
  );
  const outlineWidth = () => Number(plot().querySelector('rect')?.getAttribute('width'));
  await userEvent.tab();
  expect(outlineWidth()).toBeGreaterThan(100);
  await userEvent.keyboard('{ArrowRight}');
  // No bar stands at x = 1, so the outline falls back to the least width for a whole place, 12
  // pixels.
  expect(outlineWidth()).toBe(12);
});

test('the details tell of what is under the pointer also when new data come, and a tap lets them stay', async () => {
  const chart = () => (
    <Kit>
      <MixedLineBarChart aria-label="Traffic" hideLegend series={traffic()} />
    </Kit>
  );
  const { rerender } = await render(chart());
  const { left, top } = plot().getBoundingClientRect();
  // Two pixels from the left edge the nearest place is noon. React listens at its root, so the
  // events have to bubble.
  const at = { clientX: left + 2, clientY: top + 9, bubbles: true };
  plot().dispatchEvent(new PointerEvent('pointermove', at));
  await expect.element(page.getByRole('list')).toHaveTextContent(/^Sent0Received5/);
  // The pointer does not move again: the place is worked out anew from the remembered distance.
  await rerender(chart());
  await expect.element(page.getByRole('list')).toHaveTextContent(/^Sent0Received5/);
  // The finger is gone before the click comes.
  plot().dispatchEvent(new PointerEvent('pointerout', at));
  // The click has to carry its own position, since nothing is hovered any more.
  plot().dispatchEvent(new MouseEvent('click', at));
  await expect.element(page.getByRole('dialog', { name: 'Dec 23, 2026, 12:00' })).toHaveTextContent(/Sent0Received5/);
});

test('a press in the legend lets a series stand out; what is no longer chosen leaves, also where nothing moves', async () => {
  await render(
    <Kit motionOff>
      <MixedLineBarChart
        aria-label="Files"
        filter
        series={['Harbour 3', 'Aurelia'].map((title) => ({ type: 'bar', title, data: [{ x: 'Monday', y: 4 }] }))}
      />
    </Kit>,
  );
  await userEvent.click(page.getByRole('toolbar', { name: 'Legend' }).getByRole('button', { name: 'Aurelia' }));
  const opacities = () => lines().map((bar) => getComputedStyle(bar.parentElement as Element).opacity);
  // The values follow the order of the series: Harbour 3 steps back, Aurelia stays full.
  expect(opacities()).toEqual(['0.3', '1']);
  await userEvent.click(page.getByLabelText('Shown in the chart'));
  await userEvent.click(page.getByRole('option', { name: 'Aurelia' }));
  // Polling gives the bar some time to leave. The one that remains must have full opacity,
  // although a series was pressed before.
  await expect.poll(opacities, { timeout: 1000 }).toEqual(['1']);
});
