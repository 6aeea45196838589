/** The vendor's two services for those who are far from their devices, without the vendor: managed devices, and jobs. */
import { randomUUID } from 'node:crypto';
import { createServer, type IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { writeModel } from '../../service-client/definition/write-model.ts';
import * as jobs from '../../service-client/models/korrin.ts';
import * as remote from '../../service-client/models/virradevicemanagement.ts';
import { type ModelDocument, type Pager, resolve, type ShapeNode } from '../../service-client/runtime/documents.ts';
import { ServiceError, statusOf } from '../../service-client/runtime/errors.ts';
import { open, withoutEmptyLists } from '../service.ts';
import { jobsOperations, remoteOperations } from './operations.ts';
import { createState, type State } from './state.ts';

export interface Vendor {
  /** Clients of both services take it as their `endpoint`. */
  readonly endpoint: URL;
  /** The only ones that are known here. */
  readonly credentials: { readonly accessKeyId: string; readonly secretAccessKey: string };
  readonly state: State;
  /** In the order in which they came, with those that were refused. */
  readonly requests: Call[];
  /** What answers an operation in place of its own answer, or that nothing does. */
  readonly faults: { [operation: string]: ServiceError | 'silence' };
  /** How many milliseconds the vendor is ahead of this computer. */
  readonly clock: { ahead: number };
  close(): Promise<void>;
}

interface Call {
  readonly operation: string;
  readonly input: Values;
  /** One too many: it was not looked at. */
  readonly isThrottled?: true;
}

type Values = Readonly<Record<string, unknown>>;

const documents = { remote: writeModel(remote.model), jobs: writeModel(jobs.model) };
const pagers: Readonly<Record<string, Pager>> = { ...remote.pages, ...jobs.pages };

/** Entries on a page where the caller does not say how many. Few, so that nobody takes the first page for the whole list. */
const pageSize = 5;

/** Calls that are taken within a second, whoever makes them. */
const mostCalls = 10;

export async function startVendor(): Promise<Vendor> {
  const credentials = { accessKeyId: 'NORTHSEA', secretAccessKey: randomUUID() };
  const state = createState();
  const requests: Call[] = [];
  const faults: Vendor['faults'] = {};
  const clock = { ahead: 0 };
  /** When calls were taken within the last second. */
  let taken: number[] = [];
  const operations = { ...remoteOperations(state), ...jobsOperations(state) } as Record<string, (input: never) => object>;

  async function answer(request: IncomingMessage) {
    const { document, operation, input } = readCall(request, await text(request));
    taken = taken.filter((time) => Date.now() - time < 1000);
    if (taken.length === mostCalls) {
      requests.push({ operation, input, isThrottled: true });
      throw new ServiceError('ThrottlingException', 'Rate exceeded.', 429);
    }
    taken.push(Date.now());
    requests.push({ operation, input });
    const [, accessKeyId] = /Credential=([^/]+)\//.exec(String(request.headers.authorization)) ?? [];
    if (accessKeyId !== credentials.accessKeyId) throw new ServiceError('UnknownAccessKeyException', 'The access key is not known.', 403);
    const fault = faults[operation];
    if (fault === 'silence') return new Promise<never>(() => {});
    if (fault) throw fault;
    const run = operations[operation];
    if (!run) throw new ServiceError('NotSimulatedException', `${operation} is not simulated.`, 400);
    const output = cut(run(input as never) as Values, input, pagers[operation]);
    return pick(document, document.operations[operation]?.output, output, clock.ahead);
  }

  const server = createServer((request, response) => {
    const send = (status: number, body: unknown) =>
      response
        .writeHead(status, { 'content-type': 'application/json', date: new Date(Date.now() + clock.ahead).toUTCString() })
        .end(JSON.stringify(body, withoutEmptyLists));
    answer(request).then(
      (output) => send(200, output),
      (error) => send(statusOf(error) ?? 500, { code: error.name, message: error.message }),
    );
  });
  return {
    endpoint: new URL(`http://${await open(server)}`),
    credentials,
    state,
    requests,
    faults,
    clock,
    async close() {
      const closed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      await closed;
    },
  };
}

/** Calls that concern jobs name their operation in a header, the others by method and path. */
function readCall({ method, url = '', headers }: IncomingMessage, body: string) {
  const given = body ? JSON.parse(body) : {};
  const [prefix, target = ''] = String(headers['x-brenn-target']).split('.');
  if (prefix === documents.jobs.metadata.targetPrefix) return { document: documents.jobs, operation: target, input: given };

  const { pathname, searchParams } = new URL(url, 'http://vendor');
  for (const [operation, { http }] of Object.entries(documents.remote.operations)) {
    const path = http?.requestUri.replace(/\{(\w+)\}/g, '(?<$1>[^/]+)');
    const match = method === (http?.method ?? 'POST') && new RegExp(`^${path}$`).exec(pathname);
    if (!match) continue;
    const labels = Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]);
    const query = { ...Object.fromEntries(searchParams), ...(searchParams.has('tagKeys') && { tagKeys: searchParams.getAll('tagKeys') }) };
    return { document: documents.remote, operation, input: { ...given, ...query, ...Object.fromEntries(labels) } };
  }
  throw new ServiceError('UnknownOperationException', `There is no operation at ${method} ${url}.`, 404);
}

/** Leaves of a list the page that was asked for. */
function cut(output: Values, input: Values, pager: Pager | undefined): Values {
  if (!pager) return output;
  const [list, token, limit] = [pager.result_key, pager.input_token, pager.limit_key].map(String) as [string, string, string];
  const entries = output[list] as unknown[];
  const start = Number(input[token] ?? 0);
  const end = start + Number(input[limit] ?? pageSize);
  return { ...output, [list]: entries.slice(start, end), [token]: end < entries.length ? String(end) : undefined };
}

/** Leaves of a value what the interface names, as it stands in JSON. `ahead`: by how many milliseconds its times are later. */
function pick(document: ModelDocument, use: ShapeNode | undefined, value: unknown, ahead: number): unknown {
  const { members, member } = resolve(document, use);
  if (value instanceof Date) return (value.getTime() + ahead) / 1000;
  if (Array.isArray(value)) return value.map((item) => pick(document, member, item, ahead));
  if (!members || !value) return value;
  return Object.fromEntries(Object.entries(members).map(([name, part]) => [name, pick(document, part, (value as Values)[name], ahead)]));
}
