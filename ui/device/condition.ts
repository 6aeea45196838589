import type { DeviceStatus } from '../../bridge/contract.ts';
import { isAlmostFull } from '../parts/capacity.tsx';
import { areAlertsUntold, isCritical, worstAlert } from './alerts.ts';
import { clusterIdOf } from './clusters.ts';
import { stateOfUpdate } from './words.ts';

export const storageOf = ({ description }: DeviceStatus) => description?.DeviceCapacities?.find(({ Name }) => Name === 'Storage');

/** What the list shows of how a device is. It changes only when something in the list does, not with each answer. */
export type Condition = ReturnType<typeof conditionOf>;

export function conditionOf(status: DeviceStatus) {
  const { lockState, problem, answeredAt, away, description, alerts, software } = status;
  const storage = storageOf(status);
  const alert = worstAlert(alerts);
  return {
    // Some answer and leave it out.
    lockState: lockState ?? (answeredAt && 'UNKNOWN'),
    problem,
    silentSince: problem && answeredAt?.getTime(),
    away: problem && away?.reason,
    /** In percent. */
    storageUsed: storage?.Total && storage.Used !== undefined ? Math.round((100 * storage.Used) / storage.Total) : undefined,
    alert: alert && {
      isCritical: isCritical(alert),
      Namespace: alert.Namespace,
      Name: alert.Name,
      State: alert.State,
      DisplayName: alert.DisplayName,
    },
    areAlertsUntold: areAlertsUntold(status),
    update: stateOfUpdate(software),
    cluster: clusterIdOf(status),
    tags: description?.Tags?.map(({ Key, Value }) => `${Key} ${Value}`),
  };
}

/** What the state of a device follows from. */
export type Standing = Partial<Pick<Condition, 'lockState' | 'problem' | 'silentSince'>> & {
  /** "unreachable": so its cluster says. */
  readonly away?: Condition['away'] | 'unreachable';
};

/** What a device was before it fell silent counts no more. */
const is =
  (state: string) =>
  ({ condition: { lockState, problem } }: { readonly condition: Standing }) =>
    lockState === state && !problem;
export const isSilent = ({ condition }: { readonly condition: Standing }) => condition.problem !== undefined;
export const isLocked = is('LOCKED');
export const isUnlocking = is('UNLOCKING');
export const isUnlocked = is('UNLOCKED');

/** Whether a device has its unlock material: it goes on by itself then, or is open already. */
export const isOpening = ({ lockState, problem }: DeviceStatus) => !problem && (lockState === 'UNLOCKING' || lockState === 'UNLOCKED');

export const needsAttention = ({ lockState, problem, alert, storageUsed = 0, update }: Condition) =>
  Boolean(problem) || lockState === 'LOCKED' || Boolean(alert?.isCritical) || isAlmostFull(storageUsed / 100) || update === 'failed';

/** A cluster is as bad as its worst member, in each respect. */
export function worstOf(members: readonly Condition[]): Condition {
  const worst = (badness: (member: Condition) => number) => members.reduce((one, other) => (badness(other) > badness(one) ? other : one));
  const { lockState, problem, silentSince, away, cluster } = worst(badnessOfState);
  return {
    lockState,
    problem,
    silentSince,
    away,
    storageUsed: worst(({ storageUsed = -1 }) => storageUsed).storageUsed,
    alert: worst(({ alert }) => (alert ? 1 + Number(alert.isCritical) : 0)).alert,
    areAlertsUntold: members.some((member) => member.areAlertsUntold),
    update: worst(({ update = '' }) => ['ready', 'failed'].indexOf(update)).update,
    cluster,
    tags: undefined,
  };
}

const lockBadness = new Map([
  ['LOCKED', 3],
  ['UNLOCKING', 1],
  ['UNLOCKED', 0],
]);

export const badnessOfState = ({ lockState = '', problem }: Standing) => {
  if (problem) return problem.kind === 'certificate' ? 5 : 4;
  return lockBadness.get(lockState) ?? 2;
};
