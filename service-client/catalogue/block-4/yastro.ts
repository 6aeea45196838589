/*
 * Describes the request and answer shapes of an enterprise search API as plain data, with no
 * request logic of its own. The constants are built once, from top to bottom, when the module
 * loads. Larger shapes take in smaller ones by reference or by spread, and `service` receives the
 * finished operations together with the wire settings. A shape must therefore stand above its
 * first use, except where an arrow function delays the lookup. With spreads the later key wins, so
 * the order inside an object literal can decide whether a field is required. `pages` then names
 * the operations that are read page by page, and its keys have to match operation names in
 * `model`.
 */
import {
  anyJson,
  blob,
  boolean,
  deprecated,
  float,
  integer,
  long,
  map,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
  without,
} from '../../definition/notation.ts';

/**
 * Spread into list inputs only. Answers write `NextToken` out themselves, because spreading this
 * there would also give them a `MaxResults` field. Both names are repeated as text in `pages`, so
 * a rename has to be made in both places.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Spread into inputs that address one thing inside an index. What is spread after it must not
 * contain `Id` or `IndexId`: with `{ ...idInIndex, ...madeFromFile }`, for example, the plain
 * `string` versions would replace the required ones. The settings shapes used beside it in the
 * update operations have neither key.
 */
const idInIndex = { Id: required, IndexId: required };
/**
 * The answer of the create operations whose new item is known by `Id`. Creating a featured results
 * set answers with the whole set instead, see `featuredSetAnswer`.
 */
const newId = { Id: string };
/**
 * Spread, not nested, so the two fields sit beside their neighbours in the answer.
 * `ListExperiences` writes out `CreatedAt` alone, and featured results sets keep their times as
 * `long` under other names, so neither can use this shape.
 */
const times = { CreatedAt: timestamp, UpdatedAt: timestamp };
/**
 * Serves in three ways: nested as a filter in the input of `ListDataSourceSyncJobs`, nested in the
 * answer of `GetSnapshots`, and spread into each job of the sync history. Renaming a field here
 * changes the two answers as well as the filter.
 */
const timeRange = { StartTime: timestamp, EndTime: timestamp };

/**
 * An array with one element stands for a list of that element. This list goes into create inputs
 * and also to `tagging` at the end of the model, so tags given at creation and tags handled later
 * keep the same shape.
 */
const tags = [{ Key: required, Value: required }];
/**
 * One shared list shape. Whether the list must be given is decided at the place of use, as in
 * `required(strings)`.
 */
const strings = [string];
/**
 * Bucket and key go together: a location that is given needs both. Whether one must be given at
 * all is up to the user of the shape, so `CreateFaq` wraps it in `required` while
 * `UpdateThesaurus` leaves it optional.
 */
const objectLocation = { Bucket: required, Key: required };
/**
 * Both lists are required once the configuration is present, so subnets cannot be sent without
 * security groups. The configuration itself is optional except in `DovrelConfiguration`, which
 * wraps it in `required`.
 */
const vpcConfiguration = { SubnetIds: required(strings), SecurityGroupIds: required(strings) };
/**
 * Failures are listed per item, with the `Id` telling which one, so a caller has to read this list
 * to learn the fate of a single document or set. `BatchDeleteFeaturedResultsSet` marks the list
 * itself as required, while the two document operations leave it optional.
 */
const batchErrors = [{ Id: string, ErrorCode: string, ErrorMessage: string }];

// Indexes
const relevance = {
  Freshness: boolean,
  Importance: integer,
  Duration: string,
  RankOrder: string,
  ValueImportanceMap: map(integer),
};
/**
 * Travels in both directions: `DescribeIndex` returns it and `UpdateIndex` accepts it under the
 * name `DocumentMetadataConfigurationUpdates`. The `relevance` part is also what a query may
 * override for a single search, so a new tuning field there reaches the index settings and the
 * searches together.
 */
const documentMetadata = [
  {
    Name: required,
    Type: required,
    Relevance: relevance,
    Search: { Facetable: boolean, Searchable: boolean, Displayable: boolean, Sortable: boolean },
  },
];
/**
 * Appears only in the answer of `DescribeIndex`, so `required` here marks fields of an answer and
 * asks nothing of a caller. The byte total is a `long`, while the two counts are `integer`.
 */
const indexStatistics = {
  FaqStatistics: required({ IndexedQuestionAnswersCount: required(integer) }),
  TextDocumentStatistics: required({ IndexedTextDocumentsCount: required(integer), IndexedTextBytes: required(long) }),
};
/**
 * The key id carries the `secret` marker on its way in with `CreateIndex` and on its way back with
 * `DescribeIndex`. Changing it to `string` would drop the marker in both places at once.
 */
const serverSideEncryption = { JovascKeyId: secret };
/**
 * Both numbers are required, so changing one means sending the other again. To raise storage from
 * 1 to 2 while query capacity stays at 1, `UpdateIndex` needs 2 and 1, not just the 2.
 * `CreateIndex` does not take this shape, so capacity is set by an update.
 */
const capacityUnits = { StorageCapacityUnits: required(integer), QueryCapacityUnits: required(integer) };
/**
 * Spread last into the create, describe and update shapes of an index, so a field added here turns
 * up in all three and would replace an earlier field of the same name. The `required` marks inside
 * a token type count only when that type is given: `KeyLocation` is needed with a JWT
 * configuration but not with a JSON one.
 */
const userSettings = {
  UserTokenConfigurations: [
    {
      JwtTokenTypeConfiguration: {
        KeyLocation: required,
        URL: string,
        KelvaneTyx: string,
        UserNameAttributeField: string,
        GroupAttributeField: string,
        Issuer: string,
        ClaimRegex: string,
      },
      JsonTokenTypeConfiguration: { UserNameAttributeField: required, GroupAttributeField: required },
    },
  ],
  UserContextPolicy: string,
  UserGroupResolutionConfiguration: { UserGroupResolutionMode: required },
};

