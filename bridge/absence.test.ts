import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openAbsence } from './absence.ts';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

const accepted = { reason: 'restart', isAccepted: true, wasUnlocked: true } as const;
const lost = { ...accepted, isAccepted: false };
const [silent, failed] = [{ problem: 'silent' }, { problem: 'failed' }] as const;
const [locked, unlocked] = [{ lockState: 'LOCKED' }, { lockState: 'UNLOCKED' }];

/** Minutes pass between the looks at the device. */
test.each([
  ['goes and comes back locked', accepted, [unlocked, silent, locked], 1, { hasRestarted: true }],
  ['is cut off, and is unlocked as before', lost, [silent, unlocked], 0.1, { hasRestarted: false }],
  ['is cut off for so long that somebody may have unlocked it again', lost, [silent, silent, unlocked], 2, {}],
  ['was locked before', { ...accepted, wasUnlocked: false }, [silent, locked], 1, {}],
  ['locks itself before it goes', accepted, [locked], 0.1, { away: { reason: 'restart' } }],
  ['is out of reach for a moment before it goes', accepted, [silent, unlocked], 0.1, { away: { reason: 'restart' } }],
  ['does not say whether it is locked', accepted, [silent, { lockState: undefined }], 0.1, { away: { reason: 'restart' } }],
  ['never goes', accepted, [unlocked, unlocked], 6, {}],
  ['has faults before it is off', { ...accepted, reason: 'shutDown' }, [failed], 0.1, {}],
  ['is off', { ...accepted, reason: 'shutDown' }, [failed, silent], 60, { away: { reason: 'shutDown' } }],
  ['is silent, and may never have heard that it is to shut down', { ...lost, reason: 'shutDown' }, [silent], 0.1, {}],
] as const)('a device that is told to go and %s', (_case, order, looks, minutes, end) => {
  const absence = openAbsence();
  absence.begin(order);
  let known = {};
  for (const look of looks) {
    vi.advanceTimersByTime(minutes * 60_000);
    known = 'problem' in look ? { away: absence.whileItFails(look.problem, undefined) } : absence.whenItAnswers(look.lockState);
  }
  expect(JSON.parse(JSON.stringify(known))).toEqual('away' in end ? { away: expect.objectContaining(end.away) } : end);
});
