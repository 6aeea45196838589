import { randomUUID } from 'node:crypto';
import dns from 'node:dns';
import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { startDevice } from '../test/device/device.ts';
import type { Device } from '../test/device/types.ts';
import { open as listen } from '../test/service.ts';
import { startVendor } from '../test/vendor/vendor.ts';
import { type BridgeOptions, openBridge } from './bridge.ts';
import { ChosenFile } from './chosen-file.ts';
import type { Bridge } from './contract.ts';

let device: Device;
let folder: string;
let calls: Bridge;
let id: string;
const desktop = { askWhereToSave: vi.fn(), showFolder: vi.fn(), closeWindow: vi.fn() };
const log = vi.fn();

const open = (options?: Partial<BridgeOptions>) =>
  openBridge({
    data: join(folder, 'data'),
    documents: 'dist/documents',
    desktop,
    log,
    logFault: vi.fn(),
    onDeviceCallEnd: vi.fn(),
    onServiceCallEnd: vi.fn(),
    ...options,
  });

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tessary-bridge-'));
  device = await startDevice({ lockState: 'UNLOCKED', logSize: 300_000 });
  calls = open().calls;
  const { address, fingerprint } = device;
  id = (await calls.addDevice({ address, name: 'Harbour 3', fingerprint })).id;
  log.mockClear();
});
afterEach(() => device.close());

test('a fault of the application itself is logged with its reason, and is no trouble of the device', async () => {
  const logFault = vi.fn();
  const broken = open({ documents: '/nowhere', logFault });
  await expect(broken.calls.addDevice({ address: '127.0.0.2', name: '' })).rejects.toMatchObject({ problem: { kind: 'unexpected' } });
  const error = expect.objectContaining({ message: expect.stringContaining('/nowhere') });
  expect(logFault).toHaveBeenCalledExactlyOnceWith('The call addDevice failed', { error });
});

test('an address without encryption is sent nothing until the operator agrees', async () => {
  const asked = vi.fn((_request, response) => response.end('{"UnlockStatus": {"State": "LOCKED"}}'));
  const plain = createServer(asked);
  const address = `http://${await listen(plain)}`;
  await expect(calls.addDevice({ address, name: '' })).rejects.toMatchObject({ problem: { kind: 'unencrypted' } });
  expect(asked).not.toHaveBeenCalled();
  expect(await calls.addDevice({ address, name: '', isUnencrypted: true })).toMatchObject({ address });
  plain.close();
});

test('a device that answers with thousands of levels, or far too much, hides no other, also not after the next start', async () => {
  const bottomless = `{"Unknown": ${'['.repeat(3000)}${']'.repeat(3000)}}`;
  let association = '{}';
  const hostile = createServer((_request, response) => {
    response.end(`{"UnlockStatus": {"State": "LOCKED"}, "ClusterAssociation": ${association}}`);
  });
  const added = await calls.addDevice({ address: `http://${await listen(hostile)}`, name: '', isUnencrypted: true });
  for (association of [bottomless, `{"Unknown": "${'x'.repeat(300_000)}"}`]) {
    expect(await calls.describeDevice({ id: added.id })).toMatchObject({ lockState: 'LOCKED', problem: { kind: 'unreadable' } });
    association = '{}';
    expect((await calls.describeDevice({ id: added.id })).problem).toBeUndefined();
  }
  hostile.close();

  const kept = `{"${added.id}": {"description": ${bottomless}}, "${id}": {"lockState": "LOCKED"}}`;
  writeFileSync(join(folder, 'data', 'last-answers.json'), kept);
  expect((await open().calls.listDevices()).known).toEqual({ [added.id]: {}, [id]: { lockState: 'LOCKED' } });
});

test('what a device was when it last answered is known after the next start', async () => {
  const first = open();
  await first.calls.describeDevice({ id });
  await first.close();
  await device.close();
  const status = await open().calls.describeDevice({ id });
  expect(status).toMatchObject({ lockState: 'UNLOCKED', problem: { kind: 'silent' }, description: { DeviceType: 'Korrin' } });
  expect(status.answeredAt).toBeInstanceOf(Date);
  // Tags may be secret.
  expect(readFileSync(join(folder, 'data', 'last-answers.json'), 'utf8')).not.toContain('Harbour');
});

