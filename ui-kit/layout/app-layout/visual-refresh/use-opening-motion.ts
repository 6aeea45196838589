import { type RefObject, useLayoutEffect, useState } from 'react';
import { motionEnd } from '../../../behaviour/use-presence.ts';

/** Whether the motion still runs with which a panel opens, or with which its button comes back. */
export function useOpeningMotion(isOpen: boolean, element: RefObject<Element | null>) {
  const [known, setKnown] = useState({ isOpen, isMoving: false });
  if (known.isOpen !== isOpen) setKnown({ isOpen, isMoving: true });

  useLayoutEffect(() => {
    if (!known.isMoving) return;
    let isCurrent = true;
    void motionEnd(element.current).then(() => isCurrent && setKnown({ ...known, isMoving: false }));
    return () => {
      isCurrent = false;
    };
  }, [known, element]);

  return known.isMoving;
}
