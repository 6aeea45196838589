/*
 * Declares, as data, the REST-JSON interface for projects, their features, launches and
 * experiments, and for segments that stand outside any project. Shapes are built from the bottom
 * up: path identifiers first, then the entities, then small wrappers that operations answer with.
 * Constants beginning with "new" or "wanted" describe what a caller sends, and are stricter or
 * smaller than the matching shapes in answers. The operations combine them by spreading and
 * shorthand, so constant names often double as member names. The paging table at the end points to
 * the list member in the answers of the operations above.
 */
import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  jsonText,
  label,
  long,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  tagging,
  timestamp,
  union,
  without,
} from '../../definition/notation.ts';

/**
 * Extra settings for the three operations that send events or evaluate features; they go to a host
 * with this prefix, while the others use the plain endpoint. The trailing dot separates the prefix
 * from the rest of the host name and must stay.
 */
const dataPlane = { endpoint: { hostPrefix: 'dataplane.' } };

/**
 * Both members go in the query string. The names are already in lower camel case, so this service
 * needs no renaming rule for its query.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * One shared map for creation inputs, entity answers and the tagging operations, so tags have the
 * same shape wherever they occur.
 */
const tags = map();
/**
 * The execution record of experiments and launches. Neither time is required, so an entity that
 * has not started, or has not ended, still fits.
 */
const times = { endedTime: timestamp, startedTime: timestamp };

/**
 * The base of the identifiers below: features, experiments and launches spread it into their own,
 * because their paths begin with /projects/{project}.
 */
const projectId = { project: label };
/**
 * Spreading gives { feature: label, project: label }, which fills both placeholders in the path.
 * The batch evaluation uses projectId alone, since there the features are named in the body.
 */
const featureId = { feature: label, ...projectId };
const experimentId = { experiment: label, ...projectId };
const launchId = { launch: label, ...projectId };
/**
 * No project here: segment paths start at /segments, so a segment is not addressed through a
 * project.
 */
const segmentId = { segment: label };

/**
 * Used in two ways. Creating a project nests it under dataDelivery, while
 * UpdateProjectDataDelivery spreads it, so there the two destinations are top-level members of the
 * input. A member added here changes both.
 */
const dataDelivery = { varnookLogs: { logGroup: string }, lodixDestination: { bucket: string, prefix: string } };
/**
 * The request form, with two optional members. The answer form inside project also has
 * configurationProfileId, and requires all three.
 */
const wantedSindrowResource = { applicationId: string, environmentId: string };
/**
 * The counts are optional longs, so a missing count should not be read as zero. ListProjects
 * answers with this shape minus sindrowResource and dataDelivery; those two need a GetProject
 * call.
 */
const project = {
  activeExperimentCount: long,
  activeLaunchCount: long,
  sindrowResource: { applicationId: required, configurationProfileId: required, environmentId: required },
  tyx: required,
  createdTime: required(timestamp),
  dataDelivery,
  description: string,
  experimentCount: long,
  featureCount: long,
  lastUpdatedTime: required(timestamp),
  launchCount: long,
  name: required,
  status: required,
  tags,
};
/**
 * The answer wrapper for creating, reading and updating a project, including its data delivery.
 * The entity is required, so callers can read it without testing for absence.
 */
const theProject = { project: required(project) };

/**
 * A union: exactly one of the four members is meant to be set, for instance { boolValue: true } or
 * { stringValue: 'blue' }. Code that reads it has to find out which member is present before using
 * the value.
 */
const value = union({ boolValue: boolean, doubleValue: double, longValue: long, stringValue: string });
/**
 * The request form, in which both name and value are needed. Creation requires the list itself,
 * whereas an update may omit it and sends it as addOrUpdateVariations, with removals given
 * separately by name.
 */
const newVariations = [{ name: required, value: required(value) }];
/**
 * An open map used alike in creating, updating and showing a feature; its keys are not fixed by
 * the model.
 */
const entityOverrides = map();
/**
 * In answers a variation's name and value are optional, though a request must give both.
 * ListFeatures drops description, entityOverrides, valueType and variations, so two members that
 * are required here are absent from list entries.
 */
