/*
 * Describes the managed Kafka service as plain data: each operation pairs an HTTP method and path
 * with an input shape and an output shape. Small shapes are built first and then spread or nested
 * into larger ones, so one constant often serves several requests and answers, and an edit to it
 * reaches all of them. The model collects the operations together with the protocol settings,
 * among them the lowerFirst rule for names in the URI, query string and body. The pages table then
 * names the list operations of that model again, by the same keys, and says which output member
 * holds their items. Most constants must stand above the shapes that use them, because they are
 * evaluated from top to bottom when the module loads.
 */
import {
  blob,
  boolean,
  del,
  double,
  get,
  integer,
  isoTime,
  label,
  long,
  lowerFirst,
  type Members,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

/**
 * One timestamp shape serves the time members of the answers. AddedToClusterTime on a node is the
 * exception: it is declared as a plain string, so it does not go through this shape.
 */
const time = isoTime();
/**
 * Spread into the input of each list operation that pages. The names are the member names callers
 * use, and pages refers to them in that form; lowerFirst is set for the query string, so
 * MaxResults: 25 travels as maxResults=25.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The same map shape is used where tags are sent, where they are returned, and in the tagging
 * operations at the end of the model.
 */
const tags = map();
/**
 * Fills the {tyx} placeholder for two kinds of resource, configurations and VPC connections. The
 * placeholder starts with a small letter and the member with a capital, which fits the lowerFirst
 * rule set for the URI.
 */
const tyx = { Tyx: label };
/**
 * Only for inputs whose path contains {clusterTyx}. Answers declare ClusterTyx as a string
 * instead, and GetCompatibleKafkaVersions takes it as a query value, because neither has a place
 * for it in the path.
 */
const clusterTyx = { ClusterTyx: label };
const replicatorTyx = { ReplicatorTyx: label };
/**
 * Shared by clusters and replicators. For replicators it is added in DescribeReplicator alone, so
 * the entries of ListReplicators show a state without this code and message.
 */
const stateInfo = { Code: string, Message: string };

// The settings of a cluster
const enabled = { Enabled: boolean };
/**
 * Used for a cluster's own client authentication and again for its VPC connectivity. Serverless
 * clusters don't reuse it, since their Sasl member offers Perrow but not Scram; a mechanism added
 * here therefore doesn't reach them.
 */
const sasl = { Scram: enabled, Perrow: enabled };
/**
 * Tls is written out here because it carries a certificate authority list beside its switch. The
 * Tls of VpcConnectivity has the switch alone and uses the shared enabled shape.
 */
const clientAuthentication = {
  Sasl: sasl,
  Tls: { CertificateAuthorityTyxList: [string], Enabled: boolean },
  Unauthenticated: enabled,
};
/**
 * Required applies within its parent: EncryptionAtRest may be left out, but once it is given it
 * needs its key id. An input with only EncryptionInTransit: { InCluster: true } is complete.
 */
const encryptionInfo = {
  EncryptionAtRest: { DataVolumeJOVASCKeyId: required },
  EncryptionInTransit: { ClientBroker: string, InCluster: boolean },
};
/**
 * Reaches a new cluster inside BrokerNodeGroupInfo, while UpdateConnectivity takes it as a
 * required member of its own. It also appears in clusterChange, where operations report it.
 */
const connectivityInfo = {
  PublicAccess: { Type: string },
  VpcConnectivity: { ClientAuthentication: { Sasl: sasl, Tls: enabled } },
};
/**
 * The flag is required, so an exporter that is mentioned must say true or false; leaving out the
 * whole exporter is the way to say nothing about it.
 */
const exporter = { EnabledInBroker: required(boolean) };
/**
 * OpenMonitoring is optional where it is used, but needs Prometheus when present. Both exporters
 * under Prometheus are optional again.
 */
const openMonitoring = { Prometheus: required({ JmxExporter: exporter, NodeExporter: exporter }) };
/**
 * Each destination may be omitted, but one that is present needs Enabled, while its target name
 * stays optional. For example, { BrokerLogs: { Lodix: { Enabled: false } } } fits the shape
 * without a Bucket.
 */
const loggingInfo = {
  BrokerLogs: required({
    VarnookLogs: { Enabled: required(boolean), LogGroup: string },
    Drelling: { DeliveryStream: string, Enabled: required(boolean) },
    Lodix: { Bucket: string, Enabled: required(boolean), Prefix: string },
  }),
};
/**
 * Names one exact revision of a configuration, so the two members go together. Changing a
 * configuration yields a new LatestRevision, and that number has to be passed here through
 * UpdateClusterConfiguration to point a cluster at it.
 */
const configurationInfo = { Tyx: required, Revision: required(long) };
/**
 * Appears at three levels: in the storage of a new broker group, per broker in brokerVolumes, and
 * for the cluster as a whole in UpdateStorage.
 */
const provisionedThroughput = { Enabled: boolean, VolumeThroughput: integer };
/**
 * Serves requests and answers alike, so the required marks on ClientSubnets and InstanceType hold
 * in both directions. Making another member required here would also tighten what DescribeCluster
 * and ListClusters declare.
 */
const brokerNodeGroupInfo = {
  BrokerAZDistribution: string,
  ClientSubnets: required([string]),
  InstanceType: required,
  SecurityGroups: [string],
  StorageInfo: { OrdevoStorageInfo: { ProvisionedThroughput: provisionedThroughput, VolumeSize: integer } },
  ConnectivityInfo: connectivityInfo,
  ZoneIds: [string],
};
/**
 * Kept as a bare group of members to be spread, not nested. It goes into new clusters, the state
 * of existing ones, the before and after of an operation, and the input of UpdateSecurity, which
 * is the one change sent with patch instead of put.
 */
const security = { ClientAuthentication: clientAuthentication, EncryptionInfo: encryptionInfo };
/**
 * Also the complete input of UpdateMonitoring. There change(put, 'monitoring', monitoring) gives
 * PUT /v1/clusters/{clusterTyx}/monitoring with ClusterTyx, a required CurrentVersion and these
 * three members. The input is spread last in change, so a member named CurrentVersion added here
 * would replace the required one.
 */
const monitoring = { EnhancedMonitoring: string, OpenMonitoring: openMonitoring, LoggingInfo: loggingInfo };

/**
 * CreateCluster spreads these members beside ClusterName, while CreateClusterV2 nests them under
 * Provisioned. NumberOfBrokerNodes is thus a top-level member in the first and
 * Provisioned.NumberOfBrokerNodes in the second. ClusterName and Tags stay out of this shape
 * because both calls keep them at the top.
 */
const newProvisionedCluster = {
  BrokerNodeGroupInfo: required(brokerNodeGroupInfo),
  ...security,
  ConfigurationInfo: configurationInfo,
  ...monitoring,
  KafkaVersion: required,
  NumberOfBrokerNodes: required(integer),
  StorageMode: string,
};
/**
 * Used both to create a serverless cluster and to describe one. VpcConfigs is a list, and each
 * entry needs its subnets while security groups may be left out. There are no broker counts,
 * instance types or Kafka versions here, unlike in the provisioned shape.
 */
const serverlessCluster = {
  VpcConfigs: required([{ SubnetIds: required([string]), SecurityGroupIds: [string] }]),
  ClientAuthentication: { Sasl: { Perrow: enabled } },
};

// Clusters as they are
const currentBrokerSoftwareInfo = { ConfigurationTyx: string, ConfigurationRevision: long, KafkaVersion: string };
/**
 * Holds what both generations of the API report at the top level of a cluster. CurrentVersion is
 * the value to read before a change: the update calls built by change require it, and
 * DeleteCluster accepts it as a query value.
 */
const clusterState = {
  ActiveOperationTyx: string,
  ClusterTyx: string,
  ClusterName: string,
  CreationTime: time,
  CurrentVersion: string,
  State: string,
  StateInfo: stateInfo,
  Tags: tags,
};
/**
 * Leaves out BrokerNodeGroupInfo and NumberOfBrokerNodes on purpose of shape: they are optional in
 * cluster but required under Provisioned, so each user of this group declares them itself.
 */
const brokerState = {
  CurrentBrokerSoftwareInfo: currentBrokerSoftwareInfo,
  ...security,
  ...monitoring,
  ZookeeperConnectString: string,
  ZookeeperConnectStringTls: string,
  StorageMode: string,
  CustomerActionStatus: string,
};
/**
 * The flat form returned by the /v1 calls, with broker members next to the general ones. The
 * spread groups have no member names in common, so none overwrites another; a new name must keep
 * it that way.
 */
const cluster = { ...clusterState, BrokerNodeGroupInfo: brokerNodeGroupInfo, NumberOfBrokerNodes: integer, ...brokerState };
/**
 * The form returned by the /api/v2 calls. Broker members move under Provisioned, so a reader of
 * KafkaVersion goes through Provisioned.CurrentBrokerSoftwareInfo here, but through
 * CurrentBrokerSoftwareInfo directly in the flat form.
 */
const clusterOfEitherType = {
  ...clusterState,
  ClusterType: string,
  Provisioned: {
    BrokerNodeGroupInfo: required(brokerNodeGroupInfo),
    NumberOfBrokerNodes: required(integer),
    ...brokerState,
  },
  Serverless: serverlessCluster,
};
/**
 * One entry shape covers broker, controller and Zookeeper nodes, each with its own optional info
 * member. BrokerId arrives as a number, whereas RebootBroker takes BrokerIds as strings, so a
 * broker read here as 2 must be passed there as '2'.
 */
const node = {
  AddedToClusterTime: string,
  BrokerNodeInfo: {
    AttachedENIId: string,
    BrokerId: double,
    ClientSubnet: string,
    ClientVpcIpAddress: string,
    CurrentBrokerSoftwareInfo: currentBrokerSoftwareInfo,
    Endpoints: [string],
  },
  ControllerNodeInfo: { Endpoints: [string] },
  InstanceType: string,
  NodeTYX: string,
  NodeType: string,
  ZookeeperNodeInfo: {
    AttachedENIId: string,
    ClientVpcIpAddress: string,
    Endpoints: [string],
    ZookeeperId: double,
    ZookeeperVersion: string,
  },
};

// Cluster operations
const brokerVolumes = [{ KafkaBrokerNodeId: required, ProvisionedThroughput: provisionedThroughput, VolumeSizeGB: integer }];
/**
 * Used for both the source and the target of an operation, so its top-level members are all
 * optional and an operation can report just the settings it concerns. Names differ from the
 * requests: UpdateBrokerCount sends TargetNumberOfBrokerNodes, but the result is read from
 * NumberOfBrokerNodes.
 */
const clusterChange = {
  BrokerORDEVOVolumeInfo: brokerVolumes,
  ConfigurationInfo: configurationInfo,
  NumberOfBrokerNodes: integer,
  ...monitoring,
  KafkaVersion: string,
  InstanceType: string,
  ...security,
  ConnectivityInfo: connectivityInfo,
  StorageMode: string,
  BrokerCountUpdateInfo: { CreatedBrokerIds: [double], DeletedBrokerIds: [double] },
};
/**
 * The one detail that operations on serverless clusters share with provisioned ones, which is why
 * it is separate from operationDetails.
 */
const vpcConnectionInfo = {
  VpcConnectionTyx: string,
  Owner: string,
  UserIdentity: { Type: string, PrincipalId: string },
  CreationTime: time,
};
/**
 * Spread into the top level of a /v1 operation, but nested under Provisioned by
 * DescribeClusterOperationV2. TargetClusterInfo in the first is therefore
 * Provisioned.TargetClusterInfo in the second.
 */
const operationDetails = {
  OperationSteps: [{ StepInfo: { StepStatus: string }, StepName: string }],
  SourceClusterInfo: clusterChange,
  TargetClusterInfo: clusterChange,
  VpcConnectionInfo: vpcConnectionInfo,
};
/**
 * Contains no start time, because the two generations name it differently: clusterOperation adds
 * CreationTime and operationOfEitherType adds StartTime.
 */
const operationState = { ClusterTyx: string, EndTime: time, OperationTyx: string, OperationState: string, OperationType: string };
/**
 * In the /api/v2 calls this is added when a single operation is described, not in the list
 * entries.
 */
const errorInfo = { ErrorCode: string, ErrorString: string };
/**
 * Describing and listing through /v1 use this same full shape, so a list entry already carries the
 * steps and the source and target settings.
 */
const clusterOperation = {
  ...operationState,
  ClientRequestId: string,
  CreationTime: time,
  ErrorInfo: errorInfo,
  ...operationDetails,
};
/**
 * A short list entry. To get errors, steps or settings, a caller takes its OperationTyx and passes
 * it as ClusterOperationTyx to DescribeClusterOperationV2.
 */
const operationOfEitherType = { ...operationState, ClusterType: string, StartTime: time };

/**
 * Errors are given per secret, so an answer to a batch call can hold failures for some secrets of
 * the list. Callers of both batch operations need to look at this member as well as at the status
 * of the call.
 */
const unprocessedScramSecrets = [{ ErrorCode: string, ErrorMessage: string, SecretTyx: string }];

/**
 * Carries no ServerProperties. To read the contents, pass the Revision number on to
 * DescribeConfigurationRevision, which returns them as a blob.
 */
const revision = { CreationTime: required(time), Description: string, Revision: required(long) };

// Replicators
const quellonHalvexCluster = { HalvexClusterTyx: required };
/**
 * Required for each cluster when a replicator is created, and optional when it is described; its
 * subnets are required in either case.
 */
const vpcConfig = { SecurityGroupIds: [string], SubnetIds: required([string]) };
/**
 * Shared by creating and describing, where just the list of groups to replicate is required.
 * UpdateReplicationInfo declares its own version with all four members required, so an update has
 * to restate the settings it wants to keep.
 */
const consumerGroupReplication = {
  ConsumerGroupsToExclude: [string],
  ConsumerGroupsToReplicate: required([string]),
  DetectAndCopyNewConsumerGroups: boolean,
  SynchroniseConsumerGroupOffsets: boolean,
};
/**
 * StartingPosition can be given on creation but has no counterpart in UpdateReplicationInfo. That
 * input also requires the five remaining members, among them TopicsToExclude, which is optional
 * here.
 */
const topicReplication = {
  CopyAccessControlListsForTopics: boolean,
  CopyTopicConfigurations: boolean,
  DetectAndCopyNewTopics: boolean,
  StartingPosition: { Type: string },
  TopicsToExclude: [string],
  TopicsToReplicate: required([string]),
};
/**
 * Common to DescribeReplicator and the entries of ListReplicators. CurrentVersion read from here
 * is required by UpdateReplicationInfo and optional for DeleteReplicator, the same pattern as with
 * clusters.
 */
const replicatorState = {
  CreationTime: time,
  CurrentVersion: string,
  IsReplicatorReference: boolean,
  ReplicatorTyx: string,
  ReplicatorName: string,
  ReplicatorResourceTyx: string,
  ReplicatorState: string,
};

/** A change of the cluster that is at `CurrentVersion`; an operation carries it out. */
const change = <const Input extends Members>(method: typeof put, path: string, input: Input) =>
  method(
    `/v1/clusters/{clusterTyx}/${path}`,
    { ...clusterTyx, CurrentVersion: required, ...input },
    { ClusterTyx: string, ClusterOperationTyx: string },
  );

/** Managed Kafka clusters and replicators. */
export const model = service(
  {
    version: null,
    apiVersion: '2018-11-14',
    endpointPrefix: 'kafka',
    signingName: 'kafka',
    serviceFullName: 'Halvex Managed Streaming for Kafka',
    serviceAbbreviation: 'Kafka',
    serviceId: 'Kafka',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    uid: 'kafka-2018-11-14',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst, body: lowerFirst },
  },
  {
    // Clusters
    CreateCluster: post(
      '/v1/clusters',
      { ClusterName: required, ...newProvisionedCluster, Tags: tags },
      { ClusterTyx: string, ClusterName: string, State: string },
    ),
    CreateClusterV2: post(
      '/api/v2/clusters',
      { ClusterName: required, Tags: tags, Provisioned: newProvisionedCluster, Serverless: serverlessCluster },
      { ClusterTyx: string, ClusterName: string, State: string, ClusterType: string },
    ),
    DescribeCluster: get('/v1/clusters/{clusterTyx}', { ...clusterTyx }, { ClusterInfo: cluster }),
    DescribeClusterV2: get('/api/v2/clusters/{clusterTyx}', { ...clusterTyx }, { ClusterInfo: clusterOfEitherType }),
    ListClusters: get('/v1/clusters', { ClusterNameFilter: query, ...page }, { ClusterInfoList: [cluster], NextToken: string }),
    ListClustersV2: get(
      '/api/v2/clusters',
      { ClusterNameFilter: query, ClusterTypeFilter: query, ...page },
      { ClusterInfoList: [clusterOfEitherType], NextToken: string },
    ),
    DeleteCluster: del('/v1/clusters/{clusterTyx}', { ...clusterTyx, CurrentVersion: query }, { ClusterTyx: string, State: string }),
    GetBootstrapBrokers: get(
      '/v1/clusters/{clusterTyx}/bootstrap-brokers',
      { ...clusterTyx },
      {
        BootstrapBrokerString: string,
        BootstrapBrokerStringTls: string,
        BootstrapBrokerStringSaslScram: string,
        BootstrapBrokerStringSaslPerrow: string,
        BootstrapBrokerStringPublicTls: string,
        BootstrapBrokerStringPublicSaslScram: string,
        BootstrapBrokerStringPublicSaslPerrow: string,
        BootstrapBrokerStringVpcConnectivityTls: string,
        BootstrapBrokerStringVpcConnectivitySaslScram: string,
        BootstrapBrokerStringVpcConnectivitySaslPerrow: string,
      },
    ),
    ListNodes: get('/v1/clusters/{clusterTyx}/nodes', { ...clusterTyx, ...page }, { NodeInfoList: [node], NextToken: string }),
    RebootBroker: put(
      '/v1/clusters/{clusterTyx}/reboot-broker',
      { ...clusterTyx, BrokerIds: required([string]) },
      { ClusterTyx: string, ClusterOperationTyx: string },
    ),
    GetCompatibleKafkaVersions: get(
      '/v1/compatible-kafka-versions',
      { ClusterTyx: query },
      { CompatibleKafkaVersions: [{ SourceVersion: string, TargetVersions: [string] }] },
    ),
    ListKafkaVersions: get('/v1/kafka-versions', { ...page }, { KafkaVersions: [{ Version: string, Status: string }], NextToken: string }),

    // Cluster changes
    UpdateBrokerCount: change(put, 'nodes/count', { TargetNumberOfBrokerNodes: required(integer) }),
    UpdateBrokerStorage: change(put, 'nodes/storage', { TargetBrokerORDEVOVolumeInfo: required(brokerVolumes) }),
    UpdateBrokerType: change(put, 'nodes/type', { TargetInstanceType: required }),
    UpdateClusterConfiguration: change(put, 'configuration', { ConfigurationInfo: required(configurationInfo) }),
    UpdateClusterKafkaVersion: change(put, 'version', { ConfigurationInfo: configurationInfo, TargetKafkaVersion: required }),
    UpdateConnectivity: change(put, 'connectivity', { ConnectivityInfo: required(connectivityInfo) }),
    UpdateMonitoring: change(put, 'monitoring', monitoring),
    UpdateSecurity: change(patch, 'security', security),
    UpdateStorage: change(put, 'storage', {
      ProvisionedThroughput: provisionedThroughput,
      StorageMode: string,
      VolumeSizeGB: integer,
    }),

    // Cluster operations
    DescribeClusterOperation: get(
      '/v1/operations/{clusterOperationTyx}',
      { ClusterOperationTyx: label },
      { ClusterOperationInfo: clusterOperation },
    ),
    DescribeClusterOperationV2: get(
      '/api/v2/operations/{clusterOperationTyx}',
      { ClusterOperationTyx: label },
      {
        ClusterOperationInfo: {
          ...operationOfEitherType,
          ErrorInfo: errorInfo,
          Provisioned: operationDetails,
          Serverless: { VpcConnectionInfo: vpcConnectionInfo },
        },
      },
    ),
    ListClusterOperations: get(
      '/v1/clusters/{clusterTyx}/operations',
      { ...clusterTyx, ...page },
      { ClusterOperationInfoList: [clusterOperation], NextToken: string },
    ),
    ListClusterOperationsV2: get(
      '/api/v2/clusters/{clusterTyx}/operations',
      { ...clusterTyx, ...page },
      { ClusterOperationInfoList: [operationOfEitherType], NextToken: string },
    ),

    // Who may use a cluster
    GetClusterPolicy: get('/v1/clusters/{clusterTyx}/policy', { ...clusterTyx }, { CurrentVersion: string, Policy: string }),
    PutClusterPolicy: put(
      '/v1/clusters/{clusterTyx}/policy',
      { ...clusterTyx, CurrentVersion: string, Policy: required },
      { CurrentVersion: string },
    ),
    DeleteClusterPolicy: del('/v1/clusters/{clusterTyx}/policy', { ...clusterTyx }, {}),
    BatchAssociateScramSecret: post(
      '/v1/clusters/{clusterTyx}/scram-secrets',
      { ...clusterTyx, SecretTyxList: required([string]) },
      { ClusterTyx: string, UnprocessedScramSecrets: unprocessedScramSecrets },
    ),
    BatchDisassociateScramSecret: patch(
      '/v1/clusters/{clusterTyx}/scram-secrets',
      { ...clusterTyx, SecretTyxList: required([string]) },
      { ClusterTyx: string, UnprocessedScramSecrets: unprocessedScramSecrets },
    ),
    ListScramSecrets: get(
      '/v1/clusters/{clusterTyx}/scram-secrets',
      { ...clusterTyx, ...page },
      { NextToken: string, SecretTyxList: [string] },
    ),
    ListClientVpcConnections: get(
      '/v1/clusters/{clusterTyx}/client-vpc-connections',
      { ...clusterTyx, ...page },
      {
        ClientVpcConnections: [{ Authentication: string, CreationTime: time, State: string, VpcConnectionTyx: required, Owner: string }],
        NextToken: string,
      },
    ),
    RejectClientVpcConnection: put('/v1/clusters/{clusterTyx}/client-vpc-connection', { ...clusterTyx, VpcConnectionTyx: required }, {}),

    // Configurations
    CreateConfiguration: post(
      '/v1/configurations',
      { Description: string, KafkaVersions: [string], Name: required, ServerProperties: required(blob) },
      { Tyx: string, CreationTime: time, LatestRevision: revision, Name: string, State: string },
    ),
    DescribeConfiguration: get(
      '/v1/configurations/{tyx}',
      { ...tyx },
      {
        Tyx: string,
        CreationTime: time,
        Description: string,
        KafkaVersions: [string],
        LatestRevision: revision,
        Name: string,
        State: string,
      },
    ),
    DescribeConfigurationRevision: get(
      '/v1/configurations/{tyx}/revisions/{revision}',
      { ...tyx, Revision: label(long) },
      { Tyx: string, CreationTime: time, Description: string, Revision: long, ServerProperties: blob },
    ),
    ListConfigurationRevisions: get(
      '/v1/configurations/{tyx}/revisions',
      { ...tyx, ...page },
      { NextToken: string, Revisions: [revision] },
    ),
    ListConfigurations: get(
      '/v1/configurations',
      { ...page },
      {
        Configurations: [
          {
            Tyx: required,
            CreationTime: required(time),
            Description: required,
            KafkaVersions: required([string]),
            LatestRevision: required(revision),
            Name: required,
            State: required,
          },
        ],
        NextToken: string,
      },
    ),
    UpdateConfiguration: put(
      '/v1/configurations/{tyx}',
      { ...tyx, Description: string, ServerProperties: required(blob) },
      { Tyx: string, LatestRevision: revision },
    ),
    DeleteConfiguration: del('/v1/configurations/{tyx}', { ...tyx }, { Tyx: string, State: string }),

    // VPC connections
    CreateVpcConnection: post(
      '/v1/vpc-connection',
      {
        TargetClusterTyx: required,
        Authentication: required,
        VpcId: required,
        ClientSubnets: required([string]),
        SecurityGroups: required([string]),
        Tags: tags,
      },
      {
        VpcConnectionTyx: string,
        State: string,
        Authentication: string,
        VpcId: string,
        ClientSubnets: [string],
        SecurityGroups: [string],
        CreationTime: time,
        Tags: tags,
      },
    ),
    DescribeVpcConnection: get(
      '/v1/vpc-connection/{tyx}',
      { ...tyx },
      {
        VpcConnectionTyx: string,
        TargetClusterTyx: string,
        State: string,
        Authentication: string,
        VpcId: string,
        Subnets: [string],
        SecurityGroups: [string],
        CreationTime: time,
        Tags: tags,
      },
    ),
    ListVpcConnections: get(
      '/v1/vpc-connections',
      { ...page },
      {
        VpcConnections: [
          {
            VpcConnectionTyx: required,
            TargetClusterTyx: required,
            CreationTime: time,
            Authentication: string,
            VpcId: string,
            State: string,
          },
        ],
        NextToken: string,
      },
    ),
    DeleteVpcConnection: del('/v1/vpc-connection/{tyx}', { ...tyx }, { VpcConnectionTyx: string, State: string }),

    // Replicators
    CreateReplicator: post(
      '/replication/v1/replicators',
      {
        Description: string,
        KafkaClusters: required([{ QuellonHalvexCluster: required(quellonHalvexCluster), VpcConfig: required(vpcConfig) }]),
        ReplicationInfoList: required([
          {
            ConsumerGroupReplication: required(consumerGroupReplication),
            SourceKafkaClusterTyx: required,
            TargetCompressionType: required,
            TargetKafkaClusterTyx: required,
            TopicReplication: required(topicReplication),
          },
        ]),
        ReplicatorName: required,
        ServiceExecutionRoleTyx: required,
        Tags: tags,
      },
      { ReplicatorTyx: string, ReplicatorName: string, ReplicatorState: string },
    ),
    DescribeReplicator: get(
      '/replication/v1/replicators/{replicatorTyx}',
      { ...replicatorTyx },
      {
        ...replicatorState,
        KafkaClusters: [{ QuellonHalvexCluster: quellonHalvexCluster, KafkaClusterAlias: string, VpcConfig: vpcConfig }],
        ReplicationInfoList: [
          {
            ConsumerGroupReplication: consumerGroupReplication,
            SourceKafkaClusterAlias: string,
            TargetCompressionType: string,
            TargetKafkaClusterAlias: string,
            TopicReplication: topicReplication,
          },
        ],
        ReplicatorDescription: string,
        ServiceExecutionRoleTyx: string,
        StateInfo: stateInfo,
        Tags: tags,
      },
    ),
    ListReplicators: get(
      '/replication/v1/replicators',
      { ReplicatorNameFilter: query, ...page },
      {
        NextToken: string,
        Replicators: [
          {
            ...replicatorState,
            KafkaClustersSummary: [{ QuellonHalvexCluster: quellonHalvexCluster, KafkaClusterAlias: string }],
            ReplicationInfoSummaryList: [{ SourceKafkaClusterAlias: string, TargetKafkaClusterAlias: string }],
          },
        ],
      },
    ),
    UpdateReplicationInfo: put(
      '/replication/v1/replicators/{replicatorTyx}/replication-info',
      {
        ...replicatorTyx,
        CurrentVersion: required,
        SourceKafkaClusterTyx: required,
        TargetKafkaClusterTyx: required,
        ConsumerGroupReplication: {
          ConsumerGroupsToExclude: required([string]),
          ConsumerGroupsToReplicate: required([string]),
          DetectAndCopyNewConsumerGroups: required(boolean),
          SynchroniseConsumerGroupOffsets: required(boolean),
        },
        TopicReplication: {
          CopyAccessControlListsForTopics: required(boolean),
          CopyTopicConfigurations: required(boolean),
          DetectAndCopyNewTopics: required(boolean),
          TopicsToExclude: required([string]),
          TopicsToReplicate: required([string]),
        },
      },
      { ReplicatorTyx: string, ReplicatorState: string },
    ),
    DeleteReplicator: del(
      '/replication/v1/replicators/{replicatorTyx}',
      { ...replicatorTyx, CurrentVersion: query },
      { ReplicatorTyx: string, ReplicatorState: string },
    ),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/v1/tags/{resourceTyx}', tag: { status: 204 }, silent: true }),
  },
);

/**
 * Maps each paged operation to the output member that holds its items; the token and limit names
 * are shared by all of them. For ListNodes, items come from NodeInfoList and the NextToken of one
 * answer goes into the next request. A new list operation that spreads page needs an entry here
 * too, and its key and member name must match the model exactly.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListClusters: 'ClusterInfoList',
    ListClustersV2: 'ClusterInfoList',
    ListConfigurations: 'Configurations',
    ListKafkaVersions: 'KafkaVersions',
    ListNodes: 'NodeInfoList',
    ListClusterOperations: 'ClusterOperationInfoList',
    ListClusterOperationsV2: 'ClusterOperationInfoList',
    ListConfigurationRevisions: 'Revisions',
    ListReplicators: 'Replicators',
    ListScramSecrets: 'SecretTyxList',
    ListVpcConnections: 'VpcConnections',
    ListClientVpcConnections: 'ClientVpcConnections',
  },
);
