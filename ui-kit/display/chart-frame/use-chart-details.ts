import { type KeyboardEvent, useState } from 'react';
import { flushSync } from 'react-dom';

/**
 * Knows what the details of a chart tell of: what the pointer is on, else the item that the keyboard has reached. A click or Enter lets them
 * stay. `find` gives that item as it is now, since the data may have changed.
 */
export function useChartDetails<Hovered, Item>(find: (reached: Item) => Item | undefined) {
  const [hovered, setHovered] = useState<Hovered>();
  const [reached, setReached] = useState<Item>();
  const [state, setState] = useState<'hidden' | 'shown' | 'pinned'>('hidden');
  const current = reached && find(reached);
  // What is gone does not open its details again when it comes back.
  if (state !== 'hidden' && reached && !current) setState('hidden');
  const isPinned = state === 'pinned';

  const reach = (next: Item | undefined) => {
    if (!next) return;
    setHovered(undefined);
    setReached(next);
    setState('shown');
  };
  return {
    hovered,
    current,
    /** That item, while its details are to be seen. */
    shown: state === 'hidden' ? undefined : current,
    reach,
    hover: (next: Hovered | undefined) => isPinned || setHovered(next),
    pin(next: Item | undefined) {
      if (!next) return;
      // The focus is to come back here when the details are closed, so it has to be here before they open.
      flushSync(() => reach(next));
      setState('pinned');
    },
    plotProps: {
      current: reached,
      onLeave: () => isPinned || setReached(undefined),
      onKeyDown(event: KeyboardEvent) {
        if (event.key !== 'Escape' || state !== 'shown') return;
        event.preventDefault();
        setState('hidden');
      },
    },
    onClose: isPinned ? () => setState('hidden') : undefined,
  };
}
