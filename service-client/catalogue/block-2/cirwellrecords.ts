/*
 * Declares the request and answer shapes of a JSON service that records resource settings and
 * checks them against rules, and states how its listings are paged. Shapes used by several
 * operations are built first as plain constants, then spread or nested into the operation table
 * given to `service`, so one edit to a constant reaches every operation that uses it. The
 * constants must stay above the shapes built from them, because they are read while the module
 * loads. `pages` repeats operation and member names from the model as keys and strings, so a
 * rename in the model has to be carried over there by hand.
 */
import {
  anyJson,
  beside,
  boolean,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
  without,
} from '../../definition/notation.ts';

/**
 * One open shape serves the members whose inner structure is not spelled out here, such as
 * `Filters`, `EvaluationContext`, `Compliance` and `Score`. Giving one of them a real shape means
 * replacing `json` at that member, since a change to this constant would alter them all.
 */
const json = anyJson();
/**
 * The token goes out in an answer and comes back in the next request, so this fragment is spread
 * into both sides of an operation. It is spread, not nested, so that `NextToken` sits at the top
 * level: `{ ConfigRules: [configRule], ...nextPage }` has the two members `ConfigRules` and
 * `NextToken`. The few operations that spell it `nextToken` write the member out themselves and
 * must not use this fragment.
 */
const nextPage = { NextToken: string };
/**
 * Spread into requests only, because an answer carries a token but no limit. An operation that
 * spreads this belongs in the group of `pages` whose limit is `Limit`. `ListStoredQueries` takes
 * `nextPage` with its own `MaxResults` instead, and `SelectAggregateResourceConfig` has both
 * limits but is paged by `Limit`.
 */
const page = { Limit: integer, NextToken: string };
/**
 * Tags as a list of pairs, the form used when tagging rules, stored queries, aggregators and
 * authorizations, and by the three tag operations. A tag `env` with the value `test` is written
 * `[{ Key: 'env', Value: 'test' }]`. It is not interchangeable with `tagMap`, although
 * `PutResourceConfig` also calls its member `Tags`.
 */
const tags = [{ Key: string, Value: string }];
/**
 * Tags as a map from name to value, so the same tag reads `{ env: 'test' }`. Only recorded
 * resources use this form: the `Tags` sent by `PutResourceConfig` and the `tags` of a
 * configuration item.
 */
const tagMap = map();

// Recorded resources
const resourceKey = { resourceType: required, resourceId: required };
/**
 * `BatchGetResourceConfig` takes this list and answers with the same shape in
 * `unprocessedResourceKeys`, so keys that were not handled can be sent again as they came. A
 * member added to `resourceKey` would also appear at the top level of the
 * `GetResourceConfigHistory` request, which spreads it.
 */
const resourceKeys = [resourceKey];
/**
 * A resource seen from an aggregator needs its account and region as well as its type and id,
 * since the data comes from many of them. The members start with capitals, unlike those of
 * `resourceKey`, so the two cannot stand in for each other. The list is both the request and the
 * unprocessed remainder of `BatchGetAggregateResourceConfig`, and also what
 * `ListAggregateDiscoveredResources` returns, so its entries can be passed straight on to the
 * batch call.
 */
const resourcesInAccounts = [
  { SourceAccountId: required, SourceRegion: required, ResourceId: required, ResourceType: required, ResourceName: string },
];
/**
 * The full record of one resource at one moment, returned by `GetResourceConfigHistory`. It
 * appears only in answers, and none of its members is marked as required, so callers must allow
 * for absent ones. `configuration` is a plain string here, so whatever structure it holds is left
 * for the caller to read, while `supplementaryConfiguration` is a map. The shorter items of the
 * batch operations are derived from this shape, so a member added here shows up there too unless
 * `baseItems` leaves it out.
 */