test('a device that was installing an update when Tessary was closed is away for that, not silent', async () => {
  device.state.software.InstallState = 'INSTALLING';
  const first = open();
  await vi.waitFor(async () => expect((await first.calls.describeDevice({ id })).software?.InstallState).toBe('INSTALLING'));
  await first.close();
  await device.close();
  expect((await open().calls.describeDevice({ id })).away).toMatchObject({ reason: 'update' });
});

test('a device that was told to shut down before Tessary was closed is not told as silent', async () => {
  const first = open();
  await first.calls.describeDevice({ id });
  await first.calls.callDevice({ id, operation: 'ShutdownDevice', input: {} });
  await first.calls.describeDevice({ id });
  await first.close();
  const { calls: next } = open();
  // Before it is asked again, too, it is not told as unlocked.
  expect((await next.listDevices()).known[id]).toMatchObject({ away: { reason: 'shutDown' }, problem: { kind: 'silent' } });
  expect((await next.describeDevice({ id })).away).toMatchObject({ reason: 'shutDown' });
  const [, port] = device.address.split(':');
  device = await startDevice({ port: Number(port), deviceId: device.state.deviceId });
  await next.trustDevice({ id, fingerprint: device.fingerprint });
  expect(await next.describeDevice({ id })).toMatchObject({ lockState: 'LOCKED', away: undefined });
});

test.each([
  ['port-1', undefined, '127.0.0.77:'],
  ['port-1', 'cut', '127.0.0.77:'],
  ['port-2', undefined, '127.0.0.1:'],
] as const)(
  'a device is followed only when the port that leads to it gets another address (%s, %s answer)',
  async (port, fault, expected) => {
    device.faults = { UpdatePhysicalNetworkConfiguration: fault };
    const fixed = { IpAddress: '127.0.0.77', Netmask: '255.0.0.0' };
    await calls.changePort({ id, port, assignment: 'STATIC', fixed });
    const { devices } = await calls.listDevices();
    expect(devices).toMatchObject([{ id, name: 'Harbour 3', address: device.address }]);
    expect(device.address).toMatch(expected);
    expect((await calls.describeDevice({ id })).problem).toBeUndefined();
  },
);

test('a device that is listed by a name is followed where the name does not lead any more', async () => {
  const [, port] = device.address.split(':');
  await calls.changeAddress({ id, address: `localhost:${port}` });
  const fixed = { IpAddress: '127.0.0.77', Netmask: '255.0.0.0' };
  await calls.changePort({ id, port: 'port-1', assignment: 'STATIC', fixed });
  expect((await calls.listDevices()).devices).toMatchObject([{ id, address: `127.0.0.77:${port}` }]);
});

describe('a device that has got another address', () => {
  let old: string;
  beforeEach(async () => {
    old = device.address;
    await device.move('127.0.0.78');
  });
  const add = (name = '') => calls.addDevice({ address: device.address, name });
  const listed = async () => (await calls.listDevices()).devices;

  test.each([
    ['', 'Harbour 3'],
    ['Pier 9', 'Pier 9'],
  ])('is found again when it is added once more, as %j', async (typed, name) => {
    const before = { id, name: 'Harbour 3', address: old };
    expect(await add(typed)).toMatchObject({ id, name, address: device.address, before });
    expect(await listed()).toMatchObject([{ id, name, address: device.address }]);
    expect((await calls.describeDevice({ id })).problem).toBeUndefined();
    await expect(add()).rejects.toMatchObject({ problem: { kind: 'alreadyListed', name } });
  });

  test('is found again also in a list from before ids were kept', async () => {
    await calls.describeDevice({ id });
    const file = join(folder, 'data', 'devices.json');
    writeFileSync(file, readFileSync(file, 'utf8').replace(/"deviceId"/, '"unknown"'));
    calls = open().calls;
    expect(await add()).toMatchObject({ id, name: 'Harbour 3' });
  });

  test('is followed only by the operator when it shows another certificate too', async () => {
    await device.renewCertificate();
    const { address, fingerprint } = device;
    await expect(add()).rejects.toMatchObject({ problem: { kind: 'certificate', fingerprint } });
    const added = calls.addDevice({ address, name: '', fingerprint });
    await expect(added).rejects.toMatchObject({ problem: { kind: 'maybeListed', name: 'Harbour 3' } });
    await expect(calls.changeAddress({ id, address })).rejects.toMatchObject({ problem: { kind: 'certificate', fingerprint } });
    expect(await listed()).toMatchObject([{ address: old }]);
    await calls.changeAddress({ id, address, fingerprint });
    expect((await calls.describeDevice({ id })).problem).toBeUndefined();
  });

  test('is not taken for the one that has its old address now', async () => {
    const other = await startDevice({ port: Number(old.split(':')[1]) });
    const { address, fingerprint } = other;
    try {
      expect((await calls.describeDevice({ id })).problem).toEqual({ kind: 'certificate', fingerprint });
      await expect(calls.trustDevice({ id, fingerprint })).rejects.toMatchObject({ problem: { kind: 'otherDevice' } });
      const added = await calls.addDevice({ address, name: 'Pier 9', fingerprint });
      // What shows the certificate of another listed device is known without a question.
      await expect(calls.changeAddress({ id, address })).rejects.toMatchObject({ problem: { kind: 'otherDevice' } });
      await calls.changeAddress({ id, address: device.address });
      expect(await listed()).toEqual([{ id, name: 'Harbour 3', address: device.address, deviceId: device.state.deviceId }, added]);
    } finally {
      await other.close();
    }
  });
});

