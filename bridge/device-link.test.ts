/*
 * Drives a device link over real connections, mostly against the device started before each test,
 * and against raw peers where the exact bytes of an answer matter. Most tests look once with
 * `describe`, change the device's state or faults, then look again, because the link judges by
 * what it knew before: the first answer shortens its patience and gives `callWhole` the state
 * before an order. Several tests depend on real waiting times, so their numbers must stay in step
 * with the timeouts of the device client.
 */
import dns from 'node:dns';
import type { LookupFunction } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { afterEach, beforeEach, expect, type Mock, test, vi } from 'vitest';
import * as definition from '../service-client/models/device.ts';
import { startDevice } from '../test/device/device.ts';
import type { Device } from '../test/device/types.ts';
import { startRawPeer } from '../test/raw-peer.ts';
import { documentsOf } from '../test/service.ts';
import type { DeviceStatus } from './contract.ts';
import { openDeviceLink } from './device-link.ts';

let device: Device;
beforeEach(async () => {
  device = await startDevice({ lockState: 'UNLOCKED' });
});
afterEach(() => device.close());

type Reached = Pick<Device, 'address'> & Partial<Device>;

/**
 * A peer that gives only an address is opened without fingerprint and device id, so the link
 * cannot take it for another device.
 */
const open = (log = vi.fn(), { address, fingerprint, state }: Reached = device, known?: DeviceStatus) =>
  openDeviceLink({
    endpoint: new URL(address.startsWith('http:') ? address : `https://${address}`),
    fingerprint,
    deviceId: state?.deviceId,
    known,
    documents: documentsOf(definition),
    log,
    logFault: vi.fn(),
    onCallEnd: vi.fn(),
  });

test('the log tells once that a device fails in some way, and when it answers again', async () => {
  const log = vi.fn();
  const link = open(log);
  await link.describe();
  // Each fault comes twice, in turn, but is expected in the log once. The good `DescribeDevice`
  // answer after the loop logs the return, and the two failures of `ListAlerts` then count as 1
  // and 2 missed alerts but make one log line.
  for (const fault of ['half-json', 'unknown-error', 'half-json', 'unknown-error'] as const) {
    device.faults = { all: fault };
    await link.describe();
  }
  // An older one may not know each call.
  device.faults = { ListAlerts: 'unknown-error' };
  await link.describe();
  expect(await link.describe()).toMatchObject({ missedAlerts: 2 });
  device.faults = {};
  expect(await link.describe()).toMatchObject({ missedAlerts: 0 });
  expect(log.mock.calls.map(([event]) => event)).toEqual([
    'DescribeDevice failed',
    'DescribeDevice failed',
    'The device answers again',
    'ListAlerts failed',
  ]);
});

test('how much is used of a capacity follows from what is left, where the device tells only that', async () => {
  const { description } = await open().describe();
  expect(description?.DeviceCapacities?.[0]).toMatchObject({ Name: 'Storage', Total: 38.4e12, Used: 0.55 * 38.4e12 });
});

test.each([
  ['GB', 208e9],
  ['GiB ', 208 * 1024 ** 3],
  ['Gigabytes', 208e9],
  ['bytes', 208],
])('a capacity of 208 %s has %s bytes', async (Unit, Total) => {
  // `Available` is left out and must follow from the rest: 208 - 8 = 200. In GB that gives 8e9
  // bytes used and 200e9 available.
  device.state.capacities = [{ Name: 'Storage', Unit, Total: 208, Used: 8 }];
  const { description } = await open().describe();
  expect(description?.DeviceCapacities).toEqual([
    { Name: 'Storage', Unit: 'Byte', Total, Used: (8 / 208) * Total, Available: (200 / 208) * Total },
  ]);
});

test('no page gets a value of another form than it relies on', async () => {
  device.state.software.InstallState = 7 as never;
  await expect(open().call('DescribeDeviceSoftware', {})).rejects.toMatchObject({ name: 'AnswerError' });
});

