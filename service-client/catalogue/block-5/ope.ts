/*
 * Describes an API that replicates servers and launches them elsewhere, as one table of operations
 * built from shared shapes. Most operations pass through `posted`, which sets the request path to
 * a slash and the operation's key, so `StartTest` goes to `/StartTest` and renaming a key changes
 * the URL. `DescribeVcenterClients` and the tag operations stay outside it, as they give their own
 * paths and place values in the query or the path. The usual flow is visible in the shapes:
 * servers are grouped into applications and those into waves, while tests and cutovers start jobs
 * that are followed by ID.
 */
import {
  anyJson,
  boolean,
  del,
  float,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  none,
  type Operation,
  operation,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  token,
  union,
} from '../../definition/notation.ts';

/** Nearly every operation is a POST to its own name. */
const posted = <const Operations extends { readonly [name: string]: Operation }>(operations: Operations) =>
  Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [name, { ...operation, http: { requestUri: `/${name}` } }]),
  ) as Operations;

/**
 * The statuses here and below are given as an operation's third argument. Where a call is also
 * idempotent the two are spread into one object, as in `{ ...created, ...idempotent }`, because
 * there is only one such argument.
 */
const created = { status: 201 };
/**
 * HTTP 202 means that the work is not finished when the answer arrives. The answer holds a job or
 * task, whose ID the caller then looks up with `DescribeJobs`, `ListImports` or `ListExports`.
 */
const accepted = { status: 202 };
/**
 * HTTP 204 has no body, so the operations that use it declare an output without members, either
 * `{}` or `none`.
 */
const gone = { status: 204 };

/** On whose behalf the call acts. */
const account = { accountID: string };
/**
 * These are members of the request body, which suits the operations in `posted`.
 * `DescribeVcenterClients` is a GET, so it declares the same two names again with `query`.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * Wraps a shape as one page of results: `list(wave)` gives `{ items: [wave], nextToken: string }`,
 * where the array with one element stands for a list of any length. The `const` type parameter and
 * `as const` keep the exact type of the item, which would otherwise widen. `ListManagedAccounts`
 * writes its page by hand because its `items` is required.
 */
const list = <const Item>(item: Item) => ({ items: [item], nextToken: string }) as const;

/**
 * The secret marking covers the whole map and also reaches `stagingAreaTags` and
 * `sourceServerTags`, which reuse it. `UntagResource` sends only keys, so it has to mark its list
 * itself.
 */
const tags = secret(map());
/**
 * Optional as it stands, which suits filters such as `waveIDs`; operations that can't work without
 * the list wrap it in `required`.
 */
const ids = [string];

// Source servers
const apiCall = { apiCallDateTime: string };
/**
 * Tests and cutovers are recorded in the same form. Only the `initiated` step adds a `jobID`,
 * which leads to the job that did the launch; the spread makes a copy, so `finalized` and
 * `reverted` stay without it.
 */
const launch = { finalized: apiCall, initiated: { ...apiCall, jobID: string }, reverted: apiCall };
/**
 * Besides the server's identity, this is the only thing that `UpdateSourceServer` accepts. Life
 * cycle state and replication type each have an operation of their own.
 */
const connectorAction = { connectorTyx: string, credentialsSecretTyx: string };
/**
 * The full record that operations changing a server return and that `DescribeSourceServers` lists,
 * so a member added here appears in all those answers. Dates and durations are strings and reach
 * the caller as text, not as date values. No member is required, so callers have to allow for
 * absent parts such as `launchedInstance` or `lastCutover`.
 */
