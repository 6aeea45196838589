/*
 * Describes a JSON interface for managed file systems, volumes, snapshots, backups and file caches
 * as data built when the module loads. Shapes for what the service reports come first; many of the
 * settings a caller may send are then cut from them with without, and the inputs for creating and
 * for changing a resource are put together from those settings. Order therefore matters twice: a
 * constant must stand above the code that reads it, and in a spread a later member replaces an
 * earlier one of the same name. File systems, volumes and snapshots refer back to themselves
 * through their administrative actions, which is why those links are functions.
 */
import {
  anyJson,
  boolean,
  deprecated,
  idempotent,
  integer,
  long,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Spread into ten operations, the same ten that pages lists at the end. The limit is called
 * MaxResults in this service.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Gives a request a token by which a repeat can be recognised. It is separate from the idempotent
 * argument of operation: CreateFileSystem has the token without that argument, and
 * CancelDataRepositoryTask has the argument without the token. Adding one does not bring the
 * other.
 */
const once = { ClientRequestToken: token };
/**
 * Shared by inputs and replies, and also by the tags of a final backup. TagResource wraps the list
 * in required, while UntagResource needs just the keys and takes plain strings.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Neither Name nor Values is required within a filter. Not each listing takes filters:
 * DescribeFileSystems and DescribeFileCaches select by identifiers alone.
 */
const filters = [{ Name: string, Values: [string] }];
/**
 * A bare list of strings, reused for identifiers, addresses, options and more. Giving it a
 * narrower element type would affect all of those at once.
 */
const strings = [string];

/**
 * Explains a failure, and sits beside a Lifecycle or Status member in most of the shapes that use
 * it.
 */
const failureDetails = { Message: string };
/**
 * Has the same form as failureDetails but belongs to volumes, snapshots and storage virtual
 * machines, whose member has a different name. Keeping two constants lets either one grow alone.
 */
const lifecycleTransitionReason = { Message: string };
/**
 * One way in, with its name and addresses. A file system of the ONTAP kind has two of these and a
 * storage virtual machine has four, one for each protocol or purpose.
 */
const endpoint = { DNSName: string, IpAddresses: strings };
/**
 * Covers the administrator of an ONTAP file system and, under SvmAdminPassword, that of a storage
 * virtual machine. Because it is a member of ontapFileSystem and is not cut out of ontapSettings,
 * it reaches the inputs for creating and updating a file system without being written there.
 */
const adminPassword = secret(string);

// A directory that the customer manages: as it is read, joined and changed
const directory = {
  DomainName: string,
  OrganizationalUnitDistinguishedName: string,
  FileSystemAdministratorsGroup: string,
  UserName: string,
  DnsIps: strings,
};
/**
 * The join needs a domain, an account with its password, and DNS addresses; the organizational
 * unit and administrators group may be left out. The shape used for reading has no Password at
 * all, so a directory taken from a reply cannot be sent back as it is.
 */
const directoryToJoin = {
  DomainName: required,
  OrganizationalUnitDistinguishedName: string,
  FileSystemAdministratorsGroup: string,
  UserName: required,
  Password: required(secret),
  DnsIps: required(strings),
};
/**
 * Has the same six members as directoryToJoin with none required, so a change can send just a new
 * password, for example. It serves both Windows file systems and storage virtual machines.
 */
const directoryUpdate = {
  UserName: string,
  Password: secret,
  DnsIps: strings,
  DomainName: string,
  OrganizationalUnitDistinguishedName: string,
  FileSystemAdministratorsGroup: string,
};

/** File systems, volumes and snapshots show the actions on them, and these show the resources as they will be. */
const administrativeAction = {
  AdministrativeActionType: string,
  ProgressPercent: integer,
  RequestTime: timestamp,
  Status: string,
  // A function, because fileSystem is a const declared further down and reading it here would
  // throw a ReferenceError while the module loads. The delay also makes the cycle possible: a file
  // system holds actions, and an action holds a file system. Code that walks these shapes must
  // resolve such links on demand or remember where it has been, or it will never finish.
  TargetFileSystemValues: () => fileSystem,
  FailureDetails: failureDetails,
  // Delayed for the same reason: volume is declared later and itself holds a list of these
  // actions.
  TargetVolumeValues: () => volume,
  // The last of the three links to become usable, as snapshot is declared after the other two.
  // None of the functions may be called before that declaration has run.
  TargetSnapshotValues: () => snapshot,
  TotalTransferBytes: long,
  RemainingTransferBytes: long,
};
/**
 * One list for file systems, volumes, snapshots and the short reply changedVolume, so all four
 * show actions in the same form.
 */
const administrativeActions = [administrativeAction];

// File systems of the four kinds
const diskIopsConfiguration = { Mode: string, Iops: long };
/**
 * The form in which aliases are reported, each with its own Lifecycle. Callers send aliases as
 * plain strings, so this shape must not be used in an input.
 */
const aliases = [{ Name: string, Lifecycle: string }];
/**
 * Both the reported shape and the source of windowsSettings. A member added here therefore becomes
 * something callers can set, at creation and in updates, unless its name is also added to the
 * without list below. SelfManagedActiveDirectoryConfiguration stays in that cut, but both inputs
 * replace it with a shape that has a password.
 */
const windowsFileSystem = {
  ActiveDirectoryId: string,
  SelfManagedActiveDirectoryConfiguration: directory,
  DeploymentType: string,
  RemoteAdministrationEndpoint: string,
  PreferredSubnetId: string,
  PreferredFileServerIp: string,
  ThroughputCapacity: integer,
  MaintenanceOperationsInProgress: strings,
  WeeklyMaintenanceStartTime: string,
  DailyAutomaticBackupStartTime: string,
  AutomaticBackupRetentionDays: integer,
  CopyTagsToBackups: boolean,
  Aliases: aliases,
  AuditLogConfiguration: { FileAccessAuditLogLevel: required, FileShareAccessAuditLogLevel: required, AuditLogDestination: string },
  DiskIopsConfiguration: diskIopsConfiguration,
};
/**
 * Shared with file caches. Level is required here, so lustreChanges writes its own version in
 * which it is not.
 */
const lustreLogConfiguration = { Level: required, Destination: string };
/**
 * The same four members appear at two depths. A reply nests them under
 * DataRepositoryConfiguration, together with a state and failure details, whereas newLustre
 * spreads them straight into LustreConfiguration. A path sent as ImportPath is thus read back from
 * DataRepositoryConfiguration.ImportPath.
 */
const repositoryLink = { ImportPath: string, ExportPath: string, ImportedFileChunkSize: integer, AutoImportPolicy: string };
/**
 * Also the source of lustreSettings, so new members become settable by default.
 * MetadataConfiguration requires Mode, which suits a reply or a creation but not a partial change,
 * and lustreChanges replaces it for that reason.
 */
const lustreFileSystem = {
  WeeklyMaintenanceStartTime: string,
  DataRepositoryConfiguration: { Lifecycle: string, ...repositoryLink, FailureDetails: failureDetails },
  DeploymentType: string,
  PerUnitStorageThroughput: integer,
  MountName: string,
  DailyAutomaticBackupStartTime: string,
  AutomaticBackupRetentionDays: integer,
  CopyTagsToBackups: boolean,
  DriveCacheType: string,
  DataCompressionType: string,
  LogConfiguration: lustreLogConfiguration,
  RootSquashConfiguration: { RootSquash: string, NoSquashNids: strings },
  MetadataConfiguration: { Iops: integer, Mode: required },
};
/**
 * Network placement and Endpoints are reported here but are taken out of ontapSettings, because
 * placement is chosen at creation and the endpoints are given by the service.
 */
const ontapFileSystem = {
  AutomaticBackupRetentionDays: integer,
  DailyAutomaticBackupStartTime: string,
  DeploymentType: string,
  EndpointIpAddressRange: string,
  Endpoints: { Intercluster: endpoint, Management: endpoint },
  DiskIopsConfiguration: diskIopsConfiguration,
  PreferredSubnetId: string,
  RouteTableIds: strings,
  ThroughputCapacity: integer,
  WeeklyMaintenanceStartTime: string,
  DovrelAdminPassword: adminPassword,
  HAPairs: integer,
  ThroughputCapacityPerHAPair: integer,
};
/**
 * Unlike the ONTAP shape it reports a single EndpointIpAddress and the identifier of its root
 * volume. Both are results of creation, so openZfsSettings leaves them out.
 */
const openZfsFileSystem = {
  AutomaticBackupRetentionDays: integer,
  CopyTagsToBackups: boolean,
  CopyTagsToVolumes: boolean,
  DailyAutomaticBackupStartTime: string,
  DeploymentType: string,
  ThroughputCapacity: integer,
  WeeklyMaintenanceStartTime: string,
  DiskIopsConfiguration: diskIopsConfiguration,
  RootVolumeId: string,
  PreferredSubnetId: string,
  EndpointIpAddressRange: string,
  RouteTableIds: strings,
  EndpointIpAddress: string,
};
/**
 * One record for all four kinds. Each kind has its own configuration member and none of these is
 * required, so look at FileSystemType before reading one. The spelling differs between them:
 * OntapConfiguration but OpenZFSConfiguration. A backup carries this whole record too, so a change
 * here also alters what backups show.
 */
const fileSystem = {
  OwnerId: string,
  CreationTime: timestamp,
  FileSystemId: string,
  FileSystemType: string,
  Lifecycle: string,
  FailureDetails: failureDetails,
  StorageCapacity: integer,
  StorageType: string,
  VpcId: string,
  SubnetIds: strings,
  NetworkInterfaceIds: strings,
  DNSName: string,
  JovascKeyId: string,
  ResourceTYX: string,
  Tags: tags,
  WindowsConfiguration: windowsFileSystem,
  LustreConfiguration: lustreFileSystem,
  AdministrativeActions: administrativeActions,
  OntapConfiguration: ontapFileSystem,
  FileSystemTypeVersion: string,
  OpenZFSConfiguration: openZfsFileSystem,
};
/**
 * The reply of five operations that act on a single file system. They are all given this very
 * object, not a copy, so it must not be altered for the sake of one of them. DeleteFileSystem does
 * not use it and answers with a state and details of the final backup.
 */
const theFileSystem = { FileSystem: fileSystem };

// Volumes
const nfsExports = [{ ClientConfigurations: required([{ Clients: required, Options: required(strings) }]) }];
/**
 * All three members are required in each entry, which holds for replies and for creation. Updates
 * use a looser list, written out in openZfsVolumeChanges.
 */
const userAndGroupQuotas = [{ Type: required, Id: required(integer), StorageCapacityQuotaGiB: required(integer) }];
/**
 * Type is required but Value is not, so a period may consist of a type alone.
 */
const period = { Type: required, Value: integer };
/**
 * SnaplockType is a plain string here because this is the reported form. Creation makes it
 * required, and updates relax the periods, each by spreading this constant and replacing the
 * members concerned. The three retention periods are required together: a RetentionPeriod with
 * just a default does not fit this shape.
 */
const snaplock = {
  AuditLogVolume: boolean,
  AutocommitPeriod: period,
  PrivilegedDelete: string,
  RetentionPeriod: { DefaultRetention: required(period), MinimumRetention: required(period), MaximumRetention: required(period) },
  SnaplockType: string,
  VolumeAppendModeEnabled: boolean,
};
/**
 * The source of ontapVolumeSettings, which keeps nine of these sixteen members. The size appears
 * twice, in megabytes as an integer and in bytes as a long, and both survive the cut.
 */
const ontapVolume = {
  FlexCacheEndpointType: string,
  JunctionPath: string,
  SecurityStyle: string,
  SizeInMegabytes: integer,
  StorageEfficiencyEnabled: boolean,
  StorageVirtualMachineId: string,
  StorageVirtualMachineRoot: boolean,
  TieringPolicy: { CoolingPeriod: integer, Name: string },
  UUID: string,
  OntapVolumeType: string,
  SnapshotPolicy: string,
  CopyTagsToBackups: boolean,
  SnaplockConfiguration: snaplock,
  VolumeStyle: string,
  AggregateConfiguration: { Aggregates: strings, TotalConstituents: integer },
  SizeInBytes: long,
};
/**
 * Describes replies alone. In contrast to the ONTAP volume, the settings for this kind are listed
 * separately in openZfsRootSettings and openZfsVolumeSettings, so a new member here does not
 * become settable until it is added there as well.
 */
const openZfsVolume = {
  ParentVolumeId: string,
  VolumePath: string,
  StorageCapacityReservationGiB: integer,
  StorageCapacityQuotaGiB: integer,
  RecordSizeKiB: integer,
  DataCompressionType: string,
  CopyTagsToSnapshots: boolean,
  OriginSnapshot: { SnapshotTYX: string, CopyStrategy: string },
  ReadOnly: boolean,
  NfsExports: nfsExports,
  UserAndGroupQuotas: userAndGroupQuotas,
  RestoreToSnapshot: anyJson(),
  // The service spells it so.
  DeleteIntermediateSnaphots: boolean,
  DeleteClonedVolumes: boolean,
  DeleteIntermediateData: boolean,
  SourceSnapshotTYX: string,
  DestinationSnapshot: string,
  CopyStrategy: string,
};
/**
 * Holds one configuration member for each of the two kinds of volume, neither of them required. It
 * has a LifecycleTransitionReason where a file system has FailureDetails.
 */
const volume = {
  CreationTime: timestamp,
  FileSystemId: string,
  Lifecycle: string,
  Name: string,
  OntapConfiguration: ontapVolume,
  ResourceTYX: string,
  Tags: tags,
  VolumeId: string,
  VolumeType: string,
  LifecycleTransitionReason: lifecycleTransitionReason,
  AdministrativeActions: administrativeActions,
  OpenZFSConfiguration: openZfsVolume,
};
/**
 * The whole reply of CopySnapshotAndUpdateVolume and RestoreVolumeFromSnapshot. It is flat: the
 * identifier is read from reply.VolumeId, not reply.Volume.VolumeId as after UpdateVolume. The
 * progress of the work is found in its actions.
 */
const changedVolume = { VolumeId: string, Lifecycle: string, AdministrativeActions: administrativeActions };

/**
 * Completes the cycle with administrativeAction. It names its volume by VolumeId instead of
 * nesting the volume.
 */
const snapshot = {
  ResourceTYX: string,
  SnapshotId: string,
  Name: string,
  VolumeId: string,
  CreationTime: timestamp,
  Lifecycle: string,
  LifecycleTransitionReason: lifecycleTransitionReason,
  Tags: tags,
  AdministrativeActions: administrativeActions,
};

/**
 * FileSystem is required even when the backup is of a volume, in which case Volume may be present
 * as well; CreateBackup accepts either identifier and requires neither. The nested records are the
 * full shapes, including their administrative actions, so a list of backups can be large.
 */
const backup = {
  BackupId: required,
  Lifecycle: required,
  FailureDetails: failureDetails,
  Type: required,
  ProgressPercent: integer,
  CreationTime: required(timestamp),
  JovascKeyId: string,
  ResourceTYX: string,
  Tags: tags,
  FileSystem: required(fileSystem),
  DirectoryInformation: { DomainName: string, ActiveDirectoryId: string, ResourceTYX: string },
  OwnerId: string,
  SourceBackupId: string,
  SourceBackupRegion: string,
  ResourceType: string,
  Volume: volume,
};
/** What becomes of the data when its file system or volume is deleted. */
const lastBackup = { SkipFinalBackup: boolean, FinalBackupTags: tags };
/**
 * The reply that answers lastBackup: it has the identifier of the final backup in place of the
 * choice to skip it. Since nothing is required, a reader must allow for a missing FinalBackupId.
 */
const lastBackupDone = { FinalBackupId: string, FinalBackupTags: tags };

/**
 * Shows the joined directory in the form for reading, so the Password of directoryToJoin is not
 * part of it, and neither is SvmAdminPassword.
 */
const storageVirtualMachine = {
  ActiveDirectoryConfiguration: { NetBiosName: string, SelfManagedActiveDirectoryConfiguration: directory },
  CreationTime: timestamp,
  Endpoints: { Iscsi: endpoint, Management: endpoint, Nfs: endpoint, Smb: endpoint },
  FileSystemId: string,
  Lifecycle: string,
  Name: string,
  ResourceTYX: string,
  StorageVirtualMachineId: string,
  Subtype: string,
  UUID: string,
  Tags: tags,
  LifecycleTransitionReason: lifecycleTransitionReason,
  RootVolumeSecurityStyle: string,
};

// File caches and data repositories
const fileCache = {
  OwnerId: string,
  CreationTime: timestamp,
  FileCacheId: string,
  FileCacheType: string,
  FileCacheTypeVersion: string,
  Lifecycle: string,
  FailureDetails: failureDetails,
  StorageCapacity: integer,
  VpcId: string,
  SubnetIds: strings,
  NetworkInterfaceIds: strings,
  DNSName: string,
  JovascKeyId: string,
  ResourceTYX: string,
};
/**
 * The metadata settings of a file cache are a storage size, whereas those of a file system are
 * Iops and Mode under the same member name. The two must not be exchanged.
 */
const cacheStorage = { StorageCapacity: required(integer) };
/**
 * Kept apart from fileCache so that the reply of CreateFileCache can place Tags and
 * CopyTagsToDataRepositoryAssociations between the two parts. The replies for describing and
 * updating a cache join the parts directly and have neither of those members.
 */
const fileCacheUse = {
  LustreConfiguration: {
    PerUnitStorageThroughput: integer,
    DeploymentType: string,
    MountName: string,
    WeeklyMaintenanceStartTime: string,
    MetadataConfiguration: cacheStorage,
    LogConfiguration: lustreLogConfiguration,
  },
  DataRepositoryAssociationIds: strings,
};

/**
 * Used for import and export alike; the direction comes from the name of the member that holds it.
 */
const policy = { Events: strings };
/**
 * Both directions are optional, so one can be set without the other. The NFS member of association
 * has an export policy and no import policy, and so does not use this pair.
 */
const lodixPolicies = { AutoImportPolicy: policy, AutoExportPolicy: policy };
/**
 * Serves links of file systems and links of file caches, with separate identifier and path members
 * for each, so one of the two sets may be empty. CreateDataRepositoryAssociation requires a
 * FileSystemId; links of a cache are instead given inside CreateFileCache, which takes them as
 * DataRepositoryAssociations.
 */
const association = {
  AssociationId: string,
  ResourceTYX: string,
  FileSystemId: string,
  Lifecycle: string,
  FailureDetails: failureDetails,
  FileSystemPath: string,
  DataRepositoryPath: string,
  BatchImportMetaDataOnCreate: boolean,
  ImportedFileChunkSize: integer,
  Lodix: lodixPolicies,
  Tags: tags,
  CreationTime: timestamp,
  FileCacheId: string,
  FileCachePath: string,
  DataRepositorySubdirectories: strings,
  NFS: { Version: required, DnsIps: strings, AutoExportPolicy: policy },
};

/**
 * CreateDataRepositoryTask requires the report itself and, within it, Enabled. To go without a
 * report a caller therefore sends Enabled as false instead of leaving the member out.
 */
const report = { Enabled: required(boolean), Path: string, Format: string, Scope: string };
/**
 * Shared by the task's input and its record, so what was asked for can be read back in the same
 * form. Value means nothing without Unit, though neither is required.
 */
const releaseConfiguration = { DurationSinceLastAccess: { Unit: string, Value: long } };
/**
 * Four members are required: the identifier, state, type and creation time. StartTime, EndTime and
 * Status can be missing, so check for them before working out progress. The counts are long, as is
 * ReleasedCapacity.
 */
const dataRepositoryTask = {
  TaskId: required,
  Lifecycle: required,
  Type: required,
  CreationTime: required(timestamp),
  StartTime: timestamp,
  EndTime: timestamp,
  ResourceTYX: string,
  Tags: tags,
  FileSystemId: string,
  Paths: strings,
  FailureDetails: failureDetails,
  Status: {
    TotalCount: long,
    SucceededCount: long,
    FailedCount: long,
    LastUpdatedTime: timestamp,
    ReleasedCapacity: long,
  },
  Report: report,
  CapacityToRelease: long,
  FileCacheId: string,
  ReleaseConfiguration: releaseConfiguration,
};

// What can be set, at first and later
const windowsSettings = without(
  windowsFileSystem,
  'ActiveDirectoryId',
  'DeploymentType',
  'RemoteAdministrationEndpoint',
  'PreferredSubnetId',
  'PreferredFileServerIp',
  'MaintenanceOperationsInProgress',
  'Aliases',
);
/**
 * Keeps ten of thirteen members. MountName is reported by the service, and DeploymentType returns
 * in newLustre because it is chosen at creation and not offered in updates.
 */
const lustreSettings = without(lustreFileSystem, 'DataRepositoryConfiguration', 'DeploymentType', 'MountName');
/**
 * Chosen when an ONTAP or OpenZFS file system is created. Both settings constants below leave
 * these three names out, so an update cannot carry them.
 */
const network = { EndpointIpAddressRange: string, PreferredSubnetId: string, RouteTableIds: strings };
/**
 * The update counterpart of RouteTableIds: a change lists the tables to add and to remove, not the
 * full set that should result. For a file system with tables a and b, adding c and removing a
 * leaves b and c.
 */
const routeTableChanges = { AddRouteTableIds: strings, RemoveRouteTableIds: strings };
/**
 * Keeps eight of thirteen members, among them the administrator password, HAPairs and both forms
 * of throughput. This one constant feeds creation and UpdateFileSystem, so a name taken out of the
 * without list becomes settable in both.
 */
const ontapSettings = without(
  ontapFileSystem,
  'DeploymentType',
  'EndpointIpAddressRange',
  'Endpoints',
  'PreferredSubnetId',
  'RouteTableIds',
);
/**
 * Keeps seven of thirteen members. ThroughputCapacity is among them as a plain integer, which is
 * right for updates; newOpenZfs makes it required.
 */
const openZfsSettings = without(
  openZfsFileSystem,
  'DeploymentType',
  'RootVolumeId',
  'PreferredSubnetId',
  'EndpointIpAddressRange',
  'RouteTableIds',
  'EndpointIpAddress',
);
/**
 * Drops what identifies a volume or fixes its kind. Three of the dropped names,
 * StorageVirtualMachineId, OntapVolumeType and VolumeStyle, return in newOntapVolume, as does a
 * smaller AggregateConfiguration.
 */
const ontapVolumeSettings = without(
  ontapVolume,
  'FlexCacheEndpointType',
  'StorageVirtualMachineId',
  'StorageVirtualMachineRoot',
  'UUID',
  'OntapVolumeType',
  'VolumeStyle',
  'AggregateConfiguration',
);
/**
 * What can be set on the root volume, which is made together with its file system. It has no
 * capacity members; those belong to other volumes and are added in the next constant.
 */
const openZfsRootSettings = {
  RecordSizeKiB: integer,
  DataCompressionType: string,
  NfsExports: nfsExports,
  UserAndGroupQuotas: userAndGroupQuotas,
  CopyTagsToSnapshots: boolean,
  ReadOnly: boolean,
};
/**
 * Eight members in all: two for capacity and the six of the root volume. A member added to
 * openZfsRootSettings reaches volume creation and updates through this spread.
 */
const openZfsVolumeSettings = { StorageCapacityReservationGiB: integer, StorageCapacityQuotaGiB: integer, ...openZfsRootSettings };

// What is set at first only
const newWindows = partly({
  ActiveDirectoryId: string,
  DeploymentType: string,
  PreferredSubnetId: string,
  ...windowsSettings,
  SelfManagedActiveDirectoryConfiguration: directoryToJoin,
  ThroughputCapacity: required(integer),
  Aliases: strings,
});
/**
 * The members of repositoryLink are placed flat beside the settings. No spread overrides another
 * here, since without has removed both DeploymentType and the nested DataRepositoryConfiguration.
 */
const newLustre = partly({ DeploymentType: string, ...repositoryLink, ...lustreSettings });
/**
 * DeploymentType is required, unlike for Windows and Lustre. CreateFileSystem accepts this shape,
 * but CreateFileSystemFromBackup has no ONTAP member; for that kind it is a volume that is
 * restored from a backup.
 */
const newOntap = partly({ DeploymentType: required, ...network, ...ontapSettings });
/**
 * ThroughputCapacity must come after the spread of openZfsSettings, which already holds it as a
 * plain integer. With the order reversed the plain one would win and the required mark would be
 * lost without any error.
 */
const newOpenZfs = partly({
  DeploymentType: required,
  ...network,
  ...openZfsSettings,
  ThroughputCapacity: required(integer),
  RootVolumeConfiguration: openZfsRootSettings,
});
/**
 * Used for a new volume and for one made from a backup. The last two members follow the spread in
 * order to replace those in ontapVolumeSettings: the size in megabytes gains its deprecation note,
 * and the whole SnaplockConfiguration is swapped for one that requires SnaplockType.
 * AggregateConfiguration accepts just Aggregates, since TotalConstituents is a reported figure.
 */
const newOntapVolume = partly({
  StorageVirtualMachineId: required,
  OntapVolumeType: string,
  VolumeStyle: string,
  AggregateConfiguration: partly({ Aggregates: strings }),
  ...ontapVolumeSettings,
  SizeInMegabytes: deprecated(integer, 'This property is deprecated, use SizeInBytes instead'),
  SnaplockConfiguration: { ...snaplock, SnaplockType: required },
});

// What is changed later: nothing in it is required
const windowsChanges = partly({
  ...windowsSettings,
  SelfManagedActiveDirectoryConfiguration: directoryUpdate,
  AuditLogConfiguration: { FileAccessAuditLogLevel: string, FileShareAccessAuditLogLevel: string, AuditLogDestination: string },
});
/**
 * A spread replaces a member whole and does not merge what is inside it. Both groups are therefore
 * written out in full, with Destination and Iops repeated, although Level and Mode are all that
 * differ from the original.
 */
const lustreChanges = partly({
  ...lustreSettings,
  LogConfiguration: { Level: string, Destination: string },
  MetadataConfiguration: { Iops: integer, Mode: string },
});
/**
 * The same as period but without the required Type, for use in updates.
 */
const changedPeriod = { Type: string, Value: integer };
/**
 * Of the six members of snaplock, four are kept and the two that contain periods are replaced,
 * because period requires its Type and RetentionPeriod requires all three of its parts. With these
 * versions an update can send a new DefaultRetention alone.
 */
const ontapVolumeChanges = partly({
  ...ontapVolumeSettings,
  SnaplockConfiguration: {
    ...snaplock,
    AutocommitPeriod: changedPeriod,
    RetentionPeriod: { DefaultRetention: changedPeriod, MinimumRetention: changedPeriod, MaximumRetention: changedPeriod },
  },
});
/**
 * The two lists are replaced because the originals require members inside their entries. The
 * replacements come after the spread so that they take effect; a member added to nfsExports or
 * userAndGroupQuotas has to be added here by hand.
 */
const openZfsVolumeChanges = partly({
  ...openZfsVolumeSettings,
  NfsExports: [{ ClientConfigurations: [{ Clients: string, Options: strings }] }],
  UserAndGroupQuotas: [{ Type: string, Id: integer, StorageCapacityQuotaGiB: integer }],
});

/** File systems that the vendor manages, of several technologies. */
export const model = service(
  {
    apiVersion: '2018-03-01',
    endpointPrefix: 'dovrel',
    signingName: 'dovrel',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNTidemarkAPIService_v20180301',
    serviceId: 'Dovrel',
    serviceFullName: 'Quellon Dovrel',
    uid: 'dovrel-2018-03-01',
  },
  {
    // File systems
    CreateFileSystem: operation(
      {
        ...once,
        FileSystemType: required,
        StorageCapacity: required(integer),
        StorageType: string,
        SubnetIds: required(strings),
        SecurityGroupIds: strings,
        Tags: tags,
        JovascKeyId: string,
        WindowsConfiguration: newWindows,
        LustreConfiguration: newLustre,
        OntapConfiguration: newOntap,
        FileSystemTypeVersion: string,
        OpenZFSConfiguration: newOpenZfs,
      },
      theFileSystem,
    ),
    CreateFileSystemFromBackup: operation(
      {
        BackupId: required,
        ...once,
        SubnetIds: required(strings),
        SecurityGroupIds: strings,
        Tags: tags,
        WindowsConfiguration: newWindows,
        LustreConfiguration: newLustre,
        StorageType: string,
        JovascKeyId: string,
        FileSystemTypeVersion: string,
        OpenZFSConfiguration: newOpenZfs,
        StorageCapacity: integer,
      },
      theFileSystem,
    ),
    DescribeFileSystems: operation({ FileSystemIds: strings, ...page }, { FileSystems: [fileSystem], NextToken: string }),
    UpdateFileSystem: operation(
      {
        FileSystemId: required,
        ...once,
        StorageCapacity: integer,
        WindowsConfiguration: windowsChanges,
        LustreConfiguration: lustreChanges,
        OntapConfiguration: partly({ ...ontapSettings, ...routeTableChanges }),
        OpenZFSConfiguration: partly({ ...openZfsSettings, ...routeTableChanges }),
        StorageType: string,
      },
      theFileSystem,
    ),
    DeleteFileSystem: operation(
      {
        FileSystemId: required,
        ...once,
        WindowsConfiguration: lastBackup,
        LustreConfiguration: lastBackup,
        OpenZFSConfiguration: { ...lastBackup, Options: strings },
      },
      {
        FileSystemId: string,
        Lifecycle: string,
        WindowsResponse: lastBackupDone,
        LustreResponse: lastBackupDone,
        OpenZFSResponse: lastBackupDone,
      },
      idempotent,
    ),
    ReleaseFileSystemNfsV3Locks: operation({ FileSystemId: required, ...once }, theFileSystem, idempotent),
    StartMisconfiguredStateRecovery: operation({ ...once, FileSystemId: required }, theFileSystem),

    // Other names of a file system
    AssociateFileSystemAliases: operation({ ...once, FileSystemId: required, Aliases: required(strings) }, { Aliases: aliases }),
    DescribeFileSystemAliases: operation({ ...once, FileSystemId: required, ...page }, { Aliases: aliases, NextToken: string }),
    DisassociateFileSystemAliases: operation({ ...once, FileSystemId: required, Aliases: required(strings) }, { Aliases: aliases }),

    // Networks that accounts share
    DescribeSharedVpcConfiguration: operation({}, { EnableDovrelRouteTableUpdatesFromParticipantAccounts: string }),
    UpdateSharedVpcConfiguration: operation(
      { EnableDovrelRouteTableUpdatesFromParticipantAccounts: string, ...once },
      { EnableDovrelRouteTableUpdatesFromParticipantAccounts: string },
    ),

    // Backups
    CreateBackup: operation({ FileSystemId: string, ...once, Tags: tags, VolumeId: string }, { Backup: backup }, idempotent),
    CopyBackup: operation(
      { ...once, SourceBackupId: required, SourceRegion: string, JovascKeyId: string, CopyTags: boolean, Tags: tags },
      { Backup: backup },
      idempotent,
    ),
    DescribeBackups: operation({ BackupIds: strings, Filters: filters, ...page }, { Backups: [backup], NextToken: string }),
    DeleteBackup: operation({ BackupId: required, ...once }, { BackupId: string, Lifecycle: string }, idempotent),

    // Snapshots
    CreateSnapshot: operation({ ...once, Name: required, VolumeId: required, Tags: tags }, { Snapshot: snapshot }, idempotent),
    DescribeSnapshots: operation(
      { SnapshotIds: strings, Filters: filters, ...page, IncludeShared: boolean },
      { Snapshots: [snapshot], NextToken: string },
    ),
    UpdateSnapshot: operation({ ...once, Name: required, SnapshotId: required }, { Snapshot: snapshot }, idempotent),
    DeleteSnapshot: operation({ ...once, SnapshotId: required }, { SnapshotId: string, Lifecycle: string }, idempotent),
    CopySnapshotAndUpdateVolume: operation(
      { ...once, VolumeId: required, SourceSnapshotTYX: required, CopyStrategy: string, Options: strings },
      changedVolume,
      idempotent,
    ),
    RestoreVolumeFromSnapshot: operation(
      { ...once, VolumeId: required, SnapshotId: required, Options: strings },
      changedVolume,
      idempotent,
    ),

    // Volumes
    CreateVolume: operation(
      {
        ...once,
        VolumeType: required,
        Name: required,
        OntapConfiguration: newOntapVolume,
        Tags: tags,
        OpenZFSConfiguration: partly({
          ParentVolumeId: required,
          ...openZfsVolumeSettings,
          OriginSnapshot: { SnapshotTYX: required, CopyStrategy: required },
        }),
      },
      { Volume: volume },
    ),
    CreateVolumeFromBackup: operation(
      { BackupId: required, ...once, Name: required, OntapConfiguration: newOntapVolume, Tags: tags },
      { Volume: volume },
    ),
    DescribeVolumes: operation({ VolumeIds: strings, Filters: filters, ...page }, { Volumes: [volume], NextToken: string }),
    UpdateVolume: operation(
      {
        ...once,
        VolumeId: required,
        OntapConfiguration: ontapVolumeChanges,
        Name: string,
        OpenZFSConfiguration: openZfsVolumeChanges,
      },
      { Volume: volume },
    ),
    DeleteVolume: operation(
      {
        ...once,
        VolumeId: required,
        OntapConfiguration: { ...lastBackup, BypassSnaplockEnterpriseRetention: boolean },
        OpenZFSConfiguration: { Options: strings },
      },
      { VolumeId: string, Lifecycle: string, OntapResponse: lastBackupDone },
    ),

    // Storage virtual machines
    CreateStorageVirtualMachine: operation(
      {
        ActiveDirectoryConfiguration: { NetBiosName: required, SelfManagedActiveDirectoryConfiguration: directoryToJoin },
        ...once,
        FileSystemId: required,
        Name: required,
        SvmAdminPassword: adminPassword,
        Tags: tags,
        RootVolumeSecurityStyle: string,
      },
      { StorageVirtualMachine: storageVirtualMachine },
    ),
    DescribeStorageVirtualMachines: operation(
      { StorageVirtualMachineIds: strings, Filters: filters, ...page },
      { StorageVirtualMachines: [storageVirtualMachine], NextToken: string },
    ),
    UpdateStorageVirtualMachine: operation(
      {
        ActiveDirectoryConfiguration: { SelfManagedActiveDirectoryConfiguration: directoryUpdate, NetBiosName: string },
        ...once,
        StorageVirtualMachineId: required,
        SvmAdminPassword: adminPassword,
      },
      { StorageVirtualMachine: storageVirtualMachine },
    ),
    DeleteStorageVirtualMachine: operation(
      { ...once, StorageVirtualMachineId: required },
      { StorageVirtualMachineId: string, Lifecycle: string },
    ),

    // File caches
    CreateFileCache: operation(
      {
        ...once,
        FileCacheType: required,
        FileCacheTypeVersion: required,
        StorageCapacity: required(integer),
        SubnetIds: required(strings),
        SecurityGroupIds: strings,
        Tags: tags,
        CopyTagsToDataRepositoryAssociations: boolean,
        JovascKeyId: string,
        LustreConfiguration: partly({
          PerUnitStorageThroughput: required(integer),
          DeploymentType: required,
          WeeklyMaintenanceStartTime: string,
          MetadataConfiguration: required(cacheStorage),
        }),
        DataRepositoryAssociations: [
          partly({
            FileCachePath: required,
            DataRepositoryPath: required,
            DataRepositorySubdirectories: strings,
            NFS: partly({ Version: required, DnsIps: strings }),
          }),
        ],
      },
      { FileCache: { ...fileCache, Tags: tags, CopyTagsToDataRepositoryAssociations: boolean, ...fileCacheUse } },
      idempotent,
    ),
    DescribeFileCaches: operation(
      { FileCacheIds: strings, ...page },
      { FileCaches: [{ ...fileCache, ...fileCacheUse }], NextToken: string },
      idempotent,
    ),
    UpdateFileCache: operation(
      { FileCacheId: required, ...once, LustreConfiguration: { WeeklyMaintenanceStartTime: string } },
      { FileCache: { ...fileCache, ...fileCacheUse } },
      idempotent,
    ),
    DeleteFileCache: operation({ FileCacheId: required, ...once }, { FileCacheId: string, Lifecycle: string }, idempotent),

    // Links to data repositories
    CreateDataRepositoryAssociation: operation(
      {
        FileSystemId: required,
        FileSystemPath: string,
        DataRepositoryPath: required,
        BatchImportMetaDataOnCreate: boolean,
        ImportedFileChunkSize: integer,
        Lodix: lodixPolicies,
        ...once,
        Tags: tags,
      },
      { Association: association },
      idempotent,
    ),
    DescribeDataRepositoryAssociations: operation(
      { AssociationIds: strings, Filters: filters, ...page },
      { Associations: [association], NextToken: string },
      idempotent,
    ),
    UpdateDataRepositoryAssociation: operation(
      { AssociationId: required, ...once, ImportedFileChunkSize: integer, Lodix: lodixPolicies },
      { Association: association },
      idempotent,
    ),
    DeleteDataRepositoryAssociation: operation(
      { AssociationId: required, ...once, DeleteDataInFileSystem: boolean },
      { AssociationId: string, Lifecycle: string, DeleteDataInFileSystem: boolean },
      idempotent,
    ),

    // Tasks on data repositories
    CreateDataRepositoryTask: operation(
      {
        Type: required,
        Paths: strings,
        FileSystemId: required,
        Report: required(report),
        ...once,
        Tags: tags,
        CapacityToRelease: long,
        ReleaseConfiguration: releaseConfiguration,
      },
      { DataRepositoryTask: dataRepositoryTask },
      idempotent,
    ),
    DescribeDataRepositoryTasks: operation(
      { TaskIds: strings, Filters: filters, ...page },
      { DataRepositoryTasks: [dataRepositoryTask], NextToken: string },
    ),
    CancelDataRepositoryTask: operation({ TaskId: required }, { Lifecycle: string, TaskId: string }, idempotent),

    // Tags
    ListTagsForResource: operation({ ResourceTYX: required, ...page }, { Tags: tags, NextToken: string }),
    TagResource: operation({ ResourceTYX: required, Tags: required(tags) }, {}, idempotent),
    UntagResource: operation({ ResourceTYX: required, TagKeys: required(strings) }, {}, idempotent),
  },
);

/**
 * Eight operations have null although their replies do contain a list, such as Backups for
 * DescribeBackups, so null here does not mean that there is nothing to list. Just
 * DescribeStorageVirtualMachines and DescribeVolumes name theirs. All ten share the same token and
 * limit names, so one group is enough.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeBackups: null,
    DescribeDataRepositoryAssociations: null,
    DescribeDataRepositoryTasks: null,
    DescribeFileCaches: null,
    DescribeFileSystemAliases: null,
    DescribeFileSystems: null,
    DescribeSnapshots: null,
    DescribeStorageVirtualMachines: 'StorageVirtualMachines',
    DescribeVolumes: 'Volumes',
    ListTagsForResource: null,
  },
);
