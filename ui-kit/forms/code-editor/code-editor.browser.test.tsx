/*
 * Runs the code editor with the real Ace package in a browser. Most tests render it, wait until
 * the package has loaded, and then compare three things: what the operator can see or focus, what
 * the Ace instance holds, and what `onChange` was told. The helpers at the top give a field with
 * an owner for the value, and the way from the page to the Ace instance.
 */
import type { Ace } from 'ace-builds';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from '../../display/modal/modal.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { CodeEditor } from './code-editor.tsx';

function Settings({ first, language, onChange }: { first: string; language: string; onChange: (value: string) => void }) {
  const [value, setValue] = useState(first);
  const change = (next: string) => {
    setValue(next);
    onChange(next);
  };
  return (
    <FieldWrapper label="Settings">
      <CodeEditor value={value} onChange={change} language={language} height={200} />
    </FieldWrapper>
  );
}

/** The embedded editor, which is loaded by and by. */
async function findEditor() {
  const text = page.getByRole('textbox');
  await expect.element(text).toBeInTheDocument();
  // Ace keeps its editor in `env` on the container, which is the parent of the hidden text area.
  return (text.element().parentElement as unknown as { env: { editor: Ace.Editor } }).env.editor;
}

async function open(first = '', language = 'json') {
  const onChange = vi.fn();
  await render(<Settings {...{ first, language, onChange }} />);
  return { onChange, editor: await findEditor() };
}
const wrong = '{\n  "device": "Harbour 3",\n  "ports": [8080,]\n}';
/**
 * Polls, because the focus may move only some time after the key. A part of the label is enough to
 * match.
 */
const hasFocus = (name: string) => expect.poll(() => document.activeElement?.getAttribute('aria-label')).toMatch(name);

test('the keyboard gets into the text, and out of it', async () => {
  const { onChange, editor } = await open();
  // The first stop is the line numbers, the second the text, which takes keys only after Enter.
  await userEvent.keyboard('{Tab}{Tab}');
  await hasFocus('Press Enter to edit');
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => editor.isFocused()).toBe(true);
  // Within the text Tab would be typed, so Escape has to come first. Then Tab leaves the editor as
  // a whole.
  await userEvent.keyboard('true{Escape}{Tab}');
  expect(onChange).toHaveBeenLastCalledWith('true');
  await expect.element(page.getByRole('textbox', { name: 'Settings' })).toBeInTheDocument();
  expect(editor.container.contains(document.activeElement)).toBe(false);
});