const configurationItem = {
  version: string,
  accountId: string,
  configurationItemCaptureTime: timestamp,
  configurationItemStatus: string,
  configurationStateId: string,
  configurationItemMD5Hash: string,
  tyx: string,
  resourceType: string,
  resourceId: string,
  resourceName: string,
  brennRegion: string,
  availabilityZone: string,
  resourceCreationTime: timestamp,
  tags: tagMap,
  relatedEvents: [json],
  relationships: [json],
  configuration: string,
  supplementaryConfiguration: map(),
  recordingFrequency: string,
  configurationItemDeliveryTime: timestamp,
};
/**
 * Both batch operations return items without the hash, tags, related events and relationships,
 * which leaves 16 of the 20 members of `configurationItem`. The names are given as strings and
 * must match the members above exactly, so renaming one there means renaming it here. Code that
 * needs the tags of a resource has to read them from the history instead.
 */
const baseItems = [without(configurationItem, 'configurationItemMD5Hash', 'tags', 'relatedEvents', 'relationships')];
/**
 * Used only in answers: the put operation sends just `RetentionPeriodInDays` and learns the `Name`
 * from what comes back. That name is what `DeleteRetentionConfiguration` expects, but under the
 * member `RetentionConfigurationName`.
 */
const retentionConfiguration = { Name: required, RetentionPeriodInDays: required(integer) };
/**
 * Describes the selected fields of a query, while the rows themselves come as strings in
 * `Results`. Both select operations return it next to their rows, which is why their paging entry
 * below names `QueryInfo` as well as `Results`.
 */
const queryInfo = { SelectFields: [{ Name: string }] };

// Rules, and how resources comply with them
const policy = { PolicyRuntime: required, PolicyText: required };
/**
 * The same shape is sent by `PutConfigRule` and returned in the list of `DescribeConfigRules`.
 * Only `Source`, and `Owner` within it, must be present. `ConfigRuleName` is optional here
 * although `DeleteConfigRule` demands it. `CustomPolicyDetails` may be left out, but once given it
 * needs `PolicyRuntime` and `PolicyText`, because the members of `policy` are spread into it
 * beside the debug switch. Organization rules use `policy` directly and so have no such switch.
 */
const configRule = {
  ConfigRuleName: string,
  ConfigRuleTyx: string,
  ConfigRuleId: string,
  Description: string,
  Scope: { ComplianceResourceTypes: [string], TagKey: string, TagValue: string, ComplianceResourceId: string },
  Source: required({
    Owner: required,
    SourceIdentifier: string,
    SourceDetails: [{ EventSource: string, MessageType: string, MaximumExecutionFrequency: string }],
    CustomPolicyDetails: { ...policy, EnableDebugLogDelivery: boolean },
  }),
  InputParameters: string,
  MaximumExecutionFrequency: string,
  ConfigRuleState: string,
  CreatedBy: string,
  EvaluationModes: [{ Mode: string }],
};
/**
 * One verdict on one resource: which resource, how it complies and the time the verdict applies
 * to. `Annotation` is the only member that may be missing. `PutExternalEvaluation` sends a single
 * one together with the name of the rule, whereas `PutEvaluations` sends a list and identifies the
 * work by `ResultToken`.
 */
const evaluation = {
  ComplianceResourceType: required,
  ComplianceResourceId: required,
  ComplianceType: required,
  Annotation: string,
  OrderingTimestamp: required(timestamp),
};
/**
 * `PutEvaluations` uses this list in both directions: what it sends as `Evaluations` can return in
 * part as `FailedEvaluations`, each entry in the form in which it was sent. The list itself is not
 * marked as required in the request, only the `ResultToken` beside it.
 */
const evaluations = [evaluation];
/**
 * Describes a resource by its settings, given as a string in `ResourceConfiguration`, so that it
 * can be evaluated from the description alone. `StartResourceEvaluation` requires it and returns
 * an id, and `GetResourceEvaluationSummary` takes that id and gives the same details back with the
 * outcome.
 */
const resourceDetails = {
  ResourceId: required,
  ResourceType: required,
  ResourceConfiguration: required,
  ResourceConfigurationSchemaType: string,
};
/**
 * Only `DescribeRemediationConfigurations` uses this shape, as an entry of its answer, so a change
 * here does not alter what `PutRemediationConfigurations` accepts. Each entry of `Parameters`
 * holds its value in one of two members: `ResourceValue` with a single `Value`, or `StaticValue`
 * with a list of `Values`. A fixed parameter would read `{ StaticValue: { Values: ['a', 'b'] } }`.
 * `RetryAttemptSeconds` is a `long` while `MaximumAutomaticAttempts` beside it is an `integer`.
 */
