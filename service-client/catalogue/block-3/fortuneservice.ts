/*
 * Describes a JSON service as data: each operation gives an input shape, an output shape and, for
 * many, an idempotent mark. Most resources follow one cycle: a create call returns an identifier,
 * which describe and delete then take as their required input and which list calls return in
 * summaries. Create operations carry no idempotent mark, while describe, delete and list
 * operations do. Shared fragments are spread to place their members at the same level, or named as
 * a value to nest them, and that difference decides the structure of a message. The constants are
 * evaluated as the module loads, so each must stand above its first use.
 */
import {
  boolean,
  deprecated,
  double,
  idempotent,
  integer,
  long,
  type Members,
  map,
  none,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Unlike a REST query, these members are part of the input body. Only ListDatasets and
 * ListDatasetGroups use this form without filters.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Filters as a whole may be left out, but each filter sent needs its key, value and condition.
 */
const filteredPage = { ...page, Filters: [{ Key: required, Value: required, Condition: required }] };

/**
 * Builds a list operation from its result member alone, adding the filtered page input, the
 * NextToken output and the idempotent mark. NextToken comes after the spread, so it would replace
 * a member of that name in results. The const type parameter keeps the exact literal types of the
 * argument, so the caller need not write as const. Lists without filters, and
 * ListMonitorEvaluations with its extra required input, are written out with operation instead.
 */
const list = <const Results extends Members>(results: Results) =>
  operation({ ...filteredPage }, { ...results, NextToken: string }, idempotent);

/**
 * Kept as one constant so that a key carries the secret mark both in a tag and in the TagKeys of
 * UntagResource.
 */
const tagKey = secret();
/**
 * A tag needs both key and value, and both are marked secret. The list is separate from its
 * wrapper so that TagResource can make it required.
 */
const tagList = [{ Key: required(tagKey), Value: required(secret) }];
/**
 * Meant for spreading: it adds an optional Tags member to a create call, and it is the whole
 * output of ListTagsForResource.
 */
const tags = { Tags: tagList };

/**
 * Spread into descriptions and summaries. DescribeWhatIfForecastExport writes the two members out,
 * because another member stands between them there.
 */
const times = { CreationTime: timestamp, LastModificationTime: timestamp };
/**
 * The state of a resource with its times. Some outputs write Status and Message themselves and
 * spread times alone, as the monitor does, whose summary has no Message.
 */
const progress = { Status: string, Message: string, ...times };
/**
 * Spread only into describe outputs, so the list summaries do not carry an estimate. Monitors have
 * a differently named member for their evaluations.
 */
const remainingTime = { EstimatedTimeRemainingInMinutes: long };

/**
 * Where data is read from or written to. The inner LodixConfig is required, so an empty place is
 * not valid even where the place itself is optional. Path and role must be given, the key need not
 * be.
 */
const place = { LodixConfig: required({ Path: required, RoleTyx: required, JOVASCKeyTyx: string }) };
/**
 * Optional wherever it is used, but when given it needs both members. In a place, by contrast, the
 * key is optional beside the required role.
 */
const encryptionConfig = { RoleTyx: required, JOVASCKeyTyx: required };
/**
 * Attributes is not marked required, so required(schema) in CreateDataset demands the structure
 * and not the list inside it. An attribute entry likewise has no required member.
 */
const schema = { Attributes: [{ AttributeName: string, AttributeType: string }] };

/**
 * Common tail of the four create calls for exports. Only Destination is required; Tags and Format
 * may be left out. The calls add a name and the identifier of what is exported.
 */
const newExport = { Destination: required(place), ...tags, Format: string };
/** The last members of a finished or running export. */
const exported = { Destination: place, Message: string, Status: string, ...times, Format: string };
/**
 * Summary form of an export, used by the four export lists. It holds the same members as the
 * described form except Format.
 */
const listedExport = { Destination: place, ...progress };

/**
 * Input fragment with the identifier required. Outputs write the same member as a plain string
 * instead of spreading this.
 */
const datasetTyx = { DatasetTyx: required };
/**
 * Left without a required mark so that each use can decide: optional when a group is created,
 * required when it is updated.
 */
const datasetTyxs = [string];
/**
 * Besides the group operations, this is spread into both predictor configurations, which makes the
 * group required inside them.
 */
const datasetGroupTyx = { DatasetGroupTyx: required };
/**
 * Identifies a job in describe and delete. The import job is created with the dataset identifier
 * instead, and returns this one.
 */
const importJobTyx = { DatasetImportJobTyx: required };
/**
 * Statistics of one field; DescribeDatasetImportJob returns a map of them. Each of the four counts
 * appears twice, as an integer and again as a long under a name ending in Long. Min and Max are
 * strings, while Avg and Stddev are doubles.
 */
const fieldStatistics = {
  Count: integer,
  CountDistinct: integer,
  CountNull: integer,
  CountNan: integer,
  Min: string,
  Max: string,
  Avg: double,
  Stddev: double,
  CountLong: long,
  CountDistinctLong: long,
  CountNullLong: long,
  CountNanLong: long,
};

/**
 * Serves predictors from both create calls, since CreatePredictor and CreateAutoPredictor each
 * return a PredictorTyx. Describing has two operations, but deletion has only DeletePredictor. It
 * is also a required input when a forecast or a backtest export is created.
 */
const predictorTyx = { PredictorTyx: required };
/**
 * Can be given for a predictor and again for a forecast. CreateWhatIfForecast does not take it,
 * although DescribeWhatIfForecast returns it.
 */
const forecastTypes = [string];
/**
 * Sits inside FeaturizationConfig for CreatePredictor, but at the top level for
 * CreateAutoPredictor.
 */
const forecastDimensions = [string];
/**
 * The two names differ in case, Backtest and BackTest, and callers must match each exactly.
 */
const evaluationParameters = { NumberOfBacktestWindows: integer, BackTestWindowOffset: integer };
/**
 * Ranges are split by kind. A categorical one lists its values, while continuous and integer ones
 * give bounds as doubles or integers. Each kind may be omitted, but a numeric range needs a name
 * and both bounds; ScalingType is optional. For instance, an integer range from 1 to 8 is sent
 * with MinValue 1 and MaxValue 8.
 */
const hpoConfig = {
  ParameterRanges: {
    CategoricalParameterRanges: [{ Name: required, Values: required([string]) }],
    ContinuousParameterRanges: [{ Name: required, MaxValue: required(double), MinValue: required(double), ScalingType: string }],
    IntegerParameterRanges: [{ Name: required, MaxValue: required(integer), MinValue: required(integer), ScalingType: string }],
  },
};
/**
 * Because the dataset group is required here and CreatePredictor requires this structure, no call
 * to CreatePredictor is complete without a group. Supplementary features are optional, each with
 * both name and value.
 */
const inputDataConfig = { ...datasetGroupTyx, SupplementaryFeatures: [{ Name: required, Value: required }] };
/**
 * ForecastFrequency is required here, and CreatePredictor requires the structure, so the frequency
 * is always needed there. CreateAutoPredictor takes it as an optional top-level member. Each
 * featurization names one attribute and may hold a list of methods, each with a required name and
 * optional parameters.
 */
const featurizationConfig = {
  ForecastFrequency: required,
  ForecastDimensions: forecastDimensions,
  Featurizations: [
    {
      AttributeName: required,
      FeaturizationPipeline: [{ FeaturizationMethodName: required, FeaturizationMethodParameters: map() }],
    },
  ],
};
/**
 * Open map, so the model itself does not restrict which parameters may be named.
 */
const trainingParameters = map();
/**
 * Counterpart of InputDataConfig for CreateAutoPredictor, where it is optional; if given, it must
 * name the dataset group. Transformations maps to single values, while the Configuration of an
 * additional dataset maps each key to a list of strings.
 */
const dataConfig = {
  ...datasetGroupTyx,
  AttributeConfigs: [{ AttributeName: required, Transformations: required(map()) }],
  AdditionalDatasets: [{ Name: required, Configuration: map([string]) }],
};
/**
 * Month and DayOfWeek are strings, DayOfMonth and Hour are integers. No member is required and the
 * shape does not tie them together, so it does not show which combinations are accepted.
 */
const timeAlignmentBoundary = { Month: string, DayOfMonth: integer, DayOfWeek: string, Hour: integer };
/**
 * Output only. CreateAutoPredictor takes the reference as a bare ReferencePredictorTyx, and the
 * description and the predictor list return it as this pair with a state.
 */
const referencePredictorSummary = { Tyx: string, State: string };
/**
 * Shared start and end of a test window. DescribePredictor adds status and message to it,
 * GetAccuracyMetrics adds the item count, evaluation type and metrics.
 */
const testWindow = { TestWindowStart: timestamp, TestWindowEnd: timestamp };
/**
 * Results for one test window. The outer RMSE remains in the shape but is marked deprecated; the
 * values by forecast type are in ErrorMetrics, which has its own RMSE. Quantile losses come as a
 * list, one loss beside each quantile, and their average as a single number.
 */
const metrics = {
  RMSE: deprecated(double, 'This property is deprecated, please refer to ErrorMetrics for both RMSE and WAPE'),
  WeightedQuantileLosses: [{ Quantile: double, LossValue: double }],
  ErrorMetrics: [{ ForecastType: string, WAPE: double, RMSE: double, MASE: double, MAPE: double }],
  AverageWeightedQuantileLoss: double,
};
/**
 * Identifies the export in describe and delete. Creating it takes the predictor identifier
 * instead.
 */
const backtestExportJobTyx = { PredictorBacktestExportJobTyx: required };

/**
 * Identifier for operations not bound to one kind of resource: tagging, stopping, resuming and
 * deleting a tree, and also creating a monitor or an explainability. The model does not state
 * which kinds each of them accepts.
 */
const resourceTyx = { ResourceTyx: required };
/**
 * ListMonitorEvaluations spreads this beside the filtered page, so evaluations are listed for one
 * monitor at a time.
 */
const monitorTyx = { MonitorTyx: required };

/**
 * Besides describe and delete, it names the source forecast when a forecast export or a what-if
 * analysis is created.
 */
const forecastTyx = { ForecastTyx: required };
/**
 * Used by forecasts and what-if analyses, in both input and output. None of the outer members is
 * required, but a DataSource that is given must hold its LodixConfig. The place is nested under
 * DataSource here, unlike in timeSeriesChanges.
 */
const timeSeriesSelector = { TimeSeriesIdentifiers: { DataSource: place, Schema: schema, Format: string } };
/**
 * Returned when the export is created, then used to describe or delete it.
 */
const forecastExportJobTyx = { ForecastExportJobTyx: required };

/**
 * Identifies an explainability in describe and delete, and is the required source when one is
 * exported.
 */
const explainabilityTyx = { ExplainabilityTyx: required };
/**
 * Both granularities must be chosen on creation. The same shape is returned by the description and
 * the list.
 */
const explainabilityConfig = { TimeSeriesGranularity: required, TimePointGranularity: required };
/**
 * Names the export itself, distinct from the explainability it was made from.
 */
const explainabilityExportTyx = { ExplainabilityExportTyx: required };

/**
 * Middle link of a chain: an analysis is created from a forecast, and what-if forecasts are
 * created from the analysis by this identifier.
 */
const whatIfAnalysisTyx = { WhatIfAnalysisTyx: required };
/**
 * Names a single what-if forecast for describe and delete. The export takes a list of them
 * instead.
 */
const whatIfForecastTyx = { WhatIfForecastTyx: required };
/**
 * Spread at the top level of CreateWhatIfForecast and of its description. Changes can be given as
 * transformations or as replacement data, and neither is required. An action, if given, needs
 * attribute, operation and number, and each condition needs all three of its members. The place is
 * spread, not nested, so LodixConfig lies directly beside Schema, which is required here.
 */
const timeSeriesChanges = {
  TimeSeriesTransformations: [
    {
      Action: { AttributeName: required, Operation: required, Value: required(double) },
      TimeSeriesConditions: [{ AttributeName: required, AttributeValue: required, Condition: required }],
    },
  ],
  TimeSeriesReplacementsDataSource: { ...place, Schema: required(schema), Format: string, TimestampFormat: string },
};
/**
 * Required when the export is created, plain in its description and list, so one export can cover
 * several what-if forecasts.
 */
const whatIfForecastTyxs = [string];
/**
 * Identifies the whole export in describe and delete, however many forecasts it covers.
 */
const whatIfForecastExportTyx = { WhatIfForecastExportTyx: required };

/** Forecasts of time series from the user's own data. */
export const model = service(
  {
    apiVersion: '2018-06-26',
    endpointPrefix: 'fortune',
    signingName: 'fortune',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'QuellonFortune',
    serviceId: 'fortune',
    serviceFullName: 'Quellon Fortune Service',
    uid: 'fortune-2018-06-26',
  },
  {
    // Datasets
    CreateDataset: operation(
      {
        DatasetName: required,
        Domain: required,
        DatasetType: required,
        DataFrequency: string,
        Schema: required(schema),
        EncryptionConfig: encryptionConfig,
        ...tags,
      },
      { DatasetTyx: string },
    ),
    DescribeDataset: operation(
      { ...datasetTyx },
      {
        DatasetTyx: string,
        DatasetName: string,
        Domain: string,
        DatasetType: string,
        DataFrequency: string,
        Schema: schema,
        EncryptionConfig: encryptionConfig,
        Status: string,
        ...times,
      },
      idempotent,
    ),
    DeleteDataset: operation({ ...datasetTyx }, none, idempotent),
    ListDatasets: operation(
      { ...page },
      { Datasets: [{ DatasetTyx: string, DatasetName: string, DatasetType: string, Domain: string, ...times }], NextToken: string },
      idempotent,
    ),

    // Dataset groups
    CreateDatasetGroup: operation(
      { DatasetGroupName: required, Domain: required, DatasetTyxs: datasetTyxs, ...tags },
      { DatasetGroupTyx: string },
    ),
    DescribeDatasetGroup: operation(
      { ...datasetGroupTyx },
      {
        DatasetGroupName: string,
        DatasetGroupTyx: string,
        DatasetTyxs: datasetTyxs,
        Domain: string,
        Status: string,
        ...times,
      },
      idempotent,
    ),
    UpdateDatasetGroup: operation({ ...datasetGroupTyx, DatasetTyxs: required(datasetTyxs) }, {}, idempotent),
    DeleteDatasetGroup: operation({ ...datasetGroupTyx }, none, idempotent),
    ListDatasetGroups: operation(
      { ...page },
      { DatasetGroups: [{ DatasetGroupTyx: string, DatasetGroupName: string, ...times }], NextToken: string },
      idempotent,
    ),

    // Import of data
    CreateDatasetImportJob: operation(
      {
        DatasetImportJobName: required,
        ...datasetTyx,
        DataSource: required(place),
        TimestampFormat: string,
        TimeZone: string,
        UseGeolocationForTimeZone: boolean,
        GeolocationFormat: string,
        ...tags,
        Format: string,
        ImportMode: string,
      },
      { DatasetImportJobTyx: string },
    ),
    DescribeDatasetImportJob: operation(
      { ...importJobTyx },
      {
        DatasetImportJobName: string,
        DatasetImportJobTyx: string,
        DatasetTyx: string,
        TimestampFormat: string,
        TimeZone: string,
        UseGeolocationForTimeZone: boolean,
        GeolocationFormat: string,
        DataSource: place,
        ...remainingTime,
        FieldStatistics: map(fieldStatistics),
        DataSize: double,
        ...progress,
        Format: string,
        ImportMode: string,
      },
      idempotent,
    ),
    DeleteDatasetImportJob: operation({ ...importJobTyx }, none, idempotent),
    ListDatasetImportJobs: list({
      DatasetImportJobs: [
        { DatasetImportJobTyx: string, DatasetImportJobName: string, DataSource: place, ...progress, ImportMode: string },
      ],
    }),

    // Predictors
    CreatePredictor: operation(
      {
        PredictorName: required,
        AlgorithmTyx: string,
        ForecastHorizon: required(integer),
        ForecastTypes: forecastTypes,
        PerformAutoML: boolean,
        AutoMLOverrideStrategy: string,
        PerformHPO: boolean,
        TrainingParameters: trainingParameters,
        EvaluationParameters: evaluationParameters,
        HPOConfig: hpoConfig,
        InputDataConfig: required(inputDataConfig),
        FeaturizationConfig: required(featurizationConfig),
        EncryptionConfig: encryptionConfig,
        ...tags,
        OptimizationMetric: string,
      },
      { PredictorTyx: string },
    ),
    DescribePredictor: operation(
      { ...predictorTyx },
      {
        PredictorTyx: string,
        PredictorName: string,
        AlgorithmTyx: string,
        AutoMLAlgorithmTyxs: [string],
        ForecastHorizon: integer,
        ForecastTypes: forecastTypes,
        PerformAutoML: boolean,
        AutoMLOverrideStrategy: string,
        PerformHPO: boolean,
        TrainingParameters: trainingParameters,
        EvaluationParameters: evaluationParameters,
        HPOConfig: hpoConfig,
        InputDataConfig: inputDataConfig,
        FeaturizationConfig: featurizationConfig,
        EncryptionConfig: encryptionConfig,
        PredictorExecutionDetails: {
          PredictorExecutions: [{ AlgorithmTyx: string, TestWindows: [{ ...testWindow, Status: string, Message: string }] }],
        },
        ...remainingTime,
        IsAutoPredictor: boolean,
        DatasetImportJobTyxs: [string],
        ...progress,
        OptimizationMetric: string,
      },
      idempotent,
    ),
    CreateAutoPredictor: operation(
      {
        PredictorName: required,
        ForecastHorizon: integer,
        ForecastTypes: forecastTypes,
        ForecastDimensions: forecastDimensions,
        ForecastFrequency: string,
        DataConfig: dataConfig,
        EncryptionConfig: encryptionConfig,
        ReferencePredictorTyx: string,
        OptimizationMetric: string,
        ExplainPredictor: boolean,
        ...tags,
        MonitorConfig: { MonitorName: required },
        TimeAlignmentBoundary: timeAlignmentBoundary,
      },
      { PredictorTyx: string },
    ),
    DescribeAutoPredictor: operation(
      { ...predictorTyx },
      {
        PredictorTyx: string,
        PredictorName: string,
        ForecastHorizon: integer,
        ForecastTypes: forecastTypes,
        ForecastFrequency: string,
        ForecastDimensions: forecastDimensions,
        DatasetImportJobTyxs: [string],
        DataConfig: dataConfig,
        EncryptionConfig: encryptionConfig,
        ReferencePredictorSummary: referencePredictorSummary,
        ...remainingTime,
        ...progress,
        OptimizationMetric: string,
        ExplainabilityInfo: { ExplainabilityTyx: string, Status: string },
        MonitorInfo: { MonitorTyx: string, Status: string },
        TimeAlignmentBoundary: timeAlignmentBoundary,
      },
      idempotent,
    ),
    DeletePredictor: operation({ ...predictorTyx }, none, idempotent),
    ListPredictors: list({
      Predictors: [
        {
          PredictorTyx: string,
          PredictorName: string,
          DatasetGroupTyx: string,
          IsAutoPredictor: boolean,
          ReferencePredictorSummary: referencePredictorSummary,
          ...progress,
        },
      ],
    }),
    GetAccuracyMetrics: operation(
      { ...predictorTyx },
      {
        PredictorEvaluationResults: [
          { AlgorithmTyx: string, TestWindows: [{ ...testWindow, ItemCount: integer, EvaluationType: string, Metrics: metrics }] },
        ],
        IsAutoPredictor: boolean,
        AutoMLOverrideStrategy: string,
        OptimizationMetric: string,
      },
      idempotent,
    ),

    // Export of backtests
    CreatePredictorBacktestExportJob: operation(
      { PredictorBacktestExportJobName: required, ...predictorTyx, ...newExport },
      { PredictorBacktestExportJobTyx: string },
    ),
    DescribePredictorBacktestExportJob: operation(
      { ...backtestExportJobTyx },
      { PredictorBacktestExportJobTyx: string, PredictorBacktestExportJobName: string, PredictorTyx: string, ...exported },
      idempotent,
    ),
    DeletePredictorBacktestExportJob: operation({ ...backtestExportJobTyx }, none, idempotent),
    ListPredictorBacktestExportJobs: list({
      PredictorBacktestExportJobs: [{ PredictorBacktestExportJobTyx: string, PredictorBacktestExportJobName: string, ...listedExport }],
    }),

    // Monitors of predictors
    CreateMonitor: operation({ MonitorName: required, ...resourceTyx, ...tags }, { MonitorTyx: string }),
    DescribeMonitor: operation(
      { ...monitorTyx },
      {
        MonitorName: string,
        MonitorTyx: string,
        ResourceTyx: string,
        Status: string,
        LastEvaluationTime: timestamp,
        LastEvaluationState: string,
        Baseline: { PredictorBaseline: { BaselineMetrics: [{ Name: string, Value: double }] } },
        Message: string,
        ...times,
        EstimatedEvaluationTimeRemainingInMinutes: long,
      },
      idempotent,
    ),
    DeleteMonitor: operation({ ...monitorTyx }, none, idempotent),
    ListMonitors: list({ Monitors: [{ MonitorTyx: string, MonitorName: string, ResourceTyx: string, Status: string, ...times }] }),
    ListMonitorEvaluations: operation(
      { ...filteredPage, ...monitorTyx },
      {
        NextToken: string,
        PredictorMonitorEvaluations: [
          {
            ResourceTyx: string,
            MonitorTyx: string,
            EvaluationTime: timestamp,
            EvaluationState: string,
            WindowStartDatetime: timestamp,
            WindowEndDatetime: timestamp,
            PredictorEvent: { Detail: string, Datetime: timestamp },
            MonitorDataSource: { DatasetImportJobTyx: string, ForecastTyx: string, PredictorTyx: string },
            MetricResults: [{ MetricName: string, MetricValue: double }],
            NumItemsEvaluated: long,
            Message: string,
          },
        ],
      },
      idempotent,
    ),

    // Forecasts
    CreateForecast: operation(
      { ForecastName: required, ...predictorTyx, ForecastTypes: forecastTypes, ...tags, TimeSeriesSelector: timeSeriesSelector },
      { ForecastTyx: string },
    ),
    DescribeForecast: operation(
      { ...forecastTyx },
      {
        ForecastTyx: string,
        ForecastName: string,
        ForecastTypes: forecastTypes,
        PredictorTyx: string,
        DatasetGroupTyx: string,
        ...remainingTime,
        ...progress,
        TimeSeriesSelector: timeSeriesSelector,
      },
      idempotent,
    ),
    DeleteForecast: operation({ ...forecastTyx }, none, idempotent),
    ListForecasts: list({
      Forecasts: [
        {
          ForecastTyx: string,
          ForecastName: string,
          PredictorTyx: string,
          CreatedUsingAutoPredictor: boolean,
          DatasetGroupTyx: string,
          ...progress,
        },
      ],
    }),

    // Export of forecasts
    CreateForecastExportJob: operation({ ForecastExportJobName: required, ...forecastTyx, ...newExport }, { ForecastExportJobTyx: string }),
    DescribeForecastExportJob: operation(
      { ...forecastExportJobTyx },
      { ForecastExportJobTyx: string, ForecastExportJobName: string, ForecastTyx: string, ...exported },
      idempotent,
    ),
    DeleteForecastExportJob: operation({ ...forecastExportJobTyx }, none, idempotent),
    ListForecastExportJobs: list({
      ForecastExportJobs: [{ ForecastExportJobTyx: string, ForecastExportJobName: string, ...listedExport }],
    }),

    // Explanations: what a forecast depends on
    CreateExplainability: operation(
      {
        ExplainabilityName: required,
        ...resourceTyx,
        ExplainabilityConfig: required(explainabilityConfig),
        DataSource: place,
        Schema: schema,
        EnableVisualization: boolean,
        StartDateTime: string,
        EndDateTime: string,
        ...tags,
      },
      { ExplainabilityTyx: string },
    ),
    DescribeExplainability: operation(
      { ...explainabilityTyx },
      {
        ExplainabilityTyx: string,
        ExplainabilityName: string,
        ResourceTyx: string,
        ExplainabilityConfig: explainabilityConfig,
        EnableVisualization: boolean,
        DataSource: place,
        Schema: schema,
        StartDateTime: string,
        EndDateTime: string,
        ...remainingTime,
        Message: string,
        Status: string,
        ...times,
      },
      idempotent,
    ),
    DeleteExplainability: operation({ ...explainabilityTyx }, none, idempotent),
    ListExplainabilities: list({
      Explainabilities: [
        {
          ExplainabilityTyx: string,
          ExplainabilityName: string,
          ResourceTyx: string,
          ExplainabilityConfig: explainabilityConfig,
          ...progress,
        },
      ],
    }),

    // Export of explanations
    CreateExplainabilityExport: operation(
      { ExplainabilityExportName: required, ...explainabilityTyx, ...newExport },
      { ExplainabilityExportTyx: string },
    ),
    DescribeExplainabilityExport: operation(
      { ...explainabilityExportTyx },
      { ExplainabilityExportTyx: string, ExplainabilityExportName: string, ExplainabilityTyx: string, ...exported },
      idempotent,
    ),
    DeleteExplainabilityExport: operation({ ...explainabilityExportTyx }, none, idempotent),
    ListExplainabilityExports: list({
      ExplainabilityExports: [{ ExplainabilityExportTyx: string, ExplainabilityExportName: string, ...listedExport }],
    }),

    // What-if analyses
    CreateWhatIfAnalysis: operation(
      { WhatIfAnalysisName: required, ...forecastTyx, TimeSeriesSelector: timeSeriesSelector, ...tags },
      { WhatIfAnalysisTyx: string },
    ),
    DescribeWhatIfAnalysis: operation(
      { ...whatIfAnalysisTyx },
      {
        WhatIfAnalysisName: string,
        WhatIfAnalysisTyx: string,
        ForecastTyx: string,
        ...remainingTime,
        ...progress,
        TimeSeriesSelector: timeSeriesSelector,
      },
      idempotent,
    ),
    DeleteWhatIfAnalysis: operation({ ...whatIfAnalysisTyx }, none, idempotent),
    ListWhatIfAnalyses: list({
      WhatIfAnalyses: [{ WhatIfAnalysisTyx: string, WhatIfAnalysisName: string, ForecastTyx: string, ...progress }],
    }),

    // What-if forecasts
    CreateWhatIfForecast: operation(
      { WhatIfForecastName: required, ...whatIfAnalysisTyx, ...timeSeriesChanges, ...tags },
      { WhatIfForecastTyx: string },
    ),
    DescribeWhatIfForecast: operation(
      { ...whatIfForecastTyx },
      {
        WhatIfForecastName: string,
        WhatIfForecastTyx: string,
        WhatIfAnalysisTyx: string,
        ...remainingTime,
        ...progress,
        ...timeSeriesChanges,
        ForecastTypes: forecastTypes,
      },
      idempotent,
    ),
    DeleteWhatIfForecast: operation({ ...whatIfForecastTyx }, none, idempotent),
    ListWhatIfForecasts: list({
      WhatIfForecasts: [{ WhatIfForecastTyx: string, WhatIfForecastName: string, WhatIfAnalysisTyx: string, ...progress }],
    }),

    // Export of what-if forecasts
    CreateWhatIfForecastExport: operation(
      { WhatIfForecastExportName: required, WhatIfForecastTyxs: required(whatIfForecastTyxs), ...newExport },
      { WhatIfForecastExportTyx: string },
    ),
    DescribeWhatIfForecastExport: operation(
      { ...whatIfForecastExportTyx },
      {
        WhatIfForecastExportTyx: string,
        WhatIfForecastExportName: string,
        WhatIfForecastTyxs: whatIfForecastTyxs,
        Destination: place,
        Message: string,
        Status: string,
        CreationTime: timestamp,
        ...remainingTime,
        LastModificationTime: timestamp,
        Format: string,
      },
      idempotent,
    ),
    DeleteWhatIfForecastExport: operation({ ...whatIfForecastExportTyx }, none, idempotent),
    ListWhatIfForecastExports: list({
      WhatIfForecastExports: [
        {
          WhatIfForecastExportTyx: string,
          WhatIfForecastTyxs: whatIfForecastTyxs,
          WhatIfForecastExportName: string,
          ...listedExport,
        },
      ],
    }),

    // Any resource
    StopResource: operation({ ...resourceTyx }, none, idempotent),
    ResumeResource: operation({ ...resourceTyx }, none, idempotent),
    DeleteResourceTree: operation({ ...resourceTyx }, none, idempotent),
    TagResource: operation({ ...resourceTyx, Tags: required(tagList) }, {}),
    UntagResource: operation({ ...resourceTyx, TagKeys: required([tagKey]) }, {}),
    ListTagsForResource: operation({ ...resourceTyx }, { ...tags }),
  },
);

/**
 * Maps each paged operation to the output member that holds its items, so a value must equal the
 * key used in the model. The names cannot simply be derived from the operation:
 * ListMonitorEvaluations returns PredictorMonitorEvaluations. The table is kept by hand, and a
 * list operation added to the model needs its own entry here. ListTagsForResource has no token and
 * so does not appear.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDatasetGroups: 'DatasetGroups',
    ListDatasetImportJobs: 'DatasetImportJobs',
    ListDatasets: 'Datasets',
    ListExplainabilities: 'Explainabilities',
    ListExplainabilityExports: 'ExplainabilityExports',
    ListForecastExportJobs: 'ForecastExportJobs',
    ListForecasts: 'Forecasts',
    ListMonitorEvaluations: 'PredictorMonitorEvaluations',
    ListMonitors: 'Monitors',
    ListPredictorBacktestExportJobs: 'PredictorBacktestExportJobs',
    ListPredictors: 'Predictors',
    ListWhatIfAnalyses: 'WhatIfAnalyses',
    ListWhatIfForecastExports: 'WhatIfForecastExports',
    ListWhatIfForecasts: 'WhatIfForecasts',
  },
);
