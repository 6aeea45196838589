import type { DeviceStatus, Transfer } from '../../../bridge/contract.ts';
import type { Begun } from './begun.ts';

/** What devices tell of an update, as long as they are unlocked. */
const told = {
  DOWNLOADING: 'downloading',
  READY: 'ready',
  INSTALLING: 'installing',
  RESTARTING: 'restarting',
  FAILED: 'failed',
} as const;

export type Stage = (typeof told)[keyof typeof told] | 'uploading' | 'notUploaded' | 'locked' | 'unlocking' | 'done';

/** Where the update of a device stands, if there is one: from what the device says, and what Tessary knows that it began. */
export function stageOf(
  { lockState, answeredAt, problem, software }: DeviceStatus,
  upload?: Pick<Transfer, 'state' | 'endedAt'>,
  begun?: Begun,
): Stage | undefined {
  const install = begun?.install;
  if (upload?.state === 'running') return 'uploading';
  if (begun?.isUpload && !install) {
    if (upload?.state === 'failed') return 'notUploaded';
    // The device has not been asked since it got the package.
    if (upload?.state === 'done' && upload.endedAt && answeredAt && upload.endedAt > answeredAt) return 'uploading';
  }
  if (lockState !== 'UNLOCKED') {
    if (!install || !lockState) return undefined;
    return lockState === 'UNLOCKING' ? 'unlocking' : 'locked';
  }
  const state = software?.InstallState ?? '';
  const stage = Object.hasOwn(told, state) ? told[state as keyof typeof told] : undefined;
  // A device that installs goes away in the middle.
  if (problem && (stage === 'installing' || (stage === 'ready' && install))) return 'restarting';
  if (stage || !install) return stage;
  if (!software) return problem ? 'restarting' : 'unlocking';
  const isOld = software.InstalledVersion === install.from && install.from !== install.to;
  return isOld ? 'failed' : 'done';
}
