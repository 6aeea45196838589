/** The window property that carries the broker. */
export const TELEMETRY_BROKER_PROPERTY_NAME = '_internal_zv_telemetry_broker';

/** What the console's page offers to those who report from within it. */
export interface TelemetryBroker {
  /** Gives the id of the new tenant. */
  register(tenant: Registration): string;
  addEvent(submission: { readonly tenantId: string; readonly event: object; readonly publicEvent?: boolean }): void;
  dangerouslyFlushEvents(): void;
}

export interface Registration {
  readonly source: string;
  readonly telemetryToken: string;
  readonly telemetryTokensForPublicEvents?: readonly string[];
}

declare global {
  interface Window {
    [TELEMETRY_BROKER_PROPERTY_NAME]?: TelemetryBroker;
  }
}
