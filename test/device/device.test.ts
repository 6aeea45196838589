/*
 * Starts a device in this process before each test, calls it over real HTTPS, and compares the
 * answers with what the `device` object shows of its state, faults and requests. `send` gives back
 * the raw answer, and `ask` and `lockState` build on it by parsing the text. They all read the
 * shared variable `device` at the time of the call, so a test can point them at another device but
 * has to put the first one back. Where unlocking is not the subject, a test sets `lockState`
 * itself. What changes with time is polled with `vi.waitFor`.
 */
import { createHash, X509Certificate } from 'node:crypto';
import { once } from 'node:events';
import type { IncomingMessage } from 'node:http';
import { Agent, request } from 'node:https';
import type { TLSSocket } from 'node:tls';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as ruxel from '../../service-client/models/ruxel.ts';
import { type Client, call } from '../../service-client/runtime/client.ts';
import { createHttpHandler } from '../../service-client/runtime/http.ts';
import { documentsOf } from '../service.ts';
import { startDevice } from './device.ts';
import type { Fault } from './faults.ts';
import type { Cluster, Device } from './types.ts';

let device: Device;
beforeEach(async () => {
  // The tests below count on these numbers: one waits 300 ms to be past the unlocking, one expects
  // a slow answer after about 300 ms, and one expects a log of exactly this length.
  device = await startDevice({ unlockTime: 200, slowTime: 300, startTime: 50, restartTime: 200, logSize: 1_000_000 });
});
afterEach(() => device.close());

const json = 'application/x-brenn-json-1.1';
const bytes = 'application/octet-stream';
/**
 * Connections are kept between calls, which the test of the renewed certificate depends on. Node
 * does not check the certificate here, so the tests compare fingerprints themselves.
 */
const agent = new Agent({ keepAlive: true, rejectUnauthorized: false });

/**
 * An error status or a cut body does not make this reject; it resolves with what arrived. It
 * rejects when no answer begins at all, which is how tests notice a device that is away.
 */
async function send(operation: string, body: string, { type = json, method = 'POST', path = '/' } = {}) {
  const headers = { 'content-type': type, 'x-brenn-target': `KorrinDevice_20171127.${operation}` };
  const outgoing = request(`https://${device.address}${path}`, { method, headers, agent }).end(body);
  const [answer] = (await once(outgoing, 'response')) as [IncomingMessage];
  // This is read before the body, because a socket that a fault has closed no longer gives a
  // certificate.
  const { fingerprint256: fingerprint } = (answer.socket as TLSSocket).getPeerCertificate();
  let text = '';
  answer.on('data', (chunk) => {
    text += chunk;
  });
  // A cut connection is an error too, and one that some tests are after.
  await new Promise((resolve) => answer.on('error', resolve).on('end', resolve));
  // `complete` is false if the connection ended before the announced length had arrived, however
  // much text there is.
  return { status: answer.statusCode, text, isWhole: answer.complete, fingerprint };
}

function isJson(text: string) {
  try {
    return Boolean(JSON.parse(text));
  } catch {
    return false;
  }
}

/**
 * `DescribeDevice` is answered while the device is locked as well, so this works in every lock
 * state. It rejects while the device is away.
 */
const lockState = async () => JSON.parse((await send('DescribeDevice', '{}')).text).UnlockStatus.State;

test('the right material unlocks the device after a while, unless it is stuck', async () => {
  const wrong = { ...device.unlockMaterial, ManifestSecret: 'of another device' };
  expect(await send('UnlockDevice', JSON.stringify(wrong))).toMatchObject({
    status: 400,
    text: expect.stringContaining('of another device'),
  });
  expect(await lockState()).toBe('LOCKED');
  expect(await send('ListServices', '{}')).toMatchObject({ status: 400, text: expect.stringContaining('locked') });

  // The fault leaves the answer to the call as it is and holds back the change of state that
  // should follow.
  device.faults = { all: 'stuck' };
  expect(await send('UnlockDevice', JSON.stringify(device.unlockMaterial))).toMatchObject({ status: 200, text: '{}' });
  // This is longer than the unlock time of 200 ms, so without the fault the device would be
  // unlocked by now.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await lockState()).toBe('UNLOCKING');
  // The time has already passed, so the next call finds the device unlocked without another wait.
  device.faults = {};
  expect(await lockState()).toBe('UNLOCKED');
  expect(await send('ListServices', '{}')).toMatchObject({ status: 200 });
});

