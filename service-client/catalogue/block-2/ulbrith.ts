/*
 * Describes the API of a stack service as plain data, built with the helpers of the notation
 * module. Small shared fragments come first, and the model spreads or nests them into the input
 * and output of its operations. The pages and waiters tables then refer to those operations and to
 * their members by name, as strings. A member renamed in the model therefore has to be renamed in
 * these two tables as well. The constants are read while the module loads, so a fragment has to
 * stand above the table that uses it.
 */
import {
  boolean,
  double,
  failure,
  flagged,
  idempotent,
  integer,
  long,
  map,
  operation,
  paging,
  required,
  retry,
  type Signs,
  secret,
  service,
  string,
  success,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';
import { documentDomain } from '../../models/domains.ts';

/**
 * Spread into an input and into its output alike, so the token that one reply hands out goes back
 * under the same name in the next request. Inputs that take only this, such as that of ListStacks,
 * have no way to ask for a page size.
 */
const more = { NextToken: string };
/**
 * For inputs that also accept a page size. The matching outputs spread `more` instead, because
 * MaxResults is something the caller sends and not something a reply carries. An operation with
 * this input belongs in the second group of `pages`, the one that names a limit.
 */
const page = { NextToken: string, MaxResults: integer };

/**
 * One element in brackets stands for a list of that shape, so users write `Parameters: parameters`
 * without brackets of their own. Requests such as CreateStack and replies such as DescribeStacks
 * share it, which means that a member added for one side, as ResolvedValue is, shows up on the
 * other too.
 */
const parameters = [{ ParameterKey: string, ParameterValue: string, UsePreviousValue: boolean, ResolvedValue: string }];
/**
 * Two ways to hand over a template, as text or by its location. Both are optional here, so the
 * shape itself does not demand that one of them is given.
 */
const template = { TemplateBody: string, TemplateURL: string };

/**
 * StackStatus is what the stack waiters read from the reply of DescribeStacks, so it must keep
 * this name. ListStacks lists this shape as it is, while DescribeStacks spreads it and adds
 * Parameters.
 */
const stack = { StackId: string, StackName: string, StackStatus: string };
/**
 * A single entry, not a list: DescribeStackResources and ListStackResources each put their own
 * brackets around it, under different member names.
 */
const stackResource = { LogicalResourceId: string, PhysicalResourceId: string, ResourceType: string };
/**
 * The answer of DetectStackResourceDrift, which wraps the whole shape in `required`. A bare
 * `required` names no type, whereas Timestamp has to pass one, as `required(timestamp)`.
 * PropertyDifferences may be absent, but an entry in it has to carry its path, both values and the
 * kind of difference. The expected and actual properties as a whole are optional.
 */
const stackResourceDrift = {
  StackId: required,
  LogicalResourceId: required,
  PhysicalResourceId: string,
  ResourceType: required,
  ExpectedProperties: string,
  ActualProperties: string,
  PropertyDifferences: [{ PropertyPath: required, ExpectedValue: required, ActualValue: required, DifferenceType: required }],
  StackResourceDriftStatus: required,
  Timestamp: required(timestamp),
  ModuleInfo: { TypeHierarchy: string, LogicalIdHierarchy: string },
};
/**
 * Both names are optional, which suits operations that look up an existing change set, and
 * GetTemplate too. CreateChangeSet does not use this fragment: it writes both names out as
 * required, so a change here does not reach it.
 */
const changeSet = { ChangeSetName: string, StackName: string };

/**
 * Already a list, so the two operations that return scanned resources use it without brackets.
 * They differ only in the member that holds it, Resources or RelatedResources, and `pages` has to
 * name the right one for each.
 */
const scannedResources = [{ ResourceType: string, ResourceIdentifier: map(), ManagedByStack: boolean }];

/**
 * Kept apart from the stack set shapes because operations without a stack set name take it too:
 * ListStackSets, GetTemplateSummary and DescribeOrganizationsAccess. A member added here reaches
 * all of those and both shapes below.
 */
const asCaller = { CallAs: string };
/**
 * The lenient form, in which the name may be left out. DeleteStackSet, DescribeStackSet and the
 * listings of instances and operations use it. Moving one of them to `theStackSet` would turn
 * requests without a name from valid into invalid.
 */
const stackSet = { StackSetName: string, ...asCaller };
/**
 * The strict form, used for instance by the operations that create or change a stack set or its
 * instances. It differs from `stackSet` in one point only, that StackSetName is required.
 */
const theStackSet = { StackSetName: required, ...asCaller };
/**
 * The list itself carries no mark. The operations that create, update and delete stack instances
 * wrap it as `required(regions)` where they use it.
 */
const regions = [string];
/**
 * The reply of calls that set off work on a stack set, such as UpdateStackSet or
 * CreateStackInstances. The OperationId it holds is what DescribeStackSetOperation,
 * StopStackSetOperation and ListStackSetOperationResults require as input, so it is the link
 * between starting the work and following it. CreateStackSet answers with a StackSetId instead.
 */
const started = { OperationId: string };

/**
 * Serves three places in BatchDescribeTypeConfigurations: the identifiers asked for, those left
 * unprocessed and the configurations found. Because the shape is the same, an unprocessed entry
 * has just the members that a new request takes. All of them are optional, though the list of
 * identifiers itself is required.
 */
const typeConfiguration = {
  TypeTyx: string,
  TypeConfigurationAlias: string,
  TypeConfigurationTyx: string,
  Type: string,
  TypeName: string,
};

/** Stacks of resources that are built from templates, and sets of them across accounts and regions. */
export const model = service(
  {
    apiVersion: '2010-05-15',
    endpointPrefix: 'ulbrith',
    protocol: 'query',
    protocols: ['query'],
    serviceFullName: 'BRENN Ulbrith',
    serviceId: 'Ulbrith',
    uid: 'ulbrith-2010-05-15',
    xmlNamespace: `http://ulbrith.${documentDomain}/doc/2010-05-15/`,
    inPart: true,
  },
  {
    // Stacks
    CreateStack: operation(
      {
        StackName: required,
        Parameters: parameters,
        DisableRollback: boolean,
        TimeoutInMinutes: integer,
        OnFailure: string,
        EnableTerminationProtection: boolean,
        RetainExceptOnCreate: boolean,
        ClientRequestToken: string,
      },
      { StackId: string },
    ),
    UpdateStack: operation({ StackName: string, Parameters: parameters, ClientRequestToken: string }, { StackId: string }),
    CancelUpdateStack: operation({ StackName: required, ClientRequestToken: string }),
    ContinueUpdateRollback: operation({ StackName: string, ClientRequestToken: string }, {}),
    RollbackStack: operation({ StackName: string, ClientRequestToken: string }, { StackId: string }),
    UpdateTerminationProtection: operation({ EnableTerminationProtection: required(boolean), StackName: required }, { StackId: string }),
    DeleteStack: operation({ StackName: required, RetainResources: [string], DeletionMode: string, ClientRequestToken: string }),
    DescribeStacks: operation({ StackName: string, ...more }, { Stacks: [{ ...stack, Parameters: parameters }], ...more }),
    DescribeStackEvents: operation({ StackName: string, ...more }, { StackEvents: [{}], ...more }),
    ListStacks: operation({ ...more }, { StackSummaries: [stack], ...more }),
    GetStackPolicy: operation({ StackName: string }, { StackPolicyBody: string }),
    SetStackPolicy: operation({ StackName: required, StackPolicyBody: string, StackPolicyURL: string }),

    // Resources of stacks
    DescribeStackResource: operation({ StackName: string, LogicalResourceId: string }, {}),
    DescribeStackResources: operation({ StackName: string }, { StackResources: [stackResource] }),
    ListStackResources: operation({ StackName: string, ...more }, { StackResourceSummaries: [stackResource], ...more }),
    SignalResource: operation({ StackName: required, LogicalResourceId: required, UniqueId: required, Status: required }),

    // Drift: what is no longer as its template says
    DetectStackDrift: operation({ StackName: required }, { StackDriftDetectionId: required }),
    DetectStackResourceDrift: operation(
      { StackName: required, LogicalResourceId: required },
      { StackResourceDrift: required(stackResourceDrift) },
    ),
    DescribeStackDriftDetectionStatus: operation(
      { StackDriftDetectionId: required },
      {
        StackId: required,
        StackDriftDetectionId: required,
        DetectionStatus: required,
        DriftedStackResourceCount: integer,
        Timestamp: required(timestamp),
      },
    ),
    DescribeStackResourceDrifts: operation({ StackName: string, ...page }, { ...more }),

    // Change sets
    CreateChangeSet: operation(
      {
        StackName: required,
        Parameters: parameters,
        ChangeSetName: required,
        ClientToken: string,
        ChangeSetType: string,
        ResourcesToImport: [{}],
        IncludeNestedStacks: boolean,
        ImportExistingResources: boolean,
      },
      { Id: string, StackId: string },
    ),
    DescribeChangeSet: operation({ ...changeSet, ...more }, { ...changeSet, Parameters: parameters, Status: string, ...more }),
    DescribeChangeSetHooks: operation({ ...changeSet, ...more }, { ...more }),
    ExecuteChangeSet: operation({ ...changeSet }, {}),
    DeleteChangeSet: operation({ ...changeSet }, {}),
    ListChangeSets: operation({ StackName: string, ...more }, { Summaries: [{ ...changeSet }], ...more }),

    // Templates
    GetTemplate: operation({ ...changeSet, TemplateStage: string }, { TemplateBody: string }),
    GetTemplateSummary: operation({ ...template, ...asCaller }, {}),
    ValidateTemplate: operation({ ...template }, {}),
    EstimateTemplateCost: operation({ ...template, Parameters: parameters }, {}),

    // Templates generated from resources
    CreateGeneratedTemplate: operation({ GeneratedTemplateName: string }, {}),
    UpdateGeneratedTemplate: operation({ GeneratedTemplateName: string }, {}),
    DeleteGeneratedTemplate: operation({ GeneratedTemplateName: required }),
    DescribeGeneratedTemplate: operation({ GeneratedTemplateName: string }, { GeneratedTemplateName: string }),
    GetGeneratedTemplate: operation({ GeneratedTemplateName: string }, { TemplateBody: string }),
    ListGeneratedTemplates: operation({ ...page }, { Summaries: [{ GeneratedTemplateName: string }], ...more }),

    // Scans for resources
    StartResourceScan: operation({}, { ResourceScanId: string }),
    DescribeResourceScan: operation(
      { ResourceScanId: required },
      { ResourceScanId: string, PercentageCompleted: double, ResourcesScanned: integer, ResourcesRead: integer },
    ),
    ListResourceScans: operation(
      { ...page },
      { ResourceScanSummaries: [{ ResourceScanId: string, PercentageCompleted: double }], ...more },
    ),
    ListResourceScanResources: operation({ ResourceScanId: string, ...page }, { Resources: scannedResources, ...more }),
    ListResourceScanRelatedResources: operation({ ResourceScanId: string, ...page }, { RelatedResources: scannedResources, ...more }),

    // Stack sets
    CreateStackSet: operation({ ...theStackSet, Parameters: parameters, ClientRequestToken: token }, { StackSetId: string }),
    UpdateStackSet: operation({ ...theStackSet, Parameters: parameters, OperationId: token }, { ...started }),
    DeleteStackSet: operation({ ...stackSet }, {}),
    DescribeStackSet: operation({ ...stackSet }, {}),
    ListStackSets: operation({ ...asCaller, ...page }, { Summaries: [{ StackSetId: string, StackSetName: string }], ...more }),
    DetectStackSetDrift: operation({ ...theStackSet, OperationId: token }, { ...started }),
    ImportStacksToStackSet: operation(
      { ...theStackSet, StackIds: [string], StackIdsUrl: string, OrganizationalUnitIds: [string], OperationId: token },
      { ...started },
    ),
    ListStackSetAutoDeploymentTargets: operation({ ...stackSet, ...page }, { ...more }),

    // Stack instances
    CreateStackInstances: operation({ ...theStackSet, Regions: required(regions), OperationId: token }, { ...started }),
    UpdateStackInstances: operation({ ...theStackSet, Regions: required(regions), OperationId: token }, { ...started }),
    DeleteStackInstances: operation(
      { ...theStackSet, Regions: required(regions), RetainStacks: required(boolean), OperationId: token },
      { ...started },
    ),
    DescribeStackInstance: operation({ ...stackSet }, {}),
    ListStackInstances: operation({ ...stackSet, ...page }, { Summaries: [{}], ...more }),
    ListStackInstanceResourceDrifts: operation(
      { ...theStackSet, StackInstanceAccount: required, StackInstanceRegion: required, OperationId: required, ...page },
      { ...more },
    ),

    // Operations on stack sets
    DescribeStackSetOperation: operation({ ...theStackSet, OperationId: required }, {}),
    StopStackSetOperation: operation({ ...stackSet, OperationId: required }, {}),
    ListStackSetOperations: operation({ ...stackSet, ...page }, { Summaries: [{ OperationId: string }], ...more }),
    ListStackSetOperationResults: operation({ ...stackSet, OperationId: required, ...page }, { Summaries: [{}], ...more }),

    // Access through organizations
    ActivateOrganizationsAccess: operation({}, {}),
    DeactivateOrganizationsAccess: operation({}, {}),
    DescribeOrganizationsAccess: operation({ ...asCaller }, {}),

    // What stacks export to each other
    ListExports: operation({ ...more }, { Exports: [{}], ...more }),
    ListImports: operation({ ...more }, { Imports: [string], ...more }),

    // Types that templates can use
    ...flagged(idempotent, {
      ActivateType: operation(
        {
          LoggingConfig: { LogRoleTyx: required, LogGroupName: required },
          ExecutionRoleTyx: string,
          AutoUpdate: boolean,
          VersionBump: string,
          MajorVersion: long,
        },
        { Tyx: string },
      ),
      DeactivateType: operation({}, {}),
      RegisterType: operation({}, {}),
      DeregisterType: operation({}, {}),
      DescribeType: operation({}, {}),
      DescribeTypeRegistration: operation({}, { ProgressStatus: string }),
      SetTypeDefaultVersion: operation({}, {}),
      TestType: operation({}, {}),
      PublishType: operation({}, {}),
      RegisterPublisher: operation({}, {}),
      DescribePublisher: operation({}, {}),
      ListTypes: operation({ ...page }, { TypeSummaries: [{ TypeTyx: string, Type: string, TypeName: string }], ...more }),
      ListTypeVersions: operation({ ...page }, { ...more }),
      ListTypeRegistrations: operation({ ...page }, { ...more }),
      RecordHandlerProgress: operation(
        {
          BearerToken: required(secret),
          OperationStatus: required,
          CurrentOperationStatus: string,
          StatusMessage: string,
          ErrorCode: string,
          ResourceModel: string,
          ClientRequestToken: string,
        },
        {},
      ),
    }),
    SetTypeConfiguration: operation({}, {}),
    BatchDescribeTypeConfigurations: operation(
      { TypeConfigurationIdentifiers: required([typeConfiguration]) },
      { Errors: [{}], UnprocessedTypeConfigurations: [typeConfiguration], TypeConfigurations: [{ ...typeConfiguration }] },
    ),

    // The account
    DescribeAccountLimits: operation({ ...more }, { AccountLimits: [{}], ...more }),
  },
);

/**
 * Tells for each listed operation which member holds the token and which holds the results. The
 * first group has inputs without MaxResults, the second has inputs that spread `page` and so names
 * a limit. A null stands where the output in the model names no result list, as with
 * ListTypeVersions. DescribeStackResources has no NextToken in its input or output and gives only
 * a result_key, in object form. An operation may stand in one group only, since the later spread
 * would replace the earlier entry.
 */
export const pages = {
  ...paging(
    { token: 'NextToken' },
    {
      DescribeAccountLimits: 'AccountLimits',
      DescribeStackEvents: 'StackEvents',
      DescribeStackResources: { result_key: 'StackResources' },
      DescribeStacks: 'Stacks',
      ListChangeSets: 'Summaries',
      ListExports: 'Exports',
      ListImports: 'Imports',
      ListStackResources: 'StackResourceSummaries',
      ListStacks: 'StackSummaries',
    },
  ),
  ...paging(
    { token: 'NextToken', limit: 'MaxResults' },
    {
      DescribeStackResourceDrifts: null,
      ListGeneratedTemplates: 'Summaries',
      ListResourceScanRelatedResources: 'RelatedResources',
      ListResourceScanResources: 'Resources',
      ListResourceScans: 'ResourceScanSummaries',
      ListStackInstances: 'Summaries',
      ListStackSetOperationResults: 'Summaries',
      ListStackSetOperations: 'Summaries',
      ListStackSets: 'Summaries',
      ListTypeRegistrations: null,
      ListTypeVersions: null,
      ListTypes: 'TypeSummaries',
    },
  ),
};

/**
 * A path that gathers the status of each stack in the reply into one list. With `all`, the whole
 * list has to match; with `any`, one match is enough. For the statuses CREATE_COMPLETE and
 * CREATE_FAILED together, the success sign of StackCreateComplete does not hold but its failure
 * sign does.
 */
const stackStatus = 'Stacks[].StackStatus';

/**
 * Gives the stack waiters that need it the same pace: 120 attempts with a delay of 30, which
 * multiply to 3600. The `wanted` status goes into the description and nowhere else, so a caller
 * has to name it again in a success sign. The signs are handed on in the order in which they are
 * given.
 */
const waitForStack = (wanted: string, ...signs: readonly Signs[]) =>
  waiter('DescribeStacks', { delay: 30, maxAttempts: 120, description: `Wait until stack status is ${wanted}.` }, ...signs);

/**
 * The error code that the waiters below take to mean that there is no such stack or change set.
 * What follows from it depends on the waiter: StackExists tries again, StackDeleteComplete counts
 * it as success, and the others that use it count it as failure.
 */
const unknown = 'ValidationError';

/**
 * The same status can mean opposite things here, so the lists can't be merged. UPDATE_FAILED is a
 * success for StackCreateComplete but a failure for StackUpdateComplete, and
 * UPDATE_ROLLBACK_COMPLETE fails an update yet is the goal of StackRollbackComplete. A status that
 * no sign names, such as CREATE_IN_PROGRESS, settles nothing. StackExists asks more often and for
 * a shorter time, 20 attempts with a delay of 5. The last two waiters read a single Status or
 * ProgressStatus, so they use `path` instead of `all` and `any`.
 */
export const waiters = {
  StackExists: waiter('DescribeStacks', { delay: 5, maxAttempts: 20 }, success.status(200), retry.error(unknown)),
  StackCreateComplete: waitForStack(
    'CREATE_COMPLETE',
    // A stack that is being updated has been created.
    success.all(
      stackStatus,
      'CREATE_COMPLETE',
      'UPDATE_COMPLETE',
      'UPDATE_IN_PROGRESS',
      'UPDATE_COMPLETE_CLEANUP_IN_PROGRESS',
      'UPDATE_FAILED',
      'UPDATE_ROLLBACK_IN_PROGRESS',
      'UPDATE_ROLLBACK_FAILED',
      'UPDATE_ROLLBACK_COMPLETE_CLEANUP_IN_PROGRESS',
      'UPDATE_ROLLBACK_COMPLETE',
    ),
    failure.any(stackStatus, 'CREATE_FAILED', 'DELETE_COMPLETE', 'DELETE_FAILED', 'ROLLBACK_FAILED', 'ROLLBACK_COMPLETE'),
    failure.error(unknown),
  ),
  StackDeleteComplete: waitForStack(
    'DELETE_COMPLETE',
    success.all(stackStatus, 'DELETE_COMPLETE'),
    success.error(unknown),
    failure.any(
      stackStatus,
      'DELETE_FAILED',
      'CREATE_FAILED',
      'ROLLBACK_FAILED',
      'UPDATE_ROLLBACK_IN_PROGRESS',
      'UPDATE_ROLLBACK_FAILED',
      'UPDATE_ROLLBACK_COMPLETE',
      'UPDATE_COMPLETE',
    ),
  ),
  StackUpdateComplete: waitForStack(
    'UPDATE_COMPLETE',
    success.all(stackStatus, 'UPDATE_COMPLETE'),
    failure.any(stackStatus, 'UPDATE_FAILED', 'UPDATE_ROLLBACK_FAILED', 'UPDATE_ROLLBACK_COMPLETE'),
    failure.error(unknown),
  ),
  StackImportComplete: waitForStack(
    'IMPORT_COMPLETE',
    success.all(stackStatus, 'IMPORT_COMPLETE'),
    failure.any(
      stackStatus,
      'ROLLBACK_COMPLETE',
      'ROLLBACK_FAILED',
      'IMPORT_ROLLBACK_IN_PROGRESS',
      'IMPORT_ROLLBACK_FAILED',
      'IMPORT_ROLLBACK_COMPLETE',
    ),
    failure.error(unknown),
  ),
  StackRollbackComplete: waitForStack(
    'UPDATE_ROLLBACK_COMPLETE',
    success.all(stackStatus, 'UPDATE_ROLLBACK_COMPLETE'),
    failure.any(stackStatus, 'UPDATE_FAILED', 'UPDATE_ROLLBACK_FAILED', 'DELETE_FAILED'),
    failure.error(unknown),
  ),
  ChangeSetCreateComplete: waiter(
    'DescribeChangeSet',
    { delay: 30, maxAttempts: 120, description: 'Wait until change set status is CREATE_COMPLETE.' },
    success.path('Status', 'CREATE_COMPLETE'),
    failure.path('Status', 'FAILED'),
    failure.error(unknown),
  ),
  TypeRegistrationComplete: waiter(
    'DescribeTypeRegistration',
    { delay: 30, maxAttempts: 120, description: 'Wait until type registration is COMPLETE.' },
    success.path('ProgressStatus', 'COMPLETE'),
    failure.path('ProgressStatus', 'FAILED'),
  ),
};
