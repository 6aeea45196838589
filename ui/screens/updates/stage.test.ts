/*
 * Checks how stageOf turns a device's status, the upload and what was begun here into one stage.
 * The fixtures hang on one fixed answer time, because the ten seconds that a device may hesitate
 * are counted back from its answer and not from the present. The first table leaves the upload
 * out, the second always passes a begun upload, and the last test sets a broken upload against a
 * later download.
 */
import { expect, test } from 'vitest';
import type { DeviceStatus } from '../../../bridge/contract.ts';
import { stageOf } from './stage.ts';

const answeredAt = new Date('2026-05-12T14:32:00Z');
/**
 * A negative number lies after the answer: -1 gives one second later.
 */
const secondsBefore = (seconds: number) => answeredAt.getTime() - seconds * 1000;
const silent = { kind: 'silent' } as const;
const says = (InstallState: string, InstalledVersion = '4.2.1') => ({
  lockState: 'UNLOCKED',
  answeredAt,
  software: { InstallState, InstalledVersion },
});
/**
 * Two different versions make toldBy return 'said' where the state is unclear. With says() alone
 * there is no InstallingVersion, so the same word yields nothing.
 */
const unpacked = (InstallState: string) => ({
  ...says(''),
  software: { InstallState, InstalledVersion: '4.2.1', InstallingVersion: '4.3.0' },
});
/**
 * Has no software: for a locked device stageOf decides by lockState and begun alone.
 */
const locked: DeviceStatus = { lockState: 'LOCKED', answeredAt };

/**
 * 60 seconds exceed the hesitation of 10, so the device's answer counts as its last word.
 */
const downloaded = { isUpload: false, at: secondsBefore(60) };
const uploaded = { isUpload: true, at: secondsBefore(60) };
/**
 * With this, a device at 4.2.1 has failed and one at 4.3.0 is done.
 */
const installed = { ...downloaded, install: { from: '4.2.1', to: '4.3.0' } };
/**
 * Only 1 second has passed, so a silent device last heard as READY counts as installing. With the
 * 60 seconds of `installed` it stays ready.
 */
const justTold = { ...installed, at: secondsBefore(1) };

test.each([
  ['nothing, where nothing was begun', says('INSTALLED'), undefined, undefined],
  ['nothing, where the device is locked for another reason', locked, downloaded, undefined],
  ['being downloaded, before a slow device says so', says('INSTALLED'), { ...downloaded, at: secondsBefore(1) }, 'downloading'],
  ['being downloaded again, before a slow device says so', says('FAILED'), { ...downloaded, at: secondsBefore(1) }, 'downloading'],
  ['failed, when the device says so long after it was told to download', says('FAILED'), downloaded, 'failed'],
  ['done, when somebody else installed what was downloaded', says('INSTALLED', '4.3.0'), downloaded, 'done'],
  ['what the device says, whoever began it', says('DOWNLOADING'), undefined, 'downloading'],
  ['being installed, as long as the device has said nothing else', { ...says('INSTALLING'), problem: silent }, undefined, 'installing'],
  ['being installed, when the device goes away before it says so', { ...says('READY'), problem: silent }, justTold, 'installing'],
  ['said in the words of the device, which may be at any step', unpacked('VERIFYING'), downloaded, 'said'],
  ['nothing, where those speak of no other version', says('VERIFYING'), downloaded, undefined],
  ['being installed, when it goes away after such a word', { ...unpacked('CHURNING'), problem: silent }, installed, 'installing'],
  ['done, once the new version runs, whatever the device calls it', says('CONTENT', '4.3.0'), installed, 'done'],
  ['not failed, as long as nobody knows what it says', says('CHURNING'), installed, undefined],
  ['ready, when it goes away before anybody installs', { ...says('READY'), problem: silent }, downloaded, 'ready'],
  ['ready, when the device never heard that it should install', { ...says('READY'), problem: silent }, installed, 'ready'],
  [
    'being installed, when Tessary was started anew meanwhile',
    { lockState: 'UNLOCKED', answeredAt, problem: silent },
    installed,
    'installing',
  ],
  ['locked, when the device is back', locked, installed, 'locked'],
  ['done, once the new version runs', says('INSTALLED', '4.3.0'), installed, 'done'],
  ['failed, when the old version runs after all', says('INSTALLED'), installed, 'failed'],
  ['done, when the same version was installed anew', says('INSTALLED'), { ...installed, install: { from: '4.2.1', to: '4.2.1' } }, 'done'],
] as const)('an update is %s', (_, status, begun, stage) => {
  // No upload is passed, so stageOfUpload is not reached, even where a row is about a download.
  expect(stageOf(status, undefined, begun)).toBe(stage);
});

/**
 * Ended 1 second before the answer. If the device tells nothing, 1000 ms is below 10,000 and the
 * stage stays 'uploading'; if it says READY the limit is 0, and 'ready' gets through. All 9 of 9
 * are sent, so rows that break off set `moved` to 3.
 */
const sentBefore = { endedAt: new Date(secondsBefore(1)), moved: 9, size: 9 };
/**
 * Ended 1 second after the answer, which gives -1000 ms: below either limit, so that answer can't
 * be about this package.
 */
const sentAfter = { ...sentBefore, endedAt: new Date(secondsBefore(-1)) };

test.each([
  ['goes on until all is sent', says('INSTALLED'), { state: 'running', moved: 3, size: 9 }, 'uploading'],
  ['goes on until the device was asked what it makes of the package', says('INSTALLED'), { ...sentAfter, state: 'done' }, 'uploading'],
  ['goes on until a slow device says what it makes of the package', says('INSTALLED'), { ...sentBefore, state: 'done' }, 'uploading'],
  ['makes the update ready', says('READY'), { ...sentBefore, state: 'done' }, 'ready'],
  ['has failed when it broke off', says('READY'), { ...sentBefore, moved: 3, state: 'failed', problem: silent }, 'notUploaded'],
  [
    'gives way to what a colleague installs',
    says('INSTALLING'),
    { ...sentBefore, moved: 3, state: 'failed', problem: silent },
    'installing',
  ],
  ['has not failed when only the answer was lost', says('READY'), { ...sentBefore, state: 'failed', problem: silent }, 'ready'],
] as const)('an upload %s', (_, status, upload, stage) => {
  // `uploaded` has no install, which stageOf requires before it asks stageOfUpload.
  expect(stageOf(status, upload, uploaded)).toBe(stage);
});

test('an upload that broke off counts until something else is begun', () => {
  const upload = { ...sentBefore, moved: 3, state: 'failed', problem: silent } as const;
  // `downloaded` is no upload, so the broken one is passed over. With `uploaded` the same status
  // would give 'notUploaded', as 3 of 9 were sent.
  expect(stageOf(says('DOWNLOADING'), upload, downloaded)).toBe('downloading');
});
