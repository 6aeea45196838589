import { randomUUID, sign } from 'node:crypto';
import { platform, release } from 'node:os';
import type { Log } from '../bridge/log.ts';
import type { CredentialSource } from '../service-client/runtime/credentials/credentials.ts';
import { statusOf } from '../service-client/runtime/errors.ts';
import { prepareCalls } from '../service-client/runtime/services.ts';
import { traceOf } from './error-trace.ts';
import { readTelemetryRelease, releaseVersion, type TelemetryRelease } from './release.ts';
import { OndriTelemetry } from './telemetry/client.ts';
import { defaultProvider } from './telemetry/credentials/default-provider.ts';
import { InvalidInputException } from './telemetry/exceptions.ts';
import { BRENNProduct, MetricName, Module, Type, Unit } from './telemetry/values.ts';
import { type MetricRecord, writeErrorReports, writeMetrics } from './telemetry/wire.ts';

/** The name of a metric begins with that of its module. */
type ReportedMetric = Extract<MetricName, `${Module}-${string}`>;

/** Collects what the vendor is told of this run: numbers, and where in the code errors came from. */
export interface Reporter {
  /** Calls are counted by the HTTP status of their answer, if one came. */
  countDeviceCall(status: number | undefined): void;
  countServiceCall(status: number | undefined): void;
  noteError(error: unknown): void;
  measure(metric: ReportedMetric, unit: Unit, value: number): void;
  /** Sends what is left, if that is quick. */
  close(): Promise<void>;
}

const interval = 10 * 60_000;

/** Milliseconds by which the last reports may hold up the end of the application. */
const farewell = 2000;

/** While the service is out of reach, the oldest metrics give way, and no further errors are kept. */
const maxMetrics = 500;
const maxErrors = 50;

/** The first digit of a status. */
const familyOf = (status = 0) => Math.trunc(status / 100);

const serviceMetrics: { readonly [family: number]: ReportedMetric } = {
  1: MetricName.VELTRANE_CPSTATUS1XX,
  2: MetricName.VELTRANE_CPSTATUS2XX,
  3: MetricName.VELTRANE_CPSTATUS3XX,
  4: MetricName.VELTRANE_CPSTATUS4XX,
  5: MetricName.VELTRANE_CPSTATUS5XX,
};

const source = {
  brennProduct: BRENNProduct.BRENN_TESSARY,
  brennProductVersion: releaseVersion,
  os: platform(),
  osVersion: release(),
};

/**
 * The signature shows the telemetry service that a report comes from a released Tessary. What is signed is the release version
 * (the header "releaseversion"), a line feed and the request's body as it is sent, all in UTF-8. The signature is made with the
 * release's RSA key by RSASSA-PKCS1-v1_5 with SHA-256, and the header "signature" holds it in base64.
 */
const signatureOf = (body: string, key: string) => sign('sha256', Buffer.from(`${releaseVersion}\n${body}`), key).toString('base64');

interface ReporterOptions {
  /** The file of the telemetry settings. */
  readonly file: string;
  /** In place of the key that the file names. */
  readonly key: string | undefined;
  /** The folder of the service documents. */
  readonly documents: string;
  readonly log: Log;
}

/** Where telemetry is not set up, nothing is reported, and the log says so. */
export function openReporter({ file, key, documents, log }: ReporterOptions): Reporter {
  try {
    const telemetry = readTelemetryRelease(file, key);
    if (telemetry) {
      // Keys that only the network offers may be a stranger's. Here nobody is asked whether to use them.
      const environment = { ...process.env, BRENN_RUXEL_METADATA_DISABLED: 'true' };
      const { surroundings } = prepareCalls({ folder: documents, environment, onEnd: (status) => reporter.countServiceCall(status) });
      const reporter = startReporter(telemetry, log, defaultProvider({ surroundings }));
      return reporter;
    }
    log('Telemetry is off: no endpoints or no key are set');
  } catch (error) {
    log('Telemetry is off: its settings cannot be used', { error });
  }
  const ignore = () => {};
  return { measure: ignore, countDeviceCall: ignore, countServiceCall: ignore, noteError: ignore, close: async () => {} };
}

