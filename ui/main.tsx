import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { StrictMode, useMemo, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import { Kit } from '../ui-kit/kit.tsx';
import { Application } from './application.tsx';
import { kitTexts } from './messages/kit-texts.ts';
import { FormatterContext, formatters } from './messages/text.tsx';
import { usePreferences } from './preferences.ts';
import { TelemetryEventTracker } from './telemetry-broker/events/telemetry-event-tracker.ts';
import './page.css';

// Devices are reached through the bridge, whatever the browser thinks of its own network.
const always = { networkMode: 'always', retry: false } as const;
const client = new QueryClient({ defaultOptions: { queries: always, mutations: always } });

const dark = matchMedia('(prefers-color-scheme: dark)');
const onDark = (onChange: () => void) => {
  dark.addEventListener('change', onChange);
  return () => dark.removeEventListener('change', onChange);
};

/** The application in the look and the language that the operator wants. */
function TessaryPage() {
  const { colours, isCompact, locale } = usePreferences();
  const systemIsDark = useSyncExternalStore(onDark, () => dark.matches);
  const formatter = useMemo(() => {
    formatters.changeLocale(locale);
    document.documentElement.lang = locale;
    return formatters.getIntlFormatter();
  }, [locale]);
  return (
    <Kit
      visualRefresh
      dark={colours === 'dark' || (colours === 'system' && systemIsDark)}
      compact={isCompact}
      locale={locale}
      texts={kitTexts(locale)}
    >
      <FormatterContext value={formatter}>
        <Application />
      </FormatterContext>
    </Kit>
  );
}

/** Reaches the vendor only where a page of its console shows the application. */
const telemetry = TelemetryEventTracker.getInstance();

/** The message is not for the vendor: it may name a device. */
const kindOf = (error: unknown) => ({ name: error instanceof Error ? error.name : typeof error });

// What fails stands for itself, as far as it can. The shell sees the error and writes it to the log.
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