// The columns are the expected reason, the order, the lock state before it, the fault in its
// answer and the expected `hasRestarted`. A damaged answer with a status below 300 still counts as
// acceptance. With `out-of-reach`, `callWhole` notes the order as not accepted, and the result is
// `false`, or `undefined` if the device was locked before.
test.each([
  ['restart', 'RebootDevice', 'UNLOCKED', undefined, true],
  ['restart', 'RebootDevice', 'UNLOCKED', 'cut', true],
  ['restart', 'RebootDevice', 'UNLOCKED', 'half-json', true],
  ['restart', 'RebootDevice', 'UNLOCKED', 'out-of-reach', false],
  ['restart', 'RebootDevice', 'LOCKED', 'out-of-reach', undefined],
  [undefined, 'ShutdownDevice', 'UNLOCKED', 'out-of-reach', false],
  ['update', 'InstallUpdates', 'UNLOCKED', undefined, undefined],
] as const)(
  'a device that is away (%s) is known to be so until it is back, and whether it has restarted (%s while %s, %s answer)',
  async (reason, operation, lockState, fault, hasRestarted) => {
    Object.assign(device.state, { lockState, restartTime: 3000, startTime: 0 });
    device.faults = { [operation]: fault };
    device.state.software.InstallState = 'READY';
    const link = open();
    // Without this look, `callWhole` would have no lock state from before the order to note with
    // it.
    await link.describe();
    await link.callWhole(operation, {});
    const away = reason && { reason };
    await expect.poll(() => link.describe(), { timeout: 2500 }).toMatchObject({ problem: { kind: 'silent' }, away });
    await expect.poll(() => link.describe(), { timeout: 10_000 }).toMatchObject({ away: undefined, hasRestarted });
  },
);

test('a device that has accepted to restart may be out of reach before it goes', async () => {
  Object.assign(device.state, { restartTime: 10_000 });
  const link = open();
  await link.describe();
  await link.callWhole('RebootDevice', {});
  await expect.poll(() => link.describe()).toMatchObject({ problem: { kind: 'silent' } });
  // Within reach again but still unlocked, the device has not restarted yet, so the absence must
  // go on. Only the locked state below ends it.
  Object.assign(device.state, { lockState: 'UNLOCKED', awayUntil: 0 });
  expect(await link.describe()).toMatchObject({ away: { reason: 'restart' } });
  device.state.lockState = 'LOCKED';
  expect(await link.describe()).toMatchObject({ away: undefined, hasRestarted: true });
});

// Looks let a page pass as the device's own only with 429 or a status from 500, so 404 counts as a
// foreign page here. A redirect is refused even without content.
test.each([
  ['200 OK', 'webPage'],
  ['404 Not Found', 'webPage'],
  ['429 Too Many Requests', 'busy'],
  ['503 Service Unavailable', 'outOfOrder'],
  ['302 Found', 'webPage', ''],
])('a page with the status %s in place of the state is told as %s', async (status, kind, page = '<!doctype html><br>') => {
  // For the empty page, `page &&` yields an empty string and the header for the type is left out;
  // the default page has a length of 19.
  const answer = `HTTP/1.1 ${status}\n${page && 'content-type: text/html\n'}content-length: ${page.length}\n\n${page}`;
  const peer = await startRawPeer(answer, answer, answer);
  expect((await open(vi.fn(), { address: peer.url.href }).describe()).problem).toEqual({ kind });
  peer.close();
});

// For orders, a status from 400 may come with the type of a web page, so the JSON body is still
// read as the device's error. Below that, content decides: the empty 200 passes, the one with a
// body is refused, and a redirect is refused either way.
test.each([
  ['400 Bad Request', '{"code":"NoKeysException","message":"No keys."}', 'NoKeysException'],
  ['200 OK', '', 'done'],
  ['200 OK', '<html></html>', 'a web page came'],
  ['302 Found', '', 'a web page came'],
])('the answer to an order that is declared as a web page (%s, "%s") is told as "%s"', async (status, body, outcome) => {
  const peer = await startRawPeer(`HTTP/1.1 ${status}\ncontent-type: text/html\ncontent-length: ${body.length}\n\n${body}`);
  const call = open(vi.fn(), { address: peer.url.href }).call('RebootDevice', {});
  // A rejection is turned into its text by `String`, so one expectation covers both success and
  // failure.
  expect(await call.then(() => 'done', String)).toContain(outcome);
  peer.close();
});

test('while another device answers, only its state is asked for, so that the right one is known when it is back', async () => {
  const link = open();
  const { deviceId } = device.state;
  device.state.deviceId = 'd-other';
  expect((await link.describe()).problem).toEqual({ kind: 'otherDevice' });
  // This call is refused before anything is sent. `describe` uses the client without that check,
  // which is how the right device can be recognised again.
  await expect(link.call('ListServices', {})).rejects.toMatchObject({ problem: { kind: 'otherDevice' } });
  device.state.deviceId = deviceId;
  expect((await link.describe()).problem).toBeUndefined();
  await link.call('ListServices', {});
});

test('an answer that never comes keeps nobody from asking again', async () => {
  const link = open();
  // Once the device has answered, the link waits about 4 seconds instead of 30 before it calls it
  // silent.
  await link.describe();
  device.faults = { DescribeDevice: 'slow' };
  expect((await link.describe()).problem).toEqual({ kind: 'silent' });
  device.faults = {};
  expect((await link.describe()).problem).toBeUndefined();
});

