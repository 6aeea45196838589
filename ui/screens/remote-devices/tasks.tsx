/*
 * Lists the tasks of all devices, with a row below each task for what became of it on each device,
 * and lets the operator cancel one. The list of tasks comes first; then the tasks in the table are
 * described one by one through `taskQuery`, and each answer is laid over its entry in the list.
 * Both kinds of row go through the same columns, which tell them apart by `execution`. A task can
 * be cancelled once it is described and as long as it has not ended; `cancelled` holds the one
 * that the question is about.
 */
import { useQueries, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { passFocusOn } from '../../../ui-kit/behaviour/focus-beside.ts';
import { Pagination } from '../../../ui-kit/display/pagination/pagination.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { Moment } from '../../parts/moment.tsx';
import { distinctNames } from '../../parts/names.ts';
import { Question } from '../../parts/question.tsx';
import { useFoundRows } from '../../parts/use-found-rows.ts';
import { shows } from '../../vendor/ask-remotely.ts';
import { useRemoteData } from '../../vendor/data.ts';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';
import { unbroken } from './cells.tsx';
import { useBriefNames, useDeviceNames, useDisabledReason } from './devices.ts';
import { forgetTask } from './own-tasks.ts';
import { type Execution, hasEnded, hasFailed, type Task, taskQuery } from './task.ts';
import { ExecutionNews, ExecutionState, TaskState } from './task-state.tsx';

/** A task, or what becomes of it on one device. */
interface Row {
  /**
   * A row of an execution carries its task too, as its key is made of both ids: task "t1" on
   * device "d1" has the key "t1 d1".
   */
  readonly task: Partial<Task>;
  /**
   * Set in the rows below a task only. The cells, the button and `childrenOf` go by whether it is
   * there.
   */
  readonly execution?: Execution;
  /** The list of all tasks has neither their names nor what became of them. */
  readonly isPending?: boolean | undefined;
}

/**
 * One array for all renders, so that what is given it as a default does not see a new value each
 * time.
 */
const nothing: readonly never[] = [];

/** Of hundreds of devices, those that failed are what the operator looks for. */
const failedFirst = (one: Execution, other: Execution) => Number(hasFailed(other)) - Number(hasFailed(one));

/** What devices were told to do from afar, and how far each of them is. */
export function Tasks() {
  const text = useText();
  const { moment } = useFormats();
  const deviceName = useDeviceNames();
  const brief = useBriefNames();
  const disabledReason = useDisabledReason();
  const queries = useQueryClient();
  const list = useRemoteData('ListTasks', {});
  // Where the devices cannot be asked for either, the page says why.
  const { error: pageError } = useRemoteData('ListDevices', {});
  const tasks = list.data?.tasks;
  // While the list loads, the hook is given an empty array, as it can't be left out of a render.
  const { table, pagination } = useFoundRows(tasks ?? nothing, { of: 'tasks', columns: nothing });
  // The answers come in the order of the rows, which is why `rows` can match them by index. The
  // key is the one that `TaskNews` uses, so both share what was fetched.
  const described = useQueries({ queries: table.rows.map(({ taskId = '' }) => taskQuery(taskId)) });
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  // The question is open as long as this is set.
  const [cancelled, setCancelled] = useState<Partial<Task>>();
  // Ends once the task has been asked for again, as `finally` waits for the promise that it is
  // given. If the call fails, the error goes on to the question and `forgetTask` is not reached,
  // so the task is still followed.
  const cancel = async ({ taskId = '' }: Partial<Task>) => {
    await bridge
      .callRemoteDevices({ operation: 'CancelTask', input: { taskId } })
      .finally(() => queries.invalidateQueries(taskQuery(taskId)));
    // The operator knows how it ended.
    forgetTask(taskId);
  };

  // What the description tells wins over the entry in the list. Before it has come, spreading
  // undefined adds nothing and the entry stands alone, without executions.
  const rows = table.rows.map(
    (task, index): Row => ({ task: { ...task, ...described[index]?.data }, isPending: described[index]?.isPending }),
  );
  // An empty description counts as none, so that the row falls back to the id.
  const nameOf = ({ description, taskId }: Partial<Task>) => description || taskId || '';
  // Made from the merged rows, since the description comes with the described task. Two tasks may
  // well have the same one, so the id and the time of creation go along.
  const distinctName = distinctNames(
    rows.map(({ task }) => task),
    (task) => ({ name: nameOf(task), id: task.taskId ?? '', mark: task.createdAt && moment(task.createdAt) }),
  );

  // `rows` stays undefined until the list is there, so that loading differs from having no tasks.
  // `all` has the bare entries of the list, as the others are not described. `toSorted` gives a
  // copy: sorting in place would change the executions in the query cache, which other components
  // read as well.
  return (
    <>
      <List
        name={text('RemoteDevices.tasks')}
        columns={[
          {
            id: 'task',
            header: text('RemoteDevices.task'),
            // A description that failed is no longer pending, so such a task shows its id instead
            // of staying unknown.
            cell: ({ task, execution, isPending }) =>
              execution ? (
                deviceName(execution.managedDeviceId)
              ) : isPending ? (
                <NotKnown />
              ) : (
                <span style={unbroken(nameOf(task))}>{nameOf(task)}</span>
              ),
          },
          {
            id: 'state',
            header: text('Common.state'),
            // Goes by the executions and not by `isPending`: where the description failed there
            // are none, and the state stays unknown rather than looking like a task without
            // devices.
            cell: ({ task, execution }) => (
              <div ref={shows(task.taskId ?? '')}>
                {execution ? <ExecutionState of={execution} /> : task.executions ? <TaskState of={task} /> : <NotKnown />}
              </div>
            ),
          },
          {
            id: 'devices',
            header: text('RemoteDevices.devices'),
            from: 780,
            // Below a task, this column has the news of the one device in place of the names of
            // all.
            cell: ({ task, execution }) => (execution ? <ExecutionNews of={execution} /> : brief(task.targets?.map(deviceName) ?? nothing)),
          },
          {
            id: 'created',
            header: text('RemoteDevices.created'),
            from: 560,
            // The rows below a task leave this empty, as the time is that of the task.
            cell: ({ task, execution }) =>
              !execution &&
              task.createdAt && (
                <span style={unbroken()}>
                  <Moment at={task.createdAt} />
                </span>
              ),
          },
        ]}
        acts={({ task, execution, isPending }) =>
          !execution &&
          !isPending &&
          task.state !== 'CANCELED' &&
          !hasEnded(task) && (
            <Button
              ref={passFocusOn}
              variant="inline-link"
              aria-label={text('RemoteDevices.cancelTask', { task: distinctName(task) })}
              disabledReason={disabledReason}
              onClick={() => setCancelled(task)}
            >
              {text('Button.cancel')}
            </Button>
          )
        }
        keyOf={({ task, execution }) => [task.taskId, execution?.managedDeviceId].join(' ')}
        rows={tasks && rows}
        all={tasks?.map((task): Row => ({ task }))}
        childrenOf={({ task, execution }) =>
          execution ? undefined : task.executions?.toSorted(failedFirst).map((each) => ({ task, execution: each }))
        }
        expanded={expanded}
        onExpand={setExpanded}
        query={{ isLoading: list.isLoading, error: pageError ? undefined : list.error }}
        device="Brenn"
        pagination={pagination.pageCount > 1 && <Pagination {...pagination} />}
        empty={text('RemoteDevices.noTasks')}
      />
      {cancelled && (
        <Question
          title={text('RemoteDevices.cancelTitle', { task: distinctName(cancelled) })}
          act={text('RemoteDevices.cancelAct')}
          back={text('Button.keepGoing')}
          device="Brenn"
          problem={(error) => <VendorProblem isAct error={error} title={text('RemoteDevices.notCancelled', { task: nameOf(cancelled) })} />}
          onConfirm={() => cancel(cancelled)}
          onClose={() => setCancelled(undefined)}
        >
          {text('RemoteDevices.cancelText')}
        </Question>
      )}
    </>
  );
}