/** Collects what the vendor is told of this run, and sends it now and then. */
export function startReporter({ key, ENDPOINTS }: TelemetryRelease, log: Log, credentials: CredentialSource): Reporter {
  const counts = new Map<ReportedMetric, number>();
  const errors = new Map<string, object>();
  let metrics: MetricRecord[] = [];
  let hasFailed = false;

  const clientFor = (endpoint: string) => new OndriTelemetry({ endpoint, credentials });
  const clients = {
    [Module.VANTRO]: clientFor(ENDPOINTS.vantro),
    [Module.VIRRA]: clientFor(ENDPOINTS.virra),
    [Module.VELTRANE]: clientFor(ENDPOINTS.veltrane),
  };

  const count = (name: ReportedMetric) => counts.set(name, (counts.get(name) ?? 0) + 1);
  /** By its identifier, the service knows what came twice. */
  const stamp = () => ({ epochTimeStamp: Date.now(), identifier: randomUUID() });
  const measure = (metricName: ReportedMetric, unit: Unit, value: number) => {
    const module = metricName.split('-')[0] as Module;
    metrics = [...metrics, { ...source, metricData: { ...stamp(), metricName, unit, value }, module }].slice(-maxMetrics);
  };

  const signed = (body: string) => ({ releaseVersion, signature: signatureOf(body, key) });

  /** Tells whether a report need not be kept: the service has it, or does not want it. */
  async function isOver(report: Promise<unknown>, signal: AbortSignal): Promise<boolean> {
    try {
      await report;
      return true;
    } catch (error) {
      if (!hasFailed && !signal.aborted) {
        log('Telemetry cannot be sent now; this is said once', { error });
        hasFailed = true;
      }
      return error instanceof InvalidInputException || [400, 413].includes(Number(statusOf(error)));
    }
  }

  async function sendMetrics(module: Module, signal: AbortSignal) {
    const sent = metrics.filter((record) => record.module === module);
    if (sent.length === 0) return;
    const list = { postMetricsRequestList: sent };
    const report = clients[module].postMetrics({ ...list, ...signed(writeMetrics(list)) }, { signal });
    if (await isOver(report, signal)) metrics = metrics.filter((record) => !sent.includes(record));
  }

  async function sendErrors(signal: AbortSignal) {
    const sent = [...errors];
    if (sent.length === 0) return;
    const list = { postErrorReportRequestList: sent.map(([, report]) => report) };
    const report = clients[Module.VELTRANE].postErrorReport({ ...list, ...signed(writeErrorReports(list)) }, { signal });
    if (await isOver(report, signal)) for (const [trace] of sent) errors.delete(trace);
  }

  async function send(signal: AbortSignal) {
    for (const [name, number] of counts) measure(name, Unit.COUNT, number);
    counts.clear();
    await Promise.all([...Object.values(Module).map((module) => sendMetrics(module, signal)), sendErrors(signal)]);
  }

  const regular = new AbortController();
  let sending = Promise.resolve();
  /** Runs once there are credentials. They are looked for once, as the operator may be asked for them. */
  let timer: NodeJS.Timeout | undefined;
  credentials().then(
    () => {
      timer = setInterval(() => {
        sending = sending.then(() => send(regular.signal));
      }, interval).unref();
    },
    (error) => log('Telemetry is off: credentials for it, or a region, are not set up', { error }),
  );

  return {
    measure,
    countDeviceCall(status) {
      count(familyOf(status) === 2 ? MetricName.VELTRANE_KORRINEDGEAPISTATUS2XX : MetricName.VELTRANE_KORRINEDGEAPISTATUSERROR);
    },
    countServiceCall(status) {
      count(serviceMetrics[familyOf(status)] ?? MetricName.VELTRANE_CPSTATUSUNKNOWN);
    },
    noteError(error) {
      count(MetricName.VELTRANE_CLIENTSIDEERROR);
      const trace = traceOf(error);
      const id = JSON.stringify(trace);
      if (errors.size < maxErrors && !errors.has(id))
        errors.set(id, { ...source, ...stamp(), module: Module.VELTRANE, type: Type.ERROR, ...trace });
    },
    async close() {
      if (!timer) return;
      clearInterval(timer);
      // A report that waits for an answer is sent again with the last ones.
      regular.abort();
      await sending;
      await send(AbortSignal.timeout(farewell));
    },
  };
}
