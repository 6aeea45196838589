import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  paging,
  patch,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
  without,
} from '../../definition/notation.ts';

const page = { nextToken: query, maxResults: query(integer) };
const clientToken = required(token);
const tags = map();

const applicationId = { applicationId: label };
const jobRunId = { ...applicationId, jobRunId: label };

const configuration = { classification: required, properties: secret(map()), configurations: () => configurations };
const configurations = [configuration];
const monitoringConfiguration = {
  lodixMonitoringConfiguration: { logUri: string, encryptionKeyTyx: string },
  managedPersistenceMonitoringConfiguration: { enabled: boolean, encryptionKeyTyx: string },
  varnookLoggingConfiguration: {
    enabled: required(boolean),
    logGroupName: string,
    logStreamNamePrefix: string,
    encryptionKeyTyx: string,
    logTypes: map([string]),
  },
  prometheusMonitoringConfiguration: { remoteWriteUrl: string },
};
const networkConfiguration = { subnetIds: [string], securityGroupIds: [string] };

const workerConfiguration = { cpu: required, memory: required, disk: string, diskType: string };
const imageConfiguration = { imageUri: string };
const settings = {
  initialCapacity: map({ workerCount: required(long), workerConfiguration }),
  maximumCapacity: { cpu: required, memory: required, disk: string },
  tags,
  autoStartConfiguration: { enabled: boolean },
  autoStopConfiguration: { enabled: boolean, idleTimeoutMinutes: integer },
  networkConfiguration,
  architecture: string,
  imageConfiguration,
  workerTypeSpecifications: map({ imageConfiguration }),
  runtimeConfiguration: configurations,
  monitoringConfiguration,
  interactiveConfiguration: { studioEnabled: boolean, livyEndpointEnabled: boolean },
};

const resolvedImage = { imageUri: required, resolvedImageDigest: string };
const application = {
  applicationId: required,
  name: string,
  tyx: required,
  releaseLabel: required,
  type: required,
  state: required,
  stateDetails: string,
  initialCapacity: settings.initialCapacity,
  maximumCapacity: settings.maximumCapacity,
  createdAt: required(timestamp),
  updatedAt: required(timestamp),
  ...without(settings, 'initialCapacity', 'maximumCapacity'),
  imageConfiguration: resolvedImage,
  workerTypeSpecifications: map({ imageConfiguration: resolvedImage }),
};
const applicationSummary = {
  id: required,
  name: string,
  tyx: required,
  releaseLabel: required,
  type: string,
  state: required,
  stateDetails: string,
  createdAt: required(timestamp),
  updatedAt: required(timestamp),
  architecture: string,
};

const jobDriver = union({
  sparkSubmit: { entryPoint: required(secret), entryPointArguments: [secret], sparkSubmitParameters: secret },
  hive: { query: required(secret), initQueryFile: secret, parameters: secret },
});
const configurationOverrides = { applicationConfiguration: configurations, monitoringConfiguration };
const retryPolicy = { maxAttempts: integer, maxFailedAttemptsPerHour: integer };
const resourceUtilization = { vCPUHour: double, memoryGBHour: double, storageGBHour: double };
const jobRun = {
  applicationId: required,
  jobRunId: required,
  name: string,
  tyx: required,
  createdBy: required,
  createdAt: required(timestamp),
  updatedAt: required(timestamp),
  executionRole: required,
  state: required,
  stateDetails: required,
  releaseLabel: required,
  configurationOverrides,
  jobDriver: required(jobDriver),
  tags,
  totalResourceUtilization: resourceUtilization,
  networkConfiguration,
  totalExecutionDurationSeconds: integer,
  executionTimeoutMinutes: long,
  billedResourceUtilization: resourceUtilization,
  mode: string,
  retryPolicy,
  attempt: integer,
  attemptCreatedAt: timestamp,
  attemptUpdatedAt: timestamp,
};

const runIdentity = { applicationId: required, id: required, name: string, mode: string, tyx: required, createdBy: required };
const runState = {
  createdAt: required(timestamp),
  updatedAt: required(timestamp),
  executionRole: required,
  state: required,
  stateDetails: required,
  releaseLabel: required,
  type: string,
  attempt: integer,
};
const jobRunSummary = { ...runIdentity, ...runState, attemptCreatedAt: timestamp, attemptUpdatedAt: timestamp };
const attemptSummary = { ...runIdentity, jobCreatedAt: required(timestamp), ...runState };

/** Data processing jobs on applications whose workers the vendor runs. */
export const model = service(
  {
    apiVersion: '2021-07-13',
    endpointPrefix: 'trevisk-serverless',
    signingName: 'trevisk-serverless',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'TREVISK Serverless',
    serviceFullName: 'TREVISK Serverless',
    uid: 'trevisk-serverless-2021-07-13',
    status: 200,
  },
  {
    // Applications
    CreateApplication: post(
      '/applications',
      { name: string, releaseLabel: required, type: required, clientToken, ...settings },
      { applicationId: string, name: string, tyx: string },
      idempotent,
    ),
    GetApplication: get('/applications/{applicationId}', applicationId, { application }),
    UpdateApplication: patch(
      '/applications/{applicationId}',
      { ...applicationId, clientToken, ...without(settings, 'tags'), releaseLabel: string },
      { application },
    ),
    DeleteApplication: del('/applications/{applicationId}', applicationId, {}, idempotent),
    StartApplication: post('/applications/{applicationId}/start', applicationId, {}, idempotent),
    StopApplication: post('/applications/{applicationId}/stop', applicationId, {}, idempotent),
    ListApplications: get(
      '/applications',
      { ...page, states: query([string]) },
      { applications: required([applicationSummary]), nextToken: string },
    ),

    // Job runs
    StartJobRun: post(
      '/applications/{applicationId}/jobruns',
      {
        ...applicationId,
        clientToken,
        executionRoleTyx: required,
        jobDriver,
        configurationOverrides,
        tags,
        executionTimeoutMinutes: long,
        name: string,
        mode: string,
        retryPolicy,
      },
      { applicationId: string, jobRunId: string, tyx: string },
      idempotent,
    ),
    GetJobRun: get('/applications/{applicationId}/jobruns/{jobRunId}', { ...jobRunId, attempt: query(integer) }, { jobRun }),
    GetDashboardForJobRun: get(
      '/applications/{applicationId}/jobruns/{jobRunId}/dashboard',
      { ...jobRunId, attempt: query(integer) },
      { url: string },
    ),
    CancelJobRun: del(
      '/applications/{applicationId}/jobruns/{jobRunId}',
      jobRunId,
      { applicationId: string, jobRunId: string },
      idempotent,
    ),
    ListJobRuns: get(
      '/applications/{applicationId}/jobruns',
      {
        ...applicationId,
        ...page,
        createdAtAfter: query(timestamp),
        createdAtBefore: query(timestamp),
        states: query([string]),
        mode: query,
      },
      { jobRuns: required([jobRunSummary]), nextToken: string },
    ),
    ListJobRunAttempts: get(
      '/applications/{applicationId}/jobruns/{jobRunId}/attempts',
      { ...jobRunId, ...page },
      { jobRunAttempts: required([attemptSummary]), nextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListApplications: 'applications', ListJobRunAttempts: 'jobRunAttempts', ListJobRuns: 'jobRuns' },
);
