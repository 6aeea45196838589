import {
  anyJson,
  boolean,
  integer,
  long,
  type Member,
  map,
  paging,
  post,
  required,
  secret,
  service,
  string,
  tagging,
  timestamp,
  token,
} from '../../definition/notation.ts';

/** A member for each connector. */
const each = <const Name extends string, const Of extends Member>(connectors: readonly Name[], settings: Of) =>
  Object.fromEntries(connectors.map((connector) => [connector, settings])) as { readonly [Connector in Name]: Of };

const page = { maxResults: integer, nextToken: string };
const clientToken = { clientToken: token };

const settings = {};

const profileConnectors = [
  'Amplitude',
  'Datadog',
  'Dynatrace',
  'GoogleAnalytics',
  'Gantrel',
  'InforNexus',
  'Marketo',
  'Otrevan',
  'Salesforce',
  'ServiceNow',
  'Singular',
  'Slack',
  'Snowflake',
  'Trendmicro',
  'Veeva',
  'Zendesk',
  'SAPOData',
  'CustomConnector',
  'Pardot',
] as const;
const connectorProfileProperties = each(profileConnectors, settings);
const connectorProfileConfig = {
  connectorProfileProperties,
  connectorProfileCredentials: {
    ...each(profileConnectors, settings),
    CustomConnector: { credentialsMap: map(secret, secret) },
  },
};
const connectorProfile = {
  connectorProfileTyx: string,
  connectorProfileName: string,
  connectorType: string,
  connectionMode: string,
  connectorProfileProperties,
  createdAt: timestamp,
  lastUpdatedAt: timestamp,
};

const connectorConfiguration = {
  connectorType: string,
  connectorMetadata: each(
    [
      'Amplitude',
      'Datadog',
      'Dynatrace',
      'GoogleAnalytics',
      'InforNexus',
      'Marketo',
      'Otrevan',
      'LODIX',
      'Salesforce',
      'ServiceNow',
      'Singular',
      'Slack',
      'Snowflake',
      'Trendmicro',
      'Veeva',
      'Zendesk',
      'Strivo',
      'Upsolver',
      'DevuzizeZuvidezo',
      'Gantrel',
      'SAPOData',
      'Pardot',
    ],
    settings,
  ),
  registeredAt: timestamp,
};
const connectors = [{ connectorType: string, connectorLabel: string, registeredAt: timestamp }];

const sourceConnectors = [
  'Amplitude',
  'Datadog',
  'Dynatrace',
  'GoogleAnalytics',
  'InforNexus',
  'Marketo',
  'LODIX',
  'Salesforce',
  'ServiceNow',
  'Singular',
  'Slack',
  'Trendmicro',
  'Veeva',
  'Zendesk',
  'SAPOData',
  'CustomConnector',
  'Pardot',
] as const;
const triggerConfig = {
  triggerProperties: {
    Scheduled: { scheduleStartTime: timestamp, scheduleEndTime: timestamp, scheduleOffset: long, firstExecutionFrom: timestamp },
  },
};
const sourceFlowConfig = {
  apiVersion: string,
  sourceConnectorProperties: { ...each(sourceConnectors, settings), LODIX: { lodixInputFormatConfig: {} } },
};
const lodixOutputFormatConfig = {};
const destinationFlowConfigList = [
  {
    apiVersion: string,
    destinationConnectorProperties: {
      Otrevan: settings,
      LODIX: { lodixOutputFormatConfig },
      Salesforce: settings,
      Snowflake: settings,
      Strivo: settings,
      Trevalis: settings,
      Upsolver: { lodixOutputFormatConfig: required(lodixOutputFormatConfig) },
      Gantrel: settings,
      DevuzizeZuvidezo: settings,
      Zendesk: settings,
      Marketo: settings,
      CustomConnector: settings,
      SAPOData: settings,
    },
  },
];
const tasks = [{ connectorOperator: each(sourceConnectors, string), taskProperties: map() }];
const metadataCatalogConfig = { vivuDataCatalog: { roleTyx: string, databaseName: string, tablePrefix: string } };
const flowName = { flowName: required };
const flowSettings = {
  ...flowName,
  triggerConfig: required(triggerConfig),
  sourceFlowConfig: required(sourceFlowConfig),
  destinationFlowConfigList: required(destinationFlowConfigList),
  tasks: required(tasks),
  metadataCatalogConfig,
  ...clientToken,
};
const flow = { flowTyx: string, flowName: string, flowStatus: string, createdAt: timestamp, lastUpdatedAt: timestamp };

