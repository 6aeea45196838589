/*
 * Runs the whole application in a real browser, against a bridge made of the few functions that
 * each test supplies. `open` sets that bridge and the address and then renders; from there the
 * tests move on through links, the address and the browser's history. One expects an error to stay
 * within its page, the other expects scroll position and search text to belong to a place in the
 * history.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageBridge } from '../bridge/contract.ts';
import { Application } from './application.tsx';
import { places } from './place.ts';

/**
 * The bridge and the address are set before `render`, because the application reads the place and
 * asks for the devices as soon as it is mounted.
 */
async function open(place: string, calls: object) {
  globalThis.bridge = calls as PageBridge;
  location.hash = place;
  await page.viewport(1200, 800);
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <Application />
    </QueryClientProvider>,
  );
}

test('a page that fails takes no other with it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await open(places.orders, {
    listDevices: async () => ({ devices: [], known: {} }),
    // No list: the page of the orders cannot show it.
    callJobs: async () => ({ JobListEntries: 7 }),
  });
  await expect.element(page.getByText('This part of the page has failed.')).toBeVisible();
  await page.getByRole('link', { name: 'Clusters' }).click();
  await expect.element(page.getByRole('heading', { name: 'Clusters' })).toBeVisible();
});

test('a page opens at its top, and "Back" leads to where it was left, with the text that was searched for', async () => {
  // Sixty devices make the list long enough to scroll to 900 in a window 250 high. On a shorter
  // page the browser would stop earlier, and the last expectation would fail.
  const devices = Array.from({ length: 60 }, (_, index) => ({ id: `${index}`, name: `Harbour ${index}`, address: '' }));
  await open(places.settings, {
    listDevices: async () => ({ devices, known: {} }),
    describeDevice: async () => ({ lockState: 'UNLOCKED' }),
    describeAccount: async () => ({ profiles: [], regions: [] }),
  });
  // So low that each page is longer.
  await page.viewport(1200, 250);
  await expect.element(page.getByRole('heading', { name: 'Settings' })).toBeInTheDocument();
  await page.getByRole('link', { name: 'Devices', exact: true }).first().click();
  await page.getByLabelText('Find devices').fill('Harbour');
  scrollTo(0, 900);
  location.hash = places.settings;
  await expect.element(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  expect(scrollY).toBe(0);
  history.back();
  await expect.element(page.getByLabelText('Find devices')).toHaveValue('Harbour');
  expect(scrollY).toBe(900);
});
