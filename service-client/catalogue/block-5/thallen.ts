/*
 * Describes a REST-style JSON service as plain data: for each operation, the HTTP verb, the path,
 * the shape of the input and the shape of the output. Small shared shapes come first and are then
 * spread or nested into the operations handed to `service`, so changing one shared shape changes
 * each operation that uses it. They are constants evaluated from top to bottom, so a shape has to
 * stand above the ones built from it, as `options` stands above `domainStatus`. A member's marker
 * says where its value travels: `label` fills a placeholder in the path, `query` goes into the
 * query string, and unmarked members belong to the body. The paging table at the end refers to
 * operations by name and relies on the token and limit members declared in their shapes.
 */
import {
  anyJson,
  boolean,
  del,
  get,
  integer,
  label,
  long,
  lowerFirst,
  type Members,
  map,
  none,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * For lists fetched with `get`, where both values travel in the query string. The model hands
 * `lowerFirst` to `querystring` for the names sent there, while members such as `ChangeId` pass an
 * explicit name of their own to `query`.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The same two members without the `query` marker, so they are not placed in the query string. The
 * three `post` describes for packages, inbound and outbound connections spread it, and so does
 * `DescribeDomainAutoTunes`. Exchanging it for `page` would move the values to another part of the
 * request.
 */
const pageInBody = { MaxResults: integer, NextToken: string };
/**
 * The output half of paging: the token read here is sent back as the `NextToken` of `page` or
 * `pageInBody`. Operations that spread it alone list no result members of their own.
 */
const next = { NextToken: string };

/**
 * Fills `{DomainName}` in a path, so it belongs only with paths that contain that placeholder.
 * Operations on fixed paths declare the name differently: `CreateDomain` and `UpgradeDomain` use a
 * required body member, `GetCompatibleVersions` a query member.
 */
const domainName = { DomainName: label };
/**
 * Base for the paths of operations on one domain, which append a suffix such as `/config` or
 * `/health`. Any operation using it must also take `domainName`, or the placeholder has no value.
 * The package and upgrade paths have a different prefix and are written out in full.
 */
const domainPath = '/2021-01-01/tarnwell/domain/{DomainName}';
/**
 * Both halves of a tag are required within each entry, but whether the list itself must be present
 * is decided at the point of use: optional in `CreateDomain`, required in `AddTags`.
 */
const tagList = [{ Key: required, Value: required }];

// The options of a domain
const clusterConfig = {
  InstanceType: string,
  InstanceCount: integer,
  DedicatedMasterEnabled: boolean,
  ZoneAwarenessEnabled: boolean,
  ZoneAwarenessConfig: { AvailabilityZoneCount: integer },
  DedicatedMasterType: string,
  DedicatedMasterCount: integer,
  WarmEnabled: boolean,
  WarmType: string,
  WarmCount: integer,
  ColdStorageOptions: { Enabled: required(boolean) },
  MultiAZWithStandbyEnabled: boolean,
};
/**
 * Feeds three places at once: the status of a domain, its configuration with a status per option,
 * and, through `newOptions`, the requests that create or update it. An option added here therefore
 * appears in requests and answers alike. An entry of `{}` records that the option exists as a
 * structure without listing its members.
 */
const options = {
  ClusterConfig: clusterConfig,
  ORDEVOOptions: {},
  AccessPolicies: anyJson(),
  IPAddressType: string,
  SnapshotOptions: {},
  VPCOptions: {},
  ZemiraOptions: {},
  EncryptionAtRestOptions: {},
  NodeToNodeEncryptionOptions: {},
  AdvancedOptions: map(),
  LogPublishingOptions: map({ VigmoraLogsLogGroupTyx: string, Enabled: boolean }),
  DomainEndpointOptions: {},
  AdvancedSecurityOptions: {},
  AutoTuneOptions: {},
  OffPeakWindowOptions: { OffPeakWindow: { WindowStartTime: { Hours: required(long), Minutes: required(long) } } },
  SoftwareUpdateOptions: {},
  AIMLOptions: {},
};
/**
 * The request form of the options. `AdvancedSecurityOptions` has to follow the spread, because the
 * later key replaces the empty structure from `options`. The user names and the password are
 * marked `secret` and exist only in this form; `domainStatus` and `domainConfig` build on the
 * plain `options` and do not list them. `UpdateDomainConfig` overrides once more, giving
 * `AutoTuneOptions` a `RollbackOnDisable` member.
 */
const newOptions = {
  ...options,
  AdvancedSecurityOptions: {
    MasterUserOptions: { MasterUserName: secret, MasterUserPassword: secret },
    SAMLOptions: { MasterUserName: secret },
  },
};

/**
 * `ClusterConfig` is repeated after `...options` so that the required form wins over the optional
 * one; placed before the spread it would be overwritten. The whole shape also serves as
 * `DryRunConfig` in `DescribeDryRunProgress`. Whether a status must be present differs by
 * operation: required in `DescribeDomain`, optional after creating or deleting.
 */
const domainStatus = {
  DomainId: required,
  DomainName: required,
  TYX: required,
  Endpoint: string,
  EndpointV2: string,
  Endpoints: map(),
  DomainEndpointV2HostedZoneId: string,
  EngineVersion: string,
  ...options,
  ClusterConfig: required(clusterConfig),
  ServiceSoftwareOptions: {},
  ChangeProgressDetails: {},
  DomainProcessingStatus: string,
  ModifyingProperties: anyJson(),
};

/**
 * Attached by `configured` to every option separately, so two options of one domain can carry
 * different states, dates and versions. The two dates and the state are required in each of them.
 */
const optionStatus = {
  CreationDate: required(timestamp),
  UpdateDate: required(timestamp),
  UpdateVersion: integer,
  State: required,
  PendingDeletion: boolean,
};
/** Each option with how far its change has come. */
const configured = <const Options extends Members>(values: Options) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { Options: value, Status: optionStatus }])) as {
    /**
     * `Object.fromEntries` loses the individual key names in its type, so the cast restores them,
     * pairing each name with the type of its own option. It is not checked against the value: if
     * the object built above changes its keys, this type has to be changed by hand too.
     */
    readonly [Name in keyof Options]: { readonly Options: Options[Name]; readonly Status: typeof optionStatus };
  };
