/** What operators do again and again. */
import type { Page } from 'playwright-core';
import type { Device } from '../device/device.ts';

export const press = (page: Page, name: string) =>
  page
    .getByRole('button', { name, exact: true })
    .or(page.getByRole('link', { name, exact: true }))
    .click();

/** Takes a device through the setup wizard up to its unlocking, or to the end if it is unlocked. */
export async function addDevice(page: Page, device: Device, name: string) {
  await press(page, 'Add device');
  await press(page, 'Next');
  await page.getByLabel('Address', { exact: true }).fill(device.address);
  await page.getByLabel('Name', { exact: true }).fill(name);
  await press(page, 'Next');
  await page.getByText(device.fingerprint).waitFor();
  await page.getByRole('checkbox', { name: `I trust this certificate for ${device.address}` }).check();
  await press(page, 'Next');
  await page.getByRole('heading', { name: new RegExp(`^(Unlock ${name}|${name} is ready)$`) }).waitFor();
}

export async function giveUnlockMaterial(page: Page, { ManifestSecret, AuthenticationChallenge }: Device['unlockMaterial']) {
  const file = (name: string, text: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(text) });
  const [manifest, challenge] = [page.locator('input[type=file]').first(), page.locator('input[type=file]').last()];
  await manifest.setInputFiles(file('harbour-3.manifest', ManifestSecret));
  await challenge.setInputFiles(file('challenge.json', JSON.stringify(AuthenticationChallenge)));
  await press(page, 'Unlock');
}

/** The page looks at its devices when it comes to the front, which spares a test the seconds until it looks by itself. */
export const lookAgain = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
