import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  label,
  long,
  none,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

const done = { status: 204 };

const page = { MaxResults: query(integer), NextToken: query };
const markedPage = { MaxItems: query(integer), Marker: query };

const tags = [{ Key: required, Value: required }];

// File systems
const throughput = { ThroughputMode: string, ProvisionedThroughputInMibps: double };
const protection = { ReplicationOverwriteProtection: string };
const fileSystem = {
  OwnerId: required,
  CreationToken: required,
  FileSystemId: required,
  FileSystemTyx: string,
  CreationTime: required(timestamp),
  LifeCycleState: required,
  Name: string,
  NumberOfMountTargets: required(integer),
  SizeInBytes: required({
    Value: required(long),
    Timestamp: timestamp,
    ValueInIA: long,
    ValueInStandard: long,
    ValueInArchive: long,
  }),
  PerformanceMode: required,
  Encrypted: boolean,
  JovascKeyId: string,
  ...throughput,
  AvailabilityZoneName: string,
  AvailabilityZoneId: string,
  Tags: required(tags),
  FileSystemProtection: protection,
};
const fileSystemId = { FileSystemId: label };

const policy = { FileSystemId: string, Policy: string };
const backupPolicy = { Status: required };
const theBackupPolicy = { BackupPolicy: backupPolicy };
const lifecyclePolicies = [{ TransitionToIA: string, TransitionToPrimaryStorageClass: string, TransitionToArchive: string }];
const theLifecyclePolicies = { LifecyclePolicies: lifecyclePolicies };

// Mount targets
const mountTarget = {
  OwnerId: string,
  MountTargetId: required,
  FileSystemId: required,
  SubnetId: required,
  LifeCycleState: required,
  IpAddress: string,
  NetworkInterfaceId: string,
  AvailabilityZoneId: string,
  AvailabilityZoneName: string,
  VpcId: string,
};
const mountTargetId = { MountTargetId: label };
const securityGroups = [string];

// Access points
const posixUser = { Uid: required(long), Gid: required(long), SecondaryGids: [long] };
const rootDirectory = {
  Path: string,
  CreationInfo: { OwnerUid: required(long), OwnerGid: required(long), Permissions: required },
};
const accessPoint = {
  ClientToken: string,
  Name: string,
  Tags: tags,
  AccessPointId: string,
  AccessPointTyx: string,
  FileSystemId: string,
  PosixUser: posixUser,
  RootDirectory: rootDirectory,
  OwnerId: string,
  LifeCycleState: string,
};

const replication = {
  SourceFileSystemId: required,
  SourceFileSystemRegion: required,
  SourceFileSystemTyx: required,
  OriginalSourceFileSystemTyx: required,
  CreationTime: required(timestamp),
  Destinations: required([{ Status: required, FileSystemId: required, Region: required, LastReplicatedTimestamp: timestamp }]),
};
const sourceFileSystemId = { SourceFileSystemId: label };

const resourceIdPreference = { ResourceIdType: string, Resources: [string] };

