/*
 * Renders content in the browser beside the news list, with one query client around both and the
 * current device around the content alone. A call that passes no client gets a new one, so cached
 * answers don't carry over between renders.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { render } from 'vitest-browser-react';
import { CurrentDeviceProvider } from '../ui/device/device.tsx';
import { NewsList } from '../ui/news.tsx';
import { Kit } from '../ui-kit/kit.tsx';

export const harbour = { id: '3', name: 'Harbour 3', address: '10.20.4.31' };

/** Renders what stands on the pages of a device, and the news. */
export const renderOnDevice = (content: ReactNode, { client = new QueryClient(), device = harbour } = {}) =>
  render(
    <QueryClientProvider client={client}>
      <NewsList />
      <CurrentDeviceProvider device={device}>{content}</CurrentDeviceProvider>
    </QueryClientProvider>,
    { wrapper: Kit },
  );
