import { QueryClient } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { Software } from './software.tsx';

test('a slow device is told once to download, also when the page is left and opened again', async () => {
  const software = { InstalledVersion: '4.2.1', InstallState: 'INSTALLED' };
  const callDevice = vi.fn(({ operation }) => (operation === 'CheckForUpdates' ? { LatestVersion: '4.3.0' } : new Promise(() => {})));
  const describeDevice = async () => ({ lockState: 'UNLOCKED', answeredAt: new Date(), software });
  Object.assign(globalThis, { bridge: { describeDevice, callDevice, listTransfers: async () => [] } });
  const client = new QueryClient();
  const open = () => renderOnDevice(<Software />, { client });
  const { unmount } = await open();
  const download = page.getByRole('button', { name: 'Download 4.3.0' });
  await userEvent.click(download);
  await unmount();
  await open();
  await expect.element(download).toHaveAttribute('aria-disabled', 'true');
});
