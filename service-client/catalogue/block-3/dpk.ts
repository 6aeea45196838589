/*
 * Describes a disaster recovery service as data: each operation gets a path, a request shape, an
 * answer shape and, where needed, a status or an idempotent mark. Shapes that several operations
 * share are built first as plain constants and then spread or nested into the table passed to
 * service. Spread order matters, because a later member replaces an earlier one of the same name,
 * and a few requests use this to turn an optional member into a required one. The pages table at
 * the end refers to operations and their answer members by name, so the two tables must change
 * together.
 */
import {
  anyJson,
  boolean,
  del,
  deprecated,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  map,
  none,
  paging,
  partly,
  post,
  query,
  required,
  secret,
  service,
  string,
  union,
} from '../../definition/notation.ts';

/**
 * Request half of paging, spread into the POST operations that list things. The two names must
 * match the token and limit given to paging at the end of the file. ListStagingAccounts spells the
 * same members out instead, because as a GET it has to wrap them in query.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * One secret-marked map serves resource tags in requests and answers as well as stagingAreaTags,
 * so a change to the marking here reaches them all.
 */
const tags = secret(map());

/**
 * Kept as an object with one member so that it can be spread next to others. Spreading it into job
 * also makes the ID required in answers, while records that merely refer to a job, such as
 * recoveryInstance, declare jobID as a plain optional string.
 */
const jobID = { jobID: required };
/**
 * Spread into the requests that act on one recovery instance, and into the answer of
 * GetFailbackReplicationConfiguration, where the ID is therefore required too. The
 * recoveryInstance record declares its own optional member instead.
 */
const recoveryInstanceID = { recoveryInstanceID: required };
/**
 * Names the network in requests that act on a single one. In StartSourceNetworkRecovery it is
 * spread inside the list element, so there each entry of sourceNetworks must carry its own ID.
 */
const sourceNetworkID = { sourceNetworkID: required };
/**
 * Besides naming the server in requests, this acts as an override: UpdateReplicationConfiguration
 * spreads it after replicationConfiguration, whose sourceServerID is optional. Swapping those two
 * spreads would make the ID optional in the update request.
 */
const sourceServerID = { sourceServerID: required };

/**
 * Named so that the secret mark stays with it wherever it is used: optional in sourceNetwork and
 * in the recovery request, and wrapped as required(ulbStackName) in AssociateSourceNetworkStack.
 * Writing a bare required there would lose the mark.
 */
const ulbStackName = secret(string);
/**
 * Answer record of DescribeSourceNetworks; CreateSourceNetwork gives back just the ID, so the
 * details have to be read with a separate call. The lastRecovery time uses isoTime, unlike the
 * other dates in this model, which are plain strings.
 */
const sourceNetwork = {
  tyx: string,
  ulbStackName,
  lastRecovery: { apiCallDateTime: isoTime(), jobID: string, lastRecoveryResult: string },
  launchedVpcID: string,
  replicationStatus: string,
  replicationStatusDetails: secret,
  sourceAccountID: string,
  sourceNetworkID: string,
  sourceRegion: string,
  sourceVpcID: string,
  tags,
};

/**
 * Shared by launchAction and the PutLaunchAction request, so what is stored and what is read back
 * keep the same parameter shape: a map whose values each hold a type and a value.
 */
const actionParameters = map({ type: string, value: string });
/**
 * Read side of a launch action, used by ListLaunchActions, by the runs inside job, and by the
 * PutLaunchAction answer, which adds resourceId. The PutLaunchAction request lists its members
 * again because nearly all are required there, and it has no type member. A new member that
 * callers may set must therefore be added in both places.
 */
const launchAction = {
  actionCode: string,
  actionId: string,
  actionVersion: string,
  active: boolean,
  category: string,
  description: string,
  name: string,
  optional: boolean,
  order: integer,
  parameters: actionParameters,
  type: string,
};

/**
 * Progress record for work that outlives the call that began it. Recovery, termination, failback
 * launch and network stack operations answer with it under the member job, and DescribeJobs lists
 * it for later polling. The outer status covers the whole job, while each participating server or
 * resource has its own launchStatus, so one job over three servers carries three server statuses
 * beside its own.
 */
