/*
 * Plays short histories of a device through `learn` and checks the status that comes out at the
 * end. Each row of the table holds a title, the news in order, the minutes between two of them,
 * and the part of the status that matters. The test hands each result to the next call, so an
 * order given early in a row still counts for what comes later. The time is a plain number that
 * the test moves on itself, so no row has to wait.
 */
import { expect, test } from 'vitest';
import type { DeviceStatus } from './contract.ts';
import { type Known, learn, type News } from './device-status.ts';

/**
 * Without a state the device has answered, yet `learn` can take it neither for locked nor for
 * unlocked.
 */
const says = (State?: string): News => ({ description: { UnlockStatus: { State } } });
const [locked, unlocking, unlocked] = [says('LOCKED'), says('UNLOCKING'), says('UNLOCKED')];
/**
 * Of these two only the silent one marks a pending order as having been silent. A failure is still
 * an answer, so it cannot show that the device was gone.
 */
const [silent, failed] = [{ problem: { kind: 'silent' } }, { problem: { kind: 'failed', message: '', code: '' } }] as const;
const webPage = { problem: { kind: 'webPage' } } as const;
/**
 * `learn` tells the kinds of news apart by their outer key and merges what is inside into the
 * status, which is why a row can expect `details.details` as it stands.
 */
const details = { details: { alerts: [{ Name: 'Disk' }], software: { InstalledVersion: '4.2.1' } } };
/**
 * The absence counts from the last description, not from these details. With steps of 20 minutes
 * the silence comes 40 minutes after the unlocked answer and is excused; with steps of 31 it comes
 * after 62, which is more than the hour.
 */
const installing = { details: { software: { InstallState: 'INSTALLING' } } };

/**
 * An accepted order starts as not yet silent, so a locked answer a few seconds later does not
 * prove a restart. One that may not have been heard starts as if silent already.
 */
const restart = { reason: 'restart', isAccepted: true, stateBefore: 'UNLOCKED' } as const;
const whileUnlocking = { ...restart, stateBefore: 'UNLOCKING' } as const;
const shutDown = { ...restart, reason: 'shutDown' } as const;
/**
 * While the device has no problem, `learn` makes no pending order of this and only sets the
 * install state. After a silence it begins an absence as the other orders do.
 */
const update = { order: { ...restart, reason: 'update' } } as const;
/** The device broke off, and may not have heard it. */
const lost = { isAccepted: false };

/**
 * Compares the reason alone, so that rows need not work out the time since when the device is
 * away.
 */
const away = (reason: string) => ({ away: expect.objectContaining({ reason }) });
const here = { away: undefined };

