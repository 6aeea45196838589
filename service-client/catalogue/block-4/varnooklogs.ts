/*
 * Describes the log service as plain data: log groups, streams and events, queries, filters,
 * deliveries, anomaly detectors and tags. Most entries pair an input shape with an output shape,
 * and many operations that return nothing of interest give the input alone. Shared fragments are
 * spread into these shapes while the module loads, so they have to be declared before the model.
 * Some operations are declared with empty shapes and so tell nothing about their fields. The pages
 * table at the end names result fields of the model as strings and has to follow any renaming
 * there.
 */
import {
  anyJson,
  boolean,
  deprecated,
  double,
  errorEvent,
  event,
  eventStream,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  required,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

/**
 * The page size is called limit in this service. DescribeQueries and DescribeQueryDefinitions call
 * it maxResults, so they write their two fields themselves; spreading this constant there would
 * send the wrong name.
 */
const page = { nextToken: string, limit: integer };
/**
 * The output half of paging: just the token for the next page. GetLogEvents doesn't use it, since
 * it returns one token for each direction.
 */
const more = { nextToken: string };
/**
 * A map of tags, used in creation inputs, in delivery shapes and in the generic tagging
 * operations. In UntagLogGroup the field named tags is something else, a list of the keys to
 * remove, so don't put this constant there.
 */
const tags = map();

/**
 * Optional when spread. Operations that insist on the group, such as PutLogEvents and the old
 * tagging calls, write logGroupName: required themselves. DescribeLogGroups also spreads this into
 * each group of its answer, so making the field required here would change outputs as well as
 * inputs.
 */
const logGroupName = { logGroupName: string };
/**
 * Used to create and delete a stream. PutLogEvents needs the same two names but requires both, and
 * so declares them on its own.
 */
const logStreamName = { logGroupName: string, logStreamName: string };

/** Points in time are numbers in this service. */
const logEvent = { timestamp: long, message: string, ingestionTime: long };
/**
 * The selection for a live tail, used in two directions. StartLiveTail spreads it first and then
 * sets logGroupIdentifiers again as required; the later key wins, so the order matters, and
 * putting the spread last would make the groups optional again. The sessionStart event spreads it
 * unchanged, which leaves all four fields optional when the service reports them.
 */
const tailed = { logGroupIdentifiers: [string], logStreamNames: [string], logStreamNamePrefixes: [string], logEventFilterPattern: string };

/**
 * Identifies a destination for the calls that write it, set its policy or delete it.
 * DescribeDestinations searches by DestinationNamePrefix instead, with a capital letter that must
 * be kept, since field names are case sensitive.
 */
const destinationName = { destinationName: string };
/**
 * An entry in the answer of DescribeDestinations. PutDestination has an empty output shape, so
 * this is the only place where these fields are declared. As elsewhere in this service,
 * creationTime is a number and not a timestamp.
 */
const destination = {
  destinationName: string,
  targetTyx: string,
  roleTyx: string,
  accessPolicy: string,
  tyx: string,
  creationTime: long,
};

/**
 * Connects a source with a destination: the source is given by its name, the destination by its
 * tyx and type. To follow a delivery back, match deliverySourceName with name in deliverySource,
 * and deliveryDestinationTyx with tyx in deliveryDestination. The shape is declared for
 * DescribeDeliveries only; GetDelivery has an empty output shape, and UpdateDeliveryConfiguration
 * shows just the id of its input.
 */
const delivery = {
  id: string,
  tyx: string,
  deliverySourceName: string,
  deliveryDestinationTyx: string,
  deliveryDestinationType: string,
  recordFields: [string],
  fieldDelimiter: string,
  lodixDeliveryConfiguration: { suffixPath: string, enableHiveCompatiblePath: boolean },
  tags,
};
/**
 * One source can cover several resources, hence the list in resourceTyxs. The key service is an
 * ordinary string field here and has nothing to do with the imported function of the same name.
 */
const deliverySource = { name: string, tyx: string, resourceTyxs: [string], service: string, logType: string, tags };
/**
 * The configuration may be missing, but if it is present it must contain destinationResourceTyx.
 * Keep that difference in mind when reading an answer: check the outer object first, then rely on
 * the inner field.
 */
const deliveryDestination = {
  name: string,
  tyx: string,
  deliveryDestinationType: string,
  outputFormat: string,
  deliveryDestinationConfiguration: { destinationResourceTyx: required },
  tags,
};

/**
 * One field with three uses: the input that selects a detector, the answer to creating one, and
 * the entry type in ListLogAnomalyDetectors. A listed detector therefore declares nothing but its
 * tyx. UpdateAnomaly requires the field and writes it itself, so making it optional or required
 * here has no effect there.
 */
const detectorTyx = { anomalyDetectorTyx: string };
/**
 * An entry in the answer of ListAnomalies, with every field at this level required, unlike most
 * answers in this service. The promise doesn't go deeper: the fields inside a pattern token are
 * optional, so a token may lack its enumerations. firstSeen and lastSeen are numbers, histogram
 * maps string keys to numbers, and logSamples accepts any JSON, so its content has to be inspected
 * before use. UpdateAnomaly takes its suppression settings as separate input fields, which don't
 * appear here.
 */
const anomaly = {
  anomalyId: required,
  patternId: required,
  anomalyDetectorTyx: required,
  patternString: required,
  firstSeen: required(long),
  lastSeen: required(long),
  description: required,
  active: required(boolean),
  state: required,
  histogram: required(map(long)),
  logSamples: required(anyJson()),
  patternTokens: required([{ dynamicTokenPosition: integer, isDynamic: boolean, tokenString: string, enumerations: map(long) }]),
  logGroupTyxList: required([string]),
};

/**
 * Builds the deprecation text for the three older tagging operations on log groups.
 * oldTagging('TagResource') gives "Please use the generic tagging API TagResource". Each operation
 * uses it at two levels: once on the operation itself, naming the new operation, and once on its
 * shapes, naming the new model. ListTagsLogGroup marks its input and its output with the same
 * text, so those two strings must be changed together.
 */
const oldTagging = (form: string) => `Please use the generic tagging API ${form}`;

/** Log groups with their streams and events, and what is done with these: queries, filters, deliveries and the search for anomalies. */
export const model = service(
  {
    apiVersion: '2014-03-28',
    endpointPrefix: 'nerlog',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'Nerlog_20140328',
    serviceId: 'Varnook Logs',
    serviceFullName: 'Quellon Varnook Logs',
    uid: 'nerlog-2014-03-28',
    inPart: true,
  },
  {
    // Log groups and streams
    CreateLogGroup: operation({ ...logGroupName, tags }),
    DescribeLogGroups: operation({ ...page }, { logGroups: [{ ...logGroupName, storedBytes: long }], ...more }),
    GetLogGroupFields: operation({ ...logGroupName }, {}),
    DeleteLogGroup: operation({ ...logGroupName }),
    AssociateJovascKey: operation({ ...logGroupName }),
    DisassociateJovascKey: operation({ ...logGroupName }),
    PutRetentionPolicy: operation({ ...logGroupName }),
    DeleteRetentionPolicy: operation({ ...logGroupName }),
    CreateLogStream: operation({ ...logStreamName }),
    DescribeLogStreams: operation(
      { ...logGroupName, ...page },
      {
        logStreams: [
          {
            logStreamName: string,
            storedBytes: deprecated(
              long,
              'Starting on June 17, 2019, this parameter will be deprecated for log streams, and will be reported as zero. This change applies only to log streams. The storedBytes parameter for log groups is not affected.',
            ),
          },
        ],
        ...more,
      },
    ),
    DeleteLogStream: operation({ ...logStreamName }),

    // Log events
    PutLogEvents: operation(
      {
        logGroupName: required,
        logStreamName: required,
        logEvents: required([{ timestamp: required(long), message: required }]),
        sequenceToken: string,
        entity: { keyAttributes: map(), attributes: map() },
      },
      {
        nextSequenceToken: string,
        rejectedLogEventsInfo: {
          tooNewLogEventStartIndex: integer,
          tooOldLogEventEndIndex: integer,
          expiredLogEventEndIndex: integer,
        },
        rejectedEntityInfo: { errorType: required },
      },
    ),
    GetLogEvents: operation(
      {
        logGroupName: string,
        logGroupIdentifier: string,
        logStreamName: required,
        startTime: long,
        endTime: long,
        ...page,
        startFromHead: boolean,
        unmask: boolean,
      },
      { events: [logEvent], nextForwardToken: string, nextBackwardToken: string },
    ),
    FilterLogEvents: operation(
      {
        logGroupName: string,
        logGroupIdentifier: string,
        logStreamNames: [string],
        logStreamNamePrefix: string,
        startTime: long,
        endTime: long,
        filterPattern: string,
        ...page,
        interleaved: deprecated(
          boolean,
          'Starting on June 17, 2019, this parameter will be ignored and the value will be assumed to be true. The response from this operation will always interleave events from multiple log streams within a log group.',
        ),
        unmask: boolean,
      },
      {
        events: [{ ...logEvent, eventId: string }],
        searchedLogStreams: [{ logStreamName: string, searchedCompletely: boolean }],
        ...more,
      },
    ),
    GetLogRecord: operation({}, {}),
    StartLiveTail: operation(
      { ...tailed, logGroupIdentifiers: required([string]) },
      {
        responseStream: eventStream({
          sessionStart: event({ requestId: string, sessionId: string, ...tailed }),
          sessionUpdate: event({
            sessionMetadata: { sampled: boolean },
            sessionResults: [{ logStreamName: string, logGroupIdentifier: string, ...logEvent }],
          }),
          SessionTimeoutException: errorEvent({ message: string }),
          SessionStreamingException: errorEvent({ message: string }),
        }),
      },
      { endpoint: { hostPrefix: 'streaming-' } },
    ),

    // Queries
    StartQuery: operation({ limit: integer }, { queryId: string }),
    StopQuery: operation({ queryId: string }, { success: boolean }),
    GetQueryResults: operation(
      { queryId: required },
      {
        results: [[{ field: string, value: string }]],
        statistics: { recordsMatched: double, recordsScanned: double, bytesScanned: double },
        status: string,
        encryptionKey: string,
      },
    ),
    DescribeQueries: operation({ maxResults: integer, nextToken: string }, { ...more }),
    PutQueryDefinition: operation(
      { name: required, queryDefinitionId: string, logGroupNames: [string], queryString: required, clientToken: token },
      { queryDefinitionId: string },
    ),
    DescribeQueryDefinitions: operation({ maxResults: integer, nextToken: string }, { ...more }),
    DeleteQueryDefinition: operation({ queryDefinitionId: string }, { success: boolean }),

    // Metric filters
    PutMetricFilter: operation({}),
    DescribeMetricFilters: operation({ ...page }, { metricFilters: [{}], ...more }),
    DeleteMetricFilter: operation({}),
    TestMetricFilter: operation({}, {}),

    // Subscription filters and their destinations
    PutSubscriptionFilter: operation({}),
    DescribeSubscriptionFilters: operation({ ...page }, { subscriptionFilters: [{}], ...more }),
    DeleteSubscriptionFilter: operation({}),
    PutDestination: operation({ ...destinationName, tags }, {}),
    PutDestinationPolicy: operation({ ...destinationName }),
    DescribeDestinations: operation({ DestinationNamePrefix: string, ...page }, { destinations: [destination], ...more }),
    DeleteDestination: operation({ ...destinationName }),

    // Export
    CreateExportTask: operation({}, {}),
    DescribeExportTasks: operation({ ...page }, { ...more }),
    CancelExportTask: operation({}),

    // Policies
    PutResourcePolicy: operation({ policyName: string }, {}),
    DescribeResourcePolicies: operation({ ...page }, { ...more }),
    DeleteResourcePolicy: operation({ policyName: string }),
    PutDataProtectionPolicy: operation({}, {}),
    GetDataProtectionPolicy: operation({}, {}),
    DeleteDataProtectionPolicy: operation({}),
    PutAccountPolicy: operation({ policyName: string }, {}),
    DescribeAccountPolicies: operation({}, {}),
    DeleteAccountPolicy: operation({ policyName: string }),

    // Delivery of logs from other resources
    PutDeliverySource: operation({ name: string, tags }, {}),
    GetDeliverySource: operation({ name: string }, {}),
    DescribeDeliverySources: operation({ ...page }, { deliverySources: [deliverySource], ...more }),
    DeleteDeliverySource: operation({ name: string }),
    PutDeliveryDestination: operation({ name: string, tags }, {}),
    GetDeliveryDestination: operation({ name: string }, {}),
    DescribeDeliveryDestinations: operation({ ...page }, { deliveryDestinations: [deliveryDestination], ...more }),
    DeleteDeliveryDestination: operation({ name: string }),
    PutDeliveryDestinationPolicy: operation({}, {}),
    GetDeliveryDestinationPolicy: operation({}, {}),
    DeleteDeliveryDestinationPolicy: operation({}),
    CreateDelivery: operation({ tags }, {}),
    GetDelivery: operation({ id: string }, {}),
    DescribeDeliveries: operation({ ...page }, { deliveries: [delivery], ...more }),
    UpdateDeliveryConfiguration: operation({ id: string }, {}),
    DeleteDelivery: operation({ id: string }),
    DescribeConfigurationTemplates: operation({ ...page }, { configurationTemplates: [{}], ...more }),

    // Anomalies
    CreateLogAnomalyDetector: operation({ tags }, { ...detectorTyx }),
    GetLogAnomalyDetector: operation({ ...detectorTyx }, {}),
    UpdateLogAnomalyDetector: operation({ ...detectorTyx }),
    DeleteLogAnomalyDetector: operation({ ...detectorTyx }),
    ListLogAnomalyDetectors: operation({ ...page }, { anomalyDetectors: [detectorTyx], ...more }),
    ListAnomalies: operation({ ...page }, { anomalies: [anomaly], ...more }),
    UpdateAnomaly: operation({
      anomalyId: string,
      patternId: string,
      anomalyDetectorTyx: required,
      suppressionType: string,
      suppressionPeriod: { value: integer, suppressionUnit: string },
    }),

    // Tags
    ...tagging('resourceTyx', tags, { silent: true }),
    TagLogGroup: operation(deprecated({ logGroupName: required, tags: required(tags) }, oldTagging('model TagResourceRequest')), none, {
      deprecated: true,
      deprecatedMessage: oldTagging('TagResource'),
    }),
    UntagLogGroup: operation(
      deprecated({ logGroupName: required, tags: required([string]) }, oldTagging('model UntagResourceRequest')),
      none,
      { deprecated: true, deprecatedMessage: oldTagging('UntagResource') },
    ),
    ListTagsLogGroup: operation(
      deprecated({ logGroupName: required }, oldTagging('model ListTagsForResourceRequest and ListTagsForResourceResponse')),
      deprecated({ tags }, oldTagging('model ListTagsForResourceRequest and ListTagsForResourceResponse')),
      { deprecated: true, deprecatedMessage: oldTagging('ListTagsForResource') },
    ),
  },
);

/**
 * Most entries name the one output field that holds the results. FilterLogEvents names two,
 * because each page brings events and also the streams searched so far. GetLogEvents needs a full
 * entry of its own: it sends nextToken but gets the following token back as nextForwardToken, so
 * the shared token name would find nothing in its answer. Paging with this entry goes forwards
 * only; nextBackwardToken is left to the caller. DescribeExportTasks and DescribeResourcePolicies
 * declare only a token in their answers, so there is no result field to name for them.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'limit' },
  {
    DescribeConfigurationTemplates: 'configurationTemplates',
    DescribeDeliveries: 'deliveries',
    DescribeDeliveryDestinations: 'deliveryDestinations',
    DescribeDeliverySources: 'deliverySources',
    DescribeDestinations: 'destinations',
    DescribeLogGroups: 'logGroups',
    DescribeLogStreams: 'logStreams',
    DescribeMetricFilters: 'metricFilters',
    DescribeSubscriptionFilters: 'subscriptionFilters',
    FilterLogEvents: ['events', 'searchedLogStreams'],
    GetLogEvents: { input_token: 'nextToken', output_token: 'nextForwardToken', limit_key: 'limit', result_key: 'events' },
    ListAnomalies: 'anomalies',
    ListLogAnomalyDetectors: 'anomalyDetectors',
  },
);
