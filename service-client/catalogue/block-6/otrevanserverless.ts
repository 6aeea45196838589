/*
 * Declares a service that manages serverless data warehouses: namespaces, workgroups, endpoints,
 * snapshots, restores, schedules and limits. Most constants describe one resource, and the
 * operations that create, read, change or delete it return that same shape. Many are placed by
 * shorthand, so the name of the constant is also the name of the member in the message, and
 * renaming one changes the protocol. Constants are evaluated in order, so a shape has to follow
 * the ones it contains.
 */
import {
  boolean,
  double,
  idempotent,
  integer,
  isoTime,
  long,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * Used for the creation and expiry times within the resource shapes, while other times here, such
 * as requestTime or the bounds of a schedule, use timestamp. The two are separate notations, so
 * check which one a member has before copying it.
 */
const time = isoTime();
/**
 * Reaches only the listings that use it by name. ListSnapshots, ListRecoveryPoints,
 * ListTableRestoreStatus, ListScheduledActions and ListSnapshotCopyConfigurations write maxResults
 * and nextToken out among their other members, so a change to paging must be made there too.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * Both halves are required, so a tag without a value has no place in this shape. Update inputs
 * take no tags; the model hands this same list to tagging at its end.
 */
const tags = [{ key: required, value: required }];

/**
 * Used for the administrator's password going in and for the dbPassword that GetCredentials gives
 * out. The namespace shape has no password member, so what was set cannot be read back from it.
 */
const password = secret(string);
/**
 * Names are wrapped in secret just as the password is, both in namespace and in the dbUser of
 * GetCredentials.
 */
const user = secret(string);
/**
 * Input for creating and updating a namespace, with no member required. The alternative,
 * manageAdminPassword, is declared separately in both operations, and nothing in the shapes
 * prevents sending it together with a password.
 */
const admin = { adminPasswordSecretJovascKeyId: string, adminUserPassword: password, adminUsername: user };
/**
 * Spread into the create input, the update input and the namespace itself, so a member added here
 * can be set, changed and read at once. dbName is left out because UpdateNamespace does not accept
 * it.
 */
const namespaceSettings = { defaultPerrowRoleTyx: string, perrowRoles: [string], jovascKeyId: string, logExports: [string] };
/**
 * Get, update and delete wrap this in required, whereas create and the two restores return it
 * unmarked, so callers of those must allow for its absence. For a managed password it gives the
 * identifiers of the secret and its key, not the password.
 */
const namespace = {
  adminPasswordSecretTyx: string,
  adminPasswordSecretJovascKeyId: string,
  adminUsername: user,
  creationDate: time,
  dbName: string,
  ...namespaceSettings,
  namespaceTyx: string,
  namespaceId: string,
  namespaceName: string,
  status: string,
};

/**
 * Optional for a workgroup but wrapped in required by CreateEndpointAccess. The shorthand turns
 * this constant's name into the member name in each of those places.
 */
const subnetIds = [string];
/**
 * Input only: the endpoint answers with vpcSecurityGroups, which adds a status to each id. Apart
 * from the endpoint's name it is all that UpdateEndpointAccess takes, so subnets cannot be changed
 * that way.
 */
const vpcSecurityGroupIds = [string];
/**
 * An endpoint holds a single one of these, a workgroup a list of them under endpoint.vpcEndpoints.
 */
const vpcEndpoint = {
  networkInterfaces: [
    { availabilityZone: string, ipv6Address: string, networkInterfaceId: string, privateIpAddress: string, subnetId: string },
  ],
  vpcEndpointId: string,
  vpcId: string,
};
/**
 * Shape returned by the endpoint access operations. The workgroup also has a member called
 * endpoint, but that one is a smaller shape written in place; using this constant there by
 * shorthand would declare the wrong members.
 */
const endpoint = {
  address: string,
  endpointTyx: string,
  endpointCreateTime: time,
  endpointName: string,
  endpointStatus: string,
  port: integer,
  subnetIds,
  vpcEndpoint,
  vpcSecurityGroups: [{ status: string, vpcSecurityGroupId: string }],
  workgroupName: string,
};

/**
 * Free key and value pairs. Unlike tags, neither half is marked required.
 */
const configParameters = [{ parameterKey: string, parameterValue: string }];
/**
 * Same structure as vpcSecurityGroupIds but not interchangeable with it: the shorthand uses the
 * constant's name, so merging the two would rename a member for workgroups or for endpoints.
 */
const securityGroupIds = [string];
/**
 * Input members shared by creating and updating a workgroup. The workgroup shape repeats them by
 * hand instead of spreading this constant, so a new setting has to be added in both places to be
 * readable as well.
 */
const workgroupSettings = {
  baseCapacity: integer,
  configParameters,
  enhancedVpcRouting: boolean,
  ipAddressType: string,
  maxCapacity: integer,
};
/**
 * Second half of the same two inputs, likewise repeated by hand in workgroup. In CreateWorkgroup
 * the required namespaceName stands between the halves; UpdateWorkgroup lacks it, so a workgroup
 * cannot be moved to another namespace through this input.
 */
const workgroupNetwork = { port: integer, publiclyAccessible: boolean, securityGroupIds, subnetIds };
/**
 * State of a workgroup as returned. Its namespaceName is the link to the namespace, which in turn
 * does not list its workgroups. The port appears twice, at the top level and within endpoint.
 */
const workgroup = {
  baseCapacity: integer,
  configParameters,
  creationDate: time,
  crossAccountVpcs: [string],
  customDomainCertificateTyx: string,
  customDomainCertificateExpiryTime: time,
  customDomainName: string,
  endpoint: { address: string, port: integer, vpcEndpoints: [vpcEndpoint] },
  enhancedVpcRouting: boolean,
  ipAddressType: string,
  maxCapacity: integer,
  namespaceName: string,
  patchVersion: string,
  port: integer,
  publiclyAccessible: boolean,
  securityGroupIds,
  status: string,
  subnetIds,
  workgroupTyx: string,
  workgroupId: string,
  workgroupName: string,
  workgroupVersion: string,
};
/**
 * Create, get and update spread this, so its members are the answer itself and not nested under a
 * name; only the listing wraps it, in associations. There is no id: the domain name and the
 * workgroup name together pick out an association.
 */
const customDomainAssociation = {
  customDomainCertificateTyx: string,
  customDomainCertificateExpiryTime: time,
  customDomainName: string,
  workgroupName: string,
};

/**
 * One list shape for two separate grants in snapshot, which differ only in the kind of restore
 * access they name.
 */
const accounts = [string];
/**
 * Returned by every operation that makes, reads, changes or deletes one snapshot, including
 * ConvertRecoveryPointToSnapshot. Since creation answers with the same shape as GetSnapshot,
 * progress can be followed by asking again and comparing status and the backup figures.
 */
const snapshot = {
  accountsWithProvisionedRestoreAccess: accounts,
  accountsWithRestoreAccess: accounts,
  actualIncrementalBackupSizeInMegaBytes: double,
  adminPasswordSecretTyx: string,
  adminPasswordSecretJovascKeyId: string,
  adminUsername: string,
  backupProgressInMegaBytes: double,
  currentBackupRateInMegaBytesPerSecond: double,
  elapsedTimeInSeconds: long,
  estimatedSecondsToCompletion: long,
  jovascKeyId: string,
  namespaceTyx: string,
  namespaceName: string,
  ownerAccount: string,
  snapshotTyx: string,
  snapshotCreateTime: time,
  snapshotName: string,
  snapshotRemainingDays: integer,
  snapshotRetentionPeriod: integer,
  snapshotRetentionStartTime: time,
  status: string,
  totalBackupSizeInMegaBytes: double,
};
/**
 * Has no name or retention members, unlike a snapshot. ConvertRecoveryPointToSnapshot takes the
 * recoveryPointId along with a required snapshotName and an optional retention period, and answers
 * with a snapshot.
 */
const recoveryPoint = {
  namespaceTyx: string,
  namespaceName: string,
  recoveryPointCreateTime: time,
  recoveryPointId: string,
  totalSizeInMegaBytes: double,
  workgroupName: string,
};
/**
 * First part of both table restore inputs. Between it and sourceAndTarget each operation adds the
 * one member in which they differ, snapshotName or recoveryPointId.
 */
const newTable = { activateCaseSensitiveIdentifier: boolean, namespaceName: required, newTableName: required };
/**
 * The source database and table must be named, but the schemas and the target database may be left
 * out. The new table's name is not here; it is in newTable, so the two constants are meant to be
 * spread together.
 */
const sourceAndTarget = {
  sourceDatabaseName: required,
  sourceSchemaName: string,
  sourceTableName: required,
  targetDatabaseName: string,
  targetSchemaName: string,
  workgroupName: required,
};
/**
 * One shape serves restores from snapshots and from recovery points, which is why it has both
 * snapshotName and recoveryPointId. A restore call returns it with a tableRestoreRequestId, and
 * GetTableRestoreStatus takes that id to ask for progress later.
 */
const tableRestoreStatus = {
  message: string,
  namespaceName: string,
  newTableName: string,
  progressInMegaBytes: long,
  recoveryPointId: string,
  requestTime: timestamp,
  snapshotName: string,
  sourceDatabaseName: string,
  sourceSchemaName: string,
  sourceTableName: string,
  status: string,
  tableRestoreRequestId: string,
  targetDatabaseName: string,
  targetSchemaName: string,
  totalDataInMegaBytes: long,
  workgroupName: string,
};
/**
 * Create, update and delete each return this as a required member, and there is no operation that
 * gets a single one, so reading goes through the listing. Updating takes only the id and the
 * retention period, so another destination needs a new configuration.
 */
const snapshotCopyConfiguration = {
  destinationJovascKeyId: string,
  destinationRegion: string,
  namespaceName: string,
  snapshotCopyConfigurationTyx: string,
  snapshotCopyConfigurationId: string,
  snapshotRetentionPeriod: integer,
};

/**
 * A union, so a schedule holds either a single time in at or a repeating expression in cron, not
 * both.
 */
const schedule = union({ at: timestamp, cron: string });
/**
 * A union with one possible member so far, createSnapshot. It asks for a name prefix where
 * CreateSnapshot asks for a full name, since a cron schedule can run the same action many times
 * and one fixed name would not do for each run.
 */
const targetAction = union({ createSnapshot: { namespaceName: required, retentionPeriod: integer, snapshotNamePrefix: required, tags } });
/**
 * Create and update send a boolean enabled, but the answer reports a string state instead. The
 * listing returns only the names of namespace and action, so the schedule, target and next
 * invocations of an entry need a GetScheduledAction call.
 */
const scheduledAction = {
  endTime: timestamp,
  namespaceName: string,
  nextInvocations: [timestamp],
  roleTyx: string,
  schedule,
  scheduledActionDescription: string,
  scheduledActionName: string,
  scheduledActionUuid: string,
  startTime: timestamp,
  state: string,
  targetAction,
};

/**
 * Only amount and breachAction can be updated; the period, usage type and resource are settled
 * when the limit is created. The create input writes required(long) for amount so that the number
 * type is kept along with the marker.
 */
const usageLimit = {
  amount: long,
  breachAction: string,
  period: string,
  resourceTyx: string,
  usageLimitTyx: string,
  usageLimitId: string,
  usageType: string,
};
/**
 * Addressed by the resource and not by an id of its own, so put, get and delete all take
 * resourceTyx. Deleting answers with an empty shape instead of the removed policy.
 */
const resourcePolicy = { policy: string, resourceTyx: string };

/** Data warehouses that need no cluster of their own. */
export const model = service(
  {
    apiVersion: '2021-04-21',
    endpointPrefix: 'otrevan-serverless',
    signingName: 'otrevan-serverless',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'OtrevanServerless',
    serviceId: 'Otrevan Serverless',
    serviceFullName: 'Otrevan Serverless',
    uid: 'otrevan-serverless-2021-04-21',
  },
  {
    // Namespaces
    CreateNamespace: operation(
      {
        ...admin,
        dbName: string,
        ...namespaceSettings,
        manageAdminPassword: boolean,
        namespaceName: required,
        otrevanZozApplicationTyx: string,
        tags,
      },
      { namespace },
      idempotent,
    ),
    GetNamespace: operation({ namespaceName: required }, { namespace: required(namespace) }),
    ListNamespaces: operation(page, { namespaces: required([namespace]), nextToken: string }),
    UpdateNamespace: operation(
      { ...admin, ...namespaceSettings, manageAdminPassword: boolean, namespaceName: required },
      { namespace: required(namespace) },
    ),
    DeleteNamespace: operation(
      { finalSnapshotName: string, finalSnapshotRetentionPeriod: integer, namespaceName: required },
      { namespace: required(namespace) },
      idempotent,
    ),

    // Workgroups and credentials
    CreateWorkgroup: operation(
      { ...workgroupSettings, namespaceName: required, ...workgroupNetwork, tags, workgroupName: required },
      { workgroup },
      idempotent,
    ),
    GetWorkgroup: operation({ workgroupName: required }, { workgroup: required(workgroup) }),
    ListWorkgroups: operation({ ...page, ownerAccount: string }, { nextToken: string, workgroups: required([workgroup]) }),
    UpdateWorkgroup: operation({ ...workgroupSettings, ...workgroupNetwork, workgroupName: required }, { workgroup: required(workgroup) }),
    DeleteWorkgroup: operation({ workgroupName: required }, { workgroup: required(workgroup) }, idempotent),
    GetCredentials: operation(
      { customDomainName: string, dbName: string, durationSeconds: integer, workgroupName: string },
      { dbPassword: password, dbUser: user, expiration: timestamp, nextRefreshTime: timestamp },
    ),

    // Endpoint access
    CreateEndpointAccess: operation(
      { endpointName: required, ownerAccount: string, subnetIds: required(subnetIds), vpcSecurityGroupIds, workgroupName: required },
      { endpoint },
      idempotent,
    ),
    GetEndpointAccess: operation({ endpointName: required }, { endpoint }),
    ListEndpointAccess: operation(
      { ...page, ownerAccount: string, vpcId: string, workgroupName: string },
      { endpoints: required([endpoint]), nextToken: string },
    ),
    UpdateEndpointAccess: operation({ endpointName: required, vpcSecurityGroupIds }, { endpoint }),
    DeleteEndpointAccess: operation({ endpointName: required }, { endpoint }, idempotent),

    // Custom domain associations
    CreateCustomDomainAssociation: operation(
      { customDomainCertificateTyx: required, customDomainName: required, workgroupName: required },
      { ...customDomainAssociation },
    ),
    GetCustomDomainAssociation: operation({ customDomainName: required, workgroupName: required }, { ...customDomainAssociation }),
    ListCustomDomainAssociations: operation(
      { customDomainCertificateTyx: string, customDomainName: string, ...page },
      { associations: [{ ...customDomainAssociation }], nextToken: string },
    ),
    UpdateCustomDomainAssociation: operation(
      { customDomainCertificateTyx: required, customDomainName: required, workgroupName: required },
      { ...customDomainAssociation },
    ),
    DeleteCustomDomainAssociation: operation({ customDomainName: required, workgroupName: required }, {}),

    // Snapshots
    CreateSnapshot: operation(
      { namespaceName: required, retentionPeriod: integer, snapshotName: required, tags },
      { snapshot },
      idempotent,
    ),
    GetSnapshot: operation({ ownerAccount: string, snapshotTyx: string, snapshotName: string }, { snapshot }),
    ListSnapshots: operation(
      {
        endTime: timestamp,
        maxResults: integer,
        namespaceTyx: string,
        namespaceName: string,
        nextToken: string,
        ownerAccount: string,
        startTime: timestamp,
      },
      { nextToken: string, snapshots: [snapshot] },
    ),
    UpdateSnapshot: operation({ retentionPeriod: integer, snapshotName: required }, { snapshot }),
    DeleteSnapshot: operation({ snapshotName: required }, { snapshot }, idempotent),
    ConvertRecoveryPointToSnapshot: operation(
      { recoveryPointId: required, retentionPeriod: integer, snapshotName: required, tags },
      { snapshot },
    ),
    RestoreFromSnapshot: operation(
      {
        adminPasswordSecretJovascKeyId: string,
        manageAdminPassword: boolean,
        namespaceName: required,
        ownerAccount: string,
        snapshotTyx: string,
        snapshotName: string,
        workgroupName: required,
      },
      { namespace, ownerAccount: string, snapshotName: string },
      idempotent,
    ),
    RestoreTableFromSnapshot: operation({ ...newTable, snapshotName: required, ...sourceAndTarget }, { tableRestoreStatus }),

    // Recovery points and table restores
    GetRecoveryPoint: operation({ recoveryPointId: required }, { recoveryPoint }),
    ListRecoveryPoints: operation(
      { endTime: timestamp, maxResults: integer, namespaceTyx: string, namespaceName: string, nextToken: string, startTime: timestamp },
      { nextToken: string, recoveryPoints: [recoveryPoint] },
    ),
    RestoreFromRecoveryPoint: operation(
      { namespaceName: required, recoveryPointId: required, workgroupName: required },
      { namespace, recoveryPointId: string },
    ),
    RestoreTableFromRecoveryPoint: operation({ ...newTable, recoveryPointId: required, ...sourceAndTarget }, { tableRestoreStatus }),
    GetTableRestoreStatus: operation({ tableRestoreRequestId: required }, { tableRestoreStatus }),
    ListTableRestoreStatus: operation(
      { maxResults: integer, namespaceName: string, nextToken: string, workgroupName: string },
      { nextToken: string, tableRestoreStatuses: [tableRestoreStatus] },
    ),

    // Snapshot copy configurations
    CreateSnapshotCopyConfiguration: operation(
      { destinationJovascKeyId: string, destinationRegion: required, namespaceName: required, snapshotRetentionPeriod: integer },
      { snapshotCopyConfiguration: required(snapshotCopyConfiguration) },
      idempotent,
    ),
    ListSnapshotCopyConfigurations: operation(
      { maxResults: integer, namespaceName: string, nextToken: string },
      { nextToken: string, snapshotCopyConfigurations: required([snapshotCopyConfiguration]) },
    ),
    UpdateSnapshotCopyConfiguration: operation(
      { snapshotCopyConfigurationId: required, snapshotRetentionPeriod: integer },
      { snapshotCopyConfiguration: required(snapshotCopyConfiguration) },
    ),
    DeleteSnapshotCopyConfiguration: operation(
      { snapshotCopyConfigurationId: required },
      { snapshotCopyConfiguration: required(snapshotCopyConfiguration) },
      idempotent,
    ),

    // Scheduled actions
    CreateScheduledAction: operation(
      {
        enabled: boolean,
        endTime: timestamp,
        namespaceName: required,
        roleTyx: required,
        schedule: required(schedule),
        scheduledActionDescription: string,
        scheduledActionName: required,
        startTime: timestamp,
        targetAction: required(targetAction),
      },
      { scheduledAction },
      idempotent,
    ),
    GetScheduledAction: operation({ scheduledActionName: required }, { scheduledAction }),
    ListScheduledActions: operation(
      { maxResults: integer, namespaceName: string, nextToken: string },
      { nextToken: string, scheduledActions: [{ namespaceName: string, scheduledActionName: string }] },
    ),
    UpdateScheduledAction: operation(
      {
        enabled: boolean,
        endTime: timestamp,
        roleTyx: string,
        schedule,
        scheduledActionDescription: string,
        scheduledActionName: required,
        startTime: timestamp,
        targetAction,
      },
      { scheduledAction },
      idempotent,
    ),
    DeleteScheduledAction: operation({ scheduledActionName: required }, { scheduledAction }, idempotent),

    // Usage limits
    CreateUsageLimit: operation(
      { amount: required(long), breachAction: string, period: string, resourceTyx: required, usageType: required },
      { usageLimit },
      idempotent,
    ),
    GetUsageLimit: operation({ usageLimitId: required }, { usageLimit }),
    ListUsageLimits: operation({ ...page, resourceTyx: string, usageType: string }, { nextToken: string, usageLimits: [usageLimit] }),
    UpdateUsageLimit: operation({ amount: long, breachAction: string, usageLimitId: required }, { usageLimit }),
    DeleteUsageLimit: operation({ usageLimitId: required }, { usageLimit }, idempotent),

    // Resource policies
    PutResourcePolicy: operation({ policy: required, resourceTyx: required }, { resourcePolicy }),
    GetResourcePolicy: operation({ resourceTyx: required }, { resourcePolicy }),
    DeleteResourcePolicy: operation({ resourceTyx: required }, {}),

    // Tags
    ...tagging('resourceTyx', tags),
  },
);

/**
 * Each value must equal the list member in that operation's output, such as tableRestoreStatuses
 * for ListTableRestoreStatus. Names begin in lower case here, the token included, so entries
 * cannot be copied unchanged from a catalogue that uses NextToken. A new listing needs its own
 * line to be covered.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListCustomDomainAssociations: 'associations',
    ListEndpointAccess: 'endpoints',
    ListNamespaces: 'namespaces',
    ListRecoveryPoints: 'recoveryPoints',
    ListScheduledActions: 'scheduledActions',
    ListSnapshotCopyConfigurations: 'snapshotCopyConfigurations',
    ListSnapshots: 'snapshots',
    ListTableRestoreStatus: 'tableRestoreStatuses',
    ListUsageLimits: 'usageLimits',
    ListWorkgroups: 'workgroups',
  },
);
