/*
 * Tests the cluster container in a browser, with a query client and a bridge set up anew for each
 * test. The show function builds the element for one device in a given state, so passing a second
 * result of it to rerender plays a change that happens while the page is open.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { DeviceStatus, PageBridge } from '../../../bridge/contract.ts';
import { statusQuery } from '../../device/status.ts';
import { ClusterContainer } from './cluster-container.tsx';
import { clusterQuery } from './use-cluster.ts';

/**
 * The bridge can only list members by trust. A query that needs callDevice therefore fails until a
 * test adds it, and without retries it fails at once.
 */
function open() {
  globalThis.bridge = { listMembersByTrust: async ({ members }) => members } as Partial<PageBridge> as PageBridge;
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const show = (status: DeviceStatus) => {
    // The status goes into the cache as well as into the member, so that both ways of reading it
    // agree.
    client.setQueryData(statusQuery('1').queryKey, status);
    const members = [{ id: '1', name: 'mill 1', address: 'mill-1', deviceId: 'd-1', status }];
    return (
      <QueryClientProvider client={client}>
        <ClusterContainer cluster={{ id: 'c-62f1', name: 'mill', members }} listed={members} />
      </QueryClientProvider>
    );
  };
  return { client, show };
}

test('a cluster that answers again after a power cut is not called silent any more', async () => {
  const { client, show } = open();
  const answeredAt = new Date();
  const { rerender } = await render(show({ answeredAt, lockState: 'UNLOCKED', problem: { kind: 'silent' } }));
  const alert = page.getByText('mill does not answer', { exact: true });
  await expect.element(alert).toBeVisible();
  // The failure has to be there before the device answers again, or the last check would prove
  // nothing about old errors. The lookup passes no members and so relies on a key that does not
  // depend on them.
  await expect.poll(() => client.getQueryState(clusterQuery({ id: 'c-62f1', name: 'mill', members: [] }).queryKey)?.status).toBe('error');
  await rerender(show({ answeredAt, lockState: 'LOCKED' }));
  await expect.element(page.getByRole('button', { name: 'Unlock mill' })).toBeVisible();
  // The cluster itself is asked again seconds later.
  expect(alert.query()).toBeNull();
});

test('the focus is not lost when a colleague unlocks the cluster whose "Unlock" has it', async () => {
  const { show } = open();
  const { rerender } = await render(show({ lockState: 'LOCKED' }));
  page.getByRole('button', { name: 'Unlock mill' }).element().focus();
  // The button that has the focus leaves the page with this render, so the focus has to land on
  // the one beside it.
  await rerender(show({ lockState: 'UNLOCKED' }));
  await expect.element(page.getByRole('button', { name: 'Add member' })).toHaveFocus();
});

test('a member that calls itself by the name of a device in the list is told as a stranger', async () => {
  const { show } = open();
  // Its last character turns the direction in which the words after it are written.
  const Devices = [{ DeviceId: 'd-1' }, { DeviceId: 'mill 1\u202e', UnlockStatus: { State: 'UNLOCKED' } }];
  // This has to follow open, which replaces the bridge, and come before the render, which starts
  // the query.
  Object.assign(bridge, { callDevice: async () => ({ Devices }) });
  await render(show({ lockState: 'LOCKED' }));
  // The mark is gone from the expected name, and the words in brackets tell this row from that of
  // the listed device.
  const stranger = 'mill 1 (not in your list)';
  await expect.element(page.getByRole('row', { name: stranger })).toBeVisible();
  await expect.element(page.getByText(`Unlocked ${stranger}`)).toBeVisible();
  await page.getByRole('button', { name: `Actions for ${stranger}` }).click();
  await page.getByRole('menuitem', { name: 'Remove from cluster' }).click();
  await expect.element(page.getByRole('alertdialog', { name: `Remove ${stranger} from mill?` })).toBeVisible();
});
