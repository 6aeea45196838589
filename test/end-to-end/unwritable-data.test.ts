import { once } from 'node:events';
import { expect, test } from 'vitest';
import { startDevice } from '../device/device.ts';
import { startTessary } from './tessary.ts';

test('where nothing can be written the window opens, and a device that cannot be saved is a sentence on the screen', async () => {
  const device = await startDevice();
  // There can be no folder below a file.
  const tessary = await startTessary('package.json/data');
  try {
    const page = await tessary.page();
    await page.getByRole('button', { name: 'Add device' }).click();
    const dialog = page.getByRole('dialog');
    await dialog.getByLabel('Address').fill(device.address);
    await dialog.getByRole('button', { name: 'Add device' }).click();
    await dialog.getByRole('checkbox').check();
    await dialog.getByRole('button', { name: 'Add device' }).click();
    await dialog.getByText('Your list is not saved').waitFor();
    const end = once(tessary.process, 'exit');
    await page.close();
    expect(await end).toEqual([0, null]);
    expect(tessary.terminal().match(/The log in .* cannot be written/g)).toHaveLength(1);
  } finally {
    await tessary.close();
    await device.close();
  }
});
