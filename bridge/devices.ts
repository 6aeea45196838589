/*
 * Keeps the operator's list of devices in a file and holds at most one current link to each of
 * them, opened when it is first needed. A change of address or certificate first asks who answers
 * there, then saves the entry, then drops the old link, so that the next use opens one from the
 * saved entry. What devices last said of themselves is shared with `lastAnswers`: it helps to
 * recognise a device and gives a new link something to start from.
 */
import { randomUUID } from 'node:crypto';
import { join } from 'node:path';
import type { ServiceDocuments } from '../service-client/runtime/documents.ts';
import { readAddress, writeAddress } from './address.ts';
import { changePort } from './change-port.ts';
import type { Bridge, Device, DeviceList } from './contract.ts';
import { type DeviceEntry, openDeviceBook } from './device-book.ts';
import { type DeviceLink, type LinkOptions, openDeviceLink } from './device-link.ts';
import { checkAgreed, isSameDevice, type Met, meet, type Reach } from './identity.ts';
import type { LastAnswers } from './last-answers.ts';
import { ProblemError } from './problem.ts';

/** A device in the operator's list, with the way to it. */
export interface ListedDevice extends DeviceEntry {
  /**
   * This is the link of the moment. After a change of address it is replaced, so ask for it again
   * rather than keep it.
   */
  readonly link: DeviceLink;
}

interface DevicesOptions extends Pick<LinkOptions, 'log' | 'logFault' | 'onCallEnd'> {
  /** The folder where the list is kept. */
  readonly data: string;
  readonly documents: ServiceDocuments;
  /**
   * Read when a link is opened and when devices are compared, written after an answer, and cleared
   * when a device is forgotten.
   */
  readonly lastAnswers: LastAnswers;
  /** Told when a device is reached in another way from now on, or not at all. */
  readonly onChange: () => void;
}

