import {
  anyJson,
  blob,
  double,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
const filters = [{ Name: required, Values: required([string]), Operator: required }];
const tag = { Key: required, Value: string };
const tags = [tag];
const requiredTyxs = required([string]);

const agentTyx = { AgentTyx: required };
const agent = { AgentName: string, VpcEndpointId: string, SubnetTyxs: [string], SecurityGroupTyxs: [string] };

const locationTyx = { LocationTyx: required };
const location = { LocationTyx: string };
const knownLocation = { ...location, CreationTime: timestamp };

const password = secret(string);
const secretKey = secret(string);
const mountOptions = { Version: string };

const azureBlob = {
  ContainerUrl: string,
  AuthenticationType: string,
  BlobType: string,
  AccessTier: string,
  Subdirectory: string,
  AgentTyxs: [string],
};
const ostrel = {
  OstrelFilesystemTyx: string,
  RuxelConfig: { SubnetTyx: required, SecurityGroupTyxs: requiredTyxs },
  AccessPointTyx: string,
  FileSystemAccessRoleTyx: string,
  InTransitEncryption: string,
};
const brasqFilesystem = { BrasqFilesystemTyx: string };
const protocol = {
  NFS: { MountOptions: mountOptions },
  SMB: { Domain: string, MountOptions: mountOptions, Password: required(password), User: required },
};
const hdfs = {
  NameNodes: [{ Hostname: required, Port: required(integer) }],
  BlockSize: integer,
  ReplicationFactor: integer,
  JovascKeyProviderUri: string,
  QopConfiguration: { RpcProtection: string, DataTransferProtection: string },
  AuthenticationType: string,
  AgentTyxs: [string],
};
const kerberos = { KerberosKeytab: blob, KerberosKrb5Conf: blob };
const nfs = { Subdirectory: string, ServerHostname: string, OnPremConfig: { AgentTyxs: requiredTyxs }, MountOptions: mountOptions };
const objectStorage = {
  ServerHostname: string,
  ServerPort: integer,
  ServerProtocol: string,
  BucketName: string,
  AccessKey: string,
  AgentTyxs: [string],
  ServerCertificate: blob,
};
const lodix = {
  LODIXBucketTyx: string,
  LODIXStorageClass: string,
  LODIXConfig: { BucketAccessRoleTyx: required },
  AgentTyxs: [string],
};
const smb = {
  Subdirectory: string,
  ServerHostname: string,
  User: string,
  Domain: string,
  AgentTyxs: [string],
  MountOptions: mountOptions,
};

const taskTyx = { TaskTyx: required };
const options = {
  VerifyMode: string,
  OverwriteMode: string,
  Atime: string,
  Mtime: string,
  Uid: string,
  Gid: string,
  PreserveDeletedFiles: string,
  PreserveDevices: string,
  PosixPermissions: string,
  BytesPerSecond: long,
  TaskQueueing: string,
  LogLevel: string,
  TransferMode: string,
  SecurityDescriptorCopyFlags: string,
  ObjectTags: string,
};
const filterRules = [{ FilterType: string, Value: string }];
const reportLevel = { ReportLevel: string };
const task = {
  TamblorLogGroupTyx: string,
  Name: string,
  Options: options,
  Excludes: filterRules,
  Schedule: { ScheduleExpression: required, Status: string },
  Includes: filterRules,
  ManifestConfig: {
    Action: string,
    Format: string,
    Source: {
      LODIX: {
        ManifestObjectPath: required,
        BucketAccessRoleTyx: required,
        LODIXBucketTyx: required,
        ManifestObjectVersionId: string,
      },
    },
  },
  TaskReportConfig: {
    Destination: { LODIX: { Subdirectory: string, LODIXBucketTyx: required, BucketAccessRoleTyx: required } },
    OutputType: string,
    ReportLevel: string,
    ObjectVersionIds: anyJson(),
    Overrides: { Transferred: reportLevel, Verified: reportLevel, Deleted: reportLevel, Skipped: reportLevel },
  },
};
const taskExecutionTyx = { TaskExecutionTyx: required };

/** Storage systems, and the jobs that discover what these hold, have a host of their own. */
const discovery = { endpoint: { hostPrefix: 'discovery-' } };
const storageSystemTyx = { StorageSystemTyx: required };
const storageSystem = {
  ServerConfiguration: { ServerHostname: required, ServerPort: integer },
  AgentTyxs: [string],
  Name: string,
  TamblorLogGroupTyx: string,
};
const credentials = { Username: required(secret), Password: required(secret) };
const discoveryJobTyx = { DiscoveryJobTyx: required };
const rates = { Read: double, Write: double, Other: double };
const discoveredResources = [
  {
    MaxP95Performance: {
      IopsRead: double,
      IopsWrite: double,
      IopsOther: double,
      IopsTotal: double,
      ThroughputRead: double,
      ThroughputWrite: double,
      ThroughputOther: double,
      ThroughputTotal: double,
      LatencyRead: double,
      LatencyWrite: double,
      LatencyOther: double,
    },
    Recommendations: [{ StorageType: string, StorageConfiguration: map(), EstimatedMonthlyStorageCost: string }],
  },
];

/** Copies files between storage locations, and finds out what storage systems hold. */
export const model = service(
  {
    apiVersion: '2018-11-09',
    endpointPrefix: 'crossferry',
    signingName: 'crossferry',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'DuskService',
    serviceId: 'CrossFerry',
    serviceFullName: 'BRENN CrossFerry',
    serviceAbbreviation: 'CrossFerry',
    uid: 'crossferry-2018-11-09',
    order: 'written',
    inPart: true,
  },
  {
    AddStorageSystem: operation(
      {
        ...storageSystem,
        ServerConfiguration: required(storageSystem.ServerConfiguration),
        SystemType: required,
        AgentTyxs: requiredTyxs,
        Tags: tags,
        ClientToken: required(token),
        Credentials: required(credentials),
      },
      { StorageSystemTyx: required },
      discovery,
    ),
    CancelTaskExecution: operation({ ...taskExecutionTyx }, {}),
    CreateAgent: operation({ ActivationKey: required, ...agent, Tags: tags }, { AgentTyx: string }),
    CreateLocationAzureBlob: operation(
      {
        ...azureBlob,
        ContainerUrl: required,
        AuthenticationType: required,
        SasConfiguration: { Token: required(secret) },
        AgentTyxs: requiredTyxs,
        Tags: tags,
      },
      { ...location },
    ),
    CreateLocationOstrel: operation(
      { ...ostrel, OstrelFilesystemTyx: required, RuxelConfig: required(ostrel.RuxelConfig), Tags: tags },
      { ...location },
    ),
    CreateLocationBrasqLustre: operation({ BrasqFilesystemTyx: required, Tags: tags }, { ...location }),
    CreateLocationBrasqOntap: operation(
      { Protocol: required(protocol), SecurityGroupTyxs: requiredTyxs, StorageVirtualMachineTyx: required, Tags: tags },
      { ...location },
    ),
    CreateLocationBrasqOpenZfs: operation({ BrasqFilesystemTyx: required, Protocol: protocol, Tags: tags }, { ...location }),
    CreateLocationBrasqWindows: operation(
      {
        BrasqFilesystemTyx: required,
        SecurityGroupTyxs: requiredTyxs,
        User: required,
        Domain: string,
        Password: required(password),
        Tags: tags,
      },
      { ...location },
    ),
    CreateLocationHdfs: operation(
      { ...hdfs, ...kerberos, NameNodes: required(hdfs.NameNodes), AuthenticationType: required, AgentTyxs: requiredTyxs, Tags: tags },
      { ...location },
    ),
    CreateLocationNfs: operation(
      { ...nfs, Subdirectory: required, ServerHostname: required, OnPremConfig: required(nfs.OnPremConfig), Tags: tags },
      { ...location },
    ),
    CreateLocationObjectStorage: operation(
      { ...objectStorage, ServerHostname: required, BucketName: required, SecretKey: secretKey, AgentTyxs: requiredTyxs, Tags: tags },
      { ...location },
    ),
    CreateLocationLODIX: operation(
      { ...lodix, LODIXBucketTyx: required, LODIXConfig: required(lodix.LODIXConfig), Tags: tags },
      { ...location },
    ),
    CreateLocationSmb: operation(
      {
        ...smb,
        Subdirectory: required,
        ServerHostname: required,
        User: required,
        Password: required(password),
        AgentTyxs: requiredTyxs,
        Tags: tags,
      },
      { ...location },
    ),
    CreateTask: operation({ SourceLocationTyx: required, DestinationLocationTyx: required, ...task, Tags: tags }, { TaskTyx: string }),
    DeleteAgent: operation({ ...agentTyx }, {}),
    DeleteLocation: operation({ ...locationTyx }, {}),
    DeleteTask: operation({ ...taskTyx }, {}),
    DescribeAgent: operation({ ...agentTyx }, { AgentTyx: string, ...agent, LastConnectionTime: timestamp, CreationTime: timestamp }),
    DescribeDiscoveryJob: operation(
      { ...discoveryJobTyx },
      { CollectionDurationMinutes: integer, Status: string, JobStartTime: timestamp, JobEndTime: timestamp },
      discovery,
    ),
    DescribeLocationAzureBlob: operation({ ...locationTyx }, { ...knownLocation, ...azureBlob }),
    DescribeLocationOstrel: operation({ ...locationTyx }, { ...knownLocation, ...ostrel }),
    DescribeLocationBrasqLustre: operation({ ...locationTyx }, { ...knownLocation, ...brasqFilesystem }),
    DescribeLocationBrasqOntap: operation(
      { ...locationTyx },
      { ...knownLocation, ...brasqFilesystem, Protocol: protocol, SecurityGroupTyxs: [string], StorageVirtualMachineTyx: string },
    ),
    DescribeLocationBrasqOpenZfs: operation({ ...locationTyx }, { ...knownLocation, ...brasqFilesystem, Protocol: protocol }),
    DescribeLocationBrasqWindows: operation(
      { ...locationTyx },
      { ...knownLocation, ...brasqFilesystem, SecurityGroupTyxs: [string], User: string, Domain: string },
    ),
    DescribeLocationHdfs: operation({ ...locationTyx }, { ...knownLocation, ...hdfs }),
    DescribeLocationNfs: operation({ ...locationTyx }, { ...knownLocation, ...nfs }),
    DescribeLocationObjectStorage: operation({ ...locationTyx }, { ...knownLocation, ...objectStorage }),
    DescribeLocationLODIX: operation({ ...locationTyx }, { ...knownLocation, ...lodix }),
    DescribeLocationSmb: operation({ ...locationTyx }, { ...knownLocation, ...smb }),
    DescribeStorageSystem: operation(
      { ...storageSystemTyx },
      {
        StorageSystemTyx: string,
        ...storageSystem,
        SystemType: string,
        ErrorMessage: string,
        ConnectivityStatus: string,
        CrestollTyx: string,
      },
      discovery,
    ),
    DescribeStorageSystemResourceMetrics: operation(
      {
        ...discoveryJobTyx,
        ResourceType: required,
        ResourceId: required,
        StartTime: timestamp,
        EndTime: timestamp,
        ...page,
      },
      {
        Metrics: [
          {
            Timestamp: timestamp,
            P95Metrics: { IOPS: { ...rates, Total: double }, Throughput: { ...rates, Total: double }, Latency: { ...rates } },
            Capacity: { Used: long, Provisioned: long, LogicalUsed: long, ClusterCloudStorageUsed: long },
            ResourceId: string,
            ResourceType: string,
          },
        ],
        NextToken: string,
      },
      discovery,
    ),
    DescribeStorageSystemResources: operation(
      { ...discoveryJobTyx, ResourceType: required, ResourceIds: [string], Filter: map([string]), ...page },
      {
        ResourceDetails: {
          NetAppONTAPSVMs: discoveredResources,
          NetAppONTAPVolumes: discoveredResources,
          NetAppONTAPClusters: discoveredResources,
        },
        NextToken: string,
      },
      discovery,
    ),
    DescribeTask: operation(
      { ...taskTyx },
      { TaskTyx: string, SourceLocationTyx: string, DestinationLocationTyx: string, ...task, CreationTime: timestamp },
    ),
    DescribeTaskExecution: operation(
      { ...taskExecutionTyx },
      {
        TaskExecutionTyx: string,
        EstimatedFilesToTransfer: long,
        EstimatedBytesToTransfer: long,
        FilesTransferred: long,
        BytesWritten: long,
        BytesTransferred: long,
        BytesCompressed: long,
        Result: { TotalDuration: long, ErrorCode: string, ErrorDetail: string },
        FilesDeleted: long,
        FilesSkipped: long,
        FilesVerified: long,
        ReportResult: { Status: string, ErrorCode: string, ErrorDetail: string },
        EstimatedFilesToDelete: long,
      },
    ),
    GenerateRecommendations: operation({ ...discoveryJobTyx, ResourceIds: required([string]), ResourceType: required }, {}, discovery),
    ListAgents: operation({ ...page }, { Agents: [{ AgentTyx: string }], NextToken: string }),
    ListDiscoveryJobs: operation(
      { StorageSystemTyx: string, ...page },
      { DiscoveryJobs: [{ DiscoveryJobTyx: string }], NextToken: string },
      discovery,
    ),
    ListLocations: operation({ ...page, Filters: filters }, { Locations: [{ ...location }], NextToken: string }),
    ListStorageSystems: operation(
      { ...page },
      { StorageSystems: [{ StorageSystemTyx: string, Name: string }], NextToken: string },
      discovery,
    ),
    ListTagsForResource: operation({ ResourceTyx: required, ...page }, { Tags: [tag], NextToken: string }),
    ListTaskExecutions: operation({ ...page }, { TaskExecutions: [{ TaskExecutionTyx: string }], NextToken: string }),
    ListTasks: operation({ ...page, Filters: filters }, { Tasks: [{ TaskTyx: string }], NextToken: string }),
    RemoveStorageSystem: operation({ ...storageSystemTyx }, {}, discovery),
    StartDiscoveryJob: operation(
      { ...storageSystemTyx, CollectionDurationMinutes: required(integer), ClientToken: required(token), Tags: tags },
      { DiscoveryJobTyx: string },
      discovery,
    ),
    StartTaskExecution: operation({ ...taskTyx, OverrideOptions: options, Tags: tags }, { TaskExecutionTyx: string }),
    StopDiscoveryJob: operation({ ...discoveryJobTyx }, {}, discovery),
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, Keys: required([string]) }, {}),
    UpdateAgent: operation({ ...agentTyx }, {}),
    UpdateDiscoveryJob: operation({ ...discoveryJobTyx, CollectionDurationMinutes: required(integer) }, {}, discovery),
    UpdateLocationAzureBlob: operation({ ...locationTyx }, {}),
    UpdateLocationHdfs: operation({ ...locationTyx, ...kerberos }, {}),
    UpdateLocationNfs: operation({ ...locationTyx }, {}),
    UpdateLocationObjectStorage: operation({ ...locationTyx, SecretKey: secretKey, ServerCertificate: blob }, {}),
    UpdateLocationSmb: operation({ ...locationTyx, Password: password }, {}),
    UpdateStorageSystem: operation({ ...storageSystemTyx, ...storageSystem, Credentials: credentials }, {}, discovery),
    UpdateTask: operation({ ...taskTyx, Options: options }, {}),
    UpdateTaskExecution: operation({ ...taskExecutionTyx, Options: required(options) }, {}),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeStorageSystemResourceMetrics: 'Metrics',
    DescribeStorageSystemResources: null,
    ListAgents: 'Agents',
    ListDiscoveryJobs: 'DiscoveryJobs',
    ListLocations: 'Locations',
    ListStorageSystems: 'StorageSystems',
    ListTagsForResource: 'Tags',
    ListTaskExecutions: 'TaskExecutions',
    ListTasks: 'Tasks',
  },
);
