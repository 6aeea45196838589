/*
 * Checks the segmented control by keyboard in both writing directions, its change into a select in
 * a narrow window, and how it is reached when the chosen segment is disabled. The window size is
 * set in each test, because it decides whether segments or a select are shown.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import SegmentedControls from './segmented-control.example.tsx';
import { SegmentedControl } from './segmented-control.tsx';

// Each case is a locale and its moves: keys, then the segment they must lead to. The moves build
// on each other from "List". In Arabic the right arrow goes back, so it wraps from "List" to
// "History", while the down arrow goes forward as elsewhere.
test.each<[string, ...[string, string][]]>([
  ['en', ['{ArrowRight}', 'Map'], ['{ArrowRight}{ArrowRight}', 'List'], ['{ArrowLeft}', 'History']],
  ['ar', ['{ArrowRight}', 'History'], ['{ArrowLeft}', 'List'], ['{ArrowDown}', 'Map']],
])('arrow keys choose, and Tab stops once (%s)', async (locale, ...moves) => {
  await page.viewport(1000, 800);
  await render(
    <Kit locale={locale}>
      <SegmentedControls />
    </Kit>,
  );
  const focused = () => [document.activeElement?.textContent, document.activeElement?.getAttribute('aria-checked')];
  await userEvent.keyboard('{Tab}');
  for (const [keys, name] of moves) {
    await userEvent.keyboard(keys);
    expect(focused()).toEqual([name, 'true']);
  }
  await userEvent.keyboard('{Tab}');
  // One Tab leaves the first group, so the focus is on the second group's chosen segment.
  await expect.element(page.getByRole('radio', { name: 'List' }).nth(1)).toHaveFocus();
});

test('in a narrow window a select takes its place, and the focus', async () => {
  // The narrowest window that still shows the segments; one pixel less shows the select.
  await page.viewport(689, 800);
  await render(<SegmentedControls />);
  await userEvent.click(page.getByRole('radio', { name: 'Map' }).first());
  await page.viewport(688, 800);
  await expect.element(page.getByRole('button', { name: 'View Map' })).toHaveFocus();
  // Hidden elements are not found by their role, so this tells that the segments are gone from
  // sight.
  expect(page.getByRole('radio').elements()).toEqual([]);
  await page.viewport(689, 800);
  await expect.element(page.getByRole('radio', { name: 'Map' }).first()).toHaveFocus();
});

test('it can be reached where the chosen segment is disabled', async () => {
  await page.viewport(1000, 800);
  const segments = [
    { value: 'list', label: 'List', disabled: true },
    { value: 'map', label: 'Map' },
  ];
  // "List" is chosen but cannot take the focus, so Tab has to reach "Map" instead.
  const { getByRole } = await render(<SegmentedControl aria-label="View" segments={segments} value="list" onChange={() => {}} />);
  await userEvent.keyboard('{Tab}');
  await expect.element(getByRole('radio', { name: 'Map' })).toHaveFocus();
});