/**
 * Wraps 18 entries, `EngineVersion` and the 17 members of `options`. For example, `EngineVersion:
 * string` becomes `EngineVersion: { Options: string, Status: optionStatus }`. `EngineVersion` is
 * added here because it is not part of `options`; `domainStatus` and `CreateDomain` name it
 * separately as well.
 */
const domainConfig = configured({ EngineVersion: string, ...options });
/**
 * Spread into the answer of `UpdateDomainConfig`, which can start a dry run, and into that of
 * `DescribeDryRunProgress`, which reports on one. The dates here are strings, unlike the
 * timestamps of `optionStatus`.
 */
const dryRun = { DryRunProgressStatus: { CreationDate: string, UpdateDate: string }, DryRunResults: {} };

/**
 * Declared as a union with a single variant, so a new kind of source is another member here.
 * Adding and updating a data source both require it.
 */
const dataSourceType = union({ LODIXFennickDataCatalog: { RoleTyx: string } });
/**
 * Only `${domainPath}` is interpolated; `{DataSourceName}` has no dollar sign and stays as text.
 * The result is `/2021-01-01/tarnwell/domain/{DomainName}/dataSource/{DataSourceName}`, with two
 * placeholders to be filled for each request.
 */
const dataSourcePath = `${domainPath}/dataSource/{DataSourceName}`;
/**
 * The member is called `Name` but the placeholder is `{DataSourceName}`, so `label` needs the
 * placeholder's name spelled out. `AddDataSource` does not use this shape: no source is named in
 * its path, and `Name` is a required body member there.
 */
