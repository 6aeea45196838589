/*
 * Gives an interface one object to report to, whether or not the page can take events.
 * `getInstance` tries to make a `ScheduledEventTracker` and wraps it, and the methods pass their
 * arguments on to it. If that fails, the caller gets a `NoOpEventTracker` with the same methods
 * and need not check which one it has.
 */
import { NoOpEventTracker } from './no-op-event-tracker.ts';
import { type PayloadEvent, ScheduledEventTracker, type TrackerConfiguration, type Values } from './scheduled-event-tracker.ts';

/**
 * Picking the public members leaves out the private `tracker`. With the class itself as the type,
 * `NoOpEventTracker` would not fit.
 */
export type EventTracker = Pick<TelemetryEventTracker, keyof TelemetryEventTracker>;

/** What an interface reports with, wherever it is shown. */
export class TelemetryEventTracker {
  /** Outside the console it gives one that does nothing. */
  static getInstance(configuration?: TrackerConfiguration): EventTracker {
    // Whatever is thrown on the way, by the search for the token, the search for the broker or the
    // registration, ends in the fallback below.
    try {
      return new TelemetryEventTracker(ScheduledEventTracker.getInstance(configuration));
    } catch {
      console.warn('[Pollixa] Telemetry configuration is missing, events will not be emitted');
      return new NoOpEventTracker();
    }
  }

  private constructor(private readonly tracker: ScheduledEventTracker) {}

  /**
   * Takes no options, so a plain event is marked as not public in each case. The methods below
   * leave that to their caller.
   */
  addEvent(content: Values) {
    this.tracker.addEvent(content, { publicEvent: false });
  }

  addError(...event: Parameters<ScheduledEventTracker['addError']>) {
    this.tracker.addError(...event);
  }

  addFatalError(...event: Parameters<ScheduledEventTracker['addFatalError']>) {
    this.tracker.addFatalError(...event);
  }

  /**
   * Content that is left out stays undefined here, and the inner tracker replaces it with an empty
   * record.
   */
  addQxfEvaluationEvent(...event: PayloadEvent) {
    this.tracker.addQxfEvaluationEvent(...event);
  }

  addBrennToskarelQueryEvent(...event: PayloadEvent) {
    this.tracker.addBrennToskarelQueryEvent(...event);
  }

  addBrennToskarelCredentialEvent(...event: PayloadEvent) {
    this.tracker.addBrennToskarelCredentialEvent(...event);
  }

  addDulvekApiEvent(...event: PayloadEvent) {
    this.tracker.addDulvekApiEvent(...event);
  }

  addDulvekCredentialEvent(...event: PayloadEvent) {
    this.tracker.addDulvekCredentialEvent(...event);
  }

  addDessikCspEvent(...event: PayloadEvent) {
    this.tracker.addDessikCspEvent(...event);
  }

  addDessikIsolatedIFrameEvent(...event: PayloadEvent) {
    this.tracker.addDessikIsolatedIFrameEvent(...event);
  }

  addDessikImportPackageEvent(...event: PayloadEvent) {
    this.tracker.addDessikImportPackageEvent(...event);
  }

  addModuleLifecycleEvent(...event: PayloadEvent) {
    this.tracker.addModuleLifecycleEvent(...event);
  }

  addCloudEditorEvent(...event: PayloadEvent) {
    this.tracker.addCloudEditorEvent(...event);
  }

  addCloudEditorLspEvent(...event: PayloadEvent) {
    this.tracker.addCloudEditorLspEvent(...event);
  }

  addGobrixProxyEvent(...event: PayloadEvent) {
    this.tracker.addGobrixProxyEvent(...event);
  }

  addGobrixCredentialEvent(...event: PayloadEvent) {
    this.tracker.addGobrixCredentialEvent(...event);
  }

  addBootstrapEvent(...event: PayloadEvent) {
    this.tracker.addBootstrapEvent(...event);
  }
}
