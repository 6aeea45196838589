/*
 * Describes a REST-JSON interface for booking satellite contacts as data, evaluated once when the
 * module loads. The constants fall into families: id objects for answers, label objects for paths,
 * and larger shapes for configs, endpoints, ephemerides, profiles and contacts, which the
 * operation table in `model` spreads or references. Where create and read differ, the table
 * overrides single members after a spread, so the order inside those literals matters. `pages` and
 * `waiters` point back into `model` by string, naming operations and output members, and must
 * follow any rename there.
 */
import {
  boolean,
  del,
  double,
  failure,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  success,
  tagging,
  timestamp,
  union,
  waiter,
} from '../../definition/notation.ts';

/**
 * Serves the GET lists and also ListEphemerides, which is a POST but still takes its paging values
 * from the query. ListContacts does not use it: there `maxResults` and `nextToken` are declared as
 * plain members beside the other search fields.
 */
const queryPage = { maxResults: query(integer), nextToken: query };
const tags = map();
const strings = [string];
/**
 * No member is marked required, because the same shape serves the ephemeris a caller submits, the
 * entries of ListEphemerides and the supplied data that DescribeEphemeris returns.
 */
const lodixObject = { bucket: string, key: string, version: string };

// Many operations answer with no more than the ids of what they are about.
const contactId = { contactId: string };
/**
 * An object of three members, not a single id. Create, update and delete answer with it, and
 * ListConfigs spreads it and adds `name`. It includes `configType` because the path of a config
 * needs the type as well as the id, so an answer gives a caller both parts for the next request.
 */
const configId = { configTyx: string, configId: string, configType: string };
/**
 * Passed without a copy as the answer of both create and delete, so the two operations share one
 * object; a member added here shows up in both.
 */
const endpointGroupId = { dataflowEndpointGroupId: string };
const ephemerisId = { ephemerisId: string };
const missionProfileId = { missionProfileId: string };

/**
 * The `the...` objects mark ids as path labels, in contrast to the plain strings of the answer
 * objects above. Inputs spread them, so each operation gets its own object and can add further
 * members without touching the others.
 */
const theContact = { contactId: label };
/**
 * Both keys must match placeholders in `/config/{configType}/{configId}`. The path puts the type
 * first although this object lists the id first; the names make the link, not the order.
 */
const theConfig = { configId: label, configType: label };
const theEndpointGroup = { dataflowEndpointGroupId: label };
const theEphemeris = { ephemerisId: label };
const theMissionProfile = { missionProfileId: label };

/**
 * Both parts are required, so a number never travels without its `units`. The elevation in
 * `contact` looks alike but spells its member `unit`, which is why it is written out there and
 * does not reuse this shape.
 */
const quantity = { units: required, value: required(double) };
/**
 * Shared by the two downlink configs. The uplink config declares its own spectrum without
 * `bandwidth`, so a change here does not reach it.
 */
const spectrum = { bandwidth: required(quantity), centerFrequency: required(quantity), polarization: string };
const jsonConfig = { unvalidatedJSON: required };
/**
 * One of seven kinds of config, told apart by which member is set. CreateConfig, GetConfig and
 * UpdateConfig all use this same union, so a kind added here can be both written and read back.
 */
const configData = union({
  antennaDownlinkConfig: { spectrumConfig: required(spectrum) },
  antennaDownlinkDemodDecodeConfig: {
    decodeConfig: required(jsonConfig),
    demodulationConfig: required(jsonConfig),
    spectrumConfig: required(spectrum),
  },
  antennaUplinkConfig: {
    spectrumConfig: required({ centerFrequency: required(quantity), polarization: string }),
    targetEirp: required(quantity),
    transmitDisabled: boolean,
  },
  dataflowEndpointConfig: { dataflowEndpointName: required, dataflowEndpointRegion: string },
  lodixRecordingConfig: { bucketTyx: required, prefix: string, roleTyx: required },
  trackingConfig: { autotrack: required },
  uplinkEchoConfig: { antennaUplinkConfigTyx: required, enabled: required(boolean) },
});

const socketAddress = { name: required, port: required(integer) };
/**
 * Used in the lists of an endpoint group and also as one case of `configDetails` in a dataflow
 * end. The two addresses of the agent endpoint differ: egress has a single `port` through
 * `socketAddress`, while ingress has a `portRange` with a required `minimum` and `maximum`, so it
 * cannot share that constant.
 */
