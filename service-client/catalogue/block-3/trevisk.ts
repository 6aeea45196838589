/*
 * Describes a JSON service for data processing clusters as plain data: shape constants are
 * combined from small to large, and service turns them into a model whose operations take an input
 * shape and, where there is one, an output shape and options. No operation has a path; members
 * keep their wire names as keys, so renaming a key changes the protocol. Many things have two
 * shapes, a strict one that callers send and a looser one that comes back. The paging table and
 * the waiters refer to operations and output members by string, so they have to follow changes in
 * the model.
 */
import {
  boolean,
  double,
  failure,
  float,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  secret,
  service,
  string,
  success,
  timestamp,
  union,
  waiter,
  without,
} from '../../definition/notation.ts';

/**
 * Spread where an operation needs one cluster. AddInstanceGroups and AddJobFlowSteps call the same
 * kind of id JobFlowId, and ModifyInstanceGroups leaves ClusterId optional, so those three declare
 * their own member.
 */
const clusterId = { ClusterId: required };
/**
 * The list itself is required, for ending job flows and for the four operations that set a flag on
 * several at once. DescribeJobFlows writes out an optional list instead, since there the ids are
 * one filter among others.
 */
const jobFlowIds = { JobFlowIds: required([string]) };
/**
 * Spread into both input and output of the paged operations: the Marker of one answer is sent with
 * the next request. The release label operations use NextToken and MaxResults and so do not take
 * it.
 */
const page = { Marker: string };

/**
 * A list of pairs, not a map. Alarm dimensions and the properties of a Hadoop step have the same
 * pair form but are written out separately, so a change here does not reach them.
 */
const tags = [{ Key: string, Value: string }];
/**
 * A free map, used for configuration properties, error data, additional info and environment
 * variables. A step reads its properties back in this form although stepConfig sends them as a
 * list of Key and Value pairs.
 */
const properties = map();

/**
 * A configuration can hold further configurations. The arrow function delays the lookup, because
 * configurations is declared on the next line and reading it directly would throw a ReferenceError
 * at load. Swapping the two lines would not help, as each needs the other.
 */
const configuration = { Classification: string, Configurations: () => configurations, Properties: properties };
/**
 * Closes the loop: the function above returns this very array, whose element is the object holding
 * the function. Code that walks the shape must stop at some point or remember what it has seen,
 * since expanding it level by level never ends.
 */
const configurations = [configuration];

// Statuses: how far a cluster and its parts are
const reason = { Code: string, Message: string };
/**
 * Used for instances, instance groups and fleets, and extended for clusters. Steps declare a
 * status of their own, because their timeline has a StartDateTime in place of ReadyDateTime.
 */
const status = {
  State: string,
  StateChangeReason: reason,
  Timeline: { CreationDateTime: timestamp, ReadyDateTime: timestamp, EndDateTime: timestamp },
};
/**
 * The spread copies the members into a new object, so ErrorDetails shows up for clusters and not
 * for the groups and instances that use the plain status. ErrorData is a list of maps, so one
 * error can carry several sets of values.
 */
const clusterStatus = { ...status, ErrorDetails: [{ ErrorCode: string, ErrorData: [properties], ErrorMessage: string }] };

// Policies that scale and end a cluster
const constraints = { MinCapacity: required(integer), MaxCapacity: required(integer) };
/**
 * The required markers run all the way down: a rule needs a name, an action with a
 * ScalingAdjustment, and a trigger whose alarm has an operator, a metric, a period and a
 * threshold. AdjustmentType, CoolDown and Statistic may be left out. Threshold is a double, so
 * 0.75 fits, while the adjustment is a whole number.
 */
const scalingRules = [
  {
    Name: required,
    Description: string,
    Action: required({
      Market: string,
      SimpleScalingPolicyConfiguration: required({
        AdjustmentType: string,
        ScalingAdjustment: required(integer),
        CoolDown: integer,
      }),
    }),
    Trigger: required({
      VarnookAlarmDefinition: required({
        ComparisonOperator: required,
        EvaluationPeriods: integer,
        MetricName: required,
        Namespace: string,
        Period: required(integer),
        Statistic: string,
        Threshold: required(double),
        Unit: string,
        Dimensions: [{ Key: string, Value: string }],
      }),
    }),
  },
];
/**
 * The form that callers send, on its own through PutAutoScalingPolicy or within a new instance
 * group. Both halves must be present, so a change to the rules has to bring the constraints along.
 */
const autoScalingPolicy = { Constraints: required(constraints), Rules: required(scalingRules) };
/**
 * The form that comes back, with a status added and the two halves no longer required. It refers
 * to the same inner shapes as the policy above, so the requirements inside a rule still apply
 * here.
 */
