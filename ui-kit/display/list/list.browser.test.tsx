/*
 * Checks the outer paddings of a list in both its forms, and that the keyboard alone can reorder a
 * sortable one. `Letters` keeps the order in its state, as a user of `List` has to.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { List, type ListProps } from './list.tsx';

/**
 * The ids double as the texts by which the tests find the items.
 */
const letters = ['A', 'B', 'C'].map((name) => ({ id: name, name }));

function Letters(props: Partial<ListProps<(typeof letters)[0]>>) {
  // `onReorder` of the props is only a switch here: where one is given, the list gets `setItems`
  // instead, and the given function is not called.
  const [items, setItems] = useState(letters);
  return (
    <List {...props} items={items} onReorder={props.onReorder && setItems}>
      {({ name }) => <span>{name}</span>}
    </List>
  );
}

test.each([
  ['plain', undefined],
  ['sortable', () => {}],
])('a %s list without outer paddings begins and ends with its content', async (_which, onReorder) => {
  const { getByText } = await render(<Letters noOuterPaddings onReorder={onReorder} />);
  // The text sits in a `span`, and its parent is the element with the paddings.
  const paddings = letters.map(({ name }) => {
    const { paddingBlockStart, paddingBlockEnd } = getComputedStyle(getByText(name, { exact: true }).element().parentElement as Element);
    return [paddingBlockStart, paddingBlockEnd].join(' ');
  });
  // Start and end of each item: only the start of A and the end of C lose their 8 pixels.
  expect(paddings).toEqual(['0px 8px', '8px 8px', '8px 0px']);
});

test('a sortable list gives its items another order', async () => {
  const { getByRole } = await render(<Letters onReorder={() => {}} />);
  // Tab reaches the first handle, a space picks A up, the arrow moves it below B and the second
  // space drops it.
  await userEvent.keyboard('{Tab} {ArrowDown} ');
  await expect.element(getByRole('list')).toHaveTextContent('BAC');
});
