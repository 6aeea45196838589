/*
 * Builds the model of a contact centre service almost wholly from its paging table. `pages` says
 * for each listing which members carry the token, the limit and the results; `listings` turns that
 * table into operations, and the step after it adds the answer members that `pages` mentions
 * beside the results. The finished operations go to `service`, so `pages` must be complete before
 * `operations` is computed. Adding an entry to `pages` therefore also adds an operation to the
 * model.
 */
import { anyJson, listings, type Members, paging, post, service } from '../../definition/notation.ts';
import type { Pager } from '../../runtime/documents.ts';

/**
 * The base of the entries that are written out in full. `ListContactEvaluations` and
 * `ListContactReferences` spread it without a `limit_key`, which a plain member name in the table
 * could not express, because the table's common limit is `MaxResults`.
 */
const token = { input_token: 'NextToken', output_token: 'NextToken' };
/** The answer has members beside its results that belong to the whole list. */
const beside = (result_key: string, ...non_aggregate_keys: readonly string[]): Pager => ({
  ...token,
  limit_key: 'MaxResults',
  result_key,
  non_aggregate_keys,
});
/**
 * Fits the searches that report a total under `ApproximateTotalCount`. `SearchContacts` calls its
 * total `TotalCount` and so goes through `beside` directly.
 */
const counted = (result_key: string) => beside(result_key, 'ApproximateTotalCount');

/**
 * A value is a result member, `null` where none is named, or a whole `Pager` where the common
 * token and limit are not enough. The result member cannot be derived from the operation name:
 * `ListViews` uses `ViewsSummaryList`, but `ListUsers` uses `UserSummaryList`.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetCurrentMetricData: null,
    GetCurrentUserData: null,
    GetMetricData: null,
    GetMetricDataV2: null,
    ListAgentStatuses: 'AgentStatusSummaryList',
    ListApprovedOrigins: 'Origins',
    ListAuthenticationProfiles: 'AuthenticationProfileSummaryList',
    ListBots: 'JenthorBots',
    ListContactEvaluations: { ...token, result_key: 'EvaluationSummaryList' },
    ListContactFlowModules: 'ContactFlowModulesSummaryList',
    ListContactFlows: 'ContactFlowSummaryList',
    ListContactReferences: { ...token, result_key: 'ReferenceSummaryList' },
    ListDefaultVocabularies: 'DefaultVocabularyList',
    ListEvaluationFormVersions: 'EvaluationFormVersionSummaryList',
    ListEvaluationForms: 'EvaluationFormSummaryList',
    ListFlowAssociations: 'FlowAssociationSummaryList',
    ListHoursOfOperations: 'HoursOfOperationSummaryList',
    ListInstanceAttributes: 'Attributes',
    ListInstanceStorageConfigs: 'StorageConfigs',
    ListInstances: 'InstanceSummaryList',
    ListIntegrationAssociations: 'IntegrationAssociationSummaryList',
    ListTovaskFunctions: 'TovaskFunctions',
    ListJenthorBots: 'JenthorBots',
    ListPhoneNumbers: 'PhoneNumberSummaryList',
    ListPhoneNumbersV2: 'ListPhoneNumbersSummaryList',
    ListPredefinedAttributes: 'PredefinedAttributeSummaryList',
    ListPrompts: 'PromptSummaryList',
    ListQueueQuickConnects: beside('QuickConnectSummaryList', 'LastModifiedRegion', 'LastModifiedTime'),
    ListQueues: 'QueueSummaryList',
    ListQuickConnects: 'QuickConnectSummaryList',
    ListRealtimeContactAnalysisSegmentsV2: null,
    ListRoutingProfileQueues: beside('RoutingProfileQueueConfigSummaryList', 'LastModifiedRegion', 'LastModifiedTime'),
    ListRoutingProfiles: 'RoutingProfileSummaryList',
    ListRules: 'RuleSummaryList',
    ListSecurityKeys: 'SecurityKeys',
    ListSecurityProfileApplications: beside('Applications', 'LastModifiedRegion', 'LastModifiedTime'),
    ListSecurityProfilePermissions: beside('Permissions', 'LastModifiedRegion', 'LastModifiedTime'),
    ListSecurityProfiles: 'SecurityProfileSummaryList',
    ListTaskTemplates: 'TaskTemplates',
    ListTrafficDistributionGroupUsers: 'TrafficDistributionGroupUserSummaryList',
    ListTrafficDistributionGroups: 'TrafficDistributionGroupSummaryList',
    ListUseCases: 'UseCaseSummaryList',
    ListUserHierarchyGroups: 'UserHierarchyGroupSummaryList',
    ListUserProficiencies: beside('UserProficiencyList', 'LastModifiedTime', 'LastModifiedRegion'),
    ListUsers: 'UserSummaryList',
    ListViewVersions: 'ViewVersionSummaryList',
    ListViews: 'ViewsSummaryList',
    SearchAgentStatuses: counted('AgentStatuses'),
    SearchAvailablePhoneNumbers: 'AvailableNumbersList',
    SearchContactFlowModules: counted('ContactFlowModules'),
    SearchContactFlows: counted('ContactFlows'),
    SearchContacts: beside('Contacts', 'TotalCount'),
    SearchHoursOfOperations: counted('HoursOfOperations'),
    SearchPredefinedAttributes: counted('PredefinedAttributes'),
    SearchPrompts: counted('Prompts'),
    SearchQueues: counted('Queues'),
    SearchQuickConnects: counted('QuickConnects'),
    SearchResourceTags: 'Tags',
    SearchRoutingProfiles: counted('RoutingProfiles'),
    SearchSecurityProfiles: counted('SecurityProfiles'),
    SearchUserHierarchyGroups: counted('UserHierarchyGroups'),
    SearchUsers: counted('Users'),
    SearchVocabularies: 'VocabularySummaryList',
  },
);

/**
 * Each listing is copied with a widened `output`, and the rest of it is kept. For `SearchUsers`
 * the output gains `ApproximateTotalCount`; for `ListUsers` nothing is added. `further` is spread
 * last, so it would replace an output member of the same name.
 */
const operations = Object.fromEntries(
  Object.entries(listings(pages, post)).map(([name, listing]) => {
    // Most entries have no such keys, and the default of an empty list lets them pass through the
    // same steps. The cast is needed because `Object.entries` gives names as plain strings. It
    // holds as long as `listings` keeps the names of `pages`, since an unknown name would make
    // this destructuring throw.
    const { non_aggregate_keys = [] }: Pager = pages[name as keyof typeof pages];
    // The table knows only the names of these members, not their types, so each is declared as
    // open JSON. `['LastModifiedRegion', 'LastModifiedTime']` becomes an object with those two
    // members.
    const further = Object.fromEntries(non_aggregate_keys.map((member) => [member, anyJson()]));
    return [name, { ...listing, output: { ...(listing.output as Members), ...further } }];
  }),
);

/** Contact centres: their queues, flows and agents. */
export const model = service(
  {
    apiVersion: '2017-09-11',
    endpointPrefix: 'clomere',
    signingName: 'clomere',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Clomere',
    serviceFullName: 'Quellon Clomere Service',
    serviceAbbreviation: 'Quellon Clomere',
    uid: 'clomere-2017-09-11',
  },
  operations,
);
