/*
 * Drives the telemetry client against a local HTTP server that notes what arrives and replies with
 * what the test has put into `answer`. Most tests compare the noted request or the error that the
 * caller gets; others look at the order of the stack or replace the handler through an extension.
 * Server, settings and notes are made anew before each test.
 */
import { createServer, type IncomingMessage, type Server } from 'node:http';
import { text } from 'node:stream/consumers';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { serialisationPlugin } from '../../service-client/runtime/middleware/serialisation-plugin.ts';
import { open } from '../../test/service.ts';
import { OndriTelemetry } from './client.ts';
import type { TelemetrySettings } from './configure.ts';
import { InvalidInputException, OndriTelemetryServiceException } from './exceptions.ts';

let server: Server;
let settings: TelemetrySettings;
let received: { readonly request: IncomingMessage; readonly body: string }[];
/**
 * A test sets this before its call. Left empty, it makes the server reply with status 200 and no
 * body.
 */
let answer: { readonly status?: number; readonly headers?: Record<string, string>; readonly body?: string };
beforeEach(async () => {
  received = [];
  answer = {};
  server = createServer(async (request, response) => {
    // The body is read to its end before the reply, so a call that has settled has its whole
    // request noted.
    received.push({ request, body: await text(request) });
    response.writeHead(answer.status ?? 200, answer.headers).end(answer.body);
  });
  settings = {
    endpoint: `http://${await open(server)}`,
    region: 'us-west-2',
    credentials: { accessKeyId: 'KEY', secretAccessKey: 'secret' },
  };
});
afterEach(() => server.close());

test('metrics are sent as the service takes them: members in order, nothing else', async () => {
  // The members are out of order on purpose, `user` is none that the service knows, and `os` is
  // present without a value. None of this may show in the body.
  const record = {
    osVersion: '6.1',
    module: 'Virra',
    os: undefined,
    user: 'jane',
    metricData: { value: Number.NaN, unit: 'Count', epochTimeStamp: 5, user: 'jane' },
    brennProduct: 'BRENN Tessary',
  } as const;
  const client = new OndriTelemetry(settings);
  await client.postMetrics({ signature: 'sealed', releaseVersion: '1.2.3', postMetricsRequestList: [record, null, { os: 'linux' }] });
  const [{ request, body } = {} as never] = received;
  expect(`${request.method} ${request.url}`).toBe('POST /postMetrics');
  expect(request.headers).toMatchObject({ 'content-type': 'application/json', signature: 'sealed', releaseversion: '1.2.3' });
  expect(request.headers['user-agent']).toContain('brenn-tessary/0.0.1');
  // In the signature's scope the region comes before the name of the service, so this shows both
  // as they were signed.
  expect(request.headers.authorization).toContain('/us-west-2/ondritelemetrytovask/');
  // JSON has no NaN and `JSON.stringify` would write `null`, so the number travels as the string
  // "NaN". The `null` in the list is dropped altogether.
  const data = '{"epochTimeStamp":5,"unit":"Count","value":"NaN"}';
  const written = `{"brennProduct":"BRENN Tessary","metricData":${data},"module":"Virra","osVersion":"6.1"}`;
  expect(body).toBe(`{"postMetricsRequestList":[${written},{"os":"linux"}]}`);
});

test('what is not given is not sent', async () => {
  await new OndriTelemetry(settings).postErrorReport({});
  const [{ request, body } = {} as never] = received;
  expect(`${request.url} ${body}`).toBe('/postErrorReport {}');
  expect(request.headers).not.toHaveProperty('signature');
  expect(request.headers).not.toHaveProperty('releaseversion');
});

