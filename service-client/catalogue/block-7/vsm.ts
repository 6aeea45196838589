/*
 * Declares state machines, their versions and aliases, executions, map runs and activities as
 * operations of a JSON service. StartExecution returns an executionTyx, with which
 * DescribeExecution and GetExecutionHistory are asked for the outcome; StartSyncExecution returns
 * the outcome in its own answer. Workers follow another path: GetActivityTask hands out a
 * taskToken, and the heartbeat, success and failure operations must send it back. Inputs, outputs,
 * errors and definitions are secret descriptors, shared so that they are marked alike in each
 * place.
 */
import {
  boolean,
  float,
  idempotent,
  integer,
  long,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * GetExecutionHistory writes out the same two names between its other members, so a renaming here
 * must be repeated there and in paging().
 */
const page = { maxResults: integer, nextToken: string };
const activity = { activityTyx: string };
/**
 * Optional in this form. GetExecutionHistory, RedriveExecution and the answer of
 * StartSyncExecution require the executionTyx and therefore declare it themselves.
 */
const execution = { executionTyx: string };
/**
 * Serves as input and output alike. Starting an execution requires the value, so newExecution
 * declares it anew instead of spreading this.
 */
const stateMachine = { stateMachineTyx: string };
const stateMachineVersion = { stateMachineVersionTyx: string };
/**
 * Required, unlike the other small key objects, because the three SendTask operations refer to a
 * task by nothing else. The answer of GetActivityTask declares it as an optional string.
 */
const taskToken = { taskToken: required };

/**
 * Optional as it stands; TestState alone wraps it in required().
 */
const definition = secret();
/**
 * Sent and returned under the key `description`, as is aliasDescription. The constants have
 * different names only because both are used in one model.
 */
const versionDescription = secret();
const aliasDescription = secret();

/** What an execution is given and what it gives. */
const data = secret();
const error = secret();
const cause = secret();
/**
 * Goes with the input and output of an execution's result. The events of a history use `truncated`
 * in the same position, so the two must not be exchanged.
 */
const inclusion = { included: boolean };
/**
 * Used only in history events, beside the input of a scheduled function and the output of one that
 * succeeded.
 */
const truncation = { truncated: boolean };

/**
 * Shared by both ways of starting, so they accept the same input. StartSyncExecution adds only
 * includedData.
 */
const newExecution = { stateMachineTyx: required, name: string, input: data, traceHeader: string };
/**
 * The outcome, as given by StartSyncExecution and DescribeExecution. All of it is optional, so
 * neither an output nor an error can be taken for granted.
 */
const result = {
  error,
  cause,
  input: data,
  inputDetails: inclusion,
  output: data,
  outputDetails: inclusion,
  traceHeader: string,
};
/**
 * DescribeMapRun returns these and UpdateMapRun accepts them. The percentage is a float and may
 * have a fraction, while the count is a whole number.
 */
const tolerance = { toleratedFailurePercentage: float, toleratedFailureCount: long };

/**
 * The same pair is sent by SendTaskFailure and found in the failure and timeout events of a
 * history. Both members are optional, so a failure may come without an explanation.
 */
const failed = { error, cause };
/**
 * One shape covers every type of event. The timestamp, type and id are required; each group of
 * details is optional, so a reader looks at the type and then for the matching member. For
 * example, an activityFailedEventDetails holds an error and a cause, while
 * executionRedrivenEventDetails declares no members. previousEventId is optional, so an event can
 * stand without a predecessor.
 */
const events = [
  {
    timestamp: required(timestamp),
    type: required,
    id: required(long),
    previousEventId: long,
    activityFailedEventDetails: { ...failed },
    activityTimedOutEventDetails: { ...failed },
    taskScheduledEventDetails: { parameters: secret },
    executionRedrivenEventDetails: {},
    tovaskFunctionFailedEventDetails: { ...failed },
    tovaskFunctionScheduleFailedEventDetails: { ...failed },
    tovaskFunctionScheduledEventDetails: { input: data, inputDetails: truncation },
    tovaskFunctionStartFailedEventDetails: { ...failed },
    tovaskFunctionSucceededEventDetails: { output: data, outputDetails: truncation },
    tovaskFunctionTimedOutEventDetails: { ...failed },
  },
];

/**
 * What a request and a response have in common; each adds its own members in inspectionData.
 */
const message = { protocol: string, headers: string, body: string };
/**
 * Returned by TestState only. The object is secret as a whole, and the stages of the data from
 * input to afterResultPath are marked again one by one; the members of request and response rely
 * on the outer mark.
 */
const inspectionData = secret({
  input: secret,
  afterInputPath: secret,
  afterParameters: secret,
  result: secret,
  afterResultSelector: secret,
  afterResultPath: secret,
  request: { ...message, method: string, url: string },
  response: { ...message, statusCode: string, statusMessage: string },
});

/** Of operations that answer only when what they started has ended. */
const synchronous = { endpoint: { hostPrefix: 'sync-' } };

/** State machines that run steps in order, and the workers that do some of the steps. */
export const model = service(
  {
    apiVersion: '2016-11-23',
    endpointPrefix: 'vesmodar',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'BRENNVesmodar',
    serviceId: 'VSM',
    serviceFullName: 'BRENN Vesmodar State Machines',
    serviceAbbreviation: 'BRENN VSM',
    uid: 'vesmodar-2016-11-23',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // State machines
    CreateStateMachine: operation({ definition }, { ...stateMachine }, idempotent),
    DescribeStateMachine: operation({ ...stateMachine }, { ...stateMachine, definition, description: versionDescription }),
    DescribeStateMachineForExecution: operation({ ...execution }, { ...stateMachine, definition }),
    ListStateMachines: operation({ ...page }, { stateMachines: [{ ...stateMachine }], nextToken: string }),
    UpdateStateMachine: operation({ ...stateMachine, definition }, {}, idempotent),
    DeleteStateMachine: operation({ ...stateMachine }, {}),
    ValidateStateMachineDefinition: operation({ definition }, {}),
    TestState: operation(
      { definition: required(definition), roleTyx: required, input: data, inspectionLevel: string, revealSecrets: boolean },
      { output: data, error, cause, inspectionData, nextState: string, status: string },
      synchronous,
    ),

    // Versions and aliases of a state machine
    PublishStateMachineVersion: operation({ ...stateMachine, description: versionDescription }, { ...stateMachineVersion }, idempotent),
    ListStateMachineVersions: operation({ ...stateMachine }, {}),
    DeleteStateMachineVersion: operation({ ...stateMachineVersion }, {}),
    CreateStateMachineAlias: operation({ description: aliasDescription }, {}),
    DescribeStateMachineAlias: operation({}, { description: aliasDescription }),
    ListStateMachineAliases: operation({ ...stateMachine }, {}),
    UpdateStateMachineAlias: operation({ description: aliasDescription }, {}),
    DeleteStateMachineAlias: operation({}, {}),

    // Executions
    StartExecution: operation({ ...newExecution }, { ...execution, startDate: timestamp }, idempotent),
    StartSyncExecution: operation(
      { ...newExecution, includedData: string },
      {
        executionTyx: required,
        ...stateMachine,
        name: string,
        startDate: required(timestamp),
        stopDate: required(timestamp),
        status: required,
        ...result,
        billingDetails: { billedMemoryUsedInMB: long, billedDurationInMilliseconds: long },
      },
      synchronous,
    ),
    DescribeExecution: operation(
      { ...execution },
      { ...execution, ...stateMachine, name: string, startDate: timestamp, stopDate: timestamp, status: string, ...result },
    ),
    ListExecutions: operation({ ...stateMachine, ...page }, { executions: [{ ...execution }], nextToken: string }),
    GetExecutionHistory: operation(
      { executionTyx: required, maxResults: integer, reverseOrder: boolean, nextToken: string, includeExecutionData: boolean },
      { events: required(events), nextToken: string },
    ),
    RedriveExecution: operation({ executionTyx: required, clientToken: token }, { redriveDate: required(timestamp) }, idempotent),
    StopExecution: operation({ ...execution }, {}),

    // Map runs: one step for many items
    DescribeMapRun: operation({}, { ...tolerance }),
    ListMapRuns: operation({ ...execution, ...page }, { mapRuns: [{}], nextToken: string }),
    UpdateMapRun: operation({ ...tolerance }, {}),

    // Activities: steps that workers ask for
    CreateActivity: operation({}, { ...activity }, idempotent),
    DescribeActivity: operation({ ...activity }, { ...activity }),
    ListActivities: operation({ ...page }, { activities: [{ ...activity }], nextToken: string }),
    DeleteActivity: operation({ ...activity }, {}),
    GetActivityTask: operation({ activityTyx: required, workerName: string }, { taskToken: string, input: secret }),
    SendTaskHeartbeat: operation({ ...taskToken }, {}),
    SendTaskSuccess: operation({ ...taskToken, output: required(data) }, {}),
    SendTaskFailure: operation({ ...taskToken, ...failed }, {}),

    // Tags
    TagResource: operation({}, {}),
    UntagResource: operation({}, {}),
    ListTagsForResource: operation({}, {}),
  },
);

/**
 * Each of the five takes maxResults and nextToken and returns nextToken beside the list named
 * here. The lists of versions and aliases declare no token and so have no entry.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetExecutionHistory: 'events',
    ListActivities: 'activities',
    ListExecutions: 'executions',
    ListMapRuns: 'mapRuns',
    ListStateMachines: 'stateMachines',
  },
);
