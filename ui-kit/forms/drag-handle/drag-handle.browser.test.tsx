/*
 * Drives a drag handle with real pointer and key input in the browser. `show` renders it in a
 * fixed box with spies as callbacks, and the tests read from those spies what a pull, a key or a
 * direction button has led to.
 */
import { expect, test, vi } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DragHandle } from './drag-handle.tsx';

async function show(style?: object, dir = 'ltr') {
  const events = { onMoveStart: vi.fn(), onMove: vi.fn(), onStep: vi.fn(), onMoveEnd: vi.fn() };
  const steps = { 'block-start': true, 'block-end': true, 'inline-start': true, 'inline-end': true };
  await render(
    <div dir={dir} style={{ position: 'fixed', inset: '100px auto auto 100px', ...style }}>
      <DragHandle variant="resize-area" aria-label="Resize log" place="160 by 80 pixels" steps={steps} {...events} />
    </div>,
  );
  return { ...events, handle: page.getByRole('button', { name: 'Resize log' }) };
}

test.each([
  ['ltr', 'inline-end', 20],
  ['rtl', 'inline-start', -20],
])('in %s text the right is the %s', async (dir, direction, inline) => {
  const { handle, onMoveStart, onMove, onStep, onMoveEnd } = await show({}, dir);
  await userEvent.hover(handle, { position: { x: 5, y: 5 } });
  await commands.mouse('down');
  // Both positions count from the handle's corner, so the pull is 25 - 5 = 20 across and 15 - 5 =
  // 10 down, well past the 4 pixels below which a press is no drag. In right-to-left text the same
  // 20 to the right arrive as inline -20.
  await userEvent.hover(handle, { position: { x: 25, y: 15 }, force: true });
  await commands.mouse('up');
  expect(onMove).toHaveBeenLastCalledWith({ inline: expect.closeTo(inline, 0), block: expect.closeTo(10, 0) });
  expect(onMoveEnd.mock.calls).toEqual([[true]]);

  // The click that ends the pull must not have picked the handle up. The arrow key then starts a
  // second move by itself, and Escape ends that one with `false`.
  await userEvent.keyboard('{ArrowRight}{Escape}');
  expect(onStep.mock.calls).toEqual([[direction]]);
  expect(onMoveEnd.mock.calls).toEqual([[true], [false]]);
  expect(onMoveStart).toHaveBeenCalledTimes(2);
});

test.each([
  ['in the middle', { inset: '100px auto auto 100px' }],
  ['in the first corner', { inset: '0 auto auto 0' }],
  ['in the last corner', { inset: 'auto 0 0 auto' }],
])('each direction has a button that can be pressed when the handle stands %s of the window', async (_where, style) => {
  const { handle, onStep } = await show(style);
  await userEvent.click(handle);
  // These buttons only show once the click above has picked the handle up.
  for (const name of ['Up', 'Left', 'Right', 'Down']) await userEvent.click(page.getByRole('button', { name }));
  expect(onStep.mock.calls.flat()).toEqual(['block-start', 'inline-start', 'inline-end', 'block-end']);
  expect(document.activeElement).toBe(handle.element());
});
