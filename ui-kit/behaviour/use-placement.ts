import { type RefObject, useEffectEvent, useLayoutEffect } from 'react';

/** Calls `place` for a box that stands at its opener: at first, and whenever one of the two may have moved or has another size. */
export function usePlacement(box: RefObject<HTMLElement | null>, opener: RefObject<Element | null>, place: () => void) {
  const update = useEffectEvent(place);
  useLayoutEffect(() => {
    const follow = () => update();
    follow();
    const observer = new ResizeObserver(follow);
    for (const element of [box.current, opener.current, document.body]) if (element) observer.observe(element);
    window.addEventListener('resize', follow);
    // Nothing tells that the opener has moved: it scrolls, comes in with a motion, or stands in a row that is sorted elsewhere.
    const placeNow = () => {
      const { x, y } = opener.current?.getBoundingClientRect() ?? {};
      return `${x} ${y}`;
    };
    let last = placeNow();
    let frame = requestAnimationFrame(function look() {
      const now = placeNow();
      if (now !== last) follow();
      last = now;
      frame = requestAnimationFrame(look);
    });
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', follow);
      cancelAnimationFrame(frame);
    };
  }, [box, opener]);
}
