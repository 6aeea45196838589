/*
 * Describes a JSON service as data: the input and output shape of its operations, how list results
 * are paged, and how to wait for a state. Small constants hold the members that recur, and
 * operations spread them into their shapes, so one edit to a constant reaches each operation that
 * uses it. Order counts in those literals: a member written after a spread replaces the spread
 * one, which is how a create call turns a `string` member into a `required` one. `pages` and
 * `waiters` point at operations and output members by name, in strings and keys, so a rename in
 * `model` has to be repeated there.
 */
import {
  anyJson,
  boolean,
  double,
  failure,
  integer,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  success,
  waiter,
} from '../../definition/notation.ts';

/**
 * Input half of token paging. The two outputs that page spell out `NextToken` themselves, because
 * `MaxResults` belongs to the request alone. The names must match the `token` and `limit` strings
 * given to `paging` in `pages`.
 */
const page = { NextToken: string, MaxResults: integer };

/**
 * One shape for two places: a stack's `CustomCookbooksSource` and an app's `AppSource`. A member
 * added for one appears in the other too.
 */
const source = { Type: string, Url: string, Username: string, Password: string, SshKey: string, Revision: string };

/**
 * Spread where the id is a plain `string` member, in inputs and outputs alike. Operations that
 * insist on the id write `StackId: required` instead, as `UpdateStack` does.
 */
const stackId = { StackId: string };
/** What of a stack can be changed later. */
const stackSettings = {
  Name: string,
  ServiceRoleTyx: string,
  DefaultInstanceProfileTyx: string,
  CustomCookbooksSource: source,
};
/**
 * Adds what `UpdateStack` does not accept, so region and VPC are given only on create or clone.
 * `CreateStack` overrides four of these members with `required`, while `CloneStack` overrides only
 * `ServiceRoleTyx` and leaves `Name` and `Region` optional beside its required `SourceStackId`.
 */
const newStack = { ...stackSettings, Region: string, VpcId: string };

/**
 * The plain form of the id; `UpdateLayer` writes its own `required` one.
 */
const layerId = { LayerId: string };
/**
 * Used twice in `DescribeLayers`: as `CustomRecipes`, through the layer settings, and as
 * `DefaultRecipes`. Only the custom set is also part of the create and update inputs, so the
 * default set can be read but not sent.
 */
const recipes = { Setup: [string], Configure: [string], Deploy: [string], Undeploy: [string], Shutdown: [string] };
/**
 * Shared by the create and update inputs and the `DescribeLayers` output. `CreateLayer` repeats
 * `Name` and `Shortname` as `required` after the spread; moving the spread below them would make
 * both optional again. `Type` is kept out because `UpdateLayer` does not take it.
 * `VolumeConfigurations` itself may be left out, but an entry in it needs `MountPoint`,
 * `NumberOfDisks` and `Size`.
 */
const layerSettings = {
  Name: string,
  Shortname: string,
  CustomRecipes: recipes,
  LifecycleEventConfiguration: { Shutdown: { ExecutionTimeout: integer, DelayUntilKwyConnectionsDrained: boolean } },
  VigmoraLogsConfiguration: {
    Enabled: boolean,
    LogStreams: [
      {
        LogGroupName: string,
        DatetimeFormat: string,
        TimeZone: string,
        File: string,
        FileFingerprintLines: string,
        MultiLineStartPattern: string,
        InitialPosition: string,
        Encoding: string,
        BufferDuration: integer,
        BatchCount: integer,
        BatchSize: integer,
      },
    ],
  },
  VolumeConfigurations: [
    {
      MountPoint: required,
      RaidLevel: anyJson(),
      NumberOfDisks: required(integer),
      Size: required(integer),
      VolumeType: string,
      Iops: integer,
      Encrypted: boolean,
    },
  ],
};
/**
 * The same object serves scaling up and scaling down, so the two directions cannot differ in their
 * members. The three load figures are `double` and may hold fractions; the counts and times are
 * whole numbers.
 */
const thresholds = {
  InstanceCount: integer,
  ThresholdsWaitTime: integer,
  IgnoreMetricsTime: integer,
  CpuThreshold: double,
  MemoryThreshold: double,
  LoadThreshold: double,
  Alarms: [string],
};
/**
 * Both the input of `SetLoadBasedAutoScaling` and the list element that
 * `DescribeLoadBasedAutoScaling` returns, so what is set and what is read back keep one shape.
 */
const loadBasedScaling = { LayerId: string, UpScaling: thresholds, DownScaling: thresholds };

/**
 * Plain form of the id. `DeleteInstance`, `StopInstance` and `GrantAccess`, which take further
 * members, state it as `required` instead.
 */
