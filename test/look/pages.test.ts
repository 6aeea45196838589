/*
 * Opens the pages of the application and the documents in one shared browser, and has axe judge
 * each of them wide and light, then narrow and dark. The application's pages are then resized
 * through six widths to find tables cut off at the side. One device gets long names before the
 * first page is opened, so the widths are judged with them. The list of errors is shared and not
 * emptied between tests, so an error noted in one also fails the later ones that look at it.
 */
import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { origin } from '../../main/shell/serve-files.ts';
import type { Device } from '../device/types.ts';
import { pages } from './pages.ts';
import { openWorld, type World } from './world.ts';

let world: World;
beforeAll(async () => {
  world = await openWorld();
  giveLongNames(world.devices['Harbour 3'] as Device);
  // German texts are the longer ones.
  await world.page.context().addInitScript({ content: 'localStorage.preferences = JSON.stringify({ locale: "de-DE" })' });
  // Before the page's own scripts, whose policy would keep others out.
  await world.page.context().addInitScript({ content: readFileSync('node_modules/axe-core/axe.min.js', 'utf8') });
});
afterAll(() => world.close());

test.each(pages)('%s can be used by everybody, and fits into windows of all widths', async (place) => {
  await checkWideAndNarrow(() => world.show(place));
  const { page } = world;
  // The page is only resized here, not opened again: it was last shown at 600 pixels and has to
  // follow as its window grows.
  for (const width of [600, 700, 860, 1000, 1100, 1240]) {
    await page.setViewportSize({ width, height: 900 });
    expect(await page.evaluate(findCutLists), `lists in a window of ${width} pixels`).toEqual([]);
  }
  expect(world.errors).toEqual([]);
});

test.each(['guide-korrin', 'guide-pelliq', 'version-notes', 'attributions-window', 'attributions-computer'])(
  'the document %s can be read by everybody, with its pictures',
  async (name) => {
    const { page } = world;
    await checkWideAndNarrow(() => page.goto(`${origin}/docs/${name}.html`));
    // A picture that could not be loaded has a natural width of 0. The addresses of such pictures
    // are returned, so a failure names them.
    expect(await page.evaluate(() => [...document.images].filter(({ naturalWidth }) => naturalWidth === 0).map(({ src }) => src))).toEqual(
      [],
    );
    expect(world.errors).toEqual([]);
  },
);

test('a film plays, and can be wound', async () => {
  await world.page.goto(`${origin}/docs/guide-korrin.html`);
  const times = await world.page.locator('video').evaluateAll(async (films) => {
    const wind = async (film: HTMLVideoElement) => {
      await film.play();
      film.currentTime = 15;
      // The seek ends in a later task, so a listener added right after it is still in time.
      await new Promise((resolve) => film.addEventListener('seeked', resolve));
      // The film goes on playing, so the time may already be a little past 15.
      return Math.floor(film.currentTime);
    };
    return Promise.all((films as HTMLVideoElement[]).map(wind));
  });
  // One entry for each film: the document must have exactly three.
  expect(times).toEqual([15, 15, 15]);
});

async function checkWideAndNarrow(open: () => Promise<unknown>) {
  const { page } = world;
  for (const [width, colorScheme] of [
    [1400, 'light'],
    [600, 'dark'],
  ] as const) {
    await page.setViewportSize({ width, height: 900 });
    await page.emulateMedia({ colorScheme });
    await open();
    // Only plain data can leave the page, so each broken rule becomes a text: its id, and the
    // first 200 characters of each element concerned.
    const violations = await page.evaluate(async () => {
      const { violations } = await (globalThis as unknown as { axe: typeof import('axe-core') }).axe.run();
      return violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 200)).join(' ')}`);
    });
    expect(violations).toEqual([]);
    // The document grows wider than its window as soon as something sticks out sideways.
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBeLessThanOrEqual(width);
  }
}

/** Runs in the page. Gives the names of the lists that would have to be scrolled sideways. */
async function findCutLists() {
  // They notice their new width, and then what no longer fits.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  // The element around a table is what scrolls: with 560 pixels of room and 700 of content, the
  // table counts as cut.
  const isCut = ({ parentElement }: Element) => parentElement !== null && parentElement.scrollWidth > parentElement.clientWidth;
  // A table without a label gives null, which still makes the list differ from the empty one that
  // is expected.
  return [...document.querySelectorAll('table')].filter(isCut).map(({ ariaLabel }) => ariaLabel);
}

/** Real devices are not as tidy as the simulated one. */
function giveLongNames({ state }: Device) {
  const { physicalInterfaces, virtualInterfaces, directInterfaces, instances, images, services, timeSources } = state;
  // All three lists are changed alike and the number at the end stays, so interfaces of the same
  // port still agree: `port-2` gets an id ending in 2 everywhere.
  for (const each of [...physicalInterfaces, ...virtualInterfaces, ...directInterfaces])
    each.PhysicalNetworkInterfaceId = each.PhysicalNetworkInterfaceId.replace('port-', 's.ni-8ecd6ba6a2f7c1d0');
  for (const each of virtualInterfaces) each.IpAddress = '192.168.120.203';
  for (const instance of instances) {
    instance.Tags = [{ Key: 'Name', Value: 'camera_analysis_berth_07_production' }];
    instance.PublicIpAddress = '192.168.120.203';
  }
  for (const image of images) image.Name = 'container_recognition_2026.11.3_rc2';
  for (const source of timeSources) source.Address += '.data-centre.north.harbour.example';
  // If no service has this id, the members below go to an empty object and nothing changes.
  const storage = services.find(({ ServiceId }) => ServiceId === 'lodix');
  Object.assign(storage ?? {}, {
    Status: { State: 'ERROR', Details: 'The volume /mnt/volumes/shared-archive-0001 cannot be mounted at 192.168.120.203.' },
    Endpoints: [{ Protocol: 'https', Host: '192.168.120.203', Port: 49152 }],
  });
}