const dataSourceId = { ...domainName, Name: label('DataSourceName') };

/**
 * Requests to authorize or revoke access send an `Account`, whereas answers describe who has
 * access by kind and value. `AuthorizeVpcEndpointAccess` returns one of these,
 * `ListVpcEndpointAccess` a list.
 */
const principal = { PrincipalType: string, Principal: string };
/**
 * The full form, returned by create, update and describe. Describing several endpoints returns the
 * ones not found or failed in a separate error list, so both lists have to be read.
 */
const vpcEndpoint = { VpcEndpointId: string, DomainTyx: string, VpcOptions: {} };
/**
 * Leaves out `VpcOptions`. Both lists and the delete answer carry this shorter form, so the
 * options of an endpoint have to be fetched with `DescribeVpcEndpoints`.
 */
const vpcEndpointSummary = { VpcEndpointId: string, DomainTyx: string };
/**
 * Shared by the list of all endpoints and the list for one domain. `NextToken` is required here,
 * unlike in `next`, and the two operations accept a token but no `MaxResults`; neither has an
 * entry in `pages`.
 */
const vpcEndpointSummaries = { VpcEndpointSummaryList: required([vpcEndpointSummary]), NextToken: required };

/**
 * Used for inbound and outbound connections alike, since each path names its placeholder
 * `{ConnectionId}`. The path, not this shape, decides which side of the connection is meant.
 */
const connectionId = { ConnectionId: label };
/**
 * Each filter pairs one name with a list under `Values`. `DescribePackages` calls the list
 * `Value`, so its filters are written out there and cannot share this shape.
 */
const connectionFilters = [{ Name: string, Values: [string] }];
/**
 * Describes either end of a connection; `CreateOutboundConnection` requires it twice, as local and
 * as remote. `DomainName` is mandatory only inside `BRENNDomainInformation`, which is itself not
 * marked required.
 */
const connectedDomain = { BRENNDomainInformation: { OwnerId: string, DomainName: required, Region: string } };

/**
 * For paths that contain `{PackageID}`, with the capital D that the placeholder has.
 * `UpdatePackage` uses a fixed path and therefore sends `PackageID` as a required body member
 * instead.
 */
const packageId = { PackageID: label };
/**
 * Creating and updating a package both require the structure, yet neither of its members is marked
 * required, so an empty one satisfies this description.
 */
const packageSource = { LODIXBucketName: string, LODIXKey: string };
/**
 * The common answer of associating and dissociating. In both, the package and the domain are also
 * the two path labels of the request, so neither request has any other members.
 */
const theAssociation = { DomainPackageDetails: { PackageID: string, DomainName: string } };

