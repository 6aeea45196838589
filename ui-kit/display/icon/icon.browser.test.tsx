/*
 * Checks in a real browser, where drawings have a measured size and styles are computed, that the
 * pictures fit their box, turn with the direction of the text and are looked up safely by name.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { type IconName, icons } from '../../icons/icons.tsx';
import { Icon } from './icon.tsx';

test('every picture fills its box, and none leaves it', async () => {
  const { container } = await render((Object.keys(icons) as IconName[]).map((name) => <Icon key={name} name={name} title={name} />));
  const drawings = [...container.querySelectorAll('svg')];
  // An exact count, so it has to change together with the set of pictures.
  expect(drawings).toHaveLength(135);
  const strange = drawings.filter((drawing) => {
    const { x, y, width, height } = drawing.getBBox();
    // The box is 16 units wide and high, with 0.1 to spare. A drawing at 1,5 of 14 by 7 ends at
    // 15,12 and passes.
    const isInside = Math.min(x, y) > -0.1 && Math.max(x + width, y + height) < 16.1;
    // Only the longer side has to reach 6, so a flat dash is fine.
    return !isInside || Math.max(width, height) < 6;
  });
  // Compares titles, so that a failure names the pictures.
  expect(strange.map((drawing) => drawing.parentElement?.title)).toEqual([]);
});

test('a picture that points sideways turns round in right-to-left text', async () => {
  const { getByTitle } = await render(
    <div dir="rtl">
      <Icon name="angle-right" title="on" />
      <Icon name="angle-down" title="down" />
    </div>,
  );
  // The -1 mirrors the picture from left to right and leaves its height alone.
  expect(getComputedStyle(getByTitle('on').element()).transform).toBe('matrix(-1, 0, 0, 1, 0, 0)');
  expect(getComputedStyle(getByTitle('down').element()).transform).toBe('none');
});

// Every plain object inherits `constructor`, so a lookup that did not ask for own keys would find
// a function here.
test('a name that the kit does not have leaves the box empty', async () => {
  const { container } = await render(<Icon name={'constructor' as IconName} />);
  expect(container.querySelector('span')?.childNodes).toHaveLength(0);
});
