import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { ErrorBoundary } from './error-boundary.tsx';
import { Devices } from './screens/devices/devices.tsx';

// Devices are reached through the bridge, whatever the browser thinks of its own network.
const always = { networkMode: 'always', retry: false } as const;
const client = new QueryClient({ defaultOptions: { queries: always, mutations: always } });

createRoot(document.getElementById('application') as HTMLElement).render(
  <StrictMode>
    <ErrorBoundary>
      <QueryClientProvider client={client}>
        <Devices />
      </QueryClientProvider>
    </ErrorBoundary>
  </StrictMode>,
);
