import type { DeviceStatus, Problem } from './contract.ts';

type Away = NonNullable<DeviceStatus['away']>;

/** Whether a device installs an update, on the way of which it goes away by itself. */
export const isUpdating = ({ software }: DeviceStatus) => ['INSTALLING', 'RESTARTING'].includes(software?.InstallState ?? '');

/** The calls after which a device goes away. */
export const absences: { readonly [operation: string]: Away['reason'] } = {
  RebootDevice: 'restart',
  ShutdownDevice: 'shutDown',
  InstallUpdates: 'update',
};

/** For how many milliseconds a device may be away that was told to go. */
const longestAbsences = { restart: 15 * 60_000, update: 60 * 60_000, shutDown: Number.POSITIVE_INFINITY };

/** For how many milliseconds a device may still answer that has accepted to go. */
const longestLeave = 10 * 60_000;

/** No device restarts and is unlocked again in so few milliseconds. */
const shortestRestart = 2 * 60_000;

/** While it stops or starts, a device may also answer with faults. One that has shut down says nothing. */
const signs: readonly Problem['kind'][] = ['silent', 'unreadable', 'webPage', 'outOfOrder', 'failed'];

/** What a device was told after which it goes away. */
export interface Order extends Away {
  /** Without it the device's answer got lost, and maybe the order too. */
  readonly isAccepted: boolean;
  /** Its lock state then, where that is known. */
  readonly stateBefore?: string | undefined;
  readonly hasBeenSilent: boolean;
}

/** Why a device is away, where that is known. One that is only cut off would count as shut down for good. */
export const awayOf = (order: Order | undefined): Away | undefined =>
  order && (order.isAccepted || order.reason !== 'shutDown') ? { reason: order.reason, since: order.since } : undefined;

/** Whether a device that fails may do so because it is away. */
export const isExcused = ({ reason, since }: Away, problem: Problem['kind'], at: Date) =>
  (reason === 'shutDown' ? problem === 'silent' : signs.includes(problem)) && at.getTime() - since.getTime() < longestAbsences[reason];

/** What became of an order, by the answer of the device that got it. Until it `isOver`, the device has yet to go. */
export function outcomeOf({ isAccepted, stateBefore, hasBeenSilent, since }: Order, lockState: string | undefined, at: Date) {
  const age = at.getTime() - since.getTime();
  const isUnlocked = lockState === 'UNLOCKED';
  const wasUnlocked = stateBefore === 'UNLOCKED';
  const wasUnlocking = stateBefore === 'UNLOCKING';
  const isAsBefore = isUnlocked || (wasUnlocking && lockState === 'UNLOCKING');
  // Whoever restarts is locked afterwards. It may lock itself some time before it goes.
  const isBack = lockState !== undefined && !isAsBefore && hasBeenSilent;
  if (isAccepted && !isBack && age < longestLeave) return { isOver: false };
  // An unlocking may also stop by itself.
  if ((wasUnlocked || (wasUnlocking && isAccepted)) && isBack) return { isOver: true, hasRestarted: true };
  return { isOver: true, hasRestarted: wasUnlocked && isUnlocked && !isAccepted && age < shortestRestart ? false : undefined };
}
