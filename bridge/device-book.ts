import { existsSync, readFileSync } from 'node:fs';
import { z } from 'zod';
import { readAddress } from './address.ts';
import { moveFile, writeWhole } from './write-file.ts';

const entry = z.object({
  id: z.uuid(),
  name: z.string(),
  address: z.string().refine((address) => readAddress(address)),
  /** The device's own id, by which it is known at any address. Absent where it tells none. */
  deviceId: z.string().optional(),
  /** Of the certificate that the operator trusts; absent where an authority signed it. */
  fingerprint: z.string().optional(),
});
const book = z.object({ devices: z.array(z.unknown()) });

export type DeviceEntry = z.infer<typeof entry>;

/** The operator's devices, kept in one file. Unlock material is no part of it. */
export interface DeviceBook {
  readonly entries: readonly DeviceEntry[];
  /** Where a list is that could not be read, or not all of it. It makes way when a device is saved, so until then a repaired one is read again. */
  readonly damaged?: string | undefined;
  /** Why it could not be read. */
  readonly reason?: unknown;
  /** Adds a device, or replaces the one with the same id. */
  save(entry: DeviceEntry): void;
  forget(id: string): void;
}

export function openDeviceBook(file: string): DeviceBook {
  let { devices: entries, damaged, reason } = read(file);
  const write = (next: readonly DeviceEntry[]) => {
    writeWhole(file, JSON.stringify({ devices: next }, undefined, 2), () => {
      if (damaged === file) damaged = existsSync(file) ? setAside(file) : undefined;
    });
    entries = next;
  };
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
      write(isNew ? [...entries, saved] : entries.map((known) => (known.id === saved.id ? saved : known)));
    },
    forget: (forgotten) => write(entries.filter(({ id }) => id !== forgotten)),
  };
}

/** What is good of a damaged list is kept. */
function read(file: string): { devices: readonly DeviceEntry[]; damaged?: string; reason?: unknown } {
  try {
    const listed = book.parse(JSON.parse(readFileSync(file, 'utf8'))).devices;
    const good = new Map<string, DeviceEntry>();
    for (const each of listed) {
      const { data } = entry.safeParse(each);
      if (data && !good.has(data.id)) good.set(data.id, data);
    }
    const devices = [...good.values()];
    const lost = listed.length - devices.length;
    const reason = new Error(`${lost} of its ${listed.length} devices cannot be read, or have the id of another.`);
    return lost > 0 ? { devices, damaged: file, reason } : { devices };
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'ENOENT' ? { devices: [] } : { devices: [], damaged: file, reason: error };
  }
}

function setAside(file: string): string {
  const aside = file.replace(/\.json$/, `.damaged-${new Date().toISOString().replaceAll(':', '-')}.json`);
  moveFile(file, aside);
  return aside;
}
