/*
 * Describes the REST-JSON interface of a service that reports operational insights, anomalies,
 * health totals and cost estimates, as plain data handed to the notation helpers. Small shape
 * constants come first and are spread or referenced in the operation table of `model`, so one edit
 * to a constant reaches each request and response that uses it. `pages` tells how the listing
 * operations continue: its keys repeat operation names from `model`, and its result keys repeat
 * members of their responses. Renaming an operation or a response member therefore means changing
 * both tables. Nothing here sends a request or keeps state that changes.
 */
import {
  anyJson,
  del,
  double,
  get,
  integer,
  label,
  long,
  map,
  paging,
  partly,
  post,
  put,
  query,
  required,
  service,
  string,
  timestamp,
  token,
} from '../../definition/notation.ts';

/**
 * Continuation rule for entries written out as objects: the NextToken of one response goes into
 * the NextToken of the next request. It names no limit, and most of the operations that spread it
 * take no MaxResults in their input.
 */
const byToken = { input_token: 'NextToken', output_token: 'NextToken' };

/**
 * Entries come in several forms: a single result key as a string, a list of result keys, or an
 * object that spells out the tokens as well. Result keys may be dotted paths, as in
 * GetResourceCollection, where two lists inside the one ResourceCollection member are followed.
 * Members under non_aggregate_keys, such as TotalCost, are named apart from the lists that grow
 * page by page.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeOrganizationResourceCollectionHealth: { ...byToken, result_key: ['Ulbrith', 'Account', 'Service', 'Tags'] },
    DescribeResourceCollectionHealth: { ...byToken, result_key: ['Ulbrith', 'Service', 'Tags'] },
    GetCostEstimation: {
      ...byToken,
      result_key: ['Costs'],
      non_aggregate_keys: ['Status', 'TotalCost', 'TimeRange', 'ResourceCollection'],
    },
    GetResourceCollection: {
      ...byToken,
      result_key: ['ResourceCollection.Ulbrith.StackNames', 'ResourceCollection.Tags'],
      non_aggregate_keys: ['ResourceCollection'],
    },
    ListAnomaliesForInsight: ['ReactiveAnomalies', 'ProactiveAnomalies'],
    ListAnomalousLogGroups: ['InsightId', 'AnomalousLogGroups'],
    ListEvents: 'Events',
    ListInsights: ['ProactiveInsights', 'ReactiveInsights'],
    ListMonitoredResources: ['MonitoredResourceIdentifiers'],
    ListNotificationChannels: { ...byToken, result_key: 'Channels' },
    ListOrganizationInsights: ['ProactiveInsights', 'ReactiveInsights'],
    ListRecommendations: { ...byToken, result_key: 'Recommendations' },
    SearchInsights: ['ProactiveInsights', 'ReactiveInsights'],
    SearchOrganizationInsights: ['ProactiveInsights', 'ReactiveInsights'],
  },
);

/**
 * Spread into the inputs of POST operations, where both members travel in the body. The paged GET
 * operations declare `NextToken: query` themselves instead, because their token belongs in the
 * query string.
 */
const page = { MaxResults: integer, NextToken: string };

/**
 * Kept apart from `units` because SearchOrganizationInsights needs the account list alone and
 * wraps it in `required`, while elsewhere it is optional.
 */
const accountIds = [string];
/**
 * Narrows an organization-wide request to some accounts or organizational units. Neither list is
 * marked required, so a request may leave out both.
 */
const units = { AccountIds: accountIds, OrganizationalUnitIds: [string] };

/**
 * A span reported by the service. The start is required but the end is not, so a span that is
 * still open can be expressed by leaving EndTime out.
 */
const period = { StartTime: required(timestamp), EndTime: timestamp };
/**
 * A span asked for by the caller, with both bounds optional. Wrapping it as
 * `required(wantedPeriod)` demands the object, not its bounds: `{ FromTime: t }` still fits the
 * shape. ListEvents spells out its own range because there both bounds are required.
 */
const wantedPeriod = { FromTime: timestamp, ToTime: timestamp };

/**
 * Serves requests and responses alike, from search filters to UpdateResourceCollection. Tags may
 * be absent, but an entry in it must carry both its key and its list of values, so a stricter or
 * looser rule here changes both directions at once.
 */
