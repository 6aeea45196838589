import {
  beside,
  boolean,
  double,
  integer,
  long,
  type Members,
  operation,
  paging,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

const page = { Marker: string, Limit: integer };
const tags = [{ Key: required, Value: required }];

const gateway = { GatewayTYX: string };
const fileShare = { FileShareTYX: string };
const association = { FileSystemAssociationTYX: string };
const volume = { VolumeTYX: string };
const tape = { TapeTYX: string };
const resource = { ResourceTYX: string };
const tapeTyxs = [string];

/** An operation on one resource answers with the resource's name. */
const on = <const Id extends Members>(id: Id) => operation({ ...id }, { ...id });

const password = secret();
const chapSecret = secret();
const cacheAttributes = { CacheStaleTimeoutInSeconds: integer };
const volumes = [{ ...volume, VolumeProgress: double }];

/** Gateways between an operator's own storage and the cloud: file shares, volumes and virtual tapes. */
export const model = service(
  {
    apiVersion: '2013-06-30',
    endpointPrefix: 'falvane',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'Falvane_20130630',
    serviceId: 'Falvane',
    serviceFullName: 'BRENN Falvane',
    uid: 'falvane-2013-06-30',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // Gateways
    ActivateGateway: operation({}, { ...gateway }),
    DescribeGatewayInformation: operation(
      { ...gateway },
      {
        ...gateway,
        GatewayNetworkInterfaces: [secret({ Ipv4Address: string, MacAddress: string, Ipv6Address: string })],
        RuxelInstanceId: string,
        RuxelInstanceRegion: string,
        GlimmarkLogGroupTYX: string,
        VPCEndpoint: string,
        HostEnvironment: string,
        HostEnvironmentId: string,
        EndpointType: string,
        GatewayCapacity: string,
        SupportedGatewayCapacities: [string],
        SoftwareVersion: string,
        NextUpdateAvailabilityDate: string,
        LastSoftwareUpdate: string,
        SoftwareUpdatesEndDate: string,
        DeprecationDate: string,
      },
    ),
    ListGateways: operation({ ...page }, { Gateways: [{ ...gateway }], Marker: string }),
    UpdateGatewayInformation: on(gateway),
    StartGateway: on(gateway),
    ShutdownGateway: on(gateway),
    DisableGateway: on(gateway),
    DeleteGateway: on(gateway),
    SetLocalConsolePassword: operation({ GatewayTYX: required, LocalConsolePassword: required(secret) }, { ...gateway }),

    // Care of a gateway
    DescribeMaintenanceStartTime: on(gateway),
    UpdateMaintenanceStartTime: on(gateway),
    UpdateGatewaySoftwareNow: on(gateway),
    StartAvailabilityMonitorTest: on(gateway),
    DescribeAvailabilityMonitorTest: on(gateway),
    DescribeBandwidthRateLimit: on(gateway),
    UpdateBandwidthRateLimit: on(gateway),
    DeleteBandwidthRateLimit: on(gateway),
    DescribeBandwidthRateLimitSchedule: on(gateway),
    UpdateBandwidthRateLimitSchedule: on(gateway),

    // Local disks, and what they are used for
    ListLocalDisks: operation({ ...gateway }, { ...gateway, Disks: [{}] }),
    AddCache: on(gateway),
    DescribeCache: operation(
      { ...gateway },
      {
        ...gateway,
        CacheUsedPercentage: double,
        CacheDirtyPercentage: double,
        CacheHitPercentage: double,
        CacheMissPercentage: double,
      },
    ),
    ResetCache: on(gateway),
    AddUploadBuffer: on(gateway),
    DescribeUploadBuffer: on(gateway),
    AddWorkingStorage: on(gateway),
    DescribeWorkingStorage: on(gateway),

    // File shares
    CreateNFSFileShare: operation({ ClientToken: required, CacheAttributes: cacheAttributes }, { ...fileShare }),
    DescribeNFSFileShares: operation({}, {}),
    UpdateNFSFileShare: operation({ ...fileShare, CacheAttributes: cacheAttributes }, { ...fileShare }),
    CreateSMBFileShare: operation({ ClientToken: required, CacheAttributes: cacheAttributes }, { ...fileShare }),
    DescribeSMBFileShares: operation({}, {}),
    UpdateSMBFileShare: operation({ ...fileShare, CacheAttributes: cacheAttributes }, { ...fileShare }),
    ListFileShares: operation({ ...page }, { Marker: string, NextMarker: string, FileShareInfoList: [{ ...fileShare }] }),
    DeleteFileShare: on(fileShare),
    RefreshCache: operation({}, {}),
    NotifyWhenUploaded: operation({}, {}),

    // Access by SMB
    JoinDomain: operation(
      {
        GatewayTYX: required,
        DomainName: required,
        OrganizationalUnit: string,
        DomainControllers: [string],
        TimeoutInSeconds: integer,
        UserName: required,
        Password: required(password),
      },
      { ...gateway, ActiveDirectoryStatus: string },
    ),
    DescribeSMBSettings: on(gateway),
    UpdateSMBSecurityStrategy: on(gateway),
    UpdateSMBLocalGroups: on(gateway),
    UpdateSMBFileShareVisibility: operation({}, {}),
    SetSMBGuestPassword: operation({ GatewayTYX: required, Password: required(secret) }, { ...gateway }),

    // File systems that are associated with a gateway
    AssociateFileSystem: operation(
      {
        UserName: required,
        Password: required(password),
        ClientToken: required,
        GatewayTYX: required,
        LocationTYX: required,
        Tags: tags,
        AuditDestinationTYX: string,
        CacheAttributes: cacheAttributes,
        EndpointNetworkConfiguration: { IpAddresses: [string] },
      },
      { ...association },
    ),
    DescribeFileSystemAssociations: operation({}, {}),
    ListFileSystemAssociations: operation(
      { ...page },
      { Marker: string, NextMarker: string, FileSystemAssociationSummaryList: [{ ...association }] },
    ),
    UpdateFileSystemAssociation: operation(
      {
        FileSystemAssociationTYX: required,
        UserName: string,
        Password: password,
        AuditDestinationTYX: string,
        CacheAttributes: cacheAttributes,
      },
      { ...association },
    ),
    DisassociateFileSystem: on(association),

    // Volumes
    CreateCachediSCSIVolume: operation({ ClientToken: required }, { ...volume }),
    DescribeCachediSCSIVolumes: operation({}, { CachediSCSIVolumes: volumes }),
    CreateStorediSCSIVolume: operation({}, { ...volume }),
    DescribeStorediSCSIVolumes: operation({}, { StorediSCSIVolumes: volumes }),
    ListVolumes: operation({ ...gateway, ...page }, { ...gateway, Marker: string, VolumeInfos: [{ ...volume }] }),
    ListVolumeInitiators: operation({ ...volume }, {}),
    AttachVolume: on(volume),
    DetachVolume: on(volume),
    DeleteVolume: on(volume),

    // Snapshots and recovery points of a volume
    CreateSnapshot: on(volume),
    DescribeSnapshotSchedule: on(volume),
    UpdateSnapshotSchedule: on(volume),
    DeleteSnapshotSchedule: on(volume),
    ListVolumeRecoveryPoints: operation({ ...gateway }, { ...gateway, VolumeRecoveryPointInfos: [{ ...volume }] }),
    CreateSnapshotFromVolumeRecoveryPoint: on(volume),

    // How a volume and those who use it prove to each other who they are
    UpdateChapCredentials: operation(
      {
        TargetTYX: required,
        SecretToAuthenticateInitiator: required(chapSecret),
        InitiatorName: required,
        SecretToAuthenticateTarget: chapSecret,
      },
      { TargetTYX: string, InitiatorName: string },
    ),
    DescribeChapCredentials: operation(
      { TargetTYX: required },
      {
        ChapCredentials: [
          {
            TargetTYX: string,
            SecretToAuthenticateInitiator: chapSecret,
            InitiatorName: string,
            SecretToAuthenticateTarget: chapSecret,
          },
        ],
      },
    ),
    DeleteChapCredentials: on({ TargetTYX: string, InitiatorName: string }),

    // Virtual tapes
    CreateTapes: operation(
      {
        GatewayTYX: required,
        TapeSizeInBytes: required(long),
        ClientToken: required,
        NumTapesToCreate: required(integer),
        TapeBarcodePrefix: required,
        JOVASCEncrypted: boolean,
        JOVASCKey: string,
        PoolId: string,
        Worm: boolean,
        Tags: tags,
      },
      { TapeTYXs: tapeTyxs },
    ),
    CreateTapeWithBarcode: operation({}, { ...tape }),
    DescribeTapes: operation({ TapeTYXs: tapeTyxs, ...page }, { Tapes: [{ ...tape, Progress: double }], Marker: string }),
    ListTapes: operation({ TapeTYXs: tapeTyxs, ...page }, { TapeInfos: [{ ...tape }], Marker: string }),
    DeleteTape: on(tape),
    DescribeVTLDevices: operation({ ...gateway, ...page }, { ...gateway, VTLDevices: [{}], Marker: string }),
    UpdateVTLDeviceType: operation({}, {}),

    // Archives and recovery points of tapes
    DescribeTapeArchives: operation({ TapeTYXs: tapeTyxs, ...page }, { TapeArchives: [{ ...tape }], Marker: string }),
    RetrieveTapeArchive: on(tape),
    DeleteTapeArchive: on(tape),
    CancelArchival: on(tape),
    CancelRetrieval: on(tape),
    DescribeTapeRecoveryPoints: operation({ ...gateway, ...page }, { ...gateway, TapeRecoveryPointInfos: [{ ...tape }], Marker: string }),
    RetrieveTapeRecoveryPoint: on(tape),

    // Pools of tapes, and tapes that are created by themselves
    CreateTapePool: operation({}, {}),
    ListTapePools: operation({ ...page }, { PoolInfos: [{}], Marker: string }),
    AssignTapePool: operation({ ...tape, PoolId: string }, { ...tape }),
    DeleteTapePool: operation({}, {}),
    ListAutomaticTapeCreationPolicies: operation({}, {}),
    UpdateAutomaticTapeCreationPolicy: on(gateway),
    DeleteAutomaticTapeCreationPolicy: on(gateway),

    // Tags
    AddTagsToResource: operation({ ResourceTYX: required, Tags: required(tags) }, { ...resource }),
    RemoveTagsFromResource: operation({ ResourceTYX: required }, { ...resource }),
    ListTagsForResource: operation({ ResourceTYX: required, ...page }, { ...resource, Marker: string, Tags: tags }),
  },
);

const tokens = { input_token: 'Marker', output_token: 'NextMarker', limit_key: 'Limit', non_aggregate_keys: ['Marker'] };
export const pages = paging(
  { token: 'Marker', limit: 'Limit' },
  {
    DescribeCachediSCSIVolumes: { result_key: 'CachediSCSIVolumes' },
    DescribeStorediSCSIVolumes: { result_key: 'StorediSCSIVolumes' },
    DescribeTapeArchives: 'TapeArchives',
    DescribeTapeRecoveryPoints: 'TapeRecoveryPointInfos',
    DescribeTapes: 'Tapes',
    DescribeVTLDevices: 'VTLDevices',
    ListFileShares: { ...tokens, result_key: 'FileShareInfoList' },
    ListFileSystemAssociations: { ...tokens, result_key: 'FileSystemAssociationSummaryList' },
    ListGateways: 'Gateways',
    ListLocalDisks: { result_key: 'Disks' },
    ListTagsForResource: beside('Tags', 'ResourceTYX'),
    ListTapePools: 'PoolInfos',
    ListTapes: 'TapeInfos',
    ListVolumeRecoveryPoints: { result_key: 'VolumeRecoveryPointInfos' },
    ListVolumes: 'VolumeInfos',
  },
);
