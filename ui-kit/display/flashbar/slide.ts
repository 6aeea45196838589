import { flushSync } from 'react-dom';

/** Elements slide to where a change puts them, with the transition that the stylesheet gives them: without one they stand there at once. */
export function slide(elements: HTMLElement[], change: () => void) {
  const before = elements.map(({ offsetTop }) => offsetTop);
  flushSync(change);
  for (const [index, element] of elements.entries()) {
    const { transitionDuration, transitionTimingFunction } = getComputedStyle(element);
    element.animate(
      { transform: [`translateY(${(before[index] ?? 0) - element.offsetTop}px)`, 'none'] },
      { duration: Number.parseFloat(transitionDuration) * 1000, easing: transitionTimingFunction },
    );
  }
}
