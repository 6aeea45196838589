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

type Upload = Pick<Transfer, 'state' | 'endedAt' | 'moved' | 'size' | 'problem'>;

/** Where the update of a device stands, if there is one: from what the device says, and what Tessary knows that it began. */
export function stageOf(status: DeviceStatus, upload?: Upload, begun?: Begun): Stage | undefined {
  const { lockState, answeredAt, problem, software } = status;
  const install = begun?.install;
  if (upload?.state === 'running') return 'uploading';
  const ofUpload = upload && begun?.isUpload && !install && stageOfUpload(status, upload);
  if (ofUpload) return ofUpload;
  if (lockState !== 'UNLOCKED') {
    if (!install || !lockState) return undefined;
    return lockState === 'UNLOCKING' ? 'unlocking' : 'locked';
  }
  const stage = toldBy(status);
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

/** What there is to say of an upload that has ended, until the device knows more. */
function stageOfUpload(status: DeviceStatus, { state, endedAt, moved, size, problem }: Upload): Stage | undefined {
  const wasAskedSince = status.answeredAt && endedAt && status.answeredAt >= endedAt;
  if (state === 'done') return wasAskedSince ? undefined : 'uploading';
  // When all was sent and only the answer got lost, the device may have the package all the same.
  const mayBeThere = moved === size && problem?.kind === 'silent';
  return state === 'failed' && !(mayBeThere && toldBy(status) === 'ready') ? 'notUploaded' : undefined;
}

function toldBy({ software }: DeviceStatus) {
  const state = software?.InstallState ?? '';
  return Object.hasOwn(told, state) ? told[state as keyof typeof told] : undefined;
}
