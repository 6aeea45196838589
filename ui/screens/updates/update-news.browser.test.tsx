/*
 * Checks what is told of an upload that an earlier run of the app left unfinished. A stubbed
 * bridge answers from the shared `software`, which each case sets before opening the page, and the
 * record in localStorage shows whether the matter is settled.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../../ui-kit/kit.tsx';
import { NewsList } from '../../news.tsx';
import { remember } from './begun.ts';
import { UpdateNews } from './update-news.tsx';

/**
 * Read anew at each request, so a case changes the device by assigning this and invalidating the
 * queries. Undefined stands for a locked device.
 */
let software: object | undefined;

/** Opens the page of a device to which Tessary sent a package when it was closed an hour ago. */
async function openAfterCut() {
  // A fresh id keeps the record of one case apart from those of others.
  const id = crypto.randomUUID();
  const describeDevice = async () => ({ lockState: software ? 'UNLOCKED' : 'LOCKED', answeredAt: new Date(), software });
  const listDevices = async () => ({ devices: [{ id, name: 'Harbour 3' }], known: {} });
  Object.assign(globalThis, { bridge: { describeDevice, listDevices, listTransfers: async () => [] } });
  // An hour ago is before this page was loaded, which marks the record as one of an earlier run.
  // 4.3.0 was ready before the sending, so finding it again does not prove that the new package
  // arrived.
  remember(id, { isUpload: true, at: Date.now() - 3_600_000, sending: { from: '4.2.1', ready: '4.3.0' } });
  const client = new QueryClient();
  await render(
    <Kit>
      <QueryClientProvider client={client}>
        <NewsList />
        <UpdateNews />
      </QueryClientProvider>
    </Kit>,
  );
  return { client, isRemembered: () => id in JSON.parse(localStorage.updates) };
}
const news = page.getByRole('listitem');

test.each([
  ['it has none', { InstalledVersion: '4.2.1', InstallState: 'INSTALLED' }],
  ['it has the one from before', { InstalledVersion: '4.2.1', InstallState: 'READY', InstallingVersion: '4.3.0' }],
])('a package that was cut off is told once, when the device has said that %s', async (_, now) => {
  software = undefined;
  const { client, isRemembered } = await openAfterCut();
  // Otherwise the list might be empty only because no answer has come yet.
  await expect.poll(() => client.isFetching()).toBe(0);
  expect(news.query()).toBeNull();
  software = now;
  await client.invalidateQueries();
  await expect.element(news).toHaveTextContent('Harbour 3: Package not uploaded');
  // The record goes as the news is told, so it is not told again.
  expect(isRemembered()).toBe(false);
  // The next case starts by expecting an empty list.
  await userEvent.click(page.getByRole('button', { name: 'Dismiss' }));
});

// 4.3.0 is newer than the 4.2.1 from before, and 4.4.0 is not the 4.3.0 that was ready: either way
// something arrived since.
test.each([
  ['the device runs a newer version', { InstalledVersion: '4.3.0', InstallState: 'INSTALLED' }],
  ['another package is there', { InstalledVersion: '4.2.1', InstallState: 'READY', InstallingVersion: '4.4.0' }],
])('a package that was cut off is not told when %s by now', async (_, now) => {
  software = now;
  const { isRemembered } = await openAfterCut();
  // The record is dropped in the same pass that decides about the news, so only after this does an
  // empty list mean anything.
  await expect.poll(isRemembered).toBe(false);
  expect(news.query()).toBeNull();
});
