/*
 * Checks that changes made elsewhere do not alter what an operator's press does, nor get lost
 * through it. The stories change `device.state` directly, in the place of a colleague, while the
 * page still shows what it read before. Where the pointer matters, it is brought to rest first and
 * the mouse is pressed later without a move, so that whatever has slid under it would be hit. The
 * outcome is then read from the device's state or from the page.
 */
import { expect } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { State } from '../device/state.ts';
import { addDevice, button, listDevices, lookAgain, press } from './operator.ts';
import { story } from './story.ts';

interface Case {
  /** The buttons and tabs that lead to the form, which the operator leaves as it is. */
  way: string[];
  act: string;
  /** What stands in the form. */
  shown: (state: State) => string | undefined;
  /** Something that a colleague has made comes first from now on. An entry of the list behind the form uses it, and so tells when it is known. */
  come: (state: State) => void;
  /**
   * What the device was told in the end. It is undefined until the request has arrived, so it has
   * to be polled.
   */
  told: (state: State) => string | undefined;
}

const cases: [string, Case][] = [
  [
    'the image of an instance',
    {
      way: ['Launch instance'],
      act: 'Launch instance',
      shown: ({ images }) => images[0]?.ImageId,
      // The new image takes the first place, so a form that went by position would now choose it.
      // The first instance uses it, which brings its name into the list behind the form.
      come: ({ images, instances }) => {
        images.unshift({ ...images[0], ImageId: 'image-new', Name: 'nightly' } as (typeof images)[0]);
        Object.assign(instances[0] ?? {}, { ImageId: 'image-new' });
      },
      // There are three instances at first and `come` adds none, so the launched one is at index
      // 3.
      told: ({ instances }) => instances[3]?.ImageId,
    },
  ],
  [
    'the instance that gets a card',
    {
      way: ['Hardware', 'Attach Orlen Graphics Tensor 40'],
      act: 'Attach Orlen Graphics Tensor 40',
      shown: ({ instances }) => instances[0]?.InstanceId,
      come: ({ instances, pciDevices }) => {
        const Tags = [{ Key: 'Name', Value: 'nightly' }];
        instances.unshift({ ...instances[0], InstanceId: 'instance-new', Tags } as (typeof instances)[0]);
        Object.assign(pciDevices[1] ?? {}, { InstanceId: 'instance-new' });
      },
      // The card that the form is about. `come` gives the new instance the other one, at index 1.
      told: ({ pciDevices }) => pciDevices[0]?.InstanceId,
    },
  ],
  [
    'the template of an automatic launch',
    {
      way: ['Automatic launch', 'Create automatic launch'],
      act: 'Create automatic launch',
      shown: ({ launchTemplates }) => launchTemplates[0]?.LaunchTemplateId,
      come: ({ launchTemplates, autoStarts }) => {
        const template = { LaunchTemplateId: 'template-new', LaunchTemplateName: 'nightly' };
        launchTemplates.unshift({ ...launchTemplates[0], ...template } as (typeof launchTemplates)[0]);
        Object.assign(autoStarts[1] ?? {}, { LaunchTemplateId: 'template-new' });
      },
      // Two automatic launches exist at first, so the created one is the third.
      told: ({ autoStarts }) => autoStarts[2]?.LaunchTemplateId,
    },
  ],
];

story.for(cases)('%s is the one that stood in the form, though a colleague changes the device', async ([, each], { device, page }) => {
  const { way, act, shown, come, told } = each;
  await page.setViewportSize({ width: 1366, height: 730 });
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  await press(page, 'Compute');
  for (const name of way)
    await page
      .getByRole('tab', { name })
      .or(page.getByRole('button', { name, exact: true }))
      .click();
  // Until the form is open, the name below would find only the button that opens it.
  await page.getByRole('button', { name: 'Cancel' }).waitFor();
  // The button that opened the form has the same name in each case; the form's own comes last.
  const button = page.getByRole('button', { name: act, exact: true }).last();
  // It waits until the form knows what there is to choose.
  await button.click({ trial: true });
  await button.hover();

  // Read before `come`, which puts something else in the place that `shown` looks at.
  const expected = shown(device.state);
  come(device.state);
  await lookAgain(page);
  await page.getByText('nightly').first().waitFor();
  // Pressed where the pointer rests. A click on the locator would look for the button again and
  // follow it to a new place.
  await page.mouse.down();
  await page.mouse.up();
  await expect.poll(() => told(device.state), { timeout: 10_000 }).toBe(expected);
});

