/*
 * Renders the software panel in a real browser against a fake bridge, and checks when downloading
 * is offered and how often it is told to the device. Both tests steer the bridge by promises that
 * stay open or are resolved by hand.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { Software } from './software.tsx';

const software = { InstalledVersion: '4.2.1', InstallState: 'INSTALLED' };
const download = page.getByRole('button', { name: 'Download 4.3.0' });

/**
 * Puts a bridge on the global object with an unlocked device that has 4.2.1 and no transfers. Only
 * the answers to callDevice differ between the tests.
 */
function openBridge(callDevice: (call: { operation: string }) => unknown) {
  const describeDevice = async () => ({ lockState: 'UNLOCKED', answeredAt: new Date(), software });
  Object.assign(globalThis, { bridge: { describeDevice, callDevice, listTransfers: async () => [] } });
}

test('a slow device is told once to download, also when the page is left and opened again', async () => {
  // The check answers at once, while any other call never settles, so the download is still
  // running when the page opens again.
  openBridge(({ operation }) => (operation === 'CheckForUpdates' ? { LatestVersion: '4.3.0' } : new Promise(() => {})));
  // Shared by both renderings: a client made anew would know nothing of the running download.
  const client = new QueryClient();
  const open = () => renderOnDevice(<Software />, { client });
  const { unmount } = await open();
  await userEvent.click(download);
  await unmount();
  await open();
  await expect.element(download).toHaveAttribute('aria-disabled', 'true');
});

test('"Upload package" stays under the pointer for both presses when newer software is found meanwhile', async () => {
  // Replaced by the resolver of the latest call, so the test decides that the newer version
  // arrives only after the pointer is on the button.
  let answer = (_: object) => {};
  const callDevice = vi.fn(() => new Promise((resolve) => (answer = resolve)));
  openBridge(callDevice);
  await renderOnDevice(<Software />);
  await userEvent.hover(page.getByRole('button', { name: 'Upload package' }));
  answer({ LatestVersion: '4.3.0' });
  await expect.element(page.getByText('4.3.0')).toBeVisible();
  // Bare mouse presses go to whatever lies under the pointer. A click on a locator would find the
  // button even if it had moved.
  for (const _ of ['first', 'second']) {
    await commands.mouse('down');
    await commands.mouse('up');
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  // Just the check may have reached the device; a download in this list would mean that a press
  // met the wrong button.
  expect(callDevice.mock.calls).toMatchObject([[{ operation: 'CheckForUpdates' }]]);
  await userEvent.hover(page.getByText('Installed'));
  await expect.element(download).toBeVisible();
});
