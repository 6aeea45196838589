/*
 * Checks the computed look of a `Toggle`: the colours of its track and handle in each state, and
 * the side on which the handle stands. Both tests start from the element with the role `switch`,
 * take its parent as the track and the first child of that parent as the handle, so they depend on
 * this nesting.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Toggle } from './toggle.tsx';

const white = 'rgb(255, 255, 255)';
const grey = 'rgb(213, 219, 219)';
const tint = 'rgb(153, 203, 228)';

// Disabled wins over read-only: the last row, with both, expects the same tint and white handle as
// the row that is checked and disabled.
test.each([
  [{ checked: false }, 'rgb(84, 91, 100)', white, true],
  [{ checked: true }, 'rgb(0, 115, 187)', white, true],
  [{ checked: false, disabled: true }, grey, white, false],
  [{ checked: true, disabled: true }, tint, white, false],
  [{ checked: false, readOnly: true }, grey, white, false],
  [{ checked: true, readOnly: true }, grey, 'rgb(104, 112, 120)', false],
  [{ checked: true, readOnly: true, disabled: true }, tint, white, false],
])('the colours of %o', async (props, track, handle, hasShadow) => {
  const { getByRole } = await render(<Toggle aria-label="Remote access" onChange={() => {}} {...props} />);
  const control = getByRole('switch').element().parentElement as Element;
  const { backgroundColor, boxShadow } = getComputedStyle(control.firstElementChild as Element);
  expect([getComputedStyle(control).backgroundColor, backgroundColor, boxShadow !== 'none']).toEqual([track, handle, hasShadow]);
});

// The distance is measured from the left edge in both directions, so the end is 10 in `ltr` but 2
// in `rtl`.
test.each([
  ['ltr', 10],
  ['rtl', 2],
])('in %s text the handle of a toggle that is on stands at the end', async (dir, left) => {
  const { getByRole } = await render(
    <div dir={dir} className="brennui-motion-disabled">
      <Toggle aria-label="Remote access" checked onChange={() => {}} />
    </div>,
  );
  const control = getByRole('switch').element().parentElement as Element;
  expect((control.firstElementChild as Element).getBoundingClientRect().x - control.getBoundingClientRect().x).toBe(left);
});
