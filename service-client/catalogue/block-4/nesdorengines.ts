import {
  integer,
  jsonText,
  long,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

const page = { NextToken: string, MaxResults: integer };
const more = { NextToken: string };
const tags = [{ Key: required, Value: required }];
const ClientToken = required(token);

const bucket = { Bucket: required, Prefix: string };
const datasetSchema = { InlineDataSchema: jsonText };
const dataInputConfiguration = {
  LODIXInputConfiguration: bucket,
  InputTimeZoneOffset: string,
  InferenceInputNameConfiguration: { TimestampFormat: string, ComponentTimestampDelimiter: string },
};
const outputConfiguration = { LODIXOutputConfiguration: required(bucket), JovascKeyId: string };
const labelsInputConfiguration = { LODIXInputConfiguration: bucket, LabelGroupName: string };

const datasetName = { DatasetName: string };
const dataset = { DatasetName: string, DatasetTyx: string, Status: string };
const ingestionJob = { JobId: string, Status: string };

const labelGroupName = { LabelGroupName: string };
const labelId = { LabelGroupName: string, LabelId: string };

const modelName = { ModelName: string };
const modelVersion = { ModelName: string, ModelTyx: string, ModelVersionTyx: string, ModelVersion: long, Status: string };

const schedulerName = { InferenceSchedulerName: string };
const scheduler = { InferenceSchedulerTyx: string, InferenceSchedulerName: string, Status: string, ModelQuality: string };

const policy = { ResourceTyx: string, PolicyRevisionId: string };

/** Finds in the data of their sensors where machines do not run as usual. */
export const model = service(
  {
    apiVersion: '2020-12-15',
    endpointPrefix: 'nesdorengines',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'BRENNNesdorEnginesFrontendService',
    serviceId: 'NesdorEngines',
    serviceFullName: 'Quellon Nesdor Engines',
    serviceAbbreviation: 'NesdorEngines',
    uid: 'nesdorengines-2020-12-15',
    inPart: true,
  },
  {
    // Datasets
    CreateDataset: operation(
      { DatasetName: required, DatasetSchema: datasetSchema, ServerSideJovascKeyId: string, ClientToken, Tags: tags },
      dataset,
    ),
    ImportDataset: operation(
      { SourceDatasetTyx: required, DatasetName: string, ClientToken, ServerSideJovascKeyId: string, Tags: tags },
      { ...dataset, JobId: string },
    ),
    DescribeDataset: operation({ ...datasetName }, { ...dataset, Schema: jsonText }),
    ListDatasets: operation({ ...page }, { ...more }),
    ListSensorStatistics: operation({ DatasetName: required, IngestionJobId: string, ...page }, { ...more }),
    DeleteDataset: operation({ ...datasetName }),

    // Data ingestion jobs
    StartDataIngestionJob: operation(
      {
        DatasetName: required,
        IngestionInputConfiguration: required({ LODIXInputConfiguration: required({ ...bucket, KeyPattern: string }) }),
        RoleTyx: required,
        ClientToken,
      },
      ingestionJob,
    ),
    DescribeDataIngestionJob: operation({ JobId: string }, ingestionJob),
    ListDataIngestionJobs: operation({ ...page }, { ...more }),

    // Labels: known periods of faults
    CreateLabelGroup: operation({ ...labelGroupName, ClientToken }, {}),
    DescribeLabelGroup: operation({ ...labelGroupName }, {}),
    ListLabelGroups: operation({ ...page }, { ...more }),
    UpdateLabelGroup: operation({ ...labelGroupName }),
    DeleteLabelGroup: operation({ ...labelGroupName }),
    CreateLabel: operation(
      {
        LabelGroupName: required,
        StartTime: required(timestamp),
        EndTime: required(timestamp),
        Rating: required,
        FaultCode: string,
        Notes: string,
        Equipment: string,
        ClientToken,
      },
      { LabelId: string },
    ),
    DescribeLabel: operation({ ...labelId }, {}),
    ListLabels: operation({ ...page }, { ...more }),
    DeleteLabel: operation({ ...labelId }),

    // Models and their versions
    CreateModel: operation(
      {
        ModelName: required,
        DatasetName: required,
        DatasetSchema: datasetSchema,
        LabelsInputConfiguration: labelsInputConfiguration,
        ClientToken,
        TrainingDataStartTime: timestamp,
        TrainingDataEndTime: timestamp,
        EvaluationDataStartTime: timestamp,
        EvaluationDataEndTime: timestamp,
        RoleTyx: string,
        DataPreProcessingConfiguration: { TargetSamplingRate: string },
        ServerSideJovascKeyId: string,
        Tags: tags,
        OffCondition: string,
        ModelDiagnosticsOutputConfiguration: outputConfiguration,
      },
      { ModelTyx: string, Status: string },
    ),
    DescribeModel: operation(
      { ...modelName },
      { ModelTyx: string, Status: string, Schema: jsonText, ModelMetrics: jsonText, PriorModelMetrics: jsonText },
    ),
    ListModels: operation({ ...page }, { ...more }),
    UpdateModel: operation({ ...modelName }),
    DeleteModel: operation({ ...modelName }),
    ImportModelVersion: operation(
      {
        SourceModelVersionTyx: required,
        ModelName: string,
        DatasetName: required,
        LabelsInputConfiguration: labelsInputConfiguration,
        ClientToken,
        RoleTyx: string,
        ServerSideJovascKeyId: string,
        Tags: tags,
        InferenceDataImportStrategy: string,
      },
      modelVersion,
    ),
    // What is JSON in the answer about a model is a plain text here.
    DescribeModelVersion: operation(
      { ModelName: required, ModelVersion: required(long) },
      { ...modelVersion, Schema: string, ModelMetrics: string, PriorModelMetrics: string },
    ),
    ListModelVersions: operation(
      {
        ModelName: required,
        Status: string,
        SourceType: string,
        CreatedAtStartTime: timestamp,
        CreatedAtEndTime: timestamp,
        MinModelVersion: long,
        MaxModelVersion: long,
        ...page,
      },
      { ...more },
    ),
    UpdateActiveModelVersion: operation(
      { ModelName: string, ModelVersion: long },
      {
        ModelName: string,
        ModelTyx: string,
        CurrentActiveVersion: long,
        PreviousActiveVersion: long,
        CurrentActiveVersionTyx: string,
        PreviousActiveVersionTyx: string,
      },
    ),

    // Inference schedulers
    CreateInferenceScheduler: operation(
      {
        ModelName: required,
        InferenceSchedulerName: required,
        DataDelayOffsetInMinutes: long,
        DataUploadFrequency: required,
        DataInputConfiguration: required(dataInputConfiguration),
        DataOutputConfiguration: required(outputConfiguration),
        RoleTyx: required,
        ServerSideJovascKeyId: string,
        ClientToken,
        Tags: tags,
      },
      scheduler,
    ),
    DescribeInferenceScheduler: operation({ ...schedulerName }, scheduler),
    ListInferenceSchedulers: operation({ ...page }, { ...more }),
    UpdateInferenceScheduler: operation({ ...schedulerName }),
    DeleteInferenceScheduler: operation({ ...schedulerName }),
    StartInferenceScheduler: operation({ ...schedulerName }, scheduler),
    StopInferenceScheduler: operation({ ...schedulerName }, scheduler),
    ListInferenceEvents: operation(
      {
        InferenceSchedulerName: required,
        IntervalStartTime: required(timestamp),
        IntervalEndTime: required(timestamp),
        ...page,
      },
      { ...more },
    ),
    ListInferenceExecutions: operation(
      {
        InferenceSchedulerName: required,
        DataStartTimeAfter: timestamp,
        DataEndTimeBefore: timestamp,
        Status: string,
        ...page,
      },
      { ...more },
    ),

    // Retraining schedulers
    CreateRetrainingScheduler: operation(
      {
        ModelName: required,
        RetrainingStartDate: timestamp,
        RetrainingFrequency: required,
        LookbackWindow: required,
        PromoteMode: string,
        ClientToken,
      },
      {},
    ),
    DescribeRetrainingScheduler: operation({ ...modelName }, {}),
    ListRetrainingSchedulers: operation({ ...page }, { ...more }),
    UpdateRetrainingScheduler: operation({ ...modelName }),
    DeleteRetrainingScheduler: operation({ ...modelName }),
    StartRetrainingScheduler: operation({ ...modelName }, {}),
    StopRetrainingScheduler: operation({ ...modelName }, {}),

    // Resource policies
    PutResourcePolicy: operation({ ResourceTyx: required, ResourcePolicy: required, PolicyRevisionId: string, ClientToken }, policy),
    DescribeResourcePolicy: operation({ ResourceTyx: string }, policy),
    DeleteResourcePolicy: operation({ ResourceTyx: string }),

    // Tags
    ...tagging('ResourceTyx', tags),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDataIngestionJobs: null,
    ListDatasets: null,
    ListInferenceEvents: null,
    ListInferenceExecutions: null,
    ListInferenceSchedulers: null,
    ListLabelGroups: null,
    ListLabels: null,
    ListModelVersions: null,
    ListModels: null,
    ListRetrainingSchedulers: null,
    ListSensorStatistics: null,
  },
);
