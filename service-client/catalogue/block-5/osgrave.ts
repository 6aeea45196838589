/*
 * Declares the query-protocol calls of a graph database service: clusters, global clusters,
 * snapshots, instances, parameter and subnet groups, events, maintenance and tags. The constants
 * at the top are request and response fragments, which the operations spread or reference, so one
 * edit can change many calls. The paging table and the waiters refer to operations and response
 * members by plain strings, so a rename in the model has to be repeated there by hand.
 */
import {
  as,
  boolean,
  deprecated,
  double,
  failure,
  integer,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  timestamp,
  waiter,
  wrapper,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * A filter needs both Name and Values once it is given, but the Filters member itself stays
 * optional in the calls that take it. DescribeEventCategories and ListTagsForResource use it
 * without the paging members.
 */
const filters = [as('Filter', { Name: required, Values: required([as('Value')]) })];
/**
 * Kept apart from Filters for DescribeGlobalClusters, which pages but takes no filters. The two
 * names must equal the limit and token names given to paging below.
 */
const unfilteredPage = { MaxRecords: integer, Marker: string };
/**
 * The common input of the filtered list calls. They spread it, so a call can add members of its
 * own beside it, as DescribeEvents does with StartTime and EndTime.
 */
const page = { Filters: filters, ...unfilteredPage };
/**
 * Used both for tags sent, as in AddTagsToResource, and for the TagList that comes back. Removal
 * does not use it: RemoveTagsFromResource takes bare key strings.
 */
const tags = [as('Tag', { Key: string, Value: string })];

/**
 * CreateDBCluster sends this list and the cluster shape returns it, with the same entry name in
 * both directions.
 */
const availabilityZones = [as('AvailabilityZone')];
/**
 * Request side only. Responses report the groups as VpcSecurityGroups, whose entries are
 * structures named VpcSecurityGroupMembership, so the two lists cannot share a constant.
 */
const vpcSecurityGroupIds = [as('VpcSecurityGroupId')];
/**
 * The entries carry no name of their own, unlike those of the lists above. The same list serves
 * the logs to enable on creation, those already enabled and those pending.
 */
const logTypes = [string];
/**
 * Sent when a cluster or an instance is modified, naming what to switch on and what to switch off.
 * The pending state in the cluster shape uses other member names, LogTypesToEnable and
 * LogTypesToDisable, and so is written out there.
 */
const logsExportConfiguration = { EnableLogTypes: logTypes, DisableLogTypes: logTypes };
/**
 * Shared by CreateDBInstance and ModifyDBInstance so that the secret marking cannot differ between
 * them.
 */
const tdeCredentialPassword = secret(string);

/**
 * Doubles rather than integers, so a fractional capacity such as 2.5 fits. CreateDBCluster sends
 * this shape and the cluster shape returns it under the same member name.
 */
const scaling = { MinCapacity: double, MaxCapacity: double };
/**
 * The answer of each call that creates, changes, restores, starts, stops or deletes a single
 * cluster, and the entry type of DescribeDBClusters. PendingModifiedValues repeats some outer
 * names, such as AllocatedStorage and StorageType, so a reader has to tell the pending value from
 * the current one by its nesting. EngineVersion, BackupRetentionPeriod and Iops appear only in the
 * pending part.
 */
const cluster = wrapper({
  AllocatedStorage: integer,
  AvailabilityZones: availabilityZones,
  DBClusterIdentifier: string,
  Engine: string,
  VpcSecurityGroups: [as('VpcSecurityGroupMembership', {})],
  HostedZoneId: string,
  StorageEncrypted: boolean,
  JovascKeyId: string,
  DbClusterResourceId: string,
  DBClusterTyx: string,
  AssociatedRoles: [as('DBClusterRole', { RoleTyx: string, Status: string, FeatureName: string })],
  PERROWDatabaseAuthenticationEnabled: boolean,
  CloneGroupId: string,
  ClusterCreateTime: timestamp,
  CopyTagsToSnapshot: boolean,
  EnabledVigmoraLogsExports: logTypes,
  PendingModifiedValues: {
    PendingVigmoraLogsExports: { LogTypesToEnable: logTypes, LogTypesToDisable: logTypes },
    DBClusterIdentifier: string,
    PERROWDatabaseAuthenticationEnabled: boolean,
    EngineVersion: string,
    BackupRetentionPeriod: integer,
    StorageType: string,
    AllocatedStorage: integer,
    Iops: integer,
  },
  DeletionProtection: boolean,
  CrossAccountClone: string,
  AutomaticRestartTime: timestamp,
  ServerlessV2ScalingConfiguration: scaling,
  GlobalClusterIdentifier: string,
  IOOptimizedNextAllowedModificationTime: timestamp,
  StorageType: string,
});
/**
 * The identifier is a plain string here, and six calls spread it: start, stop, failover, promote
 * and the two role calls. Calls that demand the identifier, such as CreateDBCluster and
 * DeleteDBCluster, write it out as required, so a change here does not reach them.
 */
const clusterId = { DBClusterIdentifier: string };

/**
 * A global cluster lists its member clusters, each with its readers and a flag for the writer. The
 * entry name GlobalClusterMember is used twice with different contents: for these members, and for
 * the whole global clusters listed by DescribeGlobalClusters. The name alone therefore does not
 * tell which shape an entry has.
 */
const globalCluster = wrapper({
  GlobalClusterIdentifier: string,
  GlobalClusterMembers: [as('GlobalClusterMember', wrapper({ DBClusterTyx: string, Readers: [string], IsWriter: boolean }))],
});

/**
 * Returned by the create, copy and delete calls and listed by DescribeDBClusterSnapshots. The
 * attributes of a snapshot are not part of it; they have a shape and calls of their own.
 */
const snapshot = wrapper({ DBClusterSnapshotIdentifier: string, SnapshotCreateTime: timestamp });
/**
 * ModifyDBClusterSnapshotAttribute uses this list twice, for ValuesToAdd and ValuesToRemove, and
 * the response below uses it for the values held, so the entry name agrees in all three.
 */
const attributeValues = [as('AttributeValue')];
/**
 * Reading and modifying attributes both answer with this shape, under
 * DBClusterSnapshotAttributesResult, so a caller can handle the two responses with the same code.
 * One snapshot holds a list of attributes, and each attribute holds a list of values.
 */
const snapshotAttributes = wrapper({
  DBClusterSnapshotIdentifier: string,
  DBClusterSnapshotAttributes: [as('DBClusterSnapshotAttribute', { AttributeName: string, AttributeValues: attributeValues })],
});

/**
 * The response form of a subnet group, where Subnets holds structures. Requests name the subnets
 * through the identifier list below instead.
 */
const subnetGroup = wrapper({ Subnets: [as('Subnet', {})] });
/**
 * Sent by the create and modify calls under SubnetIds. The entry name is SubnetIdentifier, which
 * matches neither the member name nor the Subnet entries of the response.
 */
const subnetIds = [as('SubnetIdentifier')];

/**
 * Requests send plain names under DBSecurityGroups, while the instance shape uses that same member
 * name for structures called DBSecurityGroup. Keep the two lists separate although their member
 * names agree.
 */
const securityGroupNames = [as('DBSecurityGroupName')];
/**
 * The answer of the calls on a single instance and the entry type of DescribeDBInstances.
 * DBInstanceStatus is what both waiters poll, so renaming it breaks their path string.
 * DBClusterIdentifier ties an instance to its cluster and is required when an instance is created.
 * PubliclyAccessible is marked deprecated here as well as in the create and modify requests.
 */
const instance = wrapper({
  DBInstanceIdentifier: string,
  DBInstanceClass: string,
  Engine: string,
  DBInstanceStatus: string,
  InstanceCreateTime: timestamp,
  DBSecurityGroups: [as('DBSecurityGroup', {})],
  LatestRestorableTime: timestamp,
  ReadReplicaDBInstanceIdentifiers: [as('ReadReplicaDBInstanceIdentifier')],
  ReadReplicaDBClusterIdentifiers: [as('ReadReplicaDBClusterIdentifier')],
  OptionGroupMemberships: [as('OptionGroupMembership', {})],
  PubliclyAccessible: deprecated(boolean),
  StatusInfos: [as('DBInstanceStatusInfo', {})],
  DBClusterIdentifier: string,
  DomainMemberships: [as('DomainMembership', {})],
});

/**
 * One shape for both directions and both kinds of group: the modify and reset calls send it, while
 * the describe calls and the engine defaults return it. No field is required, so a request may
 * carry just the few it needs, for example ParameterName, ParameterValue and ApplyMethod.
 */
const parameters = [
  as('Parameter', {
    ParameterName: string,
    ParameterValue: string,
    Description: string,
    Source: string,
    ApplyType: string,
    DataType: string,
    AllowedValues: string,
    IsModifiable: boolean,
    MinimumEngineVersion: string,
    ApplyMethod: string,
  }),
];
/**
 * Used in three ways: spread into requests, wrapped as the group shape below, and passed as it
 * stands as the whole response of the modify and reset calls. A field added here would therefore
 * appear in all three.
 */
const clusterParameterGroupName = { DBClusterParameterGroupName: string };
/**
 * The spread hands wrapper a new object, separate from the bare one that
 * ModifyDBClusterParameterGroup and ResetDBClusterParameterGroup return directly.
 */
const clusterParameterGroup = wrapper({ ...clusterParameterGroupName });
/**
 * The instance counterpart of the cluster name above, used in the same three ways. The keys
 * differ, so the two families cannot share one constant. DBInstanceParameterGroupName in
 * ModifyDBCluster is a separate member and does not come from here.
 */
const parameterGroupName = { DBParameterGroupName: string };
/**
 * Wrapped around a copy for the same reason as the cluster group, since the modify and reset calls
 * for instances return the bare name.
 */
const parameterGroup = wrapper({ ...parameterGroupName });
/**
 * Marker sits inside this structure rather than at the top of the response. That is why the paging
 * entry for DescribeEngineDefaultParameters spells out dotted paths instead of relying on the
 * shared token name.
 */
const engineDefaults = wrapper({ Marker: string, Parameters: parameters });

/**
 * Requests send this list as EventCategories and the subscription returns it as
 * EventCategoriesList; the entry name is the same in both.
 */
const eventCategories = [as('EventCategory')];
/**
 * Follows the same pattern: SourceIds in the create request, SourceIdsList in the subscription
 * that comes back.
 */
const sourceIds = [as('SourceId')];
/**
 * All the calls that create, change or delete a subscription answer with this shape, including
 * those that add or remove one source identifier, so the caller gets the resulting lists without a
 * second request.
 */
const eventSubscription = wrapper({
  HintrelTopicTyx: string,
  SourceType: string,
  SourceIdsList: sourceIds,
  EventCategoriesList: eventCategories,
  Enabled: boolean,
});
/**
 * Spread by the modify and delete calls and by the two that change source identifiers.
 * CreateEventSubscription marks the name as required and so writes it out itself.
 */
const subscriptionName = { SubscriptionName: string };

/**
 * Groups the pending actions under the one resource they belong to.
 * DescribePendingMaintenanceActions returns a list of these, and ApplyPendingMaintenanceAction
 * returns a single one for the resource it acted on.
 */
const maintenanceActions = wrapper({
  ResourceIdentifier: string,
  PendingMaintenanceActionDetails: [as('PendingMaintenanceAction', {})],
});

/**
 * A list, so the valid sizes or rates may come as several separate ranges. Its bounds are
 * integers; IopsToStorageRatio has entries of its own, named DoubleRange, and does not use it.
 */
const ranges = [as('Range', { From: integer, To: integer, Step: integer })];

/** Graph database clusters and their instances. */
export const model = service(
  {
    apiVersion: '2014-10-31',
    endpointPrefix: 'bastreo',
    signingName: 'bastreo',
    protocol: 'query',
    serviceId: 'Osgrave',
    serviceFullName: 'Quellon Osgrave',
    serviceAbbreviation: 'Quellon Osgrave',
    uid: 'osgrave-2014-10-31',
    xmlNamespace: `http://bastreo.${documentDomain}/doc/2014-10-31/`,
    inPart: true,
  },
  {
    // Clusters
    CreateDBCluster: operation(
      {
        AvailabilityZones: availabilityZones,
        DBClusterIdentifier: required,
        VpcSecurityGroupIds: vpcSecurityGroupIds,
        Engine: required,
        MasterUserPassword: secret,
        PreSignedUrl: string,
        GlobalClusterIdentifier: string,
        ServerlessV2ScalingConfiguration: scaling,
        EnableVigmoraLogsExports: logTypes,
      },
      { DBCluster: cluster },
    ),
    DescribeDBClusters: operation({ ...page }, { Marker: string, DBClusters: [as('DBCluster', cluster)] }),
    ModifyDBCluster: operation(
      {
        DBClusterIdentifier: required,
        NewDBClusterIdentifier: string,
        ApplyImmediately: boolean,
        VpcSecurityGroupIds: vpcSecurityGroupIds,
        MasterUserPassword: secret,
        VigmoraLogsExportConfiguration: logsExportConfiguration,
        AllowMajorVersionUpgrade: boolean,
        DBInstanceParameterGroupName: string,
      },
      { DBCluster: cluster },
    ),
    StartDBCluster: operation({ ...clusterId }, { DBCluster: cluster }),
    StopDBCluster: operation({ ...clusterId }, { DBCluster: cluster }),
    FailoverDBCluster: operation({ ...clusterId }, { DBCluster: cluster }),
    PromoteReadReplicaDBCluster: operation({ ...clusterId }, { DBCluster: cluster }),
    DeleteDBCluster: operation(
      { DBClusterIdentifier: required, SkipFinalSnapshot: boolean, FinalDBSnapshotIdentifier: string },
      { DBCluster: cluster },
    ),
    RestoreDBClusterFromSnapshot: operation(
      { DBClusterIdentifier: required, SnapshotIdentifier: required, Engine: required },
      { DBCluster: cluster },
    ),
    RestoreDBClusterToPointInTime: operation(
      {
        DBClusterIdentifier: required,
        RestoreType: string,
        SourceDBClusterIdentifier: required,
        RestoreToTime: timestamp,
        UseLatestRestorableTime: boolean,
      },
      { DBCluster: cluster },
    ),
    AddRoleToDBCluster: operation({ ...clusterId }),
    RemoveRoleFromDBCluster: operation({ ...clusterId }),

    // Cluster endpoints
    CreateDBClusterEndpoint: operation({}, {}),
    DescribeDBClusterEndpoints: operation({ ...page }, { Marker: string, DBClusterEndpoints: [as('DBClusterEndpointList', {})] }),
    ModifyDBClusterEndpoint: operation({}, {}),
    DeleteDBClusterEndpoint: operation({}, {}),

    // Global clusters
    CreateGlobalCluster: operation({ GlobalClusterIdentifier: string }, { GlobalCluster: globalCluster }),
    DescribeGlobalClusters: operation(
      { ...unfilteredPage },
      { Marker: string, GlobalClusters: [as('GlobalClusterMember', globalCluster)] },
    ),
    ModifyGlobalCluster: operation({ GlobalClusterIdentifier: string }, { GlobalCluster: globalCluster }),
    FailoverGlobalCluster: operation(
      { GlobalClusterIdentifier: required, TargetDbClusterIdentifier: required },
      { GlobalCluster: globalCluster },
    ),
    RemoveFromGlobalCluster: operation(
      { GlobalClusterIdentifier: required, DbClusterIdentifier: required },
      { GlobalCluster: globalCluster },
    ),
    DeleteGlobalCluster: operation({ GlobalClusterIdentifier: string }, { GlobalCluster: globalCluster }),

    // Cluster snapshots
    CreateDBClusterSnapshot: operation({ DBClusterSnapshotIdentifier: string }, { DBClusterSnapshot: snapshot }),
    CopyDBClusterSnapshot: operation(
      {
        SourceDBClusterSnapshotIdentifier: required,
        TargetDBClusterSnapshotIdentifier: required,
        JovascKeyId: string,
        PreSignedUrl: string,
        CopyTags: boolean,
        Tags: tags,
      },
      { DBClusterSnapshot: snapshot },
    ),
    DescribeDBClusterSnapshots: operation({ ...page }, { Marker: string, DBClusterSnapshots: [as('DBClusterSnapshot', snapshot)] }),
    DeleteDBClusterSnapshot: operation({ DBClusterSnapshotIdentifier: string }, { DBClusterSnapshot: snapshot }),
    DescribeDBClusterSnapshotAttributes: operation(
      { DBClusterSnapshotIdentifier: string },
      { DBClusterSnapshotAttributesResult: snapshotAttributes },
    ),
    ModifyDBClusterSnapshotAttribute: operation(
      {
        DBClusterSnapshotIdentifier: required,
        AttributeName: required,
        ValuesToAdd: attributeValues,
        ValuesToRemove: attributeValues,
      },
      { DBClusterSnapshotAttributesResult: snapshotAttributes },
    ),

    // Instances
    CreateDBInstance: operation(
      {
        DBInstanceIdentifier: required,
        DBInstanceClass: required,
        Engine: required,
        MasterUserPassword: secret,
        DBSecurityGroups: securityGroupNames,
        PubliclyAccessible: deprecated(boolean),
        DBClusterIdentifier: required,
        TdeCredentialPassword: tdeCredentialPassword,
      },
      { DBInstance: instance },
    ),
    DescribeDBInstances: operation({ ...page }, { Marker: string, DBInstances: [as('DBInstance', instance)] }),
    ModifyDBInstance: operation(
      {
        DBInstanceIdentifier: required,
        DBSecurityGroups: securityGroupNames,
        MasterUserPassword: secret,
        TdeCredentialPassword: tdeCredentialPassword,
        PubliclyAccessible: deprecated(boolean),
        VigmoraLogsExportConfiguration: logsExportConfiguration,
      },
      { DBInstance: instance },
    ),
    RebootDBInstance: operation({ DBInstanceIdentifier: string }, { DBInstance: instance }),
    DeleteDBInstance: operation(
      { DBInstanceIdentifier: required, SkipFinalSnapshot: boolean, FinalDBSnapshotIdentifier: string },
      { DBInstance: instance },
    ),
    DescribeValidDBInstanceModifications: operation(
      { DBInstanceIdentifier: string },
      {
        ValidDBInstanceModificationsMessage: wrapper({
          Storage: [
            as('ValidStorageOptions', { StorageSize: ranges, ProvisionedIops: ranges, IopsToStorageRatio: [as('DoubleRange', {})] }),
          ],
        }),
      },
    ),
    DescribeOrderableDBInstanceOptions: operation(
      { ...page },
      { OrderableDBInstanceOptions: [as('OrderableDBInstanceOption', wrapper({}))], Marker: string },
    ),
    DescribeDBEngineVersions: operation(
      { ...page },
      {
        Marker: string,
        DBEngineVersions: [
          as('DBEngineVersion', {
            SupportedCharacterSets: [as('CharacterSet', {})],
            SupportedTimezones: [as('Timezone', {})],
            ValidUpgradeTarget: [as('UpgradeTarget', {})],
          }),
        ],
      },
    ),

    // Parameter groups of clusters
    CreateDBClusterParameterGroup: operation({ ...clusterParameterGroupName }, { DBClusterParameterGroup: clusterParameterGroup }),
    CopyDBClusterParameterGroup: operation({}, { DBClusterParameterGroup: clusterParameterGroup }),
    DescribeDBClusterParameterGroups: operation(
      { ...page },
      { Marker: string, DBClusterParameterGroups: [as('DBClusterParameterGroup', clusterParameterGroup)] },
    ),
    ModifyDBClusterParameterGroup: operation({ ...clusterParameterGroupName, Parameters: parameters }, clusterParameterGroupName),
    ResetDBClusterParameterGroup: operation({ ...clusterParameterGroupName, Parameters: parameters }, clusterParameterGroupName),
    DeleteDBClusterParameterGroup: operation({ ...clusterParameterGroupName }),
    DescribeDBClusterParameters: operation({ ...clusterParameterGroupName, ...page }, { Parameters: parameters, Marker: string }),
    DescribeEngineDefaultClusterParameters: operation({ ...page }, { EngineDefaults: engineDefaults }),

    // Parameter groups of instances
    CreateDBParameterGroup: operation({ ...parameterGroupName }, { DBParameterGroup: parameterGroup }),
    CopyDBParameterGroup: operation({}, { DBParameterGroup: parameterGroup }),
    DescribeDBParameterGroups: operation({ ...page }, { Marker: string, DBParameterGroups: [as('DBParameterGroup', parameterGroup)] }),
    ModifyDBParameterGroup: operation({ ...parameterGroupName, Parameters: parameters }, parameterGroupName),
    ResetDBParameterGroup: operation({ ...parameterGroupName, Parameters: parameters }, parameterGroupName),
    DeleteDBParameterGroup: operation({ ...parameterGroupName }),
    DescribeDBParameters: operation({ ...parameterGroupName, ...page }, { Parameters: parameters, Marker: string }),
    DescribeEngineDefaultParameters: operation({ ...page }, { EngineDefaults: engineDefaults }),

    // Subnet groups
    CreateDBSubnetGroup: operation({ SubnetIds: subnetIds }, { DBSubnetGroup: subnetGroup }),
    DescribeDBSubnetGroups: operation({ ...page }, { Marker: string, DBSubnetGroups: [as('DBSubnetGroup', subnetGroup)] }),
    ModifyDBSubnetGroup: operation({ SubnetIds: subnetIds }, { DBSubnetGroup: subnetGroup }),
    DeleteDBSubnetGroup: operation({}),

    // Events, and who is told of them
    DescribeEvents: operation(
      { StartTime: timestamp, EndTime: timestamp, ...page },
      { Marker: string, Events: [as('Event', { Date: timestamp })] },
    ),
    DescribeEventCategories: operation({ Filters: filters }, { EventCategoriesMapList: [as('EventCategoriesMap', wrapper({}))] }),
    CreateEventSubscription: operation(
      {
        SubscriptionName: required,
        HintrelTopicTyx: required,
        SourceType: string,
        EventCategories: eventCategories,
        SourceIds: sourceIds,
        Enabled: boolean,
        Tags: tags,
      },
      { EventSubscription: eventSubscription },
    ),
    DescribeEventSubscriptions: operation(
      { ...page },
      { Marker: string, EventSubscriptionsList: [as('EventSubscription', eventSubscription)] },
    ),
    ModifyEventSubscription: operation({ ...subscriptionName }, { EventSubscription: eventSubscription }),
    AddSourceIdentifierToSubscription: operation({ ...subscriptionName }, { EventSubscription: eventSubscription }),
    RemoveSourceIdentifierFromSubscription: operation({ ...subscriptionName }, { EventSubscription: eventSubscription }),
    DeleteEventSubscription: operation({ ...subscriptionName }, { EventSubscription: eventSubscription }),

    // Maintenance
    DescribePendingMaintenanceActions: operation(
      { ...page },
      { PendingMaintenanceActions: [as('ResourcePendingMaintenanceActions', maintenanceActions)], Marker: string },
    ),
    ApplyPendingMaintenanceAction: operation(
      { ResourceIdentifier: required, ApplyAction: required, OptInType: required },
      { ResourcePendingMaintenanceActions: maintenanceActions },
    ),

    // Tags
    AddTagsToResource: operation({ ResourceName: required, Tags: required(tags) }),
    RemoveTagsFromResource: operation({ ResourceName: required, TagKeys: required([string]) }),
    ListTagsForResource: operation({ ResourceName: string, Filters: filters }, { TagList: tags }),
  },
);

/**
 * Each key must name an operation of the model and each plain string the response member that
 * holds its items. Two entries are objects: DescribeEngineDefaultParameters, because its token and
 * items lie under EngineDefaults, and ListTagsForResource, which has neither Marker nor MaxRecords
 * and so gives only the member with its items.
 */
export const pages = paging(
  { token: 'Marker', limit: 'MaxRecords' },
  {
    DescribeDBClusterEndpoints: 'DBClusterEndpoints',
    DescribeDBClusterParameterGroups: 'DBClusterParameterGroups',
    DescribeDBClusterParameters: 'Parameters',
    DescribeDBClusterSnapshots: 'DBClusterSnapshots',
    DescribeDBClusters: 'DBClusters',
    DescribeDBEngineVersions: 'DBEngineVersions',
    DescribeDBInstances: 'DBInstances',
    DescribeDBParameterGroups: 'DBParameterGroups',
    DescribeDBParameters: 'Parameters',
    DescribeDBSubnetGroups: 'DBSubnetGroups',
    DescribeEngineDefaultParameters: {
      input_token: 'Marker',
      output_token: 'EngineDefaults.Marker',
      limit_key: 'MaxRecords',
      result_key: 'EngineDefaults.Parameters',
    },
    DescribeEventSubscriptions: 'EventSubscriptionsList',
    DescribeEvents: 'Events',
    DescribeGlobalClusters: 'GlobalClusters',
    DescribeOrderableDBInstanceOptions: 'OrderableDBInstanceOptions',
    DescribePendingMaintenanceActions: 'PendingMaintenanceActions',
    ListTagsForResource: { result_key: 'TagList' },
  },
);

/**
 * Shared by both waiters: with the delay counted in seconds, 60 attempts spaced 30 apart give up
 * after about half an hour. A change here alters both.
 */
const polling = { delay: 30, maxAttempts: 60 };
/**
 * Picks one status from each entry of DBInstances in the response, so the matchers below work on a
 * list of statuses, not on a single value.
 */
const instanceStatus = 'DBInstances[].DBInstanceStatus';

/**
 * Success needs every listed instance to match, while failure needs only one. For
 * DBInstanceAvailable, the statuses 'available' and 'creating' together match neither rule, so
 * polling goes on, whereas 'available' and 'failed' end it as a failure. DBInstanceDeleted also
 * accepts the error DBInstanceNotFound, since an instance that is gone may no longer be described
 * at all. The status 'deleting' is in neither of its lists and so keeps it waiting, yet the same
 * status makes DBInstanceAvailable fail.
 */
export const waiters = {
  DBInstanceAvailable: waiter(
    'DescribeDBInstances',
    polling,
    success.all(instanceStatus, 'available'),
    failure.any(instanceStatus, 'deleted', 'deleting', 'failed', 'incompatible-restore', 'incompatible-parameters'),
  ),
  DBInstanceDeleted: waiter(
    'DescribeDBInstances',
    polling,
    success.all(instanceStatus, 'deleted'),
    success.error('DBInstanceNotFound'),
    failure.any(instanceStatus, 'creating', 'modifying', 'rebooting', 'resetting-master-credentials'),
  ),
};
