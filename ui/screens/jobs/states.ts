import type { StatusLabelProps } from '../../../ui-kit/display/status-label/status-label.tsx';
import { type MessageId, useText } from '../../messages/text.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';

type Shown = readonly [StatusLabelProps['type'], MessageId];

/** How jobs stand on their way from the order to the end. */
const way = {
  New: ['pending', 'Jobs.ordered'],
  PreparingDevice: ['pending', 'Jobs.beingPrepared'],
  InTransitToCustomer: ['info', 'Jobs.onItsWayToYou'],
  WithCustomer: ['success', 'Jobs.withYou'],
  InTransitToBrenn: ['info', 'Jobs.onItsWayToBrenn'],
  InProgress: ['pending', 'Jobs.dataOnTheirWay'],
  Complete: ['success', 'State.done'],
} as const satisfies { readonly [state: string]: Shown };

const states = new Map<string, Shown>([...Object.entries(way), ['Cancelled', ['stopped', 'State.cancelled']]]);
const places: readonly string[] = Object.keys(way);

export type Stage = keyof typeof way;

/** How far a state is on the way; -1 for one that is nowhere on it. */
export const placeOf = (state: Stage) => places.indexOf(state);

/** Gives how a state is shown. One that Tessary does not know keeps the words of the vendor. */
export function useJobState() {
  const text = useText();
  return (state = '') => {
    const [type, id] = states.get(state) ?? [];
    return { type, title: id ? text(id) : sentenceCase(state) };
  };
}
