import { type RefObject, useLayoutEffect, useState, useSyncExternalStore } from 'react';

/** The height of an element with its paddings and borders, 0 while it is not there. */
export function useHeight(ref?: RefObject<HTMLElement | null>) {
  const [element, setElement] = useState<HTMLElement | null>(null);
  const [height, setHeight] = useState(0);
  // It may come and go whenever something is rendered.
  useLayoutEffect(() => setElement(ref?.current ?? null));
  useLayoutEffect(() => {
    if (!element) return setHeight(0);
    const measure = () => setHeight(element.offsetHeight);
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, [element]);
  return height;
}

export const useWindowHeight = () => useSyncExternalStore(onResize, () => window.innerHeight);

function onResize(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}
