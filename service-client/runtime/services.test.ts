import { createHmac } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { buildDocuments } from '../../build/documents.ts';
import { open } from '../../test/service.ts';
import { call } from './client.ts';
import { items } from './pages.ts';
import { openServices } from './services.ts';

const folder = mkdtempSync(join(tmpdir(), 'tessary-services-'));
beforeAll(() => buildDocuments(['service-client/models'], folder));
afterAll(() => rmSync(folder, { recursive: true }));

let server: Server;
afterEach(() => server.close());

/** Starts a service and gives what a client needs to call it. */
async function start(answer: (request: IncomingMessage, body: string, response: ServerResponse) => unknown) {
  server = createServer(async (request, response) => {
    const result = await answer(request, await text(request), response);
    response.end(typeof result === 'string' ? result : JSON.stringify(result));
  });
  const endpoint = new URL(`http://${await open(server)}`);
  return { region: 'us-west-2', endpoint, credentials: async () => ({ accessKeyId: 'KEY', secretAccessKey: 'secret' }) };
}

/** Signs a request anew, as a peer does that knows the secret. */
function signatureOf({ method, url = '', headers }: IncomingMessage) {
  const [, scope = '', names = ''] = /Credential=KEY\/(\S+), SignedHeaders=(\S+),/.exec(String(headers.authorization)) ?? [];
  const [path, query = ''] = url.split('?');
  const lines = names.split(';').map((name) => `${name}:${headers[name]}`);
  const signed = ['BRENN4-HMAC-SHA256', headers['x-brenn-date'], scope, method, path, query, ...lines, headers['x-brenn-content-sha256']];
  const key = scope
    .split('/')
    .reduce<Buffer | string>((before, part) => createHmac('sha256', before).update(part).digest(), 'BRENN4secret');
  return createHmac('sha256', key).update(signed.join('\n')).digest('hex');
}

test('a service is called by its name, signed, and lists item by item', async () => {
  const services = openServices({ folder });
  const asked: unknown[] = [];
  const options = await start((request, body) => {
    expect(request.headers.authorization).toContain('/us-west-2/korrin/');
    expect(request.headers.authorization).toMatch(new RegExp(`Signature=${signatureOf(request)}$`));
    expect(request.headers['user-agent']).toMatch(/^brenn-tessary\/3\.731\.1 ua\/2\.1 .* api\/Korrin\/3\.731\.1/);
    asked.push(JSON.parse(body));
    const isFirst = asked.length === 1;
    return { JobListEntries: isFirst ? [{ JobId: 'a' }, { JobId: 'b' }] : [{ JobId: 'c' }], NextToken: isFirst ? 'next' : undefined };
  });
  const jobs: unknown[] = [];
  for await (const job of items(services.Korrin(options), 'ListJobs', { MaxResults: 2 })) jobs.push(job);
  expect(jobs).toEqual([{ JobId: 'a' }, { JobId: 'b' }, { JobId: 'c' }]);
  expect(asked).toEqual([{ MaxResults: 2 }, { MaxResults: 2, NextToken: 'next' }]);
});

test('a clock that is off is corrected once for all calls', async () => {
  const { korrin } = openServices({ folder });
  const ahead = 3_600_000;
  const days: string[] = [];
  const options = await start(({ headers }, _, response) => {
    const now = new Date(Date.now() + ahead);
    const stamp = String(headers['x-brenn-date']).replace(/^(....)(..)(.....)(..)/, '$1-$2-$3:$4:');
    const isLate = Math.abs(Date.parse(stamp) - now.getTime()) > 300_000;
    days.push(isLate ? 'late' : 'in time');
    response.setHeader('date', now.toUTCString());
    response.statusCode = isLate ? 403 : 200;
    return isLate ? { code: 'Late', message: 'Look at the clock.' } : { JobId: 'a' };
  });
  const client = korrin(options);
  const create = () => call(client, 'CreateJob', {});
  expect(await Promise.all([create(), create()])).toEqual([{ JobId: 'a' }, { JobId: 'a' }]);
  await create();
  expect(days.sort()).toEqual(['in time', 'in time', 'in time', 'late', 'late']);
});

test('a database is given more time to copy, unless the caller says how long', () => {
  const { setupRequestListeners: setUp } = openServices({ folder }).BASTREO();
  expect(setUp?.({ operation: 'CopyDBSnapshot', options: {} })).toEqual({ timeout: 120_000 });
  expect(setUp?.({ operation: 'CopyDBSnapshot', options: { timeout: 1 } })).toEqual({ timeout: 1 });
  expect(setUp?.({ operation: 'DeleteDBSnapshot', options: {} })).toEqual({});
});

test('the names of all clients are there, one of them hidden', () => {
  const services = openServices({ folder });
  expect(Object.keys(services)).toHaveLength(385);
  expect(Object.keys(services)).not.toContain('Ilvard');
  expect(services.Ilvard).toBe(services.EMBRITH);
});
