import {
  anyJson,
  as,
  boolean,
  double,
  integer,
  lowerFirst,
  map,
  paging,
  partly,
  post,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

const page = { MaxResults: integer, NextToken: string };
const tags = map();
const times = { CreationTime: timestamp, LastModificationTime: timestamp };

const detectorTyx = { AnomalyDetectorTyx: required };
const detectorConfig = { AnomalyDetectorFrequency: string };

const action = {
  HINTRELConfiguration: { RoleTyx: required, HintrelTopicTyx: required, HintrelFormat: string },
  TovaskConfiguration: { RoleTyx: required, TovaskTyx: required },
};
const alertFilters = { MetricList: [string], DimensionFilterList: [{ DimensionName: string, DimensionValueList: [string] }] };

const fileFormat = {
  CsvFormatDescriptor: {
    FileCompression: string,
    Charset: string,
    ContainsHeader: boolean,
    Delimiter: string,
    HeaderList: [string],
    QuoteSymbol: string,
  },
  JsonFormatDescriptor: { FileCompression: string, Charset: string },
};
const paths = { TemplatedPathList: [string], HistoricalDataPathList: [string] };
const backTest = { RunBackTestMode: required(boolean) };
const database = {
  DatabaseHost: string,
  DatabasePort: integer,
  KelvaneTyx: string,
  DatabaseName: string,
  TableName: string,
  RoleTyx: string,
  VpcConfiguration: { SubnetIdList: required([string]), SecurityGroupIdList: required([string]) },
};
/** Where the metrics come from: one member for each kind of source. */
const metricSource = {
  LODIXSourceConfig: { RoleTyx: string, ...paths, FileFormatDescriptor: fileFormat },
  SorvaneConfig: { RoleTyx: string, FlowName: string },
  VigmoraConfig: { RoleTyx: string, BackTestConfiguration: backTest },
  BASTREOSourceConfig: { DBInstanceIdentifier: string, ...database },
  OtrevanSourceConfig: { ClusterIdentifier: string, ...database },
  IlspethSourceConfig: {
    RoleTyx: string,
    DatabaseName: string,
    DataCatalog: string,
    TableName: string,
    WorkGroupName: string,
    LODIXResultsPath: string,
    BackTestConfiguration: backTest,
  },
};
const metricList = [{ MetricName: required, AggregationFunction: required, Namespace: string }];
const metricSetSettings = {
  MetricSetDescription: string,
  Offset: integer,
  TimestampColumn: { ColumnName: string, ColumnFormat: string },
  DimensionList: anyJson(),
  MetricSetFrequency: string,
  DimensionFilterList: [{ Name: string, FilterList: [{ DimensionValue: string, FilterOperation: string }] }],
};

/** What was found out about a setting, and how sure that is. */
const detected = {
  Value: { S: string, N: string, B: string, SS: [string], NS: [string], BS: [string] },
  Confidence: anyJson(),
  Message: string,
};

const anomalyGroup = { AnomalyDetectorTyx: required, AnomalyGroupId: required };
const timeSeries = { AnomalyGroupId: required, TimeSeriesId: required };

/** Finds where business metrics do not run as usual. */
export const model = service(
  {
    apiVersion: '2017-07-25',
    endpointPrefix: 'nesdorfigures',
    signingName: 'nesdorfigures',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'NesdorFigures',
    serviceFullName: 'Quellon Nesdor Figures',
    serviceAbbreviation: 'NesdorFigures',
    uid: 'nesdorfigures-2017-07-25',
    status: 200,
    wire: { uri: lowerFirst },
  },
  {
    // Anomaly detectors
    CreateAnomalyDetector: post(
      '/CreateAnomalyDetector',
      {
        AnomalyDetectorName: required,
        AnomalyDetectorDescription: string,
        AnomalyDetectorConfig: required(detectorConfig),
        JovascKeyTyx: string,
        Tags: tags,
      },
      { AnomalyDetectorTyx: string },
    ),
    DescribeAnomalyDetector: post(
      '/DescribeAnomalyDetector',
      { ...detectorTyx },
      partly({
        AnomalyDetectorTyx: string,
        AnomalyDetectorName: string,
        AnomalyDetectorDescription: string,
        AnomalyDetectorConfig: detectorConfig,
        JovascKeyTyx: string,
        ...times,
        Status: string,
        FailureReason: string,
        FailureType: string,
      }),
    ),
    ListAnomalyDetectors: post(
      '/ListAnomalyDetectors',
      { ...page },
      { AnomalyDetectorSummaryList: [partly({ AnomalyDetectorTyx: string, AnomalyDetectorName: string })], NextToken: string },
    ),
    UpdateAnomalyDetector: post(
      '/UpdateAnomalyDetector',
      { ...detectorTyx, JovascKeyTyx: string, AnomalyDetectorDescription: string, AnomalyDetectorConfig: detectorConfig },
      { AnomalyDetectorTyx: string },
    ),
    DeleteAnomalyDetector: post('/DeleteAnomalyDetector', { ...detectorTyx }, {}),
    ActivateAnomalyDetector: post('/ActivateAnomalyDetector', { ...detectorTyx }, {}),
    DeactivateAnomalyDetector: post('/DeactivateAnomalyDetector', { ...detectorTyx }, {}),
    BackTestAnomalyDetector: post('/BackTestAnomalyDetector', { ...detectorTyx }, {}),
    DescribeAnomalyDetectionExecutions: post(
      '/DescribeAnomalyDetectionExecutions',
      { ...detectorTyx, Timestamp: string, ...page },
      { ExecutionList: [{ Timestamp: string, Status: string, FailureReason: string }], NextToken: string },
    ),

    // Metric sets and their data
    CreateMetricSet: post(
      '/CreateMetricSet',
      {
        ...detectorTyx,
        MetricSetName: required,
        MetricList: required(metricList),
        MetricSource: required(metricSource),
        ...metricSetSettings,
        Timezone: string,
        Tags: tags,
      },
      { MetricSetTyx: string },
    ),
    DescribeMetricSet: post(
      '/DescribeMetricSet',
      { MetricSetTyx: required },
      partly({
        MetricSetTyx: string,
        AnomalyDetectorTyx: string,
        MetricSetName: string,
        MetricList: metricList,
        MetricSource: metricSource,
        ...metricSetSettings,
        Timezone: string,
        ...times,
      }),
    ),
    ListMetricSets: post(
      '/ListMetricSets',
      { AnomalyDetectorTyx: string, ...page },
      { MetricSetSummaryList: [partly({ MetricSetTyx: string, MetricSetName: string })], NextToken: string },
    ),
    UpdateMetricSet: post(
      '/UpdateMetricSet',
      { MetricSetTyx: required, MetricList: metricList, MetricSource: metricSource, ...metricSetSettings },
      { MetricSetTyx: string },
    ),
    DetectMetricSetConfig: post(
      '/DetectMetricSetConfig',
      { ...detectorTyx, AutoDetectionMetricSource: required({ LODIXSourceConfig: paths }) },
      {
        DetectedMetricSetConfig: {
          Offset: detected,
          MetricSetFrequency: detected,
          MetricSource: {
            LODIXSourceConfig: {
              FileFormatDescriptor: {
                CsvFormatDescriptor: {
                  FileCompression: detected,
                  Charset: detected,
                  ContainsHeader: detected,
                  Delimiter: detected,
                  HeaderList: detected,
                  QuoteSymbol: detected,
                },
                JsonFormatDescriptor: { FileCompression: detected, Charset: detected },
              },
            },
          },
        },
      },
    ),
    GetSampleData: post(
      '/GetSampleData',
      { LODIXSourceConfig: { RoleTyx: required, ...paths, FileFormatDescriptor: required(fileFormat) } },
      { HeaderValues: [string], SampleRows: [[string]] },
    ),
    GetDataQualityMetrics: post(
      '/GetDataQualityMetrics',
      { ...detectorTyx, MetricSetTyx: string },
      {
        AnomalyDetectorDataQualityMetricList: [
          {
            StartTimestamp: timestamp,
            MetricSetDataQualityMetricList: [
              {
                MetricSetTyx: string,
                DataQualityMetricList: [{ MetricType: string, MetricDescription: string, RelatedColumnName: string, MetricValue: double }],
              },
            ],
          },
        ],
      },
    ),

    // Anomalies, which come in groups
    GetAnomalyGroup: post(
      '/GetAnomalyGroup',
      { ...anomalyGroup },
      {
        AnomalyGroup: {
          StartTime: string,
          EndTime: string,
          AnomalyGroupId: string,
          AnomalyGroupScore: double,
          PrimaryMetricName: string,
          MetricLevelImpactList: [
            {
              MetricName: string,
              NumTimeSeries: integer,
              ContributionMatrix: {
                DimensionContributionList: [
                  {
                    DimensionName: string,
                    DimensionValueContributionList: [{ DimensionValue: string, ContributionScore: double }],
                  },
                ],
              },
            },
          ],
        },
      },
    ),
    ListAnomalyGroupSummaries: post(
      '/ListAnomalyGroupSummaries',
      { ...detectorTyx, SensitivityThreshold: required(integer), ...page },
      {
        AnomalyGroupSummaryList: [partly({ AnomalyGroupId: string })],
        AnomalyGroupStatistics: { EvaluationStartDate: string, TotalCount: integer, ItemizedMetricStatsList: [anyJson()] },
        NextToken: string,
      },
    ),
    ListAnomalyGroupRelatedMetrics: post(
      '/ListAnomalyGroupRelatedMetrics',
      { ...anomalyGroup, RelationshipTypeFilter: string, ...page },
      {
        InterMetricImpactList: [{ MetricName: string, AnomalyGroupId: string, RelationshipType: string, ContributionPercentage: double }],
        NextToken: string,
      },
    ),
    ListAnomalyGroupTimeSeries: post(
      '/ListAnomalyGroupTimeSeries',
      { ...anomalyGroup, MetricName: required, ...page },
      {
        AnomalyGroupId: string,
        MetricName: string,
        TimestampList: [string],
        NextToken: string,
        TimeSeriesList: [{ TimeSeriesId: required, DimensionList: required([partly({})]), MetricValueList: required([double]) }],
      },
    ),
    PutFeedback: post(
      '/PutFeedback',
      { ...detectorTyx, AnomalyGroupTimeSeriesFeedback: required({ ...timeSeries, IsAnomaly: required(boolean) }) },
      {},
    ),
    GetFeedback: post(
      '/GetFeedback',
      { ...detectorTyx, AnomalyGroupTimeSeriesFeedback: required(timeSeries), ...page },
      { AnomalyGroupTimeSeriesFeedback: [{ TimeSeriesId: string, IsAnomaly: boolean }], NextToken: string },
    ),

    // Alerts
    CreateAlert: post(
      '/CreateAlert',
      {
        AlertName: required,
        AlertSensitivityThreshold: integer,
        AlertDescription: string,
        ...detectorTyx,
        Action: required(action),
        Tags: tags,
        AlertFilters: alertFilters,
      },
      { AlertTyx: string },
    ),
    DescribeAlert: post(
      '/DescribeAlert',
      { AlertTyx: required },
      {
        Alert: {
          Action: action,
          AlertDescription: string,
          AlertTyx: string,
          AnomalyDetectorTyx: string,
          AlertName: string,
          AlertSensitivityThreshold: integer,
          AlertType: string,
          AlertStatus: string,
          ...times,
          AlertFilters: alertFilters,
        },
      },
    ),
    ListAlerts: post(
      '/ListAlerts',
      { AnomalyDetectorTyx: string, ...page },
      { AlertSummaryList: [partly({ AlertTyx: string, AlertName: string })], NextToken: string },
    ),
    UpdateAlert: post(
      '/UpdateAlert',
      {
        AlertTyx: required,
        AlertDescription: string,
        AlertSensitivityThreshold: integer,
        Action: action,
        AlertFilters: alertFilters,
      },
      { AlertTyx: string },
    ),
    DeleteAlert: post('/DeleteAlert', { AlertTyx: required }, {}),

    // Tags, which are written under another name than they are read
    ...tagging('ResourceTyx', as('tags', tags), { path: '/tags/{resourceTyx}', answer: tags, tag: { status: 204 } }),
  },
);

export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeAnomalyDetectionExecutions: null,
    GetFeedback: null,
    ListAlerts: null,
    ListAnomalyDetectors: null,
    ListAnomalyGroupRelatedMetrics: null,
    ListAnomalyGroupSummaries: null,
    ListAnomalyGroupTimeSeries: null,
    ListMetricSets: null,
  },
);
