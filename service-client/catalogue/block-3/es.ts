/*
 * Declares the REST-JSON interface of a search domain service as data: each operation pairs an
 * HTTP method and path with an input shape and, for nearly all, an answer shape. The constants
 * before the service call are reusable shapes, and the operations at the end put them together.
 * Many are inserted by shorthand, so the constant's name is also the member name in the request or
 * answer, and renaming one changes the interface. Request and answer shapes are kept apart where
 * they differ, as with VPC and security options. The paging table last refers to operations by
 * name and must stay in step with them.
 */
import {
  boolean,
  del,
  double,
  get,
  integer,
  label,
  long,
  lowerFirst,
  type Member,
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
  without,
} from '../../definition/notation.ts';

/**
 * Paging members for operations that send them in the query string. The service's lowerFirst
 * setting applies to query names, so MaxResults goes out as maxResults and NextToken as nextToken.
 * It is spread into inputs beside their own members.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The same two paging members without the query marker, so they travel in the body under their
 * capitalised names. Swapping this with the query form would move the values to another part of
 * the request.
 */
const bodyPage = { MaxResults: integer, NextToken: string };

/**
 * Fills the {DomainName} placeholder, so it belongs only in inputs whose path has one. Operations
 * that send the name in the body write DomainName: required instead, and those that send it in the
 * query write DomainName: query.
 */
const DomainName = label;
/**
 * A one-element array stands for a list of that shape. An entry needs both Key and Value, so a tag
 * without a value still has to carry the member. Removal works by key alone and takes a list of
 * strings instead.
 */
const TagList = [{ Key: required, Value: required }];

// The options of a domain
const ElasticsearchClusterConfig = {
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
};
/**
 * Used unchanged in both directions: creating and updating a domain send it, while DomainStatus
 * and DomainConfig show it. A member added here therefore appears in requests and answers alike.
 */
const ORDEVOOptions = { ORDEVOEnabled: boolean, VolumeType: string, VolumeSize: integer, Iops: integer, Throughput: integer };
/**
 * The policies travel as one string, and the model describes nothing of their inner structure. The
 * alias exists so that the shorthand member gets the right name.
 */
const AccessPolicies = string;
/**
 * The hour is a plain integer here; no range is declared for it.
 */
const SnapshotOptions = { AutomatedSnapshotStartHour: integer };
/**
 * The request side only: a caller chooses subnets and security groups. Answers use
 * shownVpcOptions, which adds VPCId and AvailabilityZones. The VPC endpoint operations reuse this
 * shape too, under the member name VpcOptions, with different capitals.
 */
const VPCOptions = { SubnetIds: [string], SecurityGroupIds: [string] };
/**
 * Nothing here is marked required, so the shape itself accepts Enabled without the pool and role
 * members. The same shape serves requests and answers.
 */
const VelquorOptions = { Enabled: boolean, UserPoolId: string, IdentityPoolId: string, RoleTyx: string };
/**
 * Enabled and the key identifier are independent optional members, so the shape does not tie one
 * to the other. It can be sent both at creation and in a later configuration update.
 */
const EncryptionAtRestOptions = { Enabled: boolean, JovascKeyId: string };
const NodeToNodeEncryptionOptions = { Enabled: boolean };
/**
 * An open map: its keys are not listed, so a new advanced option needs no change in this model,
 * and a misspelt key is not caught by the shape.
 */
const AdvancedOptions = map();
/**
 * A map whose values are small structures, so several logs can be configured side by side, with a
 * log group and an Enabled switch for each key. The permitted keys are not listed here.
 */
const LogPublishingOptions = map({ VarnookLogsLogGroupTyx: string, Enabled: boolean });
/**
 * Shared by creation, update and both kinds of answer. The custom endpoint's switch, name and
 * certificate are separate optional members, so their dependence on one another is not expressed
 * in the shape.
 */
