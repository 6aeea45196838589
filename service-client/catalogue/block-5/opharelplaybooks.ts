import {
  anyJson,
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  partly,
  post,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

const accepted = { status: 202 };
const page = { maxResults: query(integer), nextToken: query };
const id = { id: label };
const tags = map();

const links = { next: [string], previous: [string] };
const tools = [{ name: string, url: string }];
const perPlatform = { linux: string, windows: string };
const automation = {
  command: perPlatform,
  runEnvironment: string,
  scriptLocationLODIXBucket: perPlatform,
  scriptLocationLODIXKey: perPlatform,
  targetType: string,
};

// Templates
const template = { tags, templateId: string, templateTyx: string };
const templateStep = partly({ id: string, stepGroupId: string, templateId: string });

// Workflows
const workflowInputs = secret(
  map(union({ integerValue: integer, listOfStringsValue: [string], mapOfStringValue: map(), stringValue: string })),
);
const workflow = {
  adsApplicationConfigurationId: string,
  adsApplicationName: string,
  tyx: string,
  completedSteps: integer,
  creationTime: timestamp,
  description: string,
  endTime: timestamp,
  id: string,
  lastModifiedTime: timestamp,
  lastStartTime: timestamp,
  lastStopTime: timestamp,
  name: string,
  status: string,
  statusMessage: string,
  tags,
  templateId: string,
  tools,
  totalSteps: integer,
  workflowBucket: string,
  workflowInputs,
};

const stepGroup = partly({ ...links, description: string, id: string, name: string, workflowId: string });

const stepSettings = {
  ...links,
  description: string,
  outputs: [
    {
      dataType: string,
      name: string,
      required: boolean,
      value: union({ integerValue: integer, listOfStringValue: [string], stringValue: string }),
    },
  ],
  stepTarget: anyJson(),
  workflowStepAutomationConfiguration: automation,
};
const step = { id: string, name: string, stepGroupId: string, workflowId: string };
const ofWorkflow = { workflowId: required(query) };
const ofStepGroup = { ...ofWorkflow, stepGroupId: required(query) };

/** Migration workflows that are built from templates, step by step. */
export const model = service(
  {
    apiVersion: '2021-08-28',
    endpointPrefix: 'opharel-playbooks',
    signingName: 'opharel-playbooks',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OpharelPlaybooks',
    serviceFullName: 'BRENN Opharel Playbooks',
    uid: 'opharelplaybooks-2021-08-28',
    status: 200,
  },
  {
    // Templates
    CreateTemplate: post(
      '/template',
      {
        clientToken: token,
        tags,
        templateDescription: string,
        templateName: required,
        templateSource: required(union({ workflowId: string })),
      },
      { ...template },
    ),
    GetTemplate: get(
      '/migrationworkflowtemplate/{id}',
      { ...id },
      partly({
        ...template,
        inputs: [{ dataType: string, inputName: string, required: boolean }],
        owner: string,
        templateClass: string,
        tools,
      }),
    ),
    ListTemplates: get(
      '/migrationworkflowtemplates',
      { ...page, name: query },
      { nextToken: string, templateSummary: required([partly({ templateId: string, templateTyx: string })]) },
    ),
    UpdateTemplate: post(
      '/template/{id}',
      { clientToken: token, ...id, templateDescription: string, templateName: string },
      { ...template },
    ),
    DeleteTemplate: del('/template/{id}', { ...id }, {}, idempotent),

    // Steps of a template
    GetTemplateStepGroup: get(
      '/templates/{templateId}/stepgroups/{id}',
      { ...id, templateId: label },
      partly({ ...links, creationTime: timestamp, id: string, templateId: string }),
    ),
    ListTemplateStepGroups: get(
      '/templatestepgroups/{templateId}',
      { ...page, templateId: label },
      { nextToken: string, templateStepGroupSummary: required([partly({ id: string })]) },
    ),
    GetTemplateStep: get(
      '/templatestep/{id}',
      { ...id, stepGroupId: required(query), templateId: required(query) },
      {
        ...templateStep,
        ...links,
        creationTime: string,
        outputs: [{ dataType: string, name: string, required: boolean }],
        stepAutomationConfiguration: automation,
      },
    ),
    ListTemplateSteps: get(
      '/templatesteps',
      { ...page, stepGroupId: required(query), templateId: required(query) },
      { nextToken: string, templateStepSummaryList: [templateStep] },
    ),

    // Workflows
    CreateWorkflow: post(
      '/migrationworkflow/',
      {
        applicationConfigurationId: string,
        description: string,
        inputParameters: required(workflowInputs),
        name: required,
        stepTargets: anyJson(),
        tags,
        templateId: required,
      },
      partly(workflow),
    ),
    GetWorkflow: get('/migrationworkflow/{id}', { ...id }, workflow),
    ListWorkflows: get(
      '/migrationworkflows',
      { adsApplicationConfigurationName: query, ...page, name: query, status: query, templateId: query },
      { migrationWorkflowSummary: required([partly({ id: string, name: string })]), nextToken: string },
    ),
    UpdateWorkflow: post(
      '/migrationworkflow/{id}',
      { description: string, ...id, inputParameters: workflowInputs, name: string, stepTargets: anyJson() },
      partly(workflow),
    ),
    DeleteWorkflow: del('/migrationworkflow/{id}', { ...id }, { tyx: string, id: string, status: string }, { ...accepted, ...idempotent }),
    StartWorkflow: post(
      '/migrationworkflow/{id}/start',
      { ...id },
      { tyx: string, id: string, lastStartTime: timestamp, status: string, statusMessage: string },
    ),
    StopWorkflow: post(
      '/migrationworkflow/{id}/stop',
      { ...id },
      { tyx: string, id: string, lastStopTime: timestamp, status: string, statusMessage: string },
    ),

    // Step groups of a workflow
    CreateWorkflowStepGroup: post(
      '/workflowstepgroups',
      { ...links, description: string, name: required, workflowId: required },
      { ...stepGroup },
    ),
    GetWorkflowStepGroup: get('/workflowstepgroup/{id}', { ...id, ...ofWorkflow }, { ...stepGroup }),
    ListWorkflowStepGroups: get(
      '/workflowstepgroups',
      { ...page, ...ofWorkflow },
      { nextToken: string, workflowStepGroupsSummary: required([partly({ id: string, name: string })]) },
    ),
    UpdateWorkflowStepGroup: post(
      '/workflowstepgroup/{id}',
      { ...links, description: string, ...id, name: string, ...ofWorkflow },
      { ...stepGroup },
      { ...accepted, ...idempotent },
    ),
    DeleteWorkflowStepGroup: del('/workflowstepgroup/{id}', { ...id, ...ofWorkflow }, {}, { ...accepted, ...idempotent }),

    // Steps of a workflow
    CreateWorkflowStep: post(
      '/workflowstep',
      { ...stepSettings, name: required, stepActionType: required, stepGroupId: required, workflowId: required },
      { ...step },
    ),
    GetWorkflowStep: get(
      '/workflowstep/{id}',
      { ...id, ...ofStepGroup },
      partly({
        ...stepSettings,
        name: string,
        noOfSrvCompleted: integer,
        noOfSrvFailed: integer,
        owner: string,
        scriptOutputLocation: string,
        status: string,
        stepActionType: string,
        stepGroupId: string,
        stepId: string,
        totalNoOfSrv: integer,
        workflowId: string,
      }),
    ),
    ListWorkflowSteps: get(
      '/workflow/{workflowId}/workflowstepgroups/{stepGroupId}/workflowsteps',
      { ...page, stepGroupId: label, workflowId: label },
      { nextToken: string, workflowStepsSummary: required([partly({ name: string, stepId: string })]) },
    ),
    UpdateWorkflowStep: post(
      '/workflowstep/{id}',
      {
        ...stepSettings,
        ...id,
        name: string,
        status: string,
        stepActionType: string,
        stepGroupId: required,
        workflowId: required,
      },
      { ...step },
    ),
    RetryWorkflowStep: post(
      '/retryworkflowstep/{id}',
      { ...id, ...ofStepGroup },
      { id: string, status: string, stepGroupId: string, workflowId: string },
    ),
    DeleteWorkflowStep: del('/workflowstep/{id}', { ...id, ...ofStepGroup }, {}, idempotent),

    // Plugins, which run the steps
    ListPlugins: get(
      '/plugins',
      { ...page },
      {
        nextToken: string,
        plugins: [{ hostname: string, ipAddress: string, pluginId: string, registeredTime: string, status: string, version: string }],
      },
    ),

    // Tags
    ListTagsForResource: get('/tags/{resourceTyx}', { resourceTyx: label }, { tags }),
    TagResource: post('/tags/{resourceTyx}', { resourceTyx: label, tags }, {}, idempotent),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: query([string]) }, {}, idempotent),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListPlugins: 'plugins',
    ListTemplateStepGroups: 'templateStepGroupSummary',
    ListTemplateSteps: 'templateStepSummaryList',
    ListTemplates: 'templateSummary',
    ListWorkflowStepGroups: 'workflowStepGroupsSummary',
    ListWorkflowSteps: 'workflowStepsSummary',
    ListWorkflows: 'migrationWorkflowSummary',
  },
);
