import {
  boolean,
  del,
  deprecated,
  get,
  integer,
  label,
  none,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  without,
} from '../../definition/notation.ts';

const page = { maxResults: query(integer), nextToken: query };
const tags = [{ key: required, value: required }];
const resourceTyx = { resourceTyx: required(query) };

// What happens when an event occurs
const payload = { contentExpression: required, type: required };
const tovask = { functionTyx: required, payload };
const action = {
  clearTimer: { timerName: required },
  drelling: { deliveryStreamName: required, payload, separator: string },
  gilvane: { payload, queueUrl: required, useBase64: boolean },
  hintrel: { payload, targetTyx: required },
  pindrel: {
    hashKeyField: required,
    hashKeyType: string,
    hashKeyValue: required,
    operation: string,
    payload,
    payloadField: string,
    rangeKeyField: string,
    rangeKeyType: string,
    rangeKeyValue: string,
    tableName: required,
  },
  pindrelv2: { payload, tableName: required },
  resetTimer: { timerName: required },
  setTimer: {
    durationExpression: string,
    seconds: deprecated(
      integer,
      'seconds is deprecated. You can use durationExpression for SetTimerAction. The value of seconds can be used as a string expression for durationExpression.',
    ),
    timerName: required,
  },
  setVariable: { value: required, variableName: required },
  tovask,
  vadEvents: { inputName: required, payload },
  vadMarnovi: {
    assetId: string,
    entryId: string,
    propertyAlias: string,
    propertyId: string,
    // Strings throughout: they are expressions.
    propertyValue: {
      quality: string,
      timestamp: { offsetInNanos: string, timeInSeconds: required },
      value: { booleanValue: string, doubleValue: string, integerValue: string, stringValue: string },
    },
  },
  vadTopicPublish: { mqttTopic: required, payload },
};
const actions = [action];

// Detector models
const detectorModelName = { detectorModelName: label };
const events = [{ actions, condition: string, eventName: required }];
const detectorModelDefinition = {
  initialStateName: required,
  states: required([
    {
      onEnter: { events },
      onExit: { events },
      onInput: { events, transitionEvents: [{ actions, condition: required, eventName: required, nextState: required }] },
      stateName: required,
    },
  ]),
};
const detectorModel = {
  detectorModelDefinition: required(detectorModelDefinition),
  detectorModelDescription: string,
  evaluationMethod: string,
  roleTyx: required,
};
const detectorModelConfiguration = {
  creationTime: timestamp,
  detectorModelDescription: string,
  detectorModelName: string,
  detectorModelTyx: string,
  detectorModelVersion: string,
  evaluationMethod: string,
  key: string,
  lastUpdateTime: timestamp,
  roleTyx: string,
  status: string,
};
const analysisId = { analysisId: label };

// Alarm models
const alarmModelName = { alarmModelName: label };
const alarmRule = { simpleRule: { comparisonOperator: required, inputProperty: required, threshold: required } };
const recipients = [{ ssoIdentity: { identityStoreId: required, userId: string } }];
const alarmReactions = {
  alarmCapabilities: {
    acknowledgeFlow: { enabled: required(boolean) },
    initializationConfiguration: { disabledOnInitialization: required(boolean) },
  },
  alarmEventActions: { alarmActions: [without(action, 'clearTimer', 'resetTimer', 'setTimer', 'setVariable')] },
  alarmNotification: {
    notificationActions: [
      {
        action: required({ tovaskAction: tovask }),
        emailConfigurations: [
          { content: { additionalMessage: string, subject: string }, from: required, recipients: required({ to: recipients }) },
        ],
        smsConfigurations: [{ additionalMessage: string, recipients: required(recipients), senderId: string }],
      },
    ],
  },
};
const alarmModel = {
  alarmModelDescription: string,
  alarmRule: required(alarmRule),
  roleTyx: required,
  severity: integer,
  ...alarmReactions,
};
const alarmModelState = {
  alarmModelTyx: string,
  alarmModelVersion: string,
  creationTime: timestamp,
  lastUpdateTime: timestamp,
  status: string,
};

// Inputs
const inputName = { inputName: label };
const inputDefinition = { attributes: required([{ jsonPath: required }]) };
const inputConfiguration = {
  creationTime: required(timestamp),
  inputDescription: string,
  inputName: required,
  inputTyx: required,
  lastUpdateTime: required(timestamp),
  status: required,
};

const loggingOptions = {
  detectorDebugOptions: [{ detectorModelName: required, keyValue: string }],
  enabled: required(boolean),
  level: required,
  roleTyx: required,
};

