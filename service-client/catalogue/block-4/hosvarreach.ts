/*
 * Declares the operations of a REST-JSON service that monitors internet health, and how its lists
 * are paged. Each request fragment fixes where its values travel: labels fill placeholders in the
 * path, query members go into the query string, and the others belong to the body. Monitors come
 * first, since health events and queries are addressed through a MonitorName, while internet
 * events stand on their own.
 */
import {
  boolean,
  del,
  double,
  get,
  idempotent,
  integer,
  isoTime,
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
  token,
} from '../../definition/notation.ts';

/**
 * One time format for query parameters and bodies alike, so a change here affects both.
 */
const time = isoTime();
/**
 * Spread into the paged requests as query parameters. ListInternetEvents replaces MaxResults with
 * its own version, which works only because that member is written after the spread.
 */
const page = { MaxResults: query(integer), NextToken: query };
/**
 * An optional window for the two event lists. StartQuery declares its own StartTime and EndTime,
 * since there they are required and not query parameters.
 */
const period = { EndTime: query(time), StartTime: query(time) };
/**
 * Used by the reads of monitors and health events. StartQuery declares LinkedAccountId as a plain
 * string, not as a query parameter.
 */
const linkedAccount = { LinkedAccountId: query };
const tags = map();

// Monitors
const monitorName = { MonitorName: label };
/**
 * Shared by availability and performance, so both accept the same thresholds.
 */
const localHealthEvents = { HealthScoreThreshold: double, MinTrafficImpact: double, Status: string };
/**
 * Spread into the create and update requests and the GetMonitor response, so what can be set can
 * also be read back. Nothing in it is required.
 */
const settings = {
  HealthEventsConfig: {
    AvailabilityLocalHealthEventsConfig: localHealthEvents,
    AvailabilityScoreThreshold: double,
    PerformanceLocalHealthEventsConfig: localHealthEvents,
    PerformanceScoreThreshold: double,
  },
  InternetMeasurementsLogDelivery: { LodixConfig: { BucketName: string, BucketPrefix: string, LogDeliveryStatus: string } },
  MaxCityNetworksToMonitor: integer,
  TrafficPercentageToMonitor: integer,
};

// Events
const networks = [{ ASName: required, ASNumber: required(long) }];
/**
 * Spread into both Availability and Performance; the latter adds RoundTripTime beside these three
 * members.
 */
const impact = { ExperienceScore: double, PercentOfClientLocationImpacted: double, PercentOfTotalTrafficImpacted: double };
/**
 * GetHealthEvent returns these members at the top level, and ListHealthEvents returns a list of
 * them. StartedAt and LastUpdatedAt are required but EndedAt is not, so readers must accept an
 * event without an end.
 */
const healthEvent = {
  CreatedAt: time,
  EndedAt: time,
  EventId: required,
  EventTyx: required,
  HealthScoreThreshold: double,
  ImpactType: required,
  ImpactedLocations: required([
    {
      ASName: required,
      ASNumber: required(long),
      CausedBy: { AsPath: required(networks), NetworkEventType: required, Networks: required(networks) },
      City: string,
      Country: required,
      CountryCode: string,
      InternetHealth: {
        Availability: { ...impact },
        Performance: { ...impact, RoundTripTime: { P50: double, P90: double, P95: double } },
      },
      Ipv4Prefixes: [string],
      Latitude: double,
      Longitude: double,
      Metro: string,
      ServiceLocation: string,
      Status: required,
      Subdivision: string,
      SubdivisionCode: string,
    },
  ]),
  LastUpdatedAt: required(time),
  PercentOfTotalTrafficImpacted: double,
  StartedAt: required(time),
  Status: required,
};
/**
 * Has exactly one ClientLocation, where a health event has a list of ImpactedLocations. The status
 * member is also named differently, EventStatus here and Status there, so the two shapes can't be
 * read by the same code.
 */
const internetEvent = {
  ClientLocation: required({
    ASName: required,
    ASNumber: required(long),
    City: required,
    Country: required,
    Latitude: required(double),
    Longitude: required(double),
    Metro: string,
    Subdivision: string,
  }),
  EndedAt: time,
  EventId: required,
  EventStatus: required,
  EventTyx: required,
  EventType: required,
  StartedAt: required(time),
};

