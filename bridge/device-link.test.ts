import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as definition from '../service-client/models/device.ts';
import { type Device, startDevice } from '../test/device/device.ts';
import { documentsOf } from '../test/service.ts';
import { openDeviceLink } from './device-link.ts';

let device: Device;
beforeEach(async () => {
  device = await startDevice({ lockState: 'UNLOCKED' });
});
afterEach(() => device.close());

const open = (log = vi.fn()) =>
  openDeviceLink({
    endpoint: new URL(`https://${device.address}`),
    fingerprint: device.fingerprint,
    documents: documentsOf(definition),
    log,
    logFault: vi.fn(),
    onCallEnd: vi.fn(),
  });

test('the log tells once that a device fails in some way, and when it answers again', async () => {
  const log = vi.fn();
  const link = open(log);
  await link.describe();
  for (const fault of ['half-json', 'unknown-error', 'half-json', 'unknown-error'] as const) {
    device.faults = { all: fault };
    await link.describe();
  }
  // An older one may not know each call.
  device.faults = { ListAlerts: 'unknown-error' };
  await link.describe();
  await link.describe();
  expect(log.mock.calls.map(([event]) => event)).toEqual([
    'DescribeDevice failed',
    'DescribeDevice failed',
    'The device answers again',
    'ListAlerts failed',
  ]);
});

test('a device that was told to restart is known to do so until it answers again', async () => {
  device.state.restartTime = 3000;
  const link = open();
  await link.describe();
  await link.callWhole('RebootDevice', {});
  const { problem, restartingSince } = await link.describe();
  expect([problem, restartingSince]).toEqual([{ kind: 'silent' }, expect.any(Date)]);
  await expect.poll(() => link.describe(), { timeout: 10_000 }).toMatchObject({ lockState: 'LOCKED', restartingSince: undefined });
});

test('a device that goes silent while it is asked for more is silent at once', async () => {
  device.faults = { ListAlerts: 'cut', DescribeDeviceSoftware: 'cut' };
  expect(await open().describe()).toMatchObject({ lockState: 'UNLOCKED', problem: { kind: 'silent' } });
  device.faults = { ListAlerts: 'cut' };
  expect((await open().describe()).problem).toBeUndefined();
});
