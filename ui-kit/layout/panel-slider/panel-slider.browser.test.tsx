/*
 * Drives the slider in a browser with real keys and pointer moves, for panels at the bottom, at
 * the end and at the start of the text. Panel keeps the size in state and feeds it back, so that
 * each step builds on the last one. The tests read the size from aria-valuenow through show, so
 * they check what was rendered and not only what was reported.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PanelSlider, type PanelSliderProps } from './panel-slider.tsx';

type Side = PanelSliderProps['side'];

function Panel({ dir, ...rest }: { side: Side; dir: string; onDragChange: () => void }) {
  const [size, setSize] = useState(300);
  // Starting at 300 leaves one full step of 20 before the lower limit, and the next one is cut
  // off.
  const slider = { ...rest, size, min: 280, max: 400, onResize: setSize };
  return (
    <div dir={dir} style={{ position: 'fixed', inset: '100px auto auto 100px' }}>
      <PanelSlider {...slider} aria-label="Resize details" aria-controls="details" />
      <div id="details" />
    </div>
  );
}

async function show(side: Side, dir: string) {
  const onDragChange = vi.fn();
  await render(<Panel side={side} dir={dir} onDragChange={onDragChange} />);
  const slider = page.getByRole('separator', { name: 'Resize details' });
  return { slider, onDragChange, size: () => slider.element().getAttribute('aria-valuenow') };
}

test.each<[Side, string, string, string]>([
  ['bottom', 'ltr', '{ArrowUp}', '{ArrowDown}'],
  ['side', 'ltr', '{ArrowLeft}', '{ArrowRight}'],
  ['side', 'rtl', '{ArrowRight}', '{ArrowLeft}'],
  ['side-start', 'ltr', '{ArrowRight}', '{ArrowLeft}'],
  ['side-start', 'rtl', '{ArrowLeft}', '{ArrowRight}'],
])('a panel at the %s in %s text grows with %s, and stays in its limits', async (side, dir, larger, smaller) => {
  const { size } = await show(side, dir);
  await userEvent.keyboard(`{Tab}${larger}`);
  expect(size()).toBe('320');
  // From 320 the three presses lead to 300 and 280, and the third would give 260, which is held at
  // 280.
  await userEvent.keyboard(`${smaller}${smaller}${smaller}`);
  expect(size()).toBe('280');
  await userEvent.keyboard('{End}');
  expect(size()).toBe('400');
  await userEvent.keyboard('{Home}');
  expect(size()).toBe('280');
});

test.each<[Side, string, number, number]>([
  ['bottom', 'ltr', 0, -30],
  ['side', 'ltr', -30, 0],
  ['side', 'rtl', 30, 0],
  ['side-start', 'ltr', 30, 0],
])('a panel at the %s in %s text follows the pointer, also beside the slider', async (side, dir, x, y) => {
  const { slider, size, onDragChange } = await show(side, dir);
  await userEvent.hover(slider, { position: { x: 8, y: 8 } });
  await commands.mouse('down');
  // The target can lie outside the slider, as 8 - 30 = -22 does, so force skips the check that the
  // slider is what the pointer meets there.
  await userEvent.hover(slider, { position: { x: 8 + x, y: 8 + y }, force: true });
  expect(size()).toBe('330');
  await commands.mouse('up');
  // The drag has ended, so going back to where it began must not bring 300 back.
  await userEvent.hover(slider, { position: { x: 8, y: 8 } });
  expect(size()).toBe('330');
  expect(onDragChange.mock.calls).toEqual([[true], [false]]);
});
