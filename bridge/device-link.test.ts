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

test('the log tells once that a device fails in some way, and when it answers again', async () => {
  const log = vi.fn();
  const { fingerprint, address } = device;
  const documents = documentsOf(definition);
  const link = openDeviceLink({
    endpoint: new URL(`https://${address}`),
    fingerprint,
    documents,
    log,
    logFault: vi.fn(),
    onCallEnd: vi.fn(),
  });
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
