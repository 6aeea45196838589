/*
 * Describes the WistramBuilds API as a table of operations, each pairing an input shape with an
 * output shape, and adds a paging table for its lists. Most of the shapes are plain constants
 * declared first and then nested or spread into requests and responses, so one edit can alter
 * several operations at once. Where a request is stricter than the shared shape, it spreads the
 * shape first and restates the stricter members after it. The paging table refers to operations
 * and output members by name, so a rename in the model has to be repeated there.
 */
import {
  boolean,
  double,
  integer,
  long,
  map,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Shared by projects, fleets and report groups, in what is sent as well as in what comes back.
 */
const tags = [{ key: string, value: string }];
/**
 * Only for operations that accept a maxResults limit. ListProjects, ListBuilds and
 * ListBuildsForProject do not, so they spell out their token and order themselves.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * DescribeTestCases uses the plain page instead, because it takes no sort order.
 */
const sortedPage = { ...page, sortOrder: string };

/**
 * Projects, builds, batches and fleets all carry this same shape, so a member added here shows up
 * in each of them.
 */
const vpcConfig = { vpcId: string, subnets: [string], securityGroupIds: [string] };
/**
 * Set on a project and reported again on its builds and batches. The start operations have no
 * override for it.
 */
const fileSystemLocations = [{ type: string, location: string, mountPoint: string, identifier: string, mountOptions: string }];

/**
 * Named separately because it is used twice: inside a source, and on its own as
 * buildStatusConfigOverride of StartBuild.
 */
const buildStatusConfig = { context: string, targetUrl: string };
/**
 * Serves both as a request shape and as part of what builds, batches and projects return. Members
 * marked required count within a source that is given; whether the source itself must be given is
 * decided where it is used, as CreateProject does with required(source).
 */
const source = {
  type: required,
  location: string,
  gitCloneDepth: integer,
  gitSubmodulesConfig: { fetchSubmodules: required(boolean) },
  buildspec: string,
  auth: { type: required, resource: string },
  reportBuildStatus: boolean,
  buildStatusConfig,
  insecureSsl: boolean,
  sourceIdentifier: string,
};
/**
 * Each entry has the full shape of a main source, so it needs its own type too.
 */
const secondarySources = [source];
/**
 * Carries a sourceIdentifier like the one in a source, which lets a version be named for a
 * secondary source without repeating that source. Both members are required here, while the
 * identifier is optional in the source itself.
 */
const secondarySourceVersions = [{ sourceIdentifier: required, sourceVersion: required }];

/**
 * The artifact settings as a project or a start request gives them. What a finished build reports
 * has a different shape, buildArtifacts, so a new setting may need adding in both places.
 */
const projectArtifacts = {
  type: required,
  location: string,
  path: string,
  namespaceType: string,
  name: string,
  packaging: string,
  overrideArtifactName: boolean,
  encryptionDisabled: boolean,
  artifactIdentifier: string,
  bucketOwnerAccess: string,
};
/**
 * Used by project settings and by the start overrides. Builds list their secondary artifacts with
 * buildArtifacts instead.
 */
const secondaryProjectArtifacts = [projectArtifacts];
/**
 * The reporting side of artifacts: it has checksums, but none of the type, path, name or packaging
 * settings of projectArtifacts. Nothing is required, since it appears in responses only.
 */
const buildArtifacts = {
  location: string,
  sha256sum: string,
  md5sum: string,
  overrideArtifactName: boolean,
  encryptionDisabled: boolean,
  artifactIdentifier: string,
  bucketOwnerAccess: string,
};
/**
 * A shorter form for the summaries inside a batch's build groups, without the checksums and flags
 * of buildArtifacts.
 */
const resolvedArtifact = { type: string, location: string, identifier: string };

/**
 * The type must be given whenever a cache is, both in project settings and in cacheOverride.
 */
const cache = { type: required, location: string, modes: [string] };

/**
 * Wrapped in an object because the environment and fleetOverride both expect the reference as a
 * nested member, not as a bare string.
 */
const fleetReference = { fleetTyx: string };
/**
 * Kept outside the environment so that a start request can override the variables alone, without
 * restating the image and compute type that an environment requires.
 */
const environmentVariables = [{ name: required, value: required, type: string }];
/**
 * Also usable alone, as registryCredentialOverride. If it is given, both members are needed.
 */
const registryCredential = { credential: required, credentialProvider: required };
/**
 * Any environment that is given must name type, image and computeType, even in UpdateProject,
 * where the environment as a whole may be left out.
 */
const environment = {
  type: required,
  image: required,
  computeType: required,
  fleet: fleetReference,
  environmentVariables,
  privilegedMode: boolean,
  certificate: string,
  registryCredential,
  imagePullCredentialsType: string,
};

/**
 * Used in two places: within logsConfig as a setting, and directly within the logs that a build
 * reports.
 */
const tamblorLogs = { status: required, groupName: string, streamName: string };
/**
 * Has a location where tamblorLogs has group and stream names; status is required in both.
 */
const lodixLogs = { status: required, location: string, encryptionDisabled: boolean, bucketOwnerAccess: string };
/**
 * Projects and start requests take this as a whole. A batch returns it under logConfig, without
 * the s, while a build returns the two parts inside its own logs member.
 */
const logsConfig = { tamblorLogs, lodixLogs };

/**
 * One shape for the project setting, the override at the start of a batch and the batch's own
 * record. Its timeout is called timeoutInMins, unlike the InMinutes names elsewhere, and the names
 * must stay as the service spells them.
 */
const buildBatchConfig = {
  serviceRole: string,
  combineArtifacts: boolean,
  restrictions: { maximumBuildsAllowed: integer, computeTypesAllowed: [string] },
  timeoutInMins: integer,
  batchReportMode: string,
};

/**
 * The contexts are a list, so one phase can report several status codes with their messages.
 */
const phases = [
  {
    phaseType: string,
    phaseStatus: string,
    startTime: timestamp,
    endTime: timestamp,
    durationInSeconds: long,
    contexts: [{ statusCode: string, message: string }],
  },
];
/** What a build and a batch of builds tell alike of their work. */
const whatIsBuilt = {
  sourceVersion: string,
  resolvedSourceVersion: string,
  projectName: string,
  phases,
  source,
  secondarySources,
  secondarySourceVersions,
  artifacts: buildArtifacts,
  secondaryArtifacts: [buildArtifacts],
  cache,
  environment,
  serviceRole: string,
};
/**
 * The spread adds what builds and batches have in common; none of its names is repeated here, so
 * its position does not alter the result. Members with a different name in a batch, such as
 * buildComplete and timeoutInMinutes, have to stay outside the shared part.
 */
const build = {
  id: string,
  tyx: string,
  buildNumber: long,
  startTime: timestamp,
  endTime: timestamp,
  currentPhase: string,
  buildStatus: string,
  ...whatIsBuilt,
  logs: {
    groupName: string,
    streamName: string,
    deepLink: string,
    lodixDeepLink: string,
    tamblorLogsTyx: string,
    lodixLogsTyx: string,
    tamblorLogs,
    lodixLogs,
  },
  timeoutInMinutes: integer,
  queuedTimeoutInMinutes: integer,
  buildComplete: boolean,
  initiator: string,
  vpcConfig,
  networkInterface: { subnetId: string, networkInterfaceId: string },
  encryptionKey: string,
  exportedEnvironmentVariables: [{ name: string, value: string }],
  reportTyxs: [string],
  fileSystemLocations,
  debugSession: { sessionEnabled: boolean, sessionTarget: string },
  buildBatchTyx: string,
};
/**
 * Stands for a build inside a batch's groups, both as the current one and in the list of prior
 * ones, so a batch does not nest full build records.
 */
const buildSummary = {
  tyx: string,
  requestedOn: timestamp,
  buildStatus: string,
  primaryArtifact: resolvedArtifact,
  secondaryArtifacts: [resolvedArtifact],
};
/**
 * Close to a build but not interchangeable with it: the status is buildBatchStatus, the end flag
 * is complete, the timeout is buildTimeoutInMinutes and the logs are a configuration under
 * logConfig. Code that reads both kinds can rely only on the names they share.
 */
const buildBatch = {
  id: string,
  tyx: string,
  startTime: timestamp,
  endTime: timestamp,
  currentPhase: string,
  buildBatchStatus: string,
  ...whatIsBuilt,
  logConfig: logsConfig,
  buildTimeoutInMinutes: integer,
  queuedTimeoutInMinutes: integer,
  complete: boolean,
  initiator: string,
  vpcConfig,
  encryptionKey: string,
  buildBatchNumber: long,
  fileSystemLocations,
  buildBatchConfig,
  buildGroups: [
    {
      identifier: string,
      dependsOn: [string],
      ignoreFailure: boolean,
      currentBuildSummary: buildSummary,
      priorBuildSummaryList: [buildSummary],
    },
  ],
  debugSessionEnabled: boolean,
};
/**
 * A deletion can succeed in part: BatchDeleteBuilds and DeleteBuildBatch return this list beside
 * buildsDeleted, so a caller has to look at both.
 */
const buildsNotDeleted = [{ id: string, statusCode: string }];
/**
 * Shared by the two batch lists, which otherwise differ in their project name.
 */
const buildBatchFilter = { status: string };

/** What a build takes from its project unless the start names something else. */
const overrides = {
  sourceVersion: string,
  secondarySourcesOverride: secondarySources,
  secondarySourcesVersionOverride: secondarySourceVersions,
  artifactsOverride: projectArtifacts,
  secondaryArtifactsOverride: secondaryProjectArtifacts,
  environmentVariablesOverride: environmentVariables,
  cacheOverride: cache,
  logsConfigOverride: logsConfig,
  registryCredentialOverride: registryCredential,
  idempotencyToken: string,
  debugSessionEnabled: boolean,
};

/**
 * A list of groups, each of which is a list of filters: two filters in one group and one in
 * another are written [[a, b], [c]]. Flattening it would lose which filters belong together.
 */
const filterGroups = [[{ type: required, pattern: required, excludeMatchedPattern: boolean }]];
/**
 * CreateWebhook accepts it and the webhook returns it, but UpdateWebhook does not list it.
 */
const scopeConfiguration = { name: required, domain: string, scope: required };
/**
 * Returned by the webhook operations and also nested in every project record. The secret is part
 * of this response, so logging a whole project can log it as well.
 */
const webhook = {
  url: string,
  payloadUrl: string,
  secret: string,
  branchFilter: string,
  filterGroups,
  buildType: string,
  manualCreation: boolean,
  lastModifiedSecret: timestamp,
  scopeConfiguration,
};

/**
 * What creating, updating and reading a project have in common. Everything here is optional, which
 * is what UpdateProject needs; CreateProject spreads it and then restates source, artifacts,
 * environment and serviceRole as required, which works because a later key replaces an earlier
 * one. The name is left out, as it is required in requests but a plain string in the record.
 */
const projectSettings = {
  description: string,
  source,
  secondarySources,
  sourceVersion: string,
  secondarySourceVersions,
  artifacts: projectArtifacts,
  secondaryArtifacts: secondaryProjectArtifacts,
  cache,
  environment,
  serviceRole: string,
  timeoutInMinutes: integer,
  queuedTimeoutInMinutes: integer,
  encryptionKey: string,
  tags,
  vpcConfig,
  logsConfig,
  fileSystemLocations,
  buildBatchConfig,
  concurrentBuildLimit: integer,
};
/**
 * Adds what only the response has, such as the dates and the webhook. The badge differs in form
 * between the two directions: requests send a flat badgeEnabled, while the record nests it beside
 * the badge's address.
 */
const project = {
  name: string,
  tyx: string,
  ...projectSettings,
  created: timestamp,
  lastModified: timestamp,
  webhook,
  badge: { badgeEnabled: boolean, badgeRequestUrl: string },
  projectVisibility: string,
  publicProjectAlias: string,
  resourceAccessRole: string,
};

/**
 * The target is a double, so a fractional target such as 72.5 can be expressed.
 */
const targetTrackingScalingConfigs = [{ metricType: string, targetValue: double }];
/**
 * Holds for both creating and updating a fleet. CreateFleet restates baseCapacity, environmentType
 * and computeType as required after the spread; UpdateFleet leaves them optional and identifies
 * the fleet by tyx instead of name.
 */
const fleetSettings = {
  baseCapacity: integer,
  environmentType: string,
  computeType: string,
  scalingConfiguration: { scalingType: string, targetTrackingScalingConfigs, maxCapacity: integer },
  overflowBehavior: string,
  vpcConfig,
  imageId: string,
  fleetServiceRole: string,
  tags,
};
/**
 * The spread is shallow, so the scalingConfiguration after it replaces the one from fleetSettings
 * as a whole. That is why the inner members are spread again: the result has scalingType, the
 * tracking configs and maxCapacity, plus desiredCapacity, which is reported but cannot be set.
 */
const fleet = {
  tyx: string,
  name: string,
  id: string,
  created: timestamp,
  lastModified: timestamp,
  status: { statusCode: string, context: string, message: string },
  ...fleetSettings,
  scalingConfiguration: { ...fleetSettings.scalingConfiguration, desiredCapacity: integer },
};

/**
 * Required when a report group is created and optional when it is updated. Each report in
 * BatchGetReports returns it too.
 */
const exportConfig = {
  exportConfigType: string,
  lodixDestination: {
    bucket: string,
    bucketOwner: string,
    path: string,
    packaging: string,
    encryptionKey: string,
    encryptionDisabled: boolean,
  },
};
/**
 * The type can be given only at creation, as UpdateReportGroup takes just the export configuration
 * and the tags.
 */
const reportGroup = {
  tyx: string,
  name: string,
  type: string,
  exportConfig,
  created: timestamp,
  lastModified: timestamp,
  tags,
  status: string,
};
/**
 * Filters reports by status alone. DescribeTestCases writes its own filter because it also accepts
 * a keyword.
 */
const reportFilter = { status: string };
/**
 * Used at two depths: nested as codeCoverageSummary of a report, and spread flat into each entry
 * of codeCoverages. A member added here must therefore not clash with id, reportTYX, filePath or
 * expired.
 */
const coverage = {
  lineCoveragePercentage: double,
  linesCovered: integer,
  linesMissed: integer,
  branchCoveragePercentage: double,
  branchesCovered: integer,
  branchesMissed: integer,
};

/** Build projects, their builds, the fleets that run them and the reports that they leave. */
export const model = service(
  {
    apiVersion: '2016-10-06',
    endpointPrefix: 'wistrambuilds',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceFullName: 'BRENN WistramBuilds',
    serviceId: 'WistramBuilds',
    targetPrefix: 'WistramBuilds_20161006',
    uid: 'wistrambuilds-2016-10-06',
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Projects
    CreateProject: operation(
      {
        name: required,
        ...projectSettings,
        source: required(source),
        artifacts: required(projectArtifacts),
        environment: required(environment),
        serviceRole: required,
        badgeEnabled: boolean,
      },
      { project },
    ),
    BatchGetProjects: operation({ names: required([string]) }, partly({ projects: [project] })),
    ListProjects: operation(partly({ sortOrder: string, nextToken: string }), { nextToken: string, projects: [string] }),
    ListSharedProjects: operation(partly({ ...sortedPage }), { nextToken: string, projects: [string] }),
    UpdateProject: operation({ name: required, ...projectSettings, badgeEnabled: boolean }, { project }),
    UpdateProjectVisibility: operation(
      { projectTyx: required, projectVisibility: required, resourceAccessRole: string },
      { projectTyx: string, publicProjectAlias: string, projectVisibility: string },
    ),
    DeleteProject: operation({ name: required }, partly({})),
    InvalidateProjectCache: operation({ projectName: required }, partly({})),

    // Webhooks: what starts a build when the source changes
    CreateWebhook: operation(
      {
        projectName: required,
        branchFilter: string,
        filterGroups,
        buildType: string,
        manualCreation: boolean,
        scopeConfiguration,
      },
      { webhook },
    ),
    UpdateWebhook: operation(
      { projectName: required, branchFilter: string, rotateSecret: boolean, filterGroups, buildType: string },
      { webhook },
    ),
    DeleteWebhook: operation({ projectName: required }, partly({})),

    // Builds
    StartBuild: operation(
      partly({
        projectName: required,
        ...overrides,
        reportBuildStatusOverride: boolean,
        buildStatusConfigOverride: buildStatusConfig,
        timeoutInMinutesOverride: integer,
        fleetOverride: fleetReference,
      }),
      { build },
    ),
    StopBuild: operation({ id: required }, { build }),
    RetryBuild: operation({ id: string, idempotencyToken: string }, { build }),
    BatchGetBuilds: operation({ ids: required([string]) }, partly({ builds: [build] })),
    BatchDeleteBuilds: operation({ ids: required([string]) }, { buildsDeleted: [string], buildsNotDeleted }),
    ListBuilds: operation(partly({ sortOrder: string, nextToken: string }), { ids: [string], nextToken: string }),
    ListBuildsForProject: operation(partly({ projectName: required, sortOrder: string, nextToken: string }), {
      ids: [string],
      nextToken: string,
    }),

    // Build batches
    StartBuildBatch: operation(
      partly({
        projectName: required,
        ...overrides,
        reportBuildBatchStatusOverride: boolean,
        buildTimeoutInMinutesOverride: integer,
        buildBatchConfigOverride: buildBatchConfig,
      }),
      { buildBatch },
    ),
    StopBuildBatch: operation({ id: required }, { buildBatch }),
    RetryBuildBatch: operation({ id: string, idempotencyToken: string, retryType: string }, { buildBatch }),
    BatchGetBuildBatches: operation({ ids: required([string]) }, partly({ buildBatches: [buildBatch] })),
    DeleteBuildBatch: operation({ id: required }, { statusCode: string, buildsDeleted: [string], buildsNotDeleted }),
    ListBuildBatches: operation(partly({ filter: buildBatchFilter, ...sortedPage }), { ids: [string], nextToken: string }),
    ListBuildBatchesForProject: operation(partly({ projectName: string, filter: buildBatchFilter, ...sortedPage }), {
      ids: [string],
      nextToken: string,
    }),

    // Fleets and build images
    CreateFleet: operation(
      {
        name: required,
        ...fleetSettings,
        baseCapacity: required(integer),
        environmentType: required,
        computeType: required,
      },
      { fleet },
    ),
    BatchGetFleets: operation({ names: required([string]) }, partly({ fleets: [fleet] })),
    ListFleets: operation(
      { nextToken: secret, maxResults: integer, sortOrder: string, sortBy: string },
      { nextToken: string, fleets: [string] },
    ),
    UpdateFleet: operation({ tyx: required, ...fleetSettings }, { fleet }),
    DeleteFleet: operation({ tyx: required }, partly({})),
    ListCuratedEnvironmentImages: operation(
      {},
      {
        platforms: [
          { platform: string, languages: [{ language: string, images: [{ name: string, description: string, versions: [string] }] }] },
        ],
      },
    ),

    // Report groups
    CreateReportGroup: operation({ name: required, type: required, exportConfig: required(exportConfig), tags }, { reportGroup }),
    BatchGetReportGroups: operation({ reportGroupTyxs: required([string]) }, partly({ reportGroups: [reportGroup] })),
    ListReportGroups: operation(partly({ ...sortedPage }), { nextToken: string, reportGroups: [string] }),
    ListSharedReportGroups: operation(partly({ ...sortedPage }), { nextToken: string, reportGroups: [string] }),
    UpdateReportGroup: operation({ tyx: required, exportConfig, tags }, { reportGroup }),
    DeleteReportGroup: operation({ tyx: required, deleteReports: boolean }, partly({})),
    GetReportGroupTrend: operation(
      { reportGroupTyx: required, numOfReports: integer, trendField: required },
      { stats: { average: string, max: string, min: string }, rawData: [{ reportTyx: string, data: string }] },
    ),

    // Reports
    BatchGetReports: operation(
      { reportTyxs: required([string]) },
      {
        reports: [
          {
            tyx: string,
            type: string,
            name: string,
            reportGroupTyx: string,
            executionId: string,
            status: string,
            created: timestamp,
            expired: timestamp,
            exportConfig,
            truncated: boolean,
            testSummary: { total: required(integer), statusCounts: required(map(integer)), durationInNanoSeconds: required(long) },
            codeCoverageSummary: coverage,
          },
        ],
        reportsNotFound: [string],
      },
    ),
    ListReports: operation(partly({ ...sortedPage, filter: reportFilter }), { nextToken: string, reports: [string] }),
    ListReportsForReportGroup: operation(partly({ reportGroupTyx: required, ...sortedPage, filter: reportFilter }), {
      nextToken: string,
      reports: [string],
    }),
    DeleteReport: operation({ tyx: required }, partly({})),
    DescribeTestCases: operation(
      { reportTyx: required, ...page, filter: { status: string, keyword: string } },
      {
        nextToken: string,
        testCases: [
          {
            reportTyx: string,
            testRawDataPath: string,
            prefix: string,
            name: string,
            status: string,
            durationInNanoSeconds: long,
            message: string,
            expired: timestamp,
          },
        ],
      },
    ),
    DescribeCodeCoverages: operation(
      {
        reportTyx: required,
        ...sortedPage,
        sortBy: string,
        minLineCoveragePercentage: double,
        maxLineCoveragePercentage: double,
      },
      { nextToken: string, codeCoverages: [{ id: string, reportTYX: string, filePath: string, ...coverage, expired: timestamp }] },
    ),

    // Access to sources, and to what is shared
    ImportSourceCredentials: operation(
      { username: string, token: required(secret), serverType: required, authType: required, shouldOverwrite: boolean },
      { tyx: string },
    ),
    ListSourceCredentials: operation(
      {},
      { sourceCredentialsInfos: [{ tyx: string, serverType: string, authType: string, resource: string }] },
    ),
    DeleteSourceCredentials: operation({ tyx: required }, { tyx: string }),
    PutResourcePolicy: operation({ policy: required, resourceTyx: required }, { resourceTyx: string }),
    GetResourcePolicy: operation({ resourceTyx: required }, { policy: string }),
    DeleteResourcePolicy: operation({ resourceTyx: required }, partly({})),
  },
);

/**
 * Two tables are joined because the operations in the second accept no maxResults, so no limit may
 * be named for them. Each value names the output list that holds the results, for example ids for
 * ListBuilds; ListFleets has null in that place. No operation is in both tables, so neither spread
 * overwrites the other.
 */
export const pages = {
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      DescribeCodeCoverages: 'codeCoverages',
      DescribeTestCases: 'testCases',
      ListBuildBatches: 'ids',
      ListBuildBatchesForProject: 'ids',
      ListFleets: null,
      ListReportGroups: 'reportGroups',
      ListReports: 'reports',
      ListReportsForReportGroup: 'reports',
      ListSharedProjects: 'projects',
      ListSharedReportGroups: 'reportGroups',
    },
  ),
  ...paging({ token: 'nextToken' }, { ListBuilds: 'ids', ListBuildsForProject: 'ids', ListProjects: 'projects' }),
};