const autoScalingPolicyDescription = {
  Status: { State: string, StateChangeReason: reason },
  Constraints: constraints,
  Rules: scalingRules,
};
/**
 * ComputeLimits may be absent, but once given it needs a unit and both bounds: { UnitType, 2, 10 }
 * is enough, and the two further maximums are optional. The shape does not compare the numbers.
 * The same form is sent by RunJobFlow and PutManagedScalingPolicy and returned by
 * GetManagedScalingPolicy.
 */
const managedScalingPolicy = {
  ComputeLimits: {
    UnitType: required,
    MinimumCapacityUnits: required(integer),
    MaximumCapacityUnits: required(integer),
    MaximumOnDemandCapacityUnits: integer,
    MaximumCoreCapacityUnits: integer,
  },
};
/**
 * A single optional number, stored as a long. PutAutoTerminationPolicy takes the policy without a
 * required marker, unlike PutManagedScalingPolicy, and RunJobFlow can set it from the start.
 */
const autoTerminationPolicy = { IdleTimeout: long };

// Instance groups
const volumeSpecification = { VolumeType: required, Iops: integer, SizeInGB: required(integer), Throughput: integer };
/**
 * The request side of storage. Each device entry must bring a volume specification, which in turn
 * needs a type and a size. Responses use blockDevices instead and place OrdevoOptimized beside it.
 */
const volumeConfiguration = {
  OrdevoBlockDeviceConfigs: [{ VolumeSpecification: required(volumeSpecification), VolumesPerInstance: integer }],
  OrdevoOptimized: boolean,
};
/**
 * The response side of storage: one entry pairs a specification with the device it is attached as,
 * and the count per instance from the request has no place here.
 */
const blockDevices = [{ VolumeSpecification: volumeSpecification, Device: string }];
/**
 * Already a list, so AddInstanceGroups and jobFlowInstances use it without brackets; adding them
 * would describe a list of lists. The fleet config further down is a single object and does need
 * brackets when several are meant.
 */
const instanceGroupConfigs = [
  {
    Name: string,
    Market: string,
    InstanceRole: required,
    BidPrice: string,
    InstanceType: required,
    InstanceCount: required(integer),
    Configurations: configurations,
    OrdevoConfiguration: volumeConfiguration,
    AutoScalingPolicy: autoScalingPolicy,
    CustomHulmId: string,
  },
];
/**
 * Sent with ModifyInstanceGroups and read back in an instance group. Instances can be named for
 * ending or for keeping, and the shape itself does not stop an id from standing in both lists.
 */
const shrinkPolicy = {
  DecommissionTimeout: integer,
  InstanceResizePolicy: { InstancesToTerminate: [string], InstancesToProtect: [string], InstanceTerminationTimeout: integer },
};
/**
 * Differs from the request in names as well as in content: the role is InstanceGroupType here, and
 * the one InstanceCount becomes a requested and a running number, which can be 5 and 3 while a
 * group grows. Configurations come in two sets with a version each, so version 3 can be compared
 * with a last applied version 2.
 */
const instanceGroup = {
  Id: string,
  Name: string,
  Market: string,
  InstanceGroupType: string,
  BidPrice: string,
  InstanceType: string,
  RequestedInstanceCount: integer,
  RunningInstanceCount: integer,
  Status: status,
  Configurations: configurations,
  ConfigurationsVersion: long,
  LastSuccessfullyAppliedConfigurations: configurations,
  LastSuccessfullyAppliedConfigurationsVersion: long,
  OrdevoBlockDevices: blockDevices,
  OrdevoOptimized: boolean,
  ShrinkPolicy: shrinkPolicy,
  AutoScalingPolicy: autoScalingPolicyDescription,
  CustomHulmId: string,
};

// Instance fleets
const capacity = { TargetOnDemandCapacity: integer, TargetSpotCapacity: integer };
/**
 * The two halves are independent and either may be left out. Their demands differ: the spot half
 * needs a timeout and an action but no strategy, while the on-demand half needs just the strategy.
 */
const launchSpecifications = {
  SpotSpecification: {
    TimeoutDurationMinutes: required(integer),
    TimeoutAction: required,
    BlockDurationMinutes: integer,
    AllocationStrategy: string,
  },
  OnDemandSpecification: {
    AllocationStrategy: required,
    CapacityReservationOptions: {
      UsageStrategy: string,
      CapacityReservationPreference: string,
      CapacityReservationResourceGroupTyx: string,
    },
  },
};
/**
 * Holds timeouts alone, without the action that the spot launch settings demand.
 * ModifyInstanceFleet accepts this shape but not launchSpecifications, so by this model launch
 * settings are given when a fleet is added.
 */
const resizeSpecifications = {
  SpotResizeSpecification: { TimeoutDurationMinutes: required(integer) },
  OnDemandResizeSpecification: { TimeoutDurationMinutes: required(integer) },
};
/**
 * Spread into the instance types of a fleet for both request and response, so the members lie flat
 * next to InstanceType. The price is a string, while the percentage is a double.
 */