test('an id that a device tells only after it was added proves nothing, neither to a cluster nor against the device that has it', async () => {
  const cluster = { id: 'c-1', members: [] as Device[] };
  const [one, two, third] = [await startDevice({ cluster }), await startDevice({ cluster }), await startDevice({ cluster })];
  const impostor = await startDevice({ cluster: { ...cluster, members: [...cluster.members] } });
  const add = async ({ address, fingerprint }: Device) => (await calls.addDevice({ address, name: '', fingerprint })).id;
  try {
    Object.assign(impostor.state, { deviceId: undefined });
    const members = [await add(impostor), await add(one), await add(two)] as const;
    impostor.state.deviceId = third.state.deviceId;
    await calls.describeDevice({ id: members[0] });
    await calls.renameDevice({ id: members[0], name: 'Archive C' });
    const { ManifestSecret, AuthenticationChallenge } = one.unlockMaterial;
    await calls.callCluster({
      members: [...members],
      shown: [],
      operation: 'UnlockCluster',
      input: { ManifestSecret, AuthenticationChallenge },
    });
    expect([impostor, one].map((each) => each.requests.at(-1)?.operation)).toEqual(['DescribeCluster', 'UnlockCluster']);
    await add(third);
  } finally {
    await Promise.all([one, two, third, impostor].map((each) => each.close()));
  }
});

test('a cluster is told through one member when the other falls silent right after both were added', async () => {
  const cluster = { id: 'c-1', members: [] as Device[] };
  const [first, second] = [await startDevice({ cluster }), await startDevice({ cluster })];
  const members: string[] = [];
  for (const { address, fingerprint } of [first, second]) {
    members.push((await calls.addDevice({ address, name: '', fingerprint })).id);
    first.requests.length = 0;
    await calls.describeDevice({ id: members[0] ?? '' });
    await vi.waitFor(() => expect(first.requests.map(({ operation }) => operation)).toContain('DescribeCluster'));
  }
  await first.close();
  await calls.describeDevice({ id: members[0] ?? '' });
  await calls.callCluster({ members, shown: [], operation: 'UnlockCluster', input: { ...second.unlockMaterial } });
  expect(second.requests.at(-1)).toMatchObject({ operation: 'UnlockCluster' });
  await second.close();
});

test('a cluster is told more while a device that was just added to it restarts', async () => {
  const cluster = { id: 'c-1', members: [] as Device[] };
  const devices = [await startDevice({ cluster }), await startDevice({ cluster }), await startDevice()] as const;
  const ids: string[] = [];
  for (const { address, fingerprint } of devices) ids.push((await calls.addDevice({ address, name: '', fingerprint })).id);
  const [first, , added] = devices;
  const members = ids.slice(0, 2);
  added.faults = { all: 'cut' };
  const input = { DeviceIpAddress: '127.0.0.1', ...added.unlockMaterial };
  await calls.callCluster({ members, shown: [], operation: 'AssociateDevice', input });
  await calls.callCluster({ members, shown: [], operation: 'UnlockCluster', input: { ...first.unlockMaterial } });
  expect(first.requests.at(-1)).toMatchObject({ operation: 'UnlockCluster' });
  await Promise.all(devices.map((device) => device.close()));
});

