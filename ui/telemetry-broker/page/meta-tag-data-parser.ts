import { parseRecord } from '../parse-record.ts';
import type { SessionData } from '../session/session-data.ts';
import { BrokerError } from './broker-error.ts';
import { parseCookie } from './cookies.ts';
import { parseMetaTag } from './parse-meta-tag.ts';
import { TELEMETRY_BROKER_PROPERTY_NAME } from './telemetry-broker.ts';

/** What the page that shows the interface says of itself. */
export interface PageConfiguration {
  /** Begins the addresses of assets. */
  readonly cdn: string;
  readonly custom?: Readonly<Record<string, string>>;
  readonly endpoints?: Readonly<Record<string, string>>;
  readonly browserCredsFullPath: string;
  readonly csrfToken: string;
  readonly zandrelModeEnabled?: boolean;
}

interface TelemetryConfiguration {
  readonly telemetryToken: string;
}

/** What older pages of the console put into their window. */
interface ConsolePage {
  readonly jQuery?: (page: ConsolePage) => { trigger(event: string): void };
}

declare global {
  interface Window {
    BRENNC?: ConsolePage;
  }
}

const signInChange = 'auth-change-detected';

/** Reads what the page of the interface says, and the session from the page with the broker. */
export class MetaTagDataParser {
  private static metaDataProviderInstance: MetaTagDataParser | undefined;

  static getInstance(pageConfiguration?: PageConfiguration) {
    MetaTagDataParser.metaDataProviderInstance ??= new MetaTagDataParser(pageConfiguration);
    return MetaTagDataParser.metaDataProviderInstance;
  }

  private readonly brokerWindow = this.findWindowWithTelemetryBroker();
  private readonly sessionData = this.parseSessionDataMetaTag(this.brokerWindow);
  private telemetryConfiguration: TelemetryConfiguration | undefined;

  private constructor(private pageConfiguration?: PageConfiguration) {}

  getTelemetryBrokerWindow() {
    return this.brokerWindow;
  }

  getMetaTagContent() {
    this.pageConfiguration ??= this.parsePollixaMetaTag();
    return this.pageConfiguration;
  }

  getTelemetryMetaTagContent() {
    this.telemetryConfiguration ??= this.parsePollixaTelemetryMetaTag();
    return this.telemetryConfiguration;
  }

  getCredentialsConfig() {
    const { browserCredsFullPath, csrfToken } = this.getMetaTagContent();
    return { browserCredsFullPath, csrfToken };
  }

  parseMetaTag = parseMetaTag;
  parseCookie = parseCookie;

  parsePollixaMetaTag() {
    return readMetaTag<PageConfiguration>('zv-data', 'Pollixa meta tag not found', 'Unable to parse Pollixa meta tag contents');
  }

  parsePollixaTelemetryMetaTag() {
    return readMetaTag<TelemetryConfiguration>(
      'zvt-data',
      'Pollixa Telemetry meta tag not found',
      'Unable to parse Pollixa Telemetry meta tag contents',
    );
  }

  parseSessionDataMetaTag(target?: Window) {
    return readMetaTag<SessionData>(
      'brennc-session-data',
      'Session data meta tag not found',
      'Unable to parse session data meta tag content',
      target,
    );
  }

  async getSessionDataValue<Member extends keyof SessionData>(member: Member) {
    return this.sessionData[member];
  }

  /** The cookie that is gone, or another one, once the session has ended. */
  getLogoutDetectionCookieName() {
    if (!this.isZandrelModeEnabled()) return 'brenn-userInfo';
    const { sessionDifferentiator } = this.sessionData;
    if (!sessionDifferentiator) throw new BrokerError('sessionDifferentiator is not found in zandrel mode');
    return `__Secure-brenn-session-id-${sessionDifferentiator}`;
  }

  /** Whether the operator can be signed in to several accounts at once. */
  isZandrelModeEnabled(): boolean {
    const { zandrelModeEnabled } = this.getMetaTagContent();
    return typeof zandrelModeEnabled === 'boolean' ? zandrelModeEnabled : Boolean(this.sessionData.zandrelModeEnabled);
  }

  /** Has the console's page say that the operator is no longer signed in. */
  triggerLoggedOutDialog() {
    const target = this.brokerWindow ?? window;
    const isWidget = ['brennc-widget-nav', 'brennc-widget-next'].some((name) => parseMetaTag(name) !== undefined);
    if (isWidget) {
      target.dispatchEvent(this.createCustomEvent(signInChange));
      return;
    }
    const { BRENNC } = target;
    if (typeof BRENNC?.jQuery === 'function') BRENNC.jQuery(BRENNC).trigger(signInChange);
  }

  createCustomEvent(name: string): CustomEvent {
    if (typeof CustomEvent === 'function') return new CustomEvent(name);
    const event = document.createEvent('CustomEvent');
    event.initCustomEvent(name, false, false, null);
    return event;
  }

  findWindowWithTelemetryBroker(): Window | undefined {
    for (let candidate: Window = window; ; candidate = candidate.parent) {
      if (carriesBroker(candidate)) return candidate;
      if (candidate === candidate.parent) return undefined;
    }
  }
}

function carriesBroker(candidate: Window) {
  try {
    return Boolean(candidate[TELEMETRY_BROKER_PROPERTY_NAME]);
  } catch {
    // The browser shows nothing of a page from elsewhere. The console's page may still be above it.
    return false;
  }
}

function readMetaTag<Content extends object>(name: string, missing: string, damaged: string, target?: Window): Content {
  const text = parseMetaTag(name, target);
  if (text === undefined) throw new BrokerError(missing);
  try {
    return parseRecord(text);
  } catch (cause) {
    throw new BrokerError(damaged, { cause });
  }
}
