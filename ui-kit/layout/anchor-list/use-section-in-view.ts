import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

/** Tells which section of the page is being read, by its address: `#` and its id. `choose` names the one that the operator goes to. */
export function useSectionInView(addresses: readonly string[]) {
  const [active, setActive] = useState<string>();
  const chosen = useRef<string>(undefined);
  const update = useEffectEvent(() => setActive(findActive(addresses, chosen.current)));
  // The choice lasts until the operator leaves the end of the page. The way there does not count, so this waits until the scrolling stops.
  const onScrollEnd = useEffectEvent(() => {
    if (!isAtEnd(scrollerOf(addresses))) chosen.current = undefined;
  });

  // Each render may bring other sections.
  useLayoutEffect(() => update());
  useEffect(() => {
    const listening = new AbortController();
    // The scrolling of a box in the page does not bubble.
    const options = { capture: true, signal: listening.signal };
    document.addEventListener('scroll', () => update(), options);
    document.addEventListener('scrollend', () => onScrollEnd(), options);
    return () => listening.abort();
  }, []);

  const choose = (address: string) => {
    chosen.current = address;
    setActive(findActive(addresses, address));
  };
  return { active, choose };
}

/** How much of the section before may be left in view: less than a line. */
const remainder = 20;

function findActive(addresses: readonly string[], chosen?: string) {
  const scroller = scrollerOf(addresses);
  const edge = scroller === document.documentElement ? 0 : scroller.getBoundingClientRect().top;
  /** From where a link brings the section to, below what sticks to the top. */
  const distanceTo = (address: string) => {
    const section = sectionAt(address);
    if (!section) return Number.POSITIVE_INFINITY;
    const start = edge + pixels(getComputedStyle(scroller).scrollPaddingTop) + pixels(getComputedStyle(section).scrollMarginTop);
    return section.getBoundingClientRect().top - start;
  };

  // The last sections may be too short to ever come to the top.
  if (isAtEnd(scroller)) {
    if (chosen && distanceTo(chosen) > -1) return chosen;
    if (scroller.scrollTop > 0) return addresses.at(-1);
  }
  return addresses.findLast((address) => distanceTo(address) < remainder) ?? addresses[0];
}

const sectionAt = (address: string) => document.getElementById(address.slice(1));

const pixels = (length: string) => Number.parseFloat(length) || 0;

/** What scrolls the sections: a box in the page, or the page. */
function scrollerOf(addresses: readonly string[]) {
  const scrolls = (element: Element) =>
    element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);
  let element = addresses.map(sectionAt).find(Boolean)?.parentElement;
  while (element && element !== document.body && !scrolls(element)) element = element.parentElement;
  return element && element !== document.body ? element : document.documentElement;
}

const isAtEnd = ({ scrollTop, clientHeight, scrollHeight }: Element) => scrollTop + clientHeight > scrollHeight - 1;
