/*
 * Describes the part of a migration and replication service needed to page through its listings
 * and to wait for its resources. `pages` is the starting point: `listings(pages)` turns its
 * entries into operations, and `model` then replaces four of these with versions that spell out a
 * status member. The waiters poll those four operations and read that status through path strings,
 * so operation names, response shapes and paths must agree.
 */
import { failure, integer, listings, operation, paging, service, string, success, waiter } from '../../definition/notation.ts';

/**
 * Two groups, since some operations continue with Marker and others with NextToken, while both
 * limit by MaxRecords. No name occurs in both groups, so the order of the two spreads does not
 * matter. An operation moved to the wrong group would look for its token under the wrong name.
 */
export const pages = {
  ...paging(
    { token: 'Marker', limit: 'MaxRecords' },
    {
      DescribeApplicableIndividualAssessments: null,
      DescribeCertificates: null,
      DescribeConnections: null,
      DescribeDataProviders: null,
      DescribeEndpointSettings: null,
      DescribeEndpointTypes: null,
      DescribeEndpoints: null,
      DescribeEngineVersions: null,
      DescribeEventSubscriptions: null,
      DescribeEvents: null,
      DescribeExtensionPackAssociations: null,
      DescribeInstanceProfiles: null,
      DescribeMetadataModelAssessments: null,
      DescribeMetadataModelConversions: null,
      DescribeMetadataModelExportsAsScript: null,
      DescribeMetadataModelExportsToTarget: null,
      DescribeMetadataModelImports: null,
      DescribeMigrationProjects: null,
      DescribeOrderableReplicationInstances: null,
      DescribePendingMaintenanceActions: null,
      DescribeReplicationConfigs: null,
      DescribeReplicationInstanceTaskLogs: null,
      DescribeReplicationInstances: null,
      DescribeReplicationSubnetGroups: null,
      DescribeReplicationTableStatistics: null,
      DescribeReplicationTaskAssessmentResults: null,
      DescribeReplicationTaskAssessmentRuns: null,
      DescribeReplicationTaskIndividualAssessments: null,
      DescribeReplicationTasks: null,
      DescribeReplications: null,
      DescribeSchemas: null,
      DescribeTableStatistics: null,
    },
  ),
  ...paging(
    { token: 'NextToken', limit: 'MaxRecords' },
    {
      DescribeFleetAdvisorCollectors: null,
      DescribeFleetAdvisorDatabases: null,
      DescribeFleetAdvisorLsaAnalysis: null,
      DescribeFleetAdvisorSchemaObjectSummary: null,
      DescribeFleetAdvisorSchemas: null,
      DescribeRecommendationLimitations: null,
      DescribeRecommendations: null,
    },
  ),
};

/**
 * Matches the Marker group of `pages`. The four operations that spread it stand after
 * `...listings(pages)` in the model; placed before it, they would be overwritten by the generated
 * entries and lose their status members.
 */
const page = { Marker: string, MaxRecords: integer };

/** Database migration and replication tasks. */
export const model = service(
  {
    apiVersion: '2016-02-15',
    endpointPrefix: 'dilmarch',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'DilmarchService_v20160215',
    serviceId: 'DMR',
    serviceFullName: 'BRENN Dilmarch Migration and Replication',
    serviceAbbreviation: 'BRENN DMR',
    uid: 'dilmarch-2016-02-15',
    inPart: true,
  },
  {
    ...listings(pages),
    DescribeConnections: operation({ ...page }, { Connections: [{ Status: string }], Marker: string }),
    DescribeEndpoints: operation({ ...page }, { Endpoints: [{ Status: string }], Marker: string }),
    DescribeReplicationInstances: operation({ ...page }, { ReplicationInstances: [{ ReplicationInstanceStatus: string }], Marker: string }),
    DescribeReplicationTasks: operation({ ...page }, { ReplicationTasks: [{ Status: string }], Marker: string }),
  },
);

/**
 * These paths collect one status from each list entry and must follow the response shapes in
 * `model`.
 */
const connectionStatus = 'Connections[].Status';
const endpointStatus = 'Endpoints[].Status';
/**
 * Instances name the member ReplicationInstanceStatus, not Status as the other three resources do.
 */
const instanceStatus = 'ReplicationInstances[].ReplicationInstanceStatus';
const taskStatus = 'ReplicationTasks[].Status';

/**
 * For the deletion waiters an error is the wanted outcome: once the resource is gone, asking for
 * it fails with this fault.
 */
const gone = success.error('ResourceNotFoundFault');

/**
 * At most 60 polls with a delay of 15, so about 900 in the unit of `delay`. The endpoint and
 * connection waiters allow 300, and the one for an available instance 3600.
 */
const taskPolling = { delay: 15, maxAttempts: 60 };

/**
 * Builds a waiter that succeeds once every listed task has the wanted state and fails as soon as
 * one is in a wrong state. A state in neither place keeps it polling: when waiting for 'ready', a
 * task that is 'creating' is waited for, but one that is 'failed' ends the wait.
 */
const waitForTask = (state: string, ...wrongStates: readonly string[]) =>
  waiter(
    'DescribeReplicationTasks',
    { ...taskPolling, description: `Wait until a replication task is ${state}.` },
    success.all(taskStatus, state),
    failure.any(taskStatus, ...wrongStates),
  );

/**
 * The wrong states are those from which the goal will not be reached by waiting, so the natural
 * step before it is left out: 'stopping' for stopped, 'starting' for running, 'deleting' for the
 * deletions. Adding such a state to a failure list would end a normal wait too early.
 */
export const waiters = {
  TestConnectionSucceeds: waiter(
    'DescribeConnections',
    { delay: 5, maxAttempts: 60, description: 'Wait until the test of a connection succeeds.' },
    success.all(connectionStatus, 'successful'),
    failure.any(connectionStatus, 'failed'),
  ),
  EndpointDeleted: waiter(
    'DescribeEndpoints',
    { delay: 5, maxAttempts: 60, description: 'Wait until an endpoint is deleted.' },
    gone,
    failure.any(endpointStatus, 'active', 'creating'),
  ),
  ReplicationInstanceAvailable: waiter(
    'DescribeReplicationInstances',
    { delay: 60, maxAttempts: 60, description: 'Wait until a replication instance is available.' },
    success.all(instanceStatus, 'available'),
    failure.any(instanceStatus, 'deleting', 'incompatible-credentials', 'incompatible-network', 'inaccessible-encryption-credentials'),
  ),
  ReplicationInstanceDeleted: waiter(
    'DescribeReplicationInstances',
    { delay: 15, maxAttempts: 60, description: 'Wait until a replication instance is deleted.' },
    failure.any(instanceStatus, 'available'),
    gone,
  ),
  ReplicationTaskReady: waitForTask('ready', 'starting', 'running', 'stopping', 'stopped', 'failed', 'modifying', 'testing', 'deleting'),
  ReplicationTaskStopped: waitForTask('stopped', 'ready', 'creating', 'starting', 'failed', 'modifying', 'testing', 'deleting'),
  ReplicationTaskRunning: waitForTask('running', 'ready', 'creating', 'stopping', 'stopped', 'failed', 'modifying', 'testing', 'deleting'),
  ReplicationTaskDeleted: waiter(
    'DescribeReplicationTasks',
    { ...taskPolling, description: 'Wait until a replication task is deleted.' },
    failure.any(taskStatus, 'ready', 'creating', 'stopped', 'running', 'failed'),
    gone,
  ),
};
