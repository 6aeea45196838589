import {
  anyJson,
  boolean,
  double,
  integer,
  long,
  map,
  none,
  operation,
  paging,
  partly,
  required,
  secret,
  service,
  string,
  timestamp,
  token,
  union,
} from '../../definition/notation.ts';

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    DescribeAgents: 'agentsInfo',
    DescribeContinuousExports: 'descriptions',
    DescribeExportConfigurations: 'exportsInfo',
    DescribeExportTasks: 'exportsInfo',
    DescribeImportTasks: 'tasks',
    DescribeTags: 'tags',
    ListConfigurations: 'configurations',
  },
);

const page = { maxResults: integer, nextToken: string };

const configurationIds = [string];
const configurations = [map()];
const configurationFilters = [{ name: required, values: required([string]), condition: required }];
const tags = [{ key: required, value: required }];

const agentIds = [string];
const agentsConfigurationStatus = [{ agentId: string, operationSucceeded: boolean, description: string }];

const importTask = {
  importTaskId: string,
  clientRequestToken: string,
  name: string,
  importUrl: string,
  status: string,
  importRequestTime: timestamp,
  importCompletionTime: timestamp,
  importDeletedTime: timestamp,
  serverImportSuccess: integer,
  serverImportFailure: integer,
  applicationImportSuccess: integer,
  applicationImportFailure: integer,
  errorsAndFailedEntriesZip: string,
};

const exportIds = [string];
const exportFilters = [{ name: required, values: required([string]), condition: required }];
const exportsInfo = [
  {
    exportId: required,
    exportStatus: required,
    statusMessage: required,
    configurationsDownloadUrl: string,
    exportRequestTime: required(timestamp),
    isTruncated: boolean,
    requestedStartTime: timestamp,
    requestedEndTime: timestamp,
  },
];
const schemaStorageConfig = map();
const performanceMetricBasis = { name: string, percentageAdjust: double };

