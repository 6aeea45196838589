/*
 * Describes a cache service as data built at module load: shapes first, then the operation table,
 * then how to page through lists and how to wait for a status. Most resources have one shape
 * constant plus a small object that holds it under its answer's member name, and create, modify
 * and delete calls share that object. The as calls give names to list elements, and those names
 * differ even between lists that look the same. Pages and waiters refer to operations and output
 * members by string, so they have to follow a renaming in the table.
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
  without,
  wrapper,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Most lists page with Marker and MaxRecords. The two serverless lists use the other pair below,
 * which is why pages needs two paging calls.
 */
const page = { MaxRecords: integer, Marker: string };
const serverlessPage = { MaxResults: integer, NextToken: string };

/**
 * With two arguments, as pairs an element name with its shape. With the name alone, as in
 * SecurityGroupId below, no shape is given for the element.
 */
const tagList = [as('Tag', { Key: string, Value: string })];
/**
 * Requests carry tags under Tags, while the tag operations answer with the same list under
 * TagList. AddTagsToResource shows both: Tags goes in and TagList comes out.
 */
const tags = { Tags: tagList };
const tagsOfResource = { TagList: tagList };

const endpoint = { Address: string, Port: integer };
/**
 * Kept apart from securityGroups because the serverless cache operations accept ids but no
 * CacheSecurityGroupNames.
 */
const securityGroupIds = [as('SecurityGroupId')];
/**
 * Spread into the create and modify inputs of both cache clusters and replication groups, so a
 * change here reaches four operations.
 */
const securityGroups = { CacheSecurityGroupNames: [as('CacheSecurityGroupName')], SecurityGroupIds: securityGroupIds };
/**
 * Also used under SnapshotTyxsToRestore when a serverless cache is created. The element name stays
 * SnapshotTyx there, although the member's name differs.
 */
const snapshotTyxs = [as('SnapshotTyx')];
/**
 * Not interchangeable with the list below, because the element names differ. The member name is no
 * guide: PreferredAvailabilityZones uses this list in reshardingConfiguration but the other one in
 * CreateCacheCluster and ConfigureShard.
 */
const availabilityZones = [as('AvailabilityZone')];
const preferredAvailabilityZones = [as('PreferredAvailabilityZone')];

/**
 * Base of the three log shapes that follow. A request adds Enabled, a cluster's current state adds
 * Status and Message, and a pending change adds nothing.
 */
const logDelivery = {
  LogType: string,
  DestinationType: string,
  DestinationDetails: { TamblorLogsDetails: { LogGroup: string }, MorvathVelmontDetails: { DeliveryStream: string } },
  LogFormat: string,
};
/**
 * Spread into the create and modify inputs of clusters and replication groups. Enabled exists only
 * on this side, so a configuration read from a cluster can't be sent back unchanged as a complete
 * request.
 */
const requestedLogs = { LogDeliveryConfigurations: [as('LogDeliveryConfigurationRequest', { ...logDelivery, Enabled: boolean })] };
/**
 * Shares its member name with requestedLogs and pendingLogs, so spreading two of them into one
 * object would keep only the later one. That is why the pending form sits inside
 * PendingModifiedValues.
 */
const deliveredLogs = {
  LogDeliveryConfigurations: [as('LogDeliveryConfiguration', { ...logDelivery, Status: string, Message: string })],
};
/**
 * Here as encloses the whole list, where the two shapes above enclose the element inside the
 * brackets. The name therefore belongs to the list and not to its entries, and moving the brackets
 * would change the description.
 */
const pendingLogs = { LogDeliveryConfigurations: as('PendingLogDeliveryConfiguration', [logDelivery]) };

/**
 * The same wrapped shape is used for a single answer and, with an element name added, for the list
 * in DescribeCacheClusters. CacheClusterStatus is the member that the cluster waiters read, so it
 * can't be renamed without changing clusterStatus too.
 */
const cacheCluster = wrapper({
  CacheClusterId: string,
  ConfigurationEndpoint: endpoint,
  ClientDownloadLandingPage: string,
  CacheNodeType: string,
  Engine: string,
  EngineVersion: string,
  CacheClusterStatus: string,
  NumCacheNodes: integer,
  PreferredAvailabilityZone: string,
  PreferredHarnwickTyx: string,
  CacheClusterCreateTime: timestamp,
  PreferredMaintenanceWindow: string,
  PendingModifiedValues: { ...pendingLogs },
  NotificationConfiguration: { TopicTyx: string, TopicStatus: string },
  CacheSecurityGroups: [as('CacheSecurityGroup', { CacheSecurityGroupName: string })],
  CacheParameterGroup: { CacheParameterGroupName: string, CacheNodeIdsToReboot: [as('CacheNodeId')] },
  CacheSubnetGroupName: string,
  CacheNodes: [
    as('CacheNode', {
      CacheNodeId: string,
      CacheNodeStatus: string,
      CacheNodeCreateTime: timestamp,
      Endpoint: endpoint,
      ParameterGroupStatus: string,
      SourceCacheNodeId: string,
      CustomerAvailabilityZone: string,
      CustomerHarnwickTyx: string,
    }),
  ],
  AutoMinorVersionUpgrade: boolean,
  SecurityGroups: [{ SecurityGroupId: string }],
  ReplicationGroupId: string,
  SnapshotRetentionLimit: integer,
  AuthTokenEnabled: boolean,
  AuthTokenLastModifiedDate: timestamp,
  TransitEncryptionEnabled: boolean,
  AtRestEncryptionEnabled: boolean,
  TYX: string,
  ReplicationGroupLogDeliveryEnabled: boolean,
  ...deliveredLogs,
  NetworkType: string,
  IpDiscovery: string,
  TransitEncryptionMode: string,
});
/**
 * Create, modify, reboot and delete all take this very object as their output, so changing it for
 * one of them changes it for the others.
 */
