/*
 * Describes one JSON web service as data: the request and result shape of its operations, how its
 * list operations are paged, and which statuses end a wait. Small shapes come first and are spread
 * into larger ones, and the model hands these to operation together with the idempotent mark on
 * creates and deletes. The constants are evaluated from top to bottom as the module loads, so a
 * shape has to stand above whatever spreads it. The pages and waiters refer to the model by plain
 * strings, namely operation names, result members and dotted status paths, so renaming a member in
 * the model means changing those strings too.
 */
import {
  anyJson,
  boolean,
  failure,
  idempotent,
  integer,
  type Members,
  operation,
  paging,
  required,
  type Signs,
  secret,
  service,
  string,
  success,
  timestamp,
  token,
  union,
  waiter,
} from '../../definition/notation.ts';

/**
 * Adds the two paging members to a request and nextToken to its result. They are spread in last,
 * so they would replace a member of the same name passed by the caller. The const type parameters
 * keep the literal shape of the arguments in the inferred type. Operations built here belong in
 * the group of pages below that has a limit, because they accept maxResults.
 */
const list = <const Input extends Members, const Results extends Members>(input: Input, results: Results) =>
  operation({ ...input, maxResults: integer, nextToken: string }, { ...results, nextToken: string });

/**
 * A one-element array describes a list by the shape of its entries. It stays optional in the
 * create requests, while TagResource wraps the same list in required.
 */
const tags = [{ key: required, value: required }];
/**
 * Kept as an object so that it can be spread into a request. It uses the token mark where
 * nextToken is a plain string, so the two kinds of token should not be swapped.
 */
const clientToken = { clientToken: token };
/**
 * Spread only into records that have both times. The environment has no lastModifiedAt and the
 * account connection has requestedAt instead of createdAt, so those two write their times out.
 */
const made = { createdAt: required(timestamp), lastModifiedAt: required(timestamp) };

/**
 * The part that environment and service templates share when they are listed. recommendedVersion
 * is optional, so a reader has to cope with a template that has none.
 */
const template = {
  tyx: required,
  name: required,
  ...made,
  description: secret,
  displayName: secret,
  encryptionKey: string,
  recommendedVersion: string,
};
/**
 * Used for the entries of ListEnvironmentTemplates. CreateEnvironmentTemplate accepts the same
 * extra member, provisioning.
 */
const environmentTemplate = { ...template, provisioning: string };
/**
 * The extra member has a different name here, pipelineProvisioning, so code that handles both
 * kinds of template cannot read one common field for it.
 */
const serviceTemplate = { ...template, pipelineProvisioning: string };
/**
 * What a caller sends to create either kind of template. It is written out instead of spreading
 * template, because tyx, the timestamps and recommendedVersion appear only in results. Each create
 * operation adds its own provisioning member.
 */
const newTemplate = { name: required, description: secret, displayName: secret, encryptionKey: string, tags };

/**
 * The full key of one version: all three parts are required to get, update or delete it. Listing
 * versions needs only templateName and may narrow by majorVersion.
 */
const templateVersion = { templateName: required, majorVersion: required, minorVersion: required };
/**
 * Returned by the create, get, update and delete operations for a version, and as an entry in the
 * list. Its status member is what the registration waiter reads through the path
 * environmentTemplateVersion.status.
 */
const environmentTemplateVersion = {
  tyx: required,
  ...templateVersion,
  status: required,
  ...made,
  description: secret,
  recommendedMinorVersion: string,
  schema: secret,
  statusMessage: secret,
};
/**
 * Left unwrapped so that each use decides whether it is required. It is required when a service
 * template version is created or returned, but optional when one is updated. ListEnvironments
 * reuses it as an optional filter named environmentTemplates.
 */
const compatibleEnvironmentTemplates = [{ majorVersion: required, templateName: required }];
/**
 * A service template version has all that an environment template version has, plus the
 * environment templates it fits. A member added to environmentTemplateVersion therefore shows up
 * here as well.
 */
const serviceTemplateVersion = {
  ...environmentTemplateVersion,
  compatibleEnvironmentTemplates: required(compatibleEnvironmentTemplates),
  supportedComponentSources: [string],
};
/**
 * Shared by both operations that create a version. Only majorVersion can be sent, and it is
 * optional; the request has no minorVersion, which the caller first sees in the result. The source
 * is a union with a single member, lodix, that needs both bucket and key.
 */
