import type { StatusLabelProps } from '../../../ui-kit/display/status-label/status-label.tsx';
import { type MessageId, useText } from '../../messages/text.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';

type Shown = readonly [StatusLabelProps['type'], MessageId];

/** How orders stand on their way from the first day to the last. */
const way = {
  New: ['pending', 'Orders.ordered'],
  PreparingDevice: ['pending', 'Orders.beingPrepared'],
  InTransitToCustomer: ['info', 'Orders.onItsWayToYou'],
  WithCustomer: ['success', 'Orders.withYou'],
  InTransitToBrenn: ['info', 'Orders.onItsWayToBrenn'],
  InProgress: ['pending', 'Orders.dataOnTheirWay'],
  Complete: ['success', 'State.done'],
} as const satisfies { readonly [state: string]: Shown };

const states = new Map<string, Shown>([...Object.entries(way), ['Cancelled', ['stopped', 'State.cancelled']]]);
const places: readonly string[] = Object.keys(way);

export type Stage = keyof typeof way;

/** How far a state is on the way; -1 for one that is nowhere on it. */
export const placeOf = (state: Stage) => places.indexOf(state);

/** Gives how a state is shown. One that Tessary does not know keeps the words of the vendor. */
export function useOrderState() {
  const text = useText();
  return (state = '') => {
    const [type, id] = states.get(state) ?? [];
    return { type, title: id ? text(id) : sentenceCase(state) };
  };
}