const bid = { WeightedCapacity: integer, BidPrice: string, BidPriceAsPercentageOfOnDemandPrice: double };
/**
 * Just the fleet type is required at the top, and just the instance type within an entry. The
 * capacity targets are spread in flat and optional, so a fleet may state one, both or neither.
 * AddInstanceFleet takes one such object, and a new cluster takes a list.
 */
const instanceFleetConfig = {
  Name: string,
  InstanceFleetType: required,
  ...capacity,
  InstanceTypeConfigs: [
    {
      InstanceType: required,
      ...bid,
      OrdevoConfiguration: volumeConfiguration,
      Configurations: configurations,
      CustomHulmId: string,
      Priority: double,
    },
  ],
  LaunchSpecifications: launchSpecifications,
  ResizeSpecifications: resizeSpecifications,
};
/**
 * Sets provisioned numbers beside the targets, so a target of 10 with 7 provisioned shows a fleet
 * still short by 3. The entries move from InstanceTypeConfigs to InstanceTypeSpecifications, and
 * their storage changes from the request form to the list of block devices.
 */
const instanceFleet = {
  Id: string,
  Name: string,
  Status: status,
  InstanceFleetType: string,
  ...capacity,
  ProvisionedOnDemandCapacity: integer,
  ProvisionedSpotCapacity: integer,
  InstanceTypeSpecifications: [
    {
      InstanceType: string,
      ...bid,
      Configurations: configurations,
      OrdevoBlockDevices: blockDevices,
      OrdevoOptimized: boolean,
      CustomHulmId: string,
      Priority: double,
    },
  ],
  LaunchSpecifications: launchSpecifications,
  ResizeSpecifications: resizeSpecifications,
};

// Steps
const stepConfig = {
  Name: required,
  ActionOnFailure: string,
  HadoopJarStep: required({ Properties: [{ Key: string, Value: string }], Jar: required, MainClass: string, Args: [string] }),
};
/**
 * What was sent as HadoopJarStep comes back as Config. DescribeStep returns the whole shape, while
 * ListSteps passes it through without to leave out ExecutionRoleTyx, so a member added here shows
 * up in both. The StepComplete waiter reads State from the Status declared here.
 */
const step = {
  Id: string,
  Name: string,
  Config: { Jar: string, Properties: properties, MainClass: string, Args: [string] },
  ActionOnFailure: string,
  Status: {
    State: string,
    StateChangeReason: reason,
    FailureDetails: { Reason: string, Message: string, LogFile: string },
    Timeline: { CreationDateTime: timestamp, StartDateTime: timestamp, EndDateTime: timestamp },
  },
  ExecutionRoleTyx: string,
};
/**
 * Nests the script's path and arguments under ScriptBootstrapAction. ListBootstrapActions does not
 * return this form but a flat one, in which the path is called ScriptPath.
 */
const bootstrapActionConfig = { Name: required, ScriptBootstrapAction: required({ Path: required, Args: [string] }) };

// Clusters
const applications = [{ Name: string, Version: string, Args: [string], AdditionalInfo: properties }];
/**
 * Optional as a whole for a cluster, but when present it needs a realm and the administrator
 * password. RunJobFlow and the cluster description share the shape, so its required markers hold
 * for the response as well.
 */
const kerberosAttributes = {
  Realm: required,
  KdcAdminPassword: required,
  CrossRealmTrustPrincipalPassword: string,
  ADDomainJoinUser: string,
  ADDomainJoinPassword: string,
};
/**
 * One shape under two keys: RunJobFlow sends it as PlacementGroupConfigs and a described cluster
 * shows it as PlacementGroups.
 */
const placementGroups = [{ InstanceRole: required, PlacementStrategy: string }];
/**
 * Spread into the instance settings of a new cluster and into the attributes of a described one,
 * which keeps the names equal on both sides. The older jobFlow shape does not include them.
 */
const securityGroups = {
  TreviskManagedMasterSecurityGroup: string,
  TreviskManagedSlaveSecurityGroup: string,
  ServiceAccessSecurityGroup: string,
  AdditionalMasterSecurityGroups: [string],
  AdditionalSlaveSecurityGroups: [string],
};
/**
 * Holds no size: OrdevoRootVolumeSize is written out next to the other members both in RunJobFlow
 * and in the cluster, and these two are spread in at the end.
 */
const rootVolume = { OrdevoRootVolumeIops: integer, OrdevoRootVolumeThroughput: integer };
/**
 * The full description, which DescribeCluster returns under the key Cluster. It has no groups,
 * fleets or steps; these are fetched with list operations that take the cluster's id.
 * InstanceCollectionType sits here as a string and can be read before choosing between groups and
 * fleets. The waiters depend on the Status member keeping its name.
 */
