import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { CurrentDeviceProvider } from '../../device/device.tsx';
import { AccessKeys } from './access-keys.tsx';
import { Certificates } from './certificates.tsx';

const harbour = { id: '3', name: 'Harbour 3', address: '10.20.4.31' };
const answers: Record<string, object> = {
  ListAccessKeys: { AccessKeyIds: ['BRK3F9C'] },
  GetSecretAccessKey: { AccessKeyId: 'BRK3F9C', SecretAccessKey: 'q7Zt/0vLm4' },
  ListCertificates: { Certificates: [{ CertificateTyx: 'certificate-1', SubjectAlternativeNames: ['10.20.4.31'] }] },
  ListServices: { ServiceIds: [] },
};
const bridge = {
  describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
  callDevice: async ({ operation }: { operation: string }) => answers[operation],
  describeCertificate: async () => ({ validUntil: new Date() }),
  saveCertificate: async () => 'cancelled',
};
Object.assign(globalThis, { bridge });

const client = new QueryClient();
const around = (children: React.ReactNode) => (
  <Kit>
    <QueryClientProvider client={client}>
      <CurrentDeviceProvider device={harbour}>{children}</CurrentDeviceProvider>
    </QueryClientProvider>
  </Kit>
);

test('a certificate that was not saved says so', async () => {
  await render(around(<Certificates />));
  await userEvent.click(page.getByRole('button', { name: /^Save certificate/ }));
  await expect.element(page.getByText('Not saved')).toBeVisible();
});

test('a secret is nowhere but on the page that shows it', async () => {
  const { rerender } = await render(around(<AccessKeys />));
  await userEvent.click(page.getByRole('button', { name: 'Show the secret' }));
  await expect.element(page.getByText('q7Zt/0vLm4')).toBeVisible();
  const kept = [...client.getQueryCache().getAll(), ...client.getMutationCache().getAll()].map(({ state }) => state);
  expect(JSON.stringify(kept)).not.toContain('q7Zt/0vLm4');

  await rerender(around(undefined));
  await rerender(around(<AccessKeys />));
  await expect.element(page.getByText('Hidden', { exact: true })).toBeVisible();
});