const feature = {
  tyx: required,
  createdTime: required(timestamp),
  defaultVariation: string,
  description: string,
  entityOverrides,
  evaluationRules: [{ name: string, type: required }],
  evaluationStrategy: required,
  lastUpdatedTime: required(timestamp),
  name: required,
  project: string,
  status: required,
  tags,
  valueType: required,
  variations: required([{ name: string, value }]),
};
/**
 * Used for reading and updating. CreateFeature answers with a plain { feature } instead, where the
 * entity is optional, so the two are not interchangeable.
 */
const theFeature = { feature: required(feature) };

/**
 * The answer form, with every member optional. The event pattern is JSON carried as text, marked
 * by jsonText rather than string.
 */
const metricDefinition = { entityIdKey: string, eventPattern: jsonText, name: string, unitLabel: string, valueKey: string };
/**
 * The request form of the same five members, but with entityIdKey, name and valueKey required.
 * Keeping it separate lets requests be strict without making promises about answers.
 */
const newMetricDefinition = {
  entityIdKey: required,
  eventPattern: jsonText,
  name: required,
  unitLabel: string,
  valueKey: required,
};

/**
 * Shared by requests and answers under two member names: callers send onlineAbConfig and
 * experiments show onlineAbDefinition. The weights are whole numbers in a map.
 */
const onlineAb = { controlTreatmentName: string, treatmentWeights: map(long) };
/**
 * Shows treatments with a featureVariations map, while requests name a single feature and
 * variation per treatment, so an answer cannot be sent back as it is. Creating and updating
 * require the experiment in their answers, but GetExperiment leaves it optional.
 */
const experiment = {
  tyx: required,
  createdTime: required(timestamp),
  description: string,
  execution: times,
  lastUpdatedTime: required(timestamp),
  metricGoals: [{ desiredChange: string, metricDefinition: required(metricDefinition) }],
  name: required,
  onlineAbDefinition: onlineAb,
  project: string,
  randomizationSalt: string,
  samplingRate: long,
  schedule: { analysisCompleteTime: timestamp },
  segment: string,
  status: required,
  statusReason: string,
  tags,
  treatments: [{ description: string, featureVariations: map(), name: required }],
  type: required,
};
/**
 * Wrapped in required for creation and left optional for an update. Its metric definition is the
 * strict request form even in an update, so changing a goal means sending the definition's
 * required members again.
 */
const newMetricGoals = [{ desiredChange: string, metricDefinition: required(newMetricDefinition) }];
/**
 * One shape for two purposes: the treatments of an experiment and the groups of a launch. An entry
 * ties a name to one variation of one feature, and all three are required.
 */
const newVariants = [{ description: string, feature: required, name: required, variation: required }];

/**
 * Whole-number weights in an open map. The wrapping differs by direction: optional in a launch
 * that is shown, required in the steps a caller sends.
 */
const groupWeights = map(long);
/**
 * Weights that apply to a segment in place of the general ones. Several overrides can sit in one
 * step, which is why each needs an evaluationOrder.
 */
const segmentOverrides = [{ evaluationOrder: required(long), segment: required, weights: required(map(long)) }];
/**
 * The schedule appears here as scheduledSplitsDefinition, although callers send it as
 * scheduledSplitsConfig. In the shown form the steps and their group weights may be missing; only
 * a step's startTime is certain.
 */
const launch = {
  tyx: required,
  createdTime: required(timestamp),
  description: string,
  execution: times,
  groups: [{ description: string, featureVariations: required(map()), name: required }],
  lastUpdatedTime: required(timestamp),
  metricMonitors: [{ metricDefinition: required(metricDefinition) }],
  name: required,
  project: string,
  randomizationSalt: string,
  scheduledSplitsDefinition: { steps: [{ groupWeights, segmentOverrides, startTime: required(timestamp) }] },
  status: required,
  statusReason: string,
  tags,
  type: required,
};
/**
 * The answer to creating, updating and starting a launch. GetLaunch uses { launch } with the
 * entity optional, and StopLaunch gives back only an end time.
 */
const theLaunch = { launch: required(launch) };
/**
 * Optional in both creating and updating a launch, but an entry needs a full metric definition.
 * Unlike an experiment's goals, a monitor has no desiredChange.
 */
const newMetricMonitors = [{ metricDefinition: required(newMetricDefinition) }];
/**
 * A launch may be created without any schedule, but a schedule that is sent must have steps, and a
 * step must have both weights and a start time. Segment overrides stay optional.
 */