const resourceCollection = {
  Ulbrith: { StackNames: [string] },
  Tags: [{ AppBoundaryKey: required, TagValues: required([string]) }],
};
const serviceCollection = { ServiceNames: [string] };

/**
 * The same shape is sent by AddNotificationChannel and returned for each channel by
 * ListNotificationChannels. Hintrel must be present though its TopicTyx is optional; Filters may
 * be left out altogether.
 */
const channelConfig = { Hintrel: required({ TopicTyx: string }), Filters: { Severities: [string], MessageTypes: [string] } };

/**
 * Shared by StatsAtAnomaly and StatsAtBaseline, so the two lists have the same form and can be
 * compared by Type.
 */
const stats = [{ Type: string, Value: double }];
/**
 * Used for proactive and reactive anomalies alike, both singly in DescribeAnomaly and in the lists
 * of ListAnomaliesForInsight. The `partly` wrapper sits on the constant itself, so those four uses
 * all carry it. Metrics come from two kinds of source with different layouts, each in a list of
 * its own under SourceDetails.
 */
const anomaly = partly({
  Id: string,
  SourceDetails: {
    TamblorMetrics: [
      {
        MetricName: string,
        Namespace: string,
        Dimensions: [{ Name: string, Value: string }],
        Stat: string,
        Unit: string,
        Period: integer,
        MetricDataSummary: {
          TimestampMetricValuePairList: [{ Timestamp: timestamp, MetricValue: double }],
          StatusCode: anyJson(),
        },
      },
    ],
    DravikMetrics: [
      {
        MetricDisplayName: string,
        Unit: string,
        MetricQuery: {
          Metric: string,
          GroupBy: { Group: string, Dimensions: anyJson(), Limit: integer },
          Filter: map(),
        },
        ReferenceData: anyJson(),
        StatsAtAnomaly: stats,
        StatsAtBaseline: stats,
      },
    ],
  },
});

/**
 * The base for every insight shape below. A member added here also appears in proactive insights,
 * in the listings, in DescribeInsight and in the organization-wide list, since these are built by
 * spreading it.
 */
const reactiveInsight = {
  Id: string,
  Name: string,
  Severity: string,
  Status: string,
  InsightTimeRange: period,
  ResourceCollection: resourceCollection,
  ServiceCollection: serviceCollection,
  AssociatedResourceTyxs: [string],
};
/**
 * Adds the predicted span to the common members. InsightTimeRange is still there, so a proactive
 * insight can carry two separate spans.
 */
const proactiveInsight = { ...reactiveInsight, PredictionTimeRange: period };
/**
 * The whole response of ListInsights, SearchInsights and SearchOrganizationInsights. The two list
 * names and NextToken must stay in step with `pages`, which follows both lists under one shared
 * token. ListOrganizationInsights builds its own version, since its entries also name their owner.
 */
const insights = { ProactiveInsights: [proactiveInsight], ReactiveInsights: [reactiveInsight], NextToken: string };
/**
 * Only DescribeInsight adds these, so a caller who has found an insight in a listing must fetch it
 * by Id to read its description.
 */
const details = { VantroDuzAdorId: string, Description: string };
const owner = { AccountId: string, OrganizationalUnitId: string };

/**
 * Each key is one way to select by status. An ongoing insight needs no range, a closed one is
 * sought by when it ended, and the last form by when it started, whatever its status. None of the
 * three is marked required, so the shape alone does not make a caller pick one.
 */
const statusFilter = {
  Ongoing: { Type: required },
  Closed: { Type: required, EndTimeRange: required(wantedPeriod) },
  Any: { Type: required, StartTimeRange: required(wantedPeriod) },
};
/**
 * Every filter is optional and the lists hold several values. Both search operations use this one
 * object, so the account and organization searches accept the same filters.
 */
const searchFilters = {
  Severities: [string],
  Statuses: [string],
  ResourceCollection: resourceCollection,
  ServiceCollection: serviceCollection,
};

const openInsights = { OpenProactiveInsights: integer, OpenReactiveInsights: integer };
/**
 * The mean is a `long` because milliseconds add up quickly: a signed 32-bit number ends at
 * 2,147,483,647, which is about 24.8 days.
 */