const sourceServer = {
  applicationID: string,
  tyx: string,
  connectorAction,
  dataReplicationInfo: {
    dataReplicationError: { error: string, rawError: string },
    dataReplicationInitiation: { nextAttemptDateTime: string, startDateTime: string, steps: [{ name: string, status: string }] },
    dataReplicationState: string,
    etaDateTime: string,
    lagDuration: string,
    lastSnapshotDateTime: string,
    replicatedDisks: [
      {
        backloggedStorageBytes: long,
        deviceName: string,
        replicatedStorageBytes: long,
        rescannedStorageBytes: long,
        totalStorageBytes: long,
      },
    ],
  },
  fqdnForActionFramework: string,
  isArchived: boolean,
  launchedInstance: { ruxelInstanceID: string, firstBoot: anyJson(), jobID: string },
  lifeCycle: {
    addedToServiceDateTime: string,
    elapsedReplicationDuration: string,
    firstByteDateTime: string,
    lastCutover: launch,
    lastSeenByServiceDateTime: string,
    lastTest: launch,
    state: string,
  },
  replicationType: string,
  sourceProperties: {
    cpus: [{ cores: long, modelName: string }],
    disks: [{ bytes: long, deviceName: string }],
    identificationHints: { brennInstanceID: string, fqdn: string, hostname: string, vmPath: string, vmWareUuid: string },
    lastUpdatedDateTime: string,
    networkInterfaces: [{ ips: [string], isPrimary: boolean, macAddress: string }],
    os: { fullString: string },
    ramBytes: long,
    recommendedInstanceType: string,
  },
  sourceServerID: string,
  tags,
  userProvidedID: string,
  vcenterClientID: string,
};
/**
 * Spread this after any shape that has its own `sourceServerID`. In
 * `UpdateReplicationConfiguration` the settings hold an optional one, and the later spread wins;
 * in the reverse order the server ID would become optional in the request.
 */
const sourceServerID = { ...account, sourceServerID: required };
/**
 * One value serves eight operations that need nothing but the server and answer with its new
 * record. Sharing it is possible because `posted` copies each entry into a new object before
 * adding the path, so `StartReplication` and `StopReplication` still get different URLs.
 */
const changeOfServer = operation({ ...sourceServerID }, sourceServer);

// Applications and waves
const application = { applicationID: string, description: string, name: string, tags };
/**
 * For requests that act on one existing application. The `application` shape has the ID too, but
 * as an optional member, so it can't take this place.
 */
const applicationID = { ...account, applicationID: required };
/**
 * The record does not list the applications in the wave. To find them, call `ListApplications`
 * with `waveIDs`.
 */
const wave = { description: string, name: string, tags, waveID: string };
/**
 * Works for waves as `applicationID` does for applications. `AssociateApplications` combines it
 * with `applicationIDs`, so one call can add several applications to one wave.
 */
const waveID = { ...account, waveID: required };

// Replication settings
const replicationSettings = {
  associateDefaultSecurityGroup: boolean,
  bandwidthThrottling: long,
  createPublicIP: boolean,
  dataPlaneRouting: string,
  defaultLargeStagingDiskType: string,
  ordevoEncryption: anyJson(),
  ordevoEncryptionKeyTyx: string,
  replicationServerInstanceType: string,
  replicationServersSecurityGroupsIDs: ids,
  stagingAreaSubnetId: string,
  stagingAreaTags: tags,
  useDedicatedReplicationServer: boolean,
  useFipsEndpoint: boolean,
};
/**
 * Used as the answer and, with `sourceServerID` spread over it, as the request of the update. What
 * it adds to the common settings belongs to a single server: a name, the server ID and choices for
 * each disk.
 */
const replicationConfiguration = {
  ...replicationSettings,
  name: string,
  replicatedDisks: [{ deviceName: string, iops: long, isBootDisk: boolean, stagingDiskType: string, throughput: long }],
  sourceServerID: string,
};
/**
 * Used for answers only. The update request spreads `replicationSettings` directly and thus takes
 * no `tags`. The create request lists its members one by one, because most of them are required
 * there, so a new setting must be added both in `replicationSettings` and in
 * `CreateReplicationConfigurationTemplate`.
 */
const replicationTemplate = { ...replicationSettings, tyx: string, replicationConfigurationTemplateID: required, tags };

