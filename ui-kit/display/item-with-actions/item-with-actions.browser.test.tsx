/*
 * Measures where the actions end up beside content that has no place to break, once with wrapping
 * and once without.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ItemWithActions } from './item-with-actions.tsx';

test.each([
  ['beside', false],
  ['under', true],
])('a long word breaks, and the actions stay at the end of the line %s it', async (_where, wrapActions) => {
  const { getByText, getByRole } = await render(
    <ItemWithActions wrapActions={wrapActions} actions={<button type="button">Remove</button>} style={{ inlineSize: 200 }}>
      {'w'.repeat(300)}
    </ItemWithActions>,
  );
  const content = getByText(/www/).element().getBoundingClientRect();
  const button = getByRole('button').element().getBoundingClientRect();
  // Had the word not broken, it would have pushed the button past the 200 pixels.
  expect(button.right).toBe(content.left + 200);
  // One check for both cases: the button starts below the content exactly when wrapping is on.
  expect(button.top >= content.bottom).toBe(wrapActions);
});
