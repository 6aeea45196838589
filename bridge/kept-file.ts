import { isUtf8 } from 'node:buffer';
import { existsSync, readFileSync, readlinkSync, realpathSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import type { Log } from './log.ts';
import { moveFile, writeWhole } from './write-file.ts';

/** What could be read of a file, and why that is not all. */
export interface Reading<Value> {
  readonly value: Value;
  readonly reason?: unknown;
}

/** Opens a file of what the operator told Tessary. It may be missing, damaged, or a link. `read` gives what is good of its text. */
export function openKeptFile<Value extends object>(place: string, none: Value, read: (text: string) => Reading<Value>, log: Log) {
  const file = targetOf(place);
  const { value, reason } = readKept(file, none, read);
  let damaged = reason === undefined ? undefined : file;
  if (damaged) log(isRefusal(reason) ? 'What Tessary kept may not be read' : 'What Tessary kept was damaged', { file, error: reason });
  return {
    value,
    /** Whether this user has no right to read it, so that nobody knows whether it is damaged. */
    isClosed: isRefusal(reason),
    /** Where the damaged one is. It makes way when the next is written, so until then a repaired one is read again. */
    get damaged() {
      return damaged;
    },
    write(next: object) {
      writeWhole(file, JSON.stringify(next, undefined, 2), () => {
        if (damaged === file) damaged = existsSync(file) ? setAside(file) : undefined;
      });
    },
  };
}

const isRefusal = (reason: unknown) => /^(EACCES|EPERM)$/.test((reason as NodeJS.ErrnoException | undefined)?.code ?? '');

function readKept<Value>(file: string, none: Value, read: (text: string) => Reading<Value>): Reading<Value> {
  try {
    const bytes = readFileSync(file);
    // Editors put a mark before the text, which the decoder leaves out.
    const { value, reason } = read(new TextDecoder().decode(bytes));
    return { value, reason: reason ?? (isUtf8(bytes) ? undefined : new Error('Some of its bytes are no text.')) };
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'ENOENT' ? { value: none } : { value: none, reason: error };
  }
}

/** Where links lead, also if there is nothing yet. */
function targetOf(place: string): string {
  try {
    return existsSync(place) ? realpathSync(place) : targetOf(resolve(realpathSync(dirname(place)), readlinkSync(place)));
  } catch {
    // It is no link.
    return place;
  }
}

function setAside(file: string): string {
  const aside = file.replace(/(\.json)?$/, `.damaged-${new Date().toISOString().replaceAll(':', '-')}.json`);
  moveFile(file, aside);
  return aside;
}