test.each([
  ['not undone by the silence after the next question', 0, 5000],
  ['told at once to who asks next', 2000, 500],
])('an answer that comes late is %s', async (_case, wait, patience) => {
  // The first slow look is given up after about 4 s, and its answer comes at 5.5 s. Without a
  // wait, the second look runs out at about 8 s and must not undo that answer. With a wait of 2 s,
  // the answer is already there at 6 s and must be told without a new question.
  const slow = await startDevice({ slowTime: 5500 });
  const link = open(vi.fn(), slow);
  await link.describe();
  slow.faults = { DescribeDevice: 'slow' };
  expect((await link.describe()).problem).toEqual({ kind: 'silent' });
  await pause(wait);
  const { problem } = await Promise.race([link.describe(), pause(patience, { problem: 'not told yet' })]);
  expect(problem).toBeUndefined();
  await slow.close();
});

test('a device that takes long for each answer is waited for', async () => {
  const slow = await startDevice({ slowTime: 4500 });
  slow.faults = { DescribeDevice: 'slow' };
  const link = open(vi.fn(), slow);
  // The first look may take up to 30 s, as nothing is known of the device. Its 4.5 s then double
  // to a limit of about 9 s for the second, where the usual 4 s would be too short.
  const looks = [await link.describe(), await link.describe()];
  expect(looks.map(({ lockState, problem }) => [lockState, problem])).toEqual(Array(2).fill(['LOCKED', undefined]));
  await slow.close();
});

test('a device is not silent while its name is looked up', async () => {
  const lookup = vi.spyOn(dns, 'lookup') as unknown as Mock<LookupFunction>;
  // Longer than a device may take that has answered before.
  lookup.mockImplementation((_name, _options, callback) => setTimeout(callback, 4200, null, [{ address: '127.0.0.1', family: 4 }]));
  const address = device.address.replace('127.0.0.1', 'harbour3.test');
  // `answeredAt` makes the link use its short limit of 4 s. The lookup takes 4.2 s, so this passes
  // only because a host name adds time of its own.
  const { problem } = await open(vi.fn(), { ...device, address }, { answeredAt: new Date() }).describe();
  lookup.mockRestore();
  expect(problem).toBeUndefined();
});

test('a device that goes silent while it is asked for more is silent at once', async () => {
  // Both further questions must be cut off before the link calls the device silent; the lock state
  // just told stays. One failure alone, as below, may come from a device that does not know the
  // call.
  device.faults = { ListAlerts: 'cut', DescribeDeviceSoftware: 'cut' };
  expect(await open().describe()).toMatchObject({ lockState: 'UNLOCKED', problem: { kind: 'silent' } });
  device.faults = { ListAlerts: 'cut' };
  expect((await open().describe()).problem).toBeUndefined();
});

test('who asks while the device still tells more of itself gets a new answer', async () => {
  const slow = await startDevice({ lockState: 'UNLOCKED', slowTime: 900 });
  slow.faults = { ListAlerts: 'slow' };
  const link = open(vi.fn(), slow);
  const before = link.describe();
  // At 500 ms the state has been told but the alerts, which take 900 ms, are still awaited. The
  // second `describe` must ask anew instead of handing out the state from before the change.
  await pause(500);
  slow.state.lockState = 'LOCKED';
  expect((await link.describe()).lockState).toBe('LOCKED');
  await before;
  await slow.close();
});

test('a device that answers once more before it restarts has heard it', async () => {
  const link = open();
  await link.describe();
  device.state.restartTime = 0;
  // After the lost answer, `callWhole` looks whether the device is gone. The state still comes,
  // and only the two cut calls make it silent within that same look; otherwise the order would be
  // rejected.
  device.faults = { RebootDevice: 'out-of-reach', ListAlerts: 'cut', DescribeDeviceSoftware: 'cut' };
  await link.callWhole('RebootDevice', {});
  expect(link.status).toMatchObject({ away: { reason: 'restart' } });
});

test.each([
  ['is followed when a colleague was quicker', 'UNLOCKING', { status: 'fulfilled' }],
  ['was refused its material when it is still locked', 'LOCKED', { status: 'rejected', reason: { name: 'GremlinException' } }],
] as const)('a device that refuses to be unlocked %s', async (_, lockState, end) => {
  device.state.lockState = 'LOCKED';
  device.faults = { UnlockDevice: 'unknown-error' };
  const link = open();
  await link.describe();
  // The link still believes in `LOCKED` and learns the new state only from the look that `unlock`
  // takes after the refusal. `UNLOCKING` makes the refusal harmless; `LOCKED` passes the original
  // error on.
  device.state.lockState = lockState;
  expect(await Promise.allSettled([link.unlock(device.unlockMaterial)])).toMatchObject([end]);
});
