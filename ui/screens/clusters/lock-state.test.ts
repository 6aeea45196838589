/*
 * Checks how the states of the members and the bootstrap combine into one state of the cluster.
 */
import { expect, test } from 'vitest';
import { lockStateOf } from './lock-state.ts';

const member = (words: string) => {
  const [lockState, isSilent] = words.split(' ');
  return { condition: { lockState, problem: isSilent ? ({ kind: 'silent' } as const) : undefined } };
};

// One member on its way outweighs a locked one, and a locked one that is silent does not count.
test.each([
  [['UNLOCKED', 'UNLOCKED'], undefined, 'UNLOCKED'],
  [['UNLOCKED', 'UNLOCKED'], 'METADATA_BOOTSTRAPPED', 'UNLOCKING'],
  [['UNLOCKED', 'LOCKED'], 'BOOTSTRAPPED', 'LOCKED'],
  [['UNLOCKING', 'LOCKED'], 'UNLOCKING', 'UNLOCKING'],
  [['UNLOCKED', 'LOCKED silent'], 'BOOTSTRAPPED', 'UNLOCKED'],
])('members that are %j, with the bootstrap at %s, make a cluster %s', (members, bootstrap, state) => {
  expect(lockStateOf(members.map(member), bootstrap)).toBe(state);
});
