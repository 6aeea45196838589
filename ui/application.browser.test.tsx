import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageBridge } from '../bridge/contract.ts';
import { Application } from './application.tsx';
import { places } from './place.ts';

vi.mock('./screens/jobs/jobs.tsx', () => ({
  Jobs() {
    throw new Error('The jobs are in disorder.');
  },
}));

test('a page that fails takes no other with it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const bridge: Partial<PageBridge> = { listDevices: async () => ({ devices: [], known: {} }) };
  globalThis.bridge = bridge as PageBridge;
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
