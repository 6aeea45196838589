/*
 * Follows an operator's ordinary work through the whole application: setting up and unlocking
 * devices, sharing files, updating, launching an instance and typing into the code editor. The
 * fixture device starts unlocked and is not in the list yet, so a story first adjusts
 * `device.state` where it needs to and then adds the device. Many stories end by reading the
 * device's state or requests, which tell what really arrived there. A second device or application
 * is closed in a `finally`, as the fixtures close just their own.
 */
import { once } from 'node:events';
import { expect } from 'vitest';
import { startDevice } from '../device/device.ts';
import { addDevice, button, connectDevice, giveUnlockMaterial, press } from './operator.ts';
import { story } from './story.ts';
import { startTessary } from './tessary.ts';

story('a device comes out of its case, is unlocked and shares files', async ({ device, page, tessary }) => {
  // The fixture hands over an unlocked device, for which the wizard would end at "is ready"
  // without asking for unlock material.
  device.state.lockState = 'LOCKED';
  await addDevice(page, device, 'Harbour 3');
  await giveUnlockMaterial(page, { ...device.unlockMaterial, ManifestSecret: 'of another device' });
  await page.getByText('Harbour 3 did not accept the unlock material').waitFor();
  await giveUnlockMaterial(page, device.unlockMaterial);
  await page.getByRole('heading', { name: 'Harbour 3 is unlocking' }).waitFor();
  await page.getByRole('heading', { name: 'Harbour 3 is ready' }).waitFor();
  const secrets = [device.unlockMaterial.ManifestSecret, ...Object.values(device.unlockMaterial.AuthenticationChallenge)];
  // Keeps the secrets that are found in the log, so that a failure shows which ones they are. By
  // now one refused and one accepted try have been made, and the log of both is searched.
  expect(secrets.filter((secret) => tessary.log().includes(secret))).toEqual([]);

  await press(page, 'Start file share');
  await page.getByLabel('Address assignment').click();
  await page.getByRole('option', { name: 'Static address' }).click();
  await page.getByLabel('Address', { exact: true }).fill('10.20.4.60');
  // A subnet mask is a run of ones followed by zeros. Here the third byte is 0 and the fourth 255,
  // so the field has to object and suggest 255.255.255.0.
  await page.getByLabel('Subnet mask').fill('255.255.0.255');
  await page.getByRole('textbox', { name: 'Subnet mask', description: /Did you mean 255.255.255.0/ }).waitFor();
  await page.getByLabel('Subnet mask').fill('255.255.255.0');
  await press(page, 'Start file share');
  await page.getByRole('button', { name: 'Copy address' }).waitFor();
  expect(device.state.services.find(({ ServiceId }) => ServiceId === 'nfs')).toMatchObject({ Status: { State: 'ACTIVE' } });
});

story('the next device is set up while the first one unlocks, each by its own unlock material', async ({ device, page }) => {
  const next = await startDevice();
  try {
    device.state.lockState = 'LOCKED';
    await addDevice(page, device, 'Harbour 3');
    await giveUnlockMaterial(page, device.unlockMaterial);
    await page.getByRole('heading', { name: 'Harbour 3 is unlocking' }).waitFor();
    await press(page, 'Connect');
    await connectDevice(page, next, 'Harbour 4');
    // No files are chosen for Harbour 4 yet. The complaint shows that those of Harbour 3 are not
    // carried over, and the count of one `UnlockDevice` below shows that this press sent nothing.
    await press(page, 'Unlock');
    await page.getByText('Choose the manifest that came with this device').first().waitFor();
    await giveUnlockMaterial(page, next.unlockMaterial);
    await page.getByRole('heading', { name: 'Harbour 4 is ready' }).waitFor();
    expect(next.requests.filter(({ operation }) => operation === 'UnlockDevice')).toHaveLength(1);
    await press(page, 'All devices');
    for (const name of ['Harbour 3', 'Harbour 4']) await page.getByRole('row', { name }).getByText('Unlocked').waitFor();
  } finally {
    await next.close();
  }
});

story(
  'a file share that was stopped is started at its last address, also by a Tessary that was closed meanwhile',
  async ({ device, page, tessary }) => {
    await addDevice(page, device, 'Harbour 3');
    await press(page, 'Start file share');
    await press(page, 'Start file share');
    await page.getByRole('button', { name: 'Copy address' }).waitFor();
    // A copy, because the device's state may go on changing. Without it the last check could
    // compare the list with itself.
    const before = structuredClone(device.state.virtualInterfaces);
    await press(page, 'Stop file share');
    await press(page.getByRole('alertdialog'), 'Stop file share');
    await button(page, 'Start file share').waitFor();
    const end = once(tessary.process, 'exit');
    await page.close();
    await end;

    // Started on the same data once the first process has ended, so the two do not work on it at
    // the same time. The folder still belongs to the first, whose fixture removes it.
    const next = await startTessary(tessary.data);
    try {
      const nextPage = await next.page();
      await press(nextPage, 'Harbour 3');
      await press(nextPage, 'Services');
      await press(nextPage, 'Start file share');
      await press(nextPage.locator('form'), 'Start file share');
      await nextPage
        .getByText(`started at ${before.at(-1)?.IpAddress}`)
        .first()
        .waitFor();
      // Equal lists mean that the start used the interface that was there and added no other.
      expect(device.state.virtualInterfaces).toEqual(before);
    } finally {
      await next.close();
    }
  },
);

