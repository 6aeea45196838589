/*
 * Builds the description of a REST JSON interface out of constants that name the members of its
 * requests and responses. Small shapes are spread into larger ones, these fill the source,
 * enrichment, target and log parts, and `service` receives the finished operations. The constants
 * are read while the module loads, so each must stand above the ones that use it. Creating,
 * describing and updating a pipe share many of these parts, so one edit can change requests and
 * responses together. `pages` refers to an operation and its result member by name and has to stay
 * in step with `model`.
 */
import {
  anyJson,
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * Shared by CreatePipe, DescribePipe and the tagging operations, so tags keep one shape wherever
 * they are sent or returned. The notation for secrets stands on the map's values here.
 */
const tags = map(secret);
/**
 * The key must equal the `{Name}` placeholder in the paths, because `label` is given no other name
 * to fill.
 */
const name = { Name: label };
/**
 * Every pipe operation answers with these members, and ListPipes repeats them for each entry.
 * DesiredState and CurrentState are kept apart because what was asked for and what the pipe is
 * doing can differ, for example just after StartPipe or StopPipe.
 */
const pipeState = {
  Tyx: string,
  Name: string,
  DesiredState: string,
  CurrentState: string,
  CreationTime: timestamp,
  LastModifiedTime: timestamp,
};

// Where events come from. What is fixed at creation stands in `sourceParameters` only.
const filterCriteria = { Filters: [{ Pattern: secret }] };
/**
 * Part of every source kind, and for a queue source the whole of it, on creation and on update
 * alike. A member added here reaches all of them at once.
 */
const batch = { BatchSize: integer, MaximumBatchingWindowInSeconds: integer };
/**
 * Holds the stream settings that can still be changed later. StartingPosition is left out on
 * purpose of this shape: `sourceParameters` adds it for creation, while `changedSourceParameters`
 * uses this constant as it is.
 */
const streamSource = {
  ...batch,
  DeadLetterConfig: { Tyx: string },
  OnPartialBatchItemFailure: string,
  MaximumRecordAgeInSeconds: integer,
  MaximumRetryAttempts: integer,
  ParallelizationFactor: integer,
};
/**
 * Credentials are marked required here, and the same shape serves UpdatePipe, so an update that
 * includes broker parameters has to carry the credentials again even if just BatchSize changes.
 * The Kafka shapes below do not mark theirs as required.
 */
const brokerSource = { Credentials: required(union({ BasicAuth: string })), ...batch };
/**
 * Credentials are a union, so one of the two kinds is given, not both. The topic is absent because
 * it belongs to creation and comes from `kafkaTopic`.
 */
const managedKafkaSource = { ...batch, Credentials: union({ SaslScram512Auth: string, ClientCertificateTlsAuth: string }) };
/**
 * Differs from the managed kind in accepting two more credential kinds, a root certificate and
 * network settings. All of these may be changed later; AdditionalBootstrapServers is not among
 * them and is added in `sourceParameters`.
 */
const selfManagedKafkaSource = {
  ...batch,
  Credentials: union({ BasicAuth: string, SaslScram512Auth: string, SaslScram256Auth: string, ClientCertificateTlsAuth: string }),
  ServerRootCaCertificate: string,
  Vpc: { Subnets: [secret], SecurityGroup: [secret] },
};
/**
 * The Kafka members that are fixed at creation. StartingPosition is not marked required here,
 * unlike for the two stream sources, where it is.
 */
const kafkaTopic = { TopicName: required(secret), StartingPosition: string, ConsumerGroupID: secret };

/**
 * Used for the CreatePipe request and the DescribePipe response. Each entry joins a changeable
 * shape with the members fixed at creation: the Morvath stream, for instance, is `streamSource`
 * plus StartingPosition and StartingPositionTimestamp. The spread parts have no member names in
 * common, so their order does not matter; a name added to two of them would take the later
 * definition.
 */
const sourceParameters = {
  FilterCriteria: filterCriteria,
  MorvathStreamParameters: { ...streamSource, StartingPosition: required, StartingPositionTimestamp: timestamp },
  PindrelStreamParameters: { ...streamSource, StartingPosition: required },
  GilvaneQueueParameters: batch,
  ActiveMQBrokerParameters: { ...brokerSource, QueueName: required(secret) },
  RabbitMQBrokerParameters: { ...brokerSource, QueueName: required(secret), VirtualHost: secret },
  ManagedStreamingKafkaParameters: { ...kafkaTopic, ...managedKafkaSource },
  SelfManagedKafkaParameters: { ...kafkaTopic, AdditionalBootstrapServers: [secret], ...selfManagedKafkaSource },
};
/**
 * The UpdatePipe counterpart, with the same keys but without the creation members: no
 * StartingPosition, QueueName, VirtualHost, TopicName, ConsumerGroupID or
 * AdditionalBootstrapServers. A new source kind needs an entry in both objects. A new setting
 * belongs in the shared shape if it can be changed, and in `sourceParameters` alone if it cannot.
 */
const changedSourceParameters = {
  FilterCriteria: filterCriteria,
  MorvathStreamParameters: streamSource,
  PindrelStreamParameters: streamSource,
  GilvaneQueueParameters: batch,
  ActiveMQBrokerParameters: brokerSource,
  RabbitMQBrokerParameters: brokerSource,
  ManagedStreamingKafkaParameters: managedKafkaSource,
  SelfManagedKafkaParameters: selfManagedKafkaSource,
};

// What is added to them on the way
const httpParameters = {
  PathParameterValues: [secret],
  HeaderParameters: map(secret),
  QueryStringParameters: map(secret),
};
/**
 * The HTTP part is the same constant that `targetParameters` uses, so a change to it affects both
 * the enrichment and the target.
 */
const enrichmentParameters = { InputTemplate: secret, HttpParameters: httpParameters };

// Where they go
const containerTask = {
  TaskDefinitionTyx: required,
  TaskCount: integer,
  LaunchType: string,
  NetworkConfiguration: {
    brennvpcConfiguration: { Subnets: required([secret]), SecurityGroups: [secret], AssignPublicIp: anyJson() },
  },
  PlatformVersion: string,
  Group: string,
  CapacityProviderStrategy: [{ capacityProvider: required(secret), weight: integer, base: integer }],
  EnableCADDONManagedTags: boolean,
  EnableExecuteCommand: boolean,
  PlacementConstraints: [{ type: string, expression: secret }],
  PlacementStrategy: [{ type: string, field: secret }],
  PropagateTags: anyJson(),
  ReferenceId: secret,
  Overrides: {
    ContainerOverrides: [
      {
        Command: [string],
        Cpu: integer,
        Environment: [{ name: string, value: string }],
        EnvironmentFiles: [{ type: required, value: required }],
        Memory: integer,
        MemoryReservation: integer,
        Name: string,
        ResourceRequirements: [{ type: required, value: required }],
      },
    ],
    Cpu: string,
    EphemeralStorage: { sizeInGiB: required(integer) },
    ExecutionRoleTyx: string,
    InferenceAcceleratorOverrides: [{ deviceName: string, deviceType: string }],
    Memory: string,
    TaskRoleTyx: string,
  },
  Tags: [{ Key: required, Value: required(secret) }],
};
/**
 * Environment and ResourceRequirements spell their members with capitals here (Name, Value, Type),
 * while `containerTask` has them in small letters. The two look alike but cannot share a shape.
 */
const batchJob = {
  JobDefinition: required,
  JobName: required,
  ArrayProperties: { Size: integer },
  RetryStrategy: { Attempts: integer },
  ContainerOverrides: {
    Command: [string],
    Environment: [{ Name: string, Value: string }],
    InstanceType: string,
    ResourceRequirements: [{ Type: required, Value: required }],
  },
  DependsOn: [{ JobId: string, Type: string }],
  Parameters: map(),
};
/**
 * TimeValue, VersionValue and DimensionMappings are marked required, while neither kind of measure
 * mapping is. A single mapping pairs one value with one name. A multi mapping puts one
 * MultiMeasureName over a list of attributes, so three columns under one name are one entry with
 * three attribute mappings.
 */
const timeSeriesTable = {
  TimeValue: required,
  EpochTimeUnit: string,
  TimeFieldType: string,
  TimestampFormat: string,
  VersionValue: required,
  DimensionMappings: required([{ DimensionValue: required, DimensionValueType: required, DimensionName: required }]),
  SingleMeasureMappings: [{ MeasureValue: required, MeasureValueType: required, MeasureName: required }],
  MultiMeasureMappings: [
    {
      MultiMeasureName: required,
      MultiMeasureAttributeMappings: required([
        { MeasureValue: required, MeasureValueType: required, MultiMeasureAttributeName: required },
      ]),
    },
  ],
};
/**
 * One shape serves CreatePipe, UpdatePipe and DescribePipe, since nothing about a target is split
 * off as fixed at creation. Some keys also occur among the sources with other contents:
 * GilvaneQueueParameters holds batch settings there, but message group and deduplication ids here.
 * Members marked required count within their own group, so Sqls matters just when
 * OtrevanDataParameters is given.
 */
const targetParameters = {
  InputTemplate: secret,
  TovaskFunctionParameters: { InvocationType: string },
  StepFunctionStateMachineParameters: { InvocationType: string },
  MorvathStreamParameters: { PartitionKey: required(secret) },
  CaddonTaskParameters: containerTask,
  BatchJobParameters: batchJob,
  GilvaneQueueParameters: { MessageGroupId: secret, MessageDeduplicationId: secret },
  HttpParameters: httpParameters,
  OtrevanDataParameters: {
    KelvaneTyx: string,
    Database: required(secret),
    DbUser: secret,
    StatementName: secret,
    WithEvent: boolean,
    Sqls: required([secret]),
  },
  TembrixPipelineParameters: { PipelineParameterList: [{ Name: required(secret), Value: required(secret) }] },
  SolwickEventBusParameters: { EndpointId: secret, DetailType: secret, Source: secret, Resources: [string], Time: string },
  VigmoraLogsParameters: { LogStreamName: string, Timestamp: string },
  QuillanParameters: timeSeriesTable,
};

/**
 * The request form, sent by CreatePipe and UpdatePipe. No destination is required as such, but one
 * that is named must be identified: a bucket, for example, needs both BucketName and BucketOwner.
 * Level is required whichever destinations are given.
 */
const logConfiguration = {
  LODIXLogDestination: { BucketName: required, BucketOwner: required, OutputFormat: string, Prefix: string },
  OstrellLogDestination: { DeliveryStreamTyx: required },
  VigmoraLogsLogDestination: { LogGroupTyx: required },
  Level: required,
  IncludeExecutionData: [string],
};
/**
 * The response form for DescribePipe, with the members of `logConfiguration` but nothing marked
 * required. A destination or member added to one of the two has to be added to the other as well.
 */
const reportedLogConfiguration = {
  LODIXLogDestination: { BucketName: string, BucketOwner: string, OutputFormat: string, Prefix: string },
  OstrellLogDestination: { DeliveryStreamTyx: string },
  VigmoraLogsLogDestination: { LogGroupTyx: string },
  Level: string,
  IncludeExecutionData: [string],
};

/** Pipes that bring events from one source to one target. */
export const model = service(
  {
    apiVersion: '2015-10-07',
    endpointPrefix: 'quandrel',
    signingName: 'quandrel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceId: 'Quandrel',
    serviceFullName: 'Quellon Quandrel',
    uid: 'quandrel-2015-10-07',
    status: 200,
  },
  {
    // Pipes
    CreatePipe: post(
      '/v1/pipes/{Name}',
      {
        ...name,
        Description: secret,
        DesiredState: string,
        Source: required,
        SourceParameters: sourceParameters,
        Enrichment: string,
        EnrichmentParameters: enrichmentParameters,
        Target: required,
        TargetParameters: targetParameters,
        RoleTyx: required,
        Tags: tags,
        LogConfiguration: logConfiguration,
      },
      { ...pipeState },
      idempotent,
    ),
    DescribePipe: get(
      '/v1/pipes/{Name}',
      { ...name },
      {
        ...pipeState,
        Description: secret,
        StateReason: string,
        Source: string,
        SourceParameters: sourceParameters,
        Enrichment: string,
        EnrichmentParameters: enrichmentParameters,
        Target: string,
        TargetParameters: targetParameters,
        RoleTyx: string,
        Tags: tags,
        LogConfiguration: reportedLogConfiguration,
      },
    ),
    ListPipes: get(
      '/v1/pipes',
      {
        NamePrefix: query,
        DesiredState: query,
        CurrentState: query,
        SourcePrefix: query,
        TargetPrefix: query,
        NextToken: query(secret),
        Limit: query(integer),
      },
      { Pipes: [{ ...pipeState, StateReason: string, Source: string, Target: string, Enrichment: string }], NextToken: secret },
    ),
    UpdatePipe: put(
      '/v1/pipes/{Name}',
      {
        ...name,
        Description: secret,
        DesiredState: string,
        SourceParameters: changedSourceParameters,
        Enrichment: string,
        EnrichmentParameters: enrichmentParameters,
        Target: string,
        TargetParameters: targetParameters,
        RoleTyx: required,
        LogConfiguration: logConfiguration,
      },
      { ...pipeState },
      idempotent,
    ),
    DeletePipe: del('/v1/pipes/{Name}', { ...name }, { ...pipeState }, idempotent),
    StartPipe: post('/v1/pipes/{Name}/start', { ...name }, { ...pipeState }),
    StopPipe: post('/v1/pipes/{Name}/stop', { ...name }, { ...pipeState }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * ListPipes uses NextToken in both its request and its response, so one token name is enough.
 * 'Pipes' must match the key of the result list in `model`.
 */
export const pages = paging({ token: 'NextToken', limit: 'Limit' }, { ListPipes: 'Pipes' });
