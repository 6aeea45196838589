/*
 * Drives List in a real browser, because widths, positions, hovering and CSS visibility decide the
 * results. Each test renders it inside a Kit and then rerenders it with other props, as a new
 * width or a new answer would change them. Checks that poll are for changes that come with a
 * delay; those that read once, some after a fixed pause, show that something stayed as it was.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../ui-kit/kit.tsx';
import { List } from './list.tsx';
import '../page.css';

// At 500 Mask goes and Gateway stays, although Mask stands before it: what counts is `from`, 200
// against 100. Port has no `from` and is there at both widths.
test('a list leaves out the columns that do not fit, and has them again where there is room', async () => {
  const wide = () => <div style={{ inlineSize: 150 }} />;
  const listIn = (width: number) => (
    <Kit>
      <div style={{ inlineSize: width }}>
        <List
          name="Ports"
          columns={[
            { id: 'port', header: 'Port', cell: wide },
            { id: 'mask', header: 'Mask', from: 200, cell: wide },
            { id: 'gateway', header: 'Gateway', from: 100, cell: wide },
          ]}
          keyOf={String}
          rows={[1]}
          query={{ isLoading: false, error: null }}
        />
      </div>
    </Kit>
  );
  const headers = () =>
    page
      .getByRole('columnheader')
      .elements()
      .map(({ textContent }) => textContent);
  const { rerender } = await render(listIn(700));
  await expect.poll(headers).toEqual(['Port', 'Mask', 'Gateway']);
  await rerender(listIn(500));
  await expect.poll(headers).toEqual(['Port', 'Gateway']);
  await rerender(listIn(700));
  await expect.poll(headers).toEqual(['Port', 'Mask', 'Gateway']);
});

/** Two lists under each other. The names of those tasks that run can be pressed. */
const lists = (...tasks: (readonly string[] | undefined)[]) => (
  <Kit motionOff>
    {tasks.map((rows, index) => (
      <List
        // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are.
        key={index}
        name={`Tasks ${index}`}
        columns={[{ id: 'name', header: 'Task' }]}
        acts={(row) => <button type="button">Cancel {row}</button>}
        keyOf={String}
        rows={rows}
        selection="multi"
        query={{ isLoading: false, error: null }}
      />
    ))}
    <p>Nothing to press</p>
    <button type="button">Create task</button>
  </Kit>
);
const placeOf = (name: string) => page.getByRole('button', { name }).element().getBoundingClientRect().top;
/**
 * Reads headings and row buttons in document order. Inert rows are left out, so a row that is only
 * kept to hold its place does not count as shown.
 */
const shown = () => [...document.querySelectorAll('h2, tr:not([inert]) button')].map(({ textContent }) => textContent);

test('while the pointer rests on a button, no row of any list moves it away', async () => {
  const { rerender } = await render(lists(['A', 'B'], ['C', 'D']));
  const before = placeOf('Cancel D');
  await userEvent.hover(page.getByRole('button', { name: 'Cancel D' }));
  await rerender(lists(['New', 'B'], ['Newer', 'D', 'C']));
  expect(placeOf('Cancel D')).toBe(before);
  // A is gone, but its inert row still holds the place above B. So the first heading counts 2 - 2
  // + 2 = 2 rows, A and B, and New is only announced. In the second list it is 3 - 3 + 2 = 2, and
  // C stays before D despite the new order.
  expect(shown()).toEqual(['Tasks 0 2, 1 new', 'Cancel B', 'Tasks 1 2, 1 new', 'Cancel C', 'Cancel D']);
  // The rows must hold for as long as the pointer rests, not just for a moment after the answer.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(placeOf('Cancel D')).toBe(before);
  await userEvent.hover(page.getByText('Nothing to press'));
  await expect
    .poll(shown, { timeout: 3000 })
    .toEqual(['Tasks 0 2', 'Cancel New', 'Cancel B', 'Tasks 1 3', 'Cancel Newer', 'Cancel D', 'Cancel C']);
});

test.each(['button', 'checkbox'] as const)('after a press on the %s of a row the next row is where it was', async (role) => {
  const { rerender } = await render(lists(['A', 'B', 'C']));
  await userEvent.click(page.getByRole('row', { name: 'Cancel A' }).getByRole(role));
  const before = placeOf('Cancel B');
  // Lets the press take effect first, so that the answer without A comes shortly after it, not
  // together with it.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await rerender(lists(['B', 'C']));
  expect(placeOf('Cancel B')).toBe(before);
});

// The counterpart to the tests above: rows are not held back when none were known before, or when
// the operator has just pressed or typed something.
test.each([
  ['the first rows that come', undefined, () => {}],
  ['what follows a press', ['A'], () => userEvent.click(page.getByRole('button', { name: 'Create task' }))],
  ['what follows a key', ['A'], () => userEvent.keyboard('a')],
])('%s: nothing waits', async (_, rows, act) => {
  const { rerender } = await render(lists(rows));
  await userEvent.hover(page.getByText('Nothing to press'));
  await act();
  await rerender(lists(['New']));
  // The short timeout is part of the check: New must replace A within half a second.
  await expect.poll(shown, { timeout: 500 }).toEqual(['Tasks 0 1', 'Cancel New']);
});

test('a list says from when it is once two answers in a row were lost, and why, unless the page says it', async () => {
  const listAfter = (errorUpdateCount: number, look = '') => (
    <Kit>
      <div className={look}>
        <List
          name="Ports"
          columns={[{ id: 'port', header: 'Port' }]}
          keyOf={String}
          rows={[1]}
          query={{ isLoading: false, error: { problem: { kind: 'silent' } }, dataUpdatedAt: Date.now(), errorUpdateCount }}
          device="Harbour 3"
        />
      </div>
    </Kit>
  );
  const message = page.getByText(/This list is from/);
  const { rerender } = await render(listAfter(1));
  // Longer than the 1000 ms that List waits before it warns, so a missing message is due to the
  // count of 1, not to the delay.
  await new Promise((resolve) => setTimeout(resolve, 1200));
  await expect.element(message).not.toBeInTheDocument();
  await rerender(listAfter(2));
  // The click waits for the button, which comes about a second after the count exceeds 1.
  await userEvent.click(page.getByRole('button', { name: 'Details' }));
  await expect.element(page.getByText(/Harbour 3 does not answer/)).toBeVisible();
  await rerender(listAfter(3, 'stale'));
  // The message is still rendered here; the class `stale` around the list hides it through the
  // page's style sheet.
  await expect.element(message).not.toBeVisible();
});
