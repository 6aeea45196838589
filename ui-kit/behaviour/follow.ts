type Keys = 'button' | 'ctrlKey' | 'metaKey' | 'shiftKey' | 'altKey';

/** Whether a click follows a link here. The others open it in another tab or window, or save it. */
export const isPlainClick = ({ button, ctrlKey, metaKey, shiftKey, altKey }: Pick<MouseEvent, Keys>) =>
  button === 0 && !ctrlKey && !metaKey && !shiftKey && !altKey;
