import type { Page } from 'playwright-core';
import { test, vi } from 'vitest';
import { startDevice } from '../device/device.ts';
import type { Device } from '../device/types.ts';
import { startTessary, type Tessary } from './tessary.ts';

// The other tests run at the same time.
vi.setConfig({ testTimeout: 60_000 });

interface Story {
  /** Unlocked, and not in the list yet. */
  device: Device;
  tessary: Tessary;
  page: Page;
}

/** A test of what an operator does with a device, in the whole application. */
export const story = test.extend<Story>({
  // biome-ignore lint/correctness/noEmptyPattern: the pattern tells what a fixture needs.
  device: async ({}, use) => {
    const device = await startDevice({ lockState: 'UNLOCKED', unlockTime: 3000 });
    await use(device);
    await device.close();
  },
  // biome-ignore lint/correctness/noEmptyPattern: the pattern tells what a fixture needs.
  tessary: async ({}, use) => {
    const tessary = await startTessary();
    await use(tessary);
    await tessary.close();
  },
  page: async ({ tessary }, use) => use(await tessary.page()),
});