const DomainEndpointOptions = {
  EnforceHTTPS: boolean,
  TLSSecurityPolicy: string,
  CustomEndpointEnabled: boolean,
  CustomEndpoint: string,
  CustomEndpointCertificateTyx: string,
};
/**
 * The request form of the SAML settings. Idp may be left out, but once given it needs both
 * MetadataContent and EntityId. The answer form is derived from this one by removing two members
 * by name, so a new member here also shows up in answers unless it is added to that removal list.
 */
const samlOptions = {
  Enabled: boolean,
  Idp: { MetadataContent: required, EntityId: required },
  MasterUserName: secret,
  MasterBackendRole: string,
  SubjectKey: string,
  RolesKey: string,
  SessionTimeoutMinutes: integer,
};
/**
 * The request form, used when creating and updating a domain. It carries the master user's name
 * and password, both marked secret. Answers must use shownAdvancedSecurityOptions, which has no
 * MasterUserOptions at all.
 */
const AdvancedSecurityOptions = {
  Enabled: boolean,
  InternalUserDatabaseEnabled: boolean,
  MasterUserOptions: { MasterUserTYX: string, MasterUserName: secret, MasterUserPassword: secret },
  SAMLOptions: samlOptions,
  AnonymousAuthEnabled: boolean,
};
/**
 * A list of windows. Duration splits into a number and a unit, so a Value of 2 says nothing
 * without its Unit. Creation uses this list directly, and updates reach it through
 * changedAutoTuneOptions.
 */
const MaintenanceSchedules = [{ StartAt: timestamp, Duration: { Value: long, Unit: string }, CronExpressionForRecurrence: string }];
/**
 * Adds RollbackOnDisable, which the creation input does not accept; that is why creation spells
 * out its own smaller AutoTuneOptions. DomainConfig shows this shape back, while DomainStatus
 * shows only a State and an ErrorMessage.
 */
const changedAutoTuneOptions = { DesiredState: string, RollbackOnDisable: string, MaintenanceSchedules };

// What answers show of the options
const shownVpcOptions = { VPCId: string, SubnetIds: [string], AvailabilityZones: [string], SecurityGroupIds: [string] };
/**
 * The answer form of the security options. The master user is absent, and the two master members
 * are taken out of the SAML settings, which leaves Enabled, Idp, SubjectKey, RolesKey and
 * SessionTimeoutMinutes. AnonymousAuthDisableDate exists only here, since a caller cannot set it.
 */
const shownAdvancedSecurityOptions = {
  Enabled: boolean,
  InternalUserDatabaseEnabled: boolean,
  SAMLOptions: without(samlOptions, 'MasterUserName', 'MasterBackendRole'),
  AnonymousAuthDisableDate: timestamp,
  AnonymousAuthEnabled: boolean,
};
/**
 * Part of DomainStatus, and also the whole answer to starting or cancelling a software update, so
 * a caller can read the resulting state without describing the domain again.
 */
const ServiceSoftwareOptions = {
  CurrentVersion: string,
  NewVersion: string,
  UpdateAvailable: boolean,
  Cancellable: boolean,
  UpdateStatus: string,
  Description: string,
  AutomatedUpdateDate: timestamp,
  OptionalDeployment: boolean,
};
/**
 * A short summary of a running change, attached to the domain's status, its configuration and the
 * answer to an upgrade. Its ChangeId has the type that DescribeDomainChangeProgress accepts for
 * looking up the stage-by-stage view.
 */
const ChangeProgressDetails = {
  ChangeId: string,
  Message: string,
  ConfigChangeStatus: string,
  StartTime: timestamp,
  LastUpdatedTime: timestamp,
  InitiatedBy: string,
};
/**
 * Active and pending values are both strings whatever the property's real type is; ValueType
 * travels beside them to describe the value.
 */
const ModifyingProperties = [{ Name: string, ActiveValue: string, PendingValue: string, ValueType: string }];

/**
 * The full picture of a domain, answered by creation, description and deletion. Only the
 * identifying members and the cluster configuration are required, so code reading it must cope
 * with the other members being absent. For VPC and security it takes the shown shapes, not the
 * request ones; using the request shapes here would put the master user's members into answers.
 */
