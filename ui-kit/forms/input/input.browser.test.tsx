/*
 * Checks in a real browser what depends on layout, focus and the editing commands of the page:
 * clearing a search, the place of the text next to a wider border, and which background wins in a
 * field with its own look.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Input, type InputProps } from './input.tsx';

/**
 * The owner of the text. What it holds is shown in the output, with a word for the empty text, so
 * a test can tell whether the owner heard of a change and not just whether the field looks empty.
 */
function Search() {
  const [text, setText] = useState('harbour');
  return (
    <>
      <Input type="search" aria-label="Search" value={text} onChange={({ target }) => setText(target.value)} />
      <output>{text || 'everything'}</output>
    </>
  );
}

test('clearing a search tells its owner, keeps the focus in the field, and can be undone', async () => {
  const { getByRole } = await render(<Search />);
  await userEvent.click(getByRole('button', { name: 'Clear' }));
  await expect.element(getByRole('status')).toHaveTextContent('everything');
  await expect.element(getByRole('searchbox')).toHaveFocus();
  // The clear button is the only button here, and it goes away with the text.
  expect(getByRole('button').elements()).toEqual([]);
  // Undo works only because the text was deleted by an editing command, which the browser records.
  await userEvent.keyboard('{Control>}z{/Control}');
  await expect.element(getByRole('status')).toHaveTextContent('harbour');
});

test.each<[string, InputProps]>([
  ['without a picture', {}],
  ['with a picture', { icon: 'search' }],
])('the text of a field %s stands still when it becomes invalid', async (_which, props) => {
  // The text begins after border and padding together. The invalid border is 4px wide, so its
  // padding must give up just what the border gains, or the text would jump.
  const textStart = (input: Element) => {
    const { borderInlineStartWidth, paddingInlineStart } = getComputedStyle(input);
    return Number.parseFloat(borderInlineStartWidth) + Number.parseFloat(paddingInlineStart);
  };
  const { getByRole } = await render(
    <>
      <Input aria-label="Valid" {...props} />
      <Input aria-label="Invalid" status="invalid" {...props} />
    </>,
  );
  const [valid, invalid] = getByRole('textbox').elements() as [HTMLElement, HTMLElement];
  expect(getComputedStyle(invalid).borderInlineStartWidth).toBe('4px');
  expect(textStart(invalid)).toBe(textStart(valid));
});

// Hovering keeps the field's own colour, focus does not: there `token` stands for the background
// that the plain field shows at that moment.
test.each([
  ['hovered', 'hover', '#5b2a86'],
  ['focused', 'click', 'token'],
] as const)('a field with a colour of its own that is %s', async (_how, action, colour) => {
  const { getByRole } = await render(
    <>
      <Input aria-label="Plain" />
      <Input aria-label="Own" look={{ 'background-default': '#5b2a86' }} />
    </>,
  );
  const [plain, own] = getByRole('textbox').elements() as [HTMLElement, HTMLElement];
  await userEvent[action](own);
  // #5b2a86 in the notation of computed styles: 5b is 91, 2a is 42 and 86 is 134.
  expect(getComputedStyle(own).backgroundColor).toBe(colour === 'token' ? getComputedStyle(plain).backgroundColor : 'rgb(91, 42, 134)');
});
