/*
 * Renders the history of one alert against a bridge with fixed answers and checks the words for
 * its notifications.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { renderOnDevice } from '../../../test/render-on-device.tsx';
import { AlertHistory } from './alert-history.tsx';

test('an email counts as sent only where the device says so', async () => {
  // SENT has a sentence of its own, QUEUED falls back to the channel and its state, and a missing
  // status becomes a dash.
  const Notifications = ['SENT', 'QUEUED', undefined].map((Status) => ({ Channel: 'email', Status }));
  const bridge = {
    describeDevice: async () => ({ lockState: 'UNLOCKED', answeredAt: new Date() }),
    callDevice: async () => ({ History: [{ State: 'ALERTING', Notifications }] }),
  };
  Object.assign(globalThis, { bridge });
  await renderOnDevice(<AlertHistory alert={{ Namespace: 'hardware', Name: 'Disk' }} />);
  await expect.element(page.getByText('Email sent. By email: Queued. By email: –.')).toBeVisible();
});
