import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { pages } from './pages.ts';
import { openWorld } from './world.ts';

let world: Awaited<ReturnType<typeof openWorld>>;
beforeAll(async () => {
  world = await openWorld();
  // Before the page's own scripts, whose policy would keep others out.
  await world.page.context().addInitScript({ content: readFileSync('node_modules/axe-core/axe.min.js', 'utf8') });
});
afterAll(() => world.close());

test.each(pages)('%s can be used by everybody, and fits into a wide window and a narrow one', async (place) => {
  const { page } = world;
  for (const [width, colorScheme] of [
    [1400, 'light'],
    [600, 'dark'],
  ] as const) {
    await page.setViewportSize({ width, height: 900 });
    await page.emulateMedia({ colorScheme });
    await world.show(place);
    const violations = await page.evaluate(async () => {
      const { violations } = await (globalThis as unknown as { axe: typeof import('axe-core') }).axe.run();
      return violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 200)).join(' ')}`);
    });
    expect(violations).toEqual([]);
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBeLessThanOrEqual(width);
  }
  expect(world.errors).toEqual([]);
});
