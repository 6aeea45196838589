import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageBridge } from '../bridge/contract.ts';
import { Application } from './application.tsx';
import { places } from './place.ts';

test('a page that fails takes no other with it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const bridge = {
    listDevices: async () => ({ devices: [], known: {} }),
    // No list: the page of the jobs cannot show it.
    callJobs: async () => ({ JobListEntries: 7 }),
  };
  globalThis.bridge = bridge as unknown as PageBridge;
  location.hash = places.jobs;
  await page.viewport(1200, 800);
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <Application />
    </QueryClientProvider>,
  );
  await expect.element(page.getByText('This part of the page has failed.')).toBeVisible();
  await page.getByRole('link', { name: 'Clusters' }).click();
  await expect.element(page.getByRole('heading', { name: 'Clusters' })).toBeVisible();
});
