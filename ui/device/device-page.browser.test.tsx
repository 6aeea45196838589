import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { DeviceStatus, PageBridge } from '../../bridge/contract.ts';
import { statusQuery } from './data.ts';
import { CurrentDeviceProvider } from './device.tsx';
import { DevicePage } from './device-page.tsx';

test('what was typed outlives a power cut', async () => {
  const device = { id: '1f6c', name: 'Harbour 3', address: '10.20.4.31' };
  const answeredAt = new Date();
  let status: DeviceStatus = { lockState: 'UNLOCKED', answeredAt };
  const calls: Partial<PageBridge> = { describeDevice: async () => status };
  globalThis.bridge = calls as PageBridge;
  const queries = new QueryClient();
  await render(
    <QueryClientProvider client={queries}>
      <CurrentDeviceProvider device={device}>
        <DevicePage title="Services" lockedText="Services.locked">
          <input aria-label="Allowed hosts" />
        </DevicePage>
      </CurrentDeviceProvider>
    </QueryClientProvider>,
  );
  const become = (next: DeviceStatus) => {
    status = next;
    return queries.invalidateQueries(statusQuery(device.id));
  };
  const hosts = page.getByLabelText('Allowed hosts');
  await hosts.fill('10.20.4.77');
  await become({ lockState: 'UNLOCKED', answeredAt, problem: { kind: 'silent' } });
  await become({ lockState: 'LOCKED', answeredAt });
  await expect.element(page.getByText('Harbour 3 is locked')).toBeVisible();
  await expect.element(hosts).not.toBeVisible();
  await become({ lockState: 'UNLOCKED', answeredAt });
  await expect.element(hosts).toBeVisible();
  await expect.element(hosts).toHaveValue('10.20.4.77');
});
