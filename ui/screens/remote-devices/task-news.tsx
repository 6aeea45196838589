import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { problemOf } from '../../parts/problem.tsx';
import { useStateWords } from '../../parts/state-label.tsx';
import { useTellProblem } from '../../parts/use-tell-problem.ts';
import { places } from '../../place.ts';
import { shows } from '../../vendor/ask-remotely.ts';
import { vendorPolling } from '../../vendor/data.ts';
import { commands } from './commands.ts';
import { remoteDeviceQuery } from './devices.ts';
import { forgetTask, type OwnTask, useOwnTasks } from './own-tasks.ts';
import { countDone, type Execution, hasEnded, hasFailed, taskQuery } from './task.ts';
import { useFailures } from './task-state.tsx';

/** Follows the tasks that were created in this window, and tells on whatever page is open how they end. */
export const TaskNews = () => useOwnTasks().map((task) => <Follow key={task.taskId} task={task} />);

/** Errors after which a task has gone that the vendor does not know. A new one is not known everywhere at once. */
const mostErrors = 5;

function Follow({ task: { taskId, command, devices, createdAt } }: { task: OwnTask }) {
  const text = useText();
  const queries = useQueryClient();
  const failuresOf = useFailures();
  const stateWords = useStateWords();
  const tellProblem = useTellProblem();
  const { data, error, errorUpdateCount } = useQuery({
    ...taskQuery(taskId),
    // A device may be silent for days. The page with the list of tasks asks more often. The time changes with an answer only, as each change starts it anew.
    refetchInterval: ({ state }) =>
      state.data && hasEnded(state.data) ? false : Math.max(vendorPolling.refetchInterval(), (state.dataUpdatedAt - createdAt) / 20),
  });

  const nameOf = (id = '') => devices.get(id) ?? id;
  const all = { count: devices.size, device: [...devices.values()][0] };
  const uncertain = text('Common.notCertain', { what: text(commands[command].task, all) });

  const { notDone, done } = commands[command];
  const tellFailures = useEffectEvent((failed: readonly Execution[]) => {
    const header = text(notDone, { count: failed.length, device: nameOf(failed[0]?.managedDeviceId) });
    const content = failed.length === 1 ? stateWords(failed[0]?.state) : failuresOf(failed, nameOf);
    tell({ id: taskId, type: 'error', header, content });
  });
  const tellEnd = useEffectEvent((executions: readonly Execution[]) => {
    if (countDone(executions) < devices.size) tell({ type: 'warning', header: uncertain });
    else tell({ type: done.type, content: text(done.content, all), place: places.remoteDevices });
  });

  const before = useRef<readonly Execution[]>([]);
  useEffect(() => {
    if (!data) return;
    // An execution that has not changed is the same one.
    for (const execution of data.executions)
      if (execution.state !== 'QUEUED' && !before.current.includes(execution))
        void queries.invalidateQueries(remoteDeviceQuery(execution.managedDeviceId ?? ''));
    const failed = data.executions.filter(hasFailed);
    // One silent device may keep the task from its end for days.
    if (failed.length > before.current.filter(hasFailed).length) tellFailures(failed);
    before.current = data.executions;
    if (!hasEnded(data)) return;
    forgetTask(taskId);
    if (failed.length === 0) tellEnd(data.executions);
  }, [data, queries, taskId]);

  const problem = error ? problemOf(error) : undefined;
  const isGone = problem?.kind === 'refused' && /^AccessDenied|NotFound/.test(problem.code) && errorUpdateCount >= mostErrors;
  const tellGone = useEffectEvent(() => tellProblem({ error, device: 'Brenn', failed: uncertain }));
  useEffect(() => {
    if (!isGone) return;
    forgetTask(taskId);
    tellGone();
  }, [isGone, taskId]);
  // News are in sight wherever the operator is: what is hidden counts as at the top of the window.
  return <div hidden ref={shows(taskId)} />;
}
