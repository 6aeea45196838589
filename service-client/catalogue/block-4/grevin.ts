/*
 * Describes one service's calls and the waits built on them. The paging table feeds the model,
 * where `listings` takes it together with `post`, so the list operations need no entries of their
 * own. Beside them stand four read operations whose declared answers hold just the status fields
 * that the waiters test. Each waiter names one of those operations, a pace made by `until`, and a
 * row of signs made by `reaches` or `completes` that tell success, retry and failure apart. The
 * helpers run while the module loads, so they must stay above `waiters`, as `pages` must stay
 * above `model`.
 */
import { failure, listings, paging, post, retry, type Signs, service, string, success, waiter } from '../../definition/notation.ts';

/**
 * Each key is an operation and each value the field of its answer that holds the items. `model` is
 * built from this same table, so a renamed or dropped key changes the callable operations as well
 * as their paging.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeSchedule: 'ScheduleActions',
    ListChannels: 'Channels',
    ListInputDeviceTransfers: 'InputDeviceTransfers',
    ListInputDevices: 'InputDevices',
    ListInputSecurityGroups: 'InputSecurityGroups',
    ListInputs: 'Inputs',
    ListMultiplexPrograms: 'MultiplexPrograms',
    ListMultiplexes: 'Multiplexes',
    ListOfferings: 'Offerings',
    ListPemmothRuleTemplateGroups: 'PemmothRuleTemplateGroups',
    ListPemmothRuleTemplates: 'PemmothRuleTemplates',
    ListReservations: 'Reservations',
    ListSignalMaps: 'SignalMaps',
    ListSkarvelAlarmTemplateGroups: 'SkarvelAlarmTemplateGroups',
    ListSkarvelAlarmTemplates: 'SkarvelAlarmTemplates',
  },
);

/** Encodes live video in channels. */
export const model = service(
  {
    apiVersion: '2017-10-23',
    endpointPrefix: 'grevin',
    signingName: 'grevin',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Grevin',
    serviceFullName: 'BRENN Grevin',
    uid: 'grevin-2017-10-23',
    inPart: true,
  },
  {
    ...listings(pages, post),
    DescribeChannel: post('/DescribeChannel', {}, { State: string }),
    DescribeInput: post('/DescribeInput', {}, { State: string }),
    DescribeMultiplex: post('/DescribeMultiplex', {}, { State: string }),
    GetSignalMap: post('/GetSignalMap', {}, { MonitorDeployment: { Status: string }, Status: string }),
  },
);

/** A look every `delay` seconds. */
const until = (what: string, delay: number, maxAttempts: number) => ({ delay, maxAttempts, description: `Wait until ${what}.` });

/** The first state ends the wait, in the others it goes on. */
const reaches = (state: string, ...before: readonly string[]): readonly Signs[] => [
  success.path('State', state),
  retry.path('State', ...before),
  retry.status(500),
];
/**
 * Kept out of `reaches` because only the two creation waits use it, for channels and for
 * multiplexes. The other waits on `State` list no failing state.
 */
const createFailed = failure.path('State', 'CREATE_FAILED');

/** The status of a signal map says which change is under way and how that stands. Any of `changes` will do. */
const completes = (path: string, ...changes: readonly string[]): readonly Signs[] => [
  ...changes.map((change) => success.path(path, `${change}_COMPLETE`)),
  ...changes.map((change) => retry.path(path, `${change}_IN_PROGRESS`)),
  ...changes.map((change) => failure.path(path, `${change}_FAILED`)),
];
/**
 * A signal map's answer has two statuses: `Status` for the map itself and this nested one for its
 * monitor. The monitor waits must use this path, or they would judge the wrong change.
 */
const monitorStatus = 'MonitorDeployment.Status';

/**
 * Delay times attempts gives the rough longest wait: 3 and 5 make about 15 seconds for a created
 * channel, 5 and 120 about 600 for a running one. `reaches('IDLE', 'CREATING')` spreads into three
 * signs: success on IDLE, retry on CREATING, retry on status 500. With two changes, `completes`
 * yields six signs, so a finished DRY_RUN_DEPLOYMENT ends the deployment wait just as a finished
 * DEPLOYMENT does. An update that was reverted counts as failed, which needs its own sign because
 * `completes` only builds the `_FAILED` name.
 */
export const waiters = {
  ChannelCreated: waiter('DescribeChannel', until('a channel is created', 3, 5), ...reaches('IDLE', 'CREATING'), createFailed),
  ChannelRunning: waiter('DescribeChannel', until('a channel is running', 5, 120), ...reaches('RUNNING', 'STARTING')),
  ChannelStopped: waiter('DescribeChannel', until('a channel is stopped', 5, 60), ...reaches('IDLE', 'STOPPING')),
  ChannelDeleted: waiter('DescribeChannel', until('a channel is deleted', 5, 84), ...reaches('DELETED', 'DELETING')),

  InputAttached: waiter('DescribeInput', until('an input is attached', 5, 20), ...reaches('ATTACHED', 'DETACHED')),
  InputDetached: waiter('DescribeInput', until('an input is detached', 5, 84), ...reaches('DETACHED', 'CREATING', 'ATTACHED')),
  InputDeleted: waiter('DescribeInput', until('an input is deleted', 5, 20), ...reaches('DELETED', 'DELETING')),

  MultiplexCreated: waiter('DescribeMultiplex', until('a multiplex is created', 3, 5), ...reaches('IDLE', 'CREATING'), createFailed),
  MultiplexRunning: waiter('DescribeMultiplex', until('a multiplex is running', 5, 120), ...reaches('RUNNING', 'STARTING')),
  MultiplexStopped: waiter('DescribeMultiplex', until('a multiplex is stopped', 5, 28), ...reaches('IDLE', 'STOPPING')),
  MultiplexDeleted: waiter('DescribeMultiplex', until('a multiplex is deleted', 5, 20), ...reaches('DELETED', 'DELETING')),

  SignalMapCreated: waiter('GetSignalMap', until('a signal map is created', 5, 60), ...completes('Status', 'CREATE')),
  SignalMapMonitorDeleted: waiter(
    'GetSignalMap',
    until("a signal map's monitor is deleted", 5, 120),
    ...completes(monitorStatus, 'DELETE'),
  ),
  SignalMapMonitorDeployed: waiter(
    'GetSignalMap',
    until("a signal map's monitor is deployed", 5, 120),
    ...completes(monitorStatus, 'DRY_RUN_DEPLOYMENT', 'DEPLOYMENT'),
  ),
  SignalMapUpdated: waiter(
    'GetSignalMap',
    until('a signal map is updated', 5, 60),
    ...completes('Status', 'UPDATE'),
    failure.path('Status', 'UPDATE_REVERTED'),
  ),
};