/** What comes, and how many minutes lie between. */
const cases: readonly (readonly [string, readonly News[], number, DeviceStatus | ReturnType<typeof away>])[] = [
  ['is unlocked tells its alerts', [unlocked, details], 0.1, details.details],
  ['goes silent stays as it was', [unlocked, details, silent], 0.1, { lockState: 'UNLOCKED', ...silent, ...details.details }],
  ['has locked itself has no alerts any more', [unlocked, details, locked], 0.1, { alerts: undefined, software: undefined }],
  ['has locked itself since it was asked for its alerts tells none', [unlocked, locked, details], 0.1, { alerts: undefined }],
  ['answers again has no problem', [silent, unlocked], 0.1, { problem: undefined }],

  ['gets its unlock material unlocks at once', [silent, { unlocking: 'begun' }], 0.1, { lockState: 'UNLOCKING', problem: undefined }],
  ['is unlocking tells since when', [{ unlocking: 'begun' }, unlocking], 1, { unlockingSince: expect.any(Date) }],
  ['was not unlocked in the end says so while it is locked', [{ unlocking: 'failed' }, locked], 1, { unlocking: 'failed' }],
  ['is locked after all does not unlock for long', [{ unlocking: 'timedOut' }, unlocking, locked], 1, { unlocking: undefined }],
  ['is unlocked after all has not failed', [{ unlocking: 'timedOut' }, unlocking, unlocked], 1, { unlocking: undefined }],

  ['restarts is excused for 15 minutes', [{ order: restart }, silent], 14, away('restart')],
  ['restarts may have a web page in its place', [{ order: restart }, webPage], 1, away('restart')],
  ['had a web page in its place while it restarted is back', [{ order: restart }, webPage, locked], 0.1, { ...here, hasRestarted: true }],
  ['restarts is not excused for longer', [{ order: restart }, silent], 16, here],
  [
    'restarts comes back locked, maybe with faults first',
    [{ order: restart }, silent, failed, locked, unlocked],
    1,
    { ...here, hasRestarted: true },
  ],
  [
    'is told to restart again has yet to do so',
    [{ order: restart }, silent, locked, { order: restart }, failed],
    1,
    { ...away('restart'), hasRestarted: undefined },
  ],
  [
    'was locked before it restarted cannot prove it',
    [{ order: { ...restart, stateBefore: 'LOCKED' } }, silent, locked],
    1,
    { ...here, hasRestarted: undefined },
  ],
  [
    'is told to restart while it still unlocks is told as unlocking no more',
    [{ unlocking: 'begun' }, { unlocking: 'timedOut' }, { order: whileUnlocking }],
    0.1,
    { ...away('restart'), unlocking: undefined, unlockingSince: undefined },
  ],
  [
    'may not have heard that it is to restart goes on unlocking',
    [{ unlocking: 'begun' }, { order: { ...whileUnlocking, ...lost } }],
    0.1,
    { unlockingSince: expect.any(Date) },
  ],
  ['was unlocking is locked after its restart', [{ order: whileUnlocking }, silent, locked], 0.1, { ...here, hasRestarted: true }],
  ['may go on unlocking for a moment before it restarts', [{ order: whileUnlocking }, silent, unlocking], 0.1, away('restart')],
  [
    'was unlocking, and may not have heard of a restart, cannot prove it',
    [{ order: { ...whileUnlocking, ...lost } }, silent, locked],
    0.1,
    { ...here, hasRestarted: undefined },
  ],
  ['restarts while this computer sleeps is back', [{ order: restart }, locked], 3, { ...here, hasRestarted: true }],
  ['may lock itself before it restarts', [{ order: restart }, locked], 0.1, away('restart')],
  ['may be out of reach for a moment before it restarts', [{ order: restart }, silent, unlocked], 0.1, away('restart')],
  ['does not say whether it is locked may yet restart', [{ order: restart }, silent, says()], 0.1, away('restart')],
  ['never restarts is no longer expected to', [{ order: restart }, unlocked, unlocked], 6, { ...here, hasRestarted: undefined }],
  [
    'did not hear that it is to restart has not done so',
    [{ order: { ...restart, ...lost } }, silent, unlocked],
    0.1,
    { ...here, hasRestarted: false },
  ],
  [
    'may have been unlocked again since its restart proves nothing',
    [{ order: { ...restart, ...lost } }, silent, silent, unlocked],
    2,
    { hasRestarted: undefined },
  ],

  ['shuts down may have faults first, which is no absence', [{ order: shutDown }, failed], 0.1, here],
  ['is shut down stays away', [{ order: shutDown }, failed, silent], 60, away('shutDown')],
  ['is only cut off is not shut down', [{ order: { ...shutDown, ...lost } }, silent], 0.1, here],

  ['is told to update installs it first', [unlocked, update], 0.1, { ...here, software: { InstallState: 'INSTALLING' } }],
  ['updates itself is excused for an hour', [unlocked, installing, silent], 20, away('update')],
  ['updates itself is not excused for longer', [unlocked, installing, silent], 31, here],
  ['went away as it was told to update is excused', [unlocked, silent, update, silent], 10, away('update')],
];

test.each(cases)('a device that %s', (_case, news, minutes, expected) => {
  let time = Date.parse('2026-05-12T14:32:00Z');
  let known: Known = { status: {} };
  for (const each of news) {
    known = learn(known, each, new Date(time));
    // The first news comes at the start, the next one step later. A step of 0.1 is 6 seconds. One
    // of 3 minutes exceeds the 2 that `learn` allows between answers, so it counts as a silence
    // although no silent news came.
    time += minutes * 60_000;
  }
  // `toMatchObject` wants a property to be there even where undefined is expected, and a
  // description leaves `problem` out of the new status. Without this default the row that expects
  // no problem would fail.
  expect({ problem: undefined, ...known.status }).toMatchObject(expected);
});
