export interface Logger {
  debug(message: string): void;
  warn(message: string): void;
}

/** Says nothing. What an operator must know goes to the console in its place. */
export class NoOpLogger implements Logger {
  debug() {}
  warn() {}
}

/** Where warnings go. */
export const warningsOf = (logger: Partial<Logger> | undefined): Pick<Logger, 'warn'> =>
  logger?.warn && !(logger instanceof NoOpLogger) ? (logger as Logger) : console;
