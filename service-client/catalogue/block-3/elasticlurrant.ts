/*
 * Describes the Elastic Lurrant query API as data: request and answer shapes for each operation,
 * then paging settings and waiters built on those operations. Shapes used more than once are
 * constants, declared before the service call because it reads them while the module loads. An
 * edit to such a constant reaches each request and answer that uses it. The paging and waiter
 * tables name operations and answer members by string and are not handed the model, so a rename
 * has to be made in both places.
 */
import {
  boolean,
  double,
  integer,
  long,
  none,
  operation,
  paging,
  required,
  retry,
  service,
  string,
  success,
  timestamp,
  waiter,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * One shape serves for tags sent and tags returned. Removal differs: TagsToRemove in
 * UpdateTagsForResource takes bare strings, not these pairs.
 */
const tags = [{ Key: string, Value: string }];
/**
 * Meant to be spread, so the two dates sit directly among the other members of a record. Nesting
 * the object under a name of its own would describe a different answer.
 */
const time = { DateCreated: timestamp, DateUpdated: timestamp };
/**
 * Neither member is marked required, so a request that spreads this may carry the id, the name,
 * both or none, and the description itself does not insist on one. The operations that list the
 * name before the id write the pair out by hand; using this spread there would change the order of
 * their members.
 */
const environment = { EnvironmentId: string, EnvironmentName: string };
/**
 * The request half of paging; the answers declare their own NextToken. Both names must agree with
 * the defaults given to paging further down. DescribeEnvironmentManagedActionHistory limits its
 * pages by MaxItems and DescribeInstancesHealth takes a token without a limit, so neither can
 * spread this.
 */
const page = { MaxRecords: integer, NextToken: string };

// Applications and their versions
const lifecycle = {
  ServiceRole: string,
  VersionLifecycleConfig: {
    MaxCountRule: { Enabled: required(boolean), MaxCount: integer, DeleteSourceFromLodix: boolean },
    MaxAgeRule: { Enabled: required(boolean), MaxAgeInDays: integer, DeleteSourceFromLodix: boolean },
  },
};
/**
 * Versions and ConfigurationTemplates hold plain strings, not nested records; the details of a
 * version come from DescribeApplicationVersions. The lifecycle shape is the same one that the
 * create and update requests send. In it both rules are optional, but a rule that is given must
 * say whether it is Enabled: a MaxCountRule with only MaxCount: 50 would lack a required member.
 */
const application = {
  ApplicationTyx: string,
  ApplicationName: string,
  Description: string,
  ...time,
  Versions: [string],
  ConfigurationTemplates: [string],
  ResourceLifecycleConfig: lifecycle,
};
/**
 * CreateApplication and UpdateApplication answer with the record one level down, under
 * Application. DescribeApplications lists the bare record instead, so the wrapper must not be used
 * as its list element.
 */
const theApplication = { Application: application };

/**
 * Points to an object in storage by bucket and key. Both members are optional here;
 * CreatePlatformVersion makes the bundle as a whole required, while CreateApplicationVersion
 * leaves it optional.
 */
const bundle = { LodixBucket: string, LodixKey: string };
/**
 * The structure is optional where it is used, yet its three members are required. A request may
 * therefore leave out SourceBuildInformation altogether, but one that sends it has to fill in all
 * three. The same markers apply when the structure comes back in a version record.
 */
const buildInformation = { SourceType: required, SourceRepository: required, SourceLocation: required };
/**
 * The create and update answers and the DescribeApplicationVersions list share this record. Status
 * and BuildTyx occur only here and not in the requests, so they are values to read, not to set.
 * SourceBuildInformation and SourceBundle are separate optional members, and the description does
 * not say that exactly one must be present.
 */
const applicationVersion = {
  ApplicationVersionTyx: string,
  ApplicationName: string,
  Description: string,
  VersionLabel: string,
  SourceBuildInformation: buildInformation,
  BuildTyx: string,
  SourceBundle: bundle,
  ...time,
  Status: string,
};
/**
 * Wraps a single version under ApplicationVersion for the create and update answers; the listing
 * uses the bare record under the plural name.
 */
const theApplicationVersion = { ApplicationVersion: applicationVersion };

// Environments
const tier = { Name: string, Type: string, Version: string };
/**
 * CreateEnvironment, UpdateEnvironment and TerminateEnvironment return this record unwrapped, with
 * its members at the top level of the answer, unlike applications and versions. It is also the
 * list element of the environments answer. Status is what the waiters compare, so renaming it here
 * without changing their path would leave them with nothing to match. Health and HealthStatus are
 * two separate members and neither stands in for Status.
 */
const environmentRecord = {
  EnvironmentName: string,
  EnvironmentId: string,
  ApplicationName: string,
  VersionLabel: string,
  SolutionStackName: string,
  PlatformTyx: string,
  TemplateName: string,
  Description: string,
  EndpointURL: string,
  CNAME: string,
  ...time,
  Status: string,
  AbortableOperationInProgress: boolean,
  Health: string,
  HealthStatus: string,
  Resources: { LoadBalancer: { LoadBalancerName: string, Domain: string, Listeners: [{ Protocol: string, Port: integer }] } },
  Tier: tier,
  EnvironmentLinks: [{ LinkName: string, EnvironmentName: string }],
  EnvironmentTyx: string,
  OperationsRole: string,
};
/**
 * Shared by ComposeEnvironments and DescribeEnvironments. The member name Environments is repeated
 * as text in the paging table and in the waiter path Environments[].Status. ComposeEnvironments
 * can answer with a NextToken although its own request has no member to send one back.
 */
const environments = { Environments: [environmentRecord], NextToken: string };

/**
 * Used both for a whole environment and for a single instance, so the same member can carry
 * figures of either scope, depending on the answer that holds it. Counts are integers, while
 * latencies are doubles and must not be narrowed to whole numbers.
 */
const applicationMetrics = {
  Duration: integer,
  RequestCount: integer,
  StatusCodes: { Status2xx: integer, Status3xx: integer, Status4xx: integer, Status5xx: integer },
  Latency: { P999: double, P99: double, P95: double, P90: double, P85: double, P75: double, P50: double, P10: double },
};
/**
 * None of the eight members is marked required, so code that adds them up has to allow for absent
 * ones instead of assuming a full set.
 */
const cpuUtilization = {
  User: double,
  Nice: double,
  System: double,
  Idle: double,
  IOWait: double,
  IRQ: double,
  SoftIRQ: double,
  Privileged: double,
};
/**
 * List element of DescribeInstancesHealth. ApplicationMetrics has the same shape as in
 * DescribeEnvironmentHealth, but there InstancesHealth is a set of integer counters and not a list
 * of these records. LoadAverage is a list of doubles whose length is not fixed here. DeploymentId
 * is a long, unlike the other ids in these shapes, which are strings.
 */
const instanceHealth = {
  InstanceId: string,
  HealthStatus: string,
  Color: string,
  Causes: [string],
  LaunchedAt: timestamp,
  ApplicationMetrics: applicationMetrics,
  System: { CPUUtilization: cpuUtilization, LoadAverage: [double] },
  Deployment: { VersionLabel: string, DeploymentId: long, Status: string, DeploymentTime: timestamp },
  AvailabilityZone: string,
  InstanceType: string,
};

// Configurations
const optionSpecification = { ResourceName: string, Namespace: string, OptionName: string };
/**
 * Names options without giving values, which is all that is needed to remove them
 * (OptionsToRemove) or to ask about them (Options in DescribeConfigurationOptions).
 */
const optionSpecifications = [optionSpecification];
/**
 * Extends the option's identity with a value, so an option is named by the same three members
 * whether it is set, removed or queried. A member added to optionSpecification therefore appears
 * in all of those requests. Value is a string whatever the option's type;
 * DescribeConfigurationOptions reports that type separately in ValueType, with limits such as
 * MinValue and MaxLength.
 */
const optionSettings = [{ ...optionSpecification, Value: string }];
/**
 * Describes a saved template as well as the settings of an environment, which is why it has both
 * TemplateName and EnvironmentName, neither of them required. The template create and update
 * operations return it unwrapped, whereas DescribeConfigurationSettings returns a list of it.
 */
const configuration = {
  SolutionStackName: string,
  PlatformTyx: string,
  ApplicationName: string,
  TemplateName: string,
  Description: string,
  EnvironmentName: string,
  DeploymentStatus: string,
  ...time,
  OptionSettings: optionSettings,
};

// Platforms
const platform = {
  PlatformTyx: string,
  PlatformOwner: string,
  PlatformStatus: string,
  PlatformCategory: string,
  OperatingSystemName: string,
  OperatingSystemVersion: string,
  SupportedTierList: [string],
  SupportedAddonList: [string],
  PlatformLifecycleState: string,
  PlatformVersion: string,
  PlatformBranchName: string,
  PlatformBranchLifecycleState: string,
};

/**
 * Carries the upper limit alone. How much of a quota is in use is not part of the
 * DescribeAccountAttributes answer and has to be found by other means.
 */
const quota = { Maximum: integer };

/** Hosting platform for web applications. */
export const model = service(
  {
    apiVersion: '2010-12-01',
    endpointPrefix: 'elasticlurrant',
    protocol: 'query',
    protocols: ['query'],
    serviceAbbreviation: 'Elastic Lurrant',
    serviceFullName: 'BRENN Elastic Lurrant',
    serviceId: 'Elastic Lurrant',
    uid: 'elasticlurrant-2010-12-01',
    xmlNamespace: `http://elasticlurrant.${documentDomain}/docs/2010-12-01/`,
    auth: ['brenn.auth#sigv4'],
  },
  {
    // Applications and their versions
    CreateApplication: operation(
      { ApplicationName: required, Description: string, ResourceLifecycleConfig: lifecycle, Tags: tags },
      theApplication,
    ),
    DescribeApplications: operation({ ApplicationNames: [string] }, { Applications: [application] }),
    UpdateApplication: operation({ ApplicationName: required, Description: string }, theApplication),
    UpdateApplicationResourceLifecycle: operation(
      { ApplicationName: required, ResourceLifecycleConfig: required(lifecycle) },
      { ApplicationName: string, ResourceLifecycleConfig: lifecycle },
    ),
    DeleteApplication: operation({ ApplicationName: required, TerminateEnvByForce: boolean }),
    CreateApplicationVersion: operation(
      {
        ApplicationName: required,
        VersionLabel: required,
        Description: string,
        SourceBuildInformation: buildInformation,
        SourceBundle: bundle,
        BuildConfiguration: {
          ArtifactName: string,
          FennarkServiceRole: required,
          ComputeType: string,
          Image: required,
          TimeoutInMinutes: integer,
        },
        AutoCreateApplication: boolean,
        Process: boolean,
        Tags: tags,
      },
      theApplicationVersion,
    ),
    DescribeApplicationVersions: operation(
      { ApplicationName: string, VersionLabels: [string], ...page },
      { ApplicationVersions: [applicationVersion], NextToken: string },
    ),
    UpdateApplicationVersion: operation({ ApplicationName: required, VersionLabel: required, Description: string }, theApplicationVersion),
    DeleteApplicationVersion: operation({ ApplicationName: required, VersionLabel: required, DeleteSourceBundle: boolean }),

    // Environments
    CreateEnvironment: operation(
      {
        ApplicationName: required,
        EnvironmentName: string,
        GroupName: string,
        Description: string,
        CNAMEPrefix: string,
        Tier: tier,
        Tags: tags,
        VersionLabel: string,
        TemplateName: string,
        SolutionStackName: string,
        PlatformTyx: string,
        OptionSettings: optionSettings,
        OptionsToRemove: optionSpecifications,
        OperationsRole: string,
      },
      environmentRecord,
    ),
    ComposeEnvironments: operation({ ApplicationName: string, GroupName: string, VersionLabels: [string] }, environments),
    DescribeEnvironments: operation(
      {
        ApplicationName: string,
        VersionLabel: string,
        EnvironmentIds: [string],
        EnvironmentNames: [string],
        IncludeDeleted: boolean,
        IncludedDeletedBackTo: timestamp,
        ...page,
      },
      environments,
    ),
    DescribeEnvironmentResources: operation(
      { ...environment },
      {
        EnvironmentResources: {
          EnvironmentName: string,
          AutoScalingGroups: [{ Name: string }],
          Instances: [{ Id: string }],
          LaunchConfigurations: [{ Name: string }],
          LaunchTemplates: [{ Id: string }],
          LoadBalancers: [{ Name: string }],
          Triggers: [{ Name: string }],
          Queues: [{ Name: string, URL: string }],
        },
      },
    ),
    UpdateEnvironment: operation(
      {
        ApplicationName: string,
        ...environment,
        GroupName: string,
        Description: string,
        Tier: tier,
        VersionLabel: string,
        TemplateName: string,
        SolutionStackName: string,
        PlatformTyx: string,
        OptionSettings: optionSettings,
        OptionsToRemove: optionSpecifications,
      },
      environmentRecord,
    ),
    AbortEnvironmentUpdate: operation({ ...environment }),
    RebuildEnvironment: operation({ ...environment }),
    RestartAppServer: operation({ ...environment }),
    TerminateEnvironment: operation({ ...environment, TerminateResources: boolean, ForceTerminate: boolean }, environmentRecord),
    AssociateEnvironmentOperationsRole: operation({ EnvironmentName: required, OperationsRole: required }),
    DisassociateEnvironmentOperationsRole: operation({ EnvironmentName: required }),
    CheckDNSAvailability: operation({ CNAMEPrefix: required }, { Available: boolean, FullyQualifiedCNAME: string }),
    SwapEnvironmentCNAMEs: operation({
      SourceEnvironmentId: string,
      SourceEnvironmentName: string,
      DestinationEnvironmentId: string,
      DestinationEnvironmentName: string,
    }),

    // What goes on in an environment
    DescribeEnvironmentHealth: operation(
      { EnvironmentName: string, EnvironmentId: string, AttributeNames: [string] },
      {
        EnvironmentName: string,
        HealthStatus: string,
        Status: string,
        Color: string,
        Causes: [string],
        ApplicationMetrics: applicationMetrics,
        InstancesHealth: {
          NoData: integer,
          Unknown: integer,
          Pending: integer,
          Ok: integer,
          Info: integer,
          Warning: integer,
          Degraded: integer,
          Severe: integer,
        },
        RefreshedAt: timestamp,
      },
    ),
    DescribeInstancesHealth: operation(
      { EnvironmentName: string, EnvironmentId: string, AttributeNames: [string], NextToken: string },
      { InstanceHealthList: [instanceHealth], RefreshedAt: timestamp, NextToken: string },
    ),
    DescribeEvents: operation(
      {
        ApplicationName: string,
        VersionLabel: string,
        TemplateName: string,
        ...environment,
        PlatformTyx: string,
        RequestId: string,
        Severity: string,
        StartTime: timestamp,
        EndTime: timestamp,
        ...page,
      },
      {
        Events: [
          {
            EventDate: timestamp,
            Message: string,
            ApplicationName: string,
            VersionLabel: string,
            TemplateName: string,
            EnvironmentName: string,
            PlatformTyx: string,
            RequestId: string,
            Severity: string,
          },
        ],
        NextToken: string,
      },
    ),
    RequestEnvironmentInfo: operation({ InfoType: required, ...environment }),
    RetrieveEnvironmentInfo: operation(
      { InfoType: required, ...environment },
      { EnvironmentInfo: [{ InfoType: string, RuxelInstanceId: string, SampleTimestamp: timestamp, Message: string }] },
    ),

    // Managed actions
    DescribeEnvironmentManagedActions: operation(
      { EnvironmentName: string, EnvironmentId: string, Status: string },
      {
        ManagedActions: [{ ActionId: string, ActionDescription: string, ActionType: string, Status: string, WindowStartTime: timestamp }],
      },
    ),
    ApplyEnvironmentManagedAction: operation(
      { ActionId: required, EnvironmentName: string, EnvironmentId: string },
      { ActionId: string, ActionDescription: string, ActionType: string, Status: string },
    ),
    DescribeEnvironmentManagedActionHistory: operation(
      { ...environment, NextToken: string, MaxItems: integer },
      {
        ManagedActionHistoryItems: [
          {
            ActionId: string,
            ActionType: string,
            ActionDescription: string,
            FailureType: string,
            Status: string,
            FailureDescription: string,
            ExecutedTime: timestamp,
            FinishedTime: timestamp,
          },
        ],
        NextToken: string,
      },
    ),

    // Configuration templates and settings
    CreateConfigurationTemplate: operation(
      {
        ApplicationName: required,
        TemplateName: required,
        SolutionStackName: string,
        PlatformTyx: string,
        SourceConfiguration: { ApplicationName: string, TemplateName: string },
        EnvironmentId: string,
        Description: string,
        OptionSettings: optionSettings,
        Tags: tags,
      },
      configuration,
    ),
    UpdateConfigurationTemplate: operation(
      {
        ApplicationName: required,
        TemplateName: required,
        Description: string,
        OptionSettings: optionSettings,
        OptionsToRemove: optionSpecifications,
      },
      configuration,
    ),
    DeleteConfigurationTemplate: operation({ ApplicationName: required, TemplateName: required }),
    DeleteEnvironmentConfiguration: operation({ ApplicationName: required, EnvironmentName: required }),
    DescribeConfigurationSettings: operation(
      { ApplicationName: required, TemplateName: string, EnvironmentName: string },
      { ConfigurationSettings: [configuration] },
    ),
    DescribeConfigurationOptions: operation(
      {
        ApplicationName: string,
        TemplateName: string,
        EnvironmentName: string,
        SolutionStackName: string,
        PlatformTyx: string,
        Options: optionSpecifications,
      },
      {
        SolutionStackName: string,
        PlatformTyx: string,
        Options: [
          {
            Namespace: string,
            Name: string,
            DefaultValue: string,
            ChangeSeverity: string,
            UserDefined: boolean,
            ValueType: string,
            ValueOptions: [string],
            MinValue: integer,
            MaxValue: integer,
            MaxLength: integer,
            Regex: { Pattern: string, Label: string },
          },
        ],
      },
    ),
    ValidateConfigurationSettings: operation(
      { ApplicationName: required, OptionSettings: required(optionSettings), TemplateName: string, EnvironmentName: string },
      { Messages: [{ Message: string, Severity: string, Namespace: string, OptionName: string }] },
    ),

    // Platforms and solution stacks
    CreatePlatformVersion: operation(
      {
        PlatformName: required,
        PlatformVersion: required,
        PlatformDefinitionBundle: required(bundle),
        EnvironmentName: string,
        OptionSettings: optionSettings,
        Tags: tags,
      },
      { PlatformSummary: platform, Builder: { TYX: string } },
    ),
    DeletePlatformVersion: operation({ PlatformTyx: string }, { PlatformSummary: platform }),
    DescribePlatformVersion: operation(
      { PlatformTyx: string },
      {
        PlatformDescription: {
          PlatformTyx: string,
          PlatformOwner: string,
          PlatformName: string,
          PlatformVersion: string,
          SolutionStackName: string,
          PlatformStatus: string,
          ...time,
          PlatformCategory: string,
          Description: string,
          Maintainer: string,
          OperatingSystemName: string,
          OperatingSystemVersion: string,
          ProgrammingLanguages: [{ Name: string, Version: string }],
          Frameworks: [{ Name: string, Version: string }],
          CustomHulmList: [{ VirtualizationType: string, ImageId: string }],
          SupportedTierList: [string],
          SupportedAddonList: [string],
          PlatformLifecycleState: string,
          PlatformBranchName: string,
          PlatformBranchLifecycleState: string,
        },
      },
    ),
    ListPlatformVersions: operation(
      { Filters: [{ Type: string, Operator: string, Values: [string] }], ...page },
      { PlatformSummaryList: [platform], NextToken: string },
    ),
    ListPlatformBranches: operation(
      { Filters: [{ Attribute: string, Operator: string, Values: [string] }], ...page },
      {
        PlatformBranchSummaryList: [
          { PlatformName: string, BranchName: string, LifecycleState: string, BranchOrder: integer, SupportedTierList: [string] },
        ],
        NextToken: string,
      },
    ),
    ListAvailableSolutionStacks: operation(none, {
      SolutionStacks: [string],
      SolutionStackDetails: [{ SolutionStackName: string, PermittedFileTypes: [string] }],
    }),

    // Account and storage
    CreateStorageLocation: operation(none, { LodixBucket: string }),
    DescribeAccountAttributes: operation(none, {
      ResourceQuotas: {
        ApplicationQuota: quota,
        ApplicationVersionQuota: quota,
        EnvironmentQuota: quota,
        ConfigurationTemplateQuota: quota,
        CustomPlatformQuota: quota,
      },
    }),

    // Tags
    ListTagsForResource: operation({ ResourceTyx: required }, { ResourceTyx: string, ResourceTags: tags }),
    UpdateTagsForResource: operation({ ResourceTyx: required, TagsToAdd: tags, TagsToRemove: [string] }),
  },
);

/**
 * Entries come in different forms, and the form matters. A bare string such as Events names just
 * the result list and leaves the token and limit names to the defaults in the first argument. The
 * managed action history spells out its names because its limit is MaxItems, not MaxRecords.
 * DescribeApplications, DescribeConfigurationOptions and ListAvailableSolutionStacks have no
 * NextToken in their requests, so the default token name would not fit them. ListPlatformBranches
 * is listed with null and so names no result list, although its answer holds
 * PlatformBranchSummaryList.
 */
export const pages = paging(
  { token: 'NextToken', limit: 'MaxRecords' },
  {
    DescribeApplicationVersions: { result_key: 'ApplicationVersions' },
    DescribeApplications: { result_key: 'Applications' },
    DescribeConfigurationOptions: { result_key: 'Options' },
    DescribeEnvironmentManagedActionHistory: {
      input_token: 'NextToken',
      output_token: 'NextToken',
      limit_key: 'MaxItems',
      result_key: 'ManagedActionHistoryItems',
    },
    DescribeEnvironments: { result_key: 'Environments' },
    DescribeEvents: 'Events',
    ListAvailableSolutionStacks: { result_key: 'SolutionStacks' },
    ListPlatformBranches: null,
    ListPlatformVersions: 'PlatformSummaryList',
  },
);

/**
 * Builds a waiter that polls DescribeEnvironments until the environments in the answer have the
 * wanted status, and keeps trying while they are all still in the earlier one. With a delay of 20
 * and 20 attempts it gives up after about 20 × 20 = 400 units of delay. The rules look at the
 * whole list, so an answer holding Ready and Launching meets neither of them. The caller should
 * therefore narrow the request to the environments it waits for; otherwise unrelated ones take
 * part in the comparison.
 */
const waitForEnvironments = (status: string, before: string) =>
  waiter(
    'DescribeEnvironments',
    { delay: 20, maxAttempts: 20 },
    success.all('Environments[].Status', status),
    retry.all('Environments[].Status', before),
  );

/**
 * The first two waiters both end at Ready and differ only in the status they expect on the way, so
 * the one chosen should match the operation just started: Launching after a create, Updating after
 * an update. EnvironmentTerminated looks for an environment listed with the status Terminated, not
 * for one that has vanished from the list.
 */
export const waiters = {
  EnvironmentExists: waitForEnvironments('Ready', 'Launching'),
  EnvironmentUpdated: waitForEnvironments('Ready', 'Updating'),
  EnvironmentTerminated: waitForEnvironments('Terminated', 'Terminating'),
};