// Post-launch actions
const externalParameters = map(union({ dynamicPath: string }));
/**
 * Each key maps to a list, not to a single parameter: `{ key: [{ parameterName: 'p',
 * parameterType: 't' }] }`. In `externalParameters` a key maps directly to one union value.
 */
const parameters = map([{ parameterName: required, parameterType: required }]);
/**
 * Holds only the members that are optional in requests and answers alike. The ones that differ,
 * such as `order`, are added separately below.
 */
const actionSettings = {
  active: boolean,
  category: string,
  description: string,
  documentVersion: string,
  externalParameters,
  mustSucceedForCutover: boolean,
  parameters,
  timeoutSeconds: integer,
};
/**
 * The request form. `actionID` is required, so the caller has to choose the ID; the service does
 * not hand one out in the answer to a call without it.
 */
const newAction = { ...actionSettings, actionID: required, actionName: required, documentIdentifier: required, order: required(integer) };
/**
 * The answer form, with the same keys as `newAction` but none of them required. A member added to
 * one of the two usually belongs in the other.
 */
const action = { ...actionSettings, actionID: string, actionName: string, documentIdentifier: string, order: integer };
/**
 * Only actions of a launch template carry an operating system. `PutTemplateAction` adds the same
 * member to its request, while actions of a single server go without it.
 */
const templateAction = { ...action, operatingSystem: string };

// Launch settings
const vantroDocument = {
  actionName: required,
  externalParameters,
  mustSucceedForCutover: boolean,
  parameters,
  timeoutSeconds: integer,
  vantroDocumentName: required,
};
/**
 * The common base of the settings for one server and for a template. A member added here becomes
 * settable in `UpdateLaunchConfiguration` and in both the create and update requests for
 * templates, and shows up in their answers.
 */
const launchSettings = {
  bootMode: string,
  copyPrivateIp: boolean,
  copyTags: boolean,
  enableMapAutoTagging: boolean,
  launchDisposition: string,
  licensing: { osByol: boolean },
  mapAutoTaggingMpeID: string,
  postLaunchActions: {
    deployment: string,
    lodixLogBucket: string,
    lodixOutputKeyPrefix: string,
    vantroDocuments: [vantroDocument],
    vigmoraLogGroupName: string,
  },
  targetInstanceTypeRightSizingMethod: string,
};
/**
 * Both volume classes of a template use this shape. The disks in `replicationConfiguration` look
 * similar but name the type `stagingDiskType`, so the two can't be exchanged.
 */
const volume = { iops: long, throughput: long, volumeType: string };
/**
 * Leaves out the template ID and the tags on purpose of reuse: creation adds optional `tags`, and
 * the update adds the required ID but accepts no tags.
 */
const launchTemplateSettings = {
  ...launchSettings,
  associatePublicIpAddress: boolean,
  largeVolumeConf: volume,
  smallVolumeConf: volume,
  smallVolumeMaxSize: long,
};
/**
 * Used for answers only. `tyx` and `ruxelLaunchTemplateID` are missing from the create and update
 * requests, so a caller can read them but not set them.
 */
const launchTemplate = {
  ...launchTemplateSettings,
  tyx: string,
  launchConfigurationTemplateID: required,
  ruxelLaunchTemplateID: string,
  tags,
};
/**
 * Also used for answers only. `UpdateLaunchConfiguration` starts from `launchSettings` and adds
 * just the name and the server's identity, which keeps `ruxelLaunchTemplateID` out of the request.
 */
const launchConfiguration = { ...launchSettings, name: string, ruxelLaunchTemplateID: string, sourceServerID: string };

// Jobs
const job = {
  tyx: string,
  creationDateTime: string,
  endDateTime: string,
  initiatedBy: string,
  jobID: required,
  participatingServers: [
    {
      launchStatus: string,
      launchedRuxelInstanceID: string,
      postLaunchActionsStatus: {
        postLaunchActionsLaunchStatusList: [
          { executionID: string, executionStatus: string, failureReason: string, vantroDocument, vantroDocumentType: string },
        ],
        vantroAgentDiscoveryDatetime: string,
      },
      sourceServerID: required,
    },
  ],
  status: string,
  tags,
  type: string,
};
/**
 * Tests, cutovers and terminations differ only in their path. Each takes several servers and
 * answers with one job under the key `job`; its `participatingServers` gives a launch status for
 * each server, so look there and not just at the status of the job as a whole.
 */
