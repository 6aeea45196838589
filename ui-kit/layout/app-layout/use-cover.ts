import { useEffect, useEffectEvent } from 'react';

/** While a panel covers the page, the page does not scroll, and Escape closes the panel. */
export function useCover(isCovered: boolean, onClose: () => void, blockScroll: string) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isCovered) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) close();
    };
    document.body.classList.add(blockScroll);
    // After the document's own listeners: a menu or a dialog in the panel takes the key first.
    window.addEventListener('keydown', onKeyDown);
    return () => {
      document.body.classList.remove(blockScroll);
      window.removeEventListener('keydown', onKeyDown);
    };
  }, [isCovered, blockScroll]);
}