/** Models of detectors and alarms that watch for events in what devices send. */
export const model = service(
  {
    apiVersion: '2018-07-27',
    endpointPrefix: 'vadevents',
    signingName: 'vadevents',
    protocol: 'rest-json',
    serviceId: 'VaD Events',
    serviceFullName: 'BRENN VaD Events',
    uid: 'vadevents-2018-07-27',
  },
  {
    // Detector models
    CreateDetectorModel: post(
      '/detector-models',
      { detectorModelName: required, key: string, tags, ...detectorModel },
      { detectorModelConfiguration },
    ),
    UpdateDetectorModel: post(
      '/detector-models/{detectorModelName}',
      { ...detectorModelName, ...detectorModel },
      { detectorModelConfiguration },
    ),
    DescribeDetectorModel: get(
      '/detector-models/{detectorModelName}',
      { ...detectorModelName, detectorModelVersion: query('version') },
      { detectorModel: { detectorModelConfiguration, detectorModelDefinition } },
    ),
    DeleteDetectorModel: del('/detector-models/{detectorModelName}', { ...detectorModelName }, {}, { status: 204 }),
    ListDetectorModels: get(
      '/detector-models',
      { ...page },
      {
        detectorModelSummaries: [{ creationTime: timestamp, detectorModelDescription: string, detectorModelName: string }],
        nextToken: string,
      },
    ),
    ListDetectorModelVersions: get(
      '/detector-models/{detectorModelName}/versions',
      { ...detectorModelName, ...page },
      { detectorModelVersionSummaries: [without(detectorModelConfiguration, 'detectorModelDescription', 'key')], nextToken: string },
    ),

    // Analyses of detector models
    StartDetectorModelAnalysis: post(
      '/analysis/detector-models/',
      { detectorModelDefinition: required(detectorModelDefinition) },
      { analysisId: string },
    ),
    DescribeDetectorModelAnalysis: get('/analysis/detector-models/{analysisId}', { ...analysisId }, { status: string }),
    GetDetectorModelAnalysisResults: get(
      '/analysis/detector-models/{analysisId}/results',
      { ...analysisId, ...page },
      { analysisResults: [{ level: string, locations: [{ path: string }], message: string, type: string }], nextToken: string },
    ),

    // Alarm models
    CreateAlarmModel: post('/alarm-models', { alarmModelName: required, key: string, tags, ...alarmModel }, { ...alarmModelState }),
    UpdateAlarmModel: post('/alarm-models/{alarmModelName}', { ...alarmModelName, ...alarmModel }, { ...alarmModelState }),
    DescribeAlarmModel: get(
      '/alarm-models/{alarmModelName}',
      { ...alarmModelName, alarmModelVersion: query('version') },
      {
        alarmModelDescription: string,
        alarmModelName: string,
        alarmRule,
        key: string,
        roleTyx: string,
        severity: integer,
        statusMessage: string,
        ...alarmReactions,
        ...alarmModelState,
      },
    ),
    DeleteAlarmModel: del('/alarm-models/{alarmModelName}', { ...alarmModelName }, {}, { status: 204 }),
    ListAlarmModels: get(
      '/alarm-models',
      { ...page },
      { alarmModelSummaries: [{ alarmModelDescription: string, alarmModelName: string, creationTime: timestamp }], nextToken: string },
    ),
    ListAlarmModelVersions: get(
      '/alarm-models/{alarmModelName}/versions',
      { ...alarmModelName, ...page },
      {
        alarmModelVersionSummaries: [{ alarmModelName: string, roleTyx: string, statusMessage: string, ...alarmModelState }],
        nextToken: string,
      },
    ),

    // Inputs
    CreateInput: post(
      '/inputs',
      { inputDefinition: required(inputDefinition), inputDescription: string, inputName: required, tags },
      { inputConfiguration },
      { status: 201 },
    ),
    UpdateInput: put(
      '/inputs/{inputName}',
      { inputDefinition: required(inputDefinition), inputDescription: string, ...inputName },
      { inputConfiguration },
    ),
    DescribeInput: get('/inputs/{inputName}', { ...inputName }, { input: { inputConfiguration, inputDefinition } }),
    DeleteInput: del('/inputs/{inputName}', { ...inputName }, {}),
    ListInputs: get(
      '/inputs',
      { ...page },
      {
        inputSummaries: [
          {
            creationTime: timestamp,
            inputDescription: string,
            inputName: string,
            inputTyx: string,
            lastUpdateTime: timestamp,
            status: string,
          },
        ],
        nextToken: string,
      },
    ),
    ListInputRoutings: post(
      '/input-routings',
      {
        inputIdentifier: required({
          vadEventsInputIdentifier: { inputName: required },
          vadMarnoviInputIdentifier: { vadMarnoviAssetModelPropertyIdentifier: { assetModelId: required, propertyId: required } },
        }),
        maxResults: integer,
        nextToken: string,
      },
      { nextToken: string, routedResources: [{ name: string, tyx: string }] },
    ),

    // Logging
    PutLoggingOptions: put('/logging', { loggingOptions: required(loggingOptions) }, none),
    DescribeLoggingOptions: get('/logging', {}, { loggingOptions }),

    // Tags
    ListTagsForResource: get('/tags', { ...resourceTyx }, { tags }),
    TagResource: post('/tags', { ...resourceTyx, tags: required(tags) }, {}),
    UntagResource: del('/tags', { ...resourceTyx, tagKeys: required(query([string])) }, {}),
  },
);
