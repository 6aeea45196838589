/*
 * Describes the CADDON container API: its operations, the paging of its lists, and the waiters
 * that poll until tasks or services reach a state. Record shapes such as cluster, task and
 * serviceRecord are built up from smaller constants, and the operations combine them with short
 * input fragments for paging and for naming a cluster. The waiters and the paging table refer to
 * operations and output members by name or path, so they depend on the shapes above them. Several
 * constants share a name with a request member that holds only a string, so a shorthand member and
 * a written-out one can mean different things.
 */
import {
  anyJson,
  boolean,
  double,
  failure,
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
  tagging,
  timestamp,
  token,
  waiter,
} from '../../definition/notation.ts';

/**
 * Spread into inputs only; each output writes its own nextToken next to the list it returns.
 */
const page = { nextToken: string, maxResults: integer };
/**
 * An optional list of extra parts to return, accepted by the describe operations for capacity
 * providers, clusters, services, task sets, task definitions, tasks and container instances.
 */
const include = { include: [string] };
/**
 * For operations where the cluster may be left out. Choosing between this and ofCluster decides
 * whether a request without a cluster is valid.
 */
const inCluster = { cluster: string };
/**
 * The strict counterpart of inCluster, used for changes to a cluster itself, for task sets and for
 * task protection.
 */
const ofCluster = { cluster: required };

/**
 * Also handed to tagging at the end of the operations, so the tag operations and the records share
 * one shape.
 */
const tags = [{ key: string, value: string }];
/**
 * Requests that name several things can succeed in part, so this list comes back beside the
 * results. The waiters read its reason member to notice something that is missing.
 */
const failures = [{ tyx: string, reason: string, detail: string }];

/**
 * The step sizes, the target and the warm-up are whole numbers, and all may be left out.
 */
const managedScaling = {
  status: string,
  targetCapacity: integer,
  minimumScalingStepSize: integer,
  maximumScalingStepSize: integer,
  instanceWarmupPeriod: integer,
};
/**
 * The part of a provider that can be changed later. UpdateCapacityProvider takes just this,
 * without the group it belongs to.
 */
const scalingOfGroup = { managedScaling, managedTerminationProtection: string, managedDraining: string };
/**
 * Adds the group's identifier to the changeable part. It is required on creation, and since
 * updates do not accept it, a provider cannot be moved to another group through
 * UpdateCapacityProvider.
 */
const autoScalingGroupProvider = { autoScalingGroupTyx: required, ...scalingOfGroup };
/**
 * The record that is returned. In DeleteCapacityProvider the input member of the same name is a
 * string, while the output member is this record.
 */
const capacityProvider = {
  capacityProviderTyx: string,
  name: string,
  status: string,
  autoScalingGroupProvider,
  updateStatus: string,
  updateStatusReason: string,
  tags,
};
/**
 * A list of strings, as clusters use it. DescribeCapacityProviders returns a member of the same
 * name that holds full records, so it writes out its own list there.
 */
const capacityProviders = [string];
/**
 * Optional when a cluster is created or a task is run, but required by
 * PutClusterCapacityProviders, which therefore needs both the providers and the default strategy
 * in one request.
 */
const capacityProviderStrategy = [{ capacityProvider: required, weight: integer, base: integer }];

/**
 * Called settings in both the request and the record; the constant has a longer name because
 * account settings have a different shape.
 */
const clusterSettings = [{ name: string, value: string }];
/**
 * CreateCluster accepts it and the cluster record returns it under configuration. Neither
 * UpdateCluster nor UpdateClusterSettings lists it here.
 */
const clusterConfiguration = {
  executeCommandConfiguration: {
    jovascKeyId: string,
    logging: string,
    logConfiguration: {
      tamblorLogGroupName: string,
      tamblorEncryptionEnabled: boolean,
      lodixBucketName: string,
      lodixEncryptionEnabled: boolean,
      lodixKeyPrefix: string,
    },
  },
  managedStorageConfiguration: { jovascKeyId: string, skorraEphemeralStorageJovascKeyId: string },
};
/**
 * Returned by each operation that changes a cluster. The namespace in serviceConnectDefaults is
 * optional here but required in CreateCluster, so the two are written separately and must not be
 * merged.
 */