const newVersion = {
  source: required(union({ lodix: { bucket: required, key: required } })),
  templateName: required,
  majorVersion: string,
  description: secret,
  tags,
  ...clientToken,
};

/**
 * The state of the latest deployment, reused by environments, service instances, components and
 * pipelines. Everything is optional here, and attempted and succeeded are separate: after a failed
 * second deployment the two times and the two ids can differ.
 */
const deployed = {
  deploymentStatus: string,
  deploymentStatusMessage: secret,
  lastDeploymentAttemptedAt: timestamp,
  lastDeploymentSucceededAt: timestamp,
  lastAttemptedDeploymentId: string,
  lastSucceededDeploymentId: string,
};
/**
 * The template a deployed thing was made from. The names carry a template prefix, unlike
 * majorVersion and minorVersion in templateVersion, so the two shapes cannot stand in for each
 * other. CreateEnvironment and CreateService write these members out because templateMinorVersion
 * is optional there.
 */
const usedTemplate = { templateName: required, templateMajorVersion: required, templateMinorVersion: required };
/**
 * Both are optional wherever they are spread: in environments, in account connections, and in the
 * requests that create them.
 */
const roles = { wistramRoleTyx: string, componentRoleTyx: string };
/**
 * The order of the spreads matters. deployed brings in its members as optional, and the three
 * lines after it replace deploymentStatus and the two times with required ones. Moving the spread
 * below them would make them optional again. The two deployment ids keep their optional form.
 * Requests take provisioningRepository as free JSON, whereas the result has the fixed shape given
 * here.
 */
const environment = {
  tyx: required,
  name: required,
  ...usedTemplate,
  createdAt: required(timestamp),
  ...deployed,
  deploymentStatus: required,
  lastDeploymentAttemptedAt: required(timestamp),
  lastDeploymentSucceededAt: required(timestamp),
  description: secret,
  spec: secret,
  ...roles,
  ferrundServiceRoleTyx: string,
  environmentAccountConnectionId: string,
  environmentAccountId: string,
  provisioning: string,
  provisioningRepository: { tyx: required, branch: required, name: required, provider: required },
};
/**
 * An entry of ListEnvironmentAccountConnections. roleTyx is required here although the create
 * request may leave it out, so the two shapes are kept apart.
 */
const accountConnection = {
  tyx: required,
  id: required,
  environmentAccountId: required,
  environmentName: required,
  managementAccountId: required,
  roleTyx: required,
  status: required,
  requestedAt: required(timestamp),
  lastModifiedAt: required(timestamp),
  ...roles,
};

/**
 * Called serviceRecord because service is already the imported function; operations return it
 * under the key service, which is why waiter paths begin with that word. It holds two separate
 * states: status for the service itself and pipeline.deploymentStatus for its pipeline. The
 * repository members and the pipeline are optional.
 */
const serviceRecord = {
  tyx: required,
  name: required,
  templateName: required,
  spec: required(secret),
  status: required,
  ...made,
  description: secret,
  statusMessage: secret,
  branchName: string,
  repositoryConnectionTyx: string,
  repositoryId: string,
  pipeline: deployed,
};
/**
 * All members are optional, even the names, unlike in environment. Readers of a result have to
 * allow for any of them being absent.
 */
const serviceInstance = { name: string, serviceName: string, ...deployed, lastClientRequestToken: string };
/**
 * Identifies an instance when cancelling its deployment or listing what it left behind.
 * serviceInstanceName is optional but serviceName is not. GetServiceInstance does not use this
 * shape, since it calls the instance simply name.
 */
const instanceName = { serviceInstanceName: string, serviceName: required };
/**
 * Returned by the operations on a single component and listed by ListComponents. The waiters read
 * component.deploymentStatus, which comes from the spread of deployed.
 */
const component = { name: string, ...deployed, lastClientRequestToken: string, serviceSpec: secret };

/**
 * A union with one member for each kind of thing that can be deployed. Component is the odd one
 * out: it carries a template file instead of the name and version of a template. Only a service
 * instance requires its spec and records the ids of earlier successful deployments.
 */
