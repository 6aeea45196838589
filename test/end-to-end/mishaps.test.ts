/*
 * Plays lost connections, damaged answers, changed certificates and silent cluster members against
 * the whole application. A story brings the trouble about directly on the simulated device, acts
 * through the page, and compares what the operator is told with what the log or the device holds.
 * The values named in a story's parameters come from the fixtures of `story`, which also close
 * them; devices and applications started beyond those are closed by the story itself.
 */
import { once } from 'node:events';
import { mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { Fault } from '../device/faults.ts';
import type { Device } from '../device/types.ts';
import { addDevice, button, chooseFile, giveUnlockMaterial, listDevices, lookAgain, press } from './operator.ts';
import { story } from './story.ts';
import { startTessary } from './tessary.ts';

story('a device that goes away during its update comes back with the new version', async ({ device, page }) => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-update-'));
  // The version line has to be written before the file is stretched. Stretching keeps these 14
  // bytes and fills the rest with zeros, while writing afterwards would cut the file back to 14
  // bytes.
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
  // With `runBeforeUnload` the call does not wait for the page to be gone, so the story can go on
  // and answer the question. The empty listener above keeps Playwright from dismissing the
  // browser's dialog by itself.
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

story('what a device never heard is not told as done', async ({ device, page }) => {
  device.state.restartTime = 6000;
  // Faults are keyed by operation: these two requests get lost, while the device can still be
  // added and opened.
  device.faults = { RebootDevice: 'out-of-reach', ShutdownDevice: 'out-of-reach' };
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  await press(page, 'Restart');
  await press(page, 'Restart Harbour 3');
  await page.getByText('Harbour 3 has not restarted', { exact: true }).waitFor();
  await press(page, 'Shut down');
  await press(page, 'Shut down Harbour 3');
  await page
    .getByText(/Look whether it is off/)
    .first()
    .waitFor();
  await page.getByText('Harbour 3 has not shut down', { exact: true }).waitFor();
});

story('each fault of a device is a sentence on the screen and a line in the log', async ({ device, page, tessary }) => {
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  const faults: [Fault, string, string][] = [
    ['cut', 'Harbour 3 does not answer', 'ConnectionError'],
    ['half-json', 'The answers of Harbour 3 arrive damaged', 'AnswerError'],
    ['empty', 'The answers of Harbour 3 arrive damaged', 'has no content'],
    ['wrong-length', 'Harbour 3 does not answer', 'ConnectionError'],
    ['sign-in-page', 'A web page came in place of an answer', 'a web page came'],
    ['unknown-error', 'Harbour 3 reports a fault', 'GremlinException'],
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
    // Without this wait the next row could pass on a leftover: `half-json` and `empty` expect the
    // same sentence. The locator searches anew at each use and counts a hidden match as gone.
    await shown.waitFor({ state: 'detached' });
  }
});

story(
  'a changed certificate is refused until the operator trusts it again, and never when it is that of another device',
  async ({ device, page }) => {
    await addDevice(page, device, 'Harbour 3');
    await press(page, 'All devices');
    await device.renewCertificate();
    await lookAgain(page);
    await press(page, 'Compare the certificate of Harbour 3');
    await page.getByText(device.fingerprint).waitFor();
    await press(page, 'Trust this certificate');
    const unlocked = page.getByRole('row', { name: /Harbour 3/ }).getByText('Unlocked');
    await unlocked.waitFor();

    // The other device has to answer on the port of Harbour 3, so that port is read first, then
    // the device moves away and the other one starts. The dialog below is given `device.address`
    // as it is after the move.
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
  },
);

story('after a power cut a cluster is unlocked without its silent member, which can be removed', async ({ page: before, tessary }) => {
  const cluster = { id: 'cluster-62f1', members: [] as Device[] };
  // The three share one cluster object. This story does not ask for the `device` fixture, so none
  // is started, and its last line closes these three.
  const [one, two, late] = [await startDevice({ cluster }), await startDevice({ cluster }), await startDevice({ cluster })];
  const members = [one, two, late];
  const lockStates = () => members.map(({ state }) => state.lockState);
  await listDevices(before, { 'Archive A': one, 'Archive B': two, 'Archive C': late });
  // Waits until Archive C itself has been asked about the cluster, as it falls silent before the
  // second application starts.
  await expect.poll(() => late.requests.map(({ operation }) => operation), { timeout: 10_000 }).toContain('DescribeCluster');
  await press(before, 'Clusters');
  await before.getByRole('row', { name: /Archive C.*Yes/ }).waitFor();
  // Listens before the page closes. An exit that came before the listener would be missed, and the
  // wait would last until the test times out.
  const end = once(tessary.process, 'exit');
  await before.close();
  await end;
  late.state.awayUntil = Number.POSITIVE_INFINITY;
  // The second application works on the data folder of the first. Its own `close` removes just the
  // temporary folder that holds its door, not the shared data.
  const next = await startTessary(tessary.data);
  onTestFinished(() => next.close());
  const page = await next.page();
  const row = page.getByRole('row', { name: /Archive/ });
  await row.getByText(/No answer since/).waitFor();

  const unlock = async () => {
    await press(row, 'Unlock Archive');
    await press(page, 'Unlock Archive');
    const dialog = page.getByRole('dialog');
    await giveUnlockMaterial(dialog, one.unlockMaterial);
    await dialog.waitFor({ state: 'detached' });
    await press(page, 'Devices');
  };
  await unlock();
  await row.getByText('Unlocked', { exact: true }).waitFor();
  // The order is that of `members`, so the silent Archive C is the one still locked.
  expect(lockStates()).toEqual(['UNLOCKED', 'UNLOCKED', 'LOCKED']);
  expect(await button(row, 'Unlock Archive').count()).toBe(0);

  late.state.awayUntil = 0;
  await row.getByText('Archive C').waitFor();
  await unlock();
  await expect.poll(lockStates, { timeout: 10_000 }).toEqual(['UNLOCKED', 'UNLOCKED', 'UNLOCKED']);
  // `unlock` ran twice, and the requests of all three devices are counted together: one unlocking
  // of the cluster is one request, not one for each member.
  expect(members.flatMap(({ requests }) => requests).filter(({ operation }) => operation === 'UnlockCluster')).toHaveLength(2);

  late.state.awayUntil = Number.POSITIVE_INFINITY;
  await press(page, 'Clusters');
  await page
    .getByRole('row', { name: /Archive C/ })
    .getByText('No answer since')
    .waitFor();
  await press(page, 'Actions for Archive C');
  await page.getByRole('menuitem', { name: 'Remove from cluster' }).click();
  await press(page, 'Remove Archive C');
  await expect.poll(() => late.cluster, { timeout: 10_000 }).toBeUndefined();
  await Promise.all(members.map((device) => device.close()));
});