test('an error leads from the line numbers and from the list to its place in the text', async () => {
  const { editor } = await open(wrong);
  const tab = page.getByRole('button', { name: '1 error' });
  await expect.element(tab).toHaveAttribute('aria-expanded', 'false');
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.poll(() => document.activeElement?.getAttribute('role')).toBe('button');
  await userEvent.keyboard('{ArrowLeft}');
  await hasFocus('Error in line 3');
  await userEvent.keyboard('{Enter}');
  await expect.element(tab).toHaveAttribute('aria-expanded', 'true');
  expect(editor.getCursorPosition()).toEqual({ row: 2, column: 16 });

  // Moves the cursor away, or the check below would pass with the position left from before.
  // `gotoLine` counts from 1, the cursor position from 0.
  editor.gotoLine(1);
  const row = page.getByRole('row', { name: 'Trailing comma' });
  (row.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  expect(editor.isFocused()).toBe(true);
  expect(editor.getCursorPosition()).toEqual({ row: 2, column: 16 });

  (row.element() as HTMLElement).focus();
  await userEvent.keyboard('{Escape}');
  await expect.element(row).not.toBeInTheDocument();
  // Closing the list removes the focused row, so the focus must go back to the button that opens
  // the list.
  expect(document.activeElement).toBe(tab.element());
});

const at = (type: string, text: string, column?: number) => ({ row: 1, column, type, text }) as Ace.Annotation;

// Each case gives the annotations, the text of the highlighted row and the column of the cursor.
// An error wins even when it comes second; among warnings the first in the list wins, so column 3
// and not 1. Without a column the cursor goes to 0, and a hint highlights nothing.
test.each([
  ['an error after a warning', [at('warning', 'Unused', 2), at('error', 'Unknown', 4)], 'Unknown', 4],
  ['two warnings', [at('warning', 'Unused', 3), at('warning', 'Old', 1)], 'Unused', 3],
  ['an error without a column', [at('error', 'Unknown')], 'Unknown', 0],
  ['nothing but a hint', [at('info', 'Short')], undefined, 0],
])('a press on the number of a line with %s', async (_what, annotations, shown, column) => {
  const { editor } = await open('one\nlonger\nthree', 'text');
  editor.session.setAnnotations(annotations);
  // The listener for changed annotations has already dropped the hints by the time
  // `setAnnotations` returns.
  expect(editor.session.getAnnotations()).toEqual(annotations.filter(({ type }) => type !== 'info'));
  await userEvent.click(page.getByText('2', { exact: true }).first());
  expect(editor.getCursorPosition()).toEqual({ row: 1, column });
  const highlighted = page
    .getByRole('row')
    .elements()
    .find((row) => row.className.includes('highlighted'));
  expect(highlighted?.textContent?.replace(/^Line 2, column \d/, '')).toBe(shown);
  editor.setValue('');
  expect(editor.session.getAnnotations()).toEqual([]);
});

test('one line has the cursor, unless whole lines are selected or the editor is as high as its only line', async () => {
  const { editor } = await open('one\ntwo\nthree', 'text');
  // Reads the markers of the session, as Ace draws the active line from these.
  const activeRows = () =>
    Object.values(editor.session.getMarkers())
      .filter(({ clazz }) => clazz === 'ace_active-line')
      .map(({ range }) => range?.start);
  editor.gotoLine(3, 2);
  expect(activeRows()).toEqual([{ row: 2, column: 0 }]);
  editor.selectAll();
  expect(activeRows()).toEqual([]);
  editor.clearSelection();
  // In this style the selection ends within a line, so the line with the cursor stays marked even
  // though several are selected.
  editor.setSelectionStyle('text');
  editor.selectAll();
  expect(activeRows()).toHaveLength(1);
  // With `maxLines` set, no more than one line as minimum and a single line of text, the editor
  // counts as an input. The 1 in `setValue` puts the cursor at the end and leaves nothing
  // selected.
  editor.setOptions({ minLines: 1, maxLines: 5 });
  editor.setValue('one', 1);
  expect(activeRows()).toEqual([]);
});

test('a value from outside is no change of the operator, who cannot undo it', async () => {
  const onChange = vi.fn();
  const editorWith = (value: string) => <CodeEditor aria-label="Script" value={value} onChange={onChange} language="sh" />;
  const { rerender } = await render(editorWith('date'));
  const editor = await findEditor();
  // Ace splits the text at either kind of line end and joins it with a plain newline, so the value
  // read back differs from the one given.
  await rerender(editorWith('date\r\nuptime'));
  expect(editor.getValue()).toBe('date\nuptime');
  editor.undo();
  expect(editor.getValue()).toBe('date\nuptime');
  expect(onChange).not.toHaveBeenCalled();
});

function SlowOwner() {
  const [value, setValue] = useState('');
  // Hands the value back 20 ms late, so the editor is for a while ahead of its own prop.
  return <CodeEditor aria-label="Script" value={value} onChange={(next) => setTimeout(setValue, 20, next)} language="sh" autoFocus />;
}

test('what is typed stays, with the cursor behind it, though the owner of the value takes its time', async () => {
  await render(<SlowOwner />);
  const editor = await findEditor();
  for (const letter of 'date') {
    await userEvent.keyboard(letter);
    // Longer than the delay of the owner, so each letter makes its full round before the next.
    // Writing the old value back in between would lose it.
    await new Promise((resolve) => setTimeout(resolve, 60));
  }
  expect(editor.getValue()).toBe('date');
});

test('a press on a suggestion leaves the dialog open that the editor is in', async () => {
  const onClose = vi.fn();
  const onChange = vi.fn();
  await render(<button type="button">Open</button>);
  await userEvent.click(page.getByText('Open'));
  // The first line is empty and has the cursor. The only word to suggest comes from the second, so
  // accepting it gives "uptime" twice.
  await render(
    <Modal header="Script" onClose={onClose}>
      <CodeEditor aria-label="Script" value={'\nuptime'} onChange={onChange} language="text" autoFocus />
    </Modal>,
  );
  const editor = await findEditor();
  // The command exists only once the language tools have loaded, which is later than the editor
  // itself.
  await expect.poll(() => editor.commands.byName.startAutocomplete).toBeDefined();
  editor.execCommand('startAutocomplete');
  await userEvent.click(page.getByLabelText('uptime, local'), { force: true });
  expect(onChange).toHaveBeenLastCalledWith('uptime\nuptime');
  expect(onClose).not.toHaveBeenCalled();
});
