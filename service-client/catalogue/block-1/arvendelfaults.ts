/*
 * Describes the JSON-protocol interface of Arvendel Faults as data, with a request and an answer
 * shape for each operation and no paths. The identifying shapes form a chain: an application's
 * name is spread into that of a component, which is spread into that of a workload, and log
 * patterns extend the application's name in the same way. A required name added near the start of
 * the chain therefore becomes required in the requests further down. Record shapes such as those
 * for problems and observations are nested in the answers of both single reads and listings.
 */
import {
  boolean,
  double,
  integer,
  long,
  map,
  operation,
  paging,
  partly,
  required,
  service,
  string,
  tagging,
  timestamp,
} from '../../definition/notation.ts';

/**
 * Sent as ordinary request members; the listings return their token under the same NextToken name.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * An optional account for the reading operations; creates, updates and deletes do not take it, nor
 * does DescribeComponentConfigurationRecommendation. Some answers repeat it, such as those of the
 * log pattern reads.
 */
const account = { AccountId: string };
/**
 * A list of pairs, not a map, with both halves required. CreateApplication and the tagging
 * operations share it.
 */
const tags = [{ Key: required, Value: required }];

/**
 * The root of the identifying shapes. CreateApplication does not spread it and declares
 * ResourceGroupName as a plain string, so the name is optional in that one request.
 */
const application = { ResourceGroupName: required };
/**
 * Accepted by create and update and reported back in applicationInfo, so a switch added here
 * appears in all three.
 */
const applicationSettings = { AutoConfigEnabled: boolean, AttachMissingPermission: boolean };
/**
 * Create, describe and update return one of these, and ListApplications returns a list of them.
 */
const applicationInfo = partly({
  ...account,
  ResourceGroupName: string,
  LifeCycle: string,
  Remarks: string,
  DiscoveryType: string,
  ...applicationSettings,
});

/**
 * Needs both the application's and the component's name, so ComponentName alone does not identify
 * a component.
 */
const component = { ...application, ComponentName: required };
/**
 * Required when a component is created but optional in its update, which can therefore change the
 * name alone.
 */
const resourceList = [string];
/**
 * DetectedWorkload has two levels: an outer key leads to a map of its own, not to a single value.
 * The component's resources are not part of this record; DescribeComponent returns them beside it.
 */
const applicationComponent = partly({
  ComponentName: string,
  ResourceType: string,
  OsType: string,
  Tier: string,
  Monitor: boolean,
  DetectedWorkload: map(map()),
});

/**
 * Used where an existing workload must be named, in describe and remove. UpdateWorkload spreads
 * component instead, because there WorkloadId is optional.
 */
const workload = { ...component, WorkloadId: required };
/**
 * Add and update require the configuration itself, but none of its members, so a configuration
 * holding just a Tier fits the shape.
 */
const workloadConfiguration = { WorkloadName: string, Tier: string, Configuration: string };
/**
 * Answers of add, update and describe put the id beside the configuration; describe adds
 * WorkloadRemarks.
 */
const theWorkload = { WorkloadId: string, WorkloadConfiguration: workloadConfiguration };

/**
 * Three names identify a pattern: application, set and pattern. The same PatternName in two sets
 * therefore stands for two patterns.
 */
const patternName = { ...application, PatternSetName: required, PatternName: required };
/**
 * Holds no application name, which is why the answers give ResourceGroupName beside it. Pattern
 * and Rank are required on creation and optional in an update, so a rank can be changed without
 * resending the pattern.
 */
const logPattern = { PatternSetName: string, PatternName: string, Pattern: string, Rank: integer };

/**
 * UpdateProblem can send Visibility under this same name, but a new status goes in as
 * UpdateStatus, not Status. The record does not list the problem's observations; those come from
 * DescribeProblemObservations.
 */
const problem = partly({
  Status: string,
  SeverityLevel: string,
  StartTime: timestamp,
  EndTime: timestamp,
  RecurringCount: long,
  LastRecurrenceTime: timestamp,
  Visibility: string,
  ResolutionMethod: string,
  Feedback: map(),
});
/** A log line, a metric's value, or an event of another service. */
const observation = partly({
  Id: string,
  StartTime: timestamp,
  EndTime: timestamp,
  SourceType: string,
  SourceTYX: string,
  LogGroup: string,
  LineTime: timestamp,
  LogText: string,
  LogFilter: string,
  MetricNamespace: string,
  MetricName: string,
  Unit: string,
  Value: double,
});
/**
 * EventStatus is also a filter in the ListConfigurationHistory request, so the two names should
 * stay alike.
 */
const configurationEvent = partly({
  MonitoredResourceTYX: string,
  EventStatus: string,
  EventResourceType: string,
  EventTime: timestamp,
});

