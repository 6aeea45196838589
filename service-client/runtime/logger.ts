export interface Logger {
  debug?(message: string): void;
  warn?(message: string): void;
}

/** Says nothing. What an operator must know goes to the console in its place. */
export class NoOpLogger implements Logger {
  debug() {}
  warn() {}
}

export function warn(logger: Logger | undefined, message: string) {
  if (logger?.warn && !(logger instanceof NoOpLogger)) logger.warn(message);
  else console.warn(message);
}