// Each row has the operation, the body, what differs from a normal call, and a piece of text that
// the refusal has to contain.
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
  // With the device unlocked, no row can pass or fail because of the lock instead of its own
  // reason.
  device.state.lockState = 'UNLOCKED';
  expect(await send(operation, body, options)).toMatchObject({ status: 400, text: expect.stringContaining(reason) });
});

// Whether an answer is whole and whether it is JSON are separate questions: `half-json` arrives in
// full but does not parse, while `wrong-length` parses although the connection ends too early. The
// row without a fault is the control.
test.each<[Fault | undefined, { status: number; isWhole: boolean; isJson: boolean }]>([
  [undefined, { status: 200, isWhole: true, isJson: true }],
  ['cut', { status: 200, isWhole: false, isJson: false }],
  ['half-json', { status: 200, isWhole: true, isJson: false }],
  ['wrong-length', { status: 200, isWhole: false, isJson: true }],
  ['unknown-error', { status: 500, isWhole: true, isJson: true }],
  ['out-of-order', { status: 503, isWhole: true, isJson: false }],
])('an answer with the fault %s', async (fault, expected) => {
  device.faults = { DescribeDevice: fault };
  const { status, isWhole, text } = await send('DescribeDevice', '{}');
  expect({ status, isWhole, isJson: isJson(text) }).toEqual(expected);
  // Even the cut answer has to have begun, or it could not be told from an empty one.
  expect(text).not.toBe('');
});

test('a slow device answers late', async () => {
  device.faults = { DescribeDevice: 'slow' };
  const start = performance.now();
  await send('DescribeDevice', '{}');
  // The delay is 300 ms; the 10 ms less leave room for a timer that fires slightly early.
  expect(performance.now() - start).toBeGreaterThan(290);
});

test('a renewed certificate is shown to the next caller, even to one who was connected', async () => {
  const old = await send('DescribeDevice', '{}');
  expect(old.fingerprint).toBe(device.fingerprint);
  // A certificate is shown when a connection is made, so the call after this one sees the new
  // certificate only if the kept connection is gone.
  await device.renewCertificate();
  expect(device.fingerprint).not.toBe(old.fingerprint);
  expect(await send('DescribeDevice', '{}')).toMatchObject({ status: 200, fingerprint: device.fingerprint });
});

test('updates and logs are streams of bytes', async () => {
  device.state.lockState = 'UNLOCKED';
  const update = 'update'.repeat(100_000);
  expect(await send('StageOfflineUpdates', update, { type: bytes })).toMatchObject({ status: 200 });
  const sha256 = createHash('sha256').update(update).digest('hex');
  // Six characters times 100,000 are 600,000 bytes. The record holds their size and hash in place
  // of the bytes themselves.
  expect(device.requests).toEqual([{ operation: 'StageOfflineUpdates', input: { LocalUpdates: { size: 600_000, sha256 } } }]);

  const { AuthenticationChallenge } = device.unlockMaterial;
  const { text } = await send('GetLog', JSON.stringify({ LogTyx: 'log-nfs', AuthenticationChallenge }));
  expect(text).toHaveLength(1_000_000);
});

/** What an unlocked device answers. */
async function ask(operation: string, input: object = {}) {
  // The status is not looked at: a refusal comes back as an object with `code` and `message`,
  // which some tests compare. Text that is not JSON, or a lost connection, rejects.
  const { text } = await send(operation, JSON.stringify(input));
  return JSON.parse(text);
}

