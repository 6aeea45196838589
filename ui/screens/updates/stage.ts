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

/** In milliseconds. For so long a device may not tell yet of what it was told to do. */
const hesitation = 10_000;

/** Where the update of a device stands, if there is one: from what the device says, and what Tessary knows that it began. */
export function stageOf(
  { lockState, answeredAt, problem, software }: DeviceStatus,
  upload?: Pick<Transfer, 'state' | 'endedAt' | 'moved' | 'size' | 'problem'>,
  begun?: Begun,
): Stage | undefined {
  const install = begun?.install;
  const state = software?.InstallState ?? '';
  const stage = Object.hasOwn(told, state) ? told[state as keyof typeof told] : undefined;
  if (upload?.state === 'running') return 'uploading';
  if (begun?.isUpload && !install && upload?.endedAt) {
    // The device has not been asked since it got the package.
    if (upload.state === 'done' && answeredAt && upload.endedAt > answeredAt) return 'uploading';
    // When all was sent and only the answer got lost, the device may have the package all the same.
    const isWhole = upload.moved === upload.size && upload.problem?.kind === 'silent';
    if (upload.state === 'failed' && !(isWhole && stage === 'ready')) return 'notUploaded';
  }
  if (lockState !== 'UNLOCKED') {
    if (!install || !lockState) return undefined;
    return lockState === 'UNLOCKING' ? 'unlocking' : 'locked';
  }
  const hasHesitated = begun && answeredAt && answeredAt.getTime() - begun.at > hesitation;
  // It went away before it said that it installs.
  if (problem && install && (!software || (stage === 'ready' && !hasHesitated))) return 'installing';
  if (stage || !begun) return stage;
  if (!software) return install && 'unlocking';
  // Its package was installed or thrown away by somebody else.
  if (!install) return hasHesitated ? 'done' : undefined;
  const isOld = software.InstalledVersion === install.from && install.from !== install.to;
  return isOld ? 'failed' : 'done';
}
