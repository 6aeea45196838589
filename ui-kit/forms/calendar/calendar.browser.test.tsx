/*
 * Drives the calendar by keyboard and mouse in a real browser and checks which date has the focus,
 * what is handed to the caller and how the ring is drawn. The time zone is overridden for the
 * whole run, so that date arithmetic which slips by an hour would show up as a missing or repeated
 * day.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { Calendar } from './calendar.tsx';

// A zone west of Greenwich, in which the clocks change on 8 March 2026.
beforeAll(() => cdp().send('Emulation.setTimezoneOverride', { timezoneId: 'America/New_York' }));
afterAll(() => cdp().send('Emulation.setTimezoneOverride', { timezoneId: '' }));

/**
 * Each date is labelled with its full date, so the label tells where the focus is.
 */
const focused = () => document.activeElement?.getAttribute('aria-label');

test('shows each day of the month once, with its full date as name', async () => {
  const { getByRole } = await render(<Calendar value="2026-03-08" onChange={() => {}} />);
  // The pattern leaves out the days of February and April that fill up the weeks.
  const names = getByRole('gridcell', { name: /March/ })
    .elements()
    .map((date) => date.getAttribute('aria-label'));
  // The set catches a day that appears twice, the length below one too many.
  expect(new Set(names).size).toBe(31);
  expect(names).toHaveLength(31);
  await expect.element(getByRole('gridcell', { selected: true })).toHaveAccessibleName('Sunday, March 8, 2026');
});

test.each([
  ['{ArrowRight}', 'Monday, March 9, 2026'],
  ['{ArrowLeft}', 'Saturday, March 7, 2026'],
  ['{ArrowDown}', 'Sunday, March 15, 2026'],
  ['{ArrowUp}{ArrowUp}', 'Sunday, February 22, 2026'],
  ['{End}', 'Tuesday, March 31, 2026'],
  ['{End}{ArrowRight}', 'Wednesday, April 1, 2026'],
  ['{Home}{ArrowLeft}', 'Saturday, February 28, 2026'],
  ['{End}{PageUp}', 'Saturday, February 28, 2026'],
  ['{PageDown}', 'Wednesday, April 8, 2026'],
  ['{Shift>}{PageDown}{/Shift}', 'Monday, March 8, 2027'],
])('%s leads from 8 March 2026 to %s', async (keys, date) => {
  await render(<Calendar value="2026-03-08" onChange={() => {}} />);
  // The first two Tabs meet the buttons for the previous and next month, the third the chosen
  // date. From there, two rows up are 14 days, which leads from 8 March to 22 February. End and
  // then Page Up go from 31 March to 28 February, as the shorter month has no 31st.
  await userEvent.keyboard(`{Tab}{Tab}{Tab}${keys}`);
  expect(focused()).toBe(date);
});

test('arrows follow the direction of text', async () => {
  await render(
    <Kit locale="he">
      <Calendar value="2026-03-08" onChange={() => {}} />
    </Kit>,
  );
  // Hebrew runs from right to left, so the left arrow leads forwards, from the 8th to the 9th.
  await userEvent.keyboard('{Tab}{Tab}{Tab}{ArrowLeft}');
  expect(focused()).toMatch(/9.*2026/);
});

test('Tab meets one date, also on another page; only what is enabled can be chosen', async () => {
  const choose = vi.fn();
  const { getByRole } = await render(
    <>
      <Calendar value="2026-03-08" onChange={choose} isDateEnabled={(date) => date > '2026-03-31'} />
      <button type="button">After</button>
    </>,
  );
  await userEvent.keyboard('{Tab}{Tab}{Tab}{Enter}');
  // A date that cannot be chosen still takes the focus when clicked. That is why the next page
  // opens at 9 April and not at 8 April.
  await userEvent.click(getByRole('gridcell', { name: 'March 9' }), { force: true });
  expect(choose).not.toHaveBeenCalled();
  await userEvent.click(getByRole('button', { name: 'Next month' }));
  await userEvent.keyboard('{Tab}');
  expect(focused()).toBe('Thursday, April 9, 2026');
  await userEvent.keyboard(' ');
  expect(choose).toHaveBeenCalledWith('2026-04-09');
  await userEvent.keyboard('{Tab}');
  expect(document.activeElement?.textContent).toBe('After');
});

test('Tab meets a date on the next page after one of its days was clicked on the page before', async () => {
  const { getByRole } = await render(<Calendar value="2026-03-08" onChange={() => {}} />);
  // 4 April fills up the last week of the March page. Turning the page from there must not add a
  // month to it, as 4 May would not be on the April page and Tab would find no date.
  await userEvent.click(getByRole('gridcell', { name: 'April 4' }));
  await userEvent.click(getByRole('button', { name: 'Next month' }));
  await userEvent.keyboard('{Tab}');
  expect(focused()).toBe('Wednesday, April 1, 2026');
});

test.each([
  ['newer', true, 'rgb(255, 255, 255)', '4px', 'rgb(6, 106, 130)'],
  ['classic', false, 'rgb(0, 115, 187)', '-2px', 'rgb(0, 115, 187)'],
])('the ring of the chosen date can be told from its fill in the %s look', async (_look, visualRefresh, colour, inset, fill) => {
  await render(
    <Kit visualRefresh={visualRefresh}>
      <Calendar value="2026-03-08" onChange={() => {}} />
    </Kit>,
  );
  await userEvent.keyboard('{Tab}{Tab}{Tab}');
  // The ring and the fill are separate parts of the cell, so their colours and insets can be
  // compared.
  const [ring, overlay] = ['::before', '::after'].map((part) => getComputedStyle(document.activeElement as Element, part));
  expect(ring).toMatchObject({ boxShadow: `${colour} 0px 0px 0px 2px`, insetBlockStart: inset });
  expect(overlay).toMatchObject({ backgroundColor: fill, insetBlockStart: '-1px' });
});
