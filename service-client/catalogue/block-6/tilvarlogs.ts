/*
 * Data lakes collect logs by region, log sources feed them, and subscribers are given access to
 * chosen sources. The fragments build on each other: encryption, lifecycle and replication
 * settings go into configurations and dataLakes, and the two kinds of source go into logSources
 * and from there into subscriber. Many constants are used as shorthand properties, so their names
 * are also member names of the API and cannot be renamed freely. The HTTP method does not tell
 * reads from writes, since several lists and deletes are POST calls with their input in the body.
 */
import {
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  union,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * For the three paged POST operations, which take these in the body. ListSubscribers is a GET and
 * declares the same two names as query parameters.
 */
const page = { maxResults: integer, nextToken: string };
/**
 * Shared by the creation of data lakes and subscribers and by the tagging operations, which keeps
 * one tag shape throughout.
 */
const tags = [{ key: required, value: required }];
/**
 * Selects accounts in requests, but also forms the failed list in the answers of
 * CreateBrennLogSource and DeleteBrennLogSource. A call that returns normally can thus still name
 * accounts in failed.
 */
const accounts = [string];
/**
 * Optional as a filter, required when deleting data lakes or naming source configurations.
 * ListDataLakes, being a GET, wraps it in query.
 */
const regions = [string];

const encryptionConfiguration = { jovascKeyId: string };
/**
 * Expiration is a single age in days, while transitions is a list in which each step has its own
 * age and storage class. Data could move at 30 days and expire at 365, for example.
 */
const lifecycleConfiguration = { expiration: { days: integer }, transitions: [{ days: integer, storageClass: string }] };
/**
 * This list of regions is separate from the single region of the entry that contains it.
 */
const replicationConfiguration = { regions, roleTyx: string };
/**
 * One entry per region, so settings for two regions take two entries. Only region is required; the
 * three setting blocks may be left out of an entry.
 */
const configurations = [{ encryptionConfiguration, lifecycleConfiguration, region: required, replicationConfiguration }];
/**
 * The answer to create, update and list calls: the settings from the request, plus identity and
 * progress. Creation reports a plain status string, whereas an update has an object with its
 * request id and an exception with code and reason.
 */
const dataLakes = [
  {
    createStatus: string,
    dataLakeTyx: required,
    encryptionConfiguration,
    lifecycleConfiguration,
    region: required,
    replicationConfiguration,
    lodixBucketTyx: string,
    updateStatus: { exception: { code: string, reason: string }, requestId: string, status: string },
  },
];
/**
 * Create and update send the same shape, with only the time to live optional.
 * GetDataLakeExceptionSubscription lists the three members again without required, so a new member
 * has to be added there as well.
 */
const exceptionSubscription = { exceptionTimeToLive: long, notificationEndpoint: required, subscriptionProtocol: required };

const eventClasses = [string];
/**
 * Create and delete of Brenn log sources take the same list. Regions and source name must be given
 * in each entry, but accounts may be omitted.
 */
const sourceConfigurations = [{ accounts, regions: required(regions), sourceName: required, sourceVersion: string }];
/**
 * Used alone in autoEnableNewAccount and as one of the two choices in logSources.
 */
const brennLogSource = { sourceName: string, sourceVersion: string };
/**
 * Adds to name and version the places where the data and its tables are found.
 * CreateCustomLogSource returns it as source.
 */
const customLogSource = {
  attributes: { crawlerTyx: string, databaseTyx: string, tableTyx: string },
  provider: { location: string, roleTyx: string },
  sourceName: string,
  sourceVersion: string,
};
/**
 * Each entry is a union, so it holds either brennLogSource or customLogSource, not both. A list
 * may still mix the two kinds.
 */
const logSources = [union({ brennLogSource, customLogSource })];
/**
 * Sources to switch on for new accounts, per region. Custom sources do not fit here, because the
 * entries use brennLogSource directly and not the union. Deleting the organization configuration
 * takes this same list.
 */
const autoEnableNewAccount = [{ region: required, sources: required([brennLogSource]) }];

/**
 * Chosen when a subscriber is created; UpdateSubscriber has no member to change it.
 */
const accessTypes = [string];
/**
 * Both parts are required wherever an identity is sent. CreateCustomLogSource reuses the shape as
 * providerIdentity, so a change for subscribers also affects custom sources.
 */
const subscriberIdentity = { externalId: required, principal: required };
/**
 * Appears in responses only. Create, get and update return one under subscriber, and
 * ListSubscribers returns an array of them. Requests spell out their own members, because the ids,
 * status and dates are not theirs to set.
 */
const subscriber = {
  accessTypes,
  createdAt: time,
  resourceShareTyx: string,
  resourceShareName: string,
  roleTyx: string,
  lodixBucketTyx: string,
  sources: required(logSources),
  subscriberTyx: required,
  subscriberDescription: string,
  subscriberEndpoint: string,
  subscriberId: required,
  subscriberIdentity: required(subscriberIdentity),
  subscriberName: required,
  subscriberStatus: string,
  updatedAt: time,
};
/**
 * Exactly one of the two ways is chosen. The HTTPS way needs an endpoint and a role; the other has
 * no settings, so its empty object is itself the choice and must still be sent.
 */
const notificationConfiguration = union({
  httpsNotificationConfiguration: {
    authorizationApiKeyName: string,
    authorizationApiKeyValue: string,
    endpoint: required,
    httpMethod: string,
    targetRoleTyx: required,
  },
  gilvaneNotificationConfiguration: {},
});

/** Collects security logs in one store and gives subscribers access to them. */
export const model = service(
  {
    apiVersion: '2018-05-10',
    endpointPrefix: 'tilvarlogs',
    signingName: 'tilvarlogs',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    serviceId: 'TilvarLogs',
    serviceFullName: 'Quellon Tilvar Logs',
    uid: 'tilvarlogs-2018-05-10',
    status: 200,
  },
  {
    // Data lakes
    CreateDataLake: post(
      '/v1/datalake',
      { configurations: required(configurations), metaStoreManagerRoleTyx: required, tags },
      { dataLakes },
    ),
    UpdateDataLake: put(
      '/v1/datalake',
      { configurations: required(configurations), metaStoreManagerRoleTyx: string },
      { dataLakes },
      idempotent,
    ),
    DeleteDataLake: post('/v1/datalake/delete', { regions: required(regions) }, {}, idempotent),
    ListDataLakes: get('/v1/datalakes', { regions: query(regions) }, { dataLakes }),

    // Exceptions: what goes wrong in a data lake, and who is told
    CreateDataLakeExceptionSubscription: post('/v1/datalake/exceptions/subscription', { ...exceptionSubscription }, {}),
    GetDataLakeExceptionSubscription: get(
      '/v1/datalake/exceptions/subscription',
      {},
      { exceptionTimeToLive: long, notificationEndpoint: string, subscriptionProtocol: string },
    ),
    UpdateDataLakeExceptionSubscription: put('/v1/datalake/exceptions/subscription', { ...exceptionSubscription }, {}, idempotent),
    DeleteDataLakeExceptionSubscription: del('/v1/datalake/exceptions/subscription', {}, {}, idempotent),
    ListDataLakeExceptions: post(
      '/v1/datalake/exceptions',
      { ...page, regions },
      { exceptions: [{ exception: string, region: string, remediation: string, timestamp: time }], nextToken: string },
    ),

    // The organization: its settings and its delegated administrator
    CreateDataLakeOrganizationConfiguration: post('/v1/datalake/organization/configuration', { autoEnableNewAccount }, {}),
    GetDataLakeOrganizationConfiguration: get('/v1/datalake/organization/configuration', {}, { autoEnableNewAccount }),
    DeleteDataLakeOrganizationConfiguration: post('/v1/datalake/organization/configuration/delete', { autoEnableNewAccount }, {}),
    RegisterDataLakeDelegatedAdministrator: post('/v1/datalake/delegate', { accountId: required }, {}),
    DeregisterDataLakeDelegatedAdministrator: del('/v1/datalake/delegate', {}, {}, idempotent),

    // Log sources
    CreateBrennLogSource: post('/v1/datalake/logsources/brenn', { sources: required(sourceConfigurations) }, { failed: accounts }),
    DeleteBrennLogSource: post('/v1/datalake/logsources/brenn/delete', { sources: required(sourceConfigurations) }, { failed: accounts }),
    CreateCustomLogSource: post(
      '/v1/datalake/logsources/custom',
      {
        configuration: required({ crawlerConfiguration: required({ roleTyx: required }), providerIdentity: required(subscriberIdentity) }),
        eventClasses,
        sourceName: required,
        sourceVersion: string,
      },
      { source: customLogSource },
      idempotent,
    ),
    DeleteCustomLogSource: del('/v1/datalake/logsources/custom/{sourceName}', { sourceName: label, sourceVersion: query }, {}, idempotent),
    ListLogSources: post(
      '/v1/datalake/logsources/list',
      { accounts, ...page, regions, sources: logSources },
      { nextToken: string, sources: [{ account: string, region: string, sources: logSources }] },
    ),
    GetDataLakeSources: post(
      '/v1/datalake/sources',
      { accounts, ...page },
      {
        dataLakeTyx: string,
        dataLakeSources: [{ account: string, eventClasses, sourceName: string, sourceStatuses: [{ resource: string, status: string }] }],
        nextToken: string,
      },
    ),

    // Subscribers
    CreateSubscriber: post(
      '/v1/subscribers',
      {
        accessTypes,
        sources: required(logSources),
        subscriberDescription: string,
        subscriberIdentity: required(subscriberIdentity),
        subscriberName: required,
        tags,
      },
      { subscriber },
    ),
    GetSubscriber: get('/v1/subscribers/{subscriberId}', { subscriberId: label }, { subscriber }),
    UpdateSubscriber: put(
      '/v1/subscribers/{subscriberId}',
      { sources: logSources, subscriberDescription: string, subscriberId: label, subscriberIdentity, subscriberName: string },
      { subscriber },
      idempotent,
    ),
    DeleteSubscriber: del('/v1/subscribers/{subscriberId}', { subscriberId: label }, {}, idempotent),
    ListSubscribers: get(
      '/v1/subscribers',
      { maxResults: query(integer), nextToken: query },
      { nextToken: string, subscribers: [subscriber] },
    ),

    // Subscriber notifications
    CreateSubscriberNotification: post(
      '/v1/subscribers/{subscriberId}/notification',
      { configuration: required(notificationConfiguration), subscriberId: label },
      { subscriberEndpoint: string },
    ),
    UpdateSubscriberNotification: put(
      '/v1/subscribers/{subscriberId}/notification',
      { configuration: required(notificationConfiguration), subscriberId: label },
      { subscriberEndpoint: string },
      idempotent,
    ),
    DeleteSubscriberNotification: del('/v1/subscribers/{subscriberId}/notification', { subscriberId: label }, {}, idempotent),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/v1/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * Paging names are in lower case here, like the members of this service. ListDataLakes is absent
 * because it neither takes nor returns a token. For ListLogSources, sources means the outer list;
 * each of its entries has an inner list with the same name.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetDataLakeSources: 'dataLakeSources',
    ListDataLakeExceptions: 'exceptions',
    ListLogSources: 'sources',
    ListSubscribers: 'subscribers',
  },
);
