/*
 * Shows how far a task has come, for the list of tasks and for the news of them. `TaskState`
 * counts the executions that are done: a single one is left to `ExecutionState`, and where some
 * are not done, `useFailures` adds which devices failed and how. `ExecutionNews` stands beside the
 * state of one device and asks the vendor itself for the time at which that device ended.
 */
import { useQuery } from '@tanstack/react-query';
import { useText } from '../../messages/text.tsx';
import { Moment } from '../../parts/moment.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { StateLabel, Status, useStateWords } from '../../parts/state-label.tsx';
import { remoteQuery } from '../../vendor/data.ts';
import { useBriefNames, useDeviceNames } from './devices.ts';
import { countDone, type Execution, hasFailed, type Task } from './task.ts';

/** How far a task is: "1 of 2 done", and on which devices it ended otherwise. */
export function TaskState({ of: { state, executions = [] } }: { of: Partial<Task> }) {
  const text = useText();
  const failuresOf = useFailures();
  const deviceName = useDeviceNames();
  const done = countDone(executions);
  const total = executions.length;
  // The order of these cases matters: a lone device speaks for the whole task, so "0 of 1" is
  // never shown.
  if (executions[0] && total === 1) return <ExecutionState of={executions[0]} />;
  if (state === 'CANCELED' && done > 0) return <Status type="stopped">{text('RemoteDevices.cancelledAfter', { done, total })}</Status>;
  // Without executions this is 0 === 0, so the task's own state is shown.
  if (state === 'CANCELED' || done === total) return <StateLabel state={state} />;
  // Here some are not done. With 1 of 3 done, a completed task is an error, while one still under
  // way is pending, even if a device has failed already.
  return (
    <>
      <Status type={state === 'COMPLETED' ? 'error' : 'pending'}>{text('RemoteDevices.partlyDone', { done, total })}</Status>{' '}
      <Secondary>{failuresOf(executions, deviceName)}</Secondary>
    </>
  );
}

/** Gives on which devices a task has failed, as the vendor calls it: "Timed out: Ferry Iduna". That is all that it tells. */
export function useFailures() {
  const stateWords = useStateWords();
  const brief = useBriefNames();
  return (executions: readonly Execution[], deviceName: (id?: string) => string) => {
    const failed = executions.filter(hasFailed);
    // A set keeps the order in which states first occur: failures of TIMED_OUT, FAILED, TIMED_OUT
    // give two groups, the timed out ones first.
    const states = [...new Set(failed.map(({ state }) => state))];
    const namesOf = (state?: string) => failed.filter((each) => each.state === state).map((each) => deviceName(each.managedDeviceId));
    return states.map((state) => `${stateWords(state)}: ${brief(namesOf(state))}`).join('. ');
  };
}

export function ExecutionState({ of: { state } }: { of: Execution }) {
  const text = useText();
  return state === 'QUEUED' ? <Status type="pending">{text('RemoteDevices.waitingForDevice')}</Status> : <StateLabel state={state} />;
}

/** When a device had done its part, or what it waits for. */
export function ExecutionNews({ of: { taskId = '', managedDeviceId = '', state = '' } }: { of: Execution }) {
  const text = useText();
  const isOver = state !== 'QUEUED' && state !== 'IN_PROGRESS';
  // These options come after the spread so that they win. What is over no longer changes, so its
  // time is asked for once.
  const { data } = useQuery({
    ...remoteQuery('DescribeExecution', { taskId, managedDeviceId }),
    enabled: isOver,
    refetchInterval: false,
    staleTime: Number.POSITIVE_INFINITY,
  });
  if (state === 'QUEUED') return text('RemoteDevices.nextContact');
  return isOver && data?.lastUpdatedAt && <Moment at={data.lastUpdatedAt} />;
}
