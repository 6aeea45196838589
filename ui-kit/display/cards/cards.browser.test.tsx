/*
 * Tests the cards in a real browser, since layout, focus and what is read out are measured on the
 * page. Most tests render a small wrapper that holds the selection, as Cards leaves that state to
 * its parent, and override just the props they are about.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Cards, type CardsProps } from './cards.tsx';

/**
 * With 25 ports even the widest case, 20 in a row, has cards left for a second row.
 */
const ports = Array.from({ length: 25 }, (_, index) => `Port ${index + 1}`);

/**
 * The props are spread last, so a test can replace any default, the rows included.
 */
function Ports(props: Partial<CardsProps<string>>) {
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  return (
    <Cards
      aria-label="Ports"
      rows={ports}
      keyOf={(port) => port}
      titleOf={(port) => port}
      selected={selected}
      onSelect={setSelected}
      {...props}
    />
  );
}

// A card needs 300 pixels: 620 has room for two and 920 for three. At 200 none fits, and the count
// falls back to one. At 7000 there would be room for 23, but the counts end at 20.
test.each([
  [200, 1],
  [620, 2],
  [920, 3],
  [7000, 20],
])('in %i pixels %i cards stand in a row, from edge to edge', async (width, count) => {
  const { container, getByRole } = await render(
    <div style={{ inlineSize: width }}>
      <Ports />
    </div>,
  );
  const cards = getByRole('group').elements();
  const boxes = cards.map((card) => card.getBoundingClientRect());
  // Cards with the same top as the first one make up the first row.
  const row = boxes.filter(({ top }) => top === boxes[0]?.top);
  const place = (container.firstElementChild as Element).getBoundingClientRect();
  expect(row).toHaveLength(count);
  // Zero digits lets the edges differ by less than half a pixel, which fractional widths need.
  expect(row[0]?.left).toBeCloseTo(place.left, 0);
  expect(row.at(-1)?.right).toBeCloseTo(place.right, 0);
});

test('a long name breaks, and leaves room for what selects the card', async () => {
  const name = 'd-3f9c21a7e4'.repeat(9);
  const { getByRole, getByText } = await render(
    <div style={{ inlineSize: 300 }}>
      <Ports rows={[name]} selection="multi" />
    </div>,
  );
  const control = getByRole('checkbox', { name }).element().getBoundingClientRect();
  // A range measures the text itself. The box of its element could end in the right place while
  // the text runs out of it.
  const range = new Range();
  range.selectNodeContents(getByText(name).element());
  expect(range.getBoundingClientRect().right).toBeLessThanOrEqual(control.left);
});

test('cards are selected like a list of checkboxes', async () => {
  const { getByRole } = await render(<Ports rows={ports.slice(0, 3)} selection="multi" canSelect={(port) => port !== 'Port 2'} />);
  // Each space is a key press that ticks the focused checkbox. Port 2 cannot be selected, so the
  // second Tab lands on Port 3.
  await userEvent.keyboard('{Tab} {Tab} ');
  const checked = getByRole('checkbox', { checked: true }).elements();
  expect(checked.map((control) => control.closest('li')?.textContent)).toEqual(['Port 1', 'Port 3']);
});

test('says why there are no cards, each time that this changes', async () => {
  // Looks the announcer up at every poll, so it need not exist when the test starts.
  const said = () => document.querySelector('[data-live-announcer]')?.textContent;
  const { rerender } = await render(<Ports rows={[]} loading="Loading ports" />);
  await expect.poll(said).toContain('Loading ports');
  await rerender(<Ports rows={[]} empty="No ports" />);
  await expect.poll(said).toContain('No ports');
});

test('facts that share the first line begin at one height', async () => {
  // Two shares of 50 percent fill one line exactly, so both headers should stand side by side.
  const sections = ['State', 'Speed'].map((header) => ({ id: header, header, value: () => '-', share: 50 }));
  const { getByText } = await render(<Ports rows={['Port 1']} sections={sections} />);
  const top = (text: string) => getByText(text).element().getBoundingClientRect().top;
  expect(top('Speed')).toBe(top('State'));
});

test('a card that goes with the focus in it passes it on to the next', async () => {
  const { getByRole, rerender } = await render(<Ports rows={['Port 1', 'Port 2', 'Port 3']} selection="multi" />);
  // The first Tab reaches the checkbox of Port 1, the second that of Port 2, whose card is then
  // taken away.
  await userEvent.keyboard('{Tab}{Tab}');
  await rerender(<Ports rows={['Port 1', 'Port 3']} selection="multi" />);
  await expect.element(getByRole('checkbox', { name: 'Port 3' })).toHaveFocus();
});
