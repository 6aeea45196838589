import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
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
  token,
} from '../../definition/notation.ts';

const time = isoTime();
const repositoryTime = isoTime();
const page = { maxResults: integer, nextToken: string };
const pageInQuery = { nextToken: query, maxResults: query(integer) };
const filters = [{ key: required, values: required([string]), comparisonOperator: string }];

const space = { name: required, regionName: required, displayName: string, description: string };
const project = { spaceName: required, name: required, displayName: string, description: string };

const inProject = { spaceName: label, projectName: label };
const named = { spaceName: string, projectName: string };

const ides = [{ runtime: string, name: string }];
const repositories = [{ repositoryName: required, branchName: string }];
const persistentStorage = { sizeInGiB: required(integer) };
const devEnvironment = {
  id: required,
  lastUpdatedTime: required(time),
  creatorId: required,
  status: required,
  statusReason: string,
  repositories: required(repositories),
  alias: string,
  ides,
  instanceType: required,
  inactivityTimeoutMinutes: required(integer),
  persistentStorage: required(persistentStorage),
  vpcConnectionName: string,
};
const accessText = secret(string);

const sourceRepository = {
  name: required,
  description: string,
  lastUpdatedTime: required(repositoryTime),
  createdTime: required(repositoryTime),
};
const branch = { ref: string, name: string, lastUpdatedTime: time, headCommitId: string };

const workflow = {
  id: required,
  name: required,
  definition: required({ path: required }),
  createdTime: required(time),
  lastUpdatedTime: required(time),
  runMode: required,
  status: required,
};
const workflowRun = {
  id: required,
  workflowId: required,
  status: required,
  statusReasons: [{}],
  startTime: required(time),
  endTime: time,
  lastUpdatedTime: required(time),
};
const sortBy = [{}];

const eventPayload = { contentType: string, data: string };

