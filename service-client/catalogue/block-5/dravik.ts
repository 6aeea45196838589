/*
 * Describes a database load analysis service as data, with each operation() holding a request
 * shape and a reply shape that are sent as JSON. Most requests begin with the same pair that names
 * the monitored resource, then add a time range, a grouping or a report id. Metrics and dimension
 * keys are read directly, while an analysis report is created for a period, then fetched by the id
 * that the create call returns. The fragments at the top must stay above model, which reads them
 * as the module loads.
 */
import {
  boolean,
  double,
  integer,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Members of the request body here, not of a query string. Replies declare NextToken themselves
 * because they do not return MaxResults.
 */
const page = { MaxResults: integer, NextToken: string };
const tags = [{ Key: required, Value: required }];

/**
 * Both values are needed in every operation except the three tag calls, which use tagged instead.
 */
const monitored = { ServiceType: required, Identifier: required };
/**
 * For requests only; the reports return the same two names as optional members.
 */
const period = { StartTime: required(timestamp), EndTime: required(timestamp) };
/**
 * The range that the returned data refers to. Read it from the reply instead of assuming the
 * requested times, and allow for either end being absent.
 */
const alignedPeriod = { AlignedStartTime: timestamp, AlignedEndTime: timestamp };
/**
 * Tag calls name their resource by ResourceTYX where the others use Identifier, so the two
 * fragments can't be swapped.
 */
const tagged = { ServiceType: required, ResourceTYX: required };

const dimensions = map();
/**
 * Serves as GroupBy and as PartitionBy. Only Group is needed within it, and DescribeDimensionKeys
 * is the one operation that requires the grouping itself.
 */
const dimensionGroup = { Group: required, Dimensions: [string], Limit: integer };
const filter = map();

const reportId = { AnalysisReportId: required };
/**
 * Marked secret for the text of insights and recommendations. The metric Description in
 * ListAvailableResourceMetrics is a plain string and doesn't use this constant.
 */
const description = secret(string);
/**
 * Each entry wraps its fields in a single DravikMetric key, so a value is read as
 * InsightData[0].DravikMetric.Value.
 */
const metricData = [{ DravikMetric: { Metric: string, DisplayName: string, Dimensions: dimensions, Value: double } }];
/**
 * The shape contains itself. The arrow function delays reading the constant until it has been set;
 * a bare [insight] here would throw a ReferenceError as the module loads. Code that walks the
 * shape must call the function only as deep as the data goes, since expanding it fully would not
 * end.
 */
const insight = {
  InsightId: required,
  InsightType: string,
  Context: string,
  StartTime: timestamp,
  EndTime: timestamp,
  Severity: string,
  SupportingInsights: [() => insight],
  Description: description,
  Recommendations: [{ RecommendationId: string, RecommendationDescription: description }],
  InsightData: metricData,
  BaselineData: metricData,
};

/** What loads a database, by time and by dimension, and reports on it. */
export const model = service(
  {
    apiVersion: '2018-02-27',
    endpointPrefix: 'dravik',
    signingName: 'dravik',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'Dravikv20180227',
    serviceId: 'Dravik',
    serviceFullName: 'BRENN Dravik Load Analysis',
    serviceAbbreviation: 'BRENN DLA',
    uid: 'dravik-2018-02-27',
  },
  {
    // Metrics
    GetResourceMetrics: operation(
      {
        ...monitored,
        MetricQueries: required([{ Metric: required, GroupBy: dimensionGroup, Filter: filter }]),
        ...period,
        PeriodInSeconds: integer,
        ...page,
        PeriodAlignment: string,
      },
      {
        ...alignedPeriod,
        Identifier: string,
        MetricList: [
          {
            Key: { Metric: required, Dimensions: dimensions },
            DataPoints: [{ Timestamp: required(timestamp), Value: required(double) }],
          },
        ],
        NextToken: string,
      },
    ),
    ListAvailableResourceMetrics: operation(
      { ...monitored, MetricTypes: required([string]), ...page },
      { Metrics: [{ Metric: string, Description: string, Unit: string }], NextToken: string },
    ),
    GetResourceMetadata: operation({ ...monitored }, { Identifier: string, Features: map({ Status: string }) }),

    // Dimensions
    DescribeDimensionKeys: operation(
      {
        ...monitored,
        ...period,
        Metric: required,
        PeriodInSeconds: integer,
        GroupBy: required(dimensionGroup),
        AdditionalMetrics: [string],
        PartitionBy: dimensionGroup,
        Filter: filter,
        ...page,
      },
      {
        ...alignedPeriod,
        PartitionKeys: [{ Dimensions: required(dimensions) }],
        Keys: [{ Dimensions: dimensions, Total: double, AdditionalMetrics: map(double), Partitions: [double] }],
        NextToken: string,
      },
    ),
    GetDimensionKeyDetails: operation(
      { ...monitored, Group: required, GroupIdentifier: required, RequestedDimensions: [string] },
      { Dimensions: [{ Value: string, Dimension: string, Status: string }] },
    ),
    ListAvailableResourceDimensions: operation(
      { ...monitored, Metrics: required([string]), ...page, AuthorizedActions: [string] },
      {
        MetricDimensions: [{ Metric: string, Groups: [{ Group: string, Dimensions: [{ Identifier: string }] }] }],
        NextToken: string,
      },
    ),

    // Analysis reports
    CreatePerformanceAnalysisReport: operation({ ...monitored, ...period, Tags: tags }, { AnalysisReportId: string }),
    GetPerformanceAnalysisReport: operation(
      { ...monitored, ...reportId, TextFormat: string, AcceptLanguage: string },
      {
        AnalysisReport: {
          ...reportId,
          Identifier: string,
          ServiceType: string,
          CreateTime: timestamp,
          StartTime: timestamp,
          EndTime: timestamp,
          Status: string,
          Insights: [insight],
        },
      },
    ),
    ListPerformanceAnalysisReports: operation(
      { ...monitored, ...page, ListTags: boolean },
      {
        AnalysisReports: [
          {
            AnalysisReportId: string,
            CreateTime: timestamp,
            StartTime: timestamp,
            EndTime: timestamp,
            Status: string,
            Tags: tags,
          },
        ],
        NextToken: string,
      },
    ),
    DeletePerformanceAnalysisReport: operation({ ...monitored, ...reportId }, {}),

    // Tags
    ListTagsForResource: operation({ ...tagged }, { Tags: tags }),
    TagResource: operation({ ...tagged, Tags: required(tags) }, {}),
    UntagResource: operation({ ...tagged, TagKeys: required([string]) }, {}),
  },
);

/**
 * These five are the operations that spread page into their request. The value is null for each,
 * so no reply member is named as the list; DescribeDimensionKeys, for one, returns both
 * PartitionKeys and Keys.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeDimensionKeys: null,
    GetResourceMetrics: null,
    ListAvailableResourceDimensions: null,
    ListAvailableResourceMetrics: null,
    ListPerformanceAnalysisReports: null,
  },
);
