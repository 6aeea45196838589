/*
 * Runs pages in a browser whose scroll bars take room, and checks that buttons stay where they
 * are, that the menu of a narrow window holds the page under it, and that copying works under a
 * message. The tests share one world, so each sets its own window size and page first.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openWorld, type World } from './world.ts';

let world: World;
beforeAll(async () => {
  world = await openWorld({ hasScrollBars: true });
  await world.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
});
afterAll(() => world.close());

test.each([
  ['Harbour 3/services/start', 1000, 800],
  ['add-device', 740, 600],
  ['devices', 580, 700],
])('beside a scroll bar nothing moves by itself: %s in a window of %i x %i', async (place, width, height) => {
  await world.page.setViewportSize({ width, height });
  await world.show(place);
  expect(await world.page.evaluate(countMoves)).toBe(0);
});

test('in a narrow window the menu lies over a page that was scrolled, holds it, and opens again by a press on the edge of its button', async () => {
  const { page } = world;
  await page.setViewportSize({ width: 640, height: 600 });
  await world.show('Harbour 3/services/start');
  const scrolled = () => page.evaluate(() => window.scrollY);
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the page first.
  await page.mouse.move(300, 300);
  await page.mouse.wheel(0, 200);
  await expect.poll(scrolled).toBe(200);

  const opener = page.getByRole('button', { name: 'Navigation', exact: true });
  const link = page.getByRole('link', { name: 'Remote devices' });
  await opener.click();
  // The box is measured from the top of the window. The page is scrolled by 200, so a menu laid at
  // the top of the page could be out of sight.
  expect((await link.boundingBox())?.y).toBeGreaterThan(0);
  await page.mouse.wheel(0, 200);
  // Nothing tells that a scroll did not happen, and a poll would pass at once, so the wheel gets
  // time to take effect.
  await pause(200);
  expect(await scrolled()).toBe(200);

  await page.keyboard.press('Escape');
  await expect.poll(() => link.isVisible()).toBe(false);
  await opener.click({ position: { x: 1, y: 15 }, force: true });
  await expect.poll(() => link.isVisible()).toBe(true);
});

test('the endpoint of a service is copied also while the news of the one below lies over its button', async () => {
  const { page } = world;
  await page.setViewportSize({ width: 1400, height: 900 });
  await world.show('Harbour 3/services');
  // Without `force` it would wait until nothing lies over the button.
  const copy = (service: string) =>
    page.getByRole('row', { name: service }).getByRole('button', { name: 'Copy endpoint' }).click({ force: true });
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await copy('Compute');
  await page.getByText('Copied').first().waitFor();
  const first = await copied();
  await copy('Object storage');
  // The clipboard is written a little after the press and may still hold the first endpoint, so it
  // is read until it differs.
  await expect.poll(copied).not.toBe(first);
});

/** Runs in the page, for a second. Gives how often its buttons were elsewhere. */
async function countMoves() {
  const places = () => JSON.stringify([...document.querySelectorAll('button')].map((button) => button.getBoundingClientRect()));
  let [moves, last] = [0, places()];
  for (const end = performance.now() + 1000; performance.now() < end; ) {
    await new Promise(requestAnimationFrame);
    const now = places();
    // All places are compared as one text, so a button that comes or goes counts too, and a move
    // over ten frames counts ten times.
    if (now !== last) moves++;
    last = now;
  }
  return moves;
}
