import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Bridge, DeviceStatus, Problem } from '../../../bridge/contract.ts';
import { Devices } from './devices.tsx';

const pier = { id: 'p', name: 'Pier 9', address: '192.0.2.9' };
const problemError = (problem: Problem) => Object.assign(new Error(), { problem });

let root: Root;
beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(() => root.unmount());

function show(calls: Partial<Bridge>) {
  globalThis.bridge = { listDevices: async () => ({ devices: [pier] }), ...calls } as Bridge;
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  root.render(
    <QueryClientProvider client={client}>
      <Devices />
    </QueryClientProvider>,
  );
}

const answeredAt = new Date(2026, 4, 12, 14, 32);

test.each<[string, DeviceStatus, string]>([
  ['UNLOCKED', { lockState: 'UNLOCKED' }, 'Unlocked'],
  ['a state in another case', { lockState: 'unlocked' }, 'Unknown'],
  ['a silent device', { lockState: 'UNLOCKED', answeredAt, problem: { kind: 'silent' } }, 'No answer since 14:32'],
  ['a damaged answer', { problem: { kind: 'unreadable' } }, 'The answers of Pier 9 arrive damaged'],
  ['an unlocking without end', { lockState: 'UNLOCKING', unlocking: 'timedOut' }, 'Pier 9 is still unlocking'],
  ['an unlocking that fell back', { lockState: 'LOCKED', unlocking: 'failed' }, 'Pier 9 is locked again'],
])('%s reads as words', async (_what, status, words) => {
  show({ describeDevice: async () => status });
  await expect.element(page.getByText(words, { exact: true })).toBeVisible();
});

test('a certificate that nobody signed is trusted only after the operator says so', async () => {
  const addDevice = vi.fn<Bridge['addDevice']>(async ({ fingerprint }) => {
    if (!fingerprint) throw problemError({ kind: 'certificate', fingerprint: 'AA:BB:CC:DD' });
    return pier;
  });
  show({ listDevices: async () => ({ devices: [] }), addDevice });
  await page.getByRole('button', { name: 'Add device' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByLabelText('Address').fill('192.0.2.9');
  await dialog.getByRole('button', { name: 'Add device' }).click();
  await expect.element(dialog.getByText('AA:BB:CC:DD')).toBeVisible();

  await dialog.getByRole('button', { name: 'Add device' }).click();
  expect(addDevice).toHaveBeenCalledTimes(1);
  await dialog.getByRole('checkbox').click();
  await dialog.getByRole('button', { name: 'Add device' }).click();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(addDevice).toHaveBeenLastCalledWith({ address: '192.0.2.9', name: '', fingerprint: 'AA:BB:CC:DD' });
});

test('an answer that comes late leaves the next dialog alone', async () => {
  let accept = () => {};
  const accepted = new Promise<undefined>((resolve) => {
    accept = () => resolve(undefined);
  });
  show({ describeDevice: async () => ({ lockState: 'LOCKED' }), unlockDevice: () => accepted });
  const open = page.getByRole('button', { name: 'Unlock Pier 9' });
  const dialog = page.getByRole('dialog');
  await open.click();
  await dialog.getByLabelText('Manifest secret', { exact: true }).fill('1234');
  await dialog.getByLabelText('Name').fill('Code');
  await dialog.getByLabelText('Value').fill('5678');
  await dialog.getByRole('button', { name: 'Unlock', exact: true }).click();
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await open.click();
  const secret = dialog.getByLabelText('Manifest secret', { exact: true });
  await secret.fill('43');
  accept();
  await new Promise((resolve) => setTimeout(resolve, 100));
  await expect.element(secret).toHaveValue('43');
});

test('refused unlock material stays in the form', async () => {
  show({
    describeDevice: async () => ({ lockState: 'LOCKED' }),
    unlockDevice: () => Promise.reject(problemError({ kind: 'refused', message: 'wrong manifest' })),
  });
  await page.getByRole('button', { name: 'Unlock Pier 9' }).click();
  const dialog = page.getByRole('dialog');
  const secret = dialog.getByLabelText('Manifest secret', { exact: true });
  await secret.fill('1234');
  const challenge = new File(['{"UnlockCode": "5678"}'], 'challenge.json');
  await dialog.getByLabelText('Read the authentication challenge from a file').upload(challenge);
  await expect.element(dialog.getByLabelText('Value')).toHaveValue('5678');
  await dialog.getByRole('button', { name: 'Unlock', exact: true }).click();
  await expect.element(dialog.getByText('Pier 9 did not accept the unlock material')).toBeVisible();
  await expect.element(secret).toHaveValue('1234');
});
