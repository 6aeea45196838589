/*
 * Checks what the bar tells a screen reader, how it writes its percentage, and how its result and
 * colours behave. Announcements go to a region outside the rendered bar and stay there, so each
 * case clears that region first and waits before it reads it.
 */
import { clearAnnouncer } from '@react-aria/live-announcer';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { ProgressBar, type ProgressBarProps } from './progress-bar.tsx';

/**
 * Gives the messages in the order they stand in the page, and an empty list while there is no
 * region yet.
 */
const announced = () =>
  [...(document.querySelector('[data-live-announcer] [aria-live="polite"]')?.children ?? [])].map(({ textContent }) => textContent);

// The first value only sets the starting quarter. From 0.3 to 0.8 the bar passes two quarters but
// tells only the last, so 50% is missing. In the second run 0.6 starts at 50%, 0 lowers the mark
// silently, and 0.3 is then news again.
test.each<[string, Partial<ProgressBarProps>, number[], string[]]>([
  ['each quarter once', {}, [0.1, 0.24, 0.26, 0.3, 0.8, 1], ['Upload 25%', 'Upload 75%', 'Upload 100%']],
  ['a second run', {}, [0.6, 0, 0.3], ['Upload 25%']],
  ['nothing of a share', { share: true }, [0.2, 0.6], []],
  ['no quarter of a task that has ended', { result: 'Uploaded' }, [0.2, 1], []],
])('announces %s', async (_what, props, values, said) => {
  clearAnnouncer('polite');
  const bar = (value?: number) => <ProgressBar label="Upload" value={value ?? 0} {...props} />;
  const { rerender } = await render(bar(values[0]));
  // Each value is rendered by itself, since quarters are compared from one render to the next.
  for (const value of values.slice(1)) await rerender(bar(value));
  // A message goes into the page a moment later.
  await new Promise((done) => setTimeout(done, 150));
  expect(announced()).toEqual(said);
});

// 36.1 / 38.4 is 0.940. 0 of 0 must not become NaN, and 3 of 2 stops at 100%. German puts a
// no-break space before the sign.
test.each([
  [36.1, 38.4, '94\u00a0%'],
  [0, 0, '0\u00a0%'],
  [3, 2, '100\u00a0%'],
])('%d of %d is %s', async (value, max, text) => {
  const { container, getByRole } = await render(
    <Kit locale="de">
      <ProgressBar aria-label="Speicher" value={value} max={max} />
    </Kit>,
  );
  await expect.element(getByRole('progressbar', { name: 'Speicher' })).toBeInTheDocument();
  expect(container.textContent).toBe(text);
});

test('the result comes into a region that stood there before, so that it is read out', async () => {
  const { container, getByRole, rerender } = await render(<ProgressBar label="Upload" value={0.9} />);
  const region = container.querySelector('[aria-live]');
  await rerender(<ProgressBar label="Upload" value={1} result="Uploaded" resultButton={<button type="button">Install</button>} />);
  // It must be the same element, not just an equal one.
  expect(container.querySelector('[aria-live]')).toBe(region);
  expect(region?.textContent).toBe('Uploaded');
  expect(getByRole('progressbar').elements()).toEqual([]);
});

test('in a flash message all texts have its colour, also that of a status label', async () => {
  const { container } = await render(
    <div style={{ color: 'rgb(1, 2, 3)' }}>
      <ProgressBar variant="flash" label="Upload" detail="4.3.0" info="25 s left" value={0.9} />
      <ProgressBar variant="flash" label="Upload" value={1} result={<StatusLabel type="error">Cut</StatusLabel>} />
    </div>,
  );
  // The first match is the wrapper that sets the colour itself, so it would prove nothing and is
  // left out.
  const colours = [...container.querySelectorAll(':not(svg *, progress)')].map((element) => getComputedStyle(element).color);
  expect([...new Set(colours.slice(1))]).toEqual(['rgb(1, 2, 3)']);
});
