/*
 * Answers a column's question in words: associated and reachable read as yes, unreachable as no in
 * a warning, joining and leaving as themselves, and other states, the empty one included, as a
 * state label.
 */
import { type MessageId, useText } from '../../messages/text.tsx';
import { StateLabel, Status } from '../../parts/state-label.tsx';

const answers = new Map<string, MessageId>([
  ['ASSOCIATED', 'Common.yes'],
  ['ASSOCIATING', 'Clusters.joining'],
  ['DISASSOCIATING', 'Clusters.leaving'],
  ['REACHABLE', 'Common.yes'],
]);

/** A state as the answer to the question that the column asks. */
export function YesOrNo({ state = '' }: { state?: string | undefined }) {
  const text = useText();
  if (state === 'UNREACHABLE') return <Status type="warning">{text('Common.no')}</Status>;
  const answer = answers.get(state);
  return answer ? text(answer) : <StateLabel state={state} />;
}
