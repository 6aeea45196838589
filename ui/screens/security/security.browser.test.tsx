/*
 * Renders the pages for certificates and access keys in a browser against a bridge that answers
 * from a table. The tests put the state of the service straight into the query cache, before or
 * after the page is there, and look at what the operator then reads and can click. Each test has
 * its own client, so nothing cached in one reaches the next.
 */
import { QueryClient } from '@tanstack/react-query';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { harbour, renderOnDevice } from '../../../test/render-on-device.tsx';
import { serviceQuery } from '../../device/services.ts';
import { AccessKeys } from './access-keys.tsx';
import { Certificates } from './certificates.tsx';

/**
 * By operation. None of them describes the service "lodix" itself, so the page knows of it only
 * what a test puts into the cache.
 */
const answers: Record<string, object> = {
  ListCertificates: { Certificates: [{ CertificateTyx: 'certificate-1', SubjectAlternativeNames: ['10.20.4.60'] }] },
  ListServices: { ServiceIds: ['lodix'] },
  ListAccessKeys: { AccessKeyIds: ['BRK3F9C'] },
  GetSecretAccessKey: { AccessKeyId: 'BRK3F9C', SecretAccessKey: 'q7Zt/0vLm4' },
};

let client: QueryClient;
beforeEach(() => {
  client = new QueryClient();
  // Has just the calls that these pages need. The components use `bridge` as a global, so it must
  // be in place before they are rendered.
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    describeCertificate: async () => ({ validUntil: new Date() }),
    // Resolves without having saved, which is the case that the first test is about.
    saveCertificate: async () => 'cancelled',
    // What is not among the answers never comes.
    callDevice: async ({ operation }: { operation: string }) => answers[operation] ?? new Promise(() => {}),
  };
  Object.assign(globalThis, { bridge });
});

test('a certificate that was not saved says so', async () => {
  await renderOnDevice(<Certificates />, { client });
  await userEvent.click(page.getByRole('button', { name: /^Save certificate/ }));
  await expect.element(page.getByText('Not saved')).toBeVisible();
});

test('a service that was off when another page asked may show a certificate by now', async () => {
  const { queryKey } = serviceQuery(harbour.id, 'lodix');
  // The answer is a minute old when the page opens. It has no endpoints, yet at that age it must
  // not count as proof that the certificate is unused.
  client.setQueryData(queryKey, { Status: { State: 'INACTIVE' } }, { updatedAt: Date.now() - 60_000 });
  await renderOnDevice(<Certificates />, { client });
  await userEvent.click(page.getByRole('button', { name: 'Actions for' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('may be in use');
  const remove = page.getByRole('button', { name: 'Delete certificate' });
  await expect.element(remove).toBeDisabled();
  // The same content with the time of now: only its age changes, and that alone enables the button
  // in the open dialog.
  client.setQueryData(queryKey, { Status: { State: 'INACTIVE' } });
  await expect.element(remove).toBeEnabled();
});

test('beside a service that leaves out which certificate it shows, none is called unused', async () => {
  const { queryKey } = serviceQuery(harbour.id, 'lodix');
  // HTTPS without a `CertificateAssociation`: some certificate is shown there, but not which.
  const Endpoints = [{ Protocol: 'https', Host: '10.20.4.60', Port: 8443 }];
  await renderOnDevice(<Certificates />, { client });
  await userEvent.click(page.getByRole('button', { name: 'Actions for' }));
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  // Comes when the dialog is already open, so its text has to follow the cache.
  client.setQueryData(queryKey, { ServiceId: 'lodix', Status: { State: 'ACTIVE' }, Endpoints });
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('does not tell clearly what uses this certificate');
});

test('a secret is nowhere but on the page that shows it', async () => {
  const { unmount } = await renderOnDevice(<AccessKeys />, { client });
  await userEvent.click(page.getByRole('button', { name: 'Show the secret' }));
  await expect.element(page.getByText('q7Zt/0vLm4')).toBeVisible();
  // Mutations count too, as their cache keeps the results of calls just as that of the queries
  // does.
  const kept = [...client.getQueryCache().getAll(), ...client.getMutationCache().getAll()].map(({ state }) => state);
  expect(JSON.stringify(kept)).not.toContain('q7Zt/0vLm4');

  // The same client is used again, so a secret left in its cache could come back here.
  await unmount();
  await renderOnDevice(<AccessKeys />, { client });
  await expect.element(page.getByText('Hidden', { exact: true })).toBeVisible();
});