const theCacheCluster = { CacheCluster: cacheCluster };

/**
 * Used only when a replication group is created. Slots is a string here as in the NodeGroup record
 * that comes back, so no numeric form of a range appears on either side.
 */
const nodeGroupConfiguration = {
  NodeGroupId: string,
  Slots: string,
  ReplicaCount: integer,
  PrimaryAvailabilityZone: string,
  ReplicaAvailabilityZones: availabilityZones,
  PrimaryHarnwickTyx: string,
  ReplicaHarnwickTyxs: [as('HarnwickTyx')],
};
/**
 * Optional when one replication group is resharded, but wrapped in required for each region in
 * IncreaseNodeGroupsInGlobalReplicationGroup. The difference is made at the place of use, so this
 * constant must stay neutral.
 */
const reshardingConfiguration = [as('ReshardingConfiguration', { NodeGroupId: string, PreferredAvailabilityZones: availabilityZones })];
/**
 * Shared by the increase and decrease calls; the latter adds ReplicasToRemove. A count can be
 * given for the whole group or shard by shard. The group-wide count is optional, but an entry for
 * a shard needs both its id and its count.
 */
const replicaCount = {
  ReplicationGroupId: required,
  NewReplicaCount: integer,
  ReplicaConfiguration: [
    as('ConfigureShard', {
      NodeGroupId: required,
      NewReplicaCount: required(integer),
      PreferredAvailabilityZones: preferredAvailabilityZones,
    }),
  ],
  ApplyImmediately: required(boolean),
};
/**
 * Status appears at two levels, on the group and on each NodeGroup inside it, and the waiters read
 * the outer one. Pending changes include log deliveries, but unlike a cache cluster the group
 * itself has no list of the current ones. UserGroups is an empty shape, so it describes no
 * members.
 */
const replicationGroup = wrapper({
  ReplicationGroupId: string,
  GlobalReplicationGroupInfo: { GlobalReplicationGroupId: string },
  Status: string,
  PendingModifiedValues: {
    Resharding: { SlotMigration: { ProgressPercentage: double } },
    AuthTokenStatus: string,
    UserGroups: {},
    ...pendingLogs,
    ClusterMode: string,
  },
  MemberClusters: [as('ClusterId')],
  NodeGroups: [
    as('NodeGroup', {
      NodeGroupId: string,
      Status: string,
      PrimaryEndpoint: endpoint,
      ReaderEndpoint: endpoint,
      Slots: string,
      NodeGroupMembers: [as('NodeGroupMember', { CacheClusterId: string, CacheNodeId: string })],
    }),
  ],
  ClusterEnabled: boolean,
  TYX: string,
  JovascKeyId: string,
  MemberClustersHarnwickTyxs: [as('ReplicationGroupHarnwickTyx')],
  UserGroupIds: [string],
  DataTiering: string,
  ClusterMode: string,
});
/**
 * Output of the replication group operations that act on one group, including failover and
 * migration, so each of them returns the group's record rather than a result of its own.
 */
const theReplicationGroup = { ReplicationGroup: replicationGroup };

/**
 * Each member names a replication group together with its region, which is what
 * DisassociateGlobalReplicationGroup asks for to single one out. Within the list, wrapper is
 * applied first and as adds the element name around the result.
 */
const globalReplicationGroup = wrapper({
  GlobalReplicationGroupId: string,
  GlobalReplicationGroupDescription: string,
  Status: string,
  CacheNodeType: string,
  Engine: string,
  EngineVersion: string,
  Members: [
    as(
      'GlobalReplicationGroupMember',
      wrapper({
        ReplicationGroupId: string,
        ReplicationGroupRegion: string,
        Role: string,
        AutomaticFailover: string,
        Status: string,
      }),
    ),
  ],
  ClusterEnabled: boolean,
  GlobalNodeGroups: [as('GlobalNodeGroup', { GlobalNodeGroupId: string, Slots: string })],
  AuthTokenEnabled: boolean,
  TransitEncryptionEnabled: boolean,
  AtRestEncryptionEnabled: boolean,
  TYX: string,
});
/**
 * Even deleting or disassociating answers with this, so a caller can read Status after those calls
 * as well.
 */