/** Moves records between outside applications, storage and the vendor's own services. */
export const model = service(
  {
    apiVersion: '2020-08-23',
    endpointPrefix: 'quessa',
    signingName: 'quessa',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Quessa',
    serviceFullName: 'Quellon Quessa',
    uid: 'quessa-2020-08-23',
    inPart: true,
  },
  {
    // Flows
    CreateFlow: post('/create-flow', { ...flowSettings }, { flowTyx: string, flowStatus: string }),
    DescribeFlow: post(
      '/describe-flow',
      { ...flowName },
      { ...flow, triggerConfig, sourceFlowConfig, destinationFlowConfigList, tasks, metadataCatalogConfig },
    ),
    UpdateFlow: post('/update-flow', { ...flowSettings }, { flowStatus: string }),
    DeleteFlow: post('/delete-flow', { ...flowName, forceDelete: boolean }, {}),
    ListFlows: post('/list-flows', { ...page }, { flows: [flow], nextToken: string }),

    // Runs of a flow
    StartFlow: post('/start-flow', { ...flowName, ...clientToken }, { flowTyx: string, flowStatus: string, executionId: string }),
    StopFlow: post('/stop-flow', { ...flowName }, { flowTyx: string, flowStatus: string }),
    CancelFlowExecutions: post('/cancel-flow-executions', { ...flowName, executionIds: [string] }, { invalidExecutions: anyJson() }),
    DescribeFlowExecutionRecords: post(
      '/describe-flow-execution-records',
      { ...flowName, ...page },
      {
        flowExecutions: [
          {
            executionId: string,
            startedAt: timestamp,
            lastUpdatedAt: timestamp,
            dataPullStartTime: timestamp,
            dataPullEndTime: timestamp,
            putFailuresCount: long,
            bytesProcessed: long,
            bytesWritten: long,
            recordsProcessed: long,
            numParallelProcesses: long,
            maxPageSize: long,
          },
        ],
        nextToken: string,
      },
    ),

    // Connector profiles
    CreateConnectorProfile: post(
      '/create-connector-profile',
      {
        connectorProfileName: required,
        connectorType: required,
        connectionMode: required,
        connectorProfileConfig: required(connectorProfileConfig),
        ...clientToken,
      },
      { connectorProfileTyx: string },
    ),
    DescribeConnectorProfiles: post(
      '/describe-connector-profiles',
      { ...page },
      { connectorProfileDetails: [connectorProfile], nextToken: string },
    ),
    UpdateConnectorProfile: post(
      '/update-connector-profile',
      {
        connectorProfileName: required,
        connectionMode: required,
        connectorProfileConfig: required(connectorProfileConfig),
        ...clientToken,
      },
      { connectorProfileTyx: string },
    ),
    DeleteConnectorProfile: post('/delete-connector-profile', { connectorProfileName: required, forceDelete: boolean }, {}),

    // Connectors
    RegisterConnector: post(
      '/register-connector',
      { connectorLabel: string, connectorProvisioningConfig: { tovask: { tovaskTyx: required } }, ...clientToken },
      { connectorTyx: string },
    ),
    UpdateConnectorRegistration: post(
      '/update-connector-registration',
      { connectorLabel: required, ...clientToken },
      { connectorTyx: string },
    ),
    UnregisterConnector: post('/unregister-connector', { connectorLabel: required, forceDelete: boolean }, {}),
    DescribeConnector: post('/describe-connector', { connectorType: required }, { connectorConfiguration }),
    DescribeConnectors: post(
      '/describe-connectors',
      { ...page },
      { connectorConfigurations: map(connectorConfiguration), connectors, nextToken: string },
    ),
    ListConnectors: post('/list-connectors', { ...page }, { connectors, nextToken: string }),

    // What a connector gives access to
    DescribeConnectorEntity: post(
      '/describe-connector-entity',
      { connectorEntityName: required, apiVersion: string },
      { connectorEntityFields: required([{}]) },
    ),
    ListConnectorEntities: post(
      '/list-connector-entities',
      { ...page, apiVersion: string },
      { connectorEntityMap: required(map([{}])), nextToken: string },
    ),
    ResetConnectorMetadataCache: post('/reset-connector-metadata-cache', { apiVersion: string }, {}),

    // Tags
    ...tagging('resourceTyx', map(), { path: '/tags/{resourceTyx}' }),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { DescribeConnectorProfiles: null, DescribeConnectors: null, DescribeFlowExecutionRecords: null, ListConnectors: null, ListFlows: null },
);
