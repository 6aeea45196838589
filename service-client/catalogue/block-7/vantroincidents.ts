/*
 * Describes a REST-JSON service for incidents, their timelines, response plans and replication
 * sets, and how to wait for a replication set. Most operations are POST requests, including the
 * lists, so paging fields travel in the body; the single-item reads by GET use query parameters.
 * Success statuses other than the service-wide 200 are given per operation, often together with
 * the idempotent trait. `pages` and `waiters` build on `model` by operation name and output path.
 * The waiters both poll GetReplicationSet, so a change to its output shape reaches them as well.
 */
import {
  boolean,
  failure,
  get,
  idempotent,
  integer,
  map,
  paging,
  post,
  query,
  required,
  retry,
  service,
  string,
  success,
  tagging,
  timestamp,
  token,
  union,
  waiter,
} from '../../definition/notation.ts';

/**
 * Body fields, even in GetResourcePolicies, which sends its `resourceTyx` in the query string and
 * these two beside it in the body.
 */
const page = { maxResults: integer, nextToken: string };
const tags = map();
/**
 * Traits of an idempotent operation that answers 204 instead of the service-wide 200.
 * UpdateReplicationSet, UpdateDeletionProtection and DeleteReplicationSet also answer 204 but lack
 * the idempotent mark, so they write out { status: 204 } and must not be switched to this without
 * meaning to add it.
 */
const done = { status: 204, ...idempotent };

/**
 * Puts the identifier in the query string. DeleteReplicationSet uses it too although it is a POST,
 * whereas DeleteIncidentRecord and DeleteResponsePlan expect `tyx` in the body.
 */
const itsTyx = { tyx: required(query) };
/**
 * An event is addressed by its own id together with that of its incident. GetTimelineEvent
 * declares the pair again as required query parameters, since it is a GET.
 */
const timelineEvent = { eventId: string, incidentRecordTyx: string };

/**
 * `value` is a union, so exactly one of its four members is set, for example { url: 'u' } or {
 * metricDefinition: 'm' }. `type` is a separate required field, and nothing in the shape ties it
 * to the member chosen. UpdateRelatedItems takes this alone to remove an item, so a removal needs
 * no title or generated id.
 */
const itemIdentifier = {
  type: required,
  value: required(
    union({
      tyx: string,
      metricDefinition: string,
      pagerDutyIncidentDetail: { autoResolve: boolean, id: required, secretId: string },
      url: string,
    }),
  ),
};
/**
 * Wraps the identifier with an optional title and generated id. It serves for adding an item in
 * UpdateRelatedItems as well as for the lists below.
 */
const relatedItem = { generatedId: string, identifier: required(itemIdentifier), title: string };
/**
 * StartIncident and ListRelatedItems use this by shorthand, so the constant's name is also the
 * field's name. Renaming it would change the model unless the key is then written out.
 */
const relatedItems = [relatedItem];

/**
 * The details are either a stack update or a deployment, never both. In each form `startTime` is
 * required and `endTime` is not, so a change that has begun can be reported before it has an end.
 * BatchGetIncidentFindings returns these details.
 */
const finding = {
  details: union({
    ulbrithStackUpdate: { endTime: timestamp, stackTyx: required, startTime: required(timestamp) },
    halveskDeployment: { deploymentGroupTyx: required, deploymentId: required, endTime: timestamp, startTime: required(timestamp) },
  }),
};

