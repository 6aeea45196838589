/*
 * Answers the calls for logs, their export, the support channel and the return label. Logs ask for
 * the authentication challenge alone, the support channel for the whole unlock material, and both
 * are checked before anything is read or changed. Most calls go through `operation`, but `GetLog`
 * builds its own answer, since it sends a stream of bytes instead of JSON.
 */
import { now, pass } from '../state/time.ts';
import {
  challenge,
  checkChallenge,
  checkMaterial,
  find,
  material,
  type Operations,
  operation,
  page,
  paging,
  read,
  text,
} from './operation.ts';

/** Logs, the support channel, and the label with which the device is sent back. */
export const supportOperations: Operations = {
  ListLogs: operation({ ...challenge, ...paging }, (input, device) => {
    checkChallenge(input, device);
    return page('Logs', device.state.logs, input);
  }),
  GetLog(input, device) {
    // The id is split off, so that `given` is just the challenge to be checked.
    const { LogTyx, ...given } = read({ LogTyx: text, ...challenge }, input);
    checkChallenge(given, device);
    const log = find(device.state.logs, 'LogTyx', LogTyx);
    // "log-7" becomes "7.log".
    const fileName = `${LogTyx.replace('log-', '')}.log`;
    const headers = { 'content-type': 'application/octet-stream', 'content-disposition': `attachment; filename="${fileName}"` };
    // The body has no end of its own, so whoever sends it has to stop at `size`.
    return { status: 200, headers, size: log.EstimatedSizeBytes, body: endlessLog() };
  },

  DescribeLogsExport: operation({}, (_, { state }) => ({ Status: { State: state.logsExport }, MaximumExportRateMbps: 20 })),
  StartLogsExport: operation({}, (_, { state }) => {
    state.logsExport = 'ENABLED';
  }),
  StopLogsExport: operation({}, (_, { state }) => {
    state.logsExport = 'DISABLED';
  }),

  OpenSupportChannel: operation(material, (given, device) => {
    checkMaterial(given, device);
    device.state.isSupportChannelOpen = true;
  }),
  CloseSupportChannel: operation(material, (given, device) => {
    checkMaterial(given, device);
    device.state.isSupportChannelOpen = false;
  }),

  DescribeReturnShippingLabel: operation({}, (_, { state }) => state.returnLabel),
  GetReturnShippingLabel: operation({}, (_, { state }) => {
    const { returnLabel, startTime } = state;
    pass(state, startTime, returnLabel, 'ShippingLabelUpdateStatus', ['IN_PROGRESS', 'SUCCEEDED']);
    // The date gets two values, like the status: the one it has, then the new one. Both thus go
    // through the same number of steps.
    pass(state, startTime, returnLabel, 'VersionDate', [returnLabel.VersionDate, Math.round(now())]);
    return { CurrentVersionDate: returnLabel.VersionDate };
  }),
};

function* endlessLog() {
  for (let hour = 1; ; hour++) yield Buffer.from(`hour ${hour}: all is well\n`.repeat(1000));
}