const endpointDetails = {
  brennGroundStationAgentEndpoint: {
    agentStatus: string,
    auditResults: string,
    egressAddress: required({ mtu: integer, socketAddress: required(socketAddress) }),
    ingressAddress: required({
      mtu: integer,
      socketAddress: required({ name: required, portRange: required({ maximum: required(integer), minimum: required(integer) }) }),
    }),
    name: required,
  },
  endpoint: { address: socketAddress, mtu: integer, name: string, status: string },
  healthReasons: strings,
  healthStatus: string,
  securityDetails: { roleTyx: required, securityGroupIds: required(strings), subnetIds: required(strings) },
};
/**
 * Creating a group sends this list as `endpointDetails`, while reading the group returns it as
 * `endpointsDetails`. The two member names differ by one letter, so code that copies a group has
 * to map one to the other.
 */
const endpoints = [endpointDetails];
/**
 * Both the endpoint groups and the mission profiles spread this pair, so renaming a duration
 * changes the requests and answers of both.
 */
const passDurations = { contactPostPassDurationSeconds: integer, contactPrePassDurationSeconds: integer };

/**
 * The form in which an ephemeris is submitted, under the member `ephemeris` of CreateEphemeris.
 * Either kind can point to a stored object through `lodixObject` or carry its data inline. Inline
 * `tleData` is a list, and each entry has its two lines plus a time range with both ends required.
 */
const ephemerisData = union({
  oem: { oemData: string, lodixObject },
  tle: {
    lodixObject,
    tleData: [
      {
        tleLine1: required,
        tleLine2: required,
        validTimeRange: required({ endTime: required(timestamp), startTime: required(timestamp) }),
      },
    ],
  },
});
/**
 * The form in which DescribeEphemeris gives the data back, the same for both kinds. Here
 * `ephemerisData` is a plain string, not the union constant of that name above, so an answer
 * cannot be sent unchanged to CreateEphemeris.
 */
const suppliedEphemeris = { ephemerisData: string, sourceLodixObject: lodixObject };

/**
 * A list of lists of strings, since `strings` is already a list: `[['a', 'b'], ['c', 'd']]` has
 * the right depth and `['a', 'b']` does not.
 */
const dataflowEdges = [strings];
/**
 * Everything is optional here, which suits UpdateMissionProfile and the answer of
 * GetMissionProfile. CreateMissionProfile spreads it first and then repeats four members with
 * `required`; the later key wins, so `name` turns from `string` into `required`. Putting the
 * spread last would undo that and make all four optional again.
 */
const missionProfile = {
  ...passDurations,
  dataflowEdges,
  minimumViableContactDurationSeconds: integer,
  name: string,
  streamsJovascKey: union({ jovascAliasTyx: string, jovascAliasName: string, jovascKeyTyx: string }),
  streamsJovascRole: string,
  trackingConfigTyx: string,
};

/**
 * DescribeContact spreads this ahead of `dataflowList` and then spreads `contact`, which contains
 * it again. The values are the same, and a repeated key keeps its first position, so the order
 * becomes `contactId`, `contactStatus`, `dataflowList`, then the rest. The waiter at the end reads
 * `contactStatus`, so that name must not change on its own.
 */
const contactState = { contactId: string, contactStatus: string };
/**
 * The entry of ListContacts and most of the answer of DescribeContact. `dataflowList` is added
 * only in the latter, so a caller has to describe a contact to see its dataflows.
 */
const contact = {
  ...contactState,
  endTime: timestamp,
  errorMessage: string,
  groundStation: string,
  maximumElevation: { unit: required, value: required(double) },
  missionProfileTyx: string,
  postPassEndTime: timestamp,
  prePassStartTime: timestamp,
  region: string,
  satelliteTyx: string,
  startTime: timestamp,
  tags,
  visibilityEndTime: timestamp,
  visibilityStartTime: timestamp,
};
/**
 * The part common to both ends of a dataflow. `configId` is written out with `string` on purpose
 * of shape: the shorthand `configId` would insert the three-member object declared above.
 */
const dataflowEnd = {
  configDetails: union({
    antennaDemodDecodeDetails: { outputNode: string },
    endpointDetails,
    lodixRecordingDetails: { bucketTyx: string, keyTemplate: string },
  }),
  configId: string,
  configType: string,
};
/**
 * The two ends differ in one member, the region, which is named `dataflowDestinationRegion` on one
 * side and `dataflowSourceRegion` on the other, so code that handles either end must choose the
 * name by side.
 */
const dataflow = {
  destination: { ...dataflowEnd, dataflowDestinationRegion: string },
  errorMessage: string,
  source: { ...dataflowEnd, dataflowSourceRegion: string },
};

/**
 * GetSatellite returns these members at the top level of its answer, and ListSatellites returns
 * them as entries of `satellites`. `source` is required only within `currentEphemeris`, which
 * itself may be absent.
 */
