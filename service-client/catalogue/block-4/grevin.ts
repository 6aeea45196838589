import { failure, listings, paging, post, retry, service, string, success, waiter } from '../../definition/notation.ts';
import type { Acceptor } from '../../runtime/documents.ts';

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

/** The first state ends the wait, in the others it goes on. */
const reaches = (state: string, ...before: readonly string[]): readonly Acceptor[] => [
  success.path('State', state),
  ...before.map((other) => retry.path('State', other)),
  retry.status(500),
];
const createFailed = failure.path('State', 'CREATE_FAILED');
const monitorStatus = 'MonitorDeployment.Status';

export const waiters = {
  ChannelCreated: waiter(
    'DescribeChannel',
    { delay: 3, maxAttempts: 5, description: 'Wait until a channel is created.' },
    ...reaches('IDLE', 'CREATING'),
    createFailed,
  ),
  ChannelRunning: waiter(
    'DescribeChannel',
    { delay: 5, maxAttempts: 120, description: 'Wait until a channel is running.' },
    ...reaches('RUNNING', 'STARTING'),
  ),
  ChannelStopped: waiter(
    'DescribeChannel',
    { delay: 5, maxAttempts: 60, description: 'Wait until a channel is stopped.' },
    ...reaches('IDLE', 'STOPPING'),
  ),
  ChannelDeleted: waiter(
    'DescribeChannel',
    { delay: 5, maxAttempts: 84, description: 'Wait until a channel is deleted.' },
    ...reaches('DELETED', 'DELETING'),
  ),
  InputAttached: waiter(
    'DescribeInput',
    { delay: 5, maxAttempts: 20, description: 'Wait until an input is attached.' },
    ...reaches('ATTACHED', 'DETACHED'),
  ),
  InputDetached: waiter(
    'DescribeInput',
    { delay: 5, maxAttempts: 84, description: 'Wait until an input is detached.' },
    ...reaches('DETACHED', 'CREATING', 'ATTACHED'),
  ),
  InputDeleted: waiter(
    'DescribeInput',
    { delay: 5, maxAttempts: 20, description: 'Wait until an input is deleted.' },
    ...reaches('DELETED', 'DELETING'),
  ),
  MultiplexCreated: waiter(
    'DescribeMultiplex',
    { delay: 3, maxAttempts: 5, description: 'Wait until a multiplex is created.' },
    ...reaches('IDLE', 'CREATING'),
    createFailed,
  ),
  MultiplexRunning: waiter(
    'DescribeMultiplex',
    { delay: 5, maxAttempts: 120, description: 'Wait until a multiplex is running.' },
    ...reaches('RUNNING', 'STARTING'),
  ),
  MultiplexStopped: waiter(
    'DescribeMultiplex',
    { delay: 5, maxAttempts: 28, description: 'Wait until a multiplex is stopped.' },
    ...reaches('IDLE', 'STOPPING'),
  ),
  MultiplexDeleted: waiter(
    'DescribeMultiplex',
    { delay: 5, maxAttempts: 20, description: 'Wait until a multiplex is deleted.' },
    ...reaches('DELETED', 'DELETING'),
  ),
  SignalMapCreated: waiter(
    'GetSignalMap',
    { delay: 5, maxAttempts: 60, description: 'Wait until a signal map is created.' },
    success.path('Status', 'CREATE_COMPLETE'),
    retry.path('Status', 'CREATE_IN_PROGRESS'),
    failure.path('Status', 'CREATE_FAILED'),
  ),
  SignalMapMonitorDeleted: waiter(
    'GetSignalMap',
    { delay: 5, maxAttempts: 120, description: "Wait until a signal map's monitor is deleted." },
    success.path(monitorStatus, 'DELETE_COMPLETE'),
    retry.path(monitorStatus, 'DELETE_IN_PROGRESS'),
    failure.path(monitorStatus, 'DELETE_FAILED'),
  ),
  SignalMapMonitorDeployed: waiter(
    'GetSignalMap',
    { delay: 5, maxAttempts: 120, description: "Wait until a signal map's monitor is deployed." },
    success.path(monitorStatus, 'DRY_RUN_DEPLOYMENT_COMPLETE'),
    success.path(monitorStatus, 'DEPLOYMENT_COMPLETE'),
    retry.path(monitorStatus, 'DRY_RUN_DEPLOYMENT_IN_PROGRESS'),
    retry.path(monitorStatus, 'DEPLOYMENT_IN_PROGRESS'),
    failure.path(monitorStatus, 'DRY_RUN_DEPLOYMENT_FAILED'),
    failure.path(monitorStatus, 'DEPLOYMENT_FAILED'),
  ),
  SignalMapUpdated: waiter(
    'GetSignalMap',
    { delay: 5, maxAttempts: 60, description: 'Wait until a signal map is updated.' },
    success.path('Status', 'UPDATE_COMPLETE'),
    retry.path('Status', 'UPDATE_IN_PROGRESS'),
    failure.path('Status', 'UPDATE_FAILED'),
    failure.path('Status', 'UPDATE_REVERTED'),
  ),
};
