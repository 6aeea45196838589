/*
 * Describes a REST-JSON service for robot and simulation applications, simulation jobs, generated
 * worlds and robot fleets. Most of the work is in the fragments at the top: requests and answers
 * look alike but differ in small ways, so several shapes exist once for sending and once for
 * receiving. Larger shapes are spread together from smaller ones while the module loads, which
 * means a fragment must be declared before the first shape that uses it. Operations on fleets,
 * robots and deployments stay callable but carry a deprecation. The last export lists the
 * operations that answer in pages.
 */
import {
  boolean,
  deprecated,
  float,
  integer,
  long,
  map,
  paging,
  post,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Member names start in lower case in this service, and the paging table at the end has to spell
 * them the same way. ListWorldTemplates uses this object directly as its request; the other list
 * operations spread it beside their filters.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * Neither part of a filter is marked required. Each entry pairs one name with a list of values, so
 * two values for one name fit in a single entry.
 */
const filters = [{ name: string, values: [string] }];
/**
 * One map for the tags of applications, jobs, batches, templates, worlds, fleets and robots. World
 * generation uses it twice in one request: as tags, and as worldTags for the worlds that the job
 * makes.
 */
const tags = map();
/**
 * A plain list of identifiers, used both for what is asked and for what was left over:
 * BatchDescribeSimulationJob and BatchDeleteWorlds each answer their unprocessed items in the same
 * form, ready to be sent again.
 */
const tyxs = [string];

/**
 * Must stand before the three messages below, since their template strings are evaluated at once.
 * The domain comes from a shared module, so the links follow a change made there.
 */
const documentation = `https://docs.${documentDomain}/romidar`;
/**
 * Operation settings for reading, listing, cancelling and removing what exists of fleets, robots
 * and deployments, and for SyncDeploymentJob. The object is passed as the last argument of post
 * and shared by reference, so it must not be changed for one operation.
 */
const ended = {
  deprecated: true,
  deprecatedMessage: `Romidar no longer supports the deployment of applications. See ${documentation}/fleets`,
};
/**
 * The stronger message, for the operations that would add something: CreateFleet, CreateRobot,
 * RegisterRobot and CreateDeploymentJob. It tells the caller that the request itself will not be
 * processed, where the other message speaks only of ended support.
 */
const refused = {
  deprecated: true,
  deprecatedMessage: `Romidar cannot process this request: it no longer supports the deployment of applications. See ${documentation}/fleets`,
};
/**
 * Deprecates single members rather than whole operations. It is a ready boolean shape, used for
 * recordAllRosTopics, useDefaultUploadConfigurations and useDefaultTools, so the three show one
 * message.
 */
const rosSetting = deprecated(
  boolean,
  `Romidar is ending its support for the ROS software suite. See ${documentation}/software-support-policy`,
);

/**
 * Left without a required mark because answers use it too; requests that need it wrap it in
 * required at the place of use.
 */
const robotSoftwareSuite = { name: string, version: string };
/**
 * Same members as the robot suite but a separate object, so that one can gain a member without the
 * other.
 */
const simulationSoftwareSuite = { name: string, version: string };
/**
 * Optional wherever it appears, unlike the two suites beside it in a simulation application.
 */
const renderingEngine = { name: string, version: string };
/**
 * Sent when an application is created or updated. The requests that create a version do not take
 * it, though their answers return it.
 */
const environment = { uri: string };
/**
 * Only the two version-creating requests send this list, along with currentRevisionId and
 * imageDigest; none of the three is required.
 */
const lodixEtags = [string];

/**
 * Unmarked, so that the request can require it while the answer lists it as an ordinary member.
 */
const subnets = [string];
/**
 * Optional in both directions, so the same list goes into the request and the answer unchanged.
 */
const securityGroups = [string];
/**
 * The form for sending. Answers add an etag to each entry, which is why they use answered.sources;
 * using this list there would drop that member from the described answer.
 */
const sources = [{ lodixBucket: string, lodixKey: string, architecture: string }];
/**
 * In a request lodixKeys is a list of strings, in an answer a list of objects. A key sent as
 * 'maps/a.yaml' comes back as { lodixKey: 'maps/a.yaml', etag: ... }, so an answer cannot be sent
 * back as a request without taking the keys out first.
 */
const dataSources = [{ name: required, lodixBucket: required, lodixKeys: required([string]), type: string, destination: string }];
/**
 * A request may omit the whole object, but if it is given it must name its subnets. The answered
 * form drops that requirement and adds vpcId.
 */
const vpcConfig = { subnets: required(subnets), securityGroups, assignPublicIp: boolean };
/**
 * Has the same members in both directions. The answered form is a spread of this one, so a member
 * added here turns up in answers too.
 */
const compute = { simulationUnitLimit: integer, computeType: string, gpuUnitLimit: integer };
/** The same four as they stand in answers. */
const answered = {
  sources: [{ lodixBucket: string, lodixKey: string, etag: string, architecture: string }],
  dataSources: [{ name: string, lodixBucket: string, lodixKeys: [{ lodixKey: string, etag: string }], type: string, destination: string }],
  vpcConfig: { subnets, securityGroups, vpcId: string, assignPublicIp: boolean },
  compute: { ...compute },
};

/**
 * The part common to the answers of the create, version, describe and update operations. Each
 * operation adds revisionId, lastUpdatedAt and environment itself, and tags or imageDigest only
 * where its answer has them; adding those here would promise them in answers that lack them.
 */
const robotApplicationVersion = { tyx: string, name: string, version: string, sources: answered.sources, robotSoftwareSuite };
/**
 * The simulation counterpart, which names two suites and a rendering engine. Its sources are the
 * answered ones, with etags.
 */
const simulationApplicationVersion = {
  tyx: string,
  name: string,
  version: string,
  sources: answered.sources,
  simulationSoftwareSuite,
  robotSoftwareSuite,
  renderingEngine,
};
/**
 * The software part of a request, spread into both create and update. Because both suites are
 * required here, an update has to send them again even when only the sources change.
 */
const simulationSoftware = {
  sources,
  simulationSoftwareSuite: required(simulationSoftwareSuite),
  robotSoftwareSuite: required(robotSoftwareSuite),
  renderingEngine,
};

/**
 * Neither member is required. Simulation jobs may leave the location out, while
 * CreateWorldExportJob wraps it in required; even then the shape itself does not demand a bucket.
 */
const outputLocation = { lodixBucket: string, lodixPrefix: string };
/**
 * Its single member is deprecated, yet the object stays in job requests, batch requests and
 * answers.
 */
const loggingConfig = { recordAllRosTopics: rosSetting };
/**
 * Shared by the launch settings of simulation jobs and those of deployments to robots.
 */
const environmentVariables = map();
/**
 * What robot and simulation applications have in common inside a job. launchConfig must be given,
 * but packageName, launchFile and command are all optional in it, in contrast to the deployment
 * form further down. A port mapping is only valid with both ports: { jobPort: 8080,
 * applicationPort: 80 } fits, while jobPort alone does not. An upload entry needs all three of its
 * members.
 */
const launch = {
  application: required,
  applicationVersion: string,
  launchConfig: required({
    packageName: string,
    launchFile: string,
    environmentVariables,
    portForwardingConfig: { portMappings: [{ jobPort: required(integer), applicationPort: required(integer), enableOnPublicIp: boolean }] },
    streamUI: boolean,
    command: [string],
  }),
  uploadConfigurations: [{ name: required, path: required, uploadBehavior: required }],
};
/**
 * Also common to both kinds of application, but kept out of launch so that worldConfigs can stand
 * between the two in a simulation application. Each tool must have a name and a command; how its
 * output is streamed and what happens on exit are optional.
 */
const tooling = {
  useDefaultUploadConfigurations: rosSetting,
  tools: [{ streamUI: boolean, name: required, command: required, streamOutputToVeskarro: boolean, exitBehavior: string }],
  useDefaultTools: rosSetting,
};
/**
 * A list in form, used unchanged in job requests, batch requests and job answers. Unlike sources,
 * it has no separate answered form, so a required mark inside it is repeated in the answers.
 */
const robotApplications = [{ ...launch, ...tooling }];
/**
 * Differs from the robot list only by worldConfigs. A new member for both kinds belongs in launch
 * or tooling; one for simulations alone belongs here.
 */
const simulationApplications = [{ ...launch, worldConfigs: [{ world: string }], ...tooling }];

/**
 * The state that both the create answer and the full job description carry. failureReason is
 * missing on purpose of shape: CreateSimulationJob answers only a failureCode, and simulationJob
 * adds the reason itself.
 */
const jobState = { status: string, lastStartedAt: timestamp, lastUpdatedAt: timestamp, failureBehavior: string, failureCode: string };
/** A job's settings as they stand in answers. */
const jobSettings = {
  clientRequestToken: string,
  outputLocation,
  loggingConfig,
  maxJobDurationInSeconds: long,
  simulationTimeMillis: long,
  perrowRole: string,
  robotApplications,
  simulationApplications,
  dataSources: answered.dataSources,
  tags,
  vpcConfig: answered.vpcConfig,
};
/**
 * The full job, answered by DescribeSimulationJob and, as list entries, by
 * BatchDescribeSimulationJob. Compared with the create answer it adds name, failureReason and
 * networkInterface. compute is added here and in the create answer rather than in jobSettings, so
 * a change to it must be made in both places.
 */
const simulationJob = {
  tyx: string,
  name: string,
  ...jobState,
  failureReason: string,
  ...jobSettings,
  networkInterface: { networkInterfaceId: string, privateIpAddress: string, publicIpAddress: string },
  compute: answered.compute,
};

/**
 * One job inside a batch. It is close to the CreateSimulationJob request but not equal to it:
 * perrowRole is optional, useDefaultApplications is extra, and there is no clientRequestToken,
 * since the batch carries one token for the whole call. A setting added to single jobs has to be
 * added here separately.
 */
const request = {
  outputLocation,
  loggingConfig,
  maxJobDurationInSeconds: required(long),
  perrowRole: string,
  failureBehavior: string,
  useDefaultApplications: boolean,
  robotApplications,
  simulationApplications,
  dataSources,
  vpcConfig,
  compute,
  tags,
};
/**
 * Required when a batch is started, and answered again as pendingRequests. The pending entries
 * thus have the form that was sent, without the etags and vpcId of a described job.
 */
const requests = [request];
/**
 * Both limits are optional, as is the policy itself. The timeout applies to seconds, so ten
 * minutes is written as 600.
 */
const batchPolicy = { timeoutInSeconds: long, maxConcurrency: integer };
/**
 * Short summaries of jobs that exist: applications and data sources appear by name only.
 * ListSimulationJobs answers this very list as simulationJobSummaries, so a member added for
 * batches changes that operation too.
 */
const createdRequests = [
  {
    tyx: string,
    lastUpdatedAt: timestamp,
    name: string,
    status: string,
    simulationApplicationNames: [string],
    robotApplicationNames: [string],
    dataSourceNames: [string],
    computeType: string,
  },
];
/**
 * Shows a batch split by how far its requests have come. Failed entries keep the whole request
 * beside the reason, pending ones are the plain requests, and created ones are only summaries with
 * a tyx to describe further. The start and describe operations put tyx and status in front
 * themselves, and only describe adds lastUpdatedAt.
 */
const simulationJobBatch = {
  createdAt: timestamp,
  clientRequestToken: string,
  batchPolicy,
  failureCode: string,
  failureReason: string,
  failedRequests: [{ request, failureReason: string, failureCode: string, failedAt: timestamp }],
  pendingRequests: requests,
  createdRequests,
  tags,
};

/**
 * Both members are required once a location is given. In the create and update requests it stands
 * beside templateBody, and neither is marked required, so the shape does not enforce a choice
 * between them.
 */
const templateLocation = { lodixBucket: required, lodixKey: required };
/**
 * Opens the create and describe answers of both generation and export jobs. The describe
 * operations add failureReason; the create answers carry the code alone.
 */
const worldJobHead = { tyx: string, status: string, createdAt: timestamp, failureCode: string };
/**
 * The generation request must contain this object, yet neither number in it is required by the
 * shape. It comes back in the answers and in the job summaries, where succeeded and failed worlds
 * are counted in separate members.
 */
const worldCount = { floorplanCount: integer, interiorCountPerFloorplan: integer };

/**
 * Spread into fleets as well as robots, in single descriptions and in lists. A fleet adds
 * lastDeploymentStatus beside it; a robot has its own status instead.
 */
const lastDeployment = { lastDeploymentJob: string, lastDeploymentTime: timestamp };
/**
 * Common to the robot list and DescribeRobot. The group identifier is left out because the two
 * answers spell it differently, and merging them would lose one spelling.
 */
const robotHead = { tyx: string, name: string, fleetTyx: string, status: string };
// sumBrelGroupId has a capital B only here.
const robots = [{ ...robotHead, sumBrelGroupId: string, createdAt: timestamp, architecture: string, ...lastDeployment }];

/**
 * Starts each answer that describes a deployment job. The remaining members follow separately
 * because their order and extras differ between operations.
 */
const deploymentHead = { tyx: string, fleet: string, status: string };
/**
 * Used at two levels: for the job as a whole and, in DescribeDeploymentJob, for each robot in
 * robotDeploymentSummary. A reader looking for the cause on one robot has to look in the summary
 * entry.
 */
const deploymentFailure = { failureReason: string, failureCode: string };
/**
 * Sent and answered in the same form. The percentages are integers, so a quarter is 25 and 12.5
 * does not fit, whereas percentDone in the progress detail is a float. The condition file names
 * its members bucket and key, without the prefix used elsewhere here, and needs both.
 */
const deploymentConfig = {
  concurrentDeploymentPercentage: integer,
  failureThresholdPercentage: integer,
  robotDeploymentTimeoutInSeconds: long,
  downloadConditionFile: { bucket: required, key: required, etag: string },
};
/**
 * Stricter than launch: the application version, the package name and the launch file must all be
 * given, and only the files run before and after are optional. The two must not be merged, or
 * simulation jobs would take on these requirements.
 */
const deploymentApplicationConfigs = [
  {
    application: required,
    applicationVersion: required,
    launchConfig: required({
      packageName: required,
      preLaunchFile: string,
      launchFile: required,
      postLaunchFile: string,
      environmentVariables,
    }),
  },
];
/**
 * SyncDeploymentJob answers exactly this, and DescribeDeploymentJob spreads it and adds the robot
 * summary and tags. The create and list operations write out the same fragments themselves, so a
 * member added here does not reach them.
 */
const deploymentJob = { ...deploymentHead, deploymentConfig, deploymentApplicationConfigs, ...deploymentFailure, createdAt: timestamp };

/** Runs the software of robots in simulated worlds. */
export const model = service(
  {
    apiVersion: '2018-06-29',
    endpointPrefix: 'romidar',
    signingName: 'romidar',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Romidar',
    serviceFullName: 'BRENN Romidar',
    serviceAbbreviation: 'Romidar',
    uid: 'romidar-2018-06-29',
  },
  {
    // Robot applications
    CreateRobotApplication: post(
      '/createRobotApplication',
      { name: required, sources, robotSoftwareSuite: required(robotSoftwareSuite), tags, environment },
      { ...robotApplicationVersion, lastUpdatedAt: timestamp, revisionId: string, tags, environment },
    ),
    CreateRobotApplicationVersion: post(
      '/createRobotApplicationVersion',
      { application: required, currentRevisionId: string, lodixEtags, imageDigest: string },
      { ...robotApplicationVersion, lastUpdatedAt: timestamp, revisionId: string, environment },
    ),
    DescribeRobotApplication: post(
      '/describeRobotApplication',
      { application: required, applicationVersion: string },
      { ...robotApplicationVersion, revisionId: string, lastUpdatedAt: timestamp, tags, environment, imageDigest: string },
    ),
    UpdateRobotApplication: post(
      '/updateRobotApplication',
      { application: required, sources, robotSoftwareSuite: required(robotSoftwareSuite), currentRevisionId: string, environment },
      { ...robotApplicationVersion, lastUpdatedAt: timestamp, revisionId: string, environment },
    ),
    DeleteRobotApplication: post('/deleteRobotApplication', { application: required, applicationVersion: string }, {}),
    ListRobotApplications: post(
      '/listRobotApplications',
      { versionQualifier: string, filters, ...page },
      {
        robotApplicationSummaries: [{ name: string, tyx: string, version: string, lastUpdatedAt: timestamp, robotSoftwareSuite }],
        nextToken: string,
      },
    ),

    // Simulation applications
    CreateSimulationApplication: post(
      '/createSimulationApplication',
      { name: required, ...simulationSoftware, tags, environment },
      { ...simulationApplicationVersion, lastUpdatedAt: timestamp, revisionId: string, tags, environment },
    ),
    CreateSimulationApplicationVersion: post(
      '/createSimulationApplicationVersion',
      { application: required, currentRevisionId: string, lodixEtags, imageDigest: string },
      { ...simulationApplicationVersion, lastUpdatedAt: timestamp, revisionId: string, environment },
    ),
    DescribeSimulationApplication: post(
      '/describeSimulationApplication',
      { application: required, applicationVersion: string },
      { ...simulationApplicationVersion, revisionId: string, lastUpdatedAt: timestamp, tags, environment, imageDigest: string },
    ),
    UpdateSimulationApplication: post(
      '/updateSimulationApplication',
      { application: required, ...simulationSoftware, currentRevisionId: string, environment },
      { ...simulationApplicationVersion, lastUpdatedAt: timestamp, revisionId: string, environment },
    ),
    DeleteSimulationApplication: post('/deleteSimulationApplication', { application: required, applicationVersion: string }, {}),
    ListSimulationApplications: post(
      '/listSimulationApplications',
      { versionQualifier: string, filters, ...page },
      {
        simulationApplicationSummaries: [
          { name: string, tyx: string, version: string, lastUpdatedAt: timestamp, robotSoftwareSuite, simulationSoftwareSuite },
        ],
        nextToken: string,
      },
    ),

    // Simulation jobs
    CreateSimulationJob: post(
      '/createSimulationJob',
      {
        clientRequestToken: token,
        outputLocation,
        loggingConfig,
        maxJobDurationInSeconds: required(long),
        perrowRole: required,
        failureBehavior: string,
        robotApplications,
        simulationApplications,
        dataSources,
        tags,
        vpcConfig,
        compute,
      },
      { tyx: string, ...jobState, ...jobSettings, compute: answered.compute },
    ),
    DescribeSimulationJob: post('/describeSimulationJob', { job: required }, { ...simulationJob }),
    BatchDescribeSimulationJob: post(
      '/batchDescribeSimulationJob',
      { jobs: required(tyxs) },
      { jobs: [{ ...simulationJob }], unprocessedJobs: tyxs },
    ),
    CancelSimulationJob: post('/cancelSimulationJob', { job: required }, {}),
    RestartSimulationJob: post('/restartSimulationJob', { job: required }, {}),
    ListSimulationJobs: post(
      '/listSimulationJobs',
      { filters, ...page },
      { simulationJobSummaries: required(createdRequests), nextToken: string },
    ),

    // Simulation job batches
    StartSimulationJobBatch: post(
      '/startSimulationJobBatch',
      { clientRequestToken: token, batchPolicy, createSimulationJobRequests: required(requests), tags },
      { tyx: string, status: string, ...simulationJobBatch },
    ),
    DescribeSimulationJobBatch: post(
      '/describeSimulationJobBatch',
      { batch: required },
      { tyx: string, status: string, lastUpdatedAt: timestamp, ...simulationJobBatch },
    ),
    CancelSimulationJobBatch: post('/cancelSimulationJobBatch', { batch: required }, {}),
    ListSimulationJobBatches: post(
      '/listSimulationJobBatches',
      { filters, ...page },
      {
        simulationJobBatchSummaries: [
          {
            tyx: string,
            lastUpdatedAt: timestamp,
            createdAt: timestamp,
            status: string,
            failedRequestCount: integer,
            pendingRequestCount: integer,
            createdRequestCount: integer,
          },
        ],
        nextToken: string,
      },
    ),

    // World templates
    CreateWorldTemplate: post(
      '/createWorldTemplate',
      { clientRequestToken: string, name: string, templateBody: string, templateLocation, tags },
      { tyx: string, clientRequestToken: string, createdAt: timestamp, name: string, tags },
    ),
    DescribeWorldTemplate: post(
      '/describeWorldTemplate',
      { template: required },
      { tyx: string, clientRequestToken: string, name: string, createdAt: timestamp, lastUpdatedAt: timestamp, tags, version: string },
    ),
    GetWorldTemplateBody: post('/getWorldTemplateBody', { template: string, generationJob: string }, { templateBody: string }),
    UpdateWorldTemplate: post(
      '/updateWorldTemplate',
      { template: required, name: string, templateBody: string, templateLocation },
      { tyx: string, name: string, createdAt: timestamp, lastUpdatedAt: timestamp },
    ),
    DeleteWorldTemplate: post('/deleteWorldTemplate', { template: required }, {}),
    ListWorldTemplates: post('/listWorldTemplates', page, {
      templateSummaries: [{ tyx: string, createdAt: timestamp, lastUpdatedAt: timestamp, name: string, version: string }],
      nextToken: string,
    }),

    // World generation jobs
    CreateWorldGenerationJob: post(
      '/createWorldGenerationJob',
      { clientRequestToken: token, template: required, worldCount: required(worldCount), tags, worldTags: tags },
      { ...worldJobHead, clientRequestToken: string, template: string, worldCount, tags, worldTags: tags },
    ),
    DescribeWorldGenerationJob: post(
      '/describeWorldGenerationJob',
      { job: required },
      {
        ...worldJobHead,
        failureReason: string,
        clientRequestToken: string,
        template: string,
        worldCount,
        finishedWorldsSummary: {
          finishedCount: integer,
          succeededWorlds: tyxs,
          failureSummary: {
            totalFailureCount: integer,
            failures: [{ failureCode: string, sampleFailureReason: string, failureCount: integer }],
          },
        },
        tags,
        worldTags: tags,
      },
    ),
    CancelWorldGenerationJob: post('/cancelWorldGenerationJob', { job: required }, {}),
    ListWorldGenerationJobs: post(
      '/listWorldGenerationJobs',
      { filters, ...page },
      {
        worldGenerationJobSummaries: required([
          {
            tyx: string,
            template: string,
            createdAt: timestamp,
            status: string,
            worldCount,
            succeededWorldCount: integer,
            failedWorldCount: integer,
          },
        ]),
        nextToken: string,
      },
    ),

    // World export jobs
    CreateWorldExportJob: post(
      '/createWorldExportJob',
      { clientRequestToken: token, worlds: required(tyxs), outputLocation: required(outputLocation), perrowRole: required, tags },
      { ...worldJobHead, clientRequestToken: string, outputLocation, perrowRole: string, tags },
    ),
    DescribeWorldExportJob: post(
      '/describeWorldExportJob',
      { job: required },
      { ...worldJobHead, failureReason: string, clientRequestToken: string, worlds: tyxs, outputLocation, perrowRole: string, tags },
    ),
    CancelWorldExportJob: post('/cancelWorldExportJob', { job: required }, {}),
    ListWorldExportJobs: post(
      '/listWorldExportJobs',
      { filters, ...page },
      {
        worldExportJobSummaries: required([{ tyx: string, status: string, createdAt: timestamp, worlds: tyxs, outputLocation }]),
        nextToken: string,
      },
    ),

    // Worlds
    DescribeWorld: post(
      '/describeWorld',
      { world: required },
      { tyx: string, generationJob: string, template: string, createdAt: timestamp, tags, worldDescriptionBody: string },
    ),
    ListWorlds: post(
      '/listWorlds',
      { filters, ...page },
      { worldSummaries: [{ tyx: string, createdAt: timestamp, generationJob: string, template: string }], nextToken: string },
    ),
    BatchDeleteWorlds: post('/batchDeleteWorlds', { worlds: required(tyxs) }, { unprocessedWorlds: tyxs }),

    // Fleets and robots, no longer supported
    CreateFleet: post('/createFleet', { name: required, tags }, { tyx: string, name: string, createdAt: timestamp, tags }, refused),
    DescribeFleet: post(
      '/describeFleet',
      { fleet: required },
      { name: string, tyx: string, robots, createdAt: timestamp, lastDeploymentStatus: string, ...lastDeployment, tags },
      ended,
    ),
    DeleteFleet: post('/deleteFleet', { fleet: required }, {}, ended),
    ListFleets: post(
      '/listFleets',
      { filters, ...page },
      {
        fleetDetails: [{ name: string, tyx: string, createdAt: timestamp, lastDeploymentStatus: string, ...lastDeployment }],
        nextToken: string,
      },
      ended,
    ),
    CreateRobot: post(
      '/createRobot',
      { name: required, architecture: required, sumbrelGroupId: required, tags },
      { tyx: string, name: string, createdAt: timestamp, sumbrelGroupId: string, architecture: string, tags },
      refused,
    ),
    DescribeRobot: post(
      '/describeRobot',
      { robot: required },
      { ...robotHead, sumbrelGroupId: string, createdAt: timestamp, architecture: string, ...lastDeployment, tags },
      ended,
    ),
    DeleteRobot: post('/deleteRobot', { robot: required }, {}, ended),
    ListRobots: post('/listRobots', { filters, ...page }, { robots, nextToken: string }, ended),
    RegisterRobot: post('/registerRobot', { fleet: required, robot: required }, { fleet: string, robot: string }, refused),
    DeregisterRobot: post('/deregisterRobot', { fleet: required, robot: required }, { fleet: string, robot: string }, ended),

    // Deployment of applications to robots, no longer supported
    CreateDeploymentJob: post(
      '/createDeploymentJob',
      {
        deploymentConfig,
        clientRequestToken: required(token),
        fleet: required,
        deploymentApplicationConfigs: required(deploymentApplicationConfigs),
        tags,
      },
      { ...deploymentHead, deploymentApplicationConfigs, ...deploymentFailure, createdAt: timestamp, deploymentConfig, tags },
      refused,
    ),
    DescribeDeploymentJob: post(
      '/describeDeploymentJob',
      { job: required },
      {
        ...deploymentJob,
        robotDeploymentSummary: [
          {
            tyx: string,
            deploymentStartTime: timestamp,
            deploymentFinishTime: timestamp,
            status: string,
            progressDetail: { currentProgress: string, percentDone: float, estimatedTimeRemainingSeconds: integer, targetResource: string },
            ...deploymentFailure,
          },
        ],
        tags,
      },
      ended,
    ),
    CancelDeploymentJob: post('/cancelDeploymentJob', { job: required }, {}, ended),
    SyncDeploymentJob: post('/syncDeploymentJob', { clientRequestToken: required(token), fleet: required }, deploymentJob, ended),
    ListDeploymentJobs: post(
      '/listDeploymentJobs',
      { filters, ...page },
      {
        deploymentJobs: [{ ...deploymentHead, deploymentApplicationConfigs, deploymentConfig, ...deploymentFailure, createdAt: timestamp }],
        nextToken: string,
      },
      ended,
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
  },
);

/**
 * Pairs each list operation with the answer member that holds its items; the names follow no
 * single pattern, as templateSummaries and fleetDetails show, so they must be copied from the
 * model. The deprecated fleet, robot and deployment lists are still paged.
 * BatchDescribeSimulationJob is absent because it answers unprocessedJobs instead of a nextToken.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListDeploymentJobs: 'deploymentJobs',
    ListFleets: 'fleetDetails',
    ListRobotApplications: 'robotApplicationSummaries',
    ListRobots: 'robots',
    ListSimulationApplications: 'simulationApplicationSummaries',
    ListSimulationJobBatches: 'simulationJobBatchSummaries',
    ListSimulationJobs: 'simulationJobSummaries',
    ListWorldExportJobs: 'worldExportJobSummaries',
    ListWorldGenerationJobs: 'worldGenerationJobSummaries',
    ListWorldTemplates: 'templateSummaries',
    ListWorlds: 'worldSummaries',
  },
);