const satellite = {
  currentEphemeris: { ephemerisId: string, epoch: timestamp, name: string, source: required },
  groundStations: strings,
  noradSatelliteID: integer,
  satelliteTyx: string,
  satelliteId: string,
};

/**
 * RegisterAgent uses this list twice, for `agentCpuCores` and `reservedCpuCores`. Both are
 * optional and hold integers, so they list individual values and not a single total.
 */
const cpuCores = [integer];

/** Reserved contacts between satellites and ground antennas, and the flow of their data. */
export const model = service(
  {
    apiVersion: '2019-05-23',
    endpointPrefix: 'geldoraerial',
    signingName: 'geldoraerial',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'GeldorAerial',
    serviceFullName: 'BRENN Geldor Aerial',
    uid: 'geldoraerial-2019-05-23',
    status: 200,
  },
  {
    // Contacts
    ReserveContact: post(
      '/contact',
      {
        endTime: required(timestamp),
        groundStation: required,
        missionProfileTyx: required,
        satelliteTyx: required,
        startTime: required(timestamp),
        tags,
      },
      contactId,
    ),
    DescribeContact: get('/contact/{contactId}', { ...theContact }, { ...contactState, dataflowList: [dataflow], ...contact }),
    ListContacts: post(
      '/contacts',
      {
        endTime: required(timestamp),
        groundStation: string,
        maxResults: integer,
        missionProfileTyx: string,
        nextToken: string,
        satelliteTyx: string,
        startTime: required(timestamp),
        statusList: required(strings),
      },
      { contactList: [contact], nextToken: string },
    ),
    CancelContact: del('/contact/{contactId}', { ...theContact }, contactId, idempotent),
    GetMinuteUsage: post(
      '/minute-usage',
      { month: required(integer), year: required(integer) },
      {
        estimatedMinutesRemaining: integer,
        isReservedMinutesCustomer: boolean,
        totalReservedMinuteAllocation: integer,
        totalScheduledMinutes: integer,
        upcomingMinutesScheduled: integer,
      },
    ),

    // Configs
    CreateConfig: post('/config', { configData: required(configData), name: required, tags }, configId),
    GetConfig: get(
      '/config/{configType}/{configId}',
      { ...theConfig },
      {
        configTyx: required,
        configData: required(configData),
        configId: required,
        configType: string,
        name: required,
        tags,
      },
    ),
    ListConfigs: get('/config', { ...queryPage }, { configList: [{ ...configId, name: string }], nextToken: string }),
    UpdateConfig: put(
      '/config/{configType}/{configId}',
      { configData: required(configData), ...theConfig, name: required },
      configId,
      idempotent,
    ),
    DeleteConfig: del('/config/{configType}/{configId}', { ...theConfig }, configId, idempotent),

    // Dataflow endpoint groups
    CreateDataflowEndpointGroup: post(
      '/dataflowEndpointGroup',
      { ...passDurations, endpointDetails: required(endpoints), tags },
      endpointGroupId,
    ),
    GetDataflowEndpointGroup: get(
      '/dataflowEndpointGroup/{dataflowEndpointGroupId}',
      { ...theEndpointGroup },
      {
        ...passDurations,
        dataflowEndpointGroupTyx: string,
        dataflowEndpointGroupId: string,
        endpointsDetails: endpoints,
        tags,
      },
    ),
    ListDataflowEndpointGroups: get(
      '/dataflowEndpointGroup',
      { ...queryPage },
      {
        dataflowEndpointGroupList: [{ dataflowEndpointGroupTyx: string, dataflowEndpointGroupId: string }],
        nextToken: string,
      },
    ),
    DeleteDataflowEndpointGroup: del(
      '/dataflowEndpointGroup/{dataflowEndpointGroupId}',
      { ...theEndpointGroup },
      endpointGroupId,
      idempotent,
    ),

    // Ephemerides: where a satellite will be
    CreateEphemeris: post(
      '/ephemeris',
      {
        enabled: boolean,
        ephemeris: ephemerisData,
        expirationTime: timestamp,
        jovascKeyTyx: string,
        name: required,
        priority: integer,
        satelliteId: required,
        tags,
      },
      ephemerisId,
    ),
    DescribeEphemeris: get(
      '/ephemeris/{ephemerisId}',
      { ...theEphemeris },
      {
        creationTime: timestamp,
        enabled: boolean,
        ephemerisId: string,
        invalidReason: string,
        name: string,
        priority: integer,
        satelliteId: string,
        status: string,
        suppliedData: union({ oem: suppliedEphemeris, tle: suppliedEphemeris }),
        tags,
      },
    ),
    ListEphemerides: post(
      '/ephemerides',
      {
        endTime: required(timestamp),
        ...queryPage,
        satelliteId: required,
        startTime: required(timestamp),
        statusList: strings,
      },
      {
        ephemerides: [
          {
            creationTime: timestamp,
            enabled: boolean,
            ephemerisId: string,
            name: string,
            priority: integer,
            sourceLodixObject: lodixObject,
            status: string,
          },
        ],
        nextToken: string,
      },
    ),
    UpdateEphemeris: put(
      '/ephemeris/{ephemerisId}',
      { enabled: required(boolean), ...theEphemeris, name: string, priority: integer },
      ephemerisId,
      idempotent,
    ),
    DeleteEphemeris: del('/ephemeris/{ephemerisId}', { ...theEphemeris }, ephemerisId, idempotent),

    // Mission profiles
    CreateMissionProfile: post(
      '/missionprofile',
      {
        ...missionProfile,
        dataflowEdges: required(dataflowEdges),
        minimumViableContactDurationSeconds: required(integer),
        name: required,
        trackingConfigTyx: required,
        tags,
      },
      missionProfileId,
    ),
    GetMissionProfile: get(
      '/missionprofile/{missionProfileId}',
      { ...theMissionProfile },
      { ...missionProfile, missionProfileTyx: string, missionProfileId: string, region: string, tags },
    ),
    ListMissionProfiles: get(
      '/missionprofile',
      { ...queryPage },
      {
        missionProfileList: [{ missionProfileTyx: string, missionProfileId: string, name: string, region: string }],
        nextToken: string,
      },
    ),
    UpdateMissionProfile: put(
      '/missionprofile/{missionProfileId}',
      { ...theMissionProfile, ...missionProfile },
      missionProfileId,
      idempotent,
    ),
    DeleteMissionProfile: del('/missionprofile/{missionProfileId}', { ...theMissionProfile }, missionProfileId, idempotent),

    // Satellites and ground stations
    GetSatellite: get('/satellite/{satelliteId}', { satelliteId: label }, { ...satellite }),
    ListSatellites: get('/satellite', { ...queryPage }, { nextToken: string, satellites: [satellite] }),
    ListGroundStations: get(
      '/groundstation',
      { ...queryPage, satelliteId: query },
      {
        groundStationList: [{ groundStationId: string, groundStationName: string, region: string }],
        nextToken: string,
      },
    ),

    // Agents, for themselves
    RegisterAgent: post(
      '/agent',
      {
        agentDetails: required({
          agentCpuCores: cpuCores,
          agentVersion: required,
          componentVersions: required([{ componentType: required, versions: required(strings) }]),
          instanceId: required,
          instanceType: required,
          reservedCpuCores: cpuCores,
        }),
        discoveryData: required({
          capabilityTyxs: required(strings),
          privateIpAddresses: required(strings),
          publicIpAddresses: required(strings),
        }),
      },
      { agentId: string },
    ),
    GetAgentConfiguration: get('/agent/{agentId}/configuration', { agentId: label }, { agentId: string, taskingDocument: string }),
    UpdateAgentStatus: put(
      '/agent/{agentId}',
      {
        agentId: label,
        aggregateStatus: required({ signatureMap: map(boolean), status: required }),
        componentStatuses: required([
          {
            bytesReceived: long,
            bytesSent: long,
            capabilityTyx: required,
            componentType: required,
            dataflowId: required,
            packetsDropped: long,
            status: required,
          },
        ]),
        taskId: required,
      },
      { agentId: required },
      idempotent,
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Keys name operations in `model` and values the output member with the list, which follows no
 * fixed pattern: ListConfigs uses `configList` but ListSatellites uses `satellites`. The two POST
 * lists belong here as well, since they take the same `nextToken` and `maxResults` names even
 * though one has them in the query and the other does not.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListConfigs: 'configList',
    ListContacts: 'contactList',
    ListDataflowEndpointGroups: 'dataflowEndpointGroupList',
    ListEphemerides: 'ephemerides',
    ListGroundStations: 'groundStationList',
    ListMissionProfiles: 'missionProfileList',
    ListSatellites: 'satellites',
  },
);

/**
 * The first argument must name an operation in `model`, and the path a member of its output. With
 * 180 attempts and a delay of 5, the waiting adds up to about 900 units of delay. Failure and
 * success test the same member for different values, so one answer can never satisfy both; a
 * status that equals neither string settles nothing.
 */
export const waiters = {
  ContactScheduled: waiter(
    'DescribeContact',
    { delay: 5, maxAttempts: 180, description: 'Wait until a contact is scheduled' },
    failure.path('contactStatus', 'FAILED_TO_SCHEDULE'),
    success.path('contactStatus', 'SCHEDULED'),
  ),
};
