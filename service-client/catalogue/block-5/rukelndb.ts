/*
 * Describes a JSON interface in which each kind of record has one constant, used in lists as it is
 * and in single answers through a small wrapper such as `theCluster`. Creating, changing and
 * deleting mostly return that wrapper, so an edit to a record reaches all these responses.
 * Requests spell out their own members, and these often differ in name or type from what the
 * record reports. Every Describe operation takes the `page` members and has an entry in `pages`;
 * one added later needs both.
 */
import {
  anyJson,
  boolean,
  double,
  integer,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Spread into each Describe request. The responses list NextToken on their own, because MaxResults
 * belongs to the request.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Tags are a list of pairs, not a map. The create, copy and purchase operations accept them, but
 * none of the records below contains them, so they are read back through ListTags. TagResource and
 * UntagResource also answer with a TagList.
 */
const tags = [{ Key: string, Value: string }];
/**
 * Used for names of users, access control lists, clusters and parameters alike; the member that
 * holds the list tells which kind is meant.
 */
const names = [string];

/**
 * Used for the cluster as a whole and again for each node, so both are reported as an address with
 * a port.
 */
const endpoint = { Address: string, Port: integer };
/**
 * Several members differ from the requests that set them, so a request cannot be built by copying
 * this record. CreateCluster takes NumShards, SecurityGroupIds and a boolean DataTiering, where
 * the record has NumberOfShards, SecurityGroups with a status each, and DataTiering as a string.
 * PendingUpdates covers changes not yet complete, such as resharding with its progress or an
 * access control list still to be applied.
 */
const cluster = {
  Name: string,
  Description: string,
  Status: string,
  PendingUpdates: {
    Resharding: { SlotMigration: { ProgressPercentage: double } },
    ACLs: { ACLToApply: string },
    ServiceUpdates: [{ ServiceUpdateName: string, Status: string }],
  },
  NumberOfShards: integer,
  Shards: [
    {
      Name: string,
      Status: string,
      Slots: string,
      Nodes: [{ Name: string, Status: string, AvailabilityZone: string, CreateTime: timestamp, Endpoint: endpoint }],
      NumberOfNodes: integer,
    },
  ],
  AvailabilityMode: string,
  ClusterEndpoint: endpoint,
  NodeType: string,
  EngineVersion: string,
  EnginePatchVersion: string,
  ParameterGroupName: string,
  ParameterGroupStatus: string,
  SecurityGroups: [{ SecurityGroupId: string, Status: string }],
  SubnetGroupName: string,
  TLSEnabled: boolean,
  JovascKeyId: string,
  TYX: string,
  HintrelTopicTyx: string,
  HintrelTopicStatus: string,
  SnapshotRetentionLimit: integer,
  MaintenanceWindow: string,
  SnapshotWindow: string,
  ACLName: string,
  AutoMinorVersionUpgrade: boolean,
  DataTiering: string,
};
/**
 * Also the ProcessedClusters of BatchUpdateCluster. That call can succeed in part: clusters it
 * could not handle come back in UnprocessedClusters with an error type and message, so a caller
 * has to look at both lists.
 */
const clusters = [cluster];
/**
 * The answer to creating, updating, deleting and failing over. Even DeleteCluster returns the
 * record, so its Status can still be read from the response.
 */
const theCluster = { Cluster: cluster };

/**
 * ClusterConfiguration is not the `cluster` record. It has TopicTyx and NumShards in place of
 * HintrelTopicTyx and NumberOfShards, and keeps each shard's Slots inside Configuration together
 * with a replica count. Changes to `cluster` therefore do not carry over to snapshots.
 */
const snapshot = {
  Name: string,
  Status: string,
  Source: string,
  JovascKeyId: string,
  TYX: string,
  ClusterConfiguration: partly({
    TopicTyx: string,
    VpcId: string,
    NumShards: integer,
    Shards: [
      {
        Name: string,
        Configuration: { Slots: string, ReplicaCount: integer },
        Size: anyJson(),
        SnapshotCreationTime: timestamp,
      },
    ],
  }),
  DataTiering: string,
};
/**
 * The answer of CreateSnapshot, CopySnapshot and DeleteSnapshot. DescribeSnapshots puts the bare
 * record in a list instead.
 */
const theSnapshot = { Snapshot: snapshot };

/**
 * PendingChanges uses the same two member names as the UpdateACL request, UserNamesToAdd and
 * UserNamesToRemove, so changes still under way can be compared with what was asked. UserNames
 * holds names, not user records; details come from DescribeUsers.
 */
const accessControlList = {
  Name: string,
  Status: string,
  UserNames: names,
  MinimumEngineVersion: string,
  PendingChanges: { UserNamesToRemove: names, UserNamesToAdd: names },
  Clusters: [anyJson()],
  TYX: string,
};
/**
 * The key is the short ACL, not the name of the constant, and the list in DescribeACLs is likewise
 * ACLs.
 */
const theAccessControlList = { ACL: accessControlList };

/**
 * Goes in requests alone. CreateUser requires it; UpdateUser does not, so an access string can be
 * changed without sending passwords again. The list of passwords is marked secret as a whole.
 */
const authenticationMode = { Type: string, Passwords: secret([string]) };
/**
 * Authentication reports the type and how many passwords there are, never the passwords
 * themselves, which is why it does not reuse `authenticationMode`. ACLNames is the reverse of
 * UserNames in an access control list; no user request sets it, so membership is changed through
 * CreateACL or UpdateACL.
 */
const user = {
  Name: string,
  Status: string,
  AccessString: string,
  ACLNames: names,
  MinimumEngineVersion: string,
  Authentication: { Type: string, PasswordCount: integer },
  TYX: string,
};
/**
 * CreateUser, UpdateUser and DeleteUser all answer with this wrapper.
 */
const theUser = { User: user };

/**
 * Holds no parameter values. These are read with DescribeParameters, set as name and value pairs
 * with UpdateParameterGroup, and put back with ResetParameterGroup, which takes either a list of
 * names or the AllParameters switch.
 */
const parameterGroup = { Name: string, Family: string, Description: string, TYX: string };
/**
 * Updating or resetting returns just the group, so the new values have to be fetched with
 * DescribeParameters.
 */
const theParameterGroup = { ParameterGroup: parameterGroup };

/**
 * Requests give subnets as a flat SubnetIds list, while this record returns an object for each,
 * with the id under Identifier and the zone's name one level deeper. VpcId is reported but cannot
 * be sent in any subnet group request.
 */
const subnetGroup = {
  Name: string,
  Description: string,
  VpcId: string,
  Subnets: [{ Identifier: string, AvailabilityZone: { Name: string } }],
  TYX: string,
};
/**
 * Wraps the record for the create, update and delete answers.
 */
const theSubnetGroup = { SubnetGroup: subnetGroup };

/**
 * Returned by DescribeReservedNodes and by the purchase, which is the sole operation with a single
 * reserved node and so has no wrapper constant. ReservedNodesOfferingId points to the offering
 * that was bought. Duration is an integer here.
 */
const reservedNode = {
  ReservationId: string,
  ReservedNodesOfferingId: string,
  NodeType: string,
  StartTime: timestamp,
  Duration: integer,
  FixedPrice: double,
  NodeCount: integer,
  OfferingType: string,
  State: string,
  RecurringCharges: [{ RecurringChargeAmount: double, RecurringChargeFrequency: string }],
  TYX: string,
};
/**
 * Search members shared by DescribeReservedNodes and DescribeReservedNodesOfferings, none marked
 * required. Duration is a string in these requests but an integer in the results, so a value read
 * from a record must be converted before it is used to search.
 */
const wantedOffering = { ReservedNodesOfferingId: string, NodeType: string, Duration: string, OfferingType: string };

/** Clusters of a durable in-memory database. */
export const model = service(
  {
    apiVersion: '2021-01-01',
    endpointPrefix: 'rukeln-db',
    signingName: 'rukelndb',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'QuellonRukelnDB',
    serviceId: 'RukelnDB',
    serviceFullName: 'Quellon RukelnDB',
    serviceAbbreviation: 'Quellon RukelnDB',
    uid: 'rukelndb-2021-01-01',
  },
  {
    // Clusters
    CreateCluster: operation(
      {
        ClusterName: required,
        NodeType: required,
        ParameterGroupName: string,
        Description: string,
        NumShards: integer,
        NumReplicasPerShard: integer,
        SubnetGroupName: string,
        SecurityGroupIds: [string],
        MaintenanceWindow: string,
        Port: integer,
        HintrelTopicTyx: string,
        TLSEnabled: boolean,
        JovascKeyId: string,
        SnapshotTyxs: [string],
        SnapshotName: string,
        SnapshotRetentionLimit: integer,
        Tags: tags,
        SnapshotWindow: string,
        ACLName: required,
        EngineVersion: string,
        AutoMinorVersionUpgrade: boolean,
        DataTiering: boolean,
      },
      { ...theCluster },
    ),
    DescribeClusters: operation({ ClusterName: string, ...page, ShowShardDetails: boolean }, { NextToken: string, Clusters: clusters }),
    UpdateCluster: operation(
      {
        ClusterName: required,
        Description: string,
        SecurityGroupIds: [string],
        MaintenanceWindow: string,
        HintrelTopicTyx: string,
        HintrelTopicStatus: string,
        ParameterGroupName: string,
        SnapshotWindow: string,
        SnapshotRetentionLimit: integer,
        NodeType: string,
        EngineVersion: string,
        ReplicaConfiguration: { ReplicaCount: integer },
        ShardConfiguration: { ShardCount: integer },
        ACLName: string,
      },
      { ...theCluster },
    ),
    BatchUpdateCluster: operation(
      { ClusterNames: required(names), ServiceUpdate: { ServiceUpdateNameToApply: string } },
      { ProcessedClusters: clusters, UnprocessedClusters: [{ ClusterName: string, ErrorType: string, ErrorMessage: string }] },
    ),
    DeleteCluster: operation({ ClusterName: required, FinalSnapshotName: string }, { ...theCluster }),
    FailoverShard: operation({ ClusterName: required, ShardName: required }, { ...theCluster }),
    ListAllowedNodeTypeUpdates: operation({ ClusterName: required }, { ScaleUpNodeTypes: [string], ScaleDownNodeTypes: [string] }),

    // Snapshots
    CreateSnapshot: operation({ ClusterName: required, SnapshotName: required, JovascKeyId: string, Tags: tags }, { ...theSnapshot }),
    CopySnapshot: operation(
      { SourceSnapshotName: required, TargetSnapshotName: required, TargetBucket: string, JovascKeyId: string, Tags: tags },
      { ...theSnapshot },
    ),
    DescribeSnapshots: operation(
      { ClusterName: string, SnapshotName: string, Source: string, ...page, ShowDetail: boolean },
      { NextToken: string, Snapshots: [snapshot] },
    ),
    DeleteSnapshot: operation({ SnapshotName: required }, { ...theSnapshot }),

    // Access control lists
    CreateACL: operation({ ACLName: required, UserNames: names, Tags: tags }, { ...theAccessControlList }),
    DescribeACLs: operation({ ACLName: string, ...page }, { ACLs: [accessControlList], NextToken: string }),
    UpdateACL: operation({ ACLName: required, UserNamesToAdd: names, UserNamesToRemove: names }, { ...theAccessControlList }),
    DeleteACL: operation({ ACLName: required }, { ...theAccessControlList }),

    // Users
    CreateUser: operation(
      { UserName: required, AuthenticationMode: required(authenticationMode), AccessString: required, Tags: tags },
      { ...theUser },
    ),
    DescribeUsers: operation(
      { UserName: string, Filters: [{ Name: required, Values: required([string]) }], ...page },
      { Users: [user], NextToken: string },
    ),
    UpdateUser: operation({ UserName: required, AuthenticationMode: authenticationMode, AccessString: string }, { ...theUser }),
    DeleteUser: operation({ UserName: required }, { ...theUser }),

    // Parameter groups
    CreateParameterGroup: operation(
      { ParameterGroupName: required, Family: required, Description: string, Tags: tags },
      { ...theParameterGroup },
    ),
    DescribeParameterGroups: operation({ ParameterGroupName: string, ...page }, { NextToken: string, ParameterGroups: [parameterGroup] }),
    DescribeParameters: operation(
      { ParameterGroupName: required, ...page },
      {
        NextToken: string,
        Parameters: [
          { Name: string, Value: string, Description: string, DataType: string, AllowedValues: string, MinimumEngineVersion: string },
        ],
      },
    ),
    UpdateParameterGroup: operation(
      { ParameterGroupName: required, ParameterNameValues: required([{ ParameterName: string, ParameterValue: string }]) },
      { ...theParameterGroup },
    ),
    ResetParameterGroup: operation(
      { ParameterGroupName: required, AllParameters: boolean, ParameterNames: names },
      { ...theParameterGroup },
    ),
    DeleteParameterGroup: operation({ ParameterGroupName: required }, { ...theParameterGroup }),

    // Subnet groups
    CreateSubnetGroup: operation(
      { SubnetGroupName: required, Description: string, SubnetIds: required([string]), Tags: tags },
      { ...theSubnetGroup },
    ),
    DescribeSubnetGroups: operation({ SubnetGroupName: string, ...page }, { NextToken: string, SubnetGroups: [subnetGroup] }),
    UpdateSubnetGroup: operation({ SubnetGroupName: required, Description: string, SubnetIds: [string] }, { ...theSubnetGroup }),
    DeleteSubnetGroup: operation({ SubnetGroupName: required }, { ...theSubnetGroup }),

    // Reserved nodes
    DescribeReservedNodes: operation(
      { ReservationId: string, ...wantedOffering, ...page },
      { NextToken: string, ReservedNodes: [reservedNode] },
    ),
    DescribeReservedNodesOfferings: operation(
      { ...wantedOffering, ...page },
      {
        NextToken: string,
        ReservedNodesOfferings: [partly({ ReservedNodesOfferingId: string, Duration: integer })],
      },
    ),
    PurchaseReservedNodesOffering: operation(
      { ReservedNodesOfferingId: required, ReservationId: string, NodeCount: integer, Tags: tags },
      { ReservedNode: reservedNode },
    ),

    // Engine versions, events and service updates
    DescribeEngineVersions: operation(
      { EngineVersion: string, ParameterGroupFamily: string, ...page, DefaultOnly: boolean },
      { NextToken: string, EngineVersions: [{ EngineVersion: string, EnginePatchVersion: string, ParameterGroupFamily: string }] },
    ),
    DescribeEvents: operation(
      { SourceName: string, SourceType: string, StartTime: timestamp, EndTime: timestamp, Duration: integer, ...page },
      { NextToken: string, Events: [{ SourceName: string, SourceType: string, Message: string, Date: timestamp }] },
    ),
    DescribeServiceUpdates: operation(
      { ServiceUpdateName: string, ClusterNames: names, Status: [string], ...page },
      {
        NextToken: string,
        ServiceUpdates: [
          {
            ClusterName: string,
            ServiceUpdateName: string,
            ReleaseDate: timestamp,
            Description: string,
            Status: string,
            Type: string,
            NodesUpdated: anyJson(),
            AutoUpdateStartDate: timestamp,
          },
        ],
      },
    ),

    // Tags
    ListTags: operation({ ResourceTyx: required }, { TagList: tags }),
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, { TagList: tags }),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }, { TagList: tags }),
  },
);

/**
 * Maps each Describe operation to the response member that holds its entries, so the values must
 * match the result keys in `model` exactly. The token has the same name in both directions and is
 * given once. ListTags and ListAllowedNodeTypeUpdates are absent because they take no paging
 * members.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeACLs: 'ACLs',
    DescribeClusters: 'Clusters',
    DescribeEngineVersions: 'EngineVersions',
    DescribeEvents: 'Events',
    DescribeParameterGroups: 'ParameterGroups',
    DescribeParameters: 'Parameters',
    DescribeReservedNodes: 'ReservedNodes',
    DescribeReservedNodesOfferings: 'ReservedNodesOfferings',
    DescribeServiceUpdates: 'ServiceUpdates',
    DescribeSnapshots: 'Snapshots',
    DescribeSubnetGroups: 'SubnetGroups',
    DescribeUsers: 'Users',
  },
);