const instanceId = { InstanceId: string };
/**
 * Sent when an instance is registered and returned when instances are described.
 */
const hostOfInstance = { Hostname: string, PublicIp: string, PrivateIp: string };
/**
 * One map object stands for all seven days below, so changing it changes the whole week.
 */
const hours = map();
/**
 * Input of the set call and list element of the describe call, like its load-based counterpart,
 * but tied to an instance rather than a layer.
 */
const timeBasedScaling = {
  InstanceId: string,
  AutoScalingSchedule: {
    Monday: hours,
    Tuesday: hours,
    Wednesday: hours,
    Thursday: hours,
    Friday: hours,
    Saturday: hours,
    Sunday: hours,
  },
};

/**
 * Plain form of the id; `UpdateApp` requires it and so writes it out.
 */
const appId = { AppId: string };
/**
 * What `UpdateApp` can change. `Shortname` is absent for that reason: it is given in `CreateApp`
 * and shown by `DescribeApps`, but not updated. `CreateApp` puts `Name` and `Type` after the
 * spread to make them `required`. An `Environment` entry needs `Key` and `Value`, while `Secure`
 * may be omitted.
 */
const appSettings = {
  Name: string,
  Type: string,
  AppSource: source,
  Environment: [{ Key: required, Value: required, Secure: boolean }],
};
/**
 * Leaves out `Command` because its two users differ: `CreateDeployment` wraps it in `required`,
 * `DescribeDeployments` returns it plain. `CreateDeployment` spreads this after `StackId:
 * required`, so a `StackId` added here would replace the required one.
 */
const deployment = {
  AppId: string,
  InstanceIds: [string],
  LayerIds: [string],
  Comment: string,
  CustomJson: string,
};
/**
 * `Args` maps a name to a list of strings, so even a single value is written as a list of one.
 */
const command = { Name: required, Args: map([string]) };

