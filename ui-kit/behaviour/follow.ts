import type { MouseEvent } from 'react';

/** Whether a click follows a link here. The others open it in another tab or window, or save it. */
export const isPlainClick = ({ button, ctrlKey, metaKey, shiftKey, altKey }: MouseEvent) =>
  button === 0 && !ctrlKey && !metaKey && !shiftKey && !altKey;
