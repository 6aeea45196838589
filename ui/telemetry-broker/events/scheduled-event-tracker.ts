/*
 * Turns calls such as "this error happened" into event records and passes them to a broker that
 * lives in a window of the console. Making a tracker finds the broker, registers a tenant with it
 * and keeps the id that comes back. Each `add` method then only shapes its record, and the private
 * `add` puts on the id, the version and the time. If the page lacks a token or a broker, no
 * tracker comes into being and a `BrokerError` is thrown.
 */
import { BrokerError } from '../page/broker-error.ts';
import { MetaTagDataParser } from '../page/meta-tag-data-parser.ts';
import { TELEMETRY_BROKER_PROPERTY_NAME, type TelemetryBroker } from '../page/telemetry-broker.ts';

export type Values = Readonly<Record<string, unknown>>;

/** Goes to the broker beside the event. */
export interface EventOptions extends Values {
  /** Whether the tenants that were named for public events get it too. */
  readonly publicEvent?: boolean;
}

/** What happened, what else is to be said of it, and how the broker is to take it. */
export type PayloadEvent = [payload: Values, content?: Values, options?: EventOptions];

/**
 * When both a list and a parent are given, the parent is ignored.
 */
export interface TrackerConfiguration {
  /** The telemetry token of the tenant. */
  readonly token: string;
  /** The tokens of all who get public events. */
  readonly tokensForPublicEvents?: readonly string[];
  /** The only one who gets them, where there is no list. */
  readonly parentToken?: string;
}

/** The format of the events. */
const version = 1;

/** Hands events to the broker of the console's page, which sends them when it suits the page. */
export class ScheduledEventTracker {
  /**
   * The page is searched for a token only when no configuration is passed. Each call makes a new
   * tracker with a registration of its own, so callers should hold on to theirs.
   */
  static getInstance(configuration: TrackerConfiguration = configurationOfPage()) {
    return new ScheduledEventTracker(getTelemetryBroker(), configuration);
  }

  /**
   * The broker's answer to the registration. It goes with each event and tells whose it is.
   */
  private readonly tenantId: string;

  /**
   * The default applies only to a missing list: the parent `b` alone gives `['b']`, while an empty
   * list stays empty.
   */
  private constructor(
    private readonly broker: TelemetryBroker,
    { token, parentToken, tokensForPublicEvents = parentToken === undefined ? undefined : [parentToken] }: TrackerConfiguration,
  ) {
    // Without a list the member is left out altogether, since spreading undefined adds nothing. An
    // empty list is still sent.
    this.tenantId = broker.register({
      source: 'ulmerix-v2',
      telemetryToken: token,
      ...(tokensForPublicEvents && { telemetryTokensForPublicEvents: tokensForPublicEvents }),
    });
  }

  addEvent(content: Values, options?: EventOptions) {
    this.add({ type: 'log', content }, options);
  }

  /**
   * The content is spread last, so a member of it that is called `error` replaces the first
   * argument.
   */
  addError(error: unknown, content?: Values, options?: EventOptions) {
    this.add({ type: 'error', content: { error, ...content } }, options);
  }

  /**
   * The metadata stand beside the content and come before the options. Whoever has options but no
   * metadata must pass undefined in third place.
   */
  addFatalError(error: unknown, content?: Values, fatalErrorMetadata?: Values, options?: EventOptions) {
    this.add({ type: 'fatal-error', content: { error, ...content }, fatalErrorMetadata }, options);
  }

  /**
   * Unlike the methods below, it takes no content and sends an empty one.
   */
  addBrennSdkEvent(brennSdkMetric: Values, options?: EventOptions) {
    this.add({ type: 'brenn-sdk-metric', brennSdkMetric, content: {} }, options);
  }

  /**
   * The name of the first parameter is also the name of the member in the event, here and in the
   * methods below. Renaming it changes what the broker gets.
   */
  addQxfEvaluationEvent(...[qxfEvaluation, content = {}, options]: PayloadEvent) {
    this.add({ type: 'qxf-evaluation', qxfEvaluation, content }, options);
  }

