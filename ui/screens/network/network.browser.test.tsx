import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { CurrentDeviceProvider } from '../../device/device.tsx';
import { Network } from './network.tsx';

const port = {
  PhysicalNetworkInterfaceId: 'port-2',
  IpAddressAssignment: 'STATIC',
  IpAddress: '10.20.4.32',
  Netmask: '255.255.255.0',
  DefaultGateway: '10.20.4.1',
};

/** Opens the dialog that changes the port, and gives what it has the device do. */
async function changePort(shown: object) {
  const changes: object[] = [];
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callCompute: async () => ({}),
    callDevice: async ({ operation, input }: { operation: string; input: object }) => {
      if (operation.startsWith('Update')) changes.push({ operation, ...input });
      return operation === 'DescribePhysicalNetworkInterfaces' ? { PhysicalNetworkInterfaces: [shown] } : {};
    },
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
  return changes;
}
const type = (label: string, value: string) => userEvent.fill(page.getByLabelText(label, { exact: true }), value);
const save = () => userEvent.click(page.getByRole('button', { name: 'Save' }));

test('a port that gets another address keeps its gateway', async () => {
  const changes = await changePort({ ...port, MtuSize: 1500 });
  await type('Address', '10.20.4.40');
  await save();
  await expect
    .poll(() => changes)
    .toMatchObject([{ port: 'port-2', fixed: { IpAddress: '10.20.4.40', Netmask: '255.255.255.0', DefaultGateway: '10.20.4.1' } }]);
});

test('an MTU that the device does not tell need not be typed', async () => {
  const changes = await changePort(port);
  await type('Address', '10.20.4.40');
  await save();
  await expect.poll(() => changes).toMatchObject([{ port: 'port-2', fixed: { IpAddress: '10.20.4.40' } }]);
});

test('an MTU that the device tells cannot be taken away', async () => {
  const changes = await changePort({ ...port, MtuSize: 1500 });
  await type('MTU', '');
  await save();
  await expect.element(page.getByLabelText('MTU')).toHaveAccessibleDescription(/Type a number/);
  expect(changes).toEqual([]);
});

test('an address that would cut the device off is refused at its field, until another field makes it fit', async () => {
  const changes = await changePort(port);
  const field = (label: string) => page.getByLabelText(label, { exact: true });
  await type('Address', '10.20.4.255');
  await type('Gateway', '');
  await save();
  await expect.element(field('Address')).toHaveAccessibleDescription(/from 10.20.4.1 to 10.20.4.254/);
  await type('Subnet mask', '255.255.254.0');
  await expect.element(field('Address')).not.toHaveAccessibleDescription();

  await type('Gateway', '10.20.9.1');
  await save();
  await expect.element(field('Gateway')).toHaveAccessibleDescription(/from 10.20.4.1 to 10.20.5.254/);
  expect(changes).toEqual([]);
});
