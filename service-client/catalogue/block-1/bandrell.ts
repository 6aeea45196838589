/*
 * Describes a service on the query protocol, so its operations have no paths or HTTP methods, only
 * a name, an input and in many cases an output. Most inputs grow out of `group`, which makes the
 * group name required, and further constants add what related pairs such as attaching and
 * detaching have in common. Outputs and the few inputs with an optional group name write
 * `AutoScalingGroupName: string` themselves. `pages` then tells for the paged operations which
 * output member holds the list.
 */
import {
  boolean,
  define,
  deprecated,
  double,
  integer,
  none,
  operation,
  paging,
  required,
  service,
  string,
  timestamp,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Every operation that spreads these fields also has an entry in `pages`, so a newly paged
 * operation needs both. `DescribeLifecycleHooks` takes neither field and has no entry there. The
 * limit is called `MaxRecords` here, not `MaxResults`, and `pages` has to use the same word.
 */
const page = { NextToken: string, MaxRecords: integer };
/**
 * Serves for lists of names as well as identifiers. Where an operation can't do without the list,
 * the use wraps it in `required`, as `targetGroups` does; `processes` leaves it optional.
 */
const strings = [string];
/**
 * The entries declare no fields. One shape serves both directions: creating and deleting require
 * it as input, and `DescribeTags` returns it.
 */
const tags = [{}];

/**
 * Spread only where the group name is mandatory. `DeletePolicy` and `ExecutePolicy` declare the
 * name as a plain `string` instead, because there it may be absent; spreading this into them would
 * turn an optional field into a required one.
 */
const group = { AutoScalingGroupName: required };
/**
 * A hook is addressed by its own name together with that of its group, so both are required
 * wherever one hook is written, deleted, completed or kept alive. Listing the hooks takes `group`
 * alone.
 */
const hook = { LifecycleHookName: required, ...group };
/**
 * Attaching and detaching take the same input, so a change here alters both. The matching describe
 * call spreads `group` and `page` instead, since it asks for the list rather than supplying it.
 */
const targetGroups = { ...group, TargetGroupTYXs: required(strings) };
const loadBalancers = { ...group, LoadBalancerNames: required(strings) };
/**
 * The entries declare no fields on the way in, whereas the output of `DescribeTrafficSources`
 * spells out `Identifier` and the deprecated `TrafficSource`.
 */
const trafficSources = { ...group, TrafficSources: required([{}]) };
/**
 * For instances that leave a group by detaching or going to standby: the caller must say whether
 * the desired capacity shrinks with them. With a desired capacity of 5 and one instance detached,
 * `true` asks for 4 and `false` keeps 5. `TerminateInstanceInAutoScalingGroup` requires the same
 * flag but writes it out, as it takes an instance identifier and no group name.
 */
const leaving = { ...group, ShouldDecrementDesiredCapacity: required(boolean) };

/** What suspending and resuming take alike. */
const processes = { ...group, ScalingProcesses: strings };

/**
 * Shared by the input of `PutScalingPolicy` and the output of `DescribePolicies`, so that the
 * deprecation holds in both directions. It carries a bare flag, while `TrafficSource` uses
 * `deprecated` with a message that names its replacement.
 */
const minAdjustmentStep = define(integer, { deprecated: true });

/** Groups of compute instances that are kept between a minimum and a maximum size. */
export const model = service(
  {
    apiVersion: '2011-01-01',
    endpointPrefix: 'bandrell',
    protocol: 'query',
    protocols: ['query'],
    auth: ['brenn.auth#sigv4'],
    serviceId: 'Bandrell',
    serviceFullName: 'BRENN Bandrell',
    uid: 'bandrell-2011-01-01',
    xmlNamespace: `http://bandrell.${documentDomain}/doc/2011-01-01/`,
    inPart: true,
  },
  {
    // Groups
    CreateAutoScalingGroup: operation({ ...group, MinSize: required(integer), MaxSize: required(integer) }),
    UpdateAutoScalingGroup: operation({ ...group }),
    DeleteAutoScalingGroup: operation({ ...group }),
    DescribeAutoScalingGroups: operation(
      { ...page },
      { AutoScalingGroups: [{ AutoScalingGroupName: string, AutoScalingGroupTYX: string }], NextToken: string },
    ),
    SetDesiredCapacity: operation({ ...group, DesiredCapacity: required(integer) }),
    EnableMetricsCollection: operation({ ...group, Granularity: required }),
    DisableMetricsCollection: operation({ ...group }),
    SuspendProcesses: operation(processes),
    ResumeProcesses: operation(processes),
    DescribeScalingActivities: operation({ ...page }, { Activities: [{}], NextToken: string }),

    // Launch configurations
    CreateLaunchConfiguration: operation({ LaunchConfigurationName: required }),
    DeleteLaunchConfiguration: operation({ LaunchConfigurationName: required }),
    DescribeLaunchConfigurations: operation(
      { ...page },
      { LaunchConfigurations: [{ LaunchConfigurationName: string, LaunchConfigurationTYX: string }], NextToken: string },
    ),

    // Instances
    AttachInstances: operation({ ...group }),
    DetachInstances: operation({ ...leaving }, {}),
    EnterStandby: operation({ ...leaving }, {}),
    ExitStandby: operation({ ...group }, {}),
    SetInstanceHealth: operation({ InstanceId: required, HealthStatus: required }),
    SetInstanceProtection: operation({ InstanceIds: required(strings), ...group, ProtectedFromScaleIn: required(boolean) }, {}),
    TerminateInstanceInAutoScalingGroup: operation({ InstanceId: required, ShouldDecrementDesiredCapacity: required(boolean) }, {}),
    DescribeAutoScalingInstances: operation({ ...page }, { AutoScalingInstances: [{ InstanceId: string }], NextToken: string }),

    // Load balancers, their target groups and other traffic sources
    AttachLoadBalancers: operation({ ...loadBalancers }, {}),
    DetachLoadBalancers: operation({ ...loadBalancers }, {}),
    DescribeLoadBalancers: operation({ ...group, ...page }, { NextToken: string }),
    AttachLoadBalancerTargetGroups: operation({ ...targetGroups }, {}),
    DetachLoadBalancerTargetGroups: operation({ ...targetGroups }, {}),
    DescribeLoadBalancerTargetGroups: operation({ ...group, ...page }, { NextToken: string }),
    AttachTrafficSources: operation({ ...trafficSources }, {}),
    DetachTrafficSources: operation({ ...trafficSources }, {}),
    DescribeTrafficSources: operation(
      { ...group, ...page },
      {
        TrafficSources: [{ TrafficSource: deprecated(string, 'TrafficSource has been replaced by Identifier'), Identifier: string }],
        NextToken: string,
      },
    ),

    // Scaling policies and their forecast
    PutScalingPolicy: operation({ ...group, PolicyName: required, MinAdjustmentStep: minAdjustmentStep }, {}),
    DeletePolicy: operation({ AutoScalingGroupName: string, PolicyName: required }),
    ExecutePolicy: operation({ AutoScalingGroupName: string, PolicyName: required, MetricValue: double, BreachThreshold: double }),
    DescribePolicies: operation(
      { ...page },
      {
        ScalingPolicies: [{ AutoScalingGroupName: string, PolicyName: string, PolicyTYX: string, MinAdjustmentStep: minAdjustmentStep }],
        NextToken: string,
      },
    ),
    GetPredictiveScalingForecast: operation(
      { ...group, PolicyName: required, StartTime: required(timestamp), EndTime: required(timestamp) },
      {},
    ),

    // Scheduled actions
    PutScheduledUpdateGroupAction: operation({ ...group, ScheduledActionName: required }),
    DeleteScheduledAction: operation({ ...group, ScheduledActionName: required }),
    BatchPutScheduledUpdateGroupAction: operation({ ...group, ScheduledUpdateGroupActions: required([{}]) }, {}),
    BatchDeleteScheduledAction: operation({ ...group, ScheduledActionNames: required(strings) }, {}),
    DescribeScheduledActions: operation(
      { ...page },
      {
        ScheduledUpdateGroupActions: [{ AutoScalingGroupName: string, ScheduledActionName: string, ScheduledActionTYX: string }],
        NextToken: string,
      },
    ),

    // Lifecycle hooks
    PutLifecycleHook: operation({ ...hook }, {}),
    DeleteLifecycleHook: operation({ ...hook }, {}),
    DescribeLifecycleHooks: operation({ ...group }, {}),
    CompleteLifecycleAction: operation({ ...hook, LifecycleActionResult: required }, {}),
    RecordLifecycleActionHeartbeat: operation({ ...hook }, {}),

    // Notifications
    PutNotificationConfiguration: operation({ ...group, TopicTYX: required, NotificationTypes: required(strings) }),
    DeleteNotificationConfiguration: operation({ ...group, TopicTYX: required }),
    DescribeNotificationConfigurations: operation(
      { ...page },
      { NotificationConfigurations: [{ AutoScalingGroupName: string, TopicTYX: string }], NextToken: string },
    ),

    // Instance refreshes
    StartInstanceRefresh: operation({ ...group }, {}),
    CancelInstanceRefresh: operation({ ...group }, {}),
    RollbackInstanceRefresh: operation({ ...group }, {}),
    DescribeInstanceRefreshes: operation({ ...group, ...page }, { NextToken: string }),

    // Warm pools
    PutWarmPool: operation({ ...group }, {}),
    DeleteWarmPool: operation({ ...group }, {}),
    DescribeWarmPool: operation({ ...group, ...page }, { Instances: [{ InstanceId: string }], NextToken: string }),

    // Tags
    CreateOrUpdateTags: operation({ Tags: required(tags) }),
    DeleteTags: operation({ Tags: required(tags) }),
    DescribeTags: operation({ ...page }, { Tags: tags, NextToken: string }),

    // Limits, and the words that the service knows
    DescribeAccountLimits: operation(none, {}),
    DescribeAdjustmentTypes: operation(none, {}),
    DescribeAutoScalingNotificationTypes: operation(none, {}),
    DescribeLifecycleHookTypes: operation(none, {}),
    DescribeMetricCollectionTypes: operation(none, {}),
    DescribeScalingProcessTypes: operation(none, {}),
    DescribeTerminationPolicyTypes: operation(none, {}),
  },
);

/**
 * The list member often can't be guessed from the operation name: `DescribePolicies` returns
 * `ScalingPolicies`, `DescribeWarmPool` returns `Instances`, and `DescribeScheduledActions`
 * returns `ScheduledUpdateGroupActions`. A `null` entry is still paged by token and limit but
 * names no list member. That doesn't imply an output without a list, as `DescribeTrafficSources`
 * declares one.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxRecords' },
  {
    DescribeAutoScalingGroups: 'AutoScalingGroups',
    DescribeAutoScalingInstances: 'AutoScalingInstances',
    DescribeInstanceRefreshes: null,
    DescribeLaunchConfigurations: 'LaunchConfigurations',
    DescribeLoadBalancerTargetGroups: null,
    DescribeLoadBalancers: null,
    DescribeNotificationConfigurations: 'NotificationConfigurations',
    DescribePolicies: 'ScalingPolicies',
    DescribeScalingActivities: 'Activities',
    DescribeScheduledActions: 'ScheduledUpdateGroupActions',
    DescribeTags: 'Tags',
    DescribeTrafficSources: null,
    DescribeWarmPool: 'Instances',
  },
);
