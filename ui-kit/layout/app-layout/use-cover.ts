import { useEffect, useEffectEvent } from 'react';
import { isPlainClick } from '../../behaviour/follow.ts';

/** While a panel covers the page, the page does not scroll. Escape closes the panel, and so does a link in it: it leads to a page behind it. */
export function useCover(isCovered: boolean, onClose: () => void, blockScroll: string) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isCovered) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) close();
    };
    const onClick = (event: MouseEvent) => {
      if (isPlainClick(event) && (event.target as Element).closest('a[href]:not([target])')) close();
    };
    document.body.classList.add(blockScroll);
    // After the document's own listeners: a menu or a dialog in the panel takes the key first.
    window.addEventListener('keydown', onKeyDown);
    // Before the link's own listener: the page that it opens can take the focus.
    window.addEventListener('click', onClick, true);
    return () => {
      document.body.classList.remove(blockScroll);
      window.removeEventListener('keydown', onKeyDown);
      window.removeEventListener('click', onClick, true);
    };
  }, [isCovered, blockScroll]);
}