const accepted = { status: 'fulfilled' };
const refused = { status: 'rejected', reason: { problem: { kind: 'failed' } } };
test.each([
  ['UNLOCKING', 'LOCKED', undefined, accepted],
  ['LOCKED', 'not locked', undefined, refused],
  ['UNLOCKED', 'not locked', undefined, accepted],
  ['UNLOCKED', 'LOCKED', undefined, refused],
  ['UNLOCKED', 'LOCKED', 'unknown-error', accepted],
] as const)(
  'that a cluster refuses its unlock material while a member is %s and itself %s (%s answer) ends as %j',
  async (lockState, itself, fault, end) => {
    const cluster = { id: 'c-1', members: [] as Device[] };
    const devices = [await startDevice({ cluster }), await startDevice({ cluster }), await startDevice({ cluster })];
    const members: string[] = [];
    // The last one is not in the list.
    for (const { address, fingerprint } of devices.slice(0, 2))
      members.push((await calls.addDevice({ address, name: '', fingerprint })).id);
    await Promise.all(members.map((member) => calls.describeDevice({ id: member })));
    for (const [index, each] of devices.entries()) {
      each.faults = { UnlockCluster: 'unknown-error', DescribeClusterBootstrap: fault };
      each.state.lockState = index === 2 ? lockState : 'UNLOCKED';
      each.state.isClusterLocked = itself === 'LOCKED';
    }
    const unlocking = calls.callCluster({ members, shown: [], operation: 'UnlockCluster', input: { ...device.unlockMaterial } });
    expect(await Promise.allSettled([unlocking])).toMatchObject([end]);
    await Promise.all(devices.map((each) => each.close()));
  },
);

test('a member that a colleague has removed meanwhile is removed, and nobody is told to do it again', async () => {
  const cluster = { id: 'c-1', members: [] as Device[] };
  const devices = [await startDevice({ cluster }), await startDevice({ cluster }), await startDevice({ cluster })] as const;
  const members: string[] = [];
  for (const { address, fingerprint } of devices) members.push((await calls.addDevice({ address, name: '', fingerprint })).id);
  await Promise.all(members.map((member) => calls.describeDevice({ id: member })));
  const [first, second, removed] = devices;
  removed.cluster = undefined;
  const input = { DeviceId: removed.state.deviceId ?? '' };
  await calls.callCluster({ members, shown: [], speaker: members[0], operation: 'DisassociateDevice', input });
  expect([first, second].flatMap(({ requests }) => requests.map(({ operation }) => operation))).not.toContain('DisassociateDevice');
  await Promise.all(devices.map((each) => each.close()));
});

test('a device without a certificate is known by its id, and another one is told nothing', async () => {
  const asked: unknown[] = [];
  let DeviceId = 'd-1';
  const plain = createServer(({ headers }, response) => {
    asked.push(headers['x-brenn-target']);
    response.end(JSON.stringify({ DeviceId, UnlockStatus: { State: 'LOCKED' } }));
  });
  const added = await calls.addDevice({ address: `http://${await listen(plain)}`, name: '', isUnencrypted: true });
  DeviceId = 'd-2';
  expect(await calls.describeDevice({ id: added.id })).toMatchObject({ problem: { kind: 'otherDevice' } });
  asked.length = 0;
  const unlocking = calls.unlockDevice({ id: added.id, manifestSecret: 'secret', authenticationChallenge: {} });
  await expect(unlocking).rejects.toMatchObject({ problem: { kind: 'otherDevice' } });
  expect(asked).toEqual([]);
  DeviceId = 'd-1';
  expect((await calls.describeDevice({ id: added.id })).problem).toBeUndefined();
  plain.close();
});

test('a device that tells no id is not taken for another one', async () => {
  const other = await startDevice({ deviceId: '' });
  try {
    const way = { address: other.address, fingerprint: other.fingerprint };
    await calls.addDevice({ name: '', ...way });
    await expect(calls.changeAddress({ id, ...way })).rejects.toMatchObject({ problem: { kind: 'otherDevice' } });
  } finally {
    await other.close();
  }
});

test('a cluster is told through the member that the operator chose', async () => {
  const other = await startDevice({ lockState: 'LOCKED', cluster: { id: 'cluster-1', members: [] } });
  try {
    const { id: speaker } = await calls.addDevice({ address: other.address, name: 'Harbour 4', fingerprint: other.fingerprint });
    await calls.callCluster({ members: [id, speaker], shown: [], speaker, operation: 'UnlockCluster', input: { ...other.unlockMaterial } });
    expect(other.requests).toContainEqual(expect.objectContaining({ operation: 'UnlockCluster' }));
  } finally {
    await other.close();
  }
});

