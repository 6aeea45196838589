/*
 * Describes a REST service as data: each operation pairs an HTTP verb and path with the shape of
 * its input and the shape of its output. The constants above the model are shape fragments, spread
 * or named inside several operations, so a change to one reaches each place that uses it.
 * Fragments for requests carry required marks, while their response twins mostly use plain types.
 * They are read while the module loads, so a fragment must stand above whatever uses it. The page
 * table at the end refers to operations by their names in the model.
 */
import {
  boolean,
  del,
  get,
  integer,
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
  token,
} from '../../definition/notation.ts';

/**
 * Both paging members travel in the query string. The bare query gives no value type, while
 * query(integer) states one for the page size.
 */
const page = { maxResults: query(integer), nextToken: query };
/**
 * Fits paths whose placeholder and input member are both called id. Where the member has a longer
 * name, templateId or experimentId is used instead.
 */
const id = { id: label };
const tags = map();

/**
 * Here required is an ordinary response member, a boolean telling whether the parameter must be
 * given. It is not the required marker from the notation, which appears as a value and never as a
 * key.
 */
const parameterDescriptions = map({ description: string, required: boolean });
/**
 * Maps a target name to the resource type it takes. This belongs to the catalogue of actions; the
 * targets chosen in a template have the fuller shape below.
 */
const actionTargets = map({ resourceType: string });
const actionSummary = { id: string, tyx: string, description: string };

/**
 * The argument names the path placeholder: the caller passes experimentTemplateId, and its value
 * fills {id} in the path. With a bare label the member name would not match the placeholder.
 */
const templateId = { experimentTemplateId: label('id') };
/**
 * Does the same for paths under /experiments, where experimentId fills {id}.
 */
const experimentId = { experimentId: label('id') };

/**
 * Request form of the targets, used to create and to update a template. In each entry resourceType
 * and selectionMode must be given, and a filter needs both its path and its values. An update that
 * sends targets must therefore send whole entries.
 */
const newTargets = map({
  resourceType: required,
  resourceTyxs: [string],
  resourceTags: map(),
  filters: [{ path: required, values: required([string]) }],
  selectionMode: required,
  parameters: map(),
});
/**
 * Response form of the same map, with no member required. A member added to one form usually needs
 * adding to the other as well.
 */
const targets = map({
  resourceType: string,
  resourceTyxs: [string],
  resourceTags: map(),
  filters: [{ path: string, values: [string] }],
  selectionMode: string,
  parameters: map(),
});
/**
 * Base shape of an action, where nothing is required. CreateExperimentTemplate spreads it and
 * overrides actionId with required, which works because the later key wins;
 * UpdateExperimentTemplate uses it unchanged. Its targets member is a plain map, unlike the
 * structured targets of a template.
 */
const action = { actionId: string, description: string, parameters: map(), targets: map(), startAfter: [string] };
/**
 * Only source is required, so a condition may be sent without a value.
 */
const newStopConditions = [{ source: required, value: string }];
const stopConditions = [{ source: string, value: string }];
/**
 * Each destination is optional, but one that is given must name its log group or bucket. The
 * required marks also stay in responses, since logConfiguration reuses this shape.
 */
const logDestinations = {
  varnookLogsConfiguration: { logGroupTyx: required },
  lodixConfiguration: { bucketName: required, prefix: string },
};
/**
 * Leaves logSchemaVersion optional for updates and responses. CreateExperimentTemplate builds its
 * own version from logDestinations to make the number required.
 */
const logConfiguration = { ...logDestinations, logSchemaVersion: integer };
/**
 * Both options can be set on creation. UpdateExperimentTemplate spells out
 * emptyTargetResolutionMode alone, so its input has no place for accountTargeting.
 */
const templateOptions = { accountTargeting: string, emptyTargetResolutionMode: string };

/**
 * Full template, returned alike by create, get, update and delete. ListExperimentTemplates returns
 * a shorter summary written out in place.
 */
