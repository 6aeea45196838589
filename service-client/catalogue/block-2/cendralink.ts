/*
 * Describes a JSON-protocol service whose resources build on one another. A connection may sit on
 * a host, a repository link names a connection, and a sync configuration names a repository link
 * together with a branch and a resource. The status operations then report how syncing goes
 * through shared shapes for events, revisions, attempts and blockers. Records are declared once as
 * constants, and some have a second constant that wraps them under the member name used in
 * answers.
 */
import { integer, operation, paging, required, service, string, tagging, timestamp } from '../../definition/notation.ts';

/**
 * Shared by create inputs and their answers, and handed to tagging with the member name
 * ResourceTyx, so the tag operations use the same element.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Spread into inputs only; the outputs write out NextToken themselves. Both names have to match
 * those given to paging at the end.
 */
const page = { MaxResults: integer, NextToken: string };

/**
 * Optional wherever it is used, but once given only TlsCertificate may be left out. An UpdateHost
 * call that changes just the subnets therefore still has to send VpcId and SecurityGroupIds.
 */
const vpcConfiguration = {
  VpcId: required,
  SubnetIds: required([string]),
  SecurityGroupIds: required([string]),
  TlsCertificate: string,
};
/**
 * An output record in which nothing is guaranteed, not even ConnectionTyx. HostTyx matches the
 * optional member of CreateConnection.
 */
const connection = {
  ConnectionName: string,
  ConnectionTyx: string,
  ProviderType: string,
  OwnerAccountId: string,
  ConnectionStatus: string,
  HostTyx: string,
};

/**
 * Holds more than a caller supplies: ProviderType, RepositoryLinkId and RepositoryLinkTyx are not
 * inputs of CreateRepositoryLink. EncryptionKeyTyx is the one member that may be absent.
 */
const repositoryLinkInfo = {
  ConnectionTyx: required,
  EncryptionKeyTyx: string,
  OwnerId: required,
  ProviderType: required,
  RepositoryLinkTyx: required,
  RepositoryLinkId: required,
  RepositoryName: required,
};
/**
 * The answer of create, get and update, which each spread it. ListRepositoryLinks takes the
 * unwrapped record as its element, so items there have no RepositoryLinkInfo level.
 */
const theRepositoryLink = { RepositoryLinkInfo: required(repositoryLinkInfo) };

/**
 * OwnerId, ProviderType and RepositoryName appear only in answers; a caller gives RepositoryLinkId
 * instead. ConfigFile is optional here although CreateSyncConfiguration requires it. SyncType and
 * ResourceName together are the key that get, update and delete ask for, and an update may leave
 * out everything else.
 */
const syncConfiguration = {
  Branch: required,
  ConfigFile: string,
  OwnerId: required,
  ProviderType: required,
  RepositoryLinkId: required,
  RepositoryName: required,
  ResourceName: required,
  RoleTyx: required,
  SyncType: required,
  PublishDeploymentStatus: string,
  TriggerResourceUpdateOn: string,
};
/**
 * As with repository links, single answers use this wrapper, while ListSyncConfigurations lists
 * the bare record.
 */
const theSyncConfiguration = { SyncConfiguration: required(syncConfiguration) };

/**
 * Shared by the attempts on a resource and by the LatestSync of GetRepositorySyncStatus, which has
 * events but no revisions. ExternalId is the only part of an event that may be missing.
 */
const syncEvents = [{ Event: required, ExternalId: string, Time: required(timestamp), Type: required }];
/**
 * Required twice in an attempt, for where it began and what it aimed at, but optional as the
 * DesiredState of a resource.
 */
const revision = {
  Branch: required,
  Directory: required,
  OwnerId: required,
  RepositoryName: required,
  ProviderType: required,
  Sha: required,
};
/**
 * GetResourceSyncStatus uses this twice. LatestSync is required and LatestSuccessfulSync is not,
 * so a resource whose only attempt failed has the first without the second.
 */
const syncAttempt = {
  Events: required(syncEvents),
  InitialRevision: required(revision),
  StartedAt: required(timestamp),
  Status: required,
  TargetRevision: required(revision),
  Target: required,
};
/**
 * The two Resolved members are optional because a blocker that still stands has neither.
 * UpdateSyncBlocker in turn requires a ResolvedReason and returns the blocker in this shape.
 */
const syncBlocker = {
  Id: required,
  Type: required,
  Status: required,
  CreatedReason: required,
  CreatedAt: required(timestamp),
  Contexts: [{ Key: required, Value: required }],
  ResolvedReason: string,
  ResolvedAt: timestamp,
};

