import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { CurrentDeviceProvider } from '../../device/device.tsx';
import { Network } from './network.tsx';

test('a port that gets another address keeps its gateway', async () => {
  const port = {
    PhysicalNetworkInterfaceId: 'port-2',
    IpAddressAssignment: 'STATIC',
    Netmask: '255.255.255.0',
    DefaultGateway: '10.20.4.1',
  };
  const changes: object[] = [];
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callCompute: async () => ({}),
    callDevice: async ({ operation }: { operation: string }) =>
      operation === 'DescribePhysicalNetworkInterfaces'
        ? { PhysicalNetworkInterfaces: [{ ...port, IpAddress: '10.20.4.32', MtuSize: 1500 }] }
        : {},
    changePort: async (change: object) => void changes.push(change),
  };
  Object.assign(globalThis, { bridge });
  await render(
    <Kit>
      <QueryClientProvider client={new QueryClient()}>
        <CurrentDeviceProvider device={{ id: '3', name: 'Harbour 3', address: '10.20.4.31' }}>
          <Network />
        </CurrentDeviceProvider>
      </QueryClientProvider>
    </Kit>,
  );
  await userEvent.click(page.getByRole('button', { name: 'Change port 2' }));
  await userEvent.fill(page.getByLabelText('Address', { exact: true }), '10.20.4.40');
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  await expect
    .poll(() => changes)
    .toMatchObject([{ port: 'port-2', fixed: { IpAddress: '10.20.4.40', Netmask: '255.255.255.0', DefaultGateway: '10.20.4.1' } }]);
});
