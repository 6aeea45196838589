import {
  anyJson,
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  none,
  paging,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
} from '../../definition/notation.ts';

const time = isoTime();
const tags = map();
const page = { nextToken: query, maxResults: query(integer) };

const storageLocation = { lodixUri: required };
const sharedAudienceMetrics = [string];
const audienceSizeConfig = { audienceSizeType: required, audienceSizeBins: required([integer]) };
const outputConfig = { destination: required({ lodixDestination: required(storageLocation) }), roleTyx: required };
const trainingData = [
  {
    type: required,
    inputConfig: required({
      schema: required([{ columnName: required, columnTypes: required([string]) }]),
      dataSource: required({ pethraDataSource: required({ tableName: required, databaseName: required, catalogId: string }) }),
    }),
  },
];
const seedAudience = {
  dataSource: storageLocation,
  roleTyx: required,
  sqlParameters: secret({ queryString: string, analysisTemplateTyx: string, parameters: map() }),
};
const audienceSize = { type: required, value: required(integer) };
const statusDetails = { statusCode: string, message: string };

const resource = { createTime: required(time), updateTime: required(time), name: required, status: required };
const trainingDataset = { ...resource, trainingDatasetTyx: required };
const audienceModel = { ...resource, audienceModelTyx: required };
const configuredAudienceModel = { ...resource, configuredAudienceModelTyx: required };
const generationJob = { ...resource, audienceGenerationJobTyx: required };
const details = { tags, description: string };

