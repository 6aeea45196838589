/*
 * Runs FilterInput in a browser, once inside a small component that filters three devices by the
 * typed text, and once alone in slots of fixed width.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FilterInput } from './filter-input.tsx';

const devices = ['Ferry Alma', 'Ferry Iduna', 'Harbour 3'];

function Find() {
  const [value, setValue] = useState('');
  const found = devices.filter((name) => name.includes(value));
  return <FilterInput aria-label="Find devices" value={value} onChange={setValue} matches={found.length} />;
}

const announced = () => document.querySelector('[data-live-announcer] [aria-live="polite"]')?.textContent ?? '';

test('the matches are shown at each key, and announced once the operator pauses', async () => {
  await render(<Find />);
  await userEvent.click(page.getByRole('searchbox'));
  // Only the last key narrows two ferries to one.
  for (const key of 'Ferry I') await userEvent.keyboard(key);
  await expect.element(page.getByText('1 match')).toBeVisible();
  // Each key starts the pause of 1000 ms anew, so nothing has been said yet.
  expect(announced()).toBe('');
  await expect.poll(announced, { timeout: 3000 }).toBe('1 match');
  // An empty value gives no results text, so no count shows although all three devices are found.
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  await expect.element(page.getByText('3 matches')).not.toBeInTheDocument();
});

// The wide slot leaves room over at 648 px, the narrow one is filled.
test.each([
  [1000, 648],
  [300, 300],
])('in a slot of %ipx it is %ipx wide, and the count stays on one line', async (slot, width) => {
  const { container } = await render(
    <div style={{ inlineSize: slot }}>
      <FilterInput aria-label="Find devices" value="a" onChange={() => {}} matches={123456} />
    </div>,
  );
  expect(container.firstElementChild?.firstElementChild?.clientWidth).toBe(width);
  expect(page.getByText('123456 matches').element().getClientRects()[0]?.height).toBeLessThan(30);
});
