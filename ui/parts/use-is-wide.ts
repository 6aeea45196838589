import { useSyncExternalStore } from 'react';

/** From this width on the navigation stands beside the page, and tables show all their columns. */
const wide = matchMedia('(min-width: 1000px)');

export const useIsWide = () => useSyncExternalStore(subscribe, () => wide.matches);

function subscribe(onChange: () => void) {
  wide.addEventListener('change', onChange);
  return () => wide.removeEventListener('change', onChange);
}
