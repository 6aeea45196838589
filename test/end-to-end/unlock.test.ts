/*
 * Covers adding and unlocking a device through dialogs, along with refused unlock material, broken
 * answers and a changed certificate. Each test gets a fresh device and application in the
 * variables shared by this module. `addDevice` comes first in a test and leaves the device shown
 * as locked, which is where `unlock` and the later steps begin. Faults are set on the device
 * object, and their effect is read from the page and the log.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Device, type Fault, startDevice } from '../device/device.ts';
import { startTessary, type Tessary } from './tessary.ts';

let device: Device;
let tessary: Tessary;
let page: Page;
beforeEach(async () => {
  // The unlocking is given some time, so that "Unlocking" can be seen before "Unlocked".
  device = await startDevice({ unlockTime: 3000 });
  tessary = await startTessary();
  page = await tessary.page();
});
afterEach(async () => {
  await tessary.close();
  await device.close();
});

/**
 * The dialog's button is pressed twice: first with address and name, which brings up the
 * fingerprint to compare, and again once the checkbox trusts the certificate.
 */
async function addDevice() {
  await page.getByRole('button', { name: 'Add device' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel('Address').fill(device.address);
  await dialog.getByLabel('Name').fill('Harbour 3');
  await dialog.getByRole('button', { name: 'Add device' }).click();
  await dialog.getByText(device.fingerprint).waitFor();
  await dialog.getByRole('checkbox', { name: `I trust this certificate for ${device.address}` }).check();
  await dialog.getByRole('button', { name: 'Add device' }).click();
  await page.getByRole('status').getByText('Locked').waitFor();
}

/**
 * The secret is a parameter so that a test can hand in a wrong one. The challenge is that of the
 * device in either case, given as a file made in memory.
 */
async function unlock(manifestSecret: string) {
  await page.getByRole('button', { name: 'Unlock Harbour 3' }).click();
  const dialog = page.getByRole('dialog');
  const challenge = Buffer.from(JSON.stringify(device.unlockMaterial.AuthenticationChallenge));
  await dialog.getByLabel('Manifest secret', { exact: true }).fill(manifestSecret);
  await dialog
    .getByLabel('Read the authentication challenge from a file')
    .setInputFiles({ name: 'challenge.json', mimeType: 'application/json', buffer: challenge });
  await dialog.getByRole('button', { name: 'Unlock', exact: true }).click();
}

/**
 * Returns the secrets themselves and not a yes or no, so a failed comparison with the empty list
 * shows which ones were logged.
 */
const secretsInLog = () => {
  const { ManifestSecret, AuthenticationChallenge } = device.unlockMaterial;
  return [ManifestSecret, ...Object.values(AuthenticationChallenge)].filter((secret) => tessary.log().includes(secret));
};

test('an operator adds a device, trusts it and unlocks it', async () => {
  await addDevice();
  await unlock(device.unlockMaterial.ManifestSecret);
  await page.getByRole('status').getByText('Unlocking').waitFor();
  await page.getByRole('status').getByText('Unlocked').waitFor();
  expect(secretsInLog()).toEqual([]);
});

test('a device that refuses its unlock material says so, and what was typed stays', async () => {
  await addDevice();
  await unlock('of another device');
  const dialog = page.getByRole('dialog');
  await dialog.getByText('Harbour 3 did not accept the unlock material').waitFor();
  await dialog.getByText('Check that manifest and challenge both belong to this device.').waitFor();
  expect(await dialog.getByLabel('Manifest secret', { exact: true }).inputValue()).toBe('of another device');
  expect(tessary.log()).toContain('WrongUnlockMaterialException');
  expect(secretsInLog()).toEqual([]);
});

test('each fault of a device is a sentence on the screen and a line in the log', async () => {
  await addDevice();
  const faults: [Fault, string, string][] = [
    ['cut', 'Harbour 3 does not answer', 'ConnectionError'],
    ['half-json', 'The answers of Harbour 3 arrive damaged', 'AnswerError'],
    ['wrong-length', 'Harbour 3 does not answer', 'ConnectionError'],
    ['unknown-error', 'Harbour 3 has a fault', 'GremlinException'],
    ['slow', 'Harbour 3 does not answer', 'was silent for'],
  ];
  for (const [fault, sentence, cause] of faults) {
    device.faults = { all: fault };
    // `lookAgain` is a constant declared further down. That works because the tests run after the
    // whole module has been evaluated.
    await lookAgain();
    await page.getByText(sentence).waitFor();
    expect(tessary.log()).toContain(cause);
    device.faults = {};
    await lookAgain();
    // The button shows that the device answers again, so the next fault starts from a working
    // connection.
    await page.getByRole('button', { name: 'Unlock Harbour 3' }).waitFor();
  }
});

test('a changed certificate is refused until the operator trusts it again', async () => {
  await addDevice();
  await device.renewCertificate();
  await lookAgain();
  await page.getByText('Harbour 3 shows another certificate').waitFor();
  // The fingerprint is read after the renewal, so the page has to show the one to be trusted now,
  // not the one accepted in `addDevice`.
  await page.getByText(device.fingerprint).waitFor();
  await page.getByRole('button', { name: 'Trust this certificate' }).click();
  await page.getByRole('status').getByText('Locked').waitFor();
});

/** The page looks at its devices when it comes to the front, which spares the test the seconds until it looks by itself. */
const lookAgain = () => page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