/** Domains for search and log analytics: clusters that the vendor runs. */
export const model = service(
  {
    apiVersion: '2021-01-01',
    endpointPrefix: 'tarnwell',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Thallen',
    serviceFullName: 'Quellon Thallen Service',
    uid: 'thallen-2021-01-01',
    wire: { querystring: lowerFirst },
    inPart: true,
  },
  {
    // Domains
    CreateDomain: post(
      '/2021-01-01/tarnwell/domain',
      { DomainName: required, EngineVersion: string, ...newOptions, TagList: tagList },
      { DomainStatus: domainStatus },
    ),
    DescribeDomain: get(domainPath, { ...domainName }, { DomainStatus: required(domainStatus) }),
    DescribeDomains: post(
      '/2021-01-01/tarnwell/domain-info',
      { DomainNames: required([string]) },
      { DomainStatusList: required([domainStatus]) },
    ),
    ListDomainNames: get('/2021-01-01/domain', { EngineType: query }, { DomainNames: [{ DomainName: string, EngineType: string }] }),
    DescribeDomainHealth: get(`${domainPath}/health`, { ...domainName }, { DataNodeCount: string, TotalShards: string }),
    DescribeDomainNodes: get(`${domainPath}/nodes`, { ...domainName }, {}),
    DescribeDomainAutoTunes: get(`${domainPath}/autoTunes`, { ...domainName, ...pageInBody }, { ...next }),
    DeleteDomain: del(domainPath, { ...domainName }, { DomainStatus: domainStatus }),

    // Configuration of a domain
    DescribeDomainConfig: get(`${domainPath}/config`, { ...domainName }, { DomainConfig: required(domainConfig) }),
    UpdateDomainConfig: post(
      `${domainPath}/config`,
      { ...domainName, ...newOptions, AutoTuneOptions: { RollbackOnDisable: anyJson() }, DryRun: boolean, DryRunMode: string },
      { DomainConfig: required(domainConfig), ...dryRun },
    ),
    CancelDomainConfigChange: post(
      `${domainPath}/config/cancel`,
      { ...domainName, DryRun: boolean },
      {
        CancelledChangeIds: [string],
        CancelledChangeProperties: [{ PropertyName: string, CancelledValue: string, ActiveValue: string }],
        DryRun: boolean,
      },
    ),
    DescribeDomainChangeProgress: get(`${domainPath}/progress`, { ...domainName, ChangeId: query('changeid') }, {}),
    DescribeDryRunProgress: get(
      `${domainPath}/dryRun`,
      { ...domainName, DryRunId: query, LoadDryRunConfig: query(boolean) },
      { ...dryRun, DryRunConfig: domainStatus },
    ),

    // Data sources
    AddDataSource: post(
      `${domainPath}/dataSource`,
      { ...domainName, Name: required, DataSourceType: required(dataSourceType), Description: string },
      { Message: string },
    ),
    GetDataSource: get(dataSourcePath, { ...dataSourceId }, {}),
    ListDataSources: get(`${domainPath}/dataSource`, { ...domainName }, {}),
    UpdateDataSource: put(
      dataSourcePath,
      { ...dataSourceId, DataSourceType: required(dataSourceType), Description: string, Status: string },
      { Message: string },
    ),
    DeleteDataSource: del(dataSourcePath, { ...dataSourceId }, { Message: string }),

    // Maintenance and scheduled actions
    StartDomainMaintenance: post(
      `${domainPath}/domainMaintenance`,
      { ...domainName, Action: required, NodeId: string },
      { MaintenanceId: string },
    ),
    GetDomainMaintenanceStatus: get(`${domainPath}/domainMaintenance`, { ...domainName, MaintenanceId: required(query) }, {}),
    ListDomainMaintenances: get(`${domainPath}/domainMaintenances`, { ...domainName, Action: query, Status: query, ...page }, { ...next }),
    ListScheduledActions: get(`${domainPath}/scheduledActions`, { ...domainName, ...page }, { ...next }),
    UpdateScheduledAction: put(
      `${domainPath}/scheduledAction/update`,
      { ...domainName, ActionID: required, ActionType: required, ScheduleAt: required(anyJson()), DesiredStartTime: long },
      { ScheduledAction: { ScheduledTime: long } },
    ),

    // Service software and engine versions
    StartServiceSoftwareUpdate: post(
      '/2021-01-01/tarnwell/serviceSoftwareUpdate/start',
      { DomainName: required, ScheduleAt: anyJson(), DesiredStartTime: long },
      { ServiceSoftwareOptions: {} },
    ),
    CancelServiceSoftwareUpdate: post(
      '/2021-01-01/tarnwell/serviceSoftwareUpdate/cancel',
      { DomainName: required },
      { ServiceSoftwareOptions: {} },
    ),
    GetCompatibleVersions: get('/2021-01-01/tarnwell/compatibleVersions', { DomainName: query }, {}),
    ListVersions: get('/2021-01-01/tarnwell/versions', { ...page }, { ...next }),
    UpgradeDomain: post(
      '/2021-01-01/tarnwell/upgradeDomain',
      { DomainName: required, TargetVersion: required, PerformCheckOnly: boolean, AdvancedOptions: map() },
      {},
    ),
    GetUpgradeHistory: get('/2021-01-01/tarnwell/upgradeDomain/{DomainName}/history', { ...domainName, ...page }, { ...next }),
    GetUpgradeStatus: get(
      '/2021-01-01/tarnwell/upgradeDomain/{DomainName}/status',
      { ...domainName },
      { UpgradeStep: string, StepStatus: string, UpgradeName: string },
    ),

    // Endpoints in private networks
    CreateVpcEndpoint: post(
      '/2021-01-01/tarnwell/vpcEndpoints',
      { DomainTyx: required, VpcOptions: required({}), ClientToken: string },
      { VpcEndpoint: required(vpcEndpoint) },
    ),
    DescribeVpcEndpoints: post(
      '/2021-01-01/tarnwell/vpcEndpoints/describe',
      { VpcEndpointIds: required([string]) },
      { VpcEndpoints: required([vpcEndpoint]), VpcEndpointErrors: required([{ VpcEndpointId: string }]) },
    ),
    ListVpcEndpoints: get('/2021-01-01/tarnwell/vpcEndpoints', { NextToken: query }, { ...vpcEndpointSummaries }),
    ListVpcEndpointsForDomain: get(`${domainPath}/vpcEndpoints`, { ...domainName, NextToken: query }, { ...vpcEndpointSummaries }),
    UpdateVpcEndpoint: post(
      '/2021-01-01/tarnwell/vpcEndpoints/update',
      { VpcEndpointId: required, VpcOptions: required({}) },
      { VpcEndpoint: required(vpcEndpoint) },
    ),
    DeleteVpcEndpoint: del(
      '/2021-01-01/tarnwell/vpcEndpoints/{VpcEndpointId}',
      { VpcEndpointId: label },
      { VpcEndpointSummary: required(vpcEndpointSummary) },
    ),
    AuthorizeVpcEndpointAccess: post(
      `${domainPath}/authorizeVpcEndpointAccess`,
      { ...domainName, Account: required },
      { AuthorizedPrincipal: required(principal) },
    ),
    RevokeVpcEndpointAccess: post(`${domainPath}/revokeVpcEndpointAccess`, { ...domainName, Account: required }, {}),
    ListVpcEndpointAccess: get(
      `${domainPath}/listVpcEndpointAccess`,
      { ...domainName, NextToken: query },
      { AuthorizedPrincipalList: required([principal]), NextToken: required },
    ),

    // Connections between domains
    CreateOutboundConnection: post(
      '/2021-01-01/tarnwell/cc/outboundConnection',
      {
        LocalDomainInfo: required(connectedDomain),
        RemoteDomainInfo: required(connectedDomain),
        ConnectionAlias: required,
        ConnectionMode: string,
        ConnectionProperties: { Endpoint: string, CrossClusterSearch: { SkipUnavailable: anyJson() } },
      },
      {},
    ),
    DescribeOutboundConnections: post(
      '/2021-01-01/tarnwell/cc/outboundConnection/search',
      { Filters: connectionFilters, ...pageInBody },
      { ...next },
    ),
    DeleteOutboundConnection: del('/2021-01-01/tarnwell/cc/outboundConnection/{ConnectionId}', { ...connectionId }, {}),
    DescribeInboundConnections: post(
      '/2021-01-01/tarnwell/cc/inboundConnection/search',
      { Filters: connectionFilters, ...pageInBody },
      { ...next },
    ),
    AcceptInboundConnection: put('/2021-01-01/tarnwell/cc/inboundConnection/{ConnectionId}/accept', { ...connectionId }, {}),
    RejectInboundConnection: put('/2021-01-01/tarnwell/cc/inboundConnection/{ConnectionId}/reject', { ...connectionId }, {}),
    DeleteInboundConnection: del('/2021-01-01/tarnwell/cc/inboundConnection/{ConnectionId}', { ...connectionId }, {}),

    // Instance types and reserved instances
    ListInstanceTypeDetails: get(
      '/2021-01-01/tarnwell/instanceTypeDetails/{EngineVersion}',
      { EngineVersion: label, DomainName: query, ...page, RetrieveAZs: query(boolean), InstanceType: query },
      { ...next },
    ),
    DescribeInstanceTypeLimits: get(
      '/2021-01-01/tarnwell/instanceTypeLimits/{EngineVersion}/{InstanceType}',
      { DomainName: query, InstanceType: label, EngineVersion: label },
      { LimitsByRole: map({}) },
    ),
    DescribeReservedInstanceOfferings: get(
      '/2021-01-01/tarnwell/reservedInstanceOfferings',
      { ReservedInstanceOfferingId: query('offeringId'), ...page },
      { ...next },
    ),
    DescribeReservedInstances: get(
      '/2021-01-01/tarnwell/reservedInstances',
      { ReservedInstanceId: query('reservationId'), ...page },
      { ...next },
    ),
    PurchaseReservedInstanceOffering: post(
      '/2021-01-01/tarnwell/purchaseReservedInstanceOffering',
      { ReservedInstanceOfferingId: required, ReservationName: required, InstanceCount: integer },
      {},
    ),

    // Packages and the domains that use them
    CreatePackage: post(
      '/2021-01-01/packages',
      { PackageName: required, PackageType: required, PackageDescription: string, PackageSource: required(packageSource) },
      {},
    ),
    DescribePackages: post('/2021-01-01/packages/describe', { Filters: [{ Name: string, Value: [string] }], ...pageInBody }, { ...next }),
    GetPackageVersionHistory: get('/2021-01-01/packages/{PackageID}/history', { ...packageId, ...page }, { ...next }),
    UpdatePackage: post(
      '/2021-01-01/packages/update',
      { PackageID: required, PackageSource: required(packageSource), PackageDescription: string, CommitMessage: string },
      {},
    ),
    DeletePackage: del('/2021-01-01/packages/{PackageID}', { ...packageId }, {}),
    AssociatePackage: post('/2021-01-01/packages/associate/{PackageID}/{DomainName}', { ...packageId, ...domainName }, theAssociation),
    DissociatePackage: post('/2021-01-01/packages/dissociate/{PackageID}/{DomainName}', { ...packageId, ...domainName }, theAssociation),
    ListPackagesForDomain: get('/2021-01-01/domain/{DomainName}/packages', { ...domainName, ...page }, { ...next }),
    ListDomainsForPackage: get('/2021-01-01/packages/{PackageID}/domains', { ...packageId, ...page }, { ...next }),

    // Tags
    AddTags: post('/2021-01-01/tags', { TYX: required, TagList: required(tagList) }, none),
    RemoveTags: post('/2021-01-01/tags-removal', { TYX: required, TagKeys: required([string]) }, none),
    ListTags: get('/2021-01-01/tags/', { TYX: required(query('tyx')) }, { TagList: tagList }),
  },
);

/**
 * Each operation listed here takes `NextToken` and `MaxResults` and answers with `NextToken`,
 * whether the input travels in the query string or not. `null` names no result member, in keeping
 * with outputs that list only the token. A new operation that spreads `page` or `pageInBody` needs
 * its own line here, and its name must match the key in the model exactly. The VPC endpoint lists
 * are absent because they take no limit.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeDomainAutoTunes: null,
    DescribeInboundConnections: null,
    DescribeOutboundConnections: null,
    DescribePackages: null,
    DescribeReservedInstanceOfferings: null,
    DescribeReservedInstances: null,
    GetPackageVersionHistory: null,
    GetUpgradeHistory: null,
    ListDomainMaintenances: null,
    ListDomainsForPackage: null,
    ListInstanceTypeDetails: null,
    ListPackagesForDomain: null,
    ListScheduledActions: null,
    ListVersions: null,
  },
);