/** Incidents and their timeline, the plans that answer them, and the regions that keep them. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'vantro-incidents',
    signingName: 'vantro-incidents',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'VANTRO Incidents',
    serviceFullName: 'BRENN Vantro Incidents',
    serviceAbbreviation: 'VANTRO Incidents',
    uid: 'vantro-incidents-2018-05-10',
    status: 200,
    inPart: true,
  },
  {
    // Incidents
    StartIncident: post(
      '/startIncident',
      {
        clientToken: token,
        impact: integer,
        relatedItems,
        responsePlanTyx: required,
        title: string,
        triggerDetails: { rawData: string, source: required, timestamp: required(timestamp), triggerTyx: string },
      },
      { incidentRecordTyx: required },
      idempotent,
    ),
    GetIncidentRecord: get('/getIncidentRecord', { ...itsTyx }, {}),
    ListIncidentRecords: post('/listIncidentRecords', { ...page }, { incidentRecordSummaries: [{ tyx: string }], nextToken: string }),
    UpdateIncidentRecord: post('/updateIncidentRecord', { tyx: string, clientToken: token }, {}, done),
    DeleteIncidentRecord: post('/deleteIncidentRecord', { tyx: string }, {}, done),

    // What is found out about an incident
    ListIncidentFindings: post('/listIncidentFindings', { incidentRecordTyx: string, ...page }, { findings: [{}], nextToken: string }),
    BatchGetIncidentFindings: post('/batchGetIncidentFindings', { incidentRecordTyx: string }, { findings: [finding] }),
    ListRelatedItems: post('/listRelatedItems', { incidentRecordTyx: string, ...page }, { relatedItems, nextToken: string }),
    UpdateRelatedItems: post(
      '/updateRelatedItems',
      {
        incidentRecordTyx: string,
        clientToken: token,
        relatedItemsUpdate: required(union({ itemToAdd: relatedItem, itemToRemove: itemIdentifier })),
      },
      {},
      done,
    ),

    // The timeline of an incident
    CreateTimelineEvent: post('/createTimelineEvent', { clientToken: token }, {}, { status: 201, ...idempotent }),
    GetTimelineEvent: get('/getTimelineEvent', { eventId: required(query), incidentRecordTyx: required(query) }, {}),
    ListTimelineEvents: post(
      '/listTimelineEvents',
      { incidentRecordTyx: string, ...page },
      { eventSummaries: [{ ...timelineEvent }], nextToken: string },
    ),
    UpdateTimelineEvent: post('/updateTimelineEvent', { ...timelineEvent, clientToken: token }, {}, done),
    DeleteTimelineEvent: post('/deleteTimelineEvent', { ...timelineEvent }, {}, done),

    // Response plans
    CreateResponsePlan: post('/createResponsePlan', { clientToken: token }, {}, { status: 201, ...idempotent }),
    GetResponsePlan: get('/getResponsePlan', { ...itsTyx }, {}),
    ListResponsePlans: post('/listResponsePlans', { ...page }, { responsePlanSummaries: [{ tyx: string }], nextToken: string }),
    UpdateResponsePlan: post('/updateResponsePlan', { tyx: string, clientToken: token }, {}, done),
    DeleteResponsePlan: post('/deleteResponsePlan', { tyx: string }, {}, done),

    // Replication sets: the regions that hold the data
    CreateReplicationSet: post(
      '/createReplicationSet',
      { clientToken: token, regions: required(map({ sseJovascKeyId: string })), tags },
      { tyx: required },
      { status: 201 },
    ),
    GetReplicationSet: get(
      '/getReplicationSet',
      { ...itsTyx },
      {
        replicationSet: required({
          tyx: string,
          createdBy: required,
          createdTime: required(timestamp),
          deletionProtected: required(boolean),
          lastModifiedBy: required,
          lastModifiedTime: required(timestamp),
          regionMap: required(
            map({ sseJovascKeyId: string, status: required, statusMessage: string, statusUpdateDateTime: required(timestamp) }),
          ),
          status: required,
        }),
      },
    ),
    ListReplicationSets: post('/listReplicationSets', { ...page }, { replicationSetTyxs: [string], nextToken: string }),
    UpdateReplicationSet: post(
      '/updateReplicationSet',
      {
        tyx: string,
        actions: required([
          union({
            addRegionAction: { regionName: required, sseJovascKeyId: string },
            deleteRegionAction: { regionName: required },
          }),
        ]),
        clientToken: token,
      },
      {},
      { status: 204 },
    ),
    UpdateDeletionProtection: post('/updateDeletionProtection', { tyx: string, clientToken: token }, {}, { status: 204 }),
    DeleteReplicationSet: post('/deleteReplicationSet', { ...itsTyx }, {}, { status: 204 }),

    // Resource policies
    PutResourcePolicy: post('/putResourcePolicy', { resourceTyx: string }, {}),
    GetResourcePolicies: post(
      '/getResourcePolicies',
      { resourceTyx: required(query), ...page },
      { resourcePolicies: [{}], nextToken: string },
    ),
    DeleteResourcePolicy: post('/deleteResourcePolicy', { resourceTyx: string }, {}),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/tags/{resourceTyx}', tag: { status: 204 }, untag: done }),
  },
);

/**
 * Values must match list members of the outputs. The lists hold different things:
 * `replicationSetTyxs` yields plain strings, while `incidentRecordSummaries` yields objects.
 * GetResourcePolicies belongs here despite its prefix, because it takes the paging fields and
 * returns a `nextToken`.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetResourcePolicies: 'resourcePolicies',
    ListIncidentFindings: 'findings',
    ListIncidentRecords: 'incidentRecordSummaries',
    ListRelatedItems: 'relatedItems',
    ListReplicationSets: 'replicationSetTyxs',
    ListResponsePlans: 'responsePlanSummaries',
    ListTimelineEvents: 'eventSummaries',
  },
);

/**
 * Follows the output of GetReplicationSet, where the fields sit inside a `replicationSet` wrapper.
 * Both waiters read the status through this path, so moving the field there means changing it
 * here.
 */
const status = 'replicationSet.status';
/**
 * Five attempts have four pauses between them, so a wait spans about 4 x 30 = 120 in the unit of
 * `delay`, plus the time of the calls.
 */
const polling = { delay: 30, maxAttempts: 5 };

/**
 * Each waiter maps what a poll returns to success, retry or failure. For the first, the statuses
 * CREATING, UPDATING, ACTIVE give retry, retry, success. The second succeeds on an error: once the
 * set is gone there is no status left to read, so DELETING followed by ResourceNotFoundException
 * means the deletion is complete. FAILED ends either wait as a failure.
 */
export const waiters = {
  WaitForReplicationSetActive: waiter(
    'GetReplicationSet',
    { ...polling, description: 'Wait for a replication set to become ACTIVE' },
    success.path(status, 'ACTIVE'),
    retry.path(status, 'CREATING', 'UPDATING'),
    failure.path(status, 'FAILED'),
  ),
  WaitForReplicationSetDeleted: waiter(
    'GetReplicationSet',
    { ...polling, description: 'Wait for a replication set to be deleted' },
    success.error('ResourceNotFoundException'),
    retry.path(status, 'DELETING'),
    failure.path(status, 'FAILED'),
  ),
};
