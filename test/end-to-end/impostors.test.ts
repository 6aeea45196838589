import { expect } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { Device } from '../device/types.ts';
import { giveUnlockMaterial, listDevices, press } from './operator.ts';
import { story } from './story.ts';

story('a device that only calls itself a member of a cluster is given no secret, unless the operator picks it', async ({ page }) => {
  const cluster = { id: 'cluster-62f1', members: [] as Device[] };
  const members: Record<string, Device> = {};
  for (const name of ['Archive A', 'Archive B', 'Archive C']) members[name] = await startDevice({ cluster });
  const notListed = await startDevice({ cluster });
  /** Says all that a member says, and puts itself beside the others. */
  const impostor = (deviceId?: string) => startDevice({ deviceId, cluster: { ...cluster, members: [...cluster.members] } });
  const [first, last] = [await impostor(), await impostor(notListed.state.deviceId)];
  await last.move('127.0.0.66');
  const secretsOf = ({ requests }: Device) => requests.filter(({ input }) => 'ManifestSecret' in input).length;
  const impostors = () => [first, last].map(secretsOf);

  await listDevices(page, { 'Weather mast': first, ...members, 'Pier 9': last });
  await press(page, 'Clusters');
  await press(page, 'Unlock Archive');
  const dialog = page.getByRole('dialog');
  await giveUnlockMaterial(dialog, notListed.unlockMaterial);
  await dialog.waitFor({ state: 'detached' });
  expect(impostors()).toEqual([0, 0]);

  for (const device of Object.values(members)) Object.assign(device, { faults: { all: 'cut' } }).state.lockState = 'LOCKED';
  await press(page, 'Unlock Archive');
  await giveUnlockMaterial(dialog, notListed.unlockMaterial);
  await dialog.getByText('They do not confirm each other').waitFor();
  expect(await dialog.getByRole('radio', { checked: true }).count()).toBe(0);
  expect(impostors()).toEqual([0, 0]);
  await dialog.getByRole('radio', { name: 'Weather mast' }).check();
  await press(dialog, 'Unlock');
  await dialog.waitFor({ state: 'detached' });
  expect(impostors()).toEqual([1, 0]);
  await Promise.all([...Object.values(members), notListed, first, last].map((device) => device.close()));
});
