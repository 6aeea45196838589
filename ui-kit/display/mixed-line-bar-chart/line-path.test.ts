/*
 * Checks that linePath thins out dense lines without losing extremes, and draws a single point.
 */
import { expect, test } from 'vitest';
import { linePath } from './line-path.ts';

test('of many points only those are drawn that can be seen, the farthest among them', () => {
  const points = Array.from({ length: 50_000 }, (_, index) => ({ x: index / 100, y: index % 7 }));
  points[12_345] = { x: 123.45, y: -80 };
  const path = linePath(points);
  expect(path).toContain('123.45,-80');
  // Here x runs to 499.99, which rounds into 501 columns of at most four points.
  expect(path.split('L').length).toBeLessThan(4 * 501);
});

test('a line that has one point can be seen', () => {
  expect(linePath([{ x: 10, y: 20 }])).toBe('M10,20m-4,0h8');
});