  addBrennToskarelQueryEvent(...[brennToskarelQuery, content = {}, options]: PayloadEvent) {
    this.add({ type: 'brenn-toskarel-query', brennToskarelQuery, content }, options);
  }

  addBrennToskarelCredentialEvent(...[brennToskarelCredential, content = {}, options]: PayloadEvent) {
    this.add({ type: 'brenn-toskarel-credential', brennToskarelCredential, content }, options);
  }

  addDulvekApiEvent(...[dulvekApi, content = {}, options]: PayloadEvent) {
    this.add({ type: 'dulvek-api', dulvekApi, content }, options);
  }

  addDulvekCredentialEvent(...[dulvekCredential, content = {}, options]: PayloadEvent) {
    this.add({ type: 'dulvek-credential', dulvekCredential, content }, options);
  }

  addDessikCspEvent(...[dessikCsp, content = {}, options]: PayloadEvent) {
    this.add({ type: 'dessik-csp', dessikCsp, content }, options);
  }

  addDessikIsolatedIFrameEvent(...[dessikIsolatedIFrame, content = {}, options]: PayloadEvent) {
    this.add({ type: 'dessik-isolated-iframe', dessikIsolatedIFrame, content }, options);
  }

  /**
   * One payload carries two members, which are taken apart here. Others in it are dropped.
   */
  addDessikImportPackageEvent(...[{ dessikImportPackage, dessikMetadata }, content = {}, options]: PayloadEvent) {
    this.add({ type: 'dessik-import-package', dessikImportPackage, dessikMetadata, content }, options);
  }

  addModuleLifecycleEvent(...[moduleLifecycle, content = {}, options]: PayloadEvent) {
    this.add({ type: 'module-lifecycle', moduleLifecycle, content }, options);
  }

  addCloudEditorEvent(...[cloudEditor, content = {}, options]: PayloadEvent) {
    this.add({ type: 'cloud-editor', cloudEditor, content }, options);
  }

  addCloudEditorLspEvent(...[cloudEditorLsp, content = {}, options]: PayloadEvent) {
    this.add({ type: 'cloud-editor-lsp', cloudEditorLsp, content }, options);
  }

  addGobrixProxyEvent(...[gobrixProxy, content = {}, options]: PayloadEvent) {
    this.add({ type: 'gobrix-proxy', gobrixProxy, content }, options);
  }

  addGobrixCredentialEvent(...[gobrixCredential, content = {}, options]: PayloadEvent) {
    this.add({ type: 'gobrix-credential', gobrixCredential, content }, options);
  }

  addBootstrapEvent(...[zvBootstrap, content = {}, options]: PayloadEvent) {
    this.add({ type: 'zv-bootstrap', zvBootstrap, content }, options);
  }

  /** Has the broker send what it holds, at once. */
  dangerouslyFlushEvents() {
    this.broker.dangerouslyFlushEvents();
  }

  /**
   * Version and time come after the event's own members and so win over them. The options land one
   * level higher, beside `event`. The time is that of the call, not that of the sending.
   */
  private add(event: Values, options?: EventOptions) {
    this.broker.addEvent({ tenantId: this.tenantId, event: { ...event, version, timestamp: new Date() }, ...options });
  }
}

function configurationOfPage(): TrackerConfiguration {
  const { telemetryToken: token } = MetaTagDataParser.getInstance().getTelemetryMetaTagContent();
  // An empty token counts as none.
  if (!token) throw new BrokerError('The page names no telemetry token');
  return { token };
}

function getTelemetryBroker(): TelemetryBroker {
  // A window that is not found and one without a broker end in the same error.
  const broker = MetaTagDataParser.getInstance().getTelemetryBrokerWindow()?.[TELEMETRY_BROKER_PROPERTY_NAME];
  if (!broker) throw new BrokerError('No window carries a telemetry broker');
  return broker;
}
