/*
 * Plays an unlocking through `endOfUnlocking` with fake time and a stubbed bridge. Three listed
 * devices and one that only B tells of begin on their way, except for C, which is silent. After a
 * minute without an end the states are swapped, and another minute later the kind and the names
 * that were told are compared.
 */
import { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DeviceStatus, PageBridge } from '../../../bridge/contract.ts';
import { devicesQuery } from '../../device/data.ts';
import { statusQuery } from '../../device/status.ts';
import { endOfUnlocking } from './end-of-unlocking.ts';

// With fake time, the two minutes of waiting pass at once, and `Date.now()` moves along with the
// timers.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const names = ['A', 'B', 'C'];
/**
 * A silent device last answered at the epoch, far longer ago than the 30 seconds that count as a
 * short silence.
 */
const statusOf = (state = 'SILENT'): DeviceStatus =>
  state === 'SILENT' ? { answeredAt: new Date(0), problem: { kind: 'silent' } } : { lockState: state, answeredAt: new Date() };

/** Gives what is told when A, B, C and D have got into the states `after`. D is not in the list, and only B tells of it. */
async function unlock(after: readonly string[]) {
  // C is silent from the start, so it counts as late: found locked afterwards, it makes the
  // cluster partly locked, not locked again.
  let states: readonly string[] = ['UNLOCKING', 'UNLOCKING', 'SILENT', 'UNLOCKING'];
  const calls: Partial<PageBridge> = {
    describeDevice: async ({ id }) => statusOf(states[names.indexOf(id)]),
    listMembersByTrust: async ({ members }) => members,
    callDevice: async ({ id }) => {
      // B answers every operation with the same object, which has no bootstrap state. So each
      // member has to be unlocked itself for the end to be `unlocked`.
      if (id !== 'B' || states[1] === 'SILENT') throw new Error('It does not tell.');
      return { Devices: [{ DeviceId: 'D', UnlockStatus: { State: states[3] } }] } as never;
    },
  };
  globalThis.bridge = calls as PageBridge;
  const queries = new QueryClient();
  const devices = names.map((id) => ({ id, name: id, address: id, deviceId: id }));
  queries.setQueryData(devicesQuery.queryKey, { devices });
  // The statuses must be in the cache before the call, as `endOfUnlocking` reads from there who is
  // silent at the beginning.
  for (const [index, id] of names.entries()) queries.setQueryData(statusQuery(id).queryKey, statusOf(states[index]));
  const tell = vi.fn();
  // Not awaited: the promise can settle only while the timers are advanced below.
  void endOfUnlocking(queries, { id: 'c-62f1', name: 'Mill', members: devices.map((device) => ({ ...device, status: {} })) }).then(tell);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(tell).not.toHaveBeenCalled();
  states = after;
  await vi.advanceTimersByTimeAsync(60_000);
  return tell.mock.lastCall?.[0];
}

// Where no member or all of them are concerned, the cluster's name stands for them, hence "Mill"
// in the first row. A locked D outweighs a silent C in the fourth. In the last one everybody in
// the list is silent and B no longer tells of D, so there is no end.
test.each([
  [['UNLOCKED', 'UNLOCKED', 'UNLOCKED', 'UNLOCKED'], { kind: 'unlocked', devices: ['Mill'] }],
  [['UNLOCKED', 'UNLOCKED', 'SILENT', 'UNLOCKED'], { kind: 'noAnswer', devices: ['C'] }],
  [['UNLOCKED', 'UNLOCKED', 'LOCKED', 'UNLOCKED'], { kind: 'partlyLocked', devices: ['C'] }],
  [['UNLOCKED', 'UNLOCKED', 'SILENT', 'LOCKED'], { kind: 'lockedAgain', devices: ['D'] }],
  [['UNLOCKED', 'UNLOCKED', 'UNLOCKED', 'NOT TOLD'], { kind: 'inTrouble', devices: ['D'] }],
  [['SILENT', 'SILENT', 'SILENT', 'UNLOCKED'], undefined],
])('that the members end as %j is told as %j', async (after, end) => {
  expect(await unlock(after)).toEqual(end && expect.objectContaining(end));
});
