import { awayOf, isExcused, isUpdating, type Order, outcomeOf } from './absence.ts';
import type { DeviceStatus, Problem } from './contract.ts';

/** What is known of a device. The page is told its status. */
export interface Known {
  readonly status: DeviceStatus;
  /** The order after which it goes away. It is kept until the device is back. */
  readonly order?: Order | undefined;
}

/** What came from a device, or was done with it. */
export type News =
  | { readonly description: NonNullable<DeviceStatus['description']>; readonly answerTime?: number | undefined }
  | { readonly problem: Problem }
  /** What it tells of itself only while it is unlocked. */
  | { readonly details: Pick<DeviceStatus, 'alerts' | 'software' | 'missedAlerts'> }
  | { readonly unlocking: 'begun' | 'failed' | 'timedOut' }
  | { readonly order: Omit<Order, 'since' | 'hasBeenSilent'> };

/** Milliseconds between two answers that count as a silence: nobody has asked meanwhile, as while this computer slept. */
const longestGap = 2 * 60_000;

/** How a device is: from what was known of it, and what came. */
export function learn(known: Known, news: News, at = new Date()): Known {
  const { status } = known;
  const heardAt = Math.max(status.answeredAt?.getTime() ?? 0, known.order?.since.getTime() ?? 0);
  const isAfterGap = at.getTime() - heardAt > longestGap;
  const order = known.order && { ...known.order, hasBeenSilent: known.order.hasBeenSilent || isAfterGap };
  const change = (changed: DeviceStatus, next = order): Known => ({ status: { ...status, ...changed }, order: next });

  if ('description' in news) {
    const { description, answerTime = status.answerTime } = news;
    const lockState = description.UnlockStatus?.State;
    const isUnlocked = lockState === 'UNLOCKED';
    const { isOver, hasRestarted = status.hasRestarted } = order ? outcomeOf(order, lockState, at) : { isOver: true };
    return {
      status: {
        lockState,
        answeredAt: at,
        answerTime,
        description,
        unlocking: isUnlocked || (lockState === 'LOCKED' && status.unlocking === 'timedOut') ? undefined : status.unlocking,
        unlockingSince: lockState === 'UNLOCKING' ? status.unlockingSince : undefined,
        away: isOver ? undefined : awayOf(order),
        hasRestarted,
        alerts: isUnlocked ? status.alerts : undefined,
        software: isUnlocked ? status.software : undefined,
        missedAlerts: isUnlocked ? status.missedAlerts : undefined,
      },
      order: isOver ? undefined : order,
    };
  }
  if ('problem' in news) {
    const { problem } = news;
    const updatingSince = isUpdating(status) ? status.answeredAt : undefined;
    const away = awayOf(order) ?? (updatingSince && { reason: 'update', since: updatingSince });
    // What answers in its place does so only while it is silent itself.
    const hasBeenSilent = order?.hasBeenSilent || problem.kind === 'silent' || problem.kind === 'webPage';
    return change({ problem, away: away && isExcused(away, problem.kind, at) ? away : undefined }, order && { ...order, hasBeenSilent });
  }
  // It may have locked itself since it was asked.
  if ('details' in news) return status.lockState === 'UNLOCKED' ? change(news.details) : known;
  if ('unlocking' in news) {
    if (news.unlocking !== 'begun') return change({ unlocking: news.unlocking });
    return change({ lockState: 'UNLOCKING', problem: undefined, unlocking: undefined, answeredAt: at, unlockingSince: at });
  }
  // An update takes its time before the device restarts, and may fail.
  if (news.order.reason === 'update' && !status.problem) return change({ software: { ...status.software, InstallState: 'INSTALLING' } });
  const begun = { ...news.order, since: at, hasBeenSilent: !news.order.isAccepted };
  // Whoever goes unlocks no more.
  const unlocking = news.order.isAccepted ? { unlocking: undefined, unlockingSince: undefined } : {};
  return change({ away: awayOf(begun), hasRestarted: undefined, ...unlocking }, begun);
}
