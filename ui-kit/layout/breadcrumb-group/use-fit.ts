import { type RefObject, useEffectEvent, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';

/**
 * Tells how many steps of a path after the first have no room, and whether the title of the last is cut off. The copy holds what stands for
 * hidden steps, and then all steps, each as wide as it would like to be.
 */
export function useFit(root: RefObject<HTMLElement | null>, copy: RefObject<HTMLElement | null>) {
  const [hidden, setHidden] = useState(0);
  const [isCut, setCut] = useState(false);
  const measure = useEffectEvent(() => {
    if (!root.current || !copy.current) return;
    const [ellipsis = 0, ...steps] = [...copy.current.children].map(widthOf);
    const fit = fitInto(widthOf(root.current), steps, ellipsis);
    setHidden(fit.hidden);
    setCut(fit.isCut);
  });

  // Each render may bring another path.
  useLayoutEffect(() => measure());
  useLayoutEffect(() => {
    // At once, before the browser paints: what has no room is never seen.
    const observer = new ResizeObserver(() => flushSync(measure));
    for (const { current } of [root, copy]) if (current) observer.observe(current);
    return () => observer.disconnect();
  }, [root, copy]);
  return { hidden, isCut };
}

/** The width without the transform of a dialog that grows as it opens. */
const widthOf = (element: Element) => Number.parseFloat(getComputedStyle(element).inlineSize);

/** The last title is cut off only when all between the first and the last are hidden, and never to less than this. */
const shortestTitle = 100;

function fitInto(room: number, steps: number[], ellipsis: number) {
  const last = steps.length - 1;
  const missing = (hidden: number) => {
    const shown = steps.filter((_, index) => index === 0 || index > hidden);
    return shown.reduce((sum, width) => sum + width, hidden > 0 ? ellipsis : 0) - room;
  };
  let hidden = 0;
  while (hidden < last - 1 && missing(hidden) > 0) hidden++;
  const isCut = missing(hidden) > 0;
  // Not even the first and the last have room: one button stands for all.
  if (isCut && last > 0 && (steps[last] ?? 0) - missing(hidden) < shortestTitle) return { hidden: last, isCut: false };
  return { hidden, isCut };
}
