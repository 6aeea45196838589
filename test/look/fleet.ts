/** What the page is looked at with: ten simulated devices in different states and the vendor's services, all known to the operator. */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { openBridge } from '../../bridge/bridge.ts';
import { startDevice } from '../device/device.ts';
import type { Device } from '../device/types.ts';
import { startVendor } from '../vendor/vendor.ts';

export async function startFleet() {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-look-'));
  const [devices, vendor] = await Promise.all([startDevices(), startVendor()]);
  const { accessKeyId, secretAccessKey } = vendor.credentials;
  process.env.BRENN_CREDENTIALS_FILE = join(folder, 'credentials');
  process.env.BRENN_CONFIG_FILE = join(folder, 'config');
  process.env.BRENN_RUXEL_METADATA_DISABLED = 'true';
  const profile = `[default]\nbrenn_access_key_id = ${accessKeyId}\nbrenn_secret_access_key = ${secretAccessKey}\nregion = eu-coast-1\n`;
  writeFileSync(process.env.BRENN_CREDENTIALS_FILE, profile);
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
  await bridge.calls.chooseAccount({ profile: 'default' });
  const ids: Record<string, string> = {};
  for (const [name, { address, fingerprint }] of Object.entries(devices))
    ids[name] = (await bridge.calls.addDevice({ address, name, fingerprint })).id;

  return {
    /** By their names. */
    devices,
    vendor,
    /** By the name of the device. */
    ids,
    /** What answers the page. */
    calls: bridge.calls,
    async close() {
      await bridge.close();
      await Promise.all([...Object.values(devices), vendor].map((each) => each.close()));
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

async function startDevices() {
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
