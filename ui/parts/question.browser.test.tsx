/*
 * Tests Question in a browser: what must be typed before it can be confirmed, what becomes of an
 * act under way when its page is left, and what happens when its page is hidden and shown again.
 * The later tests open it through Asking, which keeps the open state that `onClose` must reset.
 */
import { Activity, StrictMode, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../ui-kit/kit.tsx';
import { places } from '../place.ts';
import { Question } from './question.tsx';

// The place in the hash would otherwise carry over into the next test.
afterEach(() => {
  location.hash = '';
});

test.each([
  ['web-cache ', 'web-cache'],
  ['web  cache', 'web cache'],
  ['web\u00a0cache\u200b', 'web cache'],
  ['Kranfu\u0308hrer', 'Kranf\u00fchrer'],
])('%j is confirmed by typing what it looks like', async (name, typed) => {
  await render(
    <Kit>
      <Question title="Delete it?" act="Delete" typeToConfirm={name} onConfirm={async () => {}} onClose={() => {}}>
        Its data are deleted.
      </Question>
    </Kit>,
  );
  const act = page.getByRole('button', { name: 'Delete' });
  // One character short of the name must not be enough.
  await userEvent.fill(page.getByRole('textbox'), typed.slice(0, -1));
  await expect.element(act).toBeDisabled();
  await userEvent.fill(page.getByRole('textbox'), typed);
  await expect.element(act).toBeEnabled();
});

/** A page with a button that opens a question. */
function Asking({ onConfirm }: { onConfirm: () => Promise<unknown> }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Ask
      </button>
      {isOpen && (
        <Question title="Restart Harbour 3?" act="Restart" onConfirm={onConfirm} onClose={() => setOpen(false)}>
          It takes five minutes.
        </Question>
      )}
    </>
  );
}

const ask = () => userEvent.click(page.getByRole('button', { name: 'Ask' }));
const act = page.getByRole('button', { name: 'Restart' });

test('what was confirmed is known when its question is opened again on that page, and on no other', async () => {
  let end = () => {};
  // `end` is set as soon as the act runs, so the test decides when it finishes. Closing the
  // question and unmounting the page leave it pending.
  const restart = vi.fn(() => new Promise<void>((resolve) => (end = resolve)));
  const visit = (place: string) => {
    location.hash = place;
    return render(<Asking onConfirm={restart} />, { wrapper: Kit });
  };
  const first = await visit(places.startFileShare('3'));
  await ask();
  await userEvent.click(act);
  await userEvent.click(page.getByText('Close', { exact: true }));
  await first.unmount();

  const other = await visit(places.device('4', 'services'));
  await ask();
  await expect.element(act).not.toHaveAttribute('aria-disabled');
  await other.unmount();

  // Not the place where the act began, but one of the same device, "3"; there it must still be
  // shown as under way.
  await visit(places.device('3', 'services'));
  await ask();
  await expect.element(act).toHaveAttribute('aria-disabled');
  end();
  await expect.element(act).not.toBeInTheDocument();
  // Opening the question again only shows the running act and does not start a second one.
  expect(restart).toHaveBeenCalledOnce();
});

test('a question does not come back with a page that was hidden', async () => {
  const shown = (mode: 'visible' | 'hidden') => (
    <StrictMode>
      <Activity mode={mode}>
        <Asking onConfirm={async () => {}} />
      </Activity>
    </StrictMode>
  );
  const { rerender } = await render(shown('visible'), { wrapper: Kit });
  await ask();
  // StrictMode runs effects twice on mount, which must not be taken for a page shown again and
  // close the question.
  await expect.element(act).toBeVisible();
  await rerender(shown('hidden'));
  // A lookup by role skips hidden elements, so this alone does not prove that the question was
  // closed. The check after the page is visible again does, since Activity keeps the state of
  // Asking.
  await expect.element(act).not.toBeInTheDocument();
  await rerender(shown('visible'));
  await expect.element(page.getByRole('button', { name: 'Ask' })).toBeVisible();
  await expect.element(act).not.toBeInTheDocument();
  await ask();
  await expect.element(act).toBeVisible();
});
