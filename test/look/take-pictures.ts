/** Takes a picture of every page, wide and narrow, in light and dark: `npx tsx test/look/take-pictures.ts [folder]`. */
import { mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pages } from './pages.ts';
import { openWorld } from './world.ts';

/**
 * Without an argument the pictures go to a folder among the temporary files. One that exists is
 * used again, and pictures of the same name are replaced.
 */
const [folder = join(tmpdir(), 'tessary-pictures')] = process.argv.slice(2);
mkdirSync(folder, { recursive: true });

const world = await openWorld();
// Closed before the first picture, so all of them are taken with this device gone.
await world.devices['Pier 9']?.close();
for (const colorScheme of ['light', 'dark'] as const) {
  await world.page.emulateMedia({ colorScheme });
  for (const width of [1400, 700]) {
    await world.page.setViewportSize({ width, height: 900 });
    for (const place of pages) {
      await world.show(place);
      // `Harbour 3/services/start` becomes `harbour-3-services-start-1400-light.png`.
      await world.takePicture({ path: join(folder, `${place.replaceAll(/\W+/g, '-').toLowerCase()}-${width}-${colorScheme}.png`) });
    }
  }
}
await world.close();
console.log(`The pictures are in ${folder}`);
process.exit();
