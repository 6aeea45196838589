import { type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { problemOf } from '../../parts/problem.tsx';
import { places } from '../../place.ts';
import { vendorKey } from '../../vendor/data.ts';
import { type RemoteDevice, valuesOf } from './devices.ts';
import { countDone, hasEnded, type Task, taskQuery } from './task.ts';

/** What can be done with a device from afar. */
const commands = {
  unlock: { command: { unlock: {} }, task: 'RemoteDevices.unlockTask', success: 'RemoteDevices.unlocked' },
  reboot: { command: { reboot: {} }, task: 'RemoteDevices.rebootTask', success: 'RemoteDevices.rebooted' },
} as const;

/** Gives what has devices do something. How it ends is told on whatever page is open then. */
export function useCreateTask() {
  const text = useText();
  const queries = useQueryClient();
  return async (name: keyof typeof commands, devices: readonly RemoteDevice[]) => {
    const { command, task, success } = commands[name];
    const values = valuesOf(devices);
    const description = text(task, values);
    const targets = devices.map(({ managedDeviceId = '' }) => managedDeviceId);
    const { taskId = '' } = await bridge.callRemoteDevices({ operation: 'CreateTask', input: { targets, command, description } });
    whenEnded(queries, taskId, ({ state, executions }) => {
      void queries.invalidateQueries({ queryKey: [vendorKey, 'DescribeDevice'] });
      // There the task itself shows it, and who has cancelled it knows.
      if (location.hash.startsWith(places.remoteDevices) || state === 'CANCELED') return;
      const done = countDone(executions);
      const total = executions.length;
      if (done === total) tell({ type: 'success', content: text(success, values) });
      else tell({ type: 'error', content: text('RemoteDevices.taskPartlyDone', { task: description, done, total }) });
    });
    await queries.invalidateQueries({ queryKey: [vendorKey, 'ListTasks'] });
  };
}

/** Goes on asking when the page is left. It stops where the vendor no longer knows the task, as after a change of the account. */
function whenEnded(queries: QueryClient, taskId: string, tellEnd: (task: Task) => void) {
  const observer = new QueryObserver(queries, taskQuery(taskId));
  observer.subscribe(({ data, error }) => {
    const isGone = error !== null && problemOf(error).kind === 'refused';
    if (!isGone && !(data && hasEnded(data))) return;
    observer.destroy();
    if (data && !isGone) tellEnd(data);
  });
}
