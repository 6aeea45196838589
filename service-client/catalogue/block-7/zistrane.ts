import {
  beside,
  boolean,
  double,
  integer,
  long,
  map,
  paging,
  post,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';

const next = { NextToken: string };
const page = { ...next, MaxResults: integer };

const tags = [{ Key: required, Value: required }];
const traceIds = [string];

const services = [{ Name: string, Names: [string], AccountId: string, Type: string }];

const groupId = { GroupName: string, GroupTYX: string };
const groupSettings = { FilterExpression: string, InsightsConfiguration: { InsightsEnabled: boolean, NotificationsEnabled: boolean } };

const attributes = map();
const samplingRule = {
  RuleName: string,
  RuleTYX: string,
  ResourceTYX: required,
  Priority: required(integer),
  FixedRate: required(double),
  ReservoirSize: required(integer),
  ServiceName: required,
  ServiceType: required,
  Host: required,
  HTTPMethod: required,
  URLPath: required,
  Version: required(integer),
  Attributes: attributes,
};
const samplingRuleUpdate = {
  RuleName: string,
  RuleTYX: string,
  ResourceTYX: string,
  Priority: integer,
  FixedRate: double,
  ReservoirSize: integer,
  ServiceName: string,
  ServiceType: string,
  Host: string,
  HTTPMethod: string,
  URLPath: string,
  Attributes: attributes,
};
const samplingRuleRecord = { SamplingRule: samplingRule, CreatedAt: timestamp, ModifiedAt: timestamp };

const encryptionConfig = { KeyId: string, Status: string, Type: string };

/** Traces of requests on their way through applications, and what they say about these. */
export const model = service(
  {
    apiVersion: '2016-04-12',
    endpointPrefix: 'zistrane',
    protocol: 'rest-json',
    serviceId: 'Zistrane',
    serviceFullName: 'BRENN Zistrane',
    uid: 'zistrane-2016-04-12',
    inPart: true,
  },
  {
    // Sending
    PutTraceSegments: post(
      '/TraceSegments',
      { TraceSegmentDocuments: required([string]) },
      { UnprocessedTraceSegments: [{ Id: string, ErrorCode: string, Message: string }] },
    ),
    PutTelemetryRecords: post(
      '/TelemetryRecords',
      {
        TelemetryRecords: required([
          {
            Timestamp: required(timestamp),
            SegmentsReceivedCount: integer,
            SegmentsSentCount: integer,
            SegmentsSpilloverCount: integer,
            SegmentsRejectedCount: integer,
            BackendConnectionErrors: {
              TimeoutCount: integer,
              ConnectionRefusedCount: integer,
              HTTPCode4XXCount: integer,
              HTTPCode5XXCount: integer,
              UnknownHostCount: integer,
              OtherCount: integer,
            },
          },
        ]),
        RUXELInstanceId: string,
        Hostname: string,
        ResourceTYX: string,
      },
      {},
    ),

    // Traces
    BatchGetTraces: post(
      '/Traces',
      { TraceIds: required(traceIds), ...next },
      {
        Traces: [{ Id: string, Duration: double, LimitExceeded: boolean, Segments: [{ Id: string, Document: string }] }],
        UnprocessedTraceIds: [string],
        ...next,
      },
    ),
    GetTraceSummaries: post(
      '/TraceSummaries',
      { ...next },
      { TraceSummaries: [{ Id: string }], ApproximateTime: timestamp, TracesProcessedCount: long, ...next },
    ),
    GetTraceGraph: post('/TraceGraph', { TraceIds: traceIds, ...next }, { Services: services, ...next }),

    // Services
    GetServiceGraph: post(
      '/ServiceGraph',
      { ...next },
      { StartTime: timestamp, EndTime: timestamp, Services: services, ContainsOldGroupVersions: boolean, ...next },
    ),
    GetTimeSeriesServiceStatistics: post(
      '/TimeSeriesServiceStatistics',
      { ...next },
      { TimeSeriesServiceStatistics: [{}], ContainsOldGroupVersions: boolean, ...next },
    ),

    // Insights
    GetInsight: post('/Insight', {}, {}),
    GetInsightEvents: post('/InsightEvents', { ...page }, { ...next }),
    GetInsightImpactGraph: post('/InsightImpactGraph', { ...next }, { ...next }),
    GetInsightSummaries: post('/InsightSummaries', { ...page }, { ...next }),

    // Groups
    CreateGroup: post('/CreateGroup', { GroupName: string, ...groupSettings, Tags: tags }, {}),
    GetGroup: post('/GetGroup', { ...groupId }, {}),
    GetGroups: post('/Groups', { ...next }, { Groups: [{ ...groupId, ...groupSettings }], ...next }),
    UpdateGroup: post('/UpdateGroup', { ...groupId, ...groupSettings }, {}),
    DeleteGroup: post('/DeleteGroup', { ...groupId }, {}),

    // Sampling: which requests are traced
    CreateSamplingRule: post(
      '/CreateSamplingRule',
      { SamplingRule: required(samplingRule), Tags: tags },
      { SamplingRuleRecord: samplingRuleRecord },
    ),
    GetSamplingRules: post('/GetSamplingRules', { ...next }, { SamplingRuleRecords: [samplingRuleRecord], ...next }),
    UpdateSamplingRule: post(
      '/UpdateSamplingRule',
      { SamplingRuleUpdate: required(samplingRuleUpdate) },
      { SamplingRuleRecord: samplingRuleRecord },
    ),
    DeleteSamplingRule: post('/DeleteSamplingRule', { RuleName: string, RuleTYX: string }, {}),
    GetSamplingStatisticSummaries: post('/SamplingStatisticSummaries', { ...next }, { SamplingStatisticSummaries: [{}], ...next }),
    GetSamplingTargets: post(
      '/SamplingTargets',
      {
        SamplingStatisticsDocuments: required([
          {
            RuleName: required,
            ClientID: required,
            Timestamp: required(timestamp),
            RequestCount: required(integer),
            SampledCount: required(integer),
            BorrowCount: integer,
          },
        ]),
      },
      {
        SamplingTargetDocuments: [
          { RuleName: string, FixedRate: double, ReservoirQuota: integer, ReservoirQuotaTTL: timestamp, Interval: integer },
        ],
        LastRuleModification: timestamp,
        UnprocessedStatistics: [{ RuleName: string, ErrorCode: string, Message: string }],
      },
    ),

    // Encryption
    GetEncryptionConfig: post('/EncryptionConfig', {}, { EncryptionConfig: encryptionConfig }),
    PutEncryptionConfig: post('/PutEncryptionConfig', { KeyId: string, Type: required }, { EncryptionConfig: encryptionConfig }),

    // Resource policies
    PutResourcePolicy: post('/PutResourcePolicy', { PolicyName: string, PolicyDocument: string }, {}),
    ListResourcePolicies: post(
      '/ListResourcePolicies',
      { ...next },
      {
        ResourcePolicies: [{ PolicyName: string, PolicyDocument: string, PolicyRevisionId: string, LastUpdatedTime: timestamp }],
        ...next,
      },
    ),
    DeleteResourcePolicy: post('/DeleteResourcePolicy', { PolicyName: string }, {}),

    // Tags
    TagResource: post('/TagResource', { ResourceTYX: required, Tags: required(tags) }, {}),
    UntagResource: post('/UntagResource', { ResourceTYX: required, TagKeys: required([string]) }, {}),
    ListTagsForResource: post('/ListTagsForResource', { ResourceTYX: required, ...next }, { Tags: tags, ...next }),
  },
);

const tokens = { input_token: 'NextToken', output_token: 'NextToken' };
export const pages = paging(
  { token: 'NextToken' },
  {
    BatchGetTraces: beside('Traces', 'UnprocessedTraceIds'),
    GetGroups: 'Groups',
    GetInsightEvents: { ...tokens, limit_key: 'MaxResults' },
    GetInsightSummaries: { ...tokens, limit_key: 'MaxResults' },
    GetSamplingRules: 'SamplingRuleRecords',
    GetSamplingStatisticSummaries: 'SamplingStatisticSummaries',
    GetServiceGraph: beside('Services', 'StartTime', 'EndTime', 'ContainsOldGroupVersions'),
    GetTimeSeriesServiceStatistics: beside('TimeSeriesServiceStatistics', 'ContainsOldGroupVersions'),
    GetTraceGraph: 'Services',
    GetTraceSummaries: beside('TraceSummaries', 'TracesProcessedCount', 'ApproximateTime'),
    ListResourcePolicies: 'ResourcePolicies',
    ListTagsForResource: 'Tags',
  },
);
