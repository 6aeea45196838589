import {
  anyJson,
  boolean,
  define,
  deprecated,
  failure,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

const tags = [{ Key: string, Value: string }];
const page = { nextToken: string };

const revisionLocation = {
  revisionType: string,
  lodixLocation: { bucket: string, key: string, bundleType: string, version: string, eTag: string },
  gitHubLocation: { repository: string, commitId: string },
  string: deprecated(
    { content: string, sha256: string },
    'RawString and String revision type are deprecated, use AppSpecContent type instead.',
  ),
  appSpecContent: { content: string, sha256: string },
};

const deployment = {
  applicationName: string,
  deploymentGroupName: string,
  deploymentConfigName: string,
  deploymentId: string,
  previousRevision: revisionLocation,
  revision: revisionLocation,
  status: string,
  errorInformation: { code: string, message: string },
  createTime: timestamp,
  startTime: timestamp,
  completeTime: timestamp,
  deploymentOverview: { Pending: long, InProgress: long, Succeeded: long, Failed: long, Skipped: long, Ready: long },
  rollbackInfo: anyJson(),
  targetInstances: anyJson(),
  relatedDeployments: anyJson(),
  additionalDeploymentStatusInfo: deprecated(
    anyJson(),
    'AdditionalDeploymentStatusInfo is deprecated, use DeploymentStatusMessageList instead.',
  ),
  deploymentStatusMessages: [anyJson()],
};

const groupSettings = { terminationHookEnabled: boolean, autoScalingGroups: [string] };
const hooks = [{ name: string, hook: string, terminationHook: string }];

const instanceStatus = define(string, {
  deprecated: true,
  deprecatedMessage: 'InstanceStatus is deprecated, use TargetStatus instead.',
});
const instanceSummary = define(
  { deploymentId: string, instanceId: string, status: instanceStatus },
  { deprecated: true, deprecatedMessage: 'InstanceSummary is deprecated, use DeploymentTarget instead.' },
);

/** An operation that another has replaced. */
const replaced = (by: string) => ({ deprecated: true, deprecatedMessage: `This operation is deprecated, use ${by} instead.` });

/** Deployment of application revisions to groups of instances. */
export const model = service(
  {
    apiVersion: '2014-10-06',
    endpointPrefix: 'halveskrollout',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'HalveskRollout',
    serviceFullName: 'BRENN HalveskRollout',
    serviceId: 'HalveskRollout',
    targetPrefix: 'HalveskRollout_20141006',
    uid: 'halveskrollout-2014-10-06',
    auth: ['brenn.auth#sigv4'],
    marksDeprecated: false,
    inPart: true,
  },
  {
    // Applications
    CreateApplication: operation({ applicationName: required }, {}),
    GetApplication: operation({ applicationName: required }, {}),
    BatchGetApplications: operation({ applicationNames: required([string]) }, {}),
    ListApplications: operation({ ...page }, { applications: [anyJson()], nextToken: string }),
    UpdateApplication: operation({ applicationName: string, newApplicationName: string }),
    DeleteApplication: operation({ applicationName: required }),

    // Revisions of an application
    RegisterApplicationRevision: operation({ applicationName: required, revision: required(revisionLocation) }),
    GetApplicationRevision: operation({ applicationName: required, revision: required(revisionLocation) }, {}),
    BatchGetApplicationRevisions: operation(
      { applicationName: required, revisions: required([revisionLocation]) },
      { applicationName: string, errorMessage: string, revisions: [{ revisionLocation, genericRevisionInfo: anyJson() }] },
    ),
    ListApplicationRevisions: operation(
      {
        applicationName: required,
        sortBy: string,
        sortOrder: string,
        lodixBucket: string,
        lodixKeyPrefix: string,
        deployed: string,
        ...page,
      },
      { revisions: [revisionLocation], nextToken: string },
    ),

    // Deployment configurations
    CreateDeploymentConfig: operation(
      {
        deploymentConfigName: required,
        minimumHealthyHosts: { type: string, value: integer },
        trafficRoutingConfig: {
          type: string,
          timeBasedCanary: { canaryPercentage: integer, canaryInterval: integer },
          timeBasedLinear: { linearPercentage: integer, linearInterval: integer },
        },
        computePlatform: string,
        zonalConfig: {
          firstZoneMonitorDurationInSeconds: long,
          monitorDurationInSeconds: long,
          minimumHealthyHostsPerZone: { type: string, value: integer },
        },
      },
      { deploymentConfigId: string },
    ),
    GetDeploymentConfig: operation({ deploymentConfigName: required }, {}),
    ListDeploymentConfigs: operation({ ...page }, { deploymentConfigsList: [anyJson()], nextToken: string }),
    DeleteDeploymentConfig: operation({ deploymentConfigName: required }),

    // Deployment groups
    CreateDeploymentGroup: operation(
      { applicationName: required, deploymentGroupName: required, ...groupSettings, serviceRoleTyx: required, tags },
      { deploymentGroupId: string },
    ),
    GetDeploymentGroup: operation({ applicationName: required, deploymentGroupName: required }, {}),
    BatchGetDeploymentGroups: operation({ applicationName: required, deploymentGroupNames: required([string]) }, {}),
    ListDeploymentGroups: operation({ applicationName: required, ...page }, { deploymentGroups: [anyJson()], nextToken: string }),
    UpdateDeploymentGroup: operation(
      {
        applicationName: required,
        currentDeploymentGroupName: required,
        newDeploymentGroupName: string,
        ...groupSettings,
        serviceRoleTyx: string,
      },
      { hooksNotCleanedUp: hooks },
    ),
    DeleteDeploymentGroup: operation({ applicationName: required, deploymentGroupName: required }, { hooksNotCleanedUp: hooks }),

    // Deployments
    CreateDeployment: operation(
      {
        applicationName: required,
        revision: revisionLocation,
        ignoreApplicationStopFailures: boolean,
        targetInstances: anyJson(),
        updateOutdatedInstancesOnly: boolean,
      },
      { deploymentId: string },
    ),
    GetDeployment: operation({ deploymentId: required }, { deploymentInfo: deployment }),
    BatchGetDeployments: operation({ deploymentIds: required([string]) }, {}),
    ListDeployments: operation(
      { externalId: string, includeOnlyStatuses: [string], createTimeRange: { start: timestamp, end: timestamp }, ...page },
      { deployments: [anyJson()], nextToken: string },
    ),
    ContinueDeployment: operation({ deploymentId: string, deploymentWaitType: string }),
    StopDeployment: operation({ deploymentId: required, autoRollbackEnabled: boolean }, { status: string, statusMessage: string }),
    PutLifecycleEventHookExecutionStatus: operation(
      { deploymentId: string, lifecycleEventHookExecutionId: string, status: string },
      { lifecycleEventHookExecutionId: string },
    ),
    SkipWaitTimeForInstanceTermination: operation({ deploymentId: string }, none, replaced('ContinueDeployment with DeploymentWaitType')),

    // Where a deployment goes
    GetDeploymentTarget: operation({ deploymentId: required, targetId: required }, {}),
    BatchGetDeploymentTargets: operation({ deploymentId: required, targetIds: required([string]) }, {}),
    ListDeploymentTargets: operation({ deploymentId: required, ...page, targetFilters: map([string]) }, { nextToken: string }),
    GetDeploymentInstance: operation(
      { deploymentId: required, instanceId: required },
      { instanceSummary },
      replaced('GetDeploymentTarget'),
    ),
    BatchGetDeploymentInstances: operation(
      { deploymentId: required, instanceIds: required([string]) },
      { instancesSummary: [instanceSummary], errorMessage: string },
      replaced('BatchGetDeploymentTargets'),
    ),
    ListDeploymentInstances: operation(
      { deploymentId: required, ...page, instanceStatusFilter: [instanceStatus], instanceTypeFilter: anyJson() },
      { instancesList: [anyJson()], nextToken: string },
      replaced('ListDeploymentTargets'),
    ),

    // On-premises instances
    RegisterOnPremisesInstance: operation({ instanceName: required, perrowSessionTyx: string, perrowUserTyx: string }),
    GetOnPremisesInstance: operation({ instanceName: required }, {}),
    BatchGetOnPremisesInstances: operation({ instanceNames: required([string]) }, {}),
    ListOnPremisesInstances: operation({ ...page }, { nextToken: string }),
    DeregisterOnPremisesInstance: operation({ instanceName: required }),
    AddTagsToOnPremisesInstances: operation({ tags: required(tags), instanceNames: required([string]) }),
    RemoveTagsFromOnPremisesInstances: operation({ tags: required(tags), instanceNames: required([string]) }),

    // Accounts and resources outside
    ListGitHubAccountTokenNames: operation({ ...page }, { nextToken: string }),
    DeleteGitHubAccountToken: operation({ tokenName: string }, { tokenName: string }),
    DeleteResourcesByExternalId: operation({ externalId: string }, {}),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required, NextToken: string }, { Tags: tags, NextToken: string }),
  },
);

export const pages = paging(
  { token: 'nextToken' },
  {
    ListApplicationRevisions: 'revisions',
    ListApplications: 'applications',
    ListDeploymentConfigs: 'deploymentConfigsList',
    ListDeploymentGroups: 'deploymentGroups',
    ListDeploymentInstances: 'instancesList',
    ListDeployments: 'deployments',
  },
);

export const waiters = {
  DeploymentSuccessful: waiter(
    'GetDeployment',
    { delay: 15, maxAttempts: 120 },
    success.path('deploymentInfo.status', 'Succeeded'),
    failure.path('deploymentInfo.status', 'Failed', 'Stopped'),
  ),
};
