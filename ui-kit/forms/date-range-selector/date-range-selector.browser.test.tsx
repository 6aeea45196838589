/*
 * Drives the selector in a real browser the way an operator does, by role and accessible name, and
 * checks what reaches `onChange`. A small stateful wrapper feeds each applied range back as
 * `value`, so a test can apply, look at the trigger and open the panel again. The helpers look
 * elements up when they are called, because the panel is there only while it is open. Every test
 * therefore clicks the trigger before it touches a field or a date.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import type { DateRange } from './date-range.ts';
import { DateRangeSelector, type DateRangeSelectorProps } from './date-range-selector.tsx';

/**
 * One mock serves all tests, so its calls have to be forgotten before each, or the checks for
 * exactly one call would count those of an earlier test.
 */
const change = vi.fn();
beforeEach(() => change.mockClear());

/**
 * `props.value` is just the first value; afterwards the state decides. The fixed `today` keeps the
 * tests independent of the clock, and a test may override it because the props are spread after
 * it.
 */
function Selector(props: Partial<DateRangeSelectorProps>) {
  const [value, setValue] = useState(props.value);
  return (
    <Kit locale="en-GB">
      <DateRangeSelector
        aria-label="Alerts of"
        today="2026-03-12"
        {...props}
        value={value}
        onChange={(range) => {
          change(range);
          setValue(range);
        }}
      />
    </Kit>
  );
}

/**
 * Starts at 08:00 rather than at midnight, the time an empty field gets, so a start time that got
 * lost would show in the result.
 */
const march: DateRange = { type: 'absolute', start: '2026-03-10T08:00:00', end: '2026-03-18T23:59:59' };
const trigger = () => page.getByRole('button', { name: 'Alerts of' });
const press = (name: string) => userEvent.click(page.getByRole('button', { name, exact: true }));
/**
 * The name matches as a part, so the weekday can be left out. For a day of one digit it cannot: "5
 * March 2026" is also in the names of the 15th and the 25th.
 */
const choose = (name: string) => userEvent.click(page.getByRole('gridcell', { name }));

// Weeks run from Monday here: 10 to 15 March fill the first row of the range, 16 to 18 the second.
// The 12th has a line below it because the 19th is outside, the 11th has none because the 18th is
// inside.
test('one line goes round the range, along the weeks', async () => {
  await render(<Selector value={march} />);
  await userEvent.click(trigger());
  const date = (day: number) => page.getByRole('gridcell', { name: `${day} March 2026` }).element();
  const sidesOf = (day: number) => [...date(day).className.matchAll(/in-range-border-([a-z]+-[a-z]+)/g)].map(([, side]) => side).join(' ');
  expect([10, 11, 12, 13, 14, 15, 16, 17, 18, 19].map(sidesOf)).toEqual([
    'block-start inline-start',
    'block-start',
    'block-start block-end',
    'block-start block-end',
    'block-start block-end',
    'block-start inline-end block-end',
    'block-start block-end inline-start',
    'block-end',
    'inline-end block-end',
    '',
  ]);
  // The classes alone draw nothing, so this also checks that the stylesheet turns them into lines:
  // the 15th ends its row and has one at the top and at the inline end, none at the inline start.
  const { borderBlockStartWidth, borderInlineEndWidth, borderInlineStartWidth } = getComputedStyle(date(15), '::after');
  expect([borderBlockStartWidth, borderInlineEndWidth, borderInlineStartWidth]).toEqual(['1px', '1px', '0px']);
});

test('the second choice may come before the first; nothing counts until it is applied', async () => {
  await render(<Selector value={march} />);
  await userEvent.click(trigger());
  await choose('20 March 2026');
  await choose('Thursday, 5 March');
  expect(change).not.toHaveBeenCalled();
  await press('Apply');
  // The dates have changed places, but the times stay with their ends: 08:00 still belongs to the
  // start.
  expect(change).toHaveBeenCalledExactlyOnceWith({ type: 'absolute', start: '2026-03-05T08:00:00', end: '2026-03-20T23:59:59' });
  await expect.element(trigger()).toHaveFocus();
});

test('a choice in the calendar keeps an end that was typed before', async () => {
  await render(<Selector />);
  await userEvent.click(trigger());
  await userEvent.fill(page.getByRole('textbox', { name: 'End date' }), '2026/03/20');
  // Not all days before it as well.
  await expect.element(page.getByRole('gridcell', { selected: true })).toHaveAccessibleName('Friday, 20 March 2026');
  await choose('10 March 2026');
  await press('Apply');
  // Neither time was typed: they are the first and the last second that the panel fills in when
  // there is no value.
  expect(change).toHaveBeenCalledExactlyOnceWith({ type: 'absolute', start: '2026-03-10T00:00:00', end: '2026-03-20T23:59:59' });
});

test('Cancel changes nothing, Clear takes the range away', async () => {
  await render(<Selector value={march} clearable />);
  await userEvent.click(trigger());
  await choose('20 March 2026');
  await press('Cancel');
  expect(change).not.toHaveBeenCalled();
  // Cancel has closed the panel, so it has to be opened again to reach Clear.
  await userEvent.click(trigger());
  await press('Clear');
  expect(change).toHaveBeenCalledExactlyOnceWith(undefined);
});

test.each([
  ['End date', '2026/03/09', 'The end comes before the start.'],
  ['End date', '2026/02/31', 'This is no date that can be chosen.'],
  ['Start time', '25:00:00', 'This is no time.'],
])('%s %s: says what is wrong and leads there', async (field, text, error) => {
  await render(<Selector value={march} />);
  await userEvent.click(trigger());
  await userEvent.fill(page.getByRole('textbox', { name: field }), text);
  await press('Apply');
  expect(change).not.toHaveBeenCalled();
  // The group of an end is named by the first word of the field, "End" or "Start", and its
  // description carries the error.
  await expect.element(page.getByRole('group', { name: field.split(' ')[0] })).toHaveAccessibleDescription(expect.stringContaining(error));
  await expect.element(page.getByRole('textbox', { name: field })).toHaveFocus();
});

test('a relative range stays relative, also one that the operator makes up', async () => {
  await render(<Selector relativeRanges={[{ amount: 5, unit: 'minute' }]} />);
  await userEvent.click(trigger());
  // Without a value the panel starts with the first offered duration, so it can be applied at
  // once.
  await press('Apply');
  expect(change).toHaveBeenLastCalledWith({ type: 'relative', amount: 5, unit: 'minute' });
  await expect.element(trigger()).toHaveTextContent('Last 5 minutes');

  await userEvent.click(trigger());
  await userEvent.click(page.getByRole('radio', { name: 'Custom range' }));
  await userEvent.fill(page.getByRole('spinbutton', { name: 'Duration' }), '2');
  await userEvent.click(page.getByRole('button', { name: 'Unit of time' }));
  // The units are worded to fit the amount, hence the plural after typing 2.
  await userEvent.click(page.getByRole('option', { name: 'weeks' }));
  await press('Apply');
  expect(change).toHaveBeenLastCalledWith({ type: 'relative', amount: 2, unit: 'week' });
});