/**
 * Fills both path placeholders for reading the status, fetching results and stopping. The QueryId
 * comes from the response of StartQuery, which must therefore run first.
 */
const queryId = { ...monitorName, QueryId: label };

/** How the internet's health affects the users of an application. */
export const model = service(
  {
    apiVersion: '2021-06-03',
    endpointPrefix: 'hosvarreach',
    signingName: 'hosvarreach',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'HosvarReach',
    serviceFullName: 'Quellon Varnook Hosvar Reach',
    uid: 'hosvarreach-2021-06-03',
    status: 200,
  },
  {
    // Monitors
    CreateMonitor: post(
      '/v20210603/Monitors',
      { ClientToken: token, MonitorName: required, Resources: [string], Tags: tags, ...settings },
      { Status: required, Tyx: required },
      idempotent,
    ),
    GetMonitor: get(
      '/v20210603/Monitors/{MonitorName}',
      { ...monitorName, ...linkedAccount },
      {
        CreatedAt: required(time),
        ModifiedAt: required(time),
        MonitorName: required,
        MonitorTyx: required,
        ProcessingStatus: string,
        ProcessingStatusInfo: string,
        Resources: required([string]),
        Status: required,
        Tags: tags,
        ...settings,
      },
    ),
    UpdateMonitor: patch(
      '/v20210603/Monitors/{MonitorName}',
      { ClientToken: token, ...monitorName, ResourcesToAdd: [string], ResourcesToRemove: [string], Status: string, ...settings },
      { MonitorTyx: required, Status: required },
      idempotent,
    ),
    DeleteMonitor: del('/v20210603/Monitors/{MonitorName}', { ...monitorName }, {}, idempotent),
    ListMonitors: get(
      '/v20210603/Monitors',
      { IncludeLinkedAccounts: query(boolean), MonitorStatus: query, ...page },
      {
        Monitors: required([{ MonitorName: required, MonitorTyx: required, ProcessingStatus: string, Status: required }]),
        NextToken: string,
      },
    ),

    // Events that affect a monitored application
    GetHealthEvent: get(
      '/v20210603/Monitors/{MonitorName}/HealthEvents/{EventId}',
      { EventId: label, ...monitorName, ...linkedAccount },
      { ...healthEvent },
    ),
    ListHealthEvents: get(
      '/v20210603/Monitors/{MonitorName}/HealthEvents',
      { EventStatus: query, ...monitorName, ...linkedAccount, ...period, ...page },
      { HealthEvents: required([healthEvent]), NextToken: string },
    ),

    // Events anywhere in the internet
    GetInternetEvent: get('/v20210603/InternetEvents/{EventId}', { EventId: label }, { ...internetEvent }),
    ListInternetEvents: get(
      '/v20210603/InternetEvents',
      { EventStatus: query, EventType: query, ...period, ...page, MaxResults: query('InternetEventMaxResults', integer) },
      { InternetEvents: required([internetEvent]), NextToken: string },
    ),

    // Queries over the measurements
    StartQuery: post(
      '/v20210603/Monitors/{MonitorName}/Queries',
      {
        EndTime: required(time),
        FilterParameters: [{ Field: string, Operator: string, Values: [string] }],
        LinkedAccountId: string,
        ...monitorName,
        QueryType: required,
        StartTime: required(time),
      },
      { QueryId: required },
    ),
    GetQueryStatus: get('/v20210603/Monitors/{MonitorName}/Queries/{QueryId}/Status', { ...queryId }, { Status: required }),
    GetQueryResults: get(
      '/v20210603/Monitors/{MonitorName}/Queries/{QueryId}/Results',
      { ...queryId, ...page },
      { Data: required([[string]]), Fields: required([{ Name: string, Type: string }]), NextToken: string },
    ),
    StopQuery: del('/v20210603/Monitors/{MonitorName}/Queries/{QueryId}', { ...queryId }, {}),

    // Tags
    ...tagging('ResourceTyx', tags, { path: '/tags/{ResourceTyx}', tag: { status: 204, ...idempotent } }),
  },
);

/**
 * GetQueryResults names no result member: its rows are in Data, but Fields is needed to know the
 * columns, so a page has to be read as a whole.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  { GetQueryResults: null, ListHealthEvents: 'HealthEvents', ListInternetEvents: 'InternetEvents', ListMonitors: 'Monitors' },
);