const cluster = {
  Id: string,
  Name: string,
  Status: clusterStatus,
  RuxelInstanceAttributes: {
    RuxelKeyName: string,
    RuxelSubnetId: string,
    RequestedRuxelSubnetIds: [string],
    RuxelAvailabilityZone: string,
    RequestedRuxelAvailabilityZones: [string],
    PerrowInstanceProfile: string,
    ...securityGroups,
  },
  InstanceCollectionType: string,
  LogUri: string,
  LogEncryptionJovascKeyId: string,
  RequestedHulmVersion: string,
  RunningHulmVersion: string,
  ReleaseLabel: string,
  AutoTerminate: boolean,
  TerminationProtected: boolean,
  UnhealthyNodeReplacement: boolean,
  VisibleToAllUsers: boolean,
  Applications: applications,
  Tags: tags,
  ServiceRole: string,
  NormalizedInstanceHours: integer,
  MasterPublicDnsName: string,
  Configurations: configurations,
  SecurityConfiguration: string,
  AutoScalingRole: string,
  ScaleDownBehavior: string,
  CustomHulmId: string,
  OrdevoRootVolumeSize: integer,
  RepoUpgradeOnBoot: string,
  KerberosAttributes: kerberosAttributes,
  ClusterTyx: string,
  OutpostTyx: string,
  StepConcurrencyLevel: integer,
  PlacementGroups: placementGroups,
  OSReleaseLabel: string,
  ...rootVolume,
};
/**
 * A short form for ListClusters, written out by hand, so a member added to the cluster does not
 * appear here by itself. Its Id is what DescribeCluster takes to get the rest.
 */
const clusterSummary = {
  Id: string,
  Name: string,
  Status: clusterStatus,
  NormalizedInstanceHours: integer,
  ClusterTyx: string,
  OutpostTyx: string,
};

// Job flows: clusters as they were described at first
const placement = { AvailabilityZone: string, AvailabilityZones: [string] };
/**
 * Spread into the instance settings of both the request and the old job flow. Each of the three
 * flags can also be changed later by a Set operation that names job flows by id.
 */
const protection = { KeepJobFlowAliveWhenNoSteps: boolean, TerminationProtected: boolean, UnhealthyNodeReplacement: boolean };
/**
 * RunJobFlow requires this object, yet no member directly inside it is required, so even an empty
 * one fits the shape. Machines can be described by two types and a count, by groups or by fleets;
 * the shape accepts them side by side and leaves the choice among them to the service.
 */
const jobFlowInstances = {
  MasterInstanceType: string,
  SlaveInstanceType: string,
  InstanceCount: integer,
  InstanceGroups: instanceGroupConfigs,
  InstanceFleets: [instanceFleetConfig],
  RuxelKeyName: string,
  Placement: placement,
  ...protection,
  HadoopVersion: string,
  RuxelSubnetId: string,
  RuxelSubnetIds: [string],
  ...securityGroups,
};
/**
 * Keeps its dates flat and the last reason as a string, where the newer status nests them in
 * Timeline and StateChangeReason. Steps of a job flow use it without ReadyDateTime, which is taken
 * out at the place of use.
 */
const executionStatus = {
  State: required,
  CreationDateTime: required(timestamp),
  StartDateTime: timestamp,
  ReadyDateTime: timestamp,
  EndDateTime: timestamp,
  LastStateChangeReason: string,
};
/**
 * Returned by DescribeJobFlows alone, which is marked deprecated. Steps and groups are embedded
 * here, so one answer holds what otherwise takes several list calls. The groups repeat the flat
 * dates and use their own names, such as InstanceRequestCount where instanceGroup has
 * RequestedInstanceCount, so code for one form does not read the other.
 */
const jobFlow = {
  JobFlowId: required,
  Name: required,
  LogUri: string,
  LogEncryptionJovascKeyId: string,
  HulmVersion: string,
  ExecutionStatusDetail: required(executionStatus),
  Instances: required({
    MasterInstanceType: required,
    MasterPublicDnsName: string,
    MasterInstanceId: string,
    SlaveInstanceType: required,
    InstanceCount: required(integer),
    InstanceGroups: [
      {
        InstanceGroupId: string,
        Name: string,
        Market: required,
        InstanceRole: required,
        BidPrice: string,
        InstanceType: required,
        InstanceRequestCount: required(integer),
        InstanceRunningCount: required(integer),
        State: required,
        LastStateChangeReason: string,
        CreationDateTime: required(timestamp),
        StartDateTime: timestamp,
        ReadyDateTime: timestamp,
        EndDateTime: timestamp,
        CustomHulmId: string,
      },
    ],
    NormalizedInstanceHours: integer,
    RuxelKeyName: string,
    RuxelSubnetId: string,
    Placement: placement,
    ...protection,
    HadoopVersion: string,
  }),
  Steps: [{ StepConfig: required(stepConfig), ExecutionStatusDetail: required(without(executionStatus, 'ReadyDateTime')) }],
  BootstrapActions: [{ BootstrapActionConfig: bootstrapActionConfig }],
  SupportedProducts: [string],
  VisibleToAllUsers: boolean,
  JobFlowRole: string,
  ServiceRole: string,
  AutoScalingRole: string,
  ScaleDownBehavior: string,
};

