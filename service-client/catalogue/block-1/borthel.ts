/*
 * Declares the operations on jobs, quantum tasks and devices. The three follow one pattern: a base
 * shape is the item of the search result, and reading one by its path label returns that shape,
 * with extra JSON text added for tasks and devices. Searches are posted, since their filters
 * travel as a structured list. The service declares status 200, and the two create calls declare
 * 201 for themselves.
 */
import {
  get,
  idempotent,
  integer,
  isoTime,
  jsonText,
  label,
  long,
  map,
  paging,
  post,
  put,
  query,
  required,
  service,
  string,
  tagging,
  token,
} from '../../definition/notation.ts';

const time = isoTime();
/**
 * Spread into both `job` and `quantumTask`, so the two report their progress through the same
 * three members. Devices have none of them.
 */
const times = { createdAt: time, startedAt: time, endedAt: time };
/**
 * Required in the two create calls and in cancelling a quantum task. Cancelling a job takes no
 * token and is only marked idempotent.
 */
const clientToken = required(token);
/**
 * A list sent in the query string when one job or task is read. Its constant name is also the
 * member name, through shorthand.
 */
const additionalAttributeNames = query([string]);

const page = { maxResults: integer, nextToken: string };
/**
 * Shared by the job and task searches. `filters` itself must be present, though the members of a
 * filter are optional. Device search writes its own filter shape, because its filters have no
 * `operator`, and reuses only `page`.
 */
const search = { filters: required([{ name: string, values: [string], operator: string }]), ...page };

/**
 * Used unchanged for reading a job and for search results, so both give the same members.
 */
const job = { jobTyx: string, jobName: string, roleTyx: string, billableDuration: integer, ...times };
/**
 * Reading one task adds `deviceParameters` to this; search results leave it out. `shots` is a
 * `long` here and in the create input, where it is required.
 */
const quantumTask = { quantumTaskTyx: string, deviceTyx: string, shots: long, ...times };
/**
 * The short form for searches. `GetDevice` adds `deviceCapabilities`, which is JSON carried as
 * text and marked required in that answer.
 */
const device = { deviceTyx: string, deviceType: string };

/** Quantum devices, the tasks that they run, and jobs that join them with classical computing. */
export const model = service(
  {
    apiVersion: '2019-09-01',
    endpointPrefix: 'borthel',
    signingName: 'borthel',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Borthel',
    serviceFullName: 'Borthel',
    uid: 'borthel-2019-09-01',
    status: 200,
    inPart: true,
  },
  {
    // Jobs
    CreateJob: post(
      '/job',
      {
        algorithmSpecification: required({}),
        clientToken,
        deviceConfig: required({}),
        instanceConfig: required({}),
        jobName: required,
        outputDataConfig: required({}),
        roleTyx: required,
      },
      { jobTyx: string },
      { status: 201 },
    ),
    GetJob: get('/job/{jobTyx}', { additionalAttributeNames, jobTyx: label }, job),
    CancelJob: put('/job/{jobTyx}/cancel', { jobTyx: label }, { jobTyx: string }, idempotent),
    SearchJobs: post('/jobs', search, { jobs: [job], nextToken: string }),

    // Quantum tasks
    CreateQuantumTask: post(
      '/quantum-task',
      {
        action: required(jsonText),
        clientToken,
        deviceParameters: jsonText,
        deviceTyx: required,
        outputLODIXBucket: required,
        outputLODIXKeyPrefix: required,
        shots: required(long),
      },
      { quantumTaskTyx: string },
      { status: 201 },
    ),
    GetQuantumTask: get(
      '/quantum-task/{quantumTaskTyx}',
      { additionalAttributeNames, quantumTaskTyx: label },
      { ...quantumTask, deviceParameters: required(jsonText) },
    ),
    CancelQuantumTask: put(
      '/quantum-task/{quantumTaskTyx}/cancel',
      { clientToken, quantumTaskTyx: label },
      { quantumTaskTyx: string },
      idempotent,
    ),
    SearchQuantumTasks: post('/quantum-tasks', search, { quantumTasks: [quantumTask], nextToken: string }),

    // Devices
    GetDevice: get('/device/{deviceTyx}', { deviceTyx: label }, { ...device, deviceCapabilities: required(jsonText) }),
    SearchDevices: post(
      '/devices',
      { filters: required([{ name: string, values: [string] }]), ...page },
      { devices: [device], nextToken: string },
    ),

    // Tags
    ...tagging('resourceTyx', map(), { path: '/tags/{resourceTyx}', untag: idempotent }),
  },
);

/**
 * Only the searches page, and each yields the list named here, so `SearchJobs` gives `jobs`. The
 * values must follow the output members above.
 */
export const pages = paging(
  { token: 'nextToken', limit: 'maxResults' },
  { SearchDevices: 'devices', SearchJobs: 'jobs', SearchQuantumTasks: 'quantumTasks' },
);