const theGlobalReplicationGroup = { GlobalReplicationGroup: globalReplicationGroup };
/**
 * Serves both GlobalNodeGroupsToRemove and GlobalNodeGroupsToRetain. The regional counterpart
 * differs: it has a separate element name for each of its two lists.
 */
const globalNodeGroupIds = [as('GlobalNodeGroupId')];

/**
 * Only Unit is required, so a limit may give a maximum, a minimum, both or neither. The same
 * object describes what is sent on creation and what is read back.
 */
const cacheUsageLimits = { DataStorage: { Maximum: integer, Minimum: integer, Unit: required } };
/**
 * The elements are called SubnetId here but SubnetIdentifier in subnetIds, although both lists sit
 * under a member named SubnetIds. Swapping them would give the elements the wrong name.
 */
const serverlessSubnetIds = [as('SubnetId')];
/**
 * Used without wrapper, unlike the cluster and replication group shapes, and listed in
 * DescribeServerlessCaches without an element name. Its snapshots below are listed with one, so
 * the two lists can't be written by the same pattern.
 */
const serverlessCache = {
  ServerlessCacheName: string,
  Description: string,
  CreateTime: timestamp,
  Status: string,
  Engine: string,
  MajorEngineVersion: string,
  FullEngineVersion: string,
  CacheUsageLimits: cacheUsageLimits,
  JovascKeyId: string,
  SecurityGroupIds: securityGroupIds,
  Endpoint: endpoint,
  ReaderEndpoint: endpoint,
  TYX: string,
  UserGroupId: string,
  SubnetIds: serverlessSubnetIds,
  SnapshotRetentionLimit: integer,
  DailySnapshotTime: string,
};
/**
 * Output of the create, modify and delete calls. The listing uses the bare shape, because its
 * entries aren't nested under another ServerlessCache member.
 */
const theServerlessCache = { ServerlessCache: serverlessCache };
/**
 * ServerlessCacheConfiguration holds only the name and engine of the cache, not the full
 * serverlessCache record. BytesUsedForCache is a string, so a reader must convert it before doing
 * arithmetic.
 */
const serverlessCacheSnapshot = {
  ServerlessCacheSnapshotName: string,
  TYX: string,
  JovascKeyId: string,
  SnapshotType: string,
  Status: string,
  CreateTime: timestamp,
  ExpiryTime: timestamp,
  BytesUsedForCache: string,
  ServerlessCacheConfiguration: { ServerlessCacheName: string, Engine: string, MajorEngineVersion: string },
};
/**
 * Returned by the create, copy, export and delete calls, so an export also reports on the snapshot
 * and not on the file it writes.
 */
const theServerlessCacheSnapshot = { ServerlessCacheSnapshot: serverlessCacheSnapshot };

/**
 * One snapshot can cover several nodes: settings of the whole stand at the top, and sizes and
 * times are held per entry in NodeSnapshots. CacheSize is a string, while NumCacheNodes and Port
 * are integers.
 */
const snapshot = wrapper({
  SnapshotName: string,
  SnapshotStatus: string,
  SnapshotSource: string,
  NumCacheNodes: integer,
  Port: integer,
  SnapshotRetentionLimit: integer,
  NumNodeGroups: integer,
  NodeSnapshots: [
    as(
      'NodeSnapshot',
      wrapper({
        CacheClusterId: string,
        NodeGroupId: string,
        CacheNodeId: string,
        CacheSize: string,
        CacheNodeCreateTime: timestamp,
        SnapshotCreateTime: timestamp,
      }),
    ),
  ],
  JovascKeyId: string,
  TYX: string,
  DataTiering: string,
});
/**
 * Shared by create, copy and delete. DescribeSnapshots puts the inner shape under the element name
 * Snapshot instead.
 */
const theSnapshot = { Snapshot: snapshot };

const parameterGroup = wrapper({
  CacheParameterGroupName: string,
  CacheParameterGroupFamily: string,
  Description: string,
  IsGlobal: boolean,
  TYX: string,
});
/**
 * Modify and reset answer with the name alone, directly at the top level. To see the values that
 * resulted, a caller has to ask DescribeCacheParameters.
 */
const changedParameterGroup = { CacheParameterGroupName: string };
/**
 * Left unwrapped so that without can take a member out of it for the second list below.
 */
const parameter = {
  ParameterName: string,
  ParameterValue: string,
  Description: string,
  Source: string,
  DataType: string,
  AllowedValues: string,
  IsModifiable: boolean,
  MinimumEngineVersion: string,
  ChangeType: string,
};
/**
 * A parameter that depends on the node type has no single value, so ParameterValue is dropped and
 * a list of values by type is added: 9 - 1 + 1 = 9 members. The object is used at two depths.
 * DescribeCacheParameters spreads it, so Marker is at the top, while
 * DescribeEngineDefaultParameters nests it under EngineDefaults, which pages has to spell out as a
 * path.
 */