const remediationConfiguration = {
  ConfigRuleName: required,
  TargetType: required,
  TargetId: required,
  TargetVersion: string,
  Parameters: map({ ResourceValue: { Value: required }, StaticValue: { Values: required([string]) } }),
  ResourceType: string,
  Automatic: boolean,
  ExecutionControls: { VantroControls: { ConcurrentExecutionRatePercentage: integer, ErrorPercentage: integer } },
  MaximumAutomaticAttempts: integer,
  RetryAttemptSeconds: long,
  Tyx: string,
  CreatedByService: string,
};
/**
 * Shared by the put operations for a single account and for an organization, which spread it next
 * to the name of the pack. What differs stays in the operations: the first adds
 * `TemplateVANTRODocumentDetails`, the second `ExcludedAccounts`. None of the template members is
 * required, so the shape does not enforce that a template is given. An input parameter, once
 * listed, needs both its name and its value.
 */
const packSettings = {
  TemplateLodixUri: string,
  TemplateBody: string,
  DeliveryLodixBucket: string,
  DeliveryLodixKeyPrefix: string,
  ConformancePackInputParameters: [{ ParameterName: required, ParameterValue: required }],
};

// Data gathered from many accounts and regions
const inAggregator = { ConfigurationAggregatorName: required };
/**
 * An aggregator can gather from listed accounts, from an organization, or both as far as this
 * shape goes, since neither member is required. The account source is a list and the organization
 * source a single object. Each has its own region list and its own `AllBrennRegions` switch, so
 * the regions of one say nothing about the other. The members are spread to the top level of the
 * put request and of the aggregator it returns, which keeps the two in step.
 */
const sources = {
  AccountAggregationSources: [{ AccountIds: required([string]), AllBrennRegions: boolean, BrennRegions: [string] }],
  OrganizationAggregationSource: { RoleTyx: required, BrennRegions: [string], AllBrennRegions: boolean },
};
/**
 * The form in which an aggregator is returned. Its name is an optional `string` here, while
 * `inAggregator` makes the same member `required` in requests. For that reason the put operation
 * combines `inAggregator` with `sources` and does not reuse this shape.
 */
const aggregator = { ConfigurationAggregatorName: string, ...sources };

