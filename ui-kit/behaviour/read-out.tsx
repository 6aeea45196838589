import { announce } from '@react-aria/live-announcer';
import { type ComponentProps, useEffect, useRef } from 'react';

/** Reads out its text as it comes into the page, like one that says why a list is empty. */
export function ReadOut(props: ComponentProps<'div'>) {
  const ref = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const text = ref.current?.textContent;
    if (text) announce(text, 'polite');
  }, []);
  return <div {...props} ref={ref} />;
}
