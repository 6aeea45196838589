import { afterAll, beforeAll, expect, test } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { Device } from '../device/types.ts';
import { listDevices } from './operator.ts';
import { startTessary, type Tessary } from './tessary.ts';

let devices: Device[];
let tessary: Tessary;
beforeAll(async () => {
  devices = await Promise.all(Array.from({ length: 20 }, () => startDevice({ lockState: 'UNLOCKED' })));
  tessary = await startTessary();
});
afterAll(async () => {
  await tessary.close();
  await Promise.all(devices.map((device) => device.close()));
});

test('of twenty devices, three that stop answering are found when they are asked again, and the page stays fluid', async () => {
  const page = await tessary.page();
  await listDevices(page, Object.fromEntries(devices.map((device, index) => [`Device ${index + 1}`, device])));
  await page.getByText('20 unlocked', { exact: true }).waitFor();

  const [cut, mute, gone] = devices;
  if (!cut || !mute || !gone) return;
  cut.faults = { all: 'cut' };
  mute.faults = { all: 'slow' };
  await gone.close();
  // The page has just asked them. It asks again after five seconds, and waits four for an answer; the rest is for a busy computer.
  await page.getByText('17 unlocked, 3 not answering', { exact: true }).waitFor({ timeout: 13_000 });

  // The longest time in five seconds for which the page could not have followed the pointer.
  const longest = await page.evaluate(async () => {
    const times = [performance.now()];
    while (Number(times.at(-1)) - Number(times[0]) < 5000) times.push(await new Promise(requestAnimationFrame));
    return Math.max(...times.map((time, index) => time - (times[index - 1] ?? time)));
  });
  expect(longest).toBeLessThan(250);
}, 60_000);