/** The operator's devices, and the ways to them. */
export function openDevices({ data, lastAnswers, onChange, ...rest }: DevicesOptions) {
  const { log } = rest;
  const book = openDeviceBook(join(data, 'devices.json'), log);
  // By the id of the entry. None here means that it was not needed yet or has been dropped.
  const links = new Map<string, DeviceLink>();

  // Does not put the link into `links`, so an address can be tried while the current link stays in
  // use. Without an `id`, as for a device that is being added, there are no last answers to start
  // from.
  const open = ({ address, fingerprint, deviceId, id }: Reach) => {
    const known = id ? lastAnswers.of(id) : undefined;
    return openDeviceLink({
      ...rest,
      endpoint: endpointOf(address),
      fingerprint,
      deviceId: deviceId ?? known?.description?.DeviceId,
      known,
    });
  };

  /** What a device last said of itself. */
  const claimedId = (id: string) => lastAnswers.of(id).description?.DeviceId;
  // An entry may have been saved without a device id, so the one it last claimed is compared too.
  // More than one entry can match.
  const findListed = (met: Met) => book.entries.filter((entry) => isSameDevice({ ...entry, claimedId: claimedId(entry.id) }, met));

  const entryOf = (id: string) => {
    const entry = book.entries.find((known) => known.id === id);
    if (!entry) throw new Error(`No device has the id ${id}.`);
    return entry;
  };
  const linkTo = (id: string) => {
    const link = links.get(id) ?? open(entryOf(id));
    links.set(id, link);
    return link;
  };

  // Since this throws, callers get no further when saving fails: the old link stays and nobody is
  // told of a change.
  const changeBook = (change: () => void) => {
    try {
      change();
    } catch (error) {
      log('The list of devices was not saved', { error });
      const { message, code } = error as NodeJS.ErrnoException;
      throw new ProblemError({ kind: 'notSaved', message, diskIsFull: code === 'ENOSPC' });
    }
  };
  const save = (entry: DeviceEntry) => changeBook(() => book.save(entry));
  const dropLink = (id: string) => {
    // Deleted before `onChange`, so that whoever asks for the link in response gets a new one.
    links.delete(id);
    onChange();
  };

  /** Reaches a device in another way from now on, if it is the one that answers there. */
  async function reconnect({ id, address, fingerprint, deviceId }: DeviceEntry) {
    const met = await meet({ address, fingerprint, deviceId: deviceId ?? claimedId(id) }, open, book.entries);
    // An entry with no id of its own could turn out to be a device that is listed elsewhere.
    const other = !deviceId && findListed(met).find((entry) => entry.id !== id);
    if (other) throw new ProblemError({ kind: 'alreadyListed', name: other.name });
    // One that tells no id is known by its certificate alone.
    const isTrustedElsewhere = book.entries.some((entry) => entry.id !== id && fingerprint && entry.fingerprint === fingerprint);
    if (!met.deviceId && isTrustedElsewhere) throw new ProblemError({ kind: 'otherDevice' });
    // `meet` may have gone on with a certificate trusted for another entry. It must be the one
    // agreed for this device.
    checkAgreed(met, fingerprint);
    // The entry is read again, since asking took time: a new name is kept, and a device forgotten
    // meanwhile throws instead of coming back.
    save({ ...entryOf(id), address, fingerprint, deviceId: deviceId ?? met.deviceId });
    dropLink(id);
  }

  return {
    linkTo,
    all: (): readonly ListedDevice[] => book.entries.map((entry) => ({ ...entry, link: linkTo(entry.id) })),
    list(): DeviceList {
      // Looks only at links that are open already, so showing the list opens none.
      const known = book.entries.map(({ id }) => [id, links.get(id)?.status ?? lastAnswers.of(id)]);
      return { devices: book.entries.map(shown), known: Object.fromEntries(known), damagedList: book.damaged, isListClosed: book.isClosed };
    },
    async add({ address: typed, name, fingerprint, isUnencrypted }: Input<'addDevice'>) {
      const address = checkAddress(typed, isUnencrypted);
      const met = await meet({ address, fingerprint }, open, book.entries);
      const listed = findListed(met);
      // A device with another known id at this address is not among `listed`, so it can still be
      // added.
      const here = listed.find((entry) => entry.address === address);
      if (here) throw new ProblemError({ kind: 'alreadyListed', name: here.name });
      // The same certificate proves that it has moved. Without one, as over plain HTTP, a matching
      // id only makes it `maybeListed`.
      const moved = listed.find((entry) => entry.fingerprint && entry.fingerprint === met.fingerprint);
      if (listed[0] && !moved) throw new ProblemError({ kind: 'maybeListed', name: listed[0].name });
      if (!moved) checkAgreed(met, fingerprint);
      // A moved device keeps its id, and its old name if none is typed. A new one without a name
      // is called by its address.
      const { id, name: oldName } = moved ?? { id: randomUUID(), name: address };
      const entry = { id, name: name.trim() || oldName, address, fingerprint: met.fingerprint, deviceId: met.deviceId };
      save(entry);
      dropLink(id);
      lastAnswers.note(id, met.status);
      return { ...shown(entry), before: moved && shown(moved) };
    },
    rename: (id: string, name: string) => save({ ...entryOf(id), name }),
    async changeAddress({ id, address, fingerprint, isUnencrypted }: Input<'changeAddress'>) {
      const entry = entryOf(id);
      await reconnect({ ...entry, address: checkAddress(address, isUnencrypted), fingerprint: fingerprint ?? entry.fingerprint });
    },
    forget(id: string) {
      // Comes first: if the list cannot be saved, the link and the last answers stay.
      changeBook(() => book.forget(id));
      dropLink(id);
      lastAnswers.forget(id);
    },
    async describe(id: string) {
      const link = linkTo(id);
      const status = await link.describe();
      // The device may have been forgotten meanwhile, or be reached in another way.
      if (links.get(id) === link) lastAnswers.note(id, status);
      return status;
    },
    trust: (id: string, fingerprint: string) => reconnect({ ...entryOf(id), fingerprint }),
    async changePort({ id, ...change }: Input<'changePort'>) {
      const move = (address: string) => {
        save({ ...entryOf(id), address });
        dropLink(id);
      };
      // The new address is tried with `open`, beside the current link. Only `move` saves it and
      // drops that link.
      await changePort(linkTo(id), change, (address) => open({ ...entryOf(id), address }), move);
    },
  };
}

type Input<Call extends keyof Bridge> = Parameters<Bridge[Call]>[0];

/**
 * Names each field, so the fingerprint and whatever is added to an entry later stay out of what is
 * shown.
 */
const shown = ({ id, name, address, deviceId }: DeviceEntry): Device => ({ id, name, address, deviceId });

function endpointOf(address: string) {
  const endpoint = readAddress(address);
  if (!endpoint) throw new ProblemError({ kind: 'badAddress' });
  return endpoint;
}

/** Gives an address that the operator typed as it is kept. */
function checkAddress(typed: string, isUnencrypted = false) {
  const endpoint = endpointOf(typed);
  if (endpoint.protocol === 'http:' && !isUnencrypted) throw new ProblemError({ kind: 'unencrypted' });
  // Written back from its parts, so that addresses can be compared as text.
  return writeAddress(endpoint);
}
