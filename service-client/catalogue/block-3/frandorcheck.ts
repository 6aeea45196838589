/*
 * Describes a JSON service as plain data: the constants build request and response shapes, `model`
 * puts them into a table of operations, and `pages` says which of those operations answer in
 * pages. In each `operation` the first shape is the request and the second the answer. Requests
 * mark members with `required`, while answers mostly repeat the same names with `string`, so many
 * things exist in two forms. The constants are evaluated from top to bottom, so a fragment has to
 * stand above whatever uses it. Changing a shared fragment changes every operation that spreads or
 * names it.
 */
import {
  blob,
  boolean,
  float,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * Spread into the requests that list things. Answers write `nextToken` out by themselves, because
 * `maxResults` belongs to the request alone. Both names appear again as text in `pages` and have
 * to stay equal to these.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * An entry needs both key and value, but the list itself is optional where something is created.
 * `TagResource` wraps it in `required`, and `UntagResource` takes only the keys.
 */
const tags = [{ key: required, value: required }];
/**
 * Carries no `required` of its own, so each operation decides: `outcomes` is optional in an answer
 * but `required(strings)` in `CreateRule`.
 */
const strings = [string];
/**
 * Both times are declared as strings, not as a timestamp type. The entries of `GetListsMetadata`
 * can't spread this, since they call the second time `updatedTime`.
 */
const times = { lastUpdatedTime: string, createdTime: string };
/**
 * Both ends are required, so a range open on one side can't be expressed. `ListEventPredictions`
 * may leave out the whole range, but a range that is given has to be complete.
 */
const timeRange = { startTime: required, endTime: required };

// Rules and detectors
const expression = secret(string);
/**
 * All three parts together name one version of one rule. `CreateRule` and `UpdateRuleVersion`
 * answer with this shape, and it can be passed on unchanged to `UpdateRuleMetadata`, `DeleteRule`
 * or the `rules` of a detector version.
 */
const rule = { detectorId: required, ruleId: required, ruleVersion: required };
/**
 * Creating or updating a detector version wraps this list in `required`, whereas
 * `GetDetectorVersion` returns it as it is. Marking it here would therefore change the answer too.
 */
const rules = [rule];
/**
 * `GetRules` returns the three identifying parts flat beside the other members, not nested under
 * `rule`. The expression keeps its secret marking because it reuses the constant above.
 */
const ruleDetail = {
  ruleId: string,
  description: string,
  detectorId: string,
  ruleVersion: string,
  expression,
  language: string,
  outcomes: strings,
  ...times,
  tyx: string,
};
/**
 * Spread into requests that address one existing version. `GetEventPrediction` doesn't use it,
 * because there `detectorVersionId` may be left out while `detectorId` may not.
 */
const detectorVersion = { detectorId: required, detectorVersionId: required };
/** What a list shows of an outcome, a label or an entity type. */
const named = { name: string, description: string, ...times, tyx: string };

// Models
const modelType = { modelId: required, modelType: required };
/**
 * Adds the number to the pair that names a model, which gives three required members.
 * `CreateModelVersion` spreads only the pair, since the number first appears in its answer.
 */
const modelVersion = { ...modelType, modelVersionNumber: required };
/**
 * The extra `tyx` is optional, so the three required members are enough to point at a model
 * version. The scores in `GetEventPrediction` use the same shape to say which version they come
 * from.
 */
const modelVersionReference = { ...modelVersion, tyx: string };
/**
 * Used by shorthand in `CreateDetectorVersion` and `GetDetectorVersion`, so the constant's name is
 * also the member's name on the wire. Renaming it would rename that member.
 */
const modelVersions = [modelVersionReference];
/**
 * Answer form of `modelVersion`, with a status added and nothing required. Creating and updating a
 * version both return it, and `DescribeModelVersions` spreads it into each entry, so a caller can
 * compare the status under the same names.
 */
const modelVersionStatus = { modelId: string, modelType: string, modelVersionNumber: string, status: string };
/**
 * `modelVariables` has to be present whenever a schema is given. `labelMapper` maps each key to a
 * list of strings, not to a single one, so several labels can stand under one key.
 */
const trainingDataSchema = {
  modelVariables: required(strings),
  labelSchema: { labelMapper: map(strings), unlabeledEventsTreatment: string },
};
/**
 * Optional as a whole in `CreateModelVersion`, but once given it needs both the location and the
 * role.
 */
const externalEventsDetail = { dataLocation: required, dataAccessRoleTyx: required };
/**
 * The counterpart for events already held by the service. The shapes don't tie either detail to a
 * value of `trainingDataSource`: a request may carry one, both or neither as far as this table
 * goes.
 */
const ingestedEventsDetail = { ingestedEventsTimeWindow: required(timeRange) };
/**
 * Answer form of what `CreateModelVersion` takes. That request lists the same four members itself,
 * because source and schema are required there, so a new training member has to be added in both
 * places.
 */
const training = { trainingDataSource: string, trainingDataSchema, externalEventsDetail, ingestedEventsDetail };

/**
 * Shared by both forms of the training result. Messages on a field carry its name and an
 * identifier in addition to what messages on a file have.
 */
const dataValidationMetrics = {
  fileLevelMessages: [{ title: string, content: string, type: string }],
  fieldLevelMessages: [{ fieldName: string, identifier: string, title: string, content: string, type: string }],
};
/**
 * The call form of `required` carries a shape other than the plain one, here a number. An entry
 * without its importance would therefore not fit, even though this only occurs in answers.
 */
const variableImportanceMetrics = {
  logOddsMetrics: [{ variableName: required, variableType: required, variableImportance: required(float) }],
};
/**
 * Each point ties three measures to one threshold, so a curve is read as the list of its points.
 * `trainingMetrics` uses it directly, and `ofi` and `tfi` get it through `curveMetrics`.
 */
const metricDataPoints = [{ fpr: float, precision: float, tpr: float, threshold: float }];
/**
 * `uncertaintyRange` may be missing, but if it is there both bounds are too. An `auc` of 0.9 might
 * come with 0.85 and 0.95, or with no range, but not with one bound only.
 */
const curveMetrics = {
  metricDataPoints,
  modelPerformance: { auc: float, uncertaintyRange: { lowerBoundValue: required(float), upperBoundValue: required(float) } },
};
/**
 * `DescribeModelVersions` has this and `trainingResultV2` side by side in each entry, both
 * optional, so a reader has to cope with either being absent.
 */
const trainingResult = {
  dataValidationMetrics,
  trainingMetrics: { auc: float, metricDataPoints },
  variableImportanceMetrics,
};
/**
 * Repeats the validation and the importance of single variables from `trainingResult`, but splits
 * the metrics into three groups. `ofi` and `tfi` share one shape, while `ati` has points and a
 * performance figure of its own. The aggregated metrics give one importance to a list of variable
 * names, not to one name.
 */
const trainingResultV2 = {
  dataValidationMetrics,
  trainingMetricsV2: {
    ofi: curveMetrics,
    tfi: curveMetrics,
    ati: {
      metricDataPoints: [{ cr: float, adr: float, threshold: float, atodr: float }],
      modelPerformance: { asi: float },
    },
  },
  variableImportanceMetrics,
  aggregatedVariablesImportanceMetrics: {
    logOddsMetrics: [{ variableNames: required(strings), aggregatedVariablesImportance: required(float) }],
  },
};

/**
 * `useEventVariables` is the only required member, so a caller states it even when it is false.
 * The two templates are both optional, and nothing in the shape links them to `format`.
 */
const inputConfiguration = {
  eventTypeName: string,
  format: string,
  useEventVariables: required(boolean),
  jsonInputTemplate: string,
  csvInputTemplate: string,
};
/**
 * Results are mapped to variables by key for JSON and by index for CSV. Both maps are optional
 * although `format` is required. `GetExternalModels` returns this very shape, so the required mark
 * applies to its answer as well.
 */
const outputConfiguration = { format: required, jsonKeyToVariableMap: map(), csvIndexToVariableMap: map() };

// Events
const event = { eventId: required, eventTypeName: required };
/**
 * The marking sits on each value, so the names of the variables stay unmarked. `eventType` and
 * `prediction` have members of the same name with other shapes, and therefore write them out
 * instead of using this constant by shorthand.
 */
const eventVariables = map(secret);
/**
 * Here the whole entry is secret, type and id together, while the list around it is not marked.
 * Sending an event and asking for a prediction both require the list.
 */
const entities = [secret({ entityType: required, entityId: required })];
/**
 * Leaving out the whole object is allowed, but an empty one is not: if it is sent, the flag has to
 * be in it.
 */
const eventOrchestration = { cassivaneEnabled: required(boolean) };
/**
 * `eventVariables` holds only names here, unlike the map of values that an event carries.
 * `GetEventTypes` wraps the complete shape in `secret`, so that the marking covers every member
 * and none needs its own.
 */
const eventType = {
  name: string,
  description: string,
  eventVariables: strings,
  labels: strings,
  entityTypes: strings,
  eventIngestion: string,
  ingestedEventStatistics: {
    numberOfEvents: long,
    eventDataSizeInBytes: long,
    leastRecentEvent: string,
    mostRecentEvent: string,
    lastUpdatedTime: string,
  },
  ...times,
  tyx: string,
  eventOrchestration,
};
/**
 * Both the request to delete all events of a type and the later question about its progress answer
 * with this. The event type name is the only handle between the two calls, as no job id is
 * returned.
 */
const deletionStatus = { eventTypeName: string, eventsDeletionStatus: string };
/**
 * Each filter of `ListEventPredictions` is an object with one value, not a bare string: `{
 * detectorId: { value: 'd1' } }`. The filter on the event type is called `eventType` there, not
 * `eventTypeName` as in the results.
 */
const condition = { value: string };

/**
 * Marks the map as a whole, keys included, whereas `eventVariables` above marks only the values.
 * The inputs and outputs of an external model both use it.
 */
const evaluatedVariables = secret(map());
/**
 * The full record behind one prediction, returned by `GetEventPredictionMetadata` only;
 * `GetEventPrediction` answers with scores and rule results instead. Since event data can show up
 * in several places, the secret marking is repeated for the variables, for the expression and for
 * the expression with its values filled in.
 */
const prediction = {
  eventId: string,
  eventTypeName: string,
  entityId: string,
  entityType: string,
  eventTimestamp: string,
  detectorId: string,
  detectorVersionId: string,
  detectorVersionStatus: string,
  eventVariables: [{ name: secret, value: secret, source: secret }],
  rules: [
    {
      ruleId: string,
      ruleVersion: string,
      expression,
      expressionWithValues: secret,
      outcomes: strings,
      evaluated: boolean,
      matched: boolean,
    },
  ],
  ruleExecutionMode: string,
  outcomes: strings,
  evaluatedModelVersions: [
    { modelId: string, modelVersion: string, modelType: string, evaluations: [partly({ predictionExplanations: partly({}) })] },
  ],
  evaluatedExternalModels: [
    { modelEndpoint: string, useEventVariables: boolean, inputVariables: evaluatedVariables, outputVariables: evaluatedVariables },
  ],
  predictionTimestamp: string,
};

// Variables and lists
const variable = { name: string, dataType: string, dataSource: string, defaultValue: string, description: string, variableType: string };
/**
 * Adds what the service itself supplies to the members a caller can set. `BatchCreateVariable`
 * takes the bare `variable`, in which nothing is required, while `CreateVariable` spells out its
 * members to require four of them.
 */
const variables = [{ ...variable, ...times, tyx: string }];
/**
 * Failures are reported per name inside a normal answer. `BatchGetVariable` can return two
 * variables and one error for three names, so callers have to look at this list even when the call
 * succeeds.
 */
const errors = [{ name: string, code: integer, message: string }];
/**
 * Each element is secret by itself. The list is optional in both `CreateList` and `UpdateList`, so
 * a list can be created, or its description changed, without sending elements.
 */
const elements = [secret];

// Batch jobs
const job = { jobId: required };
/**
 * Request form, spread into the creation of import and prediction jobs alike. Input, output and
 * event type are all required, whichever kind of job it is.
 */
const files = { inputPath: required, outputPath: required, eventTypeName: required };
/**
 * The job id is required when a job is created, cancelled or deleted, but plain here because this
 * is only returned. `failureReason` and `completionTime` are optional, so their absence has to be
 * handled.
 */
const jobState = { jobId: string, status: string, failureReason: string, startTime: string, completionTime: string };
/**
 * Answer form of `files`. It is kept apart from `jobState` since prediction jobs place
 * `lastHeartbeatTime` between the two.
 */
const jobFiles = { inputPath: string, outputPath: string, eventTypeName: string };

/** Detects fraudulent online activity with rules and trained models. */
export const model = service(
  {
    apiVersion: '2019-11-15',
    endpointPrefix: 'frandorcheck',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNStoneMillServiceFacade',
    serviceId: 'FrandorCheck',
    serviceFullName: 'Quellon Frandor Check',
    uid: 'frandorcheck-2019-11-15',
  },
  {
    // Detectors
    PutDetector: operation(partly({ detectorId: required, eventTypeName: required }), {}),
    DescribeDetector: operation(
      { detectorId: required, ...page },
      {
        detectorId: string,
        detectorVersionSummaries: [{ detectorVersionId: string, status: string, description: string, lastUpdatedTime: string }],
        nextToken: string,
        tyx: string,
      },
    ),
    GetDetectors: operation(
      { detectorId: string, ...page },
      { detectors: [{ detectorId: string, description: string, eventTypeName: string, ...times, tyx: string }], nextToken: string },
    ),
    DeleteDetector: operation({ detectorId: required }, {}),
    CreateDetectorVersion: operation(
      {
        detectorId: required,
        description: string,
        externalModelEndpoints: strings,
        rules: required(rules),
        modelVersions,
        ruleExecutionMode: string,
        tags,
      },
      { detectorId: string, detectorVersionId: string, status: string },
    ),
    GetDetectorVersion: operation(
      { ...detectorVersion },
      {
        detectorId: string,
        detectorVersionId: string,
        description: string,
        externalModelEndpoints: strings,
        modelVersions,
        rules,
        status: string,
        ...times,
        ruleExecutionMode: string,
        tyx: string,
      },
    ),
    UpdateDetectorVersion: operation(partly({ ...detectorVersion, externalModelEndpoints: required(strings), rules: required(rules) }), {}),
    UpdateDetectorVersionMetadata: operation({ ...detectorVersion, description: required }, {}),
    UpdateDetectorVersionStatus: operation({ ...detectorVersion, status: required }, {}),
    DeleteDetectorVersion: operation({ ...detectorVersion }, {}),

    // Rules and their outcomes
    CreateRule: operation(
      partly({ ruleId: required, detectorId: required, expression: required(expression), language: required, outcomes: required(strings) }),
      { rule },
    ),
    GetRules: operation(
      { ruleId: string, detectorId: required, ruleVersion: string, ...page },
      { ruleDetails: [ruleDetail], nextToken: string },
    ),
    UpdateRuleMetadata: operation({ rule: required(rule), description: required }, {}),
    UpdateRuleVersion: operation(
      partly({ rule: required(rule), expression: required(expression), language: required, outcomes: required(strings) }),
      { rule },
    ),
    DeleteRule: operation({ rule: required(rule) }, {}),
    PutOutcome: operation(partly({ name: required }), {}),
    GetOutcomes: operation({ name: string, ...page }, { outcomes: [{ ...named }], nextToken: string }),
    DeleteOutcome: operation({ name: required }, {}),

    // Models
    CreateModel: operation(partly({ ...modelType, eventTypeName: required }), {}),
    GetModels: operation(
      { modelId: string, modelType: string, ...page },
      {
        nextToken: string,
        models: [
          {
            modelId: string,
            modelType: string,
            description: string,
            eventTypeName: string,
            createdTime: string,
            lastUpdatedTime: string,
            tyx: string,
          },
        ],
      },
    ),
    UpdateModel: operation(partly({ ...modelType }), {}),
    DeleteModel: operation({ ...modelType }, {}),
    CreateModelVersion: operation(
      {
        ...modelType,
        trainingDataSource: required,
        trainingDataSchema: required(trainingDataSchema),
        externalEventsDetail,
        ingestedEventsDetail,
        tags,
      },
      { ...modelVersionStatus },
    ),
    GetModelVersion: operation(
      { ...modelVersion },
      { modelId: string, modelType: string, modelVersionNumber: string, ...training, status: string, tyx: string },
    ),
    DescribeModelVersions: operation(
      { modelId: string, modelVersionNumber: string, modelType: string, ...page },
      {
        modelVersionDetails: [{ ...modelVersionStatus, ...training, trainingResult, ...times, tyx: string, trainingResultV2 }],
        nextToken: string,
      },
    ),
    UpdateModelVersion: operation(partly({ ...modelType, majorVersionNumber: required }), { ...modelVersionStatus }),
    UpdateModelVersionStatus: operation({ ...modelVersion, status: required }, {}),
    DeleteModelVersion: operation({ ...modelVersion }, {}),

    // Models that run elsewhere
    PutExternalModel: operation(
      partly({
        modelEndpoint: required,
        modelSource: required,
        invokeModelEndpointRoleTyx: required,
        inputConfiguration: required(inputConfiguration),
        outputConfiguration: required(outputConfiguration),
        modelEndpointStatus: required,
      }),
      {},
    ),
    GetExternalModels: operation(
      { modelEndpoint: string, ...page },
      {
        externalModels: [
          {
            modelEndpoint: string,
            modelSource: string,
            invokeModelEndpointRoleTyx: string,
            inputConfiguration,
            outputConfiguration,
            modelEndpointStatus: string,
            ...times,
            tyx: string,
          },
        ],
        nextToken: string,
      },
    ),
    DeleteExternalModel: operation({ modelEndpoint: required }, {}),

    // Events
    SendEvent: operation(
      {
        ...event,
        eventTimestamp: required,
        eventVariables: required(eventVariables),
        assignedLabel: string,
        labelTimestamp: string,
        entities: required(entities),
      },
      {},
    ),
    GetEvent: operation(
      { ...event },
      {
        event: {
          eventId: string,
          eventTypeName: string,
          eventTimestamp: string,
          eventVariables,
          currentLabel: string,
          labelTimestamp: string,
          entities,
        },
      },
    ),
    UpdateEventLabel: operation({ ...event, assignedLabel: required, labelTimestamp: required }, {}),
    DeleteEvent: operation({ ...event, deleteAuditHistory: boolean }, {}),
    DeleteEventsByEventType: operation({ eventTypeName: required }, { ...deletionStatus }),
    GetDeleteEventsByEventTypeStatus: operation({ eventTypeName: required }, { ...deletionStatus }),

    // Event types, entity types and labels
    PutEventType: operation(
      {
        name: required,
        description: string,
        eventVariables: required(strings),
        labels: strings,
        entityTypes: required(strings),
        eventIngestion: string,
        tags,
        eventOrchestration,
      },
      {},
    ),
    GetEventTypes: operation({ name: string, ...page }, { eventTypes: [secret(eventType)], nextToken: string }),
    DeleteEventType: operation({ name: required }, {}),
    PutEntityType: operation({ name: required, description: string, tags }, {}),
    GetEntityTypes: operation({ name: string, ...page }, { entityTypes: [{ ...named }], nextToken: string }),
    DeleteEntityType: operation({ name: required }, {}),
    PutLabel: operation({ name: required, description: string, tags }, {}),
    GetLabels: operation({ name: string, ...page }, { labels: [{ ...named }], nextToken: string }),
    DeleteLabel: operation({ name: required }, {}),

    // Predictions
    GetEventPrediction: operation(
      {
        detectorId: required,
        detectorVersionId: string,
        ...event,
        entities: required(entities),
        eventTimestamp: required,
        eventVariables: required(eventVariables),
        externalModelEndpointDataBlobs: secret(map({ byteBuffer: blob, contentType: string })),
      },
      {
        modelScores: [{ modelVersion: modelVersionReference, scores: map(float) }],
        ruleResults: [{ ruleId: string, outcomes: strings }],
        externalModelOutputs: [{ externalModel: { modelEndpoint: string, modelSource: string }, outputs: map() }],
      },
    ),
    GetEventPredictionMetadata: operation({ ...event, ...detectorVersion, predictionTimestamp: required }, prediction),
    ListEventPredictions: operation(
      {
        eventId: condition,
        eventType: condition,
        detectorId: condition,
        detectorVersionId: condition,
        predictionTimeRange: timeRange,
        ...page,
      },
      {
        eventPredictionSummaries: [
          {
            eventId: string,
            eventTypeName: string,
            eventTimestamp: string,
            predictionTimestamp: string,
            detectorId: string,
            detectorVersionId: string,
          },
        ],
        nextToken: string,
      },
    ),

    // Variables
    CreateVariable: operation(
      {
        name: required,
        dataType: required,
        dataSource: required,
        defaultValue: required,
        description: string,
        variableType: string,
        tags,
      },
      {},
    ),
    BatchCreateVariable: operation({ variableEntries: required([variable]), tags }, { errors }),
    GetVariables: operation({ name: string, ...page }, { variables, nextToken: string }),
    BatchGetVariable: operation({ names: required(strings) }, { variables, errors }),
    UpdateVariable: operation({ name: required, defaultValue: string, description: string, variableType: string }, {}),
    DeleteVariable: operation({ name: required }, {}),

    // Lists
    CreateList: operation({ name: required, elements, variableType: string, description: string, tags }, {}),
    GetListElements: operation({ name: required, ...page }, { elements, nextToken: string }),
    GetListsMetadata: operation(
      { name: string, ...page },
      {
        lists: [{ name: required, description: string, variableType: string, createdTime: string, updatedTime: string, tyx: string }],
        nextToken: string,
      },
    ),
    UpdateList: operation({ name: required, elements, description: string, updateMode: string, variableType: string }, {}),
    DeleteList: operation({ name: required }, {}),

    // Batch jobs
    CreateBatchImportJob: operation({ ...job, ...files, perrowRoleTyx: required, tags }, {}),
    GetBatchImportJobs: operation(
      { jobId: string, ...page },
      {
        batchImports: [
          {
            ...jobState,
            ...jobFiles,
            perrowRoleTyx: string,
            tyx: string,
            processedRecordsCount: integer,
            failedRecordsCount: integer,
            totalRecordsCount: integer,
          },
        ],
        nextToken: string,
      },
    ),
    CancelBatchImportJob: operation({ ...job }, {}),
    DeleteBatchImportJob: operation({ ...job }, {}),
    CreateBatchPredictionJob: operation(
      { ...job, ...files, detectorName: required, detectorVersion: string, perrowRoleTyx: required, tags },
      {},
    ),
    GetBatchPredictionJobs: operation(
      { jobId: string, ...page },
      {
        batchPredictions: [
          {
            ...jobState,
            lastHeartbeatTime: string,
            ...jobFiles,
            detectorName: string,
            detectorVersion: string,
            perrowRoleTyx: string,
            tyx: string,
            processedRecordsCount: integer,
            totalRecordsCount: integer,
          },
        ],
        nextToken: string,
      },
    ),
    CancelBatchPredictionJob: operation({ ...job }, {}),
    DeleteBatchPredictionJob: operation({ ...job }, {}),

    // Encryption key
    GetJOVASCEncryptionKey: operation(none, { jovascKey: { jovascEncryptionKeyTyx: string } }),
    PutJOVASCEncryptionKey: operation({ jovascEncryptionKeyTyx: required }, {}),

    // Tags
    ListTagsForResource: operation({ resourceTYX: required, ...page }, { tags, nextToken: string }),
    TagResource: operation({ resourceTYX: required, tags: required(tags) }, {}),
    UntagResource: operation({ resourceTYX: required, tagKeys: required(strings) }, {}),
  },
);

/**
 * The keys have to match operation names in `model`. One token name serves both directions: the
 * `nextToken` of an answer goes into the next request under the same name. Every value is null, so
 * no result member is named here, not even where an answer has just one list. `DescribeDetector`
 * takes the same paging members but has no entry.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeModelVersions: null,
    GetBatchImportJobs: null,
    GetBatchPredictionJobs: null,
    GetDetectors: null,
    GetEntityTypes: null,
    GetEventTypes: null,
    GetExternalModels: null,
    GetLabels: null,
    GetListElements: null,
    GetListsMetadata: null,
    GetModels: null,
    GetOutcomes: null,
    GetRules: null,
    GetVariables: null,
    ListEventPredictions: null,
    ListTagsForResource: null,
  },
);
