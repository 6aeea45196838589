import type { ClusterAnswer, Member } from './use-cluster.ts';

/** What the others were when they went away counts no more. */
export const reachable = (members: readonly Member[]) => members.filter(isReachable);
export const isReachable = ({ NetworkReachability }: Member) => NetworkReachability?.State !== 'UNREACHABLE';

const is = (state: string) => (member: Member) => member.UnlockStatus?.State === state;
export const isLocked = is('LOCKED');
export const isUnlocked = is('UNLOCKED');

/** A cluster is locked as long as a member is, and unlocked only when its services have joined too. */
export function lockStateOf({ members, bootstrap = 'BOOTSTRAPPED' }: ClusterAnswer) {
  const awake = reachable(members);
  if (awake.some(is('UNLOCKING'))) return 'UNLOCKING';
  if (awake.some(isLocked) || bootstrap === 'LOCKED') return 'LOCKED';
  return bootstrap === 'BOOTSTRAPPED' ? 'UNLOCKED' : 'UNLOCKING';
}