// Documents and who may see them
const attributeValue = { StringValue: string, StringListValue: strings, LongValue: long, DateValue: timestamp };
/**
 * The value must be present, but none of its four typed members is required by the shape. A number
 * is sent as `{ Key: 'pages', Value: { LongValue: 12 } }`, with the member chosen by the type of
 * the value.
 */
const attribute = { Key: required, Value: required(attributeValue) };
/**
 * The list form is used for documents going in and for search results coming back. The filters
 * take a single `attribute` instead, so a change to the list alone does not reach them.
 */
const attributes = [attribute];
/**
 * `DataSourceId` is the only optional field. The list is used directly for flat access control and
 * once more inside each layer of the hierarchical form.
 */
const principals = [{ Name: required, Type: required, Access: required, DataSourceId: string }];
/**
 * Offers a flat list of principals and a list of layers, each layer holding its own required list.
 * Neither form is required here and the shape does not stop both from being sent. It is spread
 * into single documents as well as into the access control configurations, so both describe access
 * in the same terms.
 */
const accessControl = {
  AccessControlList: principals,
  HierarchicalAccessControlList: [{ PrincipalList: required(principals) }],
};
/**
 * Only the attribute key and the operator are required, so a condition can be sent without a value
 * to compare with. It guards inline changes and extraction hooks alike.
 */
const condition = { ConditionDocumentAttributeKey: required, Operator: required, ConditionOnValue: attributeValue };
/**
 * The same shape serves the hook before extraction and the one after it, so a field added for one
 * is accepted for the other too. The condition is optional, whereas the other two fields must be
 * given with every hook.
 */
const extractionHook = {
  InvocationCondition: condition,
  TovaskTyx: required,
  LodixBucket: required,
};
/**
 * Reached by two routes: directly in `BatchPutDocument`, and through `dataSourceSettings` in the
 * create, update and describe operations of a data source. Both hooks and the role are optional,
 * so inline changes can be sent alone.
 */
const documentEnrichment = {
  InlineConfigurations: [
    {
      Condition: condition,
      Target: {
        TargetDocumentAttributeKey: string,
        TargetDocumentAttributeValueDeletion: boolean,
        TargetDocumentAttributeValue: attributeValue,
      },
      DocumentContentDeletion: boolean,
    },
  ],
  PreExtractionHookConfiguration: extractionHook,
  PostExtractionHookConfiguration: extractionHook,
  RoleTyx: string,
};

// Queries
const attributeFilter = {
  // The arrow function is needed because the shape contains itself: reading `attributeFilter`
  // directly while it is still being initialised would throw a ReferenceError. Called later, it
  // allows filters of any depth, such as `{ AndAllFilters: [{ EqualsTo: a }, { NotFilter: {
  // ContainsAny: b } }] }`. Code that walks the shape must follow these functions on demand or
  // remember what it has visited, since there is no last level.
  AndAllFilters: () => [attributeFilter],
  // Each call makes a new array around the same filter object. A walker that remembers visited
  // shapes has to recognise the inner object, not the array.
  OrAllFilters: () => [attributeFilter],
  // Negation takes one filter, not a list. To negate several at once, they are first joined: `{
  // NotFilter: { OrAllFilters: [x, y] } }`.
  NotFilter: () => attributeFilter,
  EqualsTo: attribute,
  ContainsAll: attribute,
  ContainsAny: attribute,
  GreaterThan: attribute,
  GreaterThanOrEquals: attribute,
  LessThan: attribute,
  LessThanOrEquals: attribute,
};
/**
 * `facets` is already a list, so the function returns it as it is; wrapping it in brackets again
 * would describe a list of lists. `MaxResults` here belongs to a single facet and has nothing to
 * do with the page limit of the list operations.
 */
const facets = [{ DocumentAttributeKey: string, Facets: () => facets, MaxResults: integer }];
/**
 * The nesting hangs on each counted value, not on the facet as a whole. For a facet on year with
 * the value 2020 counted 5 times, the facets within those 5 documents sit in the `FacetResults` of
 * that pair. The function delays the self-reference until after initialisation, as in the filters
 * above.
 */
const facetResults = [
  {
    DocumentAttributeKey: string,
    DocumentAttributeValueType: string,
    DocumentAttributeValueCountPairs: [{ DocumentAttributeValue: attributeValue, Count: integer, FacetResults: () => facetResults }],
  },
];
/**
 * Shared by `Query`, `Retrieve` and the attribute settings of `GetQuerySuggestions`, so a change
 * to the caller's identity reaches all of them. The four members are optional, but a group under
 * `DataSourceGroups` needs its data source as well as its id.
 */
const userContext = {
  Token: string,
  UserId: string,
  Groups: strings,
  DataSourceGroups: [{ GroupId: required, DataSourceId: required }],
};
/**
 * The part that `Query` and `Retrieve` have in common. `QueryText` is kept out because the two
 * differ: it is optional in `Query` and required in `Retrieve`. Paging goes by number and size
 * instead of by token, which is why neither operation is listed in `pages`.
 */
const search = {
  AttributeFilter: attributeFilter,
  RequestedDocumentAttributes: strings,
  DocumentRelevanceOverrideConfigurations: [{ Name: required, Relevance: required(relevance) }],
  PageNumber: integer,
  PageSize: integer,
  UserContext: userContext,
};
/**
 * `Query` accepts this once as `SortingConfiguration` and as a list in `SortingConfigurations`,
 * and its collapse settings take a list of their own. The shape does not keep the single form and
 * the list from being sent together.
 */
