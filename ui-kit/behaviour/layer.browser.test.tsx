/*
 * Opens real layers in a browser, alone, nested or side by side, and checks after keys, presses
 * and re-renders which are still open and what has the focus. `Opener` joins a button to its layer
 * and puts its children inside that layer, so that nested ones build a stack; `openAll` opens such
 * a stack of three. Results are read from the page through `dialogs` and `focused`. The focus
 * comes back a frame after a layer closes, so it is polled for after a close.
 */
import { Activity, createRef, type ReactNode, useRef, useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Layer, placeInWindow } from './layer.tsx';

function Opener({ name, modal, children }: { name: string; modal?: boolean; children?: ReactNode }) {
  const opener = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button type="button" ref={opener} onClick={() => setOpen(!isOpen)}>
        Open {name}
      </button>
      {isOpen && (
        <Layer opener={opener} modal={modal} onClose={() => setOpen(false)}>
          <div role="dialog" aria-label={name} tabIndex={-1}>
            {children}
            <button type="button">In {name}</button>
          </div>
        </Layer>
      )}
    </>
  );
}

const dialogs = () => [...document.querySelectorAll('[role="dialog"]')].map((dialog) => dialog.getAttribute('aria-label'));
const focused = () => document.activeElement?.textContent;

async function openAll() {
  await render(
    <Opener name="form" modal>
      <Opener name="editor">
        <Opener name="list" />
      </Opener>
    </Opener>,
  );
  for (const name of ['form', 'editor', 'list']) await userEvent.click(page.getByRole('button', { name: `Open ${name}` }));
  await userEvent.click(page.getByRole('button', { name: 'In list' }));
}

test('Escape closes one layer at a time, the innermost first, and gives the focus back to what opened it', async () => {
  await openAll();
  const steps = [];
  // `left` is the number of layers open before the press: with 3, Escape has to leave 2. The step
  // is noted only once the focus is back.
  for (let left = 3; left > 0; left -= 1) {
    await userEvent.keyboard('{Escape}');
    await expect.poll(dialogs).toHaveLength(left - 1);
    await expect.poll(focused).toMatch(/^Open/);
    steps.push([focused(), dialogs()]);
  }
  expect(steps).toEqual([
    ['Open list', ['form', 'editor']],
    ['Open editor', ['form']],
    ['Open form', []],
  ]);
});

test('a press outside closes only the innermost layer, and a press on its opener leaves it closed', async () => {
  await openAll();
  await userEvent.click(page.getByRole('button', { name: 'In editor' }));
  await expect.poll(dialogs).toEqual(['form', 'editor']);
  // This opener lies outside the editor's layer but is exempt from closing it. Were it not, the
  // press would close the layer and the click, finding it closed, would open it again.
  await userEvent.click(page.getByRole('button', { name: 'Open editor' }));
  await expect.poll(dialogs).toEqual(['form']);
});

test('a dialog that comes back with its page lies below the one that was opened meanwhile', async () => {
  const show = (mode: 'visible' | 'hidden') => (
    <>
      <Activity mode={mode}>
        <Opener name="form" modal />
      </Activity>
      <Opener name="question" modal />
    </>
  );
  const { rerender } = await render(show('visible'));
  await userEvent.click(page.getByRole('button', { name: 'Open form' }));
  await rerender(show('hidden'));
  await userEvent.click(page.getByRole('button', { name: 'Open question' }));
  // Hiding ran the clean-up of the form's effects, so only the question is in `closable`. On its
  // return the form is put in before it, as the question follows it in the document: [form,
  // question]. Put at the end, it would take the next Escape.
  await rerender(show('visible'));
  await userEvent.click(page.getByRole('button', { name: 'In question' }));
  expect(dialogs()).toEqual(['form', 'question']);
  await userEvent.keyboard('{Escape}');
  await expect.poll(dialogs).toEqual(['form']);
  await userEvent.click(page.getByRole('button', { name: 'In form' }));
});

test('a press on a text of the dialog around a layer gives the focus back, too', async () => {
  await render(
    <Opener name="form" modal>
      <p>Name</p>
      <Opener name="list" />
    </Opener>,
  );
  for (const name of ['form', 'list']) await userEvent.click(page.getByRole('button', { name: `Open ${name}` }));
  await userEvent.click(page.getByRole('button', { name: 'In list' }));
  // The text cannot take the focus, so the dialog around it does. `useWayBack` finds the opener
  // inside that dialog and moves the focus on to it.
  await userEvent.click(page.getByText('Name'));
  await expect.poll(dialogs).toEqual(['form']);
  await expect.poll(focused).toBe('Open list');
});