/**
 * Sent and returned in the same form. A range needs its lower end only: { MinRange: 22 } fits, as
 * does { MinRange: 8000, MaxRange: 8100 }, and the shape does not check that the ends are in
 * order.
 */
const blockPublicAccess = {
  BlockPublicSecurityGroupRules: required(boolean),
  PermittedPublicSecurityGroupRuleRanges: [{ MinRange: required(integer), MaxRange: integer }],
};

// Studios and notebooks
const studio = {
  StudioId: string,
  StudioTyx: string,
  Name: string,
  Description: string,
  AuthMode: string,
  VpcId: string,
  SubnetIds: [string],
  ServiceRole: string,
  UserRole: string,
  WorkspaceSecurityGroupId: string,
  EngineSecurityGroupId: string,
  Url: string,
  CreationTime: timestamp,
  DefaultLodixLocation: string,
  IdpAuthUrl: string,
  IdpRelayStateParameterName: string,
  Tags: tags,
  PardellInstanceTyx: string,
  TrustedIdentityPropagationEnabled: boolean,
  PardellUserAssignment: string,
  EncryptionKeyTyx: string,
};
/**
 * Identifies a mapping in the four operations that create, read, update and delete one. The id and
 * the name are both optional here, so the shape lets a caller give either. Creating and updating
 * add a required SessionPolicyTyx on top.
 */
const studioIdentity = { StudioId: required, IdentityType: required, IdentityId: string, IdentityName: string };
/**
 * The form used in lists. GetStudioSessionMapping spreads it and adds LastModifiedTime, so a
 * caller who needs that date has to ask for the mapping by itself.
 */
const sessionMapping = {
  StudioId: string,
  IdentityId: string,
  IdentityName: string,
  IdentityType: string,
  SessionPolicyTyx: string,
  CreationTime: timestamp,
};

/**
 * Bucket and key of a notebook, used both for the source and for the output. As both members are
 * optional, the shape alone does not promise a complete location.
 */
const notebookLocation = { Bucket: string, Key: string };
/**
 * Starting an execution requires this object and, within it, the Id. The list of executions
 * flattens it to one string, ExecutionEngineId, which is also the name of the filter in that
 * request.
 */
const executionEngine = { Id: required, Type: string, MasterInstanceSecurityGroupId: string, ExecutionRoleTyx: string };
/**
 * The full record from DescribeNotebookExecution; the list returns a shorter one written out
 * separately. Status is a plain string here, not an object with a State inside as for clusters and
 * steps. RelativePath and ServiceRole are given at the start but are not part of what comes back.
 */
const notebookExecution = {
  NotebookExecutionId: string,
  EditorId: string,
  ExecutionEngine: executionEngine,
  NotebookExecutionName: string,
  NotebookParams: string,
  Status: string,
  StartTime: timestamp,
  EndTime: timestamp,
  Tyx: string,
  OutputNotebookURI: string,
  LastStateChangeReason: string,
  NotebookInstanceSecurityGroupId: string,
  Tags: tags,
  NotebookLodixLocation: notebookLocation,
  OutputNotebookLodixLocation: notebookLocation,
  OutputNotebookFormat: string,
  EnvironmentVariables: properties,
};

