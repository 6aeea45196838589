import { createHash } from 'node:crypto';
import { once } from 'node:events';
import type { IncomingMessage } from 'node:http';
import { Agent, request } from 'node:https';
import type { TLSSocket } from 'node:tls';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Device, type Fault, startDevice } from './device.ts';

let device: Device;
beforeEach(async () => {
  device = await startDevice({ unlockTime: 200, slowTime: 300 });
});
afterEach(() => device.close());

const json = 'application/x-brenn-json-1.1';
const bytes = 'application/octet-stream';
const agent = new Agent({ keepAlive: true, rejectUnauthorized: false });

async function send(operation: string, body: string, { type = json, method = 'POST', path = '/' } = {}) {
  const headers = { 'content-type': type, 'x-brenn-target': `KorrinDevice_20171127.${operation}` };
  const outgoing = request(`https://${device.address}${path}`, { method, headers, agent }).end(body);
  const [answer] = (await once(outgoing, 'response')) as [IncomingMessage];
  const { fingerprint256: fingerprint } = (answer.socket as TLSSocket).getPeerCertificate();
  let text = '';
  answer.on('data', (chunk) => {
    text += chunk;
  });
  // A cut connection is an error too, and one that some tests are after.
  await new Promise((resolve) => answer.on('error', resolve).on('end', resolve));
  return { status: answer.statusCode, text, isWhole: answer.complete, fingerprint };
}

function isJson(text: string) {
  try {
    return Boolean(JSON.parse(text));
  } catch {
    return false;
  }
}

const lockState = async () => JSON.parse((await send('DescribeDevice', '{}')).text).UnlockStatus.State;

test('the right material unlocks the device after a while, unless it is stuck', async () => {
  const wrong = { ...device.unlockMaterial, ManifestSecret: 'of another device' };
  expect(await send('UnlockDevice', JSON.stringify(wrong))).toMatchObject({
    status: 400,
    text: expect.stringContaining('of another device'),
  });
  expect(await lockState()).toBe('LOCKED');
  expect(await send('ListServices', '{}')).toMatchObject({ status: 400, text: expect.stringContaining('locked') });

  device.faults = { all: 'stuck' };
  expect(await send('UnlockDevice', JSON.stringify(device.unlockMaterial))).toMatchObject({ status: 200, text: '{}' });
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await lockState()).toBe('UNLOCKING');
  device.faults = {};
  expect(await lockState()).toBe('UNLOCKED');
  expect(await send('ListServices', '{}')).toMatchObject({ status: 200 });
});

test.each([
  ['DescribeDevice', '{}', { method: 'PUT' }, 'PUT'],
  ['DescribeDevice', '{}', { path: '/device' }, '/device'],
  ['DescribeDevice', '{}', { type: 'application/json' }, json],
  ['DescribeDevise', '{}', {}, 'DescribeDevise'],
  ['DescribeDevice', '[]', {}, 'no object'],
  ['DescribeDevice', '{"Id":1}', {}, 'Id'],
  ['UnlockDevice', '{"ManifestSecret":"a"}', {}, 'AuthenticationChallenge'],
  ['StageOfflineUpdates', '{}', {}, bytes],
])('%s with %s and %o is refused with a reason', async (operation, body, options, reason) => {
  device.state.lockState = 'UNLOCKED';
  expect(await send(operation, body, options)).toMatchObject({ status: 400, text: expect.stringContaining(reason) });
});

test.each<[Fault | undefined, { status: number; isWhole: boolean; isJson: boolean }]>([
  [undefined, { status: 200, isWhole: true, isJson: true }],
  ['cut', { status: 200, isWhole: false, isJson: false }],
  ['half-json', { status: 200, isWhole: true, isJson: false }],
  ['wrong-length', { status: 200, isWhole: false, isJson: true }],
  ['unknown-error', { status: 500, isWhole: true, isJson: true }],
])('an answer with the fault %s', async (fault, expected) => {
  device.faults = { DescribeDevice: fault };
  const { status, isWhole, text } = await send('DescribeDevice', '{}');
  expect({ status, isWhole, isJson: isJson(text) }).toEqual(expected);
  expect(text).not.toBe('');
});

test('a slow device answers late', async () => {
  device.faults = { DescribeDevice: 'slow' };
  const start = performance.now();
  await send('DescribeDevice', '{}');
  expect(performance.now() - start).toBeGreaterThan(290);
});

test('a renewed certificate is shown to the next caller, even to one who was connected', async () => {
  const old = await send('DescribeDevice', '{}');
  expect(old.fingerprint).toBe(device.fingerprint);
  await device.renewCertificate();
  expect(device.fingerprint).not.toBe(old.fingerprint);
  expect(await send('DescribeDevice', '{}')).toMatchObject({ status: 200, fingerprint: device.fingerprint });
});

test('updates and logs are streams of bytes', async () => {
  device.state.lockState = 'UNLOCKED';
  const update = 'update'.repeat(100_000);
  expect(await send('StageOfflineUpdates', update, { type: bytes })).toMatchObject({ status: 200 });
  const sha256 = createHash('sha256').update(update).digest('hex');
  expect(device.requests).toEqual([{ operation: 'StageOfflineUpdates', input: { LocalUpdates: { size: 600_000, sha256 } } }]);

  const { AuthenticationChallenge } = device.unlockMaterial;
  const { text } = await send('GetLog', JSON.stringify({ LogTyx: 'log-nfs', AuthenticationChallenge }));
  expect(text).toHaveLength(1_000_000);
});
