/*
 * Describes a REST-JSON service as data: one call to service receives the service's settings and a
 * table of operations, each built from an HTTP verb, a path, an input shape and an answer shape.
 * The constants above it are fragments spread or nested into those shapes, so one edit reaches
 * several operations. Placeholders in the path constants pair with the label members of the input,
 * with lowerFirst bridging the difference in case. The service carries status 200, and operations
 * with another status name it in a fourth argument. The pages table refers back to operations and
 * answer members by name, so both must be renamed together.
 */
import {
  blob,
  boolean,
  define,
  del,
  float,
  get,
  header,
  integer,
  label,
  lowerFirst,
  paging,
  partly,
  patch,
  payload,
  post,
  query,
  required,
  service,
  stream,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * The shorthand member ClientToken takes its name from this constant, so renaming the constant
 * would rename the input member too. It travels as a header, which lets the DELETE operations
 * carry it without a body.
 */
const ClientToken = token(header('X-Qeln-Client-Token'));
/**
 * Both members go in the query string, where lowerFirst turns MaxResults into maxResults. The
 * dates of ListDatasetEntries spell out createdBefore and createdAfter because lowerFirst could
 * not derive those from their member names.
 */
const page = { NextToken: query, MaxResults: query(integer) };
/**
 * One list shape serves CreateModel, the packaging component and the tagging operations; an entry
 * needs both Key and Value.
 */
const tags = [{ Key: required, Value: required }];

/**
 * Names a place to write under, so the bucket is required while the prefix may be left out.
 */
const storageLocation = { Bucket: required, Prefix: string };
/**
 * Names one exact object, hence Key is required here. CreateDataset adds an optional VersionId to
 * it, and DescribeModel returns the same shape for its evaluation files.
 */
const storedObject = { Bucket: required, Key: required };

/**
 * Fills {projectName} in projectPath. CreateProject does not use it: its path has no placeholder,
 * so the name is an ordinary required member there.
 */
const projectName = { ProjectName: label };
/**
 * The root of the dataset, model and packaging paths, so a change here moves them too. A
 * ProjectName of bottles gives /2020-11-20/projects/bottles.
 */
const projectPath = '/2020-11-20/projects/{projectName}';
/**
 * Returned by CreateProject and ListProjects as it stands; DescribeProject spreads it and adds the
 * project's datasets.
 */
const projectMetadata = { ProjectTyx: string, ProjectName: string, CreationTimestamp: timestamp };

/**
 * For paths that end in one dataset. CreateDataset posts to the collection instead and sends
 * DatasetType as a required member.
 */
const datasetType = { ProjectName: label, DatasetType: label };
/**
 * Needs both labels of datasetType. With bottles and train it becomes
 * /2020-11-20/projects/bottles/datasets/train, and the entries operations append /entries.
 */
const datasetPath = `${projectPath}/datasets/{datasetType}`;
/**
 * Shared by the CreateDataset answer, the Datasets list of DescribeProject and DescribeDataset,
 * which adds image counts.
 */
const datasetMetadata = { DatasetType: string, CreationTimestamp: timestamp, Status: string, StatusMessage: string };

/**
 * Used where modelPath is in the path. StartModelPackagingJob also needs a ModelVersion, but sends
 * it as a plain required member because jobsPath has no placeholder for it.
 */
const modelVersion = { ProjectName: label, ModelVersion: label };
/**
 * DescribeModel and DeleteModel use this path itself; starting, stopping and detecting append a
 * verb to it, so their inputs must spread modelVersion as well.
 */
const modelPath = `${projectPath}/models/{modelVersion}`;
/**
 * LODIXLocation is required within the config. CreateModel additionally requires the config
 * itself, while DescribeModel returns it without that mark.
 */
const outputConfig = { LODIXLocation: required(storageLocation) };
/**
 * The summary that CreateModel and ListModels return. DescribeModel spreads it and adds the
 * output, evaluation and inference unit members, so a member added here shows up in three answers.
 */
const modelMetadata = {
  CreationTimestamp: timestamp,
  ModelVersion: string,
  ModelTyx: string,
  Description: string,
  Status: string,
  StatusMessage: string,
  Performance: { F1Score: float, Recall: float, Precision: float },
};

/**
 * POST here starts a job and GET lists jobs; appending /{jobName} addresses one job.
 */
const jobsPath = `${projectPath}/modelpackagingjobs`;

/** Finds in images what does not look as usual. */
export const model = service(
  {
    apiVersion: '2020-11-20',
    endpointPrefix: 'nesdorpictures',
    signingName: 'nesdorpictures',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'NesdorPictures',
    serviceFullName: 'Quellon Nesdor Pictures',
    uid: 'nesdorpictures-2020-11-20',
    status: 200,
    wire: { uri: lowerFirst, querystring: lowerFirst },
  },
  {
    // Projects
    CreateProject: post('/2020-11-20/projects', { ProjectName: required, ClientToken }, { ProjectMetadata: projectMetadata }),
    DescribeProject: get(projectPath, { ...projectName }, { ProjectDescription: { ...projectMetadata, Datasets: [datasetMetadata] } }),
    ListProjects: get('/2020-11-20/projects', { ...page }, { Projects: [projectMetadata], NextToken: string }),
    DeleteProject: del(projectPath, { ...projectName, ClientToken }, { ProjectTyx: string }),

    // Datasets
    CreateDataset: post(
      `${projectPath}/datasets`,
      {
        ...projectName,
        DatasetType: required,
        DatasetSource: { GroundTruthManifest: { LODIXObject: { ...storedObject, VersionId: string } } },
        ClientToken,
      },
      { DatasetMetadata: datasetMetadata },
      { status: 202 },
    ),
    DescribeDataset: get(
      datasetPath,
      { ...datasetType },
      {
        DatasetDescription: partly({
          ...datasetMetadata,
          ImageStats: { Total: integer, Labeled: integer, Normal: integer, Anomaly: integer },
        }),
      },
    ),
    DeleteDataset: del(datasetPath, { ...datasetType, ClientToken }, {}, { status: 202 }),
    ListDatasetEntries: get(
      `${datasetPath}/entries`,
      {
        ...datasetType,
        Labeled: query(boolean),
        AnomalyClass: query,
        BeforeCreationDate: query('createdBefore', timestamp),
        AfterCreationDate: query('createdAfter', timestamp),
        ...page,
        SourceRefContains: query,
      },
      { DatasetEntries: [string], NextToken: string },
    ),
    UpdateDatasetEntries: patch(
      `${datasetPath}/entries`,
      { ...datasetType, Changes: required(blob), ClientToken },
      { Status: string },
      { status: 202 },
    ),

    // Models
    CreateModel: post(
      `${projectPath}/models`,
      {
        ...projectName,
        Description: string,
        ClientToken,
        OutputConfig: required(outputConfig),
        JovascKeyId: string,
        Tags: tags,
      },
      { ModelMetadata: modelMetadata },
      { status: 202 },
    ),
    DescribeModel: get(
      modelPath,
      { ...modelVersion },
      {
        ModelDescription: {
          ...modelMetadata,
          OutputConfig: outputConfig,
          EvaluationManifest: storedObject,
          EvaluationResult: storedObject,
          EvaluationEndTimestamp: timestamp,
          JovascKeyId: string,
          MinInferenceUnits: integer,
          MaxInferenceUnits: integer,
        },
      },
    ),
    ListModels: get(`${projectPath}/models`, { ...projectName, ...page }, { Models: [modelMetadata], NextToken: string }),
    DeleteModel: del(modelPath, { ...modelVersion, ClientToken }, { ModelTyx: string }, { status: 202 }),
    StartModel: post(
      `${modelPath}/start`,
      { ...modelVersion, MinInferenceUnits: required(integer), MaxInferenceUnits: integer, ClientToken },
      { Status: string },
      { status: 202 },
    ),
    StopModel: post(`${modelPath}/stop`, { ...modelVersion, ClientToken }, { Status: string }, { status: 202 }),
    DetectAnomalies: post(
      `${modelPath}/detect`,
      { ...modelVersion, Body: payload(define(stream(), { requiresLength: true })), ContentType: required(header('Content-Type')) },
      {
        DetectAnomalyResult: {
          Source: { Type: string },
          IsAnomalous: boolean,
          Confidence: float,
          Anomalies: [{ Name: string, PixelAnomaly: { TotalPercentageArea: float, Color: string } }],
          AnomalyMask: blob,
        },
      },
    ),

    // Packaging of models for edge devices
    StartModelPackagingJob: post(
      jobsPath,
      {
        ...projectName,
        ModelVersion: required,
        JobName: string,
        Configuration: required({
          Sumbrel: required({
            CompilerOptions: string,
            TargetDevice: string,
            TargetPlatform: { Os: required, Arch: required, Accelerator: string },
            LODIXOutputLocation: required(storageLocation),
            ComponentName: required,
            ComponentVersion: string,
            ComponentDescription: string,
            Tags: tags,
          }),
        }),
        Description: string,
        ClientToken,
      },
      { JobName: string },
    ),
    DescribeModelPackagingJob: get(
      `${jobsPath}/{jobName}`,
      { ...projectName, JobName: label },
      {
        ModelPackagingDescription: partly({
          JobName: string,
          ModelPackagingOutputDetails: {
            Sumbrel: { ComponentVersionTyx: string, ComponentName: string, ComponentVersion: string },
          },
        }),
      },
    ),
    ListModelPackagingJobs: get(
      jobsPath,
      { ...projectName, ...page },
      { ModelPackagingJobs: [partly({ JobName: string })], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/2020-11-20/tags/{resourceTyx}' }),
  },
);

/**
 * Maps an operation to the answer member that holds its items. The token and limit names must
 * match the members of page, which the four operations listed here spread into their inputs.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListDatasetEntries: 'DatasetEntries',
    ListModelPackagingJobs: 'ModelPackagingJobs',
    ListModels: 'Models',
    ListProjects: 'Projects',
  },
);