const deploymentState = union({
  component: { serviceInstanceName: string, serviceName: string, serviceSpec: secret, templateFile: secret },
  environment: { spec: secret, ...usedTemplate },
  serviceInstance: {
    spec: required(secret),
    ...usedTemplate,
    lastSuccessfulComponentDeploymentIds: [string],
    lastSuccessfulEnvironmentDeploymentId: string,
    lastSuccessfulServicePipelineDeploymentId: string,
  },
  servicePipeline: { spec: secret, ...usedTemplate },
});
/**
 * An entry of ListDeployments. The same union describes the state before and the state aimed for,
 * so both sides can be compared member by member. completedAt is optional, while createdAt and
 * lastModifiedAt are always declared as required. Of the names, only environmentName is required;
 * those of the component, instance and service depend on the target.
 */
const deployment = {
  tyx: required,
  id: required,
  environmentName: required,
  deploymentStatus: required,
  targetTyx: required,
  targetResourceType: required,
  targetResourceCreatedAt: required(timestamp),
  ...made,
  completedAt: timestamp,
  componentName: string,
  deploymentStatusMessage: secret,
  initialState: deploymentState,
  targetState: deploymentState,
  lastAttemptedDeploymentId: string,
  lastSucceededDeploymentId: string,
  serviceInstanceName: string,
  serviceName: string,
};

/** What a deployment leaves behind. */
const outputs = [secret({ key: string, valueString: string })];
/**
 * Shared by the four operations built with resourcesOf. Each entry may lack any of its three
 * members.
 */
const provisionedResources = [{ identifier: string, name: string, provisioningEngine: string }];
/**
 * Builds the operations that list outputs. Unlike list, it adds nextToken but no maxResults, so
 * the caller can ask for the next page but cannot choose its size. Its operations therefore belong
 * in the group of pages without a limit.
 */
const outputsOf = <const Input extends Members>(input: Input) => operation({ ...input, nextToken: string }, { outputs, nextToken: string });
/**
 * The counterpart of outputsOf for provisioned resources, with the same paging by nextToken alone.
 */
const resourcesOf = <const Input extends Members>(input: Input) =>
  operation({ ...input, nextToken: string }, { provisionedResources, nextToken: string });

/**
 * An entry of ListRepositories. encryptionKey is optional both here and in the request that
 * creates a repository.
 */
const repository = { tyx: required, connectionTyx: required, name: required, provider: required, encryptionKey: string };
/**
 * Despite the singular name this holds two members, name and provider, which together identify a
 * repository in its own operations.
 */
const repositoryName = { name: required, provider: required };
/**
 * The same pair as seen from another record, where prefixed names avoid a clash with that record's
 * own name. Here repositoryName is a single member, not the constant above.
 */
const linkedRepository = { repositoryName: required, repositoryProvider: required };

/**
 * Identifies the sync configuration of a template. The type is needed as well as the name to get
 * or delete it, and to ask for its sync status.
 */
const syncedTemplate = { templateName: required, templateType: required };
/**
 * The full configuration, sent alike on create and update. An update therefore has to repeat the
 * branch and the repository even when only subdirectory changes.
 */
const templateSync = { branch: required, ...linkedRepository, ...syncedTemplate, subdirectory: string };
/**
 * The service counterpart of templateSync. It is identified by serviceName alone and points at a
 * required filePath, where a template has an optional subdirectory.
 */
const serviceSync = { branch: required, filePath: required, ...linkedRepository, serviceName: required };
/**
 * One commit in one directory of a linked repository. Every member is required, so a revision is
 * either complete or absent.
 */
const revision = { branch: required, directory: required, ...linkedRepository, sha: required };
/**
 * One run of a sync with its events. The list of events and the event, time and type of each entry
 * are required; externalId may be missing. GetRepositorySyncStatus returns this plain form as
 * latestSync.
 */
const attempt = {
  events: required([{ event: required, externalId: string, time: required(timestamp), type: required }]),
  startedAt: required(timestamp),
  status: required,
};
/**
 * Adds where the run started and what it aimed at. The operations for templates and service
 * instances use this longer form.
 */
const attemptOnResource = {
  ...attempt,
  initialRevision: required(revision),
  target: required,
  targetRevision: required(revision),
};
/**
 * Spread into the results of GetTemplateSyncStatus and GetServiceInstanceSyncStatus. None of the
 * three is required, so callers must handle a status with no attempt in it. latestSync and
 * latestSuccessfulSync have the same shape and may describe different runs.
 */
