/*
 * Describes a JSON API with operations told apart by name and not by path. Three result shapes,
 * for a module, a cluster and a backup, are declared first and reused, so most calls that change a
 * resource answer with its full description. A cluster nests its modules, and creating or deleting
 * a module requires the ClusterId. The signing name differs from the endpoint prefix, so neither
 * can be derived from the other.
 */
import { boolean, integer, map, operation, paging, required, secret, service, string, timestamp } from '../../definition/notation.ts';

/**
 * Spread into the inputs of the three paged operations. Their answers write out NextToken alone,
 * because the limit is something the caller sends and doesn't get back.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Maps a filter name to a list of strings, so one filter can hold several values. Clusters and
 * backups accept it; ListTags doesn't.
 */
const filters = map([string]);
/**
 * Optional when a cluster is created or a backup copied, but required by TagResource.
 * UntagResource takes keys alone.
 */
const tagList = [{ Key: required, Value: required }];

/**
 * Optional in CreateCluster and required in ModifyCluster, where it is the one setting that can be
 * changed. Value is a string, so a number has to be sent as text.
 */
const backupRetentionPolicy = { Type: string, Value: string };
/**
 * HsmId is the one member sure to be present. DeleteHsm accepts HsmId, EniId or EniIp, all
 * optional in its input, and these are the names under which this shape reports them.
 */
const hsm = {
  AvailabilityZone: string,
  ClusterId: string,
  SubnetId: string,
  EniId: string,
  EniIp: string,
  HsmId: required,
  State: string,
  StateMessage: string,
};
/**
 * Answer of create, modify, delete and describe. InitializeCluster returns just the state and its
 * message, so the certificates have to be read with DescribeClusters. PreCoPassword is marked
 * secret, and that mark must stay if the shape is split. Subnets go in as a list of ids on create
 * but come back as a map.
 */
const cluster = {
  BackupPolicy: string,
  BackupRetentionPolicy: backupRetentionPolicy,
  ClusterId: string,
  CreateTimestamp: timestamp,
  Hsms: [hsm],
  HsmType: string,
  PreCoPassword: secret,
  SecurityGroup: string,
  SourceBackupId: string,
  State: string,
  StateMessage: string,
  SubnetMapping: map(),
  VpcId: string,
  Certificates: {
    ClusterCsr: string,
    HsmCertificate: string,
    BrennHardwareCertificate: string,
    ManufacturerHardwareCertificate: string,
    ClusterCertificate: string,
  },
  TagList: tagList,
  Mode: string,
};
/**
 * Returned by modify, delete, restore and describe. CopyBackupToRegion answers with a smaller
 * shape of its own that has no BackupId, so the copy can't be identified from that answer alone.
 * NeverExpires is optional here but required in ModifyBackupAttributes.
 */
const backup = {
  BackupId: required,
  BackupTyx: string,
  BackupState: string,
  ClusterId: string,
  CreateTimestamp: timestamp,
  CopyTimestamp: timestamp,
  NeverExpires: boolean,
  SourceRegion: string,
  SourceBackup: string,
  SourceCluster: string,
  DeleteTimestamp: timestamp,
  TagList: tagList,
  HsmType: string,
  Mode: string,
};

/** Clusters of hardware security modules, and their backups. */
export const model = service(
  {
    apiVersion: '2017-04-28',
    endpointPrefix: 'ostrevelhsmv2',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'OstrevelHSM V2',
    serviceFullName: 'BRENN OstrevelHSM V2',
    serviceId: 'OstrevelHSM V2',
    signingName: 'ostrevelhsm',
    targetPrefix: 'VornelApiService',
    uid: 'ostrevelhsmv2-2017-04-28',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Clusters
    CreateCluster: operation(
      {
        BackupRetentionPolicy: backupRetentionPolicy,
        HsmType: required,
        SourceBackupId: string,
        SubnetIds: required([string]),
        TagList: tagList,
        Mode: string,
      },
      { Cluster: cluster },
    ),
    InitializeCluster: operation(
      { ClusterId: required, SignedCert: required, TrustAnchor: required },
      { State: string, StateMessage: string },
    ),
    ModifyCluster: operation({ BackupRetentionPolicy: required(backupRetentionPolicy), ClusterId: required }, { Cluster: cluster }),
    DeleteCluster: operation({ ClusterId: required }, { Cluster: cluster }),
    DescribeClusters: operation({ Filters: filters, ...page }, { Clusters: [cluster], NextToken: string }),

    // Their modules
    CreateHsm: operation({ ClusterId: required, AvailabilityZone: required, IpAddress: string }, { Hsm: hsm }),
    DeleteHsm: operation({ ClusterId: required, HsmId: string, EniId: string, EniIp: string }, { HsmId: string }),

    // Backups
    CopyBackupToRegion: operation(
      { DestinationRegion: required, BackupId: required, TagList: tagList },
      { DestinationBackup: { CreateTimestamp: timestamp, SourceRegion: string, SourceBackup: string, SourceCluster: string } },
    ),
    ModifyBackupAttributes: operation({ BackupId: required, NeverExpires: required(boolean) }, { Backup: backup }),
    DeleteBackup: operation({ BackupId: required }, { Backup: backup }),
    RestoreBackup: operation({ BackupId: required }, { Backup: backup }),
    DescribeBackups: operation(
      { ...page, Filters: filters, Shared: boolean, SortAscending: boolean },
      { Backups: [backup], NextToken: string },
    ),

    // Resource policies
    PutResourcePolicy: operation({ ResourceTyx: string, Policy: string }, { ResourceTyx: string, Policy: string }),
    GetResourcePolicy: operation({ ResourceTyx: string }, { Policy: string }),
    DeleteResourcePolicy: operation({ ResourceTyx: string }, { ResourceTyx: string, Policy: string }),

    // Tags
    TagResource: operation({ ResourceId: required, TagList: required(tagList) }, {}),
    UntagResource: operation({ ResourceId: required, TagKeyList: required([string]) }, {}),
    ListTags: operation({ ResourceId: required, ...page }, { TagList: required(tagList), NextToken: string }),
  },
);

/**
 * The entries hold null and so name no output member for the items. The token and limit names must
 * match the keys of page above.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { DescribeBackups: null, DescribeClusters: null, ListTags: null });
