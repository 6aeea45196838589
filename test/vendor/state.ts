/** What the vendor knows of a customer when the simulation starts. Times count from then, so that the pages look alive. */
import type { Output } from '../../service-client/definition/values.ts';
import type { model as jobsModel } from '../../service-client/models/korrin.ts';

const second = 1000;
const minute = 60 * second;
const day = 24 * 60 * minute;

/**
 * `Readonly` covers only the fields themselves: the arrays and their entries stay open to change,
 * which the operations need.
 */
export type State = Readonly<ReturnType<typeof createState>>;
export type ManagedDevice = ReturnType<typeof device>;
export type Task = ReturnType<typeof createTask>;
/**
 * The answer may lack its metadata by type, hence `NonNullable`.
 */
type Job = NonNullable<Output<typeof jobsModel, 'DescribeJob'>['JobMetadata']>;

/**
 * Each call builds new objects, so what one vendor's callers change does not reach another. The
 * lists refer to each other by id: the targets of tasks must be among the devices, or describing
 * those tasks fails.
 */
export function createState() {
  // Read once, so that all ages and dates below count from the same moment.
  const startedAt = Date.now();
  const daysAgo = (days: number) => startedAt - days * day;
  // The tasks are chosen for their states. Task 3 has succeeded on d-81aa but waits for the silent
  // d-81ab, so it stays IN_PROGRESS. Task 2 ended a day ago. Task 1 was cancelled one second after
  // its creation, before the two seconds until its start were over, so both executions are
  // CANCELED.
  return {
    startedAt,
    devices: [
      device('7c03', 'Quarry north', { contactAge: 2 * minute, deviceState: 'LOCKED' }),
      device('7c04', 'Quarry south', { contactAge: 2 * minute }),
      device('81aa', 'Ferry Alma', { contactAge: 40 * second, deviceType: 'Pelliq', version: '4.3.0' }),
      device('81ab', 'Ferry Iduna', { contactAge: day, deviceType: 'Pelliq' }),
      device('6f20', 'Harbour 3', { contactAge: 12 * second }),
      device('9001', 'Weather mast', { contactAge: 3 * minute, deviceType: 'Pelliq', version: '4.1.8' }),
    ],
    /** The newest first. */
    tasks: [
      createTask('3', 'reboot', ['d-81aa', 'd-81ab'], startedAt - 7 * minute, { description: 'Reboot after update' }),
      createTask('2', 'unlock', ['d-9001'], daysAgo(1), { description: 'Unlock Weather mast' }),
      createTask('1', 'unlock', ['d-7c03', 'd-7c04'], daysAgo(3), { description: 'Unlock quarries', canceledAt: daysAgo(3) + second }),
    ],
    /** The newest first. */
    jobs: [
      job('a410', 'Second ferry', 'PELLIQ', daysAgo(1), { JobState: 'PreparingDevice', ...notSent }),
      job('9f77', 'Seabed 26, return', 'KORRIN', daysAgo(99), {
        JobState: 'InTransitToBrenn',
        KorrinId: 'd-8e11b0c27f',
        ShippingDetails: {
          OutboundShipment: { Status: 'DELIVERED', TrackingNumber: '4410 7782 01' },
          InboundShipment: { Status: 'IN_TRANSIT', TrackingNumber: '4410 9120 64' },
        },
        DataTransferProgress: { BytesTransferred: 0, ObjectsTransferred: 0, TotalBytes: 21_700_000_000_000, TotalObjects: 48_210 },
      }),
      job('9001', 'Weather mast', 'PELLIQ', daysAgo(112)),
      job('81ab', 'Ferry Iduna', 'PELLIQ', daysAgo(189)),
      job('81aa', 'Ferry Alma', 'PELLIQ', daysAgo(189)),
      job('7c04', 'Quarry south', 'KORRIN', daysAgo(238), { ClusterId: 'cluster-7c' }),
      job('7c03', 'Quarry north', 'KORRIN', daysAgo(238), { ClusterId: 'cluster-7c' }),
      job('6f20', 'Harbour 3', 'KORRIN', daysAgo(267)),
      job('5d18', 'Coast survey 25', 'KORRIN', daysAgo(347), { JobState: 'Cancelled', ...notSent }),
    ],
    clusters: [
      {
        ClusterId: 'cluster-7c',
        ClusterState: 'WithCustomer',
        KorrinType: 'KORRIN',
        CreationDate: new Date(daysAgo(238)),
        Description: 'Quarry',
      },
    ],
    deviceLimit: 10,
  };
}

