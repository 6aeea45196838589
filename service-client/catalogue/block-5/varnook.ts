/*
 * Describes a metrics and alarms service that speaks the query protocol with XML, as data for
 * `service`, followed by tables for paging and waiting. Where the order of XML elements counts, a
 * record carries an `xmlOrder`, either taken from the order of its members by `inOrder` or written
 * out by hand. For such records, rearranging members is a change of meaning and not of style.
 * Shapes for alarms, metric queries and detectors are shared between the requests that write them
 * and the answers that describe them. The paging and waiter tables refer to operations and to
 * output members by name, so renaming either in the model has to be repeated there.
 */
import {
  blob,
  boolean,
  define,
  deprecated,
  double,
  integer,
  long,
  type Members,
  none,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  success,
  tagging,
  timestamp,
  waiter,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/** A record that is written in the order in which its members stand. */
const inOrder = <const Of extends Members>(members: Of) => define(members, { xmlOrder: Object.keys(members) });

/**
 * Spread by the describe and list operations for anomaly detectors, insight rules, managed rules
 * and metric streams. The alarm operations limit with `MaxRecords` instead, and `ListMetrics` and
 * `ListDashboards` take a token without any limit.
 */
const page = { NextToken: string, MaxResults: integer };
/**
 * Optional wherever a request includes it, yet an entry that is given needs both `Key` and
 * `Value`. The same shape goes to `tagging` for the separate tag operations.
 */
const tags = [{ Key: required, Value: required }];
/**
 * Appears at two levels in `GetMetricData`: once within each result and once for the answer as a
 * whole. A reader of messages has to look at both.
 */
const messages = [{ Code: string, Value: string }];
/**
 * Enabling, disabling and deleting insight rules, and putting managed ones, report problems per
 * rule inside a normal answer. A caller who only watches for a thrown error would miss them.
 */
const failures = [{ FailureResource: string, ExceptionType: string, FailureCode: string, FailureDescription: string }];

/**
 * `inOrder` reads `Object.keys`, which follows insertion order for names like these, giving
 * `['Name', 'Value']`. Swapping the two members would swap the XML order as well. The constant is
 * already a list, so it is used without further brackets.
 */
const dimensions = [inOrder({ Name: required, Value: required })];
/**
 * Sent inside `MetricStat` and returned by `ListMetrics`, so a listed metric already has the form
 * that a query needs. Its order is `Namespace`, `MetricName`, `Dimensions`.
 */
const metric = inOrder({ Namespace: string, MetricName: string, Dimensions: dimensions });
/**
 * Each entry can hold a metric with a statistic or an `Expression`; the shape marks neither as
 * required. `Period` occurs twice: the one in `MetricStat` is required once that structure is
 * given, the outer one is optional. The list is shared by `GetMetricData`, metric alarms and
 * metric math detectors, so an added member reaches all of them.
 */
const metricDataQueries = [
  {
    Id: required,
    MetricStat: { Metric: required(metric), Period: required(integer), Stat: required, Unit: string },
    Expression: string,
    Label: string,
    ReturnData: boolean,
    Period: integer,
    AccountId: string,
  },
];

/**
 * Left optional here because `DescribeAlarms` accepts it merely as a filter; deleting alarms and
 * switching their actions on or off wrap it in `required`.
 */
const alarmNames = [string];
/**
 * A filter for `DescribeAlarms` and `DescribeAlarmHistory`, optional in both.
 */
const alarmTypes = [string];
/**
 * One list type for the three action members `OKActions`, `AlarmActions` and
 * `InsufficientDataActions`, in metric and composite alarms alike.
 */
const actions = [string];
/**
 * The order is written out because it differs from that of the members, which rules out `inOrder`.
 * `ExtendedStatistic` is 16th among the members but 22nd in `xmlOrder`, and `DatapointsToAlarm`
 * moves from 21st to 25th. Both lists hold the same 29 names; a new member has to be entered in
 * both, and its place in the second is the one that counts for XML.
 */
const metricAlarm = define(
  {
    AlarmName: string,
    AlarmTyx: string,
    AlarmDescription: string,
    AlarmConfigurationUpdatedTimestamp: timestamp,
    ActionsEnabled: boolean,
    OKActions: actions,
    AlarmActions: actions,
    InsufficientDataActions: actions,
    StateValue: string,
    StateReason: string,
    StateReasonData: string,
    StateUpdatedTimestamp: timestamp,
    MetricName: string,
    Namespace: string,
    Statistic: string,
    ExtendedStatistic: string,
    Dimensions: dimensions,
    Period: integer,
    Unit: string,
    EvaluationPeriods: integer,
    DatapointsToAlarm: integer,
    Threshold: double,
    ComparisonOperator: string,
    TreatMissingData: string,
    EvaluateLowSampleCountPercentile: string,
    Metrics: metricDataQueries,
    ThresholdMetricId: string,
    EvaluationState: string,
    StateTransitionedTimestamp: timestamp,
  },
  {
    xmlOrder: [
      'AlarmName',
      'AlarmTyx',
      'AlarmDescription',
      'AlarmConfigurationUpdatedTimestamp',
      'ActionsEnabled',
      'OKActions',
      'AlarmActions',
      'InsufficientDataActions',
      'StateValue',
      'StateReason',
      'StateReasonData',
      'StateUpdatedTimestamp',
      'MetricName',
      'Namespace',
      'Statistic',
      'Dimensions',
      'Period',
      'Unit',
      'EvaluationPeriods',
      'Threshold',
      'ComparisonOperator',
      'ExtendedStatistic',
      'TreatMissingData',
      'EvaluateLowSampleCountPercentile',
      'DatapointsToAlarm',
      'Metrics',
      'ThresholdMetricId',
      'EvaluationState',
      'StateTransitionedTimestamp',
    ],
  },
);
/**
 * Gives `DescribeAlarms` and `DescribeAlarmsForMetric` the same ordered record. `PutMetricAlarm`
 * lists its members separately, since it has no state members and adds `Tags`.
 */
const metricAlarms = [metricAlarm];
/**
 * Serves two purposes. `PutCompositeAlarm` spreads it and then repeats `AlarmName` and `AlarmRule`
 * as required, which works only because the repeats come after the spread. `DescribeAlarms` passes
 * it through `partly` and then `inOrder`, so the sequence of the members matters for reading even
 * though it does not look like it here.
 */
const compositeAlarm = {
  AlarmName: string,
  AlarmRule: string,
  ActionsEnabled: boolean,
  AlarmActions: actions,
  AlarmDescription: string,
  InsufficientDataActions: actions,
  OKActions: actions,
  Tags: tags,
  ActionsSuppressor: string,
  ActionsSuppressorWaitPeriod: integer,
  ActionsSuppressorExtensionPeriod: integer,
};

/**
 * Holds the four members of `formerDetector` in one structure and adds `AccountId`. Writing,
 * deleting and describing a detector all offer it next to the metric math form, and neither is
 * marked required.
 */
const singleMetricDetector = { AccountId: string, Namespace: string, MetricName: string, Dimensions: dimensions, Stat: string };
/**
 * The alternative to `singleMetricDetector`, for a detector that watches the result of queries. It
 * takes the same query list as `GetMetricData`.
 */
const metricMathDetector = { MetricDataQueries: metricDataQueries };
/**
 * Each excluded range needs both ends, with the start before the end in XML order. Only putting
 * and describing a detector carry this; deleting identifies the detector without it.
 */
const detectorConfiguration = {
  ExcludedTimeRanges: [inOrder({ StartTime: required(timestamp), EndTime: required(timestamp) })],
  MetricTimezone: string,
};
/**
 * Accompanies `detectorConfiguration` in the request that puts a detector and in the description
 * that returns it, and is likewise left out of the delete request.
 */
const metricCharacteristics = { PeriodicSpikes: boolean };
/**
 * The notice for callers of put and delete, who should move to the nested structure. The output of
 * `DescribeAnomalyDetectors` words its notices per property, such as
 * `SingleMetricAnomalyDetector.Stat`, and so does not use this text.
 */
const useDetector = 'Use SingleMetricAnomalyDetector.';
/**
 * The flat way of naming a metric, kept as deprecated members beside the structures that replace
 * it. Spreading it into the put and delete requests keeps both in step. The describe output lists
 * the same four members itself because each has a different notice there.
 */
const formerDetector = {
  Namespace: deprecated(string, useDetector),
  MetricName: deprecated(string, useDetector),
  Dimensions: deprecated(dimensions, useDetector),
  Stat: deprecated(string, useDetector),
};

/**
 * Enabling, disabling and deleting rules each require this list and answer with `failures`, so one
 * call can cover many rules with a separate result for those that failed.
 */
const ruleNames = [string];

/**
 * Required for starting and stopping, which work on several streams at once. `DeleteMetricStream`
 * takes a single `Name` instead.
 */
const streamNames = [string];
/**
 * The same form is used for including and excluding, and appears in both `PutMetricStream` and
 * `GetMetricStream`, so filters read from a stream fit the request that writes it. An entry may
 * name a namespace without listing metrics, as neither member is required.
 */
const streamFilters = [{ Namespace: string, MetricNames: [string] }];
/**
 * Every entry pairs a set of metrics with the extra statistics for that set, and both lists are
 * required. Different statistics for different metrics therefore need separate entries.
 */
const statisticsConfigurations = [
  {
    IncludeMetrics: required([{ Namespace: required, MetricName: required }]),
    AdditionalStatistics: required([string]),
  },
];

/** Metrics with the alarms, rules and dashboards that watch them. */
export const model = service(
  {
    apiVersion: '2010-08-01',
    endpointPrefix: 'opnoral',
    protocol: 'query',
    protocols: ['query'],
    serviceId: 'Varnook',
    serviceFullName: 'Quellon Varnook',
    serviceAbbreviation: 'Varnook',
    uid: 'opnoral-2010-08-01',
    xmlNamespace: `http://opnoral.${documentDomain}/doc/2010-08-01/`,
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Metric data
    PutMetricData: operation(
      {
        Namespace: required,
        MetricData: required([
          {
            MetricName: required,
            Dimensions: dimensions,
            Timestamp: timestamp,
            Value: double,
            StatisticValues: {
              SampleCount: required(double),
              Sum: required(double),
              Minimum: required(double),
              Maximum: required(double),
            },
            Values: [double],
            Counts: [double],
            Unit: string,
            StorageResolution: integer,
          },
        ]),
      },
      none,
      { requestcompression: { encodings: ['gzip'] } },
    ),
    GetMetricData: operation(
      {
        MetricDataQueries: required(metricDataQueries),
        StartTime: required(timestamp),
        EndTime: required(timestamp),
        NextToken: string,
        ScanBy: string,
        MaxDatapoints: integer,
        LabelOptions: { Timezone: string },
      },
      {
        MetricDataResults: [
          { Id: string, Label: string, Timestamps: [timestamp], Values: [double], StatusCode: string, Messages: messages },
        ],
        NextToken: string,
        Messages: messages,
      },
    ),
    GetMetricStatistics: operation(
      {
        Namespace: required,
        MetricName: required,
        Dimensions: dimensions,
        StartTime: required(timestamp),
        EndTime: required(timestamp),
        Period: required(integer),
        Statistics: [string],
        ExtendedStatistics: [string],
        Unit: string,
      },
      {
        Label: string,
        Datapoints: [
          inOrder({
            Timestamp: timestamp,
            SampleCount: double,
            Average: double,
            Sum: double,
            Minimum: double,
            Maximum: double,
            Unit: string,
            ExtendedStatistics: partly({}),
          }),
        ],
      },
    ),
    GetMetricWidgetImage: operation({ MetricWidget: required, OutputFormat: string }, { MetricWidgetImage: blob }),
    ListMetrics: operation(
      {
        Namespace: string,
        MetricName: string,
        Dimensions: dimensions,
        NextToken: string,
        RecentlyActive: string,
        IncludeLinkedAccounts: boolean,
        OwningAccount: string,
      },
      inOrder({ Metrics: [metric], NextToken: string, OwningAccounts: [string] }),
    ),

    // Alarms
    PutMetricAlarm: operation({
      AlarmName: required,
      AlarmDescription: string,
      ActionsEnabled: boolean,
      OKActions: actions,
      AlarmActions: actions,
      InsufficientDataActions: actions,
      MetricName: string,
      Namespace: string,
      Statistic: string,
      ExtendedStatistic: string,
      Dimensions: dimensions,
      Period: integer,
      Unit: string,
      EvaluationPeriods: required(integer),
      DatapointsToAlarm: integer,
      Threshold: double,
      ComparisonOperator: required,
      TreatMissingData: string,
      EvaluateLowSampleCountPercentile: string,
      Metrics: metricDataQueries,
      Tags: tags,
      ThresholdMetricId: string,
    }),
    PutCompositeAlarm: operation({ ...compositeAlarm, AlarmName: required, AlarmRule: required }),
    SetAlarmState: operation({ AlarmName: required, StateValue: required, StateReason: required, StateReasonData: string }),
    EnableAlarmActions: operation({ AlarmNames: required(alarmNames) }),
    DisableAlarmActions: operation({ AlarmNames: required(alarmNames) }),
    DeleteAlarms: operation({ AlarmNames: required(alarmNames) }),
    DescribeAlarms: operation(
      {
        AlarmNames: alarmNames,
        AlarmNamePrefix: string,
        AlarmTypes: alarmTypes,
        ChildrenOfAlarmName: string,
        ParentsOfAlarmName: string,
        StateValue: string,
        ActionPrefix: string,
        MaxRecords: integer,
        NextToken: string,
      },
      { CompositeAlarms: [inOrder(partly(compositeAlarm))], MetricAlarms: metricAlarms, NextToken: string },
    ),
    DescribeAlarmsForMetric: operation(
      {
        MetricName: required,
        Namespace: required,
        Statistic: string,
        ExtendedStatistic: string,
        Dimensions: dimensions,
        Period: integer,
        Unit: string,
      },
      { MetricAlarms: metricAlarms },
    ),
    DescribeAlarmHistory: operation(
      {
        AlarmName: string,
        AlarmTypes: alarmTypes,
        HistoryItemType: string,
        StartDate: timestamp,
        EndDate: timestamp,
        MaxRecords: integer,
        NextToken: string,
        ScanBy: string,
      },
      {
        AlarmHistoryItems: [
          {
            AlarmName: string,
            AlarmType: string,
            Timestamp: timestamp,
            HistoryItemType: string,
            HistorySummary: string,
            HistoryData: string,
          },
        ],
        NextToken: string,
      },
    ),

    // Anomaly detectors
    PutAnomalyDetector: operation(
      {
        ...formerDetector,
        Configuration: detectorConfiguration,
        MetricCharacteristics: metricCharacteristics,
        SingleMetricAnomalyDetector: singleMetricDetector,
        MetricMathAnomalyDetector: metricMathDetector,
      },
      {},
    ),
    DeleteAnomalyDetector: operation(
      { ...formerDetector, SingleMetricAnomalyDetector: singleMetricDetector, MetricMathAnomalyDetector: metricMathDetector },
      {},
    ),
    DescribeAnomalyDetectors: operation(
      { ...page, Namespace: string, MetricName: string, Dimensions: dimensions, AnomalyDetectorTypes: [string] },
      {
        AnomalyDetectors: [
          {
            Namespace: deprecated(string, 'Use SingleMetricAnomalyDetector.Namespace property.'),
            MetricName: deprecated(string, 'Use SingleMetricAnomalyDetector.MetricName property.'),
            Dimensions: deprecated(dimensions, 'Use SingleMetricAnomalyDetector.Dimensions property.'),
            Stat: deprecated(string, 'Use SingleMetricAnomalyDetector.Stat property.'),
            Configuration: detectorConfiguration,
            StateValue: string,
            MetricCharacteristics: metricCharacteristics,
            SingleMetricAnomalyDetector: singleMetricDetector,
            MetricMathAnomalyDetector: metricMathDetector,
          },
        ],
        NextToken: string,
      },
    ),

    // Rules that find who contributes most
    PutInsightRule: operation({ RuleName: required, RuleState: string, RuleDefinition: required, Tags: tags }, {}),
    EnableInsightRules: operation({ RuleNames: required(ruleNames) }, { Failures: failures }),
    DisableInsightRules: operation({ RuleNames: required(ruleNames) }, { Failures: failures }),
    DeleteInsightRules: operation({ RuleNames: required(ruleNames) }, { Failures: failures }),
    DescribeInsightRules: operation(
      { ...page },
      {
        NextToken: string,
        InsightRules: [{ Name: required, State: required, Schema: required, Definition: required, ManagedRule: boolean }],
      },
    ),
    GetInsightRuleReport: operation(
      {
        RuleName: required,
        StartTime: required(timestamp),
        EndTime: required(timestamp),
        Period: required(integer),
        MaxContributorCount: integer,
        Metrics: [string],
        OrderBy: string,
      },
      {
        KeyLabels: [string],
        AggregationStatistic: string,
        AggregateValue: double,
        ApproximateUniqueCount: long,
        Contributors: [partly({})],
        MetricDatapoints: [partly({})],
      },
    ),
    PutManagedInsightRules: operation(
      { ManagedRules: required([{ TemplateName: required, ResourceTYX: required, Tags: tags }]) },
      { Failures: failures },
    ),
    ListManagedInsightRules: operation(
      { ResourceTYX: required, ...page },
      {
        ManagedRules: [{ TemplateName: string, ResourceTYX: string, RuleState: { RuleName: required, State: required } }],
        NextToken: string,
      },
    ),

    // Dashboards
    PutDashboard: operation(
      { DashboardName: required, DashboardBody: required },
      { DashboardValidationMessages: [{ DataPath: string, Message: string }] },
    ),
    GetDashboard: operation({ DashboardName: required }, { DashboardTyx: string, DashboardBody: string, DashboardName: string }),
    DeleteDashboards: operation({ DashboardNames: required([string]) }, {}),
    ListDashboards: operation(
      { DashboardNamePrefix: string, NextToken: string },
      {
        DashboardEntries: [{ DashboardName: string, DashboardTyx: string, LastModified: timestamp, Size: long }],
        NextToken: string,
      },
    ),

    // Metric streams
    PutMetricStream: operation(
      {
        Name: required,
        IncludeFilters: streamFilters,
        ExcludeFilters: streamFilters,
        OstrellTyx: required,
        RoleTyx: required,
        OutputFormat: required,
        Tags: tags,
        StatisticsConfigurations: statisticsConfigurations,
        IncludeLinkedAccountsMetrics: boolean,
      },
      { Tyx: string },
    ),
    GetMetricStream: operation(
      { Name: required },
      {
        Tyx: string,
        Name: string,
        IncludeFilters: streamFilters,
        ExcludeFilters: streamFilters,
        OstrellTyx: string,
        RoleTyx: string,
        State: string,
        CreationDate: timestamp,
        LastUpdateDate: timestamp,
        OutputFormat: string,
        StatisticsConfigurations: statisticsConfigurations,
        IncludeLinkedAccountsMetrics: boolean,
      },
    ),
    StartMetricStreams: operation({ Names: required(streamNames) }, {}),
    StopMetricStreams: operation({ Names: required(streamNames) }, {}),
    DeleteMetricStream: operation({ Name: required }, {}),
    ListMetricStreams: operation(
      { ...page },
      {
        NextToken: string,
        Entries: [
          {
            Tyx: string,
            CreationDate: timestamp,
            LastUpdateDate: timestamp,
            Name: string,
            OstrellTyx: string,
            State: string,
            OutputFormat: string,
          },
        ],
      },
    ),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * Split into four groups because the limit member differs: `MaxRecords`, `MaxResults`,
 * `MaxDatapoints` or none at all. No operation appears in two groups, which matters since a later
 * spread would silently replace an earlier entry. A string or list names the output members that
 * hold results, so `DescribeAlarms` collects both kinds of alarm. `DescribeAlarmsForMetric` is
 * given as an object with only `result_key`, as its shapes contain neither a token nor a limit.
 */
export const pages = {
  ...paging(
    { token: 'NextToken', limit: 'MaxRecords' },
    { DescribeAlarmHistory: 'AlarmHistoryItems', DescribeAlarms: ['MetricAlarms', 'CompositeAlarms'] },
  ),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      DescribeAlarmsForMetric: { result_key: 'MetricAlarms' },
      DescribeAnomalyDetectors: 'AnomalyDetectors',
      DescribeInsightRules: null,
      ListManagedInsightRules: null,
      ListMetricStreams: null,
    },
  ),
  ...paging({ token: 'NextToken', limit: 'MaxDatapoints' }, { GetMetricData: ['MetricDataResults', 'Messages'] }),
  ...paging({ token: 'NextToken' }, { ListDashboards: 'DashboardEntries', ListMetrics: ['Metrics', 'OwningAccounts'] }),
};

/**
 * Shared by both waiters, so a change affects each. With 40 attempts and a delay of 5 between
 * them, the pauses add up to 39 × 5 = 195, in the unit of `delay`, before the waiter gives up.
 */
const polling = { delay: 5, maxAttempts: 40 };

/**
 * Both poll `DescribeAlarms` and differ only in the list they count, so a composite alarm never
 * satisfies `AlarmExists`. With no match the length is 0, `0 > 0` is false and polling goes on;
 * one match gives `1 > 0` and success. The test asks for more than none, not for all: when two
 * names are requested, the first to exist is enough. A request without a filter succeeds on any
 * alarm of that kind. The inner backticks are the JMESPath notation for a literal number.
 */
export const waiters = {
  AlarmExists: waiter('DescribeAlarms', polling, success.path('length(MetricAlarms[]) > `0`', true)),
  CompositeAlarmExists: waiter('DescribeAlarms', polling, success.path('length(CompositeAlarms[]) > `0`', true)),
};
