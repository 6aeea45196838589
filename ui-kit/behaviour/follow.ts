import type { Texts } from '../texts.ts';

type Keys = 'button' | 'ctrlKey' | 'metaKey' | 'shiftKey' | 'altKey';

/** Whether a click follows a link here. The others open it in another tab or window, or save it. */
export const isPlainClick = ({ button, ctrlKey, metaKey, shiftKey, altKey }: Pick<MouseEvent, Keys>) =>
  button === 0 && !ctrlKey && !metaKey && !shiftKey && !altKey;

/** For links that open in a new window, and say so. */
export const inNewWindow = (texts: Texts) => ({ target: '_blank', rel: 'noopener noreferrer', 'aria-description': texts.opensInNewWindow });