const DomainStatus = {
  DomainId: required,
  DomainName: required,
  TYX: required,
  Created: boolean,
  Deleted: boolean,
  Endpoint: string,
  Endpoints: map(),
  Processing: boolean,
  UpgradeProcessing: boolean,
  ElasticsearchVersion: string,
  ElasticsearchClusterConfig: required(ElasticsearchClusterConfig),
  ORDEVOOptions,
  AccessPolicies,
  SnapshotOptions,
  VPCOptions: shownVpcOptions,
  VelquorOptions,
  EncryptionAtRestOptions,
  NodeToNodeEncryptionOptions,
  AdvancedOptions,
  LogPublishingOptions,
  ServiceSoftwareOptions,
  DomainEndpointOptions,
  AdvancedSecurityOptions: shownAdvancedSecurityOptions,
  AutoTuneOptions: { State: string, ErrorMessage: string },
  ChangeProgressDetails,
  DomainProcessingStatus: string,
  ModifyingProperties,
};

/**
 * Bookkeeping stored beside a group of options in DomainConfig: when it was created and updated,
 * and its State. UpdateVersion and PendingDeletion may be missing.
 */
const optionStatus = {
  CreationDate: required(timestamp),
  UpdateDate: required(timestamp),
  UpdateVersion: integer,
  State: required,
  PendingDeletion: boolean,
};
/**
 * Wraps a shape as a required Options next to a required Status. For example, configured(string)
 * yields { Options: required(string), Status: required(optionStatus) }. The const type parameter
 * keeps the literal type of the argument, so the exact members survive into the type of the
 * result.
 */
const configured = <const Options extends Member>(options: Options) => ({
  Options: required(options),
  Status: required(optionStatus),
});
/**
 * Unlike DomainStatus, which gives plain values, this pairs the option groups with their own
 * status, so one group can be changing while another is settled. Two groups do not go through
 * configured: LogPublishingOptions and AutoTuneOptions leave Options and Status optional, and the
 * latter's status has an additional ErrorMessage. Replacing them with the helper would make both
 * members required.
 */
const DomainConfig = {
  ElasticsearchVersion: configured(string),
  ElasticsearchClusterConfig: configured(ElasticsearchClusterConfig),
  ORDEVOOptions: configured(ORDEVOOptions),
  AccessPolicies: configured(AccessPolicies),
  SnapshotOptions: configured(SnapshotOptions),
  VPCOptions: configured(shownVpcOptions),
  VelquorOptions: configured(VelquorOptions),
  EncryptionAtRestOptions: configured(EncryptionAtRestOptions),
  NodeToNodeEncryptionOptions: configured(NodeToNodeEncryptionOptions),
  AdvancedOptions: configured(AdvancedOptions),
  LogPublishingOptions: { Options: LogPublishingOptions, Status: optionStatus },
  DomainEndpointOptions: configured(DomainEndpointOptions),
  AdvancedSecurityOptions: configured(shownAdvancedSecurityOptions),
  AutoTuneOptions: {
    Options: changedAutoTuneOptions,
    Status: {
      CreationDate: required(timestamp),
      UpdateDate: required(timestamp),
      UpdateVersion: integer,
      State: required,
      ErrorMessage: string,
      PendingDeletion: boolean,
    },
  },
  ChangeProgressDetails,
  ModifyingProperties,
};

/**
 * The detailed view of one change. PendingProperties and CompletedProperties are lists of names,
 * and ChangeProgressStages gives a state for the individual stages. The query name for the change
 * is spelt 'changeid' in the operation, because lowering only the first letter of ChangeId would
 * give changeId.
 */
const ChangeProgressStatus = {
  ChangeId: string,
  StartTime: timestamp,
  Status: string,
  PendingProperties: [string],
  CompletedProperties: [string],
  TotalNumberOfStages: integer,
  ChangeProgressStages: [{ Name: string, Status: string, Description: string, LastUpdated: timestamp }],
  ConfigChangeStatus: string,
  LastUpdatedTime: timestamp,
  InitiatedBy: string,
};

