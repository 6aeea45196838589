/*
 * Fills the simulated vendor with sixty more remote devices, then watches what the page asks for
 * while they are listed, after the list is left, and when it is opened again. One world serves the
 * whole test, so `vendor.requests` keeps growing and the last check covers all of it.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect, test } from 'vitest';
import { origin } from '../../main/shell/serve-files.ts';
import type { ManagedDevice } from '../vendor/state.ts';
import { openWorld } from './world.ts';

test('of many remote devices those in sight are known first, trouble comes to the top, and the vendor is never asked too much', async () => {
  const { vendor, page, close } = await openWorld();
  const model = vendor.state.devices.find(({ deviceState }) => deviceState === 'UNLOCKED') as ManagedDevice;
  for (let number = 1; number <= 60; number++) {
    const deviceState = number === 60 ? 'LOCKED' : 'UNLOCKED';
    vendor.state.devices.push({ ...model, managedDeviceId: `d-${number}`, tags: { Name: `Site ${number}` }, deviceState });
  }
  // A name is matched by any part of it: `row(1)` would also find Site 10 to Site 19, while 10 and
  // 60 find one row each.
  const row = (number: number) => page.getByRole('row', { name: `Site ${number}` });
  await page.goto(`${origin}/index.html#/remote-devices`);
  await row(10).getByText('Unlocked').waitFor();
  expect(vendor.requests.filter(({ operation }) => operation === 'DescribeDevice').length).toBeLessThan(25);

  await page.getByRole('link', { name: 'Clusters' }).click();
  await pause(1000);
  const { length } = vendor.requests;
  // The first second lets requests already under way come in; the second one must add none.
  await pause(1000);
  expect(vendor.requests).toHaveLength(length);

  await page.getByRole('link', { name: 'Remote devices' }).click();
  await row(60).getByText('Locked').waitFor();
  // `nth` counts from 0, so this is the fourth row on the page, though Site 60 was added last.
  expect(await page.getByRole('row').nth(3).textContent()).toContain('Site 60');
  expect(vendor.requests.filter(({ isThrottled }) => isThrottled)).toEqual([]);
  await close();
}, 60_000);
