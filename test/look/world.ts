/** Opens the built page in a browser, with the simulated devices behind it. */
import { chromium } from 'playwright-core';
import { origin } from '../../main/shell/serve-files.ts';
import { preparePage } from '../../main/shell/window.ts';
import { startFleet } from './fleet.ts';

export async function openWorld() {
  const { devices, ids, calls, close } = await startFleet();
  const browser = await chromium.launch({ executablePath: process.env.TESSARY_BROWSER ?? '/usr/bin/chromium', chromiumSandbox: false });
  const context = await browser.newContext({ viewport: { width: 1400, height: 900 }, reducedMotion: 'reduce' });
  // What runs these files names the functions in them, also those that go into the page.
  await context.addInitScript({ content: 'globalThis.__name = (named) => named;' });
  const page = await context.newPage();
  await preparePage(await browser.newBrowserCDPSession(), await context.newCDPSession(page), 'dist/page', calls);
  const errors: string[] = [];
  const note = (error: string) => {
    console.error(error);
    errors.push(error);
  };
  page.on('pageerror', (error) => note(`The page failed: ${error.message}`));
  page.on('console', (message) => message.type() === 'error' && note(`The page says: ${message.text()}`));
  return {
    page,
    /** What went wrong in the page. */
    errors,
    devices,
    /** Shows a page of the application: "devices", or one of a device: "Harbour 3/services". */
    async show(place: string) {
      const [name = '', ...screen] = place.split('/');
      await page.goto(`${origin}/index.html#/${ids[name] ? `devices/${ids[name]}/${screen.join('/')}` : place}`);
      await page.getByRole('heading', { level: 1 }).waitFor();
      // Data follow, and what loads is shown after a moment only.
      await page.waitForTimeout(1000);
    },
    async close() {
      await browser.close();
      await close();
    },
  };
}