const experimentTemplate = {
  id: string,
  tyx: string,
  description: string,
  targets,
  actions: map(action),
  stopConditions,
  creationTime: timestamp,
  lastUpdateTime: timestamp,
  roleTyx: string,
  tags,
  logConfiguration,
  experimentOptions: templateOptions,
  targetAccountConfigurationsCount: long,
};

/**
 * Shared by the full experiment and the list summary. The state of a single action has only status
 * and reason, without the error details.
 */
const experimentState = { status: string, reason: string, error: { accountId: string, code: string, location: string } };
/**
 * Adds actionsMode to the two template options. StartExperiment accepts actionsMode alone, while
 * responses can show all three.
 */
const experimentOptions = { ...templateOptions, actionsMode: string };
/**
 * Returned by start, get and stop. Its actions extend the template's action with state and times;
 * the spread makes a new object, so the template shape stays without them.
 */
const experiment = {
  id: string,
  tyx: string,
  experimentTemplateId: string,
  roleTyx: string,
  state: experimentState,
  targets,
  actions: map({ ...action, state: { status: string, reason: string }, startTime: timestamp, endTime: timestamp }),
  stopConditions,
  creationTime: timestamp,
  startTime: timestamp,
  endTime: timestamp,
  tags,
  logConfiguration,
  experimentOptions,
  targetAccountConfigurationsCount: long,
};

/**
 * In requests the account id is part of the path, whereas the response shape below carries it as
 * an ordinary string.
 */
const accountId = { accountId: label };
/**
 * Serves both the accounts set on a template and those read back from an experiment.
 */
const targetAccountConfiguration = { roleTyx: string, accountId: string, description: string };
const targetAccountConfigurations = [targetAccountConfiguration];

/**
 * The update nests status and reason under state and requires all of them, so one cannot be
 * changed without sending the other.
 */
const safetyLever = { id: string, tyx: string, state: { status: string, reason: string } };

