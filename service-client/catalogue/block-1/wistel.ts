/*
 * Describes the REST operations of a service that hosts web apps, arranged as a tree: an app holds
 * branches, domains and backend environments, and a branch holds jobs. For each level there is a
 * path built on its parent's path, an object of labels that fills the placeholders, a shape, and a
 * wrapper that puts the shape under the key used in responses. Create and list operations use the
 * parent's path plus a collection name, while get, update and delete use the full path. The
 * placeholders and label keys have to match by name.
 */
import {
  anyJson,
  del,
  get,
  integer,
  label,
  map,
  paging,
  post,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Given to CreateApp and returned in app, but not accepted by UpdateApp; later changes go through
 * the operations that tagging adds.
 */
const tags = map();
/**
 * Spread only into GET operations, where both members are sent in the query string.
 */
const page = { nextToken: query, maxResults: query(integer) };

/**
 * This and accessToken are inputs of CreateApp and UpdateApp only. They are kept out of
 * appSettings because app spreads that object, which would make the tokens part of each response.
 */
const oauthToken = secret();
const accessToken = secret();

/** What apps and their branches are built with. */
const buildSettings = { environmentVariables: map(), basicAuthCredentials: secret(), buildSpec: secret() };
/**
 * The build settings occur twice: at the top level for the app itself, and nested under
 * autoBranchCreationConfig. An app can therefore carry two different values of buildSpec, one in
 * each place.
 */
const appSettings = { ...buildSettings, autoBranchCreationConfig: buildSettings };

/**
 * The other nested paths start from this one, so a change here moves branches, jobs, domains and
 * backend environments as well.
 */
const appPath = '/apps/{appId}';
const ofApp = { appId: label };
/**
 * Includes all of appSettings, so a setting added there is accepted by create and update and also
 * returned.
 */
const app = { appId: string, name: string, tags, ...appSettings };
/**
 * Responses for a single app put it under the app key, while ListApps uses the bare shape in its
 * array.
 */
const theApp = { app };

/**
 * Expands to /apps/{appId}/branches/{branchName}, so a call needs both labels of ofBranch.
 */
const branchPath = `${appPath}/branches/{branchName}`;
/**
 * Here branchName is part of the path. CreateBranch has no such part yet and takes the name as a
 * required member beside ofApp.
 */
const ofBranch = { ...ofApp, branchName: label };
const branch = { branchName: string, ...buildSettings };
const theBranch = { branch };

/**
 * Expands to /apps/{appId}/branches/{branchName}/jobs/{jobId}. StopJob adds /stop to it and is
 * sent as a DELETE, so the suffix is all that tells it from DeleteJob.
 */
const jobPath = `${branchPath}/jobs/{jobId}`;
/**
 * StartJob doesn't use this: it spreads ofBranch and takes jobId as an optional member.
 */
const ofJob = { ...ofBranch, jobId: label };
const jobSummary = { jobId: string };
/**
 * Returned when a job is started, stopped or deleted, and by StartDeployment. GetJob answers under
 * the key job instead.
 */
const theJob = { jobSummary };

const domainPath = `${appPath}/domains/{domainName}`;
const ofDomain = { ...ofApp, domainName: label };
/**
 * Required when a domain is associated, but optional in UpdateDomainAssociation.
 */
const subDomainSettings = [{}];
const domainAssociation = { domainName: string };
const theDomain = { domainAssociation };

/**
 * A webhook is created and listed under its app, but read, updated and deleted at
 * /webhooks/{webhookId}, so those calls need no appId.
 */
const webhook = { webhookId: string, branchName: string };
const theWebhook = { webhook };

const backendPath = `${appPath}/backendenvironments/{environmentName}`;
/**
 * As a label, environmentName picks one environment; in ListBackendEnvironments it is an optional
 * query parameter instead.
 */
const ofBackend = { ...ofApp, environmentName: label };
const backendEnvironment = { environmentName: string };
const theBackend = { backendEnvironment };

/** Web apps, built from the branches of a repository and hosted. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'wistel',
    signingName: 'wistel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceAbbreviation: 'Wistel',
    serviceId: 'Wistel',
    serviceFullName: 'BRENN Wistel',
    uid: 'wistel-2017-07-25',
    inPart: true,
  },
  {
    // Apps
    CreateApp: post('/apps', { name: required, oauthToken, accessToken, ...appSettings, tags }, theApp),
    GetApp: get(appPath, { ...ofApp }, theApp),
    ListApps: get('/apps', { ...page }, { apps: [app], nextToken: string }),
    UpdateApp: post(appPath, { ...ofApp, oauthToken, accessToken, ...appSettings }, theApp),
    DeleteApp: del(appPath, { ...ofApp }, theApp),

    // Branches
    CreateBranch: post(`${appPath}/branches`, { ...ofApp, branchName: required, ...buildSettings }, theBranch),
    GetBranch: get(branchPath, { ...ofBranch }, theBranch),
    ListBranches: get(`${appPath}/branches`, { ...ofApp, ...page }, { branches: [branch], nextToken: string }),
    UpdateBranch: post(branchPath, { ...ofBranch, ...buildSettings }, theBranch),
    DeleteBranch: del(branchPath, { ...ofBranch }, theBranch),

    // Jobs: they build and deploy a branch
    StartJob: post(
      `${branchPath}/jobs`,
      {
        ...ofBranch,
        jobId: string,
        jobType: required,
        jobReason: string,
        commitId: string,
        commitMessage: string,
        commitTime: timestamp,
      },
      theJob,
    ),
    GetJob: get(jobPath, { ...ofJob }, { job: {} }),
    ListJobs: get(`${branchPath}/jobs`, { ...ofBranch, ...page }, { jobSummaries: [jobSummary], nextToken: string }),
    StopJob: del(`${jobPath}/stop`, { ...ofJob }, theJob),
    DeleteJob: del(jobPath, { ...ofJob }, theJob),
    ListArtifacts: get(`${jobPath}/artifacts`, { ...ofJob, ...page }, { artifacts: [{ artifactId: string }], nextToken: string }),
    GetArtifactUrl: get('/artifacts/{artifactId}', { artifactId: label }, { artifactId: string, artifactUrl: string }),

    // Deployments of files that the caller uploads
    CreateDeployment: post(
      `${branchPath}/deployments`,
      { ...ofBranch, fileMap: map() },
      { jobId: string, fileUploadUrls: map(), zipUploadUrl: string },
    ),
    StartDeployment: post(`${branchPath}/deployments/start`, { ...ofBranch, jobId: string, sourceUrl: string }, theJob),

    // Custom domains
    CreateDomainAssociation: post(
      `${appPath}/domains`,
      { ...ofApp, domainName: required, subDomainSettings: required(subDomainSettings) },
      theDomain,
    ),
    GetDomainAssociation: get(domainPath, { ...ofDomain }, theDomain),
    ListDomainAssociations: get(
      `${appPath}/domains`,
      { ...ofApp, ...page },
      { domainAssociations: [domainAssociation], nextToken: string },
    ),
    UpdateDomainAssociation: post(domainPath, { ...ofDomain, subDomainSettings }, theDomain),
    DeleteDomainAssociation: del(domainPath, { ...ofDomain }, theDomain),
    GenerateAccessLogs: post(
      `${appPath}/accesslogs`,
      { startTime: timestamp, endTime: timestamp, domainName: required, ...ofApp },
      { logUrl: string },
    ),

    // Webhooks
    CreateWebhook: post(`${appPath}/webhooks`, { ...ofApp, branchName: required, description: string }, theWebhook),
    GetWebhook: get('/webhooks/{webhookId}', { webhookId: label }, theWebhook),
    ListWebhooks: get(`${appPath}/webhooks`, { ...ofApp, ...page }, { webhooks: [webhook], nextToken: string }),
    UpdateWebhook: post('/webhooks/{webhookId}', { webhookId: label, branchName: string, description: string }, theWebhook),
    DeleteWebhook: del('/webhooks/{webhookId}', { webhookId: label }, theWebhook),

    // Backend environments
    CreateBackendEnvironment: post(
      `${appPath}/backendenvironments`,
      { ...ofApp, environmentName: required, stackName: string, deploymentArtifacts: anyJson() },
      theBackend,
    ),
    GetBackendEnvironment: get(backendPath, { ...ofBackend }, theBackend),
    ListBackendEnvironments: get(
      `${appPath}/backendenvironments`,
      { ...ofApp, environmentName: query, ...page },
      { backendEnvironments: [backendEnvironment], nextToken: string },
    ),
    DeleteBackendEnvironment: del(backendPath, { ...ofBackend }, theBackend),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * The value is the key in the response, which needn't follow the operation's name: ListJobs
 * returns its items under jobSummaries.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListApps: 'apps', ListBranches: 'branches', ListDomainAssociations: 'domainAssociations', ListJobs: 'jobSummaries' },
);