const syncStatus = { desiredState: revision, latestSuccessfulSync: attemptOnResource, latestSync: attemptOnResource };

/**
 * Used for each kind of thing in GetResourcesSummary. Only total is required, so a missing
 * behindMajor or failed should be told apart from a reported zero.
 */
const count = { behindMajor: integer, behindMinor: integer, failed: integer, total: required(integer), upToDate: integer };

/** Templates for infrastructure, and the environments and services that are deployed from them. */
export const model = service(
  {
    apiVersion: '2020-07-20',
    endpointPrefix: 'ferrund',
    signingName: 'ferrund',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'BRENNFerrund20200720',
    serviceId: 'Ferrund',
    serviceFullName: 'BRENN Ferrund',
    uid: 'ferrund-2020-07-20',
    inPart: true,
  },
  {
    // Environment templates
    CreateEnvironmentTemplate: operation({ ...newTemplate, provisioning: string }, {}, idempotent),
    GetEnvironmentTemplate: operation({ name: required }, {}),
    ListEnvironmentTemplates: list({}, { templates: [environmentTemplate] }),
    UpdateEnvironmentTemplate: operation({ name: required }, {}),
    DeleteEnvironmentTemplate: operation({ name: required }, {}, idempotent),
    CreateEnvironmentTemplateVersion: operation({ ...newVersion }, { environmentTemplateVersion }, idempotent),
    GetEnvironmentTemplateVersion: operation({ ...templateVersion }, { environmentTemplateVersion }),
    ListEnvironmentTemplateVersions: list(
      { templateName: required, majorVersion: string },
      { templateVersions: [environmentTemplateVersion] },
    ),
    UpdateEnvironmentTemplateVersion: operation(
      { ...templateVersion, status: string, description: secret },
      { environmentTemplateVersion },
    ),
    DeleteEnvironmentTemplateVersion: operation({ ...templateVersion }, { environmentTemplateVersion }, idempotent),

    // Service templates
    CreateServiceTemplate: operation({ ...newTemplate, pipelineProvisioning: string }, {}, idempotent),
    GetServiceTemplate: operation({ name: required }, {}),
    ListServiceTemplates: list({}, { templates: [serviceTemplate] }),
    UpdateServiceTemplate: operation({ name: required }, {}),
    DeleteServiceTemplate: operation({ name: required }, {}, idempotent),
    CreateServiceTemplateVersion: operation(
      {
        ...newVersion,
        compatibleEnvironmentTemplates: required(compatibleEnvironmentTemplates),
        supportedComponentSources: [string],
      },
      { serviceTemplateVersion },
      idempotent,
    ),
    GetServiceTemplateVersion: operation({ ...templateVersion }, { serviceTemplateVersion }),
    ListServiceTemplateVersions: list({ templateName: required, majorVersion: string }, { templateVersions: [serviceTemplateVersion] }),
    UpdateServiceTemplateVersion: operation(
      {
        ...templateVersion,
        status: string,
        description: secret,
        compatibleEnvironmentTemplates,
        supportedComponentSources: [string],
      },
      { serviceTemplateVersion },
    ),
    DeleteServiceTemplateVersion: operation({ ...templateVersion }, { serviceTemplateVersion }, idempotent),

    // Environments
    CreateEnvironment: operation(
      {
        name: required,
        spec: required(secret),
        templateMajorVersion: required,
        templateName: required,
        templateMinorVersion: string,
        ...roles,
        ferrundServiceRoleTyx: string,
        environmentAccountConnectionId: string,
        provisioningRepository: anyJson(),
        description: secret,
        tags,
      },
      { environment },
      idempotent,
    ),
    GetEnvironment: operation({ name: string }, { environment }),
    ListEnvironments: list({ environmentTemplates: compatibleEnvironmentTemplates }, { environments: [environment] }),
    UpdateEnvironment: operation({ deploymentType: required, name: required }, { environment }),
    DeleteEnvironment: operation({ name: string }, { environment }, idempotent),
    CancelEnvironmentDeployment: operation({ environmentName: required }, { environment }),
    ListEnvironmentOutputs: outputsOf({ environmentName: required }),
    ListEnvironmentProvisionedResources: resourcesOf({ environmentName: required }),

    // Environments in other accounts
    CreateEnvironmentAccountConnection: operation(
      { environmentName: required, managementAccountId: required, roleTyx: string, ...roles, tags, ...clientToken },
      {},
      idempotent,
    ),
    AcceptEnvironmentAccountConnection: operation({ id: required }, {}, idempotent),
    RejectEnvironmentAccountConnection: operation({ id: required }, {}, idempotent),
    GetEnvironmentAccountConnection: operation({ id: required }, {}),
    ListEnvironmentAccountConnections: list(
      { requestedBy: required, environmentName: string, statuses: [string] },
      { environmentAccountConnections: [accountConnection] },
    ),
    UpdateEnvironmentAccountConnection: operation({ id: required }, {}, idempotent),
    DeleteEnvironmentAccountConnection: operation({ id: required }, {}, idempotent),

    // Services
    CreateService: operation(
      {
        name: required,
        spec: required(secret),
        templateMajorVersion: required,
        templateName: required,
        templateMinorVersion: string,
        branchName: string,
        repositoryConnectionTyx: string,
        repositoryId: string,
        description: secret,
        tags,
      },
      { service: serviceRecord },
      idempotent,
    ),
    GetService: operation({ name: string }, { service: serviceRecord }),
    ListServices: list({}, { services: [serviceRecord] }),
    UpdateService: operation({ name: required, description: secret, spec: secret }, { service: serviceRecord }),
    DeleteService: operation({ name: string }, { service: serviceRecord }, idempotent),

    // Their instances
    CreateServiceInstance: operation(
      { name: required, serviceName: required, spec: required(secret), ...clientToken },
      { serviceInstance },
      idempotent,
    ),
    GetServiceInstance: operation({ name: string, serviceName: required }, { serviceInstance }),
    ListServiceInstances: list(
      { filters: [{ key: string, value: string }], serviceName: string, sortBy: string, sortOrder: string },
      { serviceInstances: [serviceInstance] },
    ),
    UpdateServiceInstance: operation(
      { deploymentType: required, name: required, serviceName: required, ...clientToken },
      { serviceInstance },
    ),
    CancelServiceInstanceDeployment: operation({ ...instanceName }, { serviceInstance }),
    ListServiceInstanceOutputs: outputsOf(instanceName),
    ListServiceInstanceProvisionedResources: resourcesOf(instanceName),

    // Their pipelines
    UpdateServicePipeline: operation({ serviceName: required, deploymentType: required, spec: required(secret) }, { pipeline: deployed }),
    CancelServicePipelineDeployment: operation({ serviceName: required }, { pipeline: deployed }),
    ListServicePipelineOutputs: outputsOf({ serviceName: required }),
    ListServicePipelineProvisionedResources: resourcesOf({ serviceName: required }),

    // Components
    CreateComponent: operation(
      {
        manifest: required(secret),
        name: required,
        templateFile: required(secret),
        environmentName: string,
        serviceName: string,
        serviceInstanceName: string,
        serviceSpec: secret,
        description: secret,
        tags,
        ...clientToken,
      },
      { component },
      idempotent,
    ),
    GetComponent: operation({ name: string }, { component }),
    ListComponents: list({ environmentName: string, serviceName: string, serviceInstanceName: string }, { components: [component] }),
    UpdateComponent: operation({ deploymentType: required, name: required, ...clientToken }, { component }),
    DeleteComponent: operation({ name: string }, { component }, idempotent),
    CancelComponentDeployment: operation({ componentName: required }, { component }),
    ListComponentOutputs: outputsOf({ componentName: required }),
    ListComponentProvisionedResources: resourcesOf({ componentName: required }),

    // Deployments
    GetDeployment: operation(
      { id: required, componentName: string, environmentName: string, serviceInstanceName: string, serviceName: string },
      {},
    ),
    ListDeployments: list({}, { deployments: [deployment] }),
    DeleteDeployment: operation({ id: required }, {}, idempotent),
    NotifyResourceDeploymentStatusChange: operation(
      { resourceTyx: required, deploymentId: string, outputs, status: string, statusMessage: secret },
      {},
    ),

    // Repositories
    CreateRepository: operation({ ...repositoryName, connectionTyx: required, encryptionKey: string, tags }, {}, idempotent),
    GetRepository: operation({ ...repositoryName }, {}),
    ListRepositories: list({}, { repositories: [repository] }),
    DeleteRepository: operation({ ...repositoryName }, {}, idempotent),
    GetRepositorySyncStatus: operation({ branch: required, ...linkedRepository, syncType: required }, { latestSync: attempt }),
    ListRepositorySyncDefinitions: operation(
      { ...linkedRepository, syncType: required, nextToken: string },
      { syncDefinitions: [{}], nextToken: string },
    ),

    // Templates that follow a repository
    CreateTemplateSyncConfig: operation({ ...templateSync }, {}, idempotent),
    GetTemplateSyncConfig: operation({ ...syncedTemplate }, {}),
    UpdateTemplateSyncConfig: operation({ ...templateSync }, {}),
    DeleteTemplateSyncConfig: operation({ ...syncedTemplate }, {}, idempotent),
    GetTemplateSyncStatus: operation({ ...syncedTemplate, templateVersion: required }, { ...syncStatus }),

    // Services that follow a repository
    CreateServiceSyncConfig: operation({ ...serviceSync }, {}, idempotent),
    GetServiceSyncConfig: operation({ serviceName: required }, {}),
    UpdateServiceSyncConfig: operation({ ...serviceSync }, {}),
    DeleteServiceSyncConfig: operation({ serviceName: required }, {}, idempotent),
    GetServiceInstanceSyncStatus: operation({ serviceInstanceName: required, serviceName: required }, { ...syncStatus }),
    GetServiceSyncBlockerSummary: operation({ serviceName: required, serviceInstanceName: string }, {}),
    UpdateServiceSyncBlocker: operation({ id: required, resolvedReason: required }, {}),

    // The account
    GetAccountSettings: operation({}, {}),
    UpdateAccountSettings: operation(
      {
        deletePipelineProvisioningRepository: boolean,
        pipelineWistramRoleTyx: string,
        pipelineProvisioningRepository: anyJson(),
        pipelineServiceRoleTyx: string,
      },
      {},
    ),
    GetResourcesSummary: operation(
      {},
      {
        counts: {
          components: count,
          environmentTemplates: count,
          environments: count,
          pipelines: count,
          serviceInstances: count,
          serviceTemplates: count,
          services: count,
        },
      },
    ),

    // Tags
    ListTagsForResource: list({ resourceTyx: required }, { tags }),
    TagResource: operation({ resourceTyx: required, tags: required(tags) }, {}, idempotent),
    UntagResource: operation({ resourceTyx: required, tagKeys: required([string]) }, {}, idempotent),
  },
);

