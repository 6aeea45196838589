import { type RefObject, useLayoutEffect, useState } from 'react';

/** From these widths on a component has room for two columns, and for more. */
const steps = { xxs: 483, xs: 689 };

export type WidthClass = 'default' | keyof typeof steps;

/** Gives the width class of an element. */
export function useWidthClass(ref: RefObject<HTMLElement | null>) {
  return useWidth(ref, widthClassOf);
}

const widthClassOf = (width: number): WidthClass => (width >= steps.xs ? 'xs' : width >= steps.xxs ? 'xxs' : 'default');

/** Gives what `read` makes of an element's width. It is known before the element is first painted; only another result renders again. */
export function useWidth<Result>(ref: RefObject<HTMLElement | null>, read: (width: number, element?: HTMLElement) => Result) {
  const [result, setResult] = useState(() => read(0));
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    let known: Result | undefined;
    const measure = () => {
      // The width without the transform of a dialog that grows as it opens.
      const found = read(Number.parseFloat(getComputedStyle(element).inlineSize), element);
      if (found !== known) setResult(found);
      known = found;
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, [ref, read]);
  return result;
}
