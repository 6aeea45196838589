/*
 * Renders the states of a cluster's member as cells of a table, either as a label or as the answer
 * to a yes-or-no question.
 */
import { type MessageId, useText } from '../../messages/text.tsx';
import { LockState, StateLabel, Status } from '../../parts/state-label.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { isReachable } from './lock-state.ts';
import type { Member } from './use-cluster.ts';

export function MemberState({ of: member }: { of: Member }) {
  const isWide = useIsWide();
  // A wide table has a column for it.
  if (!isWide && !isReachable(member)) return <StateLabel state="UNREACHABLE" />;
  return <LockState state={member.UnlockStatus?.State} />;
}

/**
 * States that are missing here are no plain answer and keep their own label.
 */
const answers = new Map<string, MessageId>([
  ['ASSOCIATED', 'Common.yes'],
  ['ASSOCIATING', 'Clusters.joining'],
  ['DISASSOCIATING', 'Clusters.leaving'],
  ['REACHABLE', 'Common.yes'],
]);

/** A state as the answer to the question that the column asks. */
export function YesOrNo({ state = '' }: { state?: string | undefined }) {
  const text = useText();
  // Handled ahead of the map because this answer is also marked as a warning, while `ASSOCIATED`,
  // for instance, gives a plain "yes" text.
  if (state === 'UNREACHABLE') return <Status type="warning">{text('Common.no')}</Status>;
  const answer = answers.get(state);
  return answer ? text(answer) : <StateLabel state={state} />;
}
