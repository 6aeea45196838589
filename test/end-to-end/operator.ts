/** What operators do again and again. */
import type { Locator, Page } from 'playwright-core';
import type { PageBridge } from '../../bridge/contract.ts';
import type { Device } from '../device/types.ts';

/** What looks like a button may be a link. */
export const button = (page: Page | Locator, name: string) =>
  page.getByRole('button', { name, exact: true }).or(page.getByRole('link', { name, exact: true }));
export const press = (page: Page | Locator, name: string) => button(page, name).click();

/** Takes a device through the setup wizard up to its unlocking, or to the end if it is unlocked. */
export async function addDevice(page: Page, device: Device, name: string) {
  await press(page, 'Add device');
  await press(page, 'Next');
  await connectDevice(page, device, name);
}

/** The second step of the wizard. */
export async function connectDevice(page: Page, device: Device, name: string) {
  await page.getByLabel('Address', { exact: true }).fill(device.address);
  await page.getByLabel('Name', { exact: true }).fill(name);
  await press(page, 'Next');
  await page.getByText(device.fingerprint).waitFor();
  await page.getByRole('checkbox', { name: `I trust this certificate for ${device.address}` }).check();
  await press(page, 'Next');
  await page.getByRole('heading', { name: new RegExp(`^(Unlock ${name}|${name} is ready)$`) }).waitFor();
}

/** Puts devices into the list by their names, without the wizard. */
export async function listDevices(page: Page, devices: { readonly [name: string]: Device }) {
  const entries = Object.entries(devices).map(([name, { address, fingerprint }]) => ({ name, address, fingerprint }));
  await page.evaluate(async (all) => {
    const { bridge } = globalThis as unknown as { bridge: PageBridge };
    for (const entry of all) await bridge.addDevice(entry);
    location.reload();
  }, entries);
}

/** `form`: the page, or the dialog that asks. */
export async function giveUnlockMaterial(form: Page | Locator, material: Device['unlockMaterial']) {
  await chooseUnlockMaterial(form, material);
  await press(form, 'Unlock');
}

export async function chooseUnlockMaterial(form: Page | Locator, { ManifestSecret, AuthenticationChallenge }: Device['unlockMaterial']) {
  const file = (name: string, text: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(text) });
  const [manifest, challenge] = [form.locator('input[type=file]').first(), form.locator('input[type=file]').last()];
  await manifest.setInputFiles(file('order-62f1.manifest', ManifestSecret));
  await challenge.setInputFiles(file('challenge.json', JSON.stringify(AuthenticationChallenge)));
}

/** Chooses a file of this computer. The test's own way would hand over its bytes, and no file. */
export async function chooseFile(page: Page, path: string) {
  const session = await page.context().newCDPSession(page);
  const { result } = await session.send('Runtime.evaluate', { expression: 'document.querySelector("input[type=file]")' });
  await session.send('DOM.setFileInputFiles', { files: [path], objectId: String(result.objectId) });
  await session.detach();
}

/** The page looks at its devices when it comes to the front, which spares a test the seconds until it looks by itself. */
export const lookAgain = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
