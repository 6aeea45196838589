import { expect, test } from 'vitest';
import type { DeviceStatus } from '../../../bridge/contract.ts';
import { stageOf } from './stage.ts';

const answeredAt = new Date('2026-05-12T14:32:00Z');
const silent = { kind: 'silent' } as const;
const says = (InstallState: string, InstalledVersion = '4.2.1') => ({
  lockState: 'UNLOCKED',
  answeredAt,
  software: { InstallState, InstalledVersion },
});
const locked: DeviceStatus = { lockState: 'LOCKED', answeredAt };
const sent = { state: 'done', endedAt: new Date(answeredAt.getTime() + 1) } as const;

const downloaded = { isUpload: false, at: 0 };
const uploaded = { isUpload: true, at: 0 };
const installed = { ...downloaded, install: { from: '4.2.1', to: '4.3.0' } };

test.each([
  ['nothing, where nothing was begun', says('INSTALLED'), undefined, undefined],
  ['nothing, where the device is locked for another reason', locked, downloaded, undefined],
  ['what the device says, whoever began it', says('DOWNLOADING'), undefined, 'downloading'],
  ['restarting, when the device goes away while it installs', { ...says('INSTALLING'), problem: silent }, undefined, 'restarting'],
  ['restarting, when it goes away before it said that it installs', { ...says('READY'), problem: silent }, installed, 'restarting'],
  ['ready, when it goes away before anybody installs', { ...says('READY'), problem: silent }, downloaded, 'ready'],
  ['restarting, when Tessary was started anew meanwhile', { lockState: 'UNLOCKED', answeredAt, problem: silent }, installed, 'restarting'],
  ['locked, when the device is back', locked, installed, 'locked'],
  ['done, once the new version runs', says('INSTALLED', '4.3.0'), installed, 'done'],
  ['failed, when the old version runs after all', says('INSTALLED'), installed, 'failed'],
  ['done, when the same version was installed anew', says('INSTALLED'), { ...installed, install: { from: '4.2.1', to: '4.2.1' } }, 'done'],
] as const)('an update is %s', (_, status, begun, stage) => {
  expect(stageOf(status, undefined, begun)).toBe(stage);
});

test('an upload goes on until the device has been asked what it makes of the package', () => {
  expect(stageOf(says('INSTALLED'), { state: 'running' }, uploaded)).toBe('uploading');
  expect(stageOf(says('INSTALLED'), sent, uploaded)).toBe('uploading');
  expect(stageOf({ ...says('READY'), answeredAt: new Date(sent.endedAt.getTime() + 1) }, sent, uploaded)).toBe('ready');
});

test('an upload that broke off counts until something else is begun', () => {
  expect(stageOf(says('INSTALLED'), { state: 'failed' }, uploaded)).toBe('notUploaded');
  expect(stageOf(says('DOWNLOADING'), { state: 'failed' }, downloaded)).toBe('downloading');
});
