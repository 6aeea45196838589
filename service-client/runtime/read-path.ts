import { type JSONValue, search } from '@jmespath-community/jmespath';

/** What a path expression reads from an answer; null where it reads nothing. */
export function readPath(answer: object, path: string): unknown {
  try {
    return search(answer as JSONValue, path);
  } catch (error) {
    // The language makes the length of an absent member an error; here it is one more thing that is not there yet.
    if ((error as Error).message.startsWith('Invalid type')) return null;
    throw error;
  }
}
