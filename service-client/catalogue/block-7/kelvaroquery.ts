/*
 * Describes a time-series query service as data: its settings, its operations and the paging of
 * three of them. DescribeEndpoints stands outside the group passed to flagged, since the
 * operations in that group need an address and this one supplies it. Moving it into the group
 * would make it depend on its own answer. Column types and values refer to themselves through
 * functions, which puts off reading a constant until after the module has defined it. Operations
 * marked idempotent pass that as their last argument, after the output.
 */
import {
  boolean,
  double,
  flagged,
  idempotent,
  integer,
  long,
  none,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Spread into the inputs of the two list operations. Query has the token too, but its limit is
 * called MaxRows, so it writes out both.
 */
const page = { NextToken: string, MaxResults: integer };
const tags = [{ Key: required, Value: required }];

/**
 * Secret in answers as well as requests: PrepareQuery and DescribeScheduledQuery send the text of
 * the query back.
 */
const queryString = secret(string);
/**
 * Wrapped in token by the operations that create and execute a scheduled query. Query wraps a
 * secret of its own instead, so a change here does not reach it.
 */
const clientToken = secret(string);

// What a query answers: columns and values hold further ones, to any depth
const columnType = {
  ScalarType: string,
  // Has to be a function: columnInfo is declared further down, and reading a const before its
  // declaration throws a ReferenceError while the module loads.
  ArrayColumnInfo: () => columnInfo,
  TimeSeriesMeasureValueColumnInfo: () => columnInfo,
  // The plural form, as a row has several columns where an array has one element type. An array of
  // rows is thus an ArrayColumnInfo whose Type has a RowColumnInfo, whose columns in turn have a
  // ScalarType.
  RowColumnInfo: () => columnInfos,
};
/**
 * Type is required but Name is not, so code that shows columns has to cope with one that has no
 * name.
 */
const columnInfo = { Name: string, Type: required(columnType) };
const columnInfos = [columnInfo];
/**
 * Holds a value in one of several forms, none of them required, so a reader has to look which
 * member is present. NullValue gives null a member of its own, distinct from an empty text in
 * ScalarValue. A point in a time series always has a Time, and its Value is another datum, read
 * through a function because datum is still being defined.
 */
const datum = {
  ScalarValue: string,
  TimeSeriesValue: [{ Time: required, Value: () => required(datum) }],
  ArrayValue: () => data,
  // Closes the circle: a row holds data, data holds datum, and a datum may hold a row again. Code
  // that reads values has to recurse.
  RowValue: () => row,
  NullValue: boolean,
};
const data = [datum];
/**
 * Serves for the rows of an answer and for rows nested in a value. The values carry no column
 * names; those come from ColumnInfo in the same answer, and only the order can tie the two
 * together.
 */
const row = { Data: required(data) };

/**
 * Identifies the query for the describe, update and delete operations. ExecuteScheduledQuery
 * writes the same member itself, next to the InvocationTime it requires.
 */
const scheduledQuery = partly({ ScheduledQueryTyx: required });
const scheduleConfiguration = { ScheduleExpression: required };
/**
 * Required at each level: whoever gives the configuration must give HintrelConfiguration, and in
 * it a TopicTyx.
 */
const notificationConfiguration = { HintrelConfiguration: required({ TopicTyx: required }) };
/**
 * Required when a scheduled query is created, yet optional in its description, so a reader must
 * not count on it. Only the bucket name is needed within it.
 */
const errorReportConfiguration = {
  LODIXConfiguration: required({ BucketName: required, ObjectKeyPrefix: string, EncryptionOption: string }),
};
/**
 * Used twice with different strictness: MultiMeasureMappings must have this list, while an item of
 * MixedMeasureMappings may go without it.
 */
const measureAttributes = [{ SourceColumn: required, TargetMultiMeasureAttributeName: string, MeasureValueType: required }];
/**
 * Optional as a whole, but once given it needs a database, a table, a time column and a list of
 * dimension mappings. The two kinds of measure mapping differ in form: MultiMeasureMappings is one
 * structure and MixedMeasureMappings a list.
 */
const targetConfiguration = {
  KelvaroConfiguration: required({
    DatabaseName: required,
    TableName: required,
    TimeColumn: required,
    DimensionMappings: required([{ Name: required, DimensionValueType: required }]),
    MultiMeasureMappings: { TargetMultiMeasureName: string, MultiMeasureAttributeMappings: required(measureAttributes) },
    MixedMeasureMappings: [
      {
        MeasureName: string,
        SourceColumn: string,
        TargetMeasureName: string,
        MeasureValueType: required,
        MultiMeasureAttributeMappings: measureAttributes,
      },
    ],
    MeasureNameColumn: string,
  }),
};
/**
 * Appears once as LastRunSummary and as the item of RecentlyFailedRuns. Nothing in it is required,
 * so FailureReason and ErrorReportLocation have to be checked before use, whatever RunStatus says.
 */
const runSummary = {
  InvocationTime: timestamp,
  TriggerTime: timestamp,
  RunStatus: string,
  ExecutionStats: {
    ExecutionTimeInMillis: long,
    DataWrites: long,
    BytesMetered: long,
    CumulativeBytesScanned: long,
    RecordsIngested: long,
    QueryResultRows: long,
  },
  ErrorReportLocation: { LODIXReportLocation: { BucketName: string, ObjectKey: string } },
  FailureReason: string,
};

/**
 * What DescribeAccountSettings returns is also what an update takes and gives back, so a setting
 * added here can be both read and changed.
 */
const accountSettings = { MaxQueryTCU: integer, QueryPricingModel: string };

/** Queries on time series, run once or on a schedule. */
export const model = service(
  {
    apiVersion: '2018-11-01',
    endpointPrefix: 'query.kelvaro',
    signingName: 'kelvaro',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'Kelvaro_20181101',
    serviceId: 'Kelvaro Query',
    serviceFullName: 'Quellon Kelvaro Query',
    serviceAbbreviation: 'Kelvaro Query',
    uid: 'kelvaro-query-2018-11-01',
    auth: ['brenn.auth#sigv4'],
  },
  {
    /** Gives the addresses that all other operations go to. */
    DescribeEndpoints: operation(
      {},
      { Endpoints: required([{ Address: required, CachePeriodInMinutes: required(long) }]) },
      { endpointoperation: true },
    ),
    ...flagged(
      { endpointdiscovery: { required: true } },
      {
        // Queries
        PrepareQuery: operation(
          { QueryString: required(queryString), ValidateOnly: boolean },
          {
            QueryString: required(queryString),
            Columns: required([{ Name: string, Type: columnType, DatabaseName: string, TableName: string, Aliased: boolean }]),
            Parameters: required([{ Name: required, Type: required(columnType) }]),
          },
          idempotent,
        ),
        Query: operation(
          { QueryString: required(queryString), ClientToken: token(secret()), NextToken: string, MaxRows: integer },
          {
            QueryId: required,
            NextToken: string,
            Rows: required([row]),
            ColumnInfo: required(columnInfos),
            QueryStatus: { ProgressPercentage: double, CumulativeBytesScanned: long, CumulativeBytesMetered: long },
          },
          idempotent,
        ),
        CancelQuery: operation({ QueryId: required }, { CancellationMessage: string }, idempotent),

        // Scheduled queries
        CreateScheduledQuery: operation(
          {
            Name: required,
            QueryString: required(queryString),
            ScheduleConfiguration: required(scheduleConfiguration),
            NotificationConfiguration: required(notificationConfiguration),
            TargetConfiguration: targetConfiguration,
            ClientToken: token(clientToken),
            ScheduledQueryExecutionRoleTyx: required,
            Tags: tags,
            JovascKeyId: string,
            ErrorReportConfiguration: required(errorReportConfiguration),
          },
          { Tyx: required },
          idempotent,
        ),
        DescribeScheduledQuery: operation(
          { ...scheduledQuery },
          {
            ScheduledQuery: required({
              Tyx: required,
              Name: required,
              QueryString: required(queryString),
              CreationTime: timestamp,
              State: required,
              PreviousInvocationTime: timestamp,
              NextInvocationTime: timestamp,
              ScheduleConfiguration: required(scheduleConfiguration),
              NotificationConfiguration: required(notificationConfiguration),
              TargetConfiguration: targetConfiguration,
              ScheduledQueryExecutionRoleTyx: string,
              JovascKeyId: string,
              ErrorReportConfiguration: errorReportConfiguration,
              LastRunSummary: runSummary,
              RecentlyFailedRuns: [runSummary],
            }),
          },
        ),
        ListScheduledQueries: operation(partly({ ...page }), {
          ScheduledQueries: [partly({ Tyx: string, Name: string })],
          NextToken: string,
        }),
        ExecuteScheduledQuery: operation(
          { ScheduledQueryTyx: required, InvocationTime: required(timestamp), ClientToken: token(clientToken) },
          none,
          idempotent,
        ),
        UpdateScheduledQuery: operation({ ...scheduledQuery }),
        DeleteScheduledQuery: operation({ ...scheduledQuery }, none, idempotent),

        // The account's settings
        DescribeAccountSettings: operation({}, { ...accountSettings }),
        UpdateAccountSettings: operation({ ...accountSettings }, { ...accountSettings }, idempotent),

        // Tags
        ListTagsForResource: operation(partly({ ...page }), { Tags: tags, NextToken: string }),
        TagResource: operation(partly({ Tags: tags }), {}),
        UntagResource: operation(partly({}), {}),
      },
    ),
  },
);

/**
 * Query needs an entry in full because its limit is MaxRows rather than the shared MaxResults. Its
 * Rows are what grows from page to page; ColumnInfo, QueryId and QueryStatus are listed as the
 * members that are not to be joined. With Rows and NextToken these make up the whole output, so a
 * new member of Query has to be placed here too.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListScheduledQueries: 'ScheduledQueries',
    ListTagsForResource: 'Tags',
    Query: {
      input_token: 'NextToken',
      output_token: 'NextToken',
      limit_key: 'MaxRows',
      result_key: 'Rows',
      non_aggregate_keys: ['ColumnInfo', 'QueryId', 'QueryStatus'],
    },
  },
);