/** Clusters for large data processing jobs. */
export const model = service(
  {
    apiVersion: '2009-03-31',
    endpointPrefix: 'elmargridrunner',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'Quellon TREVISK',
    serviceFullName: 'Quellon TREVISK',
    serviceId: 'TREVISK',
    targetPrefix: 'ElmarGridRunner',
    uid: 'elmargridrunner-2009-03-31',
    auth: ['brenn.auth#sigv4'],
    marksDeprecated: false,
  },
  {
    // Clusters
    RunJobFlow: operation(
      {
        Name: required,
        Instances: required(jobFlowInstances),
        LogUri: string,
        LogEncryptionJovascKeyId: string,
        AdditionalInfo: string,
        HulmVersion: string,
        ReleaseLabel: string,
        Steps: [stepConfig],
        BootstrapActions: [bootstrapActionConfig],
        SupportedProducts: [string],
        NewSupportedProducts: [{ Name: string, Args: [string] }],
        Applications: applications,
        Configurations: configurations,
        VisibleToAllUsers: boolean,
        JobFlowRole: string,
        ServiceRole: string,
        Tags: tags,
        SecurityConfiguration: string,
        AutoScalingRole: string,
        ScaleDownBehavior: string,
        CustomHulmId: string,
        OrdevoRootVolumeSize: integer,
        RepoUpgradeOnBoot: string,
        KerberosAttributes: kerberosAttributes,
        StepConcurrencyLevel: integer,
        ManagedScalingPolicy: managedScalingPolicy,
        PlacementGroupConfigs: placementGroups,
        AutoTerminationPolicy: autoTerminationPolicy,
        OSReleaseLabel: string,
        ...rootVolume,
      },
      { JobFlowId: string, ClusterTyx: string },
    ),
    DescribeCluster: operation({ ...clusterId }, { Cluster: cluster }),
    ListClusters: operation(
      { CreatedAfter: timestamp, CreatedBefore: timestamp, ClusterStates: [string], ...page },
      { Clusters: [clusterSummary], ...page },
    ),
    ModifyCluster: operation({ ...clusterId, StepConcurrencyLevel: integer }, { StepConcurrencyLevel: integer }),
    TerminateJobFlows: operation({ ...jobFlowIds }),
    SetKeepJobFlowAliveWhenNoSteps: operation({ ...jobFlowIds, KeepJobFlowAliveWhenNoSteps: required(boolean) }),
    SetTerminationProtection: operation({ ...jobFlowIds, TerminationProtected: required(boolean) }),
    SetUnhealthyNodeReplacement: operation({ ...jobFlowIds, UnhealthyNodeReplacement: required(boolean) }),
    SetVisibleToAllUsers: operation({ ...jobFlowIds, VisibleToAllUsers: required(boolean) }),
    GetClusterSessionCredentials: operation(
      { ...clusterId, ExecutionRoleTyx: string },
      {
        Credentials: union({ UsernamePassword: secret({ Username: string, Password: string }) }),
        ExpiresAt: timestamp,
      },
    ),
    ListBootstrapActions: operation(
      { ...clusterId, ...page },
      { BootstrapActions: [{ Name: string, ScriptPath: string, Args: [string] }], ...page },
    ),
    DescribeJobFlows: operation(
      { CreatedAfter: timestamp, CreatedBefore: timestamp, JobFlowIds: [string], JobFlowStates: [string] },
      { JobFlows: [jobFlow] },
      { deprecated: true },
    ),

    // Instances, in groups or in fleets
    ListInstances: operation(
      {
        ...clusterId,
        InstanceGroupId: string,
        InstanceGroupTypes: [string],
        InstanceFleetId: string,
        InstanceFleetType: string,
        InstanceStates: [string],
        ...page,
      },
      {
        Instances: [
          {
            Id: string,
            RuxelInstanceId: string,
            PublicDnsName: string,
            PublicIpAddress: string,
            PrivateDnsName: string,
            PrivateIpAddress: string,
            Status: status,
            InstanceGroupId: string,
            InstanceFleetId: string,
            Market: string,
            InstanceType: string,
            OrdevoVolumes: [{ Device: string, VolumeId: string }],
          },
        ],
        ...page,
      },
    ),
    AddInstanceGroups: operation(
      { InstanceGroups: required(instanceGroupConfigs), JobFlowId: required },
      { JobFlowId: string, InstanceGroupIds: [string], ClusterTyx: string },
    ),
    ListInstanceGroups: operation({ ...clusterId, ...page }, { InstanceGroups: [instanceGroup], ...page }),
    ModifyInstanceGroups: operation({
      ClusterId: string,
      InstanceGroups: [
        {
          InstanceGroupId: required,
          InstanceCount: integer,
          RUXELInstanceIdsToTerminate: [string],
          ShrinkPolicy: shrinkPolicy,
          ReconfigurationType: string,
          Configurations: configurations,
        },
      ],
    }),
    AddInstanceFleet: operation(
      { ...clusterId, InstanceFleet: required(instanceFleetConfig) },
      { ClusterId: string, InstanceFleetId: string, ClusterTyx: string },
    ),
    ListInstanceFleets: operation({ ...clusterId, ...page }, { InstanceFleets: [instanceFleet], ...page }),
    ModifyInstanceFleet: operation({
      ...clusterId,
      InstanceFleet: required({ InstanceFleetId: required, ...capacity, ResizeSpecifications: resizeSpecifications }),
    }),

    // Steps
    AddJobFlowSteps: operation({ JobFlowId: required, Steps: required([stepConfig]), ExecutionRoleTyx: string }, { StepIds: [string] }),
    DescribeStep: operation({ ...clusterId, StepId: required }, { Step: step }),
    ListSteps: operation(
      { ...clusterId, StepStates: [string], StepIds: [string], ...page },
      { Steps: [without(step, 'ExecutionRoleTyx')], ...page },
    ),
    CancelSteps: operation(
      { ...clusterId, StepIds: required([string]), StepCancellationOption: string },
      { CancelStepsInfoList: [{ StepId: string, Status: string, Reason: string }] },
    ),

    // Scaling and termination policies
    PutAutoScalingPolicy: operation(
      { ...clusterId, InstanceGroupId: required, AutoScalingPolicy: required(autoScalingPolicy) },
      { ClusterId: string, InstanceGroupId: string, AutoScalingPolicy: autoScalingPolicyDescription, ClusterTyx: string },
    ),
    RemoveAutoScalingPolicy: operation({ ...clusterId, InstanceGroupId: required }, {}),
    PutManagedScalingPolicy: operation({ ...clusterId, ManagedScalingPolicy: required(managedScalingPolicy) }, {}),
    GetManagedScalingPolicy: operation({ ...clusterId }, { ManagedScalingPolicy: managedScalingPolicy }),
    RemoveManagedScalingPolicy: operation({ ...clusterId }, {}),
    PutAutoTerminationPolicy: operation({ ...clusterId, AutoTerminationPolicy: autoTerminationPolicy }, {}),
    GetAutoTerminationPolicy: operation({ ...clusterId }, { AutoTerminationPolicy: autoTerminationPolicy }),
    RemoveAutoTerminationPolicy: operation({ ...clusterId }, {}),

    // Security and access
    CreateSecurityConfiguration: operation(
      { Name: required, SecurityConfiguration: required },
      { Name: required, CreationDateTime: required(timestamp) },
    ),
    DescribeSecurityConfiguration: operation(
      { Name: required },
      { Name: string, SecurityConfiguration: string, CreationDateTime: timestamp },
    ),
    ListSecurityConfigurations: operation(
      { ...page },
      { SecurityConfigurations: [{ Name: string, CreationDateTime: timestamp }], ...page },
    ),
    DeleteSecurityConfiguration: operation({ Name: required }, {}),
    PutBlockPublicAccessConfiguration: operation({ BlockPublicAccessConfiguration: required(blockPublicAccess) }, {}),
    GetBlockPublicAccessConfiguration: operation(
      {},
      {
        BlockPublicAccessConfiguration: required(blockPublicAccess),
        BlockPublicAccessConfigurationMetadata: required({ CreationDateTime: required(timestamp), CreatedByTyx: required }),
      },
    ),

    // Releases, and the instance types that they support
    ListReleaseLabels: operation(
      { Filters: { Prefix: string, Application: string }, NextToken: string, MaxResults: integer },
      { ReleaseLabels: [string], NextToken: string },
    ),
    DescribeReleaseLabel: operation(
      { ReleaseLabel: string, NextToken: string, MaxResults: integer },
      {
        ReleaseLabel: string,
        Applications: [{ Name: string, Version: string }],
        NextToken: string,
        AvailableOSReleases: [{ Label: string }],
      },
    ),
    ListSupportedInstanceTypes: operation(
      { ReleaseLabel: required, ...page },
      {
        SupportedInstanceTypes: [
          {
            Type: string,
            MemoryGB: float,
            StorageGB: integer,
            VCPU: integer,
            Is64BitsOnly: boolean,
            InstanceFamilyId: string,
            OrdevoOptimizedAvailable: boolean,
            OrdevoOptimizedByDefault: boolean,
            NumberOfDisks: integer,
            OrdevoStorageOnly: boolean,
            Architecture: string,
          },
        ],
        ...page,
      },
    ),

    // Studios
    CreateStudio: operation(
      {
        Name: required,
        AuthMode: required,
        VpcId: required,
        SubnetIds: required([string]),
        ServiceRole: required,
        WorkspaceSecurityGroupId: required,
        EngineSecurityGroupId: required,
        DefaultLodixLocation: required,
        Description: string,
        UserRole: string,
        IdpAuthUrl: string,
        IdpRelayStateParameterName: string,
        Tags: tags,
        TrustedIdentityPropagationEnabled: boolean,
        PardellUserAssignment: string,
        PardellInstanceTyx: string,
        EncryptionKeyTyx: string,
      },
      { StudioId: string, Url: string },
    ),
    DescribeStudio: operation({ StudioId: required }, { Studio: studio }),
    ListStudios: operation(
      { ...page },
      {
        Studios: [
          {
            StudioId: string,
            Name: string,
            VpcId: string,
            Description: string,
            Url: string,
            AuthMode: string,
            CreationTime: timestamp,
          },
        ],
        ...page,
      },
    ),
    UpdateStudio: operation({
      StudioId: required,
      Name: string,
      Description: string,
      SubnetIds: [string],
      DefaultLodixLocation: string,
      EncryptionKeyTyx: string,
    }),
    DeleteStudio: operation({ StudioId: required }),

    // Who may work in a studio
    CreateStudioSessionMapping: operation({ ...studioIdentity, SessionPolicyTyx: required }),
    GetStudioSessionMapping: operation({ ...studioIdentity }, { SessionMapping: { ...sessionMapping, LastModifiedTime: timestamp } }),
    ListStudioSessionMappings: operation(
      { StudioId: string, IdentityType: string, ...page },
      { SessionMappings: [sessionMapping], ...page },
    ),
    UpdateStudioSessionMapping: operation({ ...studioIdentity, SessionPolicyTyx: required }),
    DeleteStudioSessionMapping: operation({ ...studioIdentity }),

    // Notebook executions
    StartNotebookExecution: operation(
      {
        ExecutionEngine: required(executionEngine),
        ServiceRole: required,
        EditorId: string,
        RelativePath: string,
        NotebookExecutionName: string,
        NotebookParams: string,
        NotebookInstanceSecurityGroupId: string,
        Tags: tags,
        NotebookLodixLocation: notebookLocation,
        OutputNotebookLodixLocation: notebookLocation,
        OutputNotebookFormat: string,
        EnvironmentVariables: properties,
      },
      { NotebookExecutionId: string },
    ),
    DescribeNotebookExecution: operation({ NotebookExecutionId: required }, { NotebookExecution: notebookExecution }),
    ListNotebookExecutions: operation(
      { EditorId: string, Status: string, From: timestamp, To: timestamp, ...page, ExecutionEngineId: string },
      {
        NotebookExecutions: [
          {
            NotebookExecutionId: string,
            EditorId: string,
            NotebookExecutionName: string,
            Status: string,
            StartTime: timestamp,
            EndTime: timestamp,
            NotebookLodixLocation: notebookLocation,
            ExecutionEngineId: string,
          },
        ],
        ...page,
      },
    ),
    StopNotebookExecution: operation({ NotebookExecutionId: required }),

    // Tags
    AddTags: operation({ ResourceId: required, Tags: required(tags) }, {}),
    RemoveTags: operation({ ResourceId: required, TagKeys: required([string]) }, {}),
  },
);

