/** Where an error came from, without anything that an operator or a device has said. */
export interface ErrorTrace {
  readonly name: string;
  readonly stack: readonly string[];
  readonly cause?: ErrorTrace | undefined;
}

const maxFrames = 30;
const maxCauses = 5;

export function traceOf(error: unknown, causes = 0): ErrorTrace {
  if (!(error instanceof Error)) return { name: typeof error, stack: [] };
  const { message, stack = '', cause } = error;
  // What is thrown in the page may have a piece of its message for a name.
  const name = /^\w*(Error|Exception)$/.test(error.name) ? error.name : 'Error';
  // A message may hold anything, also lines that look like those of the stack.
  const frames = stack.replace(message, () => '').match(/^ +at .+$/gm) ?? [];
  return {
    name,
    stack: frames.slice(0, maxFrames).map(withoutFolders),
    cause: cause !== undefined && causes < maxCauses ? traceOf(cause, causes + 1) : undefined,
  };
}

/** The folders of a path may bear the name of a person. */
const withoutFolders = (frame: string) => frame.trim().replace(/(^at .*? \((?=.*\)$)|^at (?:async )?).*[\\/]/, '$1');
