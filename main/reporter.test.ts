import { generateKeyPairSync, verify } from 'node:crypto';
import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as device from '../service-client/models/device.ts';
import { type Client, call } from '../service-client/runtime/client.ts';
import { ConnectionError } from '../service-client/runtime/errors.ts';
import { documentsOf } from '../test/service.ts';
import { startReporter } from './reporter.ts';
import { MetricName, Unit } from './telemetry/values.ts';

const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});

const log = vi.fn();

let server: Server;
let received: { readonly request: IncomingMessage; readonly body: string }[];
let status: number;
let endpoint: string;
beforeEach(async () => {
  received = [];
  status = 200;
  server = createServer(async (request, response) => {
    received.push({ request, body: await text(request) });
    if (status) response.writeHead(status).end();
  }).listen(0, '127.0.0.1');
  await once(server, 'listening');
  endpoint = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterEach(() => {
  log.mockReset();
  vi.useRealTimers();
  server.closeAllConnections();
  server.close();
});

const start = () =>
  startReporter({ key: privateKey, ENDPOINTS: { vantro: endpoint, virra: endpoint, veltrane: endpoint } }, log, {
    region: 'here',
    credentials: { accessKeyId: 'KEY', secretAccessKey: 'secret' },
  });

const metricsOf = (body: string) =>
  (JSON.parse(body).postMetricsRequestList ?? []).map(({ metricData }: { metricData: { metricName: string; value: number } }) => [
    metricData.metricName,
    metricData.value,
  ]);

test('the service can tell that a report comes from a release', async () => {
  const reporter = start();
  reporter.measure(MetricName.VIRRA_RUNTIME, Unit.SECONDS, 60);
  await reporter.close();
  const [{ request, body } = {} as never] = received;
  const { releaseversion, signature } = request.headers;
  expect(verify('sha256', Buffer.from(`${releaseversion}\n${body}`), publicKey, Buffer.from(String(signature), 'base64'))).toBe(true);
});

test('calls are counted by their outcome, and errors told without what they say', async () => {
  const reporter = start();
  for (const answered of [200, 204, 403, undefined]) reporter.countCall('device', answered);
  for (const answered of [200, 404, 503, 503, undefined]) reporter.countCall('service', answered);
  const wrong = () => new TypeError('secret-4711', { cause: new Error('secret-4712') });
  for (const _time of [1, 2]) reporter.noteError(wrong());
  await reporter.close();
  const bodies = received.map(({ body }) => body);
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
  expect(errors).toMatchObject([{ name: 'TypeError', cause: { name: 'Error' } }]);
  expect(errors[0].stack[0]).toMatch(/^at wrong \(reporter\.test\.ts:\d+:\d+\)$/);
  expect(bodies.join()).not.toContain('secret');
});

test('what does not arrive is sent again, what is refused is not', async () => {
  vi.useFakeTimers({ toFake: ['setInterval'] });
  const reporter = start();
  const flush = async (answered: number, count: number) => {
    status = answered;
    vi.advanceTimersByTime(600_000);
    await vi.waitFor(() => expect(received).toHaveLength(count));
  };
  reporter.countCall('device', 200);
  await flush(501, 1);
  await vi.waitFor(() => expect(log).toHaveBeenCalledOnce());
  await flush(400, 2);
  reporter.countCall('device', 500);
  await flush(200, 3);
  await reporter.close();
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
  const reporter = start();
  reporter.countCall('device', 200);
  const started = performance.now();
  await reporter.close();
  expect(performance.now() - started).toBeLessThan(2500);
});

test('10,000 failed calls leave the memory where it was', async () => {
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc');
  const reporter = start();
  const client: Client = {
    documents: documentsOf(device),
    endpoint: new URL('https://192.0.2.10'),
    send: async () => {
      throw new ConnectionError('x'.repeat(1000));
    },
    onEnd: (answered) => reporter.countCall('device', answered),
    onFailure: (operation, _input, error) => reporter.noteError(new Error(operation, { cause: error })),
  };
  const fail = async (times: number) => {
    for (let count = 0; count < times; count += 500) {
      await Promise.allSettled(Array.from({ length: 500 }, () => call(client, 'DescribeDevice', {})));
    }
    collect();
    return process.memoryUsage().heapUsed;
  };
  const before = await fail(1000);
  expect((await fail(10_000)) - before).toBeLessThan(1_000_000);
});
