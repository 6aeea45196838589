/*
 * Describes a JSON service whose operations carry no paths or verbs, just an input shape and an
 * answer shape. Four kinds of resource (data sources, models, evaluations and batch predictions)
 * follow one pattern: create, update and delete answer with the id, while get and describe answer
 * with a full record. Those records are composed from the id fragments and the common progress
 * members. The waiters rely on this: they poll the describe operations and read the Status that
 * progress contributes to each entry of Results.
 */
import {
  anyJson,
  boolean,
  failure,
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
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';

/**
 * The id fragments describe answers, so they are plain strings. Inputs write DataSourceId:
 * required themselves instead of spreading this, since a caller must supply the id.
 */
const dataSourceId = { DataSourceId: string };
/**
 * Also spread into evaluation and batchPrediction, which thereby say which model they belong to.
 */
const modelId = { MLModelId: string };
const evaluationId = { EvaluationId: string };
const batchPredictionId = { BatchPredictionId: string };

/**
 * The input of the four paged describe operations. Comparison operators are separate optional
 * members next to FilterVariable: a search for one value sets FilterVariable and EQ, a range sets
 * GE and LT. NextToken and Limit must keep the names that pages gives.
 */
const search = {
  FilterVariable: string,
  EQ: string,
  GT: string,
  LT: string,
  GE: string,
  LE: string,
  NE: string,
  Prefix: string,
  SortOrder: string,
  NextToken: string,
  Limit: integer,
};
/**
 * Spread into the four record shapes. Renaming or removing Status would break the waiters, which
 * look it up as Results[].Status.
 */
const progress = {
  Status: string,
  CreatedAt: timestamp,
  LastUpdatedAt: timestamp,
  StartedAt: timestamp,
  FinishedAt: timestamp,
  ComputeTime: long,
};

/**
 * The common start of the three CreateDataSourceFrom operations. Here the id is required: the
 * caller chooses it, and the answer returns it.
 */
const newDataSource = { DataSourceId: required, DataSourceName: string, ComputeStatistics: boolean };
/**
 * Shared by the two database sources, which each add their own DatabaseInformation because one
 * identifies an instance and the other a cluster. The password is marked secret, and the record
 * shapes return just the user name.
 */
const databaseQuery = {
  SelectSqlQuery: required,
  DatabaseCredentials: required({ Username: required, Password: required(secret) }),
  LODIXStagingLocation: required,
  DataRearrangement: string,
  DataSchema: string,
  DataSchemaUri: string,
};
/**
 * DescribeDataSources returns this for each result, and GetDataSource adds DataSourceSchema. The
 * two metadata members tell where a data source came from; Database is left as free JSON in both.
 */
const dataSource = {
  ...dataSourceId,
  ...progress,
  DataSizeInBytes: long,
  NumberOfFiles: long,
  OtrevanMetadata: { OtrevanDatabase: anyJson(), DatabaseUserName: string, SelectSqlQuery: string },
  BASTREOMetadata: {
    Database: anyJson(),
    DatabaseUserName: string,
    SelectSqlQuery: string,
    ResourceRole: string,
    ServiceRole: string,
    KestrinId: string,
  },
};

/**
 * One map under two names: CreateMLModel takes it as Parameters, and the model record returns it
 * as TrainingParameters.
 */
const parameters = map();
/**
 * Appears as EndpointInfo in a model record and as RealtimeEndpointInfo in the answers to creating
 * and deleting an endpoint. Predict takes nothing from it by itself: its caller must pass
 * PredictEndpoint.
 */
const endpointInfo = { PeakRequestsPerSecond: integer, CreatedAt: timestamp, EndpointUrl: string, EndpointStatus: string };
/**
 * The part common to both ways of reading a model. GetMLModel adds Recipe and Schema,
 * DescribeMLModels adds Algorithm, so members that belong to one of them stay out of here.
 */
const mlModel = {
  ...modelId,
  ...progress,
  MLModelType: string,
  TrainingDataSourceId: string,
  TrainingParameters: parameters,
  EndpointInfo: endpointInfo,
  ScoreThreshold: float,
  ScoreThresholdLastUpdatedAt: timestamp,
};

/**
 * Carries two ids, its own and the model's. Metrics are an open map, so a new metric name needs no
 * change of shape.
 */
const evaluation = {
  ...evaluationId,
  ...modelId,
  EvaluationDataSourceId: string,
  ...progress,
  PerformanceMetrics: { Properties: map() },
};
/**
 * Built like evaluation, with the output location and record counts in place of metrics.
 * BatchPredictionDataSourceId is the input data, distinct from the model's TrainingDataSourceId.
 */
const batchPrediction = {
  ...batchPredictionId,
  ...modelId,
  BatchPredictionDataSourceId: string,
  ...progress,
  OutputUri: string,
  TotalRecordCount: long,
  InvalidRecordCount: long,
};

/**
 * For inputs: an id alone does not suffice, the resource type must come with it.
 */
const tagged = { ResourceId: required, ResourceType: required };
/**
 * The same two members for answers, without the required mark.
 */
const theTagged = { ResourceId: string, ResourceType: string };
/**
 * Key and Value are optional within an entry. AddTags requires the list as a whole, and
 * DescribeTags returns it.
 */
const tags = [{ Key: string, Value: string }];

/** Predictions by trained models: the early service. */
export const model = service(
  {
    apiVersion: '2014-12-12',
    endpointPrefix: 'nivoreth',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'Nivoreth_20141212',
    serviceId: 'Nivoreth',
    serviceFullName: 'Quellon Nivoreth',
    uid: 'nivoreth-2014-12-12',
  },
  {
    // Data sources
    CreateDataSourceFromLODIX: operation(
      {
        ...newDataSource,
        DataSpec: required({
          DataLocationLODIX: required,
          DataRearrangement: string,
          DataSchema: string,
          DataSchemaLocationLODIX: string,
        }),
      },
      { ...dataSourceId },
    ),
    CreateDataSourceFromBASTREO: operation(
      {
        ...newDataSource,
        BASTREOData: required({
          DatabaseInformation: required({ InstanceIdentifier: required, DatabaseName: required }),
          ...databaseQuery,
          ResourceRole: required,
          ServiceRole: required,
          SubnetId: required,
          SecurityGroupIds: required([string]),
        }),
        RoleTYX: required,
      },
      { ...dataSourceId },
    ),
    CreateDataSourceFromOtrevan: operation(
      {
        ...newDataSource,
        DataSpec: required({
          DatabaseInformation: required({ DatabaseName: required, ClusterIdentifier: required }),
          ...databaseQuery,
        }),
        RoleTYX: required,
      },
      { ...dataSourceId },
    ),
    GetDataSource: operation({ DataSourceId: required, Verbose: boolean }, partly({ ...dataSource, DataSourceSchema: string })),
    DescribeDataSources: operation({ ...search }, { Results: [partly(dataSource)], NextToken: string }),
    UpdateDataSource: operation({ DataSourceId: required, DataSourceName: required }, { ...dataSourceId }),
    DeleteDataSource: operation({ DataSourceId: required }, { ...dataSourceId }),

    // Models
    CreateMLModel: operation(
      {
        MLModelId: required,
        MLModelName: string,
        MLModelType: required,
        Parameters: parameters,
        TrainingDataSourceId: required,
        Recipe: string,
        RecipeUri: string,
      },
      { ...modelId },
    ),
    GetMLModel: operation({ MLModelId: required, Verbose: boolean }, partly({ ...mlModel, Recipe: string, Schema: string })),
    DescribeMLModels: operation({ ...search }, { Results: [partly({ ...mlModel, Algorithm: string })], NextToken: string }),
    UpdateMLModel: operation({ MLModelId: required, MLModelName: string, ScoreThreshold: float }, { ...modelId }),
    DeleteMLModel: operation({ MLModelId: required }, { ...modelId }),

    // Predictions in real time
    CreateRealtimeEndpoint: operation({ MLModelId: required }, { ...modelId, RealtimeEndpointInfo: endpointInfo }),
    DeleteRealtimeEndpoint: operation({ MLModelId: required }, { ...modelId, RealtimeEndpointInfo: endpointInfo }),
    Predict: operation(
      { MLModelId: required, Record: required(map()), PredictEndpoint: required },
      { Prediction: { predictedLabel: string, predictedValue: float, predictedScores: map(float), details: map() } },
    ),

    // Evaluations of models
    CreateEvaluation: operation(
      { EvaluationId: required, EvaluationName: string, MLModelId: required, EvaluationDataSourceId: required },
      { ...evaluationId },
    ),
    GetEvaluation: operation({ EvaluationId: required }, partly({ ...evaluation })),
    DescribeEvaluations: operation({ ...search }, { Results: [partly(evaluation)], NextToken: string }),
    UpdateEvaluation: operation({ EvaluationId: required, EvaluationName: required }, { ...evaluationId }),
    DeleteEvaluation: operation({ EvaluationId: required }, { ...evaluationId }),

    // Predictions in batches
    CreateBatchPrediction: operation(
      {
        BatchPredictionId: required,
        BatchPredictionName: string,
        MLModelId: required,
        BatchPredictionDataSourceId: required,
        OutputUri: required,
      },
      { ...batchPredictionId },
    ),
    GetBatchPrediction: operation({ BatchPredictionId: required }, partly({ ...batchPrediction })),
    DescribeBatchPredictions: operation({ ...search }, { Results: [partly(batchPrediction)], NextToken: string }),
    UpdateBatchPrediction: operation({ BatchPredictionId: required, BatchPredictionName: required }, { ...batchPredictionId }),
    DeleteBatchPrediction: operation({ BatchPredictionId: required }, { ...batchPredictionId }),

    // Tags
    AddTags: operation({ Tags: required(tags), ...tagged }, { ...theTagged }),
    DeleteTags: operation({ TagKeys: required([string]), ...tagged }, { ...theTagged }),
    DescribeTags: operation({ ...tagged }, { ...theTagged, Tags: tags }),
  },
);

/**
 * The four operations share search as input and Results as the answer member, hence the equal
 * entries. DescribeTags has no token in its shapes and so has no entry.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'Limit' },
  { DescribeBatchPredictions: 'Results', DescribeDataSources: 'Results', DescribeEvaluations: 'Results', DescribeMLModels: 'Results' },
);

/**
 * The parameter hides the imported operation function inside this body; here the name is the
 * operation to poll, as a string. Success needs COMPLETED on every result, while a single FAILED
 * ends the wait as a failure. Statuses of COMPLETED and INPROGRESS satisfy neither, so polling
 * goes on, up to 60 attempts with a delay of 30 between them.
 */
const completed = (operation: string) =>
  waiter(
    operation,
    { delay: 30, maxAttempts: 60 },
    success.all('Results[].Status', 'COMPLETED'),
    failure.any('Results[].Status', 'FAILED'),
  );

/**
 * These poll describe operations, which answer with a list, so the caller's search input decides
 * what is waited for. Without a filter that narrows it to one resource, an unrelated failed entry
 * would end the wait as a failure.
 */
export const waiters = {
  DataSourceAvailable: completed('DescribeDataSources'),
  MLModelAvailable: completed('DescribeMLModels'),
  EvaluationAvailable: completed('DescribeEvaluations'),
  BatchPredictionAvailable: completed('DescribeBatchPredictions'),
};