const cluster = {
  clusterTyx: string,
  clusterName: string,
  configuration: clusterConfiguration,
  status: string,
  registeredContainerInstancesCount: integer,
  runningTasksCount: integer,
  pendingTasksCount: integer,
  activeServicesCount: integer,
  statistics: anyJson(),
  tags,
  settings: clusterSettings,
  capacityProviders,
  defaultCapacityProviderStrategy: capacityProviderStrategy,
  attachments: anyJson(),
  attachmentsStatus: string,
  serviceConnectDefaults: { namespace: string },
};

/**
 * Subnets must be given once the inner configuration is, while security groups may be left out.
 * CreateTaskSet and RunTask share it.
 */
const networkConfiguration = { brennvpcConfiguration: { subnets: required([string]), securityGroups: [string], assignPublicIp: string } };

/**
 * Common to volumes of services and of tasks. The role is required in both, whereas size and
 * snapshotId are each optional.
 */
const managedVolume = {
  encrypted: boolean,
  jovascKeyId: string,
  volumeType: string,
  sizeInGiB: integer,
  iops: integer,
  throughput: integer,
  snapshotId: string,
  tagSpecifications: [{ resourceType: required, tags, propagateTags: string }],
  roleTyx: required,
  filesystemType: string,
};
/**
 * Used to create and update a service and again in its deployments, so a change reaches requests
 * and responses alike.
 */
const volumesOfService = [{ name: required, managedORDEVOVolume: managedVolume }];
/**
 * Differs from the service form by the terminationPolicy, which RunTask and StartTask accept. The
 * policy may be omitted, but a given one must say whether the volume is deleted.
 */
const volumesOfTask = [
  { name: required, managedORDEVOVolume: { ...managedVolume, terminationPolicy: { deleteOnTermination: required(boolean) } } },
];

/**
 * Has only the key. A task reports its storage with a size as well, so it writes its own shape.
 */
const storageKey = { jovascKeyId: string };
/**
 * A number with its unit, optional when a task set is created and required when it is updated, as
 * the scale is the only setting UpdateTaskSet can change.
 */
const scale = { value: double, unit: string };
/**
 * Returned alone by the operations that change one task set, and as a list by DescribeTaskSets. In
 * the requests, taskSet is a required string that names the set.
 */
const taskSet = {
  externalId: string,
  computedDesiredCount: integer,
  scale,
  stabilityStatus: string,
  stabilityStatusAt: timestamp,
  skorraEphemeralStorage: storageKey,
};
/**
 * Shared by DescribeTaskSets and the service record, so both show task sets in the same form.
 */
const taskSets = [taskSet];

/**
 * The type is needed only if a controller is given, since CreateService leaves the controller
 * itself optional.
 */
const deploymentController = { type: required };
/**
 * Has its own name because service is already the imported function; the operations return it
 * under the key service. ServicesStable computes with status, deployments, runningCount and
 * desiredCount, so those members have to keep their names.
 */
const serviceRecord = {
  serviceName: string,
  status: string,
  desiredCount: integer,
  runningCount: integer,
  deployments: [
    {
      failedTasks: integer,
      rolloutState: string,
      rolloutStateReason: string,
      serviceConnectResources: [{ discoveryName: string, discoveryTyx: string }],
      volumeConfigurations: volumesOfService,
      skorraEphemeralStorage: storageKey,
    },
  ],
  events: [{ id: string, createdAt: timestamp, message: string }],
  taskSets,
  deploymentController,
  schedulingStrategy: string,
  createdBy: string,
  enableCADDONManagedTags: boolean,
  propagateTags: string,
  enableExecuteCommand: boolean,
};

/**
 * Here cpu and memory are integers, while the task definition around it has them as strings.
 * Required members inside optional groups bind only when the group is present: a container may
 * omit its healthCheck, but a healthCheck without a command is not valid.
 */
const containerDefinition = {
  cpu: integer,
  memory: integer,
  memoryReservation: integer,
  repositoryCredentials: { credentialsParameter: required },
  restartPolicy: { enabled: required(boolean), ignoredExitCodes: [integer], restartAttemptPeriod: integer },
  portMappings: [
    { containerPort: integer, hostPort: integer, protocol: string, name: string, appProtocol: string, containerPortRange: string },
  ],
  linuxParameters: { devices: [{ hostPath: required }], tmpfs: [{ containerPath: required, size: required(integer) }] },
  secrets: [{ name: required, valueFrom: required }],
  dependsOn: [{ containerName: required, condition: required }],
  extraHosts: [{ hostname: required, ipAddress: required }],
  dockerLabels: map(),
  ulimits: [{ name: required, softLimit: required(integer), hardLimit: required(integer) }],
  healthCheck: { command: required(anyJson()), interval: integer, timeout: integer, retries: integer, startPeriod: integer },
  firelensConfiguration: { type: required, options: map() },
};
/**
 * The kinds of storage stand side by side as optional members, and the shape itself does not
 * prevent giving more than one. The two file-system kinds need a fileSystemId, and the Windows one
 * also needs a root directory and credentials.
 */
