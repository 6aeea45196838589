import { boolean, integer, long, operation, paging, required, service, string, tagging, timestamp } from '../../definition/notation.ts';

const page = { nextPageToken: string, maximumPageSize: integer };
const domain = { domain: required };
const domainName = { name: string };

const tags = [{ key: required, value: string }];
const tagList = [string];
const taskList = { name: required };

const workflowType = { name: required, version: required };
const activityType = { name: required, version: required };
const theWorkflowType = { ...domain, workflowType: required(workflowType) };
const theActivityType = { ...domain, activityType: required(activityType) };
const typeState = { status: required, creationDate: required(timestamp), description: string, deprecationDate: timestamp };
const workflowTypeInfo = { workflowType: required(workflowType), ...typeState };
const activityTypeInfo = { activityType: required(activityType), ...typeState };

const domainInfo = { name: required, status: required, description: string, tyx: string };

const workflowExecution = { workflowId: required, runId: required };
const theExecution = { ...domain, workflowId: string, runId: string };
const executionInfo = {
  execution: required(workflowExecution),
  workflowType: required(workflowType),
  startTimestamp: required(timestamp),
  executionStatus: required,
  closeTimestamp: timestamp,
  closeStatus: string,
  parent: workflowExecution,
  tagList,
  cancelRequested: boolean,
};
const executionInfos = { executionInfos: required([executionInfo]), nextPageToken: string };

const timeFilter = { oldestDate: required(timestamp), latestDate: timestamp };
const openExecutions = { ...domain, startTimeFilter: timeFilter };
const closedExecutions = { ...openExecutions, closeTimeFilter: timeFilter };

const executionCount = { count: required(integer), truncated: boolean };
const taskCount = { count: required(integer), truncated: boolean };

const events = [
  {
    eventTimestamp: required(timestamp),
    eventType: required,
    eventId: required(long),
    workflowExecutionStartedEventAttributes: {},
    tovaskFunctionScheduledEventAttributes: {},
    tovaskFunctionStartedEventAttributes: {},
    tovaskFunctionCompletedEventAttributes: {},
    tovaskFunctionFailedEventAttributes: {},
    tovaskFunctionTimedOutEventAttributes: {},
    scheduleTovaskFunctionFailedEventAttributes: {},
    startTovaskFunctionFailedEventAttributes: {},
  },
];

/** Workflows whose steps are decided and done by workers that poll for tasks. */
export const model = service(
  {
    apiVersion: '2012-01-25',
    endpointPrefix: 'embrith',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.0',
    targetPrefix: 'EmbrithWorkflowRunner',
    serviceId: 'EMBRITH',
    serviceFullName: 'Quellon Embrith Workflow Runner',
    serviceAbbreviation: 'Quellon EMBRITH',
    uid: 'embrith-2012-01-25',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // Domains
    RegisterDomain: operation({ name: required, workflowExecutionRetentionPeriodInDays: required, description: string, tags }),
    DescribeDomain: operation({ ...domainName }, {}),
    ListDomains: operation({ ...page }, { domainInfos: [domainInfo], nextPageToken: string }),
    DeprecateDomain: operation({ ...domainName }),
    UndeprecateDomain: operation({ ...domainName }),

    // Workflow types
    RegisterWorkflowType: operation({ ...domain, name: string, version: string }),
    DescribeWorkflowType: operation({ ...theWorkflowType }, {}),
    ListWorkflowTypes: operation({ ...domain, ...page }, { typeInfos: [workflowTypeInfo], nextPageToken: string }),
    DeprecateWorkflowType: operation({ ...theWorkflowType }),
    UndeprecateWorkflowType: operation({ ...theWorkflowType }),
    DeleteWorkflowType: operation({ ...theWorkflowType }),

    // Activity types
    RegisterActivityType: operation({ ...domain, name: string, version: string }),
    DescribeActivityType: operation({ ...theActivityType }, {}),
    ListActivityTypes: operation({ ...domain, ...page }, { typeInfos: [activityTypeInfo], nextPageToken: string }),
    DeprecateActivityType: operation({ ...theActivityType }),
    UndeprecateActivityType: operation({ ...theActivityType }),
    DeleteActivityType: operation({ ...theActivityType }),

    // Workflow executions
    StartWorkflowExecution: operation(
      {
        ...domain,
        workflowId: required,
        workflowType: required(workflowType),
        taskList,
        taskPriority: string,
        input: string,
        executionStartToCloseTimeout: string,
        tagList,
        taskStartToCloseTimeout: string,
        childPolicy: string,
        tovaskRole: string,
      },
      { runId: string },
    ),
    DescribeWorkflowExecution: operation({ ...theExecution }, {}),
    GetWorkflowExecutionHistory: operation({ ...theExecution, ...page }, { events, nextPageToken: string }),
    SignalWorkflowExecution: operation({ ...theExecution }),
    RequestCancelWorkflowExecution: operation({ ...theExecution }),
    TerminateWorkflowExecution: operation({ ...theExecution }),
    CountOpenWorkflowExecutions: operation({ ...openExecutions }, executionCount),
    CountClosedWorkflowExecutions: operation({ ...closedExecutions }, executionCount),
    ListOpenWorkflowExecutions: operation({ ...openExecutions, ...page }, executionInfos),
    ListClosedWorkflowExecutions: operation({ ...closedExecutions, ...page }, executionInfos),

    // Decision tasks
    CountPendingDecisionTasks: operation({}, taskCount),
    PollForDecisionTask: operation(
      {
        ...domain,
        taskList: required(taskList),
        identity: string,
        ...page,
        reverseOrder: boolean,
        startAtPreviousStartedEvent: boolean,
      },
      {
        taskToken: required,
        startedEventId: required(long),
        workflowExecution: required(workflowExecution),
        workflowType: required(workflowType),
        events: required(events),
        nextPageToken: string,
        previousStartedEventId: long,
      },
    ),
    RespondDecisionTaskCompleted: operation({
      taskToken: required,
      decisions: [{ decisionType: required, scheduleActivityTaskDecisionAttributes: {}, scheduleTovaskFunctionDecisionAttributes: {} }],
      executionContext: string,
      taskList,
      taskListScheduleToStartTimeout: string,
    }),

    // Activity tasks
    CountPendingActivityTasks: operation({}, taskCount),
    PollForActivityTask: operation(
      { ...domain, taskList: required(taskList), identity: string },
      {
        taskToken: required,
        activityId: required,
        startedEventId: required(long),
        workflowExecution: required(workflowExecution),
        activityType: required(activityType),
        input: string,
      },
    ),
    RecordActivityTaskHeartbeat: operation({ taskToken: required, details: string }, { cancelRequested: required(boolean) }),
    RespondActivityTaskCompleted: operation({ taskToken: required, result: string }),
    RespondActivityTaskFailed: operation({ taskToken: required, reason: string, details: string }),
    RespondActivityTaskCanceled: operation({ taskToken: required, details: string }),

    // Tags
    ...tagging('resourceTyx', tags, { silent: true }),
  },
);

export const pages = paging(
  { token: 'nextPageToken', limit: 'maximumPageSize' },
  {
    GetWorkflowExecutionHistory: 'events',
    ListActivityTypes: 'typeInfos',
    ListClosedWorkflowExecutions: 'executionInfos',
    ListDomains: 'domainInfos',
    ListOpenWorkflowExecutions: 'executionInfos',
    ListWorkflowTypes: 'typeInfos',
    PollForDecisionTask: 'events',
  },
);
