import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { follow } from '../../device/follow.ts';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { showAtOnce } from '../../parts/steady.ts';
import { places } from '../../place.ts';
import { accountQuery, remoteQuery, vendorPolling } from '../../vendor/data.ts';
import { type RemoteDevice, remoteDeviceQuery, valuesOf } from './devices.ts';
import { countDone, hasEnded, type Task, taskQuery } from './task.ts';
import { useFailures } from './task-state.tsx';

/** What can be done with a device from afar. */
const commands = {
  unlock: { command: { unlock: {} }, task: 'RemoteDevices.unlockTask', end: { type: 'success', content: 'RemoteDevices.unlocked' } },
  reboot: { command: { reboot: {} }, task: 'RemoteDevices.rebootTask', end: { type: 'info', content: 'RemoteDevices.rebooted' } },
} as const;

/** Gives what has devices do something. How it ends is told on whatever page is open then. */
export function useCreateTask() {
  const text = useText();
  const queries = useQueryClient();
  const failuresOf = useFailures();
  return async (name: keyof typeof commands, devices: readonly RemoteDevice[]) => {
    const { command, task, end } = commands[name];
    const values = valuesOf(devices);
    const description = text(task, values);
    const targets = devices.map(({ managedDeviceId = '' }) => managedDeviceId);
    // A vendor that is busy gives the new list late. When the answer is lost, the task may be there all the same.
    const showTask = () =>
      void queries.invalidateQueries(remoteQuery('ListTasks', {})).then(() => {
        if (location.hash.startsWith(places.remoteDevices)) showAtOnce();
      });
    const { taskId = '' } = await bridge
      .callRemoteDevices({ operation: 'CreateTask', input: { targets, command, description } })
      .finally(showTask);
    const tellEnd = async () => {
      const { state, executions } = await endOfTask(queries, taskId);
      for (const id of targets) void queries.invalidateQueries(remoteDeviceQuery(id));
      // The list of tasks on that page shows it, and an operator who has cancelled the task knows.
      if (location.hash.startsWith(places.remoteDevices) || state === 'CANCELED') return;
      const done = countDone(executions);
      const total = executions.length;
      if (done === total) tell({ type: end.type, content: text(end.content, values), place: places.remoteDevices });
      else
        tell({
          type: 'error',
          content: text('RemoteDevices.taskPartlyDone', { task: description, done, total, failures: failuresOf(executions) }),
        });
    };
    void tellEnd();
  };
}

async function endOfTask(queries: QueryClient, taskId: string) {
  const before = queries.getQueryData(accountQuery.queryKey);
  // Another account knows nothing of the task, nor does another region.
  const isGone = () => {
    const now = queries.getQueryData(accountQuery.queryKey) ?? before;
    return now?.profile !== before?.profile || now?.region !== before?.region;
  };
  // Without a timeout there always is an end.
  return (await follow(queries, taskQuery(taskId), hasEnded, { isGone, pause: vendorPolling.refetchInterval })) as Task;
}
