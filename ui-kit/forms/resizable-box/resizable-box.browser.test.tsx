/*
 * Checks in a real browser that keys and pointer change the height and that the limits hold. `Log`
 * feeds each reported height back into the box, which would otherwise stay at 200 pixels.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { commands, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ResizableBox } from './resizable-box.tsx';

function Log() {
  const [height, setHeight] = useState(200);
  return (
    <ResizableBox height={height} minHeight={100} maxHeight={230} onHeightChange={setHeight} handleLabel="Resize log" data-testid="box">
      Harbour gate 4 answers
    </ResizableBox>
  );
}

// A key press is worth 20 pixels, so one leads from 200 to 220. Three would lead to 260 and stop
// at 230. Escape after two presses up gives 200 again, not 160.
test.each([
  ['{ArrowDown}', 220],
  ['{ArrowDown}{ArrowDown}{ArrowDown}', 230],
  ['{ArrowUp}', 180],
  ['{ArrowUp}{ArrowUp}{Escape}', 200],
])('the keys %s on the handle make the box %i pixels high', async (keys, height) => {
  const { getByTestId } = await render(<Log />);
  await userEvent.keyboard(`{Tab}${keys}`);
  await expect.poll(() => (getByTestId('box').element() as HTMLElement).offsetHeight).toBe(height);
});

test('the height follows the pointer at once, selects no text, and stops at its limit', async () => {
  const { getByTestId, getByRole } = await render(<Log />);
  const box = getByTestId('box').element() as HTMLElement;
  await userEvent.hover(getByRole('button'));
  await commands.mouse('down');
  await userEvent.hover(box, { position: { x: 40, y: 150 }, force: true });
  // There is no polling here: the height must have changed by the time the pointer has moved.
  expect(box.offsetHeight).toBeLessThan(170);
  // So near the top the pointer asks for much less than `minHeight`, and the box stays at 100.
  await userEvent.hover(box, { position: { x: 40, y: 5 }, force: true });
  expect(box.offsetHeight).toBe(100);
  await commands.mouse('up');
  expect(getSelection()?.toString()).toBe('');
});