const job = {
  tyx: string,
  creationDateTime: string,
  endDateTime: string,
  initiatedBy: string,
  ...jobID,
  participatingResources: [{ launchStatus: string, participatingResourceID: union({ sourceNetworkID: string }) }],
  participatingServers: [
    {
      launchActionsStatus: {
        runs: [{ action: launchAction, failureReason: string, runId: string, status: string }],
        vantroAgentDiscoveryDatetime: string,
      },
      launchStatus: string,
      recoveryInstanceID: string,
      sourceServerID: string,
    },
  ],
  status: string,
  tags,
  type: string,
};

/**
 * Hardware and system facts common to a source server and a recovery instance. Disks are left to
 * the two users, since their disk shapes differ: recoveryInstance adds ordevoVolumeID to each
 * disk.
 */
const machine = {
  cpus: [{ cores: long, modelName: string }],
  identificationHints: { brennInstanceID: string, fqdn: string, hostname: string, vmWareUuid: string },
  networkInterfaces: [{ ips: [string], isPrimary: boolean, macAddress: string }],
  os: { fullString: string },
};
/**
 * Replication state in the same form for both directions: sourceServer reports it for copying
 * towards recovery, and recoveryInstance carries it too. The initiation steps are passed through
 * as free JSON, so their inner structure is not checked or typed by this shape.
 */
const dataReplicationInfo = {
  dataReplicationError: { error: string, rawError: string },
  dataReplicationInitiation: { nextAttemptDateTime: string, startDateTime: string, steps: anyJson() },
  dataReplicationState: string,
  etaDateTime: string,
  lagDuration: string,
  replicatedDisks: [partly({})],
  stagingAvailabilityZone: string,
  stagingHarnwickTyx: string,
};
/**
 * Some operations answer with this record directly, such as DisconnectSourceServer and
 * RetryDataReplication, while StartReplication, StopReplication and CreateExtendedSourceServer
 * nest it under a member sourceServer. The braces in those answer shapes are thus significant. The
 * member recoveryInstanceId ends in a lowercase d here, unlike recoveryInstanceID elsewhere, so
 * the shared ID object cannot be spread in its place.
 */
const sourceServer = {
  agentVersion: string,
  tyx: string,
  dataReplicationInfo,
  lastLaunchResult: string,
  lifeCycle: partly({ lastLaunch: partly({ initiated: { apiCallDateTime: string, jobID: string, type: string } }) }),
  recoveryInstanceId: string,
  replicationDirection: string,
  reversedDirectionSourceServerTyx: string,
  sourceCloudProperties: { originAccountID: string, originAvailabilityZone: string, originRegion: string, sourceHarnwickTyx: string },
  sourceNetworkID: string,
  sourceProperties: {
    ...machine,
    disks: [partly({})],
    lastUpdatedDateTime: string,
    ramBytes: long,
    recommendedInstanceType: string,
    supportsZephranInstances: boolean,
  },
  sourceServerID: string,
  stagingArea: { errorMessage: string, stagingAccountID: string, stagingSourceServerTyx: string, status: string },
  tags,
};
/**
 * Item of DescribeRecoveryInstances. It points back to its origin through sourceServerID and to
 * the job named by jobID, and isDrill tells a rehearsal from a real recovery, matching the flag of
 * the same name in the StartRecovery request.
 */
const recoveryInstance = {
  agentVersion: string,
  tyx: string,
  dataReplicationInfo,
  ruxelInstanceID: string,
  ruxelInstanceState: string,
  failback: partly({}),
  isDrill: boolean,
  jobID: string,
  originAvailabilityZone: string,
  originEnvironment: string,
  pointInTimeSnapshotDateTime: string,
  recoveryInstanceID: string,
  recoveryInstanceProperties: partly({ ...machine, disks: [partly({ ordevoVolumeID: string })] }),
  sourceHarnwickTyx: string,
  sourceServerID: string,
  tags,
};

/**
 * Launch options that can be set both on a template and on a single server. A member added here
 * appears in the template listing and in the answers of GetLaunchConfiguration and
 * UpdateLaunchConfiguration at once.
 */
const launchSettings = {
  copyPrivateIp: boolean,
  copyTags: boolean,
  launchDisposition: string,
  licensing: { osByol: boolean },
  postLaunchEnabled: boolean,
  targetInstanceTypeRightSizingMethod: string,
};
/**
 * Used for the items of DescribeLaunchConfigurationTemplates. The create and update operations
 * declare their own partial answers, so extending this record does not extend theirs.
 */
const launchConfigurationTemplate = {
  ...launchSettings,
  tyx: string,
  exportBucketTyx: string,
  launchConfigurationTemplateID: string,
  launchIntoSourceInstance: boolean,
  tags,
};
/**
 * Settings of one server, as opposed to a template. The shape is wrapped in partly here, once, so
 * both the read and the update operation can use it as their answer without wrapping it again. The
 * update request is declared separately and names just the server ID.
 */
