/*
 * Checks the computed style of a focused textarea that is invalid and has a look of its own.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Textarea } from './textarea.tsx';

// The look asks for no shadow and another border colour on focus, and neither may win over the
// invalid state.
test('an invalid field shows the focus as always, and its own border colour, whatever look it is given', async () => {
  const { getByRole } = await render(
    <Textarea aria-label="Message" status="invalid" look={{ 'box-shadow-focus': 'none', 'border-color-focus': '#5b2a86' }} />,
  );
  await userEvent.click(getByRole('textbox'));
  const { boxShadow, borderColor } = getComputedStyle(getByRole('textbox').element());
  expect({ boxShadow, borderColor }).toEqual({ boxShadow: 'rgb(0, 115, 187) 0px 0px 0px 1px', borderColor: 'rgb(209, 50, 18)' });
});