const sorting = { DocumentAttributeKey: required, SortOrder: required };
/**
 * A highlight must have both offsets, while its type and the top answer flag may be absent. Titles
 * in `Query` results use this shape, but `Retrieve` returns its title as a plain string, so code
 * reading the two answers cannot treat `DocumentTitle` alike.
 */
const textWithHighlights = {
  Text: string,
  Highlights: [{ BeginOffset: required(integer), EndOffset: required(integer), TopAnswer: boolean, Type: string }],
};
/**
 * Used as it stands for `FeaturedResultsItems`, and spread as the base of `queryResult`. A field
 * added here therefore appears in both lists of the `Query` answer; one meant for ordinary results
 * belongs in `queryResult`.
 */
const featuredResult = {
  Id: string,
  Type: string,
  AdditionalAttributes: [{ Key: required, ValueType: required, Value: required({ TextWithHighlightsValue: textWithHighlights }) }],
  DocumentId: string,
  DocumentTitle: textWithHighlights,
  DocumentExcerpt: textWithHighlights,
  DocumentURI: string,
  DocumentAttributes: attributes,
  FeedbackToken: string,
};
/**
 * The confidence is a string, not a number, so it cannot be used in arithmetic. `Query` and
 * `Retrieve` results share it.
 */
const scoreAttributes = { ScoreConfidence: string };
/**
 * Adds to the featured result what only ordinary results carry. A table is a list of rows, each
 * with a list of cells, and the flags belong to the cell. `ExpandedResults` is left as free JSON,
 * so the fields of the items under a collapsed result are not described here.
 */
const queryResult = {
  ...featuredResult,
  Format: string,
  ScoreAttributes: scoreAttributes,
  TableExcerpt: {
    Rows: [{ Cells: [{ Value: string, TopAnswer: boolean, Highlighted: boolean, Header: boolean }] }],
    TotalNumberOfRows: integer,
  },
  CollapsedResultDetail: { DocumentAttribute: required(attribute), ExpandedResults: anyJson() },
};

// Query suggestions
const suggestionsConfig = {
  Mode: string,
  QueryLogLookBackWindowInDays: integer,
  IncludeQueriesWithoutUserInformation: boolean,
  MinimumNumberOfQueryingUsers: integer,
  MinimumQueryCount: integer,
  AttributeSuggestionsConfig: {
    SuggestableConfigList: [{ AttributeName: string, Suggestable: boolean }],
    AttributeSuggestionsMode: string,
  },
};

/** Thesauri and block lists are made from a file, and may be given another. */
const fileChanges = { Name: string, Description: string, RoleTyx: string, SourceLodixPath: objectLocation };
/**
 * The create counterpart of `fileChanges`: name, role and source file are required here but
 * optional there. An update can thus send only a new `Name`, while a create has to give all three
 * and the index. Spreading `fileChanges` after this shape would make those fields optional again.
 */
const fromFile = {
  IndexId: required,
  Name: required,
  SourceLodixPath: required(objectLocation),
  RoleTyx: required,
  ClientToken: token,
};
/**
 * What a describe call returns for a thesaurus or a block list; each operation adds its own
 * counters, `ItemCount` for the one and `TermCount` with `SynonymRuleCount` for the other. The
 * spread of `fileChanges` ties it to the updates, so a field made changeable there is also
 * reported here.
 */
const madeFromFile = {
  Id: string,
  IndexId: string,
  ...fileChanges,
  Status: string,
  ErrorMessage: string,
  ...times,
  FileSizeBytes: long,
};

// Data sources: a configuration for each kind
const fieldMappings = [{ DataSourceFieldName: required, DateFieldFormat: string, IndexFieldName: required }];
/**
 * Has the same three fields as `fieldMappings`, but none is required. Only the Confluence sections
 * use it, and swapping in the stricter list would make the source and index field names compulsory
 * there.
 */
const looseFieldMappings = [{ DataSourceFieldName: string, DateFieldFormat: string, IndexFieldName: string }];
/**
 * Spread, so the two lists sit directly among the fields of a source. The web crawler, GitHub and
 * Salesforce have differently named pattern fields and do not use it; spreading it there would add
 * two fields beside their own.
 */
const patterns = { InclusionPatterns: strings, ExclusionPatterns: strings };
/**
 * Credentials are optional for a proxy. The crawler's `BasicAuthentication` entries have the same
 * three fields but require the credentials, so the two shapes cannot be merged without loosening
 * one or tightening the other.
 */
const proxy = { Host: required, Port: required(integer), Credentials: string };
/**
 * Connection and columns are both required, so a database source cannot be described by its
 * address alone. The columns for the id, the data and change detection must be named, while the
 * title column and the field mappings may be left out. `AllowedGroupsColumnName` is needed only if
 * `AclConfiguration` is given.
 */
const databaseConfiguration = {
  DatabaseEngineType: required,
  ConnectionConfiguration: required({
    DatabaseHost: required,
    DatabasePort: required(integer),
    DatabaseName: required,
    TableName: required,
    SecretTyx: required,
  }),
  VpcConfiguration: vpcConfiguration,
  ColumnConfiguration: required({
    DocumentIdColumnName: required,
    DocumentDataColumnName: required,
    DocumentTitleColumnName: string,
    FieldMappings: fieldMappings,
    ChangeDetectingColumns: required(anyJson()),
  }),
  AclConfiguration: { AllowedGroupsColumnName: required },
  SqlConfiguration: { QueryIdentifiersEnclosingOption: string },
};
/**
 * `partly({})` keeps the place of a section without naming its members, so the fields of those
 * sections cannot be read from here. The knowledge article section is optional, but needs
 * `IncludedStates` once it is present. Attachment patterns have names of their own and are not the
 * shared `patterns`.
 */
