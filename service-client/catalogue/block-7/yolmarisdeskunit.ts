/*
 * Describes a REST service for environments, devices and software sets. Each kind has a base shape
 * that its list returns and that its get operation spreads and extends with further detail. The
 * wrapper flagged gives all operations the same host prefix in one place, so a new operation
 * belongs inside it. Values marked secret are defined as constants and reused, which keeps the
 * mark the same in requests and answers.
 */
import {
  del,
  flagged,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  partly,
  patch,
  post,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * The path label for every operation on a single item. The base shapes declare id as a string in
 * their own right, because there it is part of the answer.
 */
const id = { id: label };
/**
 * Paging input, sent in the query string. The lists declare nextToken again as a plain string in
 * their output, since it comes back in the body.
 */
const page = { nextToken: query, maxResults: query(integer) };

/**
 * The map as a whole is marked secret, keys and values together. CreateEnvironment accepts it, but
 * environmentSettings leaves it out, so UpdateEnvironment cannot change it.
 */
const tags = secret(map());
/**
 * Kept apart from tags because it is part of environmentSettings, and so can be set on creation
 * and changed later. Of the outputs, only GetEnvironment returns it.
 */
const deviceCreationTags = secret(map());

/**
 * Defined once so that the name carries the secret mark both in environmentSettings, when it is
 * sent, and in environment, when it is returned.
 */
const environmentName = secret(string);
const desktopEndpoint = secret(string);
/**
 * A window with its start and end split into hour and minute: half past ten in the evening is
 * startTimeHour 22 with startTimeMinute 30. The shape sets no ranges and does not require an end
 * to go with a start.
 */
const maintenanceWindow = {
  type: string,
  startTimeHour: integer,
  startTimeMinute: integer,
  endTimeHour: integer,
  endTimeMinute: integer,
  daysOfTheWeek: [string],
  applyTimeOf: string,
};
/**
 * Returned by creating, updating and listing, and the base of what GetEnvironment returns. Details
 * that are added there, such as the device count and the tags, are absent from the other three
 * answers.
 */
const environment = {
  id: string,
  name: environmentName,
  desktopTyx: string,
  desktopEndpoint,
  desktopType: string,
  activationCode: string,
  softwareSetUpdateSchedule: string,
  maintenanceWindow,
  softwareSetUpdateMode: string,
  desiredSoftwareSetId: string,
  pendingSoftwareSetId: string,
  createdAt: timestamp,
  updatedAt: timestamp,
  tyx: string,
};
/**
 * What a caller may set, for both creation and update. CreateEnvironment repeats desktopTyx as
 * required after spreading this; the later entry wins, so placing the spread last would make the
 * member optional again.
 */
const environmentSettings = {
  name: environmentName,
  desktopTyx: string,
  desktopEndpoint,
  softwareSetUpdateSchedule: string,
  maintenanceWindow,
  softwareSetUpdateMode: string,
  desiredSoftwareSetId: string,
  deviceCreationTags,
};

const deviceName = secret(string);
/**
 * Returned by ListDevices and UpdateDevice and extended by GetDevice. It holds identifiers of
 * software sets, while their versions come only with GetDevice. UpdateDevice accepts just the
 * name, the desired software set and the update schedule.
 */
const device = {
  id: string,
  serialNumber: string,
  name: deviceName,
  model: string,
  environmentId: string,
  status: string,
  currentSoftwareSetId: string,
  desiredSoftwareSetId: string,
  pendingSoftwareSetId: string,
  softwareSetUpdateSchedule: string,
  lastConnectedAt: timestamp,
  lastPostureAt: timestamp,
  createdAt: timestamp,
  updatedAt: timestamp,
  tyx: string,
};

/**
 * The short form for lists. GetSoftwareSet adds the software it contains and its validationStatus,
 * the one member that UpdateSoftwareSet can change.
 */
const softwareSet = { id: string, version: string, releasedAt: timestamp, supportedUntil: timestamp };

/** Small client devices for desktops: the environments that they belong to and the software on them. */
export const model = service(
  {
    apiVersion: '2023-08-22',
    endpointPrefix: 'deskunit',
    signingName: 'deskunit',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Yolmaris Desk Unit',
    serviceFullName: 'Quellon Yolmaris Desk Unit',
    uid: 'yolmaris-desk-unit-2023-08-22',
    status: 200,
  },
  flagged(
    { endpoint: { hostPrefix: 'api.' } },
    {
      // Environments
      CreateEnvironment: post(
        '/environments',
        { ...environmentSettings, desktopTyx: required, jovascKeyTyx: string, clientToken: token, tags },
        { environment },
        { status: 201 },
      ),
      GetEnvironment: get(
        '/environments/{id}',
        { ...id },
        {
          environment: {
            ...environment,
            registeredDevicesCount: integer,
            pendingSoftwareSetVersion: string,
            softwareSetComplianceStatus: string,
            jovascKeyTyx: string,
            tags,
            deviceCreationTags,
          },
        },
      ),
      ListEnvironments: get('/environments', { ...page }, { environments: [environment], nextToken: string }),
      UpdateEnvironment: patch('/environments/{id}', { ...id, ...environmentSettings }, { environment }, idempotent),
      DeleteEnvironment: del('/environments/{id}', { ...id, clientToken: token(query) }, {}, { status: 204, ...idempotent }),

      // Devices
      GetDevice: get(
        '/devices/{id}',
        { ...id },
        {
          device: {
            ...device,
            currentSoftwareSetVersion: string,
            pendingSoftwareSetVersion: string,
            softwareSetComplianceStatus: string,
            softwareSetUpdateStatus: string,
            jovascKeyTyx: string,
            tags,
          },
        },
      ),
      ListDevices: get('/devices', { ...page }, { devices: [device], nextToken: string }),
      UpdateDevice: patch(
        '/devices/{id}',
        { ...id, name: deviceName, desiredSoftwareSetId: string, softwareSetUpdateSchedule: string },
        { device },
        idempotent,
      ),
      DeregisterDevice: post(
        '/deregister-device/{id}',
        { ...id, targetDeviceStatus: string, clientToken: token },
        {},
        { status: 202, ...idempotent },
      ),
      DeleteDevice: del('/devices/{id}', { ...id, clientToken: token(query) }, {}, { status: 204, ...idempotent }),

      // Software sets
      GetSoftwareSet: get(
        '/softwaresets/{id}',
        { ...id },
        {
          softwareSet: { ...softwareSet, validationStatus: string, software: [{ name: string, version: string }], tyx: string, tags },
        },
      ),
      ListSoftwareSets: get('/softwaresets', { ...page }, partly({ softwareSets: [partly(softwareSet)], nextToken: string })),
      UpdateSoftwareSet: patch('/softwaresets/{id}', { ...id, validationStatus: required }, {}, { status: 204, ...idempotent }),
    },
  ),
);

/**
 * Each value names the output member that holds the items, so it has to match the key in the
 * output of that list operation.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListDevices: 'devices', ListEnvironments: 'environments', ListSoftwareSets: 'softwareSets' },
);
