/*
 * Checks the flashbar in a browser: where the focus goes when messages leave or get covered, how a
 * stack collapses, opens and floats, and what is announced. Several tests share a page that holds
 * its messages in state, with a field before the flashbar and a button after it as known stops for
 * focus and pointer. Others render fixed messages and change them by rendering again. Sizes and
 * places are compared as numbers, so they depend on the stylesheets and have to be read once
 * motion has ended or is off.
 */
import { clearAnnouncer } from '@react-aria/live-announcer';
import { useState } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Kit } from '../../kit.tsx';
import { Modal } from '../modal/modal.tsx';
import { Flashbar, type FlashMessage } from './flashbar.tsx';

const names = ['Share', 'Log', 'Update', 'Restart'];
const messages = names.map((header): FlashMessage => ({ id: header, header }));

/** Its messages can be dismissed. The button after them brings news when the pointer comes over it. */
function Page({ stacked, count = names.length, motionOff }: { stacked?: boolean; count?: number; motionOff?: boolean }) {
  const [items, setItems] = useState(messages.slice(0, count));
  // Works from the state as it is at that moment, so news that came in the meantime are kept.
  const dismiss = (id: string) => setItems((all) => all.filter((item) => item.id !== id));
  return (
    <Kit motionOff={motionOff}>
      <input />
      <Flashbar stacked={stacked} items={items.map((item) => ({ ...item, onDismiss: () => dismiss(item.id) }))} />
      <button type="button" onMouseEnter={() => setItems((all) => [{ id: 'News', header: 'News' }, ...all])}>
        After
      </button>
    </Kit>
  );
}

// The announcer belongs to the document and outlasts a rendered page. The test of announcements
// compares the whole list of errors, so those of earlier tests must be gone.
beforeEach(() => clearAnnouncer('assertive'));

test('a dismissed message gives the focus to the next, the last one to that before it, and the only one to the page', async () => {
  const { getByRole } = await render(<Page count={3} />);
  // Presses the button inside the message with that name, and gives the text of what has the focus
  // right after it.
  const dismiss = async (name: string) => {
    await userEvent.click(getByRole('listitem').filter({ hasText: name }).getByRole('button'));
    return document.activeElement?.textContent;
  };
  // From Share, Log, Update, the middle one hands over to Update. Update has none after it, so
  // Share is next, and then the page's own button.
  expect(await dismiss('Log')).toBe('Update');
  expect(await dismiss('Update')).toBe('Share');
  expect(await dismiss('Share')).toBe('After');
  // A message stays in the list until it has moved out, so the end of the list has to be waited
  // for.
  await expect.element(getByRole('list')).not.toBeInTheDocument();
});

test('where nothing moves, a dismissed message is gone at once and a stack shows all of its messages', async () => {
  const { container, getByRole } = await render(<Page stacked motionOff />);
  // The mode itself comes in two frames.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await userEvent.click(getByRole('button', { name: 'Dismiss' }).first());
  expect(container.textContent).not.toContain('Share');
  await userEvent.click(getByRole('button', { name: 'Notifications' }));
  expect(document.getAnimations().filter(({ playState }) => playState === 'running')).toEqual([]);
  // Read without waiting after the press: the three messages left must already lie 50 px apart.
  const tops = [...container.querySelectorAll('li')].map((item) => item.getBoundingClientRect().top);
  expect(tops).toEqual([0, 50, 100].map((distance) => distance + (tops[0] ?? 0)));
});