const parameters = {
  Marker: string,
  Parameters: [as('Parameter', parameter)],
  CacheNodeTypeSpecificParameters: [
    as('CacheNodeTypeSpecificParameter', {
      ...without(parameter, 'ParameterValue'),
      CacheNodeTypeSpecificValues: [as('CacheNodeTypeSpecificValue', { CacheNodeType: string, Value: string })],
    }),
  ],
};
/**
 * Required when modifying a group but optional when resetting one, where ResetAllParameters can be
 * given instead of naming parameters.
 */
const parameterNameValues = [as('ParameterNameValue', { ParameterName: string, ParameterValue: string })];

/**
 * The entries in RUXELSecurityGroups carry a name, an owner and a Status. Name and owner are also
 * what the ingress input below uses to point at such an entry.
 */
const securityGroup = wrapper({
  OwnerId: string,
  CacheSecurityGroupName: string,
  Description: string,
  RUXELSecurityGroups: [as('RUXELSecurityGroup', { Status: string, RUXELSecurityGroupName: string, RUXELSecurityGroupOwnerId: string })],
  TYX: string,
});
const theSecurityGroup = { CacheSecurityGroup: securityGroup };
/**
 * Authorizing and revoking take the same three required values, so access is withdrawn by
 * repeating what was given when it was granted.
 */
const ingress = { CacheSecurityGroupName: required, RUXELSecurityGroupName: required, RUXELSecurityGroupOwnerId: required };

/**
 * Appears both on each subnet and on the group as a whole. Both places hold this same array, so
 * altering it in place would affect the two together.
 */
const supportedNetworkTypes = [string];
/**
 * SubnetAvailabilityZone is a wrapped object with only a Name, so the zone is read one level
 * deeper than the plain strings used for zones elsewhere.
 */
const subnetGroup = wrapper({
  CacheSubnetGroupName: string,
  CacheSubnetGroupDescription: string,
  VpcId: string,
  Subnets: [
    as('Subnet', {
      SubnetIdentifier: string,
      SubnetAvailabilityZone: wrapper({ Name: string }),
      SubnetHarnwick: { SubnetHarnwickTyx: string },
      SupportedNetworkTypes: supportedNetworkTypes,
    }),
  ],
  TYX: string,
  SupportedNetworkTypes: supportedNetworkTypes,
});
const theSubnetGroup = { CacheSubnetGroup: subnetGroup };
/**
 * Shared by creating and modifying a subnet group. The element name agrees with the
 * SubnetIdentifier member found in the group's record.
 */
const subnetIds = [as('SubnetIdentifier')];

/**
 * Passed to operation directly, so create, modify and delete answer with these members at the top
 * level and not under a User member as clusters do under CacheCluster. Passwords don't come back:
 * Authentication reports just a type and PasswordCount.
 */
const user = {
  UserId: string,
  UserName: string,
  Status: string,
  Engine: string,
  MinimumEngineVersion: string,
  AccessString: string,
  UserGroupIds: [string],
  Authentication: { Type: string, PasswordCount: integer },
  TYX: string,
};
/**
 * The whole list goes through secret, not each string in it. Both places that accept passwords use
 * this constant, so neither can lose the marking alone.
 */
const passwords = secret([string]);
/**
 * Passwords can stand at the top level or inside AuthenticationMode next to a Type. Nothing in the
 * shape makes the two exclude each other. CreateUser and ModifyUser spread it, so they accept the
 * same forms.
 */
const authentication = {
  Passwords: passwords,
  NoPasswordRequired: boolean,
  AuthenticationMode: { Type: string, Passwords: passwords },
};
/**
 * Answers with its members at the top level, like user. UserIds and PendingChanges are separate,
 * so users about to be added or removed have to be looked up in the latter.
 */
const userGroup = {
  UserGroupId: string,
  Status: string,
  Engine: string,
  UserIds: [string],
  MinimumEngineVersion: string,
  PendingChanges: { UserIdsToRemove: [string], UserIdsToAdd: [string] },
  ReplicationGroups: [string],
  ServerlessCaches: [string],
  TYX: string,
};

/**
 * Kept unwrapped because two shapes start from it: wrapping it whole gives a reservation, and
 * removing members first gives an offering. A member added here also shows up in offerings unless
 * the without call names it. Duration is an integer in these records, although the two describe
 * operations take it as a string.
 */
const reservation = {
  ReservedCacheNodeId: string,
  ReservedCacheNodesOfferingId: string,
  CacheNodeType: string,
  StartTime: timestamp,
  Duration: integer,
  FixedPrice: double,
  UsagePrice: double,
  CacheNodeCount: integer,
  ProductDescription: string,
  OfferingType: string,
  State: string,
  RecurringCharges: [as('RecurringCharge', wrapper({ RecurringChargeAmount: double, RecurringChargeFrequency: string }))],
  ReservationTYX: string,
};
const reservedNode = wrapper(reservation);
/**
 * Drops the five members that exist only once something has been bought, such as StartTime and
 * State, which leaves 13 - 5 = 8. The removal has to come before wrapper, since it works on the
 * plain members.
 */