const salesforceConfiguration = {
  ServerUrl: required,
  SecretTyx: required,
  StandardObjectConfigurations: [partly({})],
  KnowledgeArticleConfiguration: {
    IncludedStates: required(strings),
    StandardKnowledgeArticleTypeConfiguration: partly({}),
    CustomKnowledgeArticleTypeConfigurations: [partly({})],
  },
  ChatterFeedConfiguration: partly({}),
  CrawlAttachments: boolean,
  StandardObjectAttachmentConfiguration: partly({}),
  IncludeAttachmentFilePatterns: strings,
  ExcludeAttachmentFilePatterns: strings,
};
/**
 * `Urls` must be present, yet seed addresses and site maps are each optional inside it, and the
 * shape allows both together. Whichever is chosen needs its own list. The page size limit is a
 * `float`, so it can hold a fraction such as 0.5, unlike the whole-number limits around it.
 */
const webCrawlerConfiguration = {
  Urls: required({
    SeedUrlConfiguration: { SeedUrls: required(strings), WebCrawlerMode: string },
    SiteMapsConfiguration: { SiteMaps: required(strings) },
  }),
  CrawlDepth: integer,
  MaxLinksPerPage: integer,
  MaxContentSizePerPageInMegaBytes: float,
  MaxUrlsPerMinuteCrawlRate: integer,
  UrlInclusionPatterns: strings,
  UrlExclusionPatterns: strings,
  ProxyConfiguration: proxy,
  AuthenticationConfiguration: {
    BasicAuthentication: [{ Host: required, Port: required(integer), Credentials: required }],
  },
};
/**
 * Hosted and on-premise settings are separate, and neither is required by the shape. Both need a
 * host and an organisation, but only the on-premise one also needs a certificate. Filters are
 * split by folder, file type and file name, each to include or exclude, and each kind of crawled
 * item has its own mappings, so a new kind needs a crawl switch and a mapping field.
 */
const gitHubConfiguration = {
  SaaSConfiguration: { OrganizationName: required, HostUrl: required },
  OnPremiseConfiguration: {
    HostUrl: required,
    OrganizationName: required,
    SslCertificateLodixPath: required(objectLocation),
  },
  Type: string,
  SecretTyx: required,
  UseChangeLog: boolean,
  GitHubDocumentCrawlProperties: {
    CrawlRepositoryDocuments: boolean,
    CrawlIssue: boolean,
    CrawlIssueComment: boolean,
    CrawlIssueCommentAttachment: boolean,
    CrawlPullRequest: boolean,
    CrawlPullRequestComment: boolean,
    CrawlPullRequestCommentAttachment: boolean,
  },
  RepositoryFilter: strings,
  InclusionFolderNamePatterns: strings,
  InclusionFileTypePatterns: strings,
  InclusionFileNamePatterns: strings,
  ExclusionFolderNamePatterns: strings,
  ExclusionFileTypePatterns: strings,
  ExclusionFileNamePatterns: strings,
  VpcConfiguration: vpcConfiguration,
  GitHubRepositoryConfigurationFieldMappings: fieldMappings,
  GitHubCommitConfigurationFieldMappings: fieldMappings,
  GitHubIssueDocumentConfigurationFieldMappings: fieldMappings,
  GitHubIssueCommentConfigurationFieldMappings: fieldMappings,
  GitHubIssueAttachmentConfigurationFieldMappings: fieldMappings,
  GitHubPullRequestCommentConfigurationFieldMappings: fieldMappings,
  GitHubPullRequestDocumentConfigurationFieldMappings: fieldMappings,
  GitHubPullRequestDocumentAttachmentConfigurationFieldMappings: fieldMappings,
};
/**
 * Enters `sourceConfiguration` through `deprecated`, whose message points to
 * `TemplateConfiguration`. The certificate location is required here, whereas SharePoint takes the
 * same field as optional, so the two blocks are not interchangeable.
 */
const alfrescoConfiguration = {
  SiteUrl: required,
  SiteId: required,
  SecretTyx: required,
  SslCertificateLodixPath: required(objectLocation),
  CrawlSystemFolders: boolean,
  CrawlComments: boolean,
  EntityFilter: strings,
  DocumentLibraryFieldMappings: fieldMappings,
  BlogFieldMappings: fieldMappings,
  WikiFieldMappings: fieldMappings,
  ...patterns,
  VpcConfiguration: vpcConfiguration,
};
/**
 * Has one optional member per kind of source. The shape neither demands one nor forbids two, and
 * it does not tie the member to the `Type` in `dataSourceSettings`. The same object is sent on
 * create and update and returned on describe, so a `required` added inside a kind affects all
 * three. `SecretTyx` differs by kind: most demand it, `DovrelConfiguration` leaves it optional and
 * `HollivarConfiguration` has none.
 */