const startOfJob = operation({ ...account, sourceServerIDs: required(ids), tags }, { job }, accepted);

// Imports and exports
const bucketSource = { lodixBucket: required, lodixBucketOwner: string, lodixKey: required };
/**
 * The part that imports and exports have in common. Progress is a float, so it may hold fractions
 * and should not be read as an integer.
 */
const task = { creationDateTime: string, endDateTime: string, progressPercentage: float, status: string };
/**
 * An import counts created and modified records apart for each kind, as in
 * `summary.servers.createdCount`. An export has a single number for each kind, as in
 * `summary.serversCount`.
 */
const changes = { createdCount: long, modifiedCount: long };
/**
 * The bucket stays nested under `lodixBucketSource`, just as `StartImport` takes it.
 */
const importTask = {
  ...task,
  importID: string,
  lodixBucketSource: bucketSource,
  summary: { applications: changes, servers: changes, waves: changes },
};
/**
 * The bucket members lie flat here, and `StartExport` likewise spreads `bucketSource` into its
 * request. They are written out again because `bucketSource` marks the bucket and key as required,
 * and this answer does not.
 */
const exportTask = {
  ...task,
  exportID: string,
  lodixBucket: string,
  lodixBucketOwner: string,
  lodixKey: string,
  summary: { applicationsCount: long, serversCount: long, wavesCount: long },
};

// Connectors
const commandConfig = {
  lodixOutputEnabled: required(boolean),
  outputLODIXBucketName: string,
  vigmoraLogGroupName: string,
  vigmoraOutputEnabled: required(boolean),
};
/**
 * `vantroInstanceID` is required on creation and absent from `UpdateConnector`, so an existing
 * connector can't be moved to another instance by an update. The command configuration may be left
 * out of either request, but when it is sent, both of its enabled flags must be present.
 */
const connector = {
  tyx: string,
  connectorID: string,
  name: string,
  tags,
  vantroCommandConfig: commandConfig,
  vantroInstanceID: string,
};

