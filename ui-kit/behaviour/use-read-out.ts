import { announce } from '@react-aria/live-announcer';
import { useEffect, useRef } from 'react';

/** Reads out the text of an element as it comes into the page, like one that says why a list is empty. */
export function useReadOut<Type extends HTMLElement>() {
  const ref = useRef<Type>(null);
  useEffect(() => {
    const text = ref.current?.textContent;
    if (text) announce(text, 'polite');
  }, []);
  return ref;
}
