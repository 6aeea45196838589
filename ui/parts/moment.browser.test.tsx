/*
 * Checks how Moment words times before and after a fixed noon, including those of a clock that
 * runs ahead.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Moment } from './moment.tsx';

// Only Date stands still; real timers go on, which the retries of `expect.element` need.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-12T12:00') }));
afterEach(() => void vi.useRealTimers());

test.each([
  ['2026-05-12T11:59:57', '3 s ago'],
  ['2026-05-12T11:48', '12 min ago'],
  ['2026-05-12T12:00:40', '0 s ago'],
  ['2026-05-12T12:02', '12:02'],
  ['2026-05-13T02:00', '13 May, 02:00'],
])('at noon, a device that says %s is shown with "%s"', async (at, shown) => {
  await render(<Moment at={new Date(at)} />);
  await expect.element(page.getByRole('time')).toHaveTextContent(shown);
});