/**
 * A named limit with a list of string values, so numeric limits also arrive as text. The list is
 * used at two levels below: within a storage type and for the additional limits.
 */
const limits = [{ LimitName: string, LimitValues: [string] }];
/**
 * The value type of the LimitsByRole map, so an answer can hold several of these, one for each
 * key. Instance counts are integers with a minimum and a maximum, unlike the string values in the
 * generic limits.
 */
const instanceTypeLimits = {
  StorageTypes: [{ StorageTypeName: string, StorageSubTypeName: string, StorageTypeLimits: limits }],
  InstanceLimits: { InstanceCountLimits: { MinimumInstanceCount: integer, MaximumInstanceCount: integer } },
  AdditionalLimits: limits,
};

// Packages
const ErrorDetails = { ErrorType: string, ErrorMessage: string };
/**
 * Already wrapped in required, so CreatePackage and UpdatePackage insert it by shorthand and still
 * demand it. The bucket name and key inside are optional as far as the shape goes.
 */
const PackageSource = required({ LodixBucketName: string, LodixKey: string });
/**
 * The package on its own, independent of any domain: creation, update and deletion answer with
 * one, and DescribePackages with a list. ErrorDetails is optional, as are all the other members.
 */
const PackageDetails = {
  PackageID: string,
  PackageName: string,
  PackageType: string,
  PackageDescription: string,
  PackageStatus: string,
  CreatedAt: timestamp,
  LastUpdatedAt: timestamp,
  AvailablePackageVersion: string,
  ErrorDetails,
};
/**
 * The link between one package and one domain, which is why it carries both a PackageID and a
 * DomainName. Associating and dissociating answer with it, and the lists from either side, by
 * package or by domain, share it.
 */
const DomainPackageDetails = {
  PackageID: string,
  PackageName: string,
  PackageType: string,
  LastUpdated: timestamp,
  DomainName: string,
  DomainPackageStatus: string,
  PackageVersion: string,
  ReferencePath: string,
  ErrorDetails,
};

// Cross-cluster search connections
const domainInfo = { OwnerId: string, DomainName: required, Region: string };
/**
 * Included in the connection shapes of both directions and in the answer that creates an outbound
 * connection.
 */
const ConnectionStatus = { StatusCode: string, Message: string };
/**
 * Both ends use the same domainInfo, in which only DomainName is required. Describing and deleting
 * nest this shape under a member, while the creation answer spells out the same five members at
 * its top level, so the two answers are not read the same way.
 */
const outboundConnection = {
  SourceDomainInfo: domainInfo,
  DestinationDomainInfo: domainInfo,
  CrossClusterSearchConnectionId: string,
  ConnectionAlias: string,
  ConnectionStatus,
};
/**
 * Everything the outbound shape has except the alias. Because it is derived, a member added to the
 * outbound shape appears here as well unless it is also named in this call.
 */
const inboundConnection = without(outboundConnection, 'ConnectionAlias');
/**
 * The path placeholder is {ConnectionId} while the input member has a longer name, so the label is
 * given the placeholder's name explicitly. Without the argument the two would not match.
 */
const connectionId = { CrossClusterSearchConnectionId: label('ConnectionId') };
/**
 * The input for both the inbound and the outbound search, sent by POST with paging in the body.
 * Its filters hold a list called Values, whereas those of DescribePackages call it Value, so the
 * two filter shapes cannot be exchanged.
 */
const connectionSearch = { Filters: [{ Name: string, Values: [string] }], ...bodyPage };

// VPC endpoints
const VpcEndpoint = {
  VpcEndpointId: string,
  VpcEndpointOwner: string,
  DomainTyx: string,
  VpcOptions: shownVpcOptions,
  Status: string,
  Endpoint: string,
};
/**
 * Keeps VpcEndpointId, VpcEndpointOwner, DomainTyx and Status. Lists and deletion answer with this
 * shorter form; creating, updating and describing give the full endpoint.
 */