/** Replication of whole servers, and their launch at the new place. */
export const model = service(
  {
    apiVersion: '2020-02-26',
    endpointPrefix: 'ope',
    signingName: 'ope',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'ope',
    serviceFullName: 'Orderly Platform Exit',
    serviceAbbreviation: 'ope',
    uid: 'ope-2020-02-26',
    status: 200,
    inPart: true,
  },
  {
    ...posted({
      InitializeService: operation({}, {}, gone),
      ListManagedAccounts: operation({ ...page }, { items: required([{ accountId: string }]), nextToken: string }),

      // Applications
      CreateApplication: operation({ ...account, description: string, name: required, tags }, application, { ...created, ...idempotent }),
      UpdateApplication: operation({ ...applicationID, description: string, name: string }, application, idempotent),
      ArchiveApplication: operation({ ...applicationID }, application),
      UnarchiveApplication: operation({ ...applicationID }, application),
      DeleteApplication: operation({ ...applicationID }, {}, { ...gone, ...idempotent }),
      ListApplications: operation({ ...account, ...page, applicationIDs: ids, isArchived: boolean, waveIDs: ids }, list(application)),
      AssociateSourceServers: operation({ ...applicationID, sourceServerIDs: required(ids) }, {}, idempotent),
      DisassociateSourceServers: operation({ ...applicationID, sourceServerIDs: required(ids) }, {}, idempotent),

      // Waves of applications
      CreateWave: operation({ ...account, description: string, name: required, tags }, wave, { ...created, ...idempotent }),
      UpdateWave: operation({ ...waveID, description: string, name: string }, wave, idempotent),
      ArchiveWave: operation({ ...waveID }, wave),
      UnarchiveWave: operation({ ...waveID }, wave),
      DeleteWave: operation({ ...waveID }, {}, { ...gone, ...idempotent }),
      ListWaves: operation({ ...account, ...page, isArchived: boolean, waveIDs: ids }, list(wave)),
      AssociateApplications: operation({ ...waveID, applicationIDs: required(ids) }, {}, idempotent),
      DisassociateApplications: operation({ ...waveID, applicationIDs: required(ids) }, {}, idempotent),

      // Source servers
      DescribeSourceServers: operation(
        {
          ...account,
          ...page,
          applicationIDs: ids,
          isArchived: boolean,
          lifeCycleStates: [string],
          replicationTypes: [string],
          sourceServerIDs: ids,
        },
        list(sourceServer),
      ),
      UpdateSourceServer: operation({ ...sourceServerID, connectorAction }, sourceServer, idempotent),
      DeleteSourceServer: operation({ ...sourceServerID }, {}, { ...gone, ...idempotent }),
      ChangeServerLifeCycleState: operation({ ...sourceServerID, lifeCycle: required({ state: required }) }, sourceServer),
      DisconnectFromService: changeOfServer,
      FinalizeCutover: changeOfServer,
      MarkAsArchived: changeOfServer,

      // Replication
      StartReplication: changeOfServer,
      PauseReplication: changeOfServer,
      ResumeReplication: changeOfServer,
      RetryDataReplication: changeOfServer,
      StopReplication: changeOfServer,
      UpdateSourceServerReplicationType: operation({ ...sourceServerID, replicationType: required }, sourceServer),
      GetReplicationConfiguration: operation({ ...sourceServerID }, replicationConfiguration),
      UpdateReplicationConfiguration: operation({ ...replicationConfiguration, ...sourceServerID }, replicationConfiguration, idempotent),

      // Replication templates
      CreateReplicationConfigurationTemplate: operation(
        {
          associateDefaultSecurityGroup: required(boolean),
          bandwidthThrottling: required(long),
          createPublicIP: required(boolean),
          dataPlaneRouting: required,
          defaultLargeStagingDiskType: required,
          ordevoEncryption: required(anyJson()),
          ordevoEncryptionKeyTyx: string,
          replicationServerInstanceType: required,
          replicationServersSecurityGroupsIDs: required(ids),
          stagingAreaSubnetId: required,
          stagingAreaTags: required(tags),
          tags,
          useDedicatedReplicationServer: required(boolean),
          useFipsEndpoint: boolean,
        },
        replicationTemplate,
        created,
      ),
      DescribeReplicationConfigurationTemplates: operation(
        { ...page, replicationConfigurationTemplateIDs: required(ids) },
        list(replicationTemplate),
      ),
      UpdateReplicationConfigurationTemplate: operation(
        { ...replicationSettings, tyx: string, replicationConfigurationTemplateID: required },
        replicationTemplate,
      ),
      DeleteReplicationConfigurationTemplate: operation({ replicationConfigurationTemplateID: required }, {}, { ...gone, ...idempotent }),

      // Launch settings and templates
      GetLaunchConfiguration: operation({ ...sourceServerID }, launchConfiguration),
      UpdateLaunchConfiguration: operation({ ...launchSettings, name: string, ...sourceServerID }, launchConfiguration, idempotent),
      CreateLaunchConfigurationTemplate: operation({ ...launchTemplateSettings, tags }, launchTemplate, created),
      DescribeLaunchConfigurationTemplates: operation({ ...page, launchConfigurationTemplateIDs: required(ids) }, list(launchTemplate)),
      UpdateLaunchConfigurationTemplate: operation({ ...launchTemplateSettings, launchConfigurationTemplateID: required }, launchTemplate),
      DeleteLaunchConfigurationTemplate: operation({ launchConfigurationTemplateID: required }, {}, { ...gone, ...idempotent }),

      // Post-launch actions, of a server or of a launch template
      PutSourceServerAction: operation({ ...newAction, ...sourceServerID }, action),
      ListSourceServerActions: operation({ ...sourceServerID, ...page, actionIDs: ids }, list(action)),
      RemoveSourceServerAction: operation({ actionID: required, ...sourceServerID }, {}, gone),
      PutTemplateAction: operation({ ...newAction, launchConfigurationTemplateID: required, operatingSystem: string }, templateAction),
      ListTemplateActions: operation({ launchConfigurationTemplateID: required, ...page, actionIDs: ids }, list(templateAction)),
      RemoveTemplateAction: operation({ actionID: required, launchConfigurationTemplateID: required }, {}, gone),

      // Jobs
      StartTest: startOfJob,
      StartCutover: startOfJob,
      TerminateTargetInstances: startOfJob,
      DescribeJobs: operation({ ...account, ...page, fromDate: string, jobIDs: ids, toDate: string }, list(job)),
      DescribeJobLogItems: operation(
        { ...account, jobID: required, ...page },
        list({ event: string, eventData: anyJson(), logDateTime: string }),
      ),
      DeleteJob: operation({ ...account, jobID: required }, {}, { ...gone, ...idempotent }),

      // Import and export of the inventory
      StartImport: operation({ clientToken: token, lodixBucketSource: required(bucketSource) }, { importTask }, accepted),
      ListImports: operation({ ...page, importIDs: ids }, list(importTask)),
      ListImportErrors: operation(
        { importID: required, ...page },
        list({
          errorData: {
            accountID: string,
            applicationID: string,
            rawError: string,
            rowNumber: long,
            ruxelLaunchTemplateID: string,
            sourceServerID: string,
            waveID: string,
          },
          errorDateTime: string,
          errorType: string,
        }),
      ),
      StartExport: operation({ ...bucketSource }, { exportTask }, accepted),
      ListExports: operation({ exportIDs: ids, ...page }, list(exportTask)),
      ListExportErrors: operation({ exportID: required, ...page }, list({ errorData: { rawError: string }, errorDateTime: string })),

      // Connectors
      CreateConnector: operation({ name: required, tags, vantroCommandConfig: commandConfig, vantroInstanceID: required }, connector, {
        ...created,
        ...idempotent,
      }),
      UpdateConnector: operation({ connectorID: required, name: string, vantroCommandConfig: commandConfig }, connector, idempotent),
      DeleteConnector: operation({ connectorID: required }, none, { ...gone, ...idempotent }),
      ListConnectors: operation({ connectorIDs: ids, ...page }, list(connector)),

      // Clients of the virtualisation platform
      DeleteVcenterClient: operation({ vcenterClientID: required }, none, { ...gone, ...idempotent }),
    }),
    DescribeVcenterClients: get(
      '/DescribeVcenterClients',
      { maxResults: query(integer), nextToken: query },
      list({
        tyx: string,
        datacenterName: string,
        hostname: string,
        lastSeenDatetime: string,
        sourceServerTags: tags,
        tags,
        vcenterClientID: string,
        vcenterUUID: string,
      }),
    ),

    // Tags
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags }, none, idempotent),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: query(secret([string])) }, none, idempotent),
  },
);

/**
 * The member is `items` throughout because these outputs come from `list` or, for
 * `ListManagedAccounts`, follow the same form. `DescribeVcenterClients` fits in although it sends
 * its page values in the query, since only the names have to agree. An operation that gains `page`
 * needs an entry here too.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeJobLogItems: 'items',
    DescribeJobs: 'items',
    DescribeLaunchConfigurationTemplates: 'items',
    DescribeReplicationConfigurationTemplates: 'items',
    DescribeSourceServers: 'items',
    DescribeVcenterClients: 'items',
    ListApplications: 'items',
    ListConnectors: 'items',
    ListExportErrors: 'items',
    ListExports: 'items',
    ListImportErrors: 'items',
    ListImports: 'items',
    ListManagedAccounts: 'items',
    ListSourceServerActions: 'items',
    ListTemplateActions: 'items',
    ListWaves: 'items',
  },
);
