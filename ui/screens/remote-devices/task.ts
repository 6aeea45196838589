import { queryOptions } from '@tanstack/react-query';
import { askRemotely } from '../../vendor/ask-remotely.ts';
import { vendorKey, vendorPolling } from '../../vendor/data.ts';

export type Task = Awaited<ReturnType<typeof describeTask>>;
export type Execution = Task['executions'][number];

/** A task, with its execution on each device. */
async function describeTask(taskId: string, signal: AbortSignal) {
  const [task, { executions = [] }] = await Promise.all([
    askRemotely('DescribeTask', { taskId }, signal),
    askRemotely('ListExecutions', { taskId }, signal),
  ]);
  // What has not begun does not begin any more, also where the vendor has yet to say so.
  const isOff = ({ state }: { state?: string }) => task.state === 'CANCELED' && state === 'QUEUED';
  return { ...task, executions: executions.map((each) => (isOff(each) ? { ...each, state: 'CANCELED' } : each)) };
}

/** What has ended stays as it is, and is asked for once. */
export const taskQuery = (taskId: string) =>
  queryOptions<Task>({
    queryKey: [vendorKey, 'task', taskId],
    queryFn: ({ signal }) => describeTask(taskId, signal),
    refetchInterval: ({ state: { data } }) => (data && hasEnded(data) ? false : vendorPolling.refetchInterval()),
    refetchIntervalInBackground: true,
    staleTime: ({ state: { data } }) => (data && hasEnded(data) ? Number.POSITIVE_INFINITY : 0),
  });

export const isUnderWay = ({ state = '' }: { state?: string }) => ['QUEUED', 'IN_PROGRESS'].includes(state);

/** What the vendor tells of the devices may be older than what it tells of the task, and a device that has begun goes on when it is cancelled. */
export const hasEnded = ({ state = '', executions = [] }: { state?: string; executions?: readonly { state?: string }[] }) =>
  ['CANCELED', 'COMPLETED'].includes(state) && !executions.some(isUnderWay);

/** On how many devices it is done. */
export const countDone = (executions: readonly { state?: string }[]) => executions.filter(({ state }) => state === 'SUCCEEDED').length;

/** Whether it is known that a device has not done it, and will not. */
export const hasFailed = ({ state = '' }: { state?: string }) => ['CANCELED', 'FAILED', 'REJECTED', 'TIMED_OUT'].includes(state);
