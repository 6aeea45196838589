import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageBridge } from '../../bridge/contract.ts';
import { CancelQuestion } from './cancel-question.tsx';
import { CurrentDeviceProvider } from './device.tsx';

test('a package that arrives while the operator thinks is not called cancelled', async () => {
  const transfer = { id: 'upload', subject: 'update', fileName: 'update.zip', state: 'running', moved: 4, size: 9 };
  const calls = { describeDevice: async () => ({}), listTransfers: async () => [{ ...transfer }] };
  globalThis.bridge = calls as unknown as PageBridge;
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <CurrentDeviceProvider device={{ id: '3', name: 'Harbour 3', address: '10.20.4.31' }}>
        <CancelQuestion transfer="upload" title="Cancel the upload?" act="Cancel upload" onClose={() => {}}>
          Another upload begins anew.
        </CancelQuestion>
      </CurrentDeviceProvider>
    </QueryClientProvider>,
  );
  const act = page.getByRole('button', { name: 'Cancel upload' });
  await expect.element(act).toBeEnabled();
  transfer.moved = transfer.size;
  await expect.element(page.getByText('No file is being transferred any more.')).toBeVisible();
  await expect.element(act).toBeDisabled();
});
