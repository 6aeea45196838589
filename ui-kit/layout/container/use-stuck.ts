import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';

/**
 * Tells whether a sticky header sticks, and whether the end of its container has reached it. Before the header and first in it stand elements
 * that leave the scrolling area just when that changes. The content stays where it is when the header's height changes with that.
 */
export function useStuck(header: RefObject<HTMLElement | null>, isSticky: boolean) {
  const [place, setPlace] = useState<'stuck' | 'at-end'>();
  const isStuck = place !== undefined;
  const room = useRef(0);
  useLayoutEffect(() => {
    const element = header.current;
    if (!isStuck || !element) return;
    // Were the content to move up while the header is measured, the browser would scroll back to where the header does not stick.
    element.style.marginBlockEnd = `${room.current}px`;
    element.style.marginBlockEnd = `${room.current - element.getBoundingClientRect().height}px`;
    return () => {
      element.style.marginBlockEnd = '';
    };
  }, [header, isStuck]);

  useEffect(() => {
    const element = header.current;
    const container = element?.parentElement;
    if (!isSticky || !element || !container) return;
    const observer = new IntersectionObserver(() => {
      const { top, height } = element.getBoundingClientRect();
      room.current = height + (Number.parseFloat(element.style.marginBlockEnd) || 0);
      const around = container.getBoundingClientRect();
      if (top - around.top < 0.1) setPlace(undefined);
      else setPlace(around.bottom - top - room.current < 0.1 ? 'at-end' : 'stuck');
    });
    for (const edge of [element.previousElementSibling, element.firstElementChild]) if (edge) observer.observe(edge);
    return () => {
      observer.disconnect();
      setPlace(undefined);
    };
  }, [header, isSticky]);
  return { isStuck, isAtEnd: place === 'at-end' };
}
