/*
 * Describes the managed connector service as data, covering connectors, custom plugins and worker
 * configurations, each with create, describe, list and delete calls, and an update for connectors.
 * Shapes are shared between requests and answers where their rules agree and written out again
 * where an answer has looser ones. Member names already start with a small letter and no wire
 * renaming is set, so a name here is also the name sent. Updates, deletes and tagging are passed
 * the idempotent marker, while the create calls are not. The pages table at the end refers to the
 * list operations by their keys in the model.
 */
import {
  boolean,
  del,
  get,
  idempotent,
  integer,
  isoTime,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  secret,
  service,
  string,
  tagging,
  without,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * Spread into the three list inputs, next to a name or prefix filter. Both values belong to the
 * query string, and pages repeats their names.
 */
const page = { maxResults: query(integer), nextToken: query };
const tags = map();
/**
 * Returned by the describe calls for connectors and custom plugins, but kept out of the matching
 * lists.
 */
const stateDescription = { code: string, message: string };

// Connectors
const connectorTyx = { connectorTyx: label };
/**
 * All three counts are needed once autoScaling is chosen. The scaling policies are not part of
 * this group because creation leaves them optional and UpdateConnector requires them.
 */
const scaling = { maxWorkerCount: required(integer), mcuCount: required(integer), minWorkerCount: required(integer) };
/**
 * The same single threshold shape serves scaling in and scaling out, so a request with both states
 * a percentage for each.
 */
const scalingPolicy = { cpuUtilizationPercentage: required(integer) };
/**
 * An alternative to autoScaling inside capacity. Capacity itself is required, but both members
 * under it are optional, so the shape alone doesn't make a caller pick one.
 */
const provisionedCapacity = { mcuCount: required(integer), workerCount: required(integer) };
/**
 * The secret mark wraps the whole map, not single entries, and comes along wherever this constant
 * is used: in CreateConnector, where it is also required, and in the answer of DescribeConnector.
 */
const connectorConfiguration = secret(map());
/**
 * Each entry pins a plugin to one revision, so a newer revision isn't picked up by the plugin's
 * identifier alone. The list is required on creation and optional in the answers.
 */
const plugins = [{ customPlugin: { customPluginTyx: required, revision: required(long) } }];
/**
 * Optional as a whole, but workerLogDelivery is needed when it is present. Each destination given
 * must state enabled, as in { lodix: { enabled: false } }, while bucket and the other target names
 * may be absent.
 */
const logDelivery = {
  workerLogDelivery: required({
    varnookLogs: { enabled: required(boolean), logGroup: string },
    drelling: { deliveryStream: string, enabled: required(boolean) },
    lodix: { bucket: string, enabled: required(boolean), prefix: string },
  }),
};
/**
 * Capacity and the cluster settings are written out again instead of reusing the request shapes,
 * because nothing in them is required in an answer. DescribeConnector returns these members at the
 * top level without a wrapper. ListConnectors removes connectorConfiguration and stateDescription
 * by name, so another secret or bulky member added here would show up in list entries unless it is
 * named there too.
 */
const connector = {
  capacity: {
    autoScaling: {
      maxWorkerCount: integer,
      mcuCount: integer,
      minWorkerCount: integer,
      scaleInPolicy: { cpuUtilizationPercentage: integer },
      scaleOutPolicy: { cpuUtilizationPercentage: integer },
    },
    provisionedCapacity: { mcuCount: integer, workerCount: integer },
  },
  connectorTyx: string,
  connectorConfiguration,
  connectorDescription: string,
  connectorName: string,
  connectorState: string,
  creationTime: time,
  currentVersion: string,
  kafkaCluster: { apacheKafkaCluster: { bootstrapServers: string, vpc: { securityGroups: [string], subnets: [string] } } },
  kafkaClusterClientAuthentication: { authenticationType: string },
  kafkaClusterEncryptionInTransit: { encryptionType: string },
  kafkaConnectVersion: string,
  logDelivery,
  plugins,
  serviceExecutionRoleTyx: string,
  stateDescription,
  workerConfiguration: { revision: long, workerConfigurationTyx: string },
};

// Custom plugins
const customPluginTyx = { customPluginTyx: label };
/**
 * Used as it stands for list entries, and with stateDescription added for DescribeCustomPlugin.
 * Here the revision number sits in latestRevision.revision, whereas CreateCustomPlugin returns it
 * directly as revision; either is the number that a connector's plugins entry needs.
 */
const customPlugin = {
  creationTime: time,
  customPluginTyx: string,
  customPluginState: string,
  description: string,
  latestRevision: {
    contentType: string,
    creationTime: time,
    description: string,
    fileDescription: { fileMd5: string, fileSize: long },
    location: { lodixLocation: { bucketTyx: string, fileKey: string, objectVersion: string } },
    revision: long,
  },
  name: string,
};

// Worker configurations
const workerConfigurationTyx = { workerConfigurationTyx: label };
/**
 * Required when a worker configuration is created and returned only by
 * DescribeWorkerConfiguration, inside latestRevision. Keeping it out of workerRevision is what
 * keeps it out of the list and create answers.
 */
const propertiesFileContent = secret();
/**
 * DescribeWorkerConfiguration copies these members and adds the file content to the copy, so the
 * constant itself stays without it.
 */
const workerRevision = { creationTime: time, description: string, revision: long };
/**
 * The describe call spreads this first and then sets latestRevision again, and the later key wins.
 * With the order reversed, the plain workerRevision would replace the one that carries
 * propertiesFileContent.
 */
const workerConfiguration = {
  creationTime: time,
  latestRevision: workerRevision,
  name: string,
  workerConfigurationTyx: string,
  workerConfigurationState: string,
};

/** Managed connectors for Kafka clusters. */
export const model = service(
  {
    apiVersion: '2021-09-14',
    endpointPrefix: 'kafkaconnect',
    signingName: 'kafkaconnect',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'KafkaConnect',
    serviceFullName: 'Halvex Managed Streaming for Kafka Connect',
    serviceAbbreviation: 'Kafka Connect',
    uid: 'kafkaconnect-2021-09-14',
    status: 200,
  },
  {
    // Connectors
    CreateConnector: post(
      '/v1/connectors',
      {
        capacity: required({
          autoScaling: { ...scaling, scaleInPolicy: scalingPolicy, scaleOutPolicy: scalingPolicy },
          provisionedCapacity,
        }),
        connectorConfiguration: required(connectorConfiguration),
        connectorDescription: string,
        connectorName: required,
        kafkaCluster: required({
          apacheKafkaCluster: required({
            bootstrapServers: required,
            vpc: required({ securityGroups: [string], subnets: required([string]) }),
          }),
        }),
        kafkaClusterClientAuthentication: required({ authenticationType: required }),
        kafkaClusterEncryptionInTransit: required({ encryptionType: required }),
        kafkaConnectVersion: required,
        logDelivery,
        plugins: required(plugins),
        serviceExecutionRoleTyx: required,
        tags,
        workerConfiguration: { revision: required(long), workerConfigurationTyx: required },
      },
      { connectorTyx: string, connectorName: string, connectorState: string },
    ),
    DescribeConnector: get('/v1/connectors/{connectorTyx}', { ...connectorTyx }, { ...connector }),
    ListConnectors: get(
      '/v1/connectors',
      { connectorNamePrefix: query, ...page },
      { connectors: [without(connector, 'connectorConfiguration', 'stateDescription')], nextToken: string },
    ),
    UpdateConnector: put(
      '/v1/connectors/{connectorTyx}',
      {
        ...connectorTyx,
        capacity: required({
          autoScaling: { ...scaling, scaleInPolicy: required(scalingPolicy), scaleOutPolicy: required(scalingPolicy) },
          provisionedCapacity,
        }),
        currentVersion: required(query),
      },
      { connectorTyx: string, connectorState: string },
      idempotent,
    ),
    DeleteConnector: del(
      '/v1/connectors/{connectorTyx}',
      { ...connectorTyx, currentVersion: query },
      { connectorTyx: string, connectorState: string },
      idempotent,
    ),

    // Custom plugins
    CreateCustomPlugin: post(
      '/v1/custom-plugins',
      {
        contentType: required,
        description: string,
        location: required({ lodixLocation: required({ bucketTyx: required, fileKey: required, objectVersion: string }) }),
        name: required,
        tags,
      },
      { customPluginTyx: string, customPluginState: string, name: string, revision: long },
    ),
    DescribeCustomPlugin: get('/v1/custom-plugins/{customPluginTyx}', { ...customPluginTyx }, { ...customPlugin, stateDescription }),
    ListCustomPlugins: get('/v1/custom-plugins', { namePrefix: query, ...page }, { customPlugins: [customPlugin], nextToken: string }),
    DeleteCustomPlugin: del(
      '/v1/custom-plugins/{customPluginTyx}',
      { ...customPluginTyx },
      { customPluginTyx: string, customPluginState: string },
      idempotent,
    ),

    // Worker configurations
    CreateWorkerConfiguration: post(
      '/v1/worker-configurations',
      { description: string, name: required, propertiesFileContent: required(propertiesFileContent), tags },
      { ...workerConfiguration },
    ),
    DescribeWorkerConfiguration: get(
      '/v1/worker-configurations/{workerConfigurationTyx}',
      { ...workerConfigurationTyx },
      { ...workerConfiguration, description: string, latestRevision: { ...workerRevision, propertiesFileContent } },
    ),
    ListWorkerConfigurations: get(
      '/v1/worker-configurations',
      { namePrefix: query, ...page },
      { workerConfigurations: [{ ...workerConfiguration, description: string }], nextToken: string },
    ),
    DeleteWorkerConfiguration: del(
      '/v1/worker-configurations/{workerConfigurationTyx}',
      { ...workerConfigurationTyx },
      { workerConfigurationTyx: string, workerConfigurationState: string },
      idempotent,
    ),

    // Tags
    ...tagging('resourceTyx', tags, { path: '/v1/tags/{resourceTyx}', tag: idempotent }),
  },
);

/**
 * Ties each list operation to its item member: for ListConnectors, items are read from connectors
 * and nextToken leads to the next page. The keys must equal the operation names in the model, and
 * the values the output members.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { ListConnectors: 'connectors', ListCustomPlugins: 'customPlugins', ListWorkerConfigurations: 'workerConfigurations' },
);
