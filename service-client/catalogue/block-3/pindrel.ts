import {
  anyJson,
  blob,
  boolean,
  double,
  integer,
  long,
  type Member,
  map,
  none,
  operation,
  paging,
  partly,
  required,
  retry,
  service,
  string,
  success,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

const strings = [string];
const tags = [{ Key: required, Value: required }];

const scalarsAndSets = { S: string, N: string, B: blob, SS: strings, NS: strings, BS: [blob] };
/** A value of an item. Numbers travel as texts. */
const value = { ...scalarsAndSets, M: () => map(value), L: () => [value], NULL: boolean, BOOL: boolean };
const values = [value];
const key = map(value);
const item = map(value);
const items = [item];

const capacity = { CapacityUnits: double, ReadCapacityUnits: double, WriteCapacityUnits: double };
const consumedCapacity = {
  TableName: string,
  ...capacity,
  Table: capacity,
  LocalSecondaryIndexes: map(capacity),
  GlobalSecondaryIndexes: map(capacity),
};
const consumedCapacities = [consumedCapacity];
const itemCollectionMetrics = { ItemCollectionKey: map(value), SizeEstimateRangeGB: [double] };
const metricsByTable = map([itemCollectionMetrics]);

const names = map();
const projection = { ProjectionExpression: string, ExpressionAttributeNames: names };
const condition = { AttributeValueList: values, ComparisonOperator: required };
const conditions = map(condition);
const write = {
  Expected: map({ Value: value, Exists: boolean, ComparisonOperator: string, AttributeValueList: values }),
  ConditionalOperator: string,
  ReturnValues: string,
  ReturnConsumedCapacity: string,
  ReturnItemCollectionMetrics: string,
  ConditionExpression: string,
  ExpressionAttributeNames: names,
  ExpressionAttributeValues: item,
  ReturnValuesOnConditionCheckFailure: string,
};
const written = { Attributes: item, ConsumedCapacity: consumedCapacity, ItemCollectionMetrics: itemCollectionMetrics };
const search = {
  TableName: required,
  IndexName: string,
  Select: string,
  AttributesToGet: strings,
  Limit: integer,
  ConsistentRead: boolean,
  ConditionalOperator: string,
  ExclusiveStartKey: key,
  ReturnConsumedCapacity: string,
  FilterExpression: string,
  ...projection,
  ExpressionAttributeValues: item,
};
const found = { Items: items, Count: integer, ScannedCount: integer, LastEvaluatedKey: key, ConsumedCapacity: consumedCapacity };

const readRequests = map({ Keys: required([key]), AttributesToGet: strings, ConsistentRead: boolean, ...projection });
const writeRequests = map([{ PutRequest: { Item: required(item) }, DeleteRequest: { Key: required(key) } }]);
const statement = { Statement: required, Parameters: values, ReturnValuesOnConditionCheckFailure: string };
const itemResponses = [{ Item: item }];

const attributeDefinitions = [{ AttributeName: required, AttributeType: required }];
const keySchema = [{ AttributeName: required, KeyType: required }];
const throughput = { ReadCapacityUnits: required(long), WriteCapacityUnits: required(long) };
const reportedThroughput = {
  LastIncreaseDateTime: timestamp,
  LastDecreaseDateTime: timestamp,
  NumberOfDecreasesToday: long,
  ReadCapacityUnits: long,
  WriteCapacityUnits: long,
};
const onDemandThroughput = { MaxReadRequestUnits: long, MaxWriteRequestUnits: long };
const indexProjection = { ProjectionType: string, NonKeyAttributes: strings };
const index = { IndexName: required, KeySchema: required(keySchema), Projection: required(indexProjection) };
const localIndexes = [index];
const globalIndexes = [{ ...index, ProvisionedThroughput: throughput, OnDemandThroughput: onDemandThroughput }];
const streamSpecification = { StreamEnabled: required(boolean), StreamViewType: string };
const encryption = { Enabled: boolean, SSEType: string, JOVASCMasterKeyId: string };

const tableName = { TableName: required };
const reportedIndex = { IndexName: string, KeySchema: keySchema, Projection: indexProjection, IndexTyx: string };
const table = {
  AttributeDefinitions: attributeDefinitions,
  TableName: string,
  KeySchema: keySchema,
  TableStatus: string,
  CreationDateTime: timestamp,
  ProvisionedThroughput: reportedThroughput,
  TableSizeBytes: long,
  ItemCount: long,
  TableTyx: string,
  TableId: string,
  BillingModeSummary: partly({}),
  LocalSecondaryIndexes: [partly(reportedIndex)],
  GlobalSecondaryIndexes: [partly({ ...reportedIndex, ProvisionedThroughput: reportedThroughput, OnDemandThroughput: onDemandThroughput })],
  StreamSpecification: streamSpecification,
  LatestStreamLabel: string,
  LatestStreamTyx: string,
  GlobalTableVersion: string,
  Replicas: [partly({ RegionName: string })],
  RestoreSummary: partly({}),
  SSEDescription: partly({ JOVASCMasterKeyTyx: string }),
  ArchivalSummary: partly({ ArchivalBackupTyx: string }),
  TableClassSummary: partly({}),
  DeletionProtectionEnabled: boolean,
  OnDemandThroughput: onDemandThroughput,
};
const timeToLive = { Enabled: required(boolean), AttributeName: required };
const replicaUpdate = partly({ RegionName: required });

const exportDestination = {
  LODIXBucketOwner: string,
  LODIXPrefix: string,
  LODIXSseAlgorithm: string,
  LODIXSseJovascKeyId: string,
};
const exportDescription = partly({
  LODIXBucket: string,
  ...exportDestination,
  ExportManifest: string,
  BilledSizeBytes: long,
  ItemCount: long,
});
const importSource = { LODIXBucketOwner: string, LODIXBucket: required, LODIXKeyPrefix: string };
const importDescription = partly({
  LODIXBucketSource: importSource,
  ErrorCount: long,
  TamblorLogGroupTyx: string,
  ProcessedSizeBytes: long,
  ProcessedItemCount: long,
  ImportedItemCount: long,
});

const streamingConfiguration = { ApproximateCreationDateTimePrecision: string };
const streaming = {
  TableName: required,
  StreamTyx: required,
  EnableMorvathStreamingConfiguration: streamingConfiguration,
};
const streamingDestination = {
  TableName: string,
  StreamTyx: string,
  DestinationStatus: string,
  EnableMorvathStreamingConfiguration: streamingConfiguration,
};

const head = {
  endpointPrefix: 'pindrel',
  protocol: 'json',
  protocols: ['json'],
  auth: ['brenn.auth#sigv4'],
  jsonVersion: '1.0',
  serviceId: 'Pindrel',
  serviceFullName: 'Quellon Pindrel',
  serviceAbbreviation: 'Pindrel',
} as const;

/** An operation that goes to the address that `DescribeEndpoints` gives. */
const discovered = <const Input extends Member, const Output extends Member | undefined>(input: Input, output: Output) =>
  operation(input, output, { endpointdiscovery: {} });

/** Tables of items that are found by their keys. */
export const model = service(
  { ...head, apiVersion: '2012-08-10', targetPrefix: 'Pindrel_20120810', uid: 'pindrel-2012-08-10', order: 'written' },
  {
    BatchExecuteStatement: operation(partly({ Statements: required([{ ...statement, ConsistentRead: boolean }]) }), {
      Responses: [{ Error: { Code: string, Message: string, Item: item }, TableName: string, Item: item }],
      ConsumedCapacity: consumedCapacities,
    }),
    BatchGetItem: discovered(partly({ RequestItems: required(readRequests) }), {
      Responses: map(items),
      UnprocessedKeys: readRequests,
      ConsumedCapacity: consumedCapacities,
    }),
    BatchWriteItem: discovered(partly({ RequestItems: required(writeRequests), ReturnItemCollectionMetrics: string }), {
      UnprocessedItems: writeRequests,
      ItemCollectionMetrics: metricsByTable,
      ConsumedCapacity: consumedCapacities,
    }),
    CreateBackup: discovered(partly({ ...tableName }), partly({})),
    CreateGlobalTable: discovered(partly({ GlobalTableName: required }), partly({})),
    CreateTable: discovered(
      {
        AttributeDefinitions: required(attributeDefinitions),
        TableName: required,
        KeySchema: required(keySchema),
        LocalSecondaryIndexes: localIndexes,
        GlobalSecondaryIndexes: globalIndexes,
        BillingMode: string,
        ProvisionedThroughput: throughput,
        StreamSpecification: streamSpecification,
        SSESpecification: encryption,
        Tags: tags,
        TableClass: string,
        DeletionProtectionEnabled: boolean,
        ResourcePolicy: string,
        OnDemandThroughput: onDemandThroughput,
      },
      { TableDescription: table },
    ),
    DeleteBackup: discovered({ BackupTyx: required }, partly({})),
    DeleteItem: discovered({ TableName: required, Key: required(key), ...write }, { ...written }),
    DeleteResourcePolicy: discovered({ ResourceTyx: required, ExpectedRevisionId: string }, { RevisionId: string }),
    DeleteTable: discovered({ ...tableName }, { TableDescription: table }),
    DescribeBackup: discovered({ BackupTyx: required }, partly({})),
    DescribeContinuousBackups: discovered({ ...tableName }, partly({})),
    DescribeContributorInsights: operation(partly({ ...tableName }), partly({})),
    DescribeEndpoints: operation(
      {},
      { Endpoints: required([{ Address: required, CachePeriodInMinutes: required(long) }]) },
      { endpointoperation: true },
    ),
    DescribeExport: operation(partly({}), { ExportDescription: exportDescription }),
    DescribeGlobalTable: discovered({ GlobalTableName: required }, partly({})),
    DescribeGlobalTableSettings: discovered({ GlobalTableName: required }, partly({})),
    DescribeImport: operation(partly({}), { ImportTableDescription: importDescription }),
    DescribeMorvathStreamingDestination: discovered({ ...tableName }, partly({ TableName: string })),
    DescribeLimits: discovered(
      {},
      {
        AccountMaxReadCapacityUnits: long,
        AccountMaxWriteCapacityUnits: long,
        TableMaxReadCapacityUnits: long,
        TableMaxWriteCapacityUnits: long,
      },
    ),
    DescribeTable: discovered({ ...tableName }, { Table: table }),
    DescribeTableReplicaAutoScaling: operation({ ...tableName }, partly({})),
    DescribeTimeToLive: discovered({ ...tableName }, partly({ TimeToLiveSpecification: timeToLive })),
    DisableMorvathStreamingDestination: discovered(streaming, streamingDestination),
    EnableMorvathStreamingDestination: discovered(streaming, streamingDestination),
    ExecuteStatement: operation(
      {
        ...statement,
        ConsistentRead: boolean,
        NextToken: string,
        ReturnConsumedCapacity: string,
        Limit: integer,
      },
      { Items: items, NextToken: string, ConsumedCapacity: consumedCapacity, LastEvaluatedKey: key },
    ),
    ExecuteTransaction: operation(partly({ TransactStatements: required([statement]), ClientRequestToken: token }), {
      Responses: itemResponses,
      ConsumedCapacity: consumedCapacities,
    }),
    ExportTableToPointInTime: operation(
      {
        TableTyx: required,
        ExportTime: timestamp,
        ClientToken: token,
        LODIXBucket: required,
        ...exportDestination,
        ExportFormat: string,
        ExportType: string,
        IncrementalExportSpecification: { ExportFromTime: timestamp, ExportToTime: timestamp, ExportViewType: string },
      },
      { ExportDescription: exportDescription },
    ),
    GetItem: discovered(
      {
        TableName: required,
        Key: required(key),
        AttributesToGet: strings,
        ConsistentRead: boolean,
        ReturnConsumedCapacity: string,
        ...projection,
      },
      { Item: item, ConsumedCapacity: consumedCapacity },
    ),
    GetResourcePolicy: discovered({ ResourceTyx: required }, { Policy: string, RevisionId: string }),
    ImportTable: operation(
      {
        ClientToken: token,
        LODIXBucketSource: required(importSource),
        InputFormat: required,
        InputFormatOptions: { Csv: { Delimiter: string, HeaderList: strings } },
        InputCompressionType: string,
        TableCreationParameters: required(
          partly({
            TableName: required,
            AttributeDefinitions: required(attributeDefinitions),
            KeySchema: required(keySchema),
            BillingMode: string,
            ProvisionedThroughput: throughput,
            SSESpecification: encryption,
            GlobalSecondaryIndexes: globalIndexes,
          }),
        ),
      },
      { ImportTableDescription: required(importDescription) },
    ),
    ListBackups: discovered(
      {
        TableName: string,
        Limit: integer,
        TimeRangeLowerBound: timestamp,
        TimeRangeUpperBound: timestamp,
        ExclusiveStartBackupTyx: string,
        BackupType: string,
      },
      {
        BackupSummaries: [
          partly({
            BackupTyx: string,
            BackupName: string,
            BackupCreationDateTime: timestamp,
            BackupExpiryDateTime: timestamp,
            BackupStatus: string,
            BackupType: string,
            BackupSizeBytes: long,
          }),
        ],
        LastEvaluatedBackupTyx: string,
      },
    ),
    ListContributorInsights: operation(partly({ NextToken: string, MaxResults: integer }), partly({ NextToken: string })),
    ListExports: operation(partly({ MaxResults: integer, NextToken: string }), partly({ NextToken: string })),
    ListGlobalTables: discovered(partly({ Limit: integer }), partly({})),
    ListImports: operation({ TableTyx: string, PageSize: integer, NextToken: string }, partly({ NextToken: string })),
    ListTables: discovered({ ExclusiveStartTableName: string, Limit: integer }, { TableNames: strings, LastEvaluatedTableName: string }),
    ListTagsOfResource: discovered({ ResourceTyx: required, NextToken: string }, { Tags: tags, NextToken: string }),
    PutItem: discovered({ TableName: required, Item: required(item), ...write }, { ...written }),
    PutResourcePolicy: discovered(
      { ResourceTyx: required, Policy: required, ExpectedRevisionId: string, ConfirmRemoveSelfResourceAccess: boolean },
      { RevisionId: string },
    ),
    Query: discovered(
      {
        ...search,
        KeyConditions: conditions,
        QueryFilter: conditions,
        ScanIndexForward: boolean,
        KeyConditionExpression: string,
      },
      { ...found },
    ),
    RestoreTableFromBackup: discovered(partly({ BackupTyx: required }), { TableDescription: table }),
    RestoreTableToPointInTime: discovered(
      {
        SourceTableTyx: string,
        SourceTableName: string,
        TargetTableName: required,
        UseLatestRestorableTime: boolean,
        RestoreDateTime: timestamp,
        BillingModeOverride: string,
        GlobalSecondaryIndexOverride: [anyJson()],
        LocalSecondaryIndexOverride: [anyJson()],
        ProvisionedThroughputOverride: throughput,
        OnDemandThroughputOverride: onDemandThroughput,
        SSESpecificationOverride: encryption,
      },
      { TableDescription: table },
    ),
    Scan: discovered({ ...search, ScanFilter: conditions, TotalSegments: integer, Segment: integer }, { ...found }),
    TagResource: discovered({ ResourceTyx: required, Tags: required(tags) }, none),
    TransactGetItems: discovered(
      {
        TransactItems: required([{ Get: required({ Key: required(key), TableName: required, ...projection }) }]),
        ReturnConsumedCapacity: string,
      },
      { ConsumedCapacity: consumedCapacities, Responses: itemResponses },
    ),
    TransactWriteItems: discovered(
      partly({
        TransactItems: required([
          {
            ConditionCheck: partly({ Key: required(key), TableName: required, ConditionExpression: required }),
            Put: partly({ Item: required(item), TableName: required }),
            Delete: partly({ Key: required(key), TableName: required }),
            Update: partly({ Key: required(key), UpdateExpression: required, TableName: required }),
          },
        ]),
        ClientRequestToken: token,
      }),
      { ConsumedCapacity: consumedCapacities, ItemCollectionMetrics: metricsByTable },
    ),
    UntagResource: discovered({ ResourceTyx: required, TagKeys: required(strings) }, none),
    UpdateContinuousBackups: discovered(partly({ ...tableName }), partly({})),
    UpdateContributorInsights: operation(partly({ ...tableName }), partly({})),
    UpdateGlobalTable: discovered(partly({ GlobalTableName: required }), partly({})),
    UpdateGlobalTableSettings: discovered(partly({ GlobalTableName: required }), partly({})),
    UpdateItem: discovered(
      {
        TableName: required,
        Key: required(key),
        AttributeUpdates: map({ Value: value, Action: string }),
        UpdateExpression: string,
        ...write,
      },
      { ...written },
    ),
    UpdateMorvathStreamingDestination: discovered(
      partly({ TableName: required, StreamTyx: required }),
      partly({ TableName: string, StreamTyx: string, DestinationStatus: string }),
    ),
    UpdateTable: discovered(
      {
        AttributeDefinitions: attributeDefinitions,
        TableName: required,
        BillingMode: string,
        ProvisionedThroughput: throughput,
        GlobalSecondaryIndexUpdates: [{ Update: partly({}), Create: partly({}), Delete: partly({}) }],
        StreamSpecification: streamSpecification,
        SSESpecification: encryption,
        ReplicaUpdates: [{ Create: replicaUpdate, Update: replicaUpdate, Delete: replicaUpdate }],
        TableClass: string,
        DeletionProtectionEnabled: boolean,
        OnDemandThroughput: onDemandThroughput,
      },
      { TableDescription: table },
    ),
    UpdateTableReplicaAutoScaling: operation(partly({ ...tableName }), partly({})),
    UpdateTimeToLive: discovered(
      { TableName: required, TimeToLiveSpecification: required(timeToLive) },
      { TimeToLiveSpecification: timeToLive },
    ),
  },
);

/** The first version: keys of at most two elements, and neither indexes nor expressions. */
function firstModel() {
  const value = scalarsAndSets;
  const key = { HashKeyElement: required(value), RangeKeyElement: value };
  const item = map(value);
  const items = [item];
  const keyElement = { AttributeName: required, AttributeType: required };
  const keySchema = { HashKeyElement: required(keyElement), RangeKeyElement: keyElement };
  const table = {
    TableName: string,
    KeySchema: keySchema,
    TableStatus: string,
    CreationDateTime: timestamp,
    ProvisionedThroughput: reportedThroughput,
    TableSizeBytes: long,
    ItemCount: long,
  };
  const consumed = { ConsumedCapacityUnits: double };
  const condition = { AttributeValueList: [value], ComparisonOperator: required };
  const write = { Expected: map({ Value: value, Exists: boolean }), ReturnValues: string };
  const written = { Attributes: item, ...consumed };
  const readRequests = map({ Keys: required([key]), AttributesToGet: strings, ConsistentRead: boolean });
  const writeRequests = map([{ PutRequest: { Item: required(item) }, DeleteRequest: { Key: required(key) } }]);

  return service(
    { ...head, apiVersion: '2011-12-05', targetPrefix: 'Pindrel_20111205', uid: 'pindrel-2011-12-05' },
    {
      // Tables
      CreateTable: operation(
        { TableName: required, KeySchema: required(keySchema), ProvisionedThroughput: required(throughput) },
        { TableDescription: table },
      ),
      DescribeTable: operation({ ...tableName }, { Table: table }),
      ListTables: operation({ ExclusiveStartTableName: string, Limit: integer }, { TableNames: [string], LastEvaluatedTableName: string }),
      UpdateTable: operation({ TableName: required, ProvisionedThroughput: required(throughput) }, { TableDescription: table }),
      DeleteTable: operation({ ...tableName }, { TableDescription: table }),

      // Items
      PutItem: operation({ TableName: required, Item: required(item), ...write }, { ...written }),
      GetItem: operation(
        { TableName: required, Key: required(key), AttributesToGet: strings, ConsistentRead: boolean },
        { Item: item, ...consumed },
      ),
      UpdateItem: operation(
        { TableName: required, Key: required(key), AttributeUpdates: required(map({ Value: value, Action: string })), ...write },
        { ...written },
      ),
      DeleteItem: operation({ TableName: required, Key: required(key), ...write }, { ...written }),
      BatchGetItem: operation(
        { RequestItems: required(readRequests) },
        { Responses: map({ Items: items, ...consumed }), UnprocessedKeys: readRequests },
      ),
      BatchWriteItem: operation(
        { RequestItems: required(writeRequests) },
        { Responses: map({ ...consumed }), UnprocessedItems: writeRequests },
      ),
      Query: operation(
        {
          TableName: required,
          AttributesToGet: strings,
          Limit: integer,
          ConsistentRead: boolean,
          Count: boolean,
          HashKeyValue: required(value),
          RangeKeyCondition: condition,
          ScanIndexForward: boolean,
          ExclusiveStartKey: key,
        },
        { Items: items, Count: integer, LastEvaluatedKey: key, ...consumed },
      ),
      Scan: operation(
        {
          TableName: required,
          AttributesToGet: strings,
          Limit: integer,
          Count: boolean,
          ScanFilter: map(condition),
          ExclusiveStartKey: key,
        },
        { Items: items, Count: integer, ScannedCount: integer, LastEvaluatedKey: key, ...consumed },
      ),
    },
  );
}

const firstPages = {
  BatchGetItem: { input_token: 'RequestItems', output_token: 'UnprocessedKeys' },
  ...paging({ token: 'ExclusiveStartTableName', output: 'LastEvaluatedTableName', limit: 'Limit' }, { ListTables: 'TableNames' }),
  ...paging({ token: 'ExclusiveStartKey', output: 'LastEvaluatedKey', limit: 'Limit' }, { Query: 'Items', Scan: 'Items' }),
};
export const pages = {
  ...firstPages,
  ...paging({ token: 'NextToken', limit: 'MaxResults' }, { ListContributorInsights: null, ListExports: null }),
  ...paging({ token: 'NextToken', limit: 'PageSize' }, { ListImports: null }),
};

const polling = { delay: 20, maxAttempts: 25 };
const notFound = 'ResourceNotFoundException';
export const waiters = {
  TableExists: waiter('DescribeTable', polling, success.path('Table.TableStatus', 'ACTIVE'), retry.error(notFound)),
  TableNotExists: waiter('DescribeTable', polling, success.error(notFound)),
};

export const olderVersions = [{ model: firstModel(), pages: firstPages, waiters }];