test('a press in what lies over a layer, but takes no part, leaves the layer open', async () => {
  await render(
    <Opener name="form">
      <Layer opener={createRef()}>The device is locked.</Layer>
    </Opener>,
  );
  await userEvent.click(page.getByRole('button', { name: 'Open form' }));
  // Without `onClose` the inner layer carries the mark that keeps a press on it from counting as
  // outside of the form.
  await userEvent.click(page.getByText('The device is locked.'));
  await userEvent.click(page.getByRole('button', { name: 'In form' }));
  expect(dialogs()).toEqual(['form']);
});

test.each([
  ['a layer leaves the focus where it is', false, 'Open form'],
  ['a modal layer takes the focus and keeps it', true, 'In form'],
])('%s, and Escape closes it', async (_what, modal, focusAfter) => {
  await render(<Opener name="form" modal={modal} />);
  await userEvent.keyboard('{Tab}{Enter}');
  expect(focused()).toBe(focusAfter);
  // `In form` is the only stop for Tab in the dialog, so both presses have to come round to it.
  if (modal) await userEvent.keyboard('{Tab}{Tab}');
  expect(focused()).toBe(focusAfter);
  await userEvent.keyboard('{Escape}');
  await expect.poll(dialogs).toEqual([]);
  await expect.poll(focused).toBe('Open form');
});

test('a list that is opened right after Tab leaves the layer that it was opened from', async () => {
  await render(
    <Opener name="form">
      <Opener name="list" />
    </Opener>,
  );
  await userEvent.click(page.getByRole('button', { name: 'Open form' }));
  const opener = page.getByRole('button', { name: 'Open list' }).element() as HTMLElement;
  opener.focus();
  // Keys that had to wait for a busy page come all at once.
  opener.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }));
  // The click comes before the frame in which the Tab listener checks the focus. By then the list
  // is last in `closable`, so the form must stay.
  opener.click();
  await Promise.resolve();
  (page.getByRole('button', { name: 'In list' }).element() as HTMLElement).focus();
  // The first frame runs that check, the second leaves time for a wrong close to show.
  await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
  expect(dialogs()).toEqual(['form', 'list']);
});

/**
 * The `key` makes the dialog a new layer, not an update of the menu's: the button that had the
 * focus goes with the menu, and the way back has to be found through the removed layer's opener.
 */
function Menu() {
  const opener = useRef<HTMLButtonElement>(null);
  const [shown, show] = useState<'menu' | 'dialog'>();
  return (
    <>
      <button type="button" ref={opener} onClick={() => show('menu')}>
        Open menu
      </button>
      {shown && (
        <Layer key={shown} opener={opener} modal={shown === 'dialog'} onClose={() => show(undefined)}>
          <button type="button" onClick={() => show('dialog')}>
            In {shown}
          </button>
        </Layer>
      )}
    </>
  );
}

test('a dialog that a menu opened gives the focus back to what opened the menu', async () => {
  await render(<Menu />);
  await userEvent.click(page.getByRole('button', { name: 'Open menu' }));
  await userEvent.click(page.getByRole('button', { name: 'In menu' }));
  await expect.poll(focused).toBe('In dialog');
  await userEvent.keyboard('{Escape}');
  await expect.poll(focused).toBe('Open menu');
});

test('a layer follows the direction and the context of its opener, but is no part of a flash message', async () => {
  await render(
    <div dir="rtl" className="brennui-context-alert">
      <div className="brennui-context-flashbar-warning">
        <Opener name="list" />
      </div>
    </div>,
  );
  await userEvent.click(page.getByRole('button', { name: 'Open list' }));
  const layer = page.getByRole('dialog').element().parentElement;
  expect(layer?.dir).toBe('rtl');
  // `closest` passes over the flashbar class by its `:not` and takes the alert's further out.
  expect(layer?.className).toBe('brennui-context-alert');
});

test('a fixed box comes to its place, also within an ancestor that is transformed', async () => {
  const { getByText } = await render(
    <div style={{ transform: 'translate(40px, 30px) scale(0.5)', padding: 20 }}>
      <div>Box</div>
    </div>,
  );
  const box = getByText('Box').element() as HTMLElement;
  // At `left: 100px` the box moves by 50px, which gives the scale 0.5; each remaining distance is
  // then divided by it, so 30px to go become 60px.
  placeInWindow(box, { x: 100, y: 120 });
  const { x, y } = box.getBoundingClientRect();
  expect({ x, y }).toEqual({ x: 100, y: 120 });
});
