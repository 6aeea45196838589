import { useQueries } from '@tanstack/react-query';
import { useText } from '../../messages/text.tsx';
import { useRemoteData } from '../../vendor/data.ts';
import { useOwnTasks } from './own-tasks.ts';
import { hasEnded, isUnderWay, taskQuery } from './task.ts';

/** Gives what a device is about to do, or does, because of a task: "unlocks at next contact". The newest task counts. */
export function useComing() {
  const text = useText();
  const own = useOwnTasks();
  const { data: { tasks = [] } = {} } = useRemoteData('ListTasks', {});
  const listed = tasks.filter((task) => !hasEnded(task)).map(({ taskId = '' }) => taskId);
  const ids = [...new Set([...own.map(({ taskId }) => taskId), ...listed])];
  const described = useQueries({ queries: ids.map(taskQuery) });
  const coming = new Map<string, { readonly command: string; readonly isBegun: boolean }>();
  for (const [index, { data }] of described.entries()) {
    const task = own.find(({ taskId }) => taskId === ids[index]);
    // As long as the vendor does not tell how far the devices are, all of them wait.
    const waiting = [...(task?.devices.keys() ?? [])].map((managedDeviceId) => ({ managedDeviceId, state: 'QUEUED' }));
    for (const { managedDeviceId = '', state } of data?.executions.length ? data.executions : waiting)
      if (isUnderWay({ state }) && !coming.has(managedDeviceId))
        coming.set(managedDeviceId, { command: task?.command ?? 'other', isBegun: state === 'IN_PROGRESS' });
  }
  return (managedDeviceId: string) => {
    const { command, isBegun } = coming.get(managedDeviceId) ?? {};
    return command && text(isBegun ? 'RemoteDevices.now' : 'RemoteDevices.atNextContact', { command });
  };
}