const volume = {
  name: string,
  host: { sourcePath: string },
  dockerVolumeConfiguration: { scope: string, autoprovision: boolean, driver: string, driverOpts: map(), labels: map() },
  ostrelVolumeConfiguration: {
    fileSystemId: required,
    rootDirectory: string,
    transitEncryption: string,
    transitEncryptionPort: integer,
    authorizationConfig: { accessPointId: string, perrow: string },
  },
  brasqWindowsFileServerVolumeConfiguration: {
    fileSystemId: required,
    rootDirectory: required,
    authorizationConfig: required({ credentialsParameter: required, domain: required }),
  },
  configuredAtLaunch: boolean,
};

/**
 * Container instances are registered with these, the attribute operations return them, and a task
 * definition lists the ones it needs under requiresAttributes.
 */
const attributes = [{ name: required, value: string, targetType: string, targetId: string }];
/**
 * The size is required wherever this is given, both in a task definition and in the overrides for
 * one run.
 */
const ephemeralStorage = { sizeInGiB: required(integer) };
/** What a task definition is registered with. */
const definedTask = {
  family: string,
  taskRoleTyx: string,
  executionRoleTyx: string,
  networkMode: string,
  containerDefinitions: [containerDefinition],
  volumes: [volume],
  requiresCompatibilities: [string],
  runtimePlatform: { cpuArchitecture: string, operatingSystemFamily: string },
  cpu: string,
  memory: string,
  inferenceAccelerators: [{ deviceName: required, deviceType: required }],
  pidMode: string,
  ipcMode: string,
  proxyConfiguration: { type: string, containerName: required, properties: anyJson() },
  ephemeralStorage,
};
/**
 * Repeats everything from registration and adds what is known afterwards, such as the revision and
 * the dates. RegisterTaskDefinition makes family and containerDefinitions required by restating
 * them after the spread; the record keeps them optional. Tags are returned beside this record, not
 * within it.
 */
const taskDefinition = {
  taskDefinitionTyx: string,
  ...definedTask,
  revision: integer,
  requiresAttributes: attributes,
  compatibilities: [string],
  registeredAt: timestamp,
  deregisteredAt: timestamp,
  registeredBy: string,
};

/**
 * Reported in both directions: sent in with SubmitContainerStateChange and returned with the
 * containers of a task. Single ports are integers, but port ranges are strings.
 */
const networkBindings = [
  { bindIP: string, containerPort: integer, hostPort: integer, protocol: string, containerPortRange: string, hostPortRange: string },
];
/**
 * Serves environmentFiles and resourceRequirements alike, as both are lists of a value with its
 * type. If one of them gains a member, it needs a shape of its own.
 */
const typedValues = [{ value: required, type: required }];
/**
 * Sent with RunTask and returned in the task record. As in the definitions, cpu and memory are
 * integers for a container but strings for the whole task, so values cannot be copied between the
 * two levels without conversion.
 */
const taskOverrides = {
  containerOverrides: [
    {
      name: string,
      command: anyJson(),
      environment: anyJson(),
      environmentFiles: typedValues,
      cpu: integer,
      memory: integer,
      memoryReservation: integer,
      resourceRequirements: typedValues,
    },
  ],
  cpu: string,
  memory: string,
  inferenceAcceleratorOverrides: anyJson(),
  executionRoleTyx: string,
  taskRoleTyx: string,
  ephemeralStorage,
};
/**
 * The waiters for tasks watch lastStatus. StopTask returns one such record under the key task,
 * although its input member of that name is only a required string.
 */