/**
 * Each key must be an operation in the model and each value the member of its result that holds
 * the entries. That member does not always follow from the name: ListEnvironmentTemplateVersions
 * gives templateVersions. There are two groups because only operations built with list accept
 * maxResults; the first group covers those of outputsOf and resourcesOf, plus
 * ListRepositorySyncDefinitions. No key is in both groups, so the order of the spreads does not
 * matter.
 */
export const pages = {
  ...paging(
    { token: 'nextToken' },
    {
      ListComponentOutputs: 'outputs',
      ListComponentProvisionedResources: 'provisionedResources',
      ListEnvironmentOutputs: 'outputs',
      ListEnvironmentProvisionedResources: 'provisionedResources',
      ListRepositorySyncDefinitions: 'syncDefinitions',
      ListServiceInstanceOutputs: 'outputs',
      ListServiceInstanceProvisionedResources: 'provisionedResources',
      ListServicePipelineOutputs: 'outputs',
      ListServicePipelineProvisionedResources: 'provisionedResources',
    },
  ),
  ...paging(
    { token: 'nextToken', limit: 'maxResults' },
    {
      ListComponents: 'components',
      ListDeployments: 'deployments',
      ListEnvironmentAccountConnections: 'environmentAccountConnections',
      ListEnvironmentTemplateVersions: 'templateVersions',
      ListEnvironmentTemplates: 'templates',
      ListEnvironments: 'environments',
      ListRepositories: 'repositories',
      ListServiceInstances: 'serviceInstances',
      ListServiceTemplateVersions: 'templateVersions',
      ListServiceTemplates: 'templates',
      ListServices: 'services',
      ListTagsForResource: 'tags',
    },
  ),
};