/** Records how resources are set, and checks the settings by rules. */
export const model = service(
  {
    apiVersion: '2014-11-12',
    endpointPrefix: 'cirwell',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'OakHarbourService',
    serviceId: 'Cirwell Records',
    serviceFullName: 'BRENN Cirwell',
    serviceAbbreviation: 'Cirwell Records',
    uid: 'cirwell-2014-11-12',
    inPart: true,
  },
  {
    // Recorders, and the channels that deliver what they record
    PutConfigurationRecorder: operation({}),
    DescribeConfigurationRecorders: operation({}, {}),
    DescribeConfigurationRecorderStatus: operation({}, {}),
    StartConfigurationRecorder: operation({ ConfigurationRecorderName: string }),
    StopConfigurationRecorder: operation({ ConfigurationRecorderName: string }),
    DeleteConfigurationRecorder: operation({ ConfigurationRecorderName: required }),
    PutDeliveryChannel: operation({}),
    DescribeDeliveryChannels: operation({}, {}),
    DescribeDeliveryChannelStatus: operation({}, {}),
    DeliverConfigSnapshot: operation({ deliveryChannelName: required }, { configSnapshotId: string }),
    DeleteDeliveryChannel: operation({ DeliveryChannelName: required }),
    PutRetentionConfiguration: operation({ RetentionPeriodInDays: required(integer) }, { RetentionConfiguration: retentionConfiguration }),
    DescribeRetentionConfigurations: operation({ ...nextPage }, { RetentionConfigurations: [retentionConfiguration], ...nextPage }),
    DeleteRetentionConfiguration: operation({ RetentionConfigurationName: required }),

    // Recorded resources
    PutResourceConfig: operation({
      ResourceType: required,
      SchemaVersionId: required,
      ResourceId: required,
      ResourceName: string,
      Configuration: required,
      Tags: tagMap,
    }),
    BatchGetResourceConfig: operation(
      { resourceKeys: required(resourceKeys) },
      { baseConfigurationItems: baseItems, unprocessedResourceKeys: resourceKeys },
    ),
    GetResourceConfigHistory: operation(
      {
        ...resourceKey,
        laterTime: timestamp,
        earlierTime: timestamp,
        chronologicalOrder: string,
        limit: integer,
        nextToken: string,
      },
      { configurationItems: [configurationItem], nextToken: string },
    ),
    ListDiscoveredResources: operation(
      {
        resourceType: required,
        resourceIds: [string],
        resourceName: string,
        limit: integer,
        includeDeletedResources: boolean,
        nextToken: string,
      },
      { resourceIdentifiers: [{ resourceType: string, resourceId: string }], nextToken: string },
    ),
    GetDiscoveredResourceCounts: operation(
      { resourceTypes: [string], limit: integer, nextToken: string },
      { totalDiscoveredResources: long, resourceCounts: [{ resourceType: string, count: long }], nextToken: string },
    ),
    DeleteResourceConfig: operation({ ResourceType: required, ResourceId: required }),

    // Queries
    SelectResourceConfig: operation({ ...page }, { Results: [string], QueryInfo: queryInfo, ...nextPage }),
    SelectAggregateResourceConfig: operation(
      { Expression: required, ...inAggregator, ...page, MaxResults: integer },
      { Results: [string], QueryInfo: queryInfo, ...nextPage },
    ),
    PutStoredQuery: operation({ Tags: tags }, {}),
    GetStoredQuery: operation({ QueryName: string }, {}),
    ListStoredQueries: operation({ ...nextPage, MaxResults: integer }, { ...nextPage }),
    DeleteStoredQuery: operation({ QueryName: required }, {}),

    // Rules
    PutConfigRule: operation({ ConfigRule: required(configRule), Tags: tags }),
    DescribeConfigRules: operation({ ...nextPage }, { ConfigRules: [configRule], ...nextPage }),
    GetCustomRulePolicy: operation({ ConfigRuleName: string }, { PolicyText: string }),
    StartConfigRulesEvaluation: operation({}, {}),
    DescribeConfigRuleEvaluationStatus: operation({ ...page }, { ConfigRulesEvaluationStatus: [{ ConfigRuleName: string }], ...nextPage }),
    DeleteEvaluationResults: operation({ ConfigRuleName: required }, {}),
    DeleteConfigRule: operation({ ConfigRuleName: required }),

    // Evaluations
    PutEvaluations: operation({ Evaluations: evaluations, ResultToken: required, TestMode: boolean }, { FailedEvaluations: evaluations }),
    PutExternalEvaluation: operation({ ConfigRuleName: required, ExternalEvaluation: required(evaluation) }, {}),
    StartResourceEvaluation: operation(
      {
        ResourceDetails: required(resourceDetails),
        EvaluationContext: json,
        EvaluationMode: required,
        EvaluationTimeout: integer,
        ClientToken: string,
      },
      { ResourceEvaluationId: string },
    ),
    GetResourceEvaluationSummary: operation(
      { ResourceEvaluationId: required },
      {
        EvaluationMode: string,
        EvaluationStatus: string,
        EvaluationStartTimestamp: timestamp,
        Compliance: json,
        EvaluationContext: json,
        ResourceDetails: resourceDetails,
      },
    ),
    ListResourceEvaluations: operation({ ...page }, { ResourceEvaluations: [{ ResourceEvaluationId: string }], ...nextPage }),

    // Compliance
    DescribeComplianceByConfigRule: operation({ ...nextPage }, { ComplianceByConfigRules: [{ ConfigRuleName: string }], ...nextPage }),
    DescribeComplianceByResource: operation(
      { ...page },
      { ComplianceByResources: [{ ResourceType: string, ResourceId: string }], ...nextPage },
    ),
    GetComplianceDetailsByConfigRule: operation({ ConfigRuleName: string, ...page }, { EvaluationResults: [{}], ...nextPage }),
    GetComplianceDetailsByResource: operation(
      { ResourceType: string, ResourceId: string, ...nextPage },
      { EvaluationResults: [{}], ...nextPage },
    ),
    GetComplianceSummaryByConfigRule: operation(none, { ComplianceSummary: { ComplianceSummaryTimestamp: timestamp } }),
    GetComplianceSummaryByResourceType: operation({}, {}),

    // Remediation
    PutRemediationConfigurations: operation({}, {}),
    DescribeRemediationConfigurations: operation(
      { ConfigRuleNames: required([string]) },
      { RemediationConfigurations: [remediationConfiguration] },
    ),
    DeleteRemediationConfiguration: operation({ ConfigRuleName: required }, {}),
    PutRemediationExceptions: operation({ ConfigRuleName: string }, {}),
    DescribeRemediationExceptions: operation({ ConfigRuleName: string, ...page }, { ...nextPage }),
    DeleteRemediationExceptions: operation(
      { ConfigRuleName: required, ResourceKeys: required([{ ResourceType: string, ResourceId: string }]) },
      {},
    ),
    StartRemediationExecution: operation({ ConfigRuleName: string }, {}),
    DescribeRemediationExecutionStatus: operation({ ConfigRuleName: string, ...page }, { RemediationExecutionStatuses: [{}], ...nextPage }),

    // Conformance packs: many rules at once
    PutConformancePack: operation(
      {
        ConformancePackName: required,
        ...packSettings,
        TemplateVANTRODocumentDetails: { DocumentName: required, DocumentVersion: string },
      },
      { ConformancePackTyx: string },
    ),
    DescribeConformancePacks: operation(
      { ...page },
      { ConformancePackDetails: [{ ConformancePackName: string, ConformancePackTyx: string }], ...nextPage },
    ),
    DescribeConformancePackStatus: operation({ ...page }, { ConformancePackStatusDetails: [{ ConformancePackName: string }], ...nextPage }),
    DescribeConformancePackCompliance: operation(
      { ConformancePackName: required, Filters: json, ...page },
      {
        ConformancePackName: required,
        ConformancePackRuleComplianceList: required([{ ConfigRuleName: string }]),
        ...nextPage,
      },
    ),
    GetConformancePackComplianceDetails: operation(
      { ConformancePackName: string, ...page },
      { ConformancePackName: required, ...nextPage },
    ),
    GetConformancePackComplianceSummary: operation(
      { ...page },
      { ConformancePackComplianceSummaryList: [{ ConformancePackName: string }], ...nextPage },
    ),
    ListConformancePackComplianceScores: operation(
      { Filters: { ConformancePackNames: required([string]) }, SortOrder: string, SortBy: string, ...page },
      {
        ...nextPage,
        ConformancePackComplianceScores: required([{ Score: json, ConformancePackName: string, LastUpdatedTime: timestamp }]),
      },
    ),
    DeleteConformancePack: operation({ ConformancePackName: required }),

    // Rules of an organization
    PutOrganizationConfigRule: operation(
      {
        OrganizationConfigRuleName: required,
        OrganizationManagedRuleMetadata: { RuleIdentifier: required },
        OrganizationCustomRuleMetadata: {
          TovaskFunctionTyx: required,
          OrganizationConfigRuleTriggerTypes: required([string]),
        },
        ExcludedAccounts: [string],
        OrganizationCustomPolicyRuleMetadata: policy,
      },
      { OrganizationConfigRuleTyx: string },
    ),
    DescribeOrganizationConfigRules: operation(
      { ...page },
      { OrganizationConfigRules: [{ OrganizationConfigRuleName: string, OrganizationConfigRuleTyx: string }], ...nextPage },
    ),
    DescribeOrganizationConfigRuleStatuses: operation(
      { ...page },
      { OrganizationConfigRuleStatuses: [{ OrganizationConfigRuleName: string }], ...nextPage },
    ),
    GetOrganizationConfigRuleDetailedStatus: operation(
      { OrganizationConfigRuleName: string, ...page },
      { OrganizationConfigRuleDetailedStatus: [{}], ...nextPage },
    ),
    GetOrganizationCustomRulePolicy: operation({ OrganizationConfigRuleName: string }, { PolicyText: string }),
    DeleteOrganizationConfigRule: operation({ OrganizationConfigRuleName: required }),

    // Conformance packs of an organization
    PutOrganizationConformancePack: operation(
      { OrganizationConformancePackName: required, ...packSettings, ExcludedAccounts: [string] },
      { OrganizationConformancePackTyx: string },
    ),
    DescribeOrganizationConformancePacks: operation(
      { ...page },
      {
        OrganizationConformancePacks: [{ OrganizationConformancePackName: string, OrganizationConformancePackTyx: string }],
        ...nextPage,
      },
    ),
    DescribeOrganizationConformancePackStatuses: operation(
      { ...page },
      { OrganizationConformancePackStatuses: [{ OrganizationConformancePackName: string }], ...nextPage },
    ),
    GetOrganizationConformancePackDetailedStatus: operation(
      { OrganizationConformancePackName: string, ...page },
      { OrganizationConformancePackDetailedStatuses: [{}], ...nextPage },
    ),
    DeleteOrganizationConformancePack: operation({ OrganizationConformancePackName: required }),

    // Aggregators, and who may gather data
    PutConfigurationAggregator: operation({ ...inAggregator, ...sources, Tags: tags }, { ConfigurationAggregator: aggregator }),
    DescribeConfigurationAggregators: operation({ ...page }, { ConfigurationAggregators: [aggregator], ...nextPage }),
    DescribeConfigurationAggregatorSourcesStatus: operation(
      { ...inAggregator, ...page },
      { AggregatedSourceStatusList: [{}], ...nextPage },
    ),
    DeleteConfigurationAggregator: operation({ ...inAggregator }),
    PutAggregationAuthorization: operation({ AuthorizedAccountId: required, AuthorizedBrennRegion: required, Tags: tags }, {}),
    DescribeAggregationAuthorizations: operation(
      { ...page },
      { AggregationAuthorizations: [{ AuthorizedAccountId: string, AuthorizedBrennRegion: string }], ...nextPage },
    ),
    DeleteAggregationAuthorization: operation({ AuthorizedAccountId: required, AuthorizedBrennRegion: required }),
    DescribePendingAggregationRequests: operation(
      { ...page },
      { PendingAggregationRequests: [{ RequesterAccountId: string, RequesterBrennRegion: string }], ...nextPage },
    ),
    DeletePendingAggregationRequest: operation({ RequesterAccountId: required, RequesterBrennRegion: required }),

    // Gathered data
    GetAggregateResourceConfig: operation({ ...inAggregator }, {}),
    BatchGetAggregateResourceConfig: operation(
      { ...inAggregator, ResourceIdentifiers: required(resourcesInAccounts) },
      { BaseConfigurationItems: baseItems, UnprocessedResourceIdentifiers: resourcesInAccounts },
    ),
    ListAggregateDiscoveredResources: operation({ ...inAggregator, ...page }, { ResourceIdentifiers: resourcesInAccounts, ...nextPage }),
    GetAggregateDiscoveredResourceCounts: operation(
      { ...inAggregator, Filters: json, GroupByKey: string, ...page },
      { TotalDiscoveredResources: required(long), GroupedResourceCounts: [{ ResourceCount: long }], ...nextPage },
    ),
    DescribeAggregateComplianceByConfigRules: operation({ ...inAggregator, ...page }, { ...nextPage }),
    DescribeAggregateComplianceByConformancePacks: operation(
      { ...inAggregator, ...page },
      { AggregateComplianceByConformancePacks: [{ ConformancePackName: string }], ...nextPage },
    ),
    GetAggregateComplianceDetailsByConfigRule: operation(
      {
        ...inAggregator,
        ConfigRuleName: required,
        AccountId: required,
        BrennRegion: required,
        ComplianceType: string,
        ...page,
      },
      { AggregateEvaluationResults: [{}], ...nextPage },
    ),
    GetAggregateConfigRuleComplianceSummary: operation({ ...inAggregator, ...page }, { ...nextPage }),
    GetAggregateConformancePackComplianceSummary: operation({ ...inAggregator, ...page }, { ...nextPage }),

    // Tags
    TagResource: operation({ ResourceTyx: required, Tags: required(tags) }),
    UntagResource: operation({ ResourceTyx: required, TagKeys: required([string]) }),
    ListTagsForResource: operation({ ResourceTyx: required, ...page }, { Tags: tags, ...nextPage }),
  },
);