// The first code loses what stands before its `#`. A code without a class of its own keeps its
// name on the general class, and a body that is no JSON leaves only the name of that class.
test.each([
  ['{"code":"com.quellon.ondritelemetry#InvalidInputException","message":"No."}', InvalidInputException, 'InvalidInputException'],
  ['{"code":"InvalidInputException"}', InvalidInputException, 'InvalidInputException'],
  ['{"code":"ForbiddenException"}', OndriTelemetryServiceException, 'ForbiddenException'],
  ['<html>', OndriTelemetryServiceException, 'OndriTelemetryServiceException'],
])('the refusal %s is an error of its class', async (body, Exception, name) => {
  // Two headers carry a request id, and `two` is expected to win over `one`.
  answer = { status: 400, body, headers: { 'x-qel-request-id': 'one', 'x-qeln-requestid': 'two', 'x-qel-id-2': 'three' } };
  const error = await new OndriTelemetry(settings).postMetrics({}).catch((reason) => reason);
  // Comparing constructors demands the exact class, where `instanceof` would also let a subclass
  // pass.
  expect(error.constructor).toBe(Exception);
  expect(error).toMatchObject({ name, $metadata: { httpStatusCode: 400, requestId: 'two', extendedRequestId: 'three', attempts: 1 } });
});

test('a session token that the service repeats is in no error', async () => {
  // The token stands in the code as well as in the message, as the code becomes the error's name
  // and would carry it along.
  answer = { status: 403, body: '{"code":"Over: token-4711","message":"token-4711 is over."}' };
  const credentials = { accessKeyId: 'KEY', secretAccessKey: 'secret', sessionToken: 'token-4711' };
  const call = new OndriTelemetry({ ...settings, credentials }).postMetrics({});
  await expect(call).rejects.toMatchObject({ name: 'Over: ***', message: '*** is over.' });
});

test('a call without a region is not sent', async () => {
  const client = new OndriTelemetry({ ...settings, region: async () => '' });
  await expect(client.postMetrics({})).rejects.toThrow('expected `region` to be configured for `brenn.auth#sigv4`');
  // The region is checked while the authentication is chosen, ahead of the handler, so the server
  // hears nothing.
  expect(received).toEqual([]);
});

test('a call passes the stations in their order', () => {
  // `send` adds this plugin for each call, so the client's own stack lacks it. The functions are
  // never run, as the stack is only listed.
  const stack = new OndriTelemetry(settings).middlewareStack.with(serialisationPlugin(vi.fn(), vi.fn()));
  const names = stack.list().map(({ name }) => name);
  expect(names).toEqual(['httpAuthSchemeMiddleware', 'serialiser', 'retryMiddleware', 'deserialiser', 'signing', 'userAgent']);
});

test('an extension changes where and as whom the client calls', async () => {
  // The endpoint is left out, since a fixed one would hide that the host follows the region.
  const { endpoint, ...others } = settings;
  const sent: string[] = [];
  const client = new OndriTelemetry({
    ...others,
    useFipsEndpoint: true,
    extensions: [
      {
        configure(configuration) {
          configuration.setRegion(async () => 'eu-west-1');
          // Throwing here ends the call with its request complete and signed, and nothing goes out
          // to the network.
          configuration.setHttpHandler(async ({ url, headers }) => {
            sent.push(`${url.host} ${headers.authorization}`);
            throw new Error('far enough');
          });
        },
      },
    ],
  });
  await expect(client.postMetrics({})).rejects.toThrow('far enough');
  // The region set by the extension must appear twice: in the host and in the scope of the
  // signature.
  expect(sent[0]).toMatch(/^ondritelemetry-fips\.eu-west-1\..*\/eu-west-1\/ondritelemetrytovask\//);
});

test('an ended client ends its calls', async () => {
  // Without a listener the server accepts the request and never answers, so only `destroy` can end
  // the call.
  server.removeAllListeners('request');
  const client = new OndriTelemetry(settings);
  const call = client.postMetrics({});
  // The delay lets the call get under way first.
  setTimeout(() => client.destroy(), 50);
  await expect(call).rejects.toMatchObject({ name: 'AbortError' });
});
