import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { RemoteDevices } from './remote-devices.tsx';

test('devices that are locked or silent stand on top, then the others, each by name', async () => {
  const now = new Date();
  const yesterday = new Date(now.getTime() - 24 * 3_600_000);
  const devices: Record<string, object> = {
    'Ferry Alma': { deviceState: 'UNLOCKED', lastReachedOutAt: now },
    'Harbour 10': { deviceState: 'UNLOCKED', lastReachedOutAt: now },
    'Harbour 9': { deviceState: 'UNLOCKED', lastReachedOutAt: now },
    'Pier 9': { deviceState: 'UNLOCKED', lastReachedOutAt: yesterday },
    'Quarry north': { deviceState: 'LOCKED', lastReachedOutAt: now },
  };
  const callRemoteDevices = async ({ operation, input }: { operation: string; input: { managedDeviceId?: string } }) => {
    if (operation === 'ListDevices') return { devices: Object.keys(devices).map((managedDeviceId) => ({ managedDeviceId })) };
    return operation === 'DescribeDevice' ? devices[input.managedDeviceId ?? ''] : { tasks: [] };
  };
  const describeAccount = async () => ({ profile: 'north-sea', profiles: ['north-sea'] });
  Object.assign(globalThis, { bridge: { callRemoteDevices, describeAccount } });
  await render(
    <Kit>
      <QueryClientProvider client={new QueryClient()}>
        <RemoteDevices />
      </QueryClientProvider>
    </Kit>,
  );
  const names = () =>
    page
      .getByRole('link')
      .elements()
      .map(({ textContent }) => textContent)
      .filter((name) => name in devices);
  await expect.poll(names).toEqual(['Pier 9', 'Quarry north', 'Ferry Alma', 'Harbour 9', 'Harbour 10']);
});
