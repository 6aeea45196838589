/*
 * Tests the reporter against a real HTTP server on this computer, which keeps each request with
 * its body and answers with the status that the test has set. Most tests start a reporter with a
 * given key and credentials, feed it metrics or errors, and close it, which sends what is waiting;
 * then they look at what was received. The last one goes through openReporter instead, with
 * settings that must leave telemetry off, and reads the reason in the log.
 */
import { generateKeyPairSync, verify } from 'node:crypto';
import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as pause } from 'node:timers/promises';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as device from '../service-client/models/device.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import { ConnectionError } from '../service-client/runtime/errors.ts';
import { documentsOf, open } from '../test/service.ts';
import { openLog } from './log.ts';
import { openReporter, startReporter } from './reporter.ts';
import { MetricName, Unit } from './telemetry/values.ts';

/**
 * The reporter signs with the private key, and the test of the signature checks it with the public
 * one.
 */
const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});

const log = vi.fn();

let server: Server;
let received: { readonly request: IncomingMessage; readonly body: string }[];
/**
 * Zero leaves a request without an answer.
 */
let status: number;
let endpoint: string;
beforeEach(async () => {
  received = [];
  status = 200;
  server = createServer(async (request, response) => {
    // The body is read to its end before the answer goes out, so whoever has the answer finds the
    // whole request in the list.
    received.push({ request, body: await text(request) });
    if (status) response.writeHead(status).end();
  });
  endpoint = `http://${await open(server)}`;
  vi.stubEnv('BRENN_REGION', 'here');
});
afterEach(() => {
  log.mockReset();
  vi.useRealTimers();
  // Closing the server alone would leave a connection open whose request never got its answer.
  server.closeAllConnections();
  server.close();
});

/**
 * The three addresses differ only in their path, so the URL of a request tells the module. Fake
 * timers must be set before this is called, or the reporter's interval runs on the real clock.
 */
async function start() {
  const ENDPOINTS = { vantro: `${endpoint}/vantro`, virra: `${endpoint}/virra`, veltrane: `${endpoint}/veltrane` };
  const reporter = startReporter({ key: privateKey, ENDPOINTS }, log, async () => ({ accessKeyId: 'KEY', secretAccessKey: 'secret' }));
  await pause(0);
  return reporter;
}

const endpoints = { vantro: 'https://vantro.test', virra: 'https://virra.test', veltrane: 'https://veltrane.test' };

/**
 * Gives pairs of name and value, and an empty list for a body without metrics, such as that of an
 * error report.
 */
const metricsOf = (body: string) =>
  (JSON.parse(body).postMetricsRequestList ?? []).map(({ metricData }: { metricData: { metricName: string; value: number } }) => [
    metricData.metricName,
    metricData.value,
  ]);

test('the service can tell that a report comes from a release', async () => {
  const reporter = await start();
  reporter.measure(MetricName.VIRRA_RUNTIME, Unit.SECONDS, 60);
  await reporter.close();
  const [{ request, body } = {} as never] = received;
  const { releaseversion, signature } = request.headers;
  // The signature covers the version in the header, a line break and the exact body, so a change
  // to any of them on the way would break it.
  expect(verify('sha256', Buffer.from(`${releaseversion}\n${body}`), publicKey, Buffer.from(String(signature), 'base64'))).toBe(true);
});

test('reports go to the service of their module, and only so many are kept', async () => {
  const reporter = await start();
  for (let value = 1; value <= 600; value++) reporter.measure(MetricName.VANTRO_STARTTIME, Unit.MILLISECONDS, value);
  reporter.countDeviceCall(200);
  await reporter.close();
  // Of 601 entries 500 are left, counted over all modules together: 499 and 1. The device call
  // came last and is still there, so it is older entries that give way.
  expect(received.map(({ request, body }) => [request.url, metricsOf(body).length]).sort()).toEqual([
    ['/vantro/postMetrics', 499],
    ['/veltrane/postMetrics', 1],
  ]);
});

test('calls are counted by their outcome, and errors told without what they say', async () => {
  const reporter = await start();
  for (const answered of [200, 204, 403, undefined]) reporter.countDeviceCall(answered);
  for (const answered of [200, 404, 503, 503, undefined]) reporter.countServiceCall(answered);
  // The second line of the message looks like a frame of the stack. It must not pass for one and
  // get into the report.
  const wrong = () => new TypeError('secret-4711\n    at secret (secret.ts:1:1)', { cause: new Error('secret-4712') });
  for (const _time of [1, 2]) reporter.noteError(wrong());
  await reporter.close();
  const bodies = received.map(({ body }) => body);
  // Entries of the same name would overwrite one another here, so a count of 2 shows that it was
  // summed up in one entry and not sent as two of 1.
  expect(Object.fromEntries(bodies.flatMap(metricsOf))).toEqual({
    'Veltrane-KorrinEdgeAPIStatus2xx': 2,
    'Veltrane-KorrinEdgeAPIStatusError': 2,
    'Veltrane-CPStatus2xx': 1,
    'Veltrane-CPStatus4xx': 1,
    'Veltrane-CPStatus5xx': 2,
    'Veltrane-CPStatusUnknown': 1,
    'Veltrane-ClientSideError': 2,
  });
  const { postErrorReportRequestList: errors } = JSON.parse(bodies.find((body) => body.includes('postError')) ?? '{}');
  // The same error was noted twice. It is counted twice above, but its report is sent once.
  expect(errors).toMatchObject([{ name: 'TypeError', cause: { name: 'Error' } }]);
  expect(errors[0].stack[0]).toMatch(/^at wrong \(reporter\.test\.ts:\d+:\d+\)$/);
  expect(bodies.join()).not.toContain('secret');
});