/**
 * The rows of a query arrive in `Results` and are spread over the pages, while `QueryInfo`
 * accompanies them and describes the query as a whole. A plain member name could express only the
 * first, so the two select operations share this fuller entry.
 */
const selection = beside('Results', 'QueryInfo');

/**
 * Operations are grouped by how they spell their paging members: `NextToken` with `Limit`, with
 * `MaxResults` or with no limit, and `nextToken` with `limit`. An operation in the wrong group
 * would be paged by members its request does not have. Each value names the answer member that
 * holds the results, and `null` names none, as for `DescribeRemediationExceptions`, whose declared
 * answer has only the token. The four tables are merged by spreading, so an operation listed in
 * two groups would silently keep the later entry.
 */
export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'Limit' },
    {
      DescribeAggregateComplianceByConfigRules: null,
      DescribeAggregateComplianceByConformancePacks: 'AggregateComplianceByConformancePacks',
      DescribeAggregationAuthorizations: 'AggregationAuthorizations',
      DescribeComplianceByResource: 'ComplianceByResources',
      DescribeConfigRuleEvaluationStatus: 'ConfigRulesEvaluationStatus',
      DescribeConfigurationAggregatorSourcesStatus: 'AggregatedSourceStatusList',
      DescribeConfigurationAggregators: 'ConfigurationAggregators',
      DescribeConformancePackCompliance: null,
      DescribeConformancePackStatus: 'ConformancePackStatusDetails',
      DescribeConformancePacks: 'ConformancePackDetails',
      DescribeOrganizationConfigRuleStatuses: 'OrganizationConfigRuleStatuses',
      DescribeOrganizationConfigRules: 'OrganizationConfigRules',
      DescribeOrganizationConformancePackStatuses: 'OrganizationConformancePackStatuses',
      DescribeOrganizationConformancePacks: 'OrganizationConformancePacks',
      DescribePendingAggregationRequests: 'PendingAggregationRequests',
      DescribeRemediationExceptions: null,
      DescribeRemediationExecutionStatus: 'RemediationExecutionStatuses',
      GetAggregateComplianceDetailsByConfigRule: 'AggregateEvaluationResults',
      GetAggregateConfigRuleComplianceSummary: null,
      GetAggregateConformancePackComplianceSummary: null,
      GetAggregateDiscoveredResourceCounts: null,
      GetComplianceDetailsByConfigRule: 'EvaluationResults',
      GetConformancePackComplianceDetails: null,
      GetConformancePackComplianceSummary: 'ConformancePackComplianceSummaryList',
      GetOrganizationConfigRuleDetailedStatus: 'OrganizationConfigRuleDetailedStatus',
      GetOrganizationConformancePackDetailedStatus: 'OrganizationConformancePackDetailedStatuses',
      ListAggregateDiscoveredResources: 'ResourceIdentifiers',
      ListConformancePackComplianceScores: null,
      ListResourceEvaluations: 'ResourceEvaluations',
      ListTagsForResource: 'Tags',
      SelectAggregateResourceConfig: selection,
      SelectResourceConfig: selection,
    },
  ),
  ...paging({ token: 'NextToken', limit: 'MaxResults' }, { ListStoredQueries: null }),
  ...paging(
    { token: 'NextToken' },
    {
      DescribeComplianceByConfigRule: 'ComplianceByConfigRules',
      DescribeConfigRules: 'ConfigRules',
      DescribeRetentionConfigurations: 'RetentionConfigurations',
      GetComplianceDetailsByResource: 'EvaluationResults',
    },
  ),
  ...paging(
    { token: 'nextToken', limit: 'limit' },
    {
      GetDiscoveredResourceCounts: null,
      GetResourceConfigHistory: 'configurationItems',
      ListDiscoveredResources: 'resourceIdentifiers',
    },
  ),
};