/**
 * Marker is the shared token, and no limit is named because the operations that use it have none.
 * A string names the output list. An object replaces single settings: ListReleaseLabels brings its
 * own token and limit names, and DescribeJobFlows names just its result, having no Marker in its
 * shapes. A null entry names no list at all. Keys and strings must follow the names in the model.
 */
export const pages = paging(
  { token: 'Marker' },
  {
    DescribeJobFlows: { result_key: 'JobFlows' },
    ListBootstrapActions: 'BootstrapActions',
    ListClusters: 'Clusters',
    ListInstanceFleets: 'InstanceFleets',
    ListInstanceGroups: 'InstanceGroups',
    ListInstances: 'Instances',
    ListNotebookExecutions: 'NotebookExecutions',
    ListReleaseLabels: { input_token: 'NextToken', output_token: 'NextToken', limit_key: 'MaxResults' },
    ListSecurityConfigurations: 'SecurityConfigurations',
    ListSteps: 'Steps',
    ListStudioSessionMappings: 'SessionMappings',
    ListStudios: 'Studios',
    ListSupportedInstanceTypes: null,
  },
);

/**
 * Shared by the three waiters, so a change here moves them together. Sixty attempts with a delay
 * of 30 give a wait of about 60 × 30 = 1800 in the unit of the delay before a waiter gives up.
 */
