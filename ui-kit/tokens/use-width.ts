import { useCallback, useState } from 'react';

/** From these widths on a component has room for two columns, and for more. */
const steps = { xxs: 483, xs: 689 };

export type WidthClass = 'default' | keyof typeof steps;

/** Gives the width class of the element that gets the ref. It is known before the element is first painted. */
export function useWidthClass() {
  const [widthClass, setWidthClass] = useState<WidthClass>('default');
  const ref = useCallback((element: HTMLElement | null) => {
    if (!element) return;
    let known: WidthClass | undefined;
    const measure = () => {
      const { width } = element.getBoundingClientRect();
      const found = width >= steps.xs ? 'xs' : width >= steps.xxs ? 'xxs' : 'default';
      if (found !== known) setWidthClass(found);
      known = found;
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return [ref, widthClass] as const;
}
