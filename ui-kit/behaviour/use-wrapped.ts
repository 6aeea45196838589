import { useCallback, useState } from 'react';
import { flushSync } from 'react-dom';

/**
 * Tells whether an action that follows a message in a row stands below it, for want of room. The action takes the `ref`. What its class for
 * this adds must need no room, or the action would stay below when there is room again. When the action goes with the focus, the message gets it.
 */
export function useWrapped() {
  const [isWrapped, setWrapped] = useState(false);
  const ref = useCallback((action: HTMLElement | null) => {
    const message = action?.previousElementSibling as HTMLElement | null;
    if (!action || !message) return;
    // Whenever the action wraps or comes back, the message has another width. This is known before the page is painted.
    const observer = new ResizeObserver(() => flushSync(() => setWrapped(action.offsetTop > message.offsetTop)));
    observer.observe(message);
    return () => {
      observer.disconnect();
      if (action.contains(document.activeElement)) message.focus();
    };
  }, []);
  return { ref, isWrapped };
}
