/*
 * Renders the illustration in right-to-left text under either look, and tells by the view box
 * which drawing shows and by the computed matrix that it is mirrored.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { PositionIllustration } from './position-illustration.tsx';

test.each([
  { visualRefresh: false, viewBox: '0 0 239 134' },
  { visualRefresh: true, viewBox: '0 0 230 128' },
])('with %o it is one drawing, turned round in right-to-left text', async ({ visualRefresh, viewBox }) => {
  const { container } = await render(
    <Kit visualRefresh={visualRefresh}>
      <div dir="rtl">
        <PositionIllustration position="side" />
      </div>
    </Kit>,
  );
  // Both drawings are in the page in either look, so the one the stylesheet hides is dropped
  // first.
  const shown = [...container.querySelectorAll('svg')].filter((drawing) => drawing.checkVisibility());
  expect(shown.map((drawing) => [drawing.getAttribute('viewBox'), getComputedStyle(drawing).transform])).toEqual([
    [viewBox, 'matrix(-1, 0, 0, 1, 0, 0)'],
  ]);
});