/** Watches applications and finds their problems. */
export const model = service(
  {
    apiVersion: '2018-11-25',
    endpointPrefix: 'arvendelfaults',
    signingName: 'arvendelfaults',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'ArvendelFaultsService',
    serviceId: 'Arvendel Faults',
    serviceFullName: 'Quellon Arvendel Faults',
    serviceAbbreviation: 'Arvendel Faults',
    uid: 'arvendel-faults-2018-11-25',
  },
  {
    // Applications
    CreateApplication: operation(
      partly({ ResourceGroupName: string, ...applicationSettings, AutoCreate: boolean, GroupingType: string, Tags: tags }),
      { ApplicationInfo: applicationInfo },
    ),
    DescribeApplication: operation({ ...application, ...account }, { ApplicationInfo: applicationInfo }),
    UpdateApplication: operation(partly({ ...application, ...applicationSettings, RemoveHINTRELTopic: boolean }), {
      ApplicationInfo: applicationInfo,
    }),
    DeleteApplication: operation({ ...application }, {}),
    ListApplications: operation({ ...page, ...account }, { ApplicationInfoList: [applicationInfo], NextToken: string }),

    // Components
    CreateComponent: operation({ ...component, ResourceList: required(resourceList) }, {}),
    DescribeComponent: operation({ ...component, ...account }, { ApplicationComponent: applicationComponent, ResourceList: resourceList }),
    UpdateComponent: operation({ ...component, NewComponentName: string, ResourceList: resourceList }, {}),
    DeleteComponent: operation({ ...component }, {}),
    ListComponents: operation(
      { ...application, ...page, ...account },
      { ApplicationComponentList: [applicationComponent], NextToken: string },
    ),
    DescribeComponentConfiguration: operation(
      { ...component, ...account },
      { Monitor: boolean, Tier: string, ComponentConfiguration: string },
    ),
    DescribeComponentConfigurationRecommendation: operation(
      { ...component, Tier: required, WorkloadName: string, RecommendationType: string },
      { ComponentConfiguration: string },
    ),
    UpdateComponentConfiguration: operation(
      { ...component, Monitor: boolean, Tier: string, ComponentConfiguration: string, AutoConfigEnabled: boolean },
      {},
    ),

    // Workloads of a component
    AddWorkload: operation({ ...component, WorkloadConfiguration: required(workloadConfiguration) }, { ...theWorkload }),
    DescribeWorkload: operation({ ...workload, ...account }, { ...theWorkload, WorkloadRemarks: string }),
    UpdateWorkload: operation(
      { ...component, WorkloadId: string, WorkloadConfiguration: required(workloadConfiguration) },
      { ...theWorkload },
    ),
    RemoveWorkload: operation({ ...workload }, {}),
    ListWorkloads: operation({ ...component, ...page, ...account }, { WorkloadList: [partly({ WorkloadId: string })], NextToken: string }),

    // Log patterns
    CreateLogPattern: operation(
      { ...patternName, Pattern: required, Rank: required(integer) },
      { LogPattern: logPattern, ResourceGroupName: string },
    ),
    DescribeLogPattern: operation({ ...patternName, ...account }, { ResourceGroupName: string, ...account, LogPattern: logPattern }),
    UpdateLogPattern: operation({ ...patternName, Pattern: string, Rank: integer }, { ResourceGroupName: string, LogPattern: logPattern }),
    DeleteLogPattern: operation({ ...patternName }, {}),
    ListLogPatterns: operation(
      { ...application, PatternSetName: string, ...page, ...account },
      { ResourceGroupName: string, ...account, LogPatterns: [logPattern], NextToken: string },
    ),
    ListLogPatternSets: operation(
      { ...application, ...page, ...account },
      { ResourceGroupName: string, ...account, LogPatternSets: [string], NextToken: string },
    ),

    // Problems, and what was observed of them
    DescribeProblem: operation({ ProblemId: required, ...account }, { Problem: problem }),
    UpdateProblem: operation({ ProblemId: required, UpdateStatus: string, Visibility: string }, {}),
    ListProblems: operation(
      {
        ...account,
        ResourceGroupName: string,
        StartTime: timestamp,
        EndTime: timestamp,
        ...page,
        ComponentName: string,
        Visibility: string,
      },
      { ProblemList: [problem], NextToken: string, ResourceGroupName: string, ...account },
    ),
    DescribeProblemObservations: operation(
      { ProblemId: required, ...account },
      { RelatedObservations: { ObservationList: [observation] } },
    ),
    DescribeObservation: operation({ ObservationId: required, ...account }, { Observation: observation }),

    // What has been configured
    ListConfigurationHistory: operation(
      { ResourceGroupName: string, StartTime: timestamp, EndTime: timestamp, EventStatus: string, ...page, ...account },
      { EventList: [configurationEvent], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * The null values name no item member, although the answers do hold lists, such as
 * ApplicationInfoList for ListApplications. These seven operations have just the token and limit
 * names in common, and code that needs the items must pick the member from the answer itself.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    ListApplications: null,
    ListComponents: null,
    ListConfigurationHistory: null,
    ListLogPatternSets: null,
    ListLogPatterns: null,
    ListProblems: null,
    ListWorkloads: null,
  },
);
