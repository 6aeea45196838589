/*
 * Measures the first hotspot of the example in a real browser: how far around it a press still
 * counts, how it changes under the pointer, and what its focus ring looks like.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import Hotspots from './hotspot.example.tsx';

test('a hotspot answers to a press 4px beside it, and its ring is a circle 2px outside', async () => {
  await render(
    <Kit>
      <Hotspots />
    </Kit>,
  );
  const hotspot = page.getByRole('button', { name: 'Hint: Choose an address' });
  await expect.element(hotspot).toBeVisible();
  const element = hotspot.element();
  const { left, top, width } = element.getBoundingClientRect();
  expect(width).toBe(16);
  // The first point is 3px outside the corner and still hits the button. The second is 5px to the
  // left, halfway down the 16px, and misses it.
  expect(document.elementFromPoint(left - 3, top - 3)).toBe(element);
  expect(document.elementFromPoint(left - 5, top + 8)).not.toBe(element);

  const stroke = () => getComputedStyle(element.firstElementChild as Element).stroke;
  const atRest = stroke();
  await userEvent.hover(hotspot);
  expect(stroke()).not.toBe(atRest);

  // The first Tab lands on the button "Choose address", because `MarkerPlacement` renders its
  // children before the marker.
  await userEvent.tab();
  await userEvent.tab();
  await expect.element(hotspot).toHaveFocus();
  // The ring is drawn by `::before`: 16px and 2px on either side make 20px.
  const { inlineSize, borderRadius, boxShadow } = getComputedStyle(element, '::before');
  expect({ inlineSize, borderRadius }).toEqual({ inlineSize: '20px', borderRadius: '50%' });
  expect(boxShadow).not.toBe('none');
});