/** Spaces in which teams keep their projects, source, workflows and development environments. */
export const model = service(
  {
    apiVersion: '2022-09-28',
    endpointPrefix: 'talvorn',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    serviceFullName: 'Quellon Talvorn',
    serviceId: 'Talvorn',
    signatureVersion: 'bearer',
    signingName: 'talvorn',
    uid: 'talvorn-2022-09-28',
    status: 200,
  },
  {
    // Spaces
    GetSpace: get('/v1/spaces/{name}', { name: label }, { ...space }),
    ListSpaces: post('/v1/spaces', { nextToken: string }, { nextToken: string, items: [{ ...space }] }),
    UpdateSpace: patch(
      '/v1/spaces/{name}',
      { name: label, description: string },
      { name: string, displayName: string, description: string },
      idempotent,
    ),
    DeleteSpace: del('/v1/spaces/{name}', { name: label }, { name: string, displayName: string }, idempotent),
    GetSubscription: get(
      '/v1/spaces/{spaceName}/subscription',
      { spaceName: label },
      { subscriptionType: string, brennAccountName: string, pendingSubscriptionType: string, pendingSubscriptionStartTime: time },
    ),
    ListEventLogs: post(
      '/v1/spaces/{spaceName}/eventLogs',
      { spaceName: label, startTime: required(time), endTime: required(time), eventName: string, ...page },
      {
        nextToken: string,
        items: required([
          {
            id: required,
            eventName: required,
            eventType: required,
            eventCategory: required,
            eventSource: required,
            eventTime: required(time),
            operationType: required,
            userIdentity: required({ userType: required, principalId: required, userName: string, brennAccountId: string }),
            projectInformation: { name: string, projectId: string },
            requestId: string,
            requestPayload: eventPayload,
            responsePayload: eventPayload,
            errorCode: string,
            sourceIpAddress: string,
            userAgent: string,
          },
        ]),
      },
    ),

    // Projects
    CreateProject: put(
      '/v1/spaces/{spaceName}/projects',
      { spaceName: label, displayName: required, description: string },
      { ...project },
      { ...idempotent, status: 201 },
    ),
    GetProject: get('/v1/spaces/{spaceName}/projects/{name}', { spaceName: label, name: label }, { ...project }),
    ListProjects: post(
      '/v1/spaces/{spaceName}/projects',
      { spaceName: label, ...page, filters },
      { nextToken: string, items: [{ name: required, displayName: string, description: string }] },
    ),
    UpdateProject: patch(
      '/v1/spaces/{spaceName}/projects/{name}',
      { spaceName: label, name: label, description: string },
      { spaceName: string, name: string, displayName: string, description: string },
      idempotent,
    ),
    DeleteProject: del(
      '/v1/spaces/{spaceName}/projects/{name}',
      { spaceName: label, name: label },
      { spaceName: string, name: string, displayName: string },
      idempotent,
    ),

    // Source repositories
    CreateSourceRepository: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories/{name}',
      { ...inProject, name: label, description: string },
      { ...named, name: string, description: string },
      { ...idempotent, status: 201 },
    ),
    GetSourceRepository: get(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories/{name}',
      { ...inProject, name: label },
      { ...named, ...sourceRepository, name: string },
    ),
    ListSourceRepositories: post(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories',
      { ...inProject, ...page },
      { items: [{ id: required, ...sourceRepository }], nextToken: string },
    ),
    DeleteSourceRepository: del(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories/{name}',
      { ...inProject, name: label },
      { ...named, name: string },
      idempotent,
    ),
    GetSourceRepositoryCloneUrls: get(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories/{sourceRepositoryName}/cloneUrls',
      { ...inProject, sourceRepositoryName: label },
      { https: required },
    ),
    CreateSourceRepositoryBranch: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories/{sourceRepositoryName}/branches/{name}',
      { ...inProject, sourceRepositoryName: label, name: label, headCommitId: string },
      { ...branch },
      { ...idempotent, status: 201 },
    ),
    ListSourceRepositoryBranches: post(
      '/v1/spaces/{spaceName}/projects/{projectName}/sourceRepositories/{sourceRepositoryName}/branches',
      { ...inProject, sourceRepositoryName: label, ...page },
      { nextToken: string, items: required([{ ...branch }]) },
    ),

    // Development environments
    CreateDevEnvironment: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments',
      {
        ...inProject,
        repositories,
        clientToken: string,
        alias: string,
        ides,
        instanceType: required,
        inactivityTimeoutMinutes: integer,
        persistentStorage: required(persistentStorage),
        vpcConnectionName: string,
      },
      { spaceName: required, projectName: required, id: required, vpcConnectionName: string },
      { ...idempotent, status: 201 },
    ),
    GetDevEnvironment: get(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}',
      { ...inProject, id: label },
      { spaceName: required, projectName: required, ...devEnvironment },
    ),
    ListDevEnvironments: post(
      '/v1/spaces/{spaceName}/devEnvironments',
      { spaceName: label, projectName: string, filters, ...page },
      { items: required([{ ...named, ...devEnvironment }]), nextToken: string },
    ),
    UpdateDevEnvironment: patch(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}',
      {
        ...inProject,
        id: label,
        alias: string,
        ides,
        instanceType: string,
        inactivityTimeoutMinutes: integer,
        clientToken: string,
      },
      {
        ...named,
        id: string,
        alias: string,
        ides,
        instanceType: string,
        inactivityTimeoutMinutes: integer,
        clientToken: string,
      },
      idempotent,
    ),
    DeleteDevEnvironment: del(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}',
      { ...inProject, id: label },
      { ...named, id: string },
      idempotent,
    ),
    StartDevEnvironment: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}/start',
      { ...inProject, id: label, ides, instanceType: string, inactivityTimeoutMinutes: integer },
      { ...named, id: string, status: required },
      idempotent,
    ),
    StopDevEnvironment: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}/stop',
      { ...inProject, id: label },
      { ...named, id: string, status: required },
      idempotent,
    ),

    // Sessions in a development environment
    StartDevEnvironmentSession: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}/session',
      {
        ...inProject,
        id: label,
        sessionConfiguration: required({
          sessionType: required,
          executeCommandSessionConfiguration: { command: required, arguments: [string] },
        }),
      },
      { accessDetails: secret({ streamUrl: required(accessText), tokenValue: required(accessText) }), sessionId: string },
    ),
    ListDevEnvironmentSessions: post(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{devEnvironmentId}/sessions',
      { ...inProject, devEnvironmentId: label, ...page },
      {
        items: required([
          { spaceName: required, projectName: required, devEnvironmentId: required, startedTime: required(time), id: required },
        ]),
        nextToken: string,
      },
    ),
    StopDevEnvironmentSession: del(
      '/v1/spaces/{spaceName}/projects/{projectName}/devEnvironments/{id}/session/{sessionId}',
      { ...inProject, id: label, sessionId: label },
      { ...named, id: string, sessionId: string },
      idempotent,
    ),

    // Workflows
    GetWorkflow: get(
      '/v1/spaces/{spaceName}/projects/{projectName}/workflows/{id}',
      { ...inProject, id: label },
      { spaceName: required, projectName: required, ...workflow, sourceRepositoryName: string, sourceBranchName: string },
    ),
    ListWorkflows: post(
      '/v1/spaces/{spaceName}/projects/{projectName}/workflows',
      { ...inProject, ...pageInQuery, sortBy },
      { nextToken: string, items: [{ ...workflow, sourceRepositoryName: required, sourceBranchName: required }] },
    ),
    StartWorkflowRun: put(
      '/v1/spaces/{spaceName}/projects/{projectName}/workflowRuns',
      { ...inProject, workflowId: required(query), clientToken: token },
      { ...named, id: string, workflowId: string },
      idempotent,
    ),
    GetWorkflowRun: get(
      '/v1/spaces/{spaceName}/projects/{projectName}/workflowRuns/{id}',
      { ...inProject, id: label },
      { spaceName: required, projectName: required, ...workflowRun },
    ),
    ListWorkflowRuns: post(
      '/v1/spaces/{spaceName}/projects/{projectName}/workflowRuns',
      { ...inProject, workflowId: query, ...pageInQuery, sortBy },
      { nextToken: string, items: [{ ...workflowRun, workflowName: required }] },
    ),

    // Who is asking
    CreateAccessToken: put(
      '/v1/accessTokens',
      { name: required, expiresTime: time },
      { secret: required(secret), name: required, expiresTime: required(time), accessTokenId: required },
      { status: 201 },
    ),
    ListAccessTokens: post(
      '/v1/accessTokens',
      { ...page },
      { items: required([{ id: required, name: required, expiresTime: time }]), nextToken: string },
    ),
    DeleteAccessToken: del('/v1/accessTokens/{id}', { id: label }, {}, idempotent),
    GetUserDetails: get(
      '/userDetails',
      { id: query, userName: query },
      { userId: string, userName: string, displayName: string, primaryEmail: { email: string, verified: boolean }, version: string },
    ),
    VerifySession: get('/session', none, { identity: string }),
  },
);

export const pages = {
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      ListAccessTokens: 'items',
      ListDevEnvironmentSessions: 'items',
      ListDevEnvironments: 'items',
      ListEventLogs: 'items',
      ListProjects: 'items',
      ListSourceRepositories: 'items',
      ListSourceRepositoryBranches: 'items',
      ListWorkflowRuns: 'items',
      ListWorkflows: 'items',
    },
  ),
  ...paging({ token: 'nextToken' }, { ListSpaces: 'items' }),
};
