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
const signs: readonly Problem['kind'][] = ['silent', 'unreadable', 'outOfOrder', 'failed'];
const fits = ({ reason, since }: Away, problem: Problem['kind']) =>
  (reason === 'shutDown' ? problem === 'silent' : signs.includes(problem)) && Date.now() - since.getTime() < longestAbsences[reason];

interface Order extends Away {
  /** Without it the device's answer got lost, and maybe the order too. */
  readonly isAccepted: boolean;
  readonly wasUnlocked: boolean;
}

/** Follows a device that is told to go away until it is back, and finds out what it did. */
export function openAbsence() {
  let order: Order | undefined;
  let hasBeenSilent = false;
  let hasRestarted: boolean | undefined;
  // One that is only cut off would count as shut down for good.
  const away = () =>
    order && (order.isAccepted || order.reason !== 'shutDown') ? { reason: order.reason, since: order.since } : undefined;
  return {
    begin(next: Omit<Order, 'since'>) {
      order = { ...next, since: new Date() };
      hasBeenSilent = !next.isAccepted;
      hasRestarted = undefined;
      return { away: away(), hasRestarted };
    },
    /** Gives why the device fails, if it does because it was told to go or, `updatingSince` then, because it updates itself. */
    whileItFails(problem: Problem['kind'], updatingSince: Date | undefined): Away | undefined {
      hasBeenSilent ||= problem === 'silent';
      const reason = away() ?? (updatingSince && { reason: 'update', since: updatingSince });
      return reason && fits(reason, problem) ? reason : undefined;
    },
    whenItAnswers(lockState: string | undefined) {
      if (!order) return { away: undefined, hasRestarted };
      const { isAccepted, wasUnlocked, since } = order;
      const age = Date.now() - since.getTime();
      const isUnlocked = lockState === 'UNLOCKED';
      // Whoever restarts is locked afterwards. It may lock itself some time before it goes.
      const isBack = lockState !== undefined && !isUnlocked && hasBeenSilent;
      if (isAccepted && !isBack && age < longestLeave) return { away: away(), hasRestarted };
      if (wasUnlocked && isBack) hasRestarted = true;
      if (wasUnlocked && isUnlocked && !isAccepted && age < shortestRestart) hasRestarted = false;
      order = undefined;
      return { away: undefined, hasRestarted };
    },
  };
}
