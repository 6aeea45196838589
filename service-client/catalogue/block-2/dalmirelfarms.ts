import { failure, listings, paging, post, service, string, success, waiter } from '../../definition/notation.ts';

export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  {
    GetSessionsStatisticsAggregation: 'statistics',
    ListAvailableMeteredProducts: 'meteredProducts',
    ListBudgets: 'budgets',
    ListFarmMembers: 'members',
    ListFarms: 'farms',
    ListFleetMembers: 'members',
    ListFleets: 'fleets',
    ListJobMembers: 'members',
    ListJobs: 'jobs',
    ListLicenseEndpoints: 'licenseEndpoints',
    ListMeteredProducts: 'meteredProducts',
    ListMonitors: 'monitors',
    ListQueueEnvironments: 'environments',
    ListQueueFleetAssociations: 'queueFleetAssociations',
    ListQueueMembers: 'members',
    ListQueues: 'queues',
    ListSessionActions: 'sessionActions',
    ListSessions: 'sessions',
    ListSessionsForWorker: 'sessions',
    ListStepConsumers: 'consumers',
    ListStepDependencies: 'dependencies',
    ListSteps: 'steps',
    ListStorageProfiles: 'storageProfiles',
    ListStorageProfilesForQueue: 'storageProfiles',
    ListTasks: 'tasks',
    ListWorkers: 'workers',
  },
);

/** Render farms with their queues, fleets and jobs. */
export const model = service(
  {
    apiVersion: '2023-10-16',
    endpointPrefix: 'dalmirel',
    signingName: 'dalmirel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Dalmirel',
    serviceFullName: 'BRENN Dalmirel Render Farms',
    uid: 'dalmirel-2023-10-16',
    inPart: true,
  },
  {
    ...listings(pages, post),
    GetFleet: post('/GetFleet', {}, { status: string }),
    GetJob: post('/GetJob', {}, { lifecycleStatus: string }),
    GetLicenseEndpoint: post('/GetLicenseEndpoint', {}, { status: string }),
    GetQueue: post('/GetQueue', {}, { status: string }),
    GetQueueFleetAssociation: post('/GetQueueFleetAssociation', {}, { status: string }),
  },
);

export const waiters = {
  FleetActive: waiter(
    'GetFleet',
    { delay: 5, maxAttempts: 180, description: 'Wait until a fleet is active.' },
    success.path('status', 'ACTIVE'),
    failure.path('status', 'CREATE_FAILED', 'UPDATE_FAILED'),
  ),
  JobCreateComplete: waiter(
    'GetJob',
    { delay: 1, maxAttempts: 120, description: 'Wait until a job is created.' },
    success.path('lifecycleStatus', 'CREATE_COMPLETE', 'UPDATE_IN_PROGRESS', 'UPDATE_FAILED', 'UPDATE_SUCCEEDED'),
    failure.path('lifecycleStatus', 'UPLOAD_FAILED', 'CREATE_FAILED'),
  ),
  LicenseEndpointDeleted: waiter(
    'GetLicenseEndpoint',
    { delay: 10, maxAttempts: 234, description: 'Wait until a license endpoint is gone.' },
    success.error('ResourceNotFoundException'),
    failure.path('status', 'NOT_READY'),
  ),
  LicenseEndpointValid: waiter(
    'GetLicenseEndpoint',
    { delay: 10, maxAttempts: 114, description: 'Wait until a license endpoint is ready.' },
    success.path('status', 'READY'),
    failure.path('status', 'NOT_READY'),
  ),
  QueueFleetAssociationStopped: waiter(
    'GetQueueFleetAssociation',
    { delay: 10, maxAttempts: 60, description: 'Wait until a fleet no longer takes jobs of a queue.' },
    success.path('status', 'STOPPED'),
  ),
  QueueScheduling: waiter('GetQueue', { delay: 10, maxAttempts: 70 }, success.path('status', 'SCHEDULING')),
  QueueSchedulingBlocked: waiter('GetQueue', { delay: 10, maxAttempts: 30 }, success.path('status', 'SCHEDULING_BLOCKED')),
};
