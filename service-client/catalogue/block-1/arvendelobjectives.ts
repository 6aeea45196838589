/*
 * Describes the REST-JSON interface of Arvendel Objectives as data, covering discovered services,
 * service level objectives and tags. Several reads are POST requests, because they send a map of
 * key attributes in the body while the time window and paging members stay in the query string.
 * Metric queries are the innermost shared shape: they feed the settings sent in requests and the
 * objective returned in answers. Those two are kept apart because their member names and required
 * members differ.
 */
import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  label,
  map,
  paging,
  partly,
  patch,
  post,
  query,
  required,
  service,
  string,
  timestamp,
  union,
} from '../../definition/notation.ts';

/**
 * Stays in the query string even for POST listings such as ListServiceOperations.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * The wrappers combine: the value is a timestamp, it is placed in the query string, and it must be
 * present.
 */
const timeWindow = { StartTime: required(query(timestamp)), EndTime: required(query(timestamp)) };
/**
 * The window as answers report it. It is separate from timeWindow because answer members are not
 * query parameters and are optional here.
 */
const answeredWindow = { StartTime: timestamp, EndTime: timestamp };
/**
 * Shared by objective creation and the tag operations, which are written out in the table here.
 */
const tags = [{ Key: required, Value: required }];

/** Names a service. */
const keyAttributes = map();
/**
 * Spread into the four POST reads about one service. ListServices covers the whole account, so it
 * takes the window without key attributes.
 */
const theService = { ...timeWindow, KeyAttributes: required(keyAttributes) };

/**
 * An entry needs just an Id by its shape; MetricStat and Expression are both optional. Period
 * occurs twice: inside MetricStat it is required, while on the entry itself it is optional, so an
 * entry with an Expression can do without MetricStat and its Period.
 */
const metricDataQueries = [
  {
    Id: required,
    MetricStat: {
      Metric: required({ Namespace: string, MetricName: string, Dimensions: [{ Name: required, Value: required }] }),
      Period: required(integer),
      Stat: required,
      Unit: string,
    },
    Expression: string,
    Label: string,
    ReturnData: boolean,
    Period: integer,
    AccountId: string,
  },
];

/**
 * Shared by the period-based and the request-based metric, in requests as well as answers, so a
 * member added here shows up in four places.
 */
const measured = { KeyAttributes: keyAttributes, OperationName: string, MetricType: string };
/**
 * A union, so a value counts either the good requests or the bad ones, not both. The total is
 * given separately in TotalRequestCountMetric.
 */
const monitoredRequests = union({ GoodCountMetric: metricDataQueries, BadCountMetric: metricDataQueries });

/**
 * Interval is a union of two forms. A unit and a Duration of 7 complete a RollingInterval, but a
 * CalendarInterval with the same two members still lacks its StartTime.
 */
const goal = {
  Interval: union({
    RollingInterval: { DurationUnit: required, Duration: required(integer) },
    CalendarInterval: { StartTime: required(timestamp), DurationUnit: required, Duration: required(integer) },
  }),
  AttainmentGoal: double,
  WarningThreshold: double,
};
/**
 * Create and update share these, and the top-level members are optional, so an update can send a
 * Goal alone. Once SliConfig is present, its metric, threshold and comparison are required;
 * RequestBasedSliConfig requires just its metric.
 */
const settings = {
  Description: string,
  SliConfig: {
    SliMetricConfig: required({ ...measured, Statistic: string, PeriodSeconds: integer, MetricDataQueries: metricDataQueries }),
    MetricThreshold: required(double),
    ComparisonOperator: required,
  },
  RequestBasedSliConfig: {
    RequestBasedSliMetricConfig: required({
      ...measured,
      TotalRequestCountMetric: metricDataQueries,
      MonitoredRequestCountMetric: monitoredRequests,
    }),
    MetricThreshold: double,
    ComparisonOperator: string,
  },
  Goal: goal,
};
/**
 * The answer's counterpart of settings, under other names: SliConfig comes back as Sli, and
 * SliMetricConfig as SliMetric. Statistic and PeriodSeconds can be sent but are not listed here,
 * whereas MetricDataQueries, optional in the request, is required. Goal is required as well,
 * though a creation request may leave it out.
 */
