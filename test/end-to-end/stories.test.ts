import { mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Ace } from 'ace-builds';
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { Fault } from '../device/faults.ts';
import type { Device } from '../device/types.ts';
import { addDevice, chooseFile, giveUnlockMaterial, lookAgain, press } from './operator.ts';
import { startTessary, type Tessary } from './tessary.ts';

// The other tests run at the same time.
vi.setConfig({ testTimeout: 60_000 });

let device: Device;
let tessary: Tessary;
let page: Page;
beforeEach(async () => {
  device = await startDevice({ lockState: 'UNLOCKED', unlockTime: 3000 });
  tessary = await startTessary();
  page = await tessary.page();
});
afterEach(async () => {
  await tessary.close();
  await device.close();
});

const secretsInLog = () => {
  const { ManifestSecret, AuthenticationChallenge } = device.unlockMaterial;
  return [ManifestSecret, ...Object.values(AuthenticationChallenge)].filter((secret) => tessary.log().includes(secret));
};

test('a device comes out of its case, is unlocked and shares files', async () => {
  device.state.lockState = 'LOCKED';
  await addDevice(page, device, 'Harbour 3');
  await giveUnlockMaterial(page, { ...device.unlockMaterial, ManifestSecret: 'of another device' });
  await page.getByText('Harbour 3 did not accept the unlock material').waitFor();
  await giveUnlockMaterial(page, device.unlockMaterial);
  await page.getByRole('heading', { name: 'Harbour 3 is unlocking' }).waitFor();
  await page.getByRole('heading', { name: 'Harbour 3 is ready' }).waitFor();
  expect(secretsInLog()).toEqual([]);

  await press(page, 'Start file share');
  await page.getByLabel('Address assignment').click();
  await page.getByRole('option', { name: 'Static address' }).click();
  await page.getByLabel('Address', { exact: true }).fill('10.20.4.60');
  await page.getByLabel('Subnet mask').fill('255.255.0.255');
  await page.getByRole('textbox', { name: 'Subnet mask', description: /Did you mean 255.255.255.0/ }).waitFor();
  await page.getByLabel('Subnet mask').fill('255.255.255.0');
  await press(page, 'Start file share');
  await page.getByRole('button', { name: 'Copy address' }).waitFor();
  expect(device.state.services.find(({ ServiceId }) => ServiceId === 'nfs')).toMatchObject({ Status: { State: 'ACTIVE' } });
});

test('an instance is launched from an image, with a script', async () => {
  device.state.startTime = 3000;
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Launch instance');
  await page.getByLabel('Name').fill('sonar-clean');
  await press(page, 'Add launch script');
  await page.locator('textarea:focus').waitFor({ state: 'attached' });
  await page.keyboard.type('#!/bin/sh\nmount /mnt/tides\n');
  await press(page, 'Launch instance');
  const instance = page.getByRole('row', { name: /sonar-clean/ });
  await instance.getByText('Starting').waitFor();
  await instance.getByText('Running').waitFor();
  expect(device.state.instances.at(-1)).toMatchObject({ State: { Name: 'running' }, UserData: '#!/bin/sh\nmount /mnt/tides\n' });
});

test('the window lets in what the code editor loads by and by', async () => {
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Launch instance');
  await press(page, 'Add launch script');
  await page.locator('textarea:focus').waitFor({ state: 'attached' });
  // Nothing checks shell scripts.
  await page.locator('.ace_editor').evaluate((element) => {
    (element as unknown as { env: { editor: Ace.Editor } }).env.editor.session.setMode('ace/mode/json');
  });
  await page.keyboard.type('{');
  await page.getByRole('button', { name: '1 error' }).waitFor();
});

test('a device that goes away during its update comes back with the new version', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-update-'));
  writeFileSync(join(folder, 'update.zip'), 'version 4.4.0\n');
  // It takes long enough that the operator may forget it.
  truncateSync(join(folder, 'update.zip'), 300_000_000);
  device.state.restartTime = 5000;
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  await press(page, 'Updates');
  await page.getByText('Upload package').waitFor();
  await chooseFile(page, join(folder, 'update.zip'));
  await page.getByText('Updating from update.zip').waitFor();
  // The application takes the browser's question away, not the test.
  page.on('dialog', () => {});
  await page.close({ runBeforeUnload: true });
  await page.getByRole('alertdialog', { name: 'Close Tessary?' }).getByText('update.zip').waitFor();
  await press(page, 'Cancel');
  await press(page, 'Install 4.4.0');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Install 4.4.0' }).click();
  await page.getByText('Harbour 3 is restarting.').waitFor();
  await press(page, 'Unlock');
  await giveUnlockMaterial(page.getByRole('dialog'), device.unlockMaterial);
  await page.getByText('Harbour 3 runs 4.4.0').first().waitFor();
  rmSync(folder, { recursive: true });
});

test('each fault of a device is a sentence on the screen and a line in the log', async () => {
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  const faults: [Fault, string, string][] = [
    ['cut', 'Harbour 3 does not answer', 'ConnectionError'],
    ['half-json', 'The answers of Harbour 3 arrive damaged', 'AnswerError'],
    ['wrong-length', 'Harbour 3 does not answer', 'ConnectionError'],
    ['unknown-error', 'Harbour 3 has a fault', 'GremlinException'],
    ['slow', 'Harbour 3 does not answer', 'was silent for'],
  ];
  for (const [fault, sentence, cause] of faults) {
    device.faults = { all: fault };
    await lookAgain(page);
    // Buttons that are disabled have it as a hidden reason too.
    const shown = page.getByText(sentence, { exact: true }).filter({ visible: true }).first();
    await shown.waitFor();
    expect(tessary.log()).toContain(cause);
    device.faults = {};
    await lookAgain(page);
    await shown.waitFor({ state: 'detached' });
  }
});

test('a changed certificate is refused until the operator trusts it again, and never when it is that of another device', async () => {
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'All devices');
  await device.renewCertificate();
  await lookAgain(page);
  await press(page, 'Compare the certificate of Harbour 3');
  await page.getByText(device.fingerprint).waitFor();
  await press(page, 'Trust this certificate');
  const unlocked = page.getByRole('row', { name: /Harbour 3/ }).getByText('Unlocked');
  await unlocked.waitFor();

  const [, port] = device.address.split(':');
  await device.move('127.0.0.79');
  const other = await startDevice({ port: Number(port) });
  await lookAgain(page);
  await press(page, 'Compare the certificate of Harbour 3');
  await press(page, 'Trust this certificate');
  await page.getByText('Another device answers in place of Harbour 3').waitFor();
  const dialog = page.getByRole('dialog');
  await press(dialog, 'Change address');
  await dialog.getByLabel('Address').fill(device.address);
  await press(dialog, 'Change address');
  await unlocked.waitFor();
  await other.close();
});
