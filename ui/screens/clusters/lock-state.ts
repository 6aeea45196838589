import { isLocked, isUnlocking } from '../../device/condition.ts';
import type { Member } from './members.ts';

/** How those members stand that answer. `bootstrap`: how far they are together; a cluster is unlocked only when its services have joined too. */
export function lockStateOf(members: readonly Pick<Member, 'condition'>[], bootstrap = 'BOOTSTRAPPED') {
  if (members.some(isUnlocking)) return 'UNLOCKING';
  if (members.some(isLocked) || bootstrap === 'LOCKED') return 'LOCKED';
  return bootstrap === 'BOOTSTRAPPED' ? 'UNLOCKED' : 'UNLOCKING';
}
