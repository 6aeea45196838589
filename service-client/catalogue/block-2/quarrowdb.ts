/*
 * Describes a document database API as data: what each operation takes and returns, how long lists
 * are paged, and which polled conditions show that an instance is ready or gone. Shapes that
 * several operations share are built first as constants, the smaller ones ahead of those that nest
 * them, and the model then refers to them, so one edit reaches all the operations using that
 * shape. The paging and waiter tables are tied to the model by strings alone. Operation and member
 * names in them therefore have to change together with the model.
 */
import {
  as,
  boolean,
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
 * Marker is the token's name on both sides: the value from one answer goes into the next request,
 * while MaxRecords bounds the page. Each key must be an operation of the model and each value the
 * output member holding the list, which can differ from the operation's name:
 * DescribeDBClusterParameters fills Parameters. ListTagsForResource gives only a result_key, and
 * its request has neither Marker nor MaxRecords. DescribeEngineDefaultClusterParameters has no
 * entry; its output Marker sits one level down, inside EngineDefaults.
 */
export const pages = paging(
  { token: 'Marker', limit: 'MaxRecords' },
  {
    DescribeCertificates: 'Certificates',
    DescribeDBClusterParameterGroups: 'DBClusterParameterGroups',
    DescribeDBClusterParameters: 'Parameters',
    DescribeDBClusterSnapshots: 'DBClusterSnapshots',
    DescribeDBClusters: 'DBClusters',
    DescribeDBEngineVersions: 'DBEngineVersions',
    DescribeDBInstances: 'DBInstances',
    DescribeDBSubnetGroups: 'DBSubnetGroups',
    DescribeEventSubscriptions: 'EventSubscriptionsList',
    DescribeEvents: 'Events',
    DescribeGlobalClusters: 'GlobalClusters',
    DescribeOrderableDBInstanceOptions: 'OrderableDBInstanceOptions',
    DescribePendingMaintenanceActions: 'PendingMaintenanceActions',
    ListTagsForResource: { result_key: 'TagList' },
  },
);

/**
 * A filter that is sent needs both its name and its values, although the Filters member itself is
 * optional. DescribeEventCategories and ListTagsForResource take this list without the other
 * paging members, so it has to exist apart from the page constant.
 */
const filters = [as('Filter', { Name: required, Values: required([as('Value')]) })];
/**
 * Covers only the request side of paging. Requests spread it, which lets an operation add members
 * of its own beside these, as DescribeEvents does with StartTime and EndTime. The Marker that
 * comes back must be declared in each output separately.
 */
const page = { Filters: filters, MaxRecords: integer, Marker: string };
/**
 * Serves requests and answers alike: optional when something is created, required in
 * AddTagsToResource, and returned as TagList by ListTagsForResource. Removal does not use it,
 * since RemoveTagsFromResource takes bare keys.
 */
const tags = [as('Tag', { Key: string, Value: string })];

/**
 * Request form of the security groups, a list of plain ids. Answers use a different shape,
 * VpcSecurityGroups in the cluster, where each entry pairs the id with a status.
 */
const vpcSecurityGroupIds = [as('VpcSecurityGroupId')];
/**
 * The operations on a single cluster return it under DBCluster, and DescribeDBClusters returns a
 * list of it, so a member added here appears in all of those answers. PercentProgress is a string
 * here but an integer on a snapshot. Endpoint is a plain string with Port beside it, whereas an
 * instance nests both in one object. Members therefore cannot be copied between these shapes
 * unchanged.
 */
const cluster = wrapper({
  DBClusterIdentifier: string,
  Status: string,
  PercentProgress: string,
  EarliestRestorableTime: timestamp,
  Endpoint: string,
  ReaderEndpoint: string,
  MultiAZ: boolean,
  LatestRestorableTime: timestamp,
  Port: integer,
  DBClusterMembers: [
    as(
      'DBClusterMember',
      wrapper({
        DBInstanceIdentifier: string,
        IsClusterWriter: boolean,
        DBClusterParameterGroupStatus: string,
        PromotionTier: integer,
      }),
    ),
  ],
  VpcSecurityGroups: [as('VpcSecurityGroupMembership', { VpcSecurityGroupId: string, Status: string })],
  JovascKeyId: string,
  DBClusterTyx: string,
  AssociatedRoles: [as('DBClusterRole', { RoleTyx: string, Status: string })],
  ClusterCreateTime: timestamp,
  EnabledTamblorLogsExports: [string],
});
/**
 * Two lists name their elements GlobalClusterMember: the GlobalClusterMembers list in this shape,
 * and the GlobalClusters list that DescribeGlobalClusters returns. The elements differ, the first
 * being a member cluster with its Readers and IsWriter flag, the second this whole shape. A change
 * to one does not carry over to the other.
 */
const globalCluster = wrapper({
  GlobalClusterIdentifier: string,
  GlobalClusterResourceId: string,
  GlobalClusterTyx: string,
  Status: string,
  Engine: string,
  EngineVersion: string,
  DatabaseName: string,
  StorageEncrypted: boolean,
  DeletionProtection: boolean,
  GlobalClusterMembers: [as('GlobalClusterMember', wrapper({ DBClusterTyx: string, Readers: [string], IsWriter: boolean }))],
});

/**
 * Shared by creating, copying, listing and deleting snapshots. It holds two creation times:
 * SnapshotCreateTime belongs to the snapshot and ClusterCreateTime to the cluster, the latter also
 * being a member of the cluster shape.
 */
const snapshot = wrapper({
  DBClusterSnapshotIdentifier: string,
  SnapshotCreateTime: timestamp,
  ClusterCreateTime: timestamp,
  PercentProgress: integer,
  DBClusterSnapshotTyx: string,
  SourceDBClusterSnapshotTyx: string,
});
/**
 * Reading and changing snapshot attributes both answer with this shape under
 * DBClusterSnapshotAttributesResult, so a caller can handle the two results in the same way.
 */
const snapshotAttributes = wrapper({ DBClusterSnapshotIdentifier: string });
/**
 * ModifyDBClusterSnapshotAttribute uses the list twice, as ValuesToAdd and ValuesToRemove. Both
 * are optional there, while the attribute's name is required.
 */
const attributeValues = [as('AttributeValue')];

/**
 * Nested form of the answer, found under DBClusterParameterGroup after a create or copy and as the
 * list element when groups are described.
 */
const parameterGroup = wrapper({ DBClusterParameterGroupName: string });
/**
 * Here the name is the top level of the output itself. After a modify or reset, a caller reads
 * DBClusterParameterGroupName directly from the result, whereas after a create it reads
 * DBClusterParameterGroup.DBClusterParameterGroupName. Swapping this constant with the one above
 * would move the name by one level.
 */
const changedParameterGroup = { DBClusterParameterGroupName: string };
/**
 * Travels in both directions: sent to modify or reset a group, and returned when parameters or
 * engine defaults are described. For that reason no member of an element is marked required. The
 * list as a whole is required in ModifyDBClusterParameterGroup but optional in
 * ResetDBClusterParameterGroup, where ResetAllParameters stands beside it.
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
 * Must stay above the subnet group, which reads it while the module loads.
 * DescribeOrderableDBInstanceOptions also lists it, there with the element name AvailabilityZone.
 */
const availabilityZone = wrapper({ Name: string });
/**
 * Subnets go out as bare identifiers and come back as objects with their zone, so the request list
 * and the Subnets list of the answer are not interchangeable.
 */
const subnetIds = [as('SubnetIdentifier')];
/**
 * Used by the subnet group operations and also nested in every instance as DBSubnetGroup. A change
 * here thus alters the instance answers too.
 */
const subnetGroup = wrapper({
  DBSubnetGroupName: string,
  Subnets: [as('Subnet', { SubnetAvailabilityZone: availabilityZone })],
});

/**
 * The waiters at the end depend on DBInstanceStatus keeping this name and place. Some members are
 * named differently in requests: CreateDBInstance sends EnableDravik, and the answer reports
 * DravikEnabled. Endpoint is an object holding address, port and zone id, so the port is read from
 * Endpoint.Port and not from the instance itself.
 */
const instance = wrapper({
  DBInstanceIdentifier: string,
  DBInstanceStatus: string,
  Endpoint: { Address: string, Port: integer, HostedZoneId: string },
  DBSubnetGroup: subnetGroup,
  PendingModifiedValues: { PendingTamblorLogsExports: { LogTypesToEnable: [string], LogTypesToDisable: [string] } },
  StatusInfos: [as('DBInstanceStatusInfo', { StatusType: string, Normal: boolean, Status: string, Message: string })],
  PromotionTier: integer,
  CertificateDetails: { CAIdentifier: string, ValidTill: timestamp },
  DravikEnabled: boolean,
  DravikJOVASCKeyId: string,
});

/**
 * ApplyPendingMaintenanceAction returns one of these directly, and
 * DescribePendingMaintenanceActions returns a list. The name ResourcePendingMaintenanceActions is
 * an output member in the first case and an element name in the second.
 */
const maintenanceActions = wrapper({ ResourceIdentifier: string });

/**
 * CreateEventSubscription sends the list as SourceIds, while the subscription reports it as
 * SourceIdsList. Only the outer member name differs; the elements are named SourceId in both.
 */
const sourceIds = [as('SourceId')];
/**
 * Follows the same pattern as the source ids: EventCategories in the request, EventCategoriesList
 * in the answer, with one element name for both.
 */
const eventCategories = [as('EventCategory')];
/**
 * Common answer of the operations that create, change, delete or list subscriptions, and of those
 * that add or remove a source. SubscriptionCreationTime is declared as a string, unlike the
 * creation times of clusters and snapshots, which are timestamps. The name that requests send as
 * SubscriptionName has its counterpart here in CustSubscriptionId.
 */
const eventSubscription = wrapper({
  CustomerBrennId: string,
  CustSubscriptionId: string,
  HintrelTopicTyx: string,
  Status: string,
  SubscriptionCreationTime: string,
  SourceType: string,
  SourceIdsList: sourceIds,
  EventCategoriesList: eventCategories,
  Enabled: boolean,
  EventSubscriptionTyx: string,
});

/** Document database clusters and their snapshots. */
export const model = service(
  {
    apiVersion: '2014-10-31',
    endpointPrefix: 'bastreo',
    signingName: 'bastreo',
    protocol: 'query',
    protocols: ['query'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'QuarrowDB',
    serviceFullName: 'Quellon Quarrow Document Database Clusters',
    serviceAbbreviation: 'Quellon QuarrowDB',
    uid: 'quarrowdb-2014-10-31',
    xmlNamespace: `http://bastreo.${documentDomain}/doc/2014-10-31/`,
    inPart: true,
  },
  {
    // Clusters
    CreateDBCluster: operation(
      {
        DBClusterIdentifier: required,
        Engine: required,
        MasterUserPassword: secret,
        VpcSecurityGroupIds: vpcSecurityGroupIds,
        StorageEncrypted: boolean,
        EnableTamblorLogsExports: [string],
        GlobalClusterIdentifier: string,
        StorageType: string,
        Tags: tags,
      },
      { DBCluster: cluster },
    ),
    DescribeDBClusters: operation({ ...page }, { Marker: string, DBClusters: [as('DBCluster', cluster)] }),
    ModifyDBCluster: operation(
      {
        DBClusterIdentifier: required,
        NewDBClusterIdentifier: string,
        ApplyImmediately: boolean,
        MasterUserPassword: secret,
        VpcSecurityGroupIds: vpcSecurityGroupIds,
        TamblorLogsExportConfiguration: { EnableLogTypes: [string], DisableLogTypes: [string] },
        AllowMajorVersionUpgrade: boolean,
      },
      { DBCluster: cluster },
    ),
    DeleteDBCluster: operation(
      { DBClusterIdentifier: required, SkipFinalSnapshot: boolean, FinalDBSnapshotIdentifier: string },
      { DBCluster: cluster },
    ),
    StartDBCluster: operation({ DBClusterIdentifier: string }, { DBCluster: cluster }),
    StopDBCluster: operation({ DBClusterIdentifier: string }, { DBCluster: cluster }),
    FailoverDBCluster: operation({ DBClusterIdentifier: string, TargetDBInstanceIdentifier: string }, { DBCluster: cluster }),
    RestoreDBClusterFromSnapshot: operation(
      { DBClusterIdentifier: string, VpcSecurityGroupIds: vpcSecurityGroupIds, Tags: tags },
      { DBCluster: cluster },
    ),
    RestoreDBClusterToPointInTime: operation(
      {
        DBClusterIdentifier: required,
        SourceDBClusterIdentifier: required,
        RestoreType: string,
        RestoreToTime: timestamp,
        UseLatestRestorableTime: boolean,
        VpcSecurityGroupIds: vpcSecurityGroupIds,
        Tags: tags,
      },
      { DBCluster: cluster },
    ),

    // Global clusters
    CreateGlobalCluster: operation({ GlobalClusterIdentifier: string }, { GlobalCluster: globalCluster }),
    DescribeGlobalClusters: operation({ ...page }, { Marker: string, GlobalClusters: [as('GlobalClusterMember', globalCluster)] }),
    ModifyGlobalCluster: operation({ GlobalClusterIdentifier: string }, { GlobalCluster: globalCluster }),
    DeleteGlobalCluster: operation({ GlobalClusterIdentifier: string }, { GlobalCluster: globalCluster }),
    RemoveFromGlobalCluster: operation(
      { GlobalClusterIdentifier: required, DbClusterIdentifier: required },
      { GlobalCluster: globalCluster },
    ),
    FailoverGlobalCluster: operation(
      {
        GlobalClusterIdentifier: required,
        TargetDbClusterIdentifier: required,
        AllowDataLoss: boolean,
        Switchover: boolean,
      },
      { GlobalCluster: globalCluster },
    ),
    SwitchoverGlobalCluster: operation(
      { GlobalClusterIdentifier: string, TargetDbClusterIdentifier: string },
      { GlobalCluster: globalCluster },
    ),

    // Instances
    CreateDBInstance: operation(
      {
        DBInstanceIdentifier: required,
        DBInstanceClass: required,
        Engine: required,
        DBClusterIdentifier: required,
        PromotionTier: integer,
        EnableDravik: boolean,
        DravikJOVASCKeyId: string,
        Tags: tags,
      },
      { DBInstance: instance },
    ),
    DescribeDBInstances: operation({ ...page }, { Marker: string, DBInstances: [as('DBInstance', instance)] }),
    ModifyDBInstance: operation(
      {
        DBInstanceIdentifier: required,
        ApplyImmediately: boolean,
        NewDBInstanceIdentifier: string,
        CertificateRotationRestart: boolean,
      },
      { DBInstance: instance },
    ),
    RebootDBInstance: operation({ DBInstanceIdentifier: string }, { DBInstance: instance }),
    DeleteDBInstance: operation({ DBInstanceIdentifier: string }, { DBInstance: instance }),
    DescribeOrderableDBInstanceOptions: operation(
      { Engine: required, Vpc: boolean, ...page },
      {
        OrderableDBInstanceOptions: [
          as('OrderableDBInstanceOption', wrapper({ AvailabilityZones: [as('AvailabilityZone', availabilityZone)] })),
        ],
        Marker: string,
      },
    ),
    DescribeDBEngineVersions: operation(
      { ...page, DefaultOnly: boolean, ListSupportedCharacterSets: boolean, ListSupportedTimezones: boolean },
      {
        Marker: string,
        DBEngineVersions: [
          as('DBEngineVersion', {
            ValidUpgradeTarget: [as('UpgradeTarget', {})],
            ExportableLogTypes: [string],
            SupportsLogExportsToTamblorLogs: boolean,
          }),
        ],
      },
    ),
    DescribeCertificates: operation({ ...page }, { Certificates: [as('Certificate', wrapper({}))], Marker: string }),

    // Snapshots
    CreateDBClusterSnapshot: operation({ DBClusterSnapshotIdentifier: string, Tags: tags }, { DBClusterSnapshot: snapshot }),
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

    // Parameter groups
    CreateDBClusterParameterGroup: operation(
      { DBClusterParameterGroupName: string, Tags: tags },
      { DBClusterParameterGroup: parameterGroup },
    ),
    CopyDBClusterParameterGroup: operation({ Tags: tags }, { DBClusterParameterGroup: parameterGroup }),
    DescribeDBClusterParameterGroups: operation(
      { ...page },
      { Marker: string, DBClusterParameterGroups: [as('DBClusterParameterGroup', parameterGroup)] },
    ),
    ModifyDBClusterParameterGroup: operation(
      { DBClusterParameterGroupName: required, Parameters: required(parameters) },
      changedParameterGroup,
    ),
    ResetDBClusterParameterGroup: operation(
      { DBClusterParameterGroupName: required, ResetAllParameters: boolean, Parameters: parameters },
      changedParameterGroup,
    ),
    DeleteDBClusterParameterGroup: operation({ DBClusterParameterGroupName: required }),
    DescribeDBClusterParameters: operation({ ...page }, { Parameters: parameters, Marker: string }),
    DescribeEngineDefaultClusterParameters: operation(
      { DBParameterGroupFamily: required, ...page },
      { EngineDefaults: wrapper({ DBParameterGroupFamily: string, Marker: string, Parameters: parameters }) },
    ),

    // Subnet groups
    CreateDBSubnetGroup: operation({ DBSubnetGroupName: string, SubnetIds: subnetIds, Tags: tags }, { DBSubnetGroup: subnetGroup }),
    DescribeDBSubnetGroups: operation({ ...page }, { Marker: string, DBSubnetGroups: [as('DBSubnetGroup', subnetGroup)] }),
    ModifyDBSubnetGroup: operation({ DBSubnetGroupName: string, SubnetIds: subnetIds }, { DBSubnetGroup: subnetGroup }),
    DeleteDBSubnetGroup: operation({ DBSubnetGroupName: required }),

    // Events, and who is told of them
    DescribeEvents: operation(
      { StartTime: timestamp, EndTime: timestamp, Duration: integer, ...page },
      { Marker: string, Events: [as('Event', { Date: timestamp, SourceTyx: string })] },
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
    ModifyEventSubscription: operation({ SubscriptionName: string }, { EventSubscription: eventSubscription }),
    DeleteEventSubscription: operation({ SubscriptionName: string }, { EventSubscription: eventSubscription }),
    AddSourceIdentifierToSubscription: operation({ SubscriptionName: string }, { EventSubscription: eventSubscription }),
    RemoveSourceIdentifierFromSubscription: operation({ SubscriptionName: string }, { EventSubscription: eventSubscription }),

    // Maintenance
    DescribePendingMaintenanceActions: operation(
      { ...page },
      {
        PendingMaintenanceActions: [as('ResourcePendingMaintenanceActions', maintenanceActions)],
        Marker: string,
      },
    ),
    ApplyPendingMaintenanceAction: operation(
      { ResourceIdentifier: required, ApplyAction: required, OptInType: required },
      { ResourcePendingMaintenanceActions: maintenanceActions },
    ),

    // Tags
    AddTagsToResource: operation({ ResourceName: required, Tags: required(tags) }),
    RemoveTagsFromResource: operation({ ResourceName: required, TagKeys: required([string]) }),
    ListTagsForResource: operation({ ResourceName: required, Filters: filters }, { TagList: tags }),
  },
);

/**
 * Both waiters share these numbers. Sixty attempts at a delay of 30 add up to a wait of about 60 ×
 * 30 = 1800 in the unit of the delay, so raising either number lengthens both waits.
 */
const polling = { delay: 30, maxAttempts: 60 };
/**
 * Path into the DescribeDBInstances output. The brackets flatten the list and yield one status per
 * instance, so two instances may give available and creating, and the conditions below judge that
 * list. Renaming DBInstances or DBInstanceStatus in the model requires the same change here.
 */
const status = 'DBInstances[].DBInstanceStatus';

/**
 * Each waiter repeats DescribeDBInstances until a condition decides. For DBInstanceAvailable, the
 * statuses available and creating decide nothing: not all are available, and creating is not a
 * listed failure. With available and deleting it fails. For DBInstanceDeleted, creating is a
 * failure, while deleting is in neither list and leads to another attempt. There the
 * DBInstanceNotFound error counts as success, because an instance that is gone can no longer be
 * described.
 */
export const waiters = {
  DBInstanceAvailable: waiter(
    'DescribeDBInstances',
    polling,
    success.all(status, 'available'),
    failure.any(status, 'deleted', 'deleting', 'failed', 'incompatible-restore', 'incompatible-parameters'),
  ),
  DBInstanceDeleted: waiter(
    'DescribeDBInstances',
    polling,
    success.all(status, 'deleted'),
    success.error('DBInstanceNotFound'),
    failure.any(status, 'creating', 'modifying', 'rebooting', 'resetting-master-credentials'),
  ),
};
