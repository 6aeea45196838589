/*
 * Plays a device that takes a change at once but is slow to tell it again, and checks that the
 * tick stays meanwhile. The fake answers share `Channels`: the click writes it through
 * `SetAlertSubscription`, and `ListAlerts` reads it.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { renderOnDevice } from '../../test/render-on-device.tsx';
import { Alerts } from '../screens/alerts/alerts.tsx';

test('a setting does not seem undone while a slow device has not told it again', async () => {
  let Channels: string[] = [];
  let answer = () => {};
  const answers: { [operation: string]: (input: { Channels: string[] }) => unknown } = {
    ListAlerts: async () => {
      // With no channel yet the list comes at once; after the change it hangs until the test calls
      // `answer`.
      if (Channels.length > 0) await new Promise<void>((resolve) => (answer = resolve));
      return { Alerts: [{ Namespace: 'hardware', Name: 'Disk', Subscription: { Channels } }] };
    },
    SetAlertSubscription: (input) => ({ Channels } = input),
    ListAlertHistory: () => ({}),
  };
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callDevice: async ({ operation, input }: { operation: string; input: { Channels: string[] } }) => answers[operation]?.(input),
  };
  Object.assign(globalThis, { bridge });
  await renderOnDevice(<Alerts />);
  const box = page.getByRole('checkbox', { name: 'By email' });
  await userEvent.click(box);
  await expect.poll(() => Channels).toEqual(['email']);
  // The renewal of the page is not waited for any longer by then.
  await new Promise((resolve) => setTimeout(resolve, 3200));
  // The list is still held back here, so the tick cannot come from the device's answer.
  await expect.element(box).toBeChecked();
  answer();
  await expect.element(page.getByRole('row', { name: 'Disk' }).getByText('By email')).toBeVisible();
  await expect.element(box).toBeChecked();
});
