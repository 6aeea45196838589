/** What the vendor is told of how Tessary fares: numbers, and where in the code errors came from. */
export interface Telemetry {
  /** Counts a call that ended, by the HTTP status of its answer if one came. */
  countCall(peer: 'device' | 'service', status: number | undefined): void;
  /** Notes an error that is Tessary's own fault. */
  noteError(error: unknown): void;
}