test('an update is installed while the device is away, and leaves it locked', async () => {
  device.state.lockState = 'UNLOCKED';
  // The version is taken from the text of the update, which is why `5.0.1` is expected below.
  await send('StageOfflineUpdates', 'version 5.0.1\nand its files', { type: bytes });
  expect(await ask('DescribeDeviceSoftware')).toMatchObject({ InstallState: 'READY', InstallingVersion: '5.0.1' });

  // The fault stays on until the failure has been seen, because the installation goes on after the
  // call has been answered.
  device.faults = { all: 'broken-update' };
  await ask('InstallUpdates');
  await vi.waitFor(async () => expect(await ask('DescribeDeviceSoftware')).toMatchObject({ InstallState: 'FAILED' }));
  device.faults = {};

  await ask('DownloadUpdates');
  await vi.waitFor(async () => expect(await ask('DescribeDeviceSoftware')).toMatchObject({ InstallState: 'READY' }));
  await ask('InstallUpdates');
  // Seeing a call fail first proves that the device really went away. It stays away for 200 ms,
  // longer than the 50 ms that `vi.waitFor` leaves between tries.
  await vi.waitFor(() => expect(ask('DescribeDevice')).rejects.toThrow());
  // Calls to the absent device reject, which `vi.waitFor` treats as one more failed try until the
  // device is back.
  await vi.waitFor(async () => expect(await lockState()).toBe('LOCKED'));
  expect(device.state.software).toMatchObject({ InstallState: 'INSTALLED', InstalledVersion: '4.3.0' });
});

test('a device that reboots answers that call and then no other for a while', async () => {
  expect(await send('RebootDevice', '{}')).toMatchObject({ status: 200, isWhole: true });
  // This has to follow at once, within the restart time of 200 ms.
  await expect(lockState()).rejects.toThrow();
  await vi.waitFor(async () => expect(await lockState()).toBe('LOCKED'));
});

test('an address that is in use is refused by name', async () => {
  device.state.lockState = 'UNLOCKED';
  // The first interface already serves something and the third is free; the second is skipped.
  const [storage, , free] = device.state.virtualInterfaces;
  const addressing = {
    IpAddressAssignment: 'STATIC',
    StaticIpAddressConfiguration: { IpAddress: free?.IpAddress, Netmask: '255.255.255.0' },
  };
  // The address belongs to the free interface, so a second interface cannot have it, even though
  // no service uses it yet.
  const created = await ask('CreateVirtualNetworkInterface', { PhysicalNetworkInterfaceId: 'port-2', ...addressing });
  expect(created).toMatchObject({ code: expect.stringContaining('AddressInUse'), message: expect.stringContaining(`${free?.IpAddress}`) });

  const start = (tyx?: string) => ask('StartService', { ServiceId: 'nfs', VirtualNetworkInterfaceTyxs: [tyx] });
  expect(await start(storage?.VirtualNetworkInterfaceTyx)).toMatchObject({ message: expect.stringContaining(`${storage?.IpAddress}`) });
  expect(await start(free?.VirtualNetworkInterfaceTyx)).toEqual({});
  const endpoints = [{ Host: free?.IpAddress, Port: 2049 }];
  expect(await ask('DescribeService', { ServiceId: 'nfs' })).toMatchObject({ Status: { State: 'ACTIVATING' }, Endpoints: endpoints });
  await vi.waitFor(async () => expect(await ask('DescribeService', { ServiceId: 'nfs' })).toMatchObject({ Status: { State: 'ACTIVE' } }));
});

// Other systems have no second address that leads to themselves.
test.runIf(process.platform === 'linux')('a device whose first port gets another address is reached there', async () => {
  device.state.lockState = 'UNLOCKED';
  const before = device.address;
  const fixed = { IpAddress: '127.0.0.9', Netmask: '255.0.0.0' };
  const port = { PhysicalNetworkInterfaceId: 'port-1', IpAddressAssignment: 'STATIC', StaticIpAddressConfiguration: fixed };
  expect(await ask('UpdatePhysicalNetworkConfiguration', port)).toMatchObject({ PhysicalNetworkInterface: fixed });
  // The address comes from the state and changes at once. That the servers listen there is shown
  // by the polling below.
  expect(device.address).toBe(before.replace('127.0.0.1', '127.0.0.9'));
  await vi.waitFor(async () => expect(await lockState()).toBe('UNLOCKED'));
});

