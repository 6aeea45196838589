/*
 * Renders a small sortable list in a real browser and moves its items by keys, by pointer and by
 * buttons. The component under test changes the order only on a drop, through `onReorder`, so the
 * tests read the order of the list items in the document, which stays as it was while an item
 * merely floats. Row heights are fixed, as the pointer tests count in pixels.
 */
import { clearAnnouncer } from '@react-aria/live-announcer';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { SortableList } from './sortable-list.tsx';

/**
 * The name serves as the id too, so the names of one list must differ. Rows are 40 high, or 120
 * for `Tall`, and the frame shows 200 before it scrolls.
 */
function Services({ names }: { names: string[] }) {
  const [items, setItems] = useState(names.map((name) => ({ id: name, name })));
  return (
    <Kit motionOff>
      <div data-testid="frame" style={{ blockSize: 200, overflow: 'auto' }}>
        <SortableList items={items} onReorder={setItems}>
          {({ name }, handle) => (
            <div style={{ blockSize: name === 'Tall' ? 120 : 40 }}>
              {handle}
              {name}
            </div>
          )}
        </SortableList>
      </div>
    </Kit>
  );
}

/**
 * Exact, or `Move 1` would also find `Move 10` in the list of thirty.
 */
const handle = (name: string) => page.getByRole('button', { name: `Move ${name}`, exact: true });
const order = () =>
  page
    .getByRole('listitem')
    .elements()
    .map(({ textContent }) => textContent)
    .join(' ');
const announced = () => document.querySelector('[data-live-announcer] [aria-live="assertive"]')?.textContent ?? '';

// In the second case the third ArrowDown does nothing, as the item is at the last place by then.
// ArrowUp takes it from place 3 to 2, hence `B A C`.
test.each([
  [' {ArrowDown}{ArrowDown} ', 'B C A', 'Dropped. Position 3 of 3.'],
  ['{Enter}{ArrowDown}{ArrowDown}{ArrowDown}{ArrowUp}{Enter}', 'B A C', 'Dropped. Position 2 of 3.'],
  [' {ArrowDown}', 'A B C', 'Position 2 of 3'],
  [' {ArrowDown}{Escape}', 'A B C', 'Put back'],
  ['{ArrowDown}', 'A B C', ''],
])('the keys %j on the first item leave %s', async (keys, result, said) => {
  // The announcer outlives a case, so the words of the one before could otherwise pass for those
  // of this one.
  clearAnnouncer('assertive');
  await render(<Services names={['A', 'B', 'C']} />);
  await userEvent.keyboard(`{Tab}${keys}`);
  expect(order()).toBe(result);
  expect(document.activeElement).toBe(handle('A').element());
  await expect.poll(announced).toContain(said);
});

test('an item that is left is dropped where it is', async () => {
  await render(<Services names={['A', 'B', 'C']} />);
  await userEvent.keyboard('{Tab} {ArrowDown}{Tab}');
  expect(order()).toBe('B A C');
});

test('the pointer drags an item past those that it covers by half, and Escape puts it back', async () => {
  await render(<Services names={['Tall', 'B', 'C']} />);
  // Presses 5 pixels inside the handle and moves to `5 + y`, so the offset of the drag is `y`. The
  // button stays down: each caller has to release it.
  const drag = async (y: number) => {
    await userEvent.hover(handle('Tall'), { position: { x: 5, y: 5 } });
    await commands.mouse('down');
    await userEvent.hover(handle('Tall'), { position: { x: 5, y: 5 + y }, force: true });
  };
  // With rows that touch, the middle of B is at 140. The lower edge of Tall gets to 120 + 15 = 135
  // here, which is too little, and to 145 with 25.
  await drag(15);
  await commands.mouse('up');
  expect(order()).toBe('Tall B C');
  await drag(25);
  await userEvent.keyboard('{Escape}');
  // The button is still down after Escape, and letting it go must not drop the item after all.
  await commands.mouse('up');
  expect(order()).toBe('Tall B C');
  await drag(25);
  await commands.mouse('up');
  expect(order()).toBe('B Tall C');
  await expect.element(handle('Tall')).toHaveAttribute('aria-pressed', 'false');
});

test('an item that the keys have moved can be dragged on from there', async () => {
  await render(<Services names={['A', 'B', 'C', 'D']} />);
  await userEvent.keyboard('{Tab} {ArrowDown}');
  await userEvent.hover(handle('A'), { position: { x: 5, y: 5 } });
  await commands.mouse('down');
  // Each position counts from where the handle is by then, and the handle follows the pointer, so
  // the two moves add up. The lower edge of A has to pass the middle of C, but not that of D.
  for (const y of [15, 35]) await userEvent.hover(handle('A'), { position: { x: 5, y }, force: true });
  await commands.mouse('up');
  expect(order()).toBe('B C A D');
});

test('buttons move an item without dragging, and are gone when it is dropped', async () => {
  await render(<Services names={['A', 'B', 'C']} />);
  await userEvent.click(handle('B'));
  const down = page.getByRole('button', { name: 'Down' });
  await userEvent.click(down);
  await expect.element(down).toHaveAttribute('aria-disabled', 'true');
  // Forced, since a click would otherwise wait for the button to be enabled. It must not move the
  // item past the end.
  await userEvent.click(down, { force: true });
  await userEvent.click(handle('B'));
  expect(order()).toBe('A C B');
  await expect.element(down).not.toBeInTheDocument();
});

test('the list scrolls while an item is held at its edge', async () => {
  const names = Array.from({ length: 30 }, (_, index) => `${index + 1}`);
  await render(<Services names={names} />);
  await userEvent.hover(handle('1'), { position: { x: 5, y: 5 } });
  await commands.mouse('down');
  const frame = page.getByTestId('frame');
  await userEvent.hover(frame, { position: { x: 5, y: 198 }, force: true });
  // Thirty rows of 40 are 1200 high in a frame of 200, so the scrolling ends near 1000. Released
  // earlier, the item would land somewhere in the middle.
  await expect.poll(() => frame.element().scrollTop, { timeout: 9000 }).toBeGreaterThan(980);
  await commands.mouse('up');
  expect(order()).toBe([...names.slice(1), '1'].join(' '));
});
