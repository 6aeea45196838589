import { type RefObject, useEffect, useState } from 'react';

/**
 * Tells whether a sticky header sticks, and whether the end of its container has reached it. Before the header and first in it stand elements
 * that leave the scrolling area just when that changes.
 */
export function useStuck(header: RefObject<HTMLElement | null>, isSticky: boolean) {
  const [place, setPlace] = useState<'stuck' | 'at-end'>();
  useEffect(() => {
    const element = header.current;
    const container = element?.parentElement;
    if (!isSticky || !element || !container) return;
    const observer = new IntersectionObserver(() => {
      const { top, bottom } = element.getBoundingClientRect();
      const around = container.getBoundingClientRect();
      if (top - around.top < 0.1) setPlace(undefined);
      else setPlace(around.bottom - bottom < 0.1 ? 'at-end' : 'stuck');
    });
    for (const edge of [element.previousElementSibling, element.firstElementChild]) if (edge) observer.observe(edge);
    return () => {
      observer.disconnect();
      setPlace(undefined);
    };
  }, [header, isSticky]);
  return { isStuck: place !== undefined, isAtEnd: place === 'at-end' };
}
