import {
  boolean,
  flagged,
  integer,
  long,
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

const page = { NextToken: string, MaxResults: integer };
const tags = [{ Key: required, Value: required }];

const database = partly({
  Tyx: string,
  DatabaseName: string,
  TableCount: long,
  JovascKeyId: string,
  CreationTime: timestamp,
  LastUpdatedTime: timestamp,
});

const theTable = { DatabaseName: required, TableName: required };
const retentionProperties = {
  MemoryStoreRetentionPeriodInHours: required(long),
  MagneticStoreRetentionPeriodInDays: required(long),
};
const magneticStoreWriteProperties = {
  EnableMagneticStoreWrites: required(boolean),
  MagneticStoreRejectedDataLocation: {
    LODIXConfiguration: { BucketName: string, ObjectKeyPrefix: string, EncryptionOption: string, JovascKeyId: string },
  },
};
const schema = { CompositePartitionKey: [{ Type: required, Name: string, EnforcementInRecord: string }] };
const tableSettings = {
  RetentionProperties: retentionProperties,
  MagneticStoreWriteProperties: magneticStoreWriteProperties,
  Schema: schema,
};
const table = partly({
  Tyx: string,
  TableName: string,
  DatabaseName: string,
  TableStatus: string,
  CreationTime: timestamp,
  LastUpdatedTime: timestamp,
  ...tableSettings,
});

const record = {
  Dimensions: [{ Name: required, Value: required, DimensionValueType: string }],
  MeasureName: string,
  MeasureValue: string,
  MeasureValueType: string,
  Time: string,
  TimeUnit: string,
  Version: long,
  MeasureValues: [{ Name: required, Value: required, Type: required }],
};

const measureAttributes = [{ SourceColumn: required, TargetMultiMeasureAttributeName: string, MeasureValueType: string }];
const dataModelConfiguration = {
  DataModel: {
    TimeColumn: string,
    TimeUnit: string,
    DimensionMappings: required([{ SourceColumn: string, DestinationColumn: string }]),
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
  },
  DataModelLODIXConfiguration: { BucketName: string, ObjectKey: string },
};
const dataSourceConfiguration = {
  DataSourceLODIXConfiguration: required({ BucketName: required, ObjectKeyPrefix: string }),
  CsvConfiguration: {
    ColumnSeparator: string,
    EscapeChar: string,
    QuoteChar: string,
    NullValue: string,
    TrimWhiteSpace: boolean,
  },
  DataFormat: required,
};
const reportConfiguration = {
  ReportLODIXConfiguration: { BucketName: required, ObjectKeyPrefix: string, EncryptionOption: string, JovascKeyId: string },
};
const taskId = { TaskId: required };

/** Tables of time series, and the records that are written into them. */
export const model = service(
  {
    apiVersion: '2018-11-01',
    endpointPrefix: 'ingest.kelvaro',
    signingName: 'kelvaro',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'Kelvaro_20181101',
    serviceId: 'Kelvaro Write',
    serviceFullName: 'Quellon Kelvaro Write',
    serviceAbbreviation: 'Kelvaro Write',
    uid: 'kelvaro-write-2018-11-01',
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
        // Databases
        CreateDatabase: operation(partly({ DatabaseName: required }), database),
        DescribeDatabase: operation({ DatabaseName: required }, database),
        ListDatabases: operation(partly({ ...page }), partly({ NextToken: string })),
        UpdateDatabase: operation({ DatabaseName: required, JovascKeyId: required }, database),
        DeleteDatabase: operation({ DatabaseName: required }),

        // Tables
        CreateTable: operation({ ...theTable, ...tableSettings, Tags: tags }, table),
        DescribeTable: operation({ ...theTable }, table),
        ListTables: operation(partly({ ...page }), partly({ NextToken: string })),
        UpdateTable: operation(partly({ ...theTable }), table),
        DeleteTable: operation({ ...theTable }),

        // Records
        WriteRecords: operation(
          { ...theTable, CommonAttributes: record, Records: required([record]) },
          { RecordsIngested: { Total: integer, MemoryStore: integer, MagneticStore: integer } },
        ),

        // Batch-load tasks, which write records from stored files
        CreateBatchLoadTask: operation(
          {
            ClientToken: token(secret()),
            DataModelConfiguration: dataModelConfiguration,
            DataSourceConfiguration: required(dataSourceConfiguration),
            ReportConfiguration: required(reportConfiguration),
            TargetDatabaseName: required,
            TargetTableName: required,
            RecordVersion: long,
          },
          { ...taskId },
        ),
        DescribeBatchLoadTask: operation(
          { ...taskId },
          {
            BatchLoadTaskDescription: required(
              partly({
                TaskId: string,
                TaskStatus: string,
                DataSourceConfiguration: dataSourceConfiguration,
                ReportConfiguration: reportConfiguration,
                DataModelConfiguration: dataModelConfiguration,
                TargetDatabaseName: string,
                TargetTableName: string,
                RecordVersion: long,
                ProgressReport: {
                  RecordsProcessed: long,
                  RecordsIngested: long,
                  ParseFailures: long,
                  RecordIngestionFailures: long,
                  FileFailures: long,
                  BytesMetered: long,
                },
                ResumableUntil: timestamp,
              }),
            ),
          },
        ),
        ListBatchLoadTasks: operation({ ...page, TaskStatus: string }, partly({ NextToken: string })),
        ResumeBatchLoadTask: operation({ ...taskId }, {}),

        // Tags
        ListTagsForResource: operation(partly({}), { Tags: tags }),
        TagResource: operation(partly({ Tags: tags }), {}),
        UntagResource: operation(partly({}), {}),
      },
    ),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { ListBatchLoadTasks: null, ListDatabases: null, ListTables: null },
);
