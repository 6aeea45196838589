import { z } from 'zod';
import { readAddress } from './address.ts';
import { openKeptFile, type Reading } from './kept-file.ts';
import type { Log } from './log.ts';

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
  /** Where a list is that could not be read, or not all of it. */
  readonly damaged?: string | undefined;
  /** Whether it could not be read because this user has no right to. */
  readonly isClosed: boolean;
  /** Adds a device, or replaces the one with the same id. */
  save(entry: DeviceEntry): void;
  forget(id: string): void;
}

export function openDeviceBook(place: string, log: Log): DeviceBook {
  const file = openKeptFile(place, [], read, log);
  let entries = file.value;
  const write = (next: readonly DeviceEntry[]) => {
    file.write({ devices: next });
    entries = next;
  };
  return {
    get entries() {
      return entries;
    },
    get damaged() {
      return file.damaged;
    },
    isClosed: file.isClosed,
    save(saved) {
      const isNew = !entries.some(({ id }) => id === saved.id);
      write(isNew ? [...entries, saved] : entries.map((known) => (known.id === saved.id ? saved : known)));
    },
    forget: (forgotten) => write(entries.filter(({ id }) => id !== forgotten)),
  };
}

/** What is good of a damaged list is kept. */
function read(text: string): Reading<readonly DeviceEntry[]> {
  const { listed, reason } = split(text);
  const good = new Map<string, DeviceEntry>();
  let damaged = 0;
  for (const each of listed) {
    const { data } = entry.safeParse(each);
    const isNew = data && !good.has(data.id);
    if (isNew) good.set(data.id, data);
    // A member that nobody knows may be a damaged one.
    if (!isNew || !entry.strict().safeParse(each).success) damaged++;
  }
  const loss = damaged > 0 ? new Error(`${damaged} of its ${listed.length} devices are damaged, or have the id of another.`) : undefined;
  return { value: [...good.values()], reason: reason ?? loss };
}

/** A device by itself. No text in it goes beyond its line, so a quotation mark too few or too many spoils no other device. */
const single = /\{(?:[^{}"]|"(?:[^"\\\n]|\\.)*")*\}/g;

function split(text: string): { listed: readonly unknown[]; reason?: unknown } {
  try {
    return { listed: book.parse(JSON.parse(text)).devices };
  } catch (reason) {
    return { listed: (text.match(single) ?? []).map(parsed), reason };
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
