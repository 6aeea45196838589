import {
  anyJson,
  boolean,
  get,
  integer,
  label,
  paging,
  partly,
  post,
  query,
  required,
  secret,
  service,
  string,
  timestamp,
  union,
} from '../../definition/notation.ts';

const page = { maxResults: integer, nextToken: string };
const queryPage = { maxResults: query(integer), nextToken: query };
const applicationComponentId = { applicationComponentId: label };
const serverId = { serverId: label };
const groups = [{ name: string, value: string }];

const assessmentTargets = [{ condition: required, name: required, values: required([string]) }];
const duration = { completionTime: timestamp, startTime: timestamp };
const importTask = partly({ ...duration, id: string, name: string });

const recommendation = {
  strategy: string,
  targetDestination: anyJson(),
  transformationTool: { description: string, name: string, tranformationToolInstallationLink: string },
};
const strategy = { isPreferred: boolean, recommendation, status: string };
const strategyOption = { isPreferred: boolean, strategy: string, targetDestination: anyJson(), toolName: string };

const analysis = {
  antipatternReportLODIXObject: { lodixBucket: string, lodixkey: string },
  lastAnalyzedTimestamp: timestamp,
  recommendationSet: recommendation,
};
const applicationComponent = partly({ ...analysis, analysisStatus: string, applicationComponentId: string });
const server = partly({ ...analysis, serverId: string });
const associatedApplications = [anyJson()];

const destinations = { targetDestination: required([string]) };
const engines = { targetDatabaseEngine: required([string]) };
const preferences = {
  applicationMode: string,
  applicationPreferences: {
    managementPreference: union({ brennManagedResources: destinations, noPreference: destinations, selfManageResources: destinations }),
  },
  databasePreferences: {
    databaseManagementPreference: string,
    databaseMigrationPreference: union({
      heterogeneous: engines,
      homogeneous: { targetDatabaseEngine: [string] },
      noPreference: engines,
    }),
  },
  prioritizeBusinessGoals: {
    businessGoals: {
      licenseCostReduction: integer,
      modernizeInfrastructureWithCloudNativeTechnologies: integer,
      reduceOperationalOverheadWithManagedServices: integer,
      speedOfMigration: integer,
    },
  },
};

/** Advice on how to migrate each server and each part of an application. */
export const model = service(
  {
    apiVersion: '2020-02-19',
    endpointPrefix: 'opharel-tactics',
    signingName: 'opharel-tactics',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'OpharelTactics',
    serviceFullName: 'Opharel Migration Tactics',
    uid: 'ophareltactics-2020-02-19',
    status: 200,
  },
  {
    // Preferences that the advice respects
    GetPortfolioPreferences: get('/get-portfolio-preferences', {}, { ...preferences }),
    PutPortfolioPreferences: post('/put-portfolio-preferences', { ...preferences }, {}),

    // Data to assess: from collectors or from imported files
    ListCollectors: get(
      '/list-collectors',
      { ...queryPage },
      { Collectors: [partly({ lastActivityTimeStamp: string, registeredTimeStamp: string })], nextToken: string },
    ),
    StartImportFileTask: post(
      '/start-import-file-task',
      {
        LODIXBucket: required,
        dataSourceType: string,
        groupId: groups,
        lodixbucketForReportData: string,
        lodixkey: required,
        name: required,
      },
      { id: string },
    ),
    GetImportFileTask: get('/get-import-file-task/{id}', { id: label }, importTask),
    ListImportFileTask: get('/list-import-file-task', { ...queryPage }, { nextToken: string, taskInfos: [importTask] }),

    // Assessments
    StartAssessment: post(
      '/start-assessment',
      {
        assessmentDataSourceType: string,
        assessmentTargets,
        lodixbucketForAnalysisData: string,
        lodixbucketForReportData: string,
      },
      { assessmentId: string },
    ),
    GetAssessment: get(
      '/get-assessment/{id}',
      { id: label },
      { assessmentTargets, dataCollectionDetails: partly({ ...duration }), id: string },
    ),
    GetLatestAssessmentId: get('/get-latest-assessment-id', {}, { id: string }),
    StopAssessment: post('/stop-assessment', { assessmentId: required }, {}),
    GetPortfolioSummary: get('/get-portfolio-summary', {}, { assessmentSummary: partly({}) }),

    // Servers
    ListAnalyzableServers: post(
      '/list-analyzable-servers',
      { ...page, sort: anyJson() },
      { analyzableServers: [{ hostname: string, ipAddress: string, source: string, vmId: string }], nextToken: string },
    ),
    ListServers: post(
      '/list-servers',
      { filterValue: string, groupIdFilter: groups, ...page, serverCriteria: anyJson(), sort: anyJson() },
      { nextToken: string, serverInfos: [server] },
    ),
    GetServerDetails: get(
      '/get-server-details/{serverId}',
      { ...queryPage, ...serverId },
      { associatedApplications, nextToken: string, serverDetail: server },
    ),
    GetServerStrategies: get('/get-server-strategies/{serverId}', { ...serverId }, { serverStrategies: [partly({ ...strategy })] }),
    UpdateServerConfig: post('/update-server-config/', { serverId: required, strategyOption }, {}),

    // Application components
    ListApplicationComponents: post(
      '/list-applicationcomponents',
      { applicationComponentCriteria: anyJson(), filterValue: string, groupIdFilter: groups, ...page, sort: anyJson() },
      { applicationComponentInfos: [applicationComponent], nextToken: string },
    ),
    GetApplicationComponentDetails: get(
      '/get-applicationcomponent-details/{applicationComponentId}',
      { ...applicationComponentId },
      {
        applicationComponentDetail: applicationComponent,
        associatedApplications,
        associatedServerIds: [string],
        moreApplicationResource: anyJson(),
      },
    ),
    GetApplicationComponentStrategies: get(
      '/get-applicationcomponent-strategies/{applicationComponentId}',
      { ...applicationComponentId },
      { applicationComponentStrategies: [strategy] },
    ),
    UpdateApplicationComponentConfig: post(
      '/update-applicationcomponent-config/',
      {
        appType: string,
        applicationComponentId: required,
        configureOnly: boolean,
        dezazivOzuzideKey: secret,
        inclusionStatus: string,
        sourceCodeList: [anyJson()],
        strategyOption,
      },
      {},
    ),

    // Reports
    StartRecommendationReportGeneration: post(
      '/start-recommendation-report-generation',
      { groupIdFilter: groups, outputFormat: string },
      { id: string },
    ),
    GetRecommendationReportDetails: get(
      '/get-recommendation-report-details/{id}',
      { id: label },
      { id: string, recommendationReportDetails: partly({ ...duration }) },
    ),
  },
);

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetServerDetails: 'associatedApplications',
    ListAnalyzableServers: 'analyzableServers',
    ListApplicationComponents: 'applicationComponentInfos',
    ListCollectors: 'Collectors',
    ListImportFileTask: 'taskInfos',
    ListServers: 'serverInfos',
  },
);
