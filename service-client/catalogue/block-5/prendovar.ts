/*
 * Builds the description of one service as plain data: field shapes are declared first, spread
 * into larger shapes, and then placed in the operations handed to `service`. Requests mark the
 * fields a caller must give with `required`, while result shapes mostly use plain types such as
 * `string` and `timestamp`. The constants are evaluated as the module loads, so a shape has to
 * stand above the shapes and operations that use it. Because they are shared, one edit reaches the
 * create, describe, list and update operations that spread them. `pages` then refers back to list
 * operations and their result fields by name.
 */
import {
  anyJson,
  boolean,
  double,
  idempotent,
  integer,
  type Members,
  map,
  none,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * These two names are repeated as `token` and `limit` in `pages` below, so a rename has to be made
 * in both places. `ListRecipes` spreads this directly because it also takes `recipeProvider` and
 * `domain`.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * Takes only the result shape, so operations built with it accept no request fields beyond the two
 * paging ones. `list({ schemas: [schema] })` gives the input `nextToken`, `maxResults` and the
 * output `schemas`, `nextToken`. Since `nextToken` comes after the spread, it would replace a
 * field of that name in `results`. The `const` type parameter keeps the exact literal types of the
 * argument.
 */
const list = <const Results extends Members>(results: Results) => operation({ ...page }, { ...results, nextToken: string }, idempotent);

/**
 * The array holds one element that describes an entry. The same constant goes to the create
 * operations and to `tagging` at the end, so a change here alters both.
 */
const tags = [{ tagKey: required, tagValue: required }];
/**
 * Kept apart from the name fields because recipes, solution versions, algorithms and feature
 * transformations spread it without `name` or `jobName`.
 */
const progress = { status: string, failureReason: string, creationDateTime: timestamp, lastUpdatedDateTime: timestamp };
/**
 * Adds `name` to the four progress fields. The shapes that spread it therefore carry five fields
 * besides their own identifier.
 */
const resource = { name: string, ...progress };
/**
 * Differs from `resource` only in calling its name field `jobName`, which matches the field that
 * the job create operations require.
 */
const job = { jobName: string, ...progress };

/**
 * `path` must be given wherever a place is given, while the key may be left out. Job inputs, job
 * outputs and metric output all share this shape, so a field added here appears in all three.
 */
const place = { path: required, jovascKeyTyx: string };
/**
 * Callers wrap this in `required(...)`, which marks the object itself and leaves `dataLocation` as
 * declared here. Import and deletion jobs both read from it.
 */
const dataSource = { dataLocation: string };
/**
 * Used by the dataset export job and, through `batchJob`, by both kinds of batch job. Each of them
 * marks it as required, so those requests need a destination with a `path`.
 */
const jobOutput = { lodixDataDestination: place };

/**
 * Describe and list return the same fields. `DescribeDatasetGroup` uses shorthand, `{ datasetGroup
 * }`, so renaming this constant would also rename the result field. The same holds for other
 * constants used in shorthand, such as `schema`, `recipe` and `metricAttribution`.
 */
const datasetGroup = { datasetGroupTyx: string, domain: string, ...resource };
/**
 * This is the result form only. The `schema` field in the `CreateSchema` request is a separate,
 * required input that does not use this constant.
 */
const schema = { schemaTyx: string, ...resource };
/**
 * Holds what a list entry shows. `DescribeDataset` spreads it and adds `latestDatasetUpdate` and
 * `trackingId`, so a field that belongs only in the detailed answer should go there instead.
 */
const dataset = { datasetTyx: string, ...resource };
/**
 * The constant is shorter than the result field, so `DescribeDatasetImportJob` spells out
 * `datasetImportJob: importJob`. Renaming the constant leaves the result field untouched.
 */
const importJob = { datasetImportJobTyx: string, ...job };
const exportJob = { datasetExportJobTyx: string, ...job };
/**
 * `DescribeDataDeletionJob` adds the integer `numDeleted` to these fields, while list entries go
 * without it.
 */
const deletionJob = { dataDeletionJobTyx: string, ...job };
/**
 * List entries leave out `trackingId`, which the create and describe results add. `PutEvents` in
 * the events service requires a field of that name.
 */
const eventTracker = { eventTrackerTyx: string, ...resource };

/**
 * Wrapped once more in `required` for `CreateFilter` and returned as it stands by
 * `DescribeFilter`, so the `secret` mark applies in both directions.
 */
const filterExpression = secret(string);
/**
 * Leaves out the expression, so a caller has to describe a filter to read it. The list result
 * names its field `Filters` with a capital F, unlike its neighbours, and `pages` must spell it the
 * same way.
 */
const filter = { filterTyx: string, ...resource };

/**
 * Serves as request and result: it is required on create, sent as `addMetrics` on update, and
 * returned by `ListMetricAttributionMetrics`. Removal takes plain strings in `removeMetrics`
 * instead of these entries.
 */
const metrics = [{ eventType: required, metricName: required, expression: required }];
/**
 * Create requires this object and update may leave it out. When it is sent, `roleTyx` is required
 * in either case.
 */
const metricsOutputConfig = { lodixDataDestination: place, roleTyx: required };
const metricAttribution = { metricAttributionTyx: string, ...resource };

/**
 * Built from `progress` rather than `resource`, so a recipe carries no `name` field here.
 */
const recipe = { recipeTyx: string, ...progress };

/**
 * One open map stands for two separate settings in `solutionConfig`. Narrowing it for one of them
 * would narrow the other too.
 */
const hyperParameters = map();
/**
 * Each map value is a list of strings, so one key can exclude several columns. Solutions and
 * recommenders share this shape.
 */
const trainingDataConfig = { excludedDatasetColumns: map([string]) };
/**
 * Kept separate because `UpdateSolution` accepts this part alone inside `solutionUpdateConfig`.
 * The other solution settings can be given only through `CreateSolution`.
 */
const autoTrainingConfig = { schedulingExpression: string };
/**
 * Nothing in it is marked required, and the create request may omit the whole object.
 * `DescribeSolution` returns the same shape, so each change affects both request and answer. The
 * two job limits under `hpoResourceConfig` are declared as strings, unlike integer counts such as
 * `numResults`, so callers pass `'10'` and not `10`.
 */
const solutionConfig = {
  eventValueThreshold: anyJson(),
  hpoConfig: {
    hpoObjective: { type: string, metricName: string, metricRegex: string },
    hpoResourceConfig: { maxNumberOfTrainingJobs: string, maxParallelTrainingJobs: string },
    algorithmHyperParameterRanges: {},
  },
  algorithmHyperParameters: hyperParameters,
  featureTransformationParameters: hyperParameters,
  autoMLConfig: { metricName: string, recipeList: [string] },
  optimizationObjective: { itemAttribute: string, objectiveSensitivity: anyJson() },
  trainingDataConfig,
  autoTrainingConfig,
};
/**
 * List entries use this as it is. `DescribeSolution` adds the full `solutionConfig`, which keeps
 * the listing small.
 */
const solution = { solutionTyx: string, ...resource };
/**
 * Has no `name` of its own, so `DescribeSolutionVersion` puts one in front of the spread and adds
 * the training hours and tuned parameters after it.
 */
const solutionVersion = { solutionVersionTyx: string, ...progress };

/**
 * Shared by campaigns, recommenders and batch inference jobs. All three use shorthand, so the
 * constant's name is also the field name in their requests.
 */
const itemExplorationConfig = map();
/**
 * Create and update take the same optional object. The provisioned minimum, `minProvisionedTPS`,
 * sits beside it in both requests, not inside it.
 */
const campaignConfig = {
  itemExplorationConfig,
  enableMetadataWithRecommendations: boolean,
  syncWithLatestSolutionVersion: boolean,
};
/**
 * `DescribeCampaign` adds `latestCampaignUpdate`, declared as free-form JSON, which list entries
 * do not carry.
 */
const campaign = { campaignTyx: string, ...resource };

/**
 * Optional on create but required on update, where it is the only thing besides the identifier
 * that a caller can send. Unlike campaigns, recommenders keep their minimum request rate inside
 * the config.
 */
const recommenderConfig = {
  itemExplorationConfig,
  minRecommendationRequestsPerSecond: integer,
  trainingDataConfig,
  enableMetadataWithRecommendations: boolean,
};
/**
 * The describe result adds the latest update and `modelMetrics`, a map of doubles. List entries
 * stop at these fields.
 */
const recommender = { recommenderTyx: string, ...resource };

/**
 * The whole request of `CreateBatchSegmentJob`, and the common part of `CreateBatchInferenceJob`,
 * which adds three fields of its own. A field meant for inference alone belongs in that operation,
 * or segment jobs will accept it too. Input and output both end in a `place`, under
 * `lodixDataSource` and `lodixDataDestination`.
 */
const batchJob = {
  jobName: required,
  solutionVersionTyx: required,
  filterTyx: string,
  numResults: integer,
  jobInput: required({ lodixDataSource: place }),
  jobOutput: required(jobOutput),
  roleTyx: required,
  tags,
};
/**
 * Describe and list return this same short form, so the settings sent in the create request do not
 * appear in either result.
 */
const inferenceJob = { batchInferenceJobTyx: string, ...job };
const segmentJob = { batchSegmentJobTyx: string, ...job };

/** Trains models that recommend, from a shop's own users, items and events, and keeps them ready. */
export const model = service(
  {
    apiVersion: '2018-05-22',
    endpointPrefix: 'prendovar',
    signingName: 'prendovar',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'QuellonPrendovar',
    serviceId: 'Prendovar',
    serviceFullName: 'Quellon Prendovar',
    uid: 'prendovar-2018-05-22',
    inPart: true,
  },
  {
    // Dataset groups
    CreateDatasetGroup: operation(
      { name: required, roleTyx: string, jovascKeyTyx: string, domain: string, tags },
      { datasetGroupTyx: string, domain: string },
    ),
    DescribeDatasetGroup: operation({ datasetGroupTyx: required }, { datasetGroup }, idempotent),
    ListDatasetGroups: list({ datasetGroups: [datasetGroup] }),
    DeleteDatasetGroup: operation({ datasetGroupTyx: required }, none, idempotent),

    // Schemas
    CreateSchema: operation({ name: required, schema: required, domain: string }, { schemaTyx: string }, idempotent),
    DescribeSchema: operation({ schemaTyx: required }, { schema }, idempotent),
    ListSchemas: list({ schemas: [schema] }),
    DeleteSchema: operation({ schemaTyx: required }, none, idempotent),

    // Datasets
    CreateDataset: operation(
      { name: required, schemaTyx: required, datasetGroupTyx: required, datasetType: required, tags },
      { datasetTyx: string },
      idempotent,
    ),
    DescribeDataset: operation(
      { datasetTyx: required },
      { dataset: { ...dataset, latestDatasetUpdate: anyJson(), trackingId: string } },
      idempotent,
    ),
    ListDatasets: list({ datasets: [dataset] }),
    UpdateDataset: operation({ datasetTyx: required, schemaTyx: required }, { datasetTyx: string }, idempotent),
    DeleteDataset: operation({ datasetTyx: required }, none, idempotent),

    // Jobs that bring data in and out, and delete it
    CreateDatasetImportJob: operation(
      {
        jobName: required,
        datasetTyx: required,
        dataSource: required(dataSource),
        roleTyx: required,
        tags,
        importMode: string,
        publishAttributionMetricsToLODIX: boolean,
      },
      { datasetImportJobTyx: string },
    ),
    DescribeDatasetImportJob: operation({ datasetImportJobTyx: required }, { datasetImportJob: importJob }, idempotent),
    ListDatasetImportJobs: list({ datasetImportJobs: [importJob] }),
    CreateDatasetExportJob: operation(
      {
        jobName: required,
        datasetTyx: required,
        ingestionMode: string,
        roleTyx: required,
        jobOutput: required(jobOutput),
        tags,
      },
      { datasetExportJobTyx: string },
      idempotent,
    ),
    DescribeDatasetExportJob: operation({ datasetExportJobTyx: required }, { datasetExportJob: exportJob }, idempotent),
    ListDatasetExportJobs: list({ datasetExportJobs: [exportJob] }),
    CreateDataDeletionJob: operation(
      {
        jobName: required,
        datasetGroupTyx: required,
        dataSource: required(dataSource),
        roleTyx: required,
        tags,
      },
      { dataDeletionJobTyx: string },
    ),
    DescribeDataDeletionJob: operation(
      { dataDeletionJobTyx: required },
      { dataDeletionJob: { ...deletionJob, numDeleted: integer } },
      idempotent,
    ),
    ListDataDeletionJobs: list({ dataDeletionJobs: [deletionJob] }),

    // Event trackers
    CreateEventTracker: operation(
      { name: required, datasetGroupTyx: required, tags },
      { eventTrackerTyx: string, trackingId: string },
      idempotent,
    ),
    DescribeEventTracker: operation({ eventTrackerTyx: required }, { eventTracker: { ...eventTracker, trackingId: string } }, idempotent),
    ListEventTrackers: list({ eventTrackers: [eventTracker] }),
    DeleteEventTracker: operation({ eventTrackerTyx: required }, none, idempotent),

    // Filters
    CreateFilter: operation(
      { name: required, datasetGroupTyx: required, filterExpression: required(filterExpression), tags },
      { filterTyx: string },
    ),
    DescribeFilter: operation({ filterTyx: required }, { filter: { ...filter, filterExpression } }, idempotent),
    ListFilters: list({ Filters: [filter] }),
    DeleteFilter: operation({ filterTyx: required }),

    // Metric attributions
    CreateMetricAttribution: operation(
      {
        name: required,
        datasetGroupTyx: required,
        metrics: required(metrics),
        metricsOutputConfig: required(metricsOutputConfig),
      },
      { metricAttributionTyx: string },
    ),
    DescribeMetricAttribution: operation({ metricAttributionTyx: required }, { metricAttribution }),
    ListMetricAttributions: list({ metricAttributions: [metricAttribution] }),
    ListMetricAttributionMetrics: list({ metrics }),
    UpdateMetricAttribution: operation(
      { addMetrics: metrics, removeMetrics: [string], metricsOutputConfig, metricAttributionTyx: string },
      { metricAttributionTyx: string },
    ),
    DeleteMetricAttribution: operation({ metricAttributionTyx: required }, none, idempotent),

    // Recipes, and what they are made of
    DescribeRecipe: operation({ recipeTyx: required }, { recipe }, idempotent),
    ListRecipes: operation({ recipeProvider: string, ...page, domain: string }, { recipes: [recipe], nextToken: string }, idempotent),
    DescribeAlgorithm: operation(
      { algorithmTyx: required },
      { algorithm: { algorithmTyx: string, algorithmImage: { name: string, dockerURI: required }, ...progress } },
      idempotent,
    ),
    DescribeFeatureTransformation: operation(
      { featureTransformationTyx: required },
      { featureTransformation: { featureTransformationTyx: string, ...progress } },
      idempotent,
    ),

    // Solutions
    CreateSolution: operation(
      {
        name: required,
        performHPO: boolean,
        performAutoML: boolean,
        performAutoTraining: boolean,
        recipeTyx: string,
        datasetGroupTyx: required,
        eventType: string,
        solutionConfig,
        tags,
      },
      { solutionTyx: string },
    ),
    DescribeSolution: operation({ solutionTyx: required }, { solution: { ...solution, solutionConfig } }, idempotent),
    ListSolutions: list({ solutions: [solution] }),
    UpdateSolution: operation(
      { solutionTyx: required, performAutoTraining: boolean, solutionUpdateConfig: { autoTrainingConfig } },
      { solutionTyx: string },
    ),
    DeleteSolution: operation({ solutionTyx: required }, none, idempotent),

    // Solution versions
    CreateSolutionVersion: operation({ name: string, solutionTyx: required, trainingMode: string, tags }, { solutionVersionTyx: string }),
    DescribeSolutionVersion: operation(
      { solutionVersionTyx: required },
      { solutionVersion: { name: string, ...solutionVersion, trainingHours: double, tunedHPOParams: anyJson() } },
      idempotent,
    ),
    GetSolutionMetrics: operation({ solutionVersionTyx: required }, { solutionVersionTyx: string, metrics: map(double) }),
    ListSolutionVersions: list({ solutionVersions: [solutionVersion] }),
    StopSolutionVersionCreation: operation({ solutionVersionTyx: required }, none, idempotent),

    // Campaigns
    CreateCampaign: operation(
      { name: required, solutionVersionTyx: required, minProvisionedTPS: integer, campaignConfig, tags },
      { campaignTyx: string },
      idempotent,
    ),
    DescribeCampaign: operation({ campaignTyx: required }, { campaign: { ...campaign, latestCampaignUpdate: anyJson() } }, idempotent),
    ListCampaigns: list({ campaigns: [campaign] }),
    UpdateCampaign: operation(
      { campaignTyx: required, solutionVersionTyx: string, minProvisionedTPS: integer, campaignConfig },
      { campaignTyx: string },
      idempotent,
    ),
    DeleteCampaign: operation({ campaignTyx: required }, none, idempotent),

    // Recommenders
    CreateRecommender: operation(
      { name: required, datasetGroupTyx: required, recipeTyx: required, recommenderConfig, tags },
      { recommenderTyx: string },
      idempotent,
    ),
    DescribeRecommender: operation(
      { recommenderTyx: required },
      { recommender: { ...recommender, latestRecommenderUpdate: anyJson(), modelMetrics: map(double) } },
      idempotent,
    ),
    ListRecommenders: list({ recommenders: [recommender] }),
    UpdateRecommender: operation(
      { recommenderTyx: required, recommenderConfig: required(recommenderConfig) },
      { recommenderTyx: string },
      idempotent,
    ),
    StartRecommender: operation({ recommenderTyx: required }, { recommenderTyx: string }, idempotent),
    StopRecommender: operation({ recommenderTyx: required }, { recommenderTyx: string }, idempotent),
    DeleteRecommender: operation({ recommenderTyx: required }, none, idempotent),

    // Batch jobs
    CreateBatchInferenceJob: operation(
      {
        ...batchJob,
        batchInferenceJobConfig: { itemExplorationConfig },
        batchInferenceJobMode: string,
        themeGenerationConfig: { fieldsForThemeGeneration: { itemName: required } },
      },
      { batchInferenceJobTyx: string },
    ),
    DescribeBatchInferenceJob: operation({ batchInferenceJobTyx: required }, { batchInferenceJob: inferenceJob }, idempotent),
    ListBatchInferenceJobs: list({ batchInferenceJobs: [inferenceJob] }),
    CreateBatchSegmentJob: operation({ ...batchJob }, { batchSegmentJobTyx: string }),
    DescribeBatchSegmentJob: operation({ batchSegmentJobTyx: required }, { batchSegmentJob: segmentJob }, idempotent),
    ListBatchSegmentJobs: list({ batchSegmentJobs: [segmentJob] }),

    // Tags
    ...tagging('resourceTyx', tags),
  },
);

/**
 * Pairs a list operation with the result field that holds its items, for example
 * `ListSolutionVersions` with `solutionVersions`. Both sides are plain strings that repeat names
 * from `model`, so a rename there has to be repeated here. `ListRecipes` can take part although it
 * is written out by hand, because it uses the same two paging names.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListBatchInferenceJobs: 'batchInferenceJobs',
    ListBatchSegmentJobs: 'batchSegmentJobs',
    ListCampaigns: 'campaigns',
    ListDatasetExportJobs: 'datasetExportJobs',
    ListDatasetGroups: 'datasetGroups',
    ListDatasetImportJobs: 'datasetImportJobs',
    ListDatasets: 'datasets',
    ListEventTrackers: 'eventTrackers',
    ListFilters: 'Filters',
    ListMetricAttributionMetrics: 'metrics',
    ListMetricAttributions: 'metricAttributions',
    ListRecipes: 'recipes',
    ListRecommenders: 'recommenders',
    ListSchemas: 'schemas',
    ListSolutionVersions: 'solutionVersions',
    ListSolutions: 'solutions',
  },
);
