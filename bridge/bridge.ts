import { randomUUID } from 'node:crypto';
import { join } from 'node:path';
import type { Client } from '../service-client/runtime/client.ts';
import { openDocuments } from '../service-client/runtime/documents.ts';
import { ServiceError } from '../service-client/runtime/errors.ts';
import type { ClientOptions } from '../service-client/runtime/services.ts';
import { readAddress, writeAddress } from './address.ts';
import { readCertificate } from './certificate.ts';
import { changePort } from './change-port.ts';
import { openClusters } from './cluster.ts';
import { openCompute } from './compute.ts';
import { type Bridge, type CallName, type Device, inputs } from './contract.ts';
import { type DeviceEntry, openDeviceBook } from './device-book.ts';
import { type DeviceLink, openDeviceLink } from './device-link.ts';
import { openFailureLog } from './failure-log.ts';
import { openFillFile } from './fill-file.ts';
import { checkAgreed, isSameDevice, type Met, meet, type Reach } from './identity.ts';
import { openLastAnswers } from './last-answers.ts';
import type { Log } from './log.ts';
import { onDisk, ProblemError, problemOf } from './problem.ts';
import { type Desktop, openTransfers } from './transfers.ts';
import { openVendor } from './vendor.ts';
import { wholeList } from './whole-list.ts';
import { createVocabulary } from './words.ts';

export interface BridgeOptions {
  /** The folder of what the application keeps. */
  readonly data: string;
  /** The folder of the service documents. */
  readonly documents: string;
  readonly desktop: Desktop;
  readonly log: Log;
  /** Logs a fault of Tessary itself, and tells the vendor where in the code it came from. */
  readonly logFault: Log;
  /** Told of each call of a device that ended, by the HTTP status of its answer if one came. */
  readonly onDeviceCallEnd: (status: number | undefined) => void;
  /** The same for the vendor's services. */
  readonly onServiceCallEnd: (status: number | undefined) => void;
  /** Where the vendor's services answer, in place of the addresses that follow from the region. */
  readonly vendorEndpoint?: ClientOptions['endpoint'];
}