test('only the front message of a collapsed stack can be reached, and a press anywhere on the bar shows all', async () => {
  const { getByRole, getByText } = await render(<Page stacked />);
  // Messages without a type count as information, hence four of that kind in the name of the bar.
  const button = getByRole('button', { name: 'Notifications Information 4' });
  const reached = async () => {
    await userEvent.click(getByRole('textbox'));
    const stops = [];
    // The name is noted after each round and before the condition is checked, so the list includes
    // After and ends with it. What has no text, in itself or in a message around it, is noted as
    // bar.
    for (let name = ''; name !== 'After'; stops.push(name)) {
      await userEvent.keyboard('{Tab}');
      name = document.activeElement?.closest('li')?.textContent || document.activeElement?.textContent || 'bar';
    }
    return stops;
  };
  await expect.element(button).toHaveAttribute('aria-expanded', 'false');
  // Messages behind the front one are inert while the stack is collapsed, so Tab goes from Share
  // straight to the bar.
  expect(await reached()).toEqual(['Share', 'bar', 'After']);

  // Presses the text, not the button, to show that the whole bar takes the press.
  await userEvent.click(getByText('Notifications'));
  await expect.element(button).toHaveAttribute('aria-expanded', 'true');
  expect(await reached()).toEqual([...names, 'bar', 'After']);

  await userEvent.click(button);
  await expect.element(button).toHaveAttribute('aria-expanded', 'false');
});

test('news do not cover a message that has the focus', async () => {
  const { getByRole } = await render(<Page stacked />);
  const first = getByRole('group', { name: 'Share' });
  (first.element() as HTMLElement).focus();
  // News comes in at the front and moves Share from place 0 to 1. A collapsed stack would cover it
  // there and make it inert, so the stack opens instead.
  await userEvent.hover(getByRole('button', { name: 'After' }));
  await expect.element(getByRole('group', { name: 'News' })).toBeVisible();
  await expect.element(first).toHaveFocus();
});

test('a collapsed stack shows an edge of two messages behind the front one, and its bar takes no room of its own', async () => {
  const { container, getByRole } = await render(<Page stacked />);
  // Boxes measured while something still moves would give places in between.
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  const [front, ...others] = [...container.querySelectorAll('li')].map((item) => item.getBoundingClientRect());
  // Left and bottom edge, measured from the front message: the second lies 10 px further in and 8
  // px lower, the third 20 and 16.
  const place = (box?: DOMRect) => [Number(box?.left) - Number(front?.left), Number(box?.bottom) - Number(front?.bottom)];
  expect(front?.height).toBe(48);
  expect(others.slice(0, 2).map(place)).toEqual([
    [10, 8],
    [20, 16],
  ]);
  // Three messages can be seen, so the fourth, at place 3, takes no height.
  expect(others.at(-1)?.height).toBe(0);
  const bar = container.querySelector('ul + div')?.getBoundingClientRect();
  // The bar ends 5 px below the lowest edge, which is itself 16 px below the front message. The
  // next button starts right there.
  expect([bar?.height, bar?.bottom]).toEqual([32, Number(front?.bottom) + 16 + 5]);
  expect(getByRole('button', { name: 'After' }).element().getBoundingClientRect().top).toBe(bar?.bottom);
});

test('a floating message has one line until the pointer comes to it, and the bar waits for the pointer then', async () => {
  const content = 'Another device already uses this address. Choose another one, or ask who has it.';
  const items = names.map((id) => ({ id, content, action: <Button>Try again</Button>, onDismiss: () => {} }));
  const { getByRole, getByText } = await render(
    <Kit motionOff>
      <div style={{ position: 'fixed', inset: '0 0 auto', inlineSize: 400 }}>
        <Flashbar stacked floating items={items} />
      </div>
      <input style={{ marginBlockStart: 300 }} />
    </Kit>,
  );
  const front = getByRole('listitem').first();
  const action = front.getByRole('button', { name: 'Try again' });
  const bar = getByText('Notifications');
  const topOf = (part: typeof bar) => part.element().getBoundingClientRect().top;
  const height = () => front.element().getBoundingClientRect().height;
  // With the pointer outside the flashbar no message counts as read, so each is cut to one line.
  await userEvent.hover(getByRole('textbox'));
  await expect.poll(height).toBe(48);
  const actionTop = topOf(action);

  await userEvent.hover(action);
  await expect.poll(height).toBeGreaterThan(60);
  // The message grows under the pointer, but its action must stay where the operator is about to
  // press.
  expect(topOf(action)).toBe(actionTop);
  const barTop = topOf(bar);
  // The bar lies inside the same root as the messages, so going there is not leaving. The message
  // stays open, and the bar does not slip away.
  await userEvent.hover(bar);
  expect(topOf(bar)).toBe(barTop);
  await userEvent.hover(getByRole('textbox'));
  await expect.poll(height).toBe(48);
});