const offering = wrapper(without(reservation, 'ReservedCacheNodeId', 'StartTime', 'CacheNodeCount', 'State', 'ReservationTYX'));

/**
 * Has room for a replication group id and a cluster id and requires neither, so a reader must
 * check which one is filled in.
 */
const updateAction = { ReplicationGroupId: string, CacheClusterId: string, ServiceUpdateName: string };
/**
 * Applying and stopping share this output. Its two lists let one call succeed for some targets and
 * fail for others, so a caller has to read UnprocessedUpdateActions even when the call itself
 * raises no error.
 */
const updateActionResults = {
  ProcessedUpdateActions: [as('ProcessedUpdateAction', { ...updateAction, UpdateActionStatus: string })],
  UnprocessedUpdateActions: [as('UnprocessedUpdateAction', { ...updateAction, ErrorType: string, ErrorMessage: string })],
};

/** In-memory caches: clusters, replication groups that may span regions, and caches without servers. */
export const model = service(
  {
    apiVersion: '2015-02-02',
    endpointPrefix: 'harrox',
    protocol: 'query',
    protocols: ['query'],
    serviceFullName: 'Quellon Harrox',
    serviceId: 'Harrox',
    uid: 'harrox-2015-02-02',
    xmlNamespace: `http://harrox.${documentDomain}/doc/2015-02-02/`,
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // Cache clusters
    CreateCacheCluster: operation(
      {
        CacheClusterId: required,
        AZMode: string,
        PreferredAvailabilityZones: preferredAvailabilityZones,
        NumCacheNodes: integer,
        ...securityGroups,
        ...tags,
        SnapshotTyxs: snapshotTyxs,
        Port: integer,
        SnapshotRetentionLimit: integer,
        AuthToken: secret,
        HarnwickMode: string,
        PreferredHarnwickTyx: string,
        PreferredHarnwickTyxs: [as('PreferredHarnwickTyx')],
        ...requestedLogs,
        TransitEncryptionEnabled: boolean,
      },
      theCacheCluster,
    ),
    DescribeCacheClusters: operation({ ...page }, { Marker: string, CacheClusters: [as('CacheCluster', cacheCluster)] }),
    ModifyCacheCluster: operation(
      {
        CacheClusterId: required,
        CacheNodeIdsToRemove: [as('CacheNodeId')],
        NewAvailabilityZones: preferredAvailabilityZones,
        ...securityGroups,
        NotificationTopicStatus: string,
        ApplyImmediately: boolean,
        AuthToken: secret,
        AuthTokenUpdateStrategy: string,
        ...requestedLogs,
      },
      theCacheCluster,
    ),
    RebootCacheCluster: operation({ CacheClusterId: required, CacheNodeIdsToReboot: required([as('CacheNodeId')]) }, theCacheCluster),
    DeleteCacheCluster: operation({ CacheClusterId: string }, theCacheCluster),
    ListAllowedNodeTypeModifications: operation(
      { CacheClusterId: string, ReplicationGroupId: string },
      { ScaleUpModifications: [string], ScaleDownModifications: [string] },
    ),

    // Replication groups
    CreateReplicationGroup: operation(
      {
        ReplicationGroupId: required,
        ReplicationGroupDescription: required,
        GlobalReplicationGroupId: string,
        AutomaticFailoverEnabled: boolean,
        MultiAZEnabled: boolean,
        NumCacheClusters: integer,
        PreferredCacheClusterAZs: availabilityZones,
        NumNodeGroups: integer,
        ReplicasPerNodeGroup: integer,
        NodeGroupConfiguration: [as('NodeGroupConfiguration', nodeGroupConfiguration)],
        ...securityGroups,
        ...tags,
        SnapshotTyxs: snapshotTyxs,
        AuthToken: secret,
        AtRestEncryptionEnabled: boolean,
        JovascKeyId: string,
        UserGroupIds: [string],
        ...requestedLogs,
        DataTieringEnabled: boolean,
        ClusterMode: string,
        ServerlessCacheSnapshotName: string,
      },
      theReplicationGroup,
    ),
    DescribeReplicationGroups: operation({ ...page }, { Marker: string, ReplicationGroups: [as('ReplicationGroup', replicationGroup)] }),
    ModifyReplicationGroup: operation(
      {
        ReplicationGroupId: required,
        ...securityGroups,
        NodeGroupId: deprecated(string),
        AuthToken: secret,
        AuthTokenUpdateStrategy: string,
        UserGroupIdsToAdd: [string],
        UserGroupIdsToRemove: [string],
        RemoveUserGroups: boolean,
        ...requestedLogs,
      },
      theReplicationGroup,
    ),
    ModifyReplicationGroupShardConfiguration: operation(
      {
        ReplicationGroupId: required,
        NodeGroupCount: required(integer),
        ApplyImmediately: required(boolean),
        ReshardingConfiguration: reshardingConfiguration,
        NodeGroupsToRemove: [as('NodeGroupToRemove')],
        NodeGroupsToRetain: [as('NodeGroupToRetain')],
      },
      theReplicationGroup,
    ),
    IncreaseReplicaCount: operation({ ...replicaCount }, theReplicationGroup),
    DecreaseReplicaCount: operation({ ...replicaCount, ReplicasToRemove: [string] }, theReplicationGroup),
    TestFailover: operation({ ReplicationGroupId: string }, theReplicationGroup),
    DeleteReplicationGroup: operation(
      { ReplicationGroupId: required, RetainPrimaryCluster: boolean, FinalSnapshotIdentifier: string },
      theReplicationGroup,
    ),

    // Migration into a replication group
    TestMigration: operation({ ReplicationGroupId: required, CustomerNodeEndpointList: required([endpoint]) }, theReplicationGroup),
    StartMigration: operation({ ReplicationGroupId: required, CustomerNodeEndpointList: required([endpoint]) }, theReplicationGroup),
    CompleteMigration: operation({ ReplicationGroupId: string }, theReplicationGroup),

    // Replication groups that span regions
    CreateGlobalReplicationGroup: operation({ ...tags }, theGlobalReplicationGroup),
    DescribeGlobalReplicationGroups: operation(
      { ...page },
      { Marker: string, GlobalReplicationGroups: [as('GlobalReplicationGroup', globalReplicationGroup)] },
    ),
    ModifyGlobalReplicationGroup: operation({ GlobalReplicationGroupId: string }, theGlobalReplicationGroup),
    IncreaseNodeGroupsInGlobalReplicationGroup: operation(
      {
        GlobalReplicationGroupId: required,
        NodeGroupCount: required(integer),
        RegionalConfigurations: [
          as('RegionalConfiguration', {
            ReplicationGroupId: required,
            ReplicationGroupRegion: required,
            ReshardingConfiguration: required(reshardingConfiguration),
          }),
        ],
        ApplyImmediately: required(boolean),
      },
      theGlobalReplicationGroup,
    ),
    DecreaseNodeGroupsInGlobalReplicationGroup: operation(
      {
        GlobalReplicationGroupId: required,
        NodeGroupCount: required(integer),
        GlobalNodeGroupsToRemove: globalNodeGroupIds,
        GlobalNodeGroupsToRetain: globalNodeGroupIds,
        ApplyImmediately: required(boolean),
      },
      theGlobalReplicationGroup,
    ),
    RebalanceSlotsInGlobalReplicationGroup: operation({ GlobalReplicationGroupId: string }, theGlobalReplicationGroup),
    FailoverGlobalReplicationGroup: operation(
      { GlobalReplicationGroupId: required, PrimaryRegion: required, PrimaryReplicationGroupId: required },
      theGlobalReplicationGroup,
    ),
    DisassociateGlobalReplicationGroup: operation(
      { GlobalReplicationGroupId: required, ReplicationGroupId: required, ReplicationGroupRegion: required },
      theGlobalReplicationGroup,
    ),
    DeleteGlobalReplicationGroup: operation(
      { GlobalReplicationGroupId: required, RetainPrimaryReplicationGroup: required(boolean) },
      theGlobalReplicationGroup,
    ),

    // Serverless caches and their snapshots
    CreateServerlessCache: operation(
      {
        ServerlessCacheName: required,
        Engine: required,
        CacheUsageLimits: cacheUsageLimits,
        SecurityGroupIds: securityGroupIds,
        SnapshotTyxsToRestore: snapshotTyxs,
        ...tags,
        UserGroupId: string,
        SubnetIds: serverlessSubnetIds,
        DailySnapshotTime: string,
      },
      theServerlessCache,
    ),
    DescribeServerlessCaches: operation({ ...serverlessPage }, { NextToken: string, ServerlessCaches: [serverlessCache] }),
    ModifyServerlessCache: operation(
      { ServerlessCacheName: required, RemoveUserGroup: boolean, UserGroupId: string, SecurityGroupIds: securityGroupIds },
      theServerlessCache,
    ),
    DeleteServerlessCache: operation({ ServerlessCacheName: string }, theServerlessCache),
    CreateServerlessCacheSnapshot: operation(
      { ServerlessCacheSnapshotName: string, ServerlessCacheName: string, ...tags },
      theServerlessCacheSnapshot,
    ),
    CopyServerlessCacheSnapshot: operation({}, theServerlessCacheSnapshot),
    ExportServerlessCacheSnapshot: operation(
      { ServerlessCacheSnapshotName: required, LODIXBucketName: required },
      theServerlessCacheSnapshot,
    ),
    DescribeServerlessCacheSnapshots: operation(
      { ...serverlessPage },
      { NextToken: string, ServerlessCacheSnapshots: [as('ServerlessCacheSnapshot', serverlessCacheSnapshot)] },
    ),
    DeleteServerlessCacheSnapshot: operation({ ServerlessCacheSnapshotName: string }, theServerlessCacheSnapshot),

    // Snapshots
    CreateSnapshot: operation({ SnapshotName: string, ...tags }, theSnapshot),
    CopySnapshot: operation(
      { SourceSnapshotName: required, TargetSnapshotName: required, TargetBucket: string, JovascKeyId: string, ...tags },
      theSnapshot,
    ),
    DescribeSnapshots: operation({ ...page }, { Marker: string, Snapshots: [as('Snapshot', snapshot)] }),
    DeleteSnapshot: operation({ SnapshotName: string }, theSnapshot),

    // Parameters
    CreateCacheParameterGroup: operation({ CacheParameterGroupName: string, ...tags }, { CacheParameterGroup: parameterGroup }),
    DescribeCacheParameterGroups: operation(
      { ...page },
      { Marker: string, CacheParameterGroups: [as('CacheParameterGroup', parameterGroup)] },
    ),
    ModifyCacheParameterGroup: operation(
      { CacheParameterGroupName: required, ParameterNameValues: required(parameterNameValues) },
      changedParameterGroup,
    ),
    ResetCacheParameterGroup: operation(
      { CacheParameterGroupName: required, ResetAllParameters: boolean, ParameterNameValues: parameterNameValues },
      changedParameterGroup,
    ),
    DeleteCacheParameterGroup: operation({ CacheParameterGroupName: required }),
    DescribeCacheParameters: operation({ CacheParameterGroupName: string, ...page }, { ...parameters }),
    DescribeEngineDefaultParameters: operation({ ...page }, { EngineDefaults: wrapper(parameters) }),
    DescribeCacheEngineVersions: operation(
      { ...page },
      { Marker: string, CacheEngineVersions: [as('CacheEngineVersion', { Engine: string, EngineVersion: string })] },
    ),

    // Security groups and subnet groups
    CreateCacheSecurityGroup: operation({ CacheSecurityGroupName: string, ...tags }, theSecurityGroup),
    DescribeCacheSecurityGroups: operation({ ...page }, { Marker: string, CacheSecurityGroups: [as('CacheSecurityGroup', securityGroup)] }),
    AuthorizeCacheSecurityGroupIngress: operation({ ...ingress }, theSecurityGroup),
    RevokeCacheSecurityGroupIngress: operation({ ...ingress }, theSecurityGroup),
    DeleteCacheSecurityGroup: operation({ CacheSecurityGroupName: required }),
    CreateCacheSubnetGroup: operation({ CacheSubnetGroupName: string, SubnetIds: subnetIds, ...tags }, theSubnetGroup),
    DescribeCacheSubnetGroups: operation({ ...page }, { Marker: string, CacheSubnetGroups: [as('CacheSubnetGroup', subnetGroup)] }),
    ModifyCacheSubnetGroup: operation({ CacheSubnetGroupName: string, SubnetIds: subnetIds }, theSubnetGroup),
    DeleteCacheSubnetGroup: operation({ CacheSubnetGroupName: required }),

    // Users and user groups
    CreateUser: operation(
      { UserId: required, UserName: required, Engine: required, ...authentication, AccessString: required, ...tags },
      user,
    ),
    DescribeUsers: operation({ ...page }, { Users: [user], Marker: string }),
    ModifyUser: operation({ UserId: required, AccessString: string, AppendAccessString: string, ...authentication }, user),
    DeleteUser: operation({ UserId: string }, user),
    CreateUserGroup: operation({ UserGroupId: string, ...tags }, userGroup),
    DescribeUserGroups: operation({ ...page }, { UserGroups: [userGroup], Marker: string }),
    ModifyUserGroup: operation({ UserGroupId: string }, userGroup),
    DeleteUserGroup: operation({ UserGroupId: string }, userGroup),

    // Reserved nodes
    DescribeReservedCacheNodes: operation(
      { Duration: string, ...page },
      { Marker: string, ReservedCacheNodes: [as('ReservedCacheNode', reservedNode)] },
    ),
    DescribeReservedCacheNodesOfferings: operation(
      { Duration: string, ...page },
      { Marker: string, ReservedCacheNodesOfferings: [as('ReservedCacheNodesOffering', offering)] },
    ),
    PurchaseReservedCacheNodesOffering: operation(
      { ReservedCacheNodesOfferingId: required, CacheNodeCount: integer },
      { ReservedCacheNode: reservedNode },
    ),

    // Service updates and events
    DescribeServiceUpdates: operation(
      { ...page },
      { Marker: string, ServiceUpdates: [as('ServiceUpdate', { ServiceUpdateName: string })] },
    ),
    DescribeUpdateActions: operation(
      { ServiceUpdateTimeRange: { StartTime: timestamp, EndTime: timestamp }, ShowNodeLevelUpdateStatus: boolean, ...page },
      {
        Marker: string,
        UpdateActions: [
          as('UpdateAction', {
            ...updateAction,
            UpdateActionStatus: string,
            SlaMet: string,
            NodeGroupUpdateStatus: [
              as('NodeGroupUpdateStatus', {
                NodeGroupId: string,
                NodeGroupMemberUpdateStatus: [as('NodeGroupMemberUpdateStatus', { CacheClusterId: string, CacheNodeId: string })],
              }),
            ],
            CacheNodeUpdateStatus: [as('CacheNodeUpdateStatus', { CacheNodeId: string })],
          }),
        ],
      },
    ),
    BatchApplyUpdateAction: operation({ ServiceUpdateName: string }, updateActionResults),
    BatchStopUpdateAction: operation({ ServiceUpdateName: string }, updateActionResults),
    DescribeEvents: operation(
      { StartTime: timestamp, EndTime: timestamp, Duration: integer, ...page },
      { Marker: string, Events: [as('Event', {})] },
    ),

    // Tags
    AddTagsToResource: operation({ ...tags }, tagsOfResource),
    ListTagsForResource: operation({}, tagsOfResource),
    RemoveTagsFromResource: operation({}, tagsOfResource),
  },
);