test('the compute service is found by what the device tells of it', async () => {
  const answer = await calls.callCompute({ id, operation: 'DescribeInstances', input: {} });
  expect(answer).toMatchObject({ Reservations: expect.arrayContaining([{ Instances: expect.any(Array) }]) });
});

test('a device chooses no path on the host that it names for its compute service', async () => {
  const compute = device.state.services.find(({ ServiceId }) => ServiceId === 'ruxel');
  Object.assign(compute ?? {}, { Endpoints: [{ Protocol: 'https', Host: '127.0.0.1:1/admin/reset?x=' }] });
  const calling = calls.callCompute({ id, operation: 'DescribeInstances', input: {} });
  await expect(calling).rejects.toMatchObject({ problem: { kind: 'untoldCompute' } });
});

test('a damaged certificate of the compute service is a fault of the device', async () => {
  for (const certificate of device.state.certificates) certificate.Certificate = 'damaged';
  const calling = calls.callCompute({ id, operation: 'DescribeInstances', input: {} });
  await expect(calling).rejects.toMatchObject({ problem: { kind: 'unreadable' } });
});

const saveLog = () =>
  calls.saveLog({
    id,
    log: 'log-system',
    name: 'system',
    size: 300_000,
    authenticationChallenge: { ...device.unlockMaterial.AuthenticationChallenge },
  });

test('a log is saved whole, in the place that the operator chose', async () => {
  desktop.askWhereToSave.mockResolvedValue(join(folder, 'system.log'));
  expect(await saveLog()).toBe('saved');
  expect(readFileSync(join(folder, 'system.log'))).toHaveLength(300_000);
  const [transfer] = await calls.listTransfers({ id });
  expect(transfer).toMatchObject({ state: 'done', moved: 300_000, fileName: 'system.log' });
  expect(await calls.listTransfers({ id: randomUUID() })).toEqual([]);
  // With a name of its own it need not take the place of an older one.
  expect(desktop.askWhereToSave).toHaveBeenLastCalledWith(expect.stringMatching(/^system \d{4}-\d\d-\d\d \d\d-\d\d-\d\d\.log$/));
});

test.each([
  ['cut', 'silent'],
  ['empty', 'emptyFile'],
  ['sign-in-page', 'webPage'],
] as const)('a log in whose place something else comes (%s) leaves no half file behind, and no empty one', async (fault, kind) => {
  const path = join(folder, 'system.log');
  desktop.askWhereToSave.mockImplementation(async () => {
    writeFileSync(path, '');
    return path;
  });
  device.faults = { GetLog: fault };
  await expect(saveLog()).rejects.toMatchObject({ problem: { kind } });
  expect(readdirSync(folder)).toEqual(['data']);
});

test('a file that is on its way when Tessary ends is called off', async () => {
  const { calls: closing, close } = open();
  desktop.askWhereToSave.mockResolvedValue(join(folder, 'system.log'));
  device.faults = { GetLog: 'slow' };
  const saving = closing.saveLog({ id, log: 'log-system', name: 'system', authenticationChallenge: {} });
  await vi.waitFor(async () => expect(await closing.listTransfers({ id })).toHaveLength(1));
  await close();
  expect(await saving).toBe('cancelled');
});

test('only a file that the operator chose goes to a device', async () => {
  const file = join(folder, 'data', 'devices.json') as never;
  await expect(calls.uploadUpdate({ id, file })).rejects.toMatchObject({ problem: { kind: 'unexpected' } });
  expect(device.requests.map(({ operation }) => operation)).not.toContain('StageOfflineUpdates');
});

test('a place that cannot be written to is a matter of this computer, not of the device', async () => {
  desktop.askWhereToSave.mockResolvedValue(join(folder, 'missing', 'system.log'));
  await expect(saveLog()).rejects.toMatchObject({ problem: { kind: 'notSaved', diskIsFull: false } });
});

