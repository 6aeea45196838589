import { type RefObject, useEffect, useEffectEvent, useState } from 'react';

/** An operator who moves nothing for so long is elsewhere, in milliseconds. */
const idleTime = 30_000;

const uses = ['pointermove', 'focusin', 'keydown'] as const;
const leaves = ['pointerleave', 'focusout'] as const;

interface Options<Group> {
  table: RefObject<HTMLElement | null>;
  /** Where the rows belong, by their keys. */
  groups: ReadonlyMap<string, Group>;
  /** Whether the operator is in a dialog about a row, and will come back to it. */
  hasDialog: boolean;
}

/**
 * Gives the group in which a row is shown, by its key. While the pointer or the focus is in the table each row stays where it was, so that
 * none moves away from under them.
 */
export function useSteadyGroups<Group>({ table, groups, hasDialog }: Options<Group>) {
  const [held, setHeld] = useState<ReadonlyMap<string, Group>>();
  const hold = useEffectEvent(() => setHeld((before) => before ?? groups));
  const release = useEffectEvent(() => {
    if (!hasDialog) setHeld(undefined);
  });
  useEffect(() => {
    const element = table.current;
    if (!element) return;
    let timer: ReturnType<typeof setInterval>;
    const onUse = () => {
      hold();
      clearInterval(timer);
      timer = setInterval(() => release(), idleTime);
    };
    // The focus may go on to the next control of the table.
    const onLeave = () =>
      setTimeout(() => {
        if (!element.contains(document.activeElement) && !element.matches(':hover')) release();
      });
    for (const use of uses) element.addEventListener(use, onUse);
    for (const leave of leaves) element.addEventListener(leave, onLeave);
    return () => {
      clearInterval(timer);
      for (const use of uses) element.removeEventListener(use, onUse);
      for (const leave of leaves) element.removeEventListener(leave, onLeave);
    };
  }, [table]);
  return (key: string) => held?.get(key) ?? groups.get(key);
}
