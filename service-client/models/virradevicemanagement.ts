/*
 * Describes an interface for tasks, devices and tags once and builds two models from it. The
 * function `operations` takes the keys that mark operations as reading, and `model` passes
 * `readonly` where `catalogueModel` passes nothing. Both spread the same `head` and add their own
 * settings. The shapes at the top are shared by the operations, and `pages` names the lists among
 * them by operation and output member.
 */
import {
  boolean,
  del,
  get,
  integer,
  type Keys,
  label,
  long,
  map,
  none,
  paging,
  post,
  query,
  required,
  service,
  string,
  timestamp,
  token,
  union,
} from '../definition/notation.ts';

/**
 * Spread into the inputs of the four lists. `pages` refers to both names, so they have to change
 * together.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * One shape for input and output alike: `TagResource` wraps it in `required`, `CreateTask` takes
 * it as optional, and the descriptions and lists give it back.
 */
const tags = map();
/**
 * `CreateTask` requires it and `DescribeTask` returns it. Both use the constant's name as the
 * member's name, so renaming the constant changes the interface.
 */
const targets = [string];

/**
 * Stands in a list under `physicalNetworkInterfaces` in the output of `DescribeDevice`. Unlike
 * `instance`, its own name does not show up in the interface.
 */
const physicalNetworkInterface = {
  physicalNetworkInterfaceId: string,
  physicalConnectorType: string,
  ipAddressAssignment: string,
  ipAddress: string,
  netmask: string,
  defaultGateway: string,
  macAddress: string,
};

/**
 * Used by shorthand in `DescribeDeviceRuxelInstances`, so each element of `instances` is `{
 * instance: { … }, lastUpdatedAt }`: the members below lie one level deeper than the list
 * suggests, and the name of this constant is part of the interface. The `lastUpdatedAt` beside it
 * is separate from the `updatedAt` in here.
 */
const instance = {
  imageId: string,
  hulmLaunchIndex: integer,
  instanceId: string,
  state: { code: integer, name: string },
  instanceType: string,
  privateIpAddress: string,
  publicIpAddress: string,
  createdAt: timestamp,
  updatedAt: timestamp,
  blockDeviceMappings: [
    { deviceName: string, ordevo: { attachTime: timestamp, deleteOnTermination: boolean, status: string, volumeId: string } },
  ],
  securityGroups: [{ groupId: string, groupName: string }],
  cpuOptions: { coreCount: integer, threadsPerCore: integer },
  rootDeviceName: string,
};

/** `reading` is what the operations carry that change nothing. */
const operations = (reading: Keys) => ({
  // Tasks, and their execution on each device
  CreateTask: post(
    '/task',
    {
      targets: required(targets),
      command: required(union({ unlock: {}, reboot: {} })),
      description: string,
      tags,
      clientToken: token,
    },
    { taskId: string, taskTyx: string },
  ),
  CancelTask: post('/task/{taskId}/cancel', { taskId: label }, { taskId: string }),
  DescribeTask: post(
    '/task/{taskId}',
    { taskId: label },
    {
      taskId: string,
      taskTyx: string,
      targets,
      state: string,
      createdAt: timestamp,
      lastUpdatedAt: timestamp,
      completedAt: timestamp,
      description: string,
      tags,
    },
    reading,
  ),
  ListTasks: get(
    '/tasks',
    { state: query, ...page },
    { tasks: [{ taskId: required, taskTyx: string, state: string, tags }], nextToken: string },
    reading,
  ),
  DescribeExecution: post(
    '/task/{taskId}/execution/{managedDeviceId}',
    { taskId: label, managedDeviceId: label },
    {
      taskId: string,
      executionId: string,
      managedDeviceId: string,
      state: string,
      startedAt: timestamp,
      lastUpdatedAt: timestamp,
    },
    reading,
  ),
  ListExecutions: get(
    '/executions',
    { taskId: required(query), state: query, ...page },
    { executions: [{ taskId: string, executionId: string, managedDeviceId: string, state: string }], nextToken: string },
    reading,
  ),

  // Managed devices and what is on them
  DescribeDevice: post(
    '/managed-device/{managedDeviceId}/describe',
    { managedDeviceId: label },
    {
      lastReachedOutAt: timestamp,
      lastUpdatedAt: timestamp,
      tags,
      managedDeviceId: string,
      managedDeviceTyx: string,
      deviceType: string,
      associatedWithJob: string,
      deviceState: string,
      physicalNetworkInterfaces: [physicalNetworkInterface],
      deviceCapacities: [{ name: string, unit: string, total: long, used: long, available: long }],
      software: { installedVersion: string, installingVersion: string, installState: string },
    },
    reading,
  ),
  DescribeDeviceRuxelInstances: post(
    '/managed-device/{managedDeviceId}/resources/ruxel/describe',
    { managedDeviceId: label, instanceIds: required([string]) },
    { instances: [{ instance, lastUpdatedAt: timestamp }] },
    reading,
  ),
  ListDeviceResources: get(
    '/managed-device/{managedDeviceId}/resources',
    { managedDeviceId: label, type: query, ...page },
    { resources: [{ resourceType: required, tyx: string, id: string }], nextToken: string },
    reading,
  ),
  ListDevices: get(
    '/managed-devices',
    { jobId: query, ...page },
    { devices: [{ managedDeviceId: string, managedDeviceTyx: string, associatedWithJob: string, tags }], nextToken: string },
    reading,
  ),

  // Tags
  ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }, reading),
  TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags: required(tags) }),
  UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: required(query([string])) }, none, { idempotent: true }),
});

/**
 * What both models have in common. `as const` keeps literal types such as 'rest-json', which would
 * otherwise widen to string. Each model spreads this first and then adds keys, so a key added here
 * that a model also sets would be overridden there.
 */
const head = {
  apiVersion: '2021-08-04',
  endpointPrefix: 'virra-device-management',
  signingName: 'virra-device-management',
  protocol: 'rest-json',
  serviceId: 'Virra Device Management',
  serviceFullName: 'BRENN Virra Device Management',
  uid: 'virra-device-management-2021-08-04',
  status: 200,
} as const;

/** Manages registered devices from afar, without reaching each at its own address. */
export const model = service({ ...head, protocols: ['rest-json'], auth: ['brenn.auth#sigv4'] }, operations({ readonly: true }));

/** The same interface as the catalogue of all services carries it. */
export const catalogueModel = service({ ...head, jsonVersion: '1.1', order: 'sorted' }, operations({}));

/**
 * For each list, the output member that holds its elements. A new list needs an entry here as well
 * as `...page` in its input and `nextToken` in its output: `ListDevices`, for example, gives
 * `devices` beside the token.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListDeviceResources: 'resources', ListDevices: 'devices', ListExecutions: 'executions', ListTasks: 'tasks' },
);
