/*
 * Describes the JSON-protocol interface of Arvendel Capacity as data. Operations have no paths of
 * their own: they are given as a request and an answer shape, and the head supplies a target
 * prefix instead. The constants separate shapes that identify one thing, where the names are
 * required, from shapes that filter a listing, where most names are optional. Requests and answers
 * share the nested settings, so a change to one of those alters both directions.
 */
import {
  boolean,
  double,
  integer,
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
 * Plain members rather than query ones, since these operations have no path or query string to
 * place them in.
 */
const page = { MaxResults: integer, NextToken: string };
/**
 * Used by RegisterScalableTarget and handed to tagging, which keeps the tag shape the same in
 * both.
 */
const tags = map();
/**
 * An optional filter by name, used for ResourceIds, PolicyNames and ScheduledActionNames.
 */
const names = [string];

/** Names a scalable target. */
const target = { ServiceNamespace: required, ResourceId: required, ScalableDimension: required };
/**
 * The names of target used as a filter: a namespace alone is enough to list policies, whereas
 * deleting one needs the namespace, resource, dimension and policy name. DescribeScalableTargets
 * does not spread this, because it takes a list of resource ids.
 */
const wanted = { ServiceNamespace: required, ResourceId: string, ScalableDimension: string };

/**
 * Three independent switches, sent at registration and returned in the same shape.
 */
const suspendedState = {
  DynamicScalingInSuspended: boolean,
  DynamicScalingOutSuspended: boolean,
  ScheduledScalingSuspended: boolean,
};
/**
 * The answer requires both capacities and the role, although registration may omit them. Making
 * them required in the request too would refuse a call that changes just one bound.
 */
const scalableTarget = partly({
  ...target,
  MinCapacity: required(integer),
  MaxCapacity: required(integer),
  RoleTYX: required,
  CreationTime: required(timestamp),
  SuspendedState: suspendedState,
  ScalableTargetTYX: string,
});

/**
 * Appears in answers alone: PutScalingPolicy returns alarms but does not accept them.
 */
const alarms = [{ AlarmName: required, AlarmTYX: required }];
/**
 * Both configuration blocks are optional, and the shape itself does not tie them to PolicyType.
 * TargetValue is required inside its block, so it is demanded once target tracking is given and
 * not otherwise.
 */
const policySettings = {
  PolicyType: string,
  StepScalingPolicyConfiguration: partly({
    AdjustmentType: string,
    MinAdjustmentMagnitude: integer,
    Cooldown: integer,
    MetricAggregationType: string,
  }),
  TargetTrackingScalingPolicyConfiguration: partly({
    TargetValue: required(double),
    ScaleOutCooldown: integer,
    ScaleInCooldown: integer,
    DisableScaleIn: boolean,
  }),
};
/**
 * Spells out the three target names as strings, because spreading target would make them required
 * in the answer.
 */
const scalingPolicy = partly({
  PolicyTYX: string,
  PolicyName: string,
  ServiceNamespace: string,
  ResourceId: string,
  ScalableDimension: string,
  ...policySettings,
  Alarms: alarms,
  CreationTime: timestamp,
});

/**
 * Identifies one scheduled action by four required names, for both put and delete.
 */
const actionName = { ServiceNamespace: required, ScheduledActionName: required, ResourceId: required, ScalableDimension: required };
/**
 * Both bounds are optional, so an action may give just a minimum or just a maximum.
 */
const scalableTargetAction = { MinCapacity: integer, MaxCapacity: integer };
/**
 * Schedule is required in this answer, though PutScheduledAction accepts a request without it.
 */
const scheduledAction = partly({
  ScheduledActionName: string,
  ScheduledActionTYX: string,
  ServiceNamespace: string,
  Schedule: required,
  Timezone: string,
  ResourceId: string,
  ScalableDimension: string,
  StartTime: timestamp,
  EndTime: timestamp,
  ScalableTargetAction: scalableTargetAction,
  CreationTime: timestamp,
});

const scalingActivity = partly({
  ServiceNamespace: string,
  ResourceId: string,
  ScalableDimension: string,
  StartTime: timestamp,
  EndTime: timestamp,
  StatusCode: string,
});

/** Scales the capacity of other services' resources. */
export const model = service(
  {
    apiVersion: '2016-02-06',
    endpointPrefix: 'arvendel-capacity',
    signingName: 'arvendel-capacity',
    protocol: 'json',
    protocols: ['json'],
    auth: ['brenn.auth#sigv4'],
    jsonVersion: '1.1',
    targetPrefix: 'ArvendelCapacityFrontend',
    serviceId: 'Arvendel Capacity',
    serviceFullName: 'Arvendel Capacity',
    uid: 'arvendel-capacity-2016-02-06',
  },
  {
    // Scalable targets
    RegisterScalableTarget: operation(
      { ...target, MinCapacity: integer, MaxCapacity: integer, RoleTYX: string, SuspendedState: suspendedState, Tags: tags },
      { ScalableTargetTYX: string },
    ),
    DeregisterScalableTarget: operation({ ...target }, {}),
    DescribeScalableTargets: operation(
      { ServiceNamespace: required, ResourceIds: names, ScalableDimension: string, ...page },
      { ScalableTargets: [scalableTarget], NextToken: string },
    ),

    // Policies
    PutScalingPolicy: operation({ PolicyName: required, ...target, ...policySettings }, { PolicyTYX: required, Alarms: alarms }),
    DeleteScalingPolicy: operation({ PolicyName: required, ...target }, {}),
    DescribeScalingPolicies: operation({ PolicyNames: names, ...wanted, ...page }, { ScalingPolicies: [scalingPolicy], NextToken: string }),

    // Scheduled actions
    PutScheduledAction: operation(
      {
        ...actionName,
        Schedule: string,
        Timezone: string,
        StartTime: timestamp,
        EndTime: timestamp,
        ScalableTargetAction: scalableTargetAction,
      },
      {},
    ),
    DeleteScheduledAction: operation({ ...actionName }, {}),
    DescribeScheduledActions: operation(
      { ScheduledActionNames: names, ...wanted, ...page },
      { ScheduledActions: [scheduledAction], NextToken: string },
    ),

    // What has been scaled, and what has not
    DescribeScalingActivities: operation(
      { ...wanted, ...page, IncludeNotScaledActivities: boolean },
      { ScalingActivities: [scalingActivity], NextToken: string },
    ),

    // Tags
    ...tagging('ResourceTYX', tags),
  },
);

/**
 * The keys must be operation names and the values list members of their answers; the
 * DescribeScalingPolicies items, for example, are read from ScalingPolicies.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxResults' },
  {
    DescribeScalableTargets: 'ScalableTargets',
    DescribeScalingActivities: 'ScalingActivities',
    DescribeScalingPolicies: 'ScalingPolicies',
    DescribeScheduledActions: 'ScheduledActions',
  },
);
