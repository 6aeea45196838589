/*
 * Checks the exact path text for a 20px high bar at the origin, by rounded side.
 */
import { expect, test } from 'vitest';
import { roundedBarPath } from './rounded-bar-path.ts';

// At 6px wide, 4 / 6 is capped at a half, so both curves meet at x = 3.
test.each([
  ['top', 10, 4, 'M0,16L0,4Q0,0 4,0L6,0Q10,0 10,4L10,16Q10,20 10,20L0,20Q0,20 0,20Z'],
  ['top', 6, 4, 'M0,16L0,4Q0,0 3,0L3,0Q6,0 6,4L6,16Q6,20 6,20L0,20Q0,20 0,20Z'],
  ['bottom', 10, 4, 'M10,4L10,16Q10,20 6,20L4,20Q0,20 0,16L0,4Q0,0 0,0L10,0Q10,0 10,0Z'],
  ['left', 10, undefined, 'M10,20L0,20Q0,20 0,20L0,0Q0,0 0,0L10,0Q10,0 10,0L10,20Q10,20 10,20Z'],
  ['right', 0, 4, 'M0,0L0,0Q0,0 0,4L0,16Q0,20 0,20L0,20Q0,20 0,20L0,0Q0,0 0,0Z'],
] as const)('the outline of a bar rounded at the %s, %ipx wide, with radius %s', (side, width, radius, path) => {
  expect(roundedBarPath({ x: 0, y: 0, width, height: 20 }, radius, side)).toBe(path);
});
