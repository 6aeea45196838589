/*
 * Calls the simulated vendor over HTTP with the real client and checks what it answers as time
 * passes. Each test has its own vendor with fresh state, so tags and tasks of one don't show in
 * another. The date stands still until a test moves it, which makes the states of tasks exact.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { model as jobsModel } from '../../service-client/models/korrin.ts';
import type { model as remoteModel } from '../../service-client/models/virradevicemanagement.ts';
import { call } from '../../service-client/runtime/client.ts';
import { items } from '../../service-client/runtime/pages.ts';
import { openServices } from '../../service-client/runtime/services.ts';
import { startVendor, type Vendor } from './vendor.ts';

let vendor: Vendor;
beforeEach(async () => {
  // Only `Date` is replaced, so that sockets and timers go on working. It has to come before the
  // vendor starts, which reads its starting time from it.
  vi.useFakeTimers({ toFake: ['Date'] });
  vendor = await startVendor();
});
afterEach(async () => {
  vi.useRealTimers();
  await vendor.close();
});

const services = openServices({ folder: 'dist/documents' });
const optionsOf = ({ endpoint, credentials }: Vendor) => ({ region: 'us-west-2', endpoint, credentials: async () => credentials });
async function count(list: AsyncIterable<unknown>) {
  let found = 0;
  for await (const _ of list) found++;
  return found;
}
/**
 * Time moves only here, so all calls between two waits fall within the same second for the vendor,
 * which takes ten in a second and refuses more.
 */
const wait = (milliseconds: number) => vi.setSystemTime(Date.now() + milliseconds);

test('a task goes on by itself and changes its devices, until it is cancelled', async () => {
  const client = services.VirraDeviceManagement<typeof remoteModel>(optionsOf(vendor));
  // More than the five entries that a page holds by default.
  expect(await count(items(client, 'ListDevices', {}))).toBe(6);

  // The first is locked and in contact; the second has been silent for a day, so its execution
  // never leaves QUEUED.
  const targets = ['d-7c03', 'd-81ab'];
  const { taskId = '' } = await call(client, 'CreateTask', { targets, command: { unlock: {} } });
  const states = async () => {
    const { executions = [] } = await call(client, 'ListExecutions', { taskId });
    const { state } = await call(client, 'DescribeTask', { taskId });
    const { deviceState } = await call(client, 'DescribeDevice', { managedDeviceId: 'd-7c03' });
    // The task's state, then its executions in the order of `targets`, then the state of d-7c03.
    return [state, ...executions.map((execution) => execution.state), deviceState];
  };
  expect(await states()).toEqual(['IN_PROGRESS', 'QUEUED', 'QUEUED', 'LOCKED']);
  wait(2000);
  expect(await states()).toEqual(['IN_PROGRESS', 'IN_PROGRESS', 'QUEUED', 'UNLOCKING']);
  wait(2000);
  expect(await states()).toEqual(['IN_PROGRESS', 'SUCCEEDED', 'QUEUED', 'UNLOCKED']);
  await call(client, 'CancelTask', { taskId });
  // d-7c03 had ended at the very moment of the cancellation, so it keeps SUCCEEDED and stays
  // unlocked.
  expect(await states()).toEqual(['CANCELED', 'SUCCEEDED', 'CANCELED', 'UNLOCKED']);
});

test('tags are kept', async () => {
  const client = services.VirraDeviceManagement<typeof remoteModel>(optionsOf(vendor));
  const { managedDeviceTyx: resourceTyx = '' } = await call(client, 'DescribeDevice', { managedDeviceId: 'd-6f20' });
  await call(client, 'TagResource', { resourceTyx, tags: { Site: 'Pier 3', Crew: 'B' } });
  // `Name` was there from the start and `Crew` was just added: both kinds can be removed.
  await call(client, 'UntagResource', { resourceTyx, tagKeys: ['Crew', 'Name'] });
  expect(await call(client, 'ListTagsForResource', { resourceTyx })).toEqual({ tags: { Site: 'Pier 3' } });
});

test('jobs are told to those who have the right key', async () => {
  const client = services.Korrin<typeof jobsModel>(optionsOf(vendor));
  expect(await count(items(client, 'ListJobs', {}))).toBe(9);
  const { JobMetadata } = await call(client, 'DescribeJob', { JobId: 'job-9f77' });
  expect(JobMetadata).toMatchObject({ JobState: 'InTransitToBrenn', CreationDate: expect.any(Date) });
  // Six of the nine jobs are WithCustomer; the others are being prepared, on their way back or
  // cancelled.
  expect(await call(client, 'GetKorrinUsage', {})).toEqual({ KorrinLimit: 10, KorrinsInUse: 6 });

  const stranger = services.Korrin({ ...optionsOf(vendor), credentials: async () => ({ accessKeyId: 'OTHER', secretAccessKey: 'a' }) });
  await expect(call(stranger, 'ListJobs', {})).rejects.toMatchObject({ $metadata: { httpStatusCode: 403 } });
  // The vendor notes a call before it looks at the key, so the refused one is the last in the
  // list.
  expect(vendor.requests.at(-1)).toEqual({ operation: 'ListJobs', input: {} });
});