/** Milliseconds after a press in which the page takes what changes for its effect. */
const effect = 1000;

story('what comes by itself moves no other device under the pointer', async ({ device, page }) => {
  const quarries = await Promise.all([startDevice({ lockState: 'UNLOCKED' }), startDevice(), startDevice()]);
  const [north, south, west] = quarries;
  device.state.startTime = 3000;
  await page.setViewportSize({ width: 1366, height: 730 });
  await listDevices(page, { 'Harbour 3': device, 'Quarry north': north, 'Quarry south': south, 'Quarry west': west });
  await press(page, 'Harbour 3');
  await press(page, 'Services');
  await press(page, 'Start file share');
  await press(page.locator('form'), 'Start file share');
  await press(page.getByRole('navigation', { name: 'Main' }), 'Devices');
  await button(page, 'Unlock Quarry west').hover();
  // Lets the press on Devices grow old enough that the page no longer takes what changes next for
  // its effect.
  await page.waitForTimeout(effect);
  // Gives a row above the pointer a button to unlock, as a second change beside the file share
  // that finishes starting.
  north.state.lockState = 'LOCKED';
  await lookAgain(page);
  await button(page, 'Unlock Quarry north').waitFor();
  await page.getByText('File share started').first().waitFor();
  await page.mouse.down();
  await page.mouse.up();
  await page.getByRole('dialog', { name: 'Unlock Quarry west' }).waitFor();
  await Promise.all(quarries.map((quarry) => quarry.close()));
});

story('an instance that a colleague terminates leaves the others where they are', async ({ device, page }) => {
  await page.setViewportSize({ width: 1366, height: 730 });
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  await press(page, 'Compute');
  await button(page, 'Start web-cache').hover();
  await page.waitForTimeout(effect);
  // This is the device's own array, so the removal below reaches the device, and the poll at the
  // end sees what the press has done.
  const { instances } = device.state;
  instances.shift();
  await lookAgain(page);
  // The removed row keeps its place but is inert, so the rows below it do not move up.
  await page.locator('tr[inert]', { hasText: 'tide-model' }).waitFor();
  await page.mouse.down();
  await page.mouse.up();
  // sonar-intake and web-cache are left; pending shows that the press reached web-cache.
  await expect.poll(() => instances.map(({ State }) => State.Name)).toEqual(['running', 'pending']);
});

story('what a colleague has changed meanwhile stays so', async ({ device, page }) => {
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  const { autoUpdate, alerts, instances } = device.state;
  await press(page, 'Updates');
  await page.getByRole('switch', { name: 'Install them' }).waitFor();
  // Changed after the page has read the settings, and without `lookAgain`. If the page sent back
  // all that it knows, the old frequency would return.
  autoUpdate.AutoCheckFrequency = 'MONTHLY';
  for (const name of ['Install them', 'Restart when an update needs it']) await page.getByText(name).click();
  await expect.poll(() => autoUpdate).toMatchObject({ AutoInstall: true, AutoReboot: true, AutoCheckFrequency: 'MONTHLY' });

  await press(page, 'Alerts');
  const email = page.getByRole('checkbox', { name: 'By email' });
  await email.waitFor();
  alerts[0]?.Subscription.Channels.push('display');
  await email.click();
  // The click took email away, and the channel that was added meanwhile is still there.
  await expect.poll(() => alerts[0]?.Subscription).toEqual({ State: 'SUBSCRIBED', Channels: ['display'] });

  await press(page, 'Compute');
  await press(page, 'Actions for tide-model');
  await page.getByRole('menuitem', { name: 'Take address away' }).click();
  const [tideModel, , webCache] = instances;
  // Must come before the next line, which clears the address that is copied here.
  Object.assign(webCache ?? {}, { PublicIpAddress: tideModel?.PublicIpAddress });
  Object.assign(tideModel ?? {}, { PublicIpAddress: undefined });
  await lookAgain(page);
  const question = page.getByRole('alertdialog');
  await question.getByText('tide-model no longer has').waitFor();
  // The address belongs to web-cache by now, so the question that is still open must not be
  // confirmed.
  expect(await question.getByRole('button', { name: /^Take/ }).isDisabled()).toBe(true);
});
