import { expect, test } from 'vitest';
import { lockStateOf } from './lock-state.ts';

const member = (words: string) => {
  const [State, reachability] = words.split(' ');
  return { UnlockStatus: { State }, NetworkReachability: { State: reachability ?? 'REACHABLE' } };
};

test.each([
  [['UNLOCKED', 'UNLOCKED'], undefined, 'UNLOCKED'],
  [['UNLOCKED', 'UNLOCKED'], 'METADATA_BOOTSTRAPPED', 'UNLOCKING'],
  [['UNLOCKED', 'LOCKED'], 'BOOTSTRAPPED', 'LOCKED'],
  [['UNLOCKING', 'LOCKED'], 'UNLOCKING', 'UNLOCKING'],
  [['UNLOCKED', 'LOCKED UNREACHABLE'], 'BOOTSTRAPPED', 'UNLOCKED'],
])('members that are %j, with the bootstrap at %s, make a cluster %s', (members, bootstrap, state) => {
  expect(lockStateOf({ members: members.map(member), bootstrap })).toBe(state);
});
