import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { CurrentDeviceProvider } from '../../device/device.tsx';
import { Network } from './network.tsx';

/** What the device answers, by operation. */
let answers: Record<string, () => object>;
let changes: object[];
beforeEach(() => {
  answers = {};
  changes = [];
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callCompute: async () => ({}),
    callDevice: async ({ operation }: { operation: string }) => answers[operation]?.() ?? {},
    changePort: async (change: object) => void changes.push(change),
  };
  Object.assign(globalThis, { bridge });
});

const open = () =>
  render(
    <Kit>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
        <CurrentDeviceProvider device={{ id: '3', name: 'Harbour 3', address: '10.20.4.31' }}>
          <Network />
        </CurrentDeviceProvider>
      </QueryClientProvider>
    </Kit>,
  );

test('a port that gets another address keeps its gateway', async () => {
  const port = {
    PhysicalNetworkInterfaceId: 'port-2',
    IpAddressAssignment: 'STATIC',
    Netmask: '255.255.255.0',
    DefaultGateway: '10.20.4.1',
  };
  answers.DescribePhysicalNetworkInterfaces = () => ({ PhysicalNetworkInterfaces: [{ ...port, IpAddress: '10.20.4.32', MtuSize: 1500 }] });
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Change port 2' }));
  await userEvent.fill(page.getByLabelText('Address', { exact: true }), '10.20.4.40');
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  await expect
    .poll(() => changes)
    .toMatchObject([{ port: 'port-2', fixed: { IpAddress: '10.20.4.40', Netmask: '255.255.255.0', DefaultGateway: '10.20.4.1' } }]);
});

test('an address can be deleted only once every service has said that it does not use it', async () => {
  answers.DescribeVirtualNetworkInterfaces = () => ({
    VirtualNetworkInterfaces: [{ VirtualNetworkInterfaceTyx: 'virtual-1', IpAddress: '10.20.4.60' }],
  });
  answers.ListServices = () => ({ ServiceIds: ['lodix'] });
  answers.DescribeService = () => {
    throw { problem: { kind: 'failed', message: 'Not now.', code: 'Busy' } };
  };
  await open();
  await userEvent.click(page.getByRole('button', { name: 'Actions for 10.20.4.60' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  const remove = page.getByRole('button', { name: 'Delete 10.20.4.60' });
  await expect.element(remove).toBeDisabled();
  answers.DescribeService = () => ({ Status: { State: 'INACTIVE' } });
  await expect.element(remove, { timeout: 7000 }).toBeEnabled();
});