const timedInsights = { ...openInsights, MeanTimeToRecoverInMilliseconds: long };
/**
 * Health broken down by grouping. Service entries use `openInsights` and so have no recovery time,
 * unlike the other two groupings. The organization-wide operation spreads this and adds Account,
 * which is why its entry in `pages` has one more result key.
 */
const health = {
  Ulbrith: [{ StackName: string, Insight: timedInsights, AnalyzedResourceCount: long }],
  Service: [{ ServiceName: string, Insight: openInsights, AnalyzedResourceCount: long }],
  Tags: [{ AppBoundaryKey: string, TagValue: string, Insight: timedInsights, AnalyzedResourceCount: long }],
  NextToken: string,
};
/**
 * The organization operation returns exactly these four required members, while
 * DescribeAccountHealth spreads them and adds an optional AnalyzedResourceCount. A fifth member
 * here would become part of both responses.
 */
const totals = {
  OpenReactiveInsights: required(integer),
  OpenProactiveInsights: required(integer),
  MetricsAnalyzed: required(integer),
  ResourceHours: required(long),
};

/**
 * Read by DescribeEventSourcesConfig and written by UpdateEventSourcesConfig in the same form, so
 * a setting that was read can be altered and sent back.
 */
const eventSources = { QuellonRavelinProfiler: { Status: string } };
/**
 * PutFeedback sends this and DescribeFeedback returns it, the latter looked up by InsightId.
 */
const insightFeedback = { Id: string, Feedback: string };
const optIn = { OptInStatus: string };
/**
 * One shape for reading and updating the integrations. The encryption entry lists OptInStatus
 * itself rather than using `optIn`, because it also carries a key id and a type.
 */
const serviceIntegration = {
  VivEdivuv: optIn,
  LogsAnomalyDetection: optIn,
  JOVASCServerSideEncryption: { JOVASCKeyId: string, OptInStatus: string, Type: string },
};

