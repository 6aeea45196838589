/*
 * Describes the HTTP interface of a profiling service as data, built once when the module loads;
 * no request is sent from here. The shared shapes come first because model reads them while it is
 * being built, and a const read before its declaration throws. Operations then combine these
 * shapes into a path, an input, an output and, for some, options such as a status other than the
 * service-wide 200. Spreading copies only the outer members, so nested shapes stay shared and an
 * edit to one reaches each operation that uses it. The paging table refers back to operations and
 * members by name.
 */
import {
  blob,
  boolean,
  del,
  double,
  get,
  header,
  idempotent,
  integer,
  isoTime,
  label,
  map,
  paging,
  payload,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

/**
 * One time shape serves query parameters and body members alike, so a change of format here moves
 * both together.
 */
const time = isoTime();
/**
 * BatchGetFrameMetricData uses this list twice: directly as endTimes, and as the value type of the
 * unprocessedEndTimes map, where each key leads to its own list of times. ListProfileTimes needs a
 * separate shape because its entries hold start instead of value.
 */
const times = [{ value: required(time) }];
/**
 * Only for operations that insist on both ends of the range. GetProfile and
 * BatchGetFrameMetricData spell out startTime and endTime themselves because there the two are
 * optional; spreading this shape into them would make both mandatory.
 */
const timeSpan = { startTime: required(query(time)), endTime: required(query(time)) };
/**
 * Both names must match the token and limit given to paging at the end. The operations that spread
 * this also declare nextToken in their output, which is where the value for the next request comes
 * from.
 */
const page = { maxResults: query(integer), nextToken: query };
const tags = map();

/**
 * Goes with each path that contains {profilingGroupName}, and the key has to equal that
 * placeholder. A path with a second placeholder needs a second label: PutPermission adds
 * actionGroup for /policy/{actionGroup}. CreateProfilingGroup has no placeholder to fill, so it
 * takes the name as a required body member instead.
 */
const ofGroup = { profilingGroupName: label };
/**
 * The flag is required inside a structure that may itself be absent. Creating a group can leave
 * the whole configuration out, but an empty one does not fit; UpdateProfilingGroup wraps the
 * structure in required as well, so there both must be present.
 */
const agentOrchestrationConfig = { profilingEnabled: required(boolean) };
/**
 * Serves the single-group answers and the entries of ListProfilingGroups. None of its direct
 * members is required, so readers must cope with a group that lacks, say, profilingStatus or its
 * latest times.
 */
const profilingGroup = {
  agentOrchestrationConfig,
  tyx: string,
  computePlatform: string,
  createdAt: time,
  name: string,
  profilingStatus: {
    latestAgentOrchestratedAt: time,
    latestAgentProfileReportedAt: time,
    latestAggregatedProfile: { period: string, start: time },
  },
  tags,
  updatedAt: time,
};
/**
 * Create, describe and update answer with the group as the payload, not as one member among others
 * in the body. ListProfilingGroups therefore uses the bare profilingGroup shape for its entries
 * and not this wrapper.
 */
const theProfilingGroup = { profilingGroup: required(payload(profilingGroup)) };

/**
 * Input of AddNotificationChannels and, through notificationConfiguration, part of the answers
 * too. The id stays optional so that one shape fits both directions; making it required would also
 * demand it from callers who add a channel.
 */
const channels = [{ eventPublishers: required([string]), id: string, uri: required }];
/**
 * Left unwrapped so that each operation decides whether it is required:
 * GetNotificationConfiguration promises it, while adding or removing a channel may answer without
 * it.
 */
const notificationConfiguration = { channels };

/**
 * Identifies a metric by all three members together. BatchGetFrameMetricData takes a list of these
 * and returns each beside its values, so results can be matched by metric; GetRecommendations uses
 * the same shape to say which metric an anomaly concerns.
 */
const frameMetric = { frameName: required, threadStates: required([string]), type: required };
/**
 * Two operations return this list under different names: findingsReportSummaries for one group,
 * reportSummaries for the account. Each entry carries profilingGroupName, which the account-wide
 * answer needs to tell groups apart.
 */
const reportSummaries = [
  { id: string, profileEndTime: time, profileStartTime: time, profilingGroupName: string, totalNumberOfFindings: integer },
];
/**
 * Reading and changing permissions all answer with the policy and its revisionId, so a caller can
 * pass the latest revision on to the next change. PutPermission accepts that revision as an
 * optional body member, RemovePermission demands it in the query.
 */
const policy = { policy: required, revisionId: required };

/** Profiles of running applications, and what they show to be slow. */
export const model = service(
  {
    apiVersion: '2019-07-18',
    endpointPrefix: 'ravelin-profiler',
    jsonVersion: '1.1',
    protocol: 'rest-json',
    serviceFullName: 'Quellon Ravelin Profiler',
    serviceId: 'RavelinProfiler',
    signingName: 'ravelin-profiler',
    uid: 'ravelinprofiler-2019-07-18',
    status: 200,
  },
  {
    // Profiling groups
    CreateProfilingGroup: post(
      '/profilingGroups',
      {
        agentOrchestrationConfig,
        clientToken: required(query(token)),
        computePlatform: string,
        profilingGroupName: required,
        tags,
      },
      { ...theProfilingGroup },
      { ...idempotent, status: 201 },
    ),
    DescribeProfilingGroup: get('/profilingGroups/{profilingGroupName}', { ...ofGroup }, { ...theProfilingGroup }),
    ListProfilingGroups: get(
      '/profilingGroups',
      { includeDescription: query(boolean), ...page },
      { nextToken: string, profilingGroupNames: required([string]), profilingGroups: [profilingGroup] },
    ),
    UpdateProfilingGroup: put(
      '/profilingGroups/{profilingGroupName}',
      { agentOrchestrationConfig: required(agentOrchestrationConfig), ...ofGroup },
      { ...theProfilingGroup },
      idempotent,
    ),
    DeleteProfilingGroup: del('/profilingGroups/{profilingGroupName}', { ...ofGroup }, {}, { ...idempotent, status: 204 }),

    // What agents call
    ConfigureAgent: post(
      '/profilingGroups/{profilingGroupName}/configureAgent',
      { fleetInstanceId: string, metadata: map(), ...ofGroup },
      {
        configuration: required(payload({ agentParameters: map(), periodInSeconds: required(integer), shouldProfile: required(boolean) })),
      },
    ),
    PostAgentProfile: post(
      '/profilingGroups/{profilingGroupName}/agentProfile',
      {
        agentProfile: required(payload(blob)),
        contentType: required(header('Content-Type')),
        profileToken: query(token),
        ...ofGroup,
      },
      {},
      { status: 204 },
    ),

    // Profiles
    GetProfile: get(
      '/profilingGroups/{profilingGroupName}/profile',
      {
        accept: header('Accept'),
        endTime: query(time),
        maxDepth: query(integer),
        period: query,
        ...ofGroup,
        startTime: query(time),
      },
      {
        contentEncoding: header('Content-Encoding'),
        contentType: required(header('Content-Type')),
        profile: payload(blob),
      },
    ),
    ListProfileTimes: get(
      '/profilingGroups/{profilingGroupName}/profileTimes',
      { ...timeSpan, ...page, orderBy: query, period: required(query), ...ofGroup },
      { nextToken: string, profileTimes: [{ start: required(time) }] },
    ),
    BatchGetFrameMetricData: post(
      '/profilingGroups/{profilingGroupName}/frames/-/metrics',
      {
        endTime: query(time),
        frameMetrics: [frameMetric],
        period: query,
        ...ofGroup,
        startTime: query(time),
        targetResolution: query,
      },
      {
        endTime: required(time),
        endTimes: required(times),
        frameMetricData: required([{ frameMetric, values: [double] }]),
        resolution: required,
        startTime: required(time),
        unprocessedEndTimes: required(map(times)),
      },
    ),

    // Findings
    GetRecommendations: get(
      '/internal/profilingGroups/{profilingGroupName}/recommendations',
      { ...timeSpan, locale: query, ...ofGroup },
      {
        anomalies: required([
          {
            instances: [{ endTime: time, id: string, startTime: time, userFeedback: { type: string } }],
            metric: frameMetric,
            reason: string,
          },
        ]),
        profileEndTime: required(time),
        profileStartTime: required(time),
        profilingGroupName: required,
        recommendations: required([
          {
            allMatchesCount: integer,
            allMatchesSum: double,
            endTime: time,
            pattern: {
              countersToAggregate: [string],
              description: string,
              id: string,
              name: string,
              resolutionSteps: string,
              targetFrames: [[string]],
              thresholdPercent: double,
            },
            startTime: time,
            topMatches: [{ frameAddress: string, targetFramesIndex: integer, thresholdBreachValue: double }],
          },
        ]),
      },
    ),
    SubmitFeedback: post(
      '/internal/profilingGroups/{profilingGroupName}/anomalies/{anomalyInstanceId}/feedback',
      { anomalyInstanceId: label, comment: string, ...ofGroup, type: required },
      {},
      { status: 204 },
    ),
    ListFindingsReports: get(
      '/internal/profilingGroups/{profilingGroupName}/findingsReports',
      { dailyReportsOnly: query(boolean), ...timeSpan, ...page, ...ofGroup },
      { findingsReportSummaries: required(reportSummaries), nextToken: string },
    ),
    GetFindingsReportAccountSummary: get(
      '/internal/findingsReports',
      { dailyReportsOnly: query(boolean), ...page },
      { nextToken: string, reportSummaries: required(reportSummaries) },
    ),

    // Notifications
    AddNotificationChannels: post(
      '/profilingGroups/{profilingGroupName}/notificationConfiguration',
      { channels: required(channels), ...ofGroup },
      { notificationConfiguration },
    ),
    GetNotificationConfiguration: get(
      '/profilingGroups/{profilingGroupName}/notificationConfiguration',
      { ...ofGroup },
      { notificationConfiguration: required(notificationConfiguration) },
    ),
    RemoveNotificationChannel: del(
      '/profilingGroups/{profilingGroupName}/notificationConfiguration/{channelId}',
      { channelId: label, ...ofGroup },
      { notificationConfiguration },
      idempotent,
    ),

    // Permissions
    GetPolicy: get('/profilingGroups/{profilingGroupName}/policy', { ...ofGroup }, { ...policy }),
    PutPermission: put(
      '/profilingGroups/{profilingGroupName}/policy/{actionGroup}',
      { actionGroup: label, principals: required([string]), ...ofGroup, revisionId: string },
      { ...policy },
      idempotent,
    ),
    RemovePermission: del(
      '/profilingGroups/{profilingGroupName}/policy/{actionGroup}',
      { actionGroup: label, ...ofGroup, revisionId: required(query) },
      { ...policy },
    ),

    // Tags
    ...tagging('resourceTyx', tags, {
      path: '/tags/{resourceTyx}',
      tag: { status: 204 },
      untag: { ...idempotent, status: 204 },
    }),
  },
);

/**
 * Keys must be operation names from the model, and a string must name the list in that operation's
 * output. Only ListProfileTimes names one; null names none, as with ListProfilingGroups, whose
 * answer holds two lists, profilingGroupNames and profilingGroups.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { GetFindingsReportAccountSummary: null, ListFindingsReports: null, ListProfileTimes: 'profileTimes', ListProfilingGroups: null },
);
