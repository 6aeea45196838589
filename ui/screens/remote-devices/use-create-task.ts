import { useQueryClient } from '@tanstack/react-query';
import { useText } from '../../messages/text.tsx';
import { showAtOnce } from '../../parts/steady.ts';
import { places } from '../../place.ts';
import { accountQuery, remoteQuery } from '../../vendor/data.ts';
import { type Command, commands } from './commands.ts';
import { type RemoteDevice, useDeviceNames, valuesOf } from './devices.ts';
import { followTask } from './own-tasks.ts';

/**
 * Gives what has devices do something. It is done once the vendor has accepted that; `TaskNews` tells how it ends. Where the answer was lost, the same
 * `clientToken` makes sure that they do it once.
 */
export function useCreateTask() {
  const text = useText();
  const queries = useQueryClient();
  const deviceName = useDeviceNames();
  return async (command: Command, devices: readonly RemoteDevice[], clientToken?: string) => {
    const { profile, region } = await queries.ensureQueryData(accountQuery);
    const targets = devices.map(({ managedDeviceId = '' }) => managedDeviceId);
    const input = { targets, command: { [command]: {} }, description: text(commands[command].task, valuesOf(devices)), clientToken };
    // A vendor that is busy gives the new list late. When the answer is lost, the task may be there all the same.
    const showTask = () =>
      void queries.invalidateQueries(remoteQuery('ListTasks', {})).then(() => {
        if (location.hash.startsWith(places.remoteDevices)) showAtOnce();
      });
    const { taskId } = await bridge.callRemoteDevices({ operation: 'CreateTask', input }).finally(showTask);
    const names = new Map(targets.map((id) => [id, deviceName(id)]));
    if (taskId) followTask({ taskId, command, devices: names, createdAt: Date.now(), profile, region });
  };
}