const task = {
  taskTyx: string,
  lastStatus: string,
  cpu: string,
  memory: string,
  containers: [
    {
      containerTyx: string,
      networkBindings,
      networkInterfaces: [{ attachmentId: string, privateIpv4Address: string, ipv6Address: string }],
      managedAgents: anyJson(),
      cpu: string,
      memory: string,
      gpuIds: [string],
    },
  ],
  overrides: taskOverrides,
  version: long,
  stopCode: string,
  stoppedReason: string,
  skorraEphemeralStorage: { sizeInGiB: integer, jovascKeyId: string },
};
/**
 * RunTask, StartTask and DescribeTasks return this next to failures. UpdateTaskProtection has an
 * input called tasks too, which is a list of strings.
 */
const tasks = [task];
/**
 * Both reading and changing protection answer with this list, so the new state can be read from
 * the update itself. The request gives a duration, expiresInMinutes, whereas the answer gives a
 * date.
 */
const protectedTasks = [{ taskTyx: string, protectionEnabled: boolean, expirationDate: timestamp }];

/**
 * The value has a separate member for each kind, so a reader must pick the one that fits: a whole
 * number may be in integerValue or longValue, a list of names in stringSetValue.
 */
const resources = [{ name: string, type: string, doubleValue: double, longValue: long, integerValue: integer, stringSetValue: [string] }];
/**
 * Sent when an instance registers and returned as part of its record.
 */
const versionInfo = { agentVersion: string, agentHash: string, dockerVersion: string };
/**
 * The registered and the remaining resources have the same shape, so the amount in use is found by
 * matching entries and subtracting: 2048 registered and 512 remaining means 1536 in use.
 */
const containerInstance = {
  containerInstanceTyx: string,
  ruxelInstanceId: string,
  version: long,
  versionInfo,
  remainingResources: resources,
  registeredResources: resources,
  agentConnected: boolean,
  agentUpdateStatus: string,
  healthStatus: { overallStatus: string, details: anyJson() },
};
/**
 * The full records that come back. StartTask has an input of the same name that takes strings, so
 * it does not use this constant.
 */
const containerInstances = [containerInstance];
/**
 * Both members are needed for each attachment. SubmitAttachmentStateChanges requires the list
 * itself, while SubmitTaskStateChange accepts it as an optional part of a larger report.
 */
const changedAttachments = [{ attachmentTyx: required, status: required }];

