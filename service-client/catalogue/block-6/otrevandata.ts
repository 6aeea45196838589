/*
 * Declares a service that runs SQL without holding a connection open for the answer.
 * ExecuteStatement and BatchExecuteStatement return an Id, which then goes to DescribeStatement
 * for the status, to GetStatementResult for the rows or to CancelStatement. A second group of
 * operations lists databases, schemas, tables and columns, and these return their answer directly,
 * page by page. Shared constants keep the inputs and outputs of both groups alike.
 */
import {
  blob,
  boolean,
  double,
  integer,
  long,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Not used by GetStatementResult, which takes a NextToken but no MaxResults; that difference is
 * also why the paging table at the end is made in two parts.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Spread into ListSchemas, ListTables and DescribeTable, where Database must be given even though
 * ExecuteStatement leaves it optional. ListDatabases writes its members out because it has no
 * ConnectedDatabase. SecretTyx and WorkgroupName are not part of this constant, so a new operation
 * has to add them itself.
 */
const connection = { ClusterIdentifier: string, ConnectedDatabase: string, Database: required, DbUser: string };

/**
 * Sent with ExecuteStatement and echoed by DescribeStatement and ListStatements, so a change here
 * alters what is sent and what is read. BatchExecuteStatement has no counterpart; its Sqls are
 * bare strings.
 */
const queryParameters = [{ name: required, value: required }];
/**
 * Answer to both ways of submitting. It carries no status or rows, only the Id with which to ask
 * for them and the connection details that applied.
 */
const submission = {
  ClusterIdentifier: string,
  CreatedAt: timestamp,
  Database: string,
  DbGroups: [string],
  DbUser: string,
  Id: string,
  SecretTyx: string,
  SessionId: string,
  WorkgroupName: string,
};

/**
 * One cell of a result, with the member that is set telling its type. A null has a member of its
 * own and so still takes up its place in the row: 7 followed by a null reads as longValue 7, then
 * isNull true. Records nests this twice, rows outside and cells inside.
 */
const field = union({ blobValue: blob, booleanValue: boolean, doubleValue: double, isNull: boolean, longValue: long, stringValue: string });
/**
 * Describes result columns in GetStatementResult and table columns in DescribeTable. Cells carry
 * no column name, so names and types for a result come from here. Note that nullable is an
 * integer, unlike the boolean flags around it.
 */
const column = {
  columnDefault: string,
  isCaseSensitive: boolean,
  isCurrency: boolean,
  isSigned: boolean,
  label: string,
  length: integer,
  name: string,
  nullable: integer,
  precision: integer,
  scale: integer,
  schemaName: string,
  tableName: string,
  typeName: string,
};

/** Runs SQL statements on data warehouses; their results are fetched afterwards. */
export const model = service(
  {
    apiVersion: '2019-12-20',
    endpointPrefix: 'otrevan-data',
    signingName: 'otrevan-data',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'OtrevanData',
    serviceId: 'Otrevan Data',
    serviceFullName: 'Otrevan Data API Service',
    uid: 'otrevan-data-2019-12-20',
  },
  {
    // Statements
    ExecuteStatement: operation(
      {
        ClientToken: token,
        ClusterIdentifier: string,
        Database: string,
        DbUser: string,
        Parameters: queryParameters,
        SecretTyx: string,
        SessionId: string,
        SessionKeepAliveSeconds: integer,
        Sql: required,
        StatementName: string,
        WithEvent: boolean,
        WorkgroupName: string,
      },
      { ...submission },
    ),
    BatchExecuteStatement: operation(
      {
        ClientToken: token,
        ClusterIdentifier: string,
        Database: string,
        DbUser: string,
        SecretTyx: string,
        SessionId: string,
        SessionKeepAliveSeconds: integer,
        Sqls: required([string]),
        StatementName: string,
        WithEvent: boolean,
        WorkgroupName: string,
      },
      { ...submission },
    ),
    CancelStatement: operation({ Id: required }, { Status: boolean }),
    DescribeStatement: operation(
      { Id: required },
      {
        ClusterIdentifier: string,
        CreatedAt: timestamp,
        Database: string,
        DbUser: string,
        Duration: long,
        Error: string,
        HasResultSet: boolean,
        Id: required,
        QueryParameters: queryParameters,
        QueryString: string,
        OtrevanPid: long,
        OtrevanQueryId: long,
        ResultRows: long,
        ResultSize: long,
        SecretTyx: string,
        SessionId: string,
        Status: string,
        SubStatements: [
          {
            CreatedAt: timestamp,
            Duration: long,
            Error: string,
            HasResultSet: boolean,
            Id: required,
            QueryString: string,
            OtrevanQueryId: long,
            ResultRows: long,
            ResultSize: long,
            Status: string,
            UpdatedAt: timestamp,
          },
        ],
        UpdatedAt: timestamp,
        WorkgroupName: string,
      },
    ),
    GetStatementResult: operation(
      { Id: required, NextToken: string },
      { ColumnMetadata: [column], NextToken: string, Records: required([[field]]), TotalNumRows: long },
    ),
    ListStatements: operation(
      { ...page, RoleLevel: boolean, StatementName: string, Status: string },
      {
        NextToken: string,
        Statements: required([
          {
            CreatedAt: timestamp,
            Id: required,
            IsBatchStatement: boolean,
            QueryParameters: queryParameters,
            QueryString: string,
            QueryStrings: [string],
            SecretTyx: string,
            SessionId: string,
            StatementName: string,
            Status: string,
            UpdatedAt: timestamp,
          },
        ]),
      },
    ),

    // Databases and what they hold
    ListDatabases: operation(
      { ClusterIdentifier: string, Database: required, DbUser: string, ...page, SecretTyx: string, WorkgroupName: string },
      { Databases: [string], NextToken: string },
    ),
    ListSchemas: operation(
      { ...connection, ...page, SchemaPattern: string, SecretTyx: string, WorkgroupName: string },
      { NextToken: string, Schemas: [string] },
    ),
    ListTables: operation(
      { ...connection, ...page, SchemaPattern: string, SecretTyx: string, TablePattern: string, WorkgroupName: string },
      { NextToken: string, Tables: [{ name: string, schema: string, type: string }] },
    ),
    DescribeTable: operation(
      { ...connection, ...page, Schema: string, SecretTyx: string, Table: string, WorkgroupName: string },
      { ColumnList: [column], NextToken: string, TableName: string },
    ),
  },
);

/**
 * GetStatementResult has its own call because naming MaxResults as its limit would refer to a
 * member that its input lacks. The two groups share no key, so the order of the spreads does not
 * matter; a name put in both would take the later entry.
 */
export const pages = {
  ...paging({ token: 'NextToken' }, { GetStatementResult: 'Records' }),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    { DescribeTable: 'ColumnList', ListDatabases: 'Databases', ListSchemas: 'Schemas', ListStatements: 'Statements', ListTables: 'Tables' },
  ),
};