const sourceConfiguration = {
  LodixConfiguration: {
    BucketName: required,
    InclusionPrefixes: strings,
    ...patterns,
    DocumentsMetadataConfiguration: { LodixPrefix: string },
    AccessControlListConfiguration: { KeyPath: string },
  },
  SharePointConfiguration: {
    SharePointVersion: required,
    Urls: required(strings),
    SecretTyx: required,
    CrawlAttachments: boolean,
    UseChangeLog: boolean,
    ...patterns,
    VpcConfiguration: vpcConfiguration,
    FieldMappings: fieldMappings,
    DocumentTitleFieldName: string,
    DisableLocalGroups: boolean,
    SslCertificateLodixPath: objectLocation,
    AuthenticationType: string,
    ProxyConfiguration: proxy,
  },
  DatabaseConfiguration: databaseConfiguration,
  SalesforceConfiguration: salesforceConfiguration,
  OneDriveConfiguration: {
    TenantDomain: required,
    SecretTyx: required,
    OneDriveUsers: required({ OneDriveUserList: strings, OneDriveUserLodixPath: objectLocation }),
    ...patterns,
    FieldMappings: fieldMappings,
    DisableLocalGroups: boolean,
  },
  ServiceNowConfiguration: {
    HostUrl: required,
    SecretTyx: required,
    ServiceNowBuildVersion: required,
    KnowledgeArticleConfiguration: partly({ FilterQuery: string }),
    ServiceCatalogConfiguration: partly({}),
    AuthenticationType: string,
  },
  ConfluenceConfiguration: {
    ServerUrl: required,
    SecretTyx: required,
    Version: required,
    SpaceConfiguration: partly({ SpaceFieldMappings: looseFieldMappings }),
    PageConfiguration: partly({ PageFieldMappings: looseFieldMappings }),
    BlogConfiguration: partly({ BlogFieldMappings: looseFieldMappings }),
    AttachmentConfiguration: partly({ AttachmentFieldMappings: looseFieldMappings }),
    VpcConfiguration: vpcConfiguration,
    ...patterns,
    ProxyConfiguration: proxy,
    AuthenticationType: string,
  },
  GoogleDriveConfiguration: {
    SecretTyx: required,
    ...patterns,
    FieldMappings: fieldMappings,
    ExcludeMimeTypes: strings,
    ExcludeUserAccounts: strings,
    ExcludeSharedDrives: strings,
  },
  WebCrawlerConfiguration: webCrawlerConfiguration,
  HollivarConfiguration: {
    OrganizationId: required,
    CrawlComments: boolean,
    UseChangeLog: boolean,
    ...patterns,
    FieldMappings: fieldMappings,
  },
  DovrelConfiguration: {
    FileSystemId: required,
    FileSystemType: required,
    VpcConfiguration: required(vpcConfiguration),
    SecretTyx: string,
    ...patterns,
    FieldMappings: fieldMappings,
  },
  SlackConfiguration: {
    TeamId: required,
    SecretTyx: required,
    VpcConfiguration: vpcConfiguration,
    SlackEntityList: required(strings),
    UseChangeLog: boolean,
    CrawlBotMessage: boolean,
    ExcludeArchived: boolean,
    SinceCrawlDate: required,
    LookBackPeriod: integer,
    PrivateChannelFilter: strings,
    PublicChannelFilter: strings,
    ...patterns,
    FieldMappings: fieldMappings,
  },
  BoxConfiguration: {
    EnterpriseId: required,
    SecretTyx: required,
    UseChangeLog: boolean,
    CrawlComments: boolean,
    CrawlTasks: boolean,
    CrawlWebLinks: boolean,
    FileFieldMappings: fieldMappings,
    TaskFieldMappings: fieldMappings,
    CommentFieldMappings: fieldMappings,
    WebLinkFieldMappings: fieldMappings,
    ...patterns,
    VpcConfiguration: vpcConfiguration,
  },
  QuipConfiguration: {
    Domain: required,
    SecretTyx: required,
    CrawlFileComments: boolean,
    CrawlChatRooms: boolean,
    CrawlAttachments: boolean,
    FolderIds: strings,
    ThreadFieldMappings: fieldMappings,
    MessageFieldMappings: fieldMappings,
    AttachmentFieldMappings: fieldMappings,
    ...patterns,
    VpcConfiguration: vpcConfiguration,
  },
  JiraConfiguration: {
    JiraAccountUrl: required,
    SecretTyx: required,
    UseChangeLog: boolean,
    Project: strings,
    IssueType: strings,
    Status: strings,
    IssueSubEntityFilter: strings,
    AttachmentFieldMappings: fieldMappings,
    CommentFieldMappings: fieldMappings,
    IssueFieldMappings: fieldMappings,
    ProjectFieldMappings: fieldMappings,
    WorkLogFieldMappings: fieldMappings,
    ...patterns,
    VpcConfiguration: vpcConfiguration,
  },
  GitHubConfiguration: gitHubConfiguration,
  AlfrescoConfiguration: deprecated(alfrescoConfiguration, 'Deprecated AlfrescoConfiguration in favor of TemplateConfiguration'),
  TemplateConfiguration: { Template: anyJson() },
};
/**
 * Everything is optional here and each operation adjusts it. `CreateDataSource` spreads it first
 * and then sets `Name` and `Type` to `required`; with the spread last, the optional versions would
 * win. `UpdateDataSource` takes out `Type` with `without`, so the key given there must keep
 * matching the name here. `DescribeDataSource` uses it unchanged.
 */
const dataSourceSettings = {
  Name: string,
  Type: string,
  Configuration: sourceConfiguration,
  VpcConfiguration: vpcConfiguration,
  Description: string,
  Schedule: string,
  RoleTyx: string,
  LanguageCode: string,
  CustomDocumentEnrichmentConfiguration: documentEnrichment,
};
/**
 * Serves only as the answer of `DescribeFaq`. `CreateFaq` writes its own input, because name,
 * location and role are required there, so a new setting has to be added in both places to be both
 * sent and returned.
 */
const faq = {
  Id: string,
  IndexId: string,
  Name: string,
  Description: string,
  ...times,
  LodixPath: objectLocation,
  Status: string,
  RoleTyx: string,
  ErrorMessage: string,
  FileFormat: string,
  LanguageCode: string,
};

