/*
 * Checks in a real browser which pages are listed, and that focus and arrows stay put while the
 * list changes. A small wrapper keeps the current page in state, so presses really lead on, and a
 * rerender with other props keeps the page reached so far.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Pagination, type PaginationProps } from './pagination.tsx';

/**
 * `page` is only where it starts: the state comes after the other props, so a later `page` has no
 * effect.
 */
function Pages({ page: first = 1, ...rest }: Partial<PaginationProps>) {
  const [page, setPage] = useState(first);
  return <Pagination pageCount={12} {...rest} page={page} onChange={setPage} />;
}

const current = () => page.getByRole('list').element().querySelector('[aria-current="page"]')?.textContent;

// From seven pages on there are seven places, gaps included. With an open end a gap stands last in
// place of the last page, and a count of 0 still shows page 1.
test.each([
  [1, 1, false, '1'],
  [1, 0, false, '1'],
  [4, 7, false, '1 2 3 4 5 6 7'],
  [4, 12, false, '1 2 3 4 5 … 12'],
  [5, 12, false, '1 … 4 5 6 … 12'],
  [8, 12, false, '1 … 7 8 9 … 12'],
  [9, 12, false, '1 … 8 9 10 11 12'],
  [1, 1, true, '1 …'],
  [1, 12, true, '1 2 3 4 5 6 …'],
  [12, 12, true, '1 … 9 10 11 12 …'],
])('on page %i of %i, open end: %s, there are %s', async (page, pageCount, openEnd, places) => {
  const { getByRole } = await render(<Pages page={page} pageCount={pageCount} openEnd={openEnd} />);
  const texts = getByRole('listitem')
    .elements()
    .map(({ textContent }) => textContent);
  // The first and last items hold the arrows, not pages.
  expect(texts.slice(1, -1).join(' ')).toBe(places);
});

test('an arrow keeps the focus up to the end, and leads no further', async () => {
  const { getByRole } = await render(<Pages page={10} />);
  const next = getByRole('button', { name: 'Next page' });
  await userEvent.click(next);
  // The click leads to 11 and the first Enter to 12; the other two must do nothing. The arrow is
  // marked by `aria-disabled`, as a button that is really disabled could not keep taking keys.
  await userEvent.keyboard('{Enter}{Enter}{Enter}');
  expect(current()).toBe('12');
  await expect.element(next).toHaveFocus();
  await expect.element(next).toHaveAttribute('aria-disabled', 'true');
});

test.each(['Next page', 'Page 5'])('"%s" keeps the focus while all are disabled, and leads nowhere', async (name) => {
  const { getByRole, rerender } = await render(<Pages />);
  const button = getByRole('button', { name });
  await userEvent.click(button);
  // Read after the click, which has already led to page 2 or 5.
  const before = current();
  await rerender(<Pages disabled />);
  await userEvent.keyboard('{Enter}');
  expect(current()).toBe(before);
  await expect.element(button).toHaveFocus();
});

// Choosing 5 of 12 turns the list into 1 … 4 5 6 … 12, so the focus must go with the page, not
// with its place.
test('a page that was chosen keeps the focus while others take their places around it', async () => {
  const { getByRole } = await render(<Pages />);
  await userEvent.click(getByRole('button', { name: 'Page 5' }));
  expect(current()).toBe('5');
  await expect.element(getByRole('button', { name: 'Page 5' })).toHaveFocus();
});

test.each([9, 12, 500])('the arrows stand still on the way through %i pages', async (pageCount) => {
  const { getByRole } = await render(<Pages page={1} pageCount={pageCount} />);
  const next = getByRole('button', { name: 'Next page' });
  const start = next.element().getBoundingClientRect().x;
  for (const to of ['5', '6', String(pageCount)]) {
    // Without `exact`, "Page 5" would also match "Page 500".
    await userEvent.click(getByRole('button', { name: `Page ${to}`, exact: true }));
    expect(next.element().getBoundingClientRect().x).toBeCloseTo(start, 0);
  }
});

test('a page that is gone passes the focus on', async () => {
  const { getByRole, rerender } = await render(<Pages page={8} pageCount={8} />);
  await userEvent.click(getByRole('button', { name: 'Page 8' }));
  // The state still says 8, which is now past the end, and the button that had the focus is gone.
  await rerender(<Pages page={8} pageCount={7} />);
  await expect.element(getByRole('button', { name: 'Next page' })).toHaveFocus();
});