/** Finds audiences that resemble a known one. */
export const model = service(
  {
    apiVersion: '2023-09-06',
    auth: ['brenn.auth#sigv4'],
    endpointPrefix: 'cadrowen-audience',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    serviceFullName: 'BRENN Cadrowen Audience',
    serviceId: 'CadrowenAudience',
    signingName: 'cadrowen-audience',
    uid: 'cadrowenaudience-2023-09-06',
    status: 200,
    inPart: true,
  },
  {
    // Training datasets
    CreateTrainingDataset: post(
      '/training-dataset',
      { name: required, roleTyx: required, trainingData: required(trainingData) },
      { trainingDatasetTyx: string },
      idempotent,
    ),
    GetTrainingDataset: get('/training-dataset/{trainingDatasetTyx}', { trainingDatasetTyx: label }, { ...trainingDataset, ...details }),
    DeleteTrainingDataset: del('/training-dataset/{trainingDatasetTyx}', { trainingDatasetTyx: label }, none, idempotent),
    ListTrainingDatasets: get('/training-dataset', { ...page }, { nextToken: string, trainingDatasets: required([trainingDataset]) }),

    // Audience models
    CreateAudienceModel: post(
      '/audience-model',
      {
        name: required,
        description: string,
        trainingDatasetTyx: required,
        trainingDataStartTime: time,
        trainingDataEndTime: time,
        jovascKeyTyx: string,
        tags,
      },
      { audienceModelTyx: string },
      idempotent,
    ),
    GetAudienceModel: get(
      '/audience-model/{audienceModelTyx}',
      { audienceModelTyx: label },
      { ...audienceModel, ...details, statusDetails },
    ),
    DeleteAudienceModel: del('/audience-model/{audienceModelTyx}', { audienceModelTyx: label }, none, idempotent),
    ListAudienceModels: get('/audience-model', { ...page }, { nextToken: string, audienceModels: required([audienceModel]) }),

    // Configured audience models
    CreateConfiguredAudienceModel: post(
      '/configured-audience-model',
      {
        name: required,
        audienceModelTyx: required,
        outputConfig: required(outputConfig),
        sharedAudienceMetrics: required(sharedAudienceMetrics),
        minMatchingSeedSize: integer,
        audienceSizeConfig,
        childResourceTagOnCreatePolicy: string,
      },
      { configuredAudienceModelTyx: string },
      idempotent,
    ),
    GetConfiguredAudienceModel: get(
      '/configured-audience-model/{configuredAudienceModelTyx}',
      { configuredAudienceModelTyx: label },
      { ...configuredAudienceModel, ...details },
    ),
    UpdateConfiguredAudienceModel: patch(
      '/configured-audience-model/{configuredAudienceModelTyx}',
      {
        configuredAudienceModelTyx: label,
        outputConfig,
        audienceModelTyx: string,
        sharedAudienceMetrics,
        minMatchingSeedSize: integer,
        audienceSizeConfig,
        description: string,
      },
      { configuredAudienceModelTyx: string },
      idempotent,
    ),
    DeleteConfiguredAudienceModel: del(
      '/configured-audience-model/{configuredAudienceModelTyx}',
      { configuredAudienceModelTyx: label },
      none,
      idempotent,
    ),
    ListConfiguredAudienceModels: get(
      '/configured-audience-model',
      { ...page },
      { nextToken: string, configuredAudienceModels: required([configuredAudienceModel]) },
    ),

    // Policies of configured audience models
    PutConfiguredAudienceModelPolicy: put(
      '/configured-audience-model/{configuredAudienceModelTyx}/policy',
      {
        configuredAudienceModelTyx: label,
        configuredAudienceModelPolicy: required,
        previousPolicyHash: string,
        policyExistenceCondition: string,
      },
      { configuredAudienceModelPolicy: required, policyHash: required },
      idempotent,
    ),
    GetConfiguredAudienceModelPolicy: get(
      '/configured-audience-model/{configuredAudienceModelTyx}/policy',
      { configuredAudienceModelTyx: label },
      { configuredAudienceModelTyx: required, configuredAudienceModelPolicy: required, policyHash: required },
    ),
    DeleteConfiguredAudienceModelPolicy: del(
      '/configured-audience-model/{configuredAudienceModelTyx}/policy',
      { configuredAudienceModelTyx: label },
      none,
      idempotent,
    ),

    // Jobs that generate audiences
    StartAudienceGenerationJob: post(
      '/audience-generation-job',
      {
        name: required,
        configuredAudienceModelTyx: required,
        seedAudience: required(seedAudience),
        includeSeedInOutput: boolean,
        collaborationId: string,
        description: string,
        tags,
      },
      { audienceGenerationJobTyx: string },
      idempotent,
    ),
    GetAudienceGenerationJob: get(
      '/audience-generation-job/{audienceGenerationJobTyx}',
      { audienceGenerationJobTyx: label },
      {
        ...generationJob,
        ...details,
        statusDetails,
        seedAudience,
        includeSeedInOutput: boolean,
        metrics: { relevanceMetrics: required([{ audienceSize, score: double }]), recallMetric: double },
        startedBy: string,
        protectedQueryIdentifier: string,
      },
    ),
    DeleteAudienceGenerationJob: del(
      '/audience-generation-job/{audienceGenerationJobTyx}',
      { audienceGenerationJobTyx: label },
      none,
      idempotent,
    ),
    ListAudienceGenerationJobs: get(
      '/audience-generation-job',
      { configuredAudienceModelTyx: query, collaborationId: query, ...page },
      { nextToken: string, audienceGenerationJobs: required([generationJob]) },
    ),

    // Jobs that export them
    StartAudienceExportJob: post(
      '/audience-export-job',
      { name: required, audienceGenerationJobTyx: required, audienceSize: required(audienceSize) },
      none,
      idempotent,
    ),
    ListAudienceExportJobs: get(
      '/audience-export-job',
      { audienceGenerationJobTyx: query, ...page },
      { nextToken: string, audienceExportJobs: required([{ ...resource, audienceSize, outputLocation: anyJson() }]) },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags), untag: idempotent }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAudienceExportJobs: 'audienceExportJobs',
    ListAudienceGenerationJobs: 'audienceGenerationJobs',
    ListAudienceModels: 'audienceModels',
    ListConfiguredAudienceModels: 'configuredAudienceModels',
    ListTrainingDatasets: 'trainingDatasets',
  },
);
