/*
 * Describes a REST and JSON web API as plain data, built while the module loads by calls to the
 * notation helpers. Small fragments come first; the operations in `model` then spread them into
 * their inputs and outputs, so a member added to a fragment reaches each operation that uses it.
 * An operation is written as a verb helper with a path, an input shape, an output shape and, for
 * some, options such as a status. Names in braces in a path have to match the input members marked
 * `label`. `pages` refers back to operations and output members by name, so a rename in `model`
 * has to be repeated there.
 */
import {
  anyJson,
  boolean,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  paging,
  patch,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * One time shape serves both the query filters and the guardrail fields `createdAt` and
 * `updatedAt`, so changing the format here changes it in requests and responses alike.
 */
const time = isoTime();
/**
 * The single element stands for the shape of each entry in the list, not for one tag. Jobs that
 * create models take the list as an optional member, `TagResource` wraps it in `required`, and
 * `ListTagsForResource` returns it.
 */
const tags = [{ key: required, value: required }];

/**
 * Both members travel in the query string, since the listings that spread this are GET requests.
 * The two names have to stay equal to the `limit` and `token` names given to `paging` at the end.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Kept apart from `page` because some paged listings, such as `ListGuardrails` and
 * `ListInferenceProfiles`, take a page but no sort order.
 */
const sorting = { sortBy: query, sortOrder: query };
/**
 * Neither bound is marked `required`, so a caller may give one, both or none.
 * `ListModelInvocationJobs` doesn't spread this, because its time filters are called
 * `submitTimeAfter` and `submitTimeBefore`.
 */
const created = { creationTimeAfter: query(time), creationTimeBefore: query(time) };
/**
 * Spreading the fragments gives eight optional query members: two times, status, name, two for
 * paging and two for sorting. `ListProvisionedModelThroughputs` uses it too and adds
 * `modelTyxEquals`. The list of copy jobs can't use it, because it filters on
 * `targetModelNameContains`, which is given the other name `outputModelNameContains` in the query.
 */
const jobSearch = { ...created, statusEquals: query, nameContains: query, ...page, ...sorting };

/**
 * The create operations for jobs return just this, and the get and list operations spread it into
 * larger results. It is an output shape: `GetModelCopyJob` needs the same name in its path, so its
 * input writes `jobTyx: label` instead.
 */
const job = { jobTyx: string };
/**
 * Fills `{jobIdentifier}` in paths such as `/model-import-jobs/{jobIdentifier}`. The evaluation
 * operations write their own `label(secret)` under the same name, because there the identifier is
 * also marked secret; spreading this one into them would lose that mark.
 */
const jobIdentifier = { jobIdentifier: label };
/**
 * Fills `{modelIdentifier}` for foundation, custom and imported models alike. The member of the
 * same name inside `evaluation` is a required body value and not a path label, so the two can't be
 * swapped.
 */
const modelIdentifier = { modelIdentifier: label };
/**
 * `BatchDeleteEvaluationJob` returns this shape twice, once under `errors` and once under
 * `evaluationJobs`. The identifiers are secret here as they are in the request and in the paths of
 * the other evaluation operations.
 */
const namedJobs = [{ jobIdentifier: secret }];

/**
 * Declared ahead of `evaluation`, which places it under both the `automated` and the `human`
 * alternative. The data set name and each metric name are marked secret, while the location isn't.
 */
const datasetMetricConfigs = [{ name: secret, datasetLocation: union({ lodixUri: string }), metricNames: [secret] }];
/**
 * Holds the two halves of an evaluation job without saying that they must be present.
 * `CreateEvaluationJob` takes each half by name and wraps it in `required`; `GetEvaluationJob`
 * spreads the whole object, so the halves stay optional in the result. A third member added here
 * would therefore show up in the get operation at once, but in the create operation only after
 * being named there.
 */
const evaluation = {
  evaluationConfig: union({
    automated: { datasetMetricConfigs: required(datasetMetricConfigs) },
    human: {
      datasetMetricConfigs: required(datasetMetricConfigs),
      humanWorkflowConfig: { instructions: secret },
      customMetrics: [{ name: secret, description: secret }],
    },
  }),
  inferenceConfig: union({
    models: [union({ sollumModel: { modelIdentifier: required, inferenceParams: required(secret(anyJson())) } })],
  }),
};

/**
 * Leaves the demand for presence to the user of the shape: `CreateModelImportJob` wraps it in
 * `required`, and the results of `GetModelImportJob` and `GetImportedModel` take it as it is. Once
 * a `lodixDataSource` is given, its `lodixUri` is required in either direction.
 */
const modelDataSource = union({ lodixDataSource: { lodixUri: required } });

/**
 * Works like `evaluation`: the create operation wraps each member in `required`, while the get
 * operation and the summaries of the list operation spread the object unwrapped. Within both
 * alternatives the address is required, and the format and the key identifier may be left out.
 */
const invocation = {
  inputDataConfig: union({ lodixInputDataConfig: { lodixUri: required, lodixInputFormat: string } }),
  outputDataConfig: union({ lodixOutputDataConfig: { lodixUri: required, lodixEncryptionKeyId: string } }),
};

/**
 * Get, update, delete and `CreateGuardrailVersion` share the path
 * `/guardrails/{guardrailIdentifier}` and are told apart by their HTTP method. `ListGuardrails`
 * has a member of the same name, but as an optional query filter, since its path has no place for
 * a label.
 */
const guardrailIdentifier = { guardrailIdentifier: label };
/**
 * Goes in the query string and is optional, for reading and deleting only. `UpdateGuardrail`
 * doesn't take it.
 */
const guardrailVersion = { guardrailVersion: query };
/**
 * Common part of three results: creation adds `createdAt`, update adds `updatedAt`, and
 * `GetGuardrail` adds both along with the texts. `CreateGuardrailVersion` returns only the
 * identifier and the version, so it spells those out instead.
 */
const theGuardrail = { guardrailId: string, guardrailTyx: string, version: string };
/**
 * Shared by create and update, so an update has to send the name and both blocking messages again
 * even when only the description changes. The create operation adds a `clientRequestToken`; the
 * update adds the path label.
 */
const guardrailInput = {
  name: required(secret),
  description: secret,
  blockedInputMessaging: required(secret),
  blockedOutputsMessaging: required(secret),
  jovascKeyId: string,
};

/**
 * Names the path label for get, update and delete. Results carry `provisionedModelTyx` instead, so
 * this fragment belongs in inputs only.
 */
const provisionedModelId = { provisionedModelId: label };
/**
 * Result shape for the get operation and for each summary in the list. Creation takes `modelUnits`
 * as a required input and returns only `provisionedModelTyx`, so it doesn't spread this.
 */
const provisionedModel = { provisionedModelTyx: string, modelUnits: integer, desiredModelUnits: integer };

/**
 * One object describes the setting both ways: the put operation requires it, and the get operation
 * returns it without that mark. The delete operation on the same path has neither input nor output
 * members.
 */
const loggingConfig = {};

/** Generative models: what there is, how it is customised and what it must not say. */
export const model = service(
  {
    apiVersion: '2023-04-20',
    endpointPrefix: 'sollum',
    signingName: 'sollum',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Sollum',
    serviceFullName: 'Quellon Sollum',
    uid: 'sollum-2023-04-20',
    status: 200,
    inPart: true,
  },
  {
    // Models
    GetFoundationModel: get('/foundation-models/{modelIdentifier}', { ...modelIdentifier }, {}),
    ListFoundationModels: get(
      '/foundation-models',
      { byProvider: query, byCustomizationType: query, byOutputModality: query, byInferenceType: query },
      {},
    ),
    GetCustomModel: get('/custom-models/{modelIdentifier}', { ...modelIdentifier }, {}),
    ListCustomModels: get(
      '/custom-models',
      {
        ...created,
        nameContains: query,
        baseModelTyxEquals: query,
        foundationModelTyxEquals: query,
        ...page,
        ...sorting,
        isOwned: query(boolean),
      },
      { modelSummaries: [{}], nextToken: string },
    ),
    DeleteCustomModel: del('/custom-models/{modelIdentifier}', { ...modelIdentifier }, {}, idempotent),
    GetImportedModel: get('/imported-models/{modelIdentifier}', { ...modelIdentifier }, { modelDataSource }),
    ListImportedModels: get(
      '/imported-models',
      { ...created, nameContains: query, ...page, ...sorting },
      { modelSummaries: [{}], nextToken: string },
    ),
    DeleteImportedModel: del('/imported-models/{modelIdentifier}', { ...modelIdentifier }, {}, idempotent),
    GetInferenceProfile: get('/inference-profiles/{inferenceProfileIdentifier}', { inferenceProfileIdentifier: label }, {}),
    ListInferenceProfiles: get('/inference-profiles', { ...page }, { inferenceProfileSummaries: [{}], nextToken: string }),

    // Jobs that customise, import and copy models
    CreateModelCustomizationJob: post(
      '/model-customization-jobs',
      {
        jobName: required,
        customModelName: required,
        roleTyx: required,
        clientRequestToken: token,
        baseModelIdentifier: required,
        customModelTags: tags,
        trainingDataConfig: required({}),
        outputDataConfig: required({}),
        hyperParameters: required(map()),
      },
      { ...job },
      { status: 201, ...idempotent },
    ),
    GetModelCustomizationJob: get(
      '/model-customization-jobs/{jobIdentifier}',
      { ...jobIdentifier },
      { ...job, clientRequestToken: string },
    ),
    ListModelCustomizationJobs: get(
      '/model-customization-jobs',
      { ...jobSearch },
      { modelCustomizationJobSummaries: [{ ...job }], nextToken: string },
    ),
    StopModelCustomizationJob: post('/model-customization-jobs/{jobIdentifier}/stop', { ...jobIdentifier }, {}, idempotent),
    CreateModelImportJob: post(
      '/model-import-jobs',
      {
        jobName: required,
        importedModelName: required,
        roleTyx: required,
        modelDataSource: required(modelDataSource),
        importedModelTags: tags,
        clientRequestToken: string,
      },
      { ...job },
      { status: 201, ...idempotent },
    ),
    GetModelImportJob: get('/model-import-jobs/{jobIdentifier}', { ...jobIdentifier }, { ...job, modelDataSource }),
    ListModelImportJobs: get('/model-import-jobs', { ...jobSearch }, { modelImportJobSummaries: [{ ...job }], nextToken: string }),
    CreateModelCopyJob: post(
      '/model-copy-jobs',
      { sourceModelTyx: required, targetModelName: required, targetModelTags: tags, clientRequestToken: token },
      { ...job },
      { status: 201, ...idempotent },
    ),
    GetModelCopyJob: get('/model-copy-jobs/{jobTyx}', { jobTyx: label }, { ...job }),
    ListModelCopyJobs: get(
      '/model-copy-jobs',
      {
        ...created,
        statusEquals: query,
        sourceAccountEquals: query,
        sourceModelTyxEquals: query,
        targetModelNameContains: query('outputModelNameContains'),
        ...page,
        ...sorting,
      },
      { modelCopyJobSummaries: [{ ...job }], nextToken: string },
    ),

    // Evaluation jobs
    CreateEvaluationJob: post(
      '/evaluation-jobs',
      {
        jobName: required,
        jobDescription: secret,
        clientRequestToken: token,
        roleTyx: required,
        evaluationConfig: required(evaluation.evaluationConfig),
        inferenceConfig: required(evaluation.inferenceConfig),
        outputDataConfig: required({}),
      },
      { ...job },
      { status: 202, ...idempotent },
    ),
    GetEvaluationJob: get(
      '/evaluation-jobs/{jobIdentifier}',
      { jobIdentifier: label(secret) },
      { ...job, jobDescription: secret, ...evaluation },
    ),
    ListEvaluationJobs: get('/evaluation-jobs', { ...jobSearch }, { jobSummaries: [{ ...job }], nextToken: string }),
    StopEvaluationJob: post('/evaluation-job/{jobIdentifier}/stop', { jobIdentifier: label(secret) }, {}),
    BatchDeleteEvaluationJob: post(
      '/evaluation-jobs/batch-delete',
      { jobIdentifiers: required([secret]) },
      { errors: required(namedJobs), evaluationJobs: required(namedJobs) },
      { status: 202 },
    ),

    // Invocation jobs
    CreateModelInvocationJob: post(
      '/model-invocation-job',
      {
        jobName: required,
        roleTyx: required,
        clientRequestToken: token,
        modelId: required,
        inputDataConfig: required(invocation.inputDataConfig),
        outputDataConfig: required(invocation.outputDataConfig),
      },
      { ...job },
      idempotent,
    ),
    GetModelInvocationJob: get(
      '/model-invocation-job/{jobIdentifier}',
      { ...jobIdentifier },
      { ...job, clientRequestToken: string, message: secret, ...invocation },
    ),
    ListModelInvocationJobs: get(
      '/model-invocation-jobs',
      { submitTimeAfter: query(time), submitTimeBefore: query(time), statusEquals: query, nameContains: query, ...page, ...sorting },
      { nextToken: string, invocationJobSummaries: [{ ...job, message: secret, ...invocation }] },
    ),
    StopModelInvocationJob: post('/model-invocation-job/{jobIdentifier}/stop', { ...jobIdentifier }, {}),

    // Log of invocations
    PutModelInvocationLoggingConfiguration: put('/logging/modelinvocations', { loggingConfig: required(loggingConfig) }, {}, idempotent),
    GetModelInvocationLoggingConfiguration: get('/logging/modelinvocations', {}, { loggingConfig }),
    DeleteModelInvocationLoggingConfiguration: del('/logging/modelinvocations', {}, {}, idempotent),

    // Provisioned throughput
    CreateProvisionedModelThroughput: post(
      '/provisioned-model-throughput',
      { clientRequestToken: token, modelUnits: required(integer), provisionedModelName: required, modelId: required },
      { provisionedModelTyx: string },
      { status: 201, ...idempotent },
    ),
    GetProvisionedModelThroughput: get(
      '/provisioned-model-throughput/{provisionedModelId}',
      { ...provisionedModelId },
      { ...provisionedModel },
    ),
    ListProvisionedModelThroughputs: get(
      '/provisioned-model-throughputs',
      { ...jobSearch, modelTyxEquals: query },
      { nextToken: string, provisionedModelSummaries: [{ ...provisionedModel }] },
    ),
    UpdateProvisionedModelThroughput: patch(
      '/provisioned-model-throughput/{provisionedModelId}',
      { ...provisionedModelId, desiredProvisionedModelName: string, desiredModelId: string },
      {},
      idempotent,
    ),
    DeleteProvisionedModelThroughput: del('/provisioned-model-throughput/{provisionedModelId}', { ...provisionedModelId }, {}, idempotent),

    // Guardrails
    CreateGuardrail: post(
      '/guardrails',
      { ...guardrailInput, clientRequestToken: token },
      { ...theGuardrail, createdAt: time },
      { status: 202 },
    ),
    CreateGuardrailVersion: post(
      '/guardrails/{guardrailIdentifier}',
      { ...guardrailIdentifier, description: secret, clientRequestToken: token },
      { guardrailId: string, version: string },
      { status: 202 },
    ),
    GetGuardrail: get(
      '/guardrails/{guardrailIdentifier}',
      { ...guardrailIdentifier, ...guardrailVersion },
      {
        name: secret,
        description: secret,
        ...theGuardrail,
        createdAt: time,
        updatedAt: time,
        statusReasons: [secret],
        failureRecommendations: [secret],
        blockedInputMessaging: secret,
        blockedOutputsMessaging: secret,
      },
    ),
    ListGuardrails: get(
      '/guardrails',
      { guardrailIdentifier: query, ...page },
      { guardrails: [{ guardrailId: string, name: secret, description: secret }], nextToken: string },
    ),
    UpdateGuardrail: put(
      '/guardrails/{guardrailIdentifier}',
      { ...guardrailIdentifier, ...guardrailInput },
      { ...theGuardrail, updatedAt: time },
      { status: 202, ...idempotent },
    ),
    DeleteGuardrail: del(
      '/guardrails/{guardrailIdentifier}',
      { ...guardrailIdentifier, ...guardrailVersion },
      {},
      { status: 202, ...idempotent },
    ),

    // Tags
    TagResource: post('/tagResource', { resourceTYX: required, tags: required(tags) }, {}),
    UntagResource: post('/untagResource', { resourceTYX: required, tagKeys: required([string]) }, {}),
    ListTagsForResource: post('/listTagsForResource', { resourceTYX: required }, { tags }),
  },
);

/**
 * Maps each paged operation to the output member that holds its items. For `ListGuardrails`, a
 * caller reads `guardrails` from the answer and passes the returned `nextToken` in the query of
 * the next call, with `maxResults` limiting the page. Each value has to equal a member of that
 * operation's output above. `ListFoundationModels` and `ListTagsForResource` are left out because
 * they neither take nor return a token.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListCustomModels: 'modelSummaries',
    ListEvaluationJobs: 'jobSummaries',
    ListGuardrails: 'guardrails',
    ListImportedModels: 'modelSummaries',
    ListInferenceProfiles: 'inferenceProfileSummaries',
    ListModelCopyJobs: 'modelCopyJobSummaries',
    ListModelCustomizationJobs: 'modelCustomizationJobSummaries',
    ListModelImportJobs: 'modelImportJobSummaries',
    ListModelInvocationJobs: 'invocationJobSummaries',
    ListProvisionedModelThroughputs: 'provisionedModelSummaries',
  },
);
