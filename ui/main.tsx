import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { keepErrors } from './keep-errors.ts';
import { TelemetryEventTracker } from './telemetry-broker/events/telemetry-event-tracker.ts';
import { TessaryPage } from './tessary-page.tsx';

// Devices are reached through the bridge, whatever the browser thinks of its own network.
const always = { networkMode: 'always', retry: false } as const;
const client = new QueryClient({ defaultOptions: { queries: always, mutations: always } });
keepErrors(client.getQueryCache());

/** Reaches the vendor only where a page of its console shows the application. */
const telemetry = TelemetryEventTracker.getInstance();

/** The message is not for the vendor: it may name a device. */
const kindOf = (error: unknown) => ({ name: error instanceof Error ? error.name : typeof error });

// A part of the page that fails shows that in its own place, and the rest goes on. The shell writes the error to the log.
createRoot(document.getElementById('application') as HTMLElement, {
  onCaughtError(error, { componentStack }) {
    reportError(error);
    telemetry.addError(kindOf(error), { componentStack });
  },
  onUncaughtError(error, { componentStack }) {
    reportError(error);
    // Nothing is left of the page then.
    location.replace('./stopped.html');
    // Should this fail, the operator still sees what to do.
    telemetry.addFatalError(kindOf(error), { componentStack });
  },
}).render(
  <StrictMode>
    <QueryClientProvider client={client}>
      <TessaryPage />
    </QueryClientProvider>
  </StrictMode>,
);
