/**
 * What the two services do when they are called. What goes on by itself follows from the time of the call. Answers may hold more
 * than the interface names, and lists are whole: the server sends what belongs to an answer, page by page.
 */
import { randomUUID } from 'node:crypto';
import type { Service } from '../../service-client/definition/notation.ts';
import type { Input, OperationName, Output } from '../../service-client/definition/values.ts';
import type { model as jobsModel } from '../../service-client/models/korrin.ts';
import type { model as remoteModel } from '../../service-client/models/virradevicemanagement.ts';
import { ServiceError } from '../../service-client/runtime/errors.ts';
import { createTask, type ManagedDevice, type State, type Task } from './state.ts';

/**
 * One function for each operation of a service, typed by that operation's input and output, so
 * leaving out or misspelling one in `remoteOperations` fails to compile.
 */
type Operations<Of extends Service> = { readonly [Name in OperationName<Of>]: (input: Input<Of, Name>) => Output<Of, Name> };

/** Milliseconds that a task waits for a device, and then takes on it. */
const stepTime = 2000;

/** Milliseconds between two contacts of a device. One that was last heard of earlier has fallen silent: its tasks wait. */
const contactInterval = 4 * 60_000;
/**
 * `contactAge` is fixed when the state is made, so a device is silent for the whole run or not at
 * all: d-81ab, a day old, is silent, while d-9001, at three minutes, is not.
 */
const isSilent = ({ contactAge }: ManagedDevice) => contactAge > contactInterval;

/** What a task makes of a device, by the state of its execution. */
const effects: Record<Task['command'], Record<string, string>> = {
  unlock: { IN_PROGRESS: 'UNLOCKING', SUCCEEDED: 'UNLOCKED' },
  reboot: { SUCCEEDED: 'LOCKED' },
};

/**
 * No timer moves a task on. Each call works out states anew from the stored times and
 * `Date.now()`. The functions share the arrays of the state and change them in place, so a new
 * task, a cancellation or a tag shows in the calls that follow.
 */
