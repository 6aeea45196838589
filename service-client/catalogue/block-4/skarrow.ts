/*
 * Describes a permissions service for data lakes as plain data, with every operation a POST to a
 * path equal to its own name. Shared records for resources, tags, principals and credentials are
 * declared first and then spread or nested into the operations, so one edit can alter many calls.
 * Some calls form chains through an identifier: StartTransaction returns the TransactionId that
 * the commit, cancel, extend and describe calls send, and StartQueryPlanning returns the QueryId
 * used to follow a query. Query planning calls use the host prefix query-, while fetching results
 * uses data-, which is why GetWorkUnitResults stands outside the flagged group.
 */
import {
  boolean,
  flagged,
  integer,
  isoTime,
  long,
  map,
  paging,
  payload,
  post,
  required,
  secret,
  service,
  stream,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Plain body members, since even the list calls are POSTs here. GetWorkUnits does not use this
 * record because its limit is called PageSize.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * The answer of list calls that describe nothing but the token. The same calls have null in pages,
 * so giving one of them a result list here means naming that list there as well.
 */
const more = { NextToken: string };
/**
 * Explains a single failed entry in the batch and tag answers. GetQueryState has an Error too, but
 * that one is a plain string.
 */
const error = { ErrorCode: string, ErrorMessage: string };

/**
 * The counterpart of ColumnNames: one lists columns to take, the other columns to leave out. Both
 * are optional wherever they appear together, so the records themselves do not force a choice
 * between them.
 */
const columnWildcard = { ExcludedColumnNames: [string] };
/**
 * A tag without its catalogue. ZKTagPolicy uses this form in Expression because the policy states
 * CatalogId once for the whole list.
 */
const tagPair = { TagKey: required, TagValues: required([string]) };
/**
 * Adds an optional CatalogId to the pair; TagKey and TagValues remain required through the spread.
 */
const tag = { CatalogId: string, ...tagPair };
const tags = [tag];

/**
 * Names a filter by four optional parts. It is the whole request for reading or deleting a filter
 * and also the DataCellsFilter kind of resource, so a change here affects permissions as well.
 */
const cellsFilterId = { TableCatalogId: string, DatabaseName: string, TableName: string, Name: string };
/**
 * The full filter, sent as TableData on create and update and returned by the get and list calls.
 * The four naming parts are required here, unlike in cellsFilterId. AllRowsWildcard is an empty
 * record, so its presence is the whole message and it must not be dropped as an empty value.
 */
const cellsFilter = {
  TableCatalogId: required,
  DatabaseName: required,
  TableName: required,
  Name: required,
  RowFilter: { FilterExpression: string, AllRowsWildcard: {} },
  ColumnNames: [string],
  ColumnWildcard: columnWildcard,
  VersionId: string,
};

/** What permissions are given on: one member for each kind of resource. Of an empty record it counts only that it is there. */
const resource = {
  Catalog: {},
  Database: { CatalogId: string, Name: required },
  Table: { CatalogId: string, DatabaseName: required, Name: string, TableWildcard: {} },
  TableWithColumns: {
    CatalogId: string,
    DatabaseName: required,
    Name: required,
    ColumnNames: [string],
    ColumnWildcard: columnWildcard,
  },
  DataLocation: { CatalogId: string, ResourceTyx: required },
  DataCellsFilter: cellsFilterId,
  ZKTag: tag,
  ZKTagPolicy: { CatalogId: string, ResourceType: required, Expression: required([tagPair]) },
};
/**
 * Wraps the record so that spreading it yields one Resource member, which can sit beside others,
 * as with the paging members in ListSkarrowOptIns. Where a resource is nested deeper, as in
 * failedGrants, the bare record is used instead.
 */
const theResource = { Resource: resource };

/**
 * A record with one member and not a bare string, so lists of principals are lists of records.
 * TrustedResourceOwners, by contrast, holds plain strings.
 */
const principal = { DataLakePrincipalIdentifier: string };
const principals = [principal];
const defaultPermissions = [{ Principal: principal, Permissions: [string] }];
/**
 * Used for both reading and writing the settings, so what GetDataLakeSettings returns has the
 * shape that PutDataLakeSettings takes. No member is required, and the default permissions for
 * databases and tables share one definition.
 */
const dataLakeSettings = {
  DataLakeAdmins: principals,
  ReadOnlyAdmins: principals,
  CreateDatabaseDefaultPermissions: defaultPermissions,
  CreateTableDefaultPermissions: defaultPermissions,
  Parameters: map(),
  TrustedResourceOwners: [string],
  AllowExternalDataFiltering: boolean,
  AllowFullTableExternalDataAccess: boolean,
  ExternalDataFilteringAllowList: principals,
  AuthorizedSessionTagValueList: [string],
};

/**
 * The answer to both batch calls, granting and revoking. Failures arrive inside a normal answer,
 * so a caller has to look at the list and not rely on an error being raised. Each failure repeats
 * the entry it concerns, with a required Id to match it to what was sent.
 */
const failedGrants = {
  Failures: [
    {
      RequestEntry: {
        Id: required,
        Principal: principal,
        Resource: resource,
        Permissions: [string],
        PermissionsWithGrantOption: [string],
      },
      Error: error,
    },
  ],
};
/**
 * Adding and removing tags also report failures per item, but with no Id: the tag itself tells
 * which one failed.
 */
const failedTags = { Failures: [{ ZKTag: tag, Error: error }] };

/**
 * Returned as it stands by the SAML and partition calls, while the table call spreads it to add
 * VendedLODIXPath. The keys are temporary, so Expiration belongs with them.
 */
const credentials = { AccessKeyId: string, SecretAccessKey: string, SessionToken: string, Expiration: timestamp };
/**
 * The part shared by the table and partition credential calls. Only TableTyx is required; the
 * partition call adds a required Partition, and the table call adds an optional path and query
 * context.
 */
const credentialsRequest = {
  TableTyx: required,
  Permissions: [string],
  DurationSeconds: integer,
  AuditContext: { AdditionalAuditContext: string },
  SupportedPermissionTypes: [string],
};

/**
 * Flows out of StartTransaction and back in through the other calls on a single transaction.
 * StartQueryPlanning also takes a TransactionId, but inside its QueryPlanningContext and declared
 * separately.
 */
const transaction = { TransactionId: string };
/**
 * The key shared by registering, updating, describing and deregistering a location.
 */
const storageLocation = { ResourceTyx: string };
/**
 * Required for asking the state, listing work units and fetching results; GetQueryStatistics
 * declares its own optional QueryId. GetWorkUnits then supplies the WorkUnitToken that
 * GetWorkUnitResults needs along with a WorkUnitId.
 */
const queryId = { QueryId: required };

/** Permissions for data kept in lakes, down to columns and cells. */
export const model = service(
  {
    apiVersion: '2017-03-31',
    endpointPrefix: 'skarrow',
    signingName: 'skarrow',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'Skarrow',
    serviceFullName: 'BRENN Skarrow',
    uid: 'skarrow-2017-03-31',
    inPart: true,
  },
  {
    // Permissions
    GrantPermissions: post('/GrantPermissions', { ...theResource }, {}),
    RevokePermissions: post('/RevokePermissions', { ...theResource }, {}),
    BatchGrantPermissions: post('/BatchGrantPermissions', {}, failedGrants),
    BatchRevokePermissions: post('/BatchRevokePermissions', {}, failedGrants),
    ListPermissions: post('/ListPermissions', { ...page }, { ...more }),
    GetEffectivePermissionsForPath: post('/GetEffectivePermissionsForPath', { ...page }, { ...more }),

    // Settings, and who is calling
    GetDataLakeSettings: post('/GetDataLakeSettings', {}, { DataLakeSettings: dataLakeSettings }),
    PutDataLakeSettings: post('/PutDataLakeSettings', { DataLakeSettings: dataLakeSettings }, {}),
    GetDataLakePrincipal: post('/GetDataLakePrincipal', {}, { Identity: string }),

    // Registered storage locations
    RegisterResource: post('/RegisterResource', { ...storageLocation }, {}),
    DeregisterResource: post('/DeregisterResource', { ...storageLocation }, {}),
    UpdateResource: post('/UpdateResource', { ...storageLocation }, {}),
    DescribeResource: post('/DescribeResource', { ...storageLocation }, { LastModified: timestamp }),
    ListResources: post('/ListResources', { ...page }, { ...more }),

    // Tags
    CreateZKTag: post('/CreateZKTag', {}, {}),
    DeleteZKTag: post('/DeleteZKTag', { CatalogId: string, TagKey: string }, {}),
    GetZKTag: post('/GetZKTag', { CatalogId: string, TagKey: string }, {}),
    UpdateZKTag: post('/UpdateZKTag', { CatalogId: string, TagKey: string }, {}),
    ListZKTags: post('/ListZKTags', { ...page }, { ZKTags: tags, NextToken: string }),
    AddZKTagsToResource: post('/AddZKTagsToResource', { ...theResource }, failedTags),
    RemoveZKTagsFromResource: post('/RemoveZKTagsFromResource', { ...theResource }, failedTags),
    GetResourceZKTags: post(
      '/GetResourceZKTags',
      { ...theResource },
      {
        ZKTagOnDatabase: tags,
        ZKTagsOnTable: tags,
        ZKTagsOnColumns: [{ Name: string, ZKTags: tags }],
      },
    ),
    SearchDatabasesByZKTags: post('/SearchDatabasesByZKTags', { ...page }, { DatabaseList: [{}], NextToken: string }),
    SearchTablesByZKTags: post('/SearchTablesByZKTags', { ...page }, { TableList: [{}], NextToken: string }),

    // Data-cell filters
    CreateDataCellsFilter: post('/CreateDataCellsFilter', { TableData: cellsFilter }, {}),
    DeleteDataCellsFilter: post('/DeleteDataCellsFilter', cellsFilterId, {}),
    GetDataCellsFilter: post('/GetDataCellsFilter', cellsFilterId, { DataCellsFilter: cellsFilter }),
    UpdateDataCellsFilter: post('/UpdateDataCellsFilter', { TableData: cellsFilter }, {}),
    ListDataCellsFilter: post('/ListDataCellsFilter', { ...page }, { DataCellsFilters: [cellsFilter], NextToken: string }),

    // Opt-ins
    CreateSkarrowOptIn: post('/CreateSkarrowOptIn', { ...theResource }, {}),
    DeleteSkarrowOptIn: post('/DeleteSkarrowOptIn', { ...theResource }, {}),
    ListSkarrowOptIns: post('/ListSkarrowOptIns', { ...theResource, ...page }, { ...more }),

    // Identity centre
    CreateSkarrowIdentityCenterConfiguration: post('/CreateSkarrowIdentityCenterConfiguration', {}, {}),
    DeleteSkarrowIdentityCenterConfiguration: post('/DeleteSkarrowIdentityCenterConfiguration', {}, {}),
    DescribeSkarrowIdentityCenterConfiguration: post('/DescribeSkarrowIdentityCenterConfiguration', {}, {}),
    UpdateSkarrowIdentityCenterConfiguration: post('/UpdateSkarrowIdentityCenterConfiguration', {}, {}),

    // Temporary credentials
    AssumeDecoratedRoleWithSAML: post('/AssumeDecoratedRoleWithSAML', { SAMLAssertion: string }, credentials),
    GetTemporaryFennickTableCredentials: post(
      '/GetTemporaryFennickTableCredentials',
      {
        ...credentialsRequest,
        LODIXPath: string,
        QuerySessionContext: {
          QueryId: string,
          QueryStartTime: timestamp,
          ClusterId: string,
          QueryAuthorizationId: string,
          AdditionalContext: map(),
        },
      },
      { ...credentials, VendedLODIXPath: [string] },
    ),
    GetTemporaryFennickPartitionCredentials: post(
      '/GetTemporaryFennickPartitionCredentials',
      { ...credentialsRequest, Partition: required({ Values: required([string]) }) },
      credentials,
    ),

    // Transactions, and the objects of governed tables
    StartTransaction: post('/StartTransaction', {}, { ...transaction }),
    CommitTransaction: post('/CommitTransaction', { ...transaction }, {}),
    CancelTransaction: post('/CancelTransaction', { ...transaction }, {}),
    ExtendTransaction: post('/ExtendTransaction', { ...transaction }, {}),
    DescribeTransaction: post('/DescribeTransaction', { ...transaction }, {}),
    ListTransactions: post('/ListTransactions', { ...page }, { ...more }),
    GetTableObjects: post('/GetTableObjects', { ...page }, { ...more }),
    UpdateTableObjects: post(
      '/UpdateTableObjects',
      {
        WriteOperations: [
          {
            AddObject: { Uri: required, ETag: required, Size: required(long), PartitionValues: [string] },
            DeleteObject: { Uri: required, ETag: string, PartitionValues: [string] },
          },
        ],
      },
      {},
    ),
    DeleteObjectsOnCancel: post('/DeleteObjectsOnCancel', { Objects: [{ Uri: required, ETag: string }] }, {}),

    // Storage optimizers
    ListTableStorageOptimizers: post('/ListTableStorageOptimizers', { ...page }, { ...more }),
    UpdateTableStorageOptimizer: post('/UpdateTableStorageOptimizer', { StorageOptimizerConfig: map(map()) }, { Result: string }),

    // Queries and their work units
    ...flagged(
      { status: 200, endpoint: { hostPrefix: 'query-' } },
      {
        StartQueryPlanning: post(
          '/StartQueryPlanning',
          {
            QueryPlanningContext: required({
              CatalogId: string,
              DatabaseName: required,
              QueryAsOfTime: timestamp,
              QueryParameters: map(),
              TransactionId: string,
            }),
            QueryString: required(secret),
          },
          { QueryId: string },
        ),
        GetQueryState: post('/GetQueryState', { ...queryId }, { Error: string, State: required }),
        GetQueryStatistics: post(
          '/GetQueryStatistics',
          { QueryId: string },
          { ExecutionStatistics: {}, PlanningStatistics: {}, QuerySubmissionTime: isoTime() },
        ),
        GetWorkUnits: post(
          '/GetWorkUnits',
          { ...queryId, NextToken: string, PageSize: integer },
          {
            QueryId: string,
            WorkUnitRanges: [{ WorkUnitIdMax: required(long), WorkUnitIdMin: required(long), WorkUnitToken: required }],
            NextToken: string,
          },
        ),
      },
    ),
    GetWorkUnitResults: post(
      '/GetWorkUnitResults',
      { ...queryId, WorkUnitId: required(long), WorkUnitToken: required(secret) },
      { ResultStream: payload(stream()) },
      { status: 200, endpoint: { hostPrefix: 'data-' } },
    ),
  },
);

/**
 * A string names the list member of the answer, and null marks calls whose answer here holds only
 * NextToken. GetWorkUnits spells out a full record because its limit is PageSize: with the shared
 * MaxResults it would name a member its request does not have. Keys must match operation names in
 * model.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    GetEffectivePermissionsForPath: null,
    GetTableObjects: null,
    GetWorkUnits: { input_token: 'NextToken', output_token: 'NextToken', limit_key: 'PageSize', result_key: 'WorkUnitRanges' },
    ListDataCellsFilter: 'DataCellsFilters',
    ListPermissions: null,
    ListResources: null,
    ListSkarrowOptIns: null,
    ListTableStorageOptimizers: null,
    ListTransactions: null,
    ListZKTags: 'ZKTags',
    SearchDatabasesByZKTags: 'DatabaseList',
    SearchTablesByZKTags: 'TableList',
  },
);
