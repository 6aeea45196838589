import { randomUUID, sign } from 'node:crypto';
import { platform, release } from 'node:os';
import { setTimeout as pause } from 'node:timers/promises';
import type { Log } from '../bridge/log.ts';
import type { Telemetry } from '../bridge/telemetry.ts';
import { classifyRetryFailure } from '../service-client/runtime/retry/classify.ts';
import { prepareCalls } from '../service-client/runtime/services.ts';
import { readSetting } from '../service-client/runtime/settings/read-setting.ts';
import { regionFileOptions, regionSelector } from '../service-client/runtime/settings/selectors.ts';
import { traceOf } from './error-trace.ts';
import { readTelemetryRelease, releaseVersion, type TelemetryRelease } from './release.ts';
import { OndriTelemetry } from './telemetry/client.ts';
import type { TelemetrySettings } from './telemetry/configuration.ts';
import { defaultProvider } from './telemetry/credentials/default-provider.ts';
import { OndriTelemetryServiceException } from './telemetry/exceptions.ts';
import { BRENNProduct, MetricName, Module, Type, Unit } from './telemetry/values.ts';
import { type MetricRecord, writeErrorReports, writeMetrics } from './telemetry/wire.ts';

export interface Reporter extends Telemetry {
  measure(metric: MetricName, unit: Unit, value: number): void;
  /** Sends what is left, if that is quick. */
  close(): Promise<void>;
}

const interval = 10 * 60_000;

/** Milliseconds by which the last reports may hold up the end of the application. */
const farewell = 2000;

/** While the service is out of reach, the oldest metrics give way, and no further errors are kept. */
const maxMetrics = 500;
const maxErrors = 50;

/** By the first digit of the status. */
const serviceMetrics: { readonly [family: number]: MetricName } = {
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
      const { surroundingsOf } = prepareCalls({ folder: documents });
      const surroundings = async () => surroundingsOf(await readSetting(regionSelector, process.env, regionFileOptions));
      return startReporter(telemetry, log, { credentials: defaultProvider({ surroundings }) });
    }
    log('Telemetry is off: no endpoints or no key are set');
  } catch (error) {
    log('Telemetry is off: its settings cannot be used', { error });
  }
  const ignore = () => {};
  return { measure: ignore, countCall: ignore, noteError: ignore, close: async () => {} };
}

/** Collects what the vendor is told of this run, and sends it now and then. */
export function startReporter({ key, ENDPOINTS }: TelemetryRelease, log: Log, settings: TelemetrySettings = {}): Reporter {
  const counts = new Map<MetricName, number>();
  const errors = new Map<string, object>();
  let metrics: MetricRecord[] = [];
  let hasFailed = false;

  const count = (name: MetricName) => counts.set(name, (counts.get(name) ?? 0) + 1);
  /** By its identifier, the service knows what came twice. */
  const stamp = () => ({ epochTimeStamp: Date.now(), identifier: randomUUID() });
  const measure = (metricName: MetricName, unit: Unit, value: number) => {
    // The name of a metric begins with that of its module.
    const module = metricName.split('-')[0] as Module;
    metrics = [...metrics, { ...source, metricData: { ...stamp(), metricName, unit, value }, module }].slice(-maxMetrics);
  };

  const clientOf = (module: Module) => new OndriTelemetry({ ...settings, endpoint: ENDPOINTS[module.toLowerCase() as Lowercase<Module>] });
  const proofOf = (body: string) => ({ releaseVersion, signature: signatureOf(body, key) });

  /** Tells whether a report need not be kept: the service has it, or does not want it. */
  async function isOver(report: Promise<unknown>): Promise<boolean> {
    try {
      await report;
      return true;
    } catch (error) {
      if (!hasFailed) log('Telemetry reports cannot be sent; this is said once', { error });
      hasFailed = true;
      return error instanceof OndriTelemetryServiceException && classifyRetryFailure(error) === 'CLIENT_ERROR';
    }
  }

  async function sendMetrics(module: Module) {
    const sent = metrics.filter((record) => record.module === module);
    if (sent.length === 0) return;
    const list = { postMetricsRequestList: sent };
    const report = clientOf(module).postMetrics({ ...list, ...proofOf(writeMetrics(list)) });
    if (await isOver(report)) metrics = metrics.filter((record) => !sent.includes(record));
  }

  async function sendErrors() {
    const sent = [...errors];
    if (sent.length === 0) return;
    const list = { postErrorReportRequestList: sent.map(([, report]) => report) };
    const report = clientOf(Module.VELTRANE).postErrorReport({ ...list, ...proofOf(writeErrorReports(list)) });
    if (await isOver(report)) for (const [trace] of sent) errors.delete(trace);
  }

  async function send() {
    for (const [name, number] of counts) measure(name, Unit.COUNT, number);
    counts.clear();
    await Promise.all([...Object.values(Module).map(sendMetrics), sendErrors()]);
  }

  let sending = Promise.resolve();
  const sendInTurn = () => {
    sending = sending.then(send);
    return sending;
  };
  const timer = setInterval(sendInTurn, interval).unref();

  return {
    measure,
    countCall(peer, status = 0) {
      const family = Math.trunc(status / 100);
      if (peer === 'device')
        count(family === 2 ? MetricName.VELTRANE_KORRINEDGEAPISTATUS2XX : MetricName.VELTRANE_KORRINEDGEAPISTATUSERROR);
      else count(serviceMetrics[family] ?? MetricName.VELTRANE_CPSTATUSUNKNOWN);
    },
    noteError(error) {
      count(MetricName.VELTRANE_CLIENTSIDEERROR);
      const trace = traceOf(error);
      const id = JSON.stringify(trace);
      if (errors.size < maxErrors && !errors.has(id))
        errors.set(id, { ...source, ...stamp(), module: Module.VELTRANE, type: Type.ERROR, ...trace });
    },
    async close() {
      clearInterval(timer);
      await Promise.race([sendInTurn(), pause(farewell)]);
    },
  };
}
