import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bodyOf, documentsOf } from '../../test/service.ts';
import { type Operation, operation, service, string, use } from '../definition/notation.ts';
import { type Client, call } from './client.ts';
import type { HttpRequest } from './http.ts';

const head = { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' } as const;
const addressed = { Endpoints: [{ Address: 'near.example', CachePeriodInMinutes: 5 }] };

let sent: HttpRequest[];
/** What the service answers when it is asked for addresses. */
let addresses: object | Promise<object>;
beforeEach(() => {
  sent = [];
  addresses = addressed;
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Calls an operation `Go` with the given flags. */
function clientOf(flags: Operation['flags'], endpoint: Client['endpoint'] = new URL('https://crate.example')): Client {
  const definition = service(head, {
    Go: operation({ Name: use(string, { contextParam: { name: 'Name' } }) }, {}, flags),
    DescribeEndpoints: operation({}, {}, { endpointoperation: true }),
  });
  return {
    documents: documentsOf({ model: definition }),
    endpoint,
    send: async (request) => {
      sent.push(request);
      const answer = request.headers['x-brenn-target'] === 'Crate.DescribeEndpoints' ? await addresses : {};
      return { status: 'code' in answer ? 403 : 200, headers: {}, body: bodyOf(JSON.stringify(answer)) };
    },
  };
}

const places = () => sent.map(({ url, headers }) => `${headers['x-brenn-target']?.slice(6)} at ${url.host}`);

test.each([
  ['crate.example', 'data-crate.example'],
  ['localhost:4566', 'localhost:4566'],
  ['192.0.2.1', '192.0.2.1'],
  ['[::1]:8080', '[::1]:8080'],
])('a prefix makes of the host %s %s', async (host, prefixed) => {
  await call(clientOf({ endpoint: { hostPrefix: 'data-' } }, new URL(`https://${host}`)), 'Go', {});
  expect(places()).toEqual([`Go at ${prefixed}`]);
});

test('the choice of an address knows the operation and its input', async () => {
  const choose = vi.fn(async () => ({ url: new URL('https://chosen.example'), region: 'here' }));
  await call(clientOf({ staticContextParams: { OperationType: { value: 'data' } } }, choose), 'Go', { Name: 'a' });
  expect(choose).toHaveBeenCalledWith(expect.anything(), { OperationType: 'data', Name: 'a' });
  expect(places()).toEqual(['Go at chosen.example']);
});

test('a service that names an address is asked again when its time is over', async () => {
  const client = clientOf({ endpointdiscovery: {} });
  await Promise.all([call(client, 'Go', {}), call(client, 'Go', {})]);
  vi.advanceTimersByTime(299_000);
  await call(client, 'Go', {});
  expect(places()).toEqual(['DescribeEndpoints at crate.example', 'Go at near.example', 'Go at near.example', 'Go at near.example']);
  vi.advanceTimersByTime(2000);
  await call(client, 'Go', {});
  expect(places().slice(4)).toEqual(['DescribeEndpoints at crate.example', 'Go at near.example']);
});

test('without an address the usual one serves, unless the operation needs one', async () => {
  addresses = { code: 'Forbidden', message: 'No.' };
  await call(clientOf({ endpointdiscovery: {} }), 'Go', {});
  expect(places()).toEqual(['DescribeEndpoints at crate.example', 'Go at crate.example']);
  const strict = clientOf({ endpointdiscovery: { required: true } });
  await expect(call(strict, 'Go', {})).rejects.toMatchObject({ name: 'Forbidden' });
  addresses = addressed;
  await call(strict, 'Go', {});
  expect(places().slice(2)).toEqual(['DescribeEndpoints at crate.example', 'DescribeEndpoints at crate.example', 'Go at near.example']);
});

test('a call waits for an address no longer than it may, and others get what comes', async () => {
  let answer = (_: object) => {};
  addresses = new Promise((resolve) => {
    answer = resolve;
  });
  const client = clientOf({ endpointdiscovery: { required: true } });
  const patient = call(client, 'Go', {});
  const hasty = expect(call(client, 'Go', {}, { timeout: 1000 })).rejects.toThrow('did not say where to send its calls within 1000 ms');
  await vi.advanceTimersByTimeAsync(1000);
  await hasty;
  answer(addressed);
  await patient;
  await call(client, 'Go', {});
  expect(places()).toEqual(['DescribeEndpoints at crate.example', 'Go at near.example', 'Go at near.example']);
});
