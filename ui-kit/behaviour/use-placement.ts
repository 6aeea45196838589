import { type RefObject, useEffectEvent, useLayoutEffect } from 'react';

/** Calls `place` for a box that stands at its opener: at first, and whenever one of the two may have moved or has another size. */
export function usePlacement(box: RefObject<HTMLElement | null>, opener: RefObject<HTMLElement | null>, place: () => void) {
  const update = useEffectEvent(place);
  useLayoutEffect(() => {
    const follow = () => update();
    const onScroll = ({ target }: Event) => {
      // What scrolls in the box moves neither.
      if (!box.current?.contains(target as Node)) update();
    };
    follow();
    const observer = new ResizeObserver(follow);
    for (const element of [box.current, opener.current, document.body]) if (element) observer.observe(element);
    window.addEventListener('resize', follow);
    // The opener may have come in with a motion, like all that is in a dialog.
    document.addEventListener('animationend', follow);
    document.addEventListener('scroll', onScroll, true);
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', follow);
      document.removeEventListener('animationend', follow);
      document.removeEventListener('scroll', onScroll, true);
    };
  }, [box, opener]);
}
