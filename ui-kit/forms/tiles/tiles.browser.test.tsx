/*
 * Tests the tiles in a browser: that a press on any part of one chooses it exactly once, and how
 * many fit in a row at a given width. `Model` holds the choice in state and reports each change to
 * a mock, whose calls are then compared.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Tiles, type TilesProps } from './tiles.tsx';

const options = [
  { value: 'Korrin', description: 'For a rack', image: 'Picture of a Korrin', metadata: '12 kg' },
  { value: 'Pelliq', image: 'Picture of a Pelliq', metadata: '1 kg' },
  { value: 'Other', disabled: true },
];

function Model({ onChange, readOnly }: Pick<TilesProps, 'onChange' | 'readOnly'>) {
  const [value, setValue] = useState('Pelliq');
  const choose = (next: string) => {
    onChange(next);
    setValue(next);
  };
  return <Tiles aria-label="Model" columns={3} options={options} value={value} onChange={choose} readOnly={readOnly} />;
}

// Pelliq is chosen at the start, and each press goes to the tile that is not chosen, so each
// should count.
test('a press anywhere on a tile chooses it, once', async () => {
  const change = vi.fn();
  const { getByText, getByRole, rerender } = await render(<Model onChange={change} />);
  const [korrin, pelliq] = [getByRole('radio', { name: 'Korrin' }), getByRole('radio', { name: 'Pelliq' })];
  await expect.element(korrin).toHaveAccessibleDescription('For a rack 12 kg');
  await userEvent.click(getByText('12 kg'));
  await userEvent.click(getByText('Picture of a Pelliq'));
  await userEvent.click(getByText('Korrin', { exact: true }));
  await userEvent.click(pelliq);
  // The corner of the label, where there is neither text nor image.
  await userEvent.click(korrin.element().closest('label') as Element, { position: { x: 3, y: 3 } });
  await userEvent.click(getByText('Other'), { force: true });
  // Six presses and five calls: the disabled tile adds none, and a press that was counted twice
  // would show as a repeated name.
  expect(change.mock.calls.flat()).toEqual(['Korrin', 'Pelliq', 'Korrin', 'Pelliq', 'Korrin']);

  // The state outlives the rerender, so Korrin is still chosen, and the press on Pelliq must not
  // change that.
  await rerender(<Model onChange={change} readOnly />);
  await userEvent.click(getByText('1 kg'));
  await expect.element(korrin).toBeChecked();
});

// The gaps are 12 wide: four tiles in 700 get (700 - 36) / 4 = 166. Three in 500 would get less
// than 159, so there are two of 244. The last tile keeps the width of the others even when alone.
test.each([
  [{ columns: 4, width: 700 }, '1234 5', 166],
  [{ columns: 3, width: 500 }, '12 34 5', 244],
  [{ columns: 2, width: 400 }, '1 2 3 4 5', 400],
] as const)('%o make the rows %s of tiles that are %d pixels wide', async ({ columns, width }, rows, tileWidth) => {
  const { container } = await render(
    <div style={{ inlineSize: width }}>
      <Tiles aria-label="Model" columns={columns} options={['1', '2', '3', '4', '5'].map((value) => ({ value }))} onChange={() => {}} />
    </div>,
  );
  const tiles = [...container.querySelectorAll('label')];
  // A tile at the left edge begins a row and gets a space before it, except the first. This gives
  // `12 34 5` for two in a row.
  expect(tiles.map((tile, index) => (index && tile.offsetLeft === 0 ? ' ' : '') + tile.textContent).join('')).toBe(rows);
  expect(tiles.map((tile) => tile.offsetWidth)).toEqual(tiles.map(() => tileWidth));
});
