/*
 * Checks that `CancelQuestion` withdraws its offer once the file has arrived, even though the
 * transfer still counts as running. The test changes the transfer behind the bridge while the
 * question is open, and waits for the component to notice.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { PageBridge } from '../../bridge/contract.ts';
import { renderOnDevice } from '../../test/render-on-device.tsx';
import { CancelQuestion } from './cancel-question.tsx';

test('a package that arrives while the operator thinks is not called cancelled', async () => {
  const transfer = { id: 'upload', subject: 'update', fileName: 'update.zip', state: 'running', moved: 4, size: 9 };
  // Each answer is a fresh copy. If the same object were handed out again, the query would see no
  // difference after `moved` has changed, and nothing would be rendered anew.
  const calls = { describeDevice: async () => ({}), listTransfers: async () => [{ ...transfer }] };
  globalThis.bridge = calls as unknown as PageBridge;
  await renderOnDevice(
    <CancelQuestion transfer="upload" title="Cancel the upload?" act="Cancel upload" onClose={() => {}}>
      Another upload begins anew.
    </CancelQuestion>,
  );
  const act = page.getByRole('button', { name: 'Cancel upload' });
  await expect.element(act).toBeEnabled();
  // Now 9 of 9 are moved while `state` is still "running": the sizes alone must end the offer.
  transfer.moved = transfer.size;
  await expect.element(page.getByText('No file is being transferred any more.')).toBeVisible();
  await expect.element(act).toBeDisabled();
});
