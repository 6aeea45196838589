/*
 * Runs calls, waiters and paging through the real HTTP handler against a test device that is
 * started anew for each test. A test sets the device's `state` or `faults`, makes its calls, and
 * then checks the outcome, the requests that the device recorded, or what `onFailure` was told. A
 * few tests put another server in the device's place, to see how answers are treated that no
 * device would give.
 */
import { createHash } from 'node:crypto';
import { createServer } from 'node:http';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startDevice } from '../../test/device/device.ts';
import type { Fault } from '../../test/device/faults.ts';
import type { Device } from '../../test/device/types.ts';
import { startRawPeer } from '../../test/raw-peer.ts';
import { documentsOf, open } from '../../test/service.ts';
import * as definition from '../models/device.ts';
import { type Client, call } from './client.ts';
import { AnswerError, CertificateError, ServiceError } from './errors.ts';
import { createHttpHandler } from './http.ts';
import { pages } from './pages.ts';
import { waitFor } from './wait.ts';

// The device's own waiter, made for somebody with less time.
const unlocked = { ...definition.waiters.Unlocked, delay: 0.05, maxAttempts: 10 };
/**
 * The later `waiters` replaces the whole set from the definition, so `Unlocked` is the one waiter
 * that these tests can name.
 */
const documents = documentsOf({ ...definition, waiters: { Unlocked: unlocked } });

/**
 * Filled before each test, so it can be used inside tests but not in the tables of `test.each`,
 * which are built earlier.
 */
let device: Device;
let client: Client<typeof definition.model>;
/**
 * One mock for all tests, hence the reset after each.
 */
const onFailure = vi.fn();
beforeEach(async () => {
  device = await startDevice({ unlockTime: 150, logSize: 20_000_000 });
  // The handler accepts this device by its fingerprint, so the device must be running before the
  // handler is made.
  const send = createHttpHandler({ fingerprint: device.fingerprint });
  // Has no identity, so its calls are not signed. The empty logger keeps warnings off the console.
  client = { documents, endpoint: new URL(`https://${device.address}`), send, onFailure, logger: { warn() {} } };
});
afterEach(async () => {
  onFailure.mockReset();
  await device.close();
});

test('waiting for an unlocking tells each state that it sees', async () => {
  await call(client, 'UnlockDevice', device.unlockMaterial);
  const onAttempt = vi.fn();
  expect(await waitFor(client, 'Unlocked', {}, { onAttempt })).toMatchObject({ outcome: 'reached' });
  // The same state may be seen several times. A set keeps the order of first sight, so UNLOCKING,
  // UNLOCKING, UNLOCKED becomes the two states below, and their order is tested too.
  const states = onAttempt.mock.calls.map(([{ output }]) => output.UnlockStatus.State);
  expect([...new Set(states)]).toEqual(['UNLOCKING', 'UNLOCKED']);
});

test('an unlocking that does not end is timed out, one that falls back has failed', async () => {
  device.faults = { DescribeDevice: 'stuck' };
  device.state.lockState = 'UNLOCKING';
  expect(await waitFor(client, 'Unlocked', {})).toMatchObject({ outcome: 'timedOut' });
  // The fault stays in place. What turns the outcome from timed out to failed is the state alone.
  device.state.lockState = 'LOCKED';
  expect(await waitFor(client, 'Unlocked', {})).toMatchObject({ outcome: 'failed' });
});

test('waiting survives a device that is away for a moment', async () => {
  device.faults = { DescribeDevice: 'cut' };
  device.state.lockState = 'UNLOCKED';
  // Runs after the first attempt, which the fault made fail, and lifts the fault. The second
  // attempt then finds the device unlocked, which makes two.
  const onAttempt = vi.fn(() => {
    device.faults = {};
  });
  expect(await waitFor(client, 'Unlocked', {}, { onAttempt })).toMatchObject({ outcome: 'reached' });
  expect(onAttempt).toHaveBeenCalledTimes(2);
});

// Each error is compared by the listed members only. The three attempts in the last row show that
// the call was retried before it gave up.
test.each<[Fault, object]>([
  ['slow', { name: 'ConnectionError', message: expect.stringContaining('silent') }],
  ['cut', { name: 'ConnectionError' }],
  ['wrong-length', { name: 'ConnectionError' }],
  ['half-json', { name: 'AnswerError' }],
  ['out-of-order', { name: 'ServiceUnavailable' }],
  ['unknown-error', { name: 'GremlinException', $metadata: { httpStatusCode: 500, attempts: 3 } }],
])('the fault %s is an error of its own kind', async (fault, error) => {
  // `all` puts the fault on each operation, where the tests above name a single one.
  device.faults = { all: fault };
  await expect(call(client, 'DescribeDevice', {}, { timeout: 200 })).rejects.toMatchObject(error);
});

test('a call can be cancelled', async () => {
  device.faults = { all: 'slow' };
  const cancelling = new AbortController();
  // Not awaited yet: the abort has to come while the call is still under way.
  const answer = call(client, 'DescribeDevice', {}, { signal: cancelling.signal });
  setTimeout(() => cancelling.abort(), 50);
  await expect(answer).rejects.toMatchObject({ name: 'AbortError' });
});

