import { setTimeout as pause } from 'node:timers/promises';
import { expect, test, vi } from 'vitest';
import * as definition from '../service-client/models/device.ts';
import { startDevice } from '../test/device/device.ts';
import { documentsOf } from '../test/service.ts';
import { openDeviceLink } from './device-link.ts';

const open = (device: Awaited<ReturnType<typeof startDevice>>) =>
  openDeviceLink({
    endpoint: new URL(`https://${device.address}`),
    fingerprint: device.fingerprint,
    documents: documentsOf(definition),
    log: vi.fn(),
    logFault: vi.fn(),
    onCallEnd: vi.fn(),
  });

test.concurrent.each([
  ['begins only after some seconds, in which an answer is lost', 8000, { DescribeDevice: 'cut' }, 'UNLOCKED'],
  ['makes the device slow at first', 0, { DescribeDevice: 'slow' }, 'UNLOCKED'],
  ['is hidden by a web page at first', 0, { DescribeDevice: 'sign-in-page' }, 'UNLOCKED'],
  ['never begins', 20_000, {}, 'LOCKED failed'],
] as const)('an unlocking that %s is told as it goes', { timeout: 30_000 }, async (_case, after, faults, end) => {
  const device = await startDevice({ slowTime: 4500 });
  const link = open(device);
  await link.describe();
  const { ManifestSecret, AuthenticationChallenge } = device.unlockMaterial;
  await link.unlock({ ManifestSecret, AuthenticationChallenge });
  Object.assign(device, { faults });
  device.state.lockState = 'LOCKED';
  const beginning = setTimeout(() => Object.assign(device.state, { lockState: 'UNLOCKING' }), after);
  setTimeout(() => Object.assign(device, { faults: {} }), 3000);
  const told = new Set<string>();
  const describe = async () => {
    const { lockState, unlocking, problem } = await link.describe();
    told.add([lockState, unlocking, problem?.kind].filter(Boolean).join(' '));
  };
  await vi.waitFor(
    async () => {
      await describe();
      expect([...told]).toEqual(['UNLOCKING', end]);
    },
    { timeout: 20_000, interval: 200 },
  );
  await describe();
  expect([...told]).toEqual(['UNLOCKING', end]);
  clearTimeout(beginning);
  await device.close();
});

test('a device that a colleague has unlocked while the unlock material was on its way stays told as unlocked', async () => {
  const device = await startDevice({ slowTime: 500 });
  const link = open(device);
  await link.describe();
  device.faults = { UnlockDevice: 'slow' };
  const unlocking = link.unlock(device.unlockMaterial);
  device.state.lockState = 'UNLOCKED';
  await link.describe();
  await unlocking;
  expect(link.status.lockState).toBe('UNLOCKED');
  await device.close();
});

test.concurrent('a restart ends an unlocking, and what it still asks says nothing of the next one', {
  timeout: 30_000,
}, async () => {
  const device = await startDevice({ unlockTime: 4000, restartTime: 1000, slowTime: 3000 });
  const link = open(device);
  await link.describe();
  await link.unlock(device.unlockMaterial);
  device.faults = { DescribeDevice: 'slow' };
  await vi.waitFor(() => expect(device.requests.filter(({ operation }) => operation === 'DescribeDevice')).toHaveLength(2), 5000);
  await link.callWhole('RebootDevice', {});
  device.faults = {};
  await expect.poll(() => link.describe(), { timeout: 5000 }).toMatchObject({ lockState: 'LOCKED', hasRestarted: true });
  await link.unlock(device.unlockMaterial);
  const told = new Set<string>();
  while (!told.has('UNLOCKED')) {
    const { lockState, unlocking, problem } = await link.describe();
    told.add([lockState, unlocking, problem?.kind].filter(Boolean).join(' '));
    await pause(200);
  }
  expect([...told]).toEqual(['UNLOCKING', 'UNLOCKED']);
  await device.close();
});

test.concurrent.each([
  ['locks itself before it has accepted to restart has not failed', 'slow', undefined],
  ['is locked again has failed when it refused to restart', 'unknown-error', 'failed'],
] as const)('a device that %s', { timeout: 20_000 }, async (_case, fault, unlocking) => {
  const device = await startDevice({ unlockTime: 60_000, restartTime: 0, slowTime: 6000 });
  const link = open(device);
  await link.describe();
  await link.unlock(device.unlockMaterial);
  await expect.poll(() => device.requests.length, { timeout: 5000 }).toBe(3);
  device.faults = { RebootDevice: fault };
  const restarting = link.callWhole('RebootDevice', {}).catch(() => {});
  device.state.lockState = 'LOCKED';
  const told = new Set<unknown>();
  const end = performance.now() + 8000;
  while (performance.now() < end) {
    told.add((await link.describe()).unlocking);
    await pause(100);
  }
  await restarting;
  expect([...told]).toEqual(unlocking ? [undefined, unlocking] : [undefined]);
  await device.close();
});
