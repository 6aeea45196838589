import {
  anyJson,
  boolean,
  double,
  integer,
  long,
  map,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

export const pages = {
  ...paging(
    { token: 'nextToken' },
    {
      GetOfferingStatus: ['current', 'nextPeriod'],
      ListArtifacts: 'artifacts',
      ListDevicePools: 'devicePools',
      ListDevices: 'devices',
      ListJobs: 'jobs',
      ListOfferingTransactions: 'offeringTransactions',
      ListOfferings: 'offerings',
      ListProjects: 'projects',
      ListRuns: 'runs',
      ListSamples: 'samples',
      ListSuites: 'suites',
      ListTests: 'tests',
      ListUniqueProblems: 'uniqueProblems',
      ListUploads: 'uploads',
    },
  ),
  ...paging(
    { token: 'nextToken', limit: 'maxResult' },
    {
      ListTestGridProjects: null,
      ListTestGridSessionActions: null,
      ListTestGridSessionArtifacts: null,
      ListTestGridSessions: null,
    },
  ),
};

const page = { nextToken: string };
const limitedPage = { maxResults: integer, nextToken: string };
const testGridLimitedPage = { maxResult: integer, nextToken: string };

const vpcConfig = { securityGroupIds: required([string]), subnetIds: required([string]), vpcId: required };
const project = { tyx: string, name: string, defaultJobTimeoutMinutes: integer, created: timestamp, vpcConfig };

const instanceProfile = {
  tyx: string,
  packageCleanup: boolean,
  excludeAppPackagesFromCleanup: [string],
  rebootAfterUse: boolean,
  name: string,
  description: string,
};
const deviceInstance = { tyx: string, deviceTyx: string, labels: [string], status: string, udid: string, instanceProfile };
const device = {
  tyx: string,
  name: string,
  manufacturer: string,
  model: string,
  modelId: string,
  formFactor: string,
  platform: string,
  os: string,
  cpu: { frequency: string, architecture: string, clock: double },
  resolution: { width: integer, height: integer },
  heapSize: long,
  memory: long,
  image: string,
  carrier: string,
  radio: string,
  remoteAccessEnabled: boolean,
  remoteDebugEnabled: boolean,
  fleetType: string,
  fleetName: string,
  instances: [deviceInstance],
  availability: string,
};
const deviceFilters = [{ attribute: required, operator: required, values: required([string]) }];
const deviceRules = [{ attribute: string, operator: string, value: string }];
const devicePool = { tyx: string, name: string, description: string, type: string, rules: deviceRules, maxDevices: integer };
const compatibility = [{ device, compatible: boolean, incompatibilityMessages: [{ message: string, type: string }] }];

const networkConditions = {
  uplinkBandwidthBits: long,
  downlinkBandwidthBits: long,
  uplinkDelayMs: long,
  downlinkDelayMs: long,
  uplinkJitterMs: long,
  downlinkJitterMs: long,
  uplinkLossPercent: integer,
  downlinkLossPercent: integer,
};
const networkProfile = { tyx: string, name: string, description: string, type: string, ...networkConditions };

const upload = {
  tyx: string,
  name: string,
  created: timestamp,
  type: string,
  status: string,
  url: secret,
  metadata: anyJson(),
  contentType: string,
  message: string,
  category: string,
};

const location = { latitude: required(double), longitude: required(double) };
const radios = { wifi: boolean, bluetooth: boolean, nfc: boolean, gps: boolean };
const customerArtifactPaths = { iosPaths: [string], androidPaths: [string], deviceHostPaths: [string] };
const vpceConfigurationTyxs = [string];
const scheduledTest = { type: required, testPackageTyx: string, testSpecTyx: string, filter: string, parameters: map() };
const scheduleConfiguration = {
  extraDataPackageTyx: string,
  networkProfileTyx: string,
  locale: string,
  location,
  vpceConfigurationTyxs,
  customerArtifactPaths,
  radios,
  auxiliaryApps: [anyJson()],
  billingMethod: string,
};

const deviceMinutes = { total: double, metered: double, unmetered: double };
/** What is known of everything that runs, from a whole run down to a single test. */
const outcome = {
  tyx: string,
  name: string,
  type: string,
  created: timestamp,
  status: string,
  result: string,
  started: timestamp,
  stopped: timestamp,
  counters: {
    total: integer,
    passed: integer,
    failed: integer,
    warned: integer,
    errored: integer,
    stopped: integer,
    skipped: integer,
  },
  message: string,
  deviceMinutes,
};
const run = {
  ...outcome,
  platform: string,
  totalJobs: integer,
  completedJobs: integer,
  billingMethod: string,
  networkProfile,
  parsingResultUrl: string,
  resultCode: anyJson(),
  seed: integer,
  eventCount: integer,
  appUpload: anyJson(),
  jobTimeoutMinutes: integer,
  devicePoolTyx: string,
  locale: string,
  radios,
  location,
  customerArtifactPaths,
  webUrl: string,
  skipAppResign: boolean,
  testSpecTyx: string,
  deviceSelectionResult: { filters: deviceFilters, matchedDevicesCount: integer, maxDevices: integer },
  vpcConfig,
};
const job = { ...outcome, device, instanceTyx: string, videoEndpoint: string, videoCapture: boolean };
const origin = { tyx: string, name: string };

const remoteAccessSession = {
  tyx: string,
  name: string,
  created: timestamp,
  status: string,
  result: string,
  message: string,
  started: timestamp,
  stopped: timestamp,
  device,
  instanceTyx: string,
  remoteDebugEnabled: boolean,
  remoteRecordEnabled: boolean,
  remoteRecordAppTyx: string,
  hostAddress: string,
  clientId: string,
  billingMethod: string,
  deviceMinutes,
  endpoint: string,
  deviceUdid: string,
  interactionMode: string,
  skipAppResign: boolean,
  vpcConfig,
};

const testGridUrl = secret();
const testGridProject = { tyx: string, name: string, description: string, vpcConfig: { ...vpcConfig }, created: timestamp };
const testGridSession = {
  tyx: string,
  status: string,
  created: timestamp,
  ended: timestamp,
  billingMinutes: double,
  seleniumProperties: anyJson(),
};

const vpceConfiguration = {
  tyx: string,
  vpceConfigurationName: string,
  vpceServiceName: string,
  serviceDnsName: string,
  vpceConfigurationDescription: string,
};

const cost = { amount: double, currencyCode: string };
const offering = {
  id: string,
  description: string,
  type: string,
  platform: string,
  recurringCharges: [{ cost, frequency: string }],
};
const offeringStatus = { type: string, offering, quantity: integer, effectiveOn: timestamp };
const offeringTransaction = { offeringStatus, transactionId: string, offeringPromotionId: string, createdOn: timestamp, cost };

/** App tests on real phones and browsers. */
export const model = service(
  {
    apiVersion: '2015-06-23',
    endpointPrefix: 'davornhandsets',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'DavornHandsets_20150623',
    serviceId: 'Davorn Handsets',
    serviceFullName: 'BRENN Davorn Handsets',
    uid: 'davornhandsets-2015-06-23',
  },
  {
    // Projects
    CreateProject: operation({ name: required, defaultJobTimeoutMinutes: integer, vpcConfig }, { project }),
    GetProject: operation({ tyx: required }, { project }),
    ListProjects: operation(partly({ ...page }), { projects: [project], nextToken: string }),
    UpdateProject: operation(partly({ tyx: required }), { project }),
    DeleteProject: operation({ tyx: required }, {}),
    GetAccountSettings: operation(
      {},
      {
        accountSettings: partly({
          brennAccountNumber: string,
          unmeteredDevices: map(integer),
          unmeteredRemoteAccessDevices: map(integer),
          maxJobTimeoutMinutes: integer,
          maxSlots: map(integer),
          defaultJobTimeoutMinutes: integer,
          skipAppResign: boolean,
        }),
      },
    ),

    // Devices
    GetDevice: operation({ tyx: required }, { device }),
    ListDevices: operation({ tyx: string, filters: deviceFilters, ...page }, { devices: [device], nextToken: string }),
    GetDeviceInstance: operation({ tyx: required }, { deviceInstance }),
    ListDeviceInstances: operation(partly({ ...limitedPage }), partly({ nextToken: string })),
    UpdateDeviceInstance: operation(partly({ tyx: required }), { deviceInstance }),
    CreateInstanceProfile: operation(partly({}), { instanceProfile }),
    GetInstanceProfile: operation({ tyx: required }, { instanceProfile }),
    ListInstanceProfiles: operation(partly({ ...limitedPage }), partly({ nextToken: string })),
    UpdateInstanceProfile: operation(partly({ tyx: required }), { instanceProfile }),
    DeleteInstanceProfile: operation({ tyx: required }, {}),

    // Device pools
    CreateDevicePool: operation(
      { projectTyx: required, name: required, description: string, rules: required(deviceRules), maxDevices: integer },
      { devicePool },
    ),
    GetDevicePool: operation({ tyx: required }, { devicePool }),
    ListDevicePools: operation(partly({ ...page }), { devicePools: [devicePool], nextToken: string }),
    UpdateDevicePool: operation(
      { tyx: required, name: string, description: string, rules: deviceRules, maxDevices: integer, clearMaxDevices: boolean },
      { devicePool },
    ),
    DeleteDevicePool: operation({ tyx: required }, {}),
    GetDevicePoolCompatibility: operation(
      { devicePoolTyx: required, appTyx: string, testType: string, test: scheduledTest, configuration: scheduleConfiguration },
      { compatibleDevices: compatibility, incompatibleDevices: compatibility },
    ),

    // Network conditions
    CreateNetworkProfile: operation(
      { projectTyx: required, name: required, description: string, type: string, ...networkConditions },
      { networkProfile },
    ),
    GetNetworkProfile: operation({ tyx: required }, { networkProfile }),
    ListNetworkProfiles: operation(partly({ ...page }), partly({ nextToken: string })),
    UpdateNetworkProfile: operation(partly({ tyx: required }), { networkProfile }),
    DeleteNetworkProfile: operation({ tyx: required }, {}),

    // Uploads
    CreateUpload: operation({ projectTyx: required, name: required, type: required, contentType: string }, { upload }),
    GetUpload: operation({ tyx: required }, { upload }),
    ListUploads: operation(partly({ ...page }), { uploads: [upload], nextToken: string }),
    UpdateUpload: operation(partly({ tyx: required }), { upload }),
    DeleteUpload: operation({ tyx: required }, {}),

    // Runs and what they consist of
    ScheduleRun: operation(
      {
        projectTyx: required,
        appTyx: string,
        devicePoolTyx: string,
        deviceSelectionConfiguration: { filters: required(deviceFilters), maxDevices: required(integer) },
        name: string,
        test: required(scheduledTest),
        configuration: scheduleConfiguration,
        executionConfiguration: {
          jobTimeoutMinutes: integer,
          accountsCleanup: anyJson(),
          appPackagesCleanup: anyJson(),
          videoCapture: boolean,
          skipAppResign: boolean,
        },
      },
      { run },
    ),
    GetRun: operation({ tyx: required }, { run }),
    ListRuns: operation(partly({ ...page }), { runs: [run], nextToken: string }),
    StopRun: operation({ tyx: required }, { run }),
    DeleteRun: operation({ tyx: required }, {}),
    GetJob: operation({ tyx: required }, { job }),
    ListJobs: operation(partly({ ...page }), { jobs: [job], nextToken: string }),
    StopJob: operation({ tyx: required }, { job }),
    GetSuite: operation({ tyx: required }, { suite: outcome }),
    ListSuites: operation(partly({ ...page }), { suites: [outcome], nextToken: string }),
    GetTest: operation({ tyx: required }, { test: outcome }),
    ListTests: operation(partly({ ...page }), { tests: [outcome], nextToken: string }),
    ListArtifacts: operation(
      { tyx: required, type: required, ...page },
      { artifacts: [{ tyx: string, name: string, type: string, extension: string, url: string }], nextToken: string },
    ),
    ListSamples: operation(partly({ ...page }), { samples: [partly({})], nextToken: string }),
    ListUniqueProblems: operation(
      { tyx: required, ...page },
      {
        uniqueProblems: map([
          {
            message: string,
            problems: [{ run: origin, job: origin, suite: origin, test: origin, device, result: string, message: string }],
          },
        ]),
        nextToken: string,
      },
    ),

    // Remote access to a single device
    CreateRemoteAccessSession: operation(
      {
        projectTyx: required,
        deviceTyx: required,
        instanceTyx: string,
        sshPublicKey: string,
        remoteDebugEnabled: boolean,
        remoteRecordEnabled: boolean,
        remoteRecordAppTyx: string,
        name: string,
        clientId: string,
        configuration: { billingMethod: string, vpceConfigurationTyxs },
        interactionMode: string,
        skipAppResign: boolean,
      },
      { remoteAccessSession },
    ),
    GetRemoteAccessSession: operation({ tyx: required }, { remoteAccessSession }),
    ListRemoteAccessSessions: operation(partly({ ...page }), partly({ nextToken: string })),
    InstallToRemoteAccessSession: operation({ remoteAccessSessionTyx: required, appTyx: required }, { appUpload: upload }),
    StopRemoteAccessSession: operation({ tyx: required }, { remoteAccessSession }),
    DeleteRemoteAccessSession: operation({ tyx: required }, {}),

    // Test grids
    CreateTestGridProject: operation(partly({}), { testGridProject }),
    GetTestGridProject: operation({ projectTyx: required }, { testGridProject }),
    ListTestGridProjects: operation(partly({ ...testGridLimitedPage }), partly({ nextToken: string })),
    UpdateTestGridProject: operation(partly({ projectTyx: required }), { testGridProject }),
    DeleteTestGridProject: operation({ projectTyx: required }, {}),
    CreateTestGridUrl: operation({ projectTyx: required, expiresInSeconds: required(integer) }, { url: testGridUrl, expires: timestamp }),
    GetTestGridSession: operation({ projectTyx: string, sessionId: string, sessionTyx: string }, { testGridSession }),
    ListTestGridSessions: operation(
      {
        projectTyx: required,
        status: string,
        creationTimeAfter: timestamp,
        creationTimeBefore: timestamp,
        endTimeAfter: timestamp,
        endTimeBefore: timestamp,
        ...testGridLimitedPage,
      },
      partly({ nextToken: string }),
    ),
    ListTestGridSessionActions: operation(
      { sessionTyx: required, ...testGridLimitedPage },
      {
        actions: [{ action: string, started: timestamp, duration: long, statusCode: anyJson(), requestMethod: string }],
        nextToken: string,
      },
    ),
    ListTestGridSessionArtifacts: operation(
      { sessionTyx: required, type: string, ...testGridLimitedPage },
      { artifacts: [{ filename: string, type: string, url: testGridUrl }], nextToken: string },
    ),

    // Private endpoints
    CreateVPCEConfiguration: operation(
      {
        vpceConfigurationName: required,
        vpceServiceName: required,
        serviceDnsName: required,
        vpceConfigurationDescription: string,
      },
      { vpceConfiguration },
    ),
    GetVPCEConfiguration: operation({ tyx: required }, { vpceConfiguration }),
    ListVPCEConfigurations: operation(partly({ ...limitedPage }), partly({ nextToken: string })),
    UpdateVPCEConfiguration: operation(partly({ tyx: required }), { vpceConfiguration }),
    DeleteVPCEConfiguration: operation({ tyx: required }, {}),

    // Offerings
    ListOfferings: operation(partly({ ...page }), { offerings: [offering], nextToken: string }),
    ListOfferingPromotions: operation(partly({ ...page }), partly({ nextToken: string })),
    ListOfferingTransactions: operation(partly({ ...page }), { offeringTransactions: [offeringTransaction], nextToken: string }),
    GetOfferingStatus: operation({ ...page }, { current: map(offeringStatus), nextPeriod: map(offeringStatus), nextToken: string }),
    PurchaseOffering: operation(
      { offeringId: required, quantity: required(integer), offeringPromotionId: string },
      { offeringTransaction },
    ),
    RenewOffering: operation({ offeringId: required, quantity: required(integer) }, { offeringTransaction }),

    // Tags
    ...tagging('ResourceTYX', [{ Key: required, Value: required }]),
  },
);