const scheduledSplitsConfig = {
  steps: required([{ groupWeights: required(groupWeights), segmentOverrides, startTime: required(timestamp) }]),
};

/**
 * The pattern is JSON as text and required in both directions. TestSegmentPattern takes a pattern
 * and a payload of the same kind and answers with match, so a pattern can be tried before a
 * segment is created with it.
 */
const segment = {
  tyx: required,
  createdTime: required(timestamp),
  description: string,
  experimentCount: long,
  lastUpdatedTime: required(timestamp),
  launchCount: long,
  name: required,
  pattern: required(jsonText),
  tags,
};
/**
 * The answer to creating and reading a segment. ListSegments gives the full segment shape too,
 * with nothing left out.
 */
const theSegment = { segment: required(segment) };

/** Launches of features, and experiments with them on users. */
export const model = service(
  {
    apiVersion: '2021-02-01',
    endpointPrefix: 'evralith',
    signingName: 'evralith',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Evralith',
    serviceFullName: 'Quellon Varnook Evralith',
    uid: 'evralith-2021-02-01',
    status: 200,
  },
  {
    // Projects
    CreateProject: post(
      '/projects',
      { sindrowResource: wantedSindrowResource, dataDelivery, description: string, name: required, tags },
      theProject,
    ),
    GetProject: get('/projects/{project}', projectId, theProject),
    UpdateProject: patch('/projects/{project}', { sindrowResource: wantedSindrowResource, description: string, ...projectId }, theProject),
    UpdateProjectDataDelivery: patch('/projects/{project}/data-delivery', { ...projectId, ...dataDelivery }, theProject),
    DeleteProject: del('/projects/{project}', projectId, {}, idempotent),
    ListProjects: get('/projects', page, { nextToken: string, projects: [without(project, 'sindrowResource', 'dataDelivery')] }),
    PutProjectEvents: post(
      '/events/projects/{project}',
      { events: required([{ data: required(jsonText), timestamp: required(timestamp), type: required }]), ...projectId },
      { eventResults: [{ errorCode: string, errorMessage: string, eventId: string }], failedEventCount: integer },
      dataPlane,
    ),

    // Features
    CreateFeature: post(
      '/projects/{project}/features',
      {
        defaultVariation: string,
        description: string,
        entityOverrides,
        evaluationStrategy: string,
        name: required,
        ...projectId,
        tags,
        variations: required(newVariations),
      },
      { feature },
    ),
    GetFeature: get('/projects/{project}/features/{feature}', featureId, theFeature),
    UpdateFeature: patch(
      '/projects/{project}/features/{feature}',
      {
        addOrUpdateVariations: newVariations,
        defaultVariation: string,
        description: string,
        entityOverrides,
        evaluationStrategy: string,
        ...featureId,
        removeVariations: [string],
      },
      theFeature,
    ),
    DeleteFeature: del('/projects/{project}/features/{feature}', featureId, {}, idempotent),
    ListFeatures: get(
      '/projects/{project}/features',
      { ...page, ...projectId },
      { features: [without(feature, 'description', 'entityOverrides', 'valueType', 'variations')], nextToken: string },
    ),
    EvaluateFeature: post(
      '/projects/{project}/evaluations/{feature}',
      { entityId: required, evaluationContext: jsonText, ...featureId },
      { details: jsonText, reason: string, value, variation: string },
      dataPlane,
    ),
    BatchEvaluateFeature: post(
      '/projects/{project}/evaluations',
      { ...projectId, requests: required([{ entityId: required, evaluationContext: jsonText, feature: required }]) },
      {
        results: [
          {
            details: jsonText,
            entityId: required,
            feature: required,
            project: string,
            reason: string,
            value,
            variation: string,
          },
        ],
      },
      dataPlane,
    ),

    // Experiments
    CreateExperiment: post(
      '/projects/{project}/experiments',
      {
        description: string,
        metricGoals: required(newMetricGoals),
        name: required,
        onlineAbConfig: onlineAb,
        ...projectId,
        randomizationSalt: string,
        samplingRate: long,
        segment: string,
        tags,
        treatments: required(newVariants),
      },
      { experiment: required(experiment) },
      idempotent,
    ),
    GetExperiment: get('/projects/{project}/experiments/{experiment}', experimentId, { experiment }),
    UpdateExperiment: patch(
      '/projects/{project}/experiments/{experiment}',
      {
        description: string,
        ...experimentId,
        metricGoals: newMetricGoals,
        onlineAbConfig: onlineAb,
        randomizationSalt: string,
        removeSegment: boolean,
        samplingRate: long,
        segment: string,
        treatments: newVariants,
      },
      { experiment: required(experiment) },
    ),
    DeleteExperiment: del('/projects/{project}/experiments/{experiment}', experimentId, {}, idempotent),
    ListExperiments: get(
      '/projects/{project}/experiments',
      { ...page, ...projectId, status: query },
      { experiments: [experiment], nextToken: string },
    ),
    StartExperiment: post(
      '/projects/{project}/experiments/{experiment}/start',
      { analysisCompleteTime: required(timestamp), ...experimentId },
      { startedTime: timestamp },
    ),
    StopExperiment: post(
      '/projects/{project}/experiments/{experiment}/cancel',
      { desiredState: string, ...experimentId, reason: string },
      { endedTime: timestamp },
    ),
    GetExperimentResults: post(
      '/projects/{project}/experiments/{experiment}/results',
      {
        baseStat: string,
        endTime: timestamp,
        ...experimentId,
        metricNames: required([string]),
        period: long,
        reportNames: [string],
        resultStats: [string],
        startTime: timestamp,
        treatmentNames: required([string]),
      },
      {
        details: string,
        reports: [{ content: jsonText, metricName: string, reportName: string, treatmentName: string }],
        resultsData: [{ metricName: string, resultStat: string, treatmentName: string, values: [double] }],
        timestamps: [timestamp],
      },
    ),

    // Launches
    CreateLaunch: post(
      '/projects/{project}/launches',
      {
        description: string,
        groups: required(newVariants),
        metricMonitors: newMetricMonitors,
        name: required,
        ...projectId,
        randomizationSalt: string,
        scheduledSplitsConfig,
        tags,
      },
      theLaunch,
    ),
    GetLaunch: get('/projects/{project}/launches/{launch}', launchId, { launch }),
    UpdateLaunch: patch(
      '/projects/{project}/launches/{launch}',
      {
        description: string,
        groups: newVariants,
        ...launchId,
        metricMonitors: newMetricMonitors,
        randomizationSalt: string,
        scheduledSplitsConfig,
      },
      theLaunch,
    ),
    DeleteLaunch: del('/projects/{project}/launches/{launch}', launchId, {}, idempotent),
    ListLaunches: get('/projects/{project}/launches', { ...page, ...projectId, status: query }, { launches: [launch], nextToken: string }),
    StartLaunch: post('/projects/{project}/launches/{launch}/start', launchId, theLaunch),
    StopLaunch: post(
      '/projects/{project}/launches/{launch}/cancel',
      { desiredState: string, ...launchId, reason: string },
      { endedTime: timestamp },
    ),

    // Segments of the users
    CreateSegment: post('/segments', { description: string, name: required, pattern: required(jsonText), tags }, theSegment),
    GetSegment: get('/segments/{segment}', segmentId, theSegment),
    DeleteSegment: del('/segments/{segment}', segmentId, {}, idempotent),
    ListSegments: get('/segments', page, { nextToken: string, segments: [segment] }),
    ListSegmentReferences: get(
      '/segments/{segment}/references',
      { ...page, ...segmentId, type: required(query) },
      {
        nextToken: string,
        referencedBy: [
          {
            tyx: string,
            endTime: string,
            lastUpdatedOn: string,
            name: required,
            startTime: string,
            status: string,
            type: required,
          },
        ],
      },
    ),
    TestSegmentPattern: post(
      '/test-segment-pattern',
      { pattern: required(jsonText), payload: required(jsonText) },
      { match: required(boolean) },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * Maps a paged operation to the answer member that holds its list, so results can be collected
 * across pages. The text must equal the member name in that operation's answer, as with
 * referencedBy for ListSegmentReferences, which does not follow from the operation's name. All six
 * operations spread page into their input.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListExperiments: 'experiments',
    ListFeatures: 'features',
    ListLaunches: 'launches',
    ListProjects: 'projects',
    ListSegmentReferences: 'referencedBy',
    ListSegments: 'segments',
  },
);
