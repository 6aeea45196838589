import type { DeviceStatus, Transfer } from '../../../bridge/contract.ts';
import { stateOfUpdate } from '../../device/words.ts';
import type { Begun } from './begun.ts';

/** "said": the device has another version, and says in words of its own how it stands with that. */
export type Stage =
  'downloading' | 'ready' | 'installing' | 'restarting' | 'failed' | 'said' | 'uploading' | 'notUploaded' | 'locked' | 'unlocking' | 'done';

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
  if (problem && install && (!software || stage === 'said' || (stage === 'ready' && !hasHesitated))) return 'installing';
  // It may still speak of the update before, which failed.
  if (stage === 'failed' && begun && !begun.isUpload && !install && !hasHesitated) return 'downloading';
  if (stage || !begun) return stage;
  if (!software) return install && 'unlocking';
  // It may be at any step. Only another version shows that it is at the end.
  if (stateOfUpdate(software) === 'unclear') return install && software.InstalledVersion !== install.from ? 'done' : undefined;
  // Its package was installed or thrown away by somebody else.
  if (!install && hasHesitated) return 'done';
  if (!install) return begun.isUpload ? undefined : 'downloading';
  const isOld = software.InstalledVersion === install.from && install.from !== install.to;
  return isOld ? 'failed' : 'done';
}

/** What there is to say of an upload that has ended, until the device knows more. */
function stageOfUpload(status: DeviceStatus, { state, endedAt, moved, size, problem }: Upload): Stage | undefined {
  const told = toldBy(status) ?? '';
  if (state === 'done') {
    const knownFor = status.answeredAt && endedAt ? status.answeredAt.getTime() - endedAt.getTime() : -1;
    return knownFor < (told ? 0 : hesitation) ? 'uploading' : undefined;
  }
  // When all was sent and only the answer got lost, the device may have the package all the same.
  const mayBeThere = moved === size && problem?.kind === 'silent';
  // What somebody else has the device install comes first.
  const isOver = ['installing', 'restarting'].includes(told) || (mayBeThere && told === 'ready');
  return state === 'failed' && !isOver ? 'notUploaded' : undefined;
}

/** What a device tells of an update, as long as it is unlocked. */
function toldBy({ software }: DeviceStatus): Stage | undefined {
  const state = stateOfUpdate(software);
  if (state !== 'unclear') return state === 'none' ? undefined : state;
  const { InstalledVersion, InstallingVersion } = software ?? {};
  return InstallingVersion && InstallingVersion !== InstalledVersion ? 'said' : undefined;
}

/** Whether a device has a version that it can be told to install. */
export function canInstall(status: DeviceStatus) {
  const stage = toldBy(status);
  return stage === 'ready' || stage === 'said';
}
