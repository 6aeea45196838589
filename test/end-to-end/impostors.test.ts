/*
 * Checks that devices which merely claim to belong to a cluster get no unlock secret unasked and
 * cannot misdirect a removal. Impostors are started with a list of members of their own, so they
 * name real members that do not name them. The stories judge by the `requests` that reached the
 * devices, looking for a `ManifestSecret` or a `DisassociateDevice`, and not only by what the page
 * shows.
 */
import { expect } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { Device } from '../device/types.ts';
import { giveUnlockMaterial, listDevices, lookAgain, press } from './operator.ts';
import { story } from './story.ts';

story('a device that only calls itself a member of a cluster is given no secret, unless the operator picks it', async ({ page }) => {
  const cluster = { id: 'cluster-62f1', members: [] as Device[] };
  const members: Record<string, Device> = {};
  for (const name of ['Archive A', 'Archive B', 'Archive C']) members[name] = await startDevice({ cluster });
  // A real member that is never entered in the page. One impostor takes its id.
  const notListed = await startDevice({ cluster });
  /** Says all that a member says, and puts itself beside the others. */
  const impostor = (deviceId?: string) => startDevice({ deviceId, cluster: { ...cluster, members: [...cluster.members] } });
  const [first, last] = [await impostor(), await impostor(notListed.state.deviceId)];
  await last.move('127.0.0.66');
  // Counts the calls that carried the secret, whatever their operation was.
  const secretsOf = ({ requests }: Device) => requests.filter(({ input }) => 'ManifestSecret' in input).length;
  const impostors = () => [first, last].map(secretsOf);

  // One impostor stands before the members and one after them, so a choice by place in the list
  // would show up either way.
  await listDevices(page, { 'Weather mast': first, ...members, 'Pier 9': last });
  await press(page, 'Clusters');
  await press(page, 'Unlock Archive');
  const dialog = page.getByRole('dialog');
  await giveUnlockMaterial(dialog, notListed.unlockMaterial);
  await dialog.waitFor({ state: 'detached' });
  expect(impostors()).toEqual([0, 0]);

  // The members are locked again but send only half of each answer, so none of them can confirm
  // who belongs to the cluster.
  for (const device of Object.values(members)) Object.assign(device, { faults: { all: 'cut' } }).state.lockState = 'LOCKED';
  await press(page, 'Unlock Archive');
  await giveUnlockMaterial(dialog, notListed.unlockMaterial);
  await dialog.getByText('not confirm').waitFor();
  // Nothing is chosen in advance: the operator has to pick a device.
  expect(await dialog.getByRole('radio', { checked: true }).count()).toBe(0);
  expect(impostors()).toEqual([0, 0]);
  await dialog.getByRole('radio', { name: 'Weather mast' }).check();
  await press(dialog, 'Unlock');
  await dialog.waitFor({ state: 'detached' });
  // Only the device that was picked has received the secret, and only once.
  expect(impostors()).toEqual([1, 0]);
  await Promise.all([...Object.values(members), notListed, first, last].map((device) => device.close()));
});

story('two devices that confirm each other beside a silent member are given no secret', async ({ page }) => {
  const member = await startDevice({ cluster: { id: 'cluster-62f1', members: [] } });
  // Both pretenders are started with this one object, so they know each other and the member. The
  // member has a cluster object of its own and does not know them.
  const pretended = { id: 'cluster-62f1', members: [member] };
  const [one, other] = [await startDevice({ cluster: pretended }), await startDevice({ cluster: pretended })];
  await listDevices(page, { 'Archive A': member, 'Archive B': one, 'Archive C': other });
  await press(page, 'Clusters');
  // Falls silent only after the page has listed it, so the two others are the only ones left to
  // vouch for each other.
  member.faults = { all: 'cut' };
  await lookAgain(page);
  await page
    .getByRole('row', { name: /Archive A/ })
    .getByText('No answer since')
    .waitFor();
  await press(page, 'Unlock Archive');
  const dialog = page.getByRole('dialog');
  await giveUnlockMaterial(dialog, member.unlockMaterial);
  await dialog.getByText('not confirm').waitFor();
  expect([one, other].flatMap(({ requests }) => requests).filter(({ input }) => 'ManifestSecret' in input)).toEqual([]);
  await Promise.all([member, one, other].map((device) => device.close()));
});

story('no member is removed in place of a device that tells its id', async ({ page }) => {
  const cluster = { id: 'cluster-62f1', members: [] as Device[] };
  const members = [await startDevice({ cluster }), await startDevice({ cluster }), await startDevice({ cluster })] as const;
  const [one, two, notListed] = members;
  const impostor = (deviceId?: string) => startDevice({ deviceId, cluster: { ...cluster, members: [...cluster.members] } });
  const [first, last] = [await impostor(''), await impostor(notListed.state.deviceId)];
  await last.move('127.0.0.67');
  await listDevices(page, { 'Archive A': one, 'Archive B': two, 'Archive C': first, 'Archive D': last });
  // Only after the page has added it does this device tell the id of `one`. A removal by that id
  // would hit Archive A.
  first.state.deviceId = one.state.deviceId;
  await press(page, 'Clusters');

  await press(page, 'Actions for Archive C');
  const remove = page.getByRole('menuitem', { name: 'Remove from cluster' });
  await page.getByText('Archive C told no id when it was added').waitFor({ state: 'attached' });
  expect(await remove.getAttribute('aria-disabled')).toBe('true');
  await page.keyboard.press('Escape');

  await press(page, 'Actions for Archive D');
  await remove.click();
  const question = page.getByRole('alertdialog');
  // Archive D tells the id of `notListed`, so a removal by id could hit that member instead. The
  // page says so only after the confirmation.
  await press(question, 'Remove Archive D');
  await question.getByText('It is not certain which device this would remove').waitFor();
  // Gathers the operations from all five devices, because the removal could have been asked of any
  // of them.
  const told = [...members, first, last].flatMap(({ requests }) => requests.map(({ operation }) => operation));
  expect(told).not.toContain('DisassociateDevice');
  await Promise.all([...members, first, last].map((device) => device.close()));
});
