import { randomUUID } from 'node:crypto';
import { join } from 'node:path';
import { openDocuments } from '../service-client/runtime/documents.ts';
import { readAddress, writeAddress } from './address.ts';
import { type Bridge, type CallName, type Device, inputs } from './contract.ts';
import { type DeviceEntry, openDeviceBook } from './device-book.ts';
import { type DeviceLink, openDeviceLink } from './device-link.ts';
import type { Log } from './log.ts';
import { ProblemError, problemOf } from './problem.ts';

export interface BridgeOptions {
  /** The folder of what the application keeps. */
  readonly data: string;
  /** The folder of the service documents. */
  readonly documents: string;
  readonly log: Log;
  /** Logs a fault of Tessary itself, and tells the vendor where in the code it came from. */
  readonly logFault: Log;
  /** Told of each call of a device that ended, by the HTTP status of its answer if one came. */
  readonly onCallEnd: (status: number | undefined) => void;
}

/** Answers the calls of the page. */
export function createBridge({ data, documents, log, logFault, onCallEnd }: BridgeOptions): Bridge {
  const deviceDocuments = openDocuments(join(documents, 'korrindevice-2017-11-27'));
  const book = openDeviceBook(join(data, 'devices.json'));
  if (book.damaged) log('The list of devices was damaged', { file: book.damaged, error: book.reason });
  const links = new Map<string, DeviceLink>();

  const open = ({ address, fingerprint }: Pick<DeviceEntry, 'address' | 'fingerprint'>) => {
    const endpoint = readAddress(address);
    if (!endpoint) throw new ProblemError({ kind: 'badAddress' });
    return openDeviceLink({ endpoint, fingerprint, documents: deviceDocuments, log, logFault, onCallEnd });
  };

  const entryOf = (id: string) => {
    const entry = book.entries.find((known) => known.id === id);
    if (!entry) throw new Error(`No device has the id ${id}.`);
    return entry;
  };

  const checkIsNew = (address: string) => {
    const known = book.entries.find((entry) => entry.address === address);
    if (known) throw new ProblemError({ kind: 'alreadyListed', name: known.name });
  };

  const linkTo = (id: string) => {
    const link = links.get(id) ?? open(entryOf(id));
    links.set(id, link);
    return link;
  };

  const save = (entry: DeviceEntry) => {
    try {
      book.save(entry);
    } catch (error) {
      log('The list of devices was not saved', { error });
      throw new ProblemError({ kind: 'notSaved', message: (error as Error).message });
    }
  };

  return checked(logFault, {
    async listDevices() {
      return { devices: book.entries.map(shown), damagedList: book.damaged };
    },
    async addDevice({ address: typed, name, fingerprint }) {
      const endpoint = readAddress(typed);
      if (!endpoint) throw new ProblemError({ kind: 'badAddress' });
      const address = writeAddress(endpoint);
      checkIsNew(address);
      const link = open({ address, fingerprint });
      const { problem, lockState } = await link.describe();
      if (problem) throw new ProblemError(problem);
      if (!lockState) throw new ProblemError({ kind: 'unreadable' });
      // The device took its time, and the operator may have tried twice.
      checkIsNew(address);
      const entry = { id: randomUUID(), name: name.trim() || address, address, fingerprint };
      save(entry);
      links.set(entry.id, link);
      return shown(entry);
    },
    async describeDevice({ id }) {
      return linkTo(id).describe();
    },
    async trustDevice({ id, fingerprint }) {
      save({ ...entryOf(id), fingerprint });
      links.delete(id);
    },
    async unlockDevice({ id, manifestSecret, authenticationChallenge }) {
      await linkTo(id).unlock({ ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge });
    },
  });
}

const shown = ({ id, name, address }: DeviceEntry): Device => ({ id, name, address });

/** Checks what each call is given, and turns whatever it throws into a problem that the page can show. */
function checked(logFault: Log, bridge: Bridge): Bridge {
  const calls = Object.entries(bridge).map(([name, answer]) => [
    name,
    async (input: unknown) => {
      try {
        const { data, error } = inputs[name as CallName].safeParse(input);
        // Where in the input it is wrong may name a secret.
        if (error) throw new Error(`${name} does not take such an input.`);
        return await answer(data as never);
      } catch (error) {
        const problem = problemOf(error);
        if (problem.kind === 'unexpected') logFault(`The call ${name} failed`, { error });
        throw new ProblemError(problem);
      }
    },
  ]);
  return Object.fromEntries(calls);
}