const VpcEndpointSummary = without(VpcEndpoint, 'VpcOptions', 'Endpoint');
/**
 * Answered singly when access is authorised and as a list by ListVpcEndpointAccess. The request
 * names an Account instead, so what goes in and what comes out have different shapes.
 */
const AuthorizedPrincipal = { PrincipalType: string, Principal: string };
/**
 * Shared by the list of all endpoints and the list for one domain. NextToken is required here,
 * unlike in the other paged answers, so its mere presence cannot be taken as proof that more
 * results follow.
 */
const endpointList = { VpcEndpointSummaryList: required([VpcEndpointSummary]), NextToken: required };

// Reserved instances
const RecurringCharges = [{ RecurringChargeAmount: double, RecurringChargeFrequency: string }];
/**
 * What can be bought. Its identifier goes into the purchase request, and a search by it uses the
 * query name offeringId, which the operation sets explicitly because it differs from the member
 * name.
 */
const reservedInstanceOffering = {
  ReservedElasticsearchInstanceOfferingId: string,
  ElasticsearchInstanceType: string,
  Duration: integer,
  FixedPrice: double,
  UsagePrice: double,
  CurrencyCode: string,
  PaymentOption: string,
  RecurringCharges,
};
/**
 * What has been bought: the offering's terms plus a name, a start time, a count and a State. The
 * count is called InstanceCount in the purchase request but ElasticsearchInstanceCount here.
 * Searching by reservation uses the query name reservationId.
 */
const reservedInstance = {
  ReservationName: string,
  ReservedElasticsearchInstanceId: string,
  ReservedElasticsearchInstanceOfferingId: string,
  ElasticsearchInstanceType: string,
  StartTime: timestamp,
  Duration: integer,
  FixedPrice: double,
  UsagePrice: double,
  CurrencyCode: string,
  ElasticsearchInstanceCount: integer,
  State: string,
  PaymentOption: string,
  RecurringCharges,
};

