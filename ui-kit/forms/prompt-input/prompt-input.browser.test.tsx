/*
 * Drives a rendered PromptInput in a real browser, because focus, measured heights and computed
 * styles decide the results here. The cases cover sending by key and button, presses inside the
 * frame, growth with the text and the look of an invalid input. The frame and the stripe are found
 * by walking up from a known element, so a change in how the elements are nested breaks these
 * tests.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../button/button.tsx';
import { PromptInput } from './prompt-input.tsx';

test('Enter sends the text, with Shift it breaks the line, and while a character is composed it does neither', async () => {
  const send = vi.fn();
  const { getByRole } = await render(<PromptInput aria-label="Question" onSend={send} />);
  const text = getByRole('textbox');
  await userEvent.type(text, 'Which devices{Shift>}{Enter}{/Shift}are locked?');
  // Built by hand so that it can carry isComposing, on which the handler returns before it sends
  // or prevents anything.
  text.element().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', isComposing: true, bubbles: true, cancelable: true }));
  expect(send).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  await userEvent.click(getByRole('button', { name: 'Send' }));
  // Both calls carry the same text, since sending does not empty the field.
  expect(send.mock.calls).toEqual([['Which devices\nare locked?'], ['Which devices\nare locked?']]);
  await expect.element(text).toHaveFocus();
  await userEvent.clear(text);
  // A lone space is trimmed to nothing, so the count stays at two.
  await userEvent.keyboard(' {Enter}');
  expect(send).toHaveBeenCalledTimes(2);
});

test('a press between its buttons starts typing, a press on a button does not', async () => {
  const { getByRole, getByTestId } = await render(
    <PromptInput aria-label="Question" onSend={() => {}} secondaryActions={<Button data-testid="log">Add log</Button>} />,
  );
  const log = getByTestId('log');
  await userEvent.click(log);
  await expect.element(log).toHaveFocus();
  // Two steps up: first the box of the secondary actions, then the stripe, whose middle holds no
  // control.
  const stripe = log.element().parentElement?.parentElement as HTMLElement;
  await userEvent.click(stripe, { position: { x: stripe.clientWidth / 2, y: 5 } });
  await expect.element(getByRole('textbox')).toHaveFocus();
});

test('the frame grows with the text, up to a limit', async () => {
  const { getByRole } = await render(<PromptInput aria-label="Question" onSend={() => {}} />);
  const text = getByRole('textbox');
  const heightWith = async (lines: number) => {
    await userEvent.fill(text, 'line\n'.repeat(lines - 1));
    return text.element().clientHeight;
  };
  // Two more lines add 44 pixels, so a line takes 22. Fifty would need 30 + 49 × 22 = 1108, which
  // the limit cuts to 220.
  expect([await heightWith(1), await heightWith(3), await heightWith(50)]).toEqual([30, 74, 220]);
});

test('the frame of an invalid text keeps its colour while a button in it has the focus, and the text stands still', async () => {
  const { getByRole, rerender } = await render(<PromptInput aria-label="Question" onSend={() => {}} />);
  const text = getByRole('textbox').element();
  const frame = text.parentElement?.parentElement as HTMLElement;
  // The padding counts too, so a wider border passes if the space beside it shrinks by as much.
  const textStart = () => text.getBoundingClientRect().left + Number.parseFloat(getComputedStyle(text).paddingInlineStart);
  const before = textStart();
  await rerender(<PromptInput aria-label="Question" onSend={() => {}} status="invalid" />);
  getByRole('button').element().focus();
  expect(textStart()).toBe(before);
  const { borderInlineStart, boxShadow } = getComputedStyle(frame);
  expect({ borderInlineStart, boxShadow }).toEqual({
    borderInlineStart: '4px solid rgb(209, 50, 18)',
    boxShadow: 'rgb(0, 115, 187) 0px 0px 0px 1px',
  });
});