/**
 * With 999 attempts 5 seconds apart, a wait can last about 4,995 seconds, or roughly 83 minutes,
 * besides the time the requests take.
 */
const every5Seconds = { delay: 5, maxAttempts: 999 };
/**
 * For a deletion, the error that the thing cannot be found is the wanted outcome, so it counts as
 * success. It is shared by the waiters for deleted components and deleted services.
 */
const gone = success.error('ResourceNotFoundException');

/**
 * Waits for about 2 × 150 = 300 seconds, or five minutes. Both DRAFT and PUBLISHED count as
 * registered, so a version that has already been published ends the wait too. The operation
 * parameter hides the imported function of that name inside this helper.
 */
const registered = (operation: string, status: string, description: string) =>
  waiter(
    operation,
    { delay: 2, maxAttempts: 150, description },
    success.path(status, 'DRAFT', 'PUBLISHED'),
    failure.path(status, 'REGISTRATION_FAILED'),
  );
/**
 * The status argument is a path into the result, such as component.deploymentStatus, beginning
 * with the key under which the operation returns its record. Polling falls back to every5Seconds,
 * and the description is added to a copy, so the shared object stays unchanged.
 */
const isDeployed = (operation: string, status: string, description: string, polling = every5Seconds) =>
  waiter(operation, { ...polling, description }, success.path(status, 'SUCCEEDED'), failure.path(status, 'FAILED'));