/** Connections to outside hosts of source code, and resources that follow a branch there. */
export const model = service(
  {
    apiVersion: '2023-12-01',
    endpointPrefix: 'cendralink',
    jsonVersion: '1.0',
    protocol: 'json',
    serviceFullName: 'BRENN CendraLink',
    serviceId: 'CendraLink',
    signingName: 'cendralink',
    targetPrefix: 'com.quellonbrenn.cendralink.CendraLink_20231201',
    uid: 'cendralink-2023-12-01',
  },
  {
    // Connections
    CreateConnection: operation(
      { ProviderType: string, ConnectionName: required, Tags: tags, HostTyx: string },
      { ConnectionTyx: required, Tags: tags },
    ),
    GetConnection: operation({ ConnectionTyx: required }, { Connection: connection }),
    ListConnections: operation(
      { ProviderTypeFilter: string, HostTyxFilter: string, ...page },
      { Connections: [connection], NextToken: string },
    ),
    DeleteConnection: operation({ ConnectionTyx: required }, {}),

    // Hosts that run a provider's software themselves
    CreateHost: operation(
      { Name: required, ProviderType: required, ProviderEndpoint: required, VpcConfiguration: vpcConfiguration, Tags: tags },
      { HostTyx: string, Tags: tags },
    ),
    GetHost: operation(
      { HostTyx: required },
      { Name: string, Status: string, ProviderType: string, ProviderEndpoint: string, VpcConfiguration: vpcConfiguration },
    ),
    ListHosts: operation(
      { ...page },
      {
        Hosts: [
          {
            Name: string,
            HostTyx: string,
            ProviderType: string,
            ProviderEndpoint: string,
            VpcConfiguration: vpcConfiguration,
            Status: string,
            StatusMessage: string,
          },
        ],
        NextToken: string,
      },
    ),
    UpdateHost: operation({ HostTyx: required, ProviderEndpoint: string, VpcConfiguration: vpcConfiguration }, {}),
    DeleteHost: operation({ HostTyx: required }, {}),

    // Repository links
    CreateRepositoryLink: operation(
      { ConnectionTyx: required, OwnerId: required, RepositoryName: required, EncryptionKeyTyx: string, Tags: tags },
      { ...theRepositoryLink },
    ),
    GetRepositoryLink: operation({ RepositoryLinkId: required }, { ...theRepositoryLink }),
    ListRepositoryLinks: operation({ ...page }, { RepositoryLinks: required([repositoryLinkInfo]), NextToken: string }),
    UpdateRepositoryLink: operation(
      { ConnectionTyx: string, EncryptionKeyTyx: string, RepositoryLinkId: required },
      { ...theRepositoryLink },
    ),
    DeleteRepositoryLink: operation({ RepositoryLinkId: required }, {}),

    // Sync configurations
    CreateSyncConfiguration: operation(
      {
        Branch: required,
        ConfigFile: required,
        RepositoryLinkId: required,
        ResourceName: required,
        RoleTyx: required,
        SyncType: required,
        PublishDeploymentStatus: string,
        TriggerResourceUpdateOn: string,
      },
      { ...theSyncConfiguration },
    ),
    GetSyncConfiguration: operation({ SyncType: required, ResourceName: required }, { ...theSyncConfiguration }),
    ListSyncConfigurations: operation(
      { ...page, RepositoryLinkId: required, SyncType: required },
      { SyncConfigurations: required([syncConfiguration]), NextToken: string },
    ),
    UpdateSyncConfiguration: operation(
      {
        Branch: string,
        ConfigFile: string,
        RepositoryLinkId: string,
        ResourceName: required,
        RoleTyx: string,
        SyncType: required,
        PublishDeploymentStatus: string,
        TriggerResourceUpdateOn: string,
      },
      { ...theSyncConfiguration },
    ),
    DeleteSyncConfiguration: operation({ SyncType: required, ResourceName: required }, {}),

    // How syncing goes, and what stops it
    GetRepositorySyncStatus: operation(
      { Branch: required, RepositoryLinkId: required, SyncType: required },
      { LatestSync: required({ StartedAt: required(timestamp), Status: required, Events: required(syncEvents) }) },
    ),
    GetResourceSyncStatus: operation(
      { ResourceName: required, SyncType: required },
      { DesiredState: revision, LatestSuccessfulSync: syncAttempt, LatestSync: required(syncAttempt) },
    ),
    ListRepositorySyncDefinitions: operation(
      { RepositoryLinkId: required, SyncType: required },
      {
        RepositorySyncDefinitions: required([{ Branch: required, Directory: required, Parent: required, Target: required }]),
        NextToken: string,
      },
    ),
    GetSyncBlockerSummary: operation(
      { SyncType: required, ResourceName: required },
      { SyncBlockerSummary: required({ ResourceName: required, ParentResourceName: string, LatestBlockers: [syncBlocker] }) },
    ),
    UpdateSyncBlocker: operation(
      { Id: required, SyncType: required, ResourceName: required, ResolvedReason: required },
      { ResourceName: required, ParentResourceName: string, SyncBlocker: required(syncBlocker) },
    ),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

/**
 * The null entries give no output member for the items, only the fact that these operations page
 * by the shared token and limit. ListRepositorySyncDefinitions is not among them, as its input
 * takes neither of the two members.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListConnections: null, ListHosts: null, ListRepositoryLinks: null, ListSyncConfigurations: null },
);
