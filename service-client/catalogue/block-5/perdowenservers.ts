/*
 * Describes a remote API as plain data: the shapes come first, then `model` ties them to
 * operations, and `pages` and `waiters` add behaviour on top. The shapes are shared objects, so a
 * field changed in `server` or `backup` changes in the output of each operation that uses it.
 * `pages` and `waiters` refer to operations and output members by string, so a rename in `model`
 * must be repeated there. Node association takes two steps: `AssociateNode` answers with a token,
 * and `DescribeNodeAssociationStatus` requires that token together with the server name.
 */
import {
  boolean,
  deprecated,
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
} from '../../definition/notation.ts';

/**
 * Spread into an input so that both fields sit beside the operation's own; written without the
 * spread they would be nested one level down. The names must stay equal to the `token` and `limit`
 * given to `paging` below.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * An array with one element stands for a list of that element, here a list of strings of any
 * length.
 */
const strings = [string];
/**
 * Each entry needs both halves, but the list itself may be left out of `CreateServer` and
 * `CreateBackup`. Only `TagResource` wraps it in `required`.
 */
const tags = [{ Key: required, Value: required }];

/**
 * The value is marked secret and the name is not, so the mark travels with this shape wherever it
 * is nested, in requests and replies alike.
 */
const engineAttribute = { Name: string, Value: secret };
/**
 * Serves as input and output. `AssociateNode` insists on the list, while `DisassociateNode`,
 * `StartMaintenance` and `CreateServer` accept its absence. Because `server` holds it too, a reply
 * that carries a server can also carry secret values.
 */
const engineAttributes = [engineAttribute];

/**
 * Besides its own identity and status, a backup repeats settings of the server, such as engine,
 * instance type, subnets and windows. `RestoreServer` therefore needs just a backup id and a
 * server name, with instance type and key pair as optional extras. No field is marked required, so
 * readers must cope with gaps. Of the three LODIX fields, the size and data URL are deprecated and
 * the log URL is not.
 */
const backup = {
  BackupTyx: string,
  BackupId: string,
  BackupType: string,
  CreatedAt: timestamp,
  Description: string,
  Engine: string,
  EngineModel: string,
  EngineVersion: string,
  InstanceProfileTyx: string,
  InstanceType: string,
  KeyPair: string,
  PreferredBackupWindow: string,
  PreferredMaintenanceWindow: string,
  LODIXDataSize: deprecated(integer),
  LODIXDataUrl: deprecated(string),
  LODIXLogUrl: string,
  SecurityGroupIds: strings,
  ServerName: string,
  ServiceRoleTyx: string,
  Status: string,
  StatusDescription: string,
  SubnetIds: strings,
  ToolsVersion: string,
  UserTyx: string,
};

/**
 * The reply shape for creating, describing, updating, maintaining and restoring a server, so a new
 * field here shows up in all of those. It is used for output only: `CreateServer` spells out its
 * own input, because there some fields are required and others, such as `CustomPrivateKey`, are
 * accepted but have no counterpart here.
 */
const server = {
  AssociatePublicIpAddress: boolean,
  BackupRetentionCount: integer,
  ServerName: string,
  CreatedAt: timestamp,
  UlbrithStackTyx: string,
  CustomDomain: string,
  DisableAutomatedBackup: boolean,
  Endpoint: string,
  Engine: string,
  EngineModel: string,
  EngineAttributes: engineAttributes,
  EngineVersion: string,
  InstanceProfileTyx: string,
  InstanceType: string,
  KeyPair: string,
  MaintenanceStatus: string,
  PreferredMaintenanceWindow: string,
  PreferredBackupWindow: string,
  SecurityGroupIds: strings,
  ServiceRoleTyx: string,
  Status: string,
  StatusReason: string,
  SubnetIds: strings,
  ServerTyx: string,
};

