import { announce } from '@react-aria/live-announcer';
import { type ComponentProps, useEffect, useRef } from 'react';

/** Reads out its text as it comes into the page, and when it changes, like one that says why a list is empty. */
export function ReadOut(props: ComponentProps<'div'>) {
  const ref = useRef<HTMLDivElement>(null);
  const said = useRef('');
  useEffect(() => {
    const text = ref.current?.textContent ?? '';
    if (text && text !== said.current) announce(text, 'polite');
    said.current = text;
  });
  return <div {...props} ref={ref} />;
}