test('what does not arrive is sent again, what is refused is not', async () => {
  // Only the interval is faked: it starts the sending, while the requests and the pause in start
  // need real time.
  vi.useFakeTimers({ toFake: ['setInterval'] });
  const reporter = await start();
  const flush = async (answered: number, count: number) => {
    status = answered;
    vi.advanceTimersByTime(600_000);
    await vi.waitFor(() => expect(received).toHaveLength(count));
  };
  reporter.countDeviceCall(200);
  await flush(501, 1);
  // The server has the request before the reporter has the answer. Waiting for the log makes sure
  // that the failure is dealt with before the next round.
  await vi.waitFor(() => expect(log).toHaveBeenCalledOnce());
  await flush(400, 2);
  reporter.countDeviceCall(500);
  await flush(200, 3);
  await reporter.close();
  // The 501 brings the first metric a second time. The 400 ends that, so the third request holds
  // only what was counted after it.
  expect(received.map(({ body }) => metricsOf(body).flat())).toEqual([
    ['Veltrane-KorrinEdgeAPIStatus2xx', 1],
    ['Veltrane-KorrinEdgeAPIStatus2xx', 1],
    ['Veltrane-KorrinEdgeAPIStatusError', 1],
  ]);
  expect(received[0]?.body).toBe(received[1]?.body);
  expect(log).toHaveBeenCalledOnce();
});

test('a silent service does not hold up the end for long', async () => {
  status = 0;
  const reporter = await start();
  reporter.countDeviceCall(200);
  const started = performance.now();
  await reporter.close();
  // A call by itself waits for half a minute.
  expect(performance.now() - started).toBeLessThan(10_000);
});

test('10,000 failed calls leave the memory where it was', async () => {
  // The flag works only for contexts made after it is set, so gc is taken from a new one.
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc');
  const reporter = await start();
  const client: Client = {
    documents: documentsOf(device),
    endpoint: new URL('https://192.0.2.10'),
    // Each call fails without any network, with an error of its own.
    send: async () => {
      throw new ConnectionError('x'.repeat(1000));
    },
    onEnd: reporter.countDeviceCall,
    onFailure: (operation, _input, error) => reporter.noteError(new Error(operation, { cause: error })),
  };
  const fail = async (times: number) => {
    for (let count = 0; count < times; count += 500) {
      // All these calls reject, which allSettled takes without throwing. The rounds of 500 limit
      // how many are under way at once.
      await Promise.allSettled(Array.from({ length: 500 }, () => call(client, 'DescribeDevice', {})));
    }
    collect();
    return process.memoryUsage().heapUsed;
  };
  // The first thousand calls load and fill what stays in any case, so that it does not count as
  // growth. After that, 100 bytes left behind by each of the 10,000 calls would already reach the
  // limit.
  const before = await fail(1000);
  expect((await fail(10_000)) - before).toBeLessThan(1_000_000);
});

// Each row gives its name, the settings and key, and a piece of the expected reason. Settings
// given as a string are written as they stand, which makes them invalid JSON. The rows follow the
// order of the checks: file and key, JSON, addresses, key file, form of the key, and last the
// credentials, which only a valid release gets to.
test.each<[string, { readonly settings?: object | string; readonly key?: string }, string]>([
  ['no settings', {}, 'no endpoints or no key'],
  ['no key', { settings: { endpoints } }, 'no endpoints or no key'],
  ['damaged settings', { settings: 'secret-4711' }, 'holds no JSON'],
  ['plain HTTP', { settings: { endpoints: { ...endpoints, virra: 'http://virra.test' } }, key: privateKey }, 'endpoints'],
  ['a key in the place of its file', { settings: { endpoints, keyFile: 'secret-4711' } }, 'keyFile'],
  ['another key', { settings: { endpoints }, key: 'secret-4711' }, 'no private key'],
  ['no credentials', { settings: { endpoints }, key: privateKey }, 'has no BRENN_ACCESS_KEY_ID'],
])('with %s telemetry is off, and the log says why, but no secret', async (_, { settings, key }, reason) => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-reporter-'));
  // An empty home folder keeps credentials of whoever runs the test out of it. The metadata
  // address leads to the test's server, where a question for credentials would be seen.
  vi.stubEnv('HOME', folder);
  vi.stubEnv('BRENN_RUXEL_METADATA_ENDPOINT', endpoint);
  const file = join(folder, 'ondri.config.json');
  if (settings) writeFileSync(file, typeof settings === 'string' ? settings : JSON.stringify(settings));
  openReporter({ file, key, documents: folder, log: openLog(folder) });
  // The reason is logged some time after openReporter returns, so this tries again until there is
  // a log file.
  const [name = ''] = await vi.waitFor(() => {
    const names = readdirSync(folder).filter((found) => found.endsWith('.log'));
    return names.length > 0 ? names : Promise.reject(new Error('Nothing is logged.'));
  });
  const text = readFileSync(join(folder, name), 'utf8');
  expect(text).toContain('Telemetry is off');
  expect(text).toContain(reason);
  // The rows with a wrong value put this word into the settings, the file name or the key, so an
  // error that quotes its input fails here.
  expect(text).not.toContain('secret');
  expect(received, 'questions for keys of the network').toEqual([]);
});