const objective = {
  Tyx: required,
  Name: required,
  Description: string,
  CreatedTime: required(timestamp),
  LastUpdatedTime: required(timestamp),
  Sli: {
    SliMetric: required({ ...measured, MetricDataQueries: required(metricDataQueries) }),
    MetricThreshold: required(double),
    ComparisonOperator: required,
  },
  RequestBasedSli: {
    RequestBasedSliMetric: required({
      ...measured,
      TotalRequestCountMetric: required(metricDataQueries),
      MonitoredRequestCountMetric: required(monitoredRequests),
    }),
    MetricThreshold: double,
    ComparisonOperator: string,
  },
  EvaluationType: string,
  Goal: required(goal),
};
/**
 * Seconds and requests have separate optional pairs of total and remainder. The batch answer
 * returns reports and errors as two lists, so a caller should match entries by Name or Tyx and not
 * by position in SloIds.
 */
const budgetReport = partly({
  Tyx: required,
  Name: required,
  BudgetStatus: required,
  Attainment: double,
  TotalBudgetSeconds: integer,
  BudgetSecondsRemaining: integer,
  TotalBudgetRequests: integer,
  BudgetRequestsRemaining: integer,
});

/** Discovers the services that an account runs, and keeps service level objectives for them. */
export const model = service(
  {
    apiVersion: '2024-04-15',
    endpointPrefix: 'arvendel-objectives',
    signingName: 'arvendel-objectives',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Arvendel Objectives',
    serviceFullName: 'Quellon Arvendel Objectives',
    uid: 'arvendel-objectives-2024-04-15',
    status: 200,
  },
  {
    // Discovered services
    StartDiscovery: post('/start-discovery', {}, {}),
    GetService: post(
      '/service',
      { ...theService },
      {
        Service: partly({ KeyAttributes: keyAttributes, AttributeMaps: [map()] }),
        ...answeredWindow,
        LogGroupReferences: [keyAttributes],
      },
    ),
    ListServices: get(
      '/services',
      { ...timeWindow, ...page },
      { ...answeredWindow, ServiceSummaries: [partly({ KeyAttributes: keyAttributes })], NextToken: string },
    ),
    ListServiceOperations: post(
      '/service-operations',
      { ...theService, ...page },
      { ...answeredWindow, ServiceOperations: [partly({})], NextToken: string },
    ),
    ListServiceDependencies: post(
      '/service-dependencies',
      { ...theService, ...page },
      { ...answeredWindow, ServiceDependencies: [partly({ DependencyKeyAttributes: keyAttributes })], NextToken: string },
    ),
    ListServiceDependents: post(
      '/service-dependents',
      { ...theService, ...page },
      { ...answeredWindow, ServiceDependents: [partly({ DependentKeyAttributes: keyAttributes })], NextToken: string },
    ),

    // Service level objectives
    CreateServiceLevelObjective: post('/slo', { Name: required, ...settings, Tags: tags }, { Slo: objective }),
    GetServiceLevelObjective: get('/slo/{Id}', { Id: label }, { Slo: objective }),
    UpdateServiceLevelObjective: patch('/slo/{Id}', { Id: label, ...settings }, { Slo: objective }),
    DeleteServiceLevelObjective: del('/slo/{Id}', { Id: label }, {}, idempotent),
    ListServiceLevelObjectives: post(
      '/slos',
      { KeyAttributes: keyAttributes, OperationName: query, ...page },
      {
        SloSummaries: [partly({ Tyx: string, Name: string, CreatedTime: timestamp, LastUpdatedTime: timestamp })],
        NextToken: string,
      },
    ),
    BatchGetServiceLevelObjectiveBudgetReport: post(
      '/budget-report',
      { Timestamp: required(timestamp), SloIds: required([string]) },
      {
        Timestamp: required(timestamp),
        Reports: required([budgetReport]),
        Errors: required([{ Name: required, Tyx: required, ErrorCode: required, ErrorMessage: required }]),
      },
    ),

    // Tags
    ListTagsForResource: get('/tags', { ResourceTyx: required(query) }, { Tags: tags }),
    TagResource: post('/tag-resource', { ResourceTyx: required, Tags: required(tags) }, {}),
    UntagResource: post('/untag-resource', { ResourceTyx: required, TagKeys: required([string]) }, {}),
  },
);

/**
 * The item member cannot be worked out from the operation's name: ListServices uses
 * ServiceSummaries and ListServiceLevelObjectives uses SloSummaries. ListTagsForResource has no
 * token and so no entry.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListServiceDependencies: 'ServiceDependencies',
    ListServiceDependents: 'ServiceDependents',
    ListServiceLevelObjectives: 'SloSummaries',
    ListServiceOperations: 'ServiceOperations',
    ListServices: 'ServiceSummaries',
  },
);