const launchConfiguration = partly({
  ...launchSettings,
  ruxelLaunchTemplateID: string,
  launchIntoInstanceProperties: { launchIntoRUXELInstanceID: string },
  name: string,
  sourceServerID: string,
});

/**
 * Separate from replicationSettings so that template creation can wrap the same list in required
 * while other uses leave it optional.
 */
const securityGroupIds = [string];
/**
 * A list of snapshot rules. In each rule interval, retentionDuration and units must be given,
 * while enabled and ruleID may be left out; a rule with interval 10, retentionDuration 60 and a
 * unit is complete. The list as a whole is optional in the shared settings and required when a
 * template is created.
 */
const pitPolicy = [{ enabled: boolean, interval: required(integer), retentionDuration: required(integer), ruleID: long, units: required }];
/**
 * Settings common to the template and the per-server configuration, all optional at this level.
 * CreateReplicationConfigurationTemplate does not spread them, because there most are required and
 * just autoReplicateNewDisks, ordevoEncryptionKeyTyx and tags stay optional. A new setting has to
 * be added to that request by hand as well.
 */
const replicationSettings = {
  associateDefaultSecurityGroup: boolean,
  autoReplicateNewDisks: boolean,
  bandwidthThrottling: long,
  createPublicIP: boolean,
  dataPlaneRouting: string,
  defaultLargeStagingDiskType: string,
  ordevoEncryption: string,
  ordevoEncryptionKeyTyx: string,
  pitPolicy,
  replicationServerInstanceType: string,
  replicationServersSecurityGroupsIDs: securityGroupIds,
  stagingAreaSubnetId: string,
  stagingAreaTags: tags,
  useDedicatedReplicationServer: boolean,
};
/**
 * Answer of the create and update operations and item of the describe one. The template ID is
 * required, so a reader can rely on it for a later update or delete. Its own tags are distinct
 * from stagingAreaTags, which comes in with the shared settings.
 */
const replicationConfigurationTemplate = { ...replicationSettings, tyx: string, replicationConfigurationTemplateID: required, tags };
/**
 * Serves as both the answer of the read and update operations and the base of the update request,
 * so a member added here becomes settable as well as readable. The optional sourceServerID suits
 * the answer; the update request replaces it with the required one.
 */
const replicationConfiguration = {
  ...replicationSettings,
  name: string,
  replicatedDisks: [
    {
      deviceName: string,
      iops: long,
      isBootDisk: boolean,
      optimizedStagingDiskType: string,
      stagingDiskType: string,
      throughput: long,
    },
  ],
  sourceServerID: string,
};

/**
 * Passed both to the deprecated request shape and to the deprecatedMessage option of
 * RetryDataReplication, so the two places cannot drift apart.
 */
const retryDeprecated = 'WARNING: RetryDataReplication is deprecated';

