/** A world to look at the application in: simulated devices and the vendor's services, all in the operator's list, and a page in a browser. */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { openBridge } from '../../bridge/bridge.ts';
import { origin } from '../../main/shell/serve-files.ts';
import { preparePage } from '../../main/shell/window.ts';
import { startDevice } from '../device/device.ts';
import type { Device } from '../device/types.ts';
import { startVendor } from '../vendor/vendor.ts';

export interface WorldOptions {
  /** Starts the devices, by the names that they get in the list. Without it there are a few in different states. */
  devices?: () => Promise<Record<string, Device>>;
  width?: number;
  height?: number;
  dark?: boolean;
  /** Whether the operator has an account with the vendor. */
  hasAccount?: boolean;
}

export async function openWorld({
  devices: start = usualDevices,
  width = 1400,
  height = 900,
  dark = false,
  hasAccount = true,
}: WorldOptions = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-look-'));
  const [devices, vendor] = await Promise.all([start(), startVendor()]);
  const { accessKeyId, secretAccessKey } = vendor.credentials;
  process.env.BRENN_CREDENTIALS_FILE = join(folder, 'credentials');
  process.env.BRENN_CONFIG_FILE = join(folder, 'config');
  process.env.BRENN_RUXEL_METADATA_DISABLED = 'true';
  const profile = `[north-sea]\nbrenn_access_key_id = ${accessKeyId}\nbrenn_secret_access_key = ${secretAccessKey}\nregion = eu-coast-1\n`;
  writeFileSync(process.env.BRENN_CREDENTIALS_FILE, hasAccount ? profile : '');
  writeFileSync(process.env.BRENN_CONFIG_FILE, '');

  const tell = (event: string, { error }: { error?: unknown } = {}) => console.log(`log: ${event}`, error ? String(error) : '');
  const bridge = openBridge({
    data: join(folder, 'data'),
    documents: 'dist/documents',
    desktop: { askWhereToSave: async (name) => join(folder, name), showFolder: async () => {}, closeWindow: async () => {} },
    log: tell,
    logFault: (event, details) => console.error('FAULT', event, details?.error),
    onDeviceCallEnd: () => {},
    onServiceCallEnd: () => {},
    vendorEndpoint: vendor.endpoint,
  });
  if (hasAccount) await bridge.calls.chooseAccount({ profile: 'north-sea' });
  const ids: Record<string, string> = {};
  for (const [name, { address, fingerprint }] of Object.entries(devices))
    ids[name] = (await bridge.calls.addDevice({ address, name, fingerprint })).id;

  const browser = await chromium.launch({ executablePath: process.env.TESSARY_BROWSER ?? '/usr/bin/chromium', chromiumSandbox: false });
  const context = await browser.newContext({ viewport: { width, height }, colorScheme: dark ? 'dark' : 'light', reducedMotion: 'reduce' });
  // What runs these files names the functions in them, also those that go into the page.
  await context.addInitScript({ content: 'globalThis.__name = (named) => named;' });
  const page = await context.newPage();
  await preparePage(await browser.newBrowserCDPSession(), await context.newCDPSession(page), 'dist/page', bridge.calls);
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
    /** By the name of the device. */
    ids,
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
      bridge.close();
      await Promise.all([...Object.values(devices), vendor].map((each) => each.close()));
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

async function usualDevices() {
  const cluster = { id: 'cluster-62f1', members: [] };
  const options: Record<string, Parameters<typeof startDevice>[0]> = {
    'Archive A': { cluster },
    'Archive B': { cluster },
    'Archive C': { cluster },
    'Drill site 2': { storageUsed: 0.17 },
    'Ferry Alma': { storageUsed: 0.41, model: 'Pelliq' },
    'Harbour 3': { storageUsed: 0.94 },
    'Harbour 4': { storageUsed: 0.55 },
    'Pier 9': { storageUsed: 0.71 },
    'Quarry north': { lockState: 'LOCKED' },
    'Weather mast': { storageUsed: 0.03, model: 'Pelliq' },
  };
  const started = Object.entries(options).map(async ([name, given]) => [
    name,
    await startDevice({ name, lockState: 'UNLOCKED', ...given }),
  ]);
  return Object.fromEntries(await Promise.all(started)) as Record<string, Device>;
}