story(
  'a start that waits for its address can be cancelled, is not lost by closing, and goes out as it stands',
  async ({ device, page }) => {
    // Holds the address back, so that the start is still waiting while the story tries to close
    // the page and then cancels.
    device.state.addressTime = 8000;
    await addDevice(page, device, 'Harbour 3');
    await press(page, 'Start file share');
    const form = page.locator('form');
    const hosts = form.getByLabel('Allowed hosts').first();
    await press(form, 'Start file share');
    expect(await hosts.isDisabled()).toBe(true);
    page.on('dialog', () => {});
    await page.close({ runBeforeUnload: true });
    const question = page.getByRole('alertdialog', { name: 'Close Tessary?' });
    await question.getByText('Not finished yet: Start file share').waitFor();
    await press(question, 'Cancel');
    // The Cancel of the question keeps the page open; this one, in the form, gives up the waiting
    // start.
    await press(form, 'Cancel');

    await press(page, 'Start file share');
    await hosts.fill('10.20.4.0/24');
    await press(form, 'Start file share');
    await page.getByText('Only for 10.20.4.0/24').waitFor();
    const starts = device.requests.filter(({ operation }) => operation === 'StartService');
    // Arrays have to match in length too, so this also shows that the cancelled start sent no
    // `StartService`.
    expect(starts).toMatchObject([{ input: { ServiceConfiguration: { AllowedHosts: ['10.20.4.0/24'] } } }]);
  },
);

story('a device that uses other words is understood, and told what it understands', async ({ device, page }) => {
  device.state.language = 'usual';
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Start file share');
  await press(page.locator('form'), 'Start file share');
  await page.getByText('File share started').first().waitFor();
  await press(page, 'Stop object storage');
  await press(page.getByRole('alertdialog'), 'Stop object storage');
  await press(page, 'Alerts');
  await press(page, 'Clock');
  await page.getByRole('checkbox', { name: 'On the display' }).click();
  await page.getByRole('row', { name: /Clock/ }).getByText('On the display').waitFor();
  await press(page, 'Updates');
  await press(page, 'Download 4.3.0');
  await press(page, 'Install 4.3.0');
  await press(page.getByRole('alertdialog'), 'Install 4.3.0');
  await page.getByText('Harbour 3 has restarted').first().waitFor();
  // Makes one line of each request: the operation, a space and the input's values joined by
  // commas, as in `CreateVirtualNetworkInterface port-1,AUTOMATIC`. `arrayContaining` ignores the
  // order of the lines and allows others besides.
  const told = device.requests.map(({ operation, input }) => `${operation} ${Object.values(input).join()}`);
  expect(told).toEqual(
    expect.arrayContaining([
      'CreateVirtualNetworkInterface port-1,AUTOMATIC',
      'StopService lodix',
      'SetAlertSubscription system,Clock,ON,display',
    ]),
  );
});

story('an instance is launched from an image, with a script', async ({ device, page }) => {
  device.state.startTime = 3000;
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Launch instance');
  await page.getByLabel('Name').fill('sonar-clean');
  await press(page, 'Add launch script');
  // Keys go to whatever has the focus, so typing before this point could be lost. `attached` is
  // enough, as the text area need not be visible.
  await page.locator('textarea:focus').waitFor({ state: 'attached' });
  await page.keyboard.type('#!/bin/sh\nmount /mnt/tides\n');
  await press(page, 'Launch instance');
  const instance = page.getByRole('row', { name: /sonar-clean/ });
  await instance.getByText('Starting').waitFor();
  await instance.getByText('Running').waitFor();
  expect(device.state.instances.at(-1)).toMatchObject({ State: { Name: 'running' }, UserData: '#!/bin/sh\nmount /mnt/tides\n' });
});

story('the code editor gets what it loads by and by', async ({ device, page }) => {
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Launch instance');
  await press(page, 'Add launch script');
  await page.locator('textarea:focus').waitFor({ state: 'attached' });
  await page.keyboard.type('wh');
  // What it can suggest is loaded when it is first asked.
  const suggestSnippets = async () => {
    await page.keyboard.press('Control+Space');
    return page.getByText('snippet').count();
  };
  // Each try presses the keys again, every 500 ms for up to 12 seconds, since an early one may
  // find nothing loaded yet.
  await expect.poll(suggestSnippets, { timeout: 12_000, interval: 500 }).toBeGreaterThan(0);
  await page.keyboard.press('Escape');
  await page.keyboard.press('Control+f');
  await page.getByPlaceholder('Find').waitFor();
});
