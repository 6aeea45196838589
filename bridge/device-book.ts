import { closeSync, existsSync, fsyncSync, mkdirSync, openSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { z } from 'zod';

const entry = z.object({
  id: z.uuid(),
  name: z.string(),
  address: z.string(),
  /** Of the certificate that the operator trusts; absent where an authority signed it. */
  fingerprint: z.string().optional(),
});
const book = z.object({ devices: z.array(entry) });

export type DeviceEntry = z.infer<typeof entry>;

/** The operator's devices, kept in one file. Unlock material is no part of it. */
export interface DeviceBook {
  readonly entries: readonly DeviceEntry[];
  /** Where a list is that could not be read. It makes way when a device is saved, so until then a repaired one is read again. */
  readonly damaged?: string | undefined;
  /** Why it could not be read. */
  readonly reason?: unknown;
  /** Adds a device, or replaces the one with the same id. */
  save(entry: DeviceEntry): void;
}

export function openDeviceBook(file: string): DeviceBook {
  let { devices: entries, damaged, reason } = read(file);
  return {
    get entries() {
      return entries;
    },
    get damaged() {
      return damaged;
    },
    reason,
    save(saved) {
      const isNew = !entries.some(({ id }) => id === saved.id);
      const next = isNew ? [...entries, saved] : entries.map((known) => (known.id === saved.id ? saved : known));
      // The file is either the old one or the new one, whatever happens in between.
      write(`${file}.next`, JSON.stringify({ devices: next }, undefined, 2));
      if (damaged === file) damaged = existsSync(file) ? setAside(file) : undefined;
      renameSync(`${file}.next`, file);
      entries = next;
    },
  };
}

function read(file: string): { devices: readonly DeviceEntry[]; damaged?: string; reason?: unknown } {
  try {
    return book.parse(JSON.parse(readFileSync(file, 'utf8')));
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'ENOENT' ? { devices: [] } : { devices: [], damaged: file, reason: error };
  }
}

function setAside(file: string): string {
  const aside = file.replace(/\.json$/, `.damaged-${new Date().toISOString().replaceAll(':', '-')}.json`);
  renameSync(file, aside);
  return aside;
}

function write(file: string, text: string) {
  mkdirSync(dirname(file), { recursive: true });
  const handle = openSync(file, 'w');
  try {
    writeFileSync(handle, text);
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
}