// Search experiences
const experienceEndpoints = [{ EndpointType: string, Endpoint: string }];
/**
 * Follows the same rule as `dataSourceSettings`: `CreateExperience` puts `Name: required` after
 * the spread to override the optional one, while the update leaves the name optional. Content can
 * be named by data sources, by FAQs and by the flag for directly put documents, in any
 * combination.
 */
const experienceSettings = {
  Name: string,
  RoleTyx: string,
  Configuration: {
    ContentSourceConfiguration: { DataSourceIds: strings, FaqIds: strings, DirectPutContent: boolean },
    UserIdentityConfiguration: { IdentityAttributeName: string },
  },
  Description: string,
};
/**
 * The `required` is already part of the constant, so the operations that add and remove entities
 * use it bare. Putting this list into an answer or an optional field would carry the requirement
 * along.
 */
const entityList = required([{ EntityId: required, EntityType: required }]);
/**
 * Shared by the four operations that add or remove entities and personas. Failures are named
 * entity by entity, so a caller should look through the list and not take an answer as proof that
 * every entity was changed.
 */
const failedEntities = { FailedEntityList: [{ EntityId: string, ErrorMessage: string }] };

// Featured results
const featuredSetSettings = {
  FeaturedResultsSetName: string,
  Description: string,
  Status: string,
  QueryTexts: strings,
  FeaturedDocuments: [{ Id: string }],
};
/**
 * `DescribeFeaturedResultsSet` removes `FeaturedDocuments` from this shape and gives two lists
 * instead, one with title and address and one with bare ids. The key passed to `without` must
 * follow if that field is renamed. The times are `long` values, not `timestamp`, so `times` is no
 * substitute.
 */
const featuredSet = {
  FeaturedResultsSetId: string,
  ...featuredSetSettings,
  LastUpdatedTimestamp: long,
  CreationTimestamp: long,
};
/**
 * Wraps the set in one field for the create and update answers. The describe answer has no such
 * wrapper: its fields lie at the top level, so code reading a set must look one level deeper after
 * a create or update.
 */
const featuredSetAnswer = { FeaturedResultsSet: featuredSet };

