import { useSyncExternalStore } from 'react';
import { breakpoints } from './breakpoints.ts';

/** Whether the window is so narrow that the rules for mobile hold. */
export const useMobile = () => useSyncExternalStore(subscribe, () => matchMedia(breakpoints.mobile).matches);

function subscribe(onChange: () => void) {
  const media = matchMedia(breakpoints.mobile);
  media.addEventListener('change', onChange);
  return () => media.removeEventListener('change', onChange);
}