test('an open floating stack scrolls in a low window, and closes when the focus goes to the page under it', async () => {
  const items = Array.from({ length: 30 }, (_, index) => ({ id: `${index}`, content: `Share ${index}`, onDismiss: () => {} }));
  const { getByRole } = await render(
    <>
      <div style={{ position: 'fixed', inset: '0 0 auto' }}>
        <Flashbar stacked floating items={items} />
      </div>
      <input />
    </>,
  );
  const bar = getByRole('button', { name: /^Notifications/ });
  await userEvent.click(bar);
  await expect.element(bar).toHaveAttribute('aria-expanded', 'true');
  // The bar comes after the list, so its lower edge within the window shows that thirty messages
  // do not push it out.
  await expect.poll(() => bar.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(innerHeight);
  // The focus is still inside the stack here, so it stays open. The field after it lies under the
  // same child of the body but outside the stack, which closes it.
  getByRole('button', { name: 'Dismiss' }).last().element().focus();
  await expect.element(bar).toHaveAttribute('aria-expanded', 'true');
  getByRole('textbox').element().focus();
  await expect.element(bar).toHaveAttribute('aria-expanded', 'false');
});

test('each message is announced once, errors at once, and work in progress again when it is done', async () => {
  // The texts that the live region of that kind holds now, in order.
  const said = (kind: string) =>
    [...(document.querySelector(`[data-live-announcer] [aria-live="${kind}"]`)?.children ?? [])].map(({ textContent }) => textContent);
  const upload = { id: 'upload', header: 'Upload', content: '4.3.0' };
  const { rerender } = await render(<Flashbar items={[{ ...upload, type: 'in-progress' }]} />);
  // Only a change of type is announced, so the new content with 40% must not be heard.
  await rerender(<Flashbar items={[{ ...upload, type: 'in-progress', content: '4.3.0, 40%' }]} />);
  await rerender(
    <Flashbar
      items={[
        { id: 'log', type: 'error', content: 'Log not saved' },
        { ...upload, type: 'success' },
      ]}
    />,
  );
  await expect.poll(() => said('assertive')).toEqual(['Error: Log not saved']);
  // Earlier tests may have left polite texts, so only the last two count. The header and the
  // content are on lines of their own, hence the white space between them.
  expect(said('polite').slice(-2)).toEqual([
    expect.stringMatching(/^In progress: Upload\s4.3.0$/),
    expect.stringMatching(/^Done: Upload\s4.3.0$/),
  ]);
});

test('a message whose action goes, as what was in progress is done, keeps the focus', async () => {
  const upload = { id: 'upload', header: 'Upload' };
  const { getByRole, rerender } = await render(<Flashbar items={[{ ...upload, type: 'in-progress', action: <Button>Cancel</Button> }]} />);
  getByRole('button').element().focus();
  // The id is the same, so the message stays while its focused button goes. The focus moves to the
  // message itself.
  await rerender(<Flashbar items={[{ ...upload, type: 'success' }]} />);
  await expect.element(getByRole('group')).toHaveFocus();
});

test('after a dialog whose opener went with its message, the focus is near where that was', async () => {
  const page = (items: FlashMessage[], isOpen: boolean) => (
    <>
      <Flashbar items={items} />
      <button type="button">After</button>
      {isOpen && (
        <Modal header="Cancel the upload?" onClose={() => {}}>
          <input />
        </Modal>
      )}
    </>
  );
  const upload = { id: 'upload', header: 'Upload', action: <Button>Cancel</Button> };
  const { getByRole, rerender } = await render(page([upload], false));
  // The dialog opens with the focus on Cancel, which makes that button its opener.
  getByRole('button', { name: 'Cancel' }).element().focus();
  await rerender(page([upload], true));
  await expect.element(getByRole('textbox')).toHaveFocus();
  await rerender(page([], true));
  // The leaving message must be out of the document before the dialog closes, or its button would
  // still be there.
  await expect.poll(() => document.querySelectorAll('li').length).toBe(0);
  await rerender(page([], false));
  await expect.element(getByRole('button', { name: 'After' })).toHaveFocus();
});
