import { type RefObject, useLayoutEffect, useState } from 'react';

/**
 * Keeps an element in the page until the motion with which it leaves has ended. It leaves at once when nothing moves.
 * Gives `isPresent`, and `isLeaving` for the class that starts the motion.
 */
export function usePresence(isShown: boolean, ref: RefObject<Element | null>) {
  const [isPresent, setPresent] = useState(isShown);
  if (isShown && !isPresent) setPresent(true);
  const isLeaving = isPresent && !isShown;

  useLayoutEffect(() => {
    if (!isLeaving) return;
    let isCurrent = true;
    void motionEnd(ref.current).then(() => isCurrent && setPresent(false));
    return () => {
      isCurrent = false;
    };
  }, [isLeaving, ref]);

  return { isPresent, isLeaving };
}

/** Waits until nothing moves in an element any more, but for what never ends. */
export function motionEnd(element: Element | null) {
  const motions = element?.getAnimations({ subtree: true }).filter(({ effect }) => effect?.getComputedTiming().endTime !== Infinity);
  return Promise.allSettled(motions?.map((motion) => motion.finished) ?? []);
}
