import { randomUUID } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { rm, stat } from 'node:fs/promises';
import { dirname } from 'node:path';
import { z } from 'zod';
import type { Log } from './log.ts';
import { onDisk } from './problem.ts';
import { moveFile, writeWhole } from './write-file.ts';

/** Fills the place that the operator chose, wholly or not at all. Their choice has left an empty file there. */
export type FillFile = (path: string, write: (part: string) => Promise<unknown>) => Promise<void>;

/** What is being written has this behind the name that it will get. */
const ending = /\.[0-9a-f]{8}\.part$/;

/** Fills files, and notes in `notes` which ones it is at: what is left of them when Tessary is killed goes at the next start. */
export function openFillFile(notes: string, log: Log): FillFile {
  const parts = new Set(read(notes));
  const write = () => {
    try {
      writeWhole(notes, JSON.stringify([...parts]));
    } catch (error) {
      log('It was not noted which files are being saved', { error });
    }
  };
  for (const part of parts) {
    // What is on a disk that is not there now goes when it is back.
    if (!existsSync(dirname(part))) continue;
    void clean(part).then(() => {
      parts.delete(part);
      write();
    });
  }

  return async (path, writePart) => {
    const part = `${path}.${randomUUID().slice(0, 8)}.part`;
    parts.add(part);
    write();
    try {
      await onDisk(writePart(part).then(() => moveFile(part, path)));
    } catch (error) {
      await clean(part);
      throw error;
    } finally {
      parts.delete(part);
      write();
    }
  };
}

/** Removes what was written, and the empty file. One that somebody has filled meanwhile stays. */
async function clean(part: string) {
  if (!ending.test(part)) return;
  const path = part.replace(ending, '');
  await rm(part, { force: true }).catch(() => {});
  const { size } = await stat(path).catch(() => ({ size: undefined }));
  if (size === 0) await rm(path).catch(() => {});
}

function read(notes: string): readonly string[] {
  try {
    return z.array(z.string()).parse(JSON.parse(readFileSync(notes, 'utf8')));
  } catch {
    // Nothing was ever saved, or nobody knows where.
    return [];
  }
}
