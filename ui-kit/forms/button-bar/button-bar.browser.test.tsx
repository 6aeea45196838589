/*
 * Checks in a real browser how a bar of buttons answers the keyboard and where its dividing lines
 * fall. The first test walks through a toolbar by keys in both reading directions. The second
 * compares measured boxes, so it holds only while the style sheet is applied.
 */
import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { Button } from '../button/button.tsx';
import { ButtonBar, ButtonGroup } from './button-bar.tsx';

// The language sits on the root element, which outlives a render, so the Arabic case would
// otherwise leak into the test after it.
afterEach(() => {
  document.documentElement.lang = 'en';
});

test.each([
  ['en', '{ArrowRight}', '{ArrowLeft}'],
  ['ar', '{ArrowLeft}', '{ArrowRight}'],
])('a toolbar is one stop for the Tab key, and arrow keys move through its groups (%s)', async (language, forward, back) => {
  document.documentElement.lang = language;
  await render(
    <Kit>
      <ButtonBar role="toolbar" aria-label="Harbour 3">
        <Button>Refresh</Button>
        <ButtonGroup>
          <Button>Reboot</Button>
          <Button>Shut down</Button>
        </ButtonGroup>
      </ButtonBar>
      <Button>Next</Button>
    </Kit>,
  );
  const focusAfter = async (keys: string) => {
    await userEvent.keyboard(keys);
    return document.activeElement?.textContent;
  };
  expect(await focusAfter('{Tab}')).toBe('Refresh');
  expect(await focusAfter(forward + forward)).toBe('Shut down');
  expect(await focusAfter(back)).toBe('Reboot');
  expect(await focusAfter('{Tab}')).toBe('Next');
  // Coming back, the focus lands on the button that had it last, not on the first one of the bar.
  expect(await focusAfter('{Shift>}{Tab}{/Shift}')).toBe('Reboot');
});

test('a line divides a group from what stands before it, and from nothing else', async () => {
  const { container } = await render(
    <ButtonBar>
      <ButtonGroup>
        <Button>Refresh</Button>
      </ButtonGroup>
      <ButtonGroup>
        <Button>Reboot</Button>
      </ButtonGroup>
    </ButtonBar>,
  );
  const lines = [...container.querySelectorAll('[aria-hidden]')].map((line) => line.getBoundingClientRect());
  const [refresh, reboot] = [...container.querySelectorAll('button')].map((button) => button.getBoundingClientRect());
  // The line of the leading group has no height. If Refresh ended at 80 and were 32 high, the
  // second line would start at 88 and be 16 high.
  expect(lines.map(({ left, height }) => [left, height])).toEqual([
    [0, 0],
    [(refresh?.right ?? 0) + 8, (refresh?.height ?? 0) - 16],
  ]);
  expect(reboot?.left).toBe((lines[1]?.right ?? 0) + 8);
});
