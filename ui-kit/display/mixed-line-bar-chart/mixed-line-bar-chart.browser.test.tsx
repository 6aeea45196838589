import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { MixedLineBarChart } from './mixed-line-bar-chart.tsx';
import type { Series } from './series.ts';

const focused = () => document.activeElement?.getAttribute('aria-label');
const plot = () => page.getByRole('application').element();
const lines = () => [...plot().querySelectorAll('path')].filter(({ parentElement }) => parentElement?.hasAttribute('stroke'));
const noon = () => new Date(2026, 11, 23, 12);
const one = () => new Date(2026, 11, 23, 13);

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
  await rerender(chart(traffic()));
  await userEvent.keyboard('{ArrowLeft}');
  expect(focused()).toBe('Dec 23, 2026, 12:00, Sent 0');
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
  expect(opacities()).toEqual(['0.3', '1']);
  await userEvent.click(page.getByLabelText('Shown in the chart'));
  await userEvent.click(page.getByRole('option', { name: 'Aurelia' }));
  await expect.poll(opacities, { timeout: 1000 }).toEqual(['1']);
});

test('a line with 50,000 points is drawn at once and follows the pointer', async () => {
  const data = Array.from({ length: 50_000 }, (_, x) => ({ x, y: Math.sin(x / 900) + Math.random() }));
  const series: Series<number>[] = [{ type: 'line', title: 'Load', data }];
  const start = performance.now();
  await render(
    <Kit>
      <MixedLineBarChart aria-label="Load" series={series} />
    </Kit>,
  );
  await new Promise(requestAnimationFrame);
  const drawn = performance.now() - start;

  const { left, top, width } = plot().getBoundingClientRect();
  const frames: number[] = [];
  for (let step = 0; step < 40; step++) {
    const before = performance.now();
    const place = { clientX: left + (width * step) / 40, clientY: top + 40, bubbles: true };
    plot().dispatchEvent(new PointerEvent('pointermove', place));
    await new Promise(requestAnimationFrame);
    frames.push(performance.now() - before);
  }
  console.info(`drawn in ${Math.round(drawn)} ms, the slowest frame took ${Math.round(Math.max(...frames))} ms`);
  expect(page.getByRole('list').element().textContent).toMatch(/^Load/);
  expect(drawn).toBeLessThan(200);
  expect(Math.max(...frames)).toBeLessThan(50);
});