test('an update goes to the device as it is, and can be called off', async () => {
  const file = new ChosenFile(join(folder, 'update.zip'));
  writeFileSync(file.path, 'version 4.3.0\n'.padEnd(5_000_000, '.'));
  await calls.uploadUpdate({ id, file });
  expect(device.requests.at(-1)?.input).toMatchObject({ LocalUpdates: { size: 5_000_000 } });

  device.faults = { StageOfflineUpdates: 'slow' };
  const upload = calls.uploadUpdate({ id, file });
  const transfer = await vi.waitFor(async () => {
    const running = (await calls.listTransfers({ id })).find(({ state }) => state === 'running');
    return running ?? expect.fail('nothing runs');
  });
  await calls.cancelTransfer({ transfer: transfer.id });
  await expect(upload).rejects.toMatchObject({ problem: { kind: 'cancelled' } });
});

test('a failed upload that the operator gives up is cancelled', async () => {
  const stateOfUpload = async () => (await calls.listTransfers({ id })).map(({ state }) => state);
  await expect(calls.uploadUpdate({ id, file: new ChosenFile(join(folder, 'gone.zip')) })).rejects.toThrow();
  expect(await stateOfUpload()).toEqual(['failed']);
  const [transfer] = await calls.listTransfers({ id });
  await calls.cancelTransfer({ transfer: transfer?.id ?? '' });
  expect(await stateOfUpload()).toEqual(['cancelled']);
});

test('an update that is gone does not end Tessary where another device answers, which is sent nothing', async () => {
  device.state.deviceId = 'another one';
  expect((await calls.describeDevice({ id })).problem).toEqual({ kind: 'otherDevice' });
  const uploading = calls.uploadUpdate({ id, file: new ChosenFile(join(folder, 'gone.zip')) });
  await expect(uploading).rejects.toMatchObject({ problem: { kind: 'otherDevice' } });
  // An error that nobody hears of would come now, and fail this run.
  await pause(50);
});

test("the vendor's services are called with the profile that the operator chose, for whole lists", async () => {
  const vendor = await startVendor();
  const { accessKeyId, secretAccessKey } = vendor.credentials;
  const file = join(folder, 'credentials');
  writeFileSync(
    file,
    `[north-sea]\nbrenn_access_key_id = ${accessKeyId}\nbrenn_secret_access_key = ${secretAccessKey}\nregion = eu-coast-1\n`,
  );
  vi.stubEnv('BRENN_CREDENTIALS_FILE', file);
  vi.stubEnv('BRENN_CONFIG_FILE', join(folder, 'none'));
  vi.stubEnv('BRENN_ACCESS_KEY_ID', 'OF-SOMEBODY-ELSE');
  vi.stubEnv('BRENN_SECRET_ACCESS_KEY', 'secret');
  try {
    const { calls: withVendor } = open({ vendorEndpoint: vendor.endpoint });
    await withVendor.chooseAccount({ profile: 'north-sea' });
    // One that is added while the pages are read moves the others.
    vendor.state.devices.splice(5, 0, ...vendor.state.devices.slice(4, 5));
    const { devices } = (await withVendor.callRemoteDevices({ operation: 'ListDevices', input: {} })) as { devices: object[] };
    expect(devices).toHaveLength(6);
    expect(await withVendor.describeAccount()).toMatchObject({ profile: 'north-sea', region: 'eu-coast-1', answeredAt: expect.any(Date) });
    await withVendor.chooseAccount({ region: 'eu-west-1' });
    expect(await withVendor.describeAccount()).toMatchObject({ profile: 'north-sea', region: 'eu-west-1', answeredAt: undefined });
  } finally {
    vi.unstubAllEnvs();
    await vendor.close();
  }
});

test('what devices told the vendor last is as old as it is, also where the clock of this computer is wrong', async () => {
  const vendor = await startVendor();
  vi.stubEnv('BRENN_ACCESS_KEY_ID', vendor.credentials.accessKeyId);
  vi.stubEnv('BRENN_SECRET_ACCESS_KEY', vendor.credentials.secretAccessKey);
  vi.stubEnv('BRENN_REGION', 'eu-coast-1');
  try {
    const { calls: withVendor } = open({ vendorEndpoint: vendor.endpoint });
    for (const minutes of [-20, 0, 20]) {
      vendor.clock.ahead = minutes * 60_000;
      const input = { managedDeviceId: 'd-6f20' };
      const { lastReachedOutAt } = (await withVendor.callRemoteDevices({ operation: 'DescribeDevice', input })) as {
        lastReachedOutAt: Date;
      };
      expect(Math.abs(Date.now() - lastReachedOutAt.getTime())).toBeLessThan(60_000);
    }
  } finally {
    vi.unstubAllEnvs();
    await vendor.close();
  }
});