/** Inventory of servers before a migration. */
export const model = service(
  {
    apiVersion: '2015-11-01',
    endpointPrefix: 'depot',
    protocol: 'json',
    protocols: ['json'],
    jsonVersion: '1.1',
    targetPrefix: 'BRENNHeronService_V2015_11_01',
    serviceId: 'Server Depot Survey',
    serviceFullName: 'BRENN Server Depot Survey',
    uid: 'depot-2015-11-01',
    marksDeprecated: false,
  },
  {
    // Agents, which collect the data
    DescribeAgents: operation(
      { agentIds, filters: configurationFilters, ...page },
      {
        agentsInfo: [
          {
            agentId: string,
            hostName: string,
            agentNetworkInfoList: [secret({ ipAddress: string, macAddress: string })],
            connectorId: string,
            version: string,
            health: string,
            lastHealthPingTime: string,
            collectionStatus: string,
            agentType: string,
            registeredTime: string,
          },
        ],
        nextToken: string,
      },
    ),
    StartDataCollectionByAgentIds: operation({ agentIds: required(agentIds) }, { agentsConfigurationStatus }),
    StopDataCollectionByAgentIds: operation({ agentIds: required(agentIds) }, { agentsConfigurationStatus }),
    BatchDeleteAgents: operation(
      { deleteAgents: required([{ agentId: required, force: boolean }]) },
      { errors: [{ agentId: required, errorMessage: required, errorCode: required }] },
    ),

    // Configuration items: what was found
    GetDiscoverySummary: operation(
      {},
      {
        servers: long,
        applications: long,
        serversMappedToApplications: long,
        serversMappedtoTags: long,
        agentSummary: partly({}),
        connectorSummary: partly({}),
        meCollectorSummary: partly({}),
        agentlessCollectorSummary: partly({}),
      },
    ),
    ListConfigurations: operation(
      {
        configurationType: required,
        filters: configurationFilters,
        ...page,
        orderBy: [{ fieldName: required, sortOrder: string }],
      },
      { configurations, nextToken: string },
    ),
    DescribeConfigurations: operation({ configurationIds: required(configurationIds) }, { configurations }),
    ListServerNeighbors: operation(
      { configurationId: required, portInformationNeeded: boolean, neighborConfigurationIds: configurationIds, ...page },
      {
        neighbors: [
          {
            sourceServerId: required,
            destinationServerId: required,
            destinationPort: required(integer),
            transportProtocol: required,
            connectionsCount: required(long),
          },
        ],
        nextToken: string,
        knownDependencyCount: long,
      },
    ),
    StartBatchDeleteConfigurationTask: operation(
      { configurationType: required, configurationIds: required(configurationIds) },
      { taskId: string },
    ),
    DescribeBatchDeleteConfigurationTask: operation(
      { taskId: required },
      {
        task: {
          taskId: string,
          status: string,
          startTime: timestamp,
          endTime: timestamp,
          configurationType: string,
          requestedConfigurations: anyJson(),
          deletedConfigurations: anyJson(),
          failedConfigurations: [{ configurationId: string, errorStatusCode: integer, errorMessage: string }],
          deletionWarnings: [{ configurationId: string, warningCode: integer, warningText: string }],
        },
      },
    ),

    // Applications, into which the items are grouped
    CreateApplication: operation({ name: required, description: string }, { configurationId: string }),
    UpdateApplication: operation({ configurationId: required, name: string, description: string }, {}),
    DeleteApplications: operation({ configurationIds: required(configurationIds) }, {}),
    AssociateConfigurationItemsToApplication: operation(
      { applicationConfigurationId: required, configurationIds: required(configurationIds) },
      {},
    ),
    DisassociateConfigurationItemsFromApplication: operation(
      { applicationConfigurationId: required, configurationIds: required(configurationIds) },
      {},
    ),

    // Tags
    CreateTags: operation({ configurationIds: required(configurationIds), tags: required(tags) }, {}),
    DeleteTags: operation({ configurationIds: required(configurationIds), tags }, {}),
    DescribeTags: operation(
      { filters: [{ name: required, values: required([string]) }], ...page },
      {
        tags: [{ configurationType: string, configurationId: string, key: string, value: string, timeOfCreation: timestamp }],
        nextToken: string,
      },
    ),

    // Imports
    StartImportTask: operation({ clientRequestToken: token, name: required, importUrl: required }, { task: importTask }),
    DescribeImportTasks: operation({ filters: [{ name: string, values: [string] }], ...page }, { nextToken: string, tasks: [importTask] }),
    BatchDeleteImportData: operation(
      { importTaskIds: required([string]), deleteHistory: boolean },
      { errors: [{ importTaskId: string, errorCode: string, errorDescription: string }] },
    ),

    // Exports
    StartExportTask: operation(
      {
        exportDataFormat: [string],
        filters: exportFilters,
        startTime: timestamp,
        endTime: timestamp,
        preferences: union({
          ruxelRecommendationsPreferences: {
            enabled: boolean,
            cpuPerformanceMetricBasis: performanceMetricBasis,
            ramPerformanceMetricBasis: performanceMetricBasis,
            tenancy: string,
            excludedInstanceTypes: [string],
            preferredRegion: string,
            reservedInstanceOptions: { purchasingOption: required, offeringClass: required, termLength: required },
          },
        }),
      },
      { exportId: string },
    ),
    DescribeExportTasks: operation({ exportIds, filters: exportFilters, ...page }, { exportsInfo, nextToken: string }),
    ExportConfigurations: operation(none, { exportId: string }, { deprecated: true }),
    DescribeExportConfigurations: operation({ exportIds, ...page }, { exportsInfo, nextToken: string }, { deprecated: true }),
    StartContinuousExport: operation(
      {},
      { exportId: string, lodixBucket: string, startTime: timestamp, dataSource: string, schemaStorageConfig },
    ),
    DescribeContinuousExports: operation(
      { exportIds, ...page },
      {
        descriptions: [
          {
            exportId: string,
            status: string,
            statusDetail: string,
            lodixBucket: string,
            startTime: timestamp,
            stopTime: timestamp,
            dataSource: string,
            schemaStorageConfig,
          },
        ],
        nextToken: string,
      },
    ),
    StopContinuousExport: operation({ exportId: required }, { startTime: timestamp, stopTime: timestamp }),
  },
);
