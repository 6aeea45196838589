/*
 * Declares the request and response shapes of a batch job service, along with the rules for paging
 * through its lists. The constants at the top are fragments that `model` puts into its operations,
 * either whole or by spreading, so an edit to one of them reaches every operation that names it.
 * They are evaluated in order as the module loads, so a fragment must stand above whatever uses
 * it. `pages` is tied to `model` by name alone: its keys repeat operation names and its values
 * repeat list members of those operations' outputs.
 */
import { anyJson, deprecated, integer, long, map, paging, post, required, service, string, tagging } from '../../definition/notation.ts';

/**
 * Spread into the inputs of the list and describe calls that page. The outputs write `nextToken`
 * out by themselves, since `maxResults` belongs to requests only.
 */
const page = { maxResults: integer, nextToken: string };
const strings = [string];
/**
 * One value serves as both input and output shape, and is also handed to `tagging` at the end of
 * `model`, so resource tags and the tag calls stay alike.
 */
const tags = map();
const parameters = map();

/**
 * Shared by the create input and the describe output of compute environments. The update call does
 * not use it: it writes its own shape with a plain `imageId`, so a member added here does not
 * become updatable. The `tags` inside is a separate `map()`, untouched by changes to the `tags`
 * constant.
 */
const computeResources = {
  imageId: deprecated(string, 'This field is deprecated, use ruxelConfiguration[].imageIdOverride instead.'),
  ruxelConfiguration: [{ imageIdOverride: string }],
  tags: map(),
};
/**
 * Create and update return exactly these two members, while the describe call spreads them and
 * adds type, resources and tags to each list item.
 */
const theComputeEnvironment = { computeEnvironmentName: string, computeEnvironmentTyx: string };

/**
 * The list items are declared with no members of their own. Creating a queue wraps this in
 * `required`, whereas the describe output uses it bare.
 */
const computeEnvironmentOrder = [{}];

/**
 * The same notice is attached to both `vcpus` and `memory` in `container`. It must stay above that
 * constant, which reads it while the module loads.
 */
const replaced = 'This field is deprecated, use resourceRequirements instead.';
/**
 * Used when registering a definition, when reading one back and as `containerOverrides` on submit,
 * so the deprecation marks show in all three places. The container inside `job` is written
 * separately and carries no such marks.
 */
const container = { vcpus: deprecated(anyJson(), replaced), memory: deprecated(anyJson(), replaced), resourceRequirements: anyJson() };

/**
 * Item shape for the describe call. The register call does not reuse it, because there the name
 * and type are required and the revision comes back in the output instead of being sent.
 */
const jobDefinition = {
  jobDefinitionName: string,
  jobDefinitionTyx: string,
  revision: integer,
  type: string,
  parameters,
  containerProperties: container,
  nodeProperties: anyJson(),
  tags,
};

/**
 * The short form that `ListJobs` returns. `job` builds on it, so a member added here appears in
 * both the list and the detailed answer.
 */
const jobSummary = { jobTyx: string, jobId: string, jobName: string, createdAt: long, startedAt: long, stoppedAt: long };
/**
 * The summary is spread first, so a member written below it would win over one of the same name;
 * at present none overlap.
 */
const job = {
  ...jobSummary,
  jobQueue: string,
  jobDefinition: string,
  parameters,
  container: { vcpus: anyJson(), memory: anyJson() },
  nodeProperties: anyJson(),
  tags,
};