interface DeviceOptions {
  /** Milliseconds from its last contact to the start. */
  contactAge: number;
  /** At the start: tasks change it from then on. */
  deviceState?: string;
  /**
   * "Korrin" if left out.
   */
  deviceType?: string;
  /**
   * The installed software, 4.2.1 if left out.
   */
  version?: string;
  /** How tasks end there, like "FAILED" or "TIMED_OUT". */
  outcome?: string;
}

/** `id` is what the ids of the device and of its job have in common. */
function device(id: string, name: string, { version = '4.2.1', outcome = 'SUCCEEDED', ...options }: DeviceOptions) {
  // `options` is spread last, so a given `deviceType` or `deviceState` replaces the default above
  // it. `version` and `outcome` are taken out beforehand, as they have defaults of their own and
  // the version belongs inside `software`.
  return {
    managedDeviceId: `d-${id}`,
    managedDeviceTyx: `tyx:managed-device/d-${id}`,
    associatedWithJob: `job-${id}`,
    tags: { Name: name } as Record<string, string>,
    deviceType: 'Korrin',
    deviceState: 'UNLOCKED',
    outcome,
    software: { installedVersion: version, installState: 'INSTALLED' },
    physicalNetworkInterfaces: [
      {
        physicalNetworkInterfaceId: 'port-1',
        physicalConnectorType: 'RJ45',
        ipAddressAssignment: 'DHCP',
        ipAddress: '192.0.2.11',
        netmask: '255.255.255.0',
        defaultGateway: '192.0.2.1',
        macAddress: '02:00:5e:00:00:01',
      },
    ],
    deviceCapacities: [
      { name: 'Storage', unit: 'Byte', total: 42_000_000_000_000, used: 1_500_000_000_000, available: 40_500_000_000_000 },
      { name: 'Processors', unit: 'Core', total: 52, used: 4, available: 48 },
      { name: 'Memory', unit: 'Byte', total: 208_000_000_000, used: 16_000_000_000, available: 192_000_000_000 },
    ],
    ...options,
  };
}

/**
 * The first two may be passed as undefined, because CreateTask hands on whatever its caller left
 * out.
 */
interface TaskOptions {
  description?: string | undefined;
  tags?: Record<string, string> | undefined;
  canceledAt?: number;
}

/**
 * An infinite `canceledAt` stands for a task that was not cancelled, so times can be compared
 * without a special case. `tags` becomes a new object when none are given, so that TagResource has
 * something to write to.
 */
export function createTask(
  id: string,
  command: 'unlock' | 'reboot',
  targets: string[],
  createdAt: number,
  { description, tags = {}, canceledAt = Number.POSITIVE_INFINITY }: TaskOptions,
) {
  // The id is built from the caller's token, and by it CreateTask recognises a repeated call.
  return { taskId: `task-${id}`, taskTyx: `tyx:task/task-${id}`, command, targets, createdAt, description, tags, canceledAt };
}

/**
 * The keys are there with undefined on purpose: spread over the defaults of `job` they erase the
 * device and the shipment, while absent keys would leave both in place.
 */
const notSent: Job = { KorrinId: undefined, ShippingDetails: undefined };

/**
 * A job is with the customer and delivered unless `own` says otherwise, as it is spread last. The
 * shared `id` ties it to its device: '9001' gives job-9001 and d-9001, the ids that `device` forms
 * too.
 */
const job = (id: string, name: string, model: string, createdAt: number, own?: Job): Job => ({
  JobId: `job-${id}`,
  JobState: 'WithCustomer',
  KorrinType: model,
  CreationDate: new Date(createdAt),
  Description: name,
  KorrinId: `d-${id}`,
  ShippingDetails: { OutboundShipment: { Status: 'DELIVERED', TrackingNumber: `4410 ${id}` } },
  ...own,
});
