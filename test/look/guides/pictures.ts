/** The pictures of the guides: what an operator sees at each step. */
import type { Locator } from 'playwright-core';
import type { Device } from '../../device/types.ts';
import { button, chooseUnlockMaterial, press } from '../../end-to-end/operator.ts';
import type { World } from '../world.ts';

/** Pixels of the page around what a picture is about. */
const margin = 12;

export async function takePictures({ page, devices, ids, calls, show, takePicture }: World, folder: string) {
  const device = (name: string) => devices[name] as Device;
  const heading = (name: string) => page.getByRole('heading', { name });
  const field = (name: string) => page.getByLabel(name, { exact: true });
  const row = (name: string) => page.getByRole('row', { name });
  const dialog = page.getByRole('dialog');
  const containerOf = (part: Locator) => page.locator('[class*="_variant-default_"]', { has: part });
  const container = (name: string) => containerOf(heading(name));
  const news = page.getByRole('list', { name: 'Notifications' });
  const alert = (text: string) => page.getByRole('alert').filter({ hasText: text }).last();

  /** Takes a picture of these parts of the page, and what is between them. */
  const take = async (name: string, ...parts: Locator[]) => {
    // Some slide into their place.
    for (const part of parts) await (await part.elementHandle())?.waitForElementState('stable');
    const boxes = await Promise.all(parts.map((part) => part.boundingBox()));
    const top = Math.min(...boxes.map((box) => box?.y ?? 0)) - margin;
    const bottom = Math.max(...boxes.map((box) => (box ? box.y + box.height : 0))) + margin;
    const { width = 0 } = page.viewportSize() ?? {};
    const end = Math.max(width - margin, ...boxes.map((box) => (box ? box.x + box.width : 0)));
    const clip = { x: margin, y: top, width: end - margin, height: bottom - top };
    await takePicture({ path: `${folder}/${name}.png`, clip });
  };

  const harbour = device('Harbour 3');
  harbour.state.lockState = 'LOCKED';
  await calls.forgetDevice({ id: ids['Harbour 3'] as string });
  await show('devices');
  await press(page, 'Add device');
  for (const model of ['Pelliq', 'Korrin']) {
    await page.getByRole('radio', { name: model }).click();
    await take(`model-${model.toLowerCase()}`, heading('Which device do you have?'), button(page, 'Next'));
  }
  await press(page, 'Next');
  await field('Address').fill('10.20.4.65');
  await field('Name').fill('Harbour 3');
  await take('connect', containerOf(field('Address')), button(page, 'Next'));
  await press(page, 'Next');
  await page.getByRole('checkbox', { name: /^I trust this certificate/ }).check();
  await take('trust', container('The device answers. Is it yours?'), button(page, 'Next'));
  await press(page, 'Next');
  await heading('Unlock Harbour 3').waitFor();
  await chooseUnlockMaterial(page, harbour.unlockMaterial);
  await take('unlock', heading('Unlock Harbour 3'), button(page, 'Unlock'));
  await press(page, 'Unlock');
  await take('unlocking', heading('Harbour 3 is unlocking'), button(page, 'All devices'));
  await take('ready', heading('Harbour 3 is ready'), button(page, 'Open Harbour 3'));

  await press(page, 'Start file share');
  await field('Allowed hosts').fill('10.20.4.0/24');
  await page.keyboard.press('Enter');
  await take('file-share', container('File share'));
  await press(page, 'Start file share');
  await take('file-share-started', news, heading('Services'));
  await press(page, 'Dismiss');

  await show('devices');
  await take('locked', heading('Devices'), row('Quarry north'));
  await row('Quarry north').getByRole('button', { name: 'Unlock' }).click();
  await chooseUnlockMaterial(dialog, device('Quarry north').unlockMaterial);
  await take('unlock-again', dialog);
  await press(dialog, 'Unlock');
  await dialog.waitFor({ state: 'hidden' });
  const { devices: listed } = await calls.listDevices();
  const pages = `devices/${listed.find(({ name }) => name === 'Harbour 3')?.id}`;
  await show(`${pages}/compute`);
  await take('unlocked', news, heading('Compute'));
  await press(page, 'Dismiss');

  await press(page, 'Launch instance');
  await field('Name').fill('tide-model-2');
  await take('launch', container('Launch instance'));
  await press(page, 'Launch instance');
  await row('tide-model-2').getByText('Running').waitFor();
  await take('instance', container('Instances'));
  await press(page, 'Dismiss');

  for (const [index, name] of ['Archive A', 'Archive B', 'Archive C'].entries()) {
    const { state } = device(name);
    state.lockState = 'LOCKED';
    // What the members say of each other.
    Object.assign(state.physicalInterfaces[0] ?? {}, { IpAddress: `10.20.4.${60 + index}` });
  }
  await show('clusters');
  await press(page, 'Unlock Archive');
  await chooseUnlockMaterial(dialog, device('Archive A').unlockMaterial);
  await press(dialog, 'Unlock');
  await dialog.waitFor({ state: 'hidden' });
  await take('cluster', container('Archive'));

  await show('settings');
  await take('account', container('Account with Brenn'));
  await show('remote-devices');
  await take('remote-devices', heading('Remote devices'), row('Weather mast').first());

  await show(`${pages}/updates`);
  await take('update', container('Software'));
  await press(page, 'Download 4.3.0');
  await button(page, 'Install 4.3.0').waitFor();
  await take('install', container('Updating to 4.3.0'));

  await show(`${pages}/logs`);
  await take('support', container('Support channel'));
  await harbour.renewCertificate();
  await show(`${pages}/overview`);
  await take('other-certificate', alert('Harbour 3 shows another certificate'));
  await harbour.close();
  await take('no-answer', alert('Harbour 3 does not answer'));
}
