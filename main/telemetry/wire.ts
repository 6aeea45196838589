import { ServiceError } from '../../service-client/runtime/errors.ts';
import { type HttpAnswer, type HttpRequest, readBytes } from '../../service-client/runtime/http.ts';
import { assignMembers, pickMembers } from '../../service-client/runtime/members.ts';
import type { CallContext } from '../../service-client/runtime/middleware/stack.ts';
import { readRefusal } from '../../service-client/runtime/protocols/refusal.ts';
import { isPresent, isRecord } from '../../service-client/runtime/record.ts';
import { withoutSecrets } from '../../service-client/runtime/sensitive.ts';
import { InvalidInputException, OndriTelemetryServiceException } from './exceptions.ts';
import type { BRENNProduct, MetricName, Module, Unit } from './values.ts';

export interface MetricRecord {
  readonly brennProduct?: BRENNProduct;
  readonly brennProductVersion?: string;
  readonly metricData?: {
    /** Milliseconds since 1970. */
    readonly epochTimeStamp?: number;
    readonly identifier?: string;
    readonly metricName?: MetricName;
    readonly unit?: Unit;
    readonly value?: number;
  };
  readonly module?: Module;
  readonly os?: string;
  readonly osVersion?: string;
}

interface ReportInput {
  readonly signature?: string | undefined;
  readonly releaseVersion?: string | undefined;
}

export interface PostMetricsInput extends ReportInput {
  readonly postMetricsRequestList?: readonly (MetricRecord | null | undefined)[] | undefined;
}

export interface PostErrorReportInput extends ReportInput {
  readonly postErrorReportRequestList?: readonly unknown[] | undefined;
}

export function buildPost(path: string, endpoint: URL, { signature, releaseVersion }: ReportInput, body: string): HttpRequest {
  const headers = { 'content-type': 'application/json', signature, releaseversion: releaseVersion };
  const url = new URL(`${endpoint.href.replace(/\/$/, '')}${path}`);
  return { url, method: 'POST', headers: assignMembers({}, isPresent, headers), body };
}

export const writeMetrics = (input: PostMetricsInput): string =>
  JSON.stringify(pickMembers(input, { postMetricsRequestList: (list: unknown[]) => list.filter(isPresent).map(writeRecord) }));

const writeRecord = (record: object) =>
  pickMembers(record, {
    brennProduct: [],
    brennProductVersion: [],
    metricData: (data: object) => pickMembers(data, { epochTimeStamp: [], identifier: [], metricName: [], unit: [], value: writeNumber }),
    module: [],
    os: [],
    osVersion: [],
  });

export const writeErrorReports = (input: PostErrorReportInput): string =>
  JSON.stringify(pickMembers(input, { postErrorReportRequestList: prepareForJson }));

/** JSON has no form for a few numbers: they go as texts. */
const writeNumber = (value: number) => (Number.isFinite(value) ? value : String(value));

function prepareForJson(value: unknown): unknown {
  if (typeof value === 'number') return writeNumber(value);
  if (Array.isArray(value)) return value.filter(isPresent).map(prepareForJson);
  if (!isRecord(value)) return value;
  return pickMembers(value, Object.fromEntries(Object.keys(value).map((name) => [name, prepareForJson])));
}

/** An answer has no members of its own. */
export async function readAnswer(answer: HttpAnswer, { secrets = new Set() }: CallContext): Promise<object> {
  if (answer.status >= 300) throw await readError(answer, secrets);
  await readBytes(answer);
  return {};
}

async function readError(answer: HttpAnswer, secrets: Iterable<string>): Promise<Error> {
  const error = await readRefusal(answer).catch((reason: Error) => reason);
  const code = error instanceof ServiceError ? withoutSecrets(error.name, secrets, { onlyWords: true }) : 'OndriTelemetryServiceException';
  const Exception = code === 'InvalidInputException' ? InvalidInputException : OndriTelemetryServiceException;
  return new Exception(code, withoutSecrets(error.message, secrets), answer.status);
}