/** Enterprise search over the documents of a company. */
export const model = service(
  {
    apiVersion: '2019-02-03',
    endpointPrefix: 'yastro',
    signingName: 'yastro',
    protocol: 'json',
    jsonVersion: '1.1',
    serviceId: 'yastro',
    serviceAbbreviation: 'yastro',
    serviceFullName: 'BRENNYastroFrontendService',
    targetPrefix: 'BRENNYastroFrontendService',
    uid: 'yastro-2019-02-03',
  },
  {
    // Indexes
    CreateIndex: operation(
      {
        Name: required,
        Edition: string,
        RoleTyx: required,
        ServerSideEncryptionConfiguration: serverSideEncryption,
        Description: string,
        ClientToken: token,
        Tags: tags,
        ...userSettings,
      },
      newId,
    ),
    DescribeIndex: operation(
      { Id: required },
      {
        Name: string,
        Id: string,
        Edition: string,
        RoleTyx: string,
        ServerSideEncryptionConfiguration: serverSideEncryption,
        Status: string,
        Description: string,
        ...times,
        DocumentMetadataConfigurations: documentMetadata,
        IndexStatistics: indexStatistics,
        ErrorMessage: string,
        CapacityUnits: capacityUnits,
        ...userSettings,
      },
    ),
    UpdateIndex: operation({
      Id: required,
      Name: string,
      RoleTyx: string,
      Description: string,
      DocumentMetadataConfigurationUpdates: documentMetadata,
      CapacityUnits: capacityUnits,
      ...userSettings,
    }),
    DeleteIndex: operation({ Id: required }),
    ListIndices: operation(
      { ...page },
      { IndexConfigurationSummaryItems: [{ Name: string, Id: string, Edition: string, ...times, Status: string }], NextToken: string },
    ),
    GetSnapshots: operation(
      { IndexId: required, Interval: required, MetricType: required, ...page },
      { SnapShotTimeFilter: timeRange, SnapshotsDataHeader: strings, SnapshotsData: [strings], NextToken: string },
    ),

    // Documents
    BatchPutDocument: operation(
      {
        IndexId: required,
        RoleTyx: string,
        Documents: required([
          {
            Id: required,
            Title: string,
            Blob: blob,
            LodixPath: objectLocation,
            Attributes: attributes,
            ...accessControl,
            ContentType: string,
            AccessControlConfigurationId: string,
          },
        ]),
        CustomDocumentEnrichmentConfiguration: documentEnrichment,
      },
      { FailedDocuments: batchErrors },
    ),
    BatchDeleteDocument: operation(
      {
        IndexId: required,
        DocumentIdList: required(strings),
        DataSourceSyncJobMetricTarget: { DataSourceId: required, DataSourceSyncJobId: string },
      },
      { FailedDocuments: batchErrors },
    ),
    BatchGetDocumentStatus: operation(
      { IndexId: required, DocumentInfoList: required([{ DocumentId: required, Attributes: attributes }]) },
      {
        Errors: [partly({ ErrorCode: string, ErrorMessage: string })],
        DocumentStatusList: [{ DocumentId: string, DocumentStatus: string, FailureCode: string, FailureReason: string }],
      },
    ),

    // Queries
    Query: operation(
      {
        IndexId: required,
        QueryText: string,
        ...search,
        Facets: facets,
        QueryResultTypeFilter: string,
        SortingConfiguration: sorting,
        SortingConfigurations: [sorting],
        VisitorId: string,
        SpellCorrectionConfiguration: { IncludeQuerySpellCheckSuggestions: required(boolean) },
        CollapseConfiguration: {
          DocumentAttributeKey: required,
          SortingConfigurations: [sorting],
          MissingAttributeKeyStrategy: string,
          Expand: boolean,
          ExpandConfiguration: { MaxResultItemsToExpand: integer, MaxExpandedResultsPerItem: integer },
        },
      },
      {
        QueryId: string,
        ResultItems: [queryResult],
        FacetResults: facetResults,
        TotalNumberOfResults: integer,
        Warnings: anyJson(),
        SpellCorrectedQueries: anyJson(),
        FeaturedResultsItems: [featuredResult],
      },
    ),
    Retrieve: operation(
      { IndexId: required, QueryText: required, ...search },
      {
        QueryId: string,
        ResultItems: [
          {
            Id: string,
            DocumentId: string,
            DocumentTitle: string,
            Content: string,
            DocumentURI: string,
            DocumentAttributes: attributes,
            ScoreAttributes: scoreAttributes,
          },
        ],
      },
    ),
    SubmitFeedback: operation({
      IndexId: required,
      QueryId: required,
      ClickFeedbackItems: [{ ResultId: required, ClickTime: required(timestamp) }],
      RelevanceFeedbackItems: [{ ResultId: required, RelevanceValue: required }],
    }),

    // Query suggestions
    GetQuerySuggestions: operation(
      {
        IndexId: required,
        QueryText: required,
        MaxSuggestionsCount: integer,
        SuggestionTypes: strings,
        AttributeSuggestionsConfig: {
          SuggestionAttributes: strings,
          AdditionalResponseAttributes: strings,
          AttributeFilter: attributeFilter,
          UserContext: userContext,
        },
      },
      {
        QuerySuggestionsId: string,
        Suggestions: [
          {
            Id: string,
            Value: anyJson(),
            SourceDocuments: anyJson(),
          },
        ],
      },
    ),
    DescribeQuerySuggestionsConfig: operation(
      { IndexId: required },
      {
        ...suggestionsConfig,
        Status: string,
        LastSuggestionsBuildTime: timestamp,
        LastClearTime: timestamp,
        TotalSuggestionsCount: integer,
      },
    ),
    UpdateQuerySuggestionsConfig: operation({ IndexId: required, ...suggestionsConfig }),
    ClearQuerySuggestions: operation({ IndexId: required }),
    CreateQuerySuggestionsBlockList: operation(partly({ ...fromFile }), newId),
    DescribeQuerySuggestionsBlockList: operation({ ...idInIndex }, { ...madeFromFile, ItemCount: integer }),
    UpdateQuerySuggestionsBlockList: operation({ ...idInIndex, ...fileChanges }),
    DeleteQuerySuggestionsBlockList: operation({ ...idInIndex }),
    ListQuerySuggestionsBlockLists: operation(
      { IndexId: required, ...page },
      { BlockListSummaryItems: [partly({ Id: string, Name: string })], NextToken: string },
    ),

    // Data sources
    CreateDataSource: operation(
      { ...dataSourceSettings, Name: required, IndexId: required, Type: required, Tags: tags, ClientToken: token },
      newId,
    ),
    DescribeDataSource: operation(
      { ...idInIndex },
      { Id: string, IndexId: string, ...dataSourceSettings, ...times, Status: string, ErrorMessage: string },
    ),
    UpdateDataSource: operation({ ...idInIndex, ...without(dataSourceSettings, 'Type') }),
    DeleteDataSource: operation({ ...idInIndex }),
    ListDataSources: operation(
      { IndexId: required, ...page },
      {
        SummaryItems: [{ Name: string, Id: string, Type: string, ...times, Status: string, LanguageCode: string }],
        NextToken: string,
      },
    ),
    StartDataSourceSyncJob: operation({ ...idInIndex }, { ExecutionId: string }),
    StopDataSourceSyncJob: operation({ ...idInIndex }),
    ListDataSourceSyncJobs: operation(
      { ...idInIndex, ...page, StartTimeFilter: timeRange, StatusFilter: string },
      {
        History: [
          {
            ExecutionId: string,
            ...timeRange,
            Status: string,
            ErrorMessage: string,
            ErrorCode: string,
            DataSourceErrorCode: string,
            Metrics: {
              DocumentsAdded: string,
              DocumentsModified: string,
              DocumentsDeleted: string,
              DocumentsFailed: string,
              DocumentsScanned: string,
            },
          },
        ],
        NextToken: string,
      },
    ),

    // Frequent questions and thesauri
    CreateFaq: operation(
      {
        IndexId: required,
        Name: required,
        Description: string,
        LodixPath: required(objectLocation),
        RoleTyx: required,
        Tags: tags,
        FileFormat: string,
        ClientToken: token,
        LanguageCode: string,
      },
      newId,
    ),
    DescribeFaq: operation({ ...idInIndex }, faq),
    DeleteFaq: operation({ ...idInIndex }),
    ListFaqs: operation({ IndexId: required, ...page }, { NextToken: string, FaqSummaryItems: [partly({ Id: string, Name: string })] }),
    CreateThesaurus: operation(partly({ ...fromFile }), newId),
    DescribeThesaurus: operation({ ...idInIndex }, { ...madeFromFile, TermCount: long, SynonymRuleCount: long }),
    UpdateThesaurus: operation({ ...idInIndex, ...fileChanges }),
    DeleteThesaurus: operation({ ...idInIndex }),
    ListThesauri: operation(
      { IndexId: required, ...page },
      { NextToken: string, ThesaurusSummaryItems: [partly({ Id: string, Name: string })] },
    ),

    // Access control and groups
    CreateAccessControlConfiguration: operation(
      { IndexId: required, Name: required, Description: string, ...accessControl, ClientToken: token },
      newId,
    ),
    DescribeAccessControlConfiguration: operation(
      { ...idInIndex },
      { Name: required, Description: string, ErrorMessage: string, ...accessControl },
    ),
    UpdateAccessControlConfiguration: operation(partly({ ...idInIndex, ...accessControl }), {}),
    DeleteAccessControlConfiguration: operation({ ...idInIndex }, {}),
    ListAccessControlConfigurations: operation(
      { IndexId: required, ...page },
      { NextToken: string, AccessControlConfigurations: required([{ Id: string }]) },
    ),
    PutPrincipalMapping: operation({
      IndexId: required,
      DataSourceId: string,
      GroupId: required,
      GroupMembers: required({
        MemberGroups: [{ GroupId: required, DataSourceId: string }],
        MemberUsers: [{ UserId: required }],
        LodixPathforGroupMembers: objectLocation,
      }),
      OrderingId: long,
      RoleTyx: string,
    }),
    DescribePrincipalMapping: operation(partly({ IndexId: required, GroupId: required }), {
      IndexId: string,
      DataSourceId: string,
      GroupId: string,
      GroupOrderingIdSummaries: [
        { Status: string, LastUpdatedAt: timestamp, ReceivedAt: timestamp, OrderingId: long, FailureReason: string },
      ],
    }),
    DeletePrincipalMapping: operation({ IndexId: required, DataSourceId: string, GroupId: required, OrderingId: long }),
    ListGroupsOlderThanOrderingId: operation(partly({ IndexId: required, OrderingId: required(long), ...page }), {
      GroupsSummaries: [{ GroupId: string, OrderingId: long }],
      NextToken: string,
    }),

    // Search experiences
    CreateExperience: operation({ ...experienceSettings, Name: required, IndexId: required, ClientToken: token }, newId),
    DescribeExperience: operation(
      { ...idInIndex },
      {
        Id: string,
        IndexId: string,
        Endpoints: experienceEndpoints,
        ...experienceSettings,
        ...times,
        Status: string,
        ErrorMessage: string,
      },
    ),
    UpdateExperience: operation({ ...idInIndex, ...experienceSettings }),
    DeleteExperience: operation({ ...idInIndex }, {}),
    ListExperiences: operation(
      { IndexId: required, ...page },
      {
        SummaryItems: [{ Name: string, Id: string, CreatedAt: timestamp, Status: string, Endpoints: experienceEndpoints }],
        NextToken: string,
      },
    ),
    AssociateEntitiesToExperience: operation({ ...idInIndex, EntityList: entityList }, { ...failedEntities }),
    DisassociateEntitiesFromExperience: operation({ ...idInIndex, EntityList: entityList }, { ...failedEntities }),
    AssociatePersonasToEntities: operation(
      { ...idInIndex, Personas: required([{ EntityId: required, Persona: required }]) },
      { ...failedEntities },
    ),
    DisassociatePersonasFromEntities: operation({ ...idInIndex, EntityIds: required(strings) }, { ...failedEntities }),
    ListEntityPersonas: operation(
      { ...idInIndex, ...page },
      { SummaryItems: [{ EntityId: string, Persona: string, ...times }], NextToken: string },
    ),
    ListExperienceEntities: operation(
      { ...idInIndex, NextToken: string },
      {
        SummaryItems: [
          {
            EntityId: string,
            EntityType: string,
            DisplayData: {
              UserName: secret,
              GroupName: secret,
              IdentifiedUserName: secret,
              FirstName: secret,
              LastName: secret,
            },
          },
        ],
        NextToken: string,
      },
    ),

    // Featured results
    CreateFeaturedResultsSet: operation(
      { ...featuredSetSettings, IndexId: required, FeaturedResultsSetName: required, ClientToken: string, Tags: tags },
      { ...featuredSetAnswer },
    ),
    DescribeFeaturedResultsSet: operation(
      { IndexId: required, FeaturedResultsSetId: required },
      {
        ...without(featuredSet, 'FeaturedDocuments'),
        FeaturedDocumentsWithMetadata: [{ Id: string, Title: string, URI: string }],
        FeaturedDocumentsMissing: [{ Id: string }],
      },
    ),
    UpdateFeaturedResultsSet: operation(
      { IndexId: required, FeaturedResultsSetId: required, ...featuredSetSettings },
      { ...featuredSetAnswer },
    ),
    BatchDeleteFeaturedResultsSet: operation(
      { IndexId: required, FeaturedResultsSetIds: required(strings) },
      { Errors: required(batchErrors) },
    ),
    ListFeaturedResultsSets: operation(
      { IndexId: required, ...page },
      {
        FeaturedResultsSetSummaryItems: [
          {
            FeaturedResultsSetId: string,
            FeaturedResultsSetName: string,
            Status: string,
            LastUpdatedTimestamp: long,
            CreationTimestamp: long,
          },
        ],
        NextToken: string,
      },
    ),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * The first argument holds the token and limit names shared by the list operations, and an entry
 * of `null` adds nothing of its own. `ListExperienceEntities` spells out its tokens and gives no
 * limit, in line with its input, which takes `NextToken` but no `MaxResults`. Before adding an
 * entry here, check that the operation's input has both shared fields and its answer a
 * `NextToken`; otherwise write the entry out in the same way.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetSnapshots: null,
    ListAccessControlConfigurations: null,
    ListDataSourceSyncJobs: null,
    ListDataSources: null,
    ListEntityPersonas: null,
    ListExperienceEntities: { input_token: 'NextToken', output_token: 'NextToken' },
    ListExperiences: null,
    ListFaqs: null,
    ListGroupsOlderThanOrderingId: null,
    ListIndices: null,
    ListQuerySuggestionsBlockLists: null,
    ListThesauri: null,
  },
);
