import { readFile } from 'node:fs/promises';

export interface ReadOptions {
  /** Reads the file again; later calls get what it holds then. */
  readonly ignoreCache?: boolean | undefined;
}

const reads = new Map<string, Promise<string>>();

/** Reads each file once for all callers. A read that failed stays failed until one ignores the cache. */
export function readConfigFileCached(path: string, { ignoreCache }: ReadOptions = {}): Promise<string> {
  const known = reads.get(path);
  if (known && ignoreCache !== true) return known;
  const read = readFile(path, 'utf8');
  reads.set(path, read);
  return read;
}
