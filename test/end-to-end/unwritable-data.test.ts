import { once } from 'node:events';
import { expect, test } from 'vitest';
import { startDevice } from '../device/device.ts';
import { addDevice } from './operator.ts';
import { startTessary } from './tessary.ts';

test('where nothing can be written the window opens, and a device that cannot be saved is a sentence on the screen', async () => {
  const device = await startDevice();
  // There can be no folder below a file.
  const tessary = await startTessary('package.json/data');
  try {
    const page = await tessary.page();
    addDevice(page, device, 'Harbour 3').catch(() => {});
    await page.getByText('This is not saved', { exact: true }).waitFor();
    const end = once(tessary.process, 'exit');
    await page.close();
    expect(await end).toEqual([0, null]);
    expect(tessary.terminal().match(/The log in .* cannot be written/g)).toHaveLength(1);
  } finally {
    await tessary.close();
    await device.close();
  }
});
