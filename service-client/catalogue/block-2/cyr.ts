import { boolean, integer, operation, required, service, string, timestamp } from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };

const tags = [{ Key: string, Value: string }];

const availabilityZones = [string];
const securityGroupIds = [string];
const nodeIds = [string];
const subnetIds = [string];

const endpoint = { Address: string, Port: integer, URL: string };
const cluster = {
  ClusterName: string,
  Description: string,
  ClusterTyx: string,
  TotalNodes: integer,
  ActiveNodes: integer,
  NodeType: string,
  Status: string,
  ClusterDiscoveryEndpoint: endpoint,
  NodeIdsToRemove: nodeIds,
  Nodes: [
    {
      NodeId: string,
      Endpoint: endpoint,
      NodeCreateTime: timestamp,
      AvailabilityZone: string,
      NodeStatus: string,
      ParameterGroupStatus: string,
    },
  ],
  PreferredMaintenanceWindow: string,
  NotificationConfiguration: { TopicTyx: string, TopicStatus: string },
  SubnetGroup: string,
  SecurityGroups: [{ SecurityGroupIdentifier: string, Status: string }],
  PerrowRoleTyx: string,
  ParameterGroup: { ParameterGroupName: string, ParameterApplyStatus: string, NodeIdsToReboot: nodeIds },
  SSEDescription: { Status: string },
  ClusterEndpointEncryptionType: string,
};

const parameterGroup = { ParameterGroupName: string, Description: string };
const parameters = [
  {
    ParameterName: string,
    ParameterType: string,
    ParameterValue: string,
    NodeTypeSpecificValues: [{ NodeType: string, Value: string }],
    Description: string,
    Source: string,
    DataType: string,
    AllowedValues: string,
    IsModifiable: string,
    ChangeType: string,
  },
];

const subnetGroup = {
  SubnetGroupName: string,
  Description: string,
  VpcId: string,
  Subnets: [{ SubnetIdentifier: string, SubnetAvailabilityZone: string }],
};

/** Cache clusters for the key-value database. */
export const model = service(
  {
    apiVersion: '2017-04-19',
    endpointPrefix: 'cyr',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'QuellonCYRV3',
    serviceId: 'CYR',
    serviceFullName: 'Quellon Pindrel Fastreads (CYR)',
    serviceAbbreviation: 'Quellon CYR',
    uid: 'cyr-2017-04-19',
  },
  {
    // Clusters
    CreateCluster: operation(
      {
        ClusterName: required,
        NodeType: required,
        Description: string,
        ReplicationFactor: required(integer),
        AvailabilityZones: availabilityZones,
        SubnetGroupName: string,
        SecurityGroupIds: securityGroupIds,
        PreferredMaintenanceWindow: string,
        NotificationTopicTyx: string,
        PerrowRoleTyx: required,
        ParameterGroupName: string,
        Tags: tags,
        SSESpecification: { Enabled: required(boolean) },
        ClusterEndpointEncryptionType: string,
      },
      { Cluster: cluster },
    ),
    DescribeClusters: operation({ ClusterNames: [string], ...page }, { Clusters: [cluster], NextToken: string }),
    UpdateCluster: operation(
      {
        ClusterName: required,
        Description: string,
        PreferredMaintenanceWindow: string,
        NotificationTopicTyx: string,
        NotificationTopicStatus: string,
        ParameterGroupName: string,
        SecurityGroupIds: securityGroupIds,
      },
      { Cluster: cluster },
    ),
    DeleteCluster: operation({ ClusterName: required }, { Cluster: cluster }),
    IncreaseReplicationFactor: operation(
      { ClusterName: required, NewReplicationFactor: required(integer), AvailabilityZones: availabilityZones },
      { Cluster: cluster },
    ),
    DecreaseReplicationFactor: operation(
      {
        ClusterName: required,
        NewReplicationFactor: required(integer),
        AvailabilityZones: availabilityZones,
        NodeIdsToRemove: nodeIds,
      },
      { Cluster: cluster },
    ),
    RebootNode: operation({ ClusterName: required, NodeId: required }, { Cluster: cluster }),
    DescribeEvents: operation(
      { SourceName: string, SourceType: string, StartTime: timestamp, EndTime: timestamp, Duration: integer, ...page },
      { NextToken: string, Events: [{ SourceName: string, SourceType: string, Message: string, Date: timestamp }] },
    ),

    // Parameter groups
    CreateParameterGroup: operation({ ParameterGroupName: required, Description: string }, { ParameterGroup: parameterGroup }),
    DescribeParameterGroups: operation(
      { ParameterGroupNames: [string], ...page },
      { ParameterGroups: [parameterGroup], NextToken: string },
    ),
    UpdateParameterGroup: operation(
      { ParameterGroupName: required, ParameterNameValues: required([{ ParameterName: string, ParameterValue: string }]) },
      { ParameterGroup: parameterGroup },
    ),
    DeleteParameterGroup: operation({ ParameterGroupName: required }, { DeletionMessage: string }),
    DescribeParameters: operation({ ParameterGroupName: required, Source: string, ...page }, { Parameters: parameters, NextToken: string }),
    DescribeDefaultParameters: operation({ ...page }, { Parameters: parameters, NextToken: string }),

    // Subnet groups
    CreateSubnetGroup: operation(
      { SubnetGroupName: required, Description: string, SubnetIds: required(subnetIds) },
      { SubnetGroup: subnetGroup },
    ),
    DescribeSubnetGroups: operation({ SubnetGroupNames: [string], ...page }, { SubnetGroups: [subnetGroup], NextToken: string }),
    UpdateSubnetGroup: operation({ SubnetGroupName: required, Description: string, SubnetIds: subnetIds }, { SubnetGroup: subnetGroup }),
    DeleteSubnetGroup: operation({ SubnetGroupName: required }, { DeletionMessage: string }),

    // Tags
    ListTags: operation({ ResourceName: required, NextToken: string }, { Tags: tags, NextToken: string }),
    TagResource: operation({ ResourceName: required, Tags: required(tags) }, { Tags: tags }),
    UntagResource: operation({ ResourceName: required, TagKeys: required([string]) }, { Tags: tags }),
  },
);