export function remoteOperations({ startedAt, devices, tasks }: State): Operations<typeof remoteModel> {
  const findDevice = (id: string) => find(devices, 'managedDeviceId', id);
  const findTask = (id: string) => find(tasks, 'taskId', id);
  // Devices are tried first, then tasks; a name that neither has ends in the NotFoundException of
  // `find`.
  const findTagged = (tyx: string) => devices.find((device) => device.managedDeviceTyx === tyx) ?? find(tasks, 'taskTyx', tyx);

  function describeExecution(task: Task, managedDeviceId: string) {
    const { taskId, createdAt } = task;
    const device = findDevice(managedDeviceId);
    // An infinite start keeps the execution QUEUED on a silent device until the task is cancelled,
    // as no time ever reaches it.
    const start = isSilent(device) ? Number.POSITIVE_INFINITY : createdAt + stepTime;
    const [state, since] = progress(task, start, device.outcome);
    // `since` is the creation while queued, so `startedAt` stays undefined then, and also after a
    // cancellation that came before the start. That keeps an infinite start from becoming an
    // invalid date.
    return {
      taskId,
      executionId: `${taskId}-${managedDeviceId}`,
      managedDeviceId,
      state,
      startedAt: start <= since ? new Date(start) : undefined,
      lastUpdatedAt: new Date(since),
    };
  }
  const executionsOf = (task: Task) => task.targets.map((id) => describeExecution(task, id));

  // A task has no stored state: it follows from the executions on its targets, and one silent
  // target is enough to keep it IN_PROGRESS.
  function describeTask(task: Task) {
    const executions = executionsOf(task);
    const states = executions.map(({ state }) => state);
    const hasEnded = !states.includes('QUEUED') && !states.includes('IN_PROGRESS');
    // One cancelled execution makes the whole task CANCELED, even when others succeeded. COMPLETED
    // only says that all have ended, whatever their outcome.
    const state = states.includes('CANCELED') ? 'CANCELED' : hasEnded ? 'COMPLETED' : 'IN_PROGRESS';
    const lastUpdatedAt = new Date(Math.max(...executions.map((execution) => execution.lastUpdatedAt.getTime())));
    return { ...task, state, createdAt: new Date(task.createdAt), lastUpdatedAt, completedAt: hasEnded ? lastUpdatedAt : undefined };
  }

  // `tasks` has the newest first, so the first effect found is the latest. Queued and cancelled
  // executions have none, and an older task or the device's own state shows through.
  function describeDevice(device: ManagedDevice) {
    const { managedDeviceId: id, contactAge } = device;
    // The newest task that changed something counts. What those from before the start did is in the device's own state.
    const changes = tasks
      .filter(({ createdAt, targets }) => createdAt >= startedAt && targets.includes(id))
      .map((task) => effects[task.command][describeExecution(task, id).state]);
    // Contacts repeat every four minutes, counted from the last one before the start. With a
    // `contactAge` of two minutes, three minutes after the start, `age` is five minutes and the
    // remainder one: the device was heard of a minute ago.
    const age = Date.now() - startedAt + contactAge;
    const lastReachedOutAt = new Date(isSilent(device) ? startedAt - contactAge : Date.now() - (age % contactInterval));
    return { ...device, deviceState: changes.find(Boolean) ?? device.deviceState, lastReachedOutAt, lastUpdatedAt: lastReachedOutAt };
  }

  /** Each device runs one. */
  const instanceOf = ({ managedDeviceId }: ManagedDevice) => ({
    instanceId: `i-${managedDeviceId}`,
    imageId: 'image-1',
    instanceType: 'small',
    state: { name: 'running' },
    privateIpAddress: '192.0.2.50',
    createdAt: new Date(startedAt),
  });

  return {
    // Looking up each target first makes an unknown id fail with a 404 before any task is stored.
    CreateTask({ command, targets, description, tags, clientToken = randomUUID() }) {
      targets.forEach(findDevice);
      // A call that is made again creates no second task.
      const known = tasks.find(({ taskId }) => taskId === `task-${clientToken}`);
      // A repeated token gets the stored task back, even if the other input differs. Without a
      // token a random one is used, so each such call makes a task.
      const task = known ?? createTask(clientToken, command.unlock ? 'unlock' : 'reboot', targets, Date.now(), { description, tags });
      // Added in front, because `describeDevice` relies on the newest being first.
      if (!known) tasks.unshift(task);
      return task;
    },
    CancelTask({ taskId }) {
      const task = findTask(taskId);
      // `completedAt` is set once no execution is queued or in progress, so cancelling a second
      // time is a conflict too.
      if (describeTask(task).completedAt) throw new ServiceError('ConflictException', `The task ${taskId} has ended.`, 409);
      // The time alone is enough: `progress` turns executions that would end later into CANCELED
      // and leaves the others their outcome.
      task.canceledAt = Date.now();
      return { taskId };
    },
    DescribeTask: ({ taskId }) => describeTask(findTask(taskId)),
    // Tasks are described before they are filtered, since the state that is asked for exists only
    // in the description.
    ListTasks: ({ state }) => ({ tasks: tasks.map(describeTask).filter((task) => !state || task.state === state) }),
    // A device that is not among the targets of the task gives a 404, even if the device itself
    // exists.
    DescribeExecution: ({ taskId, managedDeviceId }) => find(executionsOf(findTask(taskId)), 'managedDeviceId', managedDeviceId),
    ListExecutions: ({ taskId, state }) => ({
      executions: executionsOf(findTask(taskId)).filter((execution) => !state || execution.state === state),
    }),

    DescribeDevice: ({ managedDeviceId }) => describeDevice(findDevice(managedDeviceId)),
    ListDevices: ({ jobId }) => ({ devices: devices.filter((device) => !jobId || device.associatedWithJob === jobId) }),
    DescribeDeviceRuxelInstances({ managedDeviceId, instanceIds }) {
      const instance = instanceOf(findDevice(managedDeviceId));
      // A single id other than that of the device's one instance fails the whole call.
      return { instances: instanceIds.map((id) => ({ instance: find([instance], 'instanceId', id), lastUpdatedAt: new Date() })) };
    },
    ListDeviceResources({ managedDeviceId, type }) {
      const { instanceId: id } = instanceOf(findDevice(managedDeviceId));
      const resources = [{ resourceType: 'instance', id, tyx: `tyx:instance/${id}` }];
      return { resources: resources.filter(({ resourceType }) => !type || resourceType === type) };
    },

    ListTagsForResource: ({ resourceTyx }) => ({ tags: findTagged(resourceTyx).tags }),
    TagResource({ resourceTyx, tags }) {
      // Written into the stored object, so that later calls see it; a key that is already there
      // gets the new value.
      Object.assign(findTagged(resourceTyx).tags, tags);
      return {};
    },
    UntagResource({ resourceTyx, tagKeys }) {
      const { tags } = findTagged(resourceTyx);
      for (const key of tagKeys) delete tags[key];
      return {};
    },
  };
}

