/** Opens the built page in a browser, with the simulated devices behind it. */
import { setTimeout as pause } from 'node:timers/promises';
import { chromium, type PageScreenshotOptions } from 'playwright-core';
import type { Bridge } from '../../bridge/contract.ts';
import { findBrowser } from '../../build/set-up.mjs';
import { origin } from '../../main/shell/serve-files.ts';
import { preparePage } from '../../main/shell/window.ts';
import { withFamiliarNames } from './familiar.ts';
import { startFleet } from './fleet.ts';

export type World = Awaited<ReturnType<typeof openWorld>>;

/**
 * `scale`: pixels of a picture for each pixel of the page. `isHeld`: what the page has others do is noted in `told`, and never done.
 * `hasScrollBars`: they show, and take their room, as in the operator's own browser.
 */
export async function openWorld({ width = 1400, height = 900, scale = 1, isHeld = false, hasScrollBars = false } = {}) {
  const { devices, vendor, ids, calls, close } = await startFleet();
  const quiet = watchCalls(withFamiliarNames(calls, devices), isHeld);
  const ignoreDefaultArgs = hasScrollBars ? ['--hide-scrollbars'] : [];
  const browser = await chromium.launch({ executablePath: findBrowser(), chromiumSandbox: false, ignoreDefaultArgs });
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: scale, reducedMotion: 'reduce' });
  // What runs these files names the functions in them, also those that go into the page.
  await context.addInitScript({ content: 'globalThis.__name = (named) => named;' });
  const page = await context.newPage();
  await preparePage(await browser.newBrowserCDPSession(), await context.newCDPSession(page), 'dist/page', quiet.calls);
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
    vendor,
    ids,
    calls,
    told: quiet.told,
    /** Shows a page of the application: "devices", or one of a device: "Harbour 3/services". */
    async show(place: string) {
      const [name = '', ...screen] = place.split('/');
      await page.goto(`${origin}/index.html#/${ids[name] ? `devices/${ids[name]}/${screen.join('/')}` : place}`);
      await page.getByRole('heading', { level: 1 }).waitFor();
      await quiet.comes();
    },
    /** Takes a picture of what somebody sees who uses the mouse: there is no focus ring. */
    async takePicture(options: PageScreenshotOptions) {
      await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
      await page.mouse.move(0, 0);
      await page.screenshot({ ...options, animations: 'disabled' });
    },
    async close() {
      await browser.close();
      await close();
    },
  };
}

/** Milliseconds without a call after which a page has all that it asked for, and shows it. */
const quietTime = 250;

/** A call, or the operation that it makes, and all that it is given. */
type Told = readonly [call: string, input: object];

/** Whether a call, or an operation, changes nothing: the page makes these by itself. */
export const isQuestion = (call: string) => /^(Describe|List|Check|Get.*(Usage|Configuration))/i.test(call);

function watchCalls(calls: Bridge, isHeld: boolean) {
  let running = 0;
  let lastChange = 0;
  const told: Told[] = [];
  const note = (change: number) => {
    running += change;
    lastChange = Date.now();
  };
  const watched = Object.entries(calls).map(([name, call]) => [
    name,
    async (given?: { operation?: string; input?: object }) => {
      const { operation = name, input, ...target } = given ?? {};
      if (isHeld && !isQuestion(operation)) {
        told.push([operation, { ...target, ...input }]);
        return new Promise(() => {});
      }
      note(1);
      return (call as (given: unknown) => Promise<unknown>)(given).finally(() => note(-1));
    },
  ]);
  return {
    told,
    calls: Object.fromEntries(watched) as Bridge,
    async comes() {
      lastChange = Date.now();
      while (running > 0 || Date.now() - lastChange < quietTime) await pause(20);
    },
  };
}
