/*
 * Compares the whole inline style that `positionDropdown` writes, so that a missing inset and one
 * too many both fail.
 */
import { expect, test } from 'vitest';
import { type DropdownPosition, positionDropdown } from './position-dropdown.ts';

// The page is scrolled by 300, which counts only in the page: 300 + 232 = 532 below the trigger,
// 300 + 200 = 500 above it. At its end, 250 - 300.5 gives -50.5.
test.each<[string, Partial<DropdownPosition['position']> & { isMobile?: boolean }, string]>([
  ['under the trigger', {}, 'position: fixed; inset-block-start: 232px; inset-inline-start: 50px;'],
  ['over it', { dropBlockStart: true }, 'position: fixed; inset-block-end: calc(100% - 200px); inset-inline-start: 50px;'],
  ['at its end', { dropInlineStart: true }, 'position: fixed; inset-block-start: 232px; inset-inline-start: calc(-50.5px);'],
  ['in the page', { isMobile: true }, 'position: absolute; inset-block-start: 532px; inset-inline-start: 50px;'],
  [
    'in the page over it',
    { isMobile: true, dropBlockStart: true },
    'position: absolute; inset-block-end: calc(100% - 500px); inset-inline-start: 50px;',
  ],
])('a panel stands %s', (_where, { isMobile = false, ...position }, style) => {
  // Without a page this tall, the scroll to 300 would stop short.
  document.body.style.blockSize = '3000px';
  scrollTo(0, 300);
  // A new element for each row, as insets of an earlier call would stay. Its half pixel shows
  // whether the width is taken unrounded.
  const dropdownElement = document.createElement('div');
  dropdownElement.innerHTML = '<div style="inline-size: 300.5px"></div>';
  document.body.append(dropdownElement);
  positionDropdown({
    position: { dropBlockStart: false, dropInlineStart: false, ...position },
    dropdownElement,
    triggerRect: { insetBlockStart: 200, insetBlockEnd: 232, insetInlineStart: 50, insetInlineEnd: 250 },
    isMobile,
  });
  expect(dropdownElement.style.cssText).toBe(style);
});
