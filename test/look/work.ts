/** Shows the page with the simulated devices behind it, and takes over what changes in the sources of the page and the kit. */
import { relative, resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { pagePlugins } from '../../build/page-plugins.ts';
import { findBrowser } from '../../build/set-up.mjs';
import { offerBridge } from '../../main/shell/offer-bridge.ts';
import { origin } from '../../main/shell/serve-files.ts';
import { createCertificate } from '../device/server.ts';
import { startFleet } from './fleet.ts';

const server = await createServer({
  configFile: false,
  root: 'ui',
  plugins: pagePlugins(),
  server: { https: await createCertificate() },
});
// Outside of its root, Vite sees only what is imported as it is. The kit's stylesheets are not.
server.watcher.add(resolve('ui-kit'));
// What stands behind the page is loaded once.
const behindPage = ['bridge', 'build', 'docs', 'main', 'service-client', 'test'].map((folder) => resolve(folder));
server.watcher.add(behindPage);
server.watcher.on('change', (file) => {
  if (file.includes('.test.') || !behindPage.some((folder) => file.startsWith(folder))) return;
  console.log(`${relative('.', file)} has changed. Close the window and run "npm run work" again to see it.`);
});
await server.listen();
const [address = ''] = server.resolvedUrls?.local ?? [];
const fleet = await startFleet();

// The page gets the calls of the bridge only under the name that it has in the application.
const { hostname } = new URL(origin);
const browser = await chromium.launch({
  executablePath: findBrowser(),
  headless: false,
  chromiumSandbox: false,
  args: [`--host-resolver-rules=MAP ${hostname} ${new URL(address).host}`],
});
const context = await browser.newContext({ viewport: null, ignoreHTTPSErrors: true });
// What runs this file names the functions in it, also those that go into the page.
await context.addInitScript({ content: 'globalThis.__name = (named) => named;' });
// They are in no folder of the page: the build makes them.
await context.route(`${origin}/docs/**`, (route) => route.fulfill({ path: `dist/page${new URL(route.request().url()).pathname}` }));
const page = await context.newPage();
page.on('pageerror', (error) => console.error(error));
const session = await context.newCDPSession(page);
await session.send('Page.enable');
await offerBridge(session, fleet.calls);
const closed = page.waitForEvent('close', { timeout: 0 });
// What keeps the page from loading is seen in the window.
page.goto(`${origin}/index.html`).catch(() => {});
await closed;
await Promise.all([browser.close(), server.close(), fleet.close()]);
process.exit();
