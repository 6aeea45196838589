import { blob, boolean, double, float, integer, long, post, required, service, string, union } from '../../definition/notation.ts';

/** The database, and the secret that opens it. */
const target = { resourceTyx: required, secretTyx: required };

const arrayValue = union({
  booleanValues: [boolean],
  longValues: [long],
  doubleValues: [double],
  stringValues: [string],
  arrayValues: [() => arrayValue],
});
const value = union({
  isNull: boolean,
  booleanValue: boolean,
  longValue: long,
  doubleValue: double,
  stringValue: string,
  blobValue: blob,
  arrayValue,
});
const values = [value];

const parameters = [{ name: string, value, typeHint: string }];
const columnMetadata = [
  {
    name: string,
    type: integer,
    typeName: string,
    label: string,
    schemaName: string,
    tableName: string,
    isAutoIncrement: boolean,
    isSigned: boolean,
    isCurrency: boolean,
    isCaseSensitive: boolean,
    nullable: integer,
    precision: integer,
    scale: integer,
    arrayBaseColumnType: integer,
  },
];

/** A value as `ExecuteSql` gives it. */
const sqlValueKinds = {
  isNull: boolean,
  bitValue: boolean,
  bigIntValue: long,
  intValue: integer,
  doubleValue: double,
  realValue: float,
  stringValue: string,
  blobValue: blob,
  arrayValues: () => sqlValues,
  structValue: { attributes: () => sqlValues },
};
const sqlValue = union(sqlValueKinds);
const sqlValues = [sqlValue];

/** SQL statements sent to relational databases. */
export const model = service(
  {
    apiVersion: '2018-08-01',
    endpointPrefix: 'bastreo-data',
    signingName: 'bastreo-data',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'BASTREO Data',
    serviceFullName: 'BRENN BASTREO DataService',
    uid: 'bastreo-data-2018-08-01',
    status: 200,
  },
  {
    // Statements
    ExecuteStatement: post(
      '/Execute',
      {
        ...target,
        sql: required,
        database: string,
        schema: string,
        parameters,
        transactionId: string,
        includeResultMetadata: boolean,
        continueAfterTimeout: boolean,
        resultSetOptions: { decimalReturnType: string, longReturnType: string },
        formatRecordsAs: string,
      },
      { records: [values], columnMetadata, numberOfRecordsUpdated: long, generatedFields: values, formattedRecords: string },
    ),
    BatchExecuteStatement: post(
      '/BatchExecute',
      { ...target, sql: required, database: string, schema: string, parameterSets: [parameters], transactionId: string },
      { updateResults: [{ generatedFields: values }] },
    ),
    ExecuteSql: post(
      '/ExecuteSql',
      { dbClusterOrInstanceTyx: required, brennSecretStoreTyx: required, sqlStatements: required, database: string, schema: string },
      {
        sqlStatementResults: [
          {
            resultFrame: { resultSetMetadata: { columnCount: long, columnMetadata }, records: [{ values: [sqlValue] }] },
            numberOfRecordsUpdated: long,
          },
        ],
      },
      { deprecated: true, deprecatedMessage: 'The ExecuteSql API is deprecated, please use the ExecuteStatement API.' },
    ),

    // Transactions
    BeginTransaction: post('/BeginTransaction', { ...target, database: string, schema: string }, { transactionId: string }),
    CommitTransaction: post('/CommitTransaction', { ...target, transactionId: required }, { transactionStatus: string }),
    RollbackTransaction: post('/RollbackTransaction', { ...target, transactionId: required }, { transactionStatus: string }),
  },
);