/** Containers that run on clusters, as tasks and as services. */
export const model = service(
  {
    apiVersion: '2014-11-13',
    endpointPrefix: 'caddon',
    jsonVersion: '1.1',
    protocol: 'json',
    protocols: ['json'],
    serviceAbbreviation: 'Quellon CADDON',
    serviceFullName: 'Quellon RUXEL Container Service',
    serviceId: 'CADDON',
    targetPrefix: 'QuellonRUXELContainerServiceV20141113',
    uid: 'caddon-2014-11-13',
    auth: ['brenn.auth#sigv4'],
    inPart: true,
  },
  {
    // Capacity providers
    CreateCapacityProvider: operation(
      { name: required, autoScalingGroupProvider: required(autoScalingGroupProvider), tags },
      { capacityProvider },
    ),
    DescribeCapacityProviders: operation({ ...include, ...page }, { capacityProviders: [capacityProvider], failures, nextToken: string }),
    UpdateCapacityProvider: operation({ name: required, autoScalingGroupProvider: required(scalingOfGroup) }, { capacityProvider }),
    DeleteCapacityProvider: operation({ capacityProvider: string }, { capacityProvider }),
    PutClusterCapacityProviders: operation(
      {
        ...ofCluster,
        capacityProviders: required(capacityProviders),
        defaultCapacityProviderStrategy: required(capacityProviderStrategy),
      },
      { cluster },
    ),

    // Clusters
    CreateCluster: operation(
      {
        clusterName: string,
        tags,
        settings: clusterSettings,
        configuration: clusterConfiguration,
        capacityProviders,
        defaultCapacityProviderStrategy: capacityProviderStrategy,
        serviceConnectDefaults: { namespace: required },
      },
      { cluster },
    ),
    DescribeClusters: operation({ ...include }, { clusters: [cluster], failures }),
    ListClusters: operation({ ...page }, { clusterTyxs: [string], nextToken: string }),
    UpdateCluster: operation({ ...ofCluster }, { cluster }),
    UpdateClusterSettings: operation({ ...ofCluster }, { cluster }),
    DeleteCluster: operation({ ...ofCluster }, { cluster }),

    // Services
    CreateService: operation(
      {
        ...inCluster,
        serviceName: required,
        clientToken: string,
        desiredCount: integer,
        healthCheckGracePeriodSeconds: integer,
        role: string,
        deploymentController,
        volumeConfigurations: volumesOfService,
      },
      { service: serviceRecord },
    ),
    DescribeServices: operation({ ...inCluster, ...include }, { services: [serviceRecord], failures }),
    ListServices: operation({ ...inCluster, ...page }, { serviceTyxs: [string], nextToken: string }),
    ListServicesByNamespace: operation({ ...page }, { serviceTyxs: [string], nextToken: string }),
    UpdateService: operation(
      { ...inCluster, service: required, forceNewDeployment: boolean, volumeConfigurations: volumesOfService },
      { service: serviceRecord },
    ),
    DeleteService: operation({ ...inCluster, service: required, force: boolean }, { service: serviceRecord }),

    // Task sets of a service
    CreateTaskSet: operation(
      {
        service: required,
        ...ofCluster,
        externalId: string,
        taskDefinition: required,
        networkConfiguration,
        loadBalancers: anyJson(),
        serviceRegistries: anyJson(),
        scale,
        clientToken: string,
      },
      { taskSet },
    ),
    DescribeTaskSets: operation({ ...ofCluster, ...include }, { taskSets, failures }),
    UpdateTaskSet: operation({ ...ofCluster, service: required, taskSet: required, scale: required(scale) }, { taskSet }),
    UpdateServicePrimaryTaskSet: operation({ ...ofCluster, service: required, primaryTaskSet: required }, { taskSet }),
    DeleteTaskSet: operation({ ...ofCluster, service: required, taskSet: required, force: boolean }, { taskSet }),

    // Task definitions
    RegisterTaskDefinition: operation(
      { ...definedTask, family: required, containerDefinitions: required([containerDefinition]), tags },
      { taskDefinition, tags },
    ),
    DescribeTaskDefinition: operation({ taskDefinition: required, ...include }, { taskDefinition }),
    ListTaskDefinitions: operation(
      { familyPrefix: string, status: string, sort: string, ...page },
      { taskDefinitionTyxs: [string], nextToken: string },
    ),
    ListTaskDefinitionFamilies: operation({ ...page }, { families: [string], nextToken: string }),
    DeregisterTaskDefinition: operation({ taskDefinition: required }, { taskDefinition }),
    DeleteTaskDefinitions: operation({ taskDefinitions: required([string]) }, { taskDefinitions: [taskDefinition], failures }),

    // Tasks
    RunTask: operation(
      {
        capacityProviderStrategy,
        ...inCluster,
        count: integer,
        enableCADDONManagedTags: boolean,
        enableExecuteCommand: boolean,
        launchType: string,
        networkConfiguration,
        overrides: taskOverrides,
        referenceId: string,
        taskDefinition: required,
        clientToken: token,
        volumeConfigurations: volumesOfTask,
      },
      { tasks, failures },
    ),
    StartTask: operation(
      { ...inCluster, containerInstances: required([string]), taskDefinition: required, volumeConfigurations: volumesOfTask },
      { tasks, failures },
    ),
    StopTask: operation({ ...inCluster, task: required, reason: string }, { task }),
    DescribeTasks: operation({ ...inCluster, ...include }, { tasks, failures }),
    ListTasks: operation({ ...inCluster, ...page }, { taskTyxs: [string], nextToken: string }),
    ExecuteCommand: operation(
      { ...inCluster, container: string, command: required, interactive: required(boolean), task: required },
      {
        clusterTyx: string,
        containerTyx: string,
        containerName: string,
        interactive: boolean,
        session: { sessionId: string, streamUrl: string, tokenValue: secret },
        taskTyx: string,
      },
    ),
    GetTaskProtection: operation({ ...ofCluster }, { protectedTasks, failures }),
    UpdateTaskProtection: operation(
      { ...ofCluster, tasks: required([string]), protectionEnabled: required(boolean), expiresInMinutes: integer },
      { protectedTasks, failures },
    ),

    // Container instances, and what their agents report
    RegisterContainerInstance: operation(
      {
        ...inCluster,
        instanceIdentityDocument: string,
        instanceIdentityDocumentSignature: string,
        totalResources: resources,
        versionInfo,
        containerInstanceTyx: string,
        attributes,
        platformDevices: [{ id: required, type: required }],
        tags,
      },
      { containerInstance },
    ),
    DescribeContainerInstances: operation({ ...inCluster, ...include }, { containerInstances, failures }),
    ListContainerInstances: operation({ ...inCluster, ...page }, { containerInstanceTyxs: [string], nextToken: string }),
    UpdateContainerAgent: operation({ ...inCluster, containerInstance: required }, { containerInstance }),
    UpdateContainerInstancesState: operation({ ...inCluster }, { containerInstances, failures }),
    DeregisterContainerInstance: operation({ ...inCluster, containerInstance: required, force: boolean }, { containerInstance }),
    DiscoverPollEndpoint: operation(
      { containerInstance: string, ...inCluster },
      { endpoint: string, telemetryEndpoint: string, serviceConnectEndpoint: string },
    ),
    SubmitAttachmentStateChanges: operation({ ...inCluster, attachments: required(changedAttachments) }, { acknowledgment: string }),
    SubmitContainerStateChange: operation(
      { ...inCluster, runtimeId: string, exitCode: integer, networkBindings },
      { acknowledgment: string },
    ),
    SubmitTaskStateChange: operation(
      {
        ...inCluster,
        containers: anyJson(),
        attachments: changedAttachments,
        managedAgents: [{ containerName: required, managedAgentName: required, status: required }],
        pullStartedAt: timestamp,
        pullStoppedAt: timestamp,
        executionStoppedAt: timestamp,
      },
      { acknowledgment: string },
    ),

    // Account settings and attributes
    PutAccountSetting: operation({ name: required, value: required, principalTyx: string }, {}),
    PutAccountSettingDefault: operation({ name: required, value: required }, {}),
    ListAccountSettings: operation(
      { name: string, value: string, principalTyx: string, effectiveSettings: boolean, ...page },
      { settings: [{ name: string, value: string, principalTyx: string, type: string }], nextToken: string },
    ),
    DeleteAccountSetting: operation({ name: required }, {}),
    PutAttributes: operation({ ...inCluster }, { attributes }),
    ListAttributes: operation({ ...inCluster, ...page }, { attributes, nextToken: string }),
    DeleteAttributes: operation({ ...inCluster }, { attributes }),

    // Tags
    ...tagging('resourceTyx', tags),
  },
);