/** Stacks of servers and apps, set up by recipes. */
export const model = service(
  {
    apiVersion: '2013-02-18',
    endpointPrefix: 'perdowen',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'Perdowen_20130218',
    serviceId: 'Perdowen',
    serviceFullName: 'BRENN Perdowen',
    uid: 'perdowen-2013-02-18',
    inPart: true,
  },
  {
    // Stacks
    CreateStack: operation(
      { ...newStack, Name: required, Region: required, ServiceRoleTyx: required, DefaultInstanceProfileTyx: required },
      { StackId: string },
    ),
    CloneStack: operation(
      { ...newStack, SourceStackId: required, ServiceRoleTyx: required, ClonePermissions: boolean, CloneAppIds: [string] },
      { StackId: string },
    ),
    DescribeStacks: operation({}, { Stacks: [{ ...stackId, ...newStack }] }),
    DescribeStackSummary: operation(
      { ...stackId },
      {
        StackSummary: {
          ...stackId,
          InstancesCount: {
            Assigning: integer,
            Booting: integer,
            ConnectionLost: integer,
            Deregistering: integer,
            Online: integer,
            Pending: integer,
            Rebooting: integer,
            Registered: integer,
            Registering: integer,
            Requested: integer,
            RunningSetup: integer,
            SetupFailed: integer,
            ShuttingDown: integer,
            StartFailed: integer,
            StopFailed: integer,
            Stopped: integer,
            Stopping: integer,
            Terminated: integer,
            Terminating: integer,
            Unassigning: integer,
          },
        },
      },
    ),
    DescribeStackProvisioningParameters: operation({ StackId: required }, { AgentInstallerUrl: string, Parameters: map() }),
    UpdateStack: operation({ StackId: required, ...stackSettings }),
    DeleteStack: operation({ ...stackId }),
    StartStack: operation({ ...stackId }),
    StopStack: operation({ ...stackId }),

    // Layers: the instances of a stack that do the same work
    CreateLayer: operation(
      { ...layerSettings, StackId: required, Type: required, Name: required, Shortname: required },
      { LayerId: string },
    ),
    DescribeLayers: operation(
      { LayerIds: [string] },
      { Layers: [{ ...layerId, ...stackId, Type: string, ...layerSettings, DefaultRecipes: recipes }] },
    ),
    UpdateLayer: operation({ LayerId: required, ...layerSettings }),
    DeleteLayer: operation({ ...layerId }),
    GetHostnameSuggestion: operation({ ...layerId }, {}),
    AttachElasticLoadBalancer: operation({ ...layerId }),
    DetachElasticLoadBalancer: operation({ ...layerId }),
    DescribeElasticLoadBalancers: operation({}, { ElasticLoadBalancers: [{}] }),
    SetLoadBasedAutoScaling: operation({ ...loadBasedScaling }),
    DescribeLoadBasedAutoScaling: operation({ LayerIds: [string] }, { LoadBasedAutoScalingConfigurations: [loadBasedScaling] }),

    // Instances
    CreateInstance: operation({ StackId: required, LayerIds: required([string]), InstanceType: required }, { InstanceId: string }),
    RegisterInstance: operation(
      {
        StackId: required,
        ...hostOfInstance,
        RsaPublicKey: string,
        RsaPublicKeyFingerprint: string,
        InstanceIdentity: { Document: string, Signature: string },
      },
      { InstanceId: string },
    ),
    DescribeInstances: operation(
      { InstanceIds: [string] },
      {
        Instances: [
          {
            ...instanceId,
            ...stackId,
            LayerIds: [string],
            InstanceType: string,
            Status: string,
            ...hostOfInstance,
            InfrastructureClass: string,
            RegisteredBy: string,
            ReportedAgentVersion: string,
            ReportedOs: { Family: string, Name: string, Version: string },
            SshHostDsaKeyFingerprint: string,
            SshHostRsaKeyFingerprint: string,
          },
        ],
      },
    ),
    UpdateInstance: operation({ ...instanceId }),
    DeleteInstance: operation({ InstanceId: required, DeleteElasticIp: boolean, DeleteVolumes: boolean }),
    DeregisterInstance: operation({ ...instanceId }),
    AssignInstance: operation({ ...instanceId }),
    UnassignInstance: operation({ ...instanceId }),
    StartInstance: operation({ ...instanceId }),
    StopInstance: operation({ InstanceId: required, Force: boolean }),
    RebootInstance: operation({ ...instanceId }),
    SetTimeBasedAutoScaling: operation({ ...timeBasedScaling }),
    DescribeTimeBasedAutoScaling: operation({ InstanceIds: [string] }, { TimeBasedAutoScalingConfigurations: [timeBasedScaling] }),
    GrantAccess: operation(
      { InstanceId: required, ValidForInMinutes: integer },
      { TemporaryCredential: { Username: string, Password: string, ValidForInMinutes: integer, InstanceId: string } },
    ),

    // Apps and their deployments
    CreateApp: operation({ ...appSettings, StackId: required, Shortname: string, Name: required, Type: required }, { AppId: string }),
    DescribeApps: operation({}, { Apps: [{ ...appId, ...stackId, Shortname: string, ...appSettings }] }),
    UpdateApp: operation({ AppId: required, ...appSettings }),
    DeleteApp: operation({ ...appId }),
    CreateDeployment: operation({ StackId: required, ...deployment, Command: required(command) }, { DeploymentId: string }),
    DescribeDeployments: operation(
      {},
      { Deployments: [{ DeploymentId: string, ...stackId, ...deployment, Command: command, Status: string }] },
    ),
    DescribeCommands: operation({}, { Commands: [{}] }),

    // Volumes
    RegisterVolume: operation({}, {}),
    DescribeVolumes: operation({}, { Volumes: [{}] }),
    DescribeRaidArrays: operation({}, { RaidArrays: [{}] }),
    UpdateVolume: operation({}),
    DeregisterVolume: operation({}),
    AssignVolume: operation({}),
    UnassignVolume: operation({}),

    // Elastic addresses
    RegisterElasticIp: operation({}, {}),
    DescribeElasticIps: operation({}, { ElasticIps: [{}] }),
    UpdateElasticIp: operation({}),
    DeregisterElasticIp: operation({}),
    AssociateElasticIp: operation({}),
    DisassociateElasticIp: operation({}),

    // Database instances and container clusters
    RegisterBastreoDbInstance: operation({ DbPassword: required }),
    DescribeBastreoDbInstances: operation({}, {}),
    UpdateBastreoDbInstance: operation({ DbPassword: string }),
    DeregisterBastreoDbInstance: operation({}),
    RegisterCaddonCluster: operation({}, {}),
    DescribeCaddonClusters: operation({ CaddonClusterTyxs: [string], ...stackId, ...page }, { CaddonClusters: [{}], NextToken: string }),
    DeregisterCaddonCluster: operation({}),

    // Users and permissions
    CreateUserProfile: operation({}, {}),
    DescribeUserProfiles: operation({}, { UserProfiles: [{}] }),
    UpdateUserProfile: operation({}),
    DeleteUserProfile: operation({}),
    DescribeMyUserProfile: operation(none, {}),
    UpdateMyUserProfile: operation({}),
    SetPermission: operation({}),
    DescribePermissions: operation({}, { Permissions: [{}] }),

    // The service itself
    DescribeAgentVersions: operation({}, {}),
    DescribeOperatingSystems: operation(none, {}),
    DescribeServiceErrors: operation({}, { ServiceErrors: [{}] }),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(map()) }),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }),
    ListTags: operation({ ResourceTyx: required, ...page }, { Tags: map(), NextToken: string }),
  },
);