/** Answers the calls of the page. `close` calls off what is under way, and keeps what is known for the next start. */
export function openBridge(options: BridgeOptions) {
  const { data, documents, desktop, log, logFault, onDeviceCallEnd, onServiceCallEnd, vendorEndpoint } = options;
  const deviceDocuments = openDocuments(join(documents, 'korrindevice-2017-11-27'));
  const computeDocuments = openDocuments(join(documents, 'ruxel-2017-02-10'));
  const book = openDeviceBook(join(data, 'devices.json'), log);
  const lastAnswers = openLastAnswers(join(data, 'last-answers.json'), log);
  const links = new Map<string, DeviceLink>();
  const computes = new Map<string, ReturnType<typeof openCompute>>();
  const transfers = openTransfers(desktop, openFillFile(join(data, 'being-saved.json'), log));
  const failures = openFailureLog(log);
  const vendor = openVendor({
    documents,
    file: join(data, 'account.json'),
    log,
    endpoint: vendorEndpoint,
    onEnd: onServiceCallEnd,
    onFailure: failures.note,
  });

  const endpointOf = (address: string) => {
    const endpoint = readAddress(address);
    if (!endpoint) throw new ProblemError({ kind: 'badAddress' });
    return endpoint;
  };

  const open = ({ address, fingerprint, deviceId, id }: Reach) => {
    const known = id ? lastAnswers.of(id) : undefined;
    const endpoint = endpointOf(address);
    return openDeviceLink({
      endpoint,
      fingerprint,
      deviceId: deviceId ?? known?.description?.DeviceId,
      known,
      documents: deviceDocuments,
      log,
      logFault,
      onCallEnd: onDeviceCallEnd,
    });
  };

  /** What a device last said of itself. */
  const claimedId = (id: string) => lastAnswers.of(id).description?.DeviceId;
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

  const clusters = openClusters(() => book.entries.map((entry) => ({ ...entry, link: linkTo(entry.id) })), lastAnswers);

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

  /** From now on the device is reached in another way, or not at all. */
  const dropLinks = (id: string) => {
    links.delete(id);
    computes.delete(id);
    clusters.listenAgain();
  };

  /** Gives an address that the operator typed as it is kept. */
  const checkAddress = (typed: string, isUnencrypted = false) => {
    const endpoint = endpointOf(typed);
    if (endpoint.protocol === 'http:' && !isUnencrypted) throw new ProblemError({ kind: 'unencrypted' });
    return writeAddress(endpoint);
  };

  /** Reaches a device in another way from now on, if it is the one that answers there. */
  async function reconnect({ id, address, fingerprint, deviceId }: DeviceEntry) {
    const met = await meet({ address, fingerprint, deviceId: deviceId ?? claimedId(id) }, open, book.entries);
    const other = !deviceId && findListed(met).find((entry) => entry.id !== id);
    if (other) throw new ProblemError({ kind: 'alreadyListed', name: other.name });
    // One that tells no id is known by its certificate alone.
    const isTrustedElsewhere = book.entries.some((entry) => entry.id !== id && fingerprint && entry.fingerprint === fingerprint);
    if (!met.deviceId && isTrustedElsewhere) throw new ProblemError({ kind: 'otherDevice' });
    checkAgreed(met, fingerprint);
    save({ ...entryOf(id), address, fingerprint, deviceId: deviceId ?? met.deviceId });
    dropLinks(id);
  }

  async function certificateOf(id: string, CertificateTyx: string) {
    const { Certificate = '' } = await linkTo(id).call('GetCertificate', { CertificateTyx });
    return { text: Certificate, validUntil: new Date(readCertificate(Certificate).validTo) };
  }

  async function callCompute(id: string, operation: string, input: object): Promise<object> {
    const opening = computes.get(id) ?? openCompute(linkTo(id), computeDocuments, { onEnd: onDeviceCallEnd, onFailure: failures.note });
    computes.set(id, opening);
    let client: Client | undefined;
    try {
      client = await opening;
      return createVocabulary().understand(operation, await wholeList(client, operation, input));
    } catch (error) {
      // It may have moved, or have other keys: the next call asks the device again.
      computes.delete(id);
      const { kind } = problemOf(error);
      throw client && (kind === 'silent' || kind === 'outOfOrder') ? new ProblemError({ kind: 'silentCompute' }) : error;
    }
  }

  const calls: Bridge = {
    async listDevices() {
      const known = book.entries.map(({ id }) => [id, links.get(id)?.status ?? lastAnswers.of(id)]);
      return { devices: book.entries.map(shown), known: Object.fromEntries(known), damagedList: book.damaged, isListClosed: book.isClosed };
    },
    async addDevice({ address: typed, name, fingerprint, isUnencrypted }) {
      const address = checkAddress(typed, isUnencrypted);
      const met = await meet({ address, fingerprint }, open, book.entries);
      const listed = findListed(met);
      const here = listed.find((entry) => entry.address === address);
      if (here) throw new ProblemError({ kind: 'alreadyListed', name: here.name });
      const moved = listed.find((entry) => entry.fingerprint && entry.fingerprint === met.fingerprint);
      if (listed[0] && !moved) throw new ProblemError({ kind: 'maybeListed', name: listed[0].name });
      if (!moved) checkAgreed(met, fingerprint);
      const { id, name: oldName } = moved ?? { id: randomUUID(), name: address };
      const entry = { id, name: name.trim() || oldName, address, fingerprint: met.fingerprint, deviceId: met.deviceId };
      save(entry);
      dropLinks(id);
      lastAnswers.note(id, met.status);
      return { ...shown(entry), before: moved && shown(moved) };
    },
    async renameDevice({ id, name }) {
      save({ ...entryOf(id), name });
    },
    async changeAddress({ id, address, fingerprint, isUnencrypted }) {
      const entry = entryOf(id);
      await reconnect({ ...entry, address: checkAddress(address, isUnencrypted), fingerprint: fingerprint ?? entry.fingerprint });
    },
    async forgetDevice({ id }) {
      changeBook(() => book.forget(id));
      dropLinks(id);
      lastAnswers.forget(id);
    },
    async describeDevice({ id }) {
      const link = linkTo(id);
      const status = await link.describe();
      // The device may have been forgotten meanwhile.
      if (links.has(id)) {
        lastAnswers.note(id, status);
        void clusters.listen(id, link);
      }
      return status;
    },
    async trustDevice({ id, fingerprint }) {
      await reconnect({ ...entryOf(id), fingerprint });
    },
    async unlockDevice({ id, manifestSecret, authenticationChallenge }) {
      await linkTo(id).unlock({ ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge });
    },
    callDevice: ({ id, operation, input }) => linkTo(id).callWhole(operation, input),
    listMembersByTrust: async ({ members }) => clusters.listMembersByTrust(members),
    async callCluster({ members, shown, speaker, address, operation, input }) {
      const told = speaker ?? (await clusters.findSpeaker(members, shown));
      if (operation === 'DisassociateDevice' && !(await clusters.checkRemoved(told, input.DeviceId, address))) return {};
      const answer = await linkTo(told)
        .callWhole(operation, input)
        .catch(async (error) => {
          if (operation === 'UnlockCluster' && error instanceof ServiceError && (await clusters.areOpening(told, members))) return {};
          throw error;
        });
      if (operation === 'AssociateDevice') clusters.noteAdded(told, input.DeviceIpAddress);
      return answer;
    },
    async changePort({ id, port, assignment, fixed }) {
      const move = (address: string) => {
        save({ ...entryOf(id), address });
        dropLinks(id);
      };
      await changePort(linkTo(id), { port, assignment, fixed }, (address) => open({ ...entryOf(id), address }), move);
    },
    callCompute: ({ id, operation, input }) => callCompute(id, operation, input),

    saveLog: ({ id, ...log }) => transfers.saveLog(id, linkTo(id), log),
    async describeCertificate({ id, certificate }) {
      const { validUntil } = await certificateOf(id, certificate);
      return { validUntil };
    },
    async saveCertificate({ id, certificate, name }) {
      const { text } = await certificateOf(id, certificate);
      return transfers.saveText(`${name}.pem`, text);
    },
    async uploadUpdate({ id, file }) {
      await transfers.uploadUpdate(id, linkTo(id), file.path);
    },
    async uploadAgain({ id, transfer }) {
      await transfers.uploadUpdate(id, linkTo(id), transfers.pathOf(transfer));
    },
    listTransfers: async ({ id }) => transfers.list(id),
    async cancelTransfer({ transfer }) {
      transfers.cancel(transfer);
    },
    async showFile({ transfer }) {
      await transfers.show(transfer);
    },
    async closeWindow() {
      await desktop.closeWindow();
    },

    describeAccount: () => vendor.describeAccount(),
    async chooseAccount(account) {
      await onDisk(vendor.chooseAccount(account));
    },
    async acceptFoundKeys() {
      vendor.acceptFoundKeys();
    },
    callRemoteDevices: ({ operation, input }) => vendor.call('VirraDeviceManagement', operation, input),
    callJobs: ({ operation, input }) => vendor.call('Korrin', operation, input),
  };
  const close = async () => {
    lastAnswers.close();
    await transfers.close();
  };
  return { calls: checked(calls, { logFault, logs: join(data, 'logs') }), close };
}

const shown = ({ id, name, address, deviceId }: DeviceEntry): Device => ({ id, name, address, deviceId });

/** Checks what each call is given, and turns whatever it throws into a problem that the page can show. */
function checked(bridge: Bridge, { logFault, logs }: { logFault: Log; logs: string }): Bridge {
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
        if (problem.kind !== 'unexpected') throw new ProblemError(problem);
        logFault(`The call ${name} failed`, { error });
        throw new ProblemError({ ...problem, logs });
      }
    },
  ]);
  return Object.fromEntries(calls);
}
