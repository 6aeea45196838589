/*
 * Checks the geometry of `choosePlace` with plain numbers, without a page. The table goes from the
 * wanted side through the ways to leave it to a popover too large for any side.
 */
import { expect, test } from 'vitest';
import { choosePlace, type Position } from './choose-place.ts';

const window = { width: 1000, height: 600 };
const popover = { width: 300, height: 100 };
/**
 * A box of 40 by 20 with the given point in its middle.
 */
const openerAt = (x: number, y: number) => ({ start: x - 20, end: x + 20, top: y - 10, bottom: y + 10 });

// In the first case 520 + 10 for the arrow is 530, and 300 - 22 is 278. The second would end at
// 638, past 592, so it grows upwards and starts at 560 + 22 - 100.
test.each<[string, Parameters<typeof choosePlace>, Position, { start: number; top: number }]>([
  ['on the wanted side', ['right', undefined, openerAt(500, 300), popover, window], 'right-top', { start: 530, top: 278 }],
  ["upwards at the window's end", ['right', undefined, openerAt(500, 560), popover, window], 'right-bottom', { start: 530, top: 482 }],
  ['on the other side', ['right', undefined, openerAt(900, 300), popover, window], 'left-top', { start: 570, top: 278 }],
  ['in the middle over it', ['top', undefined, openerAt(500, 300), popover, window], 'top-center', { start: 350, top: 180 }],
  ['away from the start', ['bottom', undefined, openerAt(50, 300), popover, window], 'bottom-right', { start: 28, top: 320 }],
  ['away from the end', ['bottom', undefined, openerAt(950, 300), popover, window], 'bottom-left', { start: 672, top: 320 }],
  ['where it is, while there is room', ['right', 'left-top', openerAt(500, 300), popover, window], 'left-top', { start: 170, top: 278 }],
  [
    'where there is more room, if it fits nowhere',
    ['right', undefined, openerAt(60, 200), { width: 980, height: 700 }, window],
    'bottom-responsive',
    { start: 8, top: 220 },
  ],
])('a popover stands %s', (_where, input, position, place) => {
  expect(choosePlace(...input)).toMatchObject({ position, ...place });
});

test('what fits nowhere is cut to the room there is, and still points at its opener', () => {
  // It starts at 8, so the opener's middle is 52 along and the arrow begins 10 before that. Below,
  // 600 - 8 - 220 leaves 372; above there are only 172.
  expect(choosePlace('top', undefined, openerAt(60, 200), { width: 980, height: 700 }, window)).toMatchObject({
    arrowStart: 42,
    maxHeight: 372,
  });
});