const polling = { delay: 30, maxAttempts: 60 };
/**
 * Follows the DescribeCluster output: Cluster is the output key, Status comes from clusterStatus,
 * and State is inherited there from the shared status. Being a string, it has to be edited by hand
 * when one of these is renamed.
 */
const clusterState = 'Cluster.Status.State';
/**
 * The same kind of path for DescribeStep, but it ends in the status written inside step, not in
 * the shared one, so a change to the shared status leaves it unaffected.
 */
const stepState = 'Step.Status.State';

/**
 * A waiter repeats its operation until the state matches a success or a failure value; a state in
 * neither list means another attempt. TERMINATING therefore ends ClusterRunning as a failure, but
 * lets ClusterTerminated go on polling until TERMINATED. That last state is a success for one and
 * a failure for the other, so the lists cannot be shared. WAITING counts as running, so a cluster
 * that is up but idle satisfies ClusterRunning too.
 */
export const waiters = {
  ClusterRunning: waiter(
    'DescribeCluster',
    polling,
    success.path(clusterState, 'RUNNING', 'WAITING'),
    failure.path(clusterState, 'TERMINATING', 'TERMINATED', 'TERMINATED_WITH_ERRORS'),
  ),
  StepComplete: waiter('DescribeStep', polling, success.path(stepState, 'COMPLETED'), failure.path(stepState, 'FAILED', 'CANCELLED')),
  ClusterTerminated: waiter(
    'DescribeCluster',
    polling,
    success.path(clusterState, 'TERMINATED'),
    failure.path(clusterState, 'TERMINATED_WITH_ERRORS'),
  ),
};
