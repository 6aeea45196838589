import { failure, listings, operation, paging, type Signs, service, string, success, waiter } from '../../definition/notation.ts';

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
    inPart: true,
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

const hour = { delay: 60, maxAttempts: 60 };

const waitForNotebook = (sign: Signs) =>
  waiter('DescribeNotebookInstance', { delay: 30, maxAttempts: 60 }, sign, failure.path('NotebookInstanceStatus', 'Failed'));

const waitForJob = (kind: string, polling: typeof hour) =>
  waiter(
    `Describe${kind}`,
    polling,
    success.path(`${kind}Status`, 'Completed', 'Stopped'),
    failure.path(`${kind}Status`, 'Failed'),
    failure.error('ValidationException'),
  );

const waitForImage = (kind: string, sign: Signs, failed: string) =>
  waiter(`Describe${kind}`, hour, sign, failure.path(`${kind}Status`, failed), failure.error('ValidationException'));

export const waiters = {
  NotebookInstanceInService: waitForNotebook(success.path('NotebookInstanceStatus', 'InService')),
  NotebookInstanceStopped: waitForNotebook(success.path('NotebookInstanceStatus', 'Stopped')),
  NotebookInstanceDeleted: waitForNotebook(success.error('ValidationException')),
  TrainingJobCompletedOrStopped: waitForJob('TrainingJob', { delay: 120, maxAttempts: 180 }),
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
  TransformJobCompletedOrStopped: waitForJob('TransformJob', hour),
  ProcessingJobCompletedOrStopped: waitForJob('ProcessingJob', hour),
  ImageCreated: waitForImage('Image', success.path('ImageStatus', 'CREATED'), 'CREATE_FAILED'),
  ImageUpdated: waitForImage('Image', success.path('ImageStatus', 'CREATED'), 'UPDATE_FAILED'),
  ImageDeleted: waitForImage('Image', success.error('ResourceNotFoundException'), 'DELETE_FAILED'),
  ImageVersionCreated: waitForImage('ImageVersion', success.path('ImageVersionStatus', 'CREATED'), 'CREATE_FAILED'),
  ImageVersionDeleted: waitForImage('ImageVersion', success.error('ResourceNotFoundException'), 'DELETE_FAILED'),
};
