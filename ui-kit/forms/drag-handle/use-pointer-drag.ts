import { type MouseEvent, type PointerEvent, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { flushSync } from 'react-dom';

/** In pixels, in the directions in which text runs. */
export interface Offset {
  inline: number;
  block: number;
}

interface Point {
  x: number;
  y: number;
}

/** A press that moves less than this is no drag. */
const tolerance = 4;

/** Lets the pointer pull a handle, also out of the window and while the page scrolls. The handle takes what is returned. */
export function usePointerDrag(
  handle: RefObject<HTMLElement | null>,
  isDragging: boolean,
  onPull: (offset: Offset) => void,
  onRelease: (isKept: boolean) => void,
) {
  const pressed = useRef<Point>(undefined);
  const pointer = useRef<Point>({ x: 0, y: 0 });
  const wasPulled = useRef(false);

  const pull = () => {
    if (!handle.current || !pressed.current) return;
    const now = placeInContent(handle.current, pointer.current);
    const across = now.x - pressed.current.x;
    const block = now.y - pressed.current.y;
    if (!isDragging && Math.hypot(across, block) < tolerance) return;
    wasPulled.current = true;
    const inline = getComputedStyle(handle.current).direction === 'rtl' ? -across : across;
    // The next event may come before React would show this one.
    flushSync(() => onPull({ inline, block }));
  };

  const release = (isKept: boolean) => {
    pressed.current = undefined;
    if (isDragging) onRelease(isKept);
  };

  const onScroll = useEffectEvent(pull);
  useEffect(() => {
    if (!isDragging) return;
    const follow = () => onScroll();
    document.addEventListener('scroll', follow, true);
    return () => {
      document.removeEventListener('scroll', follow, true);
      // Escape ends it while the pointer is still down.
      pressed.current = undefined;
    };
  }, [isDragging]);

  return {
    onPointerDown(event: PointerEvent<HTMLElement>) {
      if (event.button !== 0) return;
      event.currentTarget.setPointerCapture(event.pointerId);
      wasPulled.current = false;
      pressed.current = placeInContent(event.currentTarget, { x: event.clientX, y: event.clientY });
    },
    onPointerMove(event: PointerEvent) {
      if (!pressed.current) return;
      // The pointer was released where nothing told of it.
      if (event.buttons === 0) return release(true);
      pointer.current = { x: event.clientX, y: event.clientY };
      pull();
      // A list that puts the handle elsewhere in the page frees the pointer.
      handle.current?.setPointerCapture(event.pointerId);
    },
    onPointerUp: () => release(true),
    onPointerCancel: () => release(false),
    // The browser takes the end of a pull for a click. Those of the keyboard have no detail.
    onClickCapture(event: MouseEvent) {
      if (wasPulled.current && event.detail > 0) event.stopPropagation();
    },
  };
}

/** A point of the window, counted from where the content begins in which the element scrolls. */
function placeInContent(element: Element, { x, y }: Point) {
  const place = { x, y };
  for (let parent: Element | null = element; parent && getComputedStyle(parent).position !== 'fixed'; parent = parent.parentElement) {
    place.x += parent.scrollLeft;
    place.y += parent.scrollTop;
  }
  return place;
}