/** Configuration servers that the vendor runs, and their backups. */
export const model = service(
  {
    apiVersion: '2016-11-01',
    endpointPrefix: 'perdowen-servers',
    signingName: 'perdowen-servers',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'PerdowenServers_V2016_11_01',
    serviceAbbreviation: 'PerdowenServers',
    serviceId: 'PerdowenServers',
    serviceFullName: 'BRENN Perdowen Servers',
    uid: 'perdowen-servers-2016-11-01',
  },
  {
    // Servers
    CreateServer: operation(
      {
        AssociatePublicIpAddress: boolean,
        CustomDomain: string,
        CustomCertificate: string,
        CustomPrivateKey: secret,
        DisableAutomatedBackup: boolean,
        Engine: required,
        EngineModel: string,
        EngineVersion: string,
        EngineAttributes: engineAttributes,
        BackupRetentionCount: integer,
        ServerName: required,
        InstanceProfileTyx: required,
        InstanceType: required,
        KeyPair: string,
        PreferredMaintenanceWindow: string,
        PreferredBackupWindow: string,
        SecurityGroupIds: strings,
        ServiceRoleTyx: required,
        SubnetIds: strings,
        Tags: tags,
        BackupId: string,
      },
      { Server: server },
    ),
    DescribeServers: operation({ ServerName: string, ...page }, { Servers: [server], NextToken: string }),
    DescribeEvents: operation(
      { ServerName: required, ...page },
      { ServerEvents: [{ CreatedAt: timestamp, ServerName: string, Message: string, LogUrl: string }], NextToken: string },
    ),
    UpdateServer: operation(
      {
        DisableAutomatedBackup: boolean,
        BackupRetentionCount: integer,
        ServerName: required,
        PreferredMaintenanceWindow: string,
        PreferredBackupWindow: string,
      },
      { Server: server },
    ),
    UpdateServerEngineAttributes: operation({ ServerName: required, AttributeName: required, AttributeValue: string }, { Server: server }),
    ExportServerEngineAttribute: operation(
      { ExportAttributeName: required, ServerName: required, InputAttributes: engineAttributes },
      { EngineAttribute: engineAttribute, ServerName: string },
    ),
    StartMaintenance: operation({ ServerName: required, EngineAttributes: engineAttributes }, { Server: server }),
    DeleteServer: operation({ ServerName: required }, {}),

    // Nodes that a server configures
    AssociateNode: operation(
      { ServerName: required, NodeName: required, EngineAttributes: required(engineAttributes) },
      { NodeAssociationStatusToken: string },
    ),
    DisassociateNode: operation(
      { ServerName: required, NodeName: required, EngineAttributes: engineAttributes },
      { NodeAssociationStatusToken: string },
    ),
    DescribeNodeAssociationStatus: operation(
      { NodeAssociationStatusToken: required, ServerName: required },
      { NodeAssociationStatus: string, EngineAttributes: engineAttributes },
    ),

    // Backups
    CreateBackup: operation({ ServerName: required, Description: string, Tags: tags }, { Backup: backup }),
    DescribeBackups: operation({ BackupId: string, ServerName: string, ...page }, { Backups: [backup], NextToken: string }),
    RestoreServer: operation({ BackupId: required, ServerName: required, InstanceType: string, KeyPair: string }, { Server: server }),
    DeleteBackup: operation({ BackupId: required }, {}),

    // The account
    DescribeAccountAttributes: operation({}, { Attributes: [{ Name: string, Maximum: integer, Used: integer }] }),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ ResourceTyx: required, ...page }, { Tags: tags, NextToken: string }),
  },
);

/**
 * Each value names the output member that holds the list, which differs from the operation name:
 * `DescribeEvents` keeps its items in `ServerEvents`. An operation belongs here only if it spreads
 * `page` into its input and has `NextToken` in its output, as these four do.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { DescribeBackups: 'Backups', DescribeEvents: 'ServerEvents', DescribeServers: 'Servers', ListTagsForResource: 'Tags' },
);

/**
 * Polls with the token that `AssociateNode` returned. `SUCCESS` ends the wait well and `FAILED`
 * ends it badly; any other status matches neither rule. With 15 attempts and a delay of 15, the
 * delays add up to at most 15 × 15 = 225, in the unit that `delay` uses.
 */
export const waiters = {
  NodeAssociated: waiter(
    'DescribeNodeAssociationStatus',
    { delay: 15, maxAttempts: 15, description: 'Wait until a node is associated with its server.' },
    success.path('NodeAssociationStatus', 'SUCCESS'),
    failure.path('NodeAssociationStatus', 'FAILED'),
  ),
};