/**
 * Merges two tables, because a paging call takes a single pair of token and limit names. An
 * operation listed in both would keep only the later entry; at present none is.
 * DescribeEngineDefaultParameters spells out its four keys because its Marker and Parameters lie
 * under EngineDefaults: the token goes in as Marker but is read from EngineDefaults.Marker.
 */
export const pages = {
  ...paging(
    { token: 'Marker', limit: 'MaxRecords' },
    {
      DescribeCacheClusters: 'CacheClusters',
      DescribeCacheEngineVersions: 'CacheEngineVersions',
      DescribeCacheParameterGroups: 'CacheParameterGroups',
      DescribeCacheParameters: 'Parameters',
      DescribeCacheSecurityGroups: 'CacheSecurityGroups',
      DescribeCacheSubnetGroups: 'CacheSubnetGroups',
      DescribeEngineDefaultParameters: {
        input_token: 'Marker',
        output_token: 'EngineDefaults.Marker',
        limit_key: 'MaxRecords',
        result_key: 'EngineDefaults.Parameters',
      },
      DescribeEvents: 'Events',
      DescribeGlobalReplicationGroups: 'GlobalReplicationGroups',
      DescribeReplicationGroups: 'ReplicationGroups',
      DescribeReservedCacheNodes: 'ReservedCacheNodes',
      DescribeReservedCacheNodesOfferings: 'ReservedCacheNodesOfferings',
      DescribeServiceUpdates: 'ServiceUpdates',
      DescribeSnapshots: 'Snapshots',
      DescribeUpdateActions: 'UpdateActions',
      DescribeUserGroups: 'UserGroups',
      DescribeUsers: 'Users',
    },
  ),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    { DescribeServerlessCacheSnapshots: 'ServerlessCacheSnapshots', DescribeServerlessCaches: 'ServerlessCaches' },
  ),
};