test('an untrusted device is sent nothing', async () => {
  const careful = { ...client, send: createHttpHandler() };
  // Taken before the certificate is renewed, since the error has to carry the fingerprint that was
  // met at the time.
  const { fingerprint } = device;
  await expect(call(careful, 'UnlockDevice', device.unlockMaterial)).rejects.toMatchObject({ name: 'CertificateError', fingerprint });
  await device.renewCertificate();
  // This client still expects the old fingerprint, so the renewed certificate makes the same
  // device a stranger. The empty list of requests below covers both refusals.
  await expect(call(client, 'UnlockDevice', device.unlockMaterial)).rejects.toBeInstanceOf(CertificateError);
  expect(device.requests).toEqual([]);
});

test('a missing member is named by its path before anything is sent', async () => {
  const input = {
    PhysicalNetworkInterfaceId: 'port-1',
    IpAddressAssignment: 'STATIC',
    StaticIpAddressConfiguration: { IpAddress: '192.0.2.7' },
  };
  // `as never` gets the incomplete input past the type checker, so that the check at run time is
  // what is tested.
  await expect(call(client, 'UpdatePhysicalNetworkConfiguration', input as never)).rejects.toThrow(
    'StaticIpAddressConfiguration.Netmask is missing.',
  );
  expect(device.requests).toEqual([]);
});

test('secrets that a device repeats are in neither the error nor the log', async () => {
  const material = { ManifestSecret: 'manifest-4711', AuthenticationChallenge: { Code: 'code-4711' } };
  // Turns the rejection into a value. Had the call succeeded, its output would land here and fail
  // the next check.
  const error = await call(client, 'UnlockDevice', material).catch((reason) => reason);
  expect(error).toBeInstanceOf(ServiceError);
  expect(error.message).toBe('This device is not unlocked by ***, ***.');
  // The log masks the challenge as a whole, while the message above has its two secret strings
  // masked one by one.
  expect(onFailure).toHaveBeenCalledWith('UnlockDevice', { ManifestSecret: '***', AuthenticationChallenge: '***' }, error);
});

// The secrets are `manifest-4711` and `validation`. The first is masked in either case of letters.
// The second is merely a part of the word ValidationException, and masking it there would spoil an
// error name that callers compare.
test.each([
  ['manifest-4711', '***'],
  ['MANIFEST-4711', '***'],
  ['ValidationException', 'ValidationException'],
])('of the code %s, %s is told: a secret in it is masked, a word that only has one in it stays', async (code, name) => {
  const peer = await startRawPeer(`HTTP/1.1 400 Bad Request\n\n{"code":"${code}","message":"No."}`);
  const material = { ManifestSecret: 'manifest-4711', AuthenticationChallenge: { Code: 'validation' } };
  await expect(call({ ...client, endpoint: peer.url }, 'UnlockDevice', material)).rejects.toMatchObject({ name, message: 'No.' });
  peer.close();
});

test('lists come page by page', async () => {
  device.state.lockState = 'UNLOCKED';
  const found: unknown[] = [];
  // With two to a page, four services take two pages, so the token of the first must have been
  // passed on.
  for await (const { ServiceIds } of pages(client, 'ListServices', { MaxResults: 2 })) found.push(ServiceIds);
  expect(found).toEqual([
    ['nfs', 'lodix'],
    ['ruxel', 'vantro'],
  ]);
});

test('an update that cannot be read is an error of its reader', async () => {
  // Fails after a first piece, when sending may have begun. The reader's own error must come out,
  // not one about the connection.
  async function* update() {
    yield Buffer.alloc(1000);
    throw new Error('The disk is gone.');
  }
  await expect(call(client, 'StageOfflineUpdates', { LocalUpdates: update() })).rejects.toThrow('The disk is gone.');
});

test('something else that answers is no device', async () => {
  const other = createServer((_request, response) => response.end('<html>'));
  const host = await open(other);
  // The server speaks plain HTTP. Over http its answer is no JSON, over https there is no TLS to
  // agree on, and both have to end in the same kind of error.
  for (const protocol of ['http', 'https']) {
    const endpoint = new URL(`${protocol}://${host}`);
    await expect(call({ ...client, endpoint }, 'DescribeDevice', {})).rejects.toBeInstanceOf(AnswerError);
  }
  other.close();
});

test('updates and logs are streamed', async () => {
  device.state.lockState = 'UNLOCKED';
  const chunk = Buffer.alloc(100_000, 'update');
  async function* update() {
    for (let count = 0; count < 200; count++) yield chunk;
  }
  await call(client, 'StageOfflineUpdates', { LocalUpdates: update() });
  // Computed from the same 200 pieces of 100,000 bytes, 20,000,000 in all. 'update' does not fit
  // evenly into a piece, so each ends in 'upda', and repeating the word would give another hash.
  const sha256 = createHash('sha256')
    .update(Buffer.concat(Array(200).fill(chunk)))
    .digest('hex');
  expect(device.requests[0]?.input).toEqual({ LocalUpdates: { size: 20_000_000, sha256 } });

  const { AuthenticationChallenge } = device.unlockMaterial;
  // The default satisfies the type, in which the log may be absent. Without a log the size would
  // stay 0 and the test would fail.
  const { Log = [], ContentDisposition } = await call(client, 'GetLog', { LogTyx: 'log-nfs', AuthenticationChallenge });
  let size = 0;
  for await (const piece of Log) size += piece.length;
  expect(size).toBe(20_000_000);
  expect(ContentDisposition).toContain('nfs.log');
});