test('no account is used where it is not known any more which one the operator chose', async () => {
  await calls.chooseAccount({ profile: 'north-sea' });
  writeFileSync(join(folder, 'data', 'account.json'), '{"profilf": "north-sea"}');
  const later = open().calls;
  const call = later.callRemoteDevices({ operation: 'ListDevices', input: {} });
  await expect(call).rejects.toMatchObject({ problem: { kind: 'lostAccount' } });
  const { profile, damagedChoice = '' } = await later.describeAccount();
  expect([profile, readFileSync(damagedChoice, 'utf8')]).toEqual([undefined, '{"profilf": "north-sea"}']);
  await later.chooseAccount({ profile: 'south-bay' });
  expect(await open().calls.describeAccount()).toMatchObject({ profile: 'south-bay', damagedChoice: undefined });
  expect(readdirSync(join(folder, 'data'))).toContainEqual(expect.stringMatching(/^account\.damaged-/));
});

test.each<[string, object]>([
  ['', { kind: 'noAccount' }],
  ['brenn_access_key_id = K', { kind: 'badAccount', message: expect.stringContaining('Add the other one.') }],
  ['brenn_access_key_id', { kind: 'badAccount', message: expect.stringContaining('credentials, line 3') }],
  ['brenn_access_key_id = K\nbrenn_secret_access_key = S', { kind: 'refused' }],
])('keys that are written as %j are told as what they are, and corrected ones work at once', async (keys, problem) => {
  const vendor = await startVendor();
  const { accessKeyId, secretAccessKey } = vendor.credentials;
  const file = join(folder, 'credentials');
  const write = (text: string) => writeFileSync(file, `[default]\nregion = eu-coast-1\n${text}`);
  vi.stubEnv('BRENN_CREDENTIALS_FILE', file);
  vi.stubEnv('BRENN_CONFIG_FILE', join(folder, 'none'));
  vi.stubEnv('BRENN_RUXEL_METADATA_ENDPOINT', 'http://127.0.0.1:1');
  vi.stubEnv('BRENN_REGION', 'eu-coast-1');
  try {
    const onServiceCallEnd = vi.fn();
    const { calls: withVendor } = open({ vendorEndpoint: vendor.endpoint, onServiceCallEnd });
    const listJobs = () => withVendor.callJobs({ operation: 'ListJobs', input: {} });
    write(keys);
    for (let time = 0; time < 3; time++) await expect(listJobs()).rejects.toMatchObject({ problem });
    write(`brenn_access_key_id = ${accessKeyId}\nbrenn_secret_access_key = ${secretAccessKey}`);
    await listJobs();
    expect(onServiceCallEnd).toHaveBeenLastCalledWith(200);
  } finally {
    vi.unstubAllEnvs();
    await vendor.close();
  }
});

test('the vendor gets five questions a second, and at once what the operator does', async () => {
  const vendor = await startVendor();
  const { accessKeyId, secretAccessKey } = vendor.credentials;
  vi.stubEnv('BRENN_ACCESS_KEY_ID', accessKeyId);
  vi.stubEnv('BRENN_SECRET_ACCESS_KEY', secretAccessKey);
  vi.stubEnv('BRENN_REGION', 'eu-coast-1');
  try {
    const { calls: withVendor } = open({ vendorEndpoint: vendor.endpoint });
    const ask = () => withVendor.callRemoteDevices({ operation: 'DescribeDevice', input: { managedDeviceId: 'd-6f20' } });
    const begin = performance.now();
    const questions = Array.from({ length: 12 }, ask);
    await withVendor.callRemoteDevices({ operation: 'CreateTask', input: { targets: ['d-6f20'], command: { unlock: {} } } });
    expect(vendor.requests.length).toBeLessThan(6);
    await Promise.all(questions);
    expect(performance.now() - begin).toBeGreaterThan(2000);
    expect(vendor.requests.filter(({ isThrottled }) => isThrottled)).toEqual([]);
  } finally {
    vi.unstubAllEnvs();
    await vendor.close();
  }
});

