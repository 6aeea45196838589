import { closeSync, fsyncSync, mkdirSync, openSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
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
  /** Where the file was put when it was found damaged. */
  readonly damaged?: string | undefined;
  /** Adds a device, or replaces the one with the same id. */
  save(entry: DeviceEntry): void;
}

export function openDeviceBook(file: string): DeviceBook {
  const { devices, damaged } = read(file);
  let entries = devices;
  return {
    get entries() {
      return entries;
    },
    damaged,
    save(saved) {
      const isNew = !entries.some(({ id }) => id === saved.id);
      const next = isNew ? [...entries, saved] : entries.map((known) => (known.id === saved.id ? saved : known));
      write(file, JSON.stringify({ devices: next }, undefined, 2));
      entries = next;
    },
  };
}

function read(file: string): { devices: readonly DeviceEntry[]; damaged?: string } {
  let text: string;
  try {
    text = readFileSync(file, 'utf8');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return { devices: [] };
    throw error;
  }
  try {
    return book.parse(JSON.parse(text));
  } catch {
    const damaged = file.replace(/\.json$/, `.damaged-${new Date().toISOString().replaceAll(':', '-')}.json`);
    renameSync(file, damaged);
    return { devices: [], damaged };
  }
}

/** The file is either the old one or the new one, whatever happens in between. */
function write(file: string, text: string) {
  mkdirSync(dirname(file), { recursive: true });
  const next = `${file}.next`;
  const handle = openSync(next, 'w');
  try {
    writeFileSync(handle, text);
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
  renameSync(next, file);
}
