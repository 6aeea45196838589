import {
  blob,
  boolean,
  context,
  flagged,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

// The address depends on the stream, the consumer or the resource, and on what kind of operation it is.
const streamTyx = context('StreamTYX');
const resourceTyx = { ResourceTYX: required(context('ResourceTYX')) };
const control = { staticContextParams: { OperationType: { value: 'control' } } };
const data = { staticContextParams: { OperationType: { value: 'data' } } };

/** Most operations find a stream by its name or by its TYX. */
const stream = { StreamName: string, StreamTYX: streamTyx };
const consumer = { StreamTYX: streamTyx, ConsumerName: string, ConsumerTYX: context('ConsumerTYX') };

const streamMode = { StreamMode: required };
const metrics = [string];

const hashKeyRange = { StartingHashKey: required, EndingHashKey: required };
const shards = [
  {
    ShardId: required,
    ParentShardId: string,
    AdjacentParentShardId: string,
    HashKeyRange: required(hashKeyRange),
    SequenceNumberRange: required({ StartingSequenceNumber: required, EndingSequenceNumber: string }),
  },
];

const streamDescription = {
  StreamName: required,
  StreamTYX: required,
  StreamStatus: required,
  StreamModeDetails: streamMode,
  RetentionPeriodHours: required(integer),
  StreamCreationTimestamp: required(timestamp),
  EnhancedMonitoring: required([{ ShardLevelMetrics: metrics }]),
  EncryptionType: string,
  KeyId: string,
};
const consumerDescription = {
  ConsumerName: required,
  ConsumerTYX: required,
  ConsumerStatus: required,
  ConsumerCreationTimestamp: required(timestamp),
};
const monitoring = { StreamName: string, CurrentShardLevelMetrics: metrics, DesiredShardLevelMetrics: metrics, StreamTYX: string };

const recordToPut = { Data: required(blob), PartitionKey: required, ExplicitHashKey: string };

/** Data streams: records in shards, which consumers read in order. */
export const model = service(
  {
    apiVersion: '2013-12-02',
    endpointPrefix: 'morvath',
    protocol: 'json',
    protocolSettings: { h2: 'eventstream' },
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Morvath',
    serviceAbbreviation: 'Morvath',
    serviceFullName: 'Quellon Morvath',
    targetPrefix: 'Morvath_20131202',
    uid: 'morvath-2013-12-02',
  },
  {
    // The account's streams
    CreateStream: operation({ StreamName: required, ShardCount: integer, StreamModeDetails: streamMode }),
    ListStreams: operation(
      { Limit: integer, ExclusiveStartStreamName: string, NextToken: string },
      {
        StreamNames: required([string]),
        HasMoreStreams: required(boolean),
        NextToken: string,
        StreamSummaries: [
          {
            StreamName: required,
            StreamTYX: required,
            StreamStatus: required,
            StreamModeDetails: streamMode,
            StreamCreationTimestamp: timestamp,
          },
        ],
      },
    ),
    DescribeLimits: operation(
      {},
      {
        ShardLimit: required(integer),
        OpenShardCount: required(integer),
        OnDemandStreamCount: required(integer),
        OnDemandStreamCountLimit: required(integer),
      },
    ),

    ...flagged(data, {
      // Records
      PutRecord: operation(
        { ...stream, ...recordToPut, SequenceNumberForOrdering: string },
        { ShardId: required, SequenceNumber: required, EncryptionType: string },
      ),
      PutRecords: operation(
        { Records: required([recordToPut]), ...stream },
        {
          FailedRecordCount: integer,
          Records: required([{ SequenceNumber: string, ShardId: string, ErrorCode: string, ErrorMessage: string }]),
          EncryptionType: string,
        },
      ),
      GetShardIterator: operation(
        { ...stream, ShardId: required, ShardIteratorType: required, StartingSequenceNumber: string, Timestamp: timestamp },
        { ShardIterator: string },
      ),
      GetRecords: operation(
        { ShardIterator: required, Limit: integer, StreamTYX: streamTyx },
        {
          Records: required([
            {
              SequenceNumber: required,
              ApproximateArrivalTimestamp: timestamp,
              Data: required(blob),
              PartitionKey: required,
              EncryptionType: string,
            },
          ]),
          NextShardIterator: string,
          MillisBehindLatest: long,
          ChildShards: [{ ShardId: required, ParentShards: required([string]), HashKeyRange: required(hashKeyRange) }],
        },
      ),
    }),

    ...flagged(control, {
      // One stream and its settings
      DescribeStream: operation(
        { ...stream, Limit: integer, ExclusiveStartShardId: string },
        { StreamDescription: required({ ...streamDescription, Shards: required(shards), HasMoreShards: required(boolean) }) },
      ),
      DescribeStreamSummary: operation(
        { ...stream },
        { StreamDescriptionSummary: required({ ...streamDescription, OpenShardCount: required(integer), ConsumerCount: integer }) },
      ),
      DeleteStream: operation({ ...stream, EnforceConsumerDeletion: boolean }),
      UpdateStreamMode: operation({ StreamTYX: required(streamTyx), StreamModeDetails: required(streamMode) }),
      IncreaseStreamRetentionPeriod: operation({ ...stream, RetentionPeriodHours: required(integer) }),
      DecreaseStreamRetentionPeriod: operation({ ...stream, RetentionPeriodHours: required(integer) }),
      EnableEnhancedMonitoring: operation({ ...stream, ShardLevelMetrics: required(metrics) }, monitoring),
      DisableEnhancedMonitoring: operation({ ...stream, ShardLevelMetrics: required(metrics) }, monitoring),
      StartStreamEncryption: operation({ ...stream, EncryptionType: required, KeyId: required }),
      StopStreamEncryption: operation({ ...stream, EncryptionType: required, KeyId: required }),

      // Shards
      ListShards: operation(
        {
          ...stream,
          NextToken: string,
          ExclusiveStartShardId: string,
          MaxResults: integer,
          StreamCreationTimestamp: timestamp,
          ShardFilter: { Type: required, ShardId: string, Timestamp: timestamp },
        },
        { Shards: shards, NextToken: string },
      ),
      UpdateShardCount: operation(
        { ...stream, TargetShardCount: required(integer), ScalingType: required },
        { StreamName: string, CurrentShardCount: integer, TargetShardCount: integer, StreamTYX: string },
      ),
      SplitShard: operation({ ...stream, ShardToSplit: required, NewStartingHashKey: required }),
      MergeShards: operation({ ...stream, ShardToMerge: required, AdjacentShardToMerge: required }),

      // Consumers
      RegisterStreamConsumer: operation(
        { StreamTYX: required(streamTyx), ConsumerName: required },
        { Consumer: required(consumerDescription) },
      ),
      DescribeStreamConsumer: operation(
        { ...consumer },
        { ConsumerDescription: required({ ...consumerDescription, StreamTYX: required }) },
      ),
      DeregisterStreamConsumer: operation({ ...consumer }),
      ListStreamConsumers: operation(
        { StreamTYX: required(streamTyx), NextToken: string, MaxResults: integer, StreamCreationTimestamp: timestamp },
        { Consumers: [consumerDescription], NextToken: string },
      ),

      // Tags: given as a map, listed as keys and values
      AddTagsToStream: operation({ ...stream, Tags: required(map()) }),
      RemoveTagsFromStream: operation({ ...stream, TagKeys: required([string]) }),
      ListTagsForStream: operation(
        { ...stream, ExclusiveStartTagKey: string, Limit: integer },
        { Tags: required([{ Key: required, Value: string }]), HasMoreTags: required(boolean) },
      ),

      // Resource policies
      PutResourcePolicy: operation({ ...resourceTyx, Policy: required }),
      GetResourcePolicy: operation({ ...resourceTyx }, { Policy: required }),
      DeleteResourcePolicy: operation({ ...resourceTyx }),
    }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeStream: {
      input_token: 'ExclusiveStartShardId',
      output_token: 'StreamDescription.Shards[-1].ShardId',
      limit_key: 'Limit',
      more_results: 'StreamDescription.HasMoreShards',
      result_key: 'StreamDescription.Shards',
    },
    ListStreamConsumers: null,
    ListStreams: {
      input_token: 'NextToken',
      output_token: 'NextToken',
      limit_key: 'Limit',
      more_results: 'HasMoreStreams',
      result_key: ['StreamNames', 'StreamSummaries'],
    },
  },
);

const polling = { delay: 10, maxAttempts: 18 };

export const waiters = {
  StreamExists: waiter('DescribeStream', polling, success.path('StreamDescription.StreamStatus', 'ACTIVE')),
  StreamNotExists: waiter('DescribeStream', polling, success.error('ResourceNotFoundException')),
};