test.each([
  ['eu-coast-1', 'BRENN_DOMAIN_MAIN'],
  ['cn-north-1', 'BRENN_DOMAIN_CHINA'],
])('where nobody has set the domain of the services in %s, %s is missing', async (region, setting) => {
  await calls.chooseAccount({ profile: 'north-sea', region });
  const call = calls.callJobs({ operation: 'ListJobs', input: {} });
  await expect(call).rejects.toMatchObject({ problem: { kind: 'noDomain', setting } });
});

test('a mistyped region is a problem of the account, until it is corrected', async () => {
  const file = join(folder, 'credentials');
  vi.stubEnv('BRENN_CREDENTIALS_FILE', file);
  vi.stubEnv('BRENN_CONFIG_FILE', join(folder, 'none'));
  try {
    const { calls: withVendor } = open();
    const listJobs = () => withVendor.callJobs({ operation: 'ListJobs', input: {} });
    writeFileSync(file, '[default]\nregion = US-West-2');
    const message = expect.stringContaining('"US-West-2" is not a region');
    await expect(listJobs()).rejects.toMatchObject({ problem: { kind: 'badAccount', message } });
    writeFileSync(file, '[default]\nregion = us-west-2');
    expect(await withVendor.describeAccount()).toMatchObject({ region: 'us-west-2' });
    await expect(listJobs()).rejects.toMatchObject({ problem: { kind: 'noDomain' } });
  } finally {
    vi.unstubAllEnvs();
  }
});

const keys = 'brenn_access_key_id = K\nbrenn_secret_access_key = S';
const role = `role_tyx = reader\nsource_profile = default\n${keys}`;

test.each<[string, string, object]>([
  ['ENOTFOUND', keys, { kind: 'nameNotFound', name: 'jobs.mistyped.test' }],
  ['ENOTFOUND', role, { kind: 'nameNotFound', name: expect.stringMatching(/^grell\./) }],
  ['EAI_AGAIN', role, { kind: 'silent' }],
])('a name of the vendor that is looked up in vain (%s) with %j is told', async (code, profile, problem) => {
  const file = join(folder, 'credentials');
  writeFileSync(file, `[default]\nregion = us-wset-2\n${profile}`);
  vi.stubEnv('BRENN_CREDENTIALS_FILE', file);
  vi.stubEnv('BRENN_CONFIG_FILE', join(folder, 'none'));
  const lookup = vi.spyOn(dns, 'lookup').mockImplementation(((hostname: string, _options: object, tell: (error: Error) => void) => {
    setImmediate(tell, Object.assign(new Error(`getaddrinfo ${code}`), { code, hostname, syscall: 'getaddrinfo' }));
  }) as never);
  try {
    const { calls: withVendor } = open({ vendorEndpoint: new URL('https://jobs.mistyped.test') });
    await expect(withVendor.callJobs({ operation: 'ListJobs', input: {} })).rejects.toMatchObject({ problem });
  } finally {
    lookup.mockRestore();
    vi.unstubAllEnvs();
  }
});

test('keys that the network offers are used only when the operator agrees', async () => {
  const vendor = await startVendor();
  const { accessKeyId: AccessKeyId, secretAccessKey: SecretAccessKey } = vendor.credentials;
  const neighbour = createServer(({ url }, response) => {
    response.end(url === '/credentials/role' ? JSON.stringify({ AccessKeyId, SecretAccessKey }) : 'role');
  });
  vi.stubEnv('BRENN_RUXEL_METADATA_ENDPOINT', `http://${await listen(neighbour)}`);
  vi.stubEnv('BRENN_CREDENTIALS_FILE', join(folder, 'none'));
  vi.stubEnv('BRENN_CONFIG_FILE', join(folder, 'none'));
  vi.stubEnv('BRENN_REGION', 'eu-coast-1');
  try {
    const { calls: withVendor } = open({ vendorEndpoint: vendor.endpoint });
    const listJobs = () => withVendor.callJobs({ operation: 'ListJobs', input: {} });
    await expect(listJobs()).rejects.toMatchObject({ problem: { kind: 'foundKeys' } });
    await withVendor.acceptFoundKeys();
    await listJobs();
    expect(await withVendor.describeAccount()).toMatchObject({ keysFrom: 'instanceMetadata' });
    await withVendor.chooseAccount({ profile: 'other' });
    await expect(listJobs()).rejects.toMatchObject({ problem: { kind: 'foundKeys' } });
  } finally {
    vi.unstubAllEnvs();
    neighbour.close();
    await vendor.close();
  }
});