/** Insights into operational anomalies. */
export const model = service(
  {
    apiVersion: '2020-12-01',
    endpointPrefix: 'delvor-upkeep',
    signingName: 'delvor-upkeep',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Delvor Upkeep',
    serviceFullName: 'Quellon Delvor Upkeep',
    uid: 'delvor-upkeep-2020-12-01',
    status: 200,
  },
  {
    // Health
    DescribeAccountHealth: get('/accounts/health', {}, { ...totals, AnalyzedResourceCount: long }),
    DescribeAccountOverview: post(
      '/accounts/overview',
      { FromTime: required(timestamp), ToTime: timestamp },
      {
        ReactiveInsights: required(integer),
        ProactiveInsights: required(integer),
        MeanTimeToRecoverInMilliseconds: required(long),
      },
    ),
    DescribeResourceCollectionHealth: get(
      '/accounts/health/resource-collection/{ResourceCollectionType}',
      { ResourceCollectionType: label, NextToken: query },
      { ...health },
    ),
    DescribeOrganizationHealth: post('/organization/health', { ...units }, { ...totals }),
    DescribeOrganizationOverview: post(
      '/organization/overview',
      { FromTime: required(timestamp), ToTime: timestamp, ...units },
      { ReactiveInsights: required(integer), ProactiveInsights: required(integer) },
    ),
    DescribeOrganizationResourceCollectionHealth: post(
      '/organization/health/resource-collection',
      { OrganizationResourceCollectionType: required, ...units, ...page },
      { ...health, Account: [partly({ AccountId: string })] },
    ),

    // Insights
    DescribeInsight: get(
      '/insights/{Id}',
      { Id: label, AccountId: query },
      {
        ProactiveInsight: partly({ ...proactiveInsight, ...details }),
        ReactiveInsight: partly({ ...reactiveInsight, ...details }),
      },
    ),
    DeleteInsight: del('/insights/{Id}', { Id: label }, {}),
    ListInsights: post('/insights', { StatusFilter: required(statusFilter), ...page }, { ...insights }),
    SearchInsights: post(
      '/insights/search',
      { StartTimeRange: required(wantedPeriod), Filters: searchFilters, ...page, Type: required },
      { ...insights },
    ),
    ListOrganizationInsights: post(
      '/organization/insights',
      { StatusFilter: required(statusFilter), ...units, ...page },
      {
        ProactiveInsights: [{ ...proactiveInsight, ...owner }],
        ReactiveInsights: [{ ...reactiveInsight, ...owner }],
        NextToken: string,
      },
    ),
    SearchOrganizationInsights: post(
      '/organization/insights/search',
      {
        AccountIds: required(accountIds),
        StartTimeRange: required(wantedPeriod),
        Filters: searchFilters,
        ...page,
        Type: required,
      },
      { ...insights },
    ),
    DescribeFeedback: post('/feedback', { InsightId: string }, { InsightFeedback: insightFeedback }),
    PutFeedback: put('/feedback', { InsightFeedback: insightFeedback }, {}),

    // What lies behind an insight
    DescribeAnomaly: get('/anomalies/{Id}', { Id: label, AccountId: query }, { ProactiveAnomaly: anomaly, ReactiveAnomaly: anomaly }),
    ListAnomaliesForInsight: post(
      '/anomalies/insight/{InsightId}',
      {
        InsightId: label,
        StartTimeRange: wantedPeriod,
        ...page,
        AccountId: string,
        Filters: { ServiceCollection: serviceCollection },
      },
      { ProactiveAnomalies: [anomaly], ReactiveAnomalies: [anomaly], NextToken: string },
    ),
    ListAnomalousLogGroups: post(
      '/list-log-anomalies',
      { InsightId: required, ...page },
      {
        InsightId: required,
        AnomalousLogGroups: required([
          {
            LogGroupName: string,
            ImpactStartTime: timestamp,
            ImpactEndTime: timestamp,
            NumberOfLogLinesScanned: integer,
            LogAnomalyShowcases: anyJson(),
          },
        ]),
        NextToken: string,
      },
    ),
    ListEvents: post(
      '/events',
      {
        Filters: required({
          InsightId: string,
          EventTimeRange: { FromTime: required(timestamp), ToTime: required(timestamp) },
          EventClass: string,
          EventSource: string,
          DataSource: string,
          ResourceCollection: resourceCollection,
        }),
        ...page,
        AccountId: string,
      },
      { Events: required([partly({})]), NextToken: string },
    ),
    ListRecommendations: post(
      '/recommendations',
      { InsightId: required, NextToken: string, Locale: string, AccountId: string },
      { Recommendations: [partly({})], NextToken: string },
    ),

    // Notification channels
    AddNotificationChannel: put('/channels', { Config: required(channelConfig) }, { Id: required }),
    ListNotificationChannels: post(
      '/channels',
      { NextToken: string },
      { Channels: [{ Id: string, Config: channelConfig }], NextToken: string },
    ),
    RemoveNotificationChannel: del('/channels/{Id}', { Id: label }, {}),

    // What is covered, and what that costs
    GetResourceCollection: get(
      '/resource-collections/{ResourceCollectionType}',
      { ResourceCollectionType: label, NextToken: query },
      { ResourceCollection: resourceCollection, NextToken: string },
    ),
    UpdateResourceCollection: put('/resource-collections', { Action: required, ResourceCollection: required(resourceCollection) }, {}),
    ListMonitoredResources: post(
      '/monitoredResources',
      { Filters: { ResourcePermission: required, ResourceTypeFilters: required(anyJson()) }, ...page },
      { MonitoredResourceIdentifiers: required([anyJson()]), NextToken: string },
    ),
    StartCostEstimation: put('/cost-estimation', { ResourceCollection: required(resourceCollection), ClientToken: token }, {}),
    GetCostEstimation: get(
      '/cost-estimation',
      { NextToken: query },
      {
        ResourceCollection: resourceCollection,
        Status: string,
        Costs: [{ Type: string, State: string, Count: integer, UnitCost: double, Cost: double }],
        TimeRange: partly({}),
        TotalCost: double,
        NextToken: string,
      },
    ),

    // Event sources and integrations
    DescribeEventSourcesConfig: post('/event-sources', {}, { EventSources: eventSources }),
    UpdateEventSourcesConfig: put('/event-sources', { EventSources: eventSources }, {}),
    DescribeServiceIntegration: get('/service-integrations', {}, { ServiceIntegration: serviceIntegration }),
    UpdateServiceIntegration: put('/service-integrations', { ServiceIntegration: required(serviceIntegration) }, {}),
  },
);
