import { useIsFetching } from '@tanstack/react-query';
import { useState } from 'react';
import { labelOf, type Option } from '../../ui-kit/forms/options-list/options.ts';
import { useText } from '../messages/text.tsx';
import { useSteady } from './steady.ts';
import { useLate } from './use-late.ts';

/** Milliseconds after which the operator is told why there is nothing to choose from. */
const patience = 10_000;
/** The same while a first answer is still to come: a slow device takes long for some lists, and is not to blame. */
const longPatience = 30_000;

/** Gives the first thing that there was, also when there are others by now. `of`: what it belongs to. For something else it starts anew. */
export function useFirst<Thing>(thing: Thing | undefined, of?: string) {
  const [first, setFirst] = useState({ thing, of });
  const isAnew = first.of !== of || (first.thing === undefined && thing !== undefined);
  if (isAnew) setFirst({ thing, of });
  return isAnew ? thing : first.thing;
}

/**
 * For a field whose options come and go by themselves. It keeps what was chosen, or else the option that it showed first: what the operator is about
 * to send does not change unnoticed. `options`: as they are now, and undefined as long as nobody knows.
 */
export function useChoice(options: readonly Option[] | undefined, chosen: Option | undefined, onChoose: (option: Option) => void) {
  const text = useText();
  const offered = useSteady(options);
  const first = useFirst(options?.[0]);
  const shown = chosen ?? first;
  const isAsked = useIsFetching({ predicate: ({ state }) => state.dataUpdateCount + state.errorUpdateCount === 0 }) > 0;
  const isUntold = useSteady(useLate(!shown, isAsked ? longPatience : patience));
  const isGone = shown && options?.every(({ value }) => value !== shown.value);
  /** Without one there is nothing to send. */
  const value = isGone ? undefined : shown?.value;
  return {
    shown,
    value,
    /** Says why there is nothing to send: what was chosen is there no more, or nobody knows what there is. */
    error: isGone ? text('Common.gone', { name: labelOf(shown) }) : isUntold ? text('Common.untold') : undefined,
    select: {
      footer: options || shown ? undefined : text('Common.notKnownYet'),
      options: offered ?? (shown ? [shown] : []),
      value,
      onChange: (next: string) => {
        const option = offered?.find((each) => each.value === next);
        if (option) onChoose(option);
      },
    },
  };
}
