import { join } from 'node:path';
import { openDocuments } from '../service-client/runtime/documents.ts';
import type { ClientOptions } from '../service-client/runtime/services.ts';
import { askCertificate } from './certificate.ts';
import { openClusters } from './cluster.ts';
import { openCompute } from './compute.ts';
import { type Bridge, type CallName, inputs } from './contract.ts';
import { openDevices } from './devices.ts';
import { openFailureLog } from './failure-log.ts';
import { openFillFile } from './fill-file.ts';
import { openLastAnswers } from './last-answers.ts';
import type { Log } from './log.ts';
import { onDisk, ProblemError, problemOf } from './problem.ts';
import { type Desktop, openTransfers } from './transfers.ts';
import { openVendor } from './vendor.ts';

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
  const lastAnswers = openLastAnswers(join(data, 'last-answers.json'), log);
  const devices = openDevices({
    data,
    documents: openDocuments(join(documents, 'korrindevice-2017-11-27')),
    lastAnswers,
    log,
    logFault,
    onCallEnd: onDeviceCallEnd,
    onChange: () => clusters.listenAgain(),
  });
  const { linkTo } = devices;
  const clusters = openClusters(devices.all, lastAnswers);
  const transfers = openTransfers(desktop, openFillFile(join(data, 'being-saved.json'), log));
  const failures = openFailureLog(log);
  const callCompute = openCompute(openDocuments(join(documents, 'ruxel-2017-02-10')), { onEnd: onDeviceCallEnd, onFailure: failures.note });
  const vendor = openVendor({
    documents,
    file: join(data, 'account.json'),
    log,
    endpoint: vendorEndpoint,
    onEnd: onServiceCallEnd,
    onFailure: failures.note,
  });

  const calls: Bridge = {
    listDevices: async () => devices.list(),
    addDevice: devices.add,
    async renameDevice({ id, name }) {
      devices.rename(id, name);
    },
    async changeAddress(way) {
      await devices.changeAddress(way);
    },
    async forgetDevice({ id }) {
      devices.forget(id);
    },
    async describeDevice({ id }) {
      const status = await devices.describe(id);
      void clusters.listen(id);
      return status;
    },
    async trustDevice({ id, fingerprint }) {
      await devices.trust(id, fingerprint);
    },
    async unlockDevice({ id, manifestSecret, authenticationChallenge }) {
      await linkTo(id).unlock({ ManifestSecret: manifestSecret, AuthenticationChallenge: authenticationChallenge });
    },
    callDevice: ({ id, operation, input }) => linkTo(id).callWhole(operation, input),
    listMembersByTrust: async ({ members }) => clusters.listMembersByTrust(members),
    callCluster: (call) => clusters.call(call),
    async changePort(change) {
      await devices.changePort(change);
    },
    callCompute: ({ id, operation, input }) => callCompute(linkTo(id), operation, input),

    saveLog: ({ id, ...log }) => transfers.saveLog(id, linkTo(id), log),
    async describeCertificate({ id, certificate }) {
      const { validUntil } = await askCertificate(linkTo(id), certificate);
      return { validUntil };
    },
    async saveCertificate({ id, certificate, name }) {
      const { text } = await askCertificate(linkTo(id), certificate);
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