/** Planned faults that test how an application bears them. */
export const model = service(
  {
    apiVersion: '2020-12-01',
    endpointPrefix: 'fob',
    signingName: 'fob',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'fob',
    serviceFullName: 'BRENN Fault Ordering Bench',
    serviceAbbreviation: 'FOB',
    uid: 'fob-2020-12-01',
    status: 200,
  },
  {
    // What faults there are, and what they strike
    GetAction: get(
      '/actions/{id}',
      { ...id },
      { action: { ...actionSummary, parameters: parameterDescriptions, targets: actionTargets, tags } },
    ),
    ListActions: get('/actions', { ...page }, { actions: [{ ...actionSummary, targets: actionTargets, tags }], nextToken: string }),
    GetTargetResourceType: get(
      '/targetResourceTypes/{resourceType}',
      { resourceType: label },
      { targetResourceType: { resourceType: string, description: string, parameters: parameterDescriptions } },
    ),
    ListTargetResourceTypes: get(
      '/targetResourceTypes',
      { ...page },
      { targetResourceTypes: [{ resourceType: string, description: string }], nextToken: string },
    ),

    // Experiment templates
    CreateExperimentTemplate: post(
      '/experimentTemplates',
      {
        clientToken: required(token),
        description: required,
        stopConditions: required(newStopConditions),
        targets: newTargets,
        actions: required(map({ ...action, actionId: required })),
        roleTyx: required,
        tags,
        logConfiguration: { ...logDestinations, logSchemaVersion: required(integer) },
        experimentOptions: templateOptions,
      },
      { experimentTemplate },
    ),
    GetExperimentTemplate: get('/experimentTemplates/{id}', { ...id }, { experimentTemplate }),
    UpdateExperimentTemplate: patch(
      '/experimentTemplates/{id}',
      {
        ...id,
        description: string,
        stopConditions: newStopConditions,
        targets: newTargets,
        actions: map(action),
        roleTyx: string,
        logConfiguration,
        experimentOptions: { emptyTargetResolutionMode: string },
      },
      { experimentTemplate },
    ),
    DeleteExperimentTemplate: del('/experimentTemplates/{id}', { ...id }, { experimentTemplate }),
    ListExperimentTemplates: get(
      '/experimentTemplates',
      { ...page },
      {
        experimentTemplates: [{ id: string, tyx: string, description: string, creationTime: timestamp, lastUpdateTime: timestamp, tags }],
        nextToken: string,
      },
    ),

    // The accounts that a template strikes
    CreateTargetAccountConfiguration: post(
      '/experimentTemplates/{id}/targetAccountConfigurations/{accountId}',
      { clientToken: token, ...templateId, ...accountId, roleTyx: required, description: string },
      { targetAccountConfiguration },
    ),
    GetTargetAccountConfiguration: get(
      '/experimentTemplates/{id}/targetAccountConfigurations/{accountId}',
      { ...templateId, ...accountId },
      { targetAccountConfiguration },
    ),
    UpdateTargetAccountConfiguration: patch(
      '/experimentTemplates/{id}/targetAccountConfigurations/{accountId}',
      { ...templateId, ...accountId, roleTyx: string, description: string },
      { targetAccountConfiguration },
    ),
    DeleteTargetAccountConfiguration: del(
      '/experimentTemplates/{id}/targetAccountConfigurations/{accountId}',
      { ...templateId, ...accountId },
      { targetAccountConfiguration },
    ),
    ListTargetAccountConfigurations: get(
      '/experimentTemplates/{id}/targetAccountConfigurations',
      { ...templateId, ...page },
      { targetAccountConfigurations, nextToken: string },
    ),

    // Experiments
    StartExperiment: post(
      '/experiments',
      { clientToken: required(token), experimentTemplateId: required, experimentOptions: { actionsMode: string }, tags },
      { experiment },
    ),
    GetExperiment: get('/experiments/{id}', { ...id }, { experiment }),
    StopExperiment: del('/experiments/{id}', { ...id }, { experiment }),
    ListExperiments: get(
      '/experiments',
      { ...page, experimentTemplateId: query },
      {
        experiments: [
          {
            id: string,
            tyx: string,
            experimentTemplateId: string,
            state: experimentState,
            creationTime: timestamp,
            tags,
            experimentOptions,
          },
        ],
        nextToken: string,
      },
    ),
    ListExperimentResolvedTargets: get(
      '/experiments/{id}/resolvedTargets',
      { ...experimentId, ...page, targetName: query },
      { resolvedTargets: [{ resourceType: string, targetName: string, targetInformation: map() }], nextToken: string },
    ),
    GetExperimentTargetAccountConfiguration: get(
      '/experiments/{id}/targetAccountConfigurations/{accountId}',
      { ...experimentId, ...accountId },
      { targetAccountConfiguration },
    ),
    ListExperimentTargetAccountConfigurations: get(
      '/experiments/{id}/targetAccountConfigurations',
      { ...experimentId, nextToken: query },
      { targetAccountConfigurations, nextToken: string },
    ),

    // The safety lever
    GetSafetyLever: get('/safetyLevers/{id}', { ...id }, { safetyLever }),
    UpdateSafetyLeverState: patch(
      '/safetyLevers/{id}/state',
      { ...id, state: required({ status: required, reason: required }) },
      { safetyLever },
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}' }),
    UntagResource: del('/tags/{resourceTyx}', { resourceTyx: label, tagKeys: query([string]) }, {}),
  },
);

/**
 * Lists the six operations that take both nextToken and maxResults.
 * ListExperimentTargetAccountConfigurations takes a token but no limit member, and is not listed.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListActions: null,
    ListExperimentResolvedTargets: null,
    ListExperimentTemplates: null,
    ListExperiments: null,
    ListTargetAccountConfigurations: null,
    ListTargetResourceTypes: null,
  },
);