test('a cluster is unlocked as one, and goes through its states', async () => {
  const cluster: Cluster = { id: 'archive', members: [] };
  const options = { cluster, unlockTime: 400, startTime: 400 };
  // They start one after the other, since the second takes its unlock material from the first
  // member of the cluster.
  const members = [await startDevice(options), await startDevice(options)];
  const [first, second] = members as [Device, Device];
  const other = device;
  // The device that joins later has to be still on its way when the cluster is described, so its
  // start is made far longer than the usual 50 ms.
  other.state.startTime = 5000;
  device = first;
  try {
    await ask('UnlockCluster', first.unlockMaterial);
    // A set keeps the order in which states were first seen and drops repeats. Polling every 10 ms
    // keeps a short state from being missed, which would fail the comparison until the timeout.
    const seen = new Set<string>();
    await vi.waitFor(
      async () => {
        seen.add((await ask('DescribeClusterBootstrap')).ClusterBootstrapState);
        expect([...seen]).toEqual(['UNLOCKING', 'METADATA_BOOTSTRAPPED', 'POST_METADATA_BOOTSTRAPPED', 'BOOTSTRAPPED']);
      },
      { interval: 10, timeout: 10_000 },
    );
    await ask('AssociateDevice', { DeviceIpAddress: other.address, ...other.unlockMaterial });
    // A closed member remains in the cluster and keeps its unlock status, but is reported as
    // unreachable.
    await second.close();
    const { Devices } = await ask('DescribeCluster');
    expect(Devices).toMatchObject([
      { UnlockStatus: { State: 'UNLOCKED' }, NetworkReachability: { State: 'REACHABLE' } },
      { UnlockStatus: { State: 'UNLOCKED' }, NetworkReachability: { State: 'UNREACHABLE' } },
      { UnlockStatus: { State: 'UNLOCKING' }, ClusterAssociation: { ClusterId: 'archive', State: 'ASSOCIATING' } },
    ]);
  } finally {
    // The second member may be closed already, so `close` has to bear a second call. The device
    // from `beforeEach` is put back for `afterEach` to close.
    await Promise.all(members.map((member) => member.close()));
    device = other;
  }
});

test('the compute service answers signed calls while it runs and has room', async () => {
  device.state.lockState = 'UNLOCKED';
  const service = await ask('DescribeService', { ServiceId: 'ruxel' });
  const [{ Host, Port, CertificateAssociation }] = service.Endpoints;
  const { Certificate } = await ask('GetCertificate', CertificateAssociation);
  const { AccessKeyIds } = await ask('ListAccessKeys');
  const { SecretAccessKey: secretAccessKey } = await ask('GetSecretAccessKey', { AccessKeyId: AccessKeyIds[0] });
  // The clients differ in the secret alone, so the wrong one gets past the lookup of the access
  // key and fails at the signature.
  const clientWith = (secretAccessKey: string): Client<typeof ruxel.model> => ({
    documents: documentsOf(ruxel),
    endpoint: new URL(`https://${Host}:${Port}`),
    send: createHttpHandler({ fingerprint: new X509Certificate(Certificate).fingerprint256 }),
    identity: { credentials: async () => ({ accessKeyId: AccessKeyIds[0], secretAccessKey }), clock: { ahead: 0 } },
  });
  await expect(call(clientWith('another'), 'DescribeImages', {})).rejects.toMatchObject({ name: 'InvalidSignature' });

  const client = clientWith(secretAccessKey);
  const { Images: [image] = [] } = await call(client, 'DescribeImages', {});
  // The ampersand in the tag has to survive the encoding of the form on the way in and the
  // escaping of the XML on the way out.
  const launch = () =>
    call(client, 'LaunchInstances', { ImageId: image?.ImageId, InstanceType: 'graphics', Tags: [{ Key: 'Name', Value: 'a & b' }] });
  const { Instances: [launched] = [] } = await launch();
  expect(launched).toMatchObject({ State: { Name: 'pending' }, Tags: [{ Key: 'Name', Value: 'a & b' }] });
  const ids = { InstanceIds: [`${launched?.InstanceId}`] };
  await vi.waitFor(async () => {
    expect(await call(client, 'DescribeInstances', ids)).toMatchObject({ Reservations: [{ Instances: [{ State: { Name: 'running' } }] }] });
  });
  // The first instance still runs and leaves no room for a second of this type.
  await expect(launch()).rejects.toMatchObject({ name: 'InsufficientCapacity' });

  await ask('StopService', { ServiceId: 'ruxel' });
  // A stopped service gives a failed connection, not a refusal in XML, because its server then
  // counts as away.
  await expect(call(client, 'DescribeImages', {})).rejects.toMatchObject({ name: 'ConnectionError' });
});
