/*
 * Checks that a refusal is still told as news when it arrives after the component that asked has
 * gone.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { Kit } from '../../../ui-kit/kit.tsx';
import { NewsList } from '../../news.tsx';
import { Features } from './features.tsx';

test('that remote management was refused is told also after its page was left', async () => {
  // Filled in once SetFeatures has been called, so that the test itself chooses when the refusal
  // comes.
  let refuse = () => {};
  const answers: Record<string, () => unknown> = {
    DescribeFeatures: () => ({ RemoteManagementState: 'DISABLED' }),
    SetFeatures: () =>
      new Promise((_, reject) => {
        refuse = () => reject({ problem: { kind: 'refused', message: 'Not now.', code: 'Busy' } });
      }),
  };
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callDevice: async ({ operation }: { operation: string }) => answers[operation]?.(),
  };
  // The code under test reads bridge as a global, so it must stand before rendering.
  Object.assign(globalThis, { bridge });
  const { unmount } = await renderOnDevice(<Features />);
  await userEvent.click(page.getByText('Remote management', { exact: true }));
  // The order is the point: unmounted first, refused second, and only then is the news rendered.
  await unmount();
  refuse();
  await render(<NewsList />, { wrapper: Kit });
  await expect.element(page.getByText('Remote management not changed')).toBeVisible();
});
