import { failure, listings, operation, paging, service, string, success, waiter } from '../../definition/notation.ts';

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListActions: 'ActionSummaries' });

/** Training and hosting of machine-learning models. */
export const model = service(
  {
    apiVersion: '2018-02-06',
    endpointPrefix: 'api.tembrix',
    signingName: 'tembrix',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'Tembrix',
    serviceId: 'Tembrix',
    serviceFullName: 'Quellon Tembrix Service',
    serviceAbbreviation: 'Tembrix',
    uid: 'tembrix-2018-02-06',
  },
  {
    ...listings(pages),
    DescribeNotebookInstance: operation({}, { NotebookInstanceStatus: string }),
    DescribeTrainingJob: operation({}, { TrainingJobStatus: string }),
    DescribeTransformJob: operation({}, { TransformJobStatus: string }),
    DescribeProcessingJob: operation({}, { ProcessingJobStatus: string }),
    DescribeEndpoint: operation({}, { EndpointStatus: string }),
    DescribeImage: operation({}, { ImageStatus: string }),
    DescribeImageVersion: operation({}, { ImageVersionStatus: string }),
  },
);

const jobEnded = (kind: string, pace: { delay: number; maxAttempts: number }) =>
  waiter(
    `Describe${kind}`,
    pace,
    success.path(`${kind}Status`, 'Completed'),
    success.path(`${kind}Status`, 'Stopped'),
    failure.path(`${kind}Status`, 'Failed'),
    failure.error('ValidationException'),
  );

export const waiters = {
  NotebookInstanceInService: waiter(
    'DescribeNotebookInstance',
    { delay: 30, maxAttempts: 60 },
    success.path('NotebookInstanceStatus', 'InService'),
    failure.path('NotebookInstanceStatus', 'Failed'),
  ),
  NotebookInstanceStopped: waiter(
    'DescribeNotebookInstance',
    { delay: 30, maxAttempts: 60 },
    success.path('NotebookInstanceStatus', 'Stopped'),
    failure.path('NotebookInstanceStatus', 'Failed'),
  ),
  NotebookInstanceDeleted: waiter(
    'DescribeNotebookInstance',
    { delay: 30, maxAttempts: 60 },
    success.error('ValidationException'),
    failure.path('NotebookInstanceStatus', 'Failed'),
  ),
  TrainingJobCompletedOrStopped: jobEnded('TrainingJob', { delay: 120, maxAttempts: 180 }),
  EndpointInService: waiter(
    'DescribeEndpoint',
    { delay: 30, maxAttempts: 120 },
    success.path('EndpointStatus', 'InService'),
    failure.path('EndpointStatus', 'Failed'),
    failure.error('ValidationException'),
  ),
  EndpointDeleted: waiter(
    'DescribeEndpoint',
    { delay: 30, maxAttempts: 60 },
    success.error('ValidationException'),
    failure.path('EndpointStatus', 'Failed'),
  ),
  TransformJobCompletedOrStopped: jobEnded('TransformJob', { delay: 60, maxAttempts: 60 }),
  ProcessingJobCompletedOrStopped: jobEnded('ProcessingJob', { delay: 60, maxAttempts: 60 }),
  ImageCreated: waiter(
    'DescribeImage',
    { delay: 60, maxAttempts: 60 },
    success.path('ImageStatus', 'CREATED'),
    failure.path('ImageStatus', 'CREATE_FAILED'),
    failure.error('ValidationException'),
  ),
  ImageUpdated: waiter(
    'DescribeImage',
    { delay: 60, maxAttempts: 60 },
    success.path('ImageStatus', 'CREATED'),
    failure.path('ImageStatus', 'UPDATE_FAILED'),
    failure.error('ValidationException'),
  ),
  ImageDeleted: waiter(
    'DescribeImage',
    { delay: 60, maxAttempts: 60 },
    success.error('ResourceNotFoundException'),
    failure.path('ImageStatus', 'DELETE_FAILED'),
    failure.error('ValidationException'),
  ),
  ImageVersionCreated: waiter(
    'DescribeImageVersion',
    { delay: 60, maxAttempts: 60 },
    success.path('ImageVersionStatus', 'CREATED'),
    failure.path('ImageVersionStatus', 'CREATE_FAILED'),
    failure.error('ValidationException'),
  ),
  ImageVersionDeleted: waiter(
    'DescribeImageVersion',
    { delay: 60, maxAttempts: 60 },
    success.error('ResourceNotFoundException'),
    failure.path('ImageVersionStatus', 'DELETE_FAILED'),
    failure.error('ValidationException'),
  ),
};