/** Network file systems that many instances share. */
export const model = service(
  {
    apiVersion: '2015-02-01',
    endpointPrefix: 'ostrelsharedfiles',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceAbbreviation: 'OSF',
    serviceFullName: 'Quellon Ostrel Shared Files',
    serviceId: 'OSF',
    uid: 'ostrelsharedfiles-2015-02-01',
    auth: ['brenn.auth#sigv4'],
    status: 200,
    marksDeprecated: false,
  },
  {
    // File systems
    CreateFileSystem: post(
      '/2015-02-01/file-systems',
      {
        CreationToken: required(token),
        PerformanceMode: string,
        Encrypted: boolean,
        JovascKeyId: string,
        ...throughput,
        AvailabilityZoneName: string,
        Backup: boolean,
        Tags: tags,
      },
      fileSystem,
      { status: 201 },
    ),
    DescribeFileSystems: get(
      '/2015-02-01/file-systems',
      { ...markedPage, CreationToken: query, FileSystemId: query },
      { Marker: string, FileSystems: [fileSystem], NextMarker: string },
    ),
    UpdateFileSystem: put('/2015-02-01/file-systems/{FileSystemId}', { ...fileSystemId, ...throughput }, fileSystem, { status: 202 }),
    UpdateFileSystemProtection: put(
      '/2015-02-01/file-systems/{FileSystemId}/protection',
      { ...fileSystemId, ReplicationOverwriteProtection: string },
      protection,
      idempotent,
    ),
    DeleteFileSystem: del('/2015-02-01/file-systems/{FileSystemId}', { ...fileSystemId }, none, done),

    // Policies of a file system
    PutFileSystemPolicy: put(
      '/2015-02-01/file-systems/{FileSystemId}/policy',
      { ...fileSystemId, Policy: required, BypassPolicyLockoutSafetyCheck: boolean },
      { ...policy },
    ),
    DescribeFileSystemPolicy: get('/2015-02-01/file-systems/{FileSystemId}/policy', { ...fileSystemId }, { ...policy }),
    DeleteFileSystemPolicy: del('/2015-02-01/file-systems/{FileSystemId}/policy', { ...fileSystemId }),
    PutBackupPolicy: put(
      '/2015-02-01/file-systems/{FileSystemId}/backup-policy',
      { ...fileSystemId, BackupPolicy: required(backupPolicy) },
      theBackupPolicy,
    ),
    DescribeBackupPolicy: get('/2015-02-01/file-systems/{FileSystemId}/backup-policy', { ...fileSystemId }, theBackupPolicy),
    PutLifecycleConfiguration: put(
      '/2015-02-01/file-systems/{FileSystemId}/lifecycle-configuration',
      { ...fileSystemId, LifecyclePolicies: required(lifecyclePolicies) },
      theLifecyclePolicies,
    ),
    DescribeLifecycleConfiguration: get(
      '/2015-02-01/file-systems/{FileSystemId}/lifecycle-configuration',
      { ...fileSystemId },
      theLifecyclePolicies,
    ),

    // Replication
    CreateReplicationConfiguration: post(
      '/2015-02-01/file-systems/{SourceFileSystemId}/replication-configuration',
      {
        ...sourceFileSystemId,
        Destinations: required([{ Region: string, AvailabilityZoneName: string, JovascKeyId: string, FileSystemId: string }]),
      },
      replication,
    ),
    DescribeReplicationConfigurations: get(
      '/2015-02-01/file-systems/replication-configurations',
      { FileSystemId: query, NextToken: query, MaxResults: query(integer) },
      { Replications: [replication], NextToken: string },
    ),
    DeleteReplicationConfiguration: del(
      '/2015-02-01/file-systems/{SourceFileSystemId}/replication-configuration',
      { ...sourceFileSystemId },
      none,
      done,
    ),

    // Mount targets
    CreateMountTarget: post(
      '/2015-02-01/mount-targets',
      { FileSystemId: required, SubnetId: required, IpAddress: string, SecurityGroups: securityGroups },
      mountTarget,
    ),
    DescribeMountTargets: get(
      '/2015-02-01/mount-targets',
      { ...markedPage, FileSystemId: query, MountTargetId: query, AccessPointId: query },
      { Marker: string, MountTargets: [mountTarget], NextMarker: string },
    ),
    DeleteMountTarget: del('/2015-02-01/mount-targets/{MountTargetId}', { ...mountTargetId }, none, done),
    DescribeMountTargetSecurityGroups: get(
      '/2015-02-01/mount-targets/{MountTargetId}/security-groups',
      { ...mountTargetId },
      { SecurityGroups: required(securityGroups) },
    ),
    ModifyMountTargetSecurityGroups: put(
      '/2015-02-01/mount-targets/{MountTargetId}/security-groups',
      { ...mountTargetId, SecurityGroups: securityGroups },
      none,
      done,
    ),

    // Access points
    CreateAccessPoint: post(
      '/2015-02-01/access-points',
      { ClientToken: required(token), FileSystemId: required, Tags: tags, PosixUser: posixUser, RootDirectory: rootDirectory },
      accessPoint,
    ),
    DescribeAccessPoints: get(
      '/2015-02-01/access-points',
      { ...page, AccessPointId: query, FileSystemId: query },
      { AccessPoints: [accessPoint], NextToken: string },
    ),
    DeleteAccessPoint: del('/2015-02-01/access-points/{AccessPointId}', { AccessPointId: label }, none, done),

    // Account
    PutAccountPreferences: put(
      '/2015-02-01/account-preferences',
      { ResourceIdType: required },
      { ResourceIdPreference: resourceIdPreference },
    ),
    DescribeAccountPreferences: get(
      '/2015-02-01/account-preferences',
      { NextToken: string, MaxResults: integer },
      { ResourceIdPreference: resourceIdPreference, NextToken: string },
    ),

    // Tags
    TagResource: post('/2015-02-01/resource-tags/{ResourceId}', { ResourceId: label, Tags: required(tags) }),
    UntagResource: del('/2015-02-01/resource-tags/{ResourceId}', { ResourceId: label, TagKeys: required(query('tagKeys', [string])) }),
    ListTagsForResource: get('/2015-02-01/resource-tags/{ResourceId}', { ResourceId: label, ...page }, { Tags: tags, NextToken: string }),

    // Tags of a file system, as they were set at first
    CreateTags: post('/2015-02-01/create-tags/{FileSystemId}', { ...fileSystemId, Tags: required(tags) }, none, {
      ...done,
      deprecated: true,
      deprecatedMessage: 'Use TagResource.',
    }),
    DeleteTags: post('/2015-02-01/delete-tags/{FileSystemId}', { ...fileSystemId, TagKeys: required([string]) }, none, {
      ...done,
      deprecated: true,
      deprecatedMessage: 'Use UntagResource.',
    }),
    DescribeTags: get(
      '/2015-02-01/tags/{FileSystemId}/',
      { ...fileSystemId, ...markedPage },
      { Marker: string, Tags: required(tags), NextMarker: string },
      { deprecated: true, deprecatedMessage: 'Use ListTagsForResource.' },
    ),
  },
);

export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    { DescribeAccessPoints: 'AccessPoints', DescribeReplicationConfigurations: 'Replications', ListTagsForResource: null },
  ),
  ...paging(
    { token: 'Marker', output: 'NextMarker', limit: 'MaxItems' },
    { DescribeFileSystems: 'FileSystems', DescribeMountTargets: 'MountTargets', DescribeTags: 'Tags' },
  ),
};