/**
 * Tells which output member holds the list, so each `result_key` must equal a key in that
 * operation's output; for example, `DescribeLoadBasedAutoScaling` returns
 * `LoadBasedAutoScalingConfigurations`, not a name derived from its own. Only
 * `DescribeCaddonClusters` names a token and a limit, which `paging` fills in from the members of
 * `page`. The other entries give just the result key, as their inputs have no token to send.
 */
export const pages = {
  DescribeApps: { result_key: 'Apps' },
  DescribeCommands: { result_key: 'Commands' },
  DescribeDeployments: { result_key: 'Deployments' },
  ...paging({ token: 'NextToken', limit: 'MaxResults' }, { DescribeCaddonClusters: 'CaddonClusters' }),
  DescribeElasticIps: { result_key: 'ElasticIps' },
  DescribeElasticLoadBalancers: { result_key: 'ElasticLoadBalancers' },
  DescribeInstances: { result_key: 'Instances' },
  DescribeLayers: { result_key: 'Layers' },
  DescribeLoadBasedAutoScaling: { result_key: 'LoadBasedAutoScalingConfigurations' },
  DescribePermissions: { result_key: 'Permissions' },
  DescribeRaidArrays: { result_key: 'RaidArrays' },
  DescribeServiceErrors: { result_key: 'ServiceErrors' },
  DescribeStacks: { result_key: 'Stacks' },
  DescribeTimeBasedAutoScaling: { result_key: 'TimeBasedAutoScalingConfigurations' },
  DescribeUserProfiles: { result_key: 'UserProfiles' },
  DescribeVolumes: { result_key: 'Volumes' },
};

/**
 * Common pace for the deployment and instance waiters: 40 attempts spaced 15 apart span about 600
 * of the delay's unit, against about 40 for `AppExists`, which sets its own delay of 1.
 */
const polling = { delay: 15, maxAttempts: 40 };
/**
 * Collects the status of every instance in the response into one list: two instances might give
 * `['online', 'pending']`. It relies on `Instances` and `Status` in the `DescribeInstances`
 * output.
 */
const instanceStatus = 'Instances[].Status';

/**
 * Success needs all statuses to match, while a single listed status is enough to fail; anything
 * else means another attempt. For `InstanceOnline`, `['online', 'pending']` meets neither rule and
 * polling goes on, but `['online', 'stopped']` fails. The failure lists therefore depend on the
 * target: `InstanceStopped` omits `online` and `stopping`, which may still lead to `stopped`, and
 * `InstanceTerminated` omits `shutting_down` and `terminating`. The latter also accepts
 * `ResourceNotFoundException` as success, since a terminated instance may no longer be found.
 * `AppExists` looks only at the HTTP status, not at the returned apps.
 */
export const waiters = {
  AppExists: waiter('DescribeApps', { delay: 1, maxAttempts: 40 }, success.status(200), failure.status(400)),
  DeploymentSuccessful: waiter(
    'DescribeDeployments',
    { ...polling, description: 'Wait until a deployment has succeeded.' },
    success.all('Deployments[].Status', 'successful'),
    failure.any('Deployments[].Status', 'failed'),
  ),
  InstanceOnline: waiter(
    'DescribeInstances',
    { ...polling, description: 'Wait until instances are online.' },
    success.all(instanceStatus, 'online'),
    failure.any(
      instanceStatus,
      'setup_failed',
      'shutting_down',
      'start_failed',
      'stopped',
      'stopping',
      'terminating',
      'terminated',
      'stop_failed',
    ),
  ),
  InstanceRegistered: waiter(
    'DescribeInstances',
    { ...polling, description: 'Wait until instances are registered.' },
    success.all(instanceStatus, 'registered'),
    failure.any(instanceStatus, 'setup_failed', 'shutting_down', 'stopped', 'stopping', 'terminating', 'terminated', 'stop_failed'),
  ),
  InstanceStopped: waiter(
    'DescribeInstances',
    { ...polling, description: 'Wait until instances are stopped.' },
    success.all(instanceStatus, 'stopped'),
    failure.any(
      instanceStatus,
      'booting',
      'pending',
      'rebooting',
      'requested',
      'running_setup',
      'setup_failed',
      'start_failed',
      'stop_failed',
    ),
  ),
  InstanceTerminated: waiter(
    'DescribeInstances',
    { ...polling, description: 'Wait until instances are terminated.' },
    success.all(instanceStatus, 'terminated'),
    success.error('ResourceNotFoundException'),
    failure.any(instanceStatus, 'booting', 'online', 'pending', 'rebooting', 'requested', 'running_setup', 'setup_failed', 'start_failed'),
  ),
};
