/*
 * Checks in a real document how one element takes over the role and names of another together with
 * the focus.
 */
import { expect, test } from 'vitest';
import { moveFocusAttributes } from './move-focus-attributes.ts';

test('what gets the focus has the role and names of what it stands for, and none of its own', () => {
  document.body.innerHTML = `
    <i role="img" aria-label="Old" aria-describedby="old" class="own"></i>
    <b role="button" aria-label="" aria-hidden="true"></b>`;
  // The target is the i element and the source the b element, in document order.
  const [target, source] = [...document.body.children] as HTMLElement[];
  if (target) moveFocusAttributes(target, source);
  // The class stays, the old label and description go, and the empty label is not carried over.
  // The source is hidden, yet the target ends up with aria-hidden false.
  expect(target?.outerHTML).toBe('<i class="own" role="button" aria-hidden="false" tabindex="0" focusable="true"></i>');
  expect(document.activeElement).toBe(target);
});