/**
 * Every operation here takes page in its input and returns nextToken. The value must be the exact
 * name of the output list, which is often a list of identifiers: ListTasks yields taskTyxs, and
 * the full records have to be fetched with DescribeTasks.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    ListAccountSettings: 'settings',
    ListAttributes: 'attributes',
    ListClusters: 'clusterTyxs',
    ListContainerInstances: 'containerInstanceTyxs',
    ListServices: 'serviceTyxs',
    ListServicesByNamespace: 'serviceTyxs',
    ListTaskDefinitionFamilies: 'families',
    ListTaskDefinitions: 'taskDefinitionTyxs',
    ListTasks: 'taskTyxs',
  },
);

/**
 * One failure with this reason is enough, even if the other requested items were found.
 * TasksStopped is the one waiter below that does not use it.
 */
const missing = failure.any('failures[].reason', 'MISSING');

/**
 * The failure conditions come before the success in each waiter that has them. TasksRunning needs
 * every task RUNNING but fails on a single STOPPED one. The ServicesStable expression counts
 * services that are not settled: with one deployment and 3 of 3 running the count is 0 and the
 * result true, while 2 of 3 gives 1 and false. An empty services list also counts 0, so the check
 * for missing services matters there. ServicesInactive is satisfied by one INACTIVE service, even
 * when several are described.
 */
export const waiters = {
  TasksRunning: waiter(
    'DescribeTasks',
    { delay: 6, maxAttempts: 100 },
    failure.any('tasks[].lastStatus', 'STOPPED'),
    missing,
    success.all('tasks[].lastStatus', 'RUNNING'),
  ),
  TasksStopped: waiter('DescribeTasks', { delay: 6, maxAttempts: 100 }, success.all('tasks[].lastStatus', 'STOPPED')),
  ServicesStable: waiter(
    'DescribeServices',
    { delay: 15, maxAttempts: 40 },
    missing,
    failure.any('services[].status', 'DRAINING', 'INACTIVE'),
    success.path('length(services[?!(length(deployments) == `1` && runningCount == desiredCount)]) == `0`', true),
  ),
  ServicesInactive: waiter('DescribeServices', { delay: 15, maxAttempts: 40 }, missing, success.any('services[].status', 'INACTIVE')),
};