/** Search domains that run Elasticsearch. */
export const model = service(
  {
    apiVersion: '2015-01-01',
    endpointPrefix: 'es',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Elasticsearch Domains',
    serviceFullName: 'Quellon Elasticsearch Domains',
    uid: 'es-2015-01-01',
    wire: { querystring: lowerFirst },
  },
  {
    // Domains
    CreateElasticsearchDomain: post(
      '/2015-01-01/es/domain',
      {
        DomainName: required,
        ElasticsearchVersion: string,
        ElasticsearchClusterConfig,
        ORDEVOOptions,
        AccessPolicies,
        SnapshotOptions,
        VPCOptions,
        VelquorOptions,
        EncryptionAtRestOptions,
        NodeToNodeEncryptionOptions,
        AdvancedOptions,
        LogPublishingOptions,
        DomainEndpointOptions,
        AdvancedSecurityOptions,
        AutoTuneOptions: { DesiredState: string, MaintenanceSchedules },
        TagList,
      },
      { DomainStatus },
    ),
    DescribeElasticsearchDomain: get('/2015-01-01/es/domain/{DomainName}', { DomainName }, { DomainStatus: required(DomainStatus) }),
    DescribeElasticsearchDomains: post(
      '/2015-01-01/es/domain-info',
      { DomainNames: required([string]) },
      { DomainStatusList: required([DomainStatus]) },
    ),
    DeleteElasticsearchDomain: del('/2015-01-01/es/domain/{DomainName}', { DomainName }, { DomainStatus }),
    ListDomainNames: get('/2015-01-01/domain', { EngineType: query }, { DomainNames: [{ DomainName: string, EngineType: string }] }),
    DeleteElasticsearchServiceRole: del('/2015-01-01/es/role'),

    // Configuration
    DescribeElasticsearchDomainConfig: get(
      '/2015-01-01/es/domain/{DomainName}/config',
      { DomainName },
      { DomainConfig: required(DomainConfig) },
    ),
    UpdateElasticsearchDomainConfig: post(
      '/2015-01-01/es/domain/{DomainName}/config',
      {
        DomainName,
        ElasticsearchClusterConfig,
        ORDEVOOptions,
        SnapshotOptions,
        VPCOptions,
        VelquorOptions,
        AdvancedOptions,
        AccessPolicies,
        LogPublishingOptions,
        DomainEndpointOptions,
        AdvancedSecurityOptions,
        NodeToNodeEncryptionOptions,
        EncryptionAtRestOptions,
        AutoTuneOptions: changedAutoTuneOptions,
        DryRun: boolean,
      },
      { DomainConfig: required(DomainConfig), DryRunResults: { DeploymentType: string, Message: string } },
    ),
    CancelDomainConfigChange: post(
      '/2015-01-01/es/domain/{DomainName}/config/cancel',
      { DomainName, DryRun: boolean },
      {
        DryRun: boolean,
        CancelledChangeIds: [string],
        CancelledChangeProperties: [{ PropertyName: string, CancelledValue: string, ActiveValue: string }],
      },
    ),
    DescribeDomainChangeProgress: get(
      '/2015-01-01/es/domain/{DomainName}/progress',
      { DomainName, ChangeId: query('changeid') },
      { ChangeProgressStatus },
    ),
    // This one takes its page in a body, although it is a GET.
    DescribeDomainAutoTunes: get(
      '/2015-01-01/es/domain/{DomainName}/autoTunes',
      { DomainName, ...bodyPage },
      {
        AutoTunes: [
          {
            AutoTuneType: string,
            AutoTuneDetails: {
              ScheduledAutoTuneDetails: { Date: timestamp, ActionType: string, Action: string, Severity: string },
            },
          },
        ],
        NextToken: string,
      },
    ),

    // Versions, upgrades and instance types
    ListElasticsearchVersions: get('/2015-01-01/es/versions', page, { ElasticsearchVersions: [string], NextToken: string }),
    GetCompatibleElasticsearchVersions: get(
      '/2015-01-01/es/compatibleVersions',
      { DomainName: query },
      { CompatibleElasticsearchVersions: [{ SourceVersion: string, TargetVersions: [string] }] },
    ),
    UpgradeElasticsearchDomain: post(
      '/2015-01-01/es/upgradeDomain',
      { DomainName: required, TargetVersion: required, PerformCheckOnly: boolean },
      { DomainName: string, TargetVersion: string, PerformCheckOnly: boolean, ChangeProgressDetails },
    ),
    GetUpgradeStatus: get(
      '/2015-01-01/es/upgradeDomain/{DomainName}/status',
      { DomainName },
      { UpgradeStep: string, StepStatus: string, UpgradeName: string },
    ),
    GetUpgradeHistory: get(
      '/2015-01-01/es/upgradeDomain/{DomainName}/history',
      { DomainName, ...page },
      {
        UpgradeHistories: [
          {
            UpgradeName: string,
            StartTimestamp: timestamp,
            UpgradeStatus: string,
            StepsList: [{ UpgradeStep: string, UpgradeStepStatus: string, Issues: [string], ProgressPercent: double }],
          },
        ],
        NextToken: string,
      },
    ),
    StartElasticsearchServiceSoftwareUpdate: post(
      '/2015-01-01/es/serviceSoftwareUpdate/start',
      { DomainName: required },
      { ServiceSoftwareOptions },
    ),
    CancelElasticsearchServiceSoftwareUpdate: post(
      '/2015-01-01/es/serviceSoftwareUpdate/cancel',
      { DomainName: required },
      { ServiceSoftwareOptions },
    ),
    ListElasticsearchInstanceTypes: get(
      '/2015-01-01/es/instanceTypes/{ElasticsearchVersion}',
      { ElasticsearchVersion: label, DomainName: query, ...page },
      { ElasticsearchInstanceTypes: [string], NextToken: string },
    ),
    DescribeElasticsearchInstanceTypeLimits: get(
      '/2015-01-01/es/instanceTypeLimits/{ElasticsearchVersion}/{InstanceType}',
      { DomainName: query, InstanceType: label, ElasticsearchVersion: label },
      { LimitsByRole: map(instanceTypeLimits) },
    ),

    // Packages
    CreatePackage: post(
      '/2015-01-01/packages',
      { PackageName: required, PackageType: required, PackageDescription: string, PackageSource },
      { PackageDetails },
    ),
    DescribePackages: post(
      '/2015-01-01/packages/describe',
      { Filters: [{ Name: string, Value: [string] }], ...bodyPage },
      { PackageDetailsList: [PackageDetails], NextToken: string },
    ),
    UpdatePackage: post(
      '/2015-01-01/packages/update',
      { PackageID: required, PackageSource, PackageDescription: string, CommitMessage: string },
      { PackageDetails },
    ),
    DeletePackage: del('/2015-01-01/packages/{PackageID}', { PackageID: label }, { PackageDetails }),
    GetPackageVersionHistory: get(
      '/2015-01-01/packages/{PackageID}/history',
      { PackageID: label, ...page },
      {
        PackageID: string,
        PackageVersionHistoryList: [{ PackageVersion: string, CommitMessage: string, CreatedAt: timestamp }],
        NextToken: string,
      },
    ),
    AssociatePackage: post(
      '/2015-01-01/packages/associate/{PackageID}/{DomainName}',
      { PackageID: label, DomainName },
      { DomainPackageDetails },
    ),
    DissociatePackage: post(
      '/2015-01-01/packages/dissociate/{PackageID}/{DomainName}',
      { PackageID: label, DomainName },
      { DomainPackageDetails },
    ),
    ListDomainsForPackage: get(
      '/2015-01-01/packages/{PackageID}/domains',
      { PackageID: label, ...page },
      { DomainPackageDetailsList: [DomainPackageDetails], NextToken: string },
    ),
    ListPackagesForDomain: get(
      '/2015-01-01/domain/{DomainName}/packages',
      { DomainName, ...page },
      { DomainPackageDetailsList: [DomainPackageDetails], NextToken: string },
    ),

    // Cross-cluster search connections
    CreateOutboundCrossClusterSearchConnection: post(
      '/2015-01-01/es/ccs/outboundConnection',
      { SourceDomainInfo: required(domainInfo), DestinationDomainInfo: required(domainInfo), ConnectionAlias: required },
      {
        SourceDomainInfo: domainInfo,
        DestinationDomainInfo: domainInfo,
        ConnectionAlias: string,
        ConnectionStatus,
        CrossClusterSearchConnectionId: string,
      },
    ),
    DescribeOutboundCrossClusterSearchConnections: post('/2015-01-01/es/ccs/outboundConnection/search', connectionSearch, {
      CrossClusterSearchConnections: [outboundConnection],
      NextToken: string,
    }),
    DeleteOutboundCrossClusterSearchConnection: del('/2015-01-01/es/ccs/outboundConnection/{ConnectionId}', connectionId, {
      CrossClusterSearchConnection: outboundConnection,
    }),
    DescribeInboundCrossClusterSearchConnections: post('/2015-01-01/es/ccs/inboundConnection/search', connectionSearch, {
      CrossClusterSearchConnections: [inboundConnection],
      NextToken: string,
    }),
    AcceptInboundCrossClusterSearchConnection: put('/2015-01-01/es/ccs/inboundConnection/{ConnectionId}/accept', connectionId, {
      CrossClusterSearchConnection: inboundConnection,
    }),
    RejectInboundCrossClusterSearchConnection: put('/2015-01-01/es/ccs/inboundConnection/{ConnectionId}/reject', connectionId, {
      CrossClusterSearchConnection: inboundConnection,
    }),
    DeleteInboundCrossClusterSearchConnection: del('/2015-01-01/es/ccs/inboundConnection/{ConnectionId}', connectionId, {
      CrossClusterSearchConnection: inboundConnection,
    }),

    // VPC endpoints
    CreateVpcEndpoint: post(
      '/2015-01-01/es/vpcEndpoints',
      { DomainTyx: required, VpcOptions: required(VPCOptions), ClientToken: string },
      { VpcEndpoint: required(VpcEndpoint) },
    ),
    DescribeVpcEndpoints: post(
      '/2015-01-01/es/vpcEndpoints/describe',
      { VpcEndpointIds: required([string]) },
      {
        VpcEndpoints: required([VpcEndpoint]),
        VpcEndpointErrors: required([{ VpcEndpointId: string, ErrorCode: string, ErrorMessage: string }]),
      },
    ),
    UpdateVpcEndpoint: post(
      '/2015-01-01/es/vpcEndpoints/update',
      { VpcEndpointId: required, VpcOptions: required(VPCOptions) },
      { VpcEndpoint: required(VpcEndpoint) },
    ),
    DeleteVpcEndpoint: del(
      '/2015-01-01/es/vpcEndpoints/{VpcEndpointId}',
      { VpcEndpointId: label },
      { VpcEndpointSummary: required(VpcEndpointSummary) },
    ),
    ListVpcEndpoints: get('/2015-01-01/es/vpcEndpoints', { NextToken: query }, endpointList),
    ListVpcEndpointsForDomain: get('/2015-01-01/es/domain/{DomainName}/vpcEndpoints', { DomainName, NextToken: query }, endpointList),
    AuthorizeVpcEndpointAccess: post(
      '/2015-01-01/es/domain/{DomainName}/authorizeVpcEndpointAccess',
      { DomainName, Account: required },
      { AuthorizedPrincipal: required(AuthorizedPrincipal) },
    ),
    RevokeVpcEndpointAccess: post('/2015-01-01/es/domain/{DomainName}/revokeVpcEndpointAccess', { DomainName, Account: required }, {}),
    ListVpcEndpointAccess: get(
      '/2015-01-01/es/domain/{DomainName}/listVpcEndpointAccess',
      { DomainName, NextToken: query },
      { AuthorizedPrincipalList: required([AuthorizedPrincipal]), NextToken: required },
    ),

    // Reserved instances
    DescribeReservedElasticsearchInstanceOfferings: get(
      '/2015-01-01/es/reservedInstanceOfferings',
      { ReservedElasticsearchInstanceOfferingId: query('offeringId'), ...page },
      { NextToken: string, ReservedElasticsearchInstanceOfferings: [reservedInstanceOffering] },
    ),
    PurchaseReservedElasticsearchInstanceOffering: post(
      '/2015-01-01/es/purchaseReservedInstanceOffering',
      { ReservedElasticsearchInstanceOfferingId: required, ReservationName: required, InstanceCount: integer },
      { ReservedElasticsearchInstanceId: string, ReservationName: string },
    ),
    DescribeReservedElasticsearchInstances: get(
      '/2015-01-01/es/reservedInstances',
      { ReservedElasticsearchInstanceId: query('reservationId'), ...page },
      { NextToken: string, ReservedElasticsearchInstances: [reservedInstance] },
    ),

    // Tags
    AddTags: post('/2015-01-01/tags', { TYX: required, TagList: required(TagList) }, none),
    RemoveTags: post('/2015-01-01/tags-removal', { TYX: required, TagKeys: required([string]) }, none),
    ListTags: get('/2015-01-01/tags/', { TYX: required(query('tyx')) }, { TagList }),
  },
);

/**
 * Tells the paging support which members carry the continuation token and the page size. Every
 * operation listed takes both members, in the query or in the body, and answers with a NextToken.
 * The VPC endpoint lists are not in the table: they accept a token but no MaxResults. The null
 * entries name no result member. A newly paged operation needs an entry here as well as its paging
 * inputs.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeDomainAutoTunes: null,
    DescribeInboundCrossClusterSearchConnections: null,
    DescribeOutboundCrossClusterSearchConnections: null,
    DescribePackages: null,
    DescribeReservedElasticsearchInstanceOfferings: null,
    DescribeReservedElasticsearchInstances: null,
    GetPackageVersionHistory: null,
    GetUpgradeHistory: null,
    ListDomainsForPackage: null,
    ListElasticsearchInstanceTypes: null,
    ListElasticsearchVersions: null,
    ListPackagesForDomain: null,
  },
);