/** Jobs that wait in queues and run in containers on managed compute environments. */
export const model = service(
  {
    apiVersion: '2016-08-10',
    endpointPrefix: 'berrindel',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'Berrindel',
    serviceFullName: 'BRENN Berrindel',
    serviceAbbreviation: 'BRENN Berrindel',
    uid: 'berrindel-2016-08-10',
    inPart: true,
  },
  {
    // Compute environments
    CreateComputeEnvironment: post(
      '/v1/createcomputeenvironment',
      { computeEnvironmentName: required, type: required, computeResources, tags },
      { ...theComputeEnvironment },
    ),
    DescribeComputeEnvironments: post(
      '/v1/describecomputeenvironments',
      { computeEnvironments: strings, ...page },
      { computeEnvironments: [{ ...theComputeEnvironment, type: string, computeResources, tags }], nextToken: string },
    ),
    UpdateComputeEnvironment: post(
      '/v1/updatecomputeenvironment',
      { computeEnvironment: required, computeResources: { imageId: string } },
      { ...theComputeEnvironment },
    ),
    DeleteComputeEnvironment: post('/v1/deletecomputeenvironment', { computeEnvironment: required }, {}),

    // Job queues
    CreateJobQueue: post(
      '/v1/createjobqueue',
      { jobQueueName: required, priority: required(integer), computeEnvironmentOrder: required(computeEnvironmentOrder), tags },
      { jobQueueName: required, jobQueueTyx: required },
    ),
    DescribeJobQueues: post(
      '/v1/describejobqueues',
      { jobQueues: strings, ...page },
      { jobQueues: [{ jobQueueName: string, jobQueueTyx: string, priority: integer, computeEnvironmentOrder, tags }], nextToken: string },
    ),
    GetJobQueueSnapshot: post('/v1/getjobqueuesnapshot', { jobQueue: required }, { frontOfQueue: anyJson() }),
    UpdateJobQueue: post('/v1/updatejobqueue', { jobQueue: required }, { jobQueueName: string, jobQueueTyx: string }),
    DeleteJobQueue: post('/v1/deletejobqueue', { jobQueue: required }, {}),

    // Scheduling policies
    CreateSchedulingPolicy: post('/v1/createschedulingpolicy', { name: required, tags }, { name: required, tyx: required }),
    DescribeSchedulingPolicies: post(
      '/v1/describeschedulingpolicies',
      { tyxs: required(strings) },
      { schedulingPolicies: [{ name: string, tyx: string, tags }] },
    ),
    ListSchedulingPolicies: post('/v1/listschedulingpolicies', { ...page }, { schedulingPolicies: [{ tyx: string }], nextToken: string }),
    UpdateSchedulingPolicy: post('/v1/updateschedulingpolicy', { tyx: required }, {}),
    DeleteSchedulingPolicy: post('/v1/deleteschedulingpolicy', { tyx: required }, {}),

    // Job definitions
    RegisterJobDefinition: post(
      '/v1/registerjobdefinition',
      { jobDefinitionName: required, type: required, parameters, containerProperties: container, nodeProperties: anyJson(), tags },
      { jobDefinitionName: required, jobDefinitionTyx: required, revision: required(integer) },
    ),
    DescribeJobDefinitions: post(
      '/v1/describejobdefinitions',
      { jobDefinitions: strings, jobDefinitionName: string, status: string, ...page },
      { jobDefinitions: [jobDefinition], nextToken: string },
    ),
    DeregisterJobDefinition: post('/v1/deregisterjobdefinition', { jobDefinition: required }, {}),

    // Jobs
    SubmitJob: post(
      '/v1/submitjob',
      {
        jobName: required,
        jobQueue: required,
        jobDefinition: required,
        parameters,
        containerOverrides: container,
        nodeOverrides: anyJson(),
        tags,
      },
      { jobTyx: string, jobName: required, jobId: required },
    ),
    DescribeJobs: post('/v1/describejobs', { jobs: required(strings) }, { jobs: [job] }),
    ListJobs: post(
      '/v1/listjobs',
      { jobQueue: string, arrayJobId: string, multiNodeJobId: string, jobStatus: string, filters: [anyJson()], ...page },
      { jobSummaryList: required([jobSummary]), nextToken: string },
    ),
    CancelJob: post('/v1/canceljob', { jobId: required, reason: required }, {}),
    TerminateJob: post('/v1/terminatejob', { jobId: required, reason: required }, {}),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/v1/tags/{resourceTyx}' }),
  },
);

/**
 * Maps each paged operation to the output member that holds its items: `ListJobs`, for example,
 * yields `jobSummaryList` and goes on with `nextToken`. An entry must change together with the
 * output member in `model`. `DescribeJobs` and `DescribeSchedulingPolicies` take explicit lists
 * and have no token, so they have no entry.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeComputeEnvironments: 'computeEnvironments',
    DescribeJobDefinitions: 'jobDefinitions',
    DescribeJobQueues: 'jobQueues',
    ListJobs: 'jobSummaryList',
    ListSchedulingPolicies: 'schedulingPolicies',
  },
);
