/*
 * Renders the alert of a failed update against a stubbed bridge, and checks that an uploaded
 * package can be tried again only if the last transfer ended as done. Bridge, memory and cache are
 * filled before rendering, since the component reads from them.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { harbour, renderOnDevice } from '../../../test/render-on-device.tsx';
import { transfersQuery } from '../../device/transfers.ts';
import { remember } from './begun.ts';
import { Failed } from './step-details.tsx';

test.each([
  ['offered when the device got the last upload', 'done', 1],
  ['not offered when the last upload was another package, which was cancelled', 'cancelled', 0],
])('to try an uploaded package again is %s', async (_, state, count) => {
  const software = { InstalledVersion: '4.2.1', InstallingVersion: '4.4.0', InstallState: 'FAILED' };
  const describeDevice = async () => ({ lockState: 'UNLOCKED', answeredAt: new Date(), software });
  const listTransfers = async () => [{ id: 'upload', subject: 'update', state }];
  Object.assign(globalThis, { bridge: { describeDevice, listTransfers } });
  // Were isUpload false, the button would be there in both cases, as a download needs no file.
  remember(harbour.id, { isUpload: true, at: Date.now(), install: { from: '4.2.1', to: '4.4.0' } });
  const client = new QueryClient();
  // Without the transfers in the cache, the first case might find no button yet.
  await client.prefetchQuery(transfersQuery(harbour.id));
  await renderOnDevice(<Failed />, { client });
  await expect.element(page.getByRole('alert')).toHaveTextContent('4.4.0 is not installed');
  // Counts at once, without retrying, so the wait for the alert has to come first.
  expect(page.getByRole('button', { name: 'Try again' }).elements()).toHaveLength(count);
});