/**
 * Always asks GetService at the common pace and leaves the signs to the caller, because creating,
 * updating and deleting a service end in different statuses.
 */
const serviceBecomes = (description: string, ...signs: readonly Signs[]) =>
  waiter('GetService', { ...every5Seconds, description }, ...signs);

/**
 * ServiceCreated and ServiceUpdated both succeed on ACTIVE and differ in the statuses that count
 * as failure. UPDATE_COMPLETE_CLEANUP_FAILED is among the failures, so an update whose cleanup
 * failed does not pass as a success. ServicePipelineDeployed reads the pipeline nested in the
 * service and replaces the common pace: 360 attempts 10 seconds apart make about an hour. The
 * deletion waiters pair the missing record with DELETE_FAILED, so a failed deletion ends the wait
 * early.
 */
export const waiters = {
  ComponentDeleted: waiter(
    'GetComponent',
    { ...every5Seconds, description: 'Wait until a component is deleted' },
    gone,
    failure.path('component.deploymentStatus', 'DELETE_FAILED'),
  ),
  ComponentDeployed: isDeployed('GetComponent', 'component.deploymentStatus', 'Wait until a component is deployed'),
  EnvironmentDeployed: isDeployed('GetEnvironment', 'environment.deploymentStatus', 'Wait until an environment is deployed'),
  EnvironmentTemplateVersionRegistered: registered(
    'GetEnvironmentTemplateVersion',
    'environmentTemplateVersion.status',
    'Wait until a version of an environment template is registered',
  ),
  ServiceCreated: serviceBecomes(
    'Wait until a service is created',
    success.path('service.status', 'ACTIVE'),
    failure.path('service.status', 'CREATE_FAILED_CLEANUP_COMPLETE', 'CREATE_FAILED_CLEANUP_FAILED', 'CREATE_FAILED'),
  ),
  ServiceDeleted: serviceBecomes('Wait until a service is deleted', gone, failure.path('service.status', 'DELETE_FAILED')),
  ServiceInstanceDeployed: isDeployed(
    'GetServiceInstance',
    'serviceInstance.deploymentStatus',
    'Wait until a service instance is deployed',
  ),
  ServicePipelineDeployed: isDeployed(
    'GetService',
    'service.pipeline.deploymentStatus',
    'Wait until the pipeline of a service is deployed',
    { delay: 10, maxAttempts: 360 },
  ),
  ServiceTemplateVersionRegistered: registered(
    'GetServiceTemplateVersion',
    'serviceTemplateVersion.status',
    'Wait until a version of a service template is registered',
  ),
  ServiceUpdated: serviceBecomes(
    'Wait until a service is updated',
    success.path('service.status', 'ACTIVE'),
    failure.path(
      'service.status',
      'UPDATE_FAILED_CLEANUP_COMPLETE',
      'UPDATE_FAILED_CLEANUP_FAILED',
      'UPDATE_FAILED',
      'UPDATE_COMPLETE_CLEANUP_FAILED',
    ),
  ),
};
