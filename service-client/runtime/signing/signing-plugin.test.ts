/*
 * Makes whole calls through the client to a service that exists only in memory, and checks the
 * proof that a request carries and what a refusal sets off. `start` builds the client and records
 * each request before answering it; its `go` makes one call and tells the authorization header
 * that was sent last. The status and date given to `start` decide whether the plugin blames the
 * credentials or the clock.
 */
import { expect, test, vi } from 'vitest';
import { bodyOf, documentsOf } from '../../../test/service.ts';
import { operation, service, stream } from '../../definition/notation.ts';
import { call } from '../client.ts';
import type { HttpRequest } from '../http.ts';

const head = { protocol: 'json', apiVersion: '2020-01-02', jsonVersion: '1.1', targetPrefix: 'Crate', endpointPrefix: 'crate' } as const;

/** A client of a service with one operation, and what it sent. */
function start({
  metadata = {},
  flags = {},
  token = undefined as (() => Promise<string>) | undefined,
  status = 200,
  date = new Date(),
} = {}) {
  const sent: HttpRequest[] = [];
  const keys = { accessKeyId: 'KEY', secretAccessKey: 'secret' };
  // Gives a new object for each call: `sign` keeps its signing keys by credentials object, so a
  // shared one would go on signing with the old secret after `keys` was changed.
  const credentials = Object.assign(async () => ({ ...keys }), { forget: vi.fn() });
  const client = {
    documents: documentsOf({ model: service({ ...head, ...metadata }, { Go: operation({ File: stream }, {}, flags) }) }),
    endpoint: async () => ({ url: new URL('https://crate.example'), region: 'here' }),
    identity: { credentials, token, clock: { ahead: 0 } },
    logger: { warn() {} },
    send: async (request: HttpRequest) => {
      sent.push(request);
      // The refusal repeats the authorization header, so an error made from it would show the
      // token if nothing masked it.
      const refusal = JSON.stringify({ code: 'Refused', message: request.headers.authorization });
      return { status, headers: { date: date.toUTCString() }, body: bodyOf(status === 200 ? '{}' : refusal) };
    },
  };
  const go = async () => {
    // A refused call rejects, but what counts here is what was sent. Without an authorization
    // header the result is the text `undefined`, which the table below expects.
    await call(client, 'Go', { File: bodyOf('text') }).catch(() => {});
    return String(sent.at(-1)?.headers.authorization);
  };
  return { client, keys, credentials, sent, go };
}

test.each([
  ['under its signing name', { metadata: { signingName: 'boxes' } }, '/here/boxes/brenn4_request'],
  ['under its endpoint prefix', {}, '/here/crate/brenn4_request'],
  ['with a token', { metadata: { signatureVersion: 'bearer' }, token: async () => 'token-1' }, 'Bearer token-1'],
  ['by nothing where it asks for none', { flags: { authtype: 'none' } }, 'undefined'],
  ['by nothing where the service knows no signatures', { metadata: { signatureVersion: null } }, 'undefined'],
])('a call is signed %s', async (_, circumstances, authorization) => {
  expect(await start(circumstances).go()).toContain(authorization);
});

test('a service that takes a token is not called without one', async () => {
  const { client, sent } = start({ metadata: { signatureVersion: 'bearer' } });
  await expect(call(client, 'Go', {})).rejects.toThrow('takes a token');
  expect(sent).toEqual([]);
});

test('a token that the service repeats is in no error', async () => {
  const { client } = start({ metadata: { signatureVersion: 'bearer' }, token: async () => 'token-4711', status: 400 });
  await expect(call(client, 'Go', {})).rejects.toThrow(/^Bearer \*\*\*$/);
});

test('a body is left out of the signature where the operation says so', async () => {
  const { client, sent } = start({ flags: { authtype: 'v4-unsigned-body' } });
  await call(client, 'Go', { File: Buffer.from('text') });
  expect(sent[0]?.headers['x-brenn-content-sha256']).toBe('UNSIGNED-PAYLOAD');
});

test('other keys make another signature', async () => {
  const { keys, go } = start();
  const first = await go();
  keys.secretAccessKey = 'another secret';
  expect(await go()).not.toBe(first);
});

// Services that take JSON say with a 400 that a key has expired.
test.each([400, 401, 403])('credentials refused with the status %i are looked for anew', async (status) => {
  // The answer carries the present time by default, so the clock counts as right and the refusal
  // is put down to the credentials.
  const { credentials, go } = start({ status });
  await go();
  expect(credentials.forget).toHaveBeenCalledExactlyOnceWith(status);
});

test('credentials that do not come count as time of the call', async () => {
  const { client, sent } = start();
  // This promise never settles, so only the timeout of the call can end the wait, and that before
  // anything is sent.
  const identity = { ...client.identity, credentials: () => new Promise<never>(() => {}) };
  await expect(call({ ...client, identity }, 'Go', {}, { timeout: 20 })).rejects.toThrow('No credentials came within 20 ms.');
  expect(sent).toEqual([]);
});

test('a stream is not sent again when the clock was off, but the next call is in time', async () => {
  // An hour is far beyond the tolerance of 60,000 ms, so the refusal is put down to the clock and
  // the credentials are not forgotten. `go` sends `File` as a stream, so the plugin returns the
  // refusal instead of trying again.
  const date = new Date(Date.now() + 3_600_000);
  const { client, sent, credentials, go } = start({ status: 403, date });
  await go();
  expect(sent).toHaveLength(1);
  expect(credentials.forget).not.toHaveBeenCalled();
  // The date header tells whole seconds, so the measured lead can fall short by almost a second,
  // and the call itself takes some time too.
  expect(Math.abs(client.identity.clock.ahead - 3_600_000)).toBeLessThan(2000);
});
