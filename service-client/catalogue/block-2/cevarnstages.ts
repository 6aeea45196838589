/*
 * Describes a JSON-protocol service for release pipelines: their definitions and executions,
 * control over stages, action types, jobs for workers, and webhooks. Nested shapes are assembled
 * from the bottom up, with artifacts and conditions going into a stage and stages into a pipeline.
 * That pipeline shape is both the input of create and update and part of what create, get and
 * update return. Workers follow a fixed path through the job operations: poll, acknowledge with
 * the nonce, then report success or failure. Account workers and partner workers have separate
 * operations for this but share the job data and result shapes.
 */
import {
  anyJson,
  boolean,
  integer,
  map,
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

/**
 * Lower-case key and value, used in inputs and answers alike. UntagResource takes only the keys,
 * as plain strings.
 */
const tags = [{ key: required, value: required }];
/**
 * Spread into inputs that page in the usual way. ListActionTypes writes out nextToken alone
 * because it takes no limit, and ListWebhooks writes out both because it capitalises them.
 */
const page = { nextToken: string, maxResults: integer };

/**
 * The four parts identify a type together. GetActionType spreads them to the top level of its
 * input, while others nest them under actionTypeId or id. Creating or deleting a custom type
 * leaves out owner.
 */
const actionTypeId = { category: required, owner: required, provider: required, version: required };
/**
 * Both bounds are required, so a fixed number is given twice: exactly one artifact is a minimum of
 * 1 and a maximum of 1. Inputs and outputs have separate pairs.
 */
const artifactDetails = { minimumCount: required(integer), maximumCount: required(integer) };
/**
 * Not shared with the urls of declaredActionType, because the first member there is
 * configurationUrl and not thirdPartyConfigurationUrl.
 */
const typeSettings = {
  thirdPartyConfigurationUrl: string,
  entityUrlTemplate: string,
  executionUrlTemplate: string,
  revisionUrlTemplate: string,
};
/**
 * Here required and secret are also names of members. As property keys they don't shadow the
 * imported markers, so the second member is one called required whose boolean value has to be
 * present. CreateCustomActionType takes the list under this constant's own name, and
 * customActionType returns it as actionConfigurationProperties.
 */
const configurationProperties = [
  {
    name: required,
    required: required(boolean),
    key: required(boolean),
    secret: required(boolean),
    queryable: boolean,
    description: string,
    type: string,
  },
];
/**
 * What CreateCustomActionType and ListActionTypes return. GetActionType and UpdateActionType work
 * with declaredActionType, so an entry from the listing can't be handed to an update unchanged.
 */
const customActionType = {
  id: required(actionTypeId),
  settings: typeSettings,
  actionConfigurationProperties: configurationProperties,
  inputArtifactDetails: required(artifactDetails),
  outputArtifactDetails: required(artifactDetails),
};
/**
 * Properties are stated differently from those of customActionType: optional here has the opposite
 * sense of required there, so a property with required true corresponds to optional false, and
 * noEcho stands where the other has secret. UpdateActionType takes this whole shape, so the
 * executor, the id and both pairs of artifact bounds have to be sent even to change the
 * description.
 */
const declaredActionType = {
  description: string,
  executor: required({
    configuration: required({
      tovaskExecutorConfiguration: { tovaskFunctionTyx: required },
      jobWorkerExecutorConfiguration: { pollingAccounts: [string], pollingServicePrincipals: [string] },
    }),
    type: required,
    policyStatementsTemplate: string,
    jobTimeout: integer,
  }),
  id: required(actionTypeId),
  inputArtifactDetails: required(artifactDetails),
  outputArtifactDetails: required(artifactDetails),
  permissions: { allowedAccounts: required([string]) },
  properties: [
    {
      name: required,
      optional: required(boolean),
      key: required(boolean),
      noEcho: required(boolean),
      queryable: boolean,
      description: string,
    },
  ],
  urls: { configurationUrl: string, entityUrlTemplate: string, executionUrlTemplate: string, revisionUrlTemplate: string },
};

/**
 * Optional both in an artifact store and in the data of a job, but once given it needs its id and
 * its type.
 */
const encryptionKey = { id: required, type: required };
/**
 * Used on its own and as the value type of the artifactStores map, so both ways of giving stores
 * keep the same rules.
 */
const artifactStore = { type: required, location: required, encryptionKey };
/**
 * Names only, for actions and rules alike. The artifacts a worker receives have locations and use
 * jobArtifacts instead.
 */
const inputArtifacts = [{ name: required }];
/**
 * The rule type is written out instead of reusing actionTypeId, because owner and version are
 * optional for a rule and required for an action.
 */
const conditions = [
  {
    result: string,
    rules: [
      {
        name: required,
        ruleTypeId: required({ category: required, owner: string, provider: required, version: string }),
        configuration: map(),
        inputArtifacts,
        roleTyx: string,
        region: string,
        timeoutInMinutes: integer,
      },
    ],
  },
];
/**
 * For onSuccess and beforeEntry, which carry nothing but conditions and so require them. In
 * onFailure they are optional, as it can consist of a result alone.
 */
const wantedConditions = { conditions: required(conditions) };
/**
 * Actions are required, while blockers and the three condition members may be left out. Each
 * action can set its own roleTyx and region, separately from the required roleTyx of the pipeline.
 */
const stage = {
  name: required,
  blockers: [{ name: required, type: required }],
  actions: required([
    {
      name: required,
      actionTypeId: required(actionTypeId),
      runOrder: integer,
      configuration: map(),
      outputArtifacts: [{ name: required }],
      inputArtifacts,
      roleTyx: string,
      region: string,
      namespace: string,
      timeoutInMinutes: integer,
    },
  ]),
  onFailure: { result: string, conditions },
  onSuccess: wantedConditions,
  beforeEntry: wantedConditions,
};
/**
 * Either list may be given without the other. Pushes filter by tags, branches and file paths, pull
 * requests by the last two only.
 */
const patterns = { includes: [string], excludes: [string] };
/**
 * The same shape goes in and comes back, so the result of GetPipeline can be edited and passed to
 * UpdatePipeline. The metadata that GetPipeline returns sits beside the pipeline, not in it, and
 * has no place in the update. Stores can be given as a single artifactStore or as a map of them,
 * and the shape itself requires neither.
 */
const pipeline = {
  name: required,
  roleTyx: required,
  artifactStore,
  artifactStores: map(artifactStore),
  stages: required([stage]),
  version: integer,
  executionMode: string,
  pipelineType: string,
  variables: [{ name: required, defaultValue: string, description: string }],
  triggers: [
    {
      providerType: required,
      gitConfiguration: required({
        sourceActionName: required,
        push: [{ tags: patterns, branches: patterns, filePaths: patterns }],
        pullRequest: [{ events: anyJson(), branches: patterns, filePaths: patterns }],
      }),
    },
  ],
};

/**
 * Used for the inputs and the outputs of a job. Much of it is optional, but a lodixLocation has to
 * have both its bucket and its key.
 */
const jobArtifacts = [
  {
    name: string,
    revision: string,
    location: { type: string, lodixLocation: { bucketName: required, objectKey: required } },
  },
];
/**
 * Shared by account and partner jobs, so a change affects both kinds of worker. The shorthand
 * members actionTypeId and encryptionKey are optional here, even though polling requires the
 * former. The credentials are marked secret as a whole and again member by member, so the marking
 * still holds for a single value taken out of the group.
 */
const jobData = {
  actionTypeId,
  actionConfiguration: { configuration: map() },
  pipelineContext: {
    pipelineName: string,
    stage: { name: string },
    action: { name: string, actionExecutionId: string },
    pipelineTyx: string,
    pipelineExecutionId: string,
  },
  inputArtifacts: jobArtifacts,
  outputArtifacts: jobArtifacts,
  artifactCredentials: secret({
    accessKeyId: required(secret),
    secretAccessKey: required(secret),
    sessionToken: required(secret),
  }),
  continuationToken: string,
  encryptionKey,
};
/**
 * Spread beside jobId into both success reports. The account version adds outputVariables and the
 * partner version clientToken. The continuationToken has the same name as the one in jobData,
 * which lets a worker's token be found again in the data of a job.
 */
const jobSuccess = {
  currentRevision: { revision: required, changeIdentifier: required, created: timestamp, revisionSummary: string },
  continuationToken: string,
  executionDetails: { summary: string, externalExecutionId: string, percentComplete: integer },
};
/**
 * Here externalExecutionId sits at the top level, whereas a success report nests it in
 * executionDetails. A failure always needs both a type and a message.
 */
const failureDetails = { type: required, message: required, externalExecutionId: string };

/**
 * The configuration object is required although neither of its members is, so a webhook that needs
 * no settings still sends an empty one. Its members are capitalised, unlike the rest of the
 * definition, and have to stay that way.
 */
const webhookDefinition = {
  name: required,
  targetPipeline: required,
  targetAction: required,
  filters: required([{ jsonPath: required, matchEquals: string }]),
  authentication: required,
  authenticationConfiguration: required({ AllowedIPRange: string, SecretToken: string }),
};
/**
 * Wraps the definition instead of extending it: PutWebhook takes the definition directly as
 * webhook, but in its answer the name is found at webhook.definition.name. ListWebhooks returns
 * the same wrapped form.
 */
const webhook = {
  definition: required(webhookDefinition),
  url: required,
  errorMessage: string,
  errorCode: string,
  lastTriggered: timestamp,
  tyx: string,
  tags,
};

/** Pipelines that carry a change through stages and actions to its release. */
export const model = service(
  {
    apiVersion: '2015-07-09',
    endpointPrefix: 'cevarnstages',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'CevarnStages',
    serviceFullName: 'BRENN CevarnStages',
    serviceId: 'CevarnStages',
    targetPrefix: 'CevarnStages_20150709',
    uid: 'cevarnstages-2015-07-09',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Pipelines
    CreatePipeline: operation({ pipeline: required(pipeline), tags }, { pipeline, tags }),
    GetPipeline: operation(
      { name: required, version: integer },
      { pipeline, metadata: { pipelineTyx: string, created: timestamp, updated: timestamp, pollingDisabledAt: timestamp } },
    ),
    GetPipelineState: operation({ name: required }, partly({})),
    ListPipelines: operation({ ...page }, { pipelines: [partly({ name: string })], nextToken: string }),
    UpdatePipeline: operation({ pipeline: required(pipeline) }, { pipeline }),
    DeletePipeline: operation({ name: required }),

    // Executions of a pipeline
    StartPipelineExecution: operation(
      {
        name: required,
        variables: [{ name: required, value: required }],
        clientRequestToken: token,
        sourceRevisions: [{ actionName: required, revisionType: required, revisionValue: required }],
      },
      { pipelineExecutionId: string },
    ),
    StopPipelineExecution: operation(
      { pipelineName: required, pipelineExecutionId: required, abandon: boolean, reason: string },
      { pipelineExecutionId: string },
    ),
    GetPipelineExecution: operation({ pipelineName: required, pipelineExecutionId: required }, partly({})),
    ListPipelineExecutions: operation(partly({ pipelineName: required, ...page }), {
      pipelineExecutionSummaries: [partly({ pipelineExecutionId: string })],
      nextToken: string,
    }),
    ListActionExecutions: operation(partly({ pipelineName: required, ...page }), {
      actionExecutionDetails: [partly({ pipelineExecutionId: string, actionExecutionId: string })],
      nextToken: string,
    }),
    ListRuleExecutions: operation(partly({ pipelineName: required, ...page }), {
      ruleExecutionDetails: [partly({ pipelineExecutionId: string })],
      nextToken: string,
    }),

    // Stages of a pipeline
    EnableStageTransition: operation({ pipelineName: required, stageName: required, transitionType: required }),
    DisableStageTransition: operation({
      pipelineName: required,
      stageName: required,
      transitionType: required,
      reason: required,
    }),
    OverrideStageCondition: operation({
      pipelineName: required,
      stageName: required,
      pipelineExecutionId: required,
      conditionType: required,
    }),
    RetryStageExecution: operation(
      { pipelineName: required, stageName: required, pipelineExecutionId: required, retryMode: required },
      { pipelineExecutionId: string },
    ),
    RollbackStage: operation(
      { pipelineName: required, stageName: required, targetPipelineExecutionId: required },
      { pipelineExecutionId: required },
    ),
    PutActionRevision: operation(
      { pipelineName: required, stageName: required, actionName: required, actionRevision: required(anyJson()) },
      { newRevision: boolean, pipelineExecutionId: string },
    ),
    PutApprovalResult: operation(
      {
        pipelineName: required,
        stageName: required,
        actionName: required,
        result: required({ summary: required, status: required }),
        token: required,
      },
      { approvedAt: timestamp },
    ),

    // Types of actions and rules
    CreateCustomActionType: operation(
      {
        category: required,
        provider: required,
        version: required,
        settings: typeSettings,
        configurationProperties,
        inputArtifactDetails: required(artifactDetails),
        outputArtifactDetails: required(artifactDetails),
        tags,
      },
      { actionType: required(customActionType), tags },
    ),
    GetActionType: operation({ ...actionTypeId }, { actionType: declaredActionType }),
    ListActionTypes: operation(
      { actionOwnerFilter: string, nextToken: string, regionFilter: string },
      { actionTypes: required([customActionType]), nextToken: string },
    ),
    UpdateActionType: operation({ actionType: required(declaredActionType) }),
    DeleteCustomActionType: operation({ category: required, provider: required, version: required }),
    ListRuleTypes: operation({ ruleOwnerFilter: string, regionFilter: string }, { ruleTypes: required([partly({})]) }),

    // Jobs for the account's own workers
    PollForJobs: operation(
      { actionTypeId: required(actionTypeId), maxBatchSize: integer, queryParam: map() },
      { jobs: [{ id: string, data: jobData, nonce: string, accountId: string }] },
    ),
    AcknowledgeJob: operation({ jobId: required, nonce: required }, { status: string }),
    GetJobDetails: operation({ jobId: required }, { jobDetails: { id: string, data: jobData, accountId: string } }),
    PutJobSuccessResult: operation({ jobId: required, ...jobSuccess, outputVariables: map() }),
    PutJobFailureResult: operation({ jobId: required, failureDetails: required(failureDetails) }),

    // Jobs for the workers of partners
    PollForThirdPartyJobs: operation(
      { actionTypeId: required(actionTypeId), maxBatchSize: integer },
      { jobs: [{ clientId: string, jobId: string }] },
    ),
    AcknowledgeThirdPartyJob: operation({ jobId: required, nonce: required, clientToken: required }, { status: string }),
    GetThirdPartyJobDetails: operation(
      { jobId: required, clientToken: required },
      { jobDetails: { id: string, data: jobData, nonce: string } },
    ),
    PutThirdPartyJobSuccessResult: operation({ jobId: required, clientToken: required, ...jobSuccess }),
    PutThirdPartyJobFailureResult: operation({
      jobId: required,
      clientToken: required,
      failureDetails: required(failureDetails),
    }),

    // Webhooks
    PutWebhook: operation(partly({ webhook: required(webhookDefinition) }), { webhook }),
    ListWebhooks: operation({ NextToken: string, MaxResults: integer }, { webhooks: [webhook], NextToken: string }),
    DeleteWebhook: operation({ name: required }, {}),
    RegisterWebhookWithThirdParty: operation({ webhookName: string }, {}),
    DeregisterWebhookWithThirdParty: operation({ webhookName: string }, {}),

    // Tags
    TagResource: operation({ resourceTyx: required, tags: required(tags) }, {}),
    UntagResource: operation({ resourceTyx: required, tagKeys: required([string]) }, {}),
    ListTagsForResource: operation({ resourceTyx: required, ...page }, { tags, nextToken: string }),
  },
);

/**
 * Three groups, because the paging members differ: ListActionTypes has no limit in its input, and
 * ListWebhooks capitalises both names where the first group doesn't. The spreads merge into one
 * table in which a later entry would replace an earlier one of the same name, so an operation
 * belongs in one group only. Each value has to match the output member that holds the items.
 */
export const pages = {
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      ListActionExecutions: 'actionExecutionDetails',
      ListPipelineExecutions: 'pipelineExecutionSummaries',
      ListPipelines: 'pipelines',
      ListRuleExecutions: 'ruleExecutionDetails',
      ListTagsForResource: 'tags',
    },
  ),
  ...paging({ token: 'nextToken' }, { ListActionTypes: 'actionTypes' }),
  ...paging({ token: 'NextToken', limit: 'MaxResults' }, { ListWebhooks: 'webhooks' }),
};
