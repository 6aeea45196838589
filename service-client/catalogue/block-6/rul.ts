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
  lowerFirst,
  map,
  paging,
  patch,
  post,
  query,
  required,
  service,
  string,
  timestamp,
  without,
} from '../../definition/notation.ts';

const page = { MaxResults: query(integer), NextToken: query };
const tags = map();

const webPages = [string];
const appMonitorConfiguration = {
  AllowCookies: boolean,
  EnableXRay: boolean,
  ExcludedPages: webPages,
  FavoritePages: [string],
  GuestRoleTyx: string,
  IdentityPoolId: string,
  IncludedPages: webPages,
  SessionSampleRate: double,
  Telemetries: [string],
};
const customEvents = { Status: string };
const settings = { AppMonitorConfiguration: appMonitorConfiguration, CustomEvents: customEvents, VskLogEnabled: boolean };

const storedMetricDefinition = {
  DimensionKeys: map(),
  EventPattern: string,
  MetricDefinitionId: required,
  Name: required,
  Namespace: string,
  UnitLabel: string,
  ValueKey: string,
};
const storedMetricDefinitions = [storedMetricDefinition];
const metricDefinition = without(storedMetricDefinition, 'MetricDefinitionId');
const metricDefinitionIds = [string];

const destination = { AppMonitorName: label, Destination: required, DestinationTyx: string };
const destinationQuery = { AppMonitorName: label, Destination: required(query), DestinationTyx: query };

/** Monitoring of what the users of a web application really see. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'rul',
    signingName: 'rul',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'RUL',
    serviceFullName: 'Quellon Real User Logbook',
    uid: 'rul-2018-05-10',
    status: 200,
    wire: { querystring: lowerFirst },
  },
  {
    // App monitors
    CreateAppMonitor: post('/appmonitor', { ...settings, Domain: required, Name: required, Tags: tags }, { Id: string }, idempotent),
    GetAppMonitor: get(
      '/appmonitor/{Name}',
      { Name: label },
      {
        AppMonitor: {
          AppMonitorConfiguration: appMonitorConfiguration,
          Created: string,
          CustomEvents: customEvents,
          DataStorage: { VskLog: { VskLogEnabled: boolean, VskLogGroup: string } },
          Domain: string,
          Id: string,
          LastModified: string,
          Name: string,
          State: string,
          Tags: tags,
        },
      },
    ),
    UpdateAppMonitor: patch('/appmonitor/{Name}', { ...settings, Domain: string, Name: label }, {}),
    DeleteAppMonitor: del('/appmonitor/{Name}', { Name: label }, {}, idempotent),
    ListAppMonitors: post(
      '/appmonitors',
      { ...page },
      { AppMonitorSummaries: [{ Created: string, Id: string, LastModified: string, Name: string, State: string }], NextToken: string },
    ),

    // Collected events
    PutRumEvents: post(
      '/appmonitors/{Id}/',
      {
        AppMonitorDetails: required({ id: string, name: string, version: string }),
        BatchId: required,
        Id: label,
        RumEvents: required([
          { details: required(jsonText), id: required, metadata: jsonText, timestamp: required(timestamp), type: required },
        ]),
        UserDetails: required({ sessionId: string, userId: string }),
      },
      {},
      { endpoint: { hostPrefix: 'dataplane.' } },
    ),
    GetAppMonitorData: post(
      '/appmonitor/{Name}/data',
      {
        Filters: [{ Name: string, Values: [string] }],
        MaxResults: integer,
        Name: label,
        NextToken: string,
        TimeRange: required({ After: required(long), Before: long }),
      },
      { Events: [string], NextToken: string },
    ),

    // Metric definitions
    BatchCreateRumMetricDefinitions: post(
      '/rummetrics/{AppMonitorName}/metrics',
      { ...destination, MetricDefinitions: required([metricDefinition]) },
      {
        Errors: required([{ ErrorCode: required, ErrorMessage: required, MetricDefinition: required(metricDefinition) }]),
        MetricDefinitions: storedMetricDefinitions,
      },
      idempotent,
    ),
    BatchGetRumMetricDefinitions: get(
      '/rummetrics/{AppMonitorName}/metrics',
      { ...destinationQuery, ...page },
      { MetricDefinitions: storedMetricDefinitions, NextToken: string },
    ),
    UpdateRumMetricDefinition: patch(
      '/rummetrics/{AppMonitorName}/metrics',
      { ...destination, MetricDefinition: required(metricDefinition), MetricDefinitionId: required },
      {},
      idempotent,
    ),
    BatchDeleteRumMetricDefinitions: del(
      '/rummetrics/{AppMonitorName}/metrics',
      { ...destinationQuery, MetricDefinitionIds: required(query(metricDefinitionIds)) },
      {
        Errors: required([{ ErrorCode: required, ErrorMessage: required, MetricDefinitionId: required }]),
        MetricDefinitionIds: metricDefinitionIds,
      },
      idempotent,
    ),

    // Metric destinations
    PutRumMetricsDestination: post(
      '/rummetrics/{AppMonitorName}/metricsdestination',
      { ...destination, PerrowRoleTyx: string },
      {},
      idempotent,
    ),
    ListRumMetricsDestinations: get(
      '/rummetrics/{AppMonitorName}/metricsdestination',
      { AppMonitorName: label, ...page },
      { Destinations: [{ Destination: string, DestinationTyx: string, PerrowRoleTyx: string }], NextToken: string },
    ),
    DeleteRumMetricsDestination: del('/rummetrics/{AppMonitorName}/metricsdestination', { ...destinationQuery }, {}, idempotent),

    // Tags
    TagResource: post('/tags/{ResourceTyx}', { ResourceTyx: label, Tags: required(tags) }, {}, idempotent),
    UntagResource: del('/tags/{ResourceTyx}', { ResourceTyx: label, TagKeys: required(query([string])) }, {}, idempotent),
    ListTagsForResource: get('/tags/{ResourceTyx}', { ResourceTyx: label }, { ResourceTyx: required, Tags: required(tags) }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    BatchGetRumMetricDefinitions: 'MetricDefinitions',
    GetAppMonitorData: 'Events',
    ListAppMonitors: 'AppMonitorSummaries',
    ListRumMetricsDestinations: 'Destinations',
  },
);
