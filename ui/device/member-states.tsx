/*
 * Sums up the members of a cluster by the text of their state, one line for each text. With two
 * members in one state and a third in another, one line shows the count 2 and the other the
 * third's name.
 */
import { useText } from '../messages/text.tsx';
import { distinctNames } from '../parts/names.ts';
import { Secondary } from '../parts/secondary.tsx';
import { badnessOfState, type Standing } from './condition.ts';
import { State, useStateText } from './state.tsx';

interface Member {
  readonly id: string;
  readonly name: string;
  readonly address?: string | undefined;
  readonly condition: Standing;
}

/** How the members of a cluster stand, the worst first: each state once, with who is in it unless all are. */
export function MemberStates({ of: members }: { of: readonly Member[] }) {
  const text = useText();
  const stateText = useStateText();
  const nameOf = distinctNames(members, ({ id, name, address }) => ({ id, name, mark: address }));
  const sorted = members.toSorted((one, other) => badnessOfState(other.condition) - badnessOfState(one.condition));
  // Grouped by the shown text, so conditions that read the same share a line. A set keeps the
  // order of insertion, which leaves the worst state on top.
  const states = new Set(sorted.map(({ condition }) => stateText(condition)));
  return [...states].map((state) => {
    const those = members.filter(({ condition }) => stateText(condition) === state);
    const [first] = those;
    // Each text comes from some member, so this only satisfies the type check.
    if (!first) return null;
    return (
      <div key={state} className="hanging">
        <State of={first.condition} />{' '}
        {states.size > 1 && <Secondary>{those.length === 1 ? nameOf(first) : text('Devices.count', { count: those.length })}</Secondary>}
      </div>
    );
  });
}