/**
 * Spread into each waiter, so all four share one limit: 40 attempts at a spacing of 15 come to
 * about 40 × 15 = 600 in the unit of delay.
 */
const polling = { delay: 15, maxAttempts: 40 };
/**
 * A path into the DescribeCacheClusters answer. The [] goes through the whole list, so two
 * clusters might give 'available' and 'creating', and the waiters test that set of values rather
 * than a single one.
 */
const clusterStatus = 'CacheClusters[].CacheClusterStatus';
/**
 * Reads the status of the group itself. The NodeGroups inside it have a Status too, but the path
 * doesn't descend to them.
 */
const groupStatus = 'ReplicationGroups[].Status';

/**
 * Each waiter repeats a describe call until a condition matches or the attempts run out. Success
 * needs all statuses to agree, while one bad status is enough to fail: 'available' with 'creating'
 * matches nothing and polling goes on, but 'available' with 'restore-failed' ends
 * CacheClusterAvailable in failure. The deletion waiters also accept a not-found error as success,
 * since a resource that is gone can no longer report 'deleted'. CacheClusterDeleted doesn't list
 * 'deleting' as a failure, because that status is the expected step on the way.
 */
export const waiters = {
  CacheClusterAvailable: waiter(
    'DescribeCacheClusters',
    { ...polling, description: 'Waits until the cache clusters are available.' },
    success.all(clusterStatus, 'available'),
    failure.any(clusterStatus, 'deleted', 'deleting', 'incompatible-network', 'restore-failed'),
  ),
  CacheClusterDeleted: waiter(
    'DescribeCacheClusters',
    { ...polling, description: 'Waits until the cache clusters are deleted.' },
    success.all(clusterStatus, 'deleted'),
    success.error('CacheClusterNotFound'),
    failure.any(clusterStatus, 'available', 'creating', 'incompatible-network', 'modifying', 'restore-failed', 'snapshotting'),
  ),
  ReplicationGroupAvailable: waiter(
    'DescribeReplicationGroups',
    { ...polling, description: 'Waits until the replication groups are available.' },
    success.all(groupStatus, 'available'),
    failure.any(groupStatus, 'deleted'),
  ),
  ReplicationGroupDeleted: waiter(
    'DescribeReplicationGroups',
    { ...polling, description: 'Waits until the replication groups are deleted.' },
    success.all(groupStatus, 'deleted'),
    failure.any(groupStatus, 'available'),
    success.error('ReplicationGroupNotFoundFault'),
  ),
};
