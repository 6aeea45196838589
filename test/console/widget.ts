// The script of the widget's page: it hands a test what is to be tried there.
import { ScheduledEventTracker } from '../../ui/telemetry-broker/events/scheduled-event-tracker.ts';
import { TelemetryEventTracker } from '../../ui/telemetry-broker/events/telemetry-event-tracker.ts';
import { TenantTokenGenerator } from '../../ui/telemetry-broker/events/tenant-token-generator.ts';
import { knownPackages, requestOverrides } from '../../ui/telemetry-broker/packages/known-packages.ts';
import { loadPackageMetadata } from '../../ui/telemetry-broker/packages/load-package-metadata.ts';
import { parseCookie, readCookie } from '../../ui/telemetry-broker/page/cookies.ts';
import { MetaDataProvider } from '../../ui/telemetry-broker/page/meta-data-provider.ts';
import { MetaTagDataParser } from '../../ui/telemetry-broker/page/meta-tag-data-parser.ts';
import { SessionDataParser } from '../../ui/telemetry-broker/session/session-data-parser.ts';
import { SessionDataProvider } from '../../ui/telemetry-broker/session/session-data-provider.ts';

/**
 * The keys are the names under which the parts are found on the global `library`. A further part
 * takes an import and an entry here; the declared type follows by itself.
 */
const parts = {
  ScheduledEventTracker,
  TelemetryEventTracker,
  TenantTokenGenerator,
  knownPackages,
  requestOverrides,
  loadPackageMetadata,
  parseCookie,
  readCookie,
  MetaDataProvider,
  MetaTagDataParser,
  SessionDataParser,
  SessionDataProvider,
};

declare global {
  // It has to be `var`: a `let` or `const` declared here would not become a member of the type of
  // `globalThis`, and the assignment below would not compile.
  var library: typeof parts;
}
// A module script holds back the page's load event, which `page.goto` waits for, so `library` is
// set when `open` returns.
globalThis.library = parts;