/** How far a task is on a device on which it starts at `start` and ends with `outcome`, and since when. */
function progress({ createdAt, canceledAt }: Task, start: number, outcome: string): [state: string, since: number] {
  const now = Date.now();
  const end = start + stepTime;
  // This comes first, so that a cancellation wins over the clock. A task that was not cancelled
  // has an infinite `canceledAt`, which is not below any end, not even an infinite one.
  if (canceledAt < end) return ['CANCELED', canceledAt];
  if (now < start) return ['QUEUED', createdAt];
  // For a task created at 0, `start` is 2000 and `end` 4000: at 1000 it is QUEUED since 0, at 3000
  // IN_PROGRESS since 2000, and from 4000 on it has its outcome since 4000.
  return now < end ? ['IN_PROGRESS', start] : [outcome, end];
}

/**
 * `Partial`, because not every operation on jobs is played here; the server answers the rest with
 * NotSimulatedException.
 */
export function jobsOperations({ jobs, clusters, deviceLimit }: State): Partial<Operations<typeof jobsModel>> {
  return {
    ListJobs: () => ({ JobListEntries: jobs }),
    DescribeJob: ({ JobId }) => ({ JobMetadata: find(jobs, 'JobId', JobId) }),
    GetKorrinUsage: () => ({ KorrinLimit: deviceLimit, KorrinsInUse: jobs.filter(({ JobState }) => JobState === 'WithCustomer').length }),
    DescribeReturnShippingLabel({ JobId }) {
      // Jobs made with `notSent` have no shipping details and end here.
      if (!find(jobs, 'JobId', JobId).ShippingDetails)
        throw new ServiceError('ConflictException', `${JobId} has no device to return.`, 409);
      const ExpirationDate = new Date(Date.now() + 30 * 24 * 3_600_000);
      return { Status: 'SUCCEEDED', ExpirationDate, ReturnShippingLabelURI: `https://labels.brenn.example/${JobId}.pdf` };
    },
    ListClusters: () => ({ ClusterListEntries: clusters }),
    DescribeCluster: ({ ClusterId }) => ({ ClusterMetadata: find(clusters, 'ClusterId', ClusterId) }),
    ListClusterJobs: ({ ClusterId }) => ({ JobListEntries: jobs.filter((job) => job.ClusterId === ClusterId) }),
  };
}

/**
 * Gives the first entry with that value or throws a 404, so callers need no check for undefined.
 * `Name` is limited to fields that hold text.
 */
function find<Name extends string, Entry extends { [name in Name]?: string }>(entries: Entry[], name: Name, value: string) {
  const found = entries.find((entry) => entry[name] === value);
  if (!found) throw new ServiceError('NotFoundException', `Nothing here has the ${name} ${value}.`, 404);
  return found;
}
