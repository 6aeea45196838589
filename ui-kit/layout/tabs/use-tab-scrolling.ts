import { type RefObject, useEffectEvent, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';

/** Tells whether the tabs of a list need more room than there is, and toward which ends some of them are hidden. */
export function useTabScrolling(list: RefObject<HTMLElement | null>) {
  const [isOverflowing, setOverflowing] = useState(false);
  const [isAtStart, setAtStart] = useState(true);
  const [isAtEnd, setAtEnd] = useState(true);

  const lookAtEnds = () => {
    if (!list.current) return;
    const { scrollWidth, clientWidth, scrollLeft } = list.current;
    // In right-to-left text it counts down from 0.
    const passed = Math.abs(scrollLeft);
    setAtStart(passed <= 1);
    setAtEnd(scrollWidth - clientWidth - passed <= 1);
  };
  const measure = () => {
    if (!list.current) return;
    setOverflowing(needsMoreRoom(list.current));
    lookAtEnds();
  };
  // Each rendering may have brought other tabs.
  useLayoutEffect(measure);
  const measureAgain = useEffectEvent(measure);
  useLayoutEffect(() => {
    const row = list.current?.parentElement;
    if (!row) return;
    // Known before the page is painted.
    const observer = new ResizeObserver(() => flushSync(measureAgain));
    observer.observe(row);
    return () => observer.disconnect();
  }, [list]);

  /** Brings the tabs that are hidden toward one end into view, as many as there is room for. */
  const turn = (toward: 'start' | 'end') => {
    if (!list.current) return;
    const { clientWidth } = list.current;
    const tabs = [...list.current.children] as HTMLElement[];
    const next = tabs.find((tab) => {
      const { start, end } = placeInList(tab);
      return toward === 'start' ? start >= -clientWidth - 1 : end > clientWidth + 1;
    });
    if (next) scrollTo(next);
  };
  return { isOverflowing, isAtStart, isAtEnd, lookAtEnds, turn };
}

/** The scroll buttons take some of the room: what counts is whether the tabs have enough without them. */
function needsMoreRoom(list: HTMLElement) {
  const row = list.parentElement as HTMLElement;
  // More room would not make them smaller. Trying it out would stop whoever scrolls: the list snaps back to its last tab.
  if (list.scrollWidth > row.clientWidth) return true;
  const { scrollLeft } = list;
  list.style.minInlineSize = '100%';
  const isOverflowing = list.scrollWidth > list.clientWidth;
  list.style.minInlineSize = '';
  list.scrollLeft = scrollLeft;
  return isOverflowing;
}

/** Scrolls the list until the tab is wholly to be seen. */
export function reveal(tab: HTMLElement) {
  const { start, end } = placeInList(tab);
  if (start < -1 || end > (tab.parentElement as HTMLElement).clientWidth + 1) scrollTo(tab);
}

/** Puts a tab at the start of the list, where it also snaps. The page itself stays where it is. */
function scrollTo(tab: HTMLElement) {
  const list = tab.parentElement as HTMLElement;
  const { start } = placeInList(tab);
  list.scrollLeft += isRightToLeft(list) ? -start : start;
}

/** Where a tab stands, counted from the start of what is to be seen of the list. */
function placeInList(tab: HTMLElement) {
  const list = tab.parentElement as HTMLElement;
  const start = isRightToLeft(list)
    ? list.scrollLeft + list.clientWidth - tab.offsetLeft - tab.offsetWidth
    : tab.offsetLeft - list.scrollLeft;
  return { start, end: start + tab.offsetWidth };
}

const isRightToLeft = (list: HTMLElement) => getComputedStyle(list).direction === 'rtl';
