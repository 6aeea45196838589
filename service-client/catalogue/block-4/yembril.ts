/*
 * Describes a REST-style service for mainframe applications as data: each operation gives a
 * method, a path, a request shape and a reply shape. Request members marked label fill the braces
 * in the path, those marked query go into the query string, and the rest form the body.
 * Identifiers tie the calls together: creating an application yields its id and a version number,
 * a deployment joins that version to an environment, and batch jobs and data sets are addressed
 * below the application's path. The shared fragments come first because model reads them while the
 * module loads.
 */
import {
  anyJson,
  as,
  boolean,
  del,
  get,
  idempotent,
  integer,
  label,
  long,
  map,
  none,
  paging,
  partly,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

/**
 * Spread into the four create calls that also pass idempotent as their last argument: application,
 * environment, deployment and data set import. The two deletes marked idempotent take no token,
 * and StartBatchJob has neither.
 */
const once = { clientToken: token };
/**
 * Request side only. These requests are GETs, so both members travel in the query string, while
 * each reply declares its own nextToken as a plain string in the body. Spreading this fragment
 * into a reply would therefore be wrong.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * A map keyed by tag name, such as { team: 'ops' }, not a list of Key and Value pairs. tagging()
 * receives it twice, once as the tag shape and once, wrapped in required, as the answer.
 */
const tags = map();

/**
 * The key must equal the name in braces in applicationPath, since that is how the value finds its
 * place. Each operation whose path starts with applicationPath has to spread this in, or the
 * placeholder would have no value.
 */
const ofApplication = { applicationId: label };
/**
 * Used whole by get, update and delete, and as a prefix elsewhere. The braces have no dollar sign,
 * so they are literal text and survive the template strings: `${applicationPath}/start` becomes
 * '/applications/{applicationId}/start', with the placeholder still to be filled for each request.
 */
const applicationPath = '/applications/{applicationId}';
/**
 * Either the text itself or a place to read it from. It is required on create but optional on
 * update, where a call may change just the description. GetApplication does not return it; the
 * text comes back as definitionContent from GetApplicationVersion.
 */
const definition = union({ content: string, lodixLocation: string });

/**
 * Only for paths that contain {environmentId}. CreateDeployment has no such placeholder and so
 * declares environmentId as an ordinary required member, and ListApplications takes it as a query
 * filter.
 */
const environmentId = { environmentId: label };
/**
 * as() supplies hyphenated names that differ from the keys callers use, so renaming a key here and
 * renaming the hyphenated string are two separate changes.
 */
const fileSystem = { fileSystemId: required(as('file-system-id')), mountPoint: required(as('mount-point')) };
/**
 * Both branches hold the same two fields, so the key alone tells the kinds apart, as in [{ zuq: {
 * fileSystemId: 'fs-1', mountPoint: '/data' } }]. Each list entry picks its own branch, so one
 * environment can mix them. UpdateEnvironment does not accept this list.
 */
const storageConfigurations = [union({ jrp: fileSystem, zuq: fileSystem })];
/**
 * Nested on create and in the GetEnvironment reply, but flat on update. A capacity of 2 is {
 * highAvailabilityConfig: { desiredCapacity: 2 } } when creating and { desiredCapacity: 2 } when
 * updating.
 */
const highAvailabilityConfig = { desiredCapacity: required(integer) };
/**
 * Placed in the shapes by shorthand, so the constant's name is also the member's name. Renaming
 * it, or one of the other fragments used that way, would change the request and reply shapes.
 */
const securityGroupIds = [string];
/**
 * Like the security groups, given on create and read back by GetEnvironment, but absent from
 * UpdateEnvironment.
 */
const subnetIds = [string];

/**
 * Only fromStep is needed, so { fromStep: 'STEP2' } is a complete marker. The same shape is
 * required when restarting a job and optional in the GetBatchJobExecution reply.
 * ListBatchJobRestartPoints reports the steps of an execution and whether each is restartable.
 */
const jobStepRestartMarker = { fromStep: required, fromProcStep: string, toStep: string, toProcStep: string };
/**
 * Shared by what ListBatchJobDefinitions returns and what StartBatchJob accepts. The contents of a
 * fileBatchJobDefinition can thus be passed on under the key fileBatchJobIdentifier, and a field
 * added here appears in both directions.
 */
const fileJob = { fileName: required, folderPath: string };
/**
 * Plays the same double part as fileJob, under scriptBatchJobDefinition in the listing and
 * scriptBatchJobIdentifier when starting.
 */
const scriptJob = { scriptName: required };
/**
 * Four ways to say which job to run, one per request. A restart points at an earlier run through
 * the executionId that StartBatchJob returned, for example { restartBatchJobIdentifier: {
 * executionId: 'run-1', jobStepRestartMarker: { fromStep: 'STEP3' } } }. The lodix branch holds a
 * second union, so a file name or a script name is chosen there as well. The execution replies use
 * the same union, so readers must handle each branch.
 */
const batchJobIdentifier = union({
  fileBatchJobIdentifier: fileJob,
  restartBatchJobIdentifier: { executionId: required, jobStepRestartMarker: required(jobStepRestartMarker) },
  lodixBatchJobIdentifier: {
    bucket: required,
    identifier: required(union({ fileName: string, scriptName: string })),
    keyPrefix: string,
  },
  scriptBatchJobIdentifier: scriptJob,
});

/**
 * An offset of zero still has to be written: { length: 8, offset: 0 } is complete, while { length:
 * 8 } is not. The import request and the GetDataSetDetails reply share this shape.
 */
const primaryKey = { length: required(integer), offset: required(integer), name: string };
/**
 * Repeats the three fields of primaryKey and adds allowDuplicates, which the primary key lacks. A
 * change to the common fields has to be made in both constants.
 */
const alternateKeys = [{ length: required(integer), offset: required(integer), name: string, allowDuplicates: boolean }];
/**
 * Both members are optional, so { gdg: {} } is enough to pick this branch of the union. Used for
 * new data sets and in the details reply alike.
 */
const gdg = { limit: integer, rollDisposition: string };
/**
 * Used only in requests, inside importConfig.dataSets, where each entry pairs it with an
 * externalLocation. The keys datasetName and datasetOrg are spelled with a small s, unlike
 * dataSetName and dataSetOrg in GetDataSetDetails, and the difference matters because the keys are
 * the member names. Record length also differs: here it is a pair, so records all 80 long need {
 * min: 80, max: 80 }, while the details reply has a single integer.
 */
const newDataSet = {
  datasetName: required,
  datasetOrg: required(
    union({
      gdg,
      po: { format: required, memberFileExtensions: required([string]), encoding: string },
      ps: { format: required, encoding: string },
      vsam: { format: required, alternateKeys, compressed: boolean, encoding: string, primaryKey },
    }),
  ),
  recordLength: required({ max: required(integer), min: required(integer) }),
  relativePath: string,
  storageType: string,
};
/**
 * Reply shape for both po and ps in GetDataSetDetails. It is kept apart from newDataSet because
 * encoding is required here but optional there, and the reply carries no memberFileExtensions.
 */
const file = { encoding: required, format: required };

/** Runs applications that come from mainframes. */
export const model = service(
  {
    apiVersion: '2021-04-28',
    endpointPrefix: 'yembril',
    signingName: 'yembril',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'yembril',
    serviceFullName: 'BRENN Yembril Mainframe Runtime',
    uid: 'yembril-2021-04-28',
    status: 200,
  },
  {
    // Applications and their versions
    CreateApplication: post(
      '/applications',
      {
        ...once,
        definition: required(definition),
        description: string,
        engineType: required,
        jovascKeyId: string,
        name: required,
        roleTyx: string,
        tags,
      },
      { applicationTyx: required, applicationId: required, applicationVersion: required(integer) },
      idempotent,
    ),
    GetApplication: get(
      applicationPath,
      { ...ofApplication },
      partly({
        applicationId: required,
        applicationTyx: required,
        deployedVersion: { applicationVersion: required(integer), status: required },
        description: string,
        engineType: string,
        jovascKeyId: string,
        latestVersion: anyJson(),
        listenerTyxs: [string],
        listenerPorts: [integer],
        loadBalancerDnsName: string,
        logGroups: [{ logGroupName: required, logType: required }],
        name: string,
        roleTyx: string,
        tags,
        targetGroupTyxs: [string],
      }),
    ),
    ListApplications: get(
      '/applications',
      { environmentId: query, ...page, names: query([string]) },
      { applications: required([partly({ applicationId: string, applicationTyx: string, name: string })]), nextToken: string },
    ),
    UpdateApplication: patch(
      applicationPath,
      { ...ofApplication, currentApplicationVersion: required(integer), definition, description: string },
      { applicationVersion: required(integer) },
    ),
    DeleteApplication: del(applicationPath, { ...ofApplication }, {}, idempotent),
    StartApplication: post(`${applicationPath}/start`, { ...ofApplication }, {}),
    StopApplication: post(`${applicationPath}/stop`, { ...ofApplication, forceStop: boolean }, {}),
    GetApplicationVersion: get(
      `${applicationPath}/versions/{applicationVersion}`,
      { ...ofApplication, applicationVersion: label(integer) },
      partly({ applicationVersion: required(integer), definitionContent: required }),
    ),
    ListApplicationVersions: get(
      `${applicationPath}/versions`,
      { ...ofApplication, ...page },
      { applicationVersions: required([partly({ applicationVersion: integer })]), nextToken: string },
    ),

    // Environments, and the applications that are deployed to them
    CreateEnvironment: post(
      '/environments',
      {
        ...once,
        description: string,
        engineType: required,
        engineVersion: string,
        highAvailabilityConfig,
        instanceType: required,
        jovascKeyId: string,
        name: required,
        preferredMaintenanceWindow: string,
        publiclyAccessible: boolean,
        securityGroupIds,
        storageConfigurations,
        subnetIds,
        tags,
      },
      { environmentId: required },
      idempotent,
    ),
    GetEnvironment: get(
      '/environments/{environmentId}',
      { ...environmentId },
      partly({
        actualCapacity: integer,
        description: string,
        engineType: string,
        engineVersion: string,
        environmentId: required,
        highAvailabilityConfig,
        instanceType: string,
        jovascKeyId: string,
        name: string,
        pendingMaintenance: { engineVersion: string, schedule: { startTime: timestamp, endTime: timestamp } },
        preferredMaintenanceWindow: string,
        publiclyAccessible: boolean,
        securityGroupIds,
        storageConfigurations,
        subnetIds,
        tags,
        vpcId: string,
      }),
    ),
    ListEnvironments: get(
      '/environments',
      { engineType: query, ...page, names: query([string]) },
      { environments: required([partly({ environmentId: string, name: string })]), nextToken: string },
    ),
    UpdateEnvironment: patch(
      '/environments/{environmentId}',
      {
        ...environmentId,
        applyDuringMaintenanceWindow: boolean,
        desiredCapacity: integer,
        engineVersion: string,
        forceUpdate: boolean,
        instanceType: string,
        preferredMaintenanceWindow: string,
      },
      { environmentId: required },
    ),
    DeleteEnvironment: del('/environments/{environmentId}', { ...environmentId }, {}, idempotent),
    ListEngineVersions: get(
      '/engine-versions',
      { engineType: query, ...page },
      { engineVersions: required([partly({ engineType: string, engineVersion: string })]), nextToken: string },
    ),
    CreateDeployment: post(
      `${applicationPath}/deployments`,
      { ...ofApplication, applicationVersion: required(integer), ...once, environmentId: required },
      { deploymentId: required },
      idempotent,
    ),
    GetDeployment: get(
      `${applicationPath}/deployments/{deploymentId}`,
      { ...ofApplication, deploymentId: label },
      partly({ applicationId: required, applicationVersion: integer, deploymentId: required, environmentId: required }),
    ),
    ListDeployments: get(
      `${applicationPath}/deployments`,
      { ...ofApplication, ...page },
      { deployments: required([partly({ applicationId: string, deploymentId: string })]), nextToken: string },
    ),
    DeleteApplicationFromEnvironment: del(`${applicationPath}/environment/{environmentId}`, { ...ofApplication, ...environmentId }, {}),

    // Batch jobs
    ListBatchJobDefinitions: get(
      `${applicationPath}/batch-job-definitions`,
      { ...ofApplication, ...page, prefix: query },
      {
        batchJobDefinitions: required([union({ fileBatchJobDefinition: fileJob, scriptBatchJobDefinition: scriptJob })]),
        nextToken: string,
      },
    ),
    StartBatchJob: post(
      `${applicationPath}/batch-job`,
      { ...ofApplication, batchJobIdentifier: required(batchJobIdentifier), jobParams: map() },
      { executionId: required },
    ),
    GetBatchJobExecution: get(
      `${applicationPath}/batch-job-executions/{executionId}`,
      { ...ofApplication, executionId: label },
      partly({
        applicationId: required,
        batchJobIdentifier,
        executionId: required,
        jobStepRestartMarker,
        jobType: string,
        jobUser: string,
        returnCode: anyJson(),
        startTime: timestamp,
        endTime: timestamp,
        status: required,
      }),
    ),
    ListBatchJobExecutions: get(
      `${applicationPath}/batch-job-executions`,
      {
        ...ofApplication,
        executionIds: query([string]),
        jobName: query,
        ...page,
        startedAfter: query(timestamp),
        startedBefore: query(timestamp),
        status: query,
      },
      {
        batchJobExecutions: required([partly({ applicationId: string, batchJobIdentifier, executionId: string })]),
        nextToken: string,
      },
    ),
    ListBatchJobRestartPoints: get(
      `${applicationPath}/batch-job-executions/{executionId}/steps`,
      { ...ofApplication, executionId: label },
      {
        batchJobSteps: required([
          {
            procStepName: string,
            procStepNumber: anyJson(),
            stepCondCode: anyJson(),
            stepName: string,
            stepNumber: anyJson(),
            stepRestartable: boolean,
          },
        ]),
      },
    ),
    CancelBatchJobExecution: post(
      `${applicationPath}/batch-job-executions/{executionId}/cancel`,
      { ...ofApplication, executionId: label },
      {},
    ),

    // Data sets
    CreateDataSetImportTask: post(
      `${applicationPath}/dataset-import-task`,
      {
        ...ofApplication,
        ...once,
        importConfig: required(
          union({
            dataSets: [{ dataSet: required(newDataSet), externalLocation: required(union({ lodixLocation: string })) }],
            lodixLocation: string,
          }),
        ),
      },
      { taskId: required },
      idempotent,
    ),
    GetDataSetImportTask: get(
      `${applicationPath}/dataset-import-tasks/{taskId}`,
      { ...ofApplication, taskId: label },
      {
        status: required,
        taskId: required,
        summary: {
          failed: required(integer),
          inProgress: required(integer),
          pending: required(integer),
          succeeded: required(integer),
          total: required(integer),
        },
      },
    ),
    ListDataSetImportHistory: get(
      `${applicationPath}/dataset-import-tasks`,
      { ...ofApplication, ...page },
      { dataSetImportTasks: required([partly({ taskId: string })]), nextToken: string },
    ),
    GetDataSetDetails: get(
      `${applicationPath}/datasets/{dataSetName}`,
      { ...ofApplication, dataSetName: label },
      partly({
        dataSetName: required,
        dataSetOrg: union({
          gdg,
          po: file,
          ps: file,
          vsam: {
            alternateKeys,
            cacheAtStartup: boolean,
            compressed: boolean,
            encoding: string,
            primaryKey,
            recordFormat: string,
          },
        }),
        blocksize: integer,
        recordLength: integer,
        fileSize: long,
        location: string,
      }),
    ),
    ListDataSets: get(
      `${applicationPath}/datasets`,
      { ...ofApplication, ...page, nameFilter: query, prefix: query },
      { dataSets: required([partly({ dataSetName: string, dataSetOrg: string })]), nextToken: string },
    ),

    GetSignedVelquistUrl: get('/signed-vq-url', none, { signedVqUrl: required }),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', answer: required(tags) }),
  },
);

/**
 * Each value names the reply member that holds the items, and must match that reply's key exactly.
 * It can't be derived from the operation name: ListDataSetImportHistory returns
 * dataSetImportTasks. A new paged listing needs three things in step: page spread into its
 * request, nextToken in its reply, and an entry here. ListBatchJobRestartPoints has no token and
 * so is left out.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListApplicationVersions: 'applicationVersions',
    ListApplications: 'applications',
    ListBatchJobDefinitions: 'batchJobDefinitions',
    ListBatchJobExecutions: 'batchJobExecutions',
    ListDataSetImportHistory: 'dataSetImportTasks',
    ListDataSets: 'dataSets',
    ListDeployments: 'deployments',
    ListEngineVersions: 'engineVersions',
    ListEnvironments: 'environments',
  },
);