/** Replicates servers and networks, and recovers them after a disaster. */
export const model = service(
  {
    apiVersion: '2020-02-26',
    endpointPrefix: 'dpk',
    signingName: 'dpk',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'dpk',
    serviceFullName: 'Distant Platform Keeper Service',
    serviceAbbreviation: 'dpk',
    uid: 'dpk-2020-02-26',
    status: 200,
    marksDeprecated: false,
  },
  {
    InitializeService: post('/InitializeService', {}, {}, { status: 204 }),

    // Source servers
    CreateExtendedSourceServer: post('/CreateExtendedSourceServer', { sourceServerTyx: required, tags }, { sourceServer }, { status: 201 }),
    DescribeSourceServers: post('/DescribeSourceServers', partly({ ...page }), { items: [sourceServer], nextToken: string }),
    ListExtensibleSourceServers: post(
      '/ListExtensibleSourceServers',
      { ...page, stagingAccountID: required },
      { items: [{ tyx: string, hostname: string, tags }], nextToken: string },
    ),
    ListStagingAccounts: get(
      '/ListStagingAccounts',
      { maxResults: query(integer), nextToken: query },
      { accounts: [{ accountID: string }], nextToken: string },
    ),
    DisconnectSourceServer: post('/DisconnectSourceServer', { ...sourceServerID }, sourceServer),
    DeleteSourceServer: post('/DeleteSourceServer', { ...sourceServerID }, {}, { status: 204, ...idempotent }),

    // Replication of source servers
    StartReplication: post('/StartReplication', { ...sourceServerID }, { sourceServer }),
    StopReplication: post('/StopReplication', { ...sourceServerID }, { sourceServer }),
    RetryDataReplication: post('/RetryDataReplication', deprecated({ ...sourceServerID }, retryDeprecated), sourceServer, {
      deprecated: true,
      deprecatedMessage: retryDeprecated,
    }),
    ReverseReplication: post('/ReverseReplication', { ...recoveryInstanceID }, { reversedDirectionSourceServerTyx: string }),
    GetReplicationConfiguration: post('/GetReplicationConfiguration', { ...sourceServerID }, replicationConfiguration),
    UpdateReplicationConfiguration: post(
      '/UpdateReplicationConfiguration',
      { ...replicationConfiguration, ...sourceServerID },
      replicationConfiguration,
      idempotent,
    ),
    CreateReplicationConfigurationTemplate: post(
      '/CreateReplicationConfigurationTemplate',
      {
        associateDefaultSecurityGroup: required(boolean),
        autoReplicateNewDisks: boolean,
        bandwidthThrottling: required(long),
        createPublicIP: required(boolean),
        dataPlaneRouting: required,
        defaultLargeStagingDiskType: required,
        ordevoEncryption: required,
        ordevoEncryptionKeyTyx: string,
        pitPolicy: required(pitPolicy),
        replicationServerInstanceType: required,
        replicationServersSecurityGroupsIDs: required(securityGroupIds),
        stagingAreaSubnetId: required,
        stagingAreaTags: required(tags),
        tags,
        useDedicatedReplicationServer: required(boolean),
      },
      replicationConfigurationTemplate,
      { status: 201 },
    ),
    DescribeReplicationConfigurationTemplates: post('/DescribeReplicationConfigurationTemplates', partly({ ...page }), {
      items: [replicationConfigurationTemplate],
      nextToken: string,
    }),
    UpdateReplicationConfigurationTemplate: post(
      '/UpdateReplicationConfigurationTemplate',
      partly({ replicationConfigurationTemplateID: required }),
      replicationConfigurationTemplate,
    ),
    DeleteReplicationConfigurationTemplate: post(
      '/DeleteReplicationConfigurationTemplate',
      { replicationConfigurationTemplateID: required },
      {},
      { status: 204, ...idempotent },
    ),

    // How recovered servers are launched
    GetLaunchConfiguration: post('/GetLaunchConfiguration', { ...sourceServerID }, launchConfiguration),
    UpdateLaunchConfiguration: post('/UpdateLaunchConfiguration', partly({ ...sourceServerID }), launchConfiguration, idempotent),
    CreateLaunchConfigurationTemplate: post('/CreateLaunchConfigurationTemplate', partly({}), partly({}), { status: 201 }),
    DescribeLaunchConfigurationTemplates: post('/DescribeLaunchConfigurationTemplates', partly({ ...page }), {
      items: [launchConfigurationTemplate],
      nextToken: string,
    }),
    UpdateLaunchConfigurationTemplate: post(
      '/UpdateLaunchConfigurationTemplate',
      partly({ launchConfigurationTemplateID: required }),
      partly({}),
    ),
    DeleteLaunchConfigurationTemplate: post(
      '/DeleteLaunchConfigurationTemplate',
      { launchConfigurationTemplateID: required },
      {},
      { status: 204, ...idempotent },
    ),
    PutLaunchAction: post(
      '/PutLaunchAction',
      {
        actionCode: required,
        actionId: required,
        actionVersion: required,
        active: required(boolean),
        category: required,
        description: required,
        name: required,
        optional: required(boolean),
        order: required(integer),
        parameters: actionParameters,
        resourceId: required,
      },
      { ...launchAction, resourceId: string },
    ),
    ListLaunchActions: post(
      '/ListLaunchActions',
      { filters: { actionIds: [string] }, ...page, resourceId: required },
      { items: [launchAction], nextToken: string },
    ),
    DeleteLaunchAction: post('/DeleteLaunchAction', { actionId: required, resourceId: required }, {}, { status: 204 }),

    // Recovery and failback
    StartRecovery: post(
      '/StartRecovery',
      { isDrill: boolean, sourceServers: required([{ recoverySnapshotID: string, ...sourceServerID }]), tags },
      { job },
      { status: 202 },
    ),
    DescribeRecoverySnapshots: post(
      '/DescribeRecoverySnapshots',
      { filters: { fromDateTime: string, toDateTime: string }, ...page, order: string, ...sourceServerID },
      {
        items: [{ ordevoSnapshots: anyJson(), expectedTimestamp: required, snapshotID: required, ...sourceServerID }],
        nextToken: string,
      },
    ),
    DescribeRecoveryInstances: post('/DescribeRecoveryInstances', partly({ ...page }), { items: [recoveryInstance], nextToken: string }),
    DisconnectRecoveryInstance: post('/DisconnectRecoveryInstance', { ...recoveryInstanceID }, none),
    TerminateRecoveryInstances: post('/TerminateRecoveryInstances', partly({}), { job }),
    DeleteRecoveryInstance: post('/DeleteRecoveryInstance', { ...recoveryInstanceID }, none),
    StartFailbackLaunch: post('/StartFailbackLaunch', partly({}), { job }),
    StopFailback: post('/StopFailback', { ...recoveryInstanceID }, none),
    GetFailbackReplicationConfiguration: post(
      '/GetFailbackReplicationConfiguration',
      { ...recoveryInstanceID },
      { bandwidthThrottling: long, name: string, ...recoveryInstanceID, usePrivateIP: boolean },
    ),
    UpdateFailbackReplicationConfiguration: post('/UpdateFailbackReplicationConfiguration', partly({ ...recoveryInstanceID }), none),

    // Jobs
    DescribeJobs: post('/DescribeJobs', partly({ ...page }), { items: [job], nextToken: string }),
    DescribeJobLogItems: post(
      '/DescribeJobLogItems',
      { ...jobID, ...page },
      {
        items: [
          {
            event: string,
            eventData: partly({
              conversionServerID: string,
              eventResourceData: union({
                sourceNetworkData: { sourceNetworkID: string, sourceVpc: string, stackName: string, targetVpc: string },
              }),
              rawError: string,
              sourceServerID: string,
              targetInstanceID: string,
            }),
            logDateTime: string,
          },
        ],
        nextToken: string,
      },
    ),
    DeleteJob: post('/DeleteJob', { ...jobID }, {}, { status: 204, ...idempotent }),

    // Source networks
    CreateSourceNetwork: post(
      '/CreateSourceNetwork',
      partly({ originAccountID: required, originRegion: required, vpcID: required }),
      { sourceNetworkID: string },
      { status: 201 },
    ),
    DescribeSourceNetworks: post('/DescribeSourceNetworks', partly({ ...page }), { items: [sourceNetwork], nextToken: string }),
    AssociateSourceNetworkStack: post(
      '/AssociateSourceNetworkStack',
      { ulbStackName: required(ulbStackName), ...sourceNetworkID },
      { job },
      { status: 202 },
    ),
    ExportSourceNetworkUlbTemplate: post('/ExportSourceNetworkUlbTemplate', { ...sourceNetworkID }, { lodixDestinationUrl: string }),
    StartSourceNetworkReplication: post('/StartSourceNetworkReplication', { ...sourceNetworkID }, partly({})),
    StopSourceNetworkReplication: post('/StopSourceNetworkReplication', { ...sourceNetworkID }, partly({})),
    StartSourceNetworkRecovery: post(
      '/StartSourceNetworkRecovery',
      { deployAsNew: boolean, sourceNetworks: required([{ ulbStackName, ...sourceNetworkID }]), tags },
      { job },
      { status: 202 },
    ),
    DeleteSourceNetwork: post('/DeleteSourceNetwork', { ...sourceNetworkID }, {}, { status: 204, ...idempotent }),

    // Tags
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags: required(tags) }, none, idempotent),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: required(query(secret([string]))) }, none, idempotent),
  },
);

/**
 * Ties each listing operation to the answer member that holds its entries. For DescribeJobs with
 * maxResults 50, a page has its jobs in items, and the nextToken of that answer goes into the next
 * request to fetch what follows. ListStagingAccounts is the exception, with its entries in
 * accounts. An operation whose answer gains a nextToken needs an entry here, under exactly the
 * name it has in the model.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeJobLogItems: 'items',
    DescribeJobs: 'items',
    DescribeLaunchConfigurationTemplates: 'items',
    DescribeRecoveryInstances: 'items',
    DescribeRecoverySnapshots: 'items',
    DescribeReplicationConfigurationTemplates: 'items',
    DescribeSourceNetworks: 'items',
    DescribeSourceServers: 'items',
    ListExtensibleSourceServers: 'items',
    ListLaunchActions: 'items',
    ListStagingAccounts: 'accounts',
  },
);
